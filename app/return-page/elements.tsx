import type { BlockData, ElementData, GridData, SectionData } from '../../form/define';
import type { Control } from '../brenn-core/form';
import { t } from '../brenn-core/translate';
import { ControlView, Field } from './field';
import { usePage } from './page-context';
import { pieces } from './pieces';
import { Rows } from './rows';

export function Elements({ elements }: { elements: ElementData[] }) {
  return (
    <>
      {elements.map((element, i) => (
        <Element key={i} element={element} />
      ))}
    </>
  );
}

function Element({ element }: { element: ElementData }) {
  switch (element.is) {
    case 'field':
      return <Field field={element} />;
    case 'section':
      return <Section section={element} />;
    case 'block':
      return <Block block={element} />;
    case 'grid':
      return <Grid grid={element} />;
    case 'rows':
      return <Rows rows={element} />;
    case 'note':
      return <p class="page-note">{t(element.text)}</p>;
    case 'piece': {
      const Piece = pieces[element.name];
      return <Piece />;
    }
  }
}

function Section({ section: { title, elements, folded } }: { section: SectionData }) {
  return (
    <details class="card section" open={!folded}>
      <summary class="card-header">
        <h2>{t(title)}</h2>
      </summary>
      <div class="card-body fields">
        <Elements elements={elements} />
      </div>
    </details>
  );
}

function Block({ block }: { block: BlockData }) {
  const open = usePage().isOpen(block);
  if (!open && !block.openWhen) return null;
  return (
    <fieldset
      class={`block fields ${block.className ?? ''} ${open ? '' : 'grayOn'}`}
      id={block.id}
      disabled={!open}
    >
      <Elements elements={block.elements} />
    </fieldset>
  );
}

/** Fixed rows and columns: every cell is a field of its own, named by its two headings. */
function Grid({ grid: { columns, rows } }: { grid: GridData }) {
  const { form } = usePage();
  return (
    <div class="grid-frame table-responsive">
      <table class="table grid">
        <thead>
          <tr>
            <td />
            {columns.map((column, i) => (
              <th key={i} scope="col" id={`${rows[0].cells.find((cell) => cell)!.key}-column${i}`}>
                {t(column)}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map(({ title, cells }, r) => {
            const rowId = `${cells.find((cell) => cell)!.key}-row`;
            return (
              <tr key={r}>
                <th scope="row" id={rowId}>
                  {t(title)}
                </th>
                {cells.map((cell, i) => (
                  <td key={i}>
                    {cell && (
                      <ControlView
                        control={form.controls[cell.key] as Control}
                        id={cell.key}
                        labelledBy={`${rowId} ${rows[0].cells.find((cell) => cell)!.key}-column${i}`}
                      />
                    )}
                  </td>
                ))}
              </tr>
            );
          })}
        </tbody>
      </table>
    </div>
  );
}
