// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../app/test-globals';
import type { Control } from '../app/brenn-core/return/form';
import { startReturn, state } from '../app/brenn-core/return/return-state';
import { ReturnPage } from '../app/return-page/page/return-page';
import { ruleState } from '../engine/rules/state';
import type { PageData } from '../form/define';
import party from './political-party';
import { files, prepare, stateOn } from './prepare';
import { row, type Answers, type Scenario } from './scenario';
import withShop from './trust-with-shop';
import updated from './updated-trust';

vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/** Returns the errors that the check of the whole return finds, and those that one page shows. */
function open({ answers, today = '2024-10-14' }: Scenario, changes: Answers, name: string) {
  // The imported ruleState is one shared object, so it is changed in place. prepare gets the same
  // object, and so the errors and the page go by the same day.
  Object.assign(ruleState, stateOn(today));
  const { formData, errors } = prepare({ ...answers, ...changes }, ruleState);
  startReturn(formData);
  // This state outlives a call, so the local answers of the case before are dropped before the
  // page is built.
  state.localFormData = {};
  const pages = Object.entries(files).filter(([file]) => file.startsWith('json/pages/'));
  // The page is found by the name in its data, not by its path. With a name that no page has,
  // ReturnPage would get undefined, because the ! only quiets the type check.
  const page = new ReturnPage(pages.map(([, data]) => data as PageData).find((data) => data.name === name)!);
  return { errors, page };
}

const SOURCES = 'Sources_of_Funds_BS_ITR7';
const ASSETS = 'Application_of_Funds_BS_ITR7';
/**
 * Empties one side of the balance sheet: tables become [], other values 0. Only the matching keys
 * are returned, so the result can be laid over the full answers.
 */
const without = (side: RegExp): Answers =>
  Object.fromEntries(
    Object.entries(withShop.answers)
      .filter(([key]) => side.test(key))
      .map(([key, value]) => [key, Array.isArray(value) ? [] : 0]),
  );
const noSources = without(/^(OwnFund|OtherReserveAmount|LongTermBorrowings)/);
const noAssets = without(/^(FixedAsset|ApplicationOfFunds|CurrentAssets)/);

test.each<[string, Scenario, Answers, errors: string[], held: string[]]>([
  ['a balance sheet that agrees', withShop, {}, [], []],
  ['two sides that differ', withShop, { FixedAsset_NetBlock: 1380100 }, ['TempEntityPDM2_Temp7'], [ASSETS]],
  ['assets alone, which are filled in first', withShop, noSources, ['OwnFund_TotalFund'], [SOURCES]],
  ['sources alone, which are filled in first', withShop, noAssets, ['TempEntityPDM2_Temp7'], [ASSETS]],
  ['a paid tax on an updated return', updated, {}, [], []],
  [
    'an unpaid tax on an updated return',
    updated,
    { TaxPayment1: [] },
    ['PartB_ATI_Temp_TaxDue10_11'],
    ['Schedule_ATI_ITR7'],
  ],
])('%s: the pages that do not let go', (_, scenario, changes, errors, held) => {
  const pages = scenario === withShop ? [SOURCES, ASSETS] : ['Schedule_ATI_ITR7'];
  // leave gives a falsy value where a page holds the user back, and the filter keeps those pages.
  // The return is opened anew for each page, so that one attempt to leave can't influence the
  // next.
  expect(
    pages.filter((name) => !open(scenario, changes, name).page.leave('preview_itr7', 'validated')),
  ).toEqual(held);
  // These errors are those of the whole return, so it does not matter which page is opened.
  expect(open(scenario, changes, pages[0]).errors).toEqual(errors);
});

test('who is to look at the check before he pays gets there', () => {
  const { page } = open(updated, { TaxPayment1: [] }, 'Schedule_ATI_ITR7');
  // The same unpaid tax holds this page in the table above, where the target is the preview and
  // the mode is 'validated'.
  expect(page.leave('error_list_itr7', 'saved')).toBe(true);
});

test('an audit that the conditions of a party call done is not kept as undone', () => {
  const audit = { AuditFlag: 'Y', ...row('AuditDetails', { AuditedSection: '13A' }) };
  const { page } = open(party, { AuditDetails: [audit] }, 'parta_general2_itr7');
  const table = page.tables.find(({ name }) => name === 'AuditDetails')!;
  table.edit(0);
  // The row must be opened with edit first, because the sheet is taken from the editor.
  const { sheet } = table.editor.peek()!;
  (sheet.control('AuditFlag') as Control).type('N');
  expect(page.check(sheet)).toBe(false);
});
