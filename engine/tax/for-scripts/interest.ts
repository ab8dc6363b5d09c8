import { limits, persons, rates } from '../../../law/year';
import type { ReturnContext, Row } from '../../context';
import { getNumber, percent, round, sumOf } from '../../numbers';
import type { FilingDates } from '../filing';
import { interestOn } from '../interest';
import { asGiven, interestFor, wholeHundreds } from '../paid';
import { getItrType, getResidentialStatus } from '../status';
import { dates_2022_23 } from './dates_2022_23';
import { setTaxPaymentsForAllItrs } from './payments';
import type { TaxContext } from './scratch';
import { getItrStatus } from './status';

/**
 * Computes the interest under sections 234A and 234B from the payments in the return, and stores both in `aggrigate`.
 */
const interestIn =
  (dates?: FilingDates) =>
  (context: TaxContext, ...amounts: unknown[]): void => {
    const [assessedTax, fee234F, reliefUs89, , age, businessIncome, interest234C, advanceTax] = amounts;
    const { scratch } = context;
    const tax = sumOf([getNumber(assessedTax), -getNumber(reliefUs89)]);
    const payments = setTaxPaymentsForAllItrs(context, getItrType(context)).map(asGiven);
    const owed = { assessedTax: tax, advanceTax, payments, fee234F, interest234C };
    const { interest234A, interest234B, steps } = interestOn(context, owed, dates);
    const { interestPerMonth } = rates;

    scratch.assessedTax = tax;
    scratch.balanceTaxPayableInfo = [];
    scratch.aggrigate = { '234a_interset': interest234A };
    for (const { months, unpaid } of steps)
      set234BRowData(context, months, interestPerMonth, interestFor(months, unpaid), wholeHundreds(unpaid));
    getBalanceTaxPayableinfo(context, age, businessIncome, interest234B);
  };

/**
 * The arguments of these functions are, in this order: assessed tax (after tax deducted at source), fee under section
 * 234F, relief under section 89, tax paid by the due date (ignored, since it is computed from the payments), age,
 * business income, interest under section 234C, advance tax.
 */
export const inti = interestIn();

export const init_FY21_22 = interestIn(dates_2022_23);

export const init_FY21_22_234B = init_FY21_22;

const get234A =
  (compute: typeof inti) =>
  (context: TaxContext, ...amounts: unknown[]): number => {
    console.log('assestTaxVal :: ', amounts[0]);
    compute(context, ...amounts);
    return context.scratch.aggrigate['234a_interset'] || 0;
  };

export const get234a_interset = get234A(inti);

export const get234a_interset_FY21_22 = get234A(init_FY21_22);

export function get234b_interset(context: TaxContext, ...amounts: unknown[]): number {
  inti(context, ...amounts);
  return context.scratch.aggrigate['234b_interset'] || 0;
}

export function get234b_interset_FY21_22(context: TaxContext, ...amounts: unknown[]): number {
  context.scratch.isFor234B = true;
  try {
    init_FY21_22_234B(context, ...amounts);
  } finally {
    context.scratch.isFor234B = false;
  }
  return context.scratch.aggrigate['234b_interset'] || 0;
}

const isWithoutBusiness = (income: unknown) => !income || income === '0';

/** Whether a person owes no advance tax, because he is a resident senior citizen without business income. */
export const isSeniorWithoutBusiness = (context: ReturnContext, age: unknown, businessIncome: unknown) =>
  getNumber(age) >= persons.senior &&
  isWithoutBusiness(businessIncome) &&
  getResidentialStatus(context) !== 'NRI' &&
  getItrStatus(context) === 'I';

/**
 * Stores the interest under section 234B and the rows of its computation. If the tax is below the threshold of that
 * section, or the person owes no advance tax, the interest is 0 and there are no rows.
 */
export function getBalanceTaxPayableinfo(
  context: TaxContext,
  age: unknown,
  businessIncome: unknown,
  interest: unknown,
): Row[] | undefined {
  const { scratch, formData, localFormData } = context;
  const isExempt =
    !['itr3', 'itr7'].includes(getItrType(context) ?? '') &&
    isSeniorWithoutBusiness(context, age, businessIncome);
  if (scratch.assessedTax < limits.advanceTaxFrom || isExempt) {
    scratch.aggrigate['234b_interset'] = 0;
    localFormData.Liability234B = [];
    formData.Liability234B = [];
    return undefined;
  }
  scratch.aggrigate['234b_interset'] = Math.max(0, round(interest));
  formData.Liability234B = scratch.balanceTaxPayableInfo;
  if (scratch.isFor234B) localFormData.Liability234B = scratch.balanceTaxPayableInfo;
  return scratch.balanceTaxPayableInfo;
}

export function set234BRowData(
  { scratch }: TaxContext,
  months: number,
  rate: number,
  interest: number,
  balance: number,
): void {
  if (!months || !rate || !interest || !balance) return;
  scratch.balanceTaxPayableInfo.push({
    Liability234B_Numberofmonths: months,
    Liability234B_TotalTaxPayable: round(percent(balance, rate)),
    Liability234B_IntrestPayable: round(interest),
    Liability234B_BalanceTaxPayable: balance,
  });
}
