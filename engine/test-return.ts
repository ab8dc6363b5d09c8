import type { FormData, OpenRow, PageAdapter, ReturnContext } from './context';

/** For tests: the context with which the engine's functions are called, for the given form data. */
export const returnOf = (
  formData: FormData,
  more: Partial<ReturnContext> & { today?: string } = {},
): ReturnContext => ({
  formData,
  localFormData: {},
  now: () => new Date(`${more.today ?? '2024-07-15'}T10:30:00`),
  ...more,
});

/** For tests: a page with one open row, which records the calls of `setValues`. */
export function pageWith(
  openRow?: Partial<OpenRow>,
  parts: string[] = [],
): PageAdapter & { setValuesCalls: unknown[][] } {
  const setValuesCalls: unknown[][] = [];
  const open = openRow && { table: '', index: -1, row: {}, inPopUp: true, ...openRow };
  return {
    setValuesCalls,
    openRow: (table) => (table === undefined || table === open?.table ? open : undefined),
    rowsOf: () => undefined,
    rowAround: () => open?.row,
    setValues: (...values) => setValuesCalls.push(values),
    hasControl: (key) => parts.includes(key),
    has: (selector) => parts.includes(selector),
  };
}
