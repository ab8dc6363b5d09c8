/*
 * Writes serial numbers into the rows of a table that are on view, in the style and from the start
 * that its attributes name. The exported function finds the place of each row, has it turned into
 * digits, letters or Roman numerals, and sets the text. Where the serial cell is bound to a field,
 * a copy of the row list takes the numbers too and is written back once, after the last row.
 */
import { guarded } from '../../../engine/members';
import { write } from '../../brenn-core/place';
import { rowsOf, state } from '../../brenn-core/return-state';
import { rowOf } from '../../return-page/find';
import { entityOf, inside, keyOf, setText } from '../elements';

/**
 * Must stay in falling order, pairs such as IV included: the first value that fits is taken.
 */
const NUMERALS: [number, string][] = [
  [1000, 'M'],
  [900, 'CM'],
  [500, 'D'],
  [400, 'CD'],
  [100, 'C'],
  [90, 'XC'],
  [50, 'L'],
  [40, 'XL'],
  [10, 'X'],
  [9, 'IX'],
  [5, 'V'],
  [4, 'IV'],
  [1, 'I'],
];

/** A number in Roman numerals. */
export function romanize(number: number): string {
  // 14 takes X, the remaining 4 takes IV, and 0 finds nothing, which ends the recursion.
  const [value, numeral] = NUMERALS.find(([value]) => value <= number) ?? [];
  return value ? numeral + romanize(number - value) : '';
}

/** How tables number their rows, by the style that they name. */
const styles: Record<string, (number: number) => string | number> = {
  numbers: (number) => number,
  caps: (number) => String.fromCharCode(64 + number),
  small: (number) => String.fromCharCode(96 + number),
  'caps-roman': romanize,
};

function serialIn(style: string, number: number) {
  if (style in styles) return styles[style](number);
  return style.includes('-roman') ? romanize(number).toLowerCase() : String.fromCharCode(number);
}

/** Numbers the rows on view, and keeps the numbers in the rows where the table has a field for them. */
export const updateSerialNo = guarded(undefined, (table: Element) => {
  const [first] = inside(table, '.vesk_serialnumber');
  if (!first) return;
  const style = table.getAttribute('serial-num-format') ?? 'numbers';
  const start = Number(table.getAttribute('start_from') ?? 1);
  const key = first.hasAttribute('formcontrolname') ? keyOf(first) : undefined;
  const entity = entityOf(first);
  const rows = [...rowsOf(state.localFormData, entity)];
  inside(table, '.veskselectedelm').forEach((row, i) => {
    const place = rowOf(row)?.index ?? i;
    const serial = serialIn(style, start + place);
    inside(row, '.vesk_serialnumber').forEach((element) => setText(element, String(serial)));
    // The list is a shallow copy, so the row is replaced and not changed in place.
    if (key && rows[place]) rows[place] = { ...rows[place], [key]: serial };
  });
  if (key && rows.length > 0) write({ [entity]: rows });
});
