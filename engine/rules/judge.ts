import type { FormData, Row } from '../context';
import { isPlaceholder, rowsIn } from '../form-data';
import { guarded } from '../members';
import { dataKey, type RuleValidation } from '../rule-data';
import { isNumericType } from './condition-text';
import { withFormData } from './computing';
import { tablesOf } from './dependencies';
import type { FieldJudge, JudgeRule, RuleSet, RulesInForce } from './rule-set';
import { isFiled, schedulesOf } from './schedules';
import { valuesNamedIn, warningStatus, type WarningStatus } from '../said-right';
import { callableOf, callOver, isOfReturn } from './values';
import { checkOf } from './validate';

/** The message of a rule that a value breaks. */
export type Finding = Pick<RuleValidation, 'i18nkey' | 'message' | 'asksForMore'>;

/** The first error and the first warning on a value; both are missing if the value breaks no rule. */
export interface Judgement {
  error?: Finding;
  warning?: Finding & { said: WarningStatus };
}

function judgeOf(rules: RuleSet, key: string): FieldJudge | undefined {
  const known = rules.judges.get(key);
  const record = rules._fci[key];
  if (known || !record) return known;
  const tables = tablesOf(record);
  const owner = { key, tables, isJudged: true };
  const conditions = rules.pdmFunctions[key]?.conditions ?? {};
  const judge: FieldJudge = {
    key: dataKey(rules._fci, key),
    isNumber: isNumericType(record.type),
    table: tables.at(-1),
    schedules: (record.isCheck ? tables : [key, ...tables]).flatMap((name) =>
      schedulesOf(name, rules.schedules),
    ),
    rules: (record.validationRules ?? []).map(({ name, validations }) => ({
      holds: callableOf(conditions[name].condFunc, owner, rules._fci),
      validations: validations.map((validation) => {
        const { vtype, value1, value2 } = validation;
        return { validation, passes: checkOf(record.type, vtype, value1, value2) };
      }),
    })),
  };
  rules.judges.set(key, judge);
  return judge;
}

/**
 * Prepares a value for the checks: commas and blanks are removed from amounts, and an unselected option becomes null.
 */
function judgedValue(value: unknown, isNumber: boolean): unknown {
  if (typeof value !== 'string') return value;
  if (isPlaceholder(value)) return null;
  return isNumber ? value.replace(/[,\s]/g, '') : value;
}

/**
 * Calls a function that validates the given data. Results that are the same for all rows are cached during the call, so
 * the data must not change.
 */
export function withJudgingCache<T>(rules: RuleSet, fd: FormData, work: () => T): T {
  const { scope } = rules;
  if (scope.inForce && scope.formData === fd) return work();
  return withFormData(rules, fd, false, () => {
    Object.assign(scope, { tableCache: new Map(), inForce: new Map() });
    return work();
  });
}

/** Prepares the condition of a rule for many rows. The returned function says for each row whether the rule applies. */
const appliesToRow = guarded(
  () => false,
  ({ holds }: JudgeRule, fd: FormData) => {
    const called = callOver(holds, fd);
    return guarded(false, (row: Row, value: unknown) => Boolean(called(row, value)));
  },
);

/** The rules of a field that apply in this return. Must be called within `withJudgingCache`. */
export function rulesInForce(rules: RuleSet, id: string, fd: FormData): RulesInForce | undefined {
  const known = rules.scope.inForce!.get(id);
  const judge = known ? undefined : judgeOf(rules, id);
  if (!judge) return known;
  const found = !isFiled(judge.schedules, fd)
    ? []
    : judge.rules.flatMap((rule) => {
        const holdsFor = appliesToRow(rule, fd);
        if (!isOfReturn(rule.holds)) return { ...rule, holdsFor };
        return holdsFor(fd, null) ? rule : [];
      });
  const inForce = { ...judge, rules: found };
  rules.scope.inForce!.set(id, inForce);
  return inForce;
}

/** The first error and the first warning of a broken rule. */
type BrokenRule = { error?: RuleValidation; warning?: RuleValidation };

/** The rules that a value breaks; undefined if there are none. Must be called within `withJudgingCache`. */
export function failures(
  { scope }: RuleSet,
  { key, isNumber, table, rules }: RulesInForce,
  value: unknown,
  row: Row,
): BrokenRule[] | undefined {
  const actual = judgedValue(value, isNumber);
  let text: string | undefined;
  const rows = table === undefined ? undefined : rowsIn(row[table] ?? scope.formData[table]);
  let broken: BrokenRule[] | undefined;
  for (const { holdsFor, validations } of rules) {
    if (holdsFor && !holdsFor(row, actual)) continue;
    text ??= String(actual ?? '');
    let found: BrokenRule | undefined;
    for (const { validation, passes } of validations) {
      const kind = validation.warning ? 'warning' : 'error';
      if (found?.[kind] || (text === '' && validation.vtype !== 'mandatory')) continue;
      if (!passes(scope, text, key, rows)) (found ??= {})[kind] = validation;
    }
    if (found) (broken ??= []).push(found);
  }
  return broken;
}

const findingOf = ({ i18nkey, message, asksForMore }: RuleValidation): Finding => ({
  i18nkey,
  message,
  ...(asksForMore && { asksForMore }),
});

/**
 * Returns the first error and the first warning on a value. A warning that the user has confirmed is returned only if
 * there is no other. For a field of a table, `row` is its row, merged with the rows that contain it.
 */
export function judge(
  rules: RuleSet,
  ruleKey: string,
  value: unknown,
  fd: FormData,
  row: Row = fd,
): Judgement {
  const broken = withJudgingCache(rules, fd, () => {
    const inForce = rulesInForce(rules, ruleKey, fd);
    return inForce && failures(rules, inForce, value, row);
  });
  const error = broken?.find((rule) => rule.error)?.error;
  const warnings = (broken ?? []).flatMap(({ warning }) =>
    warning
      ? {
          ...findingOf(warning),
          said: warningStatus(warning, ruleKey, value, valuesNamedIn(warning, fd, row), row),
        }
      : [],
  );
  const warning = warnings.find(({ said }) => !said.isRight) ?? warnings[0];
  return { ...(error && { error: findingOf(error) }), ...(warning && { warning }) };
}
