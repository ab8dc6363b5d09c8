import type { ConditionTree, RuleMetadata, RuleRecord } from '../rule-data';
import { READ_BY_HELPERS } from '../tax/read-by-helpers';
import { keyOf } from './compile';

/** For each field, the fields that must be computed before it. */
export type DependencyMap = Record<string, string[]>;

const PLACEHOLDER = /(#?)@\{([^}]+)\}/g;
const QUOTED_NAME = /(['"])([A-Za-z][\w.]*)\1/g;
const HELPER = /\bKeltoUtills\.(\w+)/g;

/** The tables whose rows hold a field, from the outermost to its own; none for a field of the return itself. */
export const tablesOf = (record: RuleRecord): string[] =>
  record.isArray ? (record.parent ?? [record.entityName]) : [];

/** The fields whose values a formula reads. A field that occurs twice is listed twice. */
export const getFieldsInPlaceHolder = (formula: string): string[] =>
  [...formula.matchAll(PLACEHOLDER)]
    .filter(([, hash]) => !hash)
    .map(([, , reference]) => reference.trim().replace(/^\$/, ''));

/** The fields that a condition tree compares. */
export function getEnvolvedField(tree: ConditionTree | undefined): string[] {
  if (!tree) return [];
  if ('formula' in tree) return getFieldsInPlaceHolder(tree.formula);
  if (tree.rules) return tree.rules.flatMap(getEnvolvedField);
  const { field, value, inputType } = tree;
  return inputType?.type === 'Field' && value != null ? [field, String(value)] : [field];
}

/** All formulas of a field, including those of its conditional rules. */
export const formulasOf = ({ computationInfo, validationRules }: RuleRecord): string[] =>
  [computationInfo, ...(validationRules ?? []).map((rule) => rule.computationInfo)].flatMap(
    (info) => info?.formula || [],
  );

const isComputed = (record: RuleRecord): boolean => formulasOf(record).length > 0;

/** Fields that the formula of a field reads although they depend on its result and are computed later. */
export const readLater = ({ computationInfo }: RuleRecord): string[] => computationInfo?.after ?? [];

/**
 * Everything that a formula reads: the fields and columns in its placeholders, the fields and tables that it names in
 * quotes, and the fields that its helpers read without getting them as arguments.
 */
function readBy(formula: string, isKnown: (key: string) => boolean): string[] {
  const placeholders = [...formula.matchAll(PLACEHOLDER)].map(([, , reference]) => keyOf(reference));
  const quoted = [...formula.matchAll(QUOTED_NAME)].flatMap(([, , name]) => [
    keyOf(name),
    ...name.split('.'),
  ]);
  const ofHelpers = [...formula.matchAll(HELPER)].flatMap(([, name]) => READ_BY_HELPERS.get(name) ?? []);
  return [...placeholders, ...[...quoted, ...ofHelpers].filter(isKnown)];
}

/** Everything that a condition reads, as `readBy` does for formulas. */
export function readByCondition(tree: ConditionTree, isKnown: (key: string) => boolean): string[] {
  if ('formula' in tree) return readBy(tree.formula, isKnown);
  if (tree.rules) return tree.rules.flatMap((rule) => readByCondition(rule, isKnown));
  return getEnvolvedField(tree).map(keyOf);
}

/**
 * Everything that the formulas of a field depend on, except the field itself. A proposal reads its own field, to see
 * whether the user has answered.
 */
function dependenciesOf(
  key: string,
  record: RuleRecord,
  isKnown: (key: string) => boolean,
  computedTables: Set<string>,
): string[] {
  const conditional = (record.validationRules ?? []).filter((rule) => rule.computationInfo?.formula);
  const unread = [record, ...conditional].flatMap(({ computationInfo }) => computationInfo?.unread ?? []);
  const isRead = (name: string) => isKnown(name) && !unread.includes(name);
  const all = [
    ...tablesOf(record).filter((table) => computedTables.has(table)),
    ...formulasOf(record).flatMap((formula) => readBy(formula, isRead)),
    ...conditional.flatMap((rule) => readByCondition(rule.conditions, isKnown)),
  ];
  const later = [key, ...readLater(record)];
  return [...new Set(all)].filter((name) => !later.includes(name));
}

/** The dependencies of every computed field. */
export function involvedFieldsOf(metadata: RuleMetadata): DependencyMap {
  const records = Object.entries(metadata);
  // Formulas name a column by its data key, even if two tables share the key. So the keys are included, not only the
  // names of the records.
  const known = new Set(records.flatMap(([id, record]) => [id, record.key ?? id, ...tablesOf(record)]));
  const tables = new Set(
    records.filter(([, { computationInfo }]) => computationInfo?.rowsBy !== undefined).map(([key]) => key),
  );
  return Object.fromEntries(
    records
      .filter(([, record]) => isComputed(record))
      .map(([key, record]) => [key, dependenciesOf(key, record, (name) => known.has(name), tables)]),
  );
}

/** The dependencies of the given fields and of all fields that these depend on, directly or through others. */
export function getLibs(keys: string[], involvedFields: DependencyMap): DependencyMap {
  const map: DependencyMap = {};
  const open = [...keys];
  while (open.length > 0) {
    const key = open.pop()!;
    if (map[key]) continue;
    map[key] = [...(involvedFields[key] ?? [])];
    open.push(...map[key]);
  }
  return map;
}

/**
 * Sorts fields so that each comes after the fields that it depends on. Fields in a circular dependency can't be sorted,
 * nor can fields that depend on them: they are returned as `inDeadlock`, and the map then lists for each of them only
 * the fields that block it.
 */
export function sort(map: DependencyMap): { sorted: string[]; inDeadlock: string[] } {
  for (const key of Object.values(map).flat()) map[key] ??= [];
  const keys = Object.keys(map);
  const followers = new Map<string, string[]>(keys.map((key) => [key, []]));
  const missing = new Map<string, number>();
  for (const key of keys) {
    const needed = new Set(map[key]);
    missing.set(key, needed.size);
    for (const before of needed) followers.get(before)!.push(key);
  }

  const sorted: string[] = [];
  const stack = keys.filter((key) => !missing.get(key));
  while (stack.length > 0) {
    const done = stack.pop()!;
    sorted.push(done);
    for (const follower of followers.get(done)!) {
      const left = missing.get(follower)! - 1;
      missing.set(follower, left);
      if (left === 0) stack.push(follower);
    }
  }
  const inDeadlock = keys.filter((key) => missing.get(key));
  for (const key of inDeadlock) map[key] = map[key].filter((before) => missing.get(before));
  return { sorted, inDeadlock };
}

/**
 * Finds the circular dependencies among fields that can't be sorted. Each is a list of fields, in which every field
 * depends on the next.
 */
export function circlesIn(waiting: DependencyMap): string[][] {
  const settled = new Set<string>();
  const circles: string[][] = [];
  for (const start of Object.keys(waiting)) {
    const way: string[] = [];
    let at = start;
    while (!settled.has(at)) {
      settled.add(at);
      way.push(at);
      at = waiting[at][0];
    }
    if (way.includes(at)) circles.push(way.slice(way.indexOf(at)));
  }
  return circles;
}

/** Adds to the result every field that a field depends on, directly or through others. */
export function getInvolvedFields(
  field: string,
  involvedFields: DependencyMap,
  result: Record<string, null>,
): void {
  const open = [...(involvedFields[field] ?? [])];
  while (open.length > 0) {
    const key = open.pop()!;
    if (key === field || key in result) continue;
    result[key] = null;
    open.push(...(involvedFields[key] ?? []));
  }
}

/** Whether a formula proposes a value that the user may override. */
export const isProposal = (formula = ''): boolean => formula.includes('KeltoUtills.setDefaultValue');

/**
 * Whether a field is only computed and never typed. Computed tables do not count, since the user fills in some of their
 * columns.
 */
export const isFigure = ({ computationInfo: info }: RuleRecord): boolean =>
  !!info && !info.answerable && info.rowsBy === undefined && !isProposal(info.formula);

/**
 * The fields whose formulas propose a value. If a field has no formula of its own, the formulas of its rules are
 * considered.
 */
export const getMandatorycomputationFields = (metadata: RuleMetadata): string[] =>
  Object.keys(metadata).filter((key) => {
    const own = metadata[key].computationInfo?.formula;
    return (own ? [own] : formulasOf(metadata[key])).some(isProposal);
  });
