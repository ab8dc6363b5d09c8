/** Rules that many subjects need, each for the field that it is given. */
import { days } from '../law/year';
import {
  all,
  any,
  check,
  compute,
  en,
  equal,
  formula,
  greater,
  hasRows,
  hi,
  isEmpty,
  isFilled,
  isRepeated,
  isYes,
  less,
  matches,
  not,
  notEqual,
  offer,
  required,
  rupees,
  today,
  warn,
  type Entity,
  type Field,
  type Formula,
  type Test,
  type Text,
} from './define';
import { OrgFirmInfo } from './general/fields';
import { STATE } from './options/states';
import { COUNTRY } from './options/countries';

export const notInFuture = (day: Field) =>
  check(day, {
    brokenWhen: formula`${day} > ${today}`,
    says: ['This day is still to come. Correct the date.', 'यह तारीख आज के बाद की है। तारीख सुधारें।'],
  });

export const inTheYear = (day: Field) =>
  check(day, {
    when: isFilled(day),
    brokenWhen: any(less(day, days.yearBegins), greater(day, days.yearEnds)),
    says: [
      `This date is outside the year from ${en(days.yearBegins)} to ${en(days.yearEnds)}. Correct the date.`,
      `यह दिन ${hi(days.yearBegins)} से ${hi(days.yearEnds)} के वर्ष से बाहर है। तारीख सुधारें।`,
    ],
  });

/** For what may lie before the year, but not after it. */
export const byYearsEnd = (day: Field) =>
  check(day, {
    brokenWhen: greater(day, days.yearEnds),
    says: [
      `This day is after ${en(days.yearEnds)}. Correct the date.`,
      `यह दिन ${hi(days.yearEnds)} के बाद का है। तारीख सुधारें।`,
    ],
  });

export const isPercentage = (rate: Field) =>
  check(rate, {
    brokenWhen: greater(rate, 100),
    says: ['A share cannot be above 100%. Correct it.', 'हिस्सा 100 % से अधिक नहीं हो सकता। इसे सुधारें।'],
  });

/** Code 99 marks an address abroad everywhere in the return. */
export const stateOfCountry = (state: Field, country: Field) => {
  const abroad = all(isFilled(country), notEqual(country, COUNTRY.india));
  return [
    required(state),
    compute(state, formula`${STATE.abroad}`, { typedUnless: abroad }),
    offer(state, any(abroad, notEqual(state, STATE.abroad))),
    check(state, {
      brokenWhen: all(equal(state, STATE.abroad), equal(country, COUNTRY.india)),
      says: [
        'This place is outside India, but its country is India. Choose the state, or another country.',
        'यह स्थान भारत के बाहर है, पर देश भारत है। राज्य चुनें, या दूसरा देश।',
      ],
    }),
  ];
};

/** An amount that has a limit; one that is too high is told with what the limit is. */
export const notAbove = (amount: Field, limit: Field | Formula, says: Text) =>
  check(amount, { when: greater(amount, 0), brokenWhen: formula`${amount} > ${limit}`, says });

/** The fourth letter of a PAN by its holder; limited liability partnerships have an E of their own. */
const HOLDERS = {
  individual: { letters: 'P', named: ['an individual', 'व्यष्टि'] },
  firm: { letters: 'FE', named: ['a firm', 'फर्म'] },
  company: { letters: 'C', named: ['a company', 'कंपनी'] },
} as const;

export const isPanOf = (
  holder: keyof typeof HOLDERS,
  pan: Field,
  more: Partial<Parameters<typeof matches>[2]> = {},
) => {
  const { letters, named } = HOLDERS[holder];
  // What has no fourth letter yet is no PAN at all, and its format says so.
  return matches(pan, `.{0,3}|.{3}[${letters}].*`, {
    says: [
      `This is not the PAN of ${named[0]}: its fourth letter would be ${letters[0]}. Correct it.`,
      `यह ${named[1]} का पैन नहीं है: उसका चौथा अक्षर ${letters[0]} होता है। इसे सुधारें।`,
    ],
    ...more,
  });
};

/** A PAN only if it is that of a person: a trustee can be a company, but no company signs or submits a return. */
export const ifPersonal = (pan: Field | Formula) =>
  formula`String(${pan}).charAt(3) == ${HOLDERS.individual.letters} ? ${pan} : null`;

/** Who has no PAN is known by the Aadhaar number: until that is there, the PAN is needed. */
export const panOrAadhaar = (pan: Field, aadhaar: Field, [of, hindi]: Text, when?: Test) =>
  required(pan, {
    when: when ? all(when, isEmpty(aadhaar)) : isEmpty(aadhaar),
    says: [`Enter the PAN or the Aadhaar number of ${of}.`, `${hindi} का पैन या आधार संख्या भरें।`],
  });

export const isPanOfAnother = (pan: Field) =>
  check(pan, {
    when: isFilled(pan),
    brokenWhen: equal(pan, OrgFirmInfo.PAN),
    says: [
      "This is the organisation's own PAN. Enter that of the other person.",
      'यह संगठन का अपना पैन है। अन्य व्यक्ति का पैन भरें।',
    ],
  });

/** Rows that agree in what tells one from another are probably the same, entered or imported twice; the amount is what both count. */
export const warnsOfDuplicate = (table: Entity, amount: Field, named: Field, ...columns: Field[]) =>
  warn(named, {
    brokenWhen: isRepeated(table, named, ...columns),
    says: [
      `Another row says the same, also with ${rupees(amount)}, and both count. Are these two separate cases? If one was entered twice, delete a row.`,
      `एक अन्य पंक्ति में भी यही लिखा है, ${rupees(amount)} भी, और दोनों गिनी जाती हैं। क्या ये दो अलग मामले हैं? यदि एक ही मामला दो बार भरा गया, तो एक पंक्ति हटाएँ।`,
    ],
  });

/** A code that begins with that of another answer, as a sub-status begins with its status. */
export const belongsTo = (whole: Field, part: Field, says: Text) =>
  check(part, { brokenWhen: formula`${whole} && ${part} && !String(${part}).startsWith(${whole})`, says });

/** A question whose answer decides whether rows are listed below it. */
export const asksForRows = (question: Field, table: Entity, says: Text, mend?: Text) => [
  required(question),
  check(question, { when: isYes(question), brokenWhen: not(hasRows(table)), says, mend, asksForMore: true }),
];

/** Sections 2(42A) and 49(1) and (4). */
export const costOfPreviousOwner: Text = [
  'For property from a gift, a will or another trust, enter the date and the cost of the previous owner. If its receipt was taxed (section 56(2)(x)), enter the day of receipt and the value that was taxed.',
  'उपहार, वसीयत या अन्य न्यास से मिली संपत्ति के लिए पिछले स्वामी की तारीख और लागत भरें। यदि उसकी प्राप्ति पर कर लगा (धारा 56(2)(x)), तो प्राप्ति की तारीख और वह मूल्य भरें जिस पर कर लगा।',
];
