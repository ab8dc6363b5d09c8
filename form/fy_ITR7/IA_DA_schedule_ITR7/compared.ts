/** Schedules IA and DA tell when an amount was taxed that stands by its year in Schedule I or D. */
import { equal, fails, greater, notEqual, sum, type Field, type Text } from '../../define';

/** Amounts by the year to which they belong. */
interface ByYear<Year extends string> {
  schedule: Text;
  year: Field<Year>;
  amount: Field;
}

export function compared<Year extends string>(told: ByYear<Year>, found: ByYear<Year>) {
  const inYear = ({ amount, year }: ByYear<Year>, code: Year) => sum(amount, equal(year as Field, code));
  const moreIn = (one: ByYear<Year>, other: ByYear<Year>) => (code: Year) => {
    const year = one.year.options!.options.find(([own]) => own === code);
    if (!year) throw new Error(`${one.schedule[0]} does not list the year ${code}. Take its check away.`);
    return fails(greater(inYear(one, code), inYear(other, code)), [
      `${year[1]}: ${one.schedule[0]} shows more taxed than ${other.schedule[0]}. Correct one of the two.`,
      `${year[2]}: ${one.schedule[1]} में ${other.schedule[1]} से अधिक राशि पर कर दिखाया गया है। दोनों में से एक सुधारें।`,
    ]);
  };
  return {
    inAll: fails(
      notEqual(sum(told.amount), sum(found.amount)),
      [
        `The total here is not the amount taxed earlier in ${found.schedule[0]}. Correct one of the two.`,
        `यहाँ का योग ${found.schedule[1]} में पहले कर लगी राशि से मेल नहीं खाता। दोनों में से एक सुधारें।`,
      ],
      { callsForSchedule: true },
    ),
    moreHere: moreIn(told, found),
    moreThere: moreIn(found, told),
  };
}
