/*
 * Checks how answers tick schedules and heads of income, which warnings and errors follow, and
 * what stays when an answer changes. Nearly all tests go one way: a few answers and a state for a
 * day are given to prepare(), and its form data, errors, warnings or JSON are compared. Many
 * prepare twice, with the second call changing one answer or starting from the form data of the
 * first, so that the difference shows the rule. The tables often hold pairs on both sides of a
 * limit, one rupee or one day apart.
 */
import { expect, test } from 'vitest';
import { moveUnaskedAnswers } from '../engine/not-asked';
import { recompute } from '../engine/rules/computing';
import { rulesOf } from '../engine/rules/state';
import cancelled from './cancelled-registration';
import { deposit } from './converted-trust';
import accumulated from './corpus-and-loans';
import dissolved from './dissolved-trust';
import investor from './foreign-investor';
import { prepare, stateOn } from './prepare';
import association from './professional-association';
import { paid, row } from './scenario';
import tradeUnion from './trade-union';
import university from './university';

/**
 * The day for tests in which time plays no part: before the end of July, so that no return is
 * late. Tests about deadlines make their own state.
 */
const state = stateOn('2024-07-01');
/**
 * Makes the key of a schedule's tick: tick('fa') is itr7_schedule_wizard_faFlg. Heads of income
 * have keys of another form, such as Incomes_house.
 */
const tick = (name: string) => `itr7_schedule_wizard_${name}Flg`;

test.each<[string, Record<string, unknown>, Record<string, unknown>]>([
  ['what every return needs is ticked', {}, { vc: true, tds: true, fa: undefined }],
  ['a question ticks a schedule', { schFA_flg: 'Y' }, { fa: true }],
  ['or leaves it out', { schVC_flg: 'N', schTDS_flg: 'N' }, { vc: undefined, tds: undefined }],
  [
    'but not what the exemption needs',
    { FilingStatus_SecExemptionClaimed: '11', schAI_flg: 'N', schA_flg: 'N', schR_flg: 'N' },
    { ai: true, A: true, r: true },
  ],
  ['unless the user has decided himself', { schFA_flg: 'Y', [tick('fa')]: false }, { fa: false }],
  [
    'nobody leaves out what works out the income of the heads',
    { Incomes_house: true, [tick('cyla')]: false, [tick('si')]: false },
    { cyla: true, si: true },
  ],
  [
    'a party gets no schedule of a trust',
    { FilingStatus_SecExemptionClaimed: '13A', schBBI_flg: 'Y', schA_flg: 'Y' },
    { bbi: undefined, A: undefined },
  ],
])('%s', (_what, answers, ticks) => {
  const { formData } = prepare(answers, state);
  // A tick that isn't set may be null or missing; both count as undefined here. False is
  // different: it is the user's own decision.
  for (const [name, ticked] of Object.entries(ticks)) expect(formData[tick(name)] ?? undefined).toBe(ticked);
});

test('who gives up the exemption is told that income still stands in Schedule AI', () => {
  // Gives two facts: whether Schedule AI is ticked, and whether the section claimed bears a
  // warning. Amounts in Schedule AI bring both, while the question alone, with nothing entered,
  // brings neither.
  const told = (answers: Record<string, unknown>) => {
    const { formData, warnings } = prepare({ FilingStatus_SecExemptionClaimed: 'NONE', ...answers }, state);
    return [formData[tick('ai')] ?? false, warnings.includes('FilingStatus_SecExemptionClaimed')];
  };
  expect(told({ ScheduleAI_Rent: 900000 })).toEqual([true, true]);
  expect(told({ ScheduleAI_InterestIncome: 900000 })).toEqual([true, true]);
  expect(told({ schAI_flg: 'Y' })).toEqual([false, false]);
});

test.each([
  ['13A', true],
  ['23AAA', true],
  ['23CVI', false],
])(
  'a trust with rent that claims section %s instead is told that this no longer counts: %s',
  (section, isTold) => {
    // The return is first prepared as that of a trust, and its form data then gets the other
    // section. The rent is thus already in Schedule AI when the claim changes.
    const { formData } = prepare({ FilingStatus_SecExemptionClaimed: '11', ScheduleAI_Rent: 900000 }, state);
    const { warnings } = prepare({ ...formData, FilingStatus_SecExemptionClaimed: section }, state);
    expect(warnings.includes('FilingStatus_SecExemptionClaimed')).toBe(isTold);
  },
);

/**
 * Gross receipts of one rupee above five crore, for the cases of a school that is no longer small.
 */
const tooLarge = { ScheduleIEIVDtls: [row('ScheduleIEIVDtls', { GrossAnnualReceipts: 50000001 })] };

test.each([
  ['13A', { schAI_flg: 'Y', schCG_flg: 'Y' }, ['gains', 'house', 'other']],
  // This income is exempt as income from property and other sources, whatever Schedule IE-2 says.
  ['24', { schAI_flg: 'Y', schCG_flg: 'Y', HPIncome: 'Y', Prefilled_RefundInterest: 700 }, ['gains']],
  ['23A', { schAI_flg: 'Y', schCG_flg: 'Y', CGIncome: 'Y' }, ['house', 'other']],
  // Interest on a refund is no income from investments.
  ['23A', { Prefilled_RefundInterest: 700 }, []],
  ['46', { schAI_flg: 'Y' }, ['house', 'other']],
  // The society has income in addition to that of its school.
  ['23CIIIAB', { schAI_flg: 'Y', schCG_flg: 'Y' }, ['gains', 'house', 'other']],
  ['23CIIIAE', { schAI_flg: 'Y', schCG_flg: 'N' }, ['house', 'other']],
  ['23CIIIAD', { schAI_flg: 'N', schVC_flg: 'Y', Prefilled_RefundInterest: 700 }, []],
  ['23CIIIAD', { schAI_flg: 'Y', ...tooLarge }, ['house', 'other']],
  ['26AAB', { schOA_flg: 'Y', schVDA_flg: 'Y' }, []],
  ['20', { schOA_flg: 'Y' }, ['business']],
  ['23B', { schOA_flg: 'Y', schAI_flg: 'Y' }, ['business', 'house', 'other']],
  ['11', { schAI_flg: 'Y', schOA_flg: 'Y' }, ['business']],
  // Hiring out a bus is not a part of running the school.
  ['23CIIIAD', { schAI_flg: 'N', schOA_flg: 'Y' }, ['business']],
])('who is exempt under section %s and answers %o gets the heads %j', (section, answers, heads) => {
  const { formData } = prepare({ FilingStatus_SecExemptionClaimed: section, ...answers }, state);
  // All ticked heads are collected, so one too many fails as well as one missing. The found heads
  // are sorted but the expected ones aren't, so the table must list them in alphabetical order.
  const ticked = Object.keys(formData).filter((key) => key.startsWith('Incomes_') && formData[key]);
  expect(ticked.sort()).toEqual(heads.map((head) => `Incomes_${head}`));
});

const profit = { BusinessIncOthThanSpec_ProfBfrTaxPL: 2000000 };
const interest = { IncOthThanOwnRaceHorse_InterestDeposits: 900000 };
/**
 * The sale price is the cost of 2,00,000 plus the gain, so the default gives 3,50,000 and a gain
 * of 1,50,000. The head decides whether it counts as a capital gain or as business income.
 */
const tokens = (HeadOfIncome: string, gain = 150000) => ({
  ScheduleVDADtls: [
    row('ScheduleVDADtls', { HeadOfIncome, Consideration: 200000 + gain, CostOfAcquisition: 200000 }),
  ],
});
/**
 * Three kinds of passed-through income with different amounts, 9,00,000 in all, so that a sum
 * shows which kinds were taxed.
 */
const passedThrough = {
  Incomes_passThrough: true,
  Sec23FBB: [
    {
      HousepropertyPTI_CurrYrAmountOfInc: 500000,
      LongTermCG112A_CurrYrAmountOfInc: 300000,
      IncOthSrcDiv115O_CurrYrAmountOfInc: 100000,
    },
  ],
};

// The third entry is the tick that the warning should name. Where it is missing, the income is
// rightly taxed, and no such warning may appear.
test.each<[section: string, answers: Record<string, unknown>, tick?: string]>([
  ['26AAB', profit, 'Incomes_business'],
  ['25', { SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 900000 }, 'Incomes_gains'],
  ['44', interest, 'Incomes_other'],
  ['23A', { SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 900000 }, 'Incomes_gains'],
  ['24', interest, 'Incomes_other'],
  ['23AA', tokens('CG'), tick('VDA')],
  ['20', interest, 'Incomes_other'],
  ['20', tokens('CG'), tick('VDA')],
  // These kinds of income are not exempt.
  ['20', profit],
  ['20', tokens('BP')],
  ['21', profit],
  ['23B', profit],
  ['23CIIIAD', { ...interest, ...tooLarge }],
  // The interest belongs to the society, not to the school.
  ['23CIIIAD', interest],
  ['23B', interest],
  ['42', interest],
  ['46', profit],
])('who is exempt under section %s and taxed on %o is led to the tick %s', (section, answers, tick) => {
  // Gives whether any income is taxed, followed by the ticks that are warned about. With no amount
  // in the result, the expectations don't depend on rates.
  const told = (more: Record<string, unknown>) => {
    const { formData, warnings } = prepare(
      { FilingStatus_SecExemptionClaimed: section, ...answers, ...more },
      state,
    );
    // Inside this test tick is the expected key and hides the helper of that name, so the tick of
    // the token schedule is recognised by its ending.
    const ticks = warnings.filter((key) => key.startsWith('Incomes_') || key.endsWith('VDAFlg'));
    return [Number(formData.PartB_TI2_GrossTotalIncome) > 0, ...ticks];
  };
  expect(told({})).toEqual(tick ? [true, tick] : [true]);
  // Following the warning must help: without the tick nothing is taxed, and no further tick is
  // warned about.
  if (tick) expect(told({ [tick]: false })).toEqual([false]);
});

test.each([
  ['Incomes_gains', tokens('CG')],
  ['Incomes_other', { Prefilled_RefundInterest: 900000 }],
  [tick('oa'), { Incomes_business: true }],
  [tick('td115'), { schTD_flg: 'Y' }],
  [tick('td115'), { Agreement_IsNothingLeft: true, Agreement_IsTaxedAtEnd: 'Y' }],
  ['Incomes_foreign', { ClaimUS9090A91Flg: 'Y' }],
])('%s is ticked for %o, and missed once it is unticked', (flag, answers) => {
  // The flag is given last, so false overrides what the answers would tick. Errors and warnings
  // are joined, because the flags differ in which of the two they bring.
  const told = (more: Record<string, unknown>) => {
    const given = { FilingStatus_SecExemptionClaimed: 'NONE', ...answers, ...more };
    const { formData, errors, warnings } = prepare(given, state);
    return [!!formData[flag], [...errors, ...warnings].includes(flag)];
  };
  expect([told({}), told({ [flag]: false })]).toEqual([
    [true, false],
    [false, true],
  ]);
});

/** Income for each head whose schedule the answers tick. */
const rent = { PropertyDetails: [row('PropertyDetails', { ifLetOut: 'Y', AnnualLetableValue: 1000000 })] };
/**
 * No cost is entered, so the whole price of 10,00,000 is the gain.
 */
const building = { SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 1000000 };
const deposits = { IncOthThanOwnRaceHorse_InterestDeposits: 1000000 };

// The amounts due follow from the slabs and 4 % cess. Deposits of 10,00,000 bear 1,12,500, with
// cess 1,17,000. The profit of 20,00,000 bears 1,12,500 + 3,00,000 = 4,12,500, with cess 4,29,000;
// the trade union's rent adds nothing to it. Tokens bear a flat 30 %: 4,50,000 on 15,00,000, with
// cess 4,68,000.
test.each<[who: string, section: string, questions: object, has: Record<string, object>, due: number]>([
  ['a municipality with tokens', '20', { schVDA_flg: 'Y' }, { VDA: tokens('BP', 1500000) }, 468000],
  ['an association that sells a building', '23A', { schCG_flg: 'Y', CGIncome: 'Y' }, { gains: building }, 0],
  [
    'a trade union with rent and a business',
    '24',
    { schAI_flg: 'Y', schOA_flg: 'Y', HPIncome: 'Y', BPIncome: 'Y' },
    { house: rent, business: profit },
    429000,
  ],
  ['a khadi institution that sells mill cloth', '23B', { schOA_flg: 'Y' }, { business: profit }, 429000],
  ['a khadi institution with interest', '23B', { schAI_flg: 'Y' }, { other: deposits }, 117000],
  ['a school with too many pupils', '23CIIIAD', { schAI_flg: 'Y', ...tooLarge }, { other: deposits }, 117000],
  [
    'a society with deposits beside its small school',
    '23CIIIAD',
    { schAI_flg: 'Y' },
    { other: deposits },
    117000,
  ],
  ['the small school alone', '23CIIIAD', { schAI_flg: 'N' }, { other: deposits }, 0],
])('%s owes what section 10 leaves to be taxed', (_who, section, questions, has, due) => {
  // Holds just the status and the questions at first. Income is added after the first preparation
  // has shown which schedules they tick.
  const answers = {
    FilingStatus_SecExemptionClaimed: section,
    ...(section === '20'
      ? { OrgFirmInfo_StatusOrCompanyType: '4' }
      : { OrgFirmInfo_StatusOrCompanyType: '5', OrgFirmInfo_SubStatus: '5i' }),
    ...questions,
  };
  const { formData } = prepare(answers, state);
  // A name in the table is either a head of income or a schedule, such as VDA, so both forms of
  // the key are tried.
  const isTicked = (name: string) => formData[`Incomes_${name}`] || formData[tick(name)];
  // Income is entered only where the user would find its schedule. The deposits beside the small
  // school are left out when schAI_flg is N, and the tax is then 0.
  const entered = Object.entries(has).flatMap(([name, entries]) => (isTicked(name) ? [entries] : []));
  const filled = prepare(Object.assign({}, answers, ...entered), state).formData;
  expect(filled.ComputationOfTaxLiability_GrossTaxLiability).toBe(due);
});

const business = { Incomes_business: true, BusinessIncOthThanSpec_ProfBfrTaxPL: 2000000 };
/**
 * Interest of 2,00,000 on a house that isn't let is a loss of that amount. Set against the profit
 * of 20,00,000 it leaves 18,00,000, on which the tax is 1,12,500 + 2,40,000 = 3,52,500, with cess
 * 3,66,600.
 */
const emptyHouse = {
  Incomes_house: true,
  PropertyDetails: [row('PropertyDetails', { ifLetOut: 'N', IntOnBorwCap: 200000 })],
};

// In each case a schedule is called for by an answer but still has no amount. The prize of
// 10,00,000 bears 30 % and cess, 3,12,000. Of the trust's 1,000, 150 may be set apart freely; 30 %
// of the other 850 is 255, with cess 265.
test.each<[who: string, section: string, answers: object, told: string, entries: object, due: number]>([
  [
    'a commodity fund that won a prize',
    '23EC',
    { schSI_flg: 'Y' },
    'Unentered_SpecialRates',
    { Incomes_other: true, IncOthThanOwnRaceHorse_WinningsLottery: 1000000 },
    312000,
  ],
  [
    'a khadi institution with a loan on its empty house',
    '23B',
    { schCYLA_flg: 'Y', ...business },
    'Unentered_Loss',
    emptyHouse,
    366600,
  ],
  [
    'a trade union that sold a plot',
    '24',
    { schCG_flg: 'Y', CGIncome: 'Y' },
    'Unentered_Gains',
    building,
    117000,
  ],
  [
    'a trust that named the building it sold',
    '11',
    { CG_PropertyDetails: [row('CG_PropertyDetails', { Description: 'Old hall' })] },
    'ScheduleAI_NetConsdrnTrnsfrCapAsst',
    { ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000 },
    // 30 % of the amount in excess of what may be set apart freely, with cess.
    265,
  ],
])('%s is told of what is not entered yet', (_who, section, answers, told, entries, due) => {
  // Prepares the same return with or without the entries, so that they alone explain why the
  // warning ends.
  const filled = (more: object) =>
    prepare(
      {
        OrgFirmInfo_StatusOrCompanyType: '5',
        OrgFirmInfo_SubStatus: '5i',
        FilingStatus_SecExemptionClaimed: section,
        ...answers,
        ...more,
      },
      state,
    );
  expect(filled({}).warnings).toContain(told);
  const { formData, warnings } = filled(entries);
  expect(warnings).not.toContain(told);
  // A return without taxable income may have no figure at all, which counts as 0.
  expect(formData.ComputationOfTaxLiability_GrossTaxLiability ?? 0).toBe(due);
});

test.each([
  ['11', '18001', true],
  ['23CIIIAE', '18001', true],
  // A shop has its income under the head of business.
  ['11', '09028', false],
])(
  'who claims section %s after entering business %s under its head hears that it is taxed there: %s',
  (section, Code, isTold) => {
    // The profit and the code of the business stand under the head of business, as if they had
    // been entered before the exemption was claimed.
    const entered = {
      ...profit,
      IncUnHeadBPFlag: 'Y',
      NatureOfBusiness: [row('NatureOfBusiness', { Code })],
    };
    const { formData, warnings } = prepare({ ...entered, FilingStatus_SecExemptionClaimed: section }, state);
    // The head stays ticked in all three cases, also where no warning appears, so the profit isn't
    // dropped without notice.
    expect(formData.Incomes_business).toBe(true);
    expect(warnings.includes('Incomes_business')).toBe(isTold);
  },
);

test('a trust whose only business stands in Schedule AI has an end to Schedule BP', () => {
  const ticked = { FilingStatus_SecExemptionClaimed: '11', Incomes_business: true };
  // The two fields that are asked for while the head of business is ticked and empty.
  const asked = ['IncUnHeadBPFlag', 'BusinessIncOthThanSpec_ProfBfrTaxPL'];
  expect(prepare(ticked, state).errors).toEqual(expect.arrayContaining(asked));
  // A typed 0 is an answer, unlike an empty field. With N and 0 the user can finish the schedule
  // although this business has no income there.
  const { errors } = prepare(
    { ...ticked, IncUnHeadBPFlag: 'N', BusinessIncOthThanSpec_ProfBfrTaxPL: 0 },
    state,
  );
  expect(errors.filter((field) => asked.includes(field))).toEqual([]);
});

test('a loss of an exempt head lowers no tax without a word', () => {
  // Interest of 1,50,000 on a house that isn't let gives a loss. Section 24 exempts this head, so
  // the loss beside a taxed profit has to be pointed out.
  const loss = { PropertyDetails: [row('PropertyDetails', { ifLetOut: 'N', IntOnBorwCap: 150000 })] };
  const { warnings } = prepare({ FilingStatus_SecExemptionClaimed: '24', ...profit, ...loss }, state);
  expect(warnings).toContain('Incomes_house');
});

// Interest of 9,00,000 is entered as income from other sources. What is taken out of the profit
// beyond that must be explained by contributions: of 10,00,000 taken out, 1,00,000 remains, and
// 99,999 of contributions leave one rupee open, which is enough for the warning. With 11,00,000
// the remainder of 2,00,000 is just covered.
test.each([
  ['NONE', 900000, 0, false],
  // The donations may not be part of the accounts.
  ['NONE', 1000000, 0, true],
  ['NONE', 1000000, 99999, true],
  ['NONE', 1000000, 100000, false],
  ['NONE', 1100000, 200000, false],
  // Only a part of this head is exempt.
  ['23EC', 1000000, 0, true],
  ['13A', 1000000, 0, false],
  ['24', 1000000, 0, false],
])(
  'who claims %s and leaves %i out of the profit, with %i of contributions, is asked for missing income: %s',
  (section, OtherThanDividend, InScheduleVC, isTold) => {
    const { errors, warnings } = prepare(
      {
        FilingStatus_SecExemptionClaimed: section,
        ...profit,
        ...interest,
        Local_OtherDonation: 200000,
        ...row('IncRecCredPLOthHeadDtls', { OtherThanDividend, InScheduleVC }),
      },
      state,
    );
    expect(warnings.includes('ScheduleOS_Temp_TotOthSrcNoRaceHorse')).toBe(isTold);
    // The contributions named in the cases go up to 2,00,000, the whole donation entered above,
    // and none of these amounts may be refused as an error.
    expect(errors).not.toContain('IncRecCredPLOthHeadDtls_InScheduleVC');
  },
);

test('of tokens under two heads only those of the exempt one are to go', () => {
  // Takes one row of each head from the helper, so that they can be put into one table together.
  const [gain] = tokens('CG').ScheduleVDADtls;
  const [profit] = tokens('BP').ScheduleVDADtls;
  const isTold = (...ScheduleVDADtls: object[]) =>
    prepare({ FilingStatus_SecExemptionClaimed: '20', ScheduleVDADtls }, state).warnings.includes(
      tick('VDA'),
    );
  // The token under capital gains brings the warning even beside one that is taxed as business. A
  // business token alone brings none, because its income isn't exempt under section 20.
  expect([isTold(gain, profit), isTold(profit)]).toEqual([true, false]);
});

// Of the 9,00,000 passed through, section 23A leaves out the capital gain of 3,00,000, so 5,00,000
// of rent and 1,00,000 of other income are taxed. Section 23D leaves out everything, section 42
// nothing.
test.each([
  ['23D', 0],
  ['23A', 600000],
  ['42', 900000],
])('who is exempt under section %s has %i of his pass-through income taxed', (section, taxed) => {
  const { formData, errors, warnings } = prepare(
    { FilingStatus_SecExemptionClaimed: section, ...passedThrough },
    state,
  );
  expect(formData.PartB_TI2_TotIncNotPart7And11Abv).toBe(taxed);
  // The exemption has to work by itself: the user mustn't be sent to the heads or to the
  // pass-through schedule to remove anything.
  expect([...errors, ...warnings].filter((key) => /^(Incomes|TempPassThrough)/.test(key))).toEqual([]);
});

test('a party is taken for audited, and so has time until November, unless it denies that', () => {
  // The day lies between the end of July and the middle of November, so the answer about the audit
  // alone decides whether the party is in time. No answer counts like Y.
  const stateOfReturn = (audited?: string) =>
    prepare({ FilingStatus_SecExemptionClaimed: '13A', LiableSec44ABflg: audited }, stateOn('2024-10-05'))
      .formData.Section13A_Return;
  expect([undefined, 'N', 'Y'].map(stateOfReturn)).toEqual(['KEPT', 'BROKEN', 'KEPT']);
});

test.each([
  ['2024-07-20', {}, '11'],
  ['2024-11-16', {}, '12'],
  ['2025-01-01', {}, null],
  // The return was signed in time, and perhaps filed, so its section stays.
  ['2024-11-16', { verification_Date: '2024-07-10' }, '11'],
  ['2024-11-16', { IncomeTaxSec: '17' }, '17'],
  ['2024-08-01', { LiableSec44ABflg: 'N', LiableAnyOthThnINTActflg: 'N' }, '12'],
  ['2024-08-01', { LiableSec44ABflg: 'N', LiableAnyOthThnINTActflg: null }, null],
  ['2024-08-01', { LiableSec44ABflg: null, FilingStatus_SecExemptionClaimed: '13A' }, '11'],
])('a draft of July that is opened on %s with %o is filed under section %s', (day, answers, section) => {
  const open = { verification_Date: null, LiableSec44ABflg: 'Y' };
  // The first preparation makes the draft of July. Its section and its proposals are handed to the
  // second one, which opens the draft on another day.
  const { IncomeTaxSec, proposals } = prepare(open, stateOn('2024-07-10')).formData;
  // The answers of the case are spread last, so a section that the user has typed, such as 17,
  // replaces the one from July.
  const { formData } = prepare({ ...open, IncomeTaxSec, proposals, ...answers }, stateOn(day));
  expect(formData.IncomeTaxSec ?? null).toBe(section);
});

// The day of signing counts, not the day of opening: a return under section 12 signed in October
// stays as it is in February. A return without a date is treated like one signed on the day it is
// opened, as the last two cases show.
test.each([
  ['11', '2024-12-10', '2024-10-20', false],
  ['12', '2024-12-10', '2024-10-20', false],
  ['12', '2025-02-10', '2024-10-20', false],
  ['14', '2025-02-10', '2025-02-10', false],
  ['17', '2025-02-10', '2024-12-20', false],
  // Returns can no longer be revised on this day.
  ['17', '2025-02-10', '2025-02-10', true],
  ['17', '2025-02-10', undefined, true],
])(
  'a return under section %s that is opened on %s and dated %s is sent to another section: %s',
  (section, day, verification_Date, isSent) => {
    const answers = {
      IncomeTaxSec: section,
      LiableSec44ABflg: 'Y',
      FilingStatus_OrigRetFiledDate: '2024-10-20',
      verification_Date,
    };
    const { warnings } = prepare(answers, stateOn(day));
    // The field of the section itself must stay silent in all cases; the advice to choose another
    // section appears at the verification instead.
    expect(warnings).not.toContain('IncomeTaxSec');
    expect(warnings.includes('verification_Fillingsectionsecond')).toBe(isSent);
  },
);

// The days lie on both sides of the two due dates, 31 July and 15 November. Between them an audit
// would still save the return from being late, so the user is asked about it first. After the
// second date the advice about the section takes its place.
test.each([
  ['NONE', '2024-07-31', []],
  ['NONE', '2024-08-01', ['LiableSec44ABflg']],
  ['NONE', '2024-11-15', ['LiableSec44ABflg']],
  // The due date for audited returns has passed as well, so an audit makes no difference.
  ['NONE', '2024-11-16', ['verification_Fillingsectionsecond']],
  // The income of this trust requires an audit.
  ['11', '2024-07-31', ['PartB_TI_TempVal_AggregateIncomeUs1112']],
  ['11', '2024-08-01', ['PartB_TI_TempVal_AggregateIncomeUs1112']],
])(
  'who claims %s and denies every audit hears of that on %s before another section',
  (claimed, day, told) => {
    const answers = {
      FilingStatus_SecExemptionClaimed: claimed,
      IncomeTaxSec: '11',
      LiableSec44ABflg: 'N',
      LiableAnyOthThnINTActflg: 'N',
      Local_OtherDonation: 400000,
    };
    const { warnings } = prepare(answers, stateOn(day));
    // Other warnings of such a short return don't matter here. Of these three the expected one
    // must stand alone, so that the user isn't given two different reasons at once.
    const about = [
      'LiableSec44ABflg',
      'PartB_TI_TempVal_AggregateIncomeUs1112',
      'verification_Fillingsectionsecond',
    ];
    expect(warnings.filter((key) => about.includes(key))).toEqual(told);
  },
);

test.each([
  ['2024-12-20', false],
  ['2025-01-05', true],
])('a trust that answers a notice after a return of %s is told of a delay: %s', (day, isTold) => {
  // Both returns are opened on the same day, so the day of the earlier return alone makes the
  // difference. One filed in December isn't called late; one filed in January is.
  const answers = {
    FilingStatus_SecExemptionClaimed: '11',
    IncomeTaxSec: '14',
    FilingStatus_OrigRetFiledDate: day,
  };
  expect(prepare(answers, stateOn('2025-07-10')).warnings.includes('IncomeTaxSec')).toBe(isTold);
});

test('the own share of a house is what the co-owners leave, to two decimals', () => {
  // The co-owners hold 66.6667 % together, which leaves 33.3333 % and so 33.33 after rounding.
  // Their own shares have four decimals, so rounding has to come after the subtraction.
  const CoOwners = [33.3333, 33.3334].map((PercentShareProperty) =>
    row('CoOwners', { PercentShareProperty }),
  );
  const { formData } = prepare({ PropertyDetails: [{ PropCoOwnedFlg: 'Y', CoOwners }] }, state);
  expect(formData.PropertyDetails).toMatchObject([{ PropertyDetails_AssessePercentShareProp: 33.33 }]);
});

test.each([
  ['OT', 'NONE', true],
  ['OT', '20', false],
  ['4A', 'NONE', false],
])(
  'who files under %s and claims %s is told of another form: %s',
  (ReturnFurnishedSec, exemption, isTold) => {
    // The warning needs both: furnishing under OT and no exemption claimed. Each of the other
    // cases changes one of the two, and it goes away.
    const answers = { ReturnFurnishedSec, FilingStatus_SecExemptionClaimed: exemption };
    expect(prepare(answers, state).warnings.includes('FilingStatus_SecExemptionClaimed')).toBe(isTold);
  },
);

test('who updates a return without an earlier one is told that the exemption needs one, unless he gives it up', () => {
  const isTold = (answers: Record<string, unknown>) =>
    prepare(
      { FilingStatus_SecExemptionClaimed: '11', IncomeTaxSec: '21', ...answers },
      stateOn('2026-06-01'),
    ).warnings.includes('IncomeTaxSec');
  // The four cases are: question not answered, earlier return in time, no earlier return, and no
  // earlier return but exemption given up. Only the third is warned, so an open question isn't
  // taken for a no.
  const inTime = { PreviouslyFiledForThisAY: 'Y', Applicable_139_8A_OrigRetFiledDate: '2024-07-10' };
  const nothing = { PreviouslyFiledForThisAY: 'N' };
  const lost = { ...nothing, SecPrivisoSec10of23COr130f10Flag: 'Y' };
  expect([{}, inTime, nothing, lost].map(isTold)).toEqual([false, false, true, false]);
});

// Each pair holds the last day without a warning and the first day with one. After a notice the
// limit is the day of that return, so a challan of the same day still belongs to it. Otherwise the
// limit is the end of December 2024, also for somebody who filed nothing.
test.each([
  ['filed a return in time', '2024-07-10', ['2024-12-31', '2025-01-01']],
  ['answered a notice', '2025-02-10', ['2025-02-10', '2025-02-11']],
  ['filed nothing', null, ['2024-12-31', '2025-01-01']],
])('who %s is told of a challan that may be the tax on his updated one', (_, filed, days) => {
  // The challan is the same at each call except for its day. A missing date of filing also sets
  // the question about an earlier return to N.
  const isTold = (day: string) =>
    prepare(
      {
        IncomeTaxSec: '21',
        PreviouslyFiledForThisAY: filed ? 'Y' : 'N',
        Applicable_139_8A_OrigRetFiledDate: filed,
        TaxPayment: [paid(day, '00127', 10000)],
      },
      stateOn('2025-06-01'),
    ).warnings.includes('TaxPayment_DateDep');
  expect(days.map(isTold)).toEqual([false, true]);
});

test.each([
  ['2024-10-07', '12A1B', true],
  ['2024-10-08', '12A1B', false],
  ['2024-10-31', '92E', true],
  [null, '12A1B', false],
])(
  'an audit reported on %s, with one under section %s, belies the lost exemption: %s',
  (day, other, isTold) => {
    // Both audits get the same day of reporting. Without one, null is entered, and a report that
    // has no day can't show that it was in time.
    const audit = (AuditedSection: string) => ({
      AuditFlag: 'Y',
      ...row('AuditDetails', { AuditedSection, AuditReportFurnishDate: day }),
    });
    const { warnings } = prepare(
      {
        FilingStatus_SecExemptionClaimed: '11',
        SecPrivisoSec10of23COr130f10Flag: 'Y',
        SubClauseiiSec12AViolateFlag: 'Y',
        LiableSec44ABflg: 'Y',
        AuditDetails: ['12A1B', other].map(audit),
      },
      stateOn('2024-11-10'),
    );
    expect(warnings.includes('PartB_TI3_Temp_TotIncome')).toBe(isTold);
  },
);

test('the gain on a token counts with the capital gains, and by the day on which it was sold', () => {
  const { formData } = prepare(
    {
      FilingStatus_SecExemptionClaimed: '42',
      itr7_schedule_wizard_VDAFlg: true,
      ScheduleVDADtls: [
        row('ScheduleVDADtls', {
          HeadOfIncome: 'CG',
          DateOfTransfer: '2023-12-05',
          CostOfAcquisition: 200000,
          Consideration: 350000,
        }),
      ],
    },
    state,
  );
  // The capital gains aren't ticked in the answers, so the token itself must bring them.
  expect(formData.Incomes_gains).toBe(true);
  // The gain is 3,50,000 less 2,00,000. The sale on 5 December falls into the period from 16
  // September to 15 December, to which this key belongs.
  expect(formData.VDATrnsfGainsUnder30Per_Up16Of9To15Of12).toBe(150000);
});

// Each case has a part of the JSON, a section, the question that brings the part, and an entry for
// it. A new schedule that a question can bring belongs in this table.
test.each<[part: string, section: string, question: string, entries: Record<string, unknown>]>([
  ['ScheduleVC', '11', 'schVC_flg', { Local_OtherDonation: 900000 }],
  ['ScheduleAI', '11', 'schAI_flg', { ScheduleAI_InterestIncome: 900000 }],
  [
    'ScheduleHP',
    '13A',
    'schAI_flg',
    { PropertyDetails: [row('PropertyDetails', { AnnualLetableValue: 900000 })] },
  ],
  ['ScheduleBP', '13A', 'schOA_flg', { BusinessIncOthThanSpec_ProfBfrTaxPL: 900000 }],
  ['ScheduleOA', '13A', 'schOA_flg', { NatureOfBusiness: [row('NatureOfBusiness', { Code: '01001' })] }],
  ['ScheduleCG', '13A', 'schCG_flg', { SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 900000 }],
  ['ScheduleOS', '13A', 'schAI_flg', { IncOthThanOwnRaceHorse_InterestDeposits: 900000 }],
  [
    'ScheduleVDA',
    '13A',
    'schVDA_flg',
    { ScheduleVDADtls: [row('ScheduleVDADtls', { Consideration: 350000 })] },
  ],
  ['Schedule115TD', '11', 'schTD_flg', { Schedule115TD_FMVTotTrustInst: 900000 }],
  ['Schedule115BBI', '11', 'schBBI_flg', { Schedule115BBI_IncSec111C: 900000 }],
  ['ScheduleD', '11', 'schD_flg', { ScheduleD: [row('ScheduleD', { AmountAppliedPY: 5000 })] }],
  ['ScheduleA', '11', 'schA_flg', { Educational_Revenue: 700000 }],
  ['ScheduleIT', '11', 'schTDS_flg', { TaxPayment: [row('TaxPayment', { Amt: 5000 })] }],
  ['ScheduleR', '11', 'schR_flg', { CorpusOutOfDonation_Purchase: 5000 }],
  [
    'ScheduleFA',
    '11',
    'AssetOutsideIndiaFlg',
    { DetailsForiegnBank: [row('DetailsForiegnBank', { Bankname: 'DBS' })] },
  ],
  [
    'ScheduleFSI',
    '13A',
    'ClaimUS9090A91Flg',
    { ScheduleFSIDtls: [row('ScheduleFSIDtls', { CountryCode: '65' })] },
  ],
])('%s stays as it was filled in when what brought it has gone', (part, section, question, entries) => {
  // Besides the part itself, the income and the tax are compared, since a part could stay in the
  // JSON while its amounts no longer counted.
  const told = ({ formData, json }: ReturnType<typeof prepare>) => [
    (json.ITRForm7 as Record<string, unknown>)[part],
    formData.PartB_TI2_GrossTotalIncome,
    formData.ComputationOfTaxLiability_GrossTaxLiability,
  ];
  const before = prepare({ FilingStatus_SecExemptionClaimed: section, [question]: 'Y', ...entries }, state);
  // Continues from the complete form data of the first preparation, so that the question is the
  // one answer that changes.
  const after = prepare({ ...before.formData, [question]: 'N' }, state);
  // Guards the comparison below, which would also hold if the part were missing both times.
  expect(told(before)[0]).toBeDefined();
  expect(told(after)).toEqual(told(before));
});

test.each<[string, Record<string, unknown>, flag: string]>([
  [
    'a row without an answer',
    { PropertyDetails: [row('PropertyDetails', { CountryCode: '91' })] },
    'Incomes_house',
  ],
  ['pre-filled interest', { Prefilled_RefundInterest: 700 }, 'Incomes_other'],
])('%s brings no schedule to a trust', (_what, answers, flag) => {
  const { formData } = prepare({ FilingStatus_SecExemptionClaimed: '11', ...answers }, state);
  // A country code alone or pre-filled interest isn't something that the user has answered, so
  // neither may tick a head.
  expect(formData[flag] ?? undefined).toBeUndefined();
});

test('a gift in kind that a trust has not applied is taxed as specified income, whatever was said of it', () => {
  const answers = {
    FilingStatus_SecExemptionClaimed: '11',
    schBBI_flg: 'N',
    ScheduleJVoluntaryContributionDtls: [
      row('ScheduleJVoluntaryContributionDtls', { ValueOfContribution: 900000, AmountAppliedObj: 200000 }),
    ],
  };
  const flag = 'itr7_schedule_wizard_bbiFlg';
  const { formData, errors } = prepare(answers, state);
  // Of the gift of 9,00,000, 2,00,000 has been applied. The other 7,00,000 bears 30 %, which is
  // 2,10,000.
  expect(formData.TaxPayableOnTI_TaxUs115BBI).toBe(210000);
  expect(errors).not.toContain(flag);
  expect(prepare({ ...answers, [flag]: false }, state).errors).toContain(flag);
});

test('a check speaks while a page that shows it is in the return, or the schedule for which it calls is missing', () => {
  // No head is ticked here, yet the warning must appear, because it is what tells the user that a
  // schedule is missing.
  const withoutHeads = prepare({ FilingStatus_SecExemptionClaimed: '23AAA' }, state);
  expect(withoutHeads.warnings).toContain('IncOthThanOwnRaceHorse_Temp_IE1_greter_zero');
  const { errors } = prepare({ ...accumulated.answers, [tick('ia')]: false }, stateOn(accumulated.today));
  // The whole list is compared: checks that belong to the removed schedule must fall silent, and
  // the one that asks for the schedule remains.
  expect(errors).toEqual(['Temp_VF_Entity_IA_mandatory']);
});

test.each([
  { of: tradeUnion, without: 'Incomes_gains', told: ['Incomes_gains', 'PartB_TI_TempExemptionUs10_23A24'] },
  { of: association, without: 'Incomes_other', told: ['Incomes_other', 'PartB_TI_Temp_all_OS_Fields'] },
  { of: university, without: tick('tds'), told: [tick('tds')] },
  { of: university, without: tick('VDA'), told: [] },
])(
  'the check of $of.title tells what does not count without $without',
  ({ of: { answers, today }, without, told }) => {
    const { warnings } = prepare({ ...answers, [without]: false }, stateOn(today));
    // For the case with an empty list this proves nothing, since any list contains it. The next
    // line is what shows that this return isn't warned about its missing tick.
    expect(warnings).toEqual(expect.arrayContaining(told));
    expect(warnings.includes(without)).toBe(told.length > 0);
  },
);

test('what a non-resident has entered outlives a residential status chosen by mistake', () => {
  // The passed-through gain is 50,000, of which 40,000 is entered as taxed at 30 %. The computed
  // remainder is 10,000.
  const { formData } = prepare(
    {
      ...investor.answers,
      Incomes_passThrough: true,
      Sec23FBB: [{ ShortTermCGOth_CurrYrAmountOfInc: 50000 }],
      ShortTermCapGain_PassThrIncNatureSTCG30Per: 40000,
    },
    state,
  );
  const rules = rulesOf(formData, state);
  // Reads the three values anew at each call, because the steps below change formData in place.
  const gains = () => [
    (formData.EquityMFonSTT as Record<string, unknown>[])[0].EquityMFonSTT_SectionCode,
    formData.ShortTermCapGain_PassThrIncNatureSTCG30Per,
    formData.ShortTermCapGain_PassThrIncNatureSTCGAppRate,
  ];
  const become = (status: string) => {
    formData.FilingStatus_ResidentialStatus = status;
    // The order matters: first the rules learn of the new status, then answers that are no longer
    // asked for are moved away or brought back, and then all that depends on the moved answers is
    // computed again.
    recompute(rules, formData, ['FilingStatus_ResidentialStatus']);
    const { setAside, restored } = moveUnaskedAnswers(rules, formData);
    recompute(rules, formData, [...setAside, ...restored], restored);
    return gains();
  };
  expect(gains()).toEqual(['5ADiiP', 40000, 10000]);
  // For a resident the 40,000 is set aside, so the whole 50,000 goes to the other rate. The
  // section of the shares stays. Changing the status back brings the 40,000 and the remainder of
  // 10,000 again.
  expect(become('RES')).toEqual(['5ADiiP', null, 50000]);
  expect(become('NRI')).toEqual(['5ADiiP', 40000, 10000]);
});

test.each(['11', 'NONE'])(
  'whose new objects cost the registration need not tell Schedule 115TD the day again, under %s',
  (FilingStatus_SecExemptionClaimed) => {
    const { formData } = prepare(
      {
        FilingStatus_SecExemptionClaimed,
        [tick('td115')]: true,
        ChangeInActivitiesDuringYr: 'Y',
        OtherDetailsFor7_DateOfChange: '2023-06-15',
        FreshRegSec12A: 'N',
        FreshRegGrantedUs12AA: 'N',
      },
      state,
    );
    // The event and both days are derived from the answers about the changed objects: the
    // specified day is the day of the change, 15 June 2023. None of the three was entered in the
    // schedule.
    expect(formData).toMatchObject({
      Schedule115TD_Event: 'NOT_APPLIED',
      Schedule115TD_SpecifiedDateUs115TD: '2023-06-15',
      TempSchedule115TD_Temp_115TD_include14days: '2024-04-15',
    });
  },
);

/**
 * Used three times below: as the field left empty, as the key of its proposal and as the place of
 * the warning.
 */
const firstDay = 'TempSchedule115TD_Temp_115TD_include14days';
// The deposits differ in amount and day. A full payment of 10,48,320 after the order still brings
// the question, as a part payment does; the same amount paid before the order doesn't. The first
// two texts of each case serve the title alone.
test.each([
  ['a question', 'in part', deposit('2024-06-20', '00098', 1000000), [firstDay]],
  ['a question', 'after the order', deposit('2024-06-20', '00098', 1048320), [firstDay]],
  ['no question', 'before the order', deposit('2024-01-05', '00098', 1048320), []],
])(
  'an empty first day of interest brings %s about an appeal if the tax was paid %s',
  (_question, _when, paid, told) => {
    // A cancelled and a refused registration must behave alike, so each deposit is tried with both
    // events.
    for (const Schedule115TD_Event of ['CANCELLED', 'REFUSED']) {
      const { errors, warnings } = prepare(
        {
          ...cancelled.answers,
          Schedule115TD_Event,
          [firstDay]: null,
          proposals: { [firstDay]: '2024-03-25' },
          DepositofTaxAccIncDtls: [paid],
        },
        stateOn(cancelled.today),
      );
      expect(errors).toEqual([]);
      // The sample can have other warnings; those about this schedule must be exactly the expected
      // ones.
      expect(warnings.filter((key) => key.includes('115TD'))).toEqual(told);
    }
  },
);

test('after a merger neither what was handed over nor its debts change the accreted income', () => {
  // The sample of the dissolved trust is used with another event. What it handed over and owed
  // remains in the answers, so the figure of 18,00,000 shows that neither is counted.
  const { json } = prepare({ ...dissolved.answers, Schedule115TD_Event: 'MERGED' }, stateOn(dissolved.today));
  expect(json.ITRForm7).toMatchObject({ Schedule115TD: { AccretedIncomeSection115TD: 1800000 } });
});
