/** The endings of the keys of an income that is split by the periods of advance tax. */
export const PERIODS = [
  'Upto15Of6',
  'Up16Of6To15Of9',
  'Up16Of9To15Of12',
  'Up16Of12To15Of3',
  'Up16Of3To31Of3',
];
