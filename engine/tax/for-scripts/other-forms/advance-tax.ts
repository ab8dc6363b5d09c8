/** Advance tax and interest of the ITR-5 and ITR-6 returns, period by period. */
import type { ReturnContext, Row } from '../../../context';
import { dayAfter, monthsThrough, readStoredDate } from '../../../date-reader';
import { isBetween } from '../../../dates';
import { getFormData, rowsIn } from '../../../form-data';
import { getNumber, percent, roundDown, sumOf } from '../../../numbers';
import { normalTax } from '../../income-tax';
import { get234b_interset } from '../interest';
import { PERIODS } from '../../periods';
import type { TaxContext } from '../scratch';
import { getItrType } from '../../status';

/**
 * Amounts for the five periods of advance tax, which end on 15 June, 15 September, 15 December, 15 March and 31 March.
 */
export type QuarterAmounts = Record<'q1' | 'q2' | 'q3' | 'q4' | 'q5', number>;

/**
 * Both ends go unread into `ITR5And6dateCheck`, so they may have any form that it accepts. The
 * last day belongs to the period: the tests count a payment of 15 June in a period ending that
 * day.
 */
interface Period {
  from: unknown;
  to: unknown;
}

/**
 * The order matters, because the position of a quarter is also its index into lists of periods,
 * shares, rates and gains.
 */
const QUARTERS = ['q1', 'q2', 'q3', 'q4', 'q5'] as const;

/**
 * Builds a record by calling `amountOf` once per quarter, from q1 to q5. The keys are inserted in
 * that order, on which `Object.values` in the cumulative income relies.
 */
const eachQuarter = (amountOf: (quarter: keyof QuarterAmounts, i: number) => number) =>
  Object.fromEntries(QUARTERS.map((quarter, i) => [quarter, amountOf(quarter, i)])) as QuarterAmounts;

const added = (...records: QuarterAmounts[]) =>
  eachQuarter((quarter) => sumOf(records.map((record) => getNumber(record[quarter]))));

/**
 * Adds up the amounts of the first four periods, so that each includes the earlier ones. The fifth keeps its own
 * amount.
 */
const accumulated = (amounts: number[]) =>
  eachQuarter((_, i) => (i === 4 ? amounts[4] : sumOf(amounts.slice(0, i + 1))));

export const ITR5And6dateCheck = isBetween;

export const ITR5And6calcNormalIncome = (_: ReturnContext, total: unknown, one: unknown, other: unknown) =>
  sumOf([getNumber(total), -getNumber(one), -getNumber(other)]);

/**
 * Puts the whole normal income, less speculative income, into the first period, while capital
 * gains stay in the period in which they arose.
 */
export function ITR5And6advanceTaxWithoutBusiness(
  context: ReturnContext,
  totalIncome: unknown,
  one: unknown,
  other: unknown,
  speculativeIncome: unknown,
  gains: Record<string, unknown>,
): QuarterAmounts {
  // Total income of 1,00,000 with deductions of 20,000 and 10,000 and speculative income of 5,000
  // leaves 65,000.
  const normal = ITR5And6calcNormalIncome(context, totalIncome, one, other) - getNumber(speculativeIncome);
  // The gains are numbered from 1, whereas `i` starts at 0, so q1 reads `cgarCgQuater1`.
  return eachQuarter((_, i) => (i === 0 ? normal : 0) + getNumber(gains[`cgarCgQuater${i + 1}`]));
}

/**
 * Gives the index of the first period that holds the date, or -1 if none does.
 */
const periodOf = (context: ReturnContext, periods: Period[], date: unknown) =>
  periods.findIndex(({ from, to }) => ITR5And6dateCheck(context, from, to, date));

/** Assigns the whole business income to the period of advance tax in which the business began. */
export function ITR5And6calcBusinessIncome(
  context: ReturnContext,
  presumptive: unknown,
  business: unknown,
  totalWithPresumptive: unknown,
  commencement: unknown,
  periods: Period[],
): QuarterAmounts {
  // If the date lies in no period, this is -1, no quarter matches below and all five amounts are
  // 0.
  const began = periodOf(context, periods, commencement);
  const lesser = Math.min(getNumber(presumptive), getNumber(business));
  // With 3,000 presumptive, 5,000 business and a total of 20,000, ITR-5 yields 20,000 - 3,000 =
  // 17,000, or the full 20,000 if the business began in the fourth period. ITR-6 takes the 5,000
  // as it is.
  const incomes: Record<string, number> = {
    itr5: getNumber(totalWithPresumptive) - (began === 3 ? 0 : lesser),
    itr6: getNumber(business),
  };
  // Any other return type finds no entry here and gets 0.
  return eachQuarter((_, i) => (i === began ? (incomes[getItrType(context) ?? ''] ?? 0) : 0));
}

/**
 * Incomes of 1 per quarter plus 17,000 of business in q2 become 1, 17,002, 17,003, 17,004 and, for
 * q5 alone, 1.
 */
export const ITR5And6calcCumulativeIncome = (
  _: ReturnContext,
  normal: QuarterAmounts,
  business: QuarterAmounts,
) => accumulated(Object.values(added(normal, business)));

export const getTaxSlabAmountITR5 = (
  context: ReturnContext,
  income: unknown,
  status: unknown,
  subStatus: unknown,
) => normalTax(context, status, subStatus, income);

/**
 * The income of each quarter is rounded down first and then taxed by itself, as if it were the
 * income of a whole year.
 */
export const ITR5And6calcTaxOnNormalIncome = (
  context: ReturnContext,
  income: QuarterAmounts,
  status: unknown,
  subStatus: unknown,
) => eachQuarter((quarter) => getTaxSlabAmountITR5(context, roundDown(income[quarter]), status, subStatus));

export const ITR5And6calcNetTaxOnNormalIncome = (_: ReturnContext, tax: QuarterAmounts, rebate: unknown) =>
  eachQuarter((quarter) => tax[quarter] - getNumber(rebate));

/**
 * The list needs five entries in the order of the periods, since q5 takes the fifth one directly.
 */
export const ITR5And6calcTaxOnCGSpecialRate = (_: ReturnContext, taxes: unknown[]) =>
  accumulated(taxes.map(getNumber));

/**
 * Each quarter with a period gets the total less the business part. The quarter in which the
 * business began also gets `toBeAdded`: 50,000 - 20,000 = 30,000, and 38,000 there if 8,000 is to
 * be added. Quarters without a period get 0.
 */
export function ITR5And6calcTaxValuesOnSI(
  context: ReturnContext,
  total: unknown,
  withBusiness: unknown,
  toBeAdded: unknown,
  commencement: unknown,
  periods: Period[],
): QuarterAmounts {
  const isIn = ({ from, to }: Period) => ITR5And6dateCheck(context, from, to, commencement);
  return eachQuarter((_, i) =>
    periods[i]
      ? getNumber(total) - getNumber(withBusiness) + (isIn(periods[i]) ? getNumber(toBeAdded) : 0)
      : 0,
  );
}

/**
 * Reads one amount per period from the form, under the entity name followed by the period, and
 * adds up the tax. Dividends of 1,000 in every period at 10 % give 100, 200, 300, 400 and 100.
 */
const taxByPeriods = (entity: string, rate: number) => (context: ReturnContext) =>
  accumulated(PERIODS.map((period) => percent(getFormData(context, `${entity}_${period}`, true), rate)));

export const ITR5And6calcTaxValueOn115BBDA = taxByPeriods('DividendIncUs115BBDA', 10);
export const ITR5And6calcTaxValueOn115BB = taxByPeriods('IncFrmLottery', 30);

export const ITR5And6calcTotalTaxOtherThan115BBE = (_: ReturnContext, ...taxes: QuarterAmounts[]) =>
  added(...taxes);
export const ITR5And6calcTotalTaxWith115BBE = ITR5And6calcTotalTaxOtherThan115BBE;

/**
 * Cess is 4 % of tax and surcharge together: 1,00,000 + 10,000 gives 4,400.
 */
export const ITR5And6calcEducationVals = (_: ReturnContext, tax: QuarterAmounts, surcharge: QuarterAmounts) =>
  eachQuarter((quarter) => percent(tax[quarter] + surcharge[quarter], 4));

/**
 * Every quarter gets the full credits for the year, not a fifth of them, because each is set
 * against the tax of that quarter as a whole.
 */
export function ITR5And6calTcsTdsAndRelief(context: ReturnContext): QuarterAmounts {
  const keys = ['TaxesPaid_TDS', 'TaxesPaid_TCS', 'TaxRelief_TotTaxRelief'];
  const credits = sumOf(keys.map((key) => getNumber(getFormData(context, key, true))));
  return eachQuarter(() => credits);
}

export const ITR5And6calcTaxPayable = (
  _: ReturnContext,
  tax: QuarterAmounts,
  surcharge: QuarterAmounts,
  cess: QuarterAmounts,
  credits: QuarterAmounts,
) => eachQuarter((quarter) => tax[quarter] + surcharge[quarter] + cess[quarter] - credits[quarter]);

/**
 * The shares are matched to the quarters by position, so each list needs five of them.
 */
const sharesOf = (shares: number[]) => (_: ReturnContext, payable: QuarterAmounts) =>
  eachQuarter((quarter, i) => percent(payable[quarter], shares[i]));

export const ITR5And6calcProportionOfTaxPayable = sharesOf([15, 45, 75, 100, 100]);
/**
 * These lower shares decide only whether a quarter counts as paid; the shortfall itself is
 * measured against the shares above.
 */
export const ITR5And6calcMinimumAdvanceTax = sharesOf([12, 36, 75, 100, 100]);

/**
 * Without rows the sum is 0. The date decides whether a payment counts, and its amount then counts
 * in full.
 */
const paidWithin = (context: ReturnContext, rows: Row[] | undefined, { from, to }: Period) =>
  sumOf(
    (rows ?? [])
      .filter((row) => ITR5And6dateCheck(context, from, to, row.TaxPayment_Disp_DateDep))
      .map((row) => getNumber(row.TaxPayment_Amt)),
  );

/**
 * Nothing is accumulated here. For cumulative payments, the periods must all start on the first
 * day of the year, as in the tests, where one payment of 10,000 made by 15 June counts in both q1
 * and q2.
 */
export function ITR5And6calcAdvanceTax(context: ReturnContext, periods: Period[]): QuarterAmounts {
  const payments = rowsIn(getFormData(context, 'TaxPayment', true));
  return eachQuarter((_, i) => (periods[i] ? paidWithin(context, payments, periods[i]) : 0));
}

/**
 * On tax of 1,00,000, q1 has 15,000 due and a minimum of 12,000. Paying 12,000 leaves no
 * shortfall, but paying 10,000 leaves 5,000, not 2,000.
 */
export const ITR5And6calcNetTaxPayable = (
  _: ReturnContext,
  due: QuarterAmounts,
  paid: QuarterAmounts,
  minimum: QuarterAmounts,
) => eachQuarter((quarter) => (paid[quarter] >= minimum[quarter] ? 0 : due[quarter] - paid[quarter]));

export const ITR5And6calcRoundDownNetTax = (_: ReturnContext, shortfall: QuarterAmounts) =>
  eachQuarter((quarter) => roundDown(shortfall[quarter]));

/**
 * The first three quarters bear 3 % and the last two 1 %. Shortfalls of 5,000 in q1 and 100 each
 * in q4 and q5 cost 150 + 1 + 1 = 152.
 */
export const ITR5And6calcInterestValue = (_: ReturnContext, shortfall: QuarterAmounts) =>
  sumOf(QUARTERS.map((quarter, i) => percent(shortfall[quarter], i < 3 ? 3 : 1)));

const constant = (context: ReturnContext, day: string) =>
  getFormData(context, `BTTIDateConstant_${day}`, true);

export const ITR5And6calcSelfAssessmentTax = (context: ReturnContext, dueDate: unknown, rows?: Row[]) =>
  paidWithin(context, rows, { from: constant(context, 'D01M04Y2020'), to: dueDate });

/** The due date for assessment year 2020-21, which depends on the unpaid tax and the audits. */
function dueDate(form: string | undefined, netTax: number, has92E: boolean, isAudited: boolean) {
  // Exactly 1,00,000 still belongs to this branch. An undefined result makes the caller charge no
  // interest.
  if (netTax <= 100000) {
    if (has92E || isAudited) return 'D15M02Y2021';
    return form === 'itr5' ? 'D10M01Y2021' : undefined;
  }
  if (form !== 'itr5' && form !== 'itr6') return undefined;
  // The report is tested before the audit, so its later date wins when both apply.
  if (has92E) return 'D30M11Y2020';
  return isAudited || form === 'itr6' ? 'D31M10Y2020' : 'D31M07Y2020';
}

/** Interest under section 234A for assessment year 2020-21; months count from the day after the due date. */
export function ITR5And6calculateOneLakhAmount(
  context: ReturnContext,
  netTaxLiability: unknown,
  advanceTax: unknown,
  tds: unknown,
  tcs: unknown,
  report92E: unknown,
  audit: unknown,
  payments: Row[] | undefined,
  filedOn: unknown,
): number {
  // Self-assessment payments are left out at this point, because this amount selects the due date,
  // and only that date tells which of those payments were in time.
  const netTax = getNumber(netTaxLiability) - sumOf([advanceTax, tds, tcs].map(getNumber));
  const day = dueDate(getItrType(context), netTax, report92E === 'Y', audit === 'Y');
  const due = day && readStoredDate(constant(context, day));
  const filed = readStoredDate(filedOn);
  // A missing due date, an unreadable date or filing on the due date itself ends without interest.
  if (!due || !filed || filed <= due) return 0;
  const unpaid = netTax - ITR5And6calcSelfAssessmentTax(context, due, payments);
  // The number of months serves as the percentage, which makes 1 % per month or part of one. With
  // 50,000 unpaid, a due date of 10 January and filing on 5 February, two months cost 1,000.
  return percent(unpaid, monthsThrough(dayAfter(due), filed));
}

export const calcWithTaxesPaidITR5And6 = (
  context: TaxContext,
  tds: unknown,
  tcs: unknown,
  advanceTax: unknown,
  netTaxLiability: unknown,
  _interest234A: unknown,
  interest234C: unknown,
  fee234F: unknown,
): number => {
  const assessedTax = getNumber(netTaxLiability) - getNumber(tds) - getNumber(tcs);
  // The arguments are positional. The zeros stand for relief, the ignored tax paid, age and
  // business income. The call also stores the interest and its rows in the context, so it does
  // more than return a number.
  return get234b_interset(context, assessedTax, fee234F, 0, 0, 0, 0, interest234C, advanceTax);
};

/** Interest under section 234B. */
export function getInterestForDeftPaymentOfAdvTaxITR5And6(
  context: TaxContext,
  tds: unknown,
  tcs: unknown,
  netTaxLiability: unknown,
  advanceTax: unknown,
  ...charges: [interest234A: unknown, interest234C: unknown, fee234F: unknown]
): number {
  const assessedTax = getNumber(netTaxLiability) - getNumber(tds) - getNumber(tcs);
  // Tax of 9,999 is below the threshold, and advance tax of 90,000 on 1,00,000 just reaches 90 %,
  // so both give 0.
  if (assessedTax < 10000 || getNumber(advanceTax) >= percent(assessedTax, 90)) return 0;
  // `charges` must keep its order, since it fills the last three parameters: interest under 234A,
  // interest under 234C, fee under 234F.
  return calcWithTaxesPaidITR5And6(context, tds, tcs, advanceTax, netTaxLiability, ...charges);
}
