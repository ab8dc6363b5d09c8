import { guarded } from '../../../engine/members';
import { state } from '../../brenn-core/return-state';
import { rowsOfTable, tableNamed } from '../find';

/** Keeps the rows of a table as they are, for the day when the edit around it is cancelled. */
export const saveRepetitve = guarded(
  undefined,
  (entity: string) => void (state.entsStore[entity] = structuredClone(rowsOfTable(entity))),
  'exception in saveRepetitve',
);

/** Brings back the rows that were kept; a table that had none is left with an empty one to begin with. */
export function cancelRepetitive(entity: string) {
  const table = tableNamed(entity);
  if (!table) throw new Error(`The table ${entity} is not on this page.`);
  guarded(
    undefined,
    () => {
      const kept = structuredClone(state.entsStore[entity] ?? []);
      table.replace(kept.length > 0 || !table.isTyped ? kept : [{}]);
    },
    'error in removeAll',
  )();
}
