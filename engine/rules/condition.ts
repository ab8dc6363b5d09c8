import type { FormData, Row } from '../context';
import type { ConditionTree } from '../rule-data';
import { prepareCondExp, prepareFormulasJS } from './compile';
import { over } from './computing';
import type { RuleSet } from './rule-set';
import { call, callableOf } from './values';

/** A condition ready to be asked of a return; of the row too, where it compares fields of a table. */
export function compileCondition(rules: RuleSet, tree: ConditionTree, tables: string[] = []) {
  const record = { type: 'boolean', isArray: false, entityName: '', fieldName: '' };
  const formula = prepareCondExp(tree);
  const { asked } = prepareFormulasJS({ asked: { ...record, computationInfo: { formula } } }, {});
  const condition = callableOf(asked.compFunc!, { key: '', tables, isJudged: true }, rules._fci);
  return (fd: FormData, row: Row): boolean =>
    over(rules, fd, false, () => Boolean(call(condition, fd, row, undefined)));
}
