import { fieldAt, labelPrefix, type ErrorRecord } from '../../../engine/check/error-records';
import type { FormData, Row } from '../../../engine/context';
import { dateAs, readStoredDate } from '../../../engine/date-reader';
import { VFCompute } from '../../../engine/for-scripts/vf-compute';
import { isWorthKeeping, isEmptyAnswer, MAX_ROUNDS, rowWithAskedAnswers } from '../../../engine/not-asked';
import { ruleState, rulesOf } from '../../../engine/rules/state';
import type { FieldData } from '../../../form/define';
import { ask } from '../../brenn-core/dialogs/ask';
import { unmask } from '../../brenn-core/dialogs/busy';
import { saveAs } from '../../brenn-core/platform/save-as';
import { currentReturn, rowsOf, state } from '../../brenn-core/return/return-state';
import { hasFormula, holds, markProposals, recompute } from '../../brenn-core/return/rules';
import { changesIfTicked } from '../../brenn-core/return/schedules';
import { withZeros } from '../../brenn-core/texts/codes';
import { inEnglish, t } from '../../brenn-core/texts/translate';
import { csvFields } from '../page/markup';
import type { Table } from '../page/table';
import { validatorOf } from '../page/validator';
import { storedText } from '../page/value-text';
import {
  cellFor,
  cellsIn,
  faultOfEmpty,
  hasLostLetters,
  lineOf,
  lostLetters,
  readCells,
  type Mistake,
} from './csv';
import {
  similarAmountColumn,
  cellOf,
  columnAt,
  columnsOf,
  columnsUnder,
  heading,
  mostInside,
  rowFrom,
  type Column,
} from './csv-columns';
import { sumsIn } from './sums';

/** The byte order mark, without which spreadsheets do not recognise Unicode. */
const UNICODE = '\ufeff';

/**
 * A value as it is written to the file. Dates name their month, because a spreadsheet may return 2024-03-04 as
 * 3/4/2024.
 */
function written({ field }: Column, value: unknown) {
  const date = field.kind === 'date' && readStoredDate(value);
  return date ? dateAs(date, 'dd-Mon-yyyy') : (value ?? '');
}

/** Saves the rows as a file. For an empty table, the file is a template with only the headings. */
export function exportRows(table: Table) {
  const columns = columnsOf(table, mostInside(table));
  const rows = table.answered.map((row) => columns.map((column) => written(column, cellOf(column, row))));
  const lines = [columns.map((column) => heading(column)), ...rows].map(lineOf);
  saveAs(new Blob([UNICODE, lines.join('\n')], { type: 'text/csv' }), `${table.name}.csv`);
}

/** Decodes a file, which is not in Unicode if an older spreadsheet has saved it. */
function textOf(bytes: ArrayBuffer) {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return new TextDecoder('windows-1252').decode(bytes);
  }
}

/**
 * The largest file that is read, with some ten thousand rows. A larger file would freeze the page, and is hardly a
 * table of a return.
 */
const LARGEST = 5_000_000;

/**
 * UTF-16 text that was decoded in another character set: it has a byte order mark, or a null at every second
 * character.
 */
const UTF_16 = /^(ÿþ|þÿ|[^\0]\0[^\0]\0|\0[^\0]\0[^\0])/;

/** Says why the headings of a file could not be read. */
function faultOf(text: string, table: Table) {
  if (text.includes('\0'))
    return t(
      UTF_16.test(text)
        ? 'This file is in UTF-16. Save it in the spreadsheet as “CSV UTF-8 (comma delimited)”.'
        : 'This is not a CSV file. Save the table in the spreadsheet as “CSV UTF-8 (comma delimited)”.',
    );
  if (/^.*;/.test(text))
    return t(
      'Semicolons stand between the cells. Save the file again with commas: LibreOffice asks for the separator, Excel takes the list separator from the region settings of Windows.',
    );
  if (hasLostLetters(text.split(/[\r\n]/)[0])) return lostLetters();
  const headings = columnsOf(table, 1).map((column) => heading(column));
  return t('The first line must hold the headings: {headings}', { headings: headings.join(', ') });
}

function restored(field: FieldData, value: unknown, row: Row) {
  if (field.kind !== 'text' || typeof value !== 'string') return value;
  const judge = validatorOf(field);
  return withZeros(value, field, (code) => !judge(code, row).errors);
}

const mistake = (text: string, line = 1, column = ''): Mistake => ({ line, column, text });

type Lines = ReturnType<typeof cellsIn>;
type Columns = (Column | undefined)[];

/** A column that only numbers the rows is ignored. */
const isNumbering = (heading: string) => /^(s|sr|sl)[. ]*no\.?$|^#$|^क्रम?[. ]*सं/i.test(heading.trim());

/** The headings that match no column of the table, if there are values below them. */
const unknownIn = ([head, ...lines]: Lines, columns: Columns) =>
  head.cells.filter(
    (cell, i) =>
      cell.trim() && !columns[i] && !isNumbering(cell) && lines.some(({ cells }) => cells[i]?.trim()),
  );

/**
 * Reports unknown headings that are probably a wrong name for a column that the file lacks. This is done for required
 * columns, and for amounts even if the rows would be valid without them.
 */
function misnamed(unknown: string[], columns: Columns, table: Table, missing: Set<string>, line: number) {
  const absent = columnsOf(table, 1).filter(({ key }) => !columns.some((column) => column?.key === key));
  const meant = new Map(
    unknown.flatMap((text) => {
      const column = similarAmountColumn(text, absent);
      return column ? [[text, heading(column)]] : [];
    }),
  );
  const others = unknown.filter((text) => !meant.has(text));
  // An error without a column means that a row needs at least one of several amounts.
  const lacksAmount = missing.has('') && absent.some(({ field }) => field.kind === 'amount');
  const lacking = absent
    .map((column) => heading(column))
    .filter((name) => others.length > 0 && missing.has(name) && ![...meant.values()].includes(name));
  return [
    ...Array.from(meant, ([text, column]) =>
      mistake(
        t('If “{column}” is meant, write that as the heading. If not, delete this column.', { column }),
        line,
        text,
      ),
    ),
    ...lacking.map((name) =>
      mistake(
        t('The file has no such column. If it is one of these, correct its heading: {columns}', {
          columns: others.join('; '),
        }),
        line,
        name,
      ),
    ),
    ...(lacksAmount ? others : []).map((text) => mistake(t('The table has no such column.'), line, text)),
  ];
}

/** Reports values without a heading, and headings that appear twice. */
function misplaced([head, ...lines]: Lines, columns: Columns): Mistake[] {
  const headings = head.cells.flatMap((cell, i) => {
    if (!cell.trim() || isNumbering(cell)) return [];
    if (!columns[i]) return hasLostLetters(cell) ? mistake(lostLetters(), head.number, cell) : [];
    const isSecond = columns.indexOf(columns[i]) < i;
    return isSecond
      ? mistake(t('This heading appears twice. Delete one of the columns.'), head.number, cell)
      : [];
  });
  const cells = lines.flatMap(({ cells, number }) =>
    cells.flatMap((text, i) =>
      text.trim() && !head.cells[i]?.trim()
        ? mistake(t('No heading stands above “{text}”.', { text }), number)
        : [],
    ),
  );
  return [...headings, ...cells];
}

/** The value of an empty cell, unless a formula can compute it from the rest of the row. */
export const initialOf = ({ key, initial }: FieldData) => (hasFormula(key) ? undefined : initial);

/** Converts the lines of a file to rows, and lists the cells that are not valid. */
function rowsFrom(lines: Lines, columns: Columns, table: Table) {
  const all = [...columnsOf(table, 0), ...columns.filter((column) => !!column?.inside)] as Column[];
  const { rows, mistakes } = readCells(
    lines.map(({ cells }) =>
      Object.fromEntries(columns.flatMap((column, i) => (column ? [[column.key, cells[i] ?? '']] : []))),
    ),
    all.map((column) => ({
      ...column.field,
      key: column.key,
      label: heading(column),
      initial: initialOf(column.field),
    })),
    lines.map(({ number }) => number),
  );
  const complete = rows.map((values) => {
    const row = rowFrom(values, all);
    for (const field of csvFields(table.fields)) row[field.key] = restored(field, row[field.key], row);
    return row;
  });
  return { rows: complete, mistakes };
}

/** Removes the answers that the row's own page would not ask for. The keys of changed fields are added to `changed`. */
function askedOnly({ name, definition }: Table, row: Row, view: FormData, changed: Set<string>): Row {
  return (definition.askedWhen ?? []).reduce(
    (arranged, [when, keys]) =>
      rowWithAskedAnswers(arranged, keys, holds(when, view, arranged, [name]), changed),
    row,
  );
}

/** The rows of a table, with the added ones computed and completed as if they had been entered on their own page. */
export function withAdded(table: Table, before: Row[], added: Row[]): Row[] {
  const view: FormData = { ...currentReturn(), [table.name]: [...before, ...added] };
  const eachAdded = (change: (row: Row) => Row) =>
    rowsOf(view, table.name).map((row, i) => (i < before.length ? row : change(row)));
  let changed = new Set([table.name]);
  for (let round = 0; round < MAX_ROUNDS && changed.size > 0; round++) {
    recompute(view, [...changed]);
    changed = new Set();
    view[table.name] = eachAdded((row) => askedOnly(table, row, view, changed));
  }
  const others = rowsOf(view, table.name).slice(0, before.length);
  markProposals(view);
  view[table.name] = [...others, ...rowsOf(view, table.name).slice(before.length)];
  return eachAdded((row) => ({ ...row, ...shownTexts(table, row) }));
}

/** Whether values of this column were dropped, because their rows do not need them. */
const isLeftOut = (column: Column, read: Row[], kept: Row[]) =>
  read.some((row, i) => isWorthKeeping(cellOf(column, row)) && isEmptyAnswer(cellOf(column, kept[i])));

function outcome(count: number, leftOut: Column[], unknown: string[]) {
  const columns = leftOut.map((column) => heading(column)).join('; ');
  const read = columns
    ? t('Rows read: {count}. Left out, where a row does not ask for it: {columns}', { count, columns })
    : t('Rows read: {count}', { count });
  if (unknown.length === 0) return read;
  return t('{read}. Passed over, as the table has no such column: {columns}', {
    read,
    columns: unknown.join('; '),
  });
}

/** If rows belong in another table, this is reported only once instead of for each line. */
function reportedOnce(mistakes: Mistake[], { fields }: Table) {
  const texts = fields.flatMap(({ ofOtherTable }) => (ofOtherTable ? t(ofOtherTable) : []));
  const first = new Map(mistakes.map(({ text }, i) => [text, i] as const).reverse());
  return mistakes.filter(({ text }, i) => !texts.includes(text) || first.get(text) === i);
}

/** Marks the rows of a file that the table already has. Each existing row matches one row of the file at most. */
function repeatedIn(added: Row[], before: Row[], columns: Columns): boolean[] {
  const cellsOf = (row: Row) =>
    JSON.stringify(columns.map((column) => (column && cellOf(column, row)) ?? ''));
  const there = before.map(cellsOf);
  return added.map((row) => {
    const at = there.indexOf(cellsOf(row));
    if (at >= 0) there.splice(at, 1);
    return at >= 0;
  });
}

/**
 * Asks whether to add rows that the table already has: the file may have been read before, or the entries may be equal
 * by chance.
 */
function askWhetherToAdd(isRepeated: boolean[]) {
  const count = isRepeated.filter(Boolean).length;
  unmask();
  return ask(
    {
      title: 'Is this file read a second time?',
      text: 'Rows of the file that the table has already: {count} of {all}. If this file was read before, leave them out, or they count twice. If they are other entries that happen to be equal, add them.',
      action: 'Add them: both are right',
      otherwise: 'Leave them out',
    },
    { count: String(count), all: String(isRepeated.length) },
  );
}

/**
 * Reads the rows of a file into a table, after its existing rows or in their place. If there is any mistake in the
 * file, nothing is read and all mistakes are returned.
 */
export async function importRows(table: Table, file: File, keeps: boolean): Promise<Mistake[]> {
  if (file.size > LARGEST) return [mistake(t('This file is too large for a table. Choose another one.'))];
  const text = textOf(await file.arrayBuffer());
  const [head, ...lines] = cellsIn(text, undefined, cellFor(text));
  const columns = columnsUnder(head?.cells ?? [], table);
  if (text.includes('\0') || !columns.some(Boolean)) return [mistake(faultOf(text, table))];
  if (lines.length === 0) return [mistake(t('There are no rows below the headings.'))];
  const before = keeps ? table.answered : [];
  const { most } = table;
  if (before.length + lines.length > most)
    return [mistake(t('The table holds no more than {most} rows.', { most }), lines[0].number)];

  const { rows: added, mistakes } = rowsFrom(lines, columns, table);
  const rows = withAdded(table, before, added);
  const unread = new Set(mistakes.map(({ line, column }) => `${line} ${column}`));
  const faults = (await faultsIn(table, rows))
    .filter(({ index }) => index >= before.length)
    .map(({ index, ...fault }) => ({ ...fault, line: lines[index - before.length].number }))
    .filter(({ line, column }) => !unread.has(`${line} ${column}`));
  const sums = sumsIn([head, ...lines]).map(({ number }) =>
    mistake(t('This line is a total of other lines. Delete it, or it counts once more.'), number),
  );
  const isRepeated = repeatedIn(rows.slice(before.length), before, columns);
  const isOfRepeated = ({ line }: Mistake) => isRepeated[lines.findIndex(({ number }) => number === line)];
  const unknown = unknownIn([head, ...lines], columns);
  const missing = new Set(faults.filter((fault) => !isOfRepeated(fault)).map(({ column }) => column));
  const others = [
    ...misplaced([head, ...lines], columns),
    ...misnamed(unknown, columns, table, missing, head.number),
    ...mistakes,
    ...faults,
  ].filter(({ line }) => !sums.some((sum) => sum.line === line));
  // Lines with totals are reported first, because they may have caused the errors of other lines.
  const all = [...sums, ...others.sort((one, other) => one.line - other.line)];

  const leavesOut =
    isRepeated.includes(true) && all.every(isOfRepeated) && !(await askWhetherToAdd(isRepeated));
  if (all.length > 0 && !leavesOut) return reportedOnce(all, table);

  const isTaken = (_: Row, i: number) => !leavesOut || !isRepeated[i];
  const kept = rows.slice(before.length).filter(isTaken);
  const read = added.filter(isTaken);
  const leftOut = columns.filter((column) => column && isLeftOut(column, read, kept)) as Column[];
  table.replace(
    [...rows.slice(0, before.length), ...kept],
    () => outcome(kept.length, leftOut, unknown),
    // Undo removes only the added rows, so that later changes to the others are kept.
    keeps ? () => table.replace(table.value.slice(0, before.length)) : undefined,
  );
  return [];
}

const shownTexts = ({ fields }: Table, row: Row) =>
  Object.fromEntries(
    fields.flatMap((field) => (field.shownIn ? [[field.shownIn, storedText(field, row[field.key])]] : [])),
  );

/** Removes the name of the field from a message, since the list of mistakes shows it in a column of its own. */
function withoutName(text: string, { field }: Column) {
  const name = labelPrefix(inEnglish(field.label));
  return text.startsWith(name) ? text.slice(name.length) : text;
}

/**
 * Checks rows by the rules and by what the return JSON accepts, as if they were in the return and their schedule were
 * ticked.
 */
export async function faultsIn(table: Table, rows: Row[]) {
  const loadJson = async (file: string) => {
    const content = await ruleState.loadJson(file);
    // Without this file no errors would be found, so the import must fail.
    if (!content) throw new Error(`${file} could not be loaded.`);
    return content;
  };
  const data = { ...currentReturn(), ...changesIfTicked(table.name) };
  const engine = new VFCompute(data, true, true, { ...ruleState, loadJson });
  const errors = await new Promise<ErrorRecord[]>((resolve, reject) => {
    // A script may have replaced this function by one that returns nothing.
    Promise.resolve(engine.processCsvData(table.name, rows, resolve)).catch(reject);
  });
  const { _fci: metadata } = rulesOf(state.formData);
  return errors.map(({ ErrorValidations_ErrField: place, ErrorValidations_ErrDescription: text }) => {
    const { key, rows: way } = fieldAt(metadata, place);
    const [{ index }] = way;
    const column = columnAt(table, key, way.at(1));
    if (!column) return { index, column: '', text: t(text) };
    const fault = t(withoutName(text, column));
    const isEmpty = isEmptyAnswer(cellOf(column, rows[index]));
    return {
      index,
      column: heading(column),
      ...(isEmpty ? faultOfEmpty(column.field, fault) : { text: fault }),
    };
  });
}
