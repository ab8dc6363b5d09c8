import * as controls from './form-controls';
import * as parts from './form-parts';
import * as sections from './sections';

/** How page scripts change single fields and whole parts of the page on view. */
export const FormHandlerUtils = {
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
  radioButtonBasedHideAndShow: parts.radioButtonBasedHideAndShow,
  triggerRadioBtnOnload: parts.triggerRadioBtnOnload,
  setAnchorToggle: parts.setAnchorToggle,

  setDivContent: sections.setDivContent,
  deleteForm: sections.deleteForm,
  condtnlDropdownChange: sections.condtnlDropdownChange,
  getAlteredOptionVal: sections.getAlteredOptionVal,
  onCondDropdownChange: sections.onCondDropdownChange,
  deleteCondDiv: sections.deleteCondDiv,
  enableDisbleCondAddDtls: sections.enableDisbleCondAddDtls,
};
