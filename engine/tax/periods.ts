/**
 * The endings of field keys for the five periods of advance tax. Incomes that are split by period have one field for
 * each.
 */
export const PERIODS = [
  'Upto15Of6',
  'Up16Of6To15Of9',
  'Up16Of9To15Of12',
  'Up16Of12To15Of3',
  'Up16Of3To31Of3',
];
