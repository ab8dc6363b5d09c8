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

/** The data files of the engine: rules, constants, the mapping to the return JSON and its schema. */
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

/** The declarations of a field, its rules first. An error message names the file of the first one. */
const declaredAs = (key: string, { rules, fields }: Form) => [
  ...rules.filter((rule) => rule.is !== 'computeRows' && rule.field.id === key),
  ...fields.filter(({ id }) => id === key),
];

/**
 * Tables whose rows are appended to the list of another table in the return JSON: the path of each table with the path
 * of that list.
 */
const joinedLists = ({ entities }: Form) =>
  Object.fromEntries(
    entities.map(infoOf).flatMap(({ json, joins }) => (joins ? [[json, infoOf(joins).json]] : [])),
  );

/** The messages that the check of the whole return uses. */
function uploadMessages(messages: Message[]) {
  const byField: Record<string, object> = {};
  for (const { key, i18nkey, listText, mend, warns } of messages)
    byField[key] = {
      ...byField[key],
      [i18nkey]: { actualMsg: listText[0], suggestion: mend?.[0] ?? '', category: warns ? 'D' : 'A' },
    };
  return byField;
}

/** The entities of each schedule, by the key of its tick. Several chapters may share a tick. */
function scheduleEntities({ contents }: Form) {
  const found: Record<string, string[]> = {};
  for (const { flag, entities } of contents)
    if (flag) (found[flag] ??= []).push(...entities.flatMap(namesOf));
  return found;
}

/** How the texts that are displayed for values are derived: dates by a format, codes from their option list. */
function dataStore(form: Form) {
  const texts = shownIn(form);
  // Securities have no fixed texts, because each user may have his own list.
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
