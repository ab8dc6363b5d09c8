import { about, type Entity, type Field } from './fields';

/** An expression over the values of the return; the engine compiles it once. */
export interface Formula {
  readonly formula: string;
}

type Part = Field | Formula | string | number;

const write = (part: Part): string => {
  if (typeof part === 'number') return String(part);
  if (typeof part === 'string') return JSON.stringify(part);
  return 'formula' in part ? part.formula : `@{${part.ref}}`;
};

const isSimple = (part: Part) =>
  typeof part !== 'object' || !('formula' in part) || /^[\w.]+\(.*\)$/.test(part.formula);

/** formula`${TaxesPaid.TDS} + ${TaxesPaid.TCS}`: fields stand for their values. */
export const formula = (texts: TemplateStringsArray, ...parts: Part[]): Formula => ({
  formula: texts.reduce((whole, text, i) => {
    const part = write(parts[i - 1]);
    return whole + (isSimple(parts[i - 1]) ? part : `(${part})`) + text;
  }),
});

/** A column of a table, for a helper that reads the table itself. */
export const column = (field: Field): Formula => ({ formula: `'#@{${field.ref}}'` });

/** A helper of the engine by name: call('age', PersonalInfo.DOB). */
export const call = (helper: string, ...args: Part[]): Formula => ({
  formula: `${helper}(${args.map(write).join(', ')})`,
});

/** What stands beside the code that a field holds: byCode(Residence, { RES: 30, NRI: 40 }). */
export const byCode = (field: Field, values: Record<string, Part>): Formula => {
  const entries = Object.entries(values).map(([code, value]) => `${JSON.stringify(code)}: ${write(value)}`);
  return { formula: `({ ${entries.join(', ')} })[${write(field)}]` };
};

export const sum = (field: Field) => call('Arrays.sum', column(field));
/** The sum over the rows in which a field holds a code. */
export const sumWhere = (field: Field, where: Field, code: string) =>
  call('Arrays.sumByFieldValue', column(where), code, column(field));
export const higherOf = (...parts: Part[]) => call('Math.max', ...parts);
export const lowerOf = (...parts: Part[]) => call('Math.min', ...parts);
export const notBelowZero = (part: Part) => higherOf(0, part);
/** Several amounts added up. */
export const total = (...fields: Field[]): Formula => ({ formula: fields.map(write).join(' + ') });

/** Today, as dates are stored. */
export const today = call('DateUtils.convertDateToISOShort', '', '', 'yyyy-mm-dd');

/** A column in the test of anyRow or in a comparison of rows: the value of the row at hand. */
export const inRow = ({ key }: Field): Formula => ({ formula: `row["${key}"]` });

const rowsOf = (table: Entity) => write(about(table).fields[0]);

/** Whether some row passes a test: anyRow(TaxPayment, formula`${inRow(TaxPayment.Amt)} > 0`). */
export const anyRow = (table: Entity, test: Formula): Formula => ({
  formula: `${rowsOf(table)}.some((row) => ${test.formula})`,
});

export const hasRows = (table: Entity): Formula => ({ formula: `${rowsOf(table)}.length > 0` });

/** Whether two rows of a table agree in all of these columns. */
export const repeats = (table: Entity, ...columns: Field[]): Formula => ({
  formula:
    '((texts) => new Set(texts).size < texts.length)' +
    `(${rowsOf(table)}.map((row) => [${columns.map((field) => inRow(field).formula)}].join(" ")))`,
});
