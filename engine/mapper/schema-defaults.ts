import type { FormData } from '../context';
import { guarded } from '../members';
import type { Template } from './json-writer';
import { getMappingPath } from './mapping-paths';
import type { SchemaError } from './schema';
import { own } from './values';

/** A node of a draft-04 schema, with the keywords that this module reads. */
export interface Schema {
  type?: string;
  default?: unknown;
  enum?: unknown[];
  pattern?: string;
  $ref?: string;
  required?: string[];
  properties?: Record<string, Schema>;
  items?: Schema;
  minItems?: number;
  definitions?: Record<string, Schema>;
  [member: string]: unknown;
}

type Definitions = Record<string, Schema>;

export interface SchemaDefault {
  defaultValueFromSchema?: unknown;
  defaultValueByType: unknown;
}

const ALTERNATIVES = /^([A-z]+\|)+[A-z]+$/;

function ownDefault(node: Schema): unknown {
  if ('default' in node) return node.default;
  if (node.enum?.length) return node.enum[0];
  return node.pattern !== undefined && ALTERNATIVES.test(node.pattern)
    ? node.pattern.split('|')[0]
    : undefined;
}

const resolve = (reference: string, definitions: Definitions) =>
  reference
    .replace(/^#\/definitions\//, '')
    .split(/[./]/)
    .reduce<unknown>(own, definitions) as Schema | undefined;

/** The `$ref` of a schema node. If the node only lists alternatives, that of the first alternative. */
function referenceOf(node: Schema): string | undefined {
  if (node.$ref) return node.$ref;
  const lists = Object.values(node).filter((member): member is Schema[] => Array.isArray(member));
  return lists.find(([first]) => first?.$ref)?.[0].$ref;
}

const BY_TYPE: Record<string, () => unknown> = {
  integer: () => 0,
  number: () => 0,
  long: () => 0,
  array: () => [],
};

export function getDefaultValueFromSchema(node: Schema, definitions: Definitions = {}): SchemaDefault {
  const reference = node.type ? undefined : referenceOf(node);
  const definition = reference && resolve(reference, definitions);
  if (reference && !definition) console.error(`The schema has no definition ${reference}.`);
  const type = node.type ?? (definition && definition.type) ?? 'string';
  const value = ownDefault(node);
  return {
    ...(value !== undefined && { defaultValueFromSchema: value }),
    defaultValueByType: BY_TYPE[type]?.() ?? '',
  };
}

/** All values that the schema requires: path in the return JSON → schema node. */
function requiredNodes(
  node: Schema,
  definitions: Definitions = {},
  fieldName = '',
  parentPath = '',
): Record<string, Schema> {
  const path = [parentPath, fieldName].filter(Boolean).join('.');
  const inner = (child: Schema | undefined, name: string, parent: string) =>
    child ? requiredNodes(child, definitions, name, parent) : {};
  const found = Object.assign(
    {},
    ...(node.required ?? []).map((name) => inner(node.properties?.[name], name, path)),
    node.minItems ? inner(node.items, `${fieldName}.0`, parentPath) : {},
    node.$ref ? inner(resolve(node.$ref, definitions), fieldName, parentPath) : {},
  );
  return Object.keys(found).length > 0 ? found : { [path]: node };
}

export const getAllDataPathsFromSchema = (
  ...[node, definitions, ...place]: Parameters<typeof requiredNodes>
): Record<string, SchemaDefault> =>
  Object.fromEntries(
    Object.entries(requiredNodes(node, definitions, ...place)).map(([path, node]) => [
      path,
      getDefaultValueFromSchema(node, definitions),
    ]),
  );

/** Writes a value at a dotted path, and creates missing lists and objects on the way. */
export const setValueInObj = guarded(
  undefined,
  (object: object, path: string, value: unknown, replace = false): void => {
    const names = path.split('.');
    let target = object as Record<string, unknown>;
    for (const [i, name] of names.entries()) {
      if (name === '__proto__') return;
      const isLast = i === names.length - 1;
      if (isLast && (replace || !Object.hasOwn(target, name))) target[name] = value;
      if (isLast) return;
      if (!own(target, name)) target[name] = /^\d+$/.test(names[i + 1]) ? [] : {};
      target = target[name] as Record<string, unknown>;
    }
  },
);

/**
 * The value that is filed for a missing one: the default of the schema, or 0 for an amount. Returns undefined if only
 * the taxpayer can give the value.
 */
function neutralValue(node: Schema, definitions?: Definitions): unknown {
  const { defaultValueFromSchema, defaultValueByType } = getDefaultValueFromSchema(node, definitions);
  // Without a `default` in the schema, this value is only the first of several possible answers. It is not filed, since
  // only the taxpayer can choose one.
  if (defaultValueFromSchema !== undefined) return node.default;
  return defaultValueByType === 0 ? 0 : undefined;
}

/** The path in the return JSON that a schema error refers to. */
export function pathOf({ keyword, instancePath, params }: SchemaError): string {
  const names = instancePath.split('/').slice(1);
  return [...names, ...(keyword === 'required' ? [params.missingProperty] : [])].join('.');
}

/**
 * Fills missing values that the schema requires with its default or, for amounts, with 0. Returns the paths in the
 * return JSON that stay empty, because only the taxpayer can give an answer.
 */
export function setRequiredFieldsInFormData(
  formData: FormData,
  errors: SchemaError[],
  template: Template,
  schema: Schema,
): string[] {
  const required = errors.filter(({ keyword }) => keyword === 'required');
  return required.flatMap((error) => {
    const path = pathOf(error);
    const name = String(error.params.missingProperty);
    const node = (error.parentSchema as Schema).properties?.[name];
    const parent = path.slice(0, -name.length - 1);
    const missing = requiredNodes(node ?? {}, schema.definitions, name, parent);
    return Object.entries(missing).flatMap(([place, node]) => {
      const key = getMappingPath(template, place);
      const value = neutralValue(node, schema.definitions);
      if (!key || value === undefined) return [place];
      setValueInObj(formData, key, value, true);
      return [];
    });
  });
}
