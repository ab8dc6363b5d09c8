import type { ReturnContext, Row } from '../context';
import { countsOf } from '../counts';
import { dateOf, readStoredDate } from '../date-reader';
import { rowsFound, rowsIn } from '../form-data';
import { guarded } from '../members';

/** The checks that a rule may name, each with its validator; the first two match a pattern instead. */
const CHECKS: Record<string, string> = {
  mandatory: '',
  regExp: '',
  noDuplicate: '_doNotAllowDuplicates',
  noMoreThan: '_doNotAllowMoreThan',
  charactersAt: '_allowSetBetweenRange',
  notTogether: '_doNotAllowAllSet',
  dateBetween: '_dateRange',
  dateRange: '_dateRange_1',
  maxDate: '_maxDate_1',
  minDate: '_minDate_1',
  dateFormat: '_dateFormat',
  ipRange: '_ipaddressRange',
};
const DATA_TYPES = ['string', 'date', 'boolean', 'integer', 'long', 'number'];

/** Whether fields of a data type have a check. */
export const hasCheck = (datatype: string, vtype: string) =>
  DATA_TYPES.includes(datatype) && Object.hasOwn(CHECKS, vtype);

type Validator = (
  context: ReturnContext,
  value: string,
  value1: string,
  value2: string,
  formcontrolname: string,
  _fdata: unknown,
) => boolean;

const isBlank = (text: string) => ['', 'undefined', 'null'].includes(text);
const listIn = (text: string): unknown[] => (isBlank(text) ? [] : JSON.parse(text));
const tableRows = (rows: unknown): Row[] =>
  rowsIn(typeof rows === 'string' && !isBlank(rows) ? JSON.parse(rows) : rows);

/**
 * Counts the rows that hold a value. It may be stored as a text, a number or a boolean: "1" and 1 are the same value.
 */
function countOf(context: ReturnContext, rows: Row[], key: string, value: unknown, exempt: unknown[] = []) {
  const counts = countsOf(context, rows, key, (row) => row[key]);
  const count = (form: unknown) => (exempt.includes(form) ? 0 : (counts.get(form) ?? 0));
  const number = Number(value);
  return count(String(value)) + count(number) + (number === 0 || number === 1 ? count(number === 1) : 0);
}

/** Converts a date to a number that can be compared without the time of day. */
const dayOf = (date: Date | null) =>
  date ? date.getFullYear() * 10_000 + date.getMonth() * 100 + date.getDate() : NaN;
const storedDay = (value: unknown) => dayOf(readStoredDate(value));
const isMillis = (value: string) => value !== '' && Number.isFinite(Number(value));
const millis = (value: string) =>
  isMillis(value) ? Number(value) : (readStoredDate(value)?.getTime() ?? NaN);

const DATE_FORMATS: Record<string, RegExp> = {
  'dd-mmm-yyyy': /^(?<day>\d\d)-(?<month>[a-z]{3})-(?<year>\d{4})$/,
  'dd-mm-yyyy': /^(?<day>\d\d)-(?<month>\d\d)-(?<year>\d{4})$/,
  'dd/mmm/yyyy': /^(?<day>\d\d)\/(?<month>[a-z]{3})\/(?<year>\d{4})$/,
  'dd/mm/yyyy': /^(?<day>\d\d)\/(?<month>\d\d)\/(?<year>\d{4})$/,
  'yyyy-mm-dd': /^(?<year>\d{4})-(?<month>\d\d)-(?<day>\d\d)$/,
  'yyyy-mmm-dd': /^(?<year>\d{4})-(?<month>[a-z]{3})-(?<day>\d\d)$/,
  'YYYY-MM-DD': /^(?<year>\d{4})-(?<month>\d\d)-(?<day>\d\d)$/,
  'YYYY-MMM-DD': /^(?<year>\d{4})-(?<month>[A-Z]{3})-(?<day>\d\d)$/,
};

export const validators: Record<string, Validator> = {
  _doNotAllowDuplicates: guarded(true, (context, value, value1, value2, key, rows) => {
    if (value1 && value2) {
      const table = rowsFound(context, value1);
      return countOf(context, table, `${value1}_${value2}`, value) === 0;
    }
    return countOf(context, tableRows(rows), key, value, listIn(value1)) <= 1;
  }),

  _doNotAllowMoreThan: guarded(
    true,
    (context, _value, value1, value2, key, rows) =>
      countOf(context, tableRows(rows), key, value2) <= Number(value1),
  ),

  _allowSetBetweenRange: guarded(
    false,
    (_context, value, value1, value2) => {
      const [range, allowed] = [value1, value2].map((given) =>
        typeof given === 'string' ? JSON.parse(given) : given,
      );
      const [start, last] = range;
      const end = last + 1;
      const isUsable =
        value && range.length > 0 && range.length <= 2 && start !== -1 && end !== -1 && !(end < start);
      return Boolean(isUsable) && allowed.includes(String(value).substring(start, end));
    },
    'error in _allowSetBetweenRange',
  ),

  _doNotAllowAllSet: guarded(true, (context, value, value1, value2, key, rows) => {
    const table = tableRows(rows);
    const occurs = (member: unknown) => countOf(context, table, key, member);
    if (value2 === 'true' && occurs(value) > 1) return false;
    const combinations = listIn(value1) as unknown[][];
    return !combinations.some((combination) => combination.every(occurs));
  }),

  _dateRange: (_context, value, value1, value2) =>
    millis(value) > millis(value1) && millis(value) < millis(value2),
  _dateRange_1: (_context, value, value1, value2) =>
    storedDay(value) >= storedDay(value1) && storedDay(value) <= storedDay(value2),
  _maxDate_1: (_context, value, value1) => storedDay(value) <= storedDay(value1),
  _minDate_1: (_context, value, value1) =>
    isMillis(value) && dayOf(new Date(Number(value))) >= storedDay(value1),

  _dateFormat(_context, value, value1) {
    const parts = Object.hasOwn(DATE_FORMATS, value1) && DATE_FORMATS[value1].exec(value)?.groups;
    return Boolean(parts) && dateOf(parts as { year: string; month: string; day: string }) !== null;
  },

  _ipaddressRange(_context, value, value1, value2) {
    const [parts, lowest, highest] = [value, value1, value2].map((address) => address.split('.').map(Number));
    return lowest.every((low, i) => parts[i] >= low && parts[i] <= highest[i]);
  },
};

const withoutQuotes = (text: string) => text.replace(/^(['"])(.*)\1$/s, '$2');
const argument = (text: string) => withoutQuotes(text.startsWith('[') ? text.replaceAll("'", '"') : text);

/** Whether a value passes a check. `rows` are all rows of the table that contains the value. */
export type Check = (context: ReturnContext, value: string, key: string, rows: unknown) => boolean;

const matching =
  (pattern: RegExp): Check =>
  (_context, value) =>
    pattern.test(value);

/** The check that a rule names, with its arguments parsed. An unknown check is always passed. */
export const checkOf = guarded(
  () => true,
  (datatype: string, vtype: string, value1: string, value2: string): Check => {
    if (!hasCheck(datatype, vtype)) return () => true;
    if (vtype === 'mandatory') return matching(/\S/);
    if (vtype === 'regExp') return matching(new RegExp(`^(?:${value1.trim()})$`));
    const [first, second] = [argument(value1), argument(value2)];
    return guarded(true, (context, value, key, rows) =>
      validators[CHECKS[vtype]](context, value, first, second, key, rows),
    );
  },
);
