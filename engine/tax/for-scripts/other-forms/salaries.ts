/**
 * Salaries, family pension and the deductions of section 80C and similar sections in the returns of individuals (ITR-1,
 * ITR-2).
 */
import { rates } from '../../../../law/year';
import type { ReturnContext, Row } from '../../../context';
import { getFormData, rowsIn } from '../../../form-data';
import { guarded } from '../../../members';
import { getNumber, looselyEqual, percent, sumOf } from '../../../numbers';
import { taxBySlabs } from '../../slabs';
import { getItrStatus } from '../status';

const amount = (context: ReturnContext, key: string) => getNumber(getFormData(context, key));
/**
 * Converts every value before comparing, so amounts given as text can be mixed with numbers.
 */
const leastOf = (...values: unknown[]) => Math.min(...values.map(getNumber));

/**
 * Tax on the total income: one rate for a firm; all others are taxed by slabs, of which the first depends on the age.
 */
export function applyTPTIMethodology(context: ReturnContext, totalIncome: number): number {
  if (getItrStatus(context) === 'F') return percent(totalIncome, rates.withoutSlabs);
  // A missing age becomes 0 and leads to the ordinary first slab.
  const age = (getFormData(context, 'PersonalInfo_Agecalculator', true) as number) || 0;
  const [first, ...higher] = rates.slabs;
  // From age 80 the first slab starts where the second does, so its band is empty and tax begins
  // at the rate of the second.
  const free = age < 60 ? first.above : age < 80 ? 300000 : higher[0].above;
  // The first slab is copied, because changing it in place would alter the shared rates for later
  // calls.
  return taxBySlabs(totalIncome, [{ ...first, above: free }, ...higher]);
}

export const itr2calculate80C = (
  _: ReturnContext,
  ceiling: unknown,
  claimed: unknown,
  grossIncome: unknown,
) => leastOf(ceiling, claimed, grossIncome);

/**
 * The ceiling is shared with section 80C: of 1,50,000 with 1,00,000 used, at most 50,000 remains.
 */
export const itr2calculate80CCC = (
  _: ReturnContext,
  ceiling: unknown,
  used80C: unknown,
  claimed: unknown,
  grossIncome: unknown,
) => leastOf(getNumber(ceiling) - getNumber(used80C), claimed, grossIncome);

/**
 * The ceiling is cut to the gross income before the 80C amount is taken off, so a gross income of
 * 1,20,000 with 1,00,000 used leaves 20,000.
 */
export const calculate80CCC = (
  context: ReturnContext,
  ceiling: unknown,
  eligible80C: unknown,
  claimed: unknown,
  grossIncome: unknown,
) => itr2calculate80CCC(context, leastOf(ceiling, grossIncome), eligible80C, claimed, grossIncome);

/**
 * `NA` is treated like the pensioner codes in all the checks below.
 */
const PENSIONERS = ['PE', 'PESG', 'PEPS', 'PEO', 'NA'];

/**
 * Empty entries in the list are dropped first, as reading a key from them would throw.
 */
const employmentsOf = (rows: Row[] | undefined, table: string) =>
  (rows ?? []).filter(Boolean).map((row) => row[`${table}_NatureOfEmployment`] as string);
/**
 * One matching employer is enough, and without employers the answer is false.
 */
const someEmployer = (table: string, codes: string[]) => (_: ReturnContext, rows: Row[] | undefined) =>
  employmentsOf(rows, table).some((code) => codes.includes(code));
/**
 * Without employers the answer is true, so callers have to treat an empty list themselves if it
 * matters.
 */
const everyEmployer = (table: string, codes: string[]) => (_: ReturnContext, rows: Row[] | undefined) =>
  employmentsOf(rows, table).every((code) => codes.includes(code));

export const isPensionerOrNa = someEmployer('EmployerDetails', PENSIONERS);
export const isCentralGov = someEmployer('EmployerDetails', ['CGOV']);
export const isAllPensioners = everyEmployer('EmployerDetails', PENSIONERS);
export const itr2isPensionerOrNa = someEmployer('Salaries', PENSIONERS);
export const itr2isPensionerOrNa_AY22_23 = itr2isPensionerOrNa;
export const itr2isCentralGov = someEmployer('Salaries', ['CGOV']);
export const itr2isStateGov = someEmployer('Salaries', ['SGOV']);
export const itr2isAllPensioners = everyEmployer('Salaries', PENSIONERS);
export const itr2isAllPensioners_AY22_23 = itr2isAllPensioners;

const EMPLOYERS_ITR1 = 'EmployerDetails';
const EMPLOYERS_ITR2 = 'Salaries';
const GROSS_ITR1 = 'ITR1_IncomeDeductions_GrossTotIncome';
const GROSS_ITR2 = 'PartB_TI_GrossTotalIncome';

const employers = (context: ReturnContext, table: string) => rowsIn(getFormData(context, table));
const payItr1 = (context: ReturnContext) =>
  amount(context, 'ITR1_IncomeDeductions_Basic_Amount') + amount(context, 'ITR1_IncomeDeductions_DA_Amount');
/**
 * Both values must already be in the form. `calculateHRA2` and `calculateHRA3` return these sums
 * but write only the part of each employer, so storing the totals is up to their caller.
 */
const payItr2 = (context: ReturnContext) =>
  amount(context, 'ScheduleS_Temp_Sec10AllowanceHRA2_SS') +
  amount(context, 'ScheduleS_Temp_Sec10AllowanceHRA3_SS');

/**
 * The limit under section 80CCD(1): 10 % of the pay of an employee, and 20 % of all income for anyone else, such as a
 * pensioner.
 */
function limit80CCD1(context: ReturnContext, rows: Row[], isPensioner: boolean, gross: string, pay: number) {
  // A return without employers is handled like that of a pensioner. Pay of 2,00,000 gives 20,000
  // to an employee; gross income of 4,00,000 gives 80,000 to anyone else.
  return rows.length > 0 && !isPensioner ? percent(pay, 10) : percent(amount(context, gross), 20);
}

export function employer80CCD1Calculation(context: ReturnContext): number {
  const rows = employers(context, EMPLOYERS_ITR1);
  // A single pensioner row moves the whole return to the 20 % rule, unlike section 80CCD(2), where
  // all rows must be pensioners.
  return limit80CCD1(context, rows, isPensionerOrNa(context, rows), GROSS_ITR1, payItr1(context));
}

export function itr2salary80CCD1Calculation(context: ReturnContext): number {
  const rows = employers(context, EMPLOYERS_ITR2);
  return limit80CCD1(context, rows, itr2isPensionerOrNa(context, rows), GROSS_ITR2, payItr2(context));
}

export const itr2salary80CCD1Calculation_AY22_23 = itr2salary80CCD1Calculation;

/**
 * The limit under section 80CCD(2): 14 % of the pay from a government, 10 % of the pay from other employers, and
 * nothing for pensioners.
 */
function limit80CCD2(rows: Row[], isGovernment: boolean, arePensioners: boolean, pay: number): number {
  if (rows.length === 0) return 0;
  // The test for a government comes first, and one such row applies 14 % to the entire pay passed
  // in: 28,000 on 2,00,000, against 20,000 at 10 %.
  if (isGovernment) return percent(pay, 14);
  return arePensioners ? 0 : percent(pay, 10);
}

/**
 * Takes the pay from its arguments, whereas the limit under 80CCD(1) reads it from the form.
 */
export function employer80CCD2Calculation(
  context: ReturnContext,
  basic: unknown,
  allowance: unknown,
): number {
  const rows = employers(context, EMPLOYERS_ITR1);
  const pay = getNumber(basic) + getNumber(allowance);
  return limit80CCD2(rows, isCentralGov(context, rows), isAllPensioners(context, rows), pay);
}

export function itr2salary80CCD2Calculation(context: ReturnContext): number {
  const rows = employers(context, EMPLOYERS_ITR2);
  return limit80CCD2(
    rows,
    itr2isCentralGov(context, rows),
    itr2isAllPensioners(context, rows),
    payItr2(context),
  );
}

export function itr2salary80CCD2Calculation_AY22_23(context: ReturnContext): number {
  const rows = employers(context, EMPLOYERS_ITR2);
  // State governments count here as well as the central one, which is the only difference from the
  // function above.
  const isGovernment = itr2isCentralGov(context, rows) || itr2isStateGov(context, rows);
  return limit80CCD2(rows, isGovernment, itr2isAllPensioners_AY22_23(context, rows), payItr2(context));
}

/**
 * Makes the function for one return type from the key of its gross income and its limit, so both
 * types share the same rules.
 */
const eligible80CCD1 =
  (gross: string, limit: (context: ReturnContext) => number) =>
  (context: ReturnContext, eligible80C: unknown, eligible80CCC: unknown, claimed: unknown): number => {
    // Sections 80C, 80CCC and 80CCD(1) share one ceiling of 1,50,000; once the first two use it
    // up, nothing is left here.
    const left = 150000 - getNumber(eligible80C) - getNumber(eligible80CCC);
    const income = getFormData(context, gross);
    // A negative gross income rules out the deduction. In ITR-2 an absent one does too, while in
    // ITR-1 it does not.
    const isNegative = getNumber(income) < 0 || (gross === GROSS_ITR2 && (income ?? null) === null);
    return isNegative ? 0 : leastOf(left, limit(context), claimed);
  };

export const calculateEligible80CCD1 = eligible80CCD1(GROSS_ITR1, employer80CCD1Calculation);
export const itr2calculateEligible80CCD1 = eligible80CCD1(GROSS_ITR2, itr2salary80CCD1Calculation);
export const itr2calculateEligible80CCD1_AY22_23 = itr2calculateEligible80CCD1;

export function calculateEligible80CCD2(
  context: ReturnContext,
  claimed: unknown,
  basic: unknown,
  allowance: unknown,
  grossIncome: unknown,
): number {
  const limit = employer80CCD2Calculation(context, basic, allowance);
  // The gross income is also a cap, and a negative one is caught first because it would otherwise
  // be the least value and become the result.
  return getNumber(grossIncome) < 0 ? 0 : leastOf(claimed, limit, grossIncome);
}

export const calculate80CCD2 = calculateEligible80CCD2;

/**
 * The limit is passed in because the two years differ only in which governments it recognises.
 */
const eligible80CCD2 =
  (limit: (context: ReturnContext) => number) =>
  (context: ReturnContext, claimed: unknown): number => {
    const income = amount(context, GROSS_ITR2);
    return income < 0 ? 0 : leastOf(claimed, limit(context), income);
  };

export const itr2calculateEligible80CCD2 = eligible80CCD2(itr2salary80CCD2Calculation);
export const itr2calculateEligible80CCD2_AY22_23 = eligible80CCD2(itr2salary80CCD2Calculation_AY22_23);

/** Sums one kind of pay over all employers and writes the sum of each into its row. */
const payOfKind = (
  table: string,
  nested: string,
  kindKey: string,
  kind: number,
  amountKey: string,
  sumKey: string,
) =>
  guarded(0, ({ formData, localFormData }: ReturnContext) => {
    // Local rows win if there are any; otherwise the rows of the form are used.
    const rows = rowsIn(rowsIn(localFormData[table]).length > 0 ? localFormData[table] : formData[table]);
    for (const row of rows) {
      // The kind may be stored as `1` or `'1'`, so a strict comparison would miss some entries.
      const own = rowsIn(row[nested]).filter((pay) => looselyEqual(pay[`${nested}_${kindKey}`], kind));
      // The sum is written into the row itself, and running this again replaces it instead of
      // adding to it.
      row[`${table}_${sumKey}`] = sumOf(own.map((pay) => getNumber(pay[`${nested}_${amountKey}`])));
    }
    // Puts the rows with their sums into the form, which matters when they came from the local
    // data. An empty list leaves the form as it was.
    if (rows.length > 0) formData[table] = rows;
    return sumOf(rows.map((row) => row[`${table}_${sumKey}`] as number));
  });

/**
 * The constant tuple has a known length, which lets it be spread into the first three parameters.
 */
const ITR1_PAY = ['EmployerDetails', 'nature_of_salary', 'salary_type'] as const;
const ITR2_PAY = ['Salaries', 'NatureOfSalaryDtlsType', 'NatureDesc'] as const;

export const calculateBasicAmount = payOfKind(...ITR1_PAY, 1, 'salary', 'Basic_Amount');
export const calculateDAAmount = payOfKind(...ITR1_PAY, 2, 'salary', 'DA_Amount');
/**
 * Kind 1 goes into this sum and kind 2 into the next, each under its own key, so neither call
 * overwrites the other.
 */
export const calculateHRA2 = payOfKind(...ITR2_PAY, 1, 'OthAmount', 'Temp_Sec10AllowanceHRA2_Sal');
export const calculateHRA3 = payOfKind(...ITR2_PAY, 2, 'OthAmount', 'Temp_Sec10AllowanceHRA3_Sal');

/** Section 57(iia): a third of the family pension, up to the limit. */
export function CalculateDeduction57iia(context: ReturnContext, limit: unknown): number {
  const rows = rowsIn(getFormData(context, 'OtherSourceIncome'));
  if (rows.length === 0) return 0;
  // Only the first family pension row counts, even if there are several.
  const pension = rows.find((row) => row.OtherSourceIncome_OthSrcNatureDescCode === 'FAP');
  // The third is not rounded: 30,000 gives 10,000, and 60,000 gives 20,000, which a limit of
  // 15,000 cuts down.
  return Math.min(getNumber(pension?.OtherSourceIncome_OthSrcOthAmount) / 3, getNumber(limit));
}
