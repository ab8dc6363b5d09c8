import * as datePicker from './date-picker';
import * as failingRow from './failing-row';
import * as presentation from './presentation';
import * as rows from './rows';
import * as snapshots from './snapshots';

/** The names under which plain scripts reach the tables of the page on view. */
export const runTime = { ...datePicker, ...failingRow, ...presentation, ...rows, ...snapshots };
