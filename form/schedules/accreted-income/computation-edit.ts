/*
 * Builds the edit page of Schedule 115TD as a variant of the add page. It shares the fields, but
 * sets each check beside the figures it concerns instead of in one block.
 */
import { uncounted, variantOf } from '../../define';
import { AccretedIncome, TempSchedule115TD } from './fields';
import add, { accretedIncomeChecks as Checks, basisOfInterest, depositChecks, schedule } from './computation';

/**
 * This body is written out separately, so a check added to accretedIncomeChecks appears here only
 * once it is also listed.
 */
export default variantOf(add, 'schedule_115td/edit_schedule_115td', {
  body: [
    ...schedule,
    Checks.TempSchedule115TD_Temp_AccretedIncomeSection115TD,
    Checks.DepositofTaxAccIncDtls_temp_115td_tax_accreted_income,
    basisOfInterest(
      Checks.TempSchedule115TD_Temp_NetPaybleRefble,
      uncounted('', TempSchedule115TD.Temp_115TD_include14days),
      Checks.TempSchedule115TD_Temp_InterestPayable115TE,
      Checks.TempSchedule115TD_Temp_FMVTotal,
      Checks.TempSchedule115TD_Temp_115TD_include15days,
      uncounted('', AccretedIncome.Total_tax_paid_115TD),
      uncounted('', AccretedIncome.Assessed_tax_115TD),
      Checks.TempSchedule115TD_Temp_NetPaybleRefble_round,
    ),
    depositChecks.DepositofTaxAccIncDtls_TempDateDep,
  ],
});
