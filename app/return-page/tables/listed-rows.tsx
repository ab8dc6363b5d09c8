import { useMemo } from 'preact/hooks';
import type { Row } from '../../../engine/context';
import { isGiven } from '../../../engine/form-data';
import type { FieldData, RowsData } from '../../../form/define';
import { hasInput, isFigure, isQuestion } from '../../brenn-core/return/form';
import { rowsOf } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { Input } from '../inputs/input';
import { mayHaveMessages, Messages } from '../inputs/messages';
import { Value } from '../inputs/value';
import { SheetProvider, useElements } from '../page/context';
import { showsRow } from '../page/element-models';
import { ScrollingFrame } from '../page/scrolling-frame';
import type { Table } from '../page/table';
import { columnClass } from '../page/value-text';
import { RowBlock, RowButtons } from './row-buttons';
import { Tick } from './ticks';
import { roomFor } from './widths';

/** The rows of a table for reading, each with buttons to change and to delete it. */
export function ListedRows({ table }: { table: Table }) {
  const { readOnly, tables } = table.page.definition;
  const { repeated = [] } = table.definition;
  const view = table.page.view.value;
  // A review page also shows the answers that are otherwise found only on the page of the row.
  const shown = readOnly
    ? [...table.fields.filter((field) => hasInput(field) && !field.helps && !field.masked), ...repeated]
    : table.columns;
  const isFlat = !readOnly || tables[table.name].nested.length === 0;
  const Layout = isFlat && roomFor(shown).toRead ? AsTable : AsBlocks;
  const again = Object.fromEntries(repeated.map(({ key }) => [key, view[key]]));
  // A figure of 0 is shown as an empty cell.
  const rows = table.parts.of(table.records.value).map(({ row, index }) => ({
    row: Object.fromEntries(Object.entries({ ...row, ...again }).filter(([, value]) => value !== 0)),
    index,
  }));
  return <Layout table={table} fields={shown} rows={rows} />;
}

interface Props {
  table: Table;
  fields: FieldData[];
  rows: { row: Row; index: number }[];
}

function AsTable({ table, fields, rows }: Props) {
  return (
    <ScrollingFrame class="table-frame" labelledBy={table.labelledBy}>
      <table class="table vesk_table_repeatative">
        <thead>
          <tr>
            <th scope="col">{t('No.')}</th>
            {fields.map(({ key, label, kind }) => (
              <th key={key} scope="col" class={columnClass({ kind })}>
                {t(label)}
              </th>
            ))}
            {table.canChange && <td />}
          </tr>
        </thead>
        <tbody>
          {rows.map(({ row, index }) => (
            <tr
              key={index}
              ref={(element) => showsRow(element, table.placeOf(index))}
              class={`veskselectedelm ${table.editor.value?.place.index === index ? 'edited' : ''}`}
            >
              <td class="vesk_serialnumber">
                <Tick table={table} index={index} />
                {index + 1}
              </td>
              {fields.map((field) => (
                <td key={field.key} class={columnClass(field)}>
                  <Value field={field} value={row[field.key]} isMissing={table.lacks(field, index)} />
                </td>
              ))}
              {table.canChange && (
                <td class="row-buttons">
                  <RowButtons table={table} index={index} />
                </td>
              )}
            </tr>
          ))}
        </tbody>
      </table>
    </ScrollingFrame>
  );
}

/**
 * The control that validates this answer on a review page. The errors shown beside the answer come from this control.
 */
const controlInReview = (table: Table, index: number, { key }: FieldData) =>
  table.at(index)?.all.find(({ field: { key: own, sameAs = own } }) => sameAs === key);

interface RowAnswerProps {
  table: Table;
  index: number;
  field: FieldData;
  value: unknown;
}

/** An answer in a row with its label and, on a review page, with its error. */
function RowAnswer({ table, index, field, value }: RowAnswerProps) {
  const control = controlInReview(table, index, field);
  const id = `${field.key}-${index}`;
  return (
    <div class={`field-${field.kind}`}>
      <dt id={control && `${id}-label`}>{t(field.label)}</dt>
      <dd>
        {control && isQuestion(control.field) ? (
          <Input control={control} id={id} labelledBy={`${id}-label`} describedBy={`${id}-messages`} />
        ) : (
          <Value field={field} value={value} isMissing={table.lacks(field, index)} />
        )}
        {mayHaveMessages(control, table.page) && <Messages control={control} id={`${id}-messages`} />}
      </dd>
    </div>
  );
}

/**
 * Arranges the fields of a row in lines. Three or more fields of one entity get a line of their own; smaller groups
 * share one.
 */
function inLines(fields: FieldData[]): FieldData[][] {
  const hasLine = ({ entity }: FieldData) => fields.filter((field) => field.entity === entity).length > 2;
  const lines: FieldData[][] = [];
  fields.forEach((field, i) => {
    const before = fields[i - 1];
    const goesOn = before && (before.entity === field.entity || !(hasLine(before) || hasLine(field)));
    if (goesOn) lines.at(-1)!.push(field);
    else lines.push([field]);
  });
  return lines;
}

/** Shows rows that are too wide for a table as blocks, in which each value has its label. */
function AsBlocks({ table, fields, rows }: Props) {
  const lines = inLines(fields);
  const { readOnly } = table.page.definition;
  /** Whether a line holds the amounts of a head of income, which are shown even if they are empty. */
  const isHead = (line: FieldData[]) =>
    isFigure(line[0]) && line.every(({ entity }) => entity === line[0].entity && entity !== table.name);
  /**
   * The fields of a line that are shown. A review page leaves out empty answers without an error, except in the amounts
   * of a head of income.
   */
  const shownFields = (line: FieldData[], row: Row, index: number) =>
    readOnly && !isHead(line)
      ? line.filter((field) => isGiven(row[field.key]) || controlInReview(table, index, field)?.errors)
      : line;
  return (
    <ol class="row-blocks">
      {rows.map(({ row, index }) => (
        <RowBlock key={index} table={table} place={table.placeOf(index)}>
          {lines
            .map((line) => shownFields(line, row, index))
            .filter((line) => line.length > 0)
            .map((fields) => (
              <dl key={fields[0].key}>
                {fields.map((field) => (
                  <RowAnswer
                    key={field.key}
                    table={table}
                    index={index}
                    field={field}
                    value={row[field.key]}
                  />
                ))}
              </dl>
            ))}
          {readOnly && <InnerTables table={table} index={index} />}
        </RowBlock>
      ))}
    </ol>
  );
}

/** The tables inside a row, as a review page shows them. */
function InnerTables({ table, index }: { table: Table; index: number }) {
  const Elements = useElements();
  const { page } = table;
  const sheet = useMemo(() => {
    const { tables } = page.definition;
    const row = table.value[index];
    const filled = tables[table.name].nested.filter((name) => rowsOf(row, name).length > 0);
    const elements = filled.map((name): RowsData => ({
      is: 'rows',
      table: name,
      title: tables[name].title!,
      columns: [],
      totals: [],
      entry: { by: 'none' },
    }));
    const sheet = page.newSheet(elements, table.placeOf(index));
    sheet.tables.forEach((table) => table.refresh());
    return sheet;
  }, []);
  return (
    <SheetProvider value={sheet}>
      <Elements elements={sheet.elements} />
    </SheetProvider>
  );
}
