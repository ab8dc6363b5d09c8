import type { FormData, Row } from '../context';
import { rowsIn } from '../form-data';
import { guarded } from '../members';
import type { RuleValidation } from '../rule-data';
import { isNumericType } from './compile';
import { over } from './computing';
import { tablesOf } from './dependencies';
import type { FieldJudge, RuleSet } from './rule-set';
import { isFiled, schedulesOf } from './schedules';
import { call, callableOf } from './values';
import { validate } from './validate';

/** What a rule says of a value that breaks it. */
export type Finding = Pick<RuleValidation, 'i18nkey' | 'message'>;

/** What is wrong with a value; empty when nothing is. */
export interface Judgement {
  error?: Finding;
  warning?: Finding;
}

function judgeOf(rules: RuleSet, key: string): FieldJudge | undefined {
  const known = rules.judges.get(key);
  const record = rules._fci[key];
  if (known || !record) return known;
  const tables = tablesOf(record);
  const owner = { key, tables, isJudged: true };
  const conditions = rules.pdmFunctions[key]?.conditions ?? {};
  const judge: FieldJudge = {
    type: record.type,
    table: tables.at(-1),
    schedules: [key, ...tables].flatMap((name) => schedulesOf(name, rules.schedules)),
    rules: (record.validationRules ?? []).map(({ name, validations }) => ({
      holds: callableOf(conditions[name].condFunc, owner, rules._fci),
      validations,
    })),
  };
  rules.judges.set(key, judge);
  return judge;
}

/** What a drop-down holds while nothing is chosen. */
export const NOT_CHOSEN: unknown[] = ['select', 'Select', 'SELECT'];

/** A value as the checks want it: an amount without the commas that it was typed with. */
function judgedValue(value: unknown, type: string): unknown {
  if (NOT_CHOSEN.includes(value)) return null;
  return typeof value === 'string' && isNumericType(type) ? value.replace(/[,\s]/g, '') : value;
}

const holds = guarded(false, (...given: Parameters<typeof call>) => Boolean(call(...given)));

/** The first error and the first warning of every rule that a value breaks. Works on the data that `over` shows. */
export function failures(
  rules: RuleSet,
  key: string,
  value: unknown,
  fd: FormData,
  row: Row,
): { error?: RuleValidation; warning?: RuleValidation }[] {
  const judge = judgeOf(rules, key);
  if (!judge || !isFiled(judge.schedules, fd)) return [];
  const { type, table } = judge;
  const rows = table === undefined ? undefined : rowsIn(row[table] ?? fd[table]);
  const actual = judgedValue(value, type);
  const fails = ({ vtype, value1, value2 }: RuleValidation) =>
    !validate(rules.scope, actual, type, vtype, value1, value2, key, rows);
  return judge.rules.flatMap((rule) => {
    if (!holds(rule.holds, fd, row, actual)) return [];
    const error = rule.validations.find((validation) => !validation.warning && fails(validation));
    const warning = rule.validations.find((validation) => validation.warning && fails(validation));
    return error || warning ? [{ error, warning }] : [];
  });
}

const told = (validation?: RuleValidation): Finding | undefined =>
  validation && { i18nkey: validation.i18nkey, message: validation.message };

/**
 * The first error and the first warning of a value by the rules of its key. For a row field the row is given
 * too; for a nested one, together with the values of the rows around it.
 */
export function judge(
  rules: RuleSet,
  ruleKey: string,
  value: unknown,
  fd: FormData,
  row: Row = fd,
): Judgement {
  const broken = over(rules, fd, false, () => failures(rules, ruleKey, value, fd, row));
  const error = told(broken.find((rule) => rule.error)?.error);
  const warning = told(broken.find((rule) => rule.warning)?.warning);
  return { ...(error && { error }), ...(warning && { warning }) };
}
