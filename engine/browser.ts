/*
 * Finds out the user's browser from the device data in the context, and writes dates in the order
 * and with the separators that this browser can parse. The date functions ask for the browser on
 * every call and keep no state. Without device data the browser is 'Other' and the platform is
 * empty.
 */
import type { ReturnContext } from './context';
import { dateAs, fullYear, monthNumber } from './date-reader';

/**
 * The first match wins, so the order matters: Edge and Opera also name Chrome in their user agent,
 * and Chrome also names Safari. Safari must therefore stay last.
 */
const BROWSERS: [RegExp, string][] = [
  [/edg/i, 'Microsoft Edge'],
  [/trident/i, 'Microsoft Internet Explorer'],
  [/firefox|fxios/i, 'Mozilla Firefox'],
  [/opr\//i, 'Opera'],
  [/ucbrowser/i, 'UC Browser'],
  [/samsungbrowser/i, 'Samsung Browser'],
  [/chrome|chromium|crios/i, 'Google Chrome'],
  [/safari/i, 'Apple Safari'],
];

export function getBrowserName({ device }: ReturnContext): string {
  return BROWSERS.find(([mark]) => device && mark.test(device.userAgent))?.[1] ?? 'Other';
}

export const get_PlatForm_Name = ({ device }: ReturnContext): string => device?.platform ?? '';

const isIphoneChrome = (context: ReturnContext) =>
  get_PlatForm_Name(context) === 'iPhone' && getBrowserName(context) === 'Google Chrome';

/**
 * Converts a date text for Chrome on an iPhone, which parses dates only if the year comes first. Returns undefined on
 * any other device.
 */
export function getDateFormatForIphoneChrome(context: ReturnContext, text: unknown): string | undefined {
  if (!isIphoneChrome(context) || typeof text !== 'string') return undefined;
  const parts = text.split(/[-,/]/);
  const year = parts.find((part) => /^\w{4}$/.test(part));
  const month = parts.find((part) => /^[a-z]{3}$/i.test(part));
  const day = parts.find((part) => /^\d{1,2}$/.test(part));
  // A text without a three-letter month keeps its order and only gets slashes: '2024-01-05'
  // becomes '2024/01/05'.
  if (parts.length !== 3 || !year || !month || !day) return text.replace(/[-,]/g, '/');
  return [year, String(monthNumber(month) || month).padStart(2, '0'), day].join('/');
}

/** Writes a date as a text that the user's browser parses correctly. */
export function _prepareDate2(
  context: ReturnContext,
  year: string | number,
  month: string | number,
  day: string | number,
  separator = ',',
): string {
  const isSafari = getBrowserName(context) === 'Apple Safari';
  // True for a text such as '0024', a year padded to four digits; the number 24 does not count.
  const isEarlyYear = typeof year === 'string' && year.length === 4 && Number(year) < 99;
  if (isEarlyYear && !isSafari) return [year, month, day].join('-');
  if (isIphoneChrome(context))
    return getDateFormatForIphoneChrome(context, [year, month, day].join('/')) ?? '';
  const hasMonthName = /[a-z]/i.test(String(month));
  // Safari gets 2024-1-5 for a numeric month. With a month name, or in the remaining browsers, the
  // result is Jan,5,2024 or 1,5,2024.
  return isSafari && !hasMonthName ? [year, month, day].join('-') : [month, day, year].join(separator);
}

export const _prepareDate3 = _prepareDate2;

/** Like `_prepareDate2`, for a year of two digits. */
export const _prepareDate4 = (context: ReturnContext, year: string, month: string, day: string): string =>
  _prepareDate2(context, fullYear(year), month, day);

/** Today's date, such as 05-Jan-2024. */
export const convertSysDate_1 = (context: ReturnContext): string => dateAs(context.now(), 'dd-Mon-yyyy');
