import type { FormData } from './context';
import { setDynamicDefaultValues } from './default-values';
import { rowsIn } from './form-data';
import type { DataStoreEntry } from './mapper/data-store';
import type { Template } from './mapper/json-writer';
import { isRecord } from './mapper/values';
import { guarded } from './members';
import { arrangeRows } from './not-asked';
import { computeFields, recogniseProposals } from './rules/computing';
import { tablesOf } from './rules/dependencies';
import { compiledRules, editionOf, rulesOf, type RuleState } from './rules/state';
import { VFCompute } from './rules/vf-compute';

/** What stopped an opening: a data file that is missing, or the computation. */
export type OpeningFault = 'template' | 'constants' | 'computation';

/** The screens as the opening of a return needs them. */
export interface Screens {
  /** What belongs to the open return. */
  state: {
    formData: FormData;
    prefillFormData: FormData;
    formErrors: unknown[];
    errors: unknown[];
    submitErrors: boolean;
  };
  rules: RuleState;
  scriptVersion: string;
  /** Loads the rule metadata of a form into the sources of the rules. */
  loadPdmTemplate(form: string): Promise<void>;
  csvMask(): void;
  csvUnMask(): void;
  clearPreviousPrefillOnLoad(): void;
  /** Takes over the computed return, with the data that the opening was asked for. */
  navigateItrCaller(isOnline: boolean, form: string, year?: string, rawData?: unknown): void;
  /** Tells the user that the return was not opened. */
  openingFailed(fault: OpeningFault): void;
}

/** What a form is made of. */
type Sources = Pick<Screens, 'rules' | 'scriptVersion' | 'loadPdmTemplate'>;

class MissingFile extends Error {
  constructor(readonly fault: OpeningFault) {
    super(`The ${fault} file of the form is missing or empty.`);
  }
}

export const faultOf = (failure: unknown): OpeningFault =>
  failure instanceof MissingFile ? failure.fault : 'computation';

async function load({ rules, scriptVersion }: Sources, address: string, fault: OpeningFault) {
  const content = await rules.loadJson(`${address}?v=${scriptVersion}`);
  if (!content) throw new MissingFile(fault);
  return content as FormData;
}

/** Loads the rules of a form, and makes sure of the template without which the return could not be filed. */
async function prepare(sources: Sources, form: string, year: unknown) {
  await sources.loadPdmTemplate(form);
  await load(sources, `assets/js/upload${form}_${year}.json`, 'template');
}

const loadConstants = (sources: Sources, form: string) =>
  load(sources, `assets/json/sol_pdms_data/constants/${form}_all_constants.json`, 'constants');

/** A new return of a form over the given answers, with all that follows from them. The answers stay as they are. */
export async function newReturn(sources: Sources, form: string, answers: FormData): Promise<FormData> {
  await prepare(sources, form, answers.ITR_Form_Ass_Year);
  return computed(sources, form, answers, await loadConstants(sources, form));
}

function computed({ rules }: Sources, form: string, answers: FormData, constants: FormData): FormData {
  const formData: FormData = { ...answers, itrType: form, ITR_AllConstants_FormType: form };
  const known = rulesOf(formData, rules);
  rules.sources[editionOf(formData)].constants = constants;
  copyConstants(formData, constants);
  setDynamicDefaultValues(known, formData);
  // Scripts find how the return was computed in the log of its engine.
  rules._vf = new VFCompute(formData, false, true, rules);
  rules._vf.prefillComputations(form, !formData.isUploadJSON, true);
  formData.isUploadJSON = false;
  return formData;
}

const resetErrors = ({ state }: Screens) =>
  Object.assign(state, { formErrors: [], errors: [], submitErrors: false });

const MASK_AFTER = 10;

/** What a screen asks for when it has a return opened. */
type Opening = [
  form: string,
  isDraft?: boolean,
  year?: string,
  rawData?: unknown,
  isOnline?: boolean,
  isPayment?: boolean,
  callback?: () => void,
];

/**
 * Opens a return: loads what its form needs, computes it and hands it back to the screen that asked. When a file is
 * missing or the computation fails, the user is told and nothing is handed back.
 */
export async function initiateITR(screens: Screens, ...opening: Opening): Promise<void> {
  const [form] = opening;
  if (form === 'template') return;
  const { state } = screens;
  const asked = state.formData;
  const isMasked = /^itr[1-7]$/.test(String(asked.itrType));
  const masking = isMasked ? setTimeout(screens.csvMask, MASK_AFTER) : undefined;
  try {
    await prepare(screens, form, asked.ITR_Form_Ass_Year);
    if (state.formData !== asked) return;
    state.prefillFormData = structuredClone(asked);
    await _initiateITR(screens, ...opening);
  } catch (failure) {
    console.error(failure);
    if (state.formData !== asked) return;
    resetErrors(screens);
    screens.csvUnMask();
    screens.openingFailed(faultOf(failure));
  } finally {
    clearTimeout(masking);
  }
}

/** Computes the return and hands it back; stops when another return was opened while the constants were loading. */
export async function _initiateITR(
  screens: Screens,
  ...[form, isDraft, year, rawData, isOnline = false, isPayment, callback = () => {}]: Opening
): Promise<void> {
  const { state } = screens;
  const asked = state.formData;
  const constants = await loadConstants(screens, form);
  if (state.formData !== asked) return;
  state.formData = computed(screens, form, asked, constants);
  resetErrors(screens);

  if (!isDraft) screens.clearPreviousPrefillOnLoad();
  guarded(undefined, callback)();
  screens.csvUnMask();
  if (!isPayment && (isOnline || (year && rawData))) screens.navigateItrCaller(isOnline, form, year, rawData);
}

function copyConstants(formData: FormData, constants: FormData) {
  for (const [key, value] of Object.entries(constants)) if (value != '') formData[key] = value;
}

/** Leaves nothing but rows in the tables of stored data: one damaged row must not cost the whole return. */
function dropWhatIsNoRow(data: FormData, tables: Set<string>) {
  for (const table of Object.keys(data).filter((key) => tables.has(key))) {
    const rows = rowsIn(data[table]).filter(isRecord);
    data[table] = rows;
    for (const row of rows) dropWhatIsNoRow(row, tables);
  }
}

/**
 * Once a stored draft's values lie over the opened return: puts this edition's constants back and computes all anew, what
 * nobody has answered included. A file is silent on much: to that all is proposed, the schedules that its exemption needs, too.
 */
export function refreshReturn(rules: RuleState, formData: FormData, isFromFile = false): void {
  const known = rulesOf(formData, rules);
  dropWhatIsNoRow(formData, new Set(Object.values(known._fci).flatMap(tablesOf)));
  copyConstants(formData, rules.sources[editionOf(formData)].constants ?? {});
  computeFields(known, formData, undefined, { returnDefaultValue: true });
  if (!isFromFile) return;
  arrangeRows(known, formData);
  recogniseProposals(known, formData);
}

/** The form data of a return JSON, with what a new form holds where the JSON is silent. */
export function pull(
  { state, rules }: Pick<Screens, 'state' | 'rules'>,
  returnJson: { itrType?: string },
  template: Template,
  formName = returnJson.itrType ?? (state.formData.itrType as string | undefined),
  dataStore: DataStoreEntry[] = rules.dataStore,
): FormData {
  const formData = rules.jsonMapper.pull(returnJson, template, dataStore, null, formName);
  const known = compiledRules(editionOf({ ...state.formData, itrType: formName }), rules);
  if (known) setDynamicDefaultValues(known, formData);
  return formData;
}
