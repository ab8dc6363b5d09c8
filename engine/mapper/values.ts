import { dateAs, dateIn } from '../date-reader';
import { digitsOf } from '../form-data';

export type Json = Record<string, unknown>;

export const isRecord = (value: unknown): value is Json =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads a member of an object. Inherited members, such as `constructor`, give undefined. */
export const own = (object: unknown, name: string): unknown =>
  typeof object === 'object' && object !== null && Object.hasOwn(object, name)
    ? (object as Json)[name]
    : undefined;

/** Sets a member of an object. `__proto__` is ignored, since it would change the prototype of the object. */
export function put(object: object, name: string, value: unknown): void {
  if (name !== '__proto__') (object as Json)[name] = value;
}

export function mergeObjects<T extends object>(target: T, source: object): T {
  for (const [name, value] of Object.entries(source)) put(target, name, value);
  return target;
}

function wholePart(value: unknown): unknown {
  if (typeof value === 'number') return Number.isNaN(value) ? value : Math.trunc(value);
  if (typeof value !== 'string') return value;
  if (!Number.isNaN(Number(value))) return Math.trunc(Number(value));
  const whole = parseInt(digitsOf(value));
  return Number.isNaN(whole) ? value : whole;
}

function decimal(value: unknown): unknown {
  const number = Number(
    typeof value === 'string' && Number.isNaN(Number(value)) ? digitsOf(value) || NaN : value,
  );
  return Number.isNaN(number) ? value : number;
}

const CONVERSIONS: Record<string, (value: unknown) => unknown> = {
  integer: wholePart,
  long: wholePart,
  number: decimal,
  string: String,
  boolean: (value) => (typeof value === 'string' ? value === 'true' : value == true),
  array: (value) => (Array.isArray(value) ? value : [value]),
};

/**
 * Converts a value to the type that the template of the return JSON names. Without a type, or with an unknown one, the
 * value stays as it is.
 */
export const parseValue = (value: unknown, type?: string): unknown =>
  type !== undefined && Object.hasOwn(CONVERSIONS, type) ? CONVERSIONS[type](value) : value;

/** Converts a date text to another format. A text that does not fit the input format is returned unchanged. */
export function convertDateFormat(text: string, inputFormat: string, outputFormat: string): string {
  const date = dateIn(text, inputFormat);
  return date ? dateAs(date, outputFormat) : text;
}
