import type { Row } from '../../../engine/context';
import { isGiven } from '../../../engine/form-data';
import { PROPOSALS, proposalsOf } from '../../../engine/proposals';
import { currentRows } from '../../brenn-core/return/place';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import { tableNamed } from '../page/find';
import { focusOn } from '../page/focus';

/** The tables of Schedule K by the relations that Part A tells. A shareholder belongs to neither. */
const TABLES = {
  AuthorFounderDtlsIfAlive: ['1', '2', '3'],
  TrusteeManagerDuringPY: ['4', '5', '6', '7', '9', '10'],
};

const inTable = (table: string, person: Row): Row => {
  const { Name, Address, IDCode } = Object.fromEntries(
    Object.entries(person).map(([key, value]) => [key.split('_').at(-1), value]),
  );
  const number = String(IDCode ?? '');
  return {
    [`${table}_Name`]: Name ?? null,
    [`${table}_Address`]: Address ?? null,
    [`${table}_PAN`]: /^[A-Z]{5}\d{4}[A-Z]$/.test(number) ? number : null,
    [`${table}_AadhaarCardNo`]: /^\d{12}$/.test(number) ? number : null,
  };
};

/** The row with what Part A says of its person now. What was typed there since he was taken over stays. */
function following(row: Row, person: Row): Row {
  const taken = proposalsOf(row);
  const news = Object.entries(person).filter(([key, value]) => {
    const held = row[key] ?? null;
    if (value === held) return false;
    if (key in taken) return taken[key] === held;
    // An address may have been completed here. By name and number the two are the same person.
    return isGiven(value) && (held === null || !key.endsWith('_Address'));
  });
  return news.length > 0 ? { ...row, ...Object.fromEntries(news), [PROPOSALS]: person } : row;
}

/** Whether all that a row holds was taken over, and nothing typed. */
const isTaken = (row: Row) =>
  PROPOSALS in row &&
  Object.entries(row).every(
    ([key, value]) => !isGiven(value) || typeof value === 'object' || value === proposalsOf(row)[key],
  );

/** The rows of a table once they follow Part A. A person is known again by his number, else by his name. */
function withPersons(table: string, rows: Row[], relations: string[]): Row[] {
  const persons = currentRows('AuthorFounderDtls5percent')
    .filter((row) => relations.includes(String(row.AuthorFounderDtls5percent_Relation)))
    .map((row) => inTable(table, row));
  const found = new Map<Row, Row>();
  for (const columns of [[`${table}_PAN`, `${table}_AadhaarCardNo`], [`${table}_Name`]])
    for (const row of rows.filter((row) => !found.has(row))) {
      const i = persons.findIndex((person) =>
        columns.some(
          (key) => isGiven(person[key]) && [row[key], proposalsOf(row)[key]].includes(person[key]),
        ),
      );
      if (i !== -1) found.set(row, persons.splice(i, 1)[0]);
    }
  const known = rows.filter((row) => found.has(row) || !isTaken(row));
  return [
    ...known.map((row) => following(row, found.get(row) ?? {})),
    ...persons.map((person) => following({}, person)),
  ];
}

/** Proposes for Schedule K whom Part A names, and again once that has changed. */
export function PersonsOfPartA() {
  const page = usePage();
  // It comes and goes with every change of the rows.
  void page.view.value;
  if (page.definition.readOnly) return null;
  const changes = Object.entries(TABLES).flatMap(([name, relations]) => {
    const table = tableNamed(name)!;
    const before = table.value;
    const rows = withPersons(name, before, relations);
    const isSame = rows.length === before.length && rows.every((row, i) => row === before[i]);
    return isSame ? [] : { table, rows };
  });
  if (changes.length === 0) return null;
  const take = () => {
    for (const { table, rows } of changes) table.replace(rows, () => t('The last change of the rows'));
    void focusOn(() => document.querySelector<HTMLElement>('.page-exits button'));
  };
  return (
    <button type="button" class="btn btn-outline-primary" onClick={take}>
      {t('Take over the persons of Part A')}
    </button>
  );
}
