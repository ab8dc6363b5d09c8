import { defined, type Field } from './fields';

/** Dates and amounts formatted for texts in English and Hindi. */

const MONTHS = {
  en: 'January February March April May June July August September October November December'.split(' '),
  hi: 'जनवरी फ़रवरी मार्च अप्रैल मई जून जुलाई अगस्त सितंबर अक्टूबर नवंबर दिसंबर'.split(' '),
};

const dayIn = (months: string[], day: string) =>
  `${Number(day.slice(8))} ${months[Number(day.slice(5, 7)) - 1]} ${day.slice(0, 4)}`;

/**
 * Amounts up to ten lakh are written in digits, larger ones in lakh or crore: "₹ 2,50,000", "₹ 50 lakh", "₹ 5 crore".
 */
function amountIn([lakh, crore]: [string, string], amount: number) {
  if (amount <= 1_000_000) return `₹ ${amount.toLocaleString('en-IN')}`;
  return amount < 10_000_000 ? `₹ ${amount / 100_000} ${lakh}` : `₹ ${amount / 10_000_000} ${crore}`;
}

const inWords = (months: string[], units: [string, string]) => (value: string | number) => {
  defined(value);
  return typeof value === 'string' ? dayIn(months, value) : amountIn(units, value);
};
export const en = inWords(MONTHS.en, ['lakh', 'crore']);
export const hi = inWords(MONTHS.hi, ['लाख', 'करोड़']);

/** A placeholder for an amount in a message: `At most ${rupees(Part.Left)} is left.` */
export const rupees = (field: Field) => `₹ {${defined(field).key}}`;
/** A placeholder for a date in a message: `Furnish it by ${dayOf(Part.LastDay)}.` */
export const dayOf = (field: Field) => `{${defined(field).key}}`;
/** A placeholder for a percentage or a name in a message. */
export const asItIs = dayOf;
