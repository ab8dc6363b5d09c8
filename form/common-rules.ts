/** Rules that many subjects need, each for the field that it is given. */
import {
  check,
  formula,
  hasCostInflationIndex,
  hasRows,
  isFilled,
  isYes,
  matches,
  not,
  required,
  today,
  type Entity,
  type Field,
  type Text,
} from './define';

export const notInFuture = (day: Field) =>
  check(day, {
    brokenWhen: formula`${day} > ${today}`,
    says: ['This day is still to come. Correct the date.', 'यह दिन अभी आना है। तारीख सुधारें।'],
  });

/** For the days from and to which a cost is indexed. */
export const hasCostIndex = (day: Field) =>
  check(day, {
    when: isFilled(day),
    brokenWhen: not(hasCostInflationIndex(day)),
    says: [
      'There is no cost inflation index for the year of this date. Correct the date.',
      'इस तारीख के वर्ष के लिए कोई लागत मुद्रास्फीति सूचकांक नहीं है। तारीख सुधारें।',
    ],
  });

/** The fourth letter of a PAN by its holder; limited liability partnerships have an E of their own. */
const HOLDERS = {
  individual: { letters: 'P', named: ['an individual', 'व्यष्टि'] },
  firm: { letters: 'FE', named: ['a firm', 'फर्म'] },
  company: { letters: 'C', named: ['a company', 'कंपनी'] },
} as const;

export const isPanOf = (holder: keyof typeof HOLDERS, pan: Field) => {
  const { letters, named } = HOLDERS[holder];
  return matches(pan, `.{3}[${letters}].*`, {
    says: [
      `This is not the PAN of ${named[0]}: its fourth letter would be ${letters[0]}. Correct it.`,
      `यह ${named[1]} का पैन नहीं है: उसका चौथा अक्षर ${letters[0]} होता है। इसे सुधारें।`,
    ],
  });
};

/** A code that begins with that of another answer, as a sub-status begins with its status. */
export const belongsTo = (whole: Field, part: Field, says: Text) =>
  check(part, { brokenWhen: formula`${part} && !String(${part}).startsWith(${whole})`, says });

/** A question whose answer decides whether rows are listed below it. */
export const asksForRows = (question: Field, table: Entity, says: Text) => [
  required(question),
  check(question, { when: isYes(question), brokenWhen: not(hasRows(table)), says }),
];
