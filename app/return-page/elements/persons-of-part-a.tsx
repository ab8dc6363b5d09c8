import type { Row } from '../../../engine/context';
import { currentRows } from '../../brenn-core/return/place';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import { setRows } from '../page/find';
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
    [`${table}_Name`]: Name,
    [`${table}_Address`]: Address,
    [`${table}_PAN`]: /^[A-Z]{5}\d{4}[A-Z]$/.test(number) ? number : null,
    [`${table}_AadhaarCardNo`]: /^\d{12}$/.test(number) ? number : null,
  };
};

/** Proposes for Schedule K whom Part A names. From then on the lists are apart. */
export function PersonsOfPartA() {
  if (usePage().definition.readOnly) return null;
  const take = () => {
    const persons = currentRows('AuthorFounderDtls5percent');
    for (const [table, relations] of Object.entries(TABLES)) {
      const rows = persons.filter((row) =>
        relations.includes(String(row.AuthorFounderDtls5percent_Relation)),
      );
      setRows(
        table,
        rows.map((row) => inTable(table, row)),
      );
    }
    void focusOn(() => document.querySelector<HTMLElement>('.page-exits button'));
  };
  return (
    <button type="button" class="btn btn-outline-primary" onClick={take}>
      {t('Take over the persons of Part A')}
    </button>
  );
}
