import type { ConditionLeaf, RuleMetadata, RuleRecord, RuleValidation } from '../rule-data';
import { createRuleSet } from './rule-set';
import type { ScheduleEntities } from './schedules';

/** For tests: the rule record of a field. `place` is written like a reference in a formula, such as "Paid.Total". */
export function record(
  place: string,
  type: string,
  more: Partial<RuleRecord> & { formula?: string } = {},
): RuleMetadata {
  const parts = place.split('.');
  const fieldName = parts.pop()!;
  const { formula, ...others } = more;
  const entityName = parts.join('_');
  return {
    [entityName ? `${entityName}_${fieldName}` : fieldName]: {
      type,
      isArray: false,
      entityName,
      fieldName,
      ...(formula !== undefined && { computationInfo: { formula } }),
      ...others,
    },
  };
}

/** The rule record of a column. `parent` lists its tables, from the outermost to its own. */
export const inRows = (
  parent: string[],
  name: string,
  type: string,
  more: Parameters<typeof record>[2] = {},
) => record(`${parent.at(-1)}.${name}`, type, { isArray: true, parent, ...more });

export const leaf = (
  field: string,
  operator: string,
  value?: unknown,
  type = 'string',
  of: 'Constant' | 'Field' = 'Constant',
): ConditionLeaf => ({ field, operator, value, type, inputType: { type: of } });

export const validation = (vtype: string, i18nkey: string, more: Partial<RuleValidation> = {}) => ({
  vtype,
  value1: '',
  value2: '',
  i18nkey,
  message: `Message of ${i18nkey}`,
  ...more,
});

export const ruleSet = (records: RuleMetadata[], schedules?: ScheduleEntities) =>
  createRuleSet(Object.assign({}, ...records), { schedules });
