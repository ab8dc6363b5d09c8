import { signal } from '@preact/signals';
import type { FieldData, Kind } from '../../../form/define';

/** How much room the answer of a field needs in a row, in widths of a letter; texts by their length. */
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
/** What is only read needs no room to type. */
const COMPUTED = 10;

const narrow = matchMedia('(max-width: 45rem)');
const medium = matchMedia('(max-width: 62rem)');
/** As many letters as stand beside each other: on a usual screen, on the smallest that people work on, on a narrow window. */
const lettersOnPage = () => (narrow.matches ? 26 : medium.matches ? 60 : 96);
const page = signal(lettersOnPage());
for (const width of [narrow, medium]) width.addEventListener('change', () => (page.value = lettersOnPage()));

const widthOf = ({ kind, length = LONGEST_TEXT, computed }: FieldData) =>
  (computed ? COMPUTED : WIDTHS[kind]) ?? Math.min(LONGEST_TEXT, Math.max(length + 3, 10));

/** Whether a row of these fields fits on one line, to read it or to type into it. */
export function roomFor(fields: FieldData[]) {
  const width = fields.reduce((sum, field) => sum + widthOf(field), 0);
  return { toType: width <= page.value, toRead: width * 0.7 <= page.value };
}
