import type { Row } from '../../engine/context';
import { fieldAt, type ErrorRecord } from '../../engine/check/error-records';
import type { FieldData } from '../../form/define';
import { saveAs } from '../brenn-core/save-as';
import { currentReturn } from '../brenn-core/return-state';
import { engineOver } from '../brenn-core/rules';
import { t } from '../brenn-core/translate';
import { cellsIn, convertToCsv, csvFields, readCells, type Mistake } from './csv';
import type { Table } from './table';
import { validatorOf } from './validator';
import { storedText } from './value-text';

const heading = ({ label }: FieldData) => t(label).replace(/[,\s]+/g, ' ');

/** Spreadsheets take a text for Unicode only when it begins with this. */
const UNICODE = '\ufeff';

/** Offers the rows as a file; without any it holds the headings, to be filled in. */
export function exportRows(table: Table) {
  const fields = csvFields(table.fields);
  const [text] = convertToCsv(table.element!, table.name, fields.map(heading).join(','), [], table.value);
  saveAs(new Blob([UNICODE, text], { type: 'text/csv' }), `${table.name}.csv`);
}

/** Files from older spreadsheets are not in Unicode. */
function textOf(bytes: ArrayBuffer) {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return new TextDecoder('windows-1252').decode(bytes);
  }
}

/** A table of some ten thousand rows. What is larger is no such file, and would hold up the page. */
const LARGEST = 5_000_000;

const letters = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{M}\p{N}]/gu, '');

/** The field under each heading of a file, whatever the language in which the file was written. */
const columnsOf = (headings: string[], fields: FieldData[]) =>
  headings.map((text) => fields.find(({ label }) => [label, t(label)].map(letters).includes(letters(text))));

/** Numbers with a fixed count of digits lose their zeros in a spreadsheet. */
function withZeros(field: FieldData, value: unknown, row: Row) {
  const { kind, length = 0 } = field;
  if (kind !== 'text' || typeof value !== 'string' || !/^\d+$/.test(value)) return value;
  const judge = validatorOf(field);
  const full = value.padStart(length, '0');
  return judge(value, row).errors && !judge(full, row).errors ? full : value;
}

/**
 * Puts the rows of a file into the table, behind those that it has or in their place. When there is any mistake in the
 * file, nothing is read and all mistakes are told.
 */
export async function importRows(table: Table, file: File, keeps: boolean): Promise<Mistake[]> {
  const told = (text: string, line = 1, column = '') => ({ line, column, text });
  if (file.size > LARGEST) return [told(t('This file is too large for a table. Choose another one.'))];
  const [head, ...lines] = cellsIn(textOf(await file.arrayBuffer()));
  const fields = csvFields(table.fields);
  const columns = columnsOf(head?.cells ?? [], fields);
  if (!columns.some(Boolean)) {
    const headings = fields.map(heading).join(', ');
    return [told(t('The first line must hold the headings: {headings}', { headings }))];
  }
  if (lines.length === 0) return [told(t('There are no rows below the headings.'))];
  const before = keeps ? table.value : [];
  const { most = Infinity } = table.definition;
  if (before.length + lines.length > most)
    return [told(t('The table holds no more than {most} rows.', { most }), lines[0].number)];

  const outside = [head, ...lines].flatMap(({ cells, number }) =>
    cells.flatMap((cell, i) => {
      if (columns[i] || !cell.trim()) return [];
      if (number === head.number) return told(t('The table has no such column.'), number, cell);
      // The column is told of once.
      return head.cells[i]?.trim()
        ? []
        : told(t('“{text}” has no heading above it.', { text: cell }), number);
    }),
  );
  const records = lines.map(({ cells }) =>
    Object.fromEntries(columns.flatMap((field, i) => (field ? [[field.key, cells[i] ?? '']] : []))),
  );
  const numbers = lines.map(({ number }) => number);
  const { rows, mistakes } = readCells(records, fields, numbers);
  const complete = rows.map((row) => {
    const full = Object.fromEntries(
      fields.map((field) => [field.key, withZeros(field, row[field.key], row)]),
    );
    return { ...full, ...shownTexts(table, full) };
  });
  const unread = new Set(mistakes.map(({ line, column }) => `${line} ${column}`));
  const faults = (await faultsIn(table, [...before, ...complete]))
    .filter(({ index }) => index >= before.length)
    .map(({ index, column, text }) => told(text, numbers[index - before.length], column))
    .filter(({ line, column }) => !unread.has(`${line} ${column}`));
  const all = [...outside, ...mistakes, ...faults].sort((one, other) => one.line - other.line);
  if (all.length === 0)
    table.replace([...before, ...complete], t('Rows read: {count}', { count: complete.length }));
  return all;
}

const shownTexts = ({ fields }: Table, row: Row) =>
  Object.fromEntries(
    fields
      .filter(({ shows }) => shows)
      .map(({ key, shows }) => [
        key,
        storedText(
          fields.find((field) => field.key === shows),
          row[shows!],
        ),
      ]),
  );

/** Checks rows as if they stood in the return, by its rules and by what the return JSON takes. */
async function faultsIn(table: Table, rows: Row[]) {
  const engine = engineOver(currentReturn());
  const records = await new Promise<ErrorRecord[]>((told, failed) => {
    engine.processCsvData(table.name, rows, (records) => told(records as ErrorRecord[])).catch(failed);
  });
  return records.map(({ ErrorValidations_ErrField: place, ErrorValidations_ErrDescription: text }) => {
    const { key, rows } = fieldAt(engine.fci, place);
    const field = table.fields.find((field) => field.key === key);
    return { index: rows.at(-1)!.index, column: field ? t(field.label) : '', text: t(text) };
  });
}
