import type { FormData } from './context';
import { setDynamicDefaultValues } from './default-values';
import { VFCompute } from './for-scripts/vf-compute';
import { rowsIn } from './form-data';
import { isRecord } from './mapper/values';
import { setAsideUnaskedInRows } from './not-asked';
import { computeFields, recogniseProposals } from './rules/computing';
import { tablesOf } from './rules/dependencies';
import { editionOf, rulesOf, type RuleState } from './rules/state';

/** Why a return could not be opened: a data file is missing, or the computation failed. */
export type OpeningFault = 'template' | 'constants' | 'computation';

/** What is needed to load the data files of a form. */
export interface Sources {
  rules: RuleState;
  scriptVersion: string;
  /** Loads the rule metadata of a form into `rules.sources`. */
  loadPdmTemplate(form: string): Promise<void>;
}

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

/**
 * Loads the rules of a form. Fails if its mapping template is missing, since the return could not be filed without it.
 */
export async function loadForm(sources: Sources, form: string, year: unknown) {
  await sources.loadPdmTemplate(form);
  await load(sources, `assets/js/upload${form}_${year}.json`, 'template');
}

export const loadConstants = (sources: Sources, form: string) =>
  load(sources, `assets/json/sol_pdms_data/constants/${form}_all_constants.json`, 'constants');

/**
 * Creates a return from the given answers, and computes everything that depends on them. The object with the answers is
 * not changed.
 */
export async function newReturn(sources: Sources, form: string, answers: FormData): Promise<FormData> {
  await loadForm(sources, form, answers.ITR_Form_Ass_Year);
  return computedReturn(sources, form, answers, await loadConstants(sources, form));
}

/** Creates a return from the given answers, the constants of its form and all computed values. */
export function computedReturn(
  { rules }: Sources,
  form: string,
  answers: FormData,
  constants: FormData,
): FormData {
  const formData: FormData = { ...answers, itrType: form, ITR_AllConstants_FormType: form };
  const known = rulesOf(formData, rules);
  rules.sources[editionOf(formData)].constants = constants;
  copyConstants(formData, constants);
  setDynamicDefaultValues(known, formData);
  // Scripts read the log of the computation from `rules._vf`.
  rules._vf = new VFCompute(formData, false, true, rules);
  rules._vf.prefillComputations(form, !formData.isUploadJSON, true);
  formData.isUploadJSON = false;
  return formData;
}

function copyConstants(formData: FormData, constants: FormData) {
  for (const [key, value] of Object.entries(constants)) if (value != '') formData[key] = value;
}

/**
 * Removes damaged rows from the tables of stored data, because a single one would prevent the whole return from being
 * opened.
 */
function dropDamagedRows(data: FormData, tables: Set<string>) {
  for (const table of Object.keys(data).filter((key) => tables.has(key))) {
    const rows = rowsIn(data[table]).filter(isRecord);
    data[table] = rows;
    for (const row of rows) dropDamagedRows(row, tables);
  }
}

/**
 * Updates a return after a draft or a file was loaded: restores the constants of this version, recomputes everything,
 * and fills empty fields with proposals. A file does not say which of its values were proposed or which questions were
 * asked, so both are worked out from the data.
 */
export function refreshReturn(rules: RuleState, formData: FormData, isFromFile = false): void {
  const known = rulesOf(formData, rules);
  dropDamagedRows(formData, new Set(Object.values(known._fci).flatMap(tablesOf)));
  copyConstants(formData, rules.sources[editionOf(formData)].constants ?? {});
  computeFields(known, formData, undefined, { returnDefaultValue: true });
  if (!isFromFile) return;
  setAsideUnaskedInRows(known, formData);
  recogniseProposals(known, formData);
}
