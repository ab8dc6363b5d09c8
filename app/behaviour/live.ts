import type { PageAdapter, ReturnContext } from '../../engine/context';
import { createFormulaHelpers } from '../../engine/helpers';
import { heard } from '../../engine/members';
import { state } from '../brenn-core/return/return-state';

/** Gives functions access to the open return if they don't get its data as an argument. */
export const live = {
  get formData() {
    return state.formData;
  },
  get localFormData() {
    return state.localFormData;
  },
  page: undefined as PageAdapter | undefined,
  device: navigator,
  requestCache: {} as NonNullable<ReturnContext['requestCache']>,
  now: () => new Date(),
} satisfies ReturnContext;

/** The helpers that formulas call by name, applied to the open return. */
export const helpers = createFormulaHelpers(live);
export const { KeltoUtills, DateUtils, setLocalFormData } = helpers;
export const getFormData = heard(helpers.getFormData);
