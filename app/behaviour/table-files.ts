/**
 * Tables as text, for scripts: a line for each row, the values between commas. The attributes of the table's element say
 * which columns there are.
 */
import type { Row } from '../../engine/context';
import { guarded } from '../../engine/members';
import type { Group } from '../brenn-core/return/form';
import { answersTo, type ShownOption } from '../brenn-core/return/options';
import { controlOf } from '../return-page/page/find';
import { pageOnView } from '../return-page/page/page-on-view';
import { cellsIn, lineOf, withoutMark } from '../return-page/table-files/csv';

const keyOf = (element: Element, name: string) =>
  `${element.getAttribute('entityname')}_${element.getAttribute(name)}`;

/** The keys of the fields of a table; where rows are typed in their list, those of a row that the page, or a script, makes. */
export function getRepFields(table: Element, entity: string): string[] {
  if (table.hasAttribute('ang_add')) {
    const page = pageOnView() as unknown as Record<string, () => Group>;
    return Object.keys(page[`${entity}Fields`]().controls);
  }
  const fields = table.querySelector('.veskselectedelm')?.querySelectorAll('[entityname][name]') ?? [];
  return Array.from(fields, (field) => keyOf(field, 'name'));
}

function withoutIgnored(columns: string[], table: Element) {
  const ignored = table.getAttribute('ignoreimport')?.split(',').map(Number) ?? [];
  return columns.filter((_, position) => !ignored.includes(position));
}

/** A file holds all that a row is asked for, also where scripts get fewer fields. */
const columnsOf = (table: Element, entity: string) =>
  table.getAttribute('csv_fields')?.split(',') ??
  withoutIgnored(
    table.hasAttribute('ang_add')
      ? Object.keys(pageOnView()!.newRow(entity).controls)
      : getRepFields(table, entity),
    table,
  );

/** Adds the rows to a text that begins with the headings, and to a list of what was written. */
export function convertToCsv(
  table: Element,
  entity: string,
  text: string,
  list: Row[],
  rows: Row[],
): [string, Row[]] {
  const written = [...list];
  let result = text;
  guarded(
    undefined,
    () => {
      if (rows.length === 0) return;
      const columns = columnsOf(table, entity);
      for (const row of rows) {
        const cells = columns.map((key) => row[key] ?? '');
        result += `\n${lineOf(cells)}`;
        written.push(Object.fromEntries(columns.map((key, i) => [key, cells[i]])));
      }
    },
    'exception ',
  )();
  return [result, written];
}

/** The rows that the lines of a file hold, as `convertToCsv` writes them. Empty ones are passed over. */
export function convertCsvToJson(
  lines: string[],
  columns: string[],
  table: Element,
  csvFields: string | null | undefined,
  headings: number,
): Row[] {
  const keys = csvFields ? columns : withoutIgnored(columns, table);
  const dummy = table.getAttribute('dummyfield');
  return cellsIn(lines.slice(headings).join('\n'), Boolean).map(({ cells }) => {
    const row: Row = Object.fromEntries(keys.map((key, i) => [key, withoutMark(cells[i] ?? '')]));
    return dummy ? { ...row, [dummy]: null } : row;
  });
}

/** Long drop-downs are searched by typing: their options are on screen only meanwhile. */
const optionsIn = (dropdown: Element): ShownOption[] =>
  dropdown instanceof HTMLSelectElement
    ? Array.from(dropdown.options, ({ value, text }) => ({ valueField: value, displayField: text }))
    : answersTo(controlOf(dropdown)!.field);

/** Gives imported rows the shown texts of their drop-downs. */
export function addMissingDropdownValues(rows: Row[], table: Element): Row[] {
  guarded(
    undefined,
    () => {
      const dropdowns = table.querySelector('.veskselectedelm')?.querySelectorAll('[valpr]') ?? [];
      for (const dropdown of dropdowns) {
        const options = optionsIn(dropdown);
        for (const row of rows) {
          const value = keyOf(dropdown, 'valpr');
          const shown = keyOf(dropdown, 'disppr');
          const option = options.find(({ valueField }) => valueField === row[value]);
          if (row[value] === '' || row[value] == null)
            Object.assign(row, { [value]: 'select', [shown]: 'Select' });
          else if (option) row[shown] = option.displayField;
        }
      }
    },
    'error inside addMissingDropdownValues',
  )();
  return rows;
}
