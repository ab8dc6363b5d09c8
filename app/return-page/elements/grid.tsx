/*
 * Draws a table of fields and can hold some of its rows back behind one button. `useWaiting` picks
 * those rows when the grid is first rendered, `Grid` draws the others, and `More` empties the list
 * and moves the focus to what appeared. Ids made from the grid's id, the row's index and the
 * column's index link every answer to its line number, title and column heading, so these patterns
 * must match in `Grid`, `Row` and `Cell`.
 */
import { useId, useState } from 'preact/hooks';
import type { FieldData, GridData, GridRowData } from '../../../form/define';
import { isFigure } from '../../brenn-core/return/form';
import { holds } from '../../brenn-core/return/rules';
import { t } from '../../brenn-core/texts/translate';
import { Answer, Said } from '../inputs/answer';
import { LongText } from '../inputs/long-text';
import { Messages, useShowsError } from '../inputs/messages';
import { usePage, useSheet, useTitle } from '../page/context';
import { showsControl } from '../page/element-models';
import { firstInput, focusOn } from '../page/focus';
import { ScrollingFrame } from '../page/scrolling-frame';
import { moveByArrows } from './arrows';

/** A table of amounts in which every cell is a field, labelled by the headings of its row and its column. */
export function Grid({ grid: { columns, more, rows } }: { grid: GridData }) {
  const id = useId();
  const [waiting, show] = useWaiting(rows);
  // However many rows wait, there is one button, at the place of the last of them. If rows 2, 3
  // and 5 wait, it stands at 5, below row 4. With none waiting this is -1 and no button appears.
  const lastWaiting = rows.findLastIndex((row) => waiting.includes(row));
  const title = useTitle();
  // Up to three columns are few, four or five are several, and six or more are many.
  const width = columns.length > 5 ? 'many' : columns.length > 3 ? 'several' : 'few';
  return (
    <ScrollingFrame class={`grid-frame ${width}`} labelledBy={title}>
      <table
        class="grid"
        aria-labelledby={title}
        style={{ '--columns': columns.length }}
        onKeyDown={moveByArrows}
      >
        <thead>
          <tr class="line">
            <td class="line-no" />
            <td class="line-text" />
            {columns.map((column, i) => (
              <th key={i} scope="col" id={`${id}-column${i}`}>
                {t(column)}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map((row, r) => {
            // Waiting rows are skipped inside the map instead of being filtered out first, so `r`
            // stays the position in `rows`, and the keys and ids of visible rows do not shift when
            // the others appear.
            if (!waiting.includes(row))
              return <Row key={r} row={row} id={`${id}-${r}`} columnId={`${id}-column`} />;
            // A grid with rows that can wait must define `more`, as its absence is not checked.
            return r === lastWaiting && <More key="more" text={more!} show={show} />;
          })}
        </tbody>
      </table>
    </ScrollingFrame>
  );
}

/**
 * The rows that stay hidden until the user asks for them. None are hidden on a review page, or when the user comes from
 * the list of errors, which may lead to any row.
 */
function useWaiting(rows: GridRowData[]) {
  const { definition, isMending, view } = usePage();
  const sheet = useSheet();
  // An amount that is missing or zero counts as none, since `Number` then gives 0 or NaN. Null
  // cells are passed over.
  const hasAmount = ({ cells }: GridRowData) => cells.some((cell) => cell && Number(sheet.read(cell.key)));
  // Decided once as the page opens, so that a row does not disappear while its amount is retyped.
  const [waiting, setWaiting] = useState(() =>
    rows.filter((row) => row.waitsWhile && !hasAmount(row) && holds(row.waitsWhile, view.value, {}, [])),
  );
  // The exceptions are applied on each render and not in the initial state, so they follow
  // `isMending` if it changes.
  return [definition.readOnly || isMending.value ? [] : waiting, () => setWaiting([])] as const;
}

function More({ text, show }: { text: string; show: () => void }) {
  const open = (event: { currentTarget: HTMLElement }) => {
    const table = event.currentTarget.closest('table')!;
    // `table.rows` is a live collection, so it is copied before `show` runs. Taken later, the set
    // would also contain the new rows and none could be told apart.
    const there = new Set(table.rows);
    show();
    // The lookup is passed as a function because the new rows are not in the table until the next
    // render.
    void focusOn(() => firstInput([...table.rows].find((row) => !there.has(row))));
  };
  return (
    <tr class="line">
      <td class="line-no" />
      <td class="line-text">
        <button type="button" class="to-schedule" aria-expanded={false} onClick={open}>
          {t(text)}
        </button>
      </td>
    </tr>
  );
}

interface RowProps {
  row: GridRowData;
  /**
   * Prefix for the ids of the line number and the title.
   */
  id: string;
  /**
   * Id of a column heading without its index, which is appended for each cell.
   */
  columnId: string;
}

function Row({ row, id, columnId }: RowProps) {
  const { number, title, cells, sign, sum } = row;
  const sheet = useSheet();
  if (!sheet.isOpen(row)) return null;
  // Only a row with no cells at all is a heading. One whose cells are all null is still an
  // ordinary line.
  const isHeading = cells.length === 0;
  // Null cells and fields without a control both end up as an empty list, which `flatMap` drops.
  const controls = cells.flatMap((cell) => (cell && sheet.control(cell.key)) ?? []);
  // A row shows one help text at most: that of the first field that is not computed and has one.
  const helped = controls.find(({ computed, field }) => !computed && field.help)?.field;
  return (
    <tr class={`line ${isHeading ? 'heading' : (sum ?? '')}`}>
      <td class="line-no" id={`${id}-no`}>
        {number}
      </td>
      <th class="line-text" scope={isHeading ? 'rowgroup' : 'row'}>
        <span class="said">
          <Said text={title} sign={sign} id={`${id}-title`} />
        </span>
        {helped && (
          <span class="field-help">
            <LongText text={helped.help!} id={`${helped.key}-help`} />
          </span>
        )}
      </th>
      {cells.map((cell, i) => (
        <Cell key={i} field={cell} labelledBy={`${id}-no ${id}-title ${columnId}${i}`} />
      ))}
      {controls.length > 0 && (
        <td class="line-messages">
          {controls.map((control) => (
            <Messages key={control.field.key} control={control} id={`${control.field.key}-messages`} />
          ))}
        </td>
      )}
    </tr>
  );
}

function Cell({ field, labelledBy }: { field: FieldData | null; labelledBy: string }) {
  const control = useSheet().control(field?.key ?? '');
  // Both hooks run before the return for a null field, so that their order does not depend on the
  // field.
  const isWrong = useShowsError(control);
  if (!field) return <td class="line-answer" />;
  const classes = ['line-answer', !isFigure(field) && 'of-words', isWrong && 'has-error'];
  // The ref is a new function on each render, so Preact calls the old one with null and the new
  // one with the element. `showsControl` therefore receives null as well.
  return (
    <td
      ref={(element) => control && showsControl(element, control)}
      class={classes.filter(Boolean).join(' ')}
    >
      <Answer field={field} labelledBy={labelledBy} />
    </td>
  );
}
