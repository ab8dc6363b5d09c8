/** Income-tax Act and Finance Act 2023, for assessment year 2024-25 (income of April 2023 to March 2024). */

/** How much surcharge the tax on an income bears. */
export type SurchargeKind =
  /** By total income, like the tax at normal rates. */
  | 'usual'
  /** Dividends and gains under sections 111A, 112, 112A and 115AD(1)(b): 15 % at most. */
  | 'capped'
  /** Income deemed under sections 68 to 69D, taxed under section 115BBE: 25 % whatever the total income. */
  | 'deemed';

interface SpecialRate {
  percent: number;
  surcharge?: SurchargeKind;
}

/** Total income above which surcharge rises; `withoutCapped`: income whose surcharge is capped does not count. */
export interface SurchargeStep {
  above: number;
  percent: number;
  withoutCapped?: boolean;
}

/** Chapter XII by the section codes of Schedule SI; a code of pass-through income has "PTI_" before it. */
const specialRates: Record<string, SpecialRate> = {
  '1A': { percent: 15, surcharge: 'capped' }, // 111A
  '21': { percent: 20, surcharge: 'capped' }, // 112
  '22': { percent: 10, surcharge: 'capped' }, // 112, listed securities without indexation
  '21ciii': { percent: 10, surcharge: 'capped' }, // 112(1)(c)(iii)
  '2A': { percent: 10, surcharge: 'capped' }, // 112A
  '5A1ai': { percent: 20, surcharge: 'capped' }, // dividend of a non-resident
  '5A1aA': { percent: 10, surcharge: 'capped' }, // dividend from a unit in a financial services centre
  '5A1aii': { percent: 20 },
  '5A1aiia': { percent: 5 },
  '5A1aiiaa': { percent: 5 },
  '5A1aiiaaP': { percent: 4 },
  '5A1aiiab': { percent: 5 },
  '5A1aiiac': { percent: 5 },
  '5A1aiiaci': { percent: 10 },
  '5A1aiii': { percent: 20 },
  '5A1bA': { percent: 20 }, // royalty and technical fees, 10 % until 2023
  '5AB1a': { percent: 10 },
  '5AC1ab': { percent: 10 },
  '5AC1abD': { percent: 10, surcharge: 'capped' },
  '5AC1c': { percent: 10 },
  '5AD1i': { percent: 20 },
  '5AD1iDiv': { percent: 20, surcharge: 'capped' },
  '5AD1ip': { percent: 5 },
  '5AD1biip': { percent: 15, surcharge: 'capped' },
  '5ADii': { percent: 30, surcharge: 'capped' },
  '5ADiii': { percent: 10, surcharge: 'capped' },
  '5ADiiiP': { percent: 10, surcharge: 'capped' }, // shares and units as under 112A
  '5BB': { percent: 30 }, // lotteries, races, card games
  '5BBA': { percent: 20 }, // non-resident sportsmen and their associations
  '5BBC': { percent: 30 }, // anonymous donations
  '5BBE': { percent: 60, surcharge: 'deemed' },
  '5BBF': { percent: 10 }, // patents
  '5BBG': { percent: 10 }, // carbon credits
  '5BBH_BP': { percent: 30 }, // virtual digital assets
  '5BBH_CG': { percent: 30 },
  '5BBI': { percent: 30 }, // specified income of trusts and institutions
  '5BBJ': { percent: 30 }, // online games
  FA: { percent: 50 }, // royalty and technical fees of foreign companies, agreements of before April 1976
};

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
  deemedIncomeSurcharge: 25,
  healthAndEducationCess: 4,
  specialRates,

  /** Section 164(2): the rate of the highest slab; surcharge and cess have their own lines. */
  maximumMarginalRate: 30,
  /** Section 115TD: that rate with surcharge of 37 % and cess of 4 %, which have no line there. */
  accretedIncomeRate: 42.744,

  /** Agricultural income above this counts for the rate of those who are taxed by slabs. */
  agriculturalIncome: 5000,
  /** Section 115BBC leaves the higher of this share of all donations and this sum untaxed. */
  anonymousDonations: { percentOfDonations: 5, amount: 100000 },
  /** Section 112A taxes what exceeds this. */
  exemptGains112A: 100000,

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
