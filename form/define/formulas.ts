import { operand, expressionOf, type Test } from './conditions';
import { infoOf, fieldOf, type Entity, type Field } from './fields';

/** An expression over the values of the return; the engine compiles it once. */
export interface Formula {
  readonly formula: string;
}

export type Part = Field | Formula | string | number;

/** formula`${TaxesPaid.TDS} + ${TaxesPaid.TCS}`: fields stand for their values. */
export const formula = (texts: TemplateStringsArray, ...parts: Part[]): Formula => ({
  formula: texts.reduce((whole, text, i) => whole + operand(parts[i - 1]) + text),
});

/** A helper of the engine by name: call('age', PersonalInfo.DOB). */
export const call = (helper: string, ...args: Part[]): Formula => ({
  formula: `${helper}(${args.map(operand).join(', ')})`,
});

/** What stands beside the code that a field holds: byCode(Residence, { RES: 30, NRI: 40 }). */
export const byCode = <Code extends string>(
  field: Field<Code>,
  values: Partial<Record<NoInfer<Code>, Part>>,
): Formula => {
  const entries = Object.entries(values as Record<string, Part>).map(
    ([code, value]) => `${JSON.stringify(code)}: ${operand(value)}`,
  );
  return { formula: `({ ${entries.join(', ')} })[${operand(field)}]` };
};

/** What a coded choice says, in the language of the return's files. */
export const textOf = (field: Field): Formula =>
  byCode(field, Object.fromEntries((field.options?.options ?? []).map(([code, english]) => [code, english])));

export const higherOf = (...parts: Part[]) => call('Math.max', ...parts);
export const lowerOf = (...parts: Part[]) => call('Math.min', ...parts);
export const notBelowZero = (part: Part) => higherOf(0, part);
/** To whole rupees, halves upward. */
export const rounded = (part: Part) => call('KeltoUtills.round', part);
/** percentOf(5, Contributions.Total) */
export const percentOf = (rate: Part, amount: Part) => call('percent', amount, rate);
/** One value while a test holds, else the other, or none. */
export const ifElse = (test: Test, value: Part, otherwise?: Part): Formula => ({
  formula: `${expressionOf(test)} ? ${operand(value)} : ${otherwise === undefined ? 'null' : operand(otherwise)}`,
});
/** Several amounts added up. */
export const total = (...parts: Part[]): Formula => ({ formula: parts.map(operand).join(' + ') });

/** Today, as dates are stored. */
export const today = call('DateUtils.convertDateToISOShort', '', '', 'yyyy-mm-dd');

/** With what asks whether it is filled: there a missing amount is no 0. */
const REFERENCE = /@\{([^}]+)\}(?=([!=]= null)?)/g;

/** An expression about one row: the columns of its table stand for the values of the row at hand. */
const aboutRow = (expression: string, table: string) =>
  expression.replace(REFERENCE, (reference, ref: string, asksIfFilled?: string) => {
    // What was called right of a row stands in it.
    if (ref === 'saidRight') return `row["${ref}"]`;
    const field = fieldOf(ref);
    if (field?.tables.at(-1) !== table) return reference;
    const value = `row["${field.key}"]`;
    const isNumber = ['amount', 'count', 'rate'].includes(field.kind) && !asksIfFilled;
    return isNumber ? `KeltoUtills.getNumber(${value})` : value;
  });

/** The table whose columns an expression names. */
const tableIn = (expression: string) => {
  const tables = [...expression.matchAll(REFERENCE)].flatMap(([, ref]) => fieldOf(ref)?.tables.at(-1) ?? []);
  if (tables.length === 0) throw new Error(`"${expression}" names no column of a table.`);
  return tables[0];
};

const nameOf = (table: Entity) => infoOf(table).name;

/**
 * A column, or a formula over the columns of a table, added up over its rows; with a test only over those in which it
 * holds: sum(Asset.Income, equal(Asset.Head, 'BP')).
 */
export const sum = (amount: Field | Formula, where?: Test): Formula => {
  const expression = operand(amount);
  const table = tableIn(expression);
  const value = aboutRow(expression, table);
  const counted = where ? `${aboutRow(expressionOf(where), table)} ? ${value} : 0` : value;
  const reads = new Set(
    Array.from(counted.matchAll(REFERENCE), ([field, , ifFilled = '']) => field + ifFilled),
  );
  return {
    formula: `sumOfRows(@{${table}}, (row) => ${counted}${reads.size > 0 ? `, [${[...reads].join(', ')}]` : ''})`,
  };
};

/**
 * A column added up over the rows that agree with the one at hand: sumOfAlike(Treaty.Amount, [Treaty.Item]). It may be in another
 * table, whose columns are then compared with those at hand: sumOfAlike(Sale.Price, [Sale.Day, Purchase.Day]).
 */
export const sumOfAlike = (amount: Field, ...columns: [column: Field, atHand?: Field][]): Formula => {
  const table = amount.tables.at(-1)!;
  const cells = columns.map(([column]) => aboutRow(operand(column), table));
  const values = columns.map(([column, atHand = column]) => operand(atHand));
  return {
    formula: `sumOfAlike(@{${table}}, (row) => ${aboutRow(operand(amount), table)}, (row) => [${cells.join(', ')}], [${values.join(', ')}])`,
  };
};

/**
 * The rows of a table for a helper, with columns or formulas over them under the names that it knows:
 * rowsWith({ date: TaxPayment.DateDep, amount: TaxPayment.Amt }).
 */
export const rowsWith = (columns: Record<string, Field | Formula>): Formula => {
  const named = Object.entries(columns).map(([name, column]) => `${name}: ${operand(column)}`);
  const table = tableIn(named.join());
  return { formula: `@{${table}}.map((row) => ({ ${aboutRow(named.join(', '), table)} }))` };
};

/** Whether a test holds in some row of a table: anyRow(TaxPayment, greater(TaxPayment.Amt, 0)). */
export const anyRow = (table: Entity, test: Test): Formula => ({
  formula: `@{${nameOf(table)}}.some((row) => ${aboutRow(expressionOf(test), nameOf(table))})`,
});

/** A column in the first row of its table in which a test holds. */
export const firstOf = (column: Field, where: Test): Formula => {
  const table = column.tables.at(-1)!;
  const holds = aboutRow(expressionOf(where), table);
  return { formula: `(@{${table}}.find((row) => ${holds}) || {})["${column.key}"] || null` };
};

export const countOf = (table: Entity, where?: Test): Formula => ({
  formula: where
    ? `@{${nameOf(table)}}.filter((row) => ${aboutRow(expressionOf(where), nameOf(table))}).length`
    : `@{${nameOf(table)}}.length`,
});

/**
 * A row for each choice of a column under which one of the tables has an amount, in the order of the choices:
 * computeRows(Taxed, rowForEach(Taxed.Year, [Accumulation.Year, Accumulation.Taxed])).
 */
export const rowForEach = (choice: Field, ...amounts: [of: Field, amount: Field | Formula][]): Formula => {
  const codes = choice.options?.options.map(([code]) => code);
  const tests = amounts.map(([of, amount]) => {
    const table = of.tables.at(-1)!;
    return `@{${table}}.some((row) => row["${of.key}"] == code && (${aboutRow(operand(amount), table)}) > 0)`;
  });
  return {
    formula: `${JSON.stringify(codes)}.filter((code) => ${tests.join(' || ')}).map((code) => ({ "${choice.key}": code }))`,
  };
};

/**
 * Whether the user has entered anything in the schedule of a tick, be it in the return or not; hasEntriesIn(Assets, Asset.Head, 'CG')
 * leaves out the rows with that code.
 */
export const hasEntriesIn = <Code extends string>(
  tick: Field,
  column?: Field<Code>,
  code?: NoInfer<Code>,
): Formula => call('KeltoUtills.hasEntriesIn', tick.key, ...(column && code ? [column.key, code] : []));
/** Whether the user has confirmed a page of the return: what it holds, or that there is nothing to enter. */
export const isConfirmed = (page: string): Formula => call('KeltoUtills.isConfirmed', page);
/** What is computed from it follows as soon as a page is confirmed. */
export const confirmedPages: Formula = { formula: '@{prefillDataConfirmedPages}' };
/** What the user has answered in a field, or in a column in all, also while the return is without its schedule. */
export const answerTo = (field: Field): Formula =>
  formula`${field.tables.length > 0 ? sum(field) : field} || ${call('KeltoUtills.answerSetAside', field.key, ...field.tables)}`;
/** What the user has answered in a field of the return or of the row at hand, also while it is not asked for. */
export const lastAnswer = (field: Field): Formula => ({
  formula: `${operand(field)} || (@{notAsked} || {})["${field.key}"]`,
});
/** What the program proposed there last. */
export const lastProposal = (field: Field): Formula => ({
  formula: `(@{proposals} || {})["${field.key}"]`,
});
export const hasRows = (table: Entity): Formula => ({ formula: `@{${nameOf(table)}}.length > 0` });

/** The first column of a row that agrees with one above it in all of these columns, each of them filled in; null without one. */
export const repeated = (table: Entity, ...columns: Field[]): Formula => ({
  formula:
    '((rows, seen) => rows.find((cells) => seen.size === seen.add(cells.join(" ")).size)?.[0] ?? null)' +
    `(@{${nameOf(table)}}.map((row) => [${columns.map(({ key }) => `row["${key}"]`)}])` +
    '.filter((cells) => cells.every(Boolean)), new Set())',
});

/** Whether one of the rows has a name, whatever blanks and capitals either has lost: isNamedIn(rowsWith({ Name: … }), name). */
export const isNamedIn = (rows: Formula, name: Part): Formula => call('isNamedIn', rows, name);
export const isSameName = (one: Part, other: Part): Formula => isNamedIn(formula`[{ Name: ${one} }]`, other);

/** Whether Part A names the person of the row at hand in Schedule K (section 13(3)). */
export const isNamedInPartA = (
  partA: Record<'Name' | 'IDCode', Field>,
  { Name, PAN, AadhaarCardNo }: Record<'Name' | 'PAN' | 'AadhaarCardNo', Field>,
): Formula => {
  const columns = [partA.Name, partA.IDCode].map(({ key }) => key);
  const person = [Name, PAN, AadhaarCardNo].map(operand).join(', ');
  return {
    formula: `isNamedInPartA(@{${partA.Name.tables[0]}}, ${JSON.stringify(columns)}, ${person})`,
  };
};

/** The column of a table that is called like one of another. */
const columnIn = (table: Entity, column: Field): Field | undefined =>
  column.tables.at(-1) === nameOf(table)
    ? column
    : infoOf(table).fields.find(({ name }) => name === column.name);

/**
 * Whether another row agrees with the one at hand in all of these columns, whatever zeros, blanks and capitals either has
 * lost. The first must be filled in; in the others nothing agrees with nothing. Of several tables the first holds the row
 * at hand, and all are looked through: isRepeated([Deposit, TaxPayment], Deposit.SrlNoOfChaln, Deposit.BSRCode).
 */
export const isRepeated = (tables: Entity | Entity[], ...columns: Field[]): Formula => {
  const all = new Set([tables].flat());
  const [own] = all;
  const values = columns.map((column) => operand(columnIn(own, column) ?? 0));
  const searched = [...all].map((table) => {
    const keys = columns.map((column) => columnIn(table, column)?.key ?? '');
    return `[@{${nameOf(table)}}, ${JSON.stringify(keys)}]`;
  });
  return { formula: `${values[0]} && countLike([${searched.join(', ')}], [${values.join(', ')}]) > 1` };
};

/** Whether the words that somebody typed match a pattern, which is written in small letters. */
export const isNamed = (words: Field, pattern: string) =>
  formula`(${words} || "").toLowerCase().match(${pattern})`;
