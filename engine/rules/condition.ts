import type { FormData, Row } from '../context';
import { prepareFormulasJS } from './compile';
import { withFormData } from './computing';
import type { RuleSet } from './rule-set';
import { call, callableOf } from './values';

/**
 * Compiles an expression to a function that takes a return and, if the expression names columns of `tables`, also a
 * row.
 */
export function compileExpression(rules: RuleSet, formula: string, tables: string[] = []) {
  const record = { type: 'string', isArray: false, entityName: '', fieldName: '' };
  const { asked } = prepareFormulasJS({ asked: { ...record, computationInfo: { formula } } }, rules.helpers);
  const expression = callableOf(asked.compFunc!, { key: '', tables, isJudged: true }, rules._fci);
  return (fd: FormData, row: Row = fd): unknown =>
    withFormData(rules, fd, false, () => call(expression, fd, row, undefined));
}
