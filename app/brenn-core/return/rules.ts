import type { FormData, Row } from '../../../engine/context';
import { emptySchedules } from '../../../engine/check/empty-schedules';
import { judgedFields, judgeFields } from '../../../engine/check/judge-return';
import { copyOf } from '../../../engine/form-data';
import { moveUnaskedAnswers as arrangeAnswersOf, type MovedAnswers } from '../../../engine/not-asked';
import type { RuleMetadata } from '../../../engine/rule-data';
import { isFigureAnswered as isFigureAnsweredIn } from '../../../engine/rules/answered';
import {
  computeFields,
  recogniseProposals,
  recompute as recomputeWith,
} from '../../../engine/rules/computing';
import { compileExpression } from '../../../engine/rules/condition';
import { judge, withJudgingCache } from '../../../engine/rules/judge';
import type { RuleSet } from '../../../engine/rules/rule-set';
import type { ScheduleEntities } from '../../../engine/rules/schedules';
import { compiledRules, editionOf, ruleState, rulesOf, type RuleSource } from '../../../engine/rules/state';
import type { UploadMessages } from '../../../engine/rules/upload-level';
import { loadAsset } from '../platform/assets';
import { environment, pdmsInfo } from '../platform/environment';
import { isoDay } from '../texts/dates';
import type { TemplateInfo } from './check';
import type { Validator } from './form';
import { currentReturn, state } from './return-state';

/** The form and year of the open return, as they appear in the names of its data files. */
export const edition = () => editionOf(state.formData);

/**
 * The data files for checking a whole return, by form and year. Some are loaded with the rules, the others for the
 * first check.
 */
export const templateInfo: Record<string, Partial<TemplateInfo>> = {};

/**
 * The field groups (entities) of each schedule, by the key of its tick box. If a script has replaced the list that came
 * with the form, all rules use the replacement.
 */
export function entitiesOfSchedules(own = templateInfo[edition()]?.sem): ScheduleEntities | undefined {
  const source = ruleState.sources[edition()];
  if (source && own && own !== source.schedules) {
    source.schedules = own;
    delete ruleState._vfGlobalData[edition()];
  }
  return own ?? source?.schedules;
}

export async function loadRules(form: string) {
  const edition = `${form}_${environment.assessmentYear}`;
  if (ruleState.sources[edition]) return;
  const [metadata, schedules, messages, askedWhen] = await Promise.all([
    loadAsset<RuleMetadata>(`json/sol_pdms_data/${form}_pdm_info_${pdmsInfo.itrs[form]}.json`),
    loadAsset<ScheduleEntities>(`js/schedule_entities_mapping_${edition}.json`),
    loadAsset<UploadMessages>(`js/UploadValidationMsgs_${edition}.json`),
    loadAsset<RuleSource['askedWhen']>('json/asked_when.json'),
  ]);
  ruleState.sources[edition] = { metadata, schedules, messages, askedWhen };
  templateInfo[edition] = { sem: schedules, errorMsgs: messages };
}

export const getPdmTemplate = (form: string) =>
  ruleState.sources[`${form}_${environment.assessmentYear}`]?.metadata;

/** Compiles the rules of a form in idle time, so that the first return opens faster. */
export const readyRules = (form: string) =>
  globalThis.requestIdleCallback?.(async () => {
    await loadRules(form).catch(() => {});
    compiledRules(`${form}_${environment.assessmentYear}`);
  });

const rules = () => rulesOf(state.formData);

/** Recomputes only what depends on the changed keys. The keys in `settled` keep their values. */
export const recompute = (data: FormData, changedKeys: string[], askedAgain?: string[], settled?: string[]) =>
  recomputeWith(rules(), data, changedKeys, askedAgain, settled);

/** The day for which the open return was last computed. */
let day = isoDay(new Date());

/** Recomputes a return that was left open overnight: fee, interest and the section of filing depend on today's date. */
export function followDay() {
  const today = isoDay(new Date());
  if (today !== day) computeFields(rules(), state.formData, undefined, { returnDefaultValue: true });
  day = today;
}

/** Computes the given keys, and proposes values for those that are empty. */
export const propose = (data: FormData, keys: string[]) =>
  computeFields(rules(), data, keys, { returnDefaultValue: true });

export const emptyTicks = (data: FormData) => emptySchedules(rules(), data);

/** Whether any of the chosen fields has an error, including fields that no page shows at present. */
export function hasBroken(isMeant: (key: string, table: string) => boolean) {
  const fields = judgedFields(rules()).filter(([key, [table]]) => isMeant(key, table));
  return judgeFields(rules(), currentReturn(), fields).some(({ validation }) => !validation.warning);
}

/** Whether any row of the given tables has an error, including rows that no page shows at present. */
export const hasBrokenRow = (tables: string[]) => hasBroken((_, table) => tables.includes(table));

/**
 * Marks values that agree with their formula as proposals, since a file doesn't say whether the user has entered them.
 */
export const markProposals = (data: FormData) => recogniseProposals(rules(), data);

export const hasFormula = (key: string) =>
  rules().computations.some((computation) => computation.key === key);

/** Whether the field has a formula whose result the user may overwrite. */
export const isProposedAnswer = (key: string) =>
  rules().computations.some((computation) => computation.key === key && computation.isProposal);

/**
 * Returns a computed copy of the open return in which the given answers are changed, to show what they would lead to.
 */
export function returnIf(answers: FormData): FormData {
  const data = copyOf({ ...state.formData, ...answers });
  arrange(data);
  computeFields(rules(), data, undefined, { returnDefaultValue: true });
  return data;
}

/**
 * Sets aside the answers to questions that the return does not ask at present, and restores those that it asks again.
 */
export function arrange(data: FormData): MovedAnswers {
  const known = compiledRules(edition());
  return known ? arrangeAnswersOf(known, data) : { setAside: [], restored: [] };
}

/** Like `arrange`, but also recomputes the figures that depend on the answers set aside or restored. */
export function arrangeAnswers(formData: FormData) {
  const { setAside, restored } = arrange(formData);
  if (setAside.length + restored.length > 0) recompute(formData, [...setAside, ...restored], restored);
}

/** Calls `work`, which validates many answers against the same data, with a cache for results that they share. */
export const judgingOver = <T>(view: FormData, work: () => T): T => withJudgingCache(rules(), view, work);

/** Creates the validator of a control, which applies the rules of a key to its value. */
export const cValidators =
  (ruleKey: string, _controlKey: string): Validator =>
  (value, row, view = currentReturn()) => {
    const { error, warning } = judge(rules(), ruleKey, value, view, row);
    return {
      errors: error ? { msg: error.message, isValid: true, asksForMore: error.asksForMore } : null,
      warnings: warning ? { warnMsg: warning.message, isWarning: true, ...warning.said } : null,
    };
  };

const answered = new WeakMap<FormData, Map<string, boolean>>();

/** Whether a computed figure is based on at least one answer. */
export function isFigureAnswered(ruleKey: string, view: FormData) {
  const known = answered.get(view) ?? new Map<string, boolean>();
  answered.set(view, known);
  return isFigureAnsweredIn(rules(), view, ruleKey, known);
}

const compiled = new WeakMap<RuleSet, Map<string, ReturnType<typeof compileExpression>>>();

/** Whether a condition of a page holds for the return, and for the row that the page edits. */
export function holds(expression: string, view: FormData, row: Row, tables: string[]) {
  const set = rules();
  const known = compiled.get(set) ?? new Map();
  compiled.set(set, known);
  const name = [expression, ...tables].join(' ');
  if (!known.has(name)) known.set(name, compileExpression(set, expression, tables));
  return Boolean(known.get(name)(view, row));
}
