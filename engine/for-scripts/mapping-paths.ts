import type { Template } from '../mapper/json-writer';
import type { TableChains } from '../mapper/mapping-paths';
import { unwrap, withoutDirectives } from '../mapper/paths';

/**
 * Lists the tables of a template. For a nested table the value is its chain of tables, from the outermost; for any
 * other table it is null. Fields that are not named after their table are listed under `mismatchedEntityFields`.
 */
export function getArrayEntitiesFromTemplate(
  template: Template,
): TableChains & { mismatchedEntityFields?: Record<string, string[]> } {
  const entities: TableChains = {};
  const mismatchedEntityFields: Record<string, string[]> = {};
  for (const key of Object.keys(unwrap(template)).filter((key) => key.includes('['))) {
    const chain: string[] = [];
    for (const [, name, end] of withoutDirectives(key).matchAll(/([^[\],]*)([[\],])/g)) {
      const table = chain.at(-1);
      if (end === '[') {
        chain.push(name);
        if (name) entities[name] = table === undefined ? null : chain.filter(Boolean);
      } else if (name && table && !name.startsWith(`${table}_`))
        mismatchedEntityFields[name] = chain.filter(Boolean);
      if (end === ']') chain.pop();
    }
  }
  return Object.keys(mismatchedEntityFields).length > 0
    ? Object.assign(entities, { mismatchedEntityFields })
    : entities;
}
