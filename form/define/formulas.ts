import { operand, expressionOf, type Test } from './conditions';
import { infoOf, fieldOf, type Entity, type Field } from './fields';

/** An expression over the values of the return, compiled by the engine. */
export interface Formula {
  readonly formula: string;
}

export type Part = Field | Formula | string | number;

/** Writes a formula in which fields stand for their values: formula`${TaxesPaid.TDS} + ${TaxesPaid.TCS}`. */
export const formula = (texts: TemplateStringsArray, ...parts: Part[]): Formula => ({
  formula: texts.reduce((whole, text, i) => whole + operand(parts[i - 1]) + text),
});

/** Calls a helper function of the engine: call('age', PersonalInfo.DOB). */
export const call = (helper: string, ...args: Part[]): Formula => ({
  formula: `${helper}(${args.map(operand).join(', ')})`,
});

/** Looks up a value by the code that a field holds: byCode(Residence, { RES: 30, NRI: 40 }). */
export const byCode = <Code extends string>(
  field: Field<Code>,
  values: Partial<Record<NoInfer<Code>, Part>>,
): Formula => {
  const entries = Object.entries(values as Record<string, Part>).map(
    ([code, value]) => `${JSON.stringify(code)}: ${operand(value)}`,
  );
  return { formula: `({ ${entries.join(', ')} })[${operand(field)}]` };
};

/** The English text of the chosen option. */
export const textOf = (field: Field): Formula =>
  byCode(field, Object.fromEntries((field.options?.options ?? []).map(([code, english]) => [code, english])));

export const higherOf = (...parts: Part[]) => call('Math.max', ...parts);
export const lowerOf = (...parts: Part[]) => call('Math.min', ...parts);
export const notBelowZero = (part: Part) => higherOf(0, part);
/** Rounds to whole rupees, halves up. */
export const rounded = (part: Part) => call('KeltoUtills.round', part);
/** A percentage of an amount: percentOf(5, Contributions.Total). */
export const percentOf = (rate: Part, amount: Part) => call('percent', amount, rate);
/** The first value if the test is true, else the second, or null without one. */
export const ifElse = (test: Test, value: Part, otherwise?: Part): Formula => ({
  formula: `${expressionOf(test)} ? ${operand(value)} : ${otherwise === undefined ? 'null' : operand(otherwise)}`,
});
export const total = (...parts: Part[]): Formula => ({ formula: parts.map(operand).join(' + ') });

/** Today's date in the stored format, yyyy-mm-dd. */
export const today = call('DateUtils.convertDateToISOShort', '', '', 'yyyy-mm-dd');

/**
 * A field reference in an expression. The second group tells whether it is compared with null: only then does a missing
 * amount differ from 0.
 */
const REFERENCE = /@\{([^}]+)\}(?=([!=]= null)?)/g;

/** Rewrites an expression for a single row: columns of the table become values of `row`. */
const aboutRow = (expression: string, table: string) =>
  expression.replace(REFERENCE, (reference, ref: string, asksIfFilled?: string) => {
    // Confirmed warnings about a row are stored in the row itself.
    if (ref === 'saidRight') return `row["${ref}"]`;
    const field = fieldOf(ref);
    if (field?.tables.at(-1) !== table) return reference;
    const value = `row["${field.key}"]`;
    const isNumber = ['amount', 'count', 'rate'].includes(field.kind) && !asksIfFilled;
    return isNumber ? `KeltoUtills.getNumber(${value})` : value;
  });

/** Finds the table whose columns an expression uses. */
const tableIn = (expression: string) => {
  const tables = [...expression.matchAll(REFERENCE)].flatMap(([, ref]) => fieldOf(ref)?.tables.at(-1) ?? []);
  if (tables.length === 0) throw new Error(`"${expression}" names no column of a table.`);
  return tables[0];
};

const nameOf = (table: Entity) => infoOf(table).name;

/**
 * Adds up a column, or a formula over columns, for all rows or only for those that pass a test: sum(Asset.Income,
 * equal(Asset.Head, 'BP')).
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
 * Adds up a column over all rows with the same values as the current row in the given columns:
 * sumOfAlike(Treaty.Amount, [Treaty.Item]). If the rows are in another table, pair each of its columns with that of the
 * current row: sumOfAlike(Sale.Price, [Sale.Day, Purchase.Day]).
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
 * Passes the rows of a table to a helper function, under the property names that the helper expects: rowsWith({ date:
 * TaxPayment.DateDep, amount: TaxPayment.Amt }).
 */
export const rowsWith = (columns: Record<string, Field | Formula>): Formula => {
  const named = Object.entries(columns).map(([name, column]) => `${name}: ${operand(column)}`);
  const table = tableIn(named.join());
  return { formula: `@{${table}}.map((row) => ({ ${aboutRow(named.join(', '), table)} }))` };
};

/** True if any row passes the test: anyRow(TaxPayment, greater(TaxPayment.Amt, 0)). */
export const anyRow = (table: Entity, test: Test): Formula => ({
  formula: `@{${nameOf(table)}}.some((row) => ${aboutRow(expressionOf(test), nameOf(table))})`,
});

/** The value of a column in the first row that passes a test. */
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
 * Creates a row for each option of `choice` for which one of the given tables has an amount: computeRows(Taxed,
 * rowForEach(Taxed.Year, [Accumulation.Year, Accumulation.Taxed])). The rows have the order of the options.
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
 * Whether the user has entered anything in a schedule, even if it is not ticked. hasEntriesIn(Assets, Asset.Head, 'CG')
 * ignores rows with that code.
 */
export const hasEntriesIn = <Code extends string>(
  tick: Field,
  column?: Field<Code>,
  code?: NoInfer<Code>,
): Formula => call('KeltoUtills.hasEntriesIn', tick.key, ...(column && code ? [column.key, code] : []));
/** Whether the user has confirmed a page, either with its entries or as having nothing to enter. */
export const isConfirmed = (page: string): Formula => call('KeltoUtills.isConfirmed', page);
/** The confirmed pages. A formula that reads them is computed again when the user confirms a page. */
export const confirmedPages: Formula = { formula: '@{prefillDataConfirmedPages}' };
/** The user's answer in a field, or the sum of a column, even while its schedule is not part of the return. */
export const answerTo = (field: Field): Formula =>
  formula`${field.tables.length > 0 ? sum(field) : field} || ${call('KeltoUtills.answerSetAside', field.key, ...field.tables)}`;
/** The user's last answer in a field, even while the field is hidden or disabled. */
export const lastAnswer = (field: Field): Formula => ({
  formula: `${operand(field)} || (@{notAsked} || {})["${field.key}"]`,
});
/** The value that the program last proposed for a field. */
export const lastProposal = (field: Field): Formula => ({
  formula: `(@{proposals} || {})["${field.key}"]`,
});
export const hasRows = (table: Entity): Formula => ({ formula: `@{${nameOf(table)}}.length > 0` });

/**
 * The value in the first column of the first row that repeats an earlier row; null if there is none. Rows are equal if
 * all the given columns are filled in and have the same values.
 */
export const repeated = (table: Entity, ...columns: Field[]): Formula => ({
  formula:
    '((rows, seen) => rows.find((cells) => seen.size === seen.add(cells.join(" ")).size)?.[0] ?? null)' +
    `(@{${nameOf(table)}}.map((row) => [${columns.map(({ key }) => `row["${key}"]`)}])` +
    '.filter((cells) => cells.every(Boolean)), new Set())',
});

/** Whether a name occurs in the rows, ignoring blanks and case: isNamedIn(rowsWith({ Name: … }), name). */
export const isNamedIn = (rows: Formula, name: Part): Formula => call('isNamedIn', rows, name);
export const isSameName = (one: Part, other: Part): Formula => isNamedIn(formula`[{ Name: ${one} }]`, other);

/** Whether Part A lists the person in the current row of Schedule K (section 13(3)). */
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

/** The column of `table` with the same name as `column`. */
const columnIn = (table: Entity, column: Field): Field | undefined =>
  column.tables.at(-1) === nameOf(table)
    ? column
    : infoOf(table).fields.find(({ name }) => name === column.name);

/**
 * Whether another row has the same values in all the given columns, ignoring leading zeros, blanks and case. The first
 * column must be filled in; in the others, two empty values count as equal. Several tables can be searched together,
 * the table of the current row first: isRepeated([Deposit, TaxPayment], Deposit.SrlNoOfChaln, Deposit.BSRCode).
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

/** Whether a typed text matches a lower-case pattern, ignoring case. */
export const isNamed = (words: Field, pattern: string) =>
  formula`(${words} || "").toLowerCase().match(${pattern})`;
