import { yearSpan } from '../../../law/year';
import type { OfflineRecord } from '../../brenn-core/gateway/records';
import { finds } from '../../brenn-core/texts/as-written';
import { formTitle } from './record-table';

/**
 * The records in whose rows the searched words stand, however they are written. The day on which they were saved does not
 * count: "Mar" would find all of March.
 */
export function draftfilter(
  records: OfflineRecord[] = [],
  search: string,
  shown = { form: false, year: false },
): OfflineRecord[] {
  const isFound = finds(search);
  return records.filter(({ pan, fullName, itrType, assessmentyr }) =>
    isFound(
      `${pan} ${fullName} ${shown.form ? formTitle(itrType) : ''} ${shown.year ? yearSpan(assessmentyr) : ''}`,
    ),
  );
}
