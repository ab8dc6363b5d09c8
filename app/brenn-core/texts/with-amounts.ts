import { dateText } from './dates';

/** A message with the amounts and days that it takes from the return (`rupees` and `dayOf` in form/define). */
export const withAmounts = (text: string, data: Record<string, unknown>) =>
  text
    .replace(/₹ \{(\w+)\}/g, (_, key) => `₹\u00a0${Number(data[key] ?? 0).toLocaleString('en-IN')}`)
    .replace(/\{(\w+)\}/g, (_, key) => dateText(data[key]));
