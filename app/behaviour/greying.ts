import type { FormData, Row } from '../../engine/context';
import { rowsIn } from '../../engine/form-data';
import { guarded } from '../../engine/members';
import { callACallbackFunction } from '../brenn-core/page-hooks';
import { rowsOf, state } from '../brenn-core/return-state';
import { all, among, inside, type Target } from './elements';
import { setGreyed } from './form-controls';
import { clearDivContent, clearErrorOfFormElements, clearFormElementsUnBinded } from './form-parts';
import { getFormData, KeltoUtills } from './live';

/** What is greyed does not apply: it cannot be answered and is left out of the checks. */
export function grey(part: Target, greyed: boolean, controls: string) {
  all(part).forEach(({ classList }) => classList.toggle('grayOn', greyed));
  for (const element of among(part, controls)) {
    setGreyed(element, greyed);
    element.classList.toggle('veskskipvalidation', greyed);
  }
}

/** Greys a part. Its answers stay, but its messages go. */
export const grayOnForDiv = guarded(undefined, (part: Target, skipClear = false) => {
  grey(part, true, '[formcontrolname], button');
  if (skipClear) return;
  clearErrorOfFormElements(part);
  clearFormElementsUnBinded(part);
});

/** The buttons of a table that need a ticked row stay as they are, and no row is ticked. */
export const removeGrayOnForDiv = guarded(undefined, (part: Target) => {
  grey(part, false, '[formcontrolname], button:not([removerepetitive], [editrepetitive])');
  for (const box of inside(part, '.vesk_table_repeatative [type="checkbox"]:not([formcontrolname])'))
    (box as HTMLInputElement).checked = false;
});

function greyOut(selector: string, keepValues?: boolean) {
  grayOnForDiv(selector);
  if (!keepValues) clearDivContent(selector);
}

/** Greys what does not apply under the new tax regime. */
export const grayOffByRegime = guarded(undefined, (keepValues?: boolean) => {
  if (!state.formData.itrType || !KeltoUtills.isNewTaxRegime()) return;
  greyOut('.regime_grayOff', keepValues);
  callACallbackFunction('afterRegimeGrayOff');
});

const STATUS_KEYS: Record<string, string> = {
  itr2: 'PersonalInfo_Status',
  itr3: 'PersonalInfo_Status',
  itr4: 'ITR4_General_Info_Status',
};
const BY_STATUS: Record<string, string> = { H: '.huf_greyOff', F: '.firm_greyOff' };
const BY_RESIDENCE: Record<string, string> = {
  NRI: '.nri_greyOff',
  RES: '.res_greyOff',
  NOR: '.nor_greyOff',
};

const greyOutBy = (parts: Record<string, string>, answer: unknown, keepValues?: boolean) => {
  const selector = parts[String(answer)];
  if (selector) greyOut(selector, keepValues);
};

/** Greys what does not apply to a family or a firm; other forms than ITR-7 have such parts. */
export const grayOffByStatus = guarded(undefined, (keepValues?: boolean) =>
  greyOutBy(BY_STATUS, state.formData[STATUS_KEYS[String(state.formData.itrType)]], keepValues),
);

/** Greys what does not apply to where the taxpayer lives. */
export const grayOffByResidentialStatus = guarded(undefined, (keepValues?: boolean) => {
  const { FilingStatus_ResidentialStatus, ResidentialStatus } = state.formData;
  greyOutBy(BY_RESIDENCE, FilingStatus_ResidentialStatus || ResidentialStatus, keepValues);
});

/** The fields of a section by the way in which they are emptied. */
interface FieldGroups {
  amount?: string[];
  select?: Record<string, unknown>;
  normalField?: string[];
  repetative?: string[];
}

/** The deductions that a regime or status excludes, and their fields, by form. ITR-7 has none of them. */
const sectionsToClear: Record<string, Record<string, string[]>> = {};
const fieldsOfSections: Record<string, Record<string, FieldGroups>> = {};
export const getSectionsToClearForPref = (form: string) => sectionsToClear[form];
export const getFieldsOfSecToClear = (form: string) => fieldsOfSections[form];

/** Empties the fields of one section, in the return or only in what is being edited. */
export const clearPerfFieldsInFormData = guarded(
  undefined,
  (groups?: FieldGroups, onlyWorkingCopy = false) => {
    if (!groups) return;
    const { amount = [], select = {}, normalField = [], repetative = [] } = groups;
    const data = onlyWorkingCopy ? state.localFormData : state.formData;
    const give = (keys: string[], value: () => unknown) => keys.forEach((key) => (data[key] = value()));
    give(amount, () => 0);
    give([...normalField, ...Object.keys(select)], () => null);
    give(repetative, () => []);
    if (!onlyWorkingCopy) Object.keys(select).forEach((key) => delete data[key]);
  },
);

/** Empties the sections that the regime or the status excludes. */
export const clearFieldsForPerformance = guarded(undefined, () => {
  const form = String(state.formData.itrType);
  const sections = getSectionsToClearForPref(form);
  const fields = getFieldsOfSecToClear(form);
  if (!sections || !fields) return;
  const { FilingStatus_NewTaxRegime: byRegime = [], ...byStatus } = sections;
  const excluded = [
    ...(KeltoUtills.isNewTaxRegime() ? byRegime : []),
    ...(byStatus[String(KeltoUtills.getItrStatus())] ?? []),
  ];
  excluded.forEach((section) => clearPerfFieldsInFormData(fields[section]));
});

/** What comes back from the data that the new regime had set aside, by form: single fields, and rows by their kind. */
export const arrFields: Record<string, string[]> = {};
export const backupKeys: Record<string, Record<string, { keyfield: string; keys: unknown[] }>> = {};

/** Puts back what was set aside for the new regime, all of it or nothing. */
export const restoreNewTaxRegimeData = guarded(undefined, () => {
  const { newTaxRegimeBackup: backup, formData } = state;
  if (Object.keys(backup).length === 0 || getFormData('NewTaxRegime') === 'N') return;
  const form = String(formData.itrType);
  const restored: FormData = {};
  for (const key of arrFields[form] ?? []) restored[key] = backup[key];
  for (const [table, { keyfield, keys }] of Object.entries(backupKeys[form] ?? {})) {
    const rows = rowsIn(backup[table]).filter((row: Row) => keys.includes(row[keyfield]));
    restored[table] = [...rowsOf(formData, table), ...rows];
  }
  Object.assign(formData, restored);
  state.newTaxRegimeBackup = {};
});
