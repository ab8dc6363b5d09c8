import type { Row } from '../../../engine/context';
import { columnOfIdNumber, identitiesInScheduleK, identitiesInPartA } from '../../../engine/persons';
import { openAlert } from '../../brenn-core/dialogs/alert';
import { currentRows } from '../../brenn-core/return/place';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import { setRows, tableNamed } from '../page/element-models';

/**
 * The tables of Schedule K, each with the relation codes of the persons in Part A who belong in it. Shareholders belong
 * in neither.
 */
const TABLES = {
  AuthorFounderDtlsIfAlive: ['1', '2', '3'],
  TrusteeManagerDuringPY: ['4', '5', '6', '7', '9', '10'],
};

/** The rows of a table, with the table's name removed from their keys. */
const personsIn = (table: string): Row[] =>
  currentRows(table).map((row) =>
    Object.fromEntries(Object.entries(row).map(([key, value]) => [key.slice(table.length + 1), value])),
  );

const inTable = (table: string, { Name, Address, IDCode }: Row): Row => {
  const column = columnOfIdNumber(IDCode);
  return {
    [`${table}_Name`]: Name,
    [`${table}_Address`]: Address,
    ...(column && { [`${table}_${column}`]: IDCode }),
  };
};

/** Up to five names, which are enough to find the persons in their table. */
const namesOf = (persons: Row[]) =>
  persons
    .slice(0, 5)
    .map(({ Name }) => Name)
    .join(', ') + (persons.length > 5 ? ' …' : '');

/**
 * Offers to copy the persons of Part A to Schedule K. Once Schedule K has rows, only the differences between the two
 * are shown.
 */
export function PersonsOfPartA() {
  const page = usePage();
  // Reading this signal renders the component again whenever the rows change.
  void page.view.value;
  const inPartA = personsIn('AuthorFounderDtls5percent');
  const inK = Object.keys(TABLES).flatMap(personsIn);
  const proposed = Object.entries(TABLES).flatMap(([table, relations]) => {
    const persons = inPartA.filter(({ Relation }) => relations.includes(String(Relation)));
    return persons.length > 0 ? { table, persons } : [];
  });
  if (page.definition.readOnly || proposed.length === 0) return null;
  if (inK.length > 0) {
    const all = proposed.flatMap(({ persons }) => persons);
    const [ofK, ofPartA] = [
      new Set(inK.flatMap(identitiesInScheduleK)),
      new Set(inPartA.flatMap(identitiesInPartA)),
    ];
    const onlyInPartA = namesOf(
      all.filter((person) => !identitiesInPartA(person).some((mark) => ofK.has(mark))),
    );
    const onlyInK = namesOf(
      inK.filter((person) => !identitiesInScheduleK(person).some((mark) => ofPartA.has(mark))),
    );
    if (!onlyInPartA && !onlyInK) return null;
    return (
      <p class="page-note">
        {onlyInPartA && t('Named only in Part A: {names}.', { names: onlyInPartA })}{' '}
        {onlyInK && t('Named only in Schedule K: {names}.', { names: onlyInK })}
      </p>
    );
  }
  const take = () => {
    for (const { table, persons } of proposed) {
      const rows = persons.map((person) => inTable(table, person));
      setRows(table, rows);
    }
    const count = proposed.flatMap(({ persons }) => persons).length;
    openAlert({ message: t('Persons taken over: {count}', { count }), icon: 'success' });
    void tableNamed(proposed[0].table)!.focusOnRow(0);
  };
  return (
    <button type="button" class="btn btn-outline-primary" onClick={take}>
      {t('Take over the persons of Part A')}
    </button>
  );
}
