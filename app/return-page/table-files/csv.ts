import type { Row } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import type { FieldData } from '../../../form/define';
import { answerFor, answersTo, type ShownOption } from '../../brenn-core/return/options';
import { asWritten } from '../../brenn-core/texts/as-written';
import { readText } from '../../brenn-core/texts/codes';
import { readWrittenDate } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import { amountFault, amountIn, hasCommaAsPoint, readRounded } from '../page/amount';
import { controlOf } from '../page/find';
import { pageOnView } from '../page/page-on-view';
import { amountRules } from '../page/value-text';

/**
 * Tables as text: a line for each row, the values between commas. The attributes of the table's element say which
 * columns there are.
 */

const keyOf = (element: Element, name: string) =>
  `${element.getAttribute('entityname')}_${element.getAttribute(name)}`;

/** The keys of the fields of a table. */
export function getRepFields(table: Element, entity: string): string[] {
  if (table.hasAttribute('ang_add')) {
    return Object.keys(pageOnView()!.newRow(entity).controls);
  }
  const fields = table.querySelector('.veskselectedelm')?.querySelectorAll('[entityname][name]') ?? [];
  return Array.from(fields, (field) => keyOf(field, 'name'));
}

function withoutIgnored(columns: string[], table: Element) {
  const ignored = table.getAttribute('ignoreimport')?.split(',').map(Number) ?? [];
  return columns.filter((_, position) => !ignored.includes(position));
}

const columnsOf = (table: Element, entity: string) =>
  table.getAttribute('csv_fields')?.split(',') ?? withoutIgnored(getRepFields(table, entity), table);

/**
 * What a spreadsheet would compute or run as soon as it opens the file, where after a sign only a whole number is none;
 * what it would shorten: codes that begin with zeros or have 12 digits and more, and the years of dates before 1950; and
 * what it would take for a date or a power: the door 12/5, the code 12E5.
 */
const CHANGED =
  /^(?=[=@\t\r\n]|[-+](?![\d,]*(\.\d+)?$)|(0\d|\d{12})\d*$|\d\d-[a-z]{3}-1([0-8]\d|9[0-4])\d$|\d\d?[-/]\d\d?([-/]\d+)?$|\d+e\d+$)/i;
/** A text that stays one, in one cell. The mark before it goes when the file is read back. */
function asCell(value: unknown) {
  if (typeof value !== 'string') return value;
  const text = value.replace(CHANGED, "'");
  return /^"|[,\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
}
export const lineOf = (cells: unknown[]) => cells.map(asCell).join(',');
/** The text of a cell without the mark that has kept it a text. */
const withoutMark = (cell: string) => (/^'/.test(cell) && CHANGED.test(cell.slice(1)) ? cell.slice(1) : cell);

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

const CELL = /(?:"([^"]*(?:""[^"]*)*)"|([^,\r\n]*))(,|\r\n?|\n|$)/y;

/** The lines of a file that hold anything, with their numbers. A quoted cell may hold commas and line breaks. */
export function cellsIn(text: string, isFilled = (cell: string) => !!cell.trim()) {
  const lines: { number: number; cells: string[] }[] = [];
  let next = 1;
  let line = { number: next, cells: [] as string[] };
  CELL.lastIndex = 0;
  while (CELL.lastIndex < text.length) {
    const [whole, quoted, plain, end] = CELL.exec(text)!;
    line.cells.push(quoted?.replaceAll('""', '"') ?? plain);
    next += whole.split(/\r\n?|\n/).length - 1;
    if (end === ',' && CELL.lastIndex < text.length) continue;
    if (line.cells.some(isFilled)) lines.push(line);
    line = { number: next, cells: [] };
  }
  return lines;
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

export interface Mistake {
  /** The line of the file. */
  line: number;
  column: string;
  text: string;
  /** What could stand there instead, where that is too long for the text. */
  answers?: string[];
}

/** 123456789012345 as a spreadsheet shows it: its last digits are lost. */
const SHORTENED = /^\d(\.\d+)?E\+\d\d$/i;

const LOST_DIGITS =
  'The spreadsheet has shortened this number to “{text}”. Format its column as text there, and enter the number again.';

/** A word of Hindi, after it was saved in a character set that has none. */
const LOST_LETTERS = /(^|[^\p{L}\p{M}\p{N}?])[?\ufffd]{2,}(?=$|[^\p{L}\p{M}\p{N}?])/u;
export const hasLostLetters = (text: string) => LOST_LETTERS.test(text);
export const lostLetters = () =>
  t(
    'The spreadsheet has turned these letters into question marks. Save the file there as “CSV UTF-8 (comma delimited)” and read it again.',
  );

/** What a cell means to its field; undefined when it means nothing. */
function readCell(field: FieldData, text: string): unknown {
  const cell = withoutMark(text.trim());
  if (!cell) return field.initial ?? null;
  if (SHORTENED.test(cell) || hasLostLetters(cell)) return undefined;
  const plain = asWritten(cell);
  switch (field.kind) {
    case 'amount':
    case 'count':
    case 'rate': {
      if (amountFault(cell, amountRules(field)) || hasCommaAsPoint(cell)) return undefined;
      const amount = amountIn(cell)!;
      // So a spreadsheet shows zero.
      return amount === '-' ? 0 : readRounded(amount, amountRules(field));
    }
    case 'date':
      return readWrittenDate(cell);
    case 'choice':
    case 'oneOf':
    case 'yesNo':
      return (
        answersTo(field).find(
          ({ valueField, displayField }) =>
            asWritten(valueField) === plain || asWritten(displayField) === plain,
        )?.valueField ?? answerFor(field, cell)
      );
    case 'tick':
      return ['true', 'false'].includes(plain) ? plain === 'true' : undefined;
    default:
      return readText(cell, field);
  }
}

/** As many answers as a message can name. */
const FEW = 20;

function faultOf(field: FieldData, text: string): Pick<Mistake, 'text' | 'answers'> {
  if (SHORTENED.test(text.trim())) return { text: t(LOST_DIGITS, { text }) };
  if (hasLostLetters(text)) return { text: lostLetters() };
  const answers = answersTo(field).map(({ displayField }) => displayField);
  if (answers.length === 0 || answers.length > FEW)
    return { text: t('“{text}” is not valid here.', { text }), answers };
  return {
    text: t('“{text}” is not valid here. Write one of these: {answers}', {
      text,
      answers: answers.join('; '),
    }),
  };
}

/** The texts of imported rows, each from its line, as values of their fields; and the cells that mean nothing there. */
export function readCells(rows: Row[], fields: FieldData[], lines: number[]) {
  const mistakes: Mistake[] = [];
  const read = rows.map((row, i) =>
    Object.fromEntries(
      fields.map((field) => {
        const text = String(row[field.key] ?? '');
        const value = readCell(field, text);
        if (value === undefined)
          mistakes.push({
            line: lines[i],
            column: t(field.label),
            ...faultOf(field, text),
          });
        return [field.key, value];
      }),
    ),
  );
  return { rows: read, mistakes };
}
