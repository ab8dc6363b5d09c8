/** Income-tax Act and Finance Act 2023, for assessment year 2024-25 (income of April 2023 to March 2024). */

/** How much surcharge the tax on an income at a special rate bears. */
export type SurchargeKind =
  /** By total income, like the tax at normal rates. */
  | 'normal'
  /** Dividends and gains under sections 111A, 112, 112A and 115AD(1)(b). */
  | 'at most 15%'
  /** Income deemed under sections 68 to 69D, whatever the total income. */
  | 'always 25%';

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
  ['5A1ai', 20, 'at most 15%'], // dividends
  ['5A1aA', 10, 'at most 15%'], // dividends of a unit in a financial services centre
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
  ['5AC1abD', 10, 'at most 15%'],
  ['5AD1i', 20],
  ['5AD1iDiv', 20, 'at most 15%'],
  ['5AD1ip', 5],
  ['5BBA', 20], // sports associations
];

/** Chapter XII by the section codes of Schedule SI, in the order of its rows. */
const specialRates: SpecialRate[] = [
  ['1A', 15, 'at most 15%'], // section 111A
  ['5ADiiP', 15, 'at most 15%'],
  ['5ADii', 30, 'at most 15%'],
  ['22', 10, 'at most 15%'], // section 112, listed securities without indexation
  ['21ciii', 10, 'at most 15%'],
  ['5AB1b', 10],
  ['5AC1c', 10],
  ['5ADiii', 10, 'at most 15%'],
  ['2A', 10, 'at most 15%'], // section 112A
  ['5ADiiiP', 10, 'at most 15%'],
  ['21', 20, 'at most 15%'], // section 112
  ['DTAA_STCG', null],
  ['DTAA_LTCG', null, 'at most 15%'],
  ['5BB', 30], // lotteries, races, card games
  ['5BBJ', 30], // online games
  ['DTAA_OS', null], // of it the dividends bear at most 15 %, too
  ['PTI_STCG15P', 15, 'at most 15%'],
  ['PTI_STCG30P', 30, 'at most 15%'],
  ['PTI_LTCG10P112A', 10, 'at most 15%'],
  ['PTI_LTCG10P', 10, 'at most 15%'],
  ['PTI_LTCG20P', 20, 'at most 15%'],
  ['5BBE', 60, 'always 25%'],
  ...sources,
  ['5BBC', 30], // anonymous donations
  ['5BBH_BP', 30], // virtual digital assets
  ['5BBH_CG', 30],
  ['5BBI', 30], // specified income of trusts and institutions; it has a line of its own in Part B-TTI
  ...sources.map(([code, ...rate]): SpecialRate => [`PTI_${code}`, ...rate]),
];

export const rates_2024_25 = {
  /** On what exceeds each limit this rate, plus the tax on the limit itself; nothing up to the first. */
  slabs: [
    { above: 250000, percent: 5, plus: 0 },
    { above: 500000, percent: 20, plus: 12500 },
    { above: 1000000, percent: 30, plus: 112500 },
  ],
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
  healthAndEducationCess: 4,
  specialRates,

  /** Section 164(2): the rate of the highest slab; surcharge and cess have their own lines. */
  maximumMarginalRate: 30,
  /** Section 115TD: that rate with its own surcharge of 12 % and cess of 4 %, which have no line there. */
  accretedIncomeRate: 34.944,

  /** Agricultural income above this counts for the rate of those who are taxed by slabs. */
  agriculturalIncome: 5000,
  /** Section 112A taxes what exceeds this, over all such gains together. */
  exemptGains112A: 100000,

  /** Section 71(3A): the most of a loss from house property that other heads take up. */
  housePropertyLoss: 200000,

  /** Section 234F. */
  lateFee: { upToIncome: 500000, small: 1000, full: 5000 },
  /** Section 140B(3): additional tax on an updated return, by the day on which it is filed. */
  updatedReturn: [
    { until: '2026-03-31', percent: 25 },
    { until: '2027-03-31', percent: 50 },
    { until: '2028-03-31', percent: 60 },
    { until: '2029-03-31', percent: 70 },
  ],
  /** Section 139(1), as extended by Circulars 13 and 18 of 2024. */
  dueDates: { withoutAudit: '2024-07-31', audited: '2024-11-15', transferPricing: '2024-12-15' },
  lastDayOfAdvanceTax: '2024-03-31',
  /** Section 211 and 234C: what is due by each date, what is tolerated, and the months of interest on a shortfall. */
  instalments: [
    { by: '2023-06-15', due: 15, tolerated: 12, months: 3 },
    { by: '2023-09-15', due: 45, tolerated: 36, months: 3 },
    { by: '2023-12-15', due: 75, tolerated: 75, months: 3 },
    { by: '2024-03-15', due: 100, tolerated: 100, months: 1 },
  ],
  /** Below this tax no advance tax is due (section 208), and no interest for want of it. */
  advanceTaxFrom: 10000,
  /** Section 234B is not charged when advance tax reaches this share of the assessed tax. */
  advanceTaxShare: 90,
  /** Interest under sections 234A, 234B, 234C and 115TE, for a month or a part of one. */
  interestPerMonth: 1,
};

export type Rates = typeof rates_2024_25;
