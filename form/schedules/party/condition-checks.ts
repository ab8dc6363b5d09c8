import { days, dueDates, previousYear } from '../../../law/year';
import {
  infoOf,
  all,
  any,
  atMost,
  compute,
  en,
  equal,
  greater,
  hi,
  ifElse,
  isFilled,
  isNo,
  less,
  not,
  note,
  optionList,
  shownWhen,
  today,
  warn,
  type Entity,
  type Field,
  type Test,
  type Text,
} from '../../define';

/** The accounts of parties and electoral trusts are always audited, so they have the later due date. */
const lastDay = dueDates.audited;
/**
 * The report of a party is due before the due date of the return, not on that date (section 29C(3) of the
 * Representation of the People Act, 1951).
 */
const terms = {
  by: { isOpen: atMost(today, lastDay), inHindi: 'तक' },
  before: { isOpen: less(today, lastDay), inHindi: 'से पहले' },
};
type Term = keyof typeof terms;

export const KEPT = optionList('conditionKept', [
  ['KEPT', 'Kept', 'पूरी'],
  ['DUE', 'Still to be done', 'अभी करना बाकी'],
  ['BROKEN', 'Broken', 'टूटी'],
  ['OPEN', 'Not answered yet', 'अभी उत्तर नहीं'],
]);

/**
 * Says that a broken condition costs the exemption. Shown below the answers that break the condition, and in the check
 * of the return.
 */
export const costOf = (condition: Field) =>
  shownWhen(
    equal(condition, 'BROKEN'),
    note(
      'By this answer a condition is broken, and the exemption of the whole year is lost.',
      'इस उत्तर के अनुसार एक शर्त टूटी है, और पूरे वर्ष की छूट नहीं मिलती।',
    ),
  );

/**
 * Computes the state of a condition: open until its question is answered, due while the condition can still be met,
 * otherwise kept or broken.
 */
export const stateOf = (condition: Field, isKept: Test, isOpen?: Test, isDue?: Test) => {
  const missing = isDue ? ifElse(isDue, 'DUE', 'BROKEN') : 'BROKEN';
  const state = ifElse(isKept, 'KEPT', missing);
  return compute(condition, isOpen ? ifElse(isOpen, 'OPEN', state) : state);
};

/** Whether a missing audit or report can still be done in time. */
export const isStillDue = (question: Field, term: Term = 'by') => all(isNo(question), terms[term].isOpen);

/**
 * Warns of a No before the due date. It does not break the condition yet, so the warning says what to do before filing.
 */
export const canBeDone = (question: Field, when: Test, [english, hindi]: Text, term: Term = 'by') =>
  warn(question, {
    when,
    brokenWhen: isStillDue(question, term),
    says: [
      `${english} ${term} ${en(lastDay)}; without that the exemption of the whole year is lost. Is it given up? If not, have this done, answer Yes, and file only then.`,
      `${hi(lastDay)} ${terms[term].inHindi} ${hindi}; उसके बिना पूरे वर्ष की छूट नहीं मिलती। क्या यह छूट छोड़ी जा रही है? यदि नहीं, तो यह काम कराएँ, "हाँ" चुनें, और विवरणी उसके बाद ही दाखिल करें।`,
    ],
  });

/**
 * Warns of an audit before the end of the year. Its date may be right, since a body that ended earlier may close its
 * accounts sooner.
 */
export const warnsBeforeYearEnd = (day: Field) =>
  warn(day, {
    when: isFilled(day),
    brokenWhen: less(day, days.assessmentBegins),
    says: [
      `An audit or report of ${previousYear} comes after ${en(days.yearEnds)}. Did the organisation end earlier?`,
      `${previousYear} की लेखापरीक्षा या रिपोर्ट ${hi(days.yearEnds)} के बाद होती है। क्या संगठन उससे पहले समाप्त हुआ?`,
    ],
  });

export const conditionsOf = (exemption: Entity) =>
  infoOf(exemption).fields.filter(({ kind }) => kind === 'oneOf');

/** Whether the exemption depends on a condition that is still to be met, while none is broken. */
export const isExemptionDue = (exemption: Entity & { Taxed: Field }) => {
  const has = (state: 'DUE' | 'BROKEN') => any(...conditionsOf(exemption).map((each) => equal(each, state)));
  return all(greater(exemption.Taxed, 0), has('DUE'), not(has('BROKEN')));
};
