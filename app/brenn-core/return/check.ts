import { checkReturn, judgeOf, returnJson, type CheckFiles } from '../../../engine/check/check-return';
import type { FormData } from '../../../engine/context';
import { VFCompute } from '../../../engine/for-scripts/vf-compute';
import { copyOf } from '../../../engine/form-data';
import type { JoinedLists } from '../../../engine/mapper/joined-lists';
import type { MappingTemplate } from '../../../engine/mapper/paths';
import { compileSchema } from '../../../engine/mapper/schema';
import type { Schema } from '../../../engine/mapper/schema-defaults';
import { guarded, heard } from '../../../engine/members';
import { computeFields } from '../../../engine/rules/computing';
import type { ScheduleEntities } from '../../../engine/rules/schedules';
import { ruleState, rulesOf } from '../../../engine/rules/state';
import { loadAsset } from '../platform/assets';
import { pdmsInfo } from '../platform/environment';
import { whileHere } from '../platform/while-here';
import { language } from '../texts/translate';
import { withAmounts } from '../texts/with-amounts';
import { state } from './return-state';
import { edition, entitiesOfSchedules, templateInfo } from './rules';

export interface TemplateInfo extends CheckFiles {
  template: MappingTemplate;
  joinedLists?: JoinedLists;
  /** The field groups (entities) of each schedule. */
  sem?: ScheduleEntities;
}

/** The messages of the rules, by solution id, language and key. */
export const missingErrorPdmKeys: Record<string, Record<string, Record<string, string>>> = {};

export const isWhole = (info?: Partial<TemplateInfo>): info is TemplateInfo => !!info?.template;

/** Loads the data files for a check of the open return. */
export async function loadTemplateInfo(): Promise<TemplateInfo> {
  const name = edition();
  const info = templateInfo[name];
  // A stored return may name any form. The name becomes part of the address of the data files, so only known forms are
  // loaded.
  if (!info) throw new Error(`This program has no form ${name}.`);
  if (isWhole(info)) return info;
  const [{ mappingTemplate: template, joinedLists }, schema] = await Promise.all([
    loadAsset<{ mappingTemplate: MappingTemplate; joinedLists: JoinedLists }>(`js/upload${name}.json`),
    loadAsset<Schema>(`js/schema_${name}.json`),
  ]);
  return Object.assign(info, {
    template,
    joinedLists,
    schemaValidator: compileSchema(schema),
  }) as TemplateInfo;
}

/**
 * Checks the whole return as it would be filed and puts the findings into the error list. `change` is applied to the
 * return just before the check. If the user leaves while the data files are loading, there is no check, and so the
 * change is not made either.
 */
export async function checkOpenReturn(change = () => {}) {
  const [info, texts] = await whileHere(
    Promise.all([loadTemplateInfo(), loadAsset<typeof missingErrorPdmKeys>('json/missing_error_keys.json')]),
  );
  Object.assign(missingErrorPdmKeys, texts);
  change();
  computeFields(rulesOf(state.formData), state.formData);
  listFindings(info);
  applyI18N();
}

/** Checks a copy of the open return with the given data files; the return itself is not changed. */
export function listFindings(info: TemplateInfo) {
  const { formData } = state;
  entitiesOfSchedules(info.sem);
  const { jsonMapper, _vf: engine = new VFCompute(formData, false, true) } = ruleState;
  const copy = copyOf(formData);
  const found = checkReturn(rulesOf(formData), copy, info, jsonMapper, judgeOf(engine, info));
  state.formErrors = found.errors;
  state.formWarnings = found.warnings;
  state.emptySchedules = found.empty;
}

export const jsonOfOpenReturn = async () => jsonOf(state.formData, await loadTemplateInfo());

/**
 * The return JSON for any state of the open return, without waiting; undefined until the data files have been loaded.
 */
export function jsonNow(formData: FormData) {
  const info = templateInfo[edition()];
  return isWhole(info) ? jsonOf(formData, info) : undefined;
}

const jsonOf = (formData: FormData, info: TemplateInfo) =>
  returnJson(rulesOf(formData), formData, info, ruleState.jsonMapper);

/** Translates the messages of the findings into the user's language, then calls back. */
export const applyI18N = heard((callback?: () => void) => {
  guarded(undefined, () => {
    const texts = missingErrorPdmKeys[pdmsInfo.itrs[String(state.formData.itrType)]]?.[language.value];
    for (const record of [...state.formErrors, ...state.formWarnings]) {
      const key = record.ErrorValidations_i18nkey ?? '';
      const text = texts?.[key];
      if (!text) continue;
      const { named } = record;
      record.ErrorValidations_ErrDescription =
        key === 'pdm.PX500130' ? filled(text) : named ? withAmounts(text, named) : text;
    }
  })();
  callback?.();
});

/**
 * Replaces the placeholders for the year and the acknowledgement number in message PX500130. The return stores the same
 * message with the values filled in, so they are taken from the same positions there.
 */
function filled(text: string): string {
  const words = text.split(' ');
  const stored = String(state.formData.interpolationDepText ?? '').split(' ');
  const places = ['{{assessmentYear}}', '{{existingArnNum}}'];
  if (words.length !== stored.length || !places.every((place) => text.includes(place))) return text;
  return words
    .map((word, i) => `${places.some((place) => word.includes(place)) ? stored[i] : word} `)
    .join('');
}
