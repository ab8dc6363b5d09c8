import {
  all,
  compute,
  equal,
  formula,
  greater,
  group,
  line,
  minus,
  notBelowZero,
  page,
  rules,
  statement,
  total,
  warn,
  type Field,
} from '../../define';
import { MethodOfValClgStk, ScheduleOA } from './nature-fields';
import { BusinessIncOthThanSpec as Business, DeemedProfitBusUs as Deemed } from './fields';

const income = statement(
  'Income',
  'आय',
  line(
    'A',
    Business.NetIncome,
    line(
      '',
      Business.NetPL,
      line(
        '',
        Business.Income,
        line('', Business.AfterDepreciation),
        line('', Business.TotAdditions),
        minus(
          '',
          Business.TotDeductions,
          line('', Business.DedUs32PowerAssets),
          line('', Business.Amt32AC),
          line('', Business.DedUs35),
          line('', Business.NowAllowedUs40),
          line('', Business.NowAllowedUs43B),
          line('', Business.OtherDeductions),
          line('', Business.DeviationDecrease),
        ),
      ),
      group(
        'Deemed profits and agricultural part',
        'माने गए लाभ और कृषि आय',
        line('', Deemed.Section44AE),
        line('', Deemed.OtherSections),
      ),
    ),
    minus('', Business.AgriculturalPart),
  ),
);

const below = (effect: Field) => notBelowZero(formula`0 - ${effect}`);

export const deductionRules = rules(
  warn(Deemed.Section44AE, {
    brokenWhen: all(
      greater(Business.PLUs44sChapXIIG, 0),
      equal(total(Deemed.Section44AE, Deemed.OtherSections), 0),
    ),
    says: [
      'The profit that the accounts show of such a business was taken off in line 4. Enter what is deemed in its place.',
      'ऐसे कारबार का लेखे वाला लाभ पंक्ति 4 में घटाया गया है। उसके स्थान पर माना गया लाभ भरें।',
    ],
  }),
  // Sections 32AC and 32AD ended in 2017 and 2020.
  compute(Business.Amt32AC, formula`0`),
  compute(
    Business.DeviationDecrease,
    total(below(ScheduleOA.ProfDeviatDueAcctMeth), below(MethodOfValClgStk.EffectOnPL)),
  ),
);

export default page('schedule_bp_itr7/Schedule_BP_PageThree_ITR7', {
  title: ['Deductions and income', 'कटौतियाँ और आय'],
  body: [income],
});
