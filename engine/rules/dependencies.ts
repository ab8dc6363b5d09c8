import type { ConditionTree, RuleMetadata, RuleRecord } from '../rule-data';
import { READ_BY_HELPERS } from '../tax/read-by-helpers';
import { keyOf } from './compile';

/** Per field the fields that must be computed before it. */
export type DependencyMap = Record<string, string[]>;

const PLACEHOLDER = /(#?)@\{([^}]+)\}/g;
const QUOTED_NAME = /(['"])([A-Za-z][\w.]*)\1/g;
const HELPER = /\bKeltoUtills\.(\w+)/g;

/** The tables whose rows hold a field, from the outermost to its own; none for a field of the return itself. */
export const tablesOf = (record: RuleRecord): string[] =>
  record.isArray ? (record.parent ?? [record.entityName]) : [];

/** The fields whose values a formula takes, duplicates included. */
export const getFieldsInPlaceHolder = (formula: string): string[] =>
  [...formula.matchAll(PLACEHOLDER)]
    .filter(([, hash]) => !hash)
    .map(([, , reference]) => reference.trim().replace(/^\$/, ''));

/** The fields that a condition tree compares. */
export function getEnvolvedField(tree: ConditionTree | undefined): string[] {
  if (!tree) return [];
  if ('formula' in tree) return getFieldsInPlaceHolder(tree.formula);
  if ('rules' in tree) return tree.rules.flatMap(getEnvolvedField);
  const { field, value, inputType } = tree;
  return inputType?.type === 'Field' && value != null ? [field, String(value)] : [field];
}

/** All that gives a field its value, under whatever condition. */
export const formulasOf = ({ computationInfo, validationRules = [] }: RuleRecord): string[] =>
  [computationInfo, ...validationRules.map((rule) => rule.computationInfo)].flatMap(
    (info) => info?.formula || [],
  );

const isComputed = (record: RuleRecord): boolean => formulasOf(record).length > 0;

/** What the formulas of a field read as it stands: its own are worked out after it. */
export const readLater = ({ computationInfo }: RuleRecord): string[] => computationInfo?.after ?? [];

/**
 * What a formula reads: the values and columns of its placeholders, the fields and tables that it names in quotes,
 * and what its helpers read by themselves.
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

/** What a condition reads, in the same way. */
export function readByCondition(tree: ConditionTree, isKnown: (key: string) => boolean): string[] {
  if ('formula' in tree) return readBy(tree.formula, isKnown);
  if ('rules' in tree) return tree.rules.flatMap((rule) => readByCondition(rule, isKnown));
  return getEnvolvedField(tree).map(keyOf);
}

/** All that the formulas of a field depend on, but not the field itself: a proposal names the value that it may replace. */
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
  // A formula names a column by its key, also where two tables share it.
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

/** The given fields and, through all steps, those that they depend on, each with its own dependencies. */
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
 * Puts fields behind those that they depend on. What stands on a circle, or behind one, is left over; the map then says
 * for which of the others each of these waits.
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

/** The circles among fields that are waiting for one another: each as the list of its members, in order of waiting. */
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

/** Enters into the result every field that a field depends on through any number of steps. */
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

/** Whether a formula proposes a value over which the user may answer. */
export const isProposal = (formula = ''): boolean => formula.includes('KeltoUtills.setDefaultValue');

/** Whether a formula alone gives the value. Rows that follow from others have columns that the user fills in: they are answers. */
export const isFigure = ({ computationInfo: info }: RuleRecord): boolean =>
  !!info && !info.answerable && info.rowsBy === undefined && !isProposal(info.formula);

/** The fields whose formulas propose a value; the formulas of a field's rules count where it has none of its own. */
export const getMandatorycomputationFields = (metadata: RuleMetadata): string[] =>
  Object.keys(metadata).filter((key) => {
    const own = metadata[key].computationInfo?.formula;
    return (own ? [own] : formulasOf(metadata[key])).some(isProposal);
  });
