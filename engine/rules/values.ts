import type { FormData, Row } from '../context';
import { getAllNestedArrays } from '../form-data';
import type { RuleMetadata, RuleRecord } from '../rule-data';
import { isAsStored, isNumericType, parseValue123, type CompiledFunction } from './compile';
import { tablesOf } from './dependencies';

/** Gives a function one of its values: from the return, from the row around the field, or the field's own. */
type Reader = (fd: FormData, row: Row, own: unknown) => unknown;

/** A compiled formula or condition together with where its values come from. */
export interface Callable {
  func: CompiledFunction['func'];
  readers: Reader[];
}

/** The field for which a function is called. */
export interface Owner {
  key: string;
  tables: string[];
  /** A condition compares the field's own value; a formula takes it as it is stored, to hand it back untouched. */
  isJudged: boolean;
}

export const call = ({ func, readers }: Callable, fd: FormData, row: Row, own: unknown): unknown =>
  func(...readers.map((read) => read(fd, row, own)));

/** A stored value as formulas and conditions take it: typed amounts as numbers, a missing one as 0. */
export function typedValue(value: unknown, type: string): unknown {
  if (value !== null && typeof value === 'object') return value;
  if (type === 'boolean') return parseValue123(value, type);
  if (isNumericType(type)) return parseValue123(value, type);
  return value ?? null;
}

function readerOf(parameter: string, key: string, owner: Owner, record: RuleRecord | undefined): Reader {
  if (!record) return (fd, row) => row[key] ?? fd[key] ?? null;
  const convert = (value: unknown) =>
    isAsStored(parameter) ? (value ?? null) : typedValue(value, record.type);
  if (key === owner.key) return (_fd, _row, own) => (owner.isJudged ? convert(own) : (own ?? null));
  const tables = tablesOf(record);
  if (tables.length === 0) return (fd) => convert(fd[key]);

  const apart = tables.findIndex((table, depth) => table !== owner.tables[depth]);
  if (apart === -1) return (_fd, row) => convert(row[key]);
  const inner = tables.slice(apart);
  return (fd, row) => getAllNestedArrays(inner, apart === 0 ? fd : row);
}

export const callableOf = (
  { func, argsList, args }: CompiledFunction,
  owner: Owner,
  metadata: RuleMetadata,
): Callable => ({
  func,
  readers: argsList.map((parameter) => {
    const key = args?.[parameter] ?? parameter;
    return readerOf(parameter, key, owner, metadata[key]);
  }),
});
