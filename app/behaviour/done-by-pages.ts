/**
 * What pages do by themselves as they are filled and drawn: they word their amounts, number their rows and give them their
 * buttons, name all that can be answered to screen readers, and list the schedules that are in the return. A script that
 * asks for it has it already.
 */
const names = [
  'callJSMethods',
  'reloadDatepicker',
  'renderDropdownSearch',
  'setFormatter',
  'setFirstOption',

  'ngAddHandler',
  'assignFunctons',
  'updateSerialNo',
  'toggleNgAddButton',
  'disableEnableAgDelete',
  'disableEnableButtons',
  'disableRepAllCheck',
  'updatePaginationInfo',
  'appendTableData',
  'processSingleTable',
  'generateChildRep',

  'addAriaLabelData',
  'addAriaLabelToCheckbox',
  'aria_checkboxHandler',
  'aria_ReplaceAriaLabelText',
  'copyData_FromActualFieldToRadioField',
  'ariaOn_ModalShow',
  'ariaOn_ModalHide',
  'ariaBefore_ModalHide',

  'showHideSlash',
  'onLoadShowHideScheduleList',
  'onLoadShowHideScheduleListInnerFunc',
  'regOnLoadShowHideScheduleList',
  'regOnLoadShowHideScheduleListInnerFunc',
] as const;

export const doneByPages = Object.fromEntries(names.map((name) => [name, () => {}])) as Record<
  (typeof names)[number],
  (...args: unknown[]) => void
>;
