import { infoOf, type Field, type Format } from '../../form/define';
import type { Prefill } from '../../form/tables/prefill';
import { answersTo, typeOf } from './rule-data';

/** Creates the mapping from a file of pre-filled data to the form data. */
export function prefillMapping({ identity, banks, values, abroad, tables }: Prefill) {
  return {
    identity,
    banks,
    ...mappingOf(values, tables),
    abroad: { country: abroad.country, ...mappingOf([...new Map([...values, ...abroad.values])], tables) },
  };
}

const typed = (field: Field) => `${field.key}$$(${typeOf(field)}||)$$`;

function mappingOf(values: Prefill['values'], tables: Prefill['tables']) {
  const fields = [
    ...values,
    ...tables.flatMap(({ from, values }) =>
      values.map(([member, field]) => [`${from}[].${member}`, field] as const),
    ),
  ];
  return {
    answers: Object.fromEntries(fields.map(([place, field]) => [place, answersTo(field)])),
    codes: Object.fromEntries(fields.map(([place, { format }]) => [place, format && formOf(format)])),
    mappingTemplate: Object.fromEntries([
      ...values.map(([place, field]) => [typed(field), place]),
      ...tables.map(({ table, from, values }) => [
        `${infoOf(table).name}[${values.map(([, field]) => typed(field))}]`,
        `${from}[${values.map(([member]) => member)}]`,
      ]),
    ]),
  };
}

const formOf = ({ pattern, length, capitals, zeros, keeps = '', drops }: Format) => ({
  pattern,
  length,
  capitals,
  zeros,
  keeps,
  drops,
});
