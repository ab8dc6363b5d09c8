import { expect, test, vi } from 'vitest';
import added from './added-interest';
import withoutReturn from './answered-notice';
import trust from './charitable-trust';
import lost from './lost-exemption-dividends';
import municipality from './municipality';
import party, { press } from './political-party';
import { prepare, stateOn } from './prepare';
import { body } from './professional-association';
import { paid, row, sold, type Answers } from './scenario';
import schools from './small-schools';
import { deductedByBuyer, field, LONG } from './sold-fields';
import { house } from './surveyors-club';
import { dates, union } from './trade-union';
import updated from './updated-trust';

const club = { ...body, FilingStatus_SecExemptionClaimed: '42' };
const withoutIncome = {
  ...trust.answers,
  Local_OtherDonation: null,
  ScheduleAI_RecptMainObj: null,
  ScheduleAI_InterestIncome: null,
  Educational_Revenue: null,
  Educational_Capital: null,
  AmountNotPaidPY_Revenue: null,
  TaxPayment: [],
};
const deducted = (...certificates: [tax: number, receipt: number][]): Answers => ({
  itr7_schedule_wizard_tdsFlg: true,
  TDSOthThanSalaryDtls: certificates.map(([tax, GrossAmount], i) => ({
    TDSCreditName: 'S',
    ...row('TDSOthThanSalaryDtls', {
      TANOfDeductor: `PNES1234${i}B`,
      TaxDeductedOwnHands: tax,
      TaxClaimedOwnHands: tax,
      GrossAmount,
      HeadOfIncome: 'OS',
    }),
  })),
});
const hospital = (GrossAnnualReceipts: number, AmountAppliedObj: number) =>
  row('ScheduleIEIVDtls', { ObjectiveOfInstitution: '2', GrossAnnualReceipts, AmountAppliedObj });
const token = (DateOfTransfer: string, CostOfAcquisition: number, Consideration: number) =>
  row('ScheduleVDADtls', {
    HeadOfIncome: 'CG',
    DateOfAcq: '2022-06-01',
    DateOfTransfer,
    CostOfAcquisition,
    Consideration,
  });
const advance = (...amounts: number[]) =>
  amounts.map((amount, i) =>
    paid(['2023-06-15', '2023-09-15', '2023-12-15', '2024-03-15'][i], `0000${i}`, amount),
  );

const taxable = (...heads: string[]): Answers => ({
  AnyIncomeTaxable: 'Y',
  ...Object.fromEntries(
    ['HP', 'BP', 'CG', 'OS'].map((head) => [`${head}Income`, heads.includes(head) ? 'Y' : 'N']),
  ),
});
const letOut = (rent: number) => ({
  ...house,
  PropertyDetails_ifLetOut: 'Y',
  PropertyDetails_AnnualLetableValue: rent,
});
const trades = {
  NatureOfBusiness: [row('NatureOfBusiness', { Code: '09028', TradeName1: 'Town Canteen' })],
  MethodOfAcct: '1',
  ChangeInAcctMethFlg: 'N',
};

/**
 * The sums have their working above them: the tax, interest for filing late (234A), for want of advance tax (234B) and for its late
 * instalments (234C), which is reckoned on whole hundreds of the tax after TDS, and the balance, rounded to tens.
 */
type Worked = [tax: number, of234B: number, of234C: number, balance: number];
const expectWorked = (answers: Answers, day: string, worked: Worked) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { formData } = prepare(answers, stateOn(day)) as { formData: Record<string, number> };
  expect([
    formData.ComputationOfTaxLiability_NetTaxLiability,
    formData.IntrstPay_IntrstPayUs234B,
    formData.IntrstPay_IntrstPayUs234C,
    formData.TaxPaid_BalTaxPayable - formData.Refund_RefundDue,
  ]).toEqual(worked);
};

/** These bodies answer Yes to each question on taxable income, and enter only the income that section 10 does not exempt. */
test.each<[string, Answers, Worked]>([
  [
    'a municipality that sells gravel in other towns, beside its buses, water and rent',
    {
      ...municipality.answers,
      schAI_flg: 'Y',
      BusinessIncOthThanSpec_ProfBfrTaxPL: 10200000,
      TaxPayment: advance(1000000, 1000000, 1000000, 200000),
    },
    // Tax: 30 % of 1,02,00,000 is 30,60,000. The surcharge of 12 % ends at 2,00,000 above the tax on a crore:
    //   32,00,000; with cess 33,28,000
    // 234C: 1 % of 1,28,000 = 1,280
    // Balance: 33,28,000 + 1,280 - 32,00,000
    [3328000, 0, 1280, 129280],
  ],
  [
    'an institute with a hall to let and investments, which sold its old office',
    {
      ...body,
      FilingStatus_SecExemptionClaimed: '23A',
      ScheduleIE_II_TotRcptVoluntaryContr: 6000000,
      ScheduleIE_II_AppIncTwrdsObjInstn: 6000000,
      ...taxable('HP', 'CG', 'OS'),
      PropertyDetails: [{ ...letOut(1200000), PropertyDetails_LocalTaxes: 40000 }],
      IncOthThanOwnRaceHorse_InterestDeposits: 650000,
      IncOthThanOwnRaceHorse_DividendOthThan22e: 300000,
      DividendIncUs115BBDA_Up16Of12To15Of3: 300000,
      ...deducted([30000, 300000], [65000, 650000]),
      TaxPayment: advance(0, 50000),
    },
    // Tax: rent of 11,60,000 less 30 %, 6,50,000 and 3,00,000 are 17,62,000, which bear 1,12,500 + 30 % of
    //   7,62,000; with cess 3,54,744
    // 234B: 4 % of 2,09,700 = 8,388
    // 234C: 3 % of 38,900, 66,800 and 1,44,800, and 1 % of 2,09,700 = 9,612
    // Balance: 3,54,744 + 8,388 + 9,612 - 95,000 - 50,000
    [354744, 8388, 9612, 227740],
  ],
  [
    'a union with a canteen and gains on shares, beside its rent and interest',
    {
      ...union,
      ...taxable('HP', 'BP', 'CG', 'OS'),
      ...trades,
      BusinessIncOthThanSpec_ProfBfrTaxPL: 740000,
      ...sold({ at15: 200000, at10: 350000 }),
      ShortTermUnder15Per_Up16Of9To15Of12: 200000,
      LongTermUnder10Per_Up16Of9To15Of12: 350000,
      TaxPayment: advance(0, 0, 60000, 60000),
    },
    // Tax: 60,500 on the canteen's 7,40,000, 15 % of 2,00,000 and 10 % of 2,50,000 are 1,15,500; with cess 1,20,120
    // 234C: 3 % of 9,400, 28,300 and 30,000, and 1 % of 100 = 2,032. The gains were known by 15 December: until
    //   then 62,920 are due
    // Balance: 1,20,120 + 2,032 - 1,20,000
    [120120, 0, 2032, 2150],
  ],
  [
    'a khadi institution that sells mill-made cloth too, and has rent and interest',
    {
      ...body,
      FilingStatus_SecExemptionClaimed: '23B',
      ScheduleIE_I_TotRcptVoluntaryContr: 3000000,
      ScheduleIE_I_AppIncTwrdsObjInstn: 3000000,
      schAI_flg: 'Y',
      ...trades,
      BusinessIncOthThanSpec_ProfBfrTaxPL: 560000,
      PropertyDetails: [letOut(300000)],
      IncOthThanOwnRaceHorse_InterestDeposits: 420000,
      ...deducted([42000, 420000]),
    },
    // Tax: 5,60,000, rent of 3,00,000 less 30 % and 4,20,000 are 11,90,000, which bear 1,12,500 + 30 % of 1,90,000;
    //   with cess 1,76,280
    // 234B: 4 % of 1,34,200 = 5,368
    // 234C: 3 % of 20,100, 60,400 and 1,00,700, and 1 % of 1,34,200 = 6,778
    // Balance: 1,76,280 + 5,368 + 6,778 - 42,000
    [176280, 5368, 6778, 146430],
  ],
])('%s', (_, answers, worked) => expectWorked(answers, '2024-07-10', worked));

/**
 * Receipts of 2,15,52,000 less 15 %, the 1,61,30,000 that count as applied, and 2,20,000 leave 19,69,200 to be taxed at 30 %. The
 * 2,20,000 were spent, but do not count as applied: 15 % of a grant of 10,00,000, and 70,000 in cash. They are taxed by slabs, which
 * begin at 2,50,000. The return is late, so Form 10 exempts nothing.
 */
const sports = {
  ...withoutIncome,
  IncomeTaxSec: '12',
  Local_GrantsReceivedFormGovt: 12500000,
  Local_OtherDonation: 530000,
  ScheduleAI_RecptMainObj: 5320000,
  ScheduleAI_RecptsIncidentalObj: 2800000,
  ScheduleAI_InterestIncome: 402000,
  Educational_Revenue: 14370000,
  Educational_Capital: 1800000,
  OtherThanCorpus_Revenue: 1000000,
  AmountNotPaidPY_Revenue: 450000,
  AmountPaidPY_Revenue: 210000,
  ScheduleJ_A2Dtls: [
    row('ScheduleJ_A2Dtls', {
      LoanBorrow: 600000,
      AppliedPY: 600000,
      Repayment: 100000,
      RepaymentOfLoanOrBorrow: 100000,
    }),
  ],
  Schedule115BBI_DeemedIncSec1023COr131C: 80000,
  TIAdditions_AmtDsllwblUs111RWS40A3: 70000,
  ...deducted([56000, 2800000], [36000, 360000]),
};

/** Worked out from the Act by somebody who had not seen the rules of this program. */
test.each<[string, day: string, Answers, Worked]>([
  [
    'a club whose dividends came in January, on shares bought with a loan',
    '2024-07-20',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 3840000,
      IncOthThanOwnRaceHorse_DividendOthThan22e: 1260000,
      DividendIncUs115BBDA_Up16Of12To15Of3: 1260000,
      Deductions_UsrIntExp57: 300000,
      ...deducted([384000, 3840000], [126000, 1260000]),
      TaxPayment: advance(90000, 200000, 250000, 300000),
    },
    // Tax: 38,40,000 and 12,60,000, less interest up to 20 % of the dividends, are 48,48,000: 1,12,500 + 30 % of
    //   38,48,000; with cess 13,17,576
    // 234C: the dividends bear 3,14,496 - 1,26,000. Until they came 6,19,080 were due: 12 %, 36 % and 75 % of these
    //   were paid
    // Balance: 13,17,576 - 5,10,000 - 8,40,000
    [1317576, 0, 0, -32420],
  ],
  [
    'a university that spent a part of its income abroad',
    '2024-10-30',
    {
      ...withoutIncome,
      FilingStatus_SecExemptionClaimed: '23CVI',
      ScheduleAI_RecptMainObj: 90000000,
      ScheduleAI_InterestIncome: 4000000,
      Educational_Revenue: 77000000,
      ...deducted([400000, 4000000]),
    },
    // Tax: 9,40,00,000 less 15 % and 7,70,00,000 are 29,00,000, of which 30 % are 8,70,000; with cess 9,04,800
    // 234B: 7 % of 5,04,800 = 35,336
    // 234C: 3 % of 75,700, 2,27,100 and 3,78,600, and 1 % of 5,04,800 = 25,490
    // Balance: 9,04,800 + 35,336 + 25,490 - 4,00,000
    [904800, 35336, 25490, 565630],
  ],
  [
    'a trust that put half of a gain into another building',
    '2024-10-10',
    {
      ...withoutIncome,
      Local_OtherDonation: 5000000,
      ScheduleAI_InterestIncome: 1000000,
      ScheduleAI_NetConsdrnTrnsfrCapAsst: 1800000,
      Educational_Revenue: 4200000,
      CostOfAssetExpUS111A_Capital: 900000,
      ...deducted([100000, 1000000]),
    },
    // Tax: 78,00,000 less 15 %, 42,00,000 and 9,00,000 are 15,30,000, of which 30 % are 4,59,000; with cess
    //   4,77,360
    // 234B: 7 % of 3,77,300 = 26,411
    // 234C: 3 % of 56,600, 1,69,800 and 2,83,000, and 1 % of 3,77,300 = 19,055
    // Balance: 4,77,360 + 26,411 + 19,055 - 1,00,000
    [477360, 26411, 19055, 422830],
  ],
  [
    'a party with a press, that paid all tax in the last days of March',
    '2024-10-01',
    {
      ...party.answers,
      ...press,
      BusinessIncOthThanSpec_ProfBfrTaxPL: 2400000,
      TaxPayment: [paid('2024-03-28', '00001', 553800)],
    },
    // Tax: 1,12,500 + 30 % of 14,00,000 are 5,32,500; with cess 5,53,800
    // 234C: 3 % of 83,000, 2,49,200 and 4,15,300, and 1 % of 5,53,800 = 27,963
    // Balance: 5,53,800 + 27,963 - 5,53,800
    [553800, 0, 27963, 27960],
  ],
  [
    'a society above a crore, with dividends and a gain in December',
    '2024-07-31',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 12000000,
      IncOthThanOwnRaceHorse_DividendOthThan22e: 3000000,
      DividendIncUs115BBDA_Up16Of9To15Of12: 3000000,
      Schedule112ADtls: [
        row('Schedule112ADtls', { ShareOnOrBefore: 'N', TotSaleValue_1: 2000000, CostOfAcquisition: 400000 }),
      ],
      LongTermUnder10Per_Up16Of12To15Of3: 1600000,
      ...deducted([1200000, 12000000], [300000, 3000000]),
      TaxPayment: advance(360000, 720000, 1200000, 1000000),
    },
    // Tax: 43,12,500 on 1,50,00,000 and 10 % of 15,00,000 are 44,62,500; with 15 % surcharge 51,31,875; with cess
    //   53,37,150
    // 234B: 4 % of 5,57,100 = 22,284
    // 234C: 3 % of 4,63,300 and 1 % of 5,57,100 = 19,470. Of the 38,37,150 after TDS 7,76,400 were due from
    //   December on, for the dividends, and 1,79,400 in March, for the gain
    // Balance: 53,37,150 + 22,284 + 19,470 - 15,00,000 - 32,80,000
    [5337150, 22284, 19470, 598900],
  ],
  [
    'a club with a house in debt, old gold sold at a loss and three gains',
    '2024-07-10',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 700000,
      Incomes_house: true,
      PropertyDetails: [
        { ...house, PropertyDetails_AnnualLetableValue: 200000, PropertyDetails_IntOnBorwCap: 400000 },
      ],
      ...sold({ normal: 500000, at20: -150000, at15: 100000, at10: 400000 }),
      ShortTermUnderAppRate_Up16Of12To15Of3: 500000,
      ShortTermUnder15Per_Up16Of12To15Of3: 100000,
      LongTermUnder10Per_Up16Of9To15Of12: 250000,
    },
    // Tax: of the loss of 2,60,000 on the house 2,00,000 count: 1,12,500 on 10,00,000. The gold leaves 2,50,000 of
    //   the gain at 10 %: 15,000 on what exceeds 1,00,000, and 15,000 at 15 %; with cess 1,48,200
    // 234B: 4 % of 1,48,200 = 5,928
    // 234C: 3 % of 22,200, 66,600 and 1,11,100, and 1 % of 1,48,200 = 7,479
    // Balance: 1,48,200 + 5,928 + 7,479
    [148200, 5928, 7479, 161610],
  ],
  [
    'a club whose listed shares lost more than its gold brought',
    '2024-07-10',
    {
      ...club,
      ...sold({ normal: 600000, at20: 500000, at15: -900000 }),
      ShortTermUnderAppRate_Up16Of12To15Of3: 200000,
    },
    // The loss takes up the 5,00,000 at 20 % and 4,00,000 of the other gain; 2,00,000 stay below the slabs.
    [0, 0, 0, 0],
  ],
  [
    'a trust that got anonymous donations and spent too little',
    '2024-11-10',
    {
      ...withoutIncome,
      Local_OtherDonation: 6000000,
      AnonymousDonations_AggregateAnonymousDonations: 900000,
      ScheduleAI_InterestIncome: 800000,
      Educational_Revenue: 3800000,
      Educational_Capital: 400000,
      ...deducted([80000, 800000]),
    },
    // Tax: 9,00,000 less 5 % of 60,00,000 are 6,00,000 of anonymous donations. The other 62,00,000 less 15 % and
    //   42,00,000 are 10,70,000. 30 % of both are 5,01,000; with cess 5,21,040
    // 234B: 8 % of 4,41,000 = 35,280
    // 234C: 3 % of 66,100, 1,98,400 and 3,30,700, and 1 % of 4,41,000 = 22,266
    // Balance: 5,21,040 + 35,280 + 22,266 - 80,000
    [521040, 35280, 22266, 498590],
  ],
  [
    'a club just above 50 lakh, with a prize, tokens and a race horse that costs more than it wins',
    '2024-07-25',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 4600000,
      IncOthThanOwnRaceHorse_WinningsLottery: 300000,
      IncFrmLottery_Up16Of12To15Of3: 300000,
      IncFromOwnHorse_Receipts: 50000,
      IncFromOwnHorse_DeductSec57: 120000,
      itr7_schedule_wizard_VDAFlg: true,
      ScheduleVDADtls: [token('2024-02-05', 100000, 250000), token('2024-02-08', 180000, 100000)],
      ...deducted([460000, 4600000], [90000, 300000], [2500, 250000]),
      TaxPayment: advance(130000, 260000, 260000, 150000),
    },
    // Tax: 11,92,500 on 46,00,000, and 30 % of 3,00,000 and of 1,50,000, are 13,27,500. No loss counts. Surcharge:
    //   10 %, but not more than brings 50,000 above the 13,12,500 on 50 lakh: 13,62,500; with cess 14,17,000
    // 234C: 1 % of 64,500 = 645
    // Balance: 14,17,000 + 645 - 5,52,500 - 8,00,000
    [1417000, 0, 645, 65150],
  ],
  [
    'a trust that spent, gave and repaid enough, but used an old accumulation for something else',
    '2024-10-20',
    {
      ...withoutIncome,
      Local_OtherDonation: 6000000,
      Local_CorpusFundDonationOther80G2b: 2000000,
      ScheduleAI_Rent: 1500000,
      Educational_Revenue: 6200000,
      Educational_Capital: 800000,
      OtherThanCorpus_Revenue: 1000000,
      TIAdditions_AmtDsllwblUs111RWS40A3: 500000,
      ScheduleJ_A1Dtls: [row('ScheduleJ_A1Dtls', { OpeningBlc: 1000000, AppliedPY: 300000 })],
      ScheduleJ_A2Dtls: [
        row('ScheduleJ_A2Dtls', { OpeningBlc: 2000000, Repayment: 600000, RepaymentOfLoanOrBorrow: 600000 }),
      ],
      ScheduleI: [
        row('ScheduleI', {
          AccumlatedYear: '2021',
          AmountAccumlated: 400000,
          AmountAppliedDuringYearOtherPurpose: 400000,
        }),
      ],
      ...deducted([150000, 1500000]),
    },
    // Tax: 75,00,000 less 15 % are 63,75,000, and more was applied. 30 % of the 4,00,000 that were used otherwise
    //   are 1,20,000; with cess 1,24,800
    // Balance: 1,24,800 - 1,50,000
    [124800, 0, 0, -25200],
  ],
  [
    'a trust whose accounts nobody audited',
    '2024-07-30',
    {
      ...withoutReturn.answers,
      IncomeTaxSec: '11',
      SubClauseiiSec12AViolateFlag: 'Y',
      SubSec1Sec12AViolateFlag: 'N',
      ScheduleAI_RecptMainObj: null,
      ScheduleAI_InterestIncome: 500000,
      Local_OtherDonation: 3000000,
      PartB_TI3_TotExpIncrdInInd: 2700000,
      ScheduleJ_A2Dtls: [row('ScheduleJ_A2Dtls', { LoanBorrow: 300000, AppliedPY: 300000 })],
      ExpToBeDisallowed_ExpInContrbtnForm: 200000,
      ExpToBeDisallowed_CapitalExp: 600000,
      ExpToBeDisallowed_AmtDisallowableUSExp_3: 100000,
      ...deducted([50000, 500000]),
    },
    // Tax: of the 27,00,000 spent, 2,00,000, 6,00,000, 1,00,000 and the loan of 3,00,000 do not count. 35,00,000
    //   less 15,00,000 bear 1,12,500 + 30 % of 10,00,000; with cess 4,29,000
    // 234B: 4 % of 3,79,000 = 15,160
    // 234C: 3 % of 56,800, 1,70,500 and 2,84,200, and 1 % of 3,79,000 = 19,135
    // Balance: 4,29,000 + 15,160 + 19,135 - 50,000
    [429000, 15160, 19135, 413300],
  ],
  [
    'a sports association that was late, with a deficit of the year before',
    '2024-12-10',
    sports,
    // Tax: 30 % of 19,69,200 are 5,90,760; with cess 6,14,390
    // 234A: 2 % of 5,22,300 = 10,446; fee of 5,000
    // 234B: 9 % of 5,22,300 = 47,007
    // 234C: 3 % of 78,300, 2,35,000 and 3,91,700, and 1 % of 5,22,300 = 26,373
    // Balance: 6,14,390 + 10,446 + 47,007 + 26,373 + 5,000 - 92,000
    [614390, 47007, 26373, 611220],
  ],
  [
    'the same, which revised its return for interest that it had forgotten',
    '2024-12-20',
    {
      ...sports,
      IncomeTaxSec: '17',
      FilingStatus_OrigRetFiledDate: '2024-12-10',
      ScheduleAI_InterestIncome: 642000,
      ...deducted([56000, 2800000], [36000, 360000], [24000, 240000]),
      TaxPayment: [paid('2024-12-10', '00421', 611220)],
    },
    // Tax: 85 % of 2,40,000 are 2,04,000 more: 30 % of 21,73,200 are 6,51,960; with cess 6,78,038
    // 234A: 2 % of 5,62,000 = 11,240; fee of 5,000
    // 234B: from April to the payment in December 9 % of 5,62,000 = 50,580
    // 234C: 3 % of 84,300, 2,52,900 and 4,21,500, and 1 % of 5,62,000 = 28,381
    // Balance: 6,78,038 + 11,240 + 50,580 + 28,381 + 5,000 - 1,16,000 - 6,11,220
    [678038, 50580, 28381, 46020],
  ],
  [
    'a club with two gains, of which it paid the first in time',
    '2024-07-30',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 600000,
      ...sold({ at15: 800000, at20: 1000000 }),
      ShortTermUnder15Per_Up16Of9To15Of12: 800000,
      LongTermUnder20Per_Up16Of12To15Of3: 1000000,
      TaxPayment: [paid('2023-12-14', '00001', 90000), paid('2024-03-14', '00002', 130000)],
    },
    // Tax: 32,500 on 6,00,000, 15 % of 8,00,000 and 20 % of 10,00,000 are 3,52,500; with cess 3,66,600
    // 234B: 4 % of 1,46,600 = 5,864
    // 234C: 3 % of 36,200, 1,08,800 and 1,84,900, and 1 % of 1,46,600 = 11,363. The first gain, 1,24,800 of tax,
    //   was not yet due in June and September; the second one was not paid in full
    // Balance: 3,66,600 + 5,864 + 11,363 - 2,20,000
    [366600, 5864, 11363, 163830],
  ],
  [
    'a club whose bank deducted more than the interest bears, with dividends in November and a gain in January',
    '2024-07-28',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 800000,
      IncOthThanOwnRaceHorse_DividendOthThan22e: 900000,
      DividendIncUs115BBDA_Up16Of9To15Of12: 900000,
      ...sold({ at20: 600000 }),
      LongTermUnder20Per_Up16Of12To15Of3: 600000,
      ...deducted([90000, 900000], [80000, 800000]),
      TaxPayment: [paid('2023-12-15', '00001', 100000), paid('2024-03-15', '00002', 100000)],
    },
    // Tax: 3,22,500 on 17,00,000 and 20 % of 6,00,000 are 4,42,500; with cess 4,60,200
    // 234B: 4 % of 90,200 = 3,608
    // 234C: 3 % of 18,000, 54,000 and 1,17,600, and 1 % of 90,200 = 6,590. The dividends, 2,60,000 - 90,000, were
    //   not yet due in June and September; the gain was not paid in full
    // Balance: 4,60,200 + 3,608 + 6,590 - 1,70,000 - 2,00,000
    [460200, 3608, 6590, 100400],
  ],
  [
    'a club that updates its return in June, signs it in July and had left out a third of its interest',
    '2025-07-03',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 1800000,
      TaxPayment: advance(26910, 53820, 53820, 44850),
      IncomeTaxSec: '21',
      PreviouslyFiledForThisAY: 'Y',
      PreviouslyFiledForThisAY_139_8A: '1',
      Applicable_139_8A_OrigRetFiledDate: '2024-07-20',
      TaxPayment1: [row('TaxPayment1', { DateDep: '2025-06-10', Amt: 280910 })],
    },
    // Tax: 1,12,500 + 30 % of 8,00,000 are 3,52,500; with cess 3,66,600
    // 234B: from April 2024 to the payment in June 2025 15 % of 1,87,200 = 28,080
    // 234C: 3 % of 28,000, 84,200 and 1,40,400, and 1 % of 1,87,200 = 9,450
    // Balance: 3,66,600 + 28,080 + 9,450 - 1,79,400
    // The additional tax comes on top of the balance.
    [366600, 28080, 9450, 224730],
  ],
  [
    'a club that paid for land sold in January in time, and for dividends of the last days of March too little',
    '2024-07-25',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 1200000,
      IncOthThanOwnRaceHorse_DividendOthThan22e: 400000,
      DividendIncUs115BBDA_Up16Of3To31Of3: 400000,
      Incomes_gains: true,
      [LONG]: [field('2024-01-20', 6000000, 3632759)],
      ...deductedByBuyer(60000, 6000000),
      ...deducted([120000, 1200000], [40000, 400000]),
      TaxPayment: advance(12000, 25000, 25000, 365000),
    },
    // Tax: the land cost 36,32,759 × 348 / 301 = 42,00,000. 2,92,500 on 16,00,000 and 20 % of 18,00,000 are
    //   6,52,500; with cess 6,78,600
    // 234C: 3 % of 9,600, 27,800 and 46,100, and 1 % of 31,600 = 2,821. Until the sale 59,400 were due on interest,
    //   and 84,800 on the dividends, which were not paid in full
    // Balance: 6,78,600 + 2,821 - 2,20,000 - 4,27,000
    [678600, 0, 2821, 34420],
  ],
  [
    'a club that sold two fields and then shares, and had paid more than it owed by then',
    '2024-07-25',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 600000,
      ...sold({ at15: 700000 }),
      ShortTermUnder15Per_Up16Of12To15Of3: 700000,
      [LONG]: [field('2023-05-10', 3000000, 2421839), field('2023-12-05', 8000000, 4757184)],
      ...deductedByBuyer(110000, 11000000),
      ...deducted([60000, 600000]),
      TaxPayment: advance(10000, 100000, 300000, 140000),
    },
    // Tax: the fields cost 28,00,000 and 55,00,000 with indexation. 32,500 on 6,00,000, 15 % of 7,00,000 and 20 %
    //   of 27,00,000 are 6,77,500; with cess 7,04,600
    // 234C: nothing was due before the second field, and then 75 % of 4,25,400, of which 4,10,000 were paid
    // Balance: 7,04,600 - 1,70,000 - 5,50,000
    [704600, 0, 0, -15400],
  ],
  [
    'a club that paid all but the cess on a gain of the last days of March',
    '2024-07-25',
    {
      ...club,
      IncOthThanOwnRaceHorse_DividendOthThan22e: 1000000,
      DividendIncUs115BBDA_Upto15Of6: 1000000,
      IncOthThanOwnRaceHorse_WinningsLottery: 100000,
      IncFrmLottery_Up16Of12To15Of3: 100000,
      ...sold({ at15: 2000000 }),
      ShortTermUnder15Per_Up16Of3To31Of3: 2000000,
      ...deducted([100000, 1000000], [30000, 100000]),
      TaxPayment: [paid('2024-03-30', '00001', 300000)],
    },
    // Tax: 1,12,500 on 10,00,000, 30 % of 1,00,000 and 15 % of 20,00,000 are 4,42,500; with cess 4,60,200
    // 234C: 3 % of 49,500, 1,48,500 and 2,47,600, and 1 % of 3,30,200 = 16,670. The gain bears 3,12,000, so
    //   3,00,000 put nothing off
    // Balance: 4,60,200 + 16,670 - 1,30,000 - 3,00,000
    [460200, 0, 16670, 46870],
  ],
  [
    'a club whose buyer of land deducted more than the gain bears, and that paid a part for its shares',
    '2024-07-25',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 400000,
      ...sold({ at15: 5000000 }),
      ShortTermUnder15Per_Up16Of12To15Of3: 5000000,
      [LONG]: [field('2023-08-02', 20000000, 17039368)],
      ...deductedByBuyer(200000, 20000000),
      ...deducted([40000, 400000]),
      TaxPayment: [paid('2024-03-14', '00001', 500000)],
    },
    // Tax: the land cost 1,97,00,000 with indexation. 7,500 on 4,00,000, 15 % of 50,00,000 and 20 % of 3,00,000 are
    //   8,17,500; with 10 % surcharge 8,99,250; with cess 9,35,220
    // 234B: 4 % of 1,95,200 = 7,808
    // 234C: 3 % of 1,04,200, 3,12,800 and 5,21,400, and 1 % of 1,95,200 = 30,104. The tax on the shares was not
    //   paid in full
    // Balance: 9,35,220 + 7,808 + 30,104 - 2,40,000 - 5,00,000
    [935220, 7808, 30104, 233130],
  ],
  [
    'an audited club whose business trust deducted a tenth of the interest that it passed through',
    '2024-10-10',
    {
      ...club,
      LiableSec44ABflg: 'Y',
      Incomes_passThrough: true,
      Sec23FBB: [{ IncOthSrcOth_CurrYrAmountOfInc: 1000000, IncOthSrcOth_TDSAmount: 100000 }],
      ...deducted([100000, 1000000]),
    },
    // Tax: 1,12,500 on 10,00,000; with cess 1,17,000
    // 234B: 7 % of 17,000 = 1,190
    // 234C: 3 % of 2,500, 7,600 and 12,700, and 1 % of 17,000 = 854
    // Balance: 1,17,000 + 1,190 + 854 - 1,00,000
    [117000, 1190, 854, 19040],
  ],
  [
    'a small hospital with a nursing college and a box for donations, late without an audit',
    '2024-11-10',
    {
      ...schools.answers,
      FilingStatus_SecExemptionClaimed: '23CIIIAE',
      IncomeTaxSec: '12',
      LiableSec44ABflg: 'N',
      Local_OtherDonation: 1200000,
      AnonymousDonations_AggregateAnonymousDonations: 340000,
      ScheduleIEIVDtls: [hospital(41949600, 36486500), hospital(6935000, 3650000)],
      ...deducted([486000, 4860000], [31560, 315600]),
      TaxPayment: [],
    },
    // Tax: 3,40,000 less 1,00,000, which is more than 5 % of 12,00,000, bear 30 %: 72,000; with cess 74,880
    // Balance: 74,880 + 1,000 - 5,17,560
    [74880, 0, 0, -441680],
  ],
  [
    'the same above five crore, by its provisional registration, with an X-ray machine on a loan',
    '2024-07-25',
    {
      ...withoutIncome,
      Local_CorpusFundDonationOther80G2b: 200000,
      Local_OtherDonation: 1000000,
      AnonymousDonations_AggregateAnonymousDonations: 340000,
      ScheduleAI_RecptMainObj: 50697770,
      ScheduleAI_InterestIncome: 356830,
      Educational_Revenue: 3650000,
      MedicalRelief_Revenue: 39086500,
      MedicalRelief_Capital: 4060000,
      ScheduleJ_A2Dtls: [
        row('ScheduleJ_A2Dtls', {
          LoanBorrow: 4000000,
          AppliedPY: 3800000,
          Repayment: 600000,
          RepaymentOfLoanOrBorrow: 600000,
        }),
      ],
      TIAdditions_AmtDsllwblUs111RWS40A3: 48000,
      TIDeductions_AmtFulfilledUs11_2: 493910,
      ...deducted([823000, 8230000], [31560, 315600]),
    },
    // Tax: 30 % of 2,40,000, as before. Of the other 5,18,14,600 15 % are set apart, 4,35,48,500 applied and
    //   4,93,910 accumulated; with cess 74,880
    // Balance: 74,880 - 8,54,560
    [74880, 0, 0, -779680],
  ],
  [
    'a club with nothing but a farm',
    '2024-07-10',
    { ...club, PartB_TI2_NetAgricultureIncomeOrOtherIncomeForRate: 1000000 },
    // Income from agriculture is exempt, and nothing else can be taxed.
    [0, 0, 0, 0],
  ],
])('%s', (_who, day, answers, worked) => expectWorked(answers, day, worked));

/**
 * Section 234C(1), first proviso: tax on gains, winnings and dividends is not due before they arise, if it is paid with the instalments
 * that are left. The proviso never raises the interest.
 */
test.each<[string, Answers, Worked]>([
  [
    'a club with dividends of January, from which more was deducted than they bear, and a gain in March',
    {
      IncOthThanOwnRaceHorse_DividendOthThan22e: 300000,
      DividendIncUs115BBDA_Up16Of12To15Of3: 300000,
      ...sold({ at20: 500000 }),
      LongTermUnder20Per_Up16Of3To31Of3: 500000,
      ...deducted([30000, 300000]),
    },
    // Tax: 2,500 on 3,00,000 and 20 % of 5,00,000 are 1,02,500; with cess 1,06,600
    // 234B: 4 % of 76,600 = 3,064
    // 234C: 3 % of 11,400, 34,400 and 57,400, and 1 % of 76,600 = 3,862
    // Balance: 1,06,600 + 3,064 + 3,862 - 30,000
    [106600, 3064, 3862, 83530],
  ],
  [
    'the same with gains in May and November, of which what was deducted beyond the dividends pays none twice',
    {
      IncOthThanOwnRaceHorse_DividendOthThan22e: 300000,
      DividendIncUs115BBDA_Up16Of12To15Of3: 300000,
      ...sold({ at20: 600000 }),
      LongTermUnder20Per_Upto15Of6: 500000,
      LongTermUnder20Per_Up16Of9To15Of12: 100000,
      ...deducted([30000, 300000]),
    },
    // Tax: 2,500 on 3,00,000 and 20 % of 6,00,000 are 1,22,500; with cess 1,27,400
    // 234B: 4 % of 97,400 = 3,896
    // 234C: 3 % of 14,600, 43,800 and 73,000, and 1 % of 97,400 = 4,916
    // Balance: 1,27,400 + 3,896 + 4,916 - 30,000
    [127400, 3896, 4916, 106210],
  ],
  [
    'a club whose land brought little, and its buyer deducted much, with dividends in the last days of March',
    {
      IncOthThanOwnRaceHorse_DividendOthThan22e: 3000000,
      DividendIncUs115BBDA_Up16Of3To31Of3: 3000000,
      Incomes_gains: true,
      [LONG]: [field('2024-01-20', 34900000, 30100000)],
      ...deductedByBuyer(349000, 34900000),
      ...deducted([300000, 3000000]),
    },
    // Tax: the land cost 3,48,00,000 with indexation. 7,12,500 on 30,00,000 and 20 % of 1,00,000 are 7,32,500; with
    //   cess 7,61,800
    // 234B: 4 % of 1,12,800 = 4,512
    // 234C: 3 % of 16,900, 50,700 and 84,600, and 1 % of 1,12,800 = 5,694
    // Balance: 7,61,800 + 4,512 + 5,694 - 6,49,000
    [761800, 4512, 5694, 123010],
  ],
  [
    'a club that paid for a gain of January in time, and for one of May too late',
    {
      IncOthThanOwnRaceHorse_DividendOthThan22e: 500000,
      DividendIncUs115BBDA_Up16Of3To31Of3: 500000,
      ...sold({ at20: 2000000 }),
      LongTermUnder20Per_Upto15Of6: 1000000,
      LongTermUnder20Per_Up16Of12To15Of3: 1000000,
      ...deducted([50000, 500000]),
      TaxPayment: [paid('2024-03-14', '00001', 2000000)],
    },
    // Tax: 12,500 on 5,00,000 and 20 % of 20,00,000 are 4,12,500; with cess 4,29,000
    // 234C: 3 % of 25,600, 76,900 and 1,28,200 = 6,921. Without the 2,08,000 on January 1,71,000 of the 3,79,000
    //   after TDS were due from June on
    // Balance: 4,29,000 + 6,921 - 50,000 - 20,00,000
    [429000, 0, 6921, -1614080],
  ],
  [
    'a club that sold land in May, and shares in February, and was punctual with each instalment',
    {
      IncOthThanOwnRaceHorse_InterestDeposits: 400000,
      ...sold({ at10: 40000000, at15: 300000 }),
      [LONG]: [field('2023-05-10', 50000000, 3079195)],
      LongTermUnder10Per_Up16Of12To15Of3: 40000000,
      ShortTermUnder15Per_Up16Of12To15Of3: 300000,
      ...deductedByBuyer(500000, 50000000),
      ...deducted([40000, 400000]),
      TaxPayment: advance(1586700, 3173200, 3173200, 7470200),
    },
    // Tax: the land cost 35,60,000 with indexation. 7,500 on 4,00,000, 20 % of 4,64,40,000, 10 % of 3,99,00,000 and
    //   15 % of 3,00,000 are 1,33,30,500; with 15 % surcharge 1,53,30,075; with cess 1,59,43,278
    // 234C: until February 1,05,77,418 were due, of which 15 %, 45 % and 75 % were paid
    // Balance: 1,59,43,278 - 5,40,000 - 1,54,03,300
    [15943278, 0, 0, -20],
  ],
  [
    'a club that paid the tax on a gain of January but for four rupees',
    {
      ...sold({ at20: 500020 }),
      LongTermUnder20Per_Up16Of12To15Of3: 500020,
      TaxPayment: [paid('2024-03-14', '00001', 104000)],
    },
    // Tax: 20 % of 5,00,020 are 1,00,004; with cess 1,04,004
    // 234C: the gain was not due before March, and four rupees are rounded away
    // Balance: 1,04,004 - 1,04,000
    [104004, 0, 0, 0],
  ],
  [
    'a club whose bank deducted more than the interest bears, with a gain in November, paid in time, and one in January',
    {
      IncOthThanOwnRaceHorse_InterestDeposits: 400000,
      ...sold({ at20: 1500000 }),
      LongTermUnder20Per_Up16Of9To15Of12: 500000,
      LongTermUnder20Per_Up16Of12To15Of3: 1000000,
      ...deducted([40000, 400000]),
      TaxPayment: [paid('2023-12-14', '00001', 71800)],
    },
    // Tax: 7,500 on 4,00,000 and 20 % of 15,00,000 are 3,07,500; with cess 3,19,800
    // 234B: 4 % of 2,08,000 = 8,320
    // 234C: 3 % of 31,200, 93,600 and 1,38,000, and 1 % of 2,08,000 = 9,964. The 2,08,000 on January were not paid,
    //   and are missing from June on
    // Balance: 3,19,800 + 8,320 + 9,964 - 40,000 - 71,800
    [319800, 8320, 9964, 226280],
  ],
])('%s', (_who, answers, worked) => expectWorked({ ...club, ...answers }, '2024-07-10', worked));

/** Sections 11(1) and 115BBI: 1 crore less 10 lakh of relief abroad, 15 % of the rest, and 60 lakh that were spent and paid. */
test('a trust with approved relief abroad, a grant out of old savings and another that it still owes', () =>
  expectWorked(
    {
      ...withoutIncome,
      ScheduleAI_Rent: 10000000,
      OtherThanCorpus_Revenue: 1000000,
      ReliefOfPoor_Revenue: 1000000,
      Educational_Revenue: 6000000,
      ApplicationUnder1to9Above_Revenue: 500000,
      ApplicationOutSideIndia_Revenue: 1000000,
      IncOfEarlierYrUpto15Per_Revenue: 500000,
      AmountNotPaidPY_Revenue: 850000,
      // With 15 % of the grant that is still owed: the money is there.
      Schedule115BBI_IncAccumulated15Per: 1650000,
      PartB_TI_AmtEligibleUS111C: 1000000,
    },
    '2024-07-10',
    // Tax: 30 % of 16,50,000 are 4,95,000; with cess 5,14,800
    // 234B: 4 % of 5,14,800 = 20,592
    // 234C: 3 % of 77,200, 2,31,600 and 3,86,100, and 1 % of 5,14,800 = 25,995
    // Balance: 5,14,800 + 20,592 + 25,995
    [514800, 20592, 25995, 561390],
  ));

/** Worked out from the Act by one person, and entered by another, who knew only the labels on the screens. */
test.each<[string, string, Answers, Worked]>([
  [
    'a trust with new corpus in its safe, a wing half paid by a loan, an old loan and old bills paid, and grants still owed',
    '2024-10-25',
    {
      ...withoutIncome,
      Local_OtherDonation: 6000000,
      ScheduleAI_RecptMainObj: 6000000,
      ScheduleAI_InterestIncome: 700000,
      OtherThanCorpus_Revenue: 1400000,
      Educational_Revenue: 5800000,
      Educational_Capital: 3000000,
      AmountNotPaidPY_Revenue: 640000,
      AmountPaidPY_Revenue: 150000,
      // 30,95,000 are left. 15 % of the 10,00,000 that were granted and paid are gone, those of the 4,00,000 still owed are not.
      Schedule115BBI_IncAccumulated15Per: 2945000,
      ScheduleJ_A1Dtls: [
        row('ScheduleJ_A1Dtls', { OpeningBlc: 10000000, ReceivedCorpus: 2000000, Investment_11_5: 10000000 }),
      ],
      ScheduleJ_A2Dtls: [
        row('ScheduleJ_A2Dtls', {
          OpeningBlc: 200000,
          LoanBorrow: 2000000,
          AppliedPY: 2000000,
          Repayment: 200000,
          FinacialYr: '2022',
          RepaymentOfLoanOrBorrow: 200000,
        }),
      ],
      BorrowedFund_Revenue: 0,
      BorrowedFund_Capital: 2000000,
      ...deducted([70000, 700000]),
    },
    // Tax: 30 % of 29,45,000 are 8,83,500; the other 1,50,000 stay below the slabs; with cess 9,18,840
    // 234B: 7 % of 8,48,800 = 59,416
    // 234C: 3 % of 1,27,300, 3,81,900 and 6,36,600, and 1 % of 8,48,800 = 42,862
    // Balance: 9,18,840 + 59,416 + 42,862 - 70,000
    [918840, 59416, 42862, 951120],
  ],
  [
    'a hospital that kept no books of a trust, and bought a building for the most part on credit',
    '2024-10-25',
    {
      ...withoutIncome,
      SecPrivisoSec10of23COr130f10Flag: 'Y',
      Local_OtherDonation: 1000000,
      ScheduleAI_RecptMainObj: 9000000,
      OtherThanCorpus_Revenue: 500000,
      MedicalRelief_Revenue: 6500000,
      MedicalRelief_Capital: 6000000,
      ScheduleJ_A2Dtls: [row('ScheduleJ_A2Dtls', { LoanBorrow: 5000000, AppliedPY: 5000000 })],
      // With its depreciation
      PartB_TI3_TotExpIncrdInInd: 13600000,
      ExpToBeDisallowed_ExpInContrbtnForm: 500000,
      ExpToBeDisallowed_CapitalExp: 1000000,
      ExpToBeDisallowed_AmtDisallowableUSExp_3: 300000,
    },
    // Tax: of the 1,36,00,000 spent, 5,00,000, 10,00,000, 3,00,000 and the loan of 50,00,000 do not count.
    //   1,00,00,000 less 68,00,000 bear 1,12,500 + 30 % of 22,00,000; with cess 8,03,400
    // 234B: 7 % of 8,03,400 = 56,238
    // 234C: 3 % of 1,20,500, 3,61,500 and 6,02,500, and 1 % of 8,03,400 = 40,569
    // Balance: 8,03,400 + 56,238 + 40,569
    [803400, 56238, 40569, 900210],
  ],
  [
    'a party whose press keeps the contributions in its account',
    '2024-10-25',
    {
      ...party.answers,
      ...press,
      Local_OtherDonation: 2000000,
      BusinessIncOthThanSpec_ProfBfrTaxPL: 2360000,
      IncRecCredPLOthHeadDtls_OtherThanDividend: 2000000,
      TaxPayment: [],
    },
    // Tax: 23,60,000 less 20,00,000 of contributions are 3,60,000: 5 % of 1,10,000 are 5,500; with cess 5,720
    [5720, 0, 0, 5720],
  ],
  [
    'a trust that gave up its library, and sent relief abroad with approval',
    '2024-10-25',
    {
      ...withoutIncome,
      Local_OtherDonation: 3000000,
      ScheduleAI_InterestIncome: 1000000,
      ReliefOfPoor_Revenue: 2800000,
      ApplicationOutSideIndia_Revenue: 800000,
      PartB_TI_AmtEligibleUS111C: 800000,
      ScheduleI: [
        row('ScheduleI', {
          AccumlatedYear: '2018',
          AmountAccumlated: 3000000,
          AmountAppliedPreviousYear: 1200000,
        }),
      ],
      ...deducted([100000, 1000000]),
    },
    // Tax: 40,00,000 less 8,00,000 for abroad, 15 % of the rest and 20,00,000 spent in India are 7,20,000.
    //   18,00,000 were left for the library. 30 % of both are 7,56,000; with cess 7,86,240
    // 234B: 7 % of 6,86,200 = 48,034
    // 234C: 3 % of 1,02,900, 3,08,800 and 5,14,600, and 1 % of 6,86,200 = 34,651
    // Balance: 7,86,240 + 48,034 + 34,651 - 1,00,000
    [786240, 48034, 34651, 768930],
  ],
  [
    'a school that learnt of its lost exemption when Part B1 was filled in',
    '2024-09-21',
    {
      ...withoutIncome,
      SecPrivisoSec10of23COr130f10Flag: 'Y',
      Local_OtherDonation: 3000000,
      ScheduleAI_RecptMainObj: 4800000,
      ScheduleAI_Rent: 1200000,
      ScheduleAI_InterestIncome: 600000,
      OtherThanCorpus_Revenue: 300000,
      Educational_Revenue: 5000000,
      Educational_Capital: 900000,
      TIAdditions_AmtDsllwblUs111RWS40AIA: 150000,
      TIAdditions_AmtDsllwblUs111RWS40A3: 800000,
      ExpToBeDisallowed_AmtDisallowableUExp_ia: 150000,
      ExpToBeDisallowed_AmtDisallowableUSExp_3: 800000,
      ...deducted([60000, 600000]),
      TaxPayment: [paid('2023-09-15', '00127', 400000), paid('2024-03-14', '00311', 600000)],
    },
    // Tax: of the 62,00,000 spent, 3,00,000, 9,00,000, 1,50,000 and 8,00,000 do not count. 96,00,000 less 40,50,000
    //   bear 1,12,500 + 30 % of 45,50,000 = 14,77,500; with 10 % surcharge 16,25,250; with cess 16,90,260
    // 234B: 6 % of 6,30,200 = 37,812
    // 234C: 3 % of 2,44,500, 3,33,600 and 8,22,600, and 1 % of 6,30,200 = 48,323
    // Balance: 16,90,260 + 37,812 + 48,323 - 60,000 - 10,00,000
    [1690260, 37812, 48323, 716400],
  ],
  [
    'a trust that dug wells abroad without approval, and paid the rent of its founder’s son',
    '2024-09-30',
    {
      ...withoutIncome,
      Local_OtherDonation: 9000000,
      ScheduleAI_InterestIncome: 1000000,
      ReliefOfPoor_Revenue: 8000000,
      ApplicationOutSideIndiaNotObtained_Revenue: 1200000,
      ApplicationUnder1to9Above_Revenue: 360000,
      Schedule115BBI_DeemedIncSec1023COr131C: 360000,
      ...deducted([100000, 1000000]),
    },
    // Tax: 1,00,00,000 less 15 % and the 68,00,000 spent in India are 17,00,000, the rent of 3,60,000 among them;
    //   30 % are 5,10,000; with cess 5,30,400
    // 234B: 6 % of 4,30,400 = 25,824
    // 234C: 3 % of 64,500, 1,93,600 and 3,22,800, and 1 % of 4,30,400 = 21,731
    // Balance: 5,30,400 + 25,824 + 21,731 - 1,00,000
    [530400, 25824, 21731, 477960],
  ],
  [
    'a trust that put a corpus donation into shares and lent twenty lakh of others to a company',
    '2024-07-25',
    {
      ...withoutIncome,
      Local_CorpusFundDonationOther80G2b: 4000000,
      ScheduleAI_InterestIncome: 1000000,
      Educational_Revenue: 850000,
      ScheduleJ_A1Dtls: [
        row('ScheduleJ_A1Dtls', { ReceivedCorpus: 4000000, Investment_11_5_Other: 4000000 }),
      ],
      Schedule115BBI_DeemedIncSec1023COr131D: 6000000,
      ...deducted([100000, 1000000]),
    },
    // Tax: 30 % of 60,00,000 are 18,00,000; with 10 % surcharge 19,80,000. Of the interest 15 % are set apart, and
    //   the rest was spent; with cess 20,59,200
    // 234B: 4 % of 19,59,200 = 78,368
    // 234C: 3 % of 2,93,800, 8,81,600 and 14,69,400, and 1 % of 19,59,200 = 98,936
    // Balance: 20,59,200 + 78,368 + 98,936 - 1,00,000
    [2059200, 78368, 98936, 2136500],
  ],
  [
    'a club that sold land which it had improved twice, with a deposit in the name of its treasurer',
    '2024-07-25',
    {
      ...club,
      Incomes_gains: true,
      [LONG]: [
        {
          ...field('2023-08-18', 9000000, 1000000),
          ...dates('2010-05-10', '2023-08-18'),
          [`${LONG}_CostOfImprovementsDtls`]: [
            row(`${LONG}_CostOfImprovementsDtls`, { ImproveCost: 400000, ImproveDate: '2014-07-10' }),
            row(`${LONG}_CostOfImprovementsDtls`, { ImproveCost: 600000, ImproveDate: '2018-06-10' }),
          ],
        },
      ],
      IncOthThanOwnRaceHorse_InterestDeposits: 320000,
      ...deductedByBuyer(90000, 9000000),
      itr7_schedule_wizard_tdsFlg: true,
      TDSOthThanSalaryDtls: [
        row('TDSOthThanSalaryDtls', {
          TANOfDeductor: 'PNES12345B',
          TaxDeductedOwnHands: 30000,
          TaxClaimedOwnHands: 30000,
        }),
        row('TDSOthThanSalaryDtls', {
          PANofOtherPerson: 'AAAPK5678L',
          TANOfDeductor: 'PNES12345B',
          TaxDeductedTDS: 2000,
          TaxClaimedOwnHands: 2000,
        }),
      ],
      TCSSalaryDtls: [
        row('TCSSalaryDtls', {
          TANOfDeductor: 'PNEK54321C',
          BroughtFwdTCSAmt: 3000,
          TaxCollectedOwnHands: 12000,
          TaxClaimedOwnHands: 15000,
        }),
      ],
      TaxPayment: [paid('2023-09-14', '00128', 500000)],
    },
    // Tax: 10,00,000 × 348 / 167, 4,00,000 × 348 / 240 and 6,00,000 × 348 / 280 leave a gain of 55,90,454. 20 % of
    //   it and 3,500 on 3,20,000, with 10 % surcharge, are 12,33,750; with cess 12,83,100
    // 234B: 4 % of 6,46,100 = 25,844
    // 234C: 3 % of 1,71,900 and 3,59,500, and 1 % of 6,46,100 = 22,403. In June the gain was still to come, but its
    //   tax was not paid in full; by September 36 % were paid
    // Balance: 12,83,100 + 25,844 + 22,403 - 1,37,000 - 5,00,000
    [1283100, 25844, 22403, 694350],
  ],
  [
    'a welfare association with units of a business trust, and of a fund with a loss on houses',
    '2024-07-30',
    {
      ...club,
      Incomes_passThrough: true,
      Sec23FBB: [
        {
          SchedulePTIDtls_PTISection: '115UA',
          ...row('IncOthSrcOth', { CurrYrAmountOfInc: 800000, TDSAmount: 80000 }),
        },
        {
          SchedulePTIDtls_PTISection: '115UB',
          ...row('IncOthSrcOth', { CurrYrAmountOfInc: 1200000, TDSAmount: 120000 }),
          HousepropertyPTI_ShareOfCurrYrLoss: 200000,
        },
      ],
      IncOthThanOwnRaceHorse_InterestDeposits: 55000,
      ...deducted([80000, 800000], [120000, 1200000]),
      TaxPayment: [paid('2023-12-15', '00129', 50000)],
    },
    // Tax: 8,00,000, 12,00,000 and 55,000 less the loss of 2,00,000 are 18,55,000: 1,12,500 + 30 % of 8,55,000;
    //   with cess 3,83,760
    // 234B: 4 % of 1,33,700 = 5,348
    // 234C: 3 % of 27,500, 82,600 and 87,800, and 1 % of 1,33,700 = 7,274
    // Balance: 3,83,760 + 5,348 + 7,274 - 2,00,000 - 50,000
    [383760, 5348, 7274, 146380],
  ],
])('%s', (_who, day, answers, worked) => expectWorked(answers, day, worked));

/** Warnings that the user has confirmed as right: on an empty balance sheet, and on unpaid bills of last year. */
const RIGHT = ['TempEntityPDM2_Temp1', 'AmountPaidPY_Revenue'];
test('a gurdwara with a box in its dispensary and an ambulance on a loan, whose Form 10 names too little', () => {
  const gurdwara = {
    ...trust.answers,
    Local_GrantsReceivedFromCompanie: 1200000,
    Local_OtherDonation: 6710000,
    Foreign_CorpusFundDonationOther80G2b: 500000,
    Foreign_OtherThanCorpusFund: 1300000,
    Foreign_PurposeOfContribution: 'Dispensary and langar',
    // Anonymous donations in the box of the dispensary; those given in the prayer hall are exempt.
    AnonymousDonations_AggregateAnonymousDonations: 620000,
    ScheduleAI_RecptMainObj: null,
    ScheduleAI_RecptsIncidentalObj: 240000,
    ScheduleAI_Rent: 2160000,
    ScheduleAI_InterestIncome: 475200,
    ScheduleJ_A1Dtls: [
      row('ScheduleJ_A1Dtls', { CorpusDonation: '2', ReceivedCorpus: 500000, Investment_11_5: 500000 }),
    ],
    ScheduleJ_A2Dtls: [
      row('ScheduleJ_A2Dtls', {
        LoanBorrow: 1200000,
        AppliedPY: 1200000,
        Repayment: 210000,
        FinacialYr: '2023-24',
        RepaymentOfLoanOrBorrow: 210000,
      }),
    ],
    OtherThanCorpus_Revenue: 200000,
    Religious_Revenue: 2741000,
    ReliefOfPoor_Revenue: 3420000,
    ReliefOfPoor_Capital: 750000,
    Educational_Revenue: null,
    Educational_Capital: null,
    MedicalRelief_Revenue: 1524000,
    MedicalRelief_Capital: 1600000,
    AmountNotPaidPY_Revenue: 58000,
    TIDeductions_AmtFulfilledUs11_2: 800000,
    TIDeductions_IsForm10Furnished: 'Y',
    TIDeductions_DateOfFurnishingForm10: '2024-08-28',
    TIAdditions_AmtDsllwblUs111RWS40AIA: 90000,
    TIAdditions_AmtDsllwblUs111RWS40A3: 125000,
    ...deducted([48000, 480000], [48000, 480000], [41000, 410000]),
    TaxPayment: [],
  };
  // Tax: 30 % of 1,34,500 and of 1,71,095, with cess. Balance: 95,346 - 1,37,000
  // 6,20,000 less 5 % of 97,10,000 are 1,34,500. Of 1,19,50,700 all but 91,57,000, 17,92,605 and 8,00,000 is taxed: 2,01,095,
  // of which 30,000 were given away. These and disallowed payments of 2,15,000 stay below the slabs.
  expectWorked(gurdwara, '2024-10-20', [95346, 0, 0, -41650]);
  const isWarned = (answers: Answers) =>
    prepare({ ...gurdwara, ...answers }, stateOn('2024-10-20')).warnings.filter(
      (key) => !RIGHT.includes(key),
    );
  // The only warning asks for which purpose the box was, because no other answer tells that.
  expect(isWarned({})).toEqual(['AnonymousDonations_Temp_Di_Diii']);
  const [loan] = gurdwara.ScheduleJ_A2Dtls;
  const repaid = (Repayment: number | null) => ({
    ScheduleJ_A2Dtls: [{ ...loan, ...row('ScheduleJ_A2Dtls', { Repayment, FinacialYr: null }) }],
  });
  expect(isWarned(repaid(null))).toEqual(['ScheduleJ_A2Dtls_Repayment', 'AnonymousDonations_Temp_Di_Diii']);
});

test('a trust that finds interest of 10 lakh after its return saves no more than Form 10 had named', () => {
  const answers = {
    ...updated.answers,
    ScheduleAI_InterestIncome: 1000000,
    HeadOfInc_IncomeFromOS: 1000000,
    TIDeductions_AmtFulfilledUs11_2: 2400000,
    TIDeductions_IsForm10Furnished: 'Y',
    TIDeductions_DateOfFurnishingForm10: '2024-06-30',
    PartB_ATI_InForm10: 2400000,
    TaxPayment1: [
      row('TaxPayment1', { BSRCode: '0004329', DateDep: '2025-07-14', SrlNoOfChaln: '00412', Amt: 398650 }),
    ],
  };
  const { formData, errors } = prepare(answers, stateOn('2025-07-15'));
  // 85 % of it are taxed at 30 % and the cess: 2,65,200. Interest: 16 months on 2,66,100, and 10,239; 45,900 are paid back.
  expect(formData).toMatchObject({ PartB_TI_TotalIncome: 850000, PartB_ATI_NetPayable: 398650 });
  expect(errors).toEqual([]);
  const more = { ...answers, TIDeductions_AmtFulfilledUs11_2: 3250000 };
  expect(prepare(more, stateOn('2025-07-15')).errors).toEqual(['TIDeductions_AmtFulfilledUs11_2']);
});

test('engineers with a guest house and a journal file late, and update their return for a dividend', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // 3,90,000 of advertisements and 1,36,000 of the guest house, 2,28,400 of interest and 1,45,000 of dividends
  const answers = {
    ...body,
    IncomeTaxSec: '12',
    FilingStatus_SecExemptionClaimed: '23A',
    ScheduleIE_II_TotRcptVoluntaryContr: 2336000,
    ScheduleIE_II_AppIncTwrdsObjInstn: 1540000,
    ...taxable('BP', 'OS'),
    ...trades,
    BusinessIncOthThanSpec_ProfBfrTaxPL: 526000,
    IncOthThanOwnRaceHorse_InterestDeposits: 228400,
    IncOthThanOwnRaceHorse_DividendOthThan22e: 145000,
    DividendIncUs115BBDA_Up16Of12To15Of3: 145000,
    ...deducted([13200, 145000], [8000, 400000]),
  };
  const late = prepare(answers, stateOn('2024-10-30')).formData;
  // 96,075 less 21,200, interest of 2,244, 5,236 and 3,775, and the fee of 5,000
  expect(late).toMatchObject({ PartB_TI2_GrossTotalIncome: 899400, TaxPaid_BalTaxPayable: 91130 });

  const { formData, errors } = prepare(
    {
      ...answers,
      IncomeTaxSec: '21',
      PreviouslyFiledForThisAY: 'Y',
      PreviouslyFiledForThisAY_139_8A: '2',
      Applicable_139_8A_ITRForm: 'ITR7',
      Applicable_139_8A_AcknowledgementNo: '123456789301024',
      Applicable_139_8A_OrigRetFiledDate: '2024-10-30',
      LaidOutIn_139_8A: 'Y',
      UpdatingInc: [row('UpdatingInc', { ReasonsForUpdatingIncome: '2' })],
      UnabsorbedDepreciation: 'N',
      HeadOfInc_IncomeFromOS: 40000,
      PartB_ATI_LatestTotInc: 899400,
      PartB_ATI_LastAmtPayable: 0,
      PartB_ATI_Refund: 0,
      PartB_ATI_TotRefund: 0,
      IncOthThanOwnRaceHorse_DividendOthThan22e: 185000,
      DividendIncUs115BBDA_Up16Of12To15Of3: 185000,
      TaxPayment: [paid('2024-10-30', '04521', 91130)],
      TaxPayment1: [
        row('TaxPayment1', { BSRCode: '0004329', DateDep: '2025-06-15', SrlNoOfChaln: '00777', Amt: 12790 }),
      ],
    },
    stateOn('2025-06-15'),
  );
  // 8,320 of tax, 249, 1,245 and 419 of interest, and a quarter of it all
  expect(formData).toMatchObject({ PartB_ATI_AmtPayable: 10230, PartB_ATI_NetPayable: 12790 });
  expect(errors).toEqual([]);
});

const later: [string, number] = ['2025-12-15', 1300000];
/**
 * The first return was paid with its interest and fee. The updated return adds interest on deposits: the working names the tax that
 * it adds, then the interest under sections 234A, 234B and 234C, then the sum, on which 25 % of additional tax are due.
 */
test.each<[string, from: [string, number], paid: Answers[], to: [string, number], Answers, payable: number]>([
  // 93,600 + 2 months of delay 1,872 + 21 months 19,656 + 10,629 - 5,904 = 1,19,850, and 25 % of it
  [
    'filed late',
    ['2024-09-10', 1000000],
    [paid('2024-09-10', '00005', 137260)],
    ['2025-12-15', 1300000],
    {},
    149810,
  ],
  // 2,49,600 + 21 months until the challan 52,416 + 15,307 - 2,704 = 3,14,620, and 25 % of it
  [
    'after a part was paid in advance, and the month after the tax was paid',
    ['2024-07-20', 1000000],
    [
      paid('2023-09-10', '00001', 40000),
      paid('2024-03-10', '00002', 40000),
      paid('2024-07-20', '00005', 41180),
    ],
    ['2026-01-20', 1800000],
    { TaxPayment1: [row('TaxPayment1', { DateDep: '2025-12-29', Amt: 393280 })] },
    393280,
  ],
  // 18,720 + 24 months 4,488 + 7,475 - 6,532 = 24,150, and 25 % of it
  [
    'after tax was deducted',
    ['2024-06-30', 1200000],
    [paid('2024-06-30', '00005', 139810)],
    ['2026-03-10', 1260000],
    deducted([50000, 500000]),
    30190,
  ],
  // The first return: 1,17,000 + 8 months 9,360 + 5,904. Added: 93,600 + 21 months 19,656 + 4,725 = 1,17,980, and 25 % of it
  ['paid in November', ['2024-07-20', 1000000], [paid('2024-11-05', '00005', 132260)], later, {}, 147480],
  // Refunded: 1,30,000 - 1,17,000 - the fee of 5,000. Added: 93,600 + 21 months 19,656, and on the 80,600 that TDS leaves unpaid
  // 2 months of delay 1,612 + 4,064 = 1,18,930, and 25 % of it
  [
    'filed late, with a refund of what was deducted',
    ['2024-09-10', 1000000],
    [],
    later,
    { ...deducted([130000, 1300000]), PartB_ATI_Refund: 8000, PartB_ATI_TotRefund: 8000 },
    148660,
  ],
  // The first return: 90 % of its tax are 1,05,362.10, so interest of 468 fell due, and 4 rupees of the balance were rounded away.
  // Added: 93,531 + 21 months 19,635 + 2,627 - 117 and the 4 rupees = 1,15,680, and 25 % of it
  [
    'after advance tax of just below 90 %',
    ['2024-07-20', 1000220],
    [paid('2023-06-15', '00001', 105360), paid('2024-07-20', '00005', 12290)],
    later,
    {},
    144600,
  ],
  // 2,10,600 + 2 months of delay 4,212 + 21 months 44,226 + 10,629 = 2,69,670, and 25 % of it. The fee of 5,000 comes on top.
  ['late, but with too little income for a fee', ['2024-09-10', 240000], [], later, {}, 342090],
])('an updated return, its first one %s', (_, [filed, before], TaxPayment, [day, income], more, payable) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const answers = {
    ...added.answers,
    TaxPayment1: [],
    Applicable_139_8A_OrigRetFiledDate: filed,
    PartB_ATI_LatestTotInc: before,
    IncOthThanOwnRaceHorse_InterestDeposits: income,
    TaxPayment,
    ...more,
  };
  expect(prepare(answers, stateOn(day)).formData.PartB_ATI_NetPayable).toBe(payable);
});

test('cash payments of earlier years that only Part B3 names are disallowed in full', () => {
  // The 3,00,00,000 of lost-exemption-dividends.ts, and the 70,000
  const answers = { ...lost.answers, ExpToBeDisallowed_AmtDisallowableUSExp_3A: 70000 };
  const { formData, errors } = prepare(answers, stateOn(lost.today));
  expect([formData.PartB_TI3_TotIncome, errors]).toEqual([30070000, []]);
});
