import { dueDates } from '../../../law/year';
import {
  about,
  all,
  any,
  atMost,
  compute,
  en,
  equal,
  greater,
  hi,
  ifElse,
  isNo,
  not,
  optionList,
  today,
  warn,
  type Entity,
  type Field,
  type Test,
  type Text,
} from '../../define';

/** Parties and electoral trusts are always audited: what their exemption asks for can be done until then. */
const lastDay = dueDates.audited;
const isInTime = atMost(today, lastDay);

/** What has become of a condition of an exemption. */
export const KEPT = optionList('conditionKept', [
  ['KEPT', 'Kept', 'पूरी'],
  ['DUE', `To be done by ${en(lastDay)}`, `${hi(lastDay)} तक करना है`],
  ['BROKEN', 'Broken', 'टूटी'],
  ['OPEN', 'Not answered yet', 'अभी उत्तर नहीं'],
]);

/** The only way to keep an exemption whose condition an answer breaks. */
export const correctIfWrong: Text = [
  'If the answer is wrong, correct it. If it is right, the income is taxed.',
  'उत्तर गलत हो तो उसे सुधारें। सही हो तो आय पर कर लगेगा।',
];

/** A condition is open until its question is answered, and not broken while it can still be kept. */
export const stateOf = (condition: Field, isKept: Test, isOpen?: Test, isDue?: Test) => {
  const missing = isDue ? ifElse(isDue, 'DUE', 'BROKEN') : 'BROKEN';
  const state = ifElse(isKept, 'KEPT', missing);
  return compute(condition, isOpen ? ifElse(isOpen, 'OPEN', state) : state);
};

/** An audit or a report that is missing can still be had. */
export const isStillDue = (question: Field) => all(isNo(question), isInTime);
export const isMissed = (question: Field) => all(isNo(question), not(isInTime));

/** While there is time a No is no confession, but something to be done before the return is filed. */
export const toBeDone = (
  question: Field,
  when: Test,
  [english, hindi]: Text,
  [by, until]: Text = ['by', 'तक'],
) =>
  warn(question, {
    when,
    brokenWhen: isStillDue(question),
    says: [
      `${english} ${by} ${en(lastDay)}, then answer Yes, and file the return only after that. Without it the exemption of the whole year is lost.`,
      `${hi(lastDay)} ${until} ${hindi}, फिर "हाँ" चुनें, और विवरणी उसके बाद ही दाखिल करें। इसके बिना पूरे वर्ष की छूट नहीं मिलती।`,
    ],
  });

export const conditionsOf = (exemption: Entity) =>
  about(exemption).fields.filter(({ kind }) => kind === 'oneOf');

/** Nothing has cost the exemption, but something that it needs is still to be done, and money hangs on it. */
export const isExemptionDue = (exemption: Entity & { Taxed: Field }) => {
  const has = (state: 'DUE' | 'BROKEN') => any(...conditionsOf(exemption).map((each) => equal(each, state)));
  return all(greater(exemption.Taxed, 0), has('DUE'), not(has('BROKEN')));
};
