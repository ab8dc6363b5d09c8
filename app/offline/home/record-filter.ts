import { yearSpan } from '../../../law/year';
import type { OfflineRecord } from '../../brenn-core/gateway/records';
import { asWritten } from '../../brenn-core/texts/as-written';
import { formTitle } from './record-table';

/** "Jai-Hind" as "jai hind", and "St. Xavier’s" as "st xaviers". */
export const asSearched = (text: string) =>
  asWritten(text)
    .replace(/['\u2018\u2019\u02bc`]/g, '')
    .replace(/[\s.\p{Pd}]+/gu, ' ')
    .trim();

/**
 * The records in whose rows the searched text stands, however it is written. The day on which they were saved does not
 * count: "Mar" would find all of March.
 */
export function draftfilter(
  records: OfflineRecord[] | undefined,
  search: string,
  shown = { form: false, year: false },
): OfflineRecord[] {
  if (!records) return [];
  const wanted = asSearched(search);
  if (!wanted) return records;
  return records.filter(
    ({ pan, fullName, itrType, assessmentyr }) =>
      pan.toLowerCase().includes(wanted.replaceAll(' ', '')) ||
      asSearched(fullName).includes(wanted) ||
      (shown.form && asSearched(formTitle(itrType)).includes(wanted)) ||
      (shown.year && asSearched(yearSpan(assessmentyr)).includes(wanted)),
  );
}
