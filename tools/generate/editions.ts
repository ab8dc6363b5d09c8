import { ASSESSMENT_YEAR } from '../../law/year';

/** The form and year in the names of the data files. */
export const FORM = 'itr7';
export const EDITION = `${FORM}_${ASSESSMENT_YEAR}`;
/** The number that identifies the form in page paths, messages and the name of the rule data file. */
export const SOLUTION = 3045751;
