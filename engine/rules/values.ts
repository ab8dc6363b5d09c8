import type { FormData, Row } from '../context';
import { getAllNestedArrays } from '../form-data';
import { dataKey, type RuleMetadata } from '../rule-data';
import { isAsStored, type CompiledFunction } from './compile';
import { isNumericType, parseValue123 } from './condition-text';
import { tablesOf } from './dependencies';

/**
 * Reads one argument of a formula. With `ofReturn` it is the same for all rows; with `ofRow` it depends on the row, or
 * on the present value of the computed field (`own`).
 */
type Reader =
  { ofReturn: (fd: FormData) => unknown } | { ofRow: (fd: FormData, row: Row, own: unknown) => unknown };

/** A compiled formula or condition, with a reader for each of its arguments. */
export interface Callable {
  func: CompiledFunction['func'];
  readers: Reader[];
}

/** The field for which a function is called. */
export interface Owner {
  key: string;
  tables: string[];
  /**
   * Whether the function is a condition. A condition gets the value of its own field converted to the type of the
   * field. A formula gets it as stored, so that it can return the value unchanged.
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

/** Converts a stored value for formulas and conditions: an amount becomes a number, and a missing amount 0. */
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
