import { isPan } from '../../brenn-core/gateway/taxpayer';
import { wholeNumbers } from '../../brenn-core/platform/whole-numbers';
import { amountFault, amountIn, hasCommaAsPoint, readAmount } from '../../return-page/page/amount';

/** An error whose text is shown to the user: why a file cannot be used, or why a request to the portal failed. */
export class Unusable extends Error {
  constructor(
    readonly text: string,
    readonly values: Record<string, string> = {},
  ) {
    super(text);
  }
}

export type Json = Record<string, unknown>;

/** No return is nearly as large, so a larger file is something else. */
export const LARGEST_FILE = 20 * 1024 * 1024;

/** Keys that would change the prototype of the object into which they are copied. */
const TRAPS = ['__proto__', 'constructor', 'prototype'];

export const isRecord = (value: unknown): value is Json =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Parses the text of a file to an object. The text is undefined if the file could not be read. */
export function readJson(text: string | undefined): Json {
  if (text === undefined) throw new Unusable('The file could not be read. Is it still in its place?');
  let content: unknown;
  try {
    content = JSON.parse(wholeNumbers(text), (key, value) => (TRAPS.includes(key) ? undefined : value));
  } catch {
    throw new Unusable('The file is damaged or holds no JSON. Download it once more.');
  }
  if (!isRecord(content) || Object.keys(content).length === 0)
    throw new Unusable('The file holds no data of a return.');
  return content;
}

/**
 * Data with a longer text are refused: browsers need minutes to render very long texts in Hindi, and no field takes
 * more than 250 letters.
 */
const LONGEST_TEXT = 10_000;

const holdsLongText = (value: unknown): boolean =>
  typeof value === 'string'
    ? value.length > LONGEST_TEXT
    : typeof value === 'object' && value !== null && Object.values(value).some(holdsLongText);

/** Returns form data that were read from a file. Throws if they hold a text that would freeze the screens. */
export function drawable<T extends object>(formData: T): T {
  if (holdsLongText(formData))
    throw new Unusable('These data are damaged: they hold a text that is too long for any field.');
  return formData;
}

/** The value at a place such as "personalInfo.pan". */
export const valueAt = (content: unknown, place: string): unknown =>
  place
    .split('.')
    .reduce((at, name) => (isRecord(at) && Object.hasOwn(at, name) ? at[name] : undefined), content);

/** The amount in an imported file, read by the rules for typed amounts; undefined if the value is not an amount. */
export function amountOf(value: unknown): number | undefined {
  // `String` would write a very small number as “1e-15”, which can't be read as an amount.
  const text = typeof value === 'number' ? value.toFixed(4) : String(value);
  if (amountFault(text, { signed: true }) || hasCommaAsPoint(text)) return undefined;
  return typeof value === 'number' ? value : (readAmount(amountIn(text)!) ?? undefined);
}

interface Identity {
  form: unknown;
  year: unknown;
  pan: unknown;
}

/**
 * Returns the PAN in capitals. Throws if the data are for another form or year, or for another PAN than the wanted
 * one.
 */
export function checkIdentity({ form, year, pan }: Identity, wanted: { year: string; pan?: string }): string {
  const [formName, firstYear, holder] = [form, year, pan].map((value) => String(value ?? '').trim());
  if (!/^(itr[-_ ]?)?7$/i.test(formName))
    throw new Unusable(
      formName
        ? 'These data are of the form {form}, not of ITR-7.'
        : 'This is not the data of a return in form ITR-7.',
      { form: formName },
    );
  if (/^(?:A\.?\s*Y\.?|assessment year)?\W*(\d{4})/i.exec(firstYear)?.[1] !== wanted.year)
    throw new Unusable(
      firstYear
        ? 'These data are of the assessment year {year}, not of {wanted}.'
        : 'These data do not say of which assessment year they are.',
      { year: firstYear, wanted: wanted.year },
    );
  const capitals = holder.toUpperCase();
  if (!isPan(capitals)) throw new Unusable('These data hold no valid PAN.');
  if (wanted.pan && capitals !== wanted.pan)
    throw new Unusable('These are the data of {pan}, not of {wanted}.', {
      pan: capitals,
      wanted: wanted.pan,
    });
  return capitals;
}
