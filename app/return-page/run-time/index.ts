import { addMissingDropdownValues, convertCsvToJson, convertToCsv, getRepFields } from '../csv';
import { showCSVError } from '../csv-dialogs';
import { toggleNgAddButton } from './add-buttons';
import { datePickerHidden } from './date-picker';
import { getAgArrayIndex, openRepetitivePopup, prepareForRepetitvePage } from './failing-row';
import { disableOptionSelected, modaldisableOptionSelected, setFirstOption } from './options';
import * as presentation from './presentation';
import * as rows from './rows';
import { easeInOutQuad } from './scroll';
import { romanize, updateSerialNo } from './serials';
import * as snapshots from './snapshots';
import { disableEnableAgDelete, disableEnableButtons, disableRepAllCheck } from './ticks';
import * as widgets from './widgets';

/** The names under which plain scripts reach the tables and dates of the page on view. */
export const runTime = {
  ...presentation,
  ...rows,
  ...snapshots,
  ...widgets,
  addMissingDropdownValues,
  convertCsvToJson,
  convertToCsv,
  datePickerHidden,
  disableEnableAgDelete,
  disableEnableButtons,
  disableOptionSelected,
  disableRepAllCheck,
  easeInOutQuad,
  getAgArrayIndex,
  getRepFields,
  modaldisableOptionSelected,
  openRepetitivePopup,
  prepareForRepetitvePage,
  romanize,
  setFirstOption,
  showCSVError,
  toggleNgAddButton,
  updateSerialNo,
};
