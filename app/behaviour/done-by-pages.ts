/**
 * What pages do by themselves as they are filled and drawn. They word their amounts, begin new rows with nothing chosen,
 * number the rows and give them their buttons, keep answers alike that stand twice, name everything to screen readers, and
 * list the schedules that are in the return. A script that asks for it has it already.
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
