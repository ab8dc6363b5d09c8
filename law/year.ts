/**
 * The year of the return: its names and dates, its limits and rates, as the Income-tax Act and the Finance Act 2023 set
 * them. Whoever needs one of them reads it here.
 *
 * **The program of the next year** begins as a copy of this one. Change `ASSESSMENT_YEAR`, and the build names the dates that still
 * are those of another year; go through this file with the new Finance Act. Rules, lists, texts, the tax and the names of the data
 * files follow. What the new form prints differently is work in `form/`: new lines, and lines named by a day ("Up to 15 June"). Then
 * move the years on by one in `scenarios/` and in the tests that fail, short ones such as `AssYr21_22` too: what still fails shows
 * what the law has changed. README.md names the year, too. A program opens the returns of its own year alone.
 */

/** The assessment year, by the year in which it begins. */
export const ASSESSMENT_YEAR = 2024;

// ---- Names

/** 2024 as "2024-25". */
export const yearSpan = (year: number | string) => `${year}-${String(Number(year) + 1).slice(-2)}`;

export const assessmentYear = yearSpan(ASSESSMENT_YEAR);
/** The previous year of the Act, whose income is returned. */
export const previousYear = yearSpan(ASSESSMENT_YEAR - 1);
/** The year so many years before the previous year. */
export const yearsEarlier = (count: number) => yearSpan(ASSESSMENT_YEAR - 1 - count);
/** Schedule FA goes by the calendar year that ended within the previous year. */
export const calendarYear = ASSESSMENT_YEAR - 1;

// ---- Dates, as they are stored

/** The financial year from which costs are indexed (section 48). */
export const firstIndexedYear = 2001;

export const days = {
  lastYearEnds: `${ASSESSMENT_YEAR - 1}-03-31`,
  /** The previous year, whose income is returned. */
  yearBegins: `${ASSESSMENT_YEAR - 1}-04-01`,
  yearEnds: `${ASSESSMENT_YEAR}-03-31`,
  assessmentBegins: `${ASSESSMENT_YEAR}-04-01`,
  calendarYearEnds: `${calendarYear}-12-31`,
  /** The specified date of section 44AB, as extended by Circular 10 of 2024, and with a report under section 92E. */
  auditReports: '2024-10-07',
  auditReportsUs92E: '2024-10-31',
  /** Section 13(1)(d): what came in kind by then had to be invested, or used for the objects, before this year. */
  giftsToBeInvested: `${ASSESSMENT_YEAR - 2}-03-31`,
  /** Section 13(1)(d): what belonged to the corpus then can be kept, however it is invested. */
  corpusAssetsKept: '1973-06-01',
  /** Section 10(23C), third proviso: so can the shares of public companies that schools and hospitals held then. */
  corpusSharesKept: '1998-06-01',
  /** Section 139(4) and (5). */
  lastForLateAndRevised: `${ASSESSMENT_YEAR}-12-31`,
  /** Section 139(8A). */
  lastForUpdated: `${ASSESSMENT_YEAR + 5}-03-31`,
  /** The Income-tax Act came into force. */
  actBegins: '1962-04-01',
  /** Section 297(2)(k): a fund recognised under the Act of 1922 still is. */
  actOf1922Begins: '1922-04-01',
  /** Section 2(41) of the Companies Act: a company formed later has its first accounts, and their audit, only with the next year. */
  lastFormedForAccounts: `${ASSESSMENT_YEAR - 1}-12-31`,
  /** Section 55(2)(b): what an older asset was worth on this day can count as its cost. */
  oldAssetsValued: `${firstIndexedYear}-04-01`,
  /** Section 55(2)(ac): what older shares and units (section 112A) were worth on this day can count as their cost. */
  oldSharesValued: '2018-01-31',
  /** Explanation 3A to section 11(1): donations for notified places can be corpus since then. */
  placesAsCorpus: '2020-04-01',
  /** Explanation 4 to section 11(1): what is spent out of corpus or loans since then counts once it is put back. */
  corpusPutBack: '2021-04-01',
  /** Sections 12A(1)(ac)(i) and 10(23C): older registrations and approvals hold only if they were renewed. */
  registrationsRenewed: '2021-04-01',
  /** The last day to apply for renewal, or for regular registration after a provisional one (Circular 7 of 2024). */
  renewalsApplied: '2024-06-30',
  /** Dividends are taxed with who receives them since then (section 10(34)). */
  dividendsTaxed: '2020-04-01',
  /** Section 153A is for searches until then. */
  lastSearchUs153A: '2021-03-31',
};

/** The last assessment years of exemptions that have ended: sections 10(22B) and 10(23EB). */
export const lastExempt = { newsAgencies: 2023, creditGuaranteeFund: 2006 };

/** The last day of the return in time: section 139(1), as extended by Circulars 13 and 18 of 2024. */
export const dueDates = { withoutAudit: '2024-07-31', audited: '2024-11-15', transferPricing: '2024-12-15' };

// ---- Limits, in rupees

export const limits = {
  /** Agricultural income above this counts for the rate of those who are taxed by slabs. */
  agriculturalIncome: 5000,
  /** Section 112A taxes what exceeds this, over all such gains together. */
  exemptGains112A: 100000,
  /** Section 71(3A): the most of a loss from house property that other heads take up. */
  housePropertyLoss: 200000,
  /** Section 54EC: the most that bonds exempt, for all sales of the year. */
  bonds54EC: 5000000,
  /** Section 56(2)(x): gifts up to this are free of tax. */
  gifts: 50000,
  /** Section 115BBC: anonymous donations are free up to this, or up to a share of all contributions. */
  anonymousDonations: 100000,
  /** Section 10(23C)(iiiad) and (iiiae): receipts of all schools and hospitals together. */
  receiptsOfSmallInstitutions: 50000000,
  /** Rules 16CC and 17B: with more income before the exemption the audit report is in Form 10B. */
  incomeInForm10BB: 50000000,
  /** Section 44AB(a): a business with larger sales is audited; the second limit holds while almost nothing is in cash. */
  salesWithoutAudit: 10000000,
  salesWithoutAuditNorCash: 100000000,
  /** Rule 17CA: what an electoral trust may spend on its affairs, in its first year and later. */
  affairsOfNewElectoralTrust: 500000,
  affairsOfElectoralTrust: 300000,
  /** Section 194-IA: who pays this for a property deducts tax. */
  propertyWithTaxDeducted: 5000000,
  /** Sections 40A(3) and 35AD(8): more than this, paid in cash to a person in a day, is not deducted. */
  cashPayments: 10000,
  /** Section 13(3): who has given more than this in all is a substantial contributor. */
  substantialContribution: 50000,
  /** Section 13A: of larger contributions a party keeps a record and reports them to the Election Commission. */
  recordedContribution: 20000,
  /** Section 13A: larger donations reach a party through a bank. */
  donationInCash: 2000,
  /** A refund of this or more needs a Legal Entity Identifier. */
  refundWithLEI: 500000000,
  /** First Schedule to the Finance Act: up to this turnover, two years before, companies may pay a lower rate. */
  turnoverOfSmallCompany: 4000000000,
  /** Below this tax no advance tax is due (section 208), and no interest for want of it. */
  advanceTaxFrom: 10000,
};

// ---- Portions of income, receipts and prices, in per cent

export const portions = {
  /** Section 11(1)(a): what may be set apart for no purpose in particular. */
  setApart: 15,
  /** Explanation 4(iii) to section 11(1): what of a donation to another trust is no application. */
  donationsNotApplied: 15,
  /** Section 115BBC: anonymous donations are free up to this of all contributions, or up to their limit in rupees. */
  anonymousDonations: 5,
  /** Section 13B: what an electoral trust passes on to parties. */
  passedOnToParties: 95,
  /** Rule 17CA: what an electoral trust may spend on its affairs, up to its limits in rupees. */
  affairsOfElectoralTrust: 5,
  /** Proviso to section 2(15): commercial receipts above this cost the exemption. */
  commercialReceipts: 20,
  /** Rule 2BBB: grants above this finance an institution substantially, each by itself. */
  governmentGrants: 50,
  /** Section 13(4): above this of the capital of a founder's concern the money itself counts as used for him. */
  capitalOfConcern: 5,
  /** Who owns this of a founder that is no individual is named in the return. */
  ownersOfFounder: 5,
  /** Sections 24(a) and 25A(2): off the annual value, and off arrears of rent. */
  houseProperty: 30,
  /** Section 40(a)(ia): what is disallowed of sums paid without deduction of tax. */
  withoutTaxDeducted: 30,
  /** Section 44AB(a): up to this of all receipts, and of all payments, is almost nothing in cash. */
  cashOfBusiness: 5,
  /** Section 57: the most of dividends that interest takes up. */
  interestOnDividends: 20,
  /** Section 57(iv): what is deducted of interest on compensation. */
  interestOnCompensation: 50,
  /** Sections 43CA, 50C and 56(2)(x): the value for stamp duty counts where it exceeds the price by more. */
  abovePrice: 10,
};

// ---- Terms

export const terms = {
  /** Section 2(42A): what was held for longer is a long-term asset. */
  monthsHeld: { listed: 12, landAndUnlisted: 24, others: 36 },
  /** Section 115UB(2): from when on the losses of an investment fund count for who holds its units. */
  monthsToShareLosses: 12,
  /** Sections 54D, 54G and 54GA: when the new asset is bought, after the sale and, for the last two, before it. */
  yearsToReinvest: 3,
  monthsToReinvestBefore: 12,
  /** Section 54EC. */
  monthsToBuyBonds: 6,
  yearsToKeepBonds: 5,
  /** Section 11(2): how long income can be accumulated for a purpose. */
  yearsOfAccumulation: 5,
  /** Section 12A(1)(ac)(v): for the application after a change of the objects. */
  daysToRegisterAnew: 30,
  /** Section 253(3): for the appeal against an order on the registration. */
  daysToAppeal: 60,
  /** Section 115TD: for the tax on accreted income, and for handing over the assets after a dissolution. */
  daysToPayAccretedTax: 14,
  monthsAfterDissolution: 12,
  /** Section 27(iiib): who leases a house for so long counts as its owner. */
  yearsOfLease: 12,
  /** Notification 2 of 2024: what is verified later counts as filed on that day only. */
  daysToVerify: 30,
  /** Section 139(9): for the answer to a notice of defects. */
  daysToRemedyDefects: 15,
};

/** Cost inflation indices (section 48) from the first indexed year to the previous year. */
export const costInflation = [
  100, 105, 109, 113, 117, 122, 129, 137, 148, 167, 184, 200, 220, 240, 254, 264, 272, 280, 289, 301, 317,
  331, 348,
];

// ---- Rates, in per cent

/** How much surcharge the tax on an income at a special rate bears. */
export type SurchargeKind =
  /** By total income, like the tax at normal rates. */
  | 'normal'
  /** By total income up to a limit: dividends and gains under sections 111A, 112, 112A and 115AD(1)(b). */
  | 'capped'
  /** Whatever the total income: income deemed under sections 68 to 69D. */
  | 'fixed';

/** Total income above which surcharge rises; `withoutCapped`: income whose surcharge is capped does not count. */
export interface SurchargeStep {
  above: number;
  percent: number;
  withoutCapped?: boolean;
}

/** Without a rate of its own the income bears that of a tax treaty. */
type SpecialRate = readonly [code: string, percent: number | null, surcharge?: SurchargeKind];

/** Income from other sources of non-residents and the like: what a trust or fund passed through bears the same rates. */
const sources: SpecialRate[] = [
  ['5A1ai', 20, 'capped'], // dividends
  ['5A1aA', 10, 'capped'], // dividends of a unit in a financial services centre
  ['5A1aii', 20],
  ['5A1aiia', 5],
  ['5A1aiiaa', 5],
  ['5A1aiiaaP', 4],
  ['5A1aiiab', 5],
  ['5A1aiiac', 5],
  ['5A1aiiaci', 5],
  ['5A1aiii', 20],
  ['5A1bA', 20], // royalty and technical fees, 10 % until 2023
  ['FA', 50], // royalty and technical fees of foreign companies, agreements of before April 1976
  ['5AB1a', 10],
  ['5AC1ab', 10],
  ['5AC1abD', 10, 'capped'],
  ['5AD1i', 20],
  ['5AD1iDiv', 20, 'capped'],
  ['5AD1ip', 5],
  ['5BBA', 20], // sports associations
];

/** By these the form names capital gains; those that a fund passed through bear the same. */
export const gainRates = {
  /** Section 111A. */
  short: 15,
  /** Section 115AD(1)(b)(ii). */
  ofInvestors: 30,
  /** Section 112A and its like. */
  long: 10,
  /** Section 112. */
  indexed: 20,
};

/**
 * Chapter XII by the section codes of Schedule SI, in the order of its rows. Losses go where the rate is highest, and
 * `engine/tax/set-off.ts` finds by itself where that is.
 */
const specialRates: SpecialRate[] = [
  ['1A', gainRates.short, 'capped'],
  ['5ADiiP', gainRates.short, 'capped'],
  ['5ADii', gainRates.ofInvestors, 'capped'],
  ['22', gainRates.long, 'capped'], // section 112, listed securities without indexation
  ['21ciii', gainRates.long, 'capped'],
  ['5AB1b', gainRates.long],
  ['5AC1c', gainRates.long],
  ['5ADiii', gainRates.long, 'capped'],
  ['2A', gainRates.long, 'capped'],
  ['5ADiiiP', gainRates.long, 'capped'],
  ['21', gainRates.indexed, 'capped'],
  ['DTAA_STCG', null],
  ['DTAA_LTCG', null, 'capped'],
  ['5BB', 30], // lotteries, races, card games
  ['5BBJ', 30], // online games
  ['DTAA_OS', null], // of it the dividends are capped, too
  ['PTI_STCG15P', gainRates.short, 'capped'],
  ['PTI_STCG30P', gainRates.ofInvestors, 'capped'],
  ['PTI_LTCG10P112A', gainRates.long, 'capped'],
  ['PTI_LTCG10P', gainRates.long, 'capped'],
  ['PTI_LTCG20P', gainRates.indexed, 'capped'],
  ['5BBE', 60, 'fixed'],
  ...sources,
  ['5BBC', 30], // anonymous donations
  ['5BBH_BP', 30], // virtual digital assets
  ['5BBH_CG', 30],
  ['5BBI', 30], // specified income of trusts and institutions; it has a line of its own in Part B-TTI
  ...sources.map(([code, ...rate]): SpecialRate => [`PTI_${code}`, ...rate]),
];

/** Those who pay by slabs bear on what exceeds each limit its rate; nothing up to the first. */
const slabs = [
  { above: 250000, percent: 5 },
  { above: 500000, percent: 20 },
  { above: 1000000, percent: 30 },
];
/** Section 115BAC(1A): for associations, artificial persons and individuals who have not opted out. */
const newSlabs = [
  { above: 300000, percent: 5 },
  { above: 600000, percent: 10 },
  { above: 900000, percent: 15 },
  { above: 1200000, percent: 20 },
  { above: 1500000, percent: 30 },
];
const highestSlab = slabs.at(-1)!.percent;
const healthAndEducationCess = 4;

export const rates = {
  slabs,
  newSlabs,
  /** Everybody else pays one rate on all. */
  foreignCompany: 40,
  withoutSlabs: 30,
  /** Domestic companies with a small turnover may pay this. */
  smallCompany: 25,
  surcharge: {
    association: [
      { above: 5000000, percent: 10 },
      { above: 10000000, percent: 15 },
      { above: 20000000, percent: 25, withoutCapped: true },
      { above: 50000000, percent: 37, withoutCapped: true },
    ],
    localAuthority: [{ above: 10000000, percent: 12 }],
    domesticCompany: [
      { above: 10000000, percent: 7 },
      { above: 100000000, percent: 12 },
    ],
    foreignCompany: [
      { above: 10000000, percent: 2 },
      { above: 100000000, percent: 5 },
    ],
  } satisfies Record<string, SurchargeStep[]>,
  cappedSurcharge: 15,
  unexplainedIncomeSurcharge: 25,
  healthAndEducationCess,
  specialRates,

  /** Section 164(2): the rate of the highest slab; surcharge and cess have their own lines. */
  maximumMarginalRate: highestSlab,
  /** Section 115TD: the maximum marginal rate with its surcharge of 12 % and the cess, which have no lines there. */
  accretedIncomeRate: (highestSlab * 112 * (100 + healthAndEducationCess)) / 10000,

  /** Deducted from dividends at source: section 194 for residents, 195 for others. */
  deductedFromDividends: { residents: 10, others: 20 },

  /** Section 234F. */
  lateFee: { upToIncome: 500000, small: 1000, full: 5000 },
  /** Section 140B(3): additional tax on an updated return, by the day on which it is filed. */
  updatedReturn: [
    { until: `${ASSESSMENT_YEAR + 2}-03-31`, percent: 25 },
    { until: `${ASSESSMENT_YEAR + 3}-03-31`, percent: 50 },
    { until: `${ASSESSMENT_YEAR + 4}-03-31`, percent: 60 },
    { until: days.lastForUpdated, percent: 70 },
  ],
  /** Section 211 and 234C: what is due by each date, what is tolerated, and the months of interest on a shortfall. */
  instalments: [
    { by: `${ASSESSMENT_YEAR - 1}-06-15`, due: 15, tolerated: 12, months: 3 },
    { by: `${ASSESSMENT_YEAR - 1}-09-15`, due: 45, tolerated: 36, months: 3 },
    { by: `${ASSESSMENT_YEAR - 1}-12-15`, due: 75, tolerated: 75, months: 3 },
    { by: `${ASSESSMENT_YEAR}-03-15`, due: 100, tolerated: 100, months: 1 },
  ],
  /** Section 234B is not charged when advance tax reaches this share of the assessed tax. */
  advanceTaxShare: 90,
  /** Interest under sections 234A, 234B, 234C and 115TE, for a month or a part of one. */
  interestPerMonth: 1,
};

/** The rate of a section code of Schedule SI. */
export function rateOf(section: string): number {
  const rate = specialRates.find(([code]) => code === section)?.[1];
  if (!rate) throw new Error(`Section code ${section} has no rate in law/year.ts.`);
  return rate;
}

/** How much surcharge the tax on its income bears. */
export const surchargeOf = (section: string): SurchargeKind =>
  specialRates.find(([code]) => code === section)?.[2] ?? 'normal';

// ---- Persons and their businesses

/** Section 44AE: the profit of up to so many goods carriages, each for a month; of one with more tons, for each ton. */
export const goodsCarriages = { most: 10, aMonth: 7500, tons: 12, aTon: 1000 };

/** What leads a person to the right form. */
export const persons = {
  /** Section 6(1): days in India that make a resident; fewer do after so many in the four years before. */
  daysOfResident: 182,
  daysAfterEarlierStay: 60,
  daysOfEarlierStay: 365,
  /** Section 6(1), Explanation 1(b): above this income a visitor is resident after fewer days. */
  incomeOfVisitor: 1500000,
  daysOfVisitor: 120,
  /** Section 6(6): days in the seven years before, for who is ordinarily resident. */
  daysOfOrdinaryResident: 730,
  /** Rule 12: the most income for the simple forms. */
  incomeInSimpleForms: 5000000,
  /** Sections 44AD and 44ADA: up to which turnover or receipts income may be estimated; more with little of it in cash. */
  turnover: 20000000,
  turnoverWithoutCash: 30000000,
  receipts: 5000000,
  receiptsWithoutCash: 7500000,
  /** In per cent: the most in cash, and the least that is declared of turnover, of what was not paid in cash, of receipts. */
  inCash: 5,
  profit: 8,
  profitNotInCash: 6,
  profitOfProfession: 50,
  /** Section 207(2): from this age on no advance tax is due without a business. */
  senior: 60,
};
