import type { ComponentChildren } from 'preact';
import type { Place } from '../../brenn-core/return/place';
import { t } from '../../brenn-core/texts/translate';
import { showsRow } from '../page/element-models';
import type { Table } from '../page/table';
import { Tick } from './ticks';

interface Props {
  table: Table;
  index: number;
}

/**
 * Buttons to change and to delete a row. Rows that are typed directly into the table have only the button to delete
 * them.
 */
export function RowButtons({ table, index }: Props) {
  const row = { row: index + 1 };
  const common = { type: 'button', disabled: table.isFixed } as const;
  return (
    <>
      {!table.isTyped && (
        <button
          {...common}
          class="btn btn-link btn-sm vesk_repetative_edit"
          aria-label={t('Edit row {row}', row)}
          onClick={() => table.edit(index)}
        >
          {t('Edit')}
        </button>
      )}
      <button
        {...common}
        class="btn btn-link btn-sm vesk_repetative_delete"
        aria-label={t('Delete row {row}', row)}
        onClick={({ detail }) => {
          // The second click of a double click would delete the next row, which has moved up.
          if (detail > 1) return;
          table.remove(index, () => t('Row {row} is deleted.', row));
          void table.focusOnUndo();
        }}
      >
        {t('Delete')}
      </button>
    </>
  );
}

interface BlockProps {
  table: Table;
  place: Place;
  children: ComponentChildren;
}

/** A row with more fields than fit on a line. */
export const RowBlock = ({ table, place, children }: BlockProps) => (
  <li ref={(element) => showsRow(element, place)} class="row-block veskselectedelm">
    <div class="row-block-head">
      <span class="vesk_serialnumber" id={`${table.name}-row-${place.index}`}>
        <Tick table={table} index={place.index} />
        {place.index + 1}
      </span>
      {table.canChange && (
        <span class="row-buttons">
          <RowButtons table={table} index={place.index} />
        </span>
      )}
    </div>
    {children}
  </li>
);
