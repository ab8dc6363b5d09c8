import type { PageAdapter, ReturnContext } from '../../engine/context';
import { createFormulaHelpers } from '../../engine/helpers';
import { pdmsInfo } from '../brenn-core/rules';
import { state } from '../brenn-core/return-state';

/** The open return as it stands at each moment, for all that is not handed its data. */
export const live = {
  get formData() {
    return state.formData;
  },
  get localFormData() {
    return state.localFormData;
  },
  page: undefined as PageAdapter | undefined,
  device: navigator,
  now: () => new Date(),
} satisfies ReturnContext;

/** What formulas name, over the open return. */
export const helpers = createFormulaHelpers(live);
export const { KeltoUtills, DateUtils, getFormData, setLocalFormData } = helpers;

/** The form and year of the open return, by which its data files are named. */
export const edition = () => `${state.formData.itrType}_${state.formData.ITR_Form_Ass_Year}`;

/** Whether a form and year may be part of an address: a stored return could name anything. */
export const isKnownEdition = (form = state.formData.itrType, year = state.formData.ITR_Form_Ass_Year) =>
  Object.hasOwn(pdmsInfo.itrs, String(form)) && /^\d{4}$/.test(String(year));
