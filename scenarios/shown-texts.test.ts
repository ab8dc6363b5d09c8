// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import '../app/test-globals';
import { loadOptions } from '../app/brenn-core/return/options';
import { prepareRowPage, recordAt } from '../app/brenn-core/return/place';
import { currentReturn, startReturn, state } from '../app/brenn-core/return/return-state';
import { ReturnPage } from '../app/return-page/page/return-page';
import { ruleState } from '../engine/rules/state';
import type { PageData } from '../form/define';
import { files, prepare, stateOn } from './prepare';
import trust from './trust-with-all-heads';

// Vitest moves these mocks above the imports, so the page gets the stub as well. Leaving a page
// would otherwise save a draft; the rest of the module stays real.
vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));
vi.mock(import('../app/brenn-core/platform/assets'), async (original) => ({
  ...(await original()),
  loadOnce: async <T>(file: string) => files[file] as T,
}));
// The options must be there before a page is built, and they come through the mock above.
await loadOptions();

const pages = Object.entries(files).flatMap(([file, page]) =>
  file.startsWith('json/pages/') ? [page as PageData] : [],
);
const lists = files['json/options.json'] as Record<string, [code: string, english: string][]>;

test('the text of a drop-down follows its code at once, and is saved with it', () => {
  Object.assign(ruleState, stateOn(trust.today));
  const { formData } = prepare(trust.answers, ruleState);
  const wrong = new Set<string>();
  let tried = 0;
  // A page is tried once by itself and once for each table whose rows it edits.
  const places = pages
    .filter(({ readOnly }) => !readOnly)
    .flatMap((page) => [undefined, ...page.rowOf].map((table) => [page, table] as const));
  for (const [definition, table] of places) {
    // Each page gets its own copy, so that what is typed on one can't reach the next.
    startReturn(structuredClone(formData));
    if (table) prepareRowPage(table, -1);
    const page = new ReturnPage(definition);
    // Rows are added before the drop-downs are collected, because an empty table has none to try.
    for (const table of page.tables) if (table.isTyped && !table.notAsked) table.append();
    const dropDowns = page.form.all.filter(({ field, computed }) => field.kind === 'choice' && !computed);
    const judge = (data: typeof formData) => {
      // All drop-downs are judged after each entry, since one choice can change or hide another.
      // Where no code is chosen, the text must be null too.
      for (const { field, place, notAsked } of dropDowns) {
        const { [field.key]: code = null, [field.shownIn!]: text = null } = recordAt(data, place);
        const isRight = text === (lists[field.options!].find(([own]) => own === code)?.[1] ?? null);
        if (!notAsked && !isRight) wrong.add(`${definition.name} ${field.key}`);
      }
    };
    for (const control of dropDowns.filter(({ notAsked }) => !notAsked))
      for (const [code] of lists[control.field.options!].slice(0, 2)) {
        control.type(code);
        tried++;
        judge(currentReturn());
      }
    // The pages of single rows end here; only whole pages are left and compared with the saved
    // return.
    if (table) continue;
    page.leave('elsewhere', 'saved');
    judge(state.formData);
  }
  expect([...wrong]).toEqual([]);
  // This keeps the test from passing because hardly any drop-down was found.
  expect(tried).toBeGreaterThan(100);
});
