/*
 * Lets the user delete several rows of a table at once. Everything turns on `table.ticked`: while
 * it is undefined no row has a tick box, and once it holds a list, `Tick` draws one box per row
 * and `Ticking` acts on the list. Starting, deleting and cancelling each change the table first
 * and then move the focus, because the button that was pressed belongs to the state being left.
 */
import type { Place } from '../../brenn-core/return/place';
import { t } from '../../brenn-core/texts/translate';
import { removeAttributes } from '../page/markup';
import type { Table } from '../page/table';

/**
 * The button to select several rows is shown only if there are more than this: fewer are quickly deleted one by one.
 */
const FEW = 5;

/** The button that starts the selection of rows to be deleted together. */
export function TickButton({ table }: { table: Table }) {
  if (table.records.value.length <= FEW) return null;
  return (
    <button
      type="button"
      class="btn btn-sm btn-link delete-several"
      disabled={table.isFixed}
      onClick={() => {
        // Ticking none still starts the selection: the list is then empty but no longer undefined.
        table.tickAll(false);
        void table.focusOn('.vesk_repChkAll');
      }}
    >
      {t('Delete several rows')}
    </button>
  );
}

/** Replaces the other buttons of the table while rows are being selected. */
export function Ticking({ table, ticked }: { table: Table; ticked: Place[] }) {
  const { isFixed } = table;
  // With 8 rows, no ticks leave the upper box empty, 3 make it indeterminate and 8 make it
  // checked.
  const all = table.records.value.length;
  const count = ticked.length;
  return (
    <div class="rows-actions">
      <label>
        <input
          type="checkbox"
          class="form-check-input vesk_repChkAll"
          disabled={isFixed}
          checked={count === all}
          indeterminate={count > 0 && count < all}
          onChange={({ currentTarget }) => table.tickAll(currentTarget.checked)}
        />
        {t('All {count} rows', { count: all })}
      </label>
      <button
        {...removeAttributes(table)}
        type="button"
        class="btn btn-sm btn-outline-danger"
        disabled={isFixed || count === 0}
        onClick={() => {
          // `count` belongs to the drawing that was clicked, so the text still tells 3 after the
          // three rows are gone.
          table.removeTicked(() => t('Rows deleted: {count}', { count }));
          void table.focusOnUndo();
        }}
      >
        {t('Delete the ticked rows: {count}', { count })}
      </button>
      <button
        type="button"
        class="btn btn-sm btn-outline-secondary"
        onClick={() => {
          // Undefined, not an empty list, ends the selection; an empty list would leave the boxes
          // on view.
          table.ticked.value = undefined;
          void table.focusOn('.delete-several');
        }}
      >
        {t('Cancel')}
      </button>
    </div>
  );
}

/**
 * The box of one row. `index` counts from 0, while the spoken label counts from 1.
 */
export function Tick({ table, index }: { table: Table; index: number }) {
  if (!table.ticked.value) return null;
  return (
    <input
      type="checkbox"
      class="form-check-input"
      aria-label={t('Tick row {row}', { row: index + 1 })}
      disabled={table.isFixed}
      checked={table.isTicked(index)}
      onChange={({ currentTarget }) => table.tick(index, currentTarget.checked)}
    />
  );
}
