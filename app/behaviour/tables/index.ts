/** The names under which plain scripts reach the tables of the page on view. */
export {
  addMissingDropdownValues,
  convertCsvToJson,
  convertToCsv,
  getRepFields,
} from '../../return-page/csv';
export { showCSVError } from '../../return-page/csv-dialogs';
export { toggleNgAddButton } from './add-buttons';
export { modifyReplicaData } from './data';
export { getAgArrayIndex, openRepetitivePopup, prepareForRepetitvePage } from './failing-row';
export * from './filling';
export { disableOptionSelected, modaldisableOptionSelected, setFirstOption } from './options';
export * from './presentation';
export * from './rows';
export { romanize, updateSerialNo } from './serials';
export * from './snapshots';
export { disableEnableAgDelete, disableEnableButtons, disableRepAllCheck } from './ticks';
export * from './widgets';
