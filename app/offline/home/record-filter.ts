import type { OfflineRecord } from '../../brenn-core/gateway/records';
import { asWritten } from '../../brenn-core/texts/as-written';

/** Fields that no user sees: a name like "Rafiq" must not find every draft on the way. */
const UNSEEN = ['id', 'kind', 'transactionNo', 'formdata'];

/** The records of which a field holds the searched text however it is written. */
export function draftfilter(records: OfflineRecord[] | undefined, search: string): OfflineRecord[] {
  if (!records) return [];
  if (!search) return records;
  const wanted = asWritten(search);
  return records.filter((record) =>
    Object.entries(record).some(
      ([field, value]) => !UNSEEN.includes(field) && asWritten(String(value)).includes(wanted),
    ),
  );
}
