import { defined, type Field } from './fields';

/** Days and amounts of the year of the return as texts name them. */

const MONTHS = {
  en: 'January February March April May June July August September October November December'.split(' '),
  hi: 'जनवरी फ़रवरी मार्च अप्रैल मई जून जुलाई अगस्त सितंबर अक्टूबर नवंबर दिसंबर'.split(' '),
};

const dayIn = (months: string[], day: string) =>
  `${Number(day.slice(8))} ${months[Number(day.slice(5, 7)) - 1]} ${day.slice(0, 4)}`;

/** Up to ten lakh in digits: "₹ 2,50,000", "₹ 50 lakh", "₹ 5 crore". */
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

/** What a field of the return itself holds, in a message: `At most ${rupees(Part.Left)} is left.` */
export const rupees = (field: Field) => `₹ {${defined(field).key}}`;
/** The same of a date: `Furnish it by ${dayOf(Part.LastDay)}.` */
export const dayOf = (field: Field) => `{${defined(field).key}}`;
/** The same of a percentage or a name. */
export const asItIs = dayOf;
