import type { Row } from '../../../engine/context';
import { answersTo } from '../../brenn-core/return/options';
import type { Table } from '../page/table';
import { columnsOf, heading, type Column } from './csv-columns';
import { faultsIn, withAdded } from './import';

/** What the rules miss in a row that holds nothing else, with the first answer to each choice or with the last. */
async function missed(table: Table, columns: Column[], choice: 0 | -1) {
  const found = new Set<Column>();
  let row: Row = {};
  // Where 0 is refused, an amount is needed, and then perhaps what belongs to it.
  for (const amount of [0, 1, 1]) {
    const faults = await faultsIn(table, withAdded(table, [], [row]));
    const places = new Set(faults.map(({ column }) => column));
    for (const column of columns.filter((column) => places.has(heading(column)))) {
      const { key, kind } = column.field;
      const answer = kind === 'amount' ? amount : answersTo(column.field).at(choice)?.valueField;
      found.add(column);
      if (answer !== undefined) row = { ...row, [key]: answer };
    }
  }
  return found;
}

/** The columns that a row can hardly do without, whatever it says. */
export async function neededColumns(table: Table) {
  const columns = columnsOf(table, 0).filter(({ field }) => field.initial === undefined);
  const [first, last] = [await missed(table, columns, 0), await missed(table, columns, -1)];
  return columns.filter((column) => first.has(column) && last.has(column));
}
