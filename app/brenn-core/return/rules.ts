import type { FormData, Row } from '../../../engine/context';
import { emptySchedules } from '../../../engine/check/empty-schedules';
import { judgedFields, judgeFields } from '../../../engine/check/judge-return';
import { copyOf } from '../../../engine/form-data';
import { arrangeAnswers as arrangeAnswersOf, type Arranged } from '../../../engine/not-asked';
import type { RuleMetadata } from '../../../engine/rule-data';
import { isFigureAnswered as isFigureAnsweredIn } from '../../../engine/rules/answered';
import {
  computeFields,
  recogniseProposals,
  recompute as recomputeWith,
} from '../../../engine/rules/computing';
import { compileExpression } from '../../../engine/rules/condition';
import { judge, judging } from '../../../engine/rules/judge';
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

/** The form and year of the open return, by which its data files are named. */
export const edition = () => editionOf(state.formData);

/** What a check of the whole return needs, by form and year: some of it comes with the rules, the rest with the first check. */
export const templateInfo: Record<string, Partial<TemplateInfo>> = {};

/**
 * Which entities belong to each schedule, by the key of its tick box. Where a script has put its own in the place of those that
 * came with the form, all rules go by them.
 */
export function entitiesOfSchedules(own = templateInfo[edition()]?.sem): ScheduleEntities | undefined {
  const source = ruleState.sources[edition()];
  if (source && own && own !== source.schedules) {
    source.schedules = own;
    delete ruleState._vfGlobalData[edition()];
  }
  return own ?? source?.schedules;
}

/** Loads the rules of a form, from which its engine is made; once is enough. */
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

/** The rules of a form, once they are loaded. */
export const getPdmTemplate = (form: string) =>
  ruleState.sources[`${form}_${environment.assessmentYear}`]?.metadata;

/** Compiles the rules of a form before the first return needs them, while the user has yet to choose it. */
export const readyRules = (form: string) =>
  globalThis.requestIdleCallback?.(async () => {
    await loadRules(form).catch(() => {});
    compiledRules(`${form}_${environment.assessmentYear}`);
  });

const rules = () => rulesOf(state.formData);

/** Computes into the data what depends on the changed keys, and only that. What is settled stays as it is. */
export const recompute = (data: FormData, changedKeys: string[], askedAgain?: string[], settled?: string[]) =>
  recomputeWith(rules(), data, changedKeys, askedAgain, settled);

/** Of which day the figures of the open return are. */
let day = isoDay(new Date());

/**
 * Fee and interest run up to today until the return is signed, and the section under which it is filed hangs on today: one
 * that was left open over night is computed anew.
 */
export function followDay() {
  const today = isoDay(new Date());
  if (today !== day) computeFields(rules(), state.formData, undefined, { returnDefaultValue: true });
  day = today;
}

/** Computes the given keys themselves, and proposes what is empty among them. */
export const propose = (data: FormData, keys: string[]) =>
  computeFields(rules(), data, keys, { returnDefaultValue: true });

/** The ticks of the schedules in which nothing stands. */
export const emptyTicks = (data: FormData) => emptySchedules(rules(), data);

/** Whether any of the fields that are meant is wrong, also one that no page shows now. */
export function hasBroken(isMeant: (key: string, table: string) => boolean) {
  const fields = judgedFields(rules()).filter(([key, [table]]) => isMeant(key, table));
  return judgeFields(rules(), currentReturn(), fields).some(({ validation }) => !validation.warning);
}

/** Whether anything in the rows of some tables is wrong, also what no page shows now. */
export const hasBrokenRow = (tables: string[]) => hasBroken((_, table) => tables.includes(table));

/** Takes for a proposal what agrees with its formula: no file tells the two apart. */
export const recognise = (data: FormData) => recogniseProposals(rules(), data);

/** Whether a formula gives what nobody has answered. */
export const hasFormula = (key: string) =>
  rules().computations.some((computation) => computation.key === key);

/** Whether a formula proposes what the user may answer over. */
export const isProposedAnswer = (key: string) =>
  rules().computations.some((computation) => computation.key === key && computation.isProposal);

/** The open return as it would be with other answers. */
export function returnIf(answers: FormData): FormData {
  const data = copyOf({ ...state.formData, ...answers });
  arrange(data);
  computeFields(rules(), data, undefined, { returnDefaultValue: true });
  return data;
}

/** Leaves in the data only what the return asks for. */
export function arrange(data: FormData): Arranged {
  const known = compiledRules(edition());
  return known ? arrangeAnswersOf(known, data) : { gone: [], back: [] };
}

/** Leaves in the data only what the return asks for, and computes what depends on that. */
export function arrangeAnswers(formData: FormData) {
  const { gone, back } = arrange(formData);
  if (gone.length + back.length > 0) recompute(formData, [...gone, ...back], back);
}

/** Judges many answers over the same data in one go. */
export const judgingOver = <T>(view: FormData, work: () => T): T => judging(rules(), view, work);

/** The one validator of a control: it judges an answer by the rules of a key, over the return as it is on screen. */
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

/** Whether a computed figure comes from any answer. */
export function isFigureAnswered(ruleKey: string, view: FormData) {
  const known = answered.get(view) ?? new Map<string, boolean>();
  answered.set(view, known);
  return isFigureAnsweredIn(rules(), view, ruleKey, known);
}

const compiled = new WeakMap<RuleSet, Map<string, ReturnType<typeof compileExpression>>>();

/** Whether an expression of a page holds over the return, and over the row that the page edits. */
export function holds(expression: string, view: FormData, row: Row, tables: string[]) {
  const set = rules();
  const known = compiled.get(set) ?? new Map();
  compiled.set(set, known);
  const name = [expression, ...tables].join(' ');
  if (!known.has(name)) known.set(name, compileExpression(set, expression, tables));
  return Boolean(known.get(name)(view, row));
}
