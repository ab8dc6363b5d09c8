import { SECURITIES } from '../../form/options/securities';
import { checkRuleData } from '../../engine/lint';
import { checkHelpers } from '../../engine/lint-helpers';
import { createFormulaHelpers } from '../../engine/helpers';
import type { RuleMetadata } from '../../engine/rule-data';
import { infoOf, type Field } from '../../form/define';
import { EDITION, FORM, SOLUTION } from './editions';
import { namesOf, type Form } from './form';
import { mappingTemplate, returnSchema } from './mapping';
import type { Message } from './rule-data';
import { shownIn } from './look-ups';

/** What the engine reads: rules, constants, the way into the return JSON and its schema. */
export function ruleFiles(form: Form, metadata: RuleMetadata, messages: Message[]): Record<string, unknown> {
  const template = mappingTemplate(form);
  const schema = returnSchema(form);
  const mapping = scheduleEntities(form);
  const helpers = createFormulaHelpers({ formData: {}, localFormData: {}, now: () => new Date() });
  const problems = checkRuleData({ metadata, template, schema, mapping, helpers });
  for (const { key, message } of problems) form.misfits.add(`${key}: ${message}`, ...declaredAs(key, form));
  const settled = { ...form.constants, itrType: FORM, ITR_Form_Ass_Year: '' };
  for (const { key, message } of checkHelpers(metadata, settled)) form.misfits.add(`${key}: ${message}`);
  return {
    [`json/sol_pdms_data/${FORM}_pdm_info_${SOLUTION}.json`]: metadata,
    [`json/sol_pdms_data/constants/${FORM}_all_constants.json`]: form.constants,
    [`js/upload${EDITION}.json`]: { mappingTemplate: template, joinedLists: joinedLists(form) },
    [`js/schema_${EDITION}.json`]: schema,
    [`js/UploadValidationMsgs_${EDITION}.json`]: uploadMessages(messages),
    [`js/schedule_entities_mapping_${EDITION}.json`]: mapping,
    'json/elsewhere.json': Object.fromEntries(
      messages.flatMap(({ i18nkey, elsewhere }) =>
        elsewhere ? [[i18nkey, elsewhere.map(({ tables, key }) => tables[0] ?? key)]] : [],
      ),
    ),
    'js/dataStore.json': dataStore(form),
  };
}

/** Where something may be wrong with a key: in its rules, else in its field. */
const declaredAs = (key: string, { rules, fields }: Form) => [
  ...rules.filter((rule) => rule.is !== 'computeRows' && rule.field.id === key),
  ...fields.filter(({ id }) => id === key),
];

/** Lists that are filed behind the rows of another, by their places in the return JSON. */
const joinedLists = ({ entities }: Form) =>
  Object.fromEntries(
    entities.map(infoOf).flatMap(({ json, joins }) => (joins ? [[json, infoOf(joins).json]] : [])),
  );

/** What the whole-return check tells of each rule. */
function uploadMessages(messages: Message[]) {
  const byField: Record<string, object> = {};
  for (const { key, i18nkey, listText, mend, warns } of messages)
    byField[key] = {
      ...byField[key],
      [i18nkey]: { actualMsg: listText[0], suggestion: mend?.[0] ?? '', category: warns ? 'D' : 'A' },
    };
  return byField;
}

/** Several chapters may stand under one tick. */
function scheduleEntities({ contents }: Form) {
  const found: Record<string, string[]> = {};
  for (const { flag, entities } of contents)
    if (flag) (found[flag] ??= []).push(...entities.flatMap(namesOf));
  return found;
}

/** How shown texts follow from the values beside them: dates all alike, and codes by their list. */
function dataStore(form: Form) {
  const texts = shownIn(form);
  // The user may have a list of securities of his own.
  const fields = form.fields.filter(({ id, options }) => texts.has(id) && options !== SECURITIES);
  const place = ({ tables }: Field, key: string) =>
    tables.reduceRight((inner, table) => `${table}[${inner}]`, key);
  return [...new Set(fields.map(({ options }) => options))].map((list) => {
    const alike = fields.filter(({ options }) => options === list);
    return {
      valueFieldKey: alike.map((field) => place(field, field.key)),
      displayFieldKey: alike.map((field) => place(field, texts.get(field.id)!)),
      itrType: [FORM],
      ...(list
        ? { data: list.options.map(([valueField, displayField]) => ({ valueField, displayField })) }
        : { type: 'date', inputFormat: 'yyyy-mm-dd', outputFormat: 'dd/mm/yyyy' }),
    };
  });
}
