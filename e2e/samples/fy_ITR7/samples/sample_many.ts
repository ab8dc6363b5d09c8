import { amount, compute, entity, page, rules, section, to, total } from '../../../../form/define';

const names = Array.from({ length: 112 }, (_, i) => `Amt${i + 1}`);

/** A page with as many fields as the longest page of the return. The last field is the total of the others. */
export const Many = entity(
  'Many',
  false,
  Object.fromEntries(names.map((name) => [name, amount(`Amount ${name.slice(3)}`, `राशि ${name.slice(3)}`)])),
);
const fields = names.map((name) => Many[name]);
export const manyRules = rules(compute(fields.at(-1)!, total(...fields.slice(0, -1))));

export default page('samples/sample_many', {
  title: ['Sample: many fields', 'नमूना: बहुत से फ़ील्ड'],
  body: [section('Amounts', 'राशियाँ', ...fields)],
  leave: { next: to('sample_grid', 'validated'), cancel: to('sample_grid') },
});
