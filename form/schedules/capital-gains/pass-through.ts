/*
 * Divides the gains that funds pass through among the rate lines of the capital gains schedule.
 * The rules take totals from `PassedThrough` and subtract what is entered at a special rate, and
 * the page shows the resulting fields under A8 and B11. An entry at a special rate therefore
 * lowers the remainder line beside it.
 */
import { all, compute, formula, line, not, onlyWhen, page, rules, statement } from '../../define';
import { mustApplyIncome } from '../../ticks';
import { isNonResident } from '../../general/shared';
import { PassedThrough } from '../pass-through/totals';
import { LongTermGains, ShortTermGains } from './deemed-and-pass-through-fields';

/**
 * `PassThrIncNatureSTCG30Per` and `PassThrIncNatureLTCG10Per` get no rule here because they are
 * the entries that the help text asks for. With 1000 of other short-term gains and 300 entered in
 * the first, `PassThrIncNatureSTCGAppRate` becomes 700.
 */
export const passThroughRules = rules(
  compute(ShortTermGains.PassThrIncNatureSTCG15Per, formula`${PassedThrough.shortTermUnder111A}`),
  compute(
    ShortTermGains.PassThrIncNatureSTCGAppRate,
    formula`${PassedThrough.otherShortTerm} - ${ShortTermGains.PassThrIncNatureSTCG30Per}`,
  ),
  compute(LongTermGains.PassThrIncNatureLTCGUs112A, formula`${PassedThrough.longTermUnder112A}`),
  compute(
    LongTermGains.PassThrIncNatureLTCG20Per,
    formula`${PassedThrough.otherLongTerm} - ${LongTermGains.PassThrIncNatureLTCG10Per}`,
  ),
);

/**
 * Line b depends on two conditions, a non-resident and `mustApplyIncome` not holding, while a2
 * depends on the second alone.
 */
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
        ShortTermGains.PassThrIncNatureSTCG,
        line('a', ShortTermGains.PassThrIncNatureSTCG15Per),
        onlyWhen(
          all(isNonResident, not(mustApplyIncome)),
          line('b', ShortTermGains.PassThrIncNatureSTCG30Per),
        ),
        line('c', ShortTermGains.PassThrIncNatureSTCGAppRate),
      ),
    ),
    statement(
      'Long-term',
      'दीर्घकालिक',
      line(
        'B11',
        LongTermGains.PassThrIncNatureLTCG,
        line('a1', LongTermGains.PassThrIncNatureLTCGUs112A),
        onlyWhen(not(mustApplyIncome), line('a2', LongTermGains.PassThrIncNatureLTCG10Per)),
        line('b', LongTermGains.PassThrIncNatureLTCG20Per),
      ),
    ),
  ],
});
