/*
 * Draws the rows of one table of the return as a read-only list, with buttons to add, edit and
 * delete where rows are entered on pages of their own. The rows are read from the current return
 * on each render, and changes go through the page, which receives the table's name and a
 * zero-based position. The add button passes -1 as the position, since there is no row yet.
 */
import type { RowsData } from '../../form/define';
import { t } from '../brenn-core/translate';
import { currentReturn, rowsOf } from '../brenn-core/return-state';
import { usePage } from './page-context';
import { valueText } from './value-text';

/** A table of the return: its rows, and the way to add, change and delete them. */
export function Rows({ rows: { table, title, columns, entry, most } }: { rows: RowsData }) {
  const page = usePage();
  // Read only for its side effect: reading a signal's value while rendering subscribes the
  // component to it. The rows below come from a plain function call, so this line is what ties the
  // list to the page's version.
  page.version.value;
  const fields = page.definition.tables[table].fields;
  // Follows the order of `columns`, not that of the field definitions. Every key in `columns` must
  // exist among the table's fields, because the header takes each found field apart without a
  // check.
  const shown = columns.map((key) => fields.find((field) => field.key === key)!);
  const records = rowsOf(currentReturn(), table);
  // Without `most` there is no limit. With `most` at 3, the third row disables the add button,
  // while editing and deleting stay possible.
  const full = most !== undefined && records.length >= most;

  // Rows are keyed by position, so after a deletion the following rows take over the elements and
  // numbers of those before them.
  return (
    <section class="card section corvaneqivcmp_repeativetemplate" entityname={table} formarrayname={table}>
      <header class="card-header rows-header">
        <h2>{t(title)}</h2>
        {entry.by === 'pages' && (
          <button
            type="button"
            class="btn btn-outline-primary btn-sm addDetailsButton"
            disabled={full}
            onClick={() => page.openRowPage(table, -1, entry.add)}
          >
            {t(records.length > 0 ? 'Add Another' : 'Add Details')}
          </button>
        )}
      </header>
      {records.length === 0 ? (
        <p class="card-body rows-empty">{t('No records added')}</p>
      ) : (
        <div class="table-responsive">
          <table class="table rows vesk_table_repeatative">
            <thead>
              <tr>
                <th scope="col">{t('No.')}</th>
                {shown.map(({ key, label, kind }) => (
                  <th key={key} scope="col" class={kind === 'amount' ? 'amount' : ''}>
                    {t(label)}
                  </th>
                ))}
                {entry.by === 'pages' && <td />}
              </tr>
            </thead>
            <tbody>
              {records.map((row, i) => (
                <tr key={i} class="veskselectedelm">
                  <td class="vesk_serialnumber">{i + 1}</td>
                  {shown.map((field) => (
                    <td key={field.key} class={field.kind === 'amount' ? 'amount' : ''}>
                      {valueText(field, row[field.key])}
                    </td>
                  ))}
                  {entry.by === 'pages' && (
                    <td class="row-actions">
                      <button
                        type="button"
                        class="btn btn-link btn-sm vesk_repetative_edit"
                        aria-label={t('Edit row {row}', { row: i + 1 })}
                        onClick={() => page.openRowPage(table, i, entry.edit)}
                      >
                        {t('Edit')}
                      </button>
                      <button
                        type="button"
                        class="btn btn-link btn-sm vesk_repetative_delete"
                        aria-label={t('Delete row {row}', { row: i + 1 })}
                        onClick={() => page.deleteRow(table, i)}
                      >
                        {t('Delete')}
                      </button>
                    </td>
                  )}
                </tr>
              ))}
            </tbody>
          </table>
        </div>
      )}
    </section>
  );
}
