/*
 * Checks the date functions through one object bound to a test return, so the calls omit the
 * context argument. Expected ages and the date for an empty text depend on the clock set for that
 * return, 15 July 2024. The browser cases build returns of their own, because the device decides
 * how a date text is put together.
 */
import { expect, test } from 'vitest';
import { createDateUtils } from './helpers';
import { returnOf } from './test-return';

const birth = { PersonalInfo_DOB: '15/03/1960' };
const dates = createDateUtils(returnOf(birth, { today: '2024-07-15' }));
/**
 * The time without a zone makes this local midnight, as `dateOf` produces; a bare `2024-03-31`
 * would be parsed as UTC.
 */
const day = (text: string) => new Date(`${text}T00:00:00`);

test('dates are read in every form in which the return holds them', () => {
  // The format is tried first, then the stored forms. With `dd/mm/yyyy`, `2024-03-31` would give a
  // four-digit day, so it falls through to the year-first reading. `05-Jan-2024` has only two
  // groups of digits and falls through too.
  const cases: [unknown, string | undefined, Date | null][] = [
    ['0', undefined, new Date(0)],
    ['31/03/2024', 'dd/mm/yyyy', day('2024-03-31')],
    ['2024-03-31', 'yyyy-mm-dd', day('2024-03-31')],
    ['2024-03-31', 'dd/mm/yyyy', day('2024-03-31')],
    ['03/04/2024', 'mm/dd/yyyy', day('2024-03-04')],
    ['05-Jan-2024', 'dd-Mon-yyyy', day('2024-01-05')],
    ['31-02-2024', 'dd-mm-yyyy', null],
    ['Asha', undefined, null],
    ['', undefined, new Date('2024-07-15T10:30:00')],
  ];
  for (const [text, format, date] of cases)
    expect(dates.getDateInstance(text, format), `${text}`).toEqual(date);
});

test('dates are written in the format asked for, an empty one as today', () => {
  expect(dates.convertDateToISOShort('', '', 'yyyy-mm-dd')).toBe('2024-07-15');
  expect(dates.convertDateToISOShort('05/03/2024', 'dd/mm/yyyy', 'mm.dd.yyyy')).toBe('03.05.2024');
  // Both separators of the output format must be the same, so this one is refused.
  expect(dates.convertDateToISOShort('05/03/2024', 'dd/mm/yyyy', 'dd/mm-yyyy')).toBeUndefined();
  expect(dates.convertToLongDateFormat('2024-03-05', 'yyyy-mm-dd', 'dd-Mon-yyyy')).toBe('05-Mar-2024');
  expect(dates._convertDateFormat('5/03/2024', 'dd/mm/yyyy')).toBe('5/03/2024');
  // `convert` alone would read `5/03/2024` as 3 May; converting with the format first keeps it 5
  // March.
  expect(dates.convert(dates.convertDateFormat('5/03/2024', 'dd/mm/yyyy'))).toEqual(day('2024-03-05'));
});

test('the same day is before, and after only when it may be', () => {
  const format = 'dd/mm/yyyy';
  expect(dates.isBefore('01/04/2024', '01/04/2024', format)).toBe(true);
  expect(dates.isAfter('01/04/2024', '01/04/2024', format)).toBe(false);
  expect(dates.isAfter('01/04/2024', '01/04/2024', format, true)).toBe(true);
  expect(dates.isBetween('01/04/2023', '31/03/2024', '31/03/2024', format)).toBe(true);
  // An empty date fails the test here and is not taken as today.
  expect(dates.isBetween('01/04/2023', '31/03/2024', '', format)).toBe(false);
});

test('months and days between dates', () => {
  const format = 'dd/mm/yyyy';
  expect(dates.monthDifference('01/04/2023', '31/03/2024', format)).toBe(12);
  expect(dates.monthDifference('30/04/2024', '01/05/2024', format)).toBe(2);
  expect(dates.monthDifference('31/03/2024', '01/04/2023', format)).toBe(0);
  // January to March counts 3 months; the days, 10 - 20, are raised to 0.
  expect(dates.monthAndDateDifference('20/01/2024', '10/03/2024', format)).toEqual({ months: 3, days: 0 });
  expect(dates.daysDifference('01/04/2024', '01/05/2024', format)).toBe(30);
  expect(dates.daysDifference('01/04/2024', '', format)).toBe(0);
});

test('an age counts the birthdays that were, and reads the return when no date is given', () => {
  // The tenth birthday is one day ahead of the clock: 2024 - 2014 - 1 = 9.
  expect(dates.getAge('16/07/2014', 'dd/mm/yyyy')).toBe(9);
  expect(dates.getAge('16/07/2034', 'dd/mm/yyyy')).toBe(0);
  expect(dates.getAge(0, 'dd/mm/yyyy', 'PersonalInfo.DOB')).toBe(64);
  expect(dates.getAgeFromDate(0, '14/03/2024', 'dd/mm/yyyy', 'PersonalInfo.DOB')).toBe(63);
});

test('browsers are known by what they say of themselves', () => {
  const agent = (userAgent: string, platform = 'Linux') =>
    createDateUtils(returnOf({}, { device: { userAgent, platform } }));
  expect(agent('Chrome/1 Safari/1').getBrowserName()).toBe('Google Chrome');
  // Edge also names Chrome and Safari, so its own mark must take precedence.
  expect(agent('Chrome/1 Safari/1 Edg/1').getBrowserName()).toBe('Microsoft Edge');
  expect(dates.getBrowserName()).toBe('Other');
  expect(dates._prepareDate2('0024', '01', '05')).toBe('0024-01-05');
  // `convert` reads this comma form as month first, and the dashed form below as year first.
  expect(dates._prepareDate2(2024, 1, 5)).toBe('1,5,2024');
  expect(agent('Safari/1')._prepareDate2(2024, 1, 5)).toBe('2024-1-5');
  const phone = agent('CriOS/1 Safari/1', 'iPhone');
  expect(phone.getDateFormatForIphoneChrome('05-Jan-2024')).toBe('2024/01/05');
  expect(phone.getDateFormatForIphoneChrome('2024-03-31')).toBe('2024/03/31');
  expect(dates.getDateFormatForIphoneChrome('05-Jan-2024')).toBeUndefined();
});
