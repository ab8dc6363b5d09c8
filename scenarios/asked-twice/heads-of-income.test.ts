/*
 * Checks that income entered under two heads, or missing under the head where it belongs, is asked
 * about, and that business profit, farm income and dividends are worked out from the right parts.
 * The constants at the top are partial answers that the cases lay over a sample return. The large
 * table works through isReported, with a set that must be told first and one that must not be told
 * second. The later tests run prepare and read single computed fields.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import club from '../all-heads';
import trust from '../charitable-trust';
import late from '../late-body';
import { prepare, stateOn } from '../prepare';
import { row, type Answers, type Scenario } from '../scenario';
import { house } from '../surveyors-club';
import { isReported } from './reported';

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/**
 * The gain is 8 - 3 = 5 lakh, and the transfer on 10 June belongs to the period up to 15 June. The
 * last case of the table puts those 5 lakh into the period from 16 to 31 March, which must be
 * told.
 */
const token = {
  itr7_schedule_wizard_VDAFlg: true,
  ScheduleVDADtls: [
    row('ScheduleVDADtls', {
      HeadOfIncome: 'CG',
      DateOfAcq: '2022-04-04',
      DateOfTransfer: '2023-06-10',
      CostOfAcquisition: 300000,
      Consideration: 800000,
    }),
  ],
};
/**
 * The dates and the amounts come from two row calls but are merged into one entry, so they
 * describe a single sale with a gain of 60 - 10 = 50 lakh.
 */
const land = {
  Incomes_gains: true,
  SaleofLandBuildLtcgType: [
    {
      ...row('SaleofLand', { DateOfPurchase: '2010-05-01', DateOfSale: '2023-08-10' }),
      ...row('SaleofLandBuildLtcgType', {
        FullConsideration: 6000000,
        PropertyValuation: 6000000,
        AquisitCost: 1000000,
      }),
    },
  ],
};
const shares = {
  Incomes_gains: true,
  Schedule112ADtls: [
    row('Schedule112ADtls', { ShareOnOrBefore: 'N', TotSaleValue_1: 700000, CostOfAcquisition: 200000 }),
  ],
};
/**
 * Gives one item to spread straight into the answers, not a table with rows as in the constants
 * above.
 */
const sold = (item: string, FullValueConsdOthThanUnqshr: number, AquisitCost: number) =>
  row(item, { FullValueConsdOthThanUnqshr, AquisitCost });
const machines = { IncOthThanOwnRaceHorse_RentFromMachPlantBldgs: 600000 };
/**
 * The argument picks the kind of income that the fund passes on, as it becomes the start of the
 * key: 'IncOthSrcOth' for interest, 'IncOthSrcDiv115O' for dividends.
 */
const fund = (part: string) => ({
  Incomes_passThrough: true,
  Sec23FBB: [{ SchedulePTIDtls_PTISection: '115UB', [`${part}_CurrYrAmountOfInc`]: 500000 }],
});
const given = {
  FilingStatus_SecExemptionClaimed: 'NONE',
  itr7_schedule_wizard_vcFlg: true,
  Local_OtherDonation: 700000,
};
const other = (table: string, OthAmount: number) => ({
  [table]: [row(table, { OthNatOfInc: 'Other', OthAmount })],
});

const unlisted = {
  HeldUnlistedEqShrPrYrFlg: 'Y',
  HeldUnlistedEqShrPrYrDtls: [
    row('HeldUnlistedEqShrPrYrDtls', { TransferredShares: 100, SaleConsideration: 3000000 }),
  ],
};
const dividends = { Incomes_business: true, IncRecCredPLOthHeadDtls_Dividend: 500000 };
/**
 * Says that the profit includes income of other heads, without saying how much. The cases for
 * gains and contributions depend on that gap.
 */
const inProfit = { Incomes_business: true, BusinessIncOthThanSpec_HoldsOtherHeads: 'Y' };

// A sale counts as repeated when price and cost both agree: 60 lakh with a cost of 10 lakh is told
// beside the same land, with a cost of 55 lakh it is not. For tokens a cost of 3.1 instead of 3
// lakh is enough to tell them apart. Where an entry is lacking, one that does not match can settle
// the question: 10,000 under CapitalGains for a gain of 50 lakh, or 10,000 in Schedule AI for
// shares sold for 30 lakh.
test.each<[fact: string, sample: Scenario, told: string, parted: Answers, agreed: Answers]>([
  [
    'land again as another asset',
    late,
    'SaleofAssetNA_FullValueConsdOthThanUnqshr',
    { ...land, ...sold('SaleofAssetNA', 6000000, 1000000) },
    { ...land, ...sold('SaleofAssetNA', 6000000, 5500000) },
  ],
  [
    'tokens again as another asset',
    late,
    'SaleOnOtherAssets_FullValueConsdOthThanUnqshr',
    { ...token, Incomes_gains: true, ...sold('SaleOnOtherAssets', 800000, 300000) },
    { ...token, Incomes_gains: true, ...sold('SaleOnOtherAssets', 800000, 310000) },
  ],
  [
    'tokens of a trust in Schedule AI',
    trust,
    'ScheduleAI_OthersIncDtls_OthAmount',
    { ...token, ...other('ScheduleAI_OthersIncDtls', 800000) },
    { ...token, ...other('ScheduleAI_OthersIncDtls', 12000) },
  ],
  [
    'listed shares in two items',
    late,
    'Proviso112Applicabledtls_FullConsideration',
    { ...shares, ...row('Proviso112Applicabledtls', { FullConsideration: 700000, AquisitCost: 200000 }) },
    { ...shares, ...row('Proviso112Applicabledtls', { FullConsideration: 700000, AquisitCost: 650000 }) },
  ],
  [
    'rent of a house and of machinery',
    club,
    'IncOthThanOwnRaceHorse_RentFromMachPlantBldgs',
    machines,
    { ...machines, Deductions_Depreciation: 10000 },
  ],
  [
    'contributions as other income',
    late,
    'OthersIncDtlOS_OthAmount',
    { ...given, ...other('OthersIncDtlOS', 700000) },
    { ...given, ...other('OthersIncDtlOS', 12000) },
  ],
  [
    'interest from a fund, entered again',
    late,
    'IncOthThanOwnRaceHorse_InterestOther',
    { ...fund('IncOthSrcOth'), IncOthThanOwnRaceHorse_InterestOther: 500000 },
    { ...fund('IncOthSrcOth'), IncOthThanOwnRaceHorse_InterestOther: 20000 },
  ],
  [
    'dividends from a fund to a trust, entered again',
    trust,
    'ScheduleAI_DividendIncome',
    { ...fund('IncOthSrcDiv115O'), ScheduleAI_DividendIncome: 500000 },
    { ...fund('IncOthSrcDiv115O'), ScheduleAI_DividendIncome: 20000 },
  ],
  [
    'a gain in the profit of a business',
    late,
    'IncRecCredPLOthHeadDtls_CapitalGains',
    { ...inProfit, ...land },
    { ...inProfit, ...land, IncRecCredPLOthHeadDtls_CapitalGains: 10000 },
  ],
  [
    'contributions in the profit of a business',
    late,
    'IncRecCredPLOthHeadDtls_InScheduleVC',
    { ...inProfit, ...given },
    { ...inProfit, ...given, IncRecCredPLOthHeadDtls_InScheduleVC: 700000 },
  ],
  [
    'unlisted shares that Part A says were sold',
    { ...late, answers: { ...late.answers, FilingStatus_SecExemptionClaimed: 'NONE' } },
    'HeldUnlistedEqShrPrYrDtls_SaleConsideration',
    unlisted,
    { ...unlisted, Incomes_gains: true, SaleofAssetNA_FullValueConsdRecvUnqshr: 3000000 },
  ],
  [
    'unlisted shares that Part A of a trust says were sold',
    trust,
    'ScheduleAI_NetConsdrnTrnsfrCapAsst',
    unlisted,
    { ...unlisted, ScheduleAI_NetConsdrnTrnsfrCapAsst: 10000 },
  ],
  [
    'dividends that the accounts of a business show',
    late,
    'IncOthThanOwnRaceHorse_DividendOthThan22e',
    dividends,
    { ...dividends, IncOthThanOwnRaceHorse_DividendOthThan22e: 500000 },
  ],
  [
    'the period of a transfer',
    late,
    'VDATrnsfGainsUnder30Per_Up16Of3To31Of3',
    { ...token, VDATrnsfGainsUnder30Per_Upto15Of6: 0, VDATrnsfGainsUnder30Per_Up16Of3To31Of3: 500000 },
    token,
  ],
])('%s: what parts is told', (_, sample, told, parted, agreed) => {
  expect(isReported(sample, told, parted, agreed)).toEqual([true, false]);
});

const shop = {
  Incomes_business: true,
  BusinessIncOthThanSpec_ProfBfrTaxPL: 2000000,
  Incomes_house: true,
  PropertyDetails: [{ ...house, PropertyDetails_IntOnBorwCap: 200000 }],
  IncOthThanOwnRaceHorse_InterestDeposits: 650000,
};

// Unanswered counts as No, and the profit stays at 20 lakh. With Yes the interest of 6.5 lakh goes
// out, which leaves 13.5, and the house takes another 4 lakh, which gives 9.5. If 5 lakh is
// entered as its rent, the house takes 5 less the 2 lakh of PropertyDetails_IntOnBorwCap, so 3
// lakh, which gives 10.5.
test.each<[answer: string, profit: number, Answers]>([
  ['unanswered', 2000000, {}],
  ['No', 2000000, { BusinessIncOthThanSpec_HoldsOtherHeads: 'N' }],
  ['Yes', 950000, { BusinessIncOthThanSpec_HoldsOtherHeads: 'Y' }],
  [
    'Yes, with other rent',
    1050000,
    { BusinessIncOthThanSpec_HoldsOtherHeads: 'Y', IncRecCredPLOthHeadDtls_HouseProperty: 500000 },
  ],
])('rent and interest in the profit of a business: %s', (_, profit, answer) => {
  const { formData } = prepare({ ...late.answers, ...shop, ...answer }, stateOn(late.today));
  expect(formData.BusinessIncOthThanSpec_NetIncome).toBe(profit);
});

test('exempt farm income raises the rate on the rest', () => {
  const farm = [
    row('OtherExmptIncDtls', { OperatingRevenueName: 'Agricultural income', OperatingRevenueAmt: 600000 }),
  ];
  // The shop supplies the other income. Without income beside the farm there would be no rest
  // whose rate could rise.
  const { formData } = prepare({ ...late.answers, ...shop, OtherExmptIncDtls: farm }, stateOn(late.today));
  expect(formData.PartB_TI2_NetAgricultureIncomeOrOtherIncomeForRate).toBe(600000);
});

test('own dividends are added to those that a fund passed through', () => {
  const answers = {
    ...late.answers,
    ...fund('IncOthSrcDiv115O'),
    IncOthThanOwnRaceHorse_OwnDividends: 200000,
  };
  const { formData } = prepare(answers, stateOn(late.today));
  // 5 lakh from the fund and 2 lakh of the trust's own make 7 lakh, so neither amount may replace
  // the other.
  expect(formData.IncOthThanOwnRaceHorse_DividendOthThan22e).toBe(700000);
});
