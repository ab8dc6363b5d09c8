import type { OfflineRecord } from '../../brenn-core/gateway/records';

/** The records of which a field, the encrypted data aside, holds the searched text in any letter case. */
export function draftfilter(records: OfflineRecord[] | undefined, search: string): OfflineRecord[] {
  if (!records) return [];
  if (!search) return records;
  const wanted = search.toLowerCase();
  return records.filter((record) =>
    Object.entries(record).some(
      ([field, value]) => field !== 'formdata' && String(value).toLowerCase().includes(wanted),
    ),
  );
}
