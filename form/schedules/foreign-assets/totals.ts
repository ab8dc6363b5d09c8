import {
  all,
  amount,
  any,
  checks,
  comparedApart,
  entity,
  equal,
  formula,
  greater,
  ifElse,
  isOneOf,
  isSaidRight,
  isYes,
  not,
  notBelowZero,
  sum,
  total,
  type Field,
} from '../../define';
import { isTaxed } from '../../exempt-heads';
import { mustApplyIncome, ScheduleWizard } from '../../ticks';
import { lacksGain, lacksGainOfUnknownPrice } from '../aggregate-income/checks';
import { ScheduleAI } from '../aggregate-income/fields';
import { received } from '../capital-gains/sale-totals';
import { rents } from '../house-property/totals';
import { receipts } from '../other-sources/totals';
import { Certified, CertifiedToTrust } from '../taxes-paid/certified-checks';
import {
  AMOUNT_FROM_ABROAD,
  DetailsForiegnBank as Bank,
  DtlsForeignCustodialAcc as Custodian,
  DtlsForeignEquityDebtInterest as Investment,
} from './accounts';
import { DetailsFinancialInterest, DetailsImmovableProperty, DetailsOthAssets } from './assets';
import {
  DetailsOfAccntsHvngSigningAuth,
  DetailsOfOthSourcesIncOutsideIndia,
  DetailsOfTrustOutIndiaTrustee,
} from './others';

export const Abroad = entity('Abroad', false, {
  Earned: amount('Interest and dividends of A1 to A3', 'A1 से A3 के ब्याज और लाभांश'),
  Sold: amount('Sales of A2 and A3', 'A2 और A3 के विक्रय'),
  /** The income entered in this return, except that from which tax was deducted in India. */
  MostTaxed: amount('Income that may come from abroad', 'आय जो विदेश से हो सकती है'),
});

/** These warnings are shown in the schedules in which the income is taxed. */
export const taxedChecks = checks({ Abroad_Temp_Earned: comparedApart, Abroad_Temp_Sold: comparedApart });

export const earned = total(
  sum(Bank.IntrstAccured),
  sum(
    Custodian.GrossAmtPaidCredited,
    isOneOf(Custodian.NatureOfAmount, AMOUNT_FROM_ABROAD.interest, AMOUNT_FROM_ABROAD.dividend),
  ),
  sum(Investment.TotGrossAmtPaidCredited),
);
export const sold = total(
  sum(Custodian.GrossAmtPaidCredited, equal(Custodian.NatureOfAmount, AMOUNT_FROM_ABROAD.sale)),
  sum(Investment.TotGrossProceeds),
);

/** Income of Schedule OS, or for a trust that of Schedule AI without receipts from its main objects. */
export const mostTaxed = notBelowZero(
  ifElse(
    mustApplyIncome,
    formula`${total(ScheduleAI.TotalofAggregateIncomes, rents, receipts)} - ${total(
      ScheduleAI.RecptMainObj,
      CertifiedToTrust.house,
      CertifiedToTrust.interest,
    )}`,
    formula`${receipts} - ${Certified.other}`,
  ),
);
/** Whether all income from abroad has to be in this return, because it is taxed or must be applied to the objects. */
const isCounted = any(mustApplyIncome, isTaxed('other', 'all'));

const isListed = isYes(ScheduleWizard.faFlg);
/**
 * Whether income from abroad seems to be missing. The calendar year and the financial year have nine months in common,
 * so the two amounts may differ, but rarely by more than half.
 */
export const lacksIncome = all(isListed, isCounted, greater(Abroad.Earned, formula`${Abroad.MostTaxed} * 2`));
export const lacksSales = all(
  isListed,
  greater(Abroad.Sold, formula`(${received}) * 2`),
  any(
    // No warning for a trust that has already confirmed that its sales brought no gain.
    all(
      mustApplyIncome,
      equal(ScheduleAI.NetConsdrnTrnsfrCapAsst, 0),
      not(any(isSaidRight(lacksGain), isSaidRight(lacksGainOfUnknownPrice))),
    ),
    isTaxed('gains', 'all'),
  ),
);

/** The tables that name the schedule in which an income is taxed. */
export const offered: Record<'country' | 'amount' | 'schedule', Field>[] = [
  ...[DetailsFinancialInterest, DetailsImmovableProperty, DetailsOthAssets].map((row) => ({
    country: row.CountryCode,
    amount: row.IncTaxAmt,
    schedule: row.IncTaxSch,
  })),
  ...[DetailsOfAccntsHvngSigningAuth, DetailsOfTrustOutIndiaTrustee, DetailsOfOthSourcesIncOutsideIndia].map(
    (row) => ({ country: row.CountryCode, amount: row.IncOfferedAmt, schedule: row.IncOfferedSch }),
  ),
];
