/*
 * Checks that income entered in many schedules arrives in the table of special rates under the
 * right code, with the right amount and tax. One large return holds an income for each code, and
 * nearly every expected row can be recognised by its amount alone, so an income that lands under a
 * wrong code shows up. Two smaller tests cover income passed on by a business trust, which must
 * not be counted twice, and the text proposed for treaty income.
 */
import { expect, test, vi } from 'vitest';
import { TREATY_ITEMS } from '../form/options/other-sources';
import { SPECIAL_RATES } from '../form/options/special-rates';
import investor from './foreign-investor';
import { prepare, stateOn } from './prepare';
import { row, type Answers } from './scenario';

vi.spyOn(console, 'log').mockImplementation(() => {});

/** Income from other sources in the order of the schedule, with its rate in per cent (sections 115A to 115BBA). */
const SOURCES: [code: string, rate: number][] = [
  ['5A1ai', 20],
  ['5A1aA', 10],
  ['5A1aii', 20],
  ['5A1aiia', 5],
  ['5A1aiiaa', 5],
  ['5A1aiiaaP', 4],
  ['5A1aiiab', 5],
  ['5A1aiiac', 5],
  ['5A1aiii', 20],
  ['5A1bA', 20],
  ['FA', 50],
  ['5AB1a', 10],
  ['5AC1ab', 10],
  ['5AC1abD', 10],
  ['5AD1i', 20],
  ['5AD1iDiv', 20],
  ['5AD1ip', 5],
  ['5BBA', 20],
];
/** The user's own amount for each source, and the amount that a fund passes through; all amounts differ. */
const own = (i: number) => 1000 * (i + 1);
/**
 * With 18 sources the own amounts run from 1,000 to 18,000 and these from 1,01,000 to 1,18,000.
 * The two ranges don't meet, so a mix-up of own and passed-through income would be seen.
 */
const passedThrough = (i: number) => 100_000 + own(i);

/**
 * No cost is given, so the whole price becomes the gain: shares sold for 2,01,000 under 1A appear
 * with 2,01,000 in the table of rates.
 */
const shares = (SectionCode: string, FullConsideration: number) =>
  row('EquityMFonSTT', { SectionCode, FullConsideration });
/**
 * The kind decides the code in the result: US leads to 21ciii, URS to 5AB1b, GDR to 5AC1c and FII
 * to 5ADiii.
 */
const unlisted = (Kind: string, FullValueConsdOthThanUnqshr: number) =>
  row('NRIOnSec112and115Dtls', { Kind, FullValueConsdOthThanUnqshr });
/**
 * The same asset is taxed at 30 % under either head, but BP and CG have rows of their own, so both
 * are needed.
 */
const token = (HeadOfIncome: string, Consideration: number) =>
  row('ScheduleVDADtls', { HeadOfIncome, DateOfTransfer: '2023-05-02', Consideration });
/**
 * Shared by the short-term and the long-term row. Each of them claims the whole gain entered
 * beside it, 2,10,000 and 2,20,000, so nothing of these gains is left at the ordinary rates.
 */
const treaty = { RateAsPerTreaty: 7.5, CountryCodeExcludingIndia: '49', TaxRescertifiedFlag: 'Y' };

/** A return with income at every special rate. */
const everySpecialIncome: Answers = {
  ...investor.answers,
  FilingStatus_SecExemptionClaimed: '23CIIIAD',
  Incomes_other: true,
  Incomes_passThrough: true,
  itr7_schedule_wizard_VDAFlg: true,
  itr7_schedule_wizard_vcFlg: true,

  EquityMFonSTT: [shares('1A', 201000), shares('5ADiiP', 202000)],
  NRISecur115AD_FullValueConsdOthThanUnqshr: 203000,
  NRISecur115AD_AquisitCost: null,
  NRISecur115AD_LossSec94of7Or94of8: null,
  Proviso112Applicabledtls_FullConsideration: 204000,
  NRIOnSec112and115Dtls: [
    unlisted('US', 205000),
    unlisted('URS', 206000),
    unlisted('GDR', 207000),
    unlisted('FII', 208000),
  ],
  Schedule112ADtls: [row('Schedule112ADtls', { ShareOnOrBefore: 'N', TotSaleValue_1: 60000 })],
  ProvisoSec115ADDtls: [],
  ProvisoSec115AD_BalanceCG: 70000,
  SaleofBondsDebntr_FullConsideration: 209000,

  NRIProvisoSec48_StcgSttPaid: 210000,
  ShortTermCapGain_NRIDTAADtls: [
    row('ShortTermCapGain_NRIDTAADtls', { ...treaty, ItemNoincl: 'A4a', DTAAamt: 210000 }),
  ],
  NRIProvisoSec48_BalanceCG: 220000,
  LongTermCapGain_NRIDTAADtls: [
    row('LongTermCapGain_NRIDTAADtls', { ...treaty, ItemNoincl: 'B6c', DTAAamt: 220000 }),
  ],

  Sec23FBB: [
    {
      ShortTermCG111A_CurrYrAmountOfInc: 211000,
      ShortTermCGOth_CurrYrAmountOfInc: 212000,
      LongTermCG112A_CurrYrAmountOfInc: 213000,
      LongTermCGOth_CurrYrAmountOfInc: 214000 + 215000,
    },
  ],
  ShortTermCapGain_PassThrIncNatureSTCG30Per: 212000,
  LongTermCapGain_PassThrIncNatureLTCG10Per: 214000,

  IncOthThanOwnRaceHorse_WinningsLottery: 216000 + 230000,
  NRIDTAADtlsSchOS: [
    {
      TaxRescertifiedFlag: 'Y',
      ...row('NRIDTAADtlsSchOS', { ItemNoincl: '2ai', DTAAamt: 230000, RateAsPerTreaty: 7.5 }),
    },
  ],
  IncFrmLottery_Upto15Of6: 216000,
  IncOthThanOwnRaceHorse_WinningsOnlineGames: 217000,
  IncFrmOnGames_Upto15Of6: 217000,
  IncOthThanOwnRaceHorse_Expenditure69C: 218000,
  OthersGrossDtls: SOURCES.map(([SourceDescription], i) =>
    row('OthersGrossDtls', { SourceDescription, SourceAmount: own(i) }),
  ),
  PTIOthersGrossDtls: SOURCES.map(([code], i) =>
    row('PTIOthersGrossDtls', { SourceDescription: `PTI_${code}`, SourceAmount: passedThrough(i) }),
  ),
  AnonymousDonations_AggregateAnonymousDonations: 319000,
  ScheduleVDADtls: [token('BP', 221000), token('CG', 222000)],
};

test('every income at a special rate comes from its own schedule, and is taxed at the rate of its section', () => {
  // One computation serves both comparisons below. The first finds missing or misplaced codes, the
  // second wrong amounts.
  const { formData } = prepare(everySpecialIncome, stateOn(investor.today));
  const rows = formData.SplCodeRateTax as Answers[];
  // A code that is missing here has no rate in law/year.ts, no place in si-sources.ts or no answer above.
  expect(rows.map((row) => row.SplCodeRateTax_SectionCode)).toEqual(
    SPECIAL_RATES.options.map(([code]) => code),
  );
  const columns = ['SectionCode', 'SplRateInc', 'SplRateIncTax'];
  // Some amounts differ from what was entered. Of the 1,00,000 free of tax, 2A uses 60,000 and
  // 5ADiiiP the other 40,000, so 30,000 are taxed at 10 %, or 3,000. Of the anonymous donations of
  // 3,19,000 only 2,19,000 are taxed. The treaty takes 2,30,000 out of the 4,46,000 of winnings,
  // which leaves 2,16,000 for 5BB.
  expect(rows.map((row) => columns.map((name) => row[`SplCodeRateTax_${name}`]))).toEqual([
    ['1A', 201000, 30150],
    ['5ADiiP', 202000, 30300],
    ['5ADii', 203000, 60900],
    ['22', 204000, 20400],
    ['21ciii', 205000, 20500],
    ['5AB1b', 206000, 20600],
    ['5AC1c', 207000, 20700],
    ['5ADiii', 208000, 20800],
    // 1,00,000 are free of tax, from these gains and those passed through together.
    ['2A', 60000, 0],
    ['5ADiiiP', 70000, 3000],
    ['21', 209000, 41800],
    // Taxed at the treaty rate of 7.5 %.
    ['DTAA_STCG', 210000, 15750],
    ['DTAA_LTCG', 220000, 16500],
    ['5BB', 216000, 64800],
    ['5BBJ', 217000, 65100],
    ['DTAA_OS', 230000, 17250],
    ['PTI_STCG15P', 211000, 31650],
    ['PTI_STCG30P', 212000, 63600],
    ['PTI_LTCG10P112A', 213000, 21300],
    ['PTI_LTCG10P', 214000, 21400],
    ['PTI_LTCG20P', 215000, 43000],
    ['5BBE', 218000, 130800],
    ...SOURCES.map(([code, rate], i) => [code, own(i), (own(i) * rate) / 100]),
    ['5BBC', 219000, 65700],
    ['5BBH_BP', 221000, 66300],
    ['5BBH_CG', 222000, 66600],
    ...SOURCES.map(([code, rate], i) => [`PTI_${code}`, passedThrough(i), (passedThrough(i) * rate) / 100]),
  ]);
});

test.each([
  [0, 3000000],
  [2000000, 3000000],
  // The remaining income from the business trust is rent and the like.
  [2500000, 3500000],
])(
  'of the %i that a business trust passed on only the interest in line 2c leaves line 1b iv: %i',
  (ofTrust, left) => {
    // The section tells the two payers apart. Only what comes under 115UA may be reduced by the
    // interest, so the 30,00,000 under 115UB stay whole in each case.
    const passedOn = (PTISection: string, amount: number) => ({
      SchedulePTIDtls_PTISection: PTISection,
      IncOthSrcOth_CurrYrAmountOfInc: amount,
    });
    const { formData } = prepare(
      {
        ...investor.answers,
        FilingStatus_SecExemptionClaimed: 'NONE',
        Incomes_passThrough: true,
        Sec23FBB: [passedOn('115UB', 3000000), passedOn('115UA', ofTrust)],
        OthersGrossDtls: [row('OthersGrossDtls', { SourceDescription: '5A1aiiac', SourceAmount: 2000000 })],
        PTIOthersGrossDtls: [],
      },
      stateOn(investor.today),
    );
    expect(formData.IncOthThanOwnRaceHorse_PassThroughIncome).toBe(left);
  },
);

test('what is proposed as the nature of treaty income begins behind the number of its line', () => {
  // All treaty items go into one return, one row each, and only the item is given, so that the
  // nature has to come from the program.
  const NRIDTAADtlsSchOS = TREATY_ITEMS.options.map(([ItemNoincl]) =>
    row('NRIDTAADtlsSchOS', { ItemNoincl }),
  );
  const { formData } = prepare({ ...investor.answers, NRIDTAADtlsSchOS }, stateOn(investor.today));
  // A capital followed by a small letter shows that the text starts with a word. Had the number of
  // the line, such as 2ai, been left in front, the pattern would fail.
  for (const { NRIDTAADtlsSchOS_NatureOfIncome: nature } of formData.NRIDTAADtlsSchOS as Answers[])
    expect(nature).toMatch(/^[A-Z][a-z]/);
});
