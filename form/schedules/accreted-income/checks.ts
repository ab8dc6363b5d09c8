import { ScheduleWizard } from '../../ticks';
import { shownWhen, isYes, section, valuesWithMessages } from '../../define';
import { firstDayOfInterest, accretedIncomeChecks } from './computation';
import { AccretedIncome } from './fields';

/** The main figures and the checks of Schedule 115TD, repeated in other schedules of a trust. */
export const accretedIncome = shownWhen(
  isYes(ScheduleWizard.td115Flg),
  section(
    'Schedule 115TD: accreted income',
    'अनुसूची 115नघ: अनुवृद्ध आय',
    ...valuesWithMessages(
      AccretedIncome.Assessed_tax_115TD,
      AccretedIncome.Total_tax_paid_115TD,
      firstDayOfInterest,
    ),
    accretedIncomeChecks,
  ),
);
