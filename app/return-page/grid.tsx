/*
 * Lays out a table in which each filled cell is an input or a computed figure. `Grid` makes one id
 * prefix and passes it to each `Row`, which joins the ids of its own heading and of the column
 * heading into the name of a `Cell`. The cell then asks the sheet for its control and picks the
 * way to show it.
 */
import { useId } from 'preact/hooks';
import type { FieldData, GridData, GridRowData } from '../../form/define';
import { t } from '../brenn-core/translate';
import { useSheet } from './context';
import { ControlView } from './field';
import { Figure, SIGNS } from './statement';
import { columnClass } from './value-text';

/** A computation with several amounts a line: every cell is a field of its own, named by its two headings. */
export function Grid({ grid: { columns, rows } }: { grid: GridData }) {
  const id = useId();
  return (
    <div class="table-frame">
      <table class="table grid">
        <thead>
          <tr>
            <td colSpan={2} />
            {columns.map((column, i) => (
              <th key={i} scope="col" id={`${id}-column${i}`}>
                {t(column)}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map((row, r) => (
            <Row key={r} row={row} id={id} place={r} columns={columns.length} />
          ))}
        </tbody>
      </table>
    </div>
  );
}

interface RowProps {
  row: GridRowData;
  id: string;
  place: number;
  columns: number;
}

function Row({ row: { number, title, cells, sign, sum }, id, place, columns }: RowProps) {
  // With the prefix `g`, the cell in row 2 and column 1 is labelled by `g-row2 g-column1`. Both
  // parts must match the ids set on the headings.
  const heading = `${id}-row${place}`;
  // A row without cells is a heading for the rows below. Its title spans all amount columns and
  // the title column, hence `columns + 1`.
  if (cells.length === 0)
    return (
      <tr class="heading">
        <td class="line-no">{number}</td>
        <th scope="rowgroup" colSpan={columns + 1}>
          {t(title)}
        </th>
      </tr>
    );
  // An empty cell still gets its `td`, or the later cells would slip under the wrong headings.
  return (
    <tr class={sum}>
      <td class="line-no">{number}</td>
      <th scope="row" id={heading}>
        {sign && <span class="sign">{t(SIGNS[sign])} </span>}
        {t(title)}
      </th>
      {cells.map((cell, i) => (
        <td key={i} class={cell ? columnClass(cell) : ''}>
          {cell && <Cell field={cell} labelledBy={`${heading} ${id}-column${i}`} />}
        </td>
      ))}
    </tr>
  );
}

function Cell({ field, labelledBy }: { field: FieldData; labelledBy: string }) {
  const sheet = useSheet();
  const control = sheet.control(field.key);
  // A field without a control, or a computed one, is shown as a figure with the value that the
  // sheet reads.
  if (control && !field.computed)
    return <ControlView control={control} id={field.key} labelledBy={labelledBy} />;
  return (
    <Figure
      field={field}
      value={sheet.read(field.key)}
      control={control}
      id={field.key}
      labelledBy={labelledBy}
    />
  );
}
