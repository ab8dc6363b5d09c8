import { days, terms } from '../law/year';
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
      `Only what happened from ${en(days.yearBegins)} to ${en(days.yearEnds)} belongs here. Correct a wrong date.`,
      `यहाँ केवल वही आता है जो ${hi(days.yearBegins)} से ${hi(days.yearEnds)} तक हुआ। गलत तारीख सुधारें।`,
    ],
  });

/** An error if a date is after the end of the year. It may be before the year. */
export const byYearsEnd = (day: Field) =>
  check(day, {
    brokenWhen: greater(day, days.yearEnds),
    says: [
      `Leave out what came after ${en(days.yearEnds)}, or correct a wrong date.`,
      `जो ${hi(days.yearEnds)} के बाद हुआ, उसे न भरें, या गलत तारीख सुधारें।`,
    ],
  });

export const isPercentage = (rate: Field) =>
  check(rate, {
    brokenWhen: greater(rate, 100),
    says: ['A share cannot be above 100%. Correct it.', 'हिस्सा 100 % से अधिक नहीं हो सकता। इसे सुधारें।'],
  });

/**
 * The state has to be “Outside India” for an address abroad, and only then. It is therefore filled in as soon as
 * another country is chosen.
 */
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

export const notAbove = (amount: Field, limit: Field | Formula, says: Text) =>
  check(amount, { when: greater(amount, 0), brokenWhen: formula`${amount} > ${limit}`, says });

/** The fourth letter of a PAN shows the kind of holder. A firm has F, or E if it is a limited liability partnership. */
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
  // A text with fewer than four characters passes here, because the format of the field already reports it.
  return matches(pan, `.{0,3}|.{3}[${letters}].*`, {
    says: [
      `This is not the PAN of ${named[0]}: its fourth letter would be ${letters[0]}. Correct it.`,
      `यह ${named[1]} का पैन नहीं है: उसका चौथा अक्षर ${letters[0]} होता है। इसे सुधारें।`,
    ],
    ...more,
  });
};

/**
 * The PAN if it belongs to an individual, else null. It is proposed for the signer, who has to be an individual, while
 * a trustee can be a company.
 */
export const ifPersonal = (pan: Field | Formula) =>
  formula`String(${pan}).charAt(3) == ${HOLDERS.individual.letters} ? ${pan} : null`;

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

/**
 * Warns of rows with equal values in `named` and the other columns, which were probably entered or imported twice.
 */
export const warnsOfDuplicate = (table: Entity, named: Field, ...columns: Field[]) =>
  warn(named, {
    brokenWhen: isRepeated(table, named, ...columns),
    says: [
      'Another row says the same, amounts included, and both count. Are these two separate cases? If one was entered twice, delete a row.',
      'एक अन्य पंक्ति में भी यही लिखा है, राशियाँ भी वही हैं, और दोनों गिनी जाती हैं। क्या ये दो अलग मामले हैं? यदि एक ही मामला दो बार भरा गया, तो एक पंक्ति हटाएँ।',
    ],
  });

/** An error if a code does not begin with that of another field, as a sub-status begins with its status. */
export const belongsTo = (whole: Field, part: Field, says: Text) =>
  check(part, { brokenWhen: formula`${whole} && ${part} && !String(${part}).startsWith(${whole})`, says });

/** Rules for a required question with a table below it: after the answer Yes, the table must have a row. */
export const asksForRows = (question: Field, table: Entity, says: Text, mend?: Text) => [
  required(question),
  check(question, { when: isYes(question), brokenWhen: not(hasRows(table)), says, mend, asksForMore: true }),
];

/** How to enter property received without payment (sections 2(42A) and 49(1) and (4)). */
export const costOfPreviousOwner: Text = [
  'For property from a gift, a will or another trust, enter the date and the cost of the previous owner. If its receipt was taxed (section 56(2)(x)), enter the day of receipt and the value that was taxed.',
  'उपहार, वसीयत या अन्य न्यास से मिली संपत्ति के लिए पिछले स्वामी की तारीख और लागत भरें। यदि उसकी प्राप्ति पर कर लगा (धारा 56(2)(x)), तो प्राप्ति की तारीख और वह मूल्य भरें जिस पर कर लगा।',
];

const [near, middle, far] = terms.kmFromTowns;
/**
 * Where farmland is no capital asset, in the words that follow “farmland” in a sentence. Some helps show at first just
 * as many words as these need.
 */
export const farFromTowns: Text = [
  `over ${far} km from municipalities (under 1,00,000 people: ${near}; 10,00,000: ${middle})`,
  `नगरपालिका से ${far} किमी (1 लाख तक जनसंख्या: ${near}; 10 लाख तक: ${middle}) से अधिक दूर`,
];
/** The same as a sentence of its own, which also says that very small municipalities do not count. */
export const whenFarFromTowns: Text = [
  `Farmland is no capital asset if it is over ${near} km from municipalities above 10,000 people, ${middle} km above 1 lakh and ${far} km above 10 lakh.`,
  `कृषि भूमि पूंजी आस्ति नहीं है, यदि वह 10,000 से अधिक जनसंख्या वाली नगरपालिका से ${near} किमी, 1 लाख से अधिक वाली से ${middle} किमी और 10 लाख से अधिक वाली से ${far} किमी से अधिक दूर है।`,
];

/** What the cost of a sale says while it is missing. */
export const needsCost: Text = [
  'Enter this cost: with 0, the whole price can be taxed.',
  'यह लागत भरें: 0 हो, तो पूरे विक्रय मूल्य पर कर लग सकता है।',
];
