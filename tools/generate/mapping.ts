import type { Schema } from '../../engine/mapper/schema-defaults';
import { infoOf, type Entity, type Field } from '../../form/define';
import { EDITION } from './editions';
import type { Form } from './form';
import { typeOf } from './rule-data';

/** What the mapping says about a member of the return JSON: its type, and that it is omitted if it is empty. */
const directive = (field: Field) => `$$(${typeOf(field).replace('date', 'string')}||)$$`;

interface Columns {
  keys: string[];
  members: string[];
}

/** The keys of a table's fields, and the names of the same fields in a JSON row, in the same order. */
function columns(entity: Entity): Columns {
  const { fields, parts, nested } = infoOf(entity);
  const own = fields.filter(({ json }) => json !== false);
  const inner = nested.map((table) => [infoOf(table), columns(table)] as const);
  const fromParts = parts.map(columns);
  return {
    keys: [
      ...own.map(({ key }) => key),
      ...fromParts.flatMap(({ keys }) => keys),
      ...inner.map(([{ name }, { keys }]) => `${name}[${keys}]`),
    ],
    members: [
      ...own.map((field) => `${field.json}${directive(field)}`),
      ...fromParts.flatMap(({ members }) => members),
      ...inner.map(([{ json }, { members }]) => `${json}[${members}]`),
    ],
  };
}

/** The mapping from keys of the form data to paths in the return JSON. */
export function mappingTemplate({ entities, misfits }: Form): Record<string, string> {
  const entries = entities.flatMap((entity): [string, string][] => {
    const { name, json, isTable, fields } = infoOf(entity);
    if (json === false) return [];
    if (!isTable)
      return fields
        .filter((field) => field.json)
        .map((field) => [field.key, `${field.json}${directive(field)}`]);
    const { keys, members } = columns(entity);
    return [[`${name}[${keys}]`, `${json}[${members}]`]];
  });
  const places = new Map<string, string>();
  for (const [key, place] of entries) {
    const taken = places.get(place);
    if (taken)
      misfits.add(`${key} and ${taken} share one place in the return JSON; give one its own \`json\`.`);
    places.set(place, key);
  }
  return Object.fromEntries(entries);
}

/** The format of dates in the return JSON. */
const DATE = '^\\d{4}-\\d{2}-\\d{2}$';

const valueSchema = (field: Field, isComputed: boolean): Schema => {
  const type = typeOf(field);
  if (type === 'date') return { type: 'string', pattern: DATE };
  // Inputs already refuse negative amounts, but imported files may contain some.
  if (type === 'integer' || type === 'number')
    return field.signed || isComputed ? { type } : { type, minimum: 0 };
  if (type !== 'string') return { type };
  if (field.kind === 'yesNo') return { type, pattern: '^(Y|N)$' };
  return { type, ...(field.format && { pattern: `^(${field.format.pattern})$` }), maxLength: field.length };
};

const object = (): Schema => ({ type: 'object', properties: {}, additionalProperties: false });

/** Returns the schema of the object at a path, and creates it if necessary. */
const descend = (from: Schema, names: string[]): Schema =>
  names.reduce((parent, name) => (parent.properties![name] ??= object()), from);

function place(root: Schema, path: string, schema: Schema, required = false) {
  const names = path.split('.');
  const last = names.pop()!;
  const parent = descend(root, names);
  parent.properties![last] = schema;
  if (required) (parent.required ??= []).push(last);
}

type SchemaOf = (field: Field) => [schema: Schema, isRequired: boolean];

function rowSchema(entity: Entity, schemaOf: SchemaOf): Schema {
  const row = object();
  const fill = (part: Entity) => {
    for (const field of infoOf(part).fields) if (field.json) place(row, field.json, ...schemaOf(field));
    infoOf(part).parts.forEach(fill);
    for (const table of infoOf(part).nested)
      place(row, infoOf(table).json as string, { type: 'array', items: rowSchema(table, schemaOf) });
  };
  fill(entity);
  return row;
}

export function returnSchema({ entities, rules }: Form): Schema {
  const always = new Set(
    rules.flatMap((rule) =>
      rule.is === 'judge' && rule.wrong === 'missing' && !rule.when ? [rule.field.key] : [],
    ),
  );
  const computed = new Set(
    rules.flatMap((rule) =>
      rule.is === 'compute' && !rule.proposes && !rule.typedUnless ? [rule.field.key] : [],
    ),
  );
  const schemaOf: SchemaOf = (field) => [valueSchema(field, computed.has(field.key)), always.has(field.key)];
  const root = object();
  for (const entity of entities) {
    const { json, isTable, fields } = infoOf(entity);
    if (json === false) continue;
    if (isTable) place(root, json, { type: 'array', items: rowSchema(entity, schemaOf) });
    else for (const field of fields) if (field.json) place(root, field.json, ...schemaOf(field));
  }
  return { $schema: 'http://json-schema.org/draft-04/schema#', id: EDITION, ...root };
}
