/*
 * Gives a row its delete and edit buttons, which act on the table by zero-based index and are both
 * disabled while the table is closed or has an editor open.
 */
import { t } from '../brenn-core/translate';
import type { Table } from './table';

interface Props {
  table: Table;
  index: number;
}

export function DeleteButton({ table, index }: Props) {
  return (
    <button
      type="button"
      class="btn btn-link btn-sm vesk_repetative_delete"
      aria-label={t('Delete row {row}', { row: index + 1 })}
      disabled={table.closed || !!table.editor.value}
      onClick={() => {
        // The message names the row as the user saw it: index 0 is announced as row 1.
        table.remove(index, t('Row {row} is deleted.', { row: index + 1 }));
        void table.focusOnUndo();
      }}
    >
      {t('Delete')}
    </button>
  );
}

export function EditButton({ table, index }: Props) {
  return (
    <button
      type="button"
      class="btn btn-link btn-sm vesk_repetative_edit"
      aria-label={t('Edit row {row}', { row: index + 1 })}
      disabled={table.closed || !!table.editor.value}
      onClick={() => table.edit(index)}
    >
      {t('Edit')}
    </button>
  );
}
