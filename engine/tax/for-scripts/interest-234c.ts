import { limits, persons } from '../../../law/year';
import type { ReturnContext, Row } from '../../context';
import { monthDifference } from '../../dates';
import { getNumber, sumOf } from '../../numbers';
import { instalments, quarterEnd, type Instalment } from '../interest-234c';
import { asGiven, paymentsOf } from '../paid';
import { getItrType } from '../status';
import { dateFormaterForTaxPaid } from './dates';
import { isSeniorWithoutBusiness } from './interest';
import { setTaxPaymentsForAllItrs } from './payments';
import type { TaxContext } from './scratch';

/**
 * The quarter (0 to 3) of an advance-tax payment, or 4 after the last end date. `quarter` is the quarter of the
 * previous payment; the result is this quarter or the next one. Returns -1 if there is no quarter to start from.
 */
export function getQuarterIndex(context: ReturnContext, quarter: number, paymentDate?: unknown): number {
  if (quarter < 0 || (!paymentDate && (quarter ?? null) === null)) return -1;
  if (!quarterEnd(context, quarter)) return quarter;
  const paid = dateFormaterForTaxPaid(context, paymentDate);
  return monthDifference(context, paid, quarterEnd(context, quarter), 'dd/mm/yyyy') === 0
    ? quarter + 1
    : quarter;
}

export const getInterestAnnual_FY21_22 = (
  context: ReturnContext,
  assessedTax: unknown,
  payments: Row[],
  reliefUs89?: unknown,
): Instalment[] => {
  const tax = getNumber(assessedTax) - getNumber(reliefUs89);
  return instalments(context, paymentsOf(payments.map(asGiven)), () => tax);
};

function owesNoAdvanceTax(context: ReturnContext, assessedTax: unknown, age: unknown, business: unknown) {
  const form = getItrType(context);
  const isSenior = getNumber(age) >= persons.senior;
  return (
    getNumber(assessedTax) < limits.advanceTaxFrom ||
    (context.formData.ITR_AllConstants_FormType === 'itr1' && isSenior) ||
    (form === 'itr4' && isSeniorWithoutBusiness(context, age, business)) ||
    (form === 'itr2' && (!getNumber(age) || isSeniorWithoutBusiness(context, age, 0)))
  );
}

/** Records the payment of each quarter and the interest under section 234C, and returns the interest. */
export function setValuesTo234c_FY21_22(
  context: TaxContext,
  assessedTax: unknown,
  reliefUs89: unknown,
  age: unknown,
  businessIncome: unknown,
): number {
  const { scratch } = context;
  if (owesNoAdvanceTax(context, assessedTax, age, businessIncome)) {
    scratch.interestAndLateFee = {};
    return 0;
  }
  const payments = setTaxPaymentsForAllItrs(context, getItrType(context));
  const quarters = getInterestAnnual_FY21_22(context, assessedTax, payments, reliefUs89);
  quarters.forEach(({ Amount_actually_paid: paid }, quarter) => {
    if (paid !== undefined)
      scratch.interestAndLateFee[`Interest234c_Amount_actually_paid_${quarter + 1}`] = paid;
  });
  const interest = sumOf(quarters.map((quarter) => quarter.interest));
  return (scratch.interestAndLateFee.Interest234c_interest = interest);
}
