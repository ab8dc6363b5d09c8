// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import '../app/test-globals';
import { answer, type Control } from '../app/brenn-core/return/form';
import { prepareRowPage } from '../app/brenn-core/return/place';
import { currentReturn, rowsOf, startReturn, state } from '../app/brenn-core/return/return-state';
import { mergeStored } from '../app/brenn-core/return/merge-stored';
import { reconcileReturn } from '../app/brenn-core/return/schedules';
import { ReturnPage } from '../app/return-page/page/return-page';
import { allOf } from '../app/return-page/page/sheet';
import { ruleState } from '../engine/rules/state';
import type { PageData } from '../form/define';
import { ASSESSMENT_YEAR } from '../law/year';
import accumulation from './accumulation';
import lateParty from './late-party';
import losses from './losses-distributed';
import { files, prepare, stateOn } from './prepare';
import spentAbroad from './spent-abroad';
import houses from './party-with-property';
import tradeUnion from './trade-union';
import party from './political-party';
import trust from './charitable-trust';

// Only saveDraft is replaced, by a function that does nothing; the other exports of the module
// stay real. Typing and leaving pages would otherwise call the real one.
vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));

const pages = Object.entries(files).flatMap(([file, page]) =>
  file.startsWith('json/pages/') ? [page as PageData] : [],
);
const contents = files['json/contents.json'] as { flag?: string; pages: { name: string }[] }[];

/**
 * Keys that are no answers of their own: second keys of a field, displayed texts, amounts of zero and internal notes.
 */
const SECOND_KEYS = pages.flatMap(({ body }) =>
  allOf(body).flatMap((each) => (each.is === 'field' && each.sameAs ? each.key : [])),
);
const REMEMBERED = [...SECOND_KEYS, 'notAsked', 'waiting', 'proposals', 'deletedScheduleEntsObj', '_RT'];
/**
 * Zero, false, an empty text, an empty list and an object without keys all count as no answer, and
 * so does the option 'select'.
 */
const isNothing = (value: unknown) =>
  !value || value === 'select' || (typeof value === 'object' && Object.keys(value).length === 0);
/**
 * Reduces a return to its answers, from the inside out: { a: 0, b: [{ c: null }], d: 'Y' } becomes
 * { d: 'Y' }, because the row is empty without c, and the list without the row. Empty rows vanish,
 * so the positions of the others may shift.
 */
const plain = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(plain).filter((row) => !isNothing(row));
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).flatMap(([key, each]) => {
      // A remembered key is dropped with everything below it, before its value is looked at.
      const told = REMEMBERED.includes(key) || /_Disp/.test(key) ? undefined : plain(each);
      return isNothing(told) ? [] : [[key, told]];
    }),
  );
};

/** A different answer, as if the user had clicked the wrong option. */
const slip = ({ field: { kind }, value }: Control) =>
  kind === 'yesNo' ? (value === 'Y' ? 'N' : 'Y') : kind === 'tick' ? !value : null;

/** A page, or the page of a row, opened with the saved return. */
interface Place {
  page: PageData;
  /**
   * The index counts from 0 in the table of the saved return.
   */
  row?: { table: string; index: number };
}
/**
 * The local data of the page opened before is cleared first, and the row is prepared before the
 * page is built, since the page reads both when it is created.
 */
function open({ page, row }: Place) {
  state.localFormData = {};
  if (row) prepareRowPage(row.table, row.index);
  return new ReturnPage(page);
}
/**
 * Finds the pages that can be edited, and one more place for each row that has a page of its own.
 * The return must have been started already: formData only decides which sections apply, while the
 * rows are found by opening the pages.
 */
function placesIn(formData: Record<string, unknown>): Place[] {
  // A section without a flag always belongs to the return.
  const isIn = ({ flag }: (typeof contents)[0]) => !flag || !!formData[flag];
  const names = contents.filter(isIn).flatMap(({ pages }) => pages.map(({ name }) => name));
  const listed = pages.filter(({ name, readOnly }) => names.includes(name) && !readOnly);
  const rows = listed.flatMap((page) =>
    open({ page }).tables.flatMap(({ name: table, entry, value }) =>
      entry.by === 'pages'
        ? value.map((_, index) => ({
            page: pages.find(({ name }) => name === entry.edit)!,
            row: { table, index },
          }))
        : [],
    ),
  );
  return [...listed.map((page) => ({ page })), ...rows];
}

test.each([trust, losses, tradeUnion, lateParty, accumulation, spentAbroad])(
  'a mistaken click or an emptied field in $title costs nothing once it is put right',
  ({ answers, today }) => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    // The app's modules share this one object, so it is filled in place instead of being replaced.
    Object.assign(ruleState, stateOn(today));
    const { formData } = prepare(answers, ruleState);
    startReturn(structuredClone(formData));
    const lost: Record<string, unknown> = {};
    for (const place of placesIn(formData)) {
      // The keys are collected from one opening of the page; each is then tried on a page and a
      // return of its own.
      for (const key of open(place).sheet.controls.map(({ field }) => field.key)) {
        // A fresh copy for each key keeps one slip from spoiling the next comparison.
        startReturn(structuredClone(formData));
        const page = open(place);
        const control = page.sheet.control(key);
        const given = answer(control);
        // What the user can't type, or hasn't answered, can't be lost by a slip.
        if (control.disabled || control.computed || isNothing(given)) continue;
        // Taken after the page was opened, so that a change made by the opening itself isn't
        // blamed on the slip.
        const before = plain(currentReturn());
        // A Yes becomes No, any other answer to such a question becomes Yes, a tick is reversed,
        // and everything else is emptied.
        control.type(slip(control));
        // The control is looked up again, because the sheet may have changed with the slip.
        page.sheet.control(key).type(given);
        try {
          expect(plain(currentReturn())).toEqual(before);
        } catch (error) {
          // Failures are collected, so one run shows every field that loses something. Rows that
          // share a page also share the name here, and the last one to fail is kept.
          lost[`${place.page.name} ${key}`] = String(error).slice(0, 600);
        }
      }
    }
    expect(lost).toEqual({});
  },
);

test.each([
  ['HeldUnlistedEqShrPrYrFlg', 'HeldUnlistedEqShrPrYrDtls'],
  ['UnutilizedStcgFlag', 'ShortTermCapGain_UnutilizedCgPrvYrDtls'],
  ['UnutilizedLtcgFlag', 'LongTermCapGain_UnutilizedCgPrvYrDtls'],
])('a No to %s takes its list out, a Yes brings it back', (question, table) => {
  Object.assign(ruleState, stateOn(trust.today));
  // The list starts with a single empty row, which is enough to see it go and return.
  startReturn({ ...prepare(trust.answers, ruleState).formData, Incomes_gains: true, [table]: [{}] });
  // Both answers are given to the same return, No first. The row can only come back with the Yes
  // if it was kept somewhere in the meantime.
  const listed = ['N', 'Y'].map((answer) => {
    state.formData[question] = answer;
    // The answer was written straight into the state, without a page, so the schedules have to be
    // brought into line by hand.
    reconcileReturn();
    return rowsOf(state.formData, table).length;
  });
  expect(listed).toEqual([0, 1]);
});

test.each([
  ['capital_assets_sold_itr7', 'ShortTermCapGain_UnutilizedCgPrvYrDtls', 'UnutilizedStcgFlag', 'X'],
  ['cg_amnt_deemed_add_page_7', 'LongTermCapGain_UnutilizedCgPrvYrDtls', 'UnutilizedLtcgFlag', 'N'],
  ['part_a_general1_itr7', 'HeldUnlistedEqShrPrYrDtls', 'HeldUnlistedEqShrPrYrFlg', null],
  ['pick_an_itr_form', 'CG_PropertyDetails', 'itr7_SchRadio', 'list'],
])('a script on %s adds a row to %s, whatever was answered before', (name, table, question, before) => {
  Object.assign(ruleState, stateOn(trust.today));
  startReturn({ ...prepare(trust.answers, ruleState).formData, Incomes_gains: true, [question]: before });
  const page = open({ page: pages.find((page) => page.name === name)! });
  // The name of the method is put together from the table, which the type of ReturnPage doesn't
  // know, hence the cast.
  const add = (page as unknown as Record<string, () => void>)[`add${table}Fields`];
  // The first call has to get past an answer that may rule the list out; the second shows that the
  // row just added is still there and gets a neighbour.
  add();
  add();
  expect(rowsOf(currentReturn(), table)).toHaveLength(2);
});

test('rent that a file names at a house which is not let does not count before the house is', () => {
  Object.assign(ruleState, stateOn(houses.today));
  const [let_, own] = houses.answers.PropertyDetails;
  // The second house isn't let, yet the file names 176667 of unpaid rent for it.
  const unpaid = { ...own, PropertyDetails_RentNotRealized: 176667 };
  startReturn(prepare({}, ruleState).formData);
  mergeStored({ ...houses.answers, PropertyDetails: [let_, unpaid] }, String(ASSESSMENT_YEAR));
  // The results must be those of the sample without that amount.
  expect(currentReturn()).toMatchObject(houses.expected);
  const [page] = placesIn(state.formData).filter(
    ({ row }) => row?.table === 'PropertyDetails' && row.index === 1,
  );
  const house = open(page);
  // Once the house is let, the amount shows up unasked, so it was set aside when the file was
  // merged and not thrown away.
  house.sheet.control('PropertyDetails_ifLetOut').type('Y');
  expect(house.sheet.control('PropertyDetails_RentNotRealized').value).toBe(176667);
});

test('an answer that is asked on two pages has gone from both once it is emptied', () => {
  Object.assign(ruleState, stateOn(trust.today));
  // Only with this answer the second question on audits appears beside the due date.
  const { formData } = prepare({ ...trust.answers, LiableSec44ABflg: 'N' }, ruleState);
  // The first element of each option is its code, the value that is typed into a control.
  const lists = files['json/options.json'] as Record<string, [code: string][]>;
  // Collects the fields that have a twin under another key, on the pages that can be edited.
  const shared = pages
    .filter(({ readOnly }) => !readOnly)
    .flatMap((page) =>
      allOf(page.body).flatMap((each) => (each.is === 'field' && each.sameAs ? { page, ...each } : [])),
    );
  // Every code of the field's list is tried; a field without a list is taken for a yes or no
  // question.
  const stays = shared.flatMap(({ page, key, sameAs, options }) =>
    (options ? lists[options].map(([code]) => code) : ['Y', 'N']).flatMap((code) => {
      startReturn(structuredClone(formData));
      const control = open({ page }).sheet.control(key);
      control.type(code);
      control.type(null);
      // Both keys are read after the answer was typed and emptied. If either still holds
      // something, the field is reported along with the code that stuck.
      const { [key]: here, [sameAs!]: there } = currentReturn();
      return here || there ? `${key} ${code}` : [];
    }),
  );
  expect(stays).toEqual([]);
});

test('the two answers that the first pages ask for are the same under all their keys, wherever they are changed', () => {
  Object.assign(ruleState, stateOn(trust.today));
  const first = { StatusOrCompanyType: '5', ResidentialStatus: 'NRI' };
  // A draft from the portal may contain only the first pages.
  startReturn(prepare({}, ruleState).formData);
  mergeStored(first, String(ASSESSMENT_YEAR));
  // Each pair holds one answer under its two keys, read from the saved state and not from the open
  // page.
  const held = () => {
    const { StatusOrCompanyType, OrgFirmInfo_StatusOrCompanyType } = state.formData;
    const { ResidentialStatus, FilingStatus_ResidentialStatus } = state.formData;
    return [
      [StatusOrCompanyType, OrgFirmInfo_StatusOrCompanyType],
      [ResidentialStatus, FilingStatus_ResidentialStatus],
    ];
  };
  // Types the answers on a page and leaves it as saved, and only then looks at the state. The
  // return isn't started again between the calls, so each step builds on the one before: the
  // emptied residence is still null after the status changes to 4.
  const after = (name: string, answers: Record<string, unknown>) => {
    const page = open({ page: pages.find((page) => page.name === name)! });
    for (const [key, code] of Object.entries(answers)) page.sheet.control(key).type(code);
    page.leave('select_schedule_7', 'saved');
    return held();
  };
  const both = (status: unknown, residence: unknown) => [
    [status, status],
    [residence, residence],
  ];
  expect(held()).toEqual(both('5', 'NRI'));
  const general = { OrgFirmInfo_StatusOrCompanyType: '7', FilingStatus_ResidentialStatus: 'RES' };
  // GENERAL is declared further down, which works because this function runs only after the whole
  // module was evaluated.
  expect(after(GENERAL, general)).toEqual(both('7', 'RES'));
  expect(after('wizard_page1_itr7', first)).toEqual(both('5', 'NRI'));
  expect(after(GENERAL, { FilingStatus_ResidentialStatus: null })).toEqual(both('5', null));
  expect(after('select_status', { StatusOrCompanyType: '4' })).toEqual(both('4', null));
});

/**
 * These two must stand above the next test.each, whose table reads them as soon as the module is
 * loaded.
 */
const GENERAL = 'part_a_general1_itr7';
const AUDITS = 'parta_general2_itr7';
test.each([
  ['a party that gives up its exemption', party, null, GENERAL, 'NONE'],
  ['a trust that denies an audit', trust, 'N', AUDITS, undefined],
])(
  'to look at what is asked about audits changes no answer of %s',
  (_, sample, audited, first, exemption) => {
    Object.assign(ruleState, stateOn(sample.today));
    startReturn(prepare({ ...sample.answers, LiableSec44ABflg: audited }, ruleState).formData);
    // Opens a page and leaves it, changing the exemption only if one is given. Since plain drops
    // second keys and empty values, the two answers about audits are also returned as they are.
    const visit = (name: string, exemption?: string) => {
      const page = open({ page: pages.find((page) => page.name === name)! });
      if (exemption) page.sheet.control('FilingStatus_SecExemptionClaimed').type(exemption);
      page.leave('select_schedule_7', 'saved');
      const { DueDate_IsAudited, DueDate_IsAuditedElsewhere } = state.formData;
      return [plain(state.formData), DueDate_IsAudited, DueDate_IsAuditedElsewhere];
    };
    // The first visit includes the one intended change, and its result is the measure. The two
    // visits after it only look, in the order audits, then general, and must both leave the same
    // answers.
    const before = visit(first, exemption);
    expect([AUDITS, GENERAL].map((name) => visit(name))).toEqual([before, before]);
  },
);

test('a question that is asked again shows its first answer, also once that has changed', () => {
  Object.assign(ruleState, stateOn(trust.today));
  // The key exemption is given a stale NONE on top of the trust's answers. The page has to show
  // 11, which can only come from the rest of the return.
  startReturn({ ...prepare(trust.answers, ruleState).formData, exemption: 'NONE' });
  // The page is found by the field it asks, so its name doesn't matter here.
  const asked = pages.find(({ body }) =>
    allOf(body).some((each) => each.is === 'field' && each.key === 'exemption'),
  )!;
  expect(open({ page: asked }).sheet.control('exemption').value).toBe('11');
});
