import { about, type Field } from '../../form/define';
import type { Prefill } from '../../form/tables/prefill';
import { answersTo, typeOf } from './rule-data';

/** How a file of pre-filled data becomes form data, in the words of the mapper. */
export function prefillMapping({ identity, banks, values, tables }: Prefill) {
  const typed = (field: Field) => `${field.key}$$(${typeOf(field)}||)$$`;
  const fields = [
    ...values,
    ...tables.flatMap(({ from, values }) =>
      values.map(([member, field]) => [`${from}[].${member}`, field] as const),
    ),
  ];
  return {
    identity,
    banks,
    answers: Object.fromEntries(fields.map(([place, field]) => [place, answersTo(field)])),
    mappingTemplate: Object.fromEntries([
      ...values.map(([place, field]) => [typed(field), place]),
      ...tables.map(({ table, from, values }) => [
        `${about(table).name}[${values.map(([, field]) => typed(field))}]`,
        `${from}[${values.map(([member]) => member)}]`,
      ]),
    ]),
  };
}
