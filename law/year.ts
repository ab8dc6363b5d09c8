/**
 * The assessment year that this program is for: its names, dates, limits and rates, as the Income-tax Act and the
 * Finance Act 2023 set them.
 *
 * **For the program of the next year**, copy this one and change `ASSESSMENT_YEAR`: the build then lists the dates that
 * still belong to another year. Go through this file with the new Finance Act; rules, lists, texts, tax and names of
 * data files follow from it. Lines that the new form prints differently are changed in `form/`, including those named
 * after a day ("Up to 15 June"). Then move the years in `scenarios/` and in failing tests on by one, also short ones
 * such as `AssYr21_22`: tests that still fail show what the law has changed. README.md names the year too. Each program
 * only opens returns of its own year.
 */

/** The first calendar year of the assessment year: 2024 for 2024-25. */
export const ASSESSMENT_YEAR = 2024;

// ---- Names

/** Formats a year as a financial or assessment year: 2024 as "2024-25". */
export const yearSpan = (year: number | string) => `${year}-${String(Number(year) + 1).slice(-2)}`;

export const assessmentYear = yearSpan(ASSESSMENT_YEAR);
/** The financial year whose income is declared in the return. The Act calls it the previous year. */
export const previousYear = yearSpan(ASSESSMENT_YEAR - 1);
/**
 * An earlier financial year, counted back from the previous year: `yearsEarlier(1)` is 2022-23 for a previous year
 * 2023-24.
 */
export const yearsEarlier = (count: number) => yearSpan(ASSESSMENT_YEAR - 1 - count);
/** The calendar year for Schedule FA: the one that ended within the previous year. */
export const calendarYear = ASSESSMENT_YEAR - 1;

// ---- Dates, as they are stored

/** The financial year from which costs are indexed (section 48). */
export const firstIndexedYear = 2001;

export const days = {
  lastYearEnds: `${ASSESSMENT_YEAR - 1}-03-31`,
  /** The first and last day of the previous year, whose income is declared in the return. */
  yearBegins: `${ASSESSMENT_YEAR - 1}-04-01`,
  yearEnds: `${ASSESSMENT_YEAR}-03-31`,
  assessmentBegins: `${ASSESSMENT_YEAR}-04-01`,
  calendarYearEnds: `${calendarYear}-12-31`,
  /**
   * The last days for audit reports (section 44AB), as extended by Circular 10 of 2024: the general one, and the one
   * for those who also need a report under section 92E.
   */
  auditReports: '2024-10-07',
  auditReportsUs92E: '2024-10-31',
  /**
   * Section 13(1)(d): gifts in kind received by this day had to be invested, or used for the objects, before this year.
   */
  giftsToBeInvested: `${ASSESSMENT_YEAR - 2}-03-31`,
  /** Section 13(1)(d): assets that belonged to the corpus on this day can be kept, however they are invested. */
  corpusAssetsKept: '1973-06-01',
  /**
   * Section 10(23C), third proviso: schools and hospitals can keep shares of public companies that they held on this
   * day.
   */
  corpusSharesKept: '1998-06-01',
  /** The last day for late and revised returns (section 139(4) and (5)). */
  lastForLateAndRevised: `${ASSESSMENT_YEAR}-12-31`,
  /** The last day for updated returns (section 139(8A)). */
  lastForUpdated: `${ASSESSMENT_YEAR + 5}-03-31`,
  /** The day on which the Income-tax Act came into force. */
  actBegins: '1962-04-01',
  /**
   * The day on which the Income-tax Act of 1922 came into force. Funds recognised under that Act are still recognised
   * (section 297(2)(k)), so this is the earliest possible date of recognition.
   */
  actOf1922Begins: '1922-04-01',
  /**
   * Section 2(41) of the Companies Act: a company formed after this day closes its first accounts, and has them
   * audited, only in the next year.
   */
  lastFormedForAccounts: `${ASSESSMENT_YEAR - 1}-12-31`,
  /** Section 55(2)(b): the value of older assets on this day can count as their cost. */
  oldAssetsValued: `${firstIndexedYear}-04-01`,
  /** Section 55(2)(ac): the value of older shares and units (section 112A) on this day can count as their cost. */
  oldSharesValued: '2018-01-31',
  /**
   * Explanation 3A to section 11(1): donations for the repair of places notified under section 80G(2)(b) can be treated
   * as corpus since this day.
   */
  placesAsCorpus: '2020-04-01',
  /**
   * Explanation 4 to section 11(1): spending out of corpus or loans since this day counts as application once the money
   * is put back.
   */
  corpusPutBack: '2021-04-01',
  /**
   * Sections 12A(1)(ac)(i) and 10(23C): registrations and approvals from before this day are valid only if they were
   * renewed.
   */
  registrationsRenewed: '2021-04-01',
  /** The last day to apply for renewal, or for regular registration after a provisional one (Circular 7 of 2024). */
  renewalsApplied: '2024-06-30',
  /** Since this day dividends are taxed as income of the shareholder (section 10(34)). */
  dividendsTaxed: '2020-04-01',
  /** The last day of searches to which section 153A applies. */
  lastSearchUs153A: '2021-03-31',
};

/** The last assessment years of exemptions that have ended, under sections 10(22B) and 10(23EB). */
export const lastExempt = { newsAgencies: 2023, creditGuaranteeFund: 2006 };

/** The due dates of the return (section 139(1)), as extended by Circulars 13 and 18 of 2024. */
export const dueDates = { withoutAudit: '2024-07-31', audited: '2024-11-15', transferPricing: '2024-12-15' };

// ---- Limits, in rupees

export const limits = {
  /** Agricultural income above this raises the tax rate of those who are taxed by slabs. */
  agriculturalIncome: 5000,
  /** Section 112A: the exempt amount for all such gains together. */
  exemptGains112A: 100000,
  /** Section 71(3A): the largest loss from house property that can be set off against other heads. */
  housePropertyLoss: 200000,
  /** Section 54EC: the largest exemption for investment in bonds, for all sales of the year together. */
  bonds54EC: 5000000,
  /** Section 56(2)(x): gifts up to this are free of tax. */
  gifts: 50000,
  /**
   * Section 115BBC: anonymous donations are free of tax up to this amount or a share of all contributions, whichever is
   * higher.
   */
  anonymousDonations: 100000,
  /**
   * Section 10(23C)(iiiad) and (iiiae): the limit for the receipts of all schools and hospitals of a trust together.
   */
  receiptsOfSmallInstitutions: 50000000,
  /**
   * Rules 16CC and 17B: the audit report is in Form 10B if the income before the exemption is higher, else in Form
   * 10BB.
   */
  incomeInForm10BB: 50000000,
  /**
   * Section 44AB(a): a business with higher sales needs an audit. The second limit applies if almost nothing is paid in
   * cash.
   */
  salesWithoutAudit: 10000000,
  salesWithoutAuditNorCash: 100000000,
  /**
   * Rule 17CA: the largest amounts that an electoral trust may spend on its own affairs, in its first year and in later
   * ones.
   */
  affairsOfNewElectoralTrust: 500000,
  affairsOfElectoralTrust: 300000,
  /** Section 194-IA: the buyer of a property at this price or more deducts tax. */
  propertyWithTaxDeducted: 5000000,
  /** Sections 40A(3) and 35AD(8): higher cash payments to one person in a day cannot be deducted. */
  cashPayments: 10000,
  /** Section 13(3): a person who has given more than this in total is a substantial contributor. */
  substantialContribution: 50000,
  /** Section 13A: a party records larger contributions and reports them to the Election Commission. */
  recordedContribution: 20000,
  /** Section 13A: a party may not accept larger donations in cash. */
  donationInCash: 2000,
  /** A refund of this or more needs a Legal Entity Identifier. */
  refundWithLEI: 500000000,
  /**
   * First Schedule to the Finance Act: companies whose turnover two years before was not higher may pay a lower rate.
   */
  turnoverOfSmallCompany: 4000000000,
  /** If the tax is lower, no advance tax is due (section 208), nor interest for not paying it. */
  advanceTaxFrom: 10000,
  /**
   * Tax has to be deducted from higher payments: to a professional in a year (section 194J), and to a contractor at
   * once or in a year (section 194C).
   */
  paidWithoutTax: { professional: 30000, contractorAtOnce: 30000, contractor: 100000 },
};

// ---- Portions of income, receipts and prices, in per cent

export const portions = {
  /** Section 11(1)(a): the part of the income that may be set apart without a purpose. */
  setApart: 15,
  /**
   * Explanation 4(iii) to section 11(1): the part of a donation to another trust that does not count as application.
   */
  donationsNotApplied: 15,
  /**
   * Section 115BBC: anonymous donations are free of tax up to this share of all contributions or the limit in rupees,
   * whichever is higher.
   */
  anonymousDonations: 5,
  /** Section 13B: the part of its contributions that an electoral trust must pass on to parties. */
  passedOnToParties: 95,
  /**
   * Rule 17CA: the part of its contributions that an electoral trust may spend on its own affairs, up to the limits in
   * rupees.
   */
  affairsOfElectoralTrust: 5,
  /** Proviso to section 2(15): a trust with a higher share of commercial receipts loses the exemption. */
  commercialReceipts: 20,
  /**
   * Rule 2BBB: the government substantially finances an institution if its grants are a higher share of the receipts.
   * This is determined for each institution separately.
   */
  governmentGrants: 50,
  /**
   * Section 13(4): if a trust has invested more than this share of the capital of a founder's concern, the money counts
   * as used for the founder.
   */
  capitalOfConcern: 5,
  /** Explanation 3 to section 13: from this share on, the owners have a substantial interest in a concern. */
  substantialInterest: 20,
  /** If a founder is not an individual, the return names the owners of at least this share in it. */
  ownersOfFounder: 5,
  /** Sections 24(a) and 25A(2): the deduction from the annual value, and from arrears of rent. */
  houseProperty: 30,
  /** Section 40(a)(ia): the share of a payment to a resident that is disallowed if no tax was deducted from it. */
  withoutTaxDeducted: 30,
  /**
   * Section 44AB(a): the higher limit of sales applies if at most this share of all receipts, and of all payments, is
   * in cash.
   */
  cashOfBusiness: 5,
  /** Rule 5: the usual rates of depreciation, from the written-down value. */
  depreciation: { furnitureAndBuildings: 10, machines: 15, computers: 40 },
  /** Section 57: interest can be deducted from dividends only up to this share of them. */
  interestOnDividends: 20,
  /** Section 57(iv): the deduction from interest on compensation. */
  interestOnCompensation: 50,
  /** Sections 43CA, 50C and 56(2)(x): the stamp duty value replaces the price if it is higher by more than this. */
  abovePrice: 10,
};

// ---- Terms

export const terms = {
  /** Section 2(42A): an asset held for longer is a long-term asset. */
  monthsHeld: { listed: 12, landAndUnlisted: 24, others: 36 },
  /**
   * Section 2(14)(iii): farmland is no capital asset if it lies beyond these distances from municipalities of more than
   * 10,000, 1 lakh and 10 lakh people.
   */
  kmFromTowns: [2, 6, 8],
  /**
   * Section 94(7) and (8): a loss does not count on securities that were bought within this time before a bonus or an
   * exempt dividend, and sold within this time after it. Shares have a term of their own after a dividend.
   */
  monthsAroundBonus: { before: 3, after: 9, sharesAfterDividend: 3 },
  /** Section 32(1): new assets that were used for fewer days in the year get half the depreciation. */
  daysForFullDepreciation: 180,
  /** Section 43B(h): the time for paying micro and small enterprises, with and without an agreement on it. */
  daysToPaySmallEnterprises: { atMost: 45, notAgreed: 15 },
  /** Paragraph 38 of the Provident Funds Scheme: the day of the next month by which contributions are paid. */
  dayOfProvidentFund: 15,
  /**
   * Section 115UB(2): losses of an investment fund pass to a unit holder only if he has held the units for this long.
   */
  monthsToShareLosses: 12,
  /** Sections 54D, 54G and 54GA: the time for buying the new asset after the sale and, for the last two, before it. */
  yearsToReinvest: 3,
  monthsToReinvestBefore: 12,
  /** Section 54EC: the time for buying the bonds, and for holding them. */
  monthsToBuyBonds: 6,
  yearsToKeepBonds: 5,
  /** Section 11(2): how long income can be accumulated for a purpose. */
  yearsOfAccumulation: 5,
  /** Section 12A(1)(ac)(v): the time for applying for a new registration after a change of the objects. */
  daysToRegisterAnew: 30,
  /** Section 253(3): the time for an appeal against an order on the registration. */
  daysToAppeal: 60,
  /** Section 115TD: the time for paying tax on accreted income, and for transferring the assets after a dissolution. */
  daysToPayAccretedTax: 14,
  monthsAfterDissolution: 12,
  /** Section 27(iiib): a person with a lease of this length or more counts as the owner of the house. */
  yearsOfLease: 12,
  /** Notification 2 of 2024: a return that is verified later counts as filed on the day of the verification. */
  daysToVerify: 30,
  /** Section 139(9): the time for answering a notice of defects. */
  daysToRemedyDefects: 15,
};

/** Cost inflation indices (section 48) from the first indexed year to the previous year. */
export const costInflation = [
  100, 105, 109, 113, 117, 122, 129, 137, 148, 167, 184, 200, 220, 240, 254, 264, 272, 280, 289, 301, 317,
  331, 348,
];

/** The cost inflation indices with their years, as the helps list them: "2001-02: 100, 2002-03: 105, …". */
export const indexByYear = costInflation
  .map((index, i) => `${yearSpan(firstIndexedYear + i)}: ${index}`)
  .join(', ');

// ---- Rates, in per cent

export type SurchargeKind =
  /** The rate depends on the total income, as for tax at normal rates. */
  | 'normal'
  /**
   * The rate depends on the total income but is limited: dividends and gains under sections 111A, 112, 112A and
   * 115AD(1)(b).
   */
  | 'capped'
  /** The rate is always the same: income deemed under sections 68 to 69D. */
  | 'fixed';

/**
 * A rate of surcharge for total income above a limit. With `withoutCapped`, income with a limited surcharge does not
 * count towards that total.
 */
export interface SurchargeStep {
  above: number;
  percent: number;
  withoutCapped?: boolean;
}

/** A section code of Schedule SI with its tax rate; null if the rate is that of a tax treaty. */
type SpecialRate = readonly [code: string, percent: number | null, surcharge?: SurchargeKind];

/**
 * Special rates for income from other sources, mostly of non-residents. They also apply to such income that a trust or
 * fund has passed through.
 */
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

/**
 * The tax rates of capital gains. The form uses them in the names of its lines. Gains passed through by a fund have the
 * same rates.
 */
export const gainRates = {
  /** Short-term gains under section 111A. */
  short: 15,
  /** Short-term gains of foreign institutional investors (section 115AD(1)(b)(ii)). */
  ofInvestors: 30,
  /** Long-term gains under section 112A and similar sections. */
  long: 10,
  /** Long-term gains with indexation (section 112). */
  indexed: 20,
};

/**
 * The special rates of Chapter XII by the section codes of Schedule SI, in the order of its rows.
 * `engine/tax/set-off.ts` uses the rates of gains to set off losses where the rate is highest.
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

/**
 * Tax slabs: each rate applies to the income above its limit, up to the next one. Income up to the first limit is free.
 */
const slabs = [
  { above: 250000, percent: 5 },
  { above: 500000, percent: 20 },
  { above: 1000000, percent: 30 },
];
/**
 * The slabs of section 115BAC(1A). They apply to associations, artificial persons and individuals who have not opted
 * out.
 */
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
  /** Taxpayers without slabs pay one rate on all income. */
  foreignCompany: 40,
  withoutSlabs: 30,
  /** The rate that domestic companies with a small turnover may choose. */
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

  /** Section 164(2): the rate of the highest slab. Surcharge and cess are added in lines of their own. */
  maximumMarginalRate: highestSlab,
  /**
   * Section 115TD: the maximum marginal rate with a surcharge of 12 % and cess, which have no lines of their own there.
   */
  accretedIncomeRate: (highestSlab * 112 * (100 + healthAndEducationCess)) / 10000,

  /** Tax deducted from dividends at source: section 194 for residents, section 195 for others. */
  deductedFromDividends: { residents: 10, others: 20 },

  /** The fee for late filing (section 234F). */
  lateFee: { upToIncome: 500000, small: 1000, full: 5000 },
  /** Section 140B(3): the additional tax on an updated return, which depends on the day of filing. */
  updatedReturn: [
    { until: `${ASSESSMENT_YEAR + 2}-03-31`, percent: 25 },
    { until: `${ASSESSMENT_YEAR + 3}-03-31`, percent: 50 },
    { until: `${ASSESSMENT_YEAR + 4}-03-31`, percent: 60 },
    { until: days.lastForUpdated, percent: 70 },
  ],
  /**
   * Sections 211 and 234C: for each instalment its date, the share of the tax that is due, the share that is enough to
   * avoid interest, and the months of interest on a shortfall.
   */
  instalments: [
    { by: `${ASSESSMENT_YEAR - 1}-06-15`, due: 15, tolerated: 12, months: 3 },
    { by: `${ASSESSMENT_YEAR - 1}-09-15`, due: 45, tolerated: 36, months: 3 },
    { by: `${ASSESSMENT_YEAR - 1}-12-15`, due: 75, tolerated: 75, months: 3 },
    { by: `${ASSESSMENT_YEAR}-03-15`, due: 100, tolerated: 100, months: 1 },
  ],
  /** Section 234B: no interest is charged if the advance tax reaches this share of the assessed tax. */
  advanceTaxShare: 90,
  /** Interest under sections 234A, 234B, 234C and 115TE, for a month or a part of one. */
  interestPerMonth: 1,
};

/** The tax rate of a row of Schedule SI by its section code, such as "1A" for short-term gains under section 111A. */
export function rateOf(section: string): number {
  const rate = specialRates.find(([code]) => code === section)?.[1];
  if (!rate) throw new Error(`Section code ${section} has no rate in law/year.ts.`);
  return rate;
}

export const surchargeOf = (section: string): SurchargeKind =>
  specialRates.find(([code]) => code === section)?.[2] ?? 'normal';

// ---- Persons and their businesses

/**
 * Section 44AE: the largest number of goods carriages, and the estimated profit for each in a month; above a weight in
 * tons, the profit is counted for each ton.
 */
export const goodsCarriages = { most: 10, aMonth: 7500, tons: 12, aTon: 1000 };

/** Limits that decide which form an individual has to use. */
export const persons = {
  /**
   * Section 6(1): the days in India that make a person resident. Fewer days are enough after a longer stay in the four
   * years before.
   */
  daysOfResident: 182,
  daysAfterEarlierStay: 60,
  daysOfEarlierStay: 365,
  /** Section 6(1), Explanation 1(b): above this income a visitor is resident after fewer days. */
  incomeOfVisitor: 1500000,
  daysOfVisitor: 120,
  /** Section 6(6): the days in the seven years before that make a resident ordinarily resident. */
  daysOfOrdinaryResident: 730,
  /** Rule 12: the highest income for which ITR-1 and ITR-4 can be used. */
  incomeInSimpleForms: 5000000,
  /**
   * Sections 44AD and 44ADA: the income can be estimated up to this turnover or these receipts. The limits are higher
   * if little is received in cash.
   */
  turnover: 20000000,
  turnoverWithoutCash: 30000000,
  receipts: 5000000,
  receiptsWithoutCash: 7500000,
  /**
   * In per cent: the largest share in cash for the higher limits, and the least profit to declare on turnover, on
   * turnover not paid in cash, and on professional receipts.
   */
  inCash: 5,
  profit: 8,
  profitNotInCash: 6,
  profitOfProfession: 50,
  /** Section 207(2): persons of this age or older without a business pay no advance tax. */
  senior: 60,
};
