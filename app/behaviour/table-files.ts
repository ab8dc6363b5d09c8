/**
 * Converts tables to text and back, for scripts: one line for each row, with commas between the values. The attributes
 * of the table's element define the columns.
 */
import type { Row } from '../../engine/context';
import { guarded } from '../../engine/members';
import type { Group } from '../brenn-core/return/form';
import { answersTo, type ShownOption } from '../brenn-core/return/options';
import { controlOf } from '../return-page/page/element-models';
import { pageOnView } from '../return-page/page/page-on-view';
import { cellsIn, lineOf, withoutMark } from '../return-page/table-files/csv';

const keyOf = (element: Element, name: string) =>
  `${element.getAttribute('entityname')}_${element.getAttribute(name)}`;

/**
 * The keys of a table's fields. If its rows are edited in place, the keys are read from a new row, because a script may
 * have replaced the function that creates it.
 */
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

/**
 * The columns of a file: those that the table names, or else all fields of a row. For rows edited in place,
 * `getRepFields` is not used, because in some tables it returns only the fields that scripts expect.
 */
const columnsOf = (table: Element, entity: string) =>
  table.getAttribute('csv_fields')?.split(',') ??
  withoutIgnored(
    table.hasAttribute('ang_add')
      ? Object.keys(pageOnView()!.newRow(entity).controls)
      : getRepFields(table, entity),
    table,
  );

/** Adds rows to the text of a file, which has its headings already, and to the list of written rows. Returns both. */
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

/** Reads rows from the lines of a file as `convertToCsv` writes them. Empty lines are skipped. */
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

/**
 * The options of a drop-down. A long drop-down renders its options only while the user searches them, so they are read
 * from the definition of its field.
 */
const optionsIn = (dropdown: Element): ShownOption[] =>
  dropdown instanceof HTMLSelectElement
    ? Array.from(dropdown.options, ({ value, text }) => ({ valueField: value, displayField: text }))
    : answersTo(controlOf(dropdown)!.field);

/** Adds the texts of the chosen options to imported rows. */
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
