// @vitest-environment happy-dom
import { h, render } from 'preact';
import { expect, test, vi } from 'vitest';
import '../app/test-globals';
import { chapters } from '../app/brenn-core/return/contents';
import { startReturn } from '../app/brenn-core/return/return-state';
import { returnIf, templateInfo } from '../app/brenn-core/return/rules';
import { moreTaxIfNo, taxSavedByCondoning } from '../app/brenn-core/return/tax-if-no';
import { answerRequests } from '../app/brenn-core/test-requests';
import { CheckResult } from '../app/return-page/check/check-result';
import { SheetProvider } from '../app/return-page/page/context';
import { ReturnPage } from '../app/return-page/page/return-page';
import { ruleState } from '../engine/rules/state';
import type { PageData } from '../form/define';
import { scheduleA } from '../form/schedules/application/chapter';
import loan from './bought-on-loan';
import accumulation from './accumulation';
import cashPayments from './cash-payments';
import converted from './converted-trust';
import { withWarningConfirmed } from './asked-twice/reported';
import { files, info, prepare, stateOn } from './prepare';
import { paid, type Answers } from './scenario';
import spentAbroad from './spent-abroad';
import trustWithAllHeads from './trust-with-all-heads';

// The app keeps the rule information and the table of contents as module state, so both are filled
// once here, before a test starts a return or builds a page.
templateInfo.itr7_2024 = info;
chapters.value = files['json/contents.json'];

/**
 * The trust of accumulation.ts applied 1,12,00,000 of 1,60,00,000. Of the remaining 48,00,000 it may set apart
 * 24,00,000 without a purpose.
 */
const state = stateOn(accumulation.today);
/**
 * Line v holds the part kept without a purpose, here at most 15 % of 1,60,00,000, and line vi the
 * amount named in Form 10. What is neither applied nor in one of these two lines is taxed.
 */
const LINE_V = 'TIDeductions_AmtAccumulatedForCharitable';
const LINE_VI = 'TIDeductions_AmtFulfilledUs11_2';
/** The amount that the program had filled in at line 6, which the user has then cleared. */
const proposals = { Schedule115BBI_IncAccumulated15Per: 2400000 };
/**
 * Both fields hold the whole receipts, so everything counts as spent and all of it went to bodies
 * without registration. Nothing was kept, and still 1,60,00,000 less the free 24,00,000 are taxed.
 */
const withoutRegistration = { Educational_Revenue: 16000000, DonationToAnyPerson_Revenue: 16000000 };
const FORM_10 = 'PartB_TI_Temp_397_TotalTI';
const LINE_6 = 'Schedule115BBI_IncAccumulated15Per';
const LINE_6_TOO_LOW = 'Schedule115BBI_Temp_OTIA';

// The taxed amount is the receipts less what was applied, line v and line vi. Where Form 10 names
// 10,00,000, that is 1,60,00,000 - 1,12,00,000 - 24,00,000 - 10,00,000 = 14,00,000. An empty line
// vi and a 0 there lead to the same tax.
test.each<[string, Answers, taxed: number, lineV: number, says: string[]]>([
  ['Form 10 names all that is left', { [LINE_VI]: 4800000 }, 0, 0, []],
  ['Form 10 names a part', { [LINE_VI]: 1000000 }, 1400000, 2400000, [FORM_10]],
  ['line vi was forgotten', { [LINE_VI]: null }, 2400000, 2400000, [FORM_10]],
  ['there is no Form 10', { [LINE_VI]: 0 }, 2400000, 2400000, [FORM_10]],
  [
    'line v was typed too low',
    { [LINE_V]: 400000 },
    2000000,
    400000,
    ['TIDeductions_Temp10_AmtAccumulatedForCharitable'],
  ],
  [
    'line v leaves no room',
    { [LINE_V]: 2400000, [LINE_VI]: 4000000 },
    0,
    2400000,
    ['TIDeductions_Temp11_AmtAccumulatedForCharitable'],
  ],
  [
    'Schedule A holds too much',
    { Educational_Revenue: 15000000 },
    0,
    0,
    ['TIDeductions_Temp10_AmtFulfilledUs11_2'],
  ],
  [
    'Schedule A is empty',
    { Educational_Revenue: null, [LINE_VI]: null },
    13600000,
    2400000,
    ['TIDeductions_Temp_A1_sch_A'],
  ],
  [
    'nothing was spent, and the check has heard so',
    {
      Educational_Revenue: null,
      [LINE_VI]: null,
      prefillDataConfirmedPages: { confirmPages: scheduleA.pages },
    },
    13600000,
    2400000,
    [FORM_10],
  ],
  // A donation to the corpus of another trust doesn't count as applied, but the money is gone. The program first asks
  // whether part A includes it.
  ['a part went elsewhere', { DonationOtherThanTrust_Revenue: 3000000 }, 3000000, 2400000, []],
  [
    'all that is left went elsewhere',
    { Educational_Revenue: 16000000, DonationOtherThanTrust_Revenue: 4800000, [LINE_VI]: null },
    2400000,
    2400000,
    [],
  ],
  [
    'a loan is missing in Schedule A',
    { ...loan.answers, Educational_Capital: 3300000, [LINE_VI]: null },
    5600000,
    1800000,
    [],
  ],
])('what is set apart when %s', (_, answers, taxed, lineV, says) => {
  // The answers of the case come last, so they replace those of the scenario, and a null empties a
  // field that the scenario had filled.
  const { formData, errors, warnings } = prepare({ ...accumulation.answers, ...answers }, state);
  expect(formData).toMatchObject({ PartB_TI_TotalIncome: taxed, [LINE_V]: lineV });
  // The scenario may bring up other messages as well. Only those about Form 10 and the deductions
  // are compared, with errors before warnings.
  const told = [...errors, ...warnings].filter((key) => key === FORM_10 || key.startsWith('TIDeductions'));
  expect(told).toEqual(says);
});

/**
 * 15 % of 1,60,00,000 are 24,00,000. Money that was given away can't be accumulated (Explanation to section 115BBI).
 */
test.each<[string, Answers, atNormalRates: number, at30: number]>([
  ['nothing was given away', {}, 0, 2400000],
  // 48,00,000 were not applied, 30,00,000 of which were given to the corpus of another trust.
  ['beside gifts to another corpus', { DonationOtherThanTrust_Revenue: 3000000 }, 3000000, 2400000],
  // 15 % of the grant of 1,00,00,000 don't count as applied; 30,00,000 are left.
  [
    'after a grant to another trust',
    { OtherThanCorpus_Revenue: 10000000, Educational_Revenue: 3000000 },
    1500000,
    600000,
  ],
  ['all was given to bodies without registration', withoutRegistration, 13600000, 0],
])('only what was kept beyond the free part is specified income: %s', (_, answers, atNormalRates, at30) => {
  // Form 10 names nothing here, so whatever exceeds the free part is taxed. In the case of the
  // grant 1,60,00,000 - 1,00,00,000 - 30,00,000 = 30,00,000 were kept; 24,00,000 of them are free,
  // and 6,00,000 are specified income. The 15,00,000 of the grant that don't count are taxed at
  // normal rates, because that money is gone.
  const { formData, warnings } = prepare({ ...accumulation.answers, [LINE_VI]: 0, ...answers }, state);
  const { PartB_TI_AggrIncToBeTaxed: normal, PartB_TI_IncChargblUs115BBI: specified } = formData;
  expect([normal, specified]).toEqual([atNormalRates, at30]);
  expect(warnings).not.toContain(LINE_6_TOO_LOW);
});

test('whoever leaves out of line 6 what was kept is asked what became of it, once Form 10 is settled', () => {
  const right = withWarningConfirmed(accumulation, FORM_10, { [LINE_VI]: 0, proposals });
  const told = (more: Answers) => prepare({ ...right, ...more }, state).warnings.includes(LINE_6_TOO_LOW);
  // Only the full 24,00,000 satisfy the check. A part of it, a 0 and an empty line are all asked
  // about.
  expect([2400000, 1000000, 0, null].map((line6) => told({ [LINE_6]: line6 }))).toEqual([
    false,
    true,
    true,
    true,
  ]);
  // No warning, because the amount may still be accumulated by Form 10, or is already.
  expect(told({ [LINE_6]: 0, saidRight: [] })).toBe(false);
  expect(told({ [LINE_6]: 0, [LINE_VI]: 2400000 })).toBe(false);
  // The answers passed in already confirm the first warning, and the second confirmation is added
  // to them. Both must hold together, or one of the two questions would come back.
  expect(told(withWarningConfirmed(accumulation, LINE_6_TOO_LOW, { ...right, [LINE_6]: 0 }))).toBe(false);
});

test('a trust without an entry in Schedule A can say that there is nothing to enter', () => {
  // Both amounts have to be cleared, since either of them would be an entry in Schedule A.
  const { empty } = prepare(
    { ...accumulation.answers, Educational_Revenue: null, AmountPaidPY_Revenue: null },
    state,
  );
  expect(empty).toContain(scheduleA.flag);
});

test.each<[string, Answers]>([
  [
    'a small one that spent nothing',
    { Local_OtherDonation: null, ScheduleAI_RecptMainObj: 38400, Educational_Revenue: null },
  ],
  ['one whose surcharge falls with it', { ScheduleAI_RecptMainObj: 90000000 }],
  ['one that names a part already', { [LINE_VI]: 1000000 }],
  ['one that paid in cash, which is taxed first', { ...cashPayments.answers, Educational_Revenue: 1000000 }],
])('Form 10 saves the tax that it is said to save: %s', (_, more) => {
  // The empty line vi stands before the answers of the case, so that the one that names 10,00,000
  // already keeps its amount.
  const answers: Answers = { ...accumulation.answers, [LINE_VI]: null, ...more };
  const before = prepare(answers, state).formData;
  // What is left is added to what line vi holds already. Writing only the remainder there would
  // drop the 10,00,000 named before, and the two taxes would differ by the wrong amount.
  const named = Number(answers[LINE_VI] ?? 0) + Number(before.TIDeductions_LeftForForm10);
  const after = prepare({ ...answers, [LINE_VI]: named }, state).formData;
  const tax = ({ ComputationOfTaxLiability_GrossTaxLiability: gross }: Answers) => Number(gross);
  // Without this line a case in which no tax can be saved would pass the next comparison as 0 = 0.
  expect(before.TaxPayableOnTI_LessByForm10).toBeGreaterThan(0);
  // The promised saving is checked against two full computations, so surcharge, cess and the order
  // in which income is taxed are all included.
  expect(before.TaxPayableOnTI_LessByForm10).toBe(tax(before) - tax(after));
});

/**
 * Two flags take the exemption away. The test below turns back only the first one, and must still
 * arrive at the tax of a return that has neither.
 */
const lost = { SecPrivisoSec10of23COr130f10Flag: 'Y', SubClauseiiSec12AViolateFlag: 'Y' };
test.each<[string, Answers]>([
  ['a trust that kept much', accumulation.answers],
  ['one that spent nearly all', { ...accumulation.answers, Educational_Revenue: 15000000 }],
  ['one above a crore', { ...accumulation.answers, ScheduleAI_RecptMainObj: 90000000 }],
  ['one that paid in cash', { ...cashPayments.answers, Educational_Revenue: 1000000 }],
  ['one that spent abroad without approval', spentAbroad.answers],
  ['one with income under each head', trustWithAllHeads.answers],
  ['one that gave to others', { ...accumulation.answers, ...withoutRegistration }],
])('who lost the exemption by a late report is told what the tax would be with it: %s', (_, answers) => {
  const late = stateOn('2024-12-05');
  const sample = { ...answers, IncomeTaxSec: '12', [LINE_VI]: null };
  // This is the yardstick: the same answers on the same day, without the flags in "lost".
  const tax = prepare(sample, late).formData.ComputationOfTaxLiability_GrossTaxLiability;
  // Unlike prepare, startReturn and returnIf are not handed a state, so the shared one has to be
  // set before the return is started.
  Object.assign(ruleState, late);
  startReturn(prepare({ ...sample, ...lost }, late).formData);
  // The return started above is computed again with one answer changed, which is how the app
  // itself finds the tax with the exemption.
  const mended = returnIf({ SecPrivisoSec10of23COr130f10Flag: 'N' });
  expect(mended.ComputationOfTaxLiability_GrossTaxLiability).toBe(tax);
});

test('in time for Form 10, he is told what the tax would be with both', () => {
  const inTime = stateOn('2024-10-25');
  const tax = 'ComputationOfTaxLiability_GrossTaxLiability';
  const sample = { ...accumulation.answers, [LINE_VI]: null };
  const { formData } = prepare({ ...sample, ...lost }, inTime);
  Object.assign(ruleState, inTime);
  startReturn(formData);
  // The exemption alone still leaves some tax, because line vi is empty. Only with Form 10 as well
  // can the next lines expect all of it to vanish.
  expect(prepare(sample, inTime).formData[tax]).toBeGreaterThan(0);
  const keys = ['SecPrivisoSec10of23COr130f10Flag', tax, LINE_VI, 'TIDeductions_MostAccumulated'];
  // The result is a difference, negative where tax is saved. With the exemption and 24,00,000 in
  // Form 10 nothing is taxed, so it equals the whole tax with its sign reversed.
  expect(moreTaxIfNo(keys, formData)).toBe(-Number(formData[tax]));
  // The user should apply for condonation of the late report before he pays the tax.
  expect(taxSavedByCondoning(formData)).toBe(Number(formData[tax]));
  // The only change is the flag of the proviso. With it condoning the delay saves nothing,
  // although the return is otherwise the same.
  const { formData: traded } = prepare({ ...sample, ...lost, Clause15Sec2ProvisioFlag: 'Y' }, inTime);
  expect(taxSavedByCondoning(traded)).toBe(0);
});

test('what condoning can save stands beside the tax on income, without that on accreted income', async () => {
  // A request for an asset is answered from the files: the pattern cuts off everything up to
  // "assets/" and from the question mark on, so that "/assets/json/options.json?v=1" becomes
  // "json/options.json". Any other request gets a plain OK.
  answerRequests(({ address }) => files[address.replace(/.*assets\/|\?.*/g, '')] ?? { errorMsg: 'OK' });
  const inTime = stateOn('2024-10-25');
  // The order of the spreads matters: "lost" replaces flags of the scenario, and the flags below
  // it replace both. The empty list of deposits leaves the tax on accreted income unpaid.
  const unpaid = {
    ...converted.answers,
    DepositofTaxAccIncDtls: [],
    ...lost,
    Clause15Sec2ProvisioFlag: 'N',
    SubClauseiSec12AViolateFlag: 'N',
    SubSec1Sec12AViolateFlag: 'N',
    Agreement_IsNothingLeft: true,
    prefillDataConfirmedPages: { confirmPages: ['schedule_i_itr7', 'schedule_j_itr7'] },
  };
  const result = async (answers: Answers) => {
    Object.assign(ruleState, inTime);
    startReturn(prepare(answers, inTime).formData);
    const { sheet } = new ReturnPage(
      files['json/pages/fy_ITR7/preview_screens_3_itr7/error_list_itr7.json'] as PageData,
    );
    // The result of the previous call is removed first. Otherwise the query below could find the
    // old text before the new check has finished.
    render(null, document.body);
    render(h(SheetProvider, { value: sheet }, h(CheckResult, { elements: [] })), document.body);
    // While the element doesn't exist yet, reading its text throws, and waitFor tries again until
    // it succeeds or the time is up.
    const shown = await vi.waitFor(() => document.querySelector('#successDiv')!.textContent);
    // Line breaks and non-breaking spaces become plain spaces, so that the amounts can be compared
    // with ordinary strings.
    return shown.replace(/\s/g, ' ');
  };
  expect(await result(unpaid)).toContain('first pay the ₹ 14,08,260 that are due');
  const paidOnIncome = { ...unpaid, TaxPayment: [paid('2023-09-14', '00127', 2000000)] };
  expect(await result(paidOnIncome)).toContain('then pay ₹ 11,32,190 and file');
});

/** The hints on the tax page about forms that can still save tax. */
function hints(answers: Answers, today: string) {
  const state = stateOn(today);
  Object.assign(ruleState, state);
  startReturn(prepare({ ...accumulation.answers, ...answers }, state).formData);
  const { sheet } = new ReturnPage(files['json/pages/fy_ITR7/ti_tti_itr7/partb_tti_itr7.json'] as PageData);
  // Only blocks that are open for this return count, since a hint in a closed block isn't seen by
  // the user. The page must therefore be built after the return has been started.
  const open = sheet.elements.flatMap((element) =>
    element.is === 'block' && sheet.isOpen(element) ? element.elements : [],
  );
  return open
    .flatMap((element) => (element.is === 'section' ? element.title : []))
    .filter((title) => /^Form/.test(title));
}

// The warning and the hint are listed separately because they follow different rules. The warning
// waits for other open questions and ends once it is confirmed, while the hint stays as long as
// the form can still save tax. For the revised return it is the other way round: a warning, but no
// hint.
test.each<[string, day: string, Answers, says: string[], hints: string[]]>([
  ['in time', '2024-10-20', {}, [FORM_10], ['Form 10 can still save tax']],
  [
    'before old bills are told',
    '2024-10-20',
    { AmountNotPaidPY_Revenue: 10000, AmountPaidPY_Revenue: null, AmountPaidPY_Capital: null },
    [],
    ['Form 10 can still save tax'],
  ],
  [
    'called right',
    '2024-10-20',
    withWarningConfirmed(accumulation, FORM_10, { [LINE_VI]: 0 }),
    [],
    ['Form 10 can still save tax'],
  ],
  [
    'before it is told whether an old van was replaced',
    '2024-10-20',
    { ScheduleAI_NetConsdrnTrnsfrCapAsst: 23500 },
    [],
    ['Form 10 can still save tax'],
  ],
  ['late', '2024-12-20', { IncomeTaxSec: '12' }, [FORM_10], ['Form 9A can still save tax']],
  [
    'revised, the first return having been in time',
    '2024-12-20',
    { IncomeTaxSec: '17', FilingStatus_OrigRetFiledDate: '2024-10-25' },
    [FORM_10],
    [],
  ],
])('line vi is missed when it can still be filled: %s', (_, day, more, says, told) => {
  // Line vi is empty unless the case fills it, as the confirmed one does with 0.
  const answers = { [LINE_VI]: null, ...more };
  const { warnings } = prepare({ ...accumulation.answers, ...answers }, stateOn(day));
  expect(warnings.filter((key) => key === FORM_10)).toEqual(says);
  expect(hints(answers, day)).toEqual(told);
});

test('only what line v cannot hold needs Form 10', () => {
  // The amount in Form 10 is varied beside the spending, to show that it has no influence on this
  // figure.
  const beyond = (spent: number, inForm10: number) =>
    prepare({ ...accumulation.answers, Educational_Revenue: spent, [LINE_VI]: inForm10 }, state).formData
      .TIDeductions_BeyondFreePart;
  // 1,60,00,000 less 1,12,00,000 leave 48,00,000. Line v holds 24,00,000 of them, so 24,00,000 lie
  // beyond it.
  expect([beyond(11200000, 0), beyond(11200000, 2400000)]).toEqual([2400000, 2400000]);
  // Only 12,00,000 are left here, which line v can hold alone. The figure stops at 0 and doesn't
  // become negative.
  expect([beyond(14800000, 0), beyond(14800000, 1200000)]).toEqual([0, 0]);
});

test('who gives the date of the audit report for that of Form 10 reads so', () => {
  const reportOn = (day: string) =>
    prepare({ ...accumulation.answers, TIDeductions_DateOfFurnishingForm10: day }, state).formData
      .TIDeductions_DateOfReport;
  // A date one day earlier is not taken for that of the report, so the field stays without a
  // value.
  expect(reportOn('2024-07-05')).toBe('2024-07-05');
  expect(reportOn('2024-07-04')).toBeFalsy();
});
