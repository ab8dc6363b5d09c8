import type { FormData } from '../context';
import { setDynamicDefaultValues } from '../default-values';
import { copyOf } from '../form-data';
import type { DataStoreEntry } from '../mapper/data-store';
import type { Template } from '../mapper/json-writer';
import { guarded } from '../members';
import {
  computedReturn,
  faultOf,
  loadConstants,
  loadForm,
  type OpeningFault,
  type Sources,
} from '../open-return';
import { compiledRules, editionOf } from '../rules/state';

/** The functions and the state of the screens that are needed to open a return. */
export interface Screens extends Sources {
  state: {
    formData: FormData;
    prefillFormData: FormData;
    formErrors: unknown[];
    errors: unknown[];
    submitErrors: boolean;
  };
  csvMask(): void;
  csvUnMask(): void;
  clearPreviousPrefillOnLoad(): void;
  /**
   * Shows the return after it was computed. `rawData` are the data that the screen passed when it asked to open the
   * return.
   */
  navigateItrCaller(isOnline: boolean, form: string, year?: string, rawData?: unknown): void;
  openingFailed(fault: OpeningFault): void;
}

const resetErrors = ({ state }: Screens) =>
  Object.assign(state, { formErrors: [], errors: [], submitErrors: false });
const MASK_AFTER = 10;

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
 * Opens a return: loads the data files of its form, computes it and passes it to the screen. If a file is missing or
 * the computation fails, the user gets an error and no return is opened.
 */
export async function initiateITR(screens: Screens, ...opening: Opening): Promise<void> {
  const [form] = opening;
  if (form === 'template') return;
  const { state } = screens;
  const asked = state.formData;
  const isMasked = /^itr[1-7]$/.test(String(asked.itrType));
  const masking = isMasked ? setTimeout(screens.csvMask, MASK_AFTER) : undefined;
  try {
    await loadForm(screens, form, asked.ITR_Form_Ass_Year);
    if (state.formData !== asked) return;
    state.prefillFormData = copyOf(asked);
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

/**
 * Computes the return and passes it to the screen, unless another return was opened while the constants were loading.
 */
export async function _initiateITR(
  screens: Screens,
  ...[form, isDraft, year, rawData, isOnline = false, isPayment, callback = () => {}]: Opening
): Promise<void> {
  const { state } = screens;
  const asked = state.formData;
  const constants = await loadConstants(screens, form);
  if (state.formData !== asked) return;
  state.formData = computedReturn(screens, form, asked, constants);
  resetErrors(screens);

  if (!isDraft) screens.clearPreviousPrefillOnLoad();
  guarded(undefined, callback)();
  screens.csvUnMask();
  if (!isPayment && (isOnline || (year && rawData))) screens.navigateItrCaller(isOnline, form, year, rawData);
}

/** Converts a return JSON to form data. Fields that are missing in the JSON get their default values. */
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
