import { ScheduleWizard } from '../../choice/fields';
import { shownWhen, isYes, section, values } from '../../define';
import { firstDayOfInterest, accretedIncomeChecks } from './computation';
import { Schedule115TD as Accreted } from './fields';

/** What other schedules of a trust say of this one. */
export const accretedIncome = shownWhen(
  isYes(ScheduleWizard.td115Flg),
  section(
    'Schedule 115TD: accreted income',
    'अनुसूची 115नघ: अनुवृद्ध आय',
    values(Accreted.Assessed_tax_115TD, Accreted.Total_tax_paid_115TD, firstDayOfInterest),
    accretedIncomeChecks,
  ),
);
