import { beforeAll, expect, test, vi } from 'vitest';
import club from '../all-heads';
import trust from '../charitable-trust';
import late from '../late-body';
import { row, type Answers, type Scenario } from '../scenario';
import { toldOf } from './told';

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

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
const sold = (item: string, FullValueConsdOthThanUnqshr: number, AquisitCost: number) =>
  row(item, { FullValueConsdOthThanUnqshr, AquisitCost });
const machines = { IncOthThanOwnRaceHorse_RentFromMachPlantBldgs: 600000 };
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

test.each<[fact: string, sample: Scenario, told: string, parted: Answers, agreed: Answers]>([
  [
    'land as another asset',
    late,
    'SaleofAssetNA_FullValueConsdOthThanUnqshr',
    { ...land, ...sold('SaleofAssetNA', 6000000, 1000000) },
    { ...land, ...sold('SaleofAssetNA', 6000000, 5500000) },
  ],
  [
    'tokens as another asset',
    late,
    'SaleOnOtherAssets_FullValueConsdOthThanUnqshr',
    { ...token, Incomes_gains: true, ...sold('SaleOnOtherAssets', 800000, 300000) },
    { ...token, Incomes_gains: true, ...sold('SaleOnOtherAssets', 800000, 310000) },
  ],
  [
    'tokens of a trust',
    trust,
    'ScheduleAI_OthersIncDtls_OthAmount',
    { ...token, ...other('ScheduleAI_OthersIncDtls', 800000) },
    { ...token, ...other('ScheduleAI_OthersIncDtls', 12000) },
  ],
  [
    'listed shares',
    late,
    'Proviso112Applicabledtls_FullConsideration',
    { ...shares, ...row('Proviso112Applicabledtls', { FullConsideration: 700000, AquisitCost: 200000 }) },
    { ...shares, ...row('Proviso112Applicabledtls', { FullConsideration: 700000, AquisitCost: 650000 }) },
  ],
  [
    'rent, unless machinery brought as much',
    club,
    'IncOthThanOwnRaceHorse_RentFromMachPlantBldgs',
    machines,
    { ...machines, Deductions_Depreciation: 0 },
  ],
  [
    'contributions',
    late,
    'OthersIncDtlOS_OthAmount',
    { ...given, ...other('OthersIncDtlOS', 700000) },
    { ...given, ...other('OthersIncDtlOS', 12000) },
  ],
  [
    'interest from a fund',
    late,
    'IncOthThanOwnRaceHorse_InterestOther',
    { ...fund('IncOthSrcOth'), IncOthThanOwnRaceHorse_InterestOther: 500000 },
    { ...fund('IncOthSrcOth'), IncOthThanOwnRaceHorse_InterestOther: 20000 },
  ],
  [
    'dividends from a fund to a trust',
    trust,
    'ScheduleAI_DividendIncome',
    { ...fund('IncOthSrcDiv115O'), ScheduleAI_DividendIncome: 500000 },
    { ...fund('IncOthSrcDiv115O'), ScheduleAI_DividendIncome: 20000 },
  ],
])('who enters %s in two places hears of it', (_, sample, told, parted, agreed) => {
  expect(toldOf(sample, told, parted, agreed)).toEqual([true, false]);
});
