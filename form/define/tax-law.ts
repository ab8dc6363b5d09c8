/**
 * Functions of tax law for formulas. They take fields and amounts; the engine adds the rates, limits and dates of the
 * year.
 */
import type { SurchargeKind } from '../../law/year';
import { all, atLeast, atMost, equal, operand, expressionOf, type Test } from './conditions';
import { infoOf, type Entity, type Field } from './fields';
import { call, formula, ifElse, rowsWith, sum, type Formula, type Part } from './formulas';

/** Writes an object as formula text, to pass it to a function of the engine. */
const asObject = (values: Record<string, Part | Part[] | undefined>): Formula => {
  const entries = Object.entries(values).flatMap(([name, value]) => {
    if (value === undefined) return [];
    const key = /^[A-Za-z]\w*$/.test(name) ? name : JSON.stringify(name);
    return `${key}: ${Array.isArray(value) ? `[${value.map(operand).join(', ')}]` : operand(value)}`;
  });
  return { formula: `{ ${entries.join(', ')} }` };
};

const asFormula = (test: Test): Formula => ({ formula: expressionOf(test) });

const helper = (name: string, ...args: Part[]) => call(`KeltoUtills.${name}`, ...args);

// ---- Days

export const daysAfter = (days: number, day: Part) => formula`${helper('addDaysToDay', day, days)} || null`;
/**
 * Adds months to a date. 29 February becomes 1 March in a year without that day, as months are counted for section
 * 2(42A).
 */
export const monthsAfter = (months: number, day: Part) => helper('monthsAfter', day, months);
export const nextMonth = (day: Part) => helper('nextMonth', day);
export const yearsAfter = (years: number, day: Field) => monthsAfter(12 * years, day);

/** The date at the end of an acknowledgement number of the portal; null if it has none. */
export const dayOfReceipt = (number: Field) => helper('dayOfReceipt', number);

const asDay = (day: Formula) => call('DateUtils.convertDateToISOShort', day, '', 'yyyy-mm-dd');

/** The due date of the return (section 139(1)). */
export const dueDate = asDay(helper('dueDateOfReturn'));
/** The date of the declaration, or today if it is not made yet. */
export const dateOfFiling = asDay(helper('dateOfFiling'));
/** The date on which the original return was filed, if this one replaces it. */
export const firstFiled = asDay(helper('firstFiled'));
/** Whether the original return was filed after the due date. */
export const isFiledLate = helper('isFiledLate');

// ---- Payments

/**
 * Adds up the amounts of a period, both days included: sumBetween(TaxPayment.Amt, TaxPayment.DateDep, '2023-04-01',
 * '2024-03-31').
 */
export const sumBetween = (amount: Field, day: Field, first: string, last: string) =>
  sum(amount, all(atLeast(day, first), atMost(day, last)));

/**
 * The sum of receipts that were probably entered twice under one head of income. Each list of tax certificates of this
 * head is passed as rowsWith({ from, year, tax, receipt }). Repeated certificates count only if all receipts together
 * exceed the income entered under the head (section 198), or if no income is given.
 */
export const receiptsEnteredTwice = (certificates: Formula[], ...income: [Part?]) =>
  helper(
    'receiptsEnteredTwice',
    { formula: `[${certificates.map(operand).join(', ')}].flat()` },
    ...(income as Part[]),
  );

// ---- Rates

/** The status and sub-status, on which the tax rates depend. */
export interface Taxpayer {
  status: Field;
  subStatus: Field;
}

/** Tax at normal rates, not rounded (First Schedule to the Finance Act; section 164(2)). */
export const normalTax = ({ status, subStatus }: Taxpayer, income: Part) =>
  helper('normalTax', status, subStatus, income);

/**
 * Tax by the slabs of section 115BAC(1A), for taxpayers who have not opted out. Agricultural income only affects the
 * rate.
 */
export const taxByNewSlabs = (income: Part, agricultural: Part) =>
  helper('taxByNewSlabs', income, agricultural);

/** The rebate that removes the tax on agricultural income, which is included in `total` (Finance Act, section 2(2)). */
export const agriculturalRebate = ({ status, subStatus }: Taxpayer, agricultural: Part, total: Part) =>
  helper('agriculturalRebate', status, subStatus, agricultural, total);

/**
 * Tax on income of associations and trusts that is taxed at the highest rate instead of by slabs (sections 2(29C), 164,
 * 167B).
 */
export const taxAtMaximumMarginalRate = (income: Part) => helper('taxAtMaximumMarginalRate', income);

/** Tax on anonymous donations or specified income, which are not part of Schedule SI. */
export const taxAtSpecialRate = (section: '115BBC' | '115BBI', income: Part) =>
  helper('taxAtSpecialRate', section.replace('115', '5'), income);

/** The cess on tax and surcharge (Finance Act, section 2(11) and (12)). */
export const healthAndEducationCess = (taxAndSurcharge: Part) =>
  helper('healthAndEducationCess', taxAndSurcharge);

/** Rounds to the nearest ten rupees, ignoring paise (sections 288A, 288B). */
export const nearestTen = (amount: Part) => helper('roundToTen', amount);

/** The income of the year and the tax on it, from which the surcharge is computed. */
export interface TaxedIncome extends Taxpayer {
  /** For an association whose members are all companies, the rate of surcharge has an upper limit. */
  hasOnlyCompanies?: Test;
  totalIncome: Part;
  /** Income at normal rates, without agricultural income, which only affects the rate. */
  normalIncome: Part;
  agriculturalIncome?: Part;
  /** The tax on `normalIncome`, after the rebate on agricultural income. */
  taxAtNormalRates: Part;
  /** Dividends included in `normalIncome`. */
  dividends?: Part;
  /** The rows of Schedule SI, as rowsWith({ surcharge, income, tax }). */
  special: Formula;
  /** Dividends in the row "other sources at treaty rates" of Schedule SI, as rowsWith({ income, tax }). */
  treatyDividends?: Formula;
  /** The tax on the total income at all rates. */
  taxPayable: Part;
}

const taxedIncome = ({ hasOnlyCompanies, ...taxed }: TaxedIncome) =>
  asObject({ ...taxed, hasOnlyCompanies: hasOnlyCompanies && asFormula(hasOnlyCompanies) });

/** The surcharge after marginal relief, separately for each kind of income (Finance Act, section 2; First Schedule). */
export function surcharge(taxed: TaxedIncome) {
  const whole = helper('surcharge', taxedIncome(taxed));
  return {
    onUnexplainedIncome: formula`${whole}.onUnexplainedIncome`,
    onCappedIncome: formula`${whole}.onCappedIncome`,
    onOtherIncome: formula`${whole}.onOtherIncome`,
  };
}

// ---- Late payment and late filing

/** The fee for late filing, which only those pay who had to file a return (section 234F). */
export const fee234F = (totalIncome: Part, incomeBeforeExemption: Part) =>
  helper('feeForLateFiling', totalIncome, incomeBeforeExemption);

/** The five periods of the year in a line of Schedule CG or OS. */
export const periodsOf = (line: Entity): Field[] =>
  infoOf(line).fields.filter(({ name }) => /^Up\w*Of\d+$/.test(name));

/**
 * Gains, winnings or dividends split over the five periods of the year, taken from a line of Schedule CG or OS. `rate`
 * is their tax rate (by default they are taxed at normal rates), `interest` the interest deducted from them in per
 * cent, and `deducted` the rate of tax deduction at source. If the periods do not add up to the income of the line,
 * they are ignored, and no interest for late advance tax is charged because of this income.
 */
export const byPeriods = (
  line: Entity & { Left: Field },
  more: { rate?: Part; surcharge?: SurchargeKind; under112A?: Part; interest?: Part; deducted?: Part } = {},
) => asObject({ amounts: periodsOf(line).map((period) => ifElse(equal(line.Left, 0), period, 0)), ...more });

/**
 * Splits the gains at one rate, after losses, over the periods in which they arose. `sales` is rowsWith({ day, gain }).
 * Returns a function that gives the amount of the first, second … period.
 */
export const gainsByPeriod = (sales: Formula, left: Part) => {
  const periods = helper('gainsByPeriod', sales, left);
  return (number: number): Formula => ({ formula: `${periods.formula}[${number - 1}]` });
};

/** The prices of sales by period, with the rate at which the buyers deducted tax. */
export const pricesByPeriods = (day: Field, price: Field, deducted: Part) =>
  asObject({ amounts: helper('gainsByPeriod', rowsWith({ day, gain: price }), sum(price)), deducted });

/** Interest for deferment of advance tax (section 234C, rule 119A). */
export const interest234C = ({
  taxed,
  areExempt,
  ...deferred
}: {
  assessedTax: Part;
  /** Passed as rowsWith({ date, amount }). */
  payments: Formula;
  taxed: TaxedIncome;
  /** The gains, winnings and dividends included in `taxed`: byPeriods(ShortTermUnder15Per, { rate: 15 }), … */
  incomes?: Formula[];
  /** The prices of land sold, from which the buyers deduct tax: pricesByPeriods(…). */
  prices?: Formula[];
  /** Whether these incomes are exempt, so that no advance tax is due on them. */
  areExempt?: Test;
  /** Tax deducted at source from all income. */
  deducted?: Part;
}) =>
  helper(
    'interest234C',
    asObject({ ...deferred, taxed: taxedIncome(taxed), areExempt: areExempt && asFormula(areExempt) }),
  );

/** The amounts from which interest for late filing and payment is computed. */
export interface Owed {
  assessedTax: Part;
  advanceTax: Part;
  /** Passed as rowsWith({ date, amount }). */
  payments: Formula;
  fee234F: Part;
  interest234C: Part;
  /** For an updated return: the refund that the earlier return claimed, and the one that it received. */
  refundClaimed?: Part;
  refund?: Part;
  /**
   * For an updated return: the payments under section 140B, as rowsWith({ date, amount }), and the fee included in
   * them.
   */
  paidUs140B?: Formula;
  feeUs140B?: Part;
  /** For an updated return: whether the earlier return left no balance to pay. */
  isEarlierSettled?: Test;
}

const owedOf = ({ isEarlierSettled, ...owed }: Owed) =>
  asObject({ ...owed, isEarlierSettled: isEarlierSettled && asFormula(isEarlierSettled) });

/** Interest for default in furnishing the return (section 234A, rule 119A). */
export const interest234A = (owed: Owed) => helper('interest234A', owedOf(owed));

/** Interest for default in payment of advance tax (section 234B, rule 119A). */
export const interest234B = (owed: Owed) => helper('interest234B', owedOf(owed));

/**
 * The part of the fee and interest that payments after the end of the year have covered (section 140A(1), Explanation).
 */
export const settledCharges = (owed: Owed) => helper('settledCharges', owedOf(owed));

/**
 * The rate of additional tax on an updated return in per cent, which depends on the date of filing (section 140B(3)).
 */
export const additionalTaxRate = helper('additionalTaxRate');

// ---- Losses

type Gain =
  'Stcg15Per' | 'Stcg30Per' | 'StcgAppRate' | 'StcgDTAARate' | 'Ltcg10Per' | 'Ltcg20Per' | 'LtcgDTAARate';

/**
 * Sets off losses against gains of the year, as in part E of Schedule CG (section 70(2), (3)). Gains at normal rates
 * are taxed on top of `otherIncome`. Returns a function that gives how much of a loss is set off against a gain.
 */
export const setOffOfGains = (ofYear: Record<Gain, Part>, otherIncome: Part, agriculturalIncome: Part) => {
  const whole = helper('setOffOfGains', asObject(ofYear), otherIncome, agriculturalIncome);
  return (loss: Gain, gain: Gain): Formula => ({ formula: `${whole.formula}.${loss}.${gain}` });
};

/** The part of a loss from house property that may be set off against other heads (section 71(3A)). */
export const houseLossForOtherHeads = (loss: Part) => helper('houseLossForOtherHeads', loss);

/**
 * Sets off losses of one head against income of others, as in Schedule CYLA (section 71): losses by column, incomes by
 * row. Returns a function that gives how much of a loss is set off against an income.
 */
export const setOffBetweenHeads = (losses: Record<string, Part>, incomes: Record<string, Part>) => {
  const whole = helper('setOffBetweenHeads', asObject(losses), asObject(incomes));
  return (loss: string, income: string): Formula => ({ formula: `${whole.formula}.${loss}.${income}` });
};

// ---- Schedules whose rows follow from others

/** The rows of Schedule SI, with rate, surcharge and tax (Chapter XII). */
export const specialRateRows = (given: {
  /** The gains that remain after losses, from column 5 of Schedule CYLA. */
  gainsLeft?: Record<'STCG15Per' | 'STCG30Per' | 'LTCG10Per' | 'LTCG20Per', Part>;
  /** Incomes by section code. Gains are given as they were before losses were set off. */
  incomes?: Record<string, Part>;
  /** The tables of Schedule OS, each as rowsWith({ code, income }). */
  sources?: Formula[];
  atTreatyRates?: Record<string, { income: Part; tax: Part }>;
}) => {
  const { gainsLeft, incomes, sources, atTreatyRates } = given;
  return helper(
    'specialRateRows',
    asObject({
      gainsLeft: gainsLeft && asObject(gainsLeft),
      incomes: incomes && asObject(incomes),
      sources,
      atTreatyRates:
        atTreatyRates &&
        asObject(Object.fromEntries(Object.entries(atTreatyRates).map(([code, of]) => [code, asObject(of)]))),
    }),
  );
};

/** The section under which relief for tax paid in a country is claimed: 90, 90A or 91. */
export const sectionOfRelief = (country: Field) => helper('sectionOfRelief', country);

/** The Indian tax on a foreign income, at the average rate of tax on all income (section 91; rule 128(5)). */
export const taxPayableInIndia = (
  income: Part,
  all: Record<'grossTax' | 'totalIncome' | 'foreignIncome', Part>,
) => helper('taxPayableInIndia', income, asObject(all));

// ---- Accreted income

/** The tax on accreted income, including surcharge and cess (section 115TD). */
export const taxOnAccretedIncome = (income: Part) => helper('taxOnAccretedIncome', income);

/**
 * Interest from `firstDay` on, as long as tax on accreted income is unpaid. It takes later deposits into account
 * (section 115TE).
 */
export const interest115TE = (firstDay: Part, unpaidTax: Part) =>
  helper('calculate115TDIntersetPayable', firstDay, unpaidTax);

// ---- Cost of land and buildings

/** A cost adjusted by the cost inflation index; empty if a year has no index (section 48, second proviso). */
export const indexedCost = (cost: Part, from: Field, to: Field) =>
  helper('calculateLandBuildingAmt', cost, from, to, 'CG_LandORBuilding', 'yyyy-mm-dd', 'yyyy-mm-dd');
