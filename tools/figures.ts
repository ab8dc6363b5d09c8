import { readdirSync, readFileSync } from 'node:fs';
import type { FormData } from '../engine/context';
import { involvedFieldsOf } from '../engine/rules/dependencies';
import {
  infoOf,
  isEntity,
  SENSE,
  expressionOf,
  type Field,
  type FieldData,
  type GridData,
  type Rule,
} from '../form/define';
import { testsOf } from './generate/check-form';
import { gather, type FormModules } from './generate/form';
import { pageFiles } from './generate/pages';
import { ruleData } from './generate/rule-data';

type Maker = Extract<Rule, { is: 'compute' | 'computeRows' }>;

type Names = [id: string, name: string][];

/** The names of fields in the code, such as TaxesPaid.Total. */
function namesInCode(value: unknown, name: string): Names {
  if (isEntity(value))
    return Object.entries(value).flatMap(([member, of]) => namesInCode(of, `${name}.${member}`));
  return (value as Field | undefined)?.is === 'field' ? [[(value as Field).id, name]] : [];
}

const withoutSense = (key: string) => key.split(SENSE)[0];

/** The labels of fields on the pages. The label of a grid cell consists of those of its line and its column. */
function labelsIn(data: unknown): Names {
  if (typeof data !== 'object' || data === null) return [];
  const element = data as GridData | FieldData | { is?: undefined };
  if (element.is === 'field') return [[element.ruleKey, withoutSense(element.label)]];
  if (element.is !== 'grid') return Object.values(data).flatMap(labelsIn);
  const { columns, rows } = element;
  return rows.flatMap(({ title, cells }) =>
    cells.flatMap((cell, i): Names =>
      cell ? [[cell.ruleKey, `${withoutSense(title)}: ${withoutSense(columns[i])}`]] : [],
    ),
  );
}

const EMPTY = '–';
/** If a rule reads more fields than this, its empty fields are only counted, not listed. */
const MANY = 20;

function shown({ kind, options }: Field, value: unknown): string {
  if (value === undefined || value === null || value === '') return EMPTY;
  if (kind === 'amount') return `₹ ${Number(value).toLocaleString('en-IN')}`;
  const option = options?.options.find(([code]) => code === value);
  return option ? `${value} (${option[1]})` : String(value);
}

/** The value of a field, or all values of a column. */
function valueIn(formData: FormData, field: Field): string {
  const rows = field.tables.reduce(
    (rows, table) => rows.flatMap((row) => (row[table] as FormData[] | undefined) ?? []),
    [formData],
  );
  const values = rows.map((row) => shown(field, row[field.key]));
  return values.some((value) => value !== EMPTY) ? values.join(' | ') : EMPTY;
}

const cut = (text: string, length: number) => (text.length > length ? `${text.slice(0, length - 1)}…` : text);

/** A line of 100 characters with the value right-aligned. */
function lineOf(name: string, value: string) {
  const end = cut(value, 40);
  const room = 98 - end.length;
  return `${cut(name, room).padEnd(room)}  ${end}`;
}

/**
 * Returns the file and line of a declaration and, if it is inside a function that another file calls, those of the
 * call. The stack is cut at the first package, because the files after it only import the declaration.
 */
function declaredAt({ stack = '' }: Error, what: string): string[] {
  const lines = stack.split('node_modules')[0].match(/(?<![\w-])form\/(?!define\/)[^:)]+:\d+/g) ?? [];
  const [own = 'form/'] = lines;
  const caller = lines.findLast((line) => line.split(':')[0] !== own.split(':')[0]);
  return [`${own}  ${what}`, ...(caller ? [`${caller}  calls that`] : [])];
}

function whatDoes(rule: Maker) {
  if (rule.is === 'computeRows') return 'makes its rows';
  if (rule.isSum) return 'has no rule: it is the sum of its parts';
  if (rule.proposes) return 'proposes it';
  return rule.typedUnless ? 'computes it, or it is typed' : 'computes it';
}

/** The tax functions that a rule calls, with their file and line. */
function helpersOf(rule: Maker): string[] {
  const calls = testsOf(rule).flatMap((test) => [...expressionOf(test).matchAll(/KeltoUtills\.(\w+)/g)]);
  const files = readdirSync('engine/tax', { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.ts'),
  );
  return [...new Set(calls.map(([, name]) => name))].flatMap((name) =>
    files.flatMap((file) => {
      const lines = readFileSync(`engine/tax/${file}`, 'utf8').split('\n');
      const at = lines.findIndex((line) => new RegExp(`^export (const|function) ${name}\\b`).test(line));
      return at < 0 ? [] : `engine/tax/${file}:${at + 1}  ${name}`;
    }),
  );
}

/** Finds figures of the return by name, and explains how they are computed. */
export function figuresOf(modules: FormModules) {
  const form = gather(modules);
  const { fields } = form;
  const makers = form.rules.filter((rule) => rule.is === 'compute' || rule.is === 'computeRows');
  const dependencies = involvedFieldsOf(ruleData(form).metadata);
  const labels = [...labelsIn(pageFiles(form)), ...fields.map(({ id, label }): Names[0] => [id, label[0]])];
  const names = [
    ...fields.flatMap(({ id, key, ref }) => [key, ref].map((name): Names[0] => [id, name])),
    ...Object.values(modules).flatMap((module) =>
      Object.entries(module).flatMap(([name, value]) => namesInCode(value, name)),
    ),
    ...labels,
  ];
  const labelOf = ({ id }: Field) => labels.find(([of]) => of === id)?.[1] ?? '';

  /** Fields with exactly this name, or else fields whose name contains it. */
  function find(word: string): Field[] {
    const called = (isIt: (name: string) => boolean) => {
      const ids = new Set(names.flatMap(([id, name]) => (isIt(name.toLowerCase()) ? id : [])));
      return fields.filter(({ id }) => ids.has(id));
    };
    const said = word.toLowerCase();
    const own = fields.find(({ id }) => id === word);
    const same = own ? [own] : called((name) => name === said);
    return same.length > 0 ? same : called((name) => name.includes(said));
  }

  const makerOf = ({ id, tables }: Field) =>
    makers.find((rule) => rule.is === 'compute' && rule.field.id === id) ??
    makers.find((rule) => rule.is === 'computeRows' && tables.includes(infoOf(rule.table).name));

  /**
   * The fields that a rule reads, in the order in which it names them. For a table these are the columns that the rule
   * names, or all columns if it names none.
   */
  function readBy(rule: Maker): Field[] {
    const keys = dependencies[rule.is === 'compute' ? rule.field.id : infoOf(rule.table).name];
    const named = keys.flatMap(
      (name) => fields.find(({ id }) => id === name) ?? fields.find(({ key }) => key === name) ?? [],
    );
    const whole = keys.filter((key) => !named.some(({ tables }) => tables.includes(key)));
    return [...named, ...fields.filter(({ tables }) => whole.includes(tables.at(-1) ?? ''))];
  }

  /**
   * The code that computes a field, and the fields that this code reads, with a plus or minus sign if the code is a
   * sum.
   */
  function madeOf(field: Field): { code: string[]; read: [sign: string, of: Field][] } {
    const rule = makerOf(field);
    if (!rule) return { code: declaredAt(field.place, 'declares it; no rule computes it'), read: [] };
    const sum = rule.is === 'compute' && rule.isSum ? expressionOf(rule.formula) : '';
    const signOf = ({ ref }: Field) => {
      if (!sum.includes(`@{${ref}}`)) return '';
      return sum.includes(`- @{${ref}}`) ? '− ' : '+ ';
    };
    return {
      code: [...declaredAt(rule.place, whatDoes(rule)), ...helpersOf(rule)],
      read: readBy(rule).map((field) => [signOf(field), field]),
    };
  }

  /**
   * Prints a field with its value and, for the given number of steps, the fields from which it is computed. Each field
   * is explained only once.
   */
  function explain(field: Field, formData: FormData, steps: number): string {
    const known = new Set<Field>();
    const tell = (field: Field, steps: number, indent: string, sign = ''): string[] => {
      const own = lineOf(`${indent}${sign}${field.id}  ${labelOf(field)}`, valueIn(formData, field));
      // Most figures of a schedule depend on the tick of the schedule, so it is printed only once.
      if (known.has(field)) return field.kind === 'tick' ? [] : [own];
      if (steps > 0 || field.kind === 'tick') known.add(field);
      if (steps === 0) return [own];
      const { code, read } = madeOf(field);
      const printed = read.filter(([, other]) => read.length <= MANY || valueIn(formData, other) !== EMPTY);
      const left = read.length - printed.length;
      return [
        own,
        ...code.map((line) => `${indent}  ${line}`),
        ...printed.flatMap(([sign, other]) => tell(other, steps - 1, `${indent}    `, sign)),
        ...(left > 0 ? [`${indent}    … and ${left} that are empty`] : []),
      ];
    };
    return tell(field, steps, '').join('\n');
  }

  /** Finds rules by the text of their message, as the user sees it. Amounts in the text may differ. */
  function saying(words: string): string[] {
    const withoutAmounts = (text: string) => text.replace(/₹\s(\{\w+\}|[\d,]*\d)/g, '₹').toLowerCase();
    return form.rules.flatMap((rule) =>
      rule.is === 'judge' && withoutAmounts(rule.says[0]).includes(withoutAmounts(words))
        ? declaredAt(rule.place, `says it of ${rule.field.id}`)
        : [],
    );
  }

  return { find, explain, labelOf, saying };
}
