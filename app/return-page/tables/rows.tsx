/*
 * Draws one table of the return as a section: its heading and actions, messages, rows, totals,
 * paging and, while a row is being added or changed, the editor. The buttons only call methods of
 * the table, and its records, editor, ticked and undoable values decide what is drawn.
 */
import type { RowsData } from '../../../form/define';
import { t } from '../../brenn-core/texts/translate';
import { LongText } from '../inputs/long-text';
import { FollowedMessage } from '../inputs/messages';
import { Paging } from '../inputs/paging';
import { LevelProvider, useLevel, useSheet } from '../page/context';
import { showsTable } from '../page/element-models';
import { Heading } from '../page/heading';
import { addAttributes, tableAttributes } from '../page/markup';
import type { Table } from '../page/table';
import { CsvButtons } from '../table-files/csv-buttons';
import { Editor } from './editor';
import { ListedRows } from './listed-rows';
import { TickButton, Ticking } from './ticks';
import { Totals } from './totals';
import { TypedRows } from './typed-rows';

export function Rows({ rows }: { rows: RowsData }) {
  // The table model keeps the state; this component has none of its own.
  const table = useSheet().table(rows);
  // The contents get the next level: in a card at level 2, the rows and the editor are drawn at
  // level 3.
  const level = useLevel();
  // Without records there are neither rows nor totals. The note that nothing was added also gives
  // way to an open editor, in which the first row may be under way.
  const isEmpty = table.records.value.length === 0;
  return (
    <section
      {...tableAttributes(table)}
      ref={(element) => {
        // On unmounting, the ref is called with null, so the table does not hold on to a removed
        // element.
        table.element = element;
        showsTable(element, table);
      }}
      class={`rows corvaneqivcmp_repeativetemplate ${level === 2 ? 'card' : ''}`}
      aria-labelledby={table.labelledBy}
    >
      <header class="rows-header">
        <Heading id={table.titleId} text={rows.title} />
        <Actions table={table} />
      </header>
      {rows.help && (
        <div class="field-help">
          <LongText text={rows.help} />
        </div>
      )}
      <div class="field-messages" aria-live="polite">
        <FollowedMessage host={table} />
        {isEmpty && table.needed.value && <p class="csv-needed">{table.needed.value()}</p>}
      </div>
      <LevelProvider value={level + 1}>
        {isEmpty && !table.editor.value && <p class="rows-empty">{t('No records added')}</p>}
        {!isEmpty && (table.isTyped ? <TypedRows table={table} /> : <ListedRows table={table} />)}
        {!isEmpty && <Totals table={table} />}
        <Paging parts={table.parts} id={`${table.name}-page-size`} />
        {table.editor.value && <Editor key={table.editor.value} table={table} />}
      </LevelProvider>
    </section>
  );
}

/**
 * A table that cannot be changed has no actions at all. While ticked has a value, Ticking takes
 * the place of all the other buttons, including the one to undo.
 */
function Actions({ table }: { table: Table }) {
  const { definition, undoable, records, isFixed } = table;
  if (!table.canChange) return null;
  if (table.ticked.value) return <Ticking table={table} ticked={table.ticked.value} />;
  return (
    <div class="rows-actions">
      {table.isFull && <span>{table.fullBecause}</span>}
      {undoable.value && (
        <>
          <span role="status">{undoable.value.text()}</span>
          <button
            type="button"
            class="btn btn-sm btn-outline-primary undo"
            disabled={isFixed}
            onClick={() => {
              // The button exists only while undoable has a value. The focus is then moved on,
              // because this button disappears once nothing is left to undo.
              undoable.value!.undo();
              void table.focusOnAdd();
            }}
          >
            {t('Undo')}
          </button>
        </>
      )}
      <TickButton table={table} />
      {definition.csv && <CsvButtons table={table} disabled={isFixed} />}
      <button
        {...addAttributes(table)}
        type="button"
        class="btn btn-sm btn-outline-primary addDetailsButton"
        disabled={isFixed || table.isFull}
        onClick={() => void (table.isTyped ? table.goOn() : table.add())}
      >
        {t(records.value.length > 0 ? 'Add Another' : 'Add Details')}
      </button>
    </div>
  );
}
