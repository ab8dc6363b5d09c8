// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import '../../test-globals';
import { amountFault, formatAmount, isOfAmount, readAmount, readRounded, regroup } from '../page/amount';
import { cleanCode } from '../../brenn-core/texts/codes';
import { dayText, readDate, readWrittenDate, withStrokes } from '../../brenn-core/texts/dates';
import { Pagination } from '../page/pagination';

// Surplus decimals are cut here, not rounded: 1234.567 with two decimals gives 1,234.56. A minus
// is dropped unless the rules allow a sign.
test.each([
  ['1234567', {}, '12,34,567', 1234567],
  ['007', {}, '7', 7],
  ['-5000', {}, '5,000', 5000],
  ['-5000', { signed: true }, '-5,000', -5000],
  ['1234.567', { decimals: 2 }, '1,234.56', 1234.56],
  ['12.', { decimals: 2 }, '12.', 12],
  ['abc', {}, '', null],
])('%s with %j is shown as %s', (typed, rules, shown, value) => {
  expect(formatAmount(typed, rules)).toBe(shown);
  // The shown text is read back, not the typed one, so -5000 without a sign comes back as 5000.
  expect(readAmount(shown)).toBe(value);
});

// What must stay the same is the number of digits before the cursor, not its position. In
// 1,23,9456 with the cursor at 6, the digits 1239 stand before it; in 12,39,456 these four end at
// 5.
test.each([
  // The text and the cursor right after a key press, then both after regrouping.
  ['1,2345', 6, '12,345', 6],
  ['12,93,456', 4, '12,93,456', 4],
  ['1,23,9456', 6, '12,39,456', 5],
  ['1,2,456', 3, '12,456', 2],
  ['-', 1, '-', 1],
])('the cursor stays behind its digit in %s', (typed, cursor, shown, place) => {
  const input = document.createElement('input');
  input.value = typed;
  // The cursor is set after the value, because assigning a value moves it to the end.
  input.setSelectionRange(cursor, cursor);
  regroup(input);
  expect([input.value, input.selectionStart]).toEqual([shown, place]);
});

// Pasted texts lose their currency signs, brackets and foreign digits. The value undefined stands
// for a refusal: the text then stays in the field for the user to correct, as with 12e5, instead
// of being cut to a wrong amount. Half a rupee rounds up, so 1,25,000.50 is read as 125001.
test.each([
  ['₹ 1,25,000.50', '1,25,000.50', 125001],
  ['Rs.1,25,000/-', '1,25,000', 125000],
  ['        १,२५,०००', '1,25,000', 125000],
  ['−5000', '-5,000', -5000],
  ['(5,000)', '-5,000', -5000],
  ['Rs 1 25 000.00 ', '1,25,000.00', 125000],
  ['1,25,000 50', '1,25,000 50', undefined],
  ['12e5', '12e5', undefined],
  ['12 lakh', '12 lakh', undefined],
  ['1.250,00', '1.250,00', undefined],
  ['9999999999999999', '9,99,99,99,99,99,99,999', undefined],
])('%j put into a field is taken as a whole or not at all', (put, shown, value) => {
  const input = document.createElement('input');
  input.value = put;
  expect(regroup(input)).toBe(shown);
  const rules = { signed: true };
  expect(amountFault(shown, rules) ? undefined : readRounded(shown, rules)).toBe(value);
});

// Here each key passes the filter on its own. The letters of “5 lakh” must leave a trace in the
// field, since a field left with a bare 5 would count as an amount of 5.
test.each([
  ['-Rs. ५,000.5/-', -5001],
  ['Rs.5000', 5000],
  ['5 lakh', undefined],
  ['5 लाख', undefined],
])('%j typed key by key is read as a whole or not at all', (keys, value) => {
  const input = document.createElement('input');
  for (const key of keys) {
    if (isOfAmount(key, input.value)) input.value += key;
    // Regrouping follows every key, also an ignored one, so the next key is judged by the text as
    // the field would hold it.
    regroup(input);
  }
  const rules = { signed: true };
  expect(amountFault(input.value, rules) ? undefined : readRounded(input.value, rules)).toBe(value);
});

// Typed dates are read strictly: the day comes first, the year needs four digits, and the day must
// exist, so 29 February passes in 2024 but not in 2023.
test.each([
  ['01/06/2023', '2023-06-01'],
  ['1.6.2023', '2023-06-01'],
  ['01062023', '2023-06-01'],
  ['०१/०६/२०२३', '2023-06-01'],
  ['29/02/2024', '2024-02-29'],
  ['29/02/2023', undefined],
  ['31/04/2023', undefined],
  ['1/6/23', undefined],
  ['', undefined],
])('%s means %s', (text, date) => expect(readDate(text)).toBe(date));

// Dates from elsewhere may also have short years and English month names. India is 5:30 ahead of
// UTC, so 18:30Z is midnight there and starts the next day, while one second earlier still belongs
// to 31 March. Likewise 20:00 at -05 is 01:00Z, or 06:30 in India, on 1 January.
test.each([
  ['4/5/01', '2001-05-04'],
  ['4-5-2001', '2001-05-04'],
  ['2001-05-04', '2001-05-04'],
  ['4 May 2001', '2001-05-04'],
  ['15-Mar-98', '1998-03-15'],
  ['4 Mai 2001', undefined],
  ['2001-13-04', undefined],
  // A time stamp becomes its day in India; without a time zone the day stays as written.
  ['2024-03-31T18:30:00.000Z', '2024-04-01'],
  ['2024-03-31T18:29:59Z', '2024-03-31'],
  ['2024-03-31T23:30:00', '2024-03-31'],
  ['2024-04-01T00:30:00+05:30', '2024-04-01'],
  ['2024-04-01 02:00:00+0900', '2024-03-31'],
  ['31/12/2023 20:00 -05', '2024-01-01'],
])('%s is written for %s', (text, date) => expect(readWrittenDate(text)).toBe(date));

test.each([
  ['2345 6789 0124', '', '234567890124'],
  [' AAAPJ1234F\u200b', '', 'AAAPJ1234F'],
  ['1234–5678', '', '12345678'],
  ['NL-12/3 4', '-', 'NL-12/34'],
  ['४११००५', '', '411005'],
])('%j is copied for a code that keeps "%s"', (text, keeps, code) =>
  expect(cleanCode(text, { keeps })).toBe(code),
);

test('the strokes of a date come by themselves, unless its writer has his own', () => {
  // Each key is added to the result of the call before, as in a real field. After 04 the text is
  // already “04/”, so a stroke typed by the user makes “04//”, which must shrink to “04/” again.
  const typed = (keys: string) => Array.from(keys).reduce((text, key) => withStrokes(text + key), '');
  expect(['04052001', '04/05/2001', '04-05-2001', '2001-05-04', '04 May 2001'].map(typed)).toEqual([
    '04/05/2001',
    '04/05/2001',
    '04-05-2001',
    '2001-05-04',
    '04 May 2001',
  ]);
});

test('a stroke follows the day and the month, and never another one', () => {
  expect(['01', '01/06', '01/0', '1/', '01//'].map(withStrokes)).toEqual([
    '01/',
    '01/06/',
    '01/0',
    '1/',
    '01/',
  ]);
});

test('a list that gets shorter shows its last part', () => {
  let length = 60;
  const parts = new Pagination(() => length);
  const list = Array.from({ length }, (_, i) => i);
  // With 25 rows at once, row 55 lies in the third part, which starts at 50 and holds the last 10
  // of 60 rows.
  parts.reveal(55);
  expect([parts.first, parts.of(list).length, parts.count.value]).toEqual([50, 10, 3]);
  // A new size keeps the first visible row in view: row 50 starts the sixth part of 10.
  parts.showAtOnce(10);
  expect([parts.first, parts.count.value]).toEqual([50, 6]);
  length = 3;
  parts.showAtOnce(25);
  expect([parts.first, parts.count.value, parts.isNeeded]).toEqual([0, 1, false]);
});

// The time zone is reset after each test so that it can't affect the next one.
afterEach(() => vi.unstubAllEnvs());
test.each(['Asia/Kolkata', 'America/Los_Angeles'])('a day of the return is shown as it is in %s', (zone) => {
  vi.stubEnv('TZ', zone);
  expect(dayText('2024-10-25')).toBe('25-Oct-2024');
  // 03:00Z is 08:30 on the 25th in India but 20:00 on the 24th in Los Angeles. A date without a
  // time, as above, must not shift.
  expect(dayText('2024-10-25T03:00Z')).toBe(zone === 'Asia/Kolkata' ? '25-Oct-2024' : '24-Oct-2024');
});
