import type { Row } from '../../../engine/context';
import type { FieldData } from '../../../form/define';
import { codeFromFile, answersTo } from '../../brenn-core/return/options';
import { normaliseText, textMatcher } from '../../brenn-core/texts/text-search';
import { readText } from '../../brenn-core/texts/codes';
import { readWrittenDate } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import { amountFault, amountIn, hasCommaAsPoint, readRounded } from '../page/amount';
import { amountRules } from '../page/value-text';
import { matchAnswer } from './match-answer';

/**
 * Texts that a spreadsheet would change when it opens the file. It would run formulas, drop digits of codes with
 * leading zeros or at least 12 digits, drop the century of dates before 1950, and take a text such as 12/5 for a date
 * or 12E5 for a power of ten. A number such as -5 is not a formula.
 */
const CHANGED =
  /^(?=[=@\t\r\n]|[-+](?![\d,]*(\.\d+)?$)|(0\d|\d{12})\d*$|\d\d-[a-z]{3}-1([0-8]\d|9[0-4])\d$|\d\d?[-/]\d\d?([-/]\d+)?$|\d+e\d+$)/i;
/**
 * A value as a cell of the file. An apostrophe keeps the spreadsheet from changing a text, and is removed when the
 * file is read.
 */
function asCell(value: unknown) {
  if (typeof value !== 'string') return value;
  const text = value.replace(CHANGED, "'");
  return /^"|[,\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
}
export const lineOf = (cells: unknown[]) => cells.map(asCell).join(',');
/** Removes the apostrophe that protects a text from being changed by a spreadsheet. */
export const withoutMark = (cell: string) =>
  /^'/.test(cell) && CHANGED.test(cell.slice(1)) ? cell.slice(1) : cell;

const CELL = /(?:"([^"]*(?:""[^"]*)*)"|([^,\r\n]*))(,|\r\n?|\n|$)/y;
/** A cell of rows that were copied out of a spreadsheet: tabs separate the cells. */
const COPIED_CELL = /(?:"([^"]*(?:""[^"]*)*)"|([^\t\r\n]*))(\t|\r\n?|\n|$)/y;
/**
 * The pattern for the cells of a file. If the first line contains a tab, tabs separate the cells, since no heading
 * contains one.
 */
export const cellFor = (text: string) => (/^.*\t/.test(text) ? COPIED_CELL : CELL);

/**
 * Splits a file into lines and their cells, and skips empty lines. A quoted cell may contain commas and line breaks.
 */
export function cellsIn(text: string, isFilled = (cell: string) => !!cell.trim(), pattern = CELL) {
  const lines: { number: number; cells: string[] }[] = [];
  let next = 1;
  let line = { number: next, cells: [] as string[] };
  pattern.lastIndex = 0;
  while (pattern.lastIndex < text.length) {
    const [whole, quoted, unquoted, end] = pattern.exec(text)!;
    line.cells.push(quoted?.replaceAll('""', '"') ?? unquoted);
    next += whole.split(/\r\n?|\n/).length - 1;
    if (/^[,\t]/.test(end) && pattern.lastIndex < text.length) continue;
    if (line.cells.some(isFilled)) lines.push(line);
    line = { number: next, cells: [] };
  }
  return lines;
}

export interface Mistake {
  /** Counted from 1, including the line with the headings. */
  line: number;
  column: string;
  text: string;
  /** All possible answers, if there are too many to name them in `text`. */
  answers?: string[];
}

/** A long number as a spreadsheet shows it, such as 1.23457E+14: its last digits are lost. */
const SHORTENED = /^\d(\.\d+)?E\+\d\d$/i;

const LOST_DIGITS =
  'The spreadsheet has shortened this number to “{text}”. Format its column as text there, and enter the number again.';

/** A negative amount, -1,25,000 or (125000), with which accounts reverse an earlier entry. */
const REVERSED = /^[-(]\s*(₹|rs\.?)?\s*\d/i;

/** Question marks in place of a Hindi word, from a file that was saved in a character set without Hindi. */
const LOST_LETTERS = /(^|[^\p{L}\p{M}\p{N}?])[?\ufffd]{2,}(?=$|[^\p{L}\p{M}\p{N}?])/u;
export const hasLostLetters = (text: string) => LOST_LETTERS.test(text);
export const lostLetters = () =>
  t(
    'The spreadsheet has turned these letters into question marks. If it shows question marks itself, type the letters again. Then save the file there as “CSV UTF-8 (comma delimited)” and read it again.',
  );

/** The value of a cell for its field; undefined if the text is not valid there. */
function readCell(field: FieldData, text: string): unknown {
  const cell = withoutMark(text.trim());
  if (!cell) return field.initial ?? null;
  if (SHORTENED.test(cell) || hasLostLetters(cell)) return undefined;
  const normalised = normaliseText(cell);
  switch (field.kind) {
    case 'amount':
    case 'count':
    case 'rate': {
      if (amountFault(cell, amountRules(field)) || hasCommaAsPoint(cell)) return undefined;
      const amount = amountIn(cell)!;
      // Spreadsheets show zero as a dash.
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
            normaliseText(valueField) === normalised || normaliseText(displayField) === normalised,
        )?.valueField ??
        codeFromFile(field, cell) ??
        matchAnswer(field, cell)
      );
    case 'tick':
      return ['true', 'false'].includes(normalised) ? normalised === 'true' : undefined;
    default:
      return readText(cell, field);
  }
}

/** How many possible answers a message names. If there are more, it names only the first ones. */
const FEW = 5;

/** The possible answers for a cell, those similar to its text first. */
function possible(field: FieldData, text: string) {
  const answers = answersTo(field).map(({ displayField }) => displayField);
  if (answers.length <= FEW) return { named: answers.join('; ') };
  const alike = answers.filter(textMatcher(text, 'beginning'));
  const named = alike.length > 0 ? alike : answers;
  return { named: (named.length > FEW ? [...named.slice(0, FEW), '…'] : named).join('; '), answers };
}

/** The message for an empty cell, with the answers that are possible there. */
export function faultOfEmpty(field: FieldData, text: string): Pick<Mistake, 'text' | 'answers'> {
  const { named, answers } = possible(field, '');
  return named
    ? { text: `${text} ${t('Write one of these: {answers}', { answers: named })}`, answers }
    : { text };
}

function faultOf(field: FieldData, text: string): Pick<Mistake, 'text' | 'answers'> {
  if (SHORTENED.test(text.trim())) return { text: t(LOST_DIGITS, { text }) };
  if (hasLostLetters(text)) return { text: lostLetters() };
  if (field.kind === 'amount' && REVERSED.test(text.trim()))
    return {
      text: t(
        'No minus here: “{text}”. If it reverses another line, take it off there and delete this one.',
        { text },
      ),
    };
  const { named, answers } = possible(field, text);
  if (!named) return { text: t('Not valid here: “{text}”.', { text }) };
  return {
    text: t('Not valid here: “{text}”. Write one of these: {answers}', { text, answers: named }),
    answers,
  };
}

/** Converts the texts of imported rows to the values of their fields, and lists the cells that are not valid. */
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
