import type { Row } from '../../engine/context';
import { fieldAt, type ErrorRecord } from '../../engine/check/error-records';
import type { FieldData } from '../../form/define';
import { saveAs } from '../brenn-core/save-as';
import { currentReturn } from '../brenn-core/return-state';
import { engineOver } from '../brenn-core/rules';
import { t } from '../brenn-core/translate';
import { convertCsvToJson, convertToCsv, csvFields, isBlank, readCells, type Mistake } from './csv';
import type { Table } from './table';
import { storedText } from './value-text';

/** The first line of a file holds the headings. */
const HEADINGS = 1;

const heading = ({ label }: FieldData) => t(label).replace(/[,\s]+/g, ' ');

/** Spreadsheets take a text for Unicode only when it begins with this. */
const UNICODE = '\ufeff';

/** Offers the rows as a file. Says which columns hold commas: they would come back as two cells. */
export function exportRows(table: Table): string[] {
  const fields = csvFields(table.fields);
  const [text] = convertToCsv(table.element!, table.name, fields.map(heading).join(','), [], table.value);
  saveAs(new Blob([UNICODE, text], { type: 'text/csv' }), `${table.name}.csv`);
  const holdsComma = ({ key }: FieldData) => table.value.some((row) => /[,\n]/.test(String(row[key] ?? '')));
  return fields.filter(holdsComma).map(({ label }) => t(label));
}

/** Files from older spreadsheets are not in Unicode. */
function textOf(bytes: ArrayBuffer) {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return new TextDecoder('windows-1252').decode(bytes);
  }
}

/** Puts the rows of a file into the table, or nothing when there is any mistake in them. */
export async function importRows(table: Table, file: File): Promise<Mistake[]> {
  const lines = textOf(await file.arrayBuffer()).split(/\r\n|\r|\n/);
  const fields = csvFields(table.fields);
  if (lines[0].split(',').length < fields.length)
    return [
      {
        line: 1,
        column: '',
        text: t('The first line must hold the headings: {headings}', {
          headings: fields.map(heading).join(', '),
        }),
      },
    ];
  const tooLong = lines.flatMap((line, i) => {
    const isTooLong = i >= HEADINGS && !isBlank(line.split(',').slice(fields.length).join());
    const text = t('There are more cells than columns. A comma ends a cell, also inside an amount.');
    return isTooLong ? [{ line: i + 1, column: '', text }] : [];
  });
  if (tooLong.length > 0) return tooLong;
  const keys = fields.map(({ key }) => key);
  const records = convertCsvToJson(lines, keys, table.element!, keys.join(), HEADINGS);
  const numbers = lines.flatMap((line, i) => (i < HEADINGS || isBlank(line) ? [] : [i + 1]));
  const { most = Infinity } = table.definition;
  if (records.length > most)
    return [
      {
        line: numbers[most],
        column: '',
        text: t('The table holds no more than {most} rows.', { most }),
      },
    ];

  const { rows, mistakes } = readCells(records, fields, numbers);
  if (mistakes.length > 0) return mistakes;
  const complete = rows.map((row) => ({ ...row, ...shownTexts(table, row) }));
  const faults = await faultsIn(table, complete, numbers);
  if (faults.length === 0) table.replace(complete, t('{count} rows are read.', { count: complete.length }));
  return faults;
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
async function faultsIn(table: Table, rows: Row[], lines: number[]): Promise<Mistake[]> {
  const engine = engineOver(currentReturn());
  const records = await new Promise<ErrorRecord[]>((told, failed) => {
    engine.processCsvData(table.name, rows, (records) => told(records as ErrorRecord[])).catch(failed);
  });
  return records.map(({ ErrorValidations_ErrField: place, ErrorValidations_ErrDescription: text }) => {
    const { key, rows } = fieldAt(engine.fci, place);
    const field = table.fields.find((field) => field.key === key);
    return { line: lines[rows.at(-1)!.index], column: field ? t(field.label) : '', text: t(text) };
  });
}
