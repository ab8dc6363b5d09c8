/** Tax law in formulas. Fields and amounts go in; the engine knows the rates, limits and days of the year. */
import type { SurchargeKind } from '../../law/year';
import { all, atLeast, atMost, equal, operand, expressionOf, type Test } from './conditions';
import { infoOf, type Entity, type Field } from './fields';
import { call, formula, ifElse, rowsWith, sum, type Formula, type Part } from './formulas';

/** Values under the names by which the engine takes them. */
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

/** A day so many days after another. */
export const daysAfter = (days: number, day: Part) => formula`${helper('addDaysToDay', day, days)} || null`;
/** A day so many months after another; 1 March for a 29 February (section 2(42A) counts months so). */
export const monthsAfter = (months: number, day: Part) => helper('monthsAfter', day, months);
/** The first day of the next month. */
export const nextMonth = (day: Part) => helper('nextMonth', day);
export const yearsAfter = (years: number, day: Field) => monthsAfter(12 * years, day);

/** The day with which an acknowledgement number of the portal ends; null without one. */
export const dayOfReceipt = (number: Field) => helper('dayOfReceipt', number);

const asDay = (day: Formula) => call('DateUtils.convertDateToISOShort', day, '', 'yyyy-mm-dd');

/** The last day on which the return is in time (section 139(1)). */
export const dueDate = asDay(helper('dueDateOfReturn'));
/** The day of the declaration; today while it is to come. */
export const dateOfFiling = asDay(helper('dateOfFiling'));
/** The day on which the first return of the year was filed, when this one takes its place. */
export const firstFiled = asDay(helper('firstFiled'));
/** Whether the first return of the year was filed after the due date. */
export const isFiledLate = helper('isFiledLate');

// ---- Payments

/** sumBetween(TaxPayment.Amt, TaxPayment.DateDep, '2023-04-01', '2024-03-31'): both days count. */
export const sumBetween = (amount: Field, day: Field, first: string, last: string) =>
  sum(amount, all(atLeast(day, first), atMost(day, last)));

/**
 * What may have been entered twice of the certificates of one head, given as rowsWith({ from, year, tax, receipt }), by the income
 * that is entered under it (section 198). Without an income all equal ones are meant.
 */
export const receiptsEnteredTwice = (certificates: Formula[], ...income: [Part?]) =>
  helper(
    'receiptsEnteredTwice',
    { formula: `[${certificates.map(operand).join(', ')}].flat()` },
    ...(income as Part[]),
  );

// ---- Rates

/** Status and sub-status, which decide the rates. */
export interface Taxpayer {
  status: Field;
  subStatus: Field;
}

/** Tax at normal rates, not rounded (First Schedule to the Finance Act; section 164(2)). */
export const normalTax = ({ status, subStatus }: Taxpayer, income: Part) =>
  helper('normalTax', status, subStatus, income);

/** What those pay who have not opted out of section 115BAC(1A); the agricultural income only sets the rate. */
export const taxByNewSlabs = (income: Part, agricultural: Part) =>
  helper('taxByNewSlabs', income, agricultural);

/** What takes agricultural income out of the tax at normal rates; `total` holds it, too (Finance Act, section 2(2)). */
export const agriculturalRebate = ({ status, subStatus }: Taxpayer, agricultural: Part, total: Part) =>
  helper('agriculturalRebate', status, subStatus, agricultural, total);

/** Tax on income of associations and trusts that the slabs do not reach (sections 2(29C), 164, 167B). */
export const taxAtMaximumMarginalRate = (income: Part) => helper('taxAtMaximumMarginalRate', income);

/** Tax on an income that has a line of its own beside Schedule SI: anonymous donations or specified income. */
export const taxAtSpecialRate = (section: '115BBC' | '115BBI', income: Part) =>
  helper('taxAtSpecialRate', section.replace('115', '5'), income);

/** On tax and surcharge (Finance Act, section 2(11) and (12)). */
export const healthAndEducationCess = (taxAndSurcharge: Part) =>
  helper('healthAndEducationCess', taxAndSurcharge);

/** To the nearest ten rupees, paise ignored (sections 288A, 288B). */
export const nearestTen = (amount: Part) => helper('roundToTen', amount);

/** The incomes of the year with the tax on them. */
export interface TaxedIncome extends Taxpayer {
  /** An association whose members are all companies never pays more than the capped surcharge. */
  hasOnlyCompanies?: Test;
  totalIncome: Part;
  /** Without the agricultural income, which only sets the rate. */
  normalIncome: Part;
  agriculturalIncome?: Part;
  /** Less the rebate on agricultural income. */
  taxAtNormalRates: Part;
  /** Dividends in the normal income. */
  dividends?: Part;
  /** Schedule SI: rowsWith({ surcharge, income, tax }). */
  special: Formula;
  /** Dividends in its row of other sources at treaty rates: rowsWith({ income, tax }). */
  treatyDividends?: Formula;
  /** On the total income, at whatever rates. */
  taxPayable: Part;
}

const taxedIncome = ({ hasOnlyCompanies, ...taxed }: TaxedIncome) =>
  asObject({ ...taxed, hasOnlyCompanies: hasOnlyCompanies && asFormula(hasOnlyCompanies) });

/** Surcharge after marginal relief, by the tax that it falls on (Finance Act, section 2; First Schedule). */
export function surcharge(taxed: TaxedIncome) {
  const whole = helper('surcharge', taxedIncome(taxed));
  return {
    onUnexplainedIncome: formula`${whole}.onUnexplainedIncome`,
    onCappedIncome: formula`${whole}.onCappedIncome`,
    onOtherIncome: formula`${whole}.onOtherIncome`,
  };
}

// ---- Late payment and late filing

/** The fee for a late return, from those who had to file one (section 234F). */
export const fee234F = (totalIncome: Part, incomeBeforeExemption: Part) =>
  helper('feeForLateFiling', totalIncome, incomeBeforeExemption);

/** The five periods of the year in a line of Schedule CG or OS. */
export const periodsOf = (line: Entity): Field[] =>
  infoOf(line).fields.filter(({ name }) => /^Up\w*Of\d+$/.test(name));

/**
 * Gains, winnings or dividends by the periods of the year, as a table of Schedule CG or OS has them in one line, with the
 * rate and the surcharge of the tax on them, the interest that is deducted from them in per cent, and the rate at which tax
 * is deducted at source. Without a rate they are taxed at normal rates.
 * They count once they add up to the income of the line: periods of another income put off no advance tax.
 */
export const byPeriods = (
  line: Entity & { Left: Field },
  more: { rate?: Part; surcharge?: SurchargeKind; under112A?: Part; interest?: Part; deducted?: Part } = {},
) => asObject({ amounts: periodsOf(line).map((period) => ifElse(equal(line.Left, 0), period, 0)), ...more });

/**
 * The periods in which the gains of a rate arose, from rowsWith({ day, gain }) and what losses have left of them: a function
 * that gives the amount of the first, second … period.
 */
export const gainsByPeriod = (sales: Formula, left: Part) => {
  const periods = helper('gainsByPeriod', sales, left);
  return (number: number): Formula => ({ formula: `${periods.formula}[${number - 1}]` });
};

/** Prices by the periods of the sales, with the rate at which buyers deducted tax from them. */
export const pricesByPeriods = (day: Field, price: Field, deducted: Part) =>
  asObject({ amounts: helper('gainsByPeriod', rowsWith({ day, gain: price }), sum(price)), deducted });

/** Interest for deferment of advance tax (section 234C, rule 119A). */
export const interest234C = ({
  taxed,
  areExempt,
  ...deferred
}: {
  assessedTax: Part;
  /** rowsWith({ date, amount }) */
  payments: Formula;
  taxed: TaxedIncome;
  /** The gains, winnings and dividends among it: byPeriods(ShortTermUnder15Per, { rate: 15 }), … */
  incomes?: Formula[];
  /** Of land that was sold, whose buyers deduct tax with the sale: pricesByPeriods(…). */
  prices?: Formula[];
  /** What is exempt puts off no advance tax. */
  areExempt?: Test;
  /** At source, from all income. */
  deducted?: Part;
}) =>
  helper(
    'interest234C',
    asObject({ ...deferred, taxed: taxedIncome(taxed), areExempt: areExempt && asFormula(areExempt) }),
  );

/** What interest for late payment is charged on. */
export interface Owed {
  assessedTax: Part;
  advanceTax: Part;
  /** rowsWith({ date, amount }) */
  payments: Formula;
  fee234F: Part;
  interest234C: Part;
  /** What an earlier return claimed and brought back, before an updated one. */
  refundClaimed?: Part;
  refund?: Part;
  /** What was paid for an updated return under section 140B, as rowsWith({ date, amount }), and the fee in it. */
  paidUs140B?: Formula;
  feeUs140B?: Part;
  /** Whether the return before an updated one ended without a balance. */
  isEarlierSettled?: Test;
}

const owedOf = ({ isEarlierSettled, ...owed }: Owed) =>
  asObject({ ...owed, isEarlierSettled: isEarlierSettled && asFormula(isEarlierSettled) });

/** Interest for default in furnishing the return (section 234A, rule 119A). */
export const interest234A = (owed: Owed) => helper('interest234A', owedOf(owed));

/** Interest for default in payment of advance tax (section 234B, rule 119A). */
export const interest234B = (owed: Owed) => helper('interest234B', owedOf(owed));

/** What payments after the year have covered of the fee and all interest (section 140A(1), Explanation). */
export const settledCharges = (owed: Owed) => helper('settledCharges', owedOf(owed));

/** The additional tax on an updated return in per cent, by the day on which it is filed (section 140B(3)). */
export const additionalTaxRate = helper('additionalTaxRate');

// ---- Losses

type Gain =
  'Stcg15Per' | 'Stcg30Per' | 'StcgAppRate' | 'StcgDTAARate' | 'Ltcg10Per' | 'Ltcg20Per' | 'LtcgDTAARate';

/**
 * Part E of Schedule CG, from the gain or loss of the year at each rate, and the income on top of which the gains at normal
 * rates are taxed: a function that gives what one gain takes up of one loss (section 70(2), (3)).
 */
export const setOffOfGains = (ofYear: Record<Gain, Part>, otherIncome: Part, agriculturalIncome: Part) => {
  const whole = helper('setOffOfGains', asObject(ofYear), otherIncome, agriculturalIncome);
  return (loss: Gain, gain: Gain): Formula => ({ formula: `${whole.formula}.${loss}.${gain}` });
};

/** How much of a loss from house property may go against other heads (section 71(3A)). */
export const houseLossForOtherHeads = (loss: Part) => helper('houseLossForOtherHeads', loss);

/**
 * Schedule CYLA, from its losses by column and its incomes by row: a function that gives what one income takes up of one
 * loss (section 71).
 */
export const setOffBetweenHeads = (losses: Record<string, Part>, incomes: Record<string, Part>) => {
  const whole = helper('setOffBetweenHeads', asObject(losses), asObject(incomes));
  return (loss: string, income: string): Formula => ({ formula: `${whole.formula}.${loss}.${income}` });
};

// ---- Schedules whose rows follow from others

/** The rows of Schedule SI, with rate, surcharge and tax (Chapter XII). */
export const specialRateRows = (given: {
  /** Column 5 of Schedule CYLA. */
  gainsLeft?: Record<'STCG15Per' | 'STCG30Per' | 'LTCG10Per' | 'LTCG20Per', Part>;
  /** Incomes by their section codes; of gains what they were before losses. */
  incomes?: Record<string, Part>;
  /** Schedule OS: rowsWith({ code, income }) for each of its tables. */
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

/** The tax in India on an income from abroad, at the average rate of all income (section 91; rule 128(5)). */
export const taxPayableInIndia = (
  income: Part,
  all: Record<'grossTax' | 'totalIncome' | 'foreignIncome', Part>,
) => helper('taxPayableInIndia', income, asObject(all));

// ---- Accreted income

/** Tax on accreted income, surcharge and cess included (section 115TD). */
export const taxOnAccretedIncome = (income: Part) => helper('taxOnAccretedIncome', income);

/** Interest on the tax on accreted income: on what was unpaid on the first day, less later deposits (section 115TE). */
export const interest115TE = (firstDay: Part, unpaidTax: Part) =>
  helper('calculate115TDIntersetPayable', firstDay, unpaidTax);

// ---- Cost of land and buildings

/** A cost raised by the cost inflation index; nothing while a year has none (section 48, second proviso). */
export const indexedCost = (cost: Part, from: Field, to: Field) =>
  helper('calculateLandBuildingAmt', cost, from, to, 'CG_LandORBuilding', 'yyyy-mm-dd', 'yyyy-mm-dd');
