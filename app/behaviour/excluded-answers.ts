/**
 * Empties answers that the tax regime or the status of the taxpayer excludes. The return of trusts and institutions has
 * no such answers, so the lists below are empty.
 */
import type { FormData, Row } from '../../engine/context';
import { rowsIn } from '../../engine/form-data';
import { guarded, heard } from '../../engine/members';
import { rowsOf, state } from '../brenn-core/return/return-state';
import { getFormData, KeltoUtills } from './live';

/**
 * The fields of a section, grouped by the value that empties them: 0 for amounts, null for drop-downs and other fields,
 * and no rows for tables.
 */
interface FieldGroups {
  amount?: string[];
  select?: Record<string, unknown>;
  normalField?: string[];
  repetative?: string[];
}

/** The deductions that a regime or status excludes, and their fields, by form. */
const sectionsToClear: Record<string, Record<string, string[]>> = {};
const fieldsOfSections: Record<string, Record<string, FieldGroups>> = {};
export const getSectionsToClearForPref = heard((form: string) => sectionsToClear[form]);
export const getFieldsOfSecToClear = heard((form: string) => fieldsOfSections[form]);

/** Empties the fields of a section in the return, or only in the working copy. */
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

/**
 * The data to restore when the new tax regime no longer applies, by form: the keys of fields, and for each table the
 * rows whose `keyfield` has one of the given values.
 */
export const arrFields: Record<string, string[]> = {};
export const backupKeys: Record<string, Record<string, { keyfield: string; keys: unknown[] }>> = {};

/** Restores the data that were set aside for the new regime, either all of them or none. */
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
