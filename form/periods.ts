/**
 * Income split by the periods in which it arose, because interest for deferred advance tax is charged only from then on
 * (section 234C).
 */
import {
  amount,
  checkLine,
  compute,
  formula,
  periodsOf,
  total,
  type Entity,
  type Field,
  type Formula,
} from './define';

/** The second period is a field without a JSON name here, because that name differs between schedules. */
export const firstPeriod = { Upto15Of6: amount('Up to 15 June', '15 जून तक') };
export const secondPeriod = amount('16 June to 15 September', '16 जून से 15 सितंबर');
export const laterPeriods = {
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
};

export const toBeSplit = {
  Left: amount('Still to be split', 'बाँटना शेष', { json: false, signed: true, forFilling: true }),
  /** The income to be split over the periods. */
  Temp_Autopopulate: checkLine({ silent: true }),
};

export const split = (
  line: Entity & Record<'Temp_Autopopulate' | 'SumOfPeriods' | 'Left', Field>,
  whole: Formula,
) => [
  compute(line.Temp_Autopopulate, whole),
  compute(line.SumOfPeriods, total(...periodsOf(line))),
  compute(line.Left, formula`${line.Temp_Autopopulate} - ${line.SumOfPeriods}`),
];

export const columnsOf = (...fields: Field[]) =>
  Object.fromEntries(fields.map(({ name, label }) => [name, label]));
