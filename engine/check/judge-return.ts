import type { FormData, Row } from '../context';
import { rowsIn } from '../form-data';
import type { RuleValidation } from '../rule-data';
import { tablesOf } from '../rules/dependencies';
import { failures, withJudgingCache, rulesInForce } from '../rules/judge';
import type { RuleSet, RulesInForce } from '../rules/rule-set';
import { valuesNamedIn, warningStatus, type WarningStatus } from '../said-right';

export interface Broken {
  key: string;
  /** The path of the rows that contain the value (`Table.1.Inner.0`); empty for a field outside tables. */
  rows: string;
  validation: RuleValidation;
  /** The values that the message mentions or its warning compares, by key. */
  named?: Row;
  /** Set for every warning; `isRight` tells whether the user has confirmed it. */
  said?: WarningStatus;
}

/** A field with the chain of tables that contains it, from the outermost. */
type FieldWay = [key: string, tables: string[]];

/** All fields that have rules, including those without a value in the return. */
export const judgedFields = ({ _fci }: RuleSet): FieldWay[] =>
  Object.entries(_fci)
    .filter(([, record]) => record.validationRules?.length)
    .map(([key, record]) => [key, tablesOf(record)]);

/**
 * One step in validating the return or a row. It is either a field with the rules that apply to it, or a table with the
 * steps to repeat for each of its rows.
 */
type Step = { field: RulesInForce; id: string } | { table: string; steps: Step[] };

function stepsOf(rules: RuleSet, fd: FormData, fields: FieldWay[], depth = 0): Step[] {
  const tables = new Set<string>();
  return fields.flatMap(([id, way]): Step[] => {
    const table = way[depth];
    if (table === undefined) {
      const field = rulesInForce(rules, id, fd);
      return field?.rules.length ? [{ field, id }] : [];
    }
    if (tables.has(table)) return [];
    tables.add(table);
    const inside = fields.filter(([, way]) => way[depth] === table);
    return [{ table, steps: stepsOf(rules, fd, inside, depth + 1) }];
  });
}

/**
 * Validates the given fields in the whole return or, if `start` is a row, only within that row; `startRows` is then its
 * path. Fields of a table are validated in each of its rows.
 */
export function judgeFields(
  rules: RuleSet,
  fd: FormData,
  fields: FieldWay[],
  start: Row = fd,
  startRows = '',
): Broken[] {
  const found: Broken[] = [];
  const walk = (steps: Step[], holder: Row, around: Row, rows: string) => {
    for (const step of steps) {
      if ('table' in step) {
        const way = rows ? `${rows}.${step.table}` : step.table;
        for (const [i, row] of rowsIn(holder[step.table]).entries())
          walk(step.steps, row, rows ? { ...around, ...row } : row, `${way}.${i}`);
        continue;
      }
      const value = holder[step.field.key];
      const broken = failures(rules, step.field, value, around);
      if (!broken) continue;
      const { id: key } = step;
      for (const { error, warning } of broken)
        for (const validation of [error, warning]) {
          if (!validation) continue;
          const named = valuesNamedIn(validation, fd, around);
          const said = validation === warning ? warningStatus(warning, key, value, named, around) : undefined;
          found.push({ key, rows, validation, named, said });
        }
    }
  };
  withJudgingCache(rules, fd, () => walk(stepsOf(rules, fd, fields), start, start, startRows));
  return found;
}
