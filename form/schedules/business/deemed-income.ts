/*
 * Ends the computation for ordinary business: deductions, deemed profits and the agricultural part
 * lead to its net income. The rules fill the lines that are not left to the user and warn when a
 * deemed profit seems to be forgotten.
 */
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
  rupees,
  statement,
  total,
  warn,
  type Field,
} from '../../define';
import { MethodOfValClgStk, ScheduleOA } from './nature-fields';
import { OrdinaryBusiness, DeemedProfitBusUs as Deemed } from './fields';

/**
 * `minus` lines hold positive figures that are taken off. A profit of 1,000 after depreciation,
 * additions of 300 and deductions of 200 give an `Income` of 1,100; deemed profits of 400 raise
 * `NetPL` to 1,500, and an agricultural part of 500 leaves 1,000 in line A.
 */
const income = statement(
  'Income',
  'आय',
  line(
    'A',
    OrdinaryBusiness.NetIncome,
    line(
      '',
      OrdinaryBusiness.NetPL,
      line(
        '',
        OrdinaryBusiness.Income,
        line('', OrdinaryBusiness.AfterDepreciation),
        line('', OrdinaryBusiness.TotAdditions),
        minus(
          '',
          OrdinaryBusiness.TotDeductions,
          line('', OrdinaryBusiness.DedUs32PowerAssets),
          line('', OrdinaryBusiness.Amt32AC),
          line('', OrdinaryBusiness.DedUs35),
          line('', OrdinaryBusiness.NowAllowedUs40),
          line('', OrdinaryBusiness.NowAllowedUs43B),
          line('', OrdinaryBusiness.OtherDeductions),
          line('', OrdinaryBusiness.DeviationDecrease),
        ),
      ),
      group(
        'Deemed profits and agricultural part',
        'माने गए लाभ और कृषि आय',
        line('', Deemed.Section44AE),
        line('', Deemed.OtherSections),
      ),
    ),
    minus('', OrdinaryBusiness.AgriculturalPart),
  ),
);

/**
 * Turns a negative effect into a positive deduction: -200 becomes 200, and 500 becomes 0.
 */
const below = (effect: Field) => notBelowZero(formula`0 - ${effect}`);

export const deductionRules = rules(
  warn(Deemed.Section44AE, {
    brokenWhen: all(
      greater(OrdinaryBusiness.PLUs44sChapXIIG, 0),
      equal(total(Deemed.Section44AE, Deemed.OtherSections), 0),
    ),
    says: [
      `Line 4 takes off ${rupees(OrdinaryBusiness.PLUs44sChapXIIG)} of a business that is taxed on a deemed profit, such as goods carriages. Enter that deemed profit here or in the next line. Any other business does not belong in line 4.`,
      `पंक्ति 4 में ऐसे कारबार के ${rupees(OrdinaryBusiness.PLUs44sChapXIIG)} घटाए गए हैं जिस पर माने गए लाभ से कर लगता है, जैसे माल वाहन। वह माना गया लाभ यहाँ या अगली पंक्ति में भरें। कोई अन्य कारबार पंक्ति 4 में नहीं आता।`,
    ],
  }),
  // Always 0, because the deductions of sections 32AC and 32AD ended in 2017 and 2020.
  compute(OrdinaryBusiness.Amt32AC, formula`0`),
  compute(
    OrdinaryBusiness.DeviationDecrease,
    total(below(ScheduleOA.ProfDeviatDueAcctMeth), below(MethodOfValClgStk.EffectOnPL)),
  ),
);

/**
 * Shows the statement alone; the additions reach it as one total from the page before.
 */
export default page('schedule_bp_itr7/Schedule_BP_PageThree_ITR7', {
  title: ['Deductions and income', 'कटौतियाँ और आय'],
  body: [income],
});
