/**
 * Checks that Schedules IA and DA, which show in which year income was taxed, agree with the taxed amounts in Schedules
 * I and D.
 */
import {
  compute,
  computeRows,
  equal,
  fails,
  greater,
  hasRows,
  not,
  note,
  notEqual,
  rowForEach,
  shownWhen,
  sum,
  total,
  type Entity,
  type Field,
  type Text,
} from '../../define';
import { columnsByYear } from './by-year-fields';

/** A schedule whose rows have an amount and the year to which it belongs. */
interface ByYear<Year extends string> {
  schedule: Text;
  year: Field<Year>;
  amount: Field;
}

/** A schedule that also has a column for each assessment year in which an amount was taxed. */
interface Told<Year extends string> extends ByYear<Year> {
  table: Entity;
  /** A sentence added to the error messages, about amounts for which the schedule has no column. */
  without?: Text;
}

export function compared<Year extends string>(told: Told<Year>, found: ByYear<Year>) {
  const whenever = total(...columnsByYear(told.table).map(({ amount }) => amount));
  const inYear = ({ amount, year }: ByYear<Year>, code: Year) => sum(amount, equal(year as Field, code));
  // The last year needs no check of its own: its amounts can only be in the last column, and the check of the totals
  // covers that.
  const years = told.year.options!.options.slice(0, -1);
  const { without } = told;
  const [inEnglish, inHindi] = without ? without.map((text) => ` ${text}`) : ['', ''];
  const moreIn = (one: ByYear<Year>, other: ByYear<Year>) => (name: string) =>
    Object.fromEntries(
      years.map(([code, english, hindi]) => [
        `${name}_${code === 'PRIOR' ? 'PriorAY' : code}`,
        fails(greater(inYear(one, code), inYear(other, code)), [
          `${english}: ${one.schedule[0]} shows more taxed than ${other.schedule[0]}. Enter in both what was taxed earlier.${inEnglish}`,
          `${hindi}: ${one.schedule[1]} में ${other.schedule[1]} से अधिक राशि पर कर दिखाया गया है। दोनों में वह राशि भरें जिस पर पहले कर लगा।${inHindi}`,
        ]),
      ]),
    );
  return {
    rows: [
      computeRows(
        told.table,
        rowForEach(told.year, [found.year, found.amount], [told.year, whenever]),
        told.year,
      ),
      compute(told.amount, whenever),
    ],
    hint: shownWhen(
      not(hasRows(told.table)),
      note(
        `Years appear here as soon as ${found.schedule[0]} shows an amount that was taxed in an earlier assessment year.`,
        `वर्ष यहाँ तब आते हैं जब ${found.schedule[1]} में किसी पिछले निर्धारण वर्ष में कर लगी राशि भरी जाती है।`,
      ),
    ),
    inAll: fails(notEqual(sum(told.amount), sum(found.amount)), [
      `The total here is not the amount taxed earlier in ${found.schedule[0]}. Enter in both what was taxed earlier.${inEnglish}`,
      `यहाँ का योग ${found.schedule[1]} में पहले कर लगी राशि से मेल नहीं खाता। दोनों में वह राशि भरें जिस पर पहले कर लगा।${inHindi}`,
    ]),
    /** Returns one check for each year, under keys that begin with the given name. */
    moreHere: moreIn(told, found),
    moreThere: moreIn(found, told),
  };
}
