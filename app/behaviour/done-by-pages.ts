/**
 * What pages do by themselves as they are filled and drawn. They word their amounts, begin new rows with nothing chosen,
 * number the rows and give them their buttons, keep answers alike that stand twice, name everything to screen readers, and
 * list the schedules that are in the return. A script that asks for it has it already.
 */
const done = <N extends string>(...names: N[]) =>
  Object.fromEntries(names.map((name) => [name, () => {}])) as Record<N, (...args: unknown[]) => void>;

export const doneByPages = done(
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
);

/** The same among the members of `agCallbackUtils`. */
export const callbacksDoneByPages = done(
  'addAnotherButtForRepetative',
  'setRadioDispValue',
  'startHyperLoop',
);
