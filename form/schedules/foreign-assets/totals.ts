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
import { lacksGain } from '../aggregate-income/checks';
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
  /** Beside what certificates of tax deducted in India tell of. */
  MostTaxed: amount('Income that may come from abroad', 'आय जो विदेश से हो सकती है'),
});

/** Asked about beside the schedules in which that is taxed. */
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

/** Schedule OS, of a trust Schedule AI without its main objects. */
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
/** Those whose income from abroad is all taxed, or applied to their objects. */
const isCounted = any(mustApplyIncome, isTaxed('other', 'all'));

const isListed = isYes(ScheduleWizard.faFlg);
/** A calendar year and the previous year that begins in it have nine months in common: less than half is hardly all. */
export const lacksIncome = all(isListed, isCounted, greater(Abroad.Earned, formula`${Abroad.MostTaxed} * 2`));
export const lacksSales = all(
  isListed,
  greater(Abroad.Sold, formula`(${received}) * 2`),
  any(
    // Of a trust the sale may have brought no gain.
    all(mustApplyIncome, equal(ScheduleAI.NetConsdrnTrnsfrCapAsst, 0), not(isSaidRight(lacksGain))),
    isTaxed('gains', 'all'),
  ),
);

/** The tables that say where in this return an income is taxed. */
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
