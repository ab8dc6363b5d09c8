import { offer } from '../../engine/members';
import * as controls from './form-controls';
import * as parts from './form-parts';
import * as openedParts from './not-drawn/opened-parts';
import * as sections from './not-drawn/sections';

/** Functions with which page scripts change fields and whole parts of the page on display. */
export const FormHandlerUtils = offer({
  setAnInputValue: controls.setAnInputValue,
  clearAnInputValue: controls.clearAnInputValue,
  setADropdownValue: controls.setADropdownValue,
  clearADropdownValue: controls.clearADropdownValue,
  setAngRepFormValue: controls.setAngRepFormValue,

  setDataToForm: parts.setDataToForm,
  setFormDataToElements: parts.setFormDataToElements,
  setFormElements: parts.setFormElements,
  hasDataInDiv: parts.hasDataInDiv,
  clearDivContent: parts.clearDivContent,
  clearFormElements: parts.clearFormElements,
  clearErrorOfFormElements: parts.clearErrorOfFormElements,
  clearFormElementsUnBinded: parts.clearFormElementsUnBinded,
  validateFormDiv: parts.validateFormDiv,

  ...openedParts,
  setDivContent: sections.setDivContent,
  deleteForm: sections.deleteForm,
  onCondDropdownChange: sections.onCondDropdownChange,
  deleteCondDiv: sections.deleteCondDiv,
  enableDisbleCondAddDtls: sections.enableDisbleCondAddDtls,
});
