import { yearSpan } from '../../../law/year';
import type { OfflineRecord } from '../../brenn-core/gateway/records';
import { textMatcher } from '../../brenn-core/texts/text-search';
import { dayText } from '../../brenn-core/texts/dates';
import { formTitle } from './record-table';

/**
 * The records in whose rows the searched words stand, however they are written. Form and day are found apart from the name:
 * "Trust 7" is no trust of the form ITR 7, and without a digit "Mar" is no day.
 */
export function draftfilter(records: OfflineRecord[] = [], search: string): OfflineRecord[] {
  const isFound = textMatcher(search);
  const hasDigit = /\p{Nd}/u.test(search);
  return records.filter(({ pan, fullName, itrType, assessmentyr, modified_date }) => {
    const year = yearSpan(assessmentyr);
    return (
      isFound(`${pan} ${fullName} ${year}`) ||
      isFound(`${formTitle(itrType)} ${year} ${hasDigit ? dayText(modified_date) : ''}`)
    );
  });
}
