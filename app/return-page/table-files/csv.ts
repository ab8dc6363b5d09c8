import type { Row } from '../../../engine/context';
import type { FieldData } from '../../../form/define';
import { answerFor, answersTo } from '../../brenn-core/return/options';
import { normaliseText, textMatcher } from '../../brenn-core/texts/text-search';
import { readText } from '../../brenn-core/texts/codes';
import { readWrittenDate } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import { amountFault, amountIn, hasCommaAsPoint, readRounded } from '../page/amount';
import { amountRules } from '../page/value-text';
import { matchAnswer } from './match-answer';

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
export const withoutMark = (cell: string) =>
  /^'/.test(cell) && CHANGED.test(cell.slice(1)) ? cell.slice(1) : cell;

const CELL = /(?:"([^"]*(?:""[^"]*)*)"|([^,\r\n]*))(,|\r\n?|\n|$)/y;
/** Rows that were copied out of a spreadsheet have tabs between their cells. */
const COPIED_CELL = /(?:"([^"]*(?:""[^"]*)*)"|([^\t\r\n]*))(\t|\r\n?|\n|$)/y;
/** How the cells of a file are parted: no heading holds a tab. */
export const cellFor = (text: string) => (/^.*\t/.test(text) ? COPIED_CELL : CELL);

/** The lines of a file that hold anything, with their numbers. A quoted cell may hold commas and line breaks. */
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

/** -1,25,000 or (125000): what was put down before, and was not so. */
const REVERSED = /^[-(]\s*(₹|rs\.?)?\s*\d/i;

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
  const normalised = normaliseText(cell);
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
            normaliseText(valueField) === normalised || normaliseText(displayField) === normalised,
        )?.valueField ??
        answerFor(field, cell) ??
        matchAnswer(field, cell)
      );
    case 'tick':
      return ['true', 'false'].includes(normalised) ? normalised === 'true' : undefined;
    default:
      return readText(cell, field);
  }
}

/** As many answers as a message can name where hundreds stand below each other; of a longer list it names the first. */
const FEW = 5;

/** What can stand in a cell, first what is like the text in it. */
function possible(field: FieldData, text: string) {
  const answers = answersTo(field).map(({ displayField }) => displayField);
  if (answers.length <= FEW) return { named: answers.join('; ') };
  const alike = answers.filter(textMatcher(text, 'beginning'));
  const named = alike.length > 0 ? alike : answers;
  return { named: (named.length > FEW ? [...named.slice(0, FEW), '…'] : named).join('; '), answers };
}

/** What an empty cell is told, with the words that are possible there. */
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
