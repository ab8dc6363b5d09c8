import { sumOf, getNumber } from '../../../engine/numbers';
import { isFigure } from '../../brenn-core/return/form';
import { t } from '../../brenn-core/texts/translate';
import { Messages } from '../inputs/messages';
import { Value } from '../inputs/value';
import { useSheet } from '../page/context';
import type { Table } from '../page/table';

/** The warning about this total is shown only in the check of the return. */
const WITHOUT_MESSAGES = 'ScheduleJUs11_5_TotalInvestmentAmt';

/** The totals below a table: sums of its columns, and figures of the return that depend on its rows. */
export function Totals({ table }: { table: Table }) {
  const sheet = useSheet();
  const { totals } = table.definition;
  if (totals.length === 0) return null;
  const view = table.page.view.value;
  const isColumn = (field: (typeof totals)[0]) => !table.figures.includes(field);
  const hasOthers = table.columns.filter(isFigure).length > 1;
  const sumIn = (field: (typeof totals)[0]) =>
    isColumn(field)
      ? sumOf(table.records.value.map(({ row }) => getNumber(row[field.key])))
      : view[field.key];
  const shown = table.page.definition.readOnly ? totals.filter((field) => sumIn(field) !== 0) : totals;
  return (
    <dl class="totals">
      {shown.map((field) => (
        <div key={field.key}>
          <dt>
            {t(!isColumn(field) ? field.label : hasOthers ? 'Total: {column}' : 'Total', {
              column: t(field.label),
            })}
          </dt>
          <dd class="amount">
            <Value field={field} value={sumIn(field)} />
            {sheet.control(field.key) && field.key !== WITHOUT_MESSAGES && (
              <Messages control={sheet.control(field.key)} id={`${field.key}-messages`} />
            )}
          </dd>
        </div>
      ))}
    </dl>
  );
}
