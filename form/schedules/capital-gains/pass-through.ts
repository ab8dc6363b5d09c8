import { all, compute, formula, line, not, onlyWhen, page, rules, statement } from '../../define';
import { mustApplyIncome } from '../../schedules';
import { isNonResident } from '../../general/totals';
import { PassedThrough } from '../pass-through/totals';
import { LongTermCapGain as Long, ShortTermCapGain as Short } from './deemed-and-pass-through-fields';

export const passThroughRules = rules(
  compute(Short.PassThrIncNatureSTCG15Per, formula`${PassedThrough.shortTermUnder111A}`),
  compute(
    Short.PassThrIncNatureSTCGAppRate,
    formula`${PassedThrough.otherShortTerm} - ${Short.PassThrIncNatureSTCG30Per}`,
  ),
  compute(Long.PassThrIncNatureLTCGUs112A, formula`${PassedThrough.longTermUnder112A}`),
  compute(
    Long.PassThrIncNatureLTCG20Per,
    formula`${PassedThrough.otherLongTerm} - ${Long.PassThrIncNatureLTCG10Per}`,
  ),
);

export default page('schedule_cg_itr7_2/CGpasthroughincome_7', {
  title: ['Gains passed through by funds', 'निधियों से पास-थ्रू अभिलाभ'],
  help: [
    'From Schedule PTI. Enter only what is taxed at a special rate; the rest follows.',
    'अनुसूची पीटीआई से। केवल वह भरें जिस पर विशेष दर लगती है; शेष अपने आप आता है।',
  ],
  edit: 'schedule_cg_itr7_2/Edit_CGpasthroughincome_7',
  body: [
    statement(
      'Short-term',
      'अल्पकालिक',
      line(
        'A8',
        Short.PassThrIncNatureSTCG,
        line('a', Short.PassThrIncNatureSTCG15Per),
        onlyWhen(all(isNonResident, not(mustApplyIncome)), line('b', Short.PassThrIncNatureSTCG30Per)),
        line('c', Short.PassThrIncNatureSTCGAppRate),
      ),
    ),
    statement(
      'Long-term',
      'दीर्घकालिक',
      line(
        'B11',
        Long.PassThrIncNatureLTCG,
        line('a1', Long.PassThrIncNatureLTCGUs112A),
        onlyWhen(not(mustApplyIncome), line('a2', Long.PassThrIncNatureLTCG10Per)),
        line('b', Long.PassThrIncNatureLTCG20Per),
      ),
    ),
  ],
});
