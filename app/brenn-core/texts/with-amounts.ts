import { dateText } from './dates';

/**
 * Replaces the placeholders in a message, written by `rupees` and `dayOf` in form/define, with values from the row of
 * its field or else from the return.
 */
export const withAmounts = (
  text: string,
  data: Record<string, unknown>,
  row: Record<string, unknown> = {},
) => {
  const valueOf = (key: string) => row[key] ?? data[key];
  return text
    .replace(/₹ \{(\w+)\}/g, (_, key) => `₹\u00a0${Number(valueOf(key) ?? 0).toLocaleString('en-IN')}`)
    .replace(/\{(\w+)\}/g, (_, key) => {
      const value = String(valueOf(key) ?? '');
      return /^\d{4}-/.test(value) ? dateText(value) : value;
    });
};
