/** Rates and slabs of the returns of firms, associations, societies, trusts and companies (ITR-5 and ITR-6). */
import { rates } from '../../../../law/year';
import type { ReturnContext, Row } from '../../../context';
import { getFormData, rowsIn } from '../../../form-data';
import { getNumber, percent, percentage, round, sumOf } from '../../../numbers';
import { taxBySlabs, type Slab } from '../../slabs';
import type { TaxContext } from '../scratch';

/**
 * The first entry of each regime table does double duty: its `above` is the exempt amount that the
 * functions below compare with income, add to income or store in `scratch`. Those uses need the
 * lowest slab to stay first.
 */
const NEW_REGIME: Slab[] = rates.newSlabs;
const OLD_REGIME: Slab[] = rates.slabs;
/**
 * These slabs apply step by step: an income of 25000 gives 1000 + 2000 + 1500 = 4500.
 */
const SOCIETY: Slab[] = [
  { above: 0, percent: 10 },
  { above: 10000, percent: 20 },
  { above: 20000, percent: 30 },
];

/**
 * Besides returning the rounded tax, this leaves the kind of rate and the exempt amount of the
 * chosen table in `scratch`. Only an opt-out of exactly 'Y' selects the old slabs.
 */
export function calculateRateOfIncome_2_5l({ scratch, formData }: TaxContext, income: unknown): number {
  const slabs = formData.FilingStatus_OptOutNewTaxRegime === 'Y' ? OLD_REGIME : NEW_REGIME;
  scratch.normalIncomePercentageInfo = 'NormalRate';
  scratch.itr5_AY_21_22_basicException = slabs[0].above;
  return round(taxBySlabs(income, slabs));
}

export function calculateRateOfIncome_society(
  { formData }: ReturnContext,
  income: unknown,
  _subStatus?: unknown,
  businessIncome?: unknown,
): number {
  const isNewRegime =
    formData.FilingStatus_NewTaxRegime === 'Y' || formData.FilingStatus_OptingNewTaxRegime === '1';
  // This test comes first, so the 115BAE answer has no effect once the new regime is chosen.
  if (isNewRegime) return round(percent(income, 22));
  // The two parts are added without subtracting one from the other, so an amount contained in both
  // arguments is taxed at both rates. An income of 100 and a business income of 200 give 22 + 30 =
  // 52.
  if (formData.FilingStatus_OptingTaxation115BAE === 'Y')
    return round(percent(income, 22) + percent(businessIncome, 15));
  return round(taxBySlabs(income, SOCIETY));
}

export const getCopBankInterestITR5 = (_: ReturnContext, income: unknown) => taxBySlabs(income, SOCIETY);

const isSet = (flag: unknown) => !!flag && flag !== 'N';

/**
 * Raising the income by the exempt amount cancels the exemption, so that tax starts from the first
 * rupee at the lowest slab's rate.
 */
export const getAJPAmtITR5 = (_: ReturnContext, income: unknown, isRaised?: unknown) =>
  taxBySlabs(getNumber(income) + (isSet(isRaised) ? OLD_REGIME[0].above : 0), OLD_REGIME);

/** The rates of an individual, which also apply to an artificial person. */
export const getIndivialAmtITR5 = getAJPAmtITR5;

export const calcInterestAmt = (_: ReturnContext, rate: unknown, amount: unknown) => percentage(rate, amount);

/**
 * A missing list adds up to 0, so it fails every test for a total of exactly 100.
 */
const shareTotal = (members: Row[] | undefined) =>
  sumOf((members ?? []).map((member) => getNumber(member.PartnerOrMemberInfo_SharePercentage)));

export const getSharedPercentOfExecutorITR5 = (context: ReturnContext) =>
  shareTotal(rowsIn(getFormData(context, 'PartnerOrMemberInfo', true)));

/**
 * The comparison is strict: undefined and null do not count as none, nor does a text such as
 * '0.0'.
 */
const isNone = (percentageHeld: unknown) => ['', '0', 0].includes(percentageHeld as string);

/**
 * The income to which the tax rate applies: the aggregate income if `income` exceeds the exempt amount, and else
 * `income`.
 */
export function ITR5And6incomeRateConditions(
  _: ReturnContext,
  members: Row[] | undefined,
  income: number,
  aggregateIncome: number,
  foreignCompany: string,
  percentageHeld: unknown,
  fromMemberOfAop: string,
): number {
  const hasExemption =
    foreignCompany === 'N' &&
    isNone(percentageHeld) &&
    fromMemberOfAop === 'N' &&
    shareTotal(members) === 100;
  // The limit itself is not exceeded, so an income equal to it is returned unchanged. Without the
  // exemption, any income above 0 selects the aggregate income.
  return income > (hasExemption ? OLD_REGIME[0].above : 0) ? aggregateIncome : income;
}

/**
 * For assessment year 2021-22. If the income exceeds the exempt amount, the result is the tax on it; a lower income is
 * returned itself.
 */
export function ITR5And6incomeRateConditions_AY21_22(
  context: TaxContext,
  members: Row[] | undefined,
  income: number,
  aggregateIncome: number,
  foreignCompany: string,
  percentageHeld: unknown,
  fromMemberOfAop: string,
  skip?: unknown,
): number {
  const { scratch } = context;
  const isBySlabs =
    foreignCompany === 'Y' &&
    isNone(percentageHeld) &&
    fromMemberOfAop !== 'Y' &&
    shareTotal(members) === 100;
  if (isSet(skip) || isBySlabs) {
    // Above 250000, `calculateRateOfIncome_2_5l` replaces this value with the first limit of the
    // table it picks, so the assignment must precede that call.
    scratch.itr5_AY_21_22_basicException = 250000;
    return income > 250000 ? calculateRateOfIncome_2_5l(context, aggregateIncome) : income;
  }
  scratch.itr5_AY_21_22_basicException = 0;
  if (income <= 0) return income;
  // The label is set only when the flat rate is charged; a zero or negative income has already
  // returned and leaves the earlier label. An aggregate income of 400000 gives 120000.
  scratch.normalIncomePercentageInfo = 'Flat_30';
  return percent(aggregateIncome, 30);
}

/** Whether the maximum marginal rate applies. */
export function ITR5And6calculateMmrFlag(
  _: ReturnContext,
  foreignCompany: string,
  percentageHeld: unknown,
  fromMemberOfAop: string,
  members: Row[] | undefined,
): boolean {
  const isWhole = shareTotal(members) === 100;
  // An empty text or 0 counts as present here, although `isNone` treats both as no share.
  const isPresent = percentageHeld !== undefined && percentageHeld !== null;
  if (foreignCompany === 'N') return !isWhole || (isPresent && fromMemberOfAop === 'Y');
  return foreignCompany === 'Y' && (isWhole ? isPresent : getNumber(percentageHeld) === 10);
}

/** Tax of an association, which depends on its members; undefined if the answers do not decide it. */
export function getAOP_BOP_2RateAmtITR5(
  context: ReturnContext,
  income: unknown,
  option?: unknown,
): number | undefined {
  const answer = (field: string) => getFormData(context, `PartnerOrMemberInfo_${field}`);
  const isWhole = getSharedPercentOfExecutorITR5(context) === 100;
  if (answer('PartnerForeignCompFlg') === 'N') {
    const fromMemberOfAop = answer('TotIncFrmMemberOfAop');
    if (!isWhole || fromMemberOfAop === 'Y') return percent(income, rates.withoutSlabs);
    // With whole shares, any answer other than 'Y' or 'N' leaves the tax undecided.
    return fromMemberOfAop === 'N' ? getIndivialAmtITR5(context, income, option) : undefined;
  }
  if (!isWhole) return percent(income, rates.foreignCompany);
  const foreign = getNumber(answer('PercentageOfShareForeignComp'));
  // The income is split by the foreign share, and each part has its own rate. With a share of 40,
  // an income of 1000 is taxed as 400 and 600.
  return sumOf([
    percent(percent(income, foreign), rates.foreignCompany),
    percent(percent(income, 100 - foreign), rates.withoutSlabs),
  ]);
}

const TRUST_EXCEPTIONS = ['Basic', 'Receivable', 'Relatives', 'BusProf'];

/** Tax of a private discretionary trust; undefined while its questions are unanswered. */
export function getTrustOtherAmtITR5(
  context: ReturnContext,
  income: unknown,
  option?: unknown,
): number | undefined {
  const answer = (name: string) =>
    getFormData(context, `PvtDiscretioneryTrust_PvtDiscTrust${name}Flg`) as string;
  const [shares, business, will] = ['Share', 'BusInc', 'Will'].map(answer);
  const isAnswered = (text: string) => text === 'Y' || text === 'N';
  if (!isAnswered(shares) || !isAnswered(business)) return undefined;
  // The question about the will matters only with business income, so it may stay unanswered
  // otherwise.
  if (business === 'Y' && !isAnswered(will)) return undefined;
  const hasException = TRUST_EXCEPTIONS.some((name) => answer(name) === 'Y');
  // With business income the will alone decides, whatever the shares and exceptions say. Without
  // it, known shares or a single exception are enough.
  const isAsAssociation = business === 'Y' ? will === 'Y' : shares === 'Y' || hasException;
  return isAsAssociation
    ? getAOP_BOP_2RateAmtITR5(context, income, option)
    : percent(income, rates.withoutSlabs);
}
