import { terms } from '../../../law/year';
import { isOneOf } from '../../define';
import { yearBefore } from '../../options/years';
import { ScheduleI } from './fields';

const { yearsOfAccumulation: term } = terms;

/** Whether the term ends with this year, or ended earlier while a court prevented the use (section 11(2)(a)). */
export const hasEnded = isOneOf(ScheduleI.AccumlatedYear, ...[term + 2, term + 1, term].map(yearBefore));
