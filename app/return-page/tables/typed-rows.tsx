/*
 * Draws the rows of a table as inputs, in one of two layouts. `TypedRows` separates fields with an
 * input from mere checks, asks `roomFor` whether the inputs fit on a line, and hands the same
 * props to `InTable` or `InBlocks`. Both look up the controls through `controlIn` and send key
 * presses in a row to `enter`, so the layouts differ in markup and not in how answers are kept.
 */
import type { FieldData } from '../../../form/define';
import { hasInput, type Control, type Group } from '../../brenn-core/return/form';
import { t } from '../../brenn-core/texts/translate';
import { ControlView } from '../inputs/field';
import { showsRow } from '../page/element-models';
import { saveByEnter } from '../page/focus';
import { ScrollingFrame } from '../page/scrolling-frame';
import type { Table } from '../page/table';
import { columnClass } from '../page/value-text';
import { RowBlock, RowButtons } from './row-buttons';
import { Tick } from './ticks';
import { roomFor } from './widths';

/**
 * The cast is not checked at run time: the key must name a single control of the row, not a nested
 * group.
 */
const controlIn = (row: Group, { key }: FieldData) => row.controls[key] as Control;

/** The Enter key leads to the next row or, if the user came from the list of mistakes, back to that list. */
function enter(event: KeyboardEvent, table: Table, index: number) {
  const { page } = table;
  // Read once per key press, so that the destination and the last argument of `saveByEnter` can't
  // disagree.
  const isMending = page.isMending.value;
  saveByEnter(event, () => (isMending ? page.toMistakes() : table.goOn(index)), isMending);
}

/** Rows that are typed directly into their table. */
export function TypedRows({ table }: { table: Table }) {
  const inputs = table.columns.filter(hasInput);
  // Taken from `fields`, whereas the inputs come from `columns`.
  const checks = table.fields.filter((field) => !hasInput(field));
  // `roomFor` reads a signal while this is drawn, so a resized window can swap the layout. On a
  // usual screen six typed amounts need 6 * 15 = 90 of 96 letters and stay in a table; a seventh
  // makes 105 and leads to blocks.
  const Layout = roomFor(inputs).toType ? InTable : InBlocks;
  return <Layout table={table} inputs={inputs} checks={checks} />;
}

/**
 * Both layouts must take these same props, since `TypedRows` picks one of them at run time.
 */
interface Props {
  table: Table;
  inputs: FieldData[];
  /** Checks, which have messages but no input. */
  checks: FieldData[];
}

function InTable({ table, inputs, checks }: Props) {
  // Prefix of the ids that name the inputs. A column heading ends in the field key and a number
  // cell in the row index, so an input is labelled by both, such as its column's label and "1".
  // Changing either id without `labelledBy` would leave inputs without a name.
  const id = `${table.name}-list`;
  return (
    <ScrollingFrame class="table-frame" labelledBy={table.labelledBy}>
      <table class="table typed vesk_table_repeatative">
        <thead>
          <tr>
            <th scope="col">{t('No.')}</th>
            {inputs.map(({ key, label, kind, required }) => (
              <th key={key} scope="col" id={`${id}-${key}`} class={columnClass({ kind })}>
                {t(label)}
                {required === true && <span class="needed" aria-hidden="true" />}
              </th>
            ))}
            <td />
          </tr>
        </thead>
        <tbody>
          {table.rows.map((row) => {
            // Each row must have its place set. The row object, not this index, is the key, so a
            // row keeps its elements when its index changes.
            const { index } = row.place!;
            return (
              <tr
                key={row}
                ref={(element) => showsRow(element, row.place!)}
                class="veskselectedelm"
                onKeyDown={(event) => enter(event, table, index)}
              >
                <td class="vesk_serialnumber" id={`${id}-${index}`}>
                  <Tick table={table} index={index} />
                  {index + 1}
                </td>
                {inputs.map((field, i) => (
                  <td key={field.key}>
                    <ControlView
                      control={controlIn(row, field)}
                      labelledBy={`${id}-${field.key} ${id}-${index}`}
                    />
                    {i === 0 &&
                      checks.map((check) => <ControlView key={check.key} control={controlIn(row, check)} />)}
                  </td>
                ))}
                <td class="row-buttons">{table.canChange && <RowButtons table={table} index={index} />}</td>
              </tr>
            );
          })}
        </tbody>
      </table>
    </ScrollingFrame>
  );
}

/**
 * Without shared headings no `labelledBy` is passed here, and the checks follow the inputs instead
 * of sharing the first cell. The key handler covers just the fields, not what `RowBlock` draws
 * around them.
 */
function InBlocks({ table, inputs, checks }: Props) {
  return (
    <ol class="row-blocks">
      {table.rows.map((row) => (
        <RowBlock key={row} table={table} place={row.place!}>
          <div class="fields" onKeyDown={(event) => enter(event, table, row.place!.index)}>
            {[...inputs, ...checks].map((field) => (
              <ControlView key={field.key} control={controlIn(row, field)} />
            ))}
          </div>
        </RowBlock>
      ))}
    </ol>
  );
}
