/** Parts that are greyed because an answer excludes them. */
import { guarded } from '../../../engine/members';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { state } from '../../brenn-core/return/return-state';
import { all } from '../elements';
import { clearDivContent, clearFormElements } from '../form-parts';
import { grayOnForDiv, removeGrayOnForDiv } from '../greying';
import { KeltoUtills } from '../live';
import { hasDataInSectionForDom } from '../schedule-pages';

/**
 * Greys the matching parts and then empties them. If the page has none, it does neither.
 */
function greyOut(selector: string, keepValues?: boolean) {
  if (all(selector).length === 0) return;
  grayOnForDiv(selector);
  // Values are cleared unless the caller asks to keep them, so leaving the argument out empties
  // the parts.
  if (!keepValues) clearDivContent(selector);
}

/**
 * Does nothing while the form type is unknown or the new regime does not apply; parts that are
 * already grey then stay so. Otherwise the page hook runs last, even on a page without such parts,
 * because `greyOut` returns only from itself.
 */
export const grayOffByRegime = guarded(undefined, (keepValues?: boolean) => {
  if (!state.formData.itrType || !KeltoUtills.isNewTaxRegime()) return;
  greyOut('.regime_grayOff', keepValues);
  callACallbackFunction('afterRegimeGrayOff');
});

const FORMS_WITH_STATUS = ['itr2', 'itr3', 'itr4'];
const BY_STATUS: Record<string, string> = { H: '.huf_greyOff', F: '.firm_greyOff' };
const BY_RESIDENCE: Record<string, string> = {
  NRI: '.nri_greyOff',
  RES: '.res_greyOff',
  NOR: '.nor_greyOff',
};

/**
 * An answer without an entry selects nothing. A missing answer becomes the text 'undefined', which
 * is no key either, so callers need not check for it.
 */
const greyOutBy = (parts: Record<string, string>, answer: unknown, keepValues?: boolean) => {
  const selector = parts[String(answer)];
  if (selector) greyOut(selector, keepValues);
};

/** Greys the parts that do not apply to a family or a firm. */
export const grayOffByStatus = guarded(undefined, (keepValues?: boolean) => {
  if (FORMS_WITH_STATUS.includes(String(state.formData.itrType)))
    greyOutBy(BY_STATUS, KeltoUtills.getItrStatus(), keepValues);
});

/**
 * An empty first answer counts as missing, so the second key is used then too.
 */
export const grayOffByResidentialStatus = guarded(undefined, (keepValues?: boolean) => {
  const { FilingStatus_ResidentialStatus, ResidentialStatus } = state.formData;
  greyOutBy(BY_RESIDENCE, FilingStatus_ResidentialStatus || ResidentialStatus, keepValues);
});

/** Deducted tax can be entered in only one of two sections. Once one of them has data, the other is greyed. */
export const enableOrDisableFieldsByTaxDeductedOwnHands = guarded(undefined, () => {
  // Both sections are examined before anything is greyed, because the first branch needs to know
  // about the second as well.
  const [first, second] = [1, 2].map((way) =>
    hasDataInSectionForDom(`.data_section${way}`, `.section${way}_data_field`),
  );
  // The first section takes precedence if both have data: with 5 in section 1 and 7 in section 2,
  // the parts for section 1 are greyed and their fields cleared. With data in one section only,
  // the other is greyed without clearing. Grey is removed only when both are empty.
  if (first) {
    grayOnForDiv('.greyon_otherthan_data_section1');
    if (second) clearFormElements('.greyon_otherthan_data_section1');
  } else if (second) grayOnForDiv('.greyon_otherthan_data_section2');
  else removeGrayOnForDiv('.data_section1, .data_section2');
});
