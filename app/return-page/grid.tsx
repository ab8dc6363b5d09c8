import { useId } from 'preact/hooks';
import type { GridData } from '../../form/define';
import { t } from '../brenn-core/translate';
import { useSheet } from './context';
import { ControlView } from './field';
import { Value } from './value';
import { columnClass } from './value-text';

/** Fixed rows and columns: every cell is a field of its own, named by its two headings. */
export function Grid({ grid: { columns, rows } }: { grid: GridData }) {
  const sheet = useSheet();
  const id = useId();
  return (
    <div class="table-frame">
      <table class="table grid">
        <thead>
          <tr>
            <td />
            {columns.map((column, i) => (
              <th key={i} scope="col" id={`${id}-column${i}`}>
                {t(column)}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map(({ title, cells }, r) => (
            <tr key={r}>
              <th scope="row" id={`${id}-row${r}`}>
                {t(title)}
              </th>
              {cells.map((cell, i) => {
                if (!cell) return <td key={i} />;
                const control = sheet.control(cell.key);
                return (
                  <td key={i} class={columnClass(cell)}>
                    {control ? (
                      <ControlView
                        control={control}
                        id={cell.key}
                        labelledBy={`${id}-row${r} ${id}-column${i}`}
                      />
                    ) : (
                      <Value field={cell} value={sheet.read(cell.key)} />
                    )}
                  </td>
                );
              })}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}
