import { ASSESSMENT_YEAR } from '../../law/year';

/** The form and year that the data files are for, as their names carry them. */
export const FORM = 'itr7';
export const EDITION = `${FORM}_${ASSESSMENT_YEAR}`;
/** The number of the form in page paths, messages and the name of its rule metadata. */
export const SOLUTION = 3045751;
