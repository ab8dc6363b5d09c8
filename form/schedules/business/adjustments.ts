/*
 * Lists what is added to the profit of the accounts on the way to the taxable income, and computes
 * the one addition that follows from Schedule OA.
 */
import { compute, group, line, notBelowZero, page, rules, statement, total } from '../../define';
import { MethodOfValClgStk, ScheduleOA } from './nature-fields';
import { OrdinaryBusiness } from './fields';

/**
 * Amounts are entered as positive figures. `TotAdditions` appears again as a line in
 * deemed-income.ts, where it raises the income.
 */
const additions = statement(
  'Additions',
  'जोड़ी जाने वाली राशियाँ',
  line(
    '',
    OrdinaryBusiness.TotAdditions,
    group(
      'Expenses in the accounts that are not allowable',
      'लेखे के व्यय जो अनुज्ञेय नहीं हैं',
      line('', OrdinaryBusiness.DisallowedUs36),
      line('', OrdinaryBusiness.DisallowedUs37),
      line('', OrdinaryBusiness.DisallowedUs40),
      line('', OrdinaryBusiness.DisallowedUs40A),
      line('', OrdinaryBusiness.DisallowedUs43B),
      line('', OrdinaryBusiness.InterestToSmallEnterprises),
    ),
    group(
      'Income that the accounts do not show',
      'आय जो लेखे में नहीं है',
      line('', OrdinaryBusiness.DeemIncUs41),
      line('', OrdinaryBusiness.DeemIncUs43CA),
      line('', OrdinaryBusiness.DeemIncOtherSections),
      line('', OrdinaryBusiness.OtherAdditions),
      line('', OrdinaryBusiness.NotInAccounts),
      line('', OrdinaryBusiness.DeviationIncrease),
    ),
  ),
);

/**
 * Each effect is cut off at 0 before adding: 500 and -200 give an increase of 500. The 200 is
 * counted as a decrease in deemed-income.ts, so netting here would deduct it twice.
 */
export const additionRules = rules(
  compute(
    OrdinaryBusiness.DeviationIncrease,
    total(notBelowZero(ScheduleOA.ProfDeviatDueAcctMeth), notBelowZero(MethodOfValClgStk.EffectOnPL)),
  ),
);

export default page('schedule_bp_itr7/Schedule_BP_PageTwo_ITR7', {
  title: ['Additions to the profit', 'लाभ में जोड़ी जाने वाली राशियाँ'],
  body: [additions],
});
