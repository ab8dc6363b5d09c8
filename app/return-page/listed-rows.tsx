/*
 * Lists the rows of a table for reading. ListedRows chooses the fields, the rows of the current
 * part and whether they may be changed, then hands these to one of two layouts: a plain table or a
 * block for each row. Both layouts turn the position within the part into the index in the whole
 * table, which the buttons and places need. In a review, the blocks also draw the tables nested in
 * a row through a sheet of their own.
 */
import { useMemo } from 'preact/hooks';
import type { Row } from '../../engine/context';
import type { FieldData } from '../../form/define';
import { hasInput } from '../brenn-core/form';
import { t } from '../brenn-core/translate';
import { SheetProvider } from './context';
import { Elements } from './elements';
import { showsRow } from './find';
import { DeleteButton, EditButton } from './row-buttons';
import { allOf, Sheet } from './sheet';
import type { Table } from './table';
import { Value } from './value';
import { roomFor } from './widths';
import { columnClass } from './value-text';

/** The rows of a table for reading, each with the way to change it. */
export function ListedRows({ table }: { table: Table }) {
  const { definition, page, parts, records } = table;
  const { readOnly } = page.definition;
  const canChange = !readOnly && definition.entry.by !== 'none';
  // A review shows all that a row holds, also what only its own page asks.
  const shown = table.fields.filter((field) =>
    readOnly ? hasInput(field) : definition.columns.includes(field.key),
  );
  // Columns follow the order of the definition, while a review keeps the order of the table's
  // fields. The sort works in place, which is harmless to table.fields because filter has made a
  // new array.
  if (!readOnly) shown.sort((a, b) => definition.columns.indexOf(a.key) - definition.columns.indexOf(b.key));
  const rows = parts.of(records.value);
  // Only the blocks draw nested tables, so a review of a table that has some must use them, even
  // if its fields would fit into columns.
  const isFlat = !readOnly || page.definition.tables[table.name].nested.length === 0;
  const Layout = isFlat && roomFor(shown).toRead ? AsTable : AsBlocks;
  return <Layout table={table} fields={shown} rows={rows} canChange={canChange} />;
}

/**
 * What both layouts get: fields in the order of display, and only the rows of the current part,
 * not all records.
 */
interface Props {
  table: Table;
  fields: FieldData[];
  rows: Row[];
  canChange: boolean;
}

/**
 * If rows can be changed, the heading gets an empty last cell, so that it has as many cells as the
 * rows with their buttons.
 */
function AsTable({ table, fields, rows, canChange }: Props) {
  return (
    <div class="table-frame">
      <table class="table vesk_table_repeatative">
        <thead>
          <tr>
            <th scope="col">{t('No.')}</th>
            {fields.map(({ key, label, kind }) => (
              <th key={key} scope="col" class={columnClass({ kind })}>
                {t(label)}
              </th>
            ))}
            {canChange && <td />}
          </tr>
        </thead>
        <tbody>
          {rows.map((row, i) => {
            // With parts.first at 50, the fourth row shown has i = 3 and index 53, and its number
            // reads 54. Using i alone would edit or delete a row of the first part.
            const index = table.parts.first + i;
            // The ref function also runs with null when the element is removed, so showsRow has to
            // accept that.
            return (
              <tr
                key={index}
                ref={(element) => showsRow(element, table.placeOf(index))}
                class={`veskselectedelm ${table.editor.value?.place.index === index ? 'edited' : ''}`}
              >
                <td class="vesk_serialnumber">{index + 1}</td>
                {fields.map((field) => (
                  <td key={field.key} class={columnClass(field)}>
                    <Value field={field} value={row[field.key]} />
                  </td>
                ))}
                {canChange && (
                  <td class="row-buttons">
                    <EditButton table={table} index={index} />
                    <DeleteButton table={table} index={index} />
                  </td>
                )}
              </tr>
            );
          })}
        </tbody>
      </table>
    </div>
  );
}

/** Rows with more columns than a page has room for: each value with its label. */
function AsBlocks({ table, fields, rows, canChange }: Props) {
  return (
    <ol class="row-blocks">
      {rows.map((row, i) => {
        // The same shift as in AsTable: the index counts from the start of the table, not of the
        // part.
        const index = table.parts.first + i;
        return (
          <li
            key={index}
            ref={(element) => showsRow(element, table.placeOf(index))}
            class="row-block veskselectedelm"
          >
            <div class="row-block-head">
              <span class="vesk_serialnumber">{index + 1}</span>
              {canChange && (
                <span class="row-buttons">
                  <EditButton table={table} index={index} />
                  <DeleteButton table={table} index={index} />
                </span>
              )}
            </div>
            <dl>
              {fields.map((field) => (
                <div key={field.key} class={`field-${field.kind}`}>
                  <dt>{t(field.label)}</dt>
                  <dd>
                    <Value field={field} value={row[field.key]} />
                  </dd>
                </div>
              ))}
            </dl>
            {table.page.definition.readOnly && <InnerTables table={table} index={index} />}
          </li>
        );
      })}
    </ol>
  );
}

/** What a review shows of the tables inside a row. */
function InnerTables({ table, index }: { table: Table; index: number }) {
  const { page, entry } = table;
  // The sheet is built once for each mounted block, so its tables persist when the block is drawn
  // again.
  const sheet = useMemo(() => {
    // Only a row with an editor has elements to search; otherwise the sheet stays empty.
    const elements = entry.by === 'editor' ? entry.elements : [];
    // Just the tables are kept, since the block already lists the fields of the row.
    const inner = allOf(elements).filter((element) => element.is === 'rows');
    const sheet = new Sheet(page, inner, table.placeOf(index));
    // The tables are refreshed before the sheet is returned, and so before they are first drawn.
    sheet.tables.forEach((table) => table.refresh());
    return sheet;
  }, []);
  return (
    <SheetProvider value={sheet}>
      <Elements elements={sheet.elements} />
    </SheetProvider>
  );
}
