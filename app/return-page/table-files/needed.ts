import type { Row } from '../../../engine/context';
import { answersTo } from '../../brenn-core/return/options';
import type { Table } from '../page/table';
import { columnsOf, heading, type Column } from './csv-columns';
import { faultsIn, withAdded } from './import';

/** The columns without which no row is taken: those of the one that asks for least. */
export async function neededColumns(table: Table) {
  const columns = columnsOf(table, 0).filter(({ field }) => field.initial === undefined);
  const faultsOf = (row: Row) => faultsIn(table, withAdded(table, [], [row]));
  const needed = new Set<Column>();
  let row: Row = {};
  // Where 0 is refused, an amount is needed, and then perhaps what belongs to it.
  for (const amount of [0, 1, 1]) {
    const places = new Set((await faultsOf(row)).map(({ column }) => column));
    for (const column of columns.filter((column) => places.has(heading(column)))) {
      needed.add(column);
      const { key, kind } = column.field;
      const answers = answersTo(column.field).map(({ valueField }) => valueField);
      if (kind === 'amount') row = { ...row, [key]: amount };
      else if (answers.length > 0) {
        const [first, last] = [answers[0], answers.at(-1)].map((answer) => ({ ...row, [key]: answer }));
        row = (await faultsOf(last)).length < (await faultsOf(first)).length ? last : first;
      }
    }
  }
  return columns.filter((column) => needed.has(column));
}
