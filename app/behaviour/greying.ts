import { guarded } from '../../engine/members';
import { callACallbackFunction } from '../brenn-core/page-hooks';
import { state } from '../brenn-core/return-state';
import { all, among, inside, type Target } from './elements';
import { setGreyed } from './form-controls';
import { clearDivContent, clearErrorOfFormElements, clearFormElementsUnBinded } from './form-parts';
import { KeltoUtills } from './live';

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
  for (const box of inside(
    part,
    '.vesk_table_repeatative [type="checkbox"]:checked:not([formcontrolname])',
  )) {
    (box as HTMLInputElement).checked = false;
    box.dispatchEvent(new Event('change'));
  }
});

function greyOut(selector: string, keepValues?: boolean) {
  if (all(selector).length === 0) return;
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
