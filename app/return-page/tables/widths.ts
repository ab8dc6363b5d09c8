import { signal } from '@preact/signals';
import type { FieldData, Kind } from '../../../form/define';

/** The width of a field in a row, in letters. The width of a text is computed from its maximum length. */
const WIDTHS: Partial<Record<Kind, number>> = {
  amount: 15,
  count: 9,
  rate: 9,
  date: 14,
  choice: 22,
  yesNo: 14,
  oneOf: 30,
  tick: 6,
  check: 0,
  shown: 0,
};
const LONGEST_TEXT = 26;
/** Computed values need less width, as nothing is typed there. */
const COMPUTED = 10;

const narrow = matchMedia('(max-width: 45rem)');
const medium = matchMedia('(max-width: 62rem)');
/** The number of letters that fit on a line: in a narrow window, on a small screen and on a usual one. */
const lettersOnPage = () => (narrow.matches ? 26 : medium.matches ? 60 : 96);
const page = signal(lettersOnPage());
for (const width of [narrow, medium]) width.addEventListener('change', () => (page.value = lettersOnPage()));

const widthOf = ({ kind, length = LONGEST_TEXT, computed }: FieldData) =>
  (computed ? COMPUTED : WIDTHS[kind]) ?? Math.min(LONGEST_TEXT, Math.max(length + 3, 10));

/** Whether a row of these fields fits on one line: `toType` with inputs, `toRead` as plain text. */
export function roomFor(fields: FieldData[]) {
  const width = fields.reduce((sum, field) => sum + widthOf(field), 0);
  return { toType: width <= page.value, toRead: width * 0.7 <= page.value };
}
