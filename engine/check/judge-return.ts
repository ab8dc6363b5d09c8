import type { FormData, Row } from '../context';
import { rowsIn } from '../form-data';
import type { RuleValidation } from '../rule-data';
import { tablesOf } from '../rules/dependencies';
import { failures, judging, rulesInForce } from '../rules/judge';
import type { RuleSet, RulesInForce } from '../rules/rule-set';

/** A rule that a value breaks. */
export interface Broken {
  key: string;
  /** The rows that the value stands in (`Table.1.Inner.0`); empty for a field of the return itself. */
  rows: string;
  validation: RuleValidation;
}

/** A field with the tables to go through on the way to it. */
type FieldWay = [key: string, tables: string[]];

/** The fields to judge in one record, in order, with the tables among them. */
type Level = Map<string, Level | null>;

function levelOf(fields: FieldWay[]): Level {
  const top: Level = new Map();
  for (const [key, tables] of fields) {
    const level = tables.reduce((above, table) => {
      const own = above.get(table) ?? new Map();
      above.set(table, own);
      return own;
    }, top);
    level.set(key, null);
  }
  return top;
}

/** All fields that have rules, also those that the return has no value for. */
export const judgedFields = ({ _fci }: RuleSet): FieldWay[] =>
  Object.entries(_fci)
    .filter(([, record]) => record.validationRules?.length)
    .map(([key, record]) => [key, tablesOf(record)]);

/** What there is to judge in one record, in order: a field with the rules in force, or a table. */
type Step = { field: RulesInForce; id: string } | { table: string; steps: Step[] };

const stepsOf = (rules: RuleSet, fd: FormData, level: Level): Step[] =>
  [...level].flatMap(([id, inner]): Step[] => {
    if (inner) return [{ table: id, steps: stepsOf(rules, fd, inner) }];
    const field = rulesInForce(rules, id, fd);
    return field?.rules.length ? [{ field, id }] : [];
  });

/** Judges the given fields, those of tables row by row, in the return or in one of its rows. */
export function judgeFields(
  rules: RuleSet,
  fd: FormData,
  fields: FieldWay[],
  start: Row = fd,
  startRows = '',
): Broken[] {
  const found: Broken[] = [];
  const judgeRows = (steps: Step[], table: Row[], around: Row | undefined, way: string) => {
    for (const [i, row] of table.entries())
      judgeRecord(steps, row, around ? { ...around, ...row } : row, `${way}.${i}`);
  };
  const judgeRecord = (steps: Step[], holder: Row, around: Row, rows: string) => {
    for (const step of steps) {
      if ('table' in step) {
        const way = rows ? `${rows}.${step.table}` : step.table;
        judgeRows(step.steps, rowsIn(holder[step.table]), rows ? around : undefined, way);
        continue;
      }
      const broken = failures(rules, step.field, holder[step.field.key], around);
      if (!broken) continue;
      for (const { error, warning } of broken)
        for (const validation of [error, warning])
          if (validation) found.push({ key: step.id, rows, validation });
    }
  };
  judging(rules, fd, () => judgeRecord(stepsOf(rules, fd, levelOf(fields)), start, start, startRows));
  return found;
}
