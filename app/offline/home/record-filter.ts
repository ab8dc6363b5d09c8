import { yearSpan } from '../../../law/year';
import type { OfflineRecord } from '../../brenn-core/gateway/records';
import { textMatcher } from '../../brenn-core/texts/text-search';
import { dayText } from '../../brenn-core/texts/dates';
import { formTitle } from './record-table';

/**
 * Returns the records that match the search. The form and the date are searched apart from the name, so that “Trust 7”
 * does not find every trust with the form ITR 7. The date is searched only if the search contains a digit, because
 * “Mar” may be part of a name.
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
