import type { FormData, Row } from '../context';
import { getAllNestedArrays } from '../form-data';
import { dataKey, type RuleMetadata } from '../rule-data';
import { isAsStored, type CompiledFunction } from './compile';
import { isNumericType, parseValue123 } from './condition-text';
import { tablesOf } from './dependencies';

/** Reads one argument of a formula: from the return alone, or from the row of the field or the field's own value. */
type Reader =
  { ofReturn: (fd: FormData) => unknown } | { ofRow: (fd: FormData, row: Row, own: unknown) => unknown };

/** A compiled formula or condition together with where its values come from. */
export interface Callable {
  func: CompiledFunction['func'];
  readers: Reader[];
}

/** The field for which a function is called. */
export interface Owner {
  key: string;
  tables: string[];
  /**
   * True for a condition, which gets the field's own value converted. A formula gets it as stored, so that it can
   * return it unchanged.
   */
  isJudged: boolean;
}

export const call = ({ func, readers }: Callable, fd: FormData, row: Row, own: unknown): unknown =>
  func(...readers.map((reader) => ('ofRow' in reader ? reader.ofRow(fd, row, own) : reader.ofReturn(fd))));

/** Whether a function depends on the return alone, and so gives the same result in all rows. */
export const isOfReturn = ({ readers }: Callable): boolean => readers.every((reader) => 'ofReturn' in reader);

/**
 * Prepares a function for calls on many rows. Arguments from the return are read only once, so the data must not change
 * meanwhile.
 */
export function callOver({ func, readers }: Callable, fd: FormData): (row: Row, own: unknown) => unknown {
  const given = readers.map((reader) => 'ofReturn' in reader && reader.ofReturn(fd));
  const ofRow = readers.flatMap((reader, i) => ('ofRow' in reader ? [{ i, read: reader.ofRow }] : []));
  return (row, own) => {
    for (const { i, read } of ofRow) given[i] = read(fd, row, own);
    return func(...given);
  };
}

/** A stored value as formulas and conditions take it: typed amounts as numbers, a missing one as 0. */
function typedValue(value: unknown, type: string): unknown {
  if (value !== null && typeof value === 'object') return value;
  if (type === 'boolean') return parseValue123(value, type);
  if (isNumericType(type)) return parseValue123(value, type);
  return value ?? null;
}

const chains = new WeakMap<RuleMetadata, Map<string, string[]>>();

/** The chain of tables from the outermost to the given one; undefined if no field belongs to such a table. */
function chainOf(metadata: RuleMetadata, table: string): string[] | undefined {
  let known = chains.get(metadata);
  if (!known) {
    known = new Map(
      Object.values(metadata).flatMap((record) => {
        const chain = tablesOf(record);
        return chain.map((name, depth): [string, string[]] => [name, chain.slice(0, depth + 1)]);
      }),
    );
    chains.set(metadata, known);
  }
  return known.get(table);
}

/** Reads the rows of a table: those within the current row if the table is nested there, else all in the return. */
function rowsReader(chain: string[], { tables }: Owner): Reader {
  const table = chain.at(-1)!;
  const apart = chain.findIndex((name, depth) => name !== tables[depth]);
  const [inner, isInRow] = apart > 0 ? [chain.slice(apart), true] : [chain, false];
  return {
    ofRow: (fd, row) =>
      Array.isArray(row[table]) ? row[table] : getAllNestedArrays(inner, isInRow ? row : fd),
  };
}

function readerOf(parameter: string, id: string, owner: Owner, metadata: RuleMetadata): Reader {
  const record = metadata[id];
  const key = dataKey(metadata, id);
  if (!record || record.computationInfo?.rowsBy !== undefined) {
    const chain = chainOf(metadata, key);
    return chain ? rowsReader(chain, owner) : { ofRow: (fd, row) => row[key] ?? fd[key] ?? null };
  }
  const convert = isAsStored(parameter)
    ? (value: unknown) => value ?? null
    : (value: unknown) => typedValue(value, record.type);
  if (id === owner.key)
    return { ofRow: owner.isJudged ? (_fd, _row, own) => convert(own) : (_fd, _row, own) => own ?? null };
  const tables = tablesOf(record);
  if (tables.length === 0) return { ofReturn: (fd) => convert(fd[key]) };

  const apart = tables.findIndex((table, depth) => table !== owner.tables[depth]);
  if (apart === -1) return { ofRow: (_fd, row) => convert(row[key]) };
  if (apart === 0) return { ofReturn: (fd) => getAllNestedArrays(tables, fd) };
  return { ofRow: (_fd, row) => getAllNestedArrays(tables.slice(apart), row) };
}

export const callableOf = (
  { func, argsList, args }: CompiledFunction,
  owner: Owner,
  metadata: RuleMetadata,
): Callable => ({
  func,
  readers: argsList.map((parameter) => readerOf(parameter, args![parameter], owner, metadata)),
});
