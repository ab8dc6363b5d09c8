import type { Row } from '../../../engine/context';
import { isEmptyAnswer } from '../../../engine/not-asked';
import { answersTo } from '../../brenn-core/return/options';
import type { Table } from '../page/table';
import { columnsOf, heading, rowFrom, type Column } from './csv-columns';
import { faultsIn, initialOf, withAdded } from './import';

/**
 * The columns that almost every row needs. They are found by checking a sample row and filling in what is reported as
 * missing.
 */
export async function neededColumns(table: Table) {
  const all = columnsOf(table, 0);
  const columns = all.filter(({ field }) => field.initial === undefined);
  const added = (row: Row) => withAdded(table, [], [row]);
  const faultsOf = (row: Row) => faultsIn(table, added(row));
  const needed = new Set<Column>();
  let row = rowFrom(Object.fromEntries(all.map(({ key, field }) => [key, initialOf(field) ?? null])), all);
  // Repeated, because an answer may make others required.
  for (let round = 0; round < 3; round++) {
    const places = new Set((await faultsOf(row)).map(({ column }) => column));
    for (const column of columns.filter((column) => places.has(heading(column)))) {
      needed.add(column);
      const { key, kind } = column.field;
      const answers = answersTo(column.field).map(({ valueField }) => valueField);
      if (kind === 'amount') row = { ...row, [key]: 1 };
      else if (answers.length > 0) {
        const [first, last] = [answers[0], answers.at(-1)].map((answer) => ({ ...row, [key]: answer }));
        row = (await faultsOf(last)).length <= (await faultsOf(first)).length ? last : first;
      }
    }
  }

  const lacksAny = async (row: Row) => (await faultsOf(row)).some(({ column }) => !column);
  if (await lacksAny(row)) {
    // If a row needs only one of several amounts, the one is chosen that makes the program fill in the fewest other
    // fields.
    const answersWith = ({ key }: Column) =>
      Object.values(added({ ...row, [key]: 1 })[0]).filter((value) => !isEmptyAnswer(value)).length;
    const [amount] = columns
      .filter((column) => column.field.kind === 'amount' && !needed.has(column))
      .map((column) => ({ column, count: answersWith(column) }))
      .sort((one, other) => one.count - other.count);
    if (amount && !(await lacksAny({ ...row, [amount.column.key]: 1 }))) needed.add(amount.column);
  }
  return columns.filter((column) => needed.has(column));
}
