import { compute, group, line, notBelowZero, page, rules, statement, total } from '../../define';
import { MethodOfValClgStk, ScheduleOA } from './nature-fields';
import { BusinessIncOthThanSpec as Business } from './fields';

const additions = statement(
  'Additions',
  'जोड़ी जाने वाली राशियाँ',
  line(
    '',
    Business.TotAdditions,
    group(
      'Expenses in the accounts that are not allowable',
      'लेखे के व्यय जो अनुज्ञेय नहीं हैं',
      line('', Business.DisallowedUs36),
      line('', Business.DisallowedUs37),
      line('', Business.DisallowedUs40),
      line('', Business.DisallowedUs40A),
      line('', Business.DisallowedUs43B),
      line('', Business.InterestToSmallEnterprises),
    ),
    group(
      'Income that the accounts do not show',
      'आय जो लेखे में नहीं है',
      line('', Business.DeemIncUs41),
      line('', Business.DeemIncUs43CA),
      line('', Business.DeemIncOtherSections),
      line('', Business.OtherAdditions),
      line('', Business.NotInAccounts),
      line('', Business.DeviationIncrease),
    ),
  ),
);

export const additionRules = rules(
  compute(
    Business.DeviationIncrease,
    total(notBelowZero(ScheduleOA.ProfDeviatDueAcctMeth), notBelowZero(MethodOfValClgStk.EffectOnPL)),
  ),
);

export default page('schedule_bp_itr7/Schedule_BP_PageTwo_ITR7', {
  title: ['Additions to the profit', 'लाभ में जोड़ी जाने वाली राशियाँ'],
  body: [additions],
});
