import { guarded } from '../../engine/members';
import { displayRectErrAndWarns } from '../brenn-core/findings';
import { callACallbackFunction } from '../brenn-core/page-hooks';
import { deleteScheduleEntities, setAsideScheduleEnts } from '../brenn-core/schedules';
import * as cards from './cards';
import { getFieldsOfSecToClear, getSectionsToClearForPref } from './excluded-answers';
import { triggerRadioBtnOnload } from './form-parts';
import * as greying from './greying';
import { KeltoUtills } from './live';
import { hidePopovers } from './popovers';
import { hasDataInSectionForDom } from './schedule-pages';
import * as schedules from './schedules';
import { triggerRectForFormDivs } from './sections';
import * as sharedRows from './shared-rows';
import * as switches from './switches';
import * as tables from './tables';
import { disableDropdownValues } from './used-options';

/** What a page may want once it is shown and filled. Each step finds what is marked for it, mostly nothing. */
const onceShown = [
  triggerRadioBtnOnload,
  triggerRectForFormDivs,
  () => callACallbackFunction('setCondDropdownOnRect'),
  () => greying.grayOffByRegime(),
  () => greying.grayOffByResidentialStatus(),
  switches.removeCommaInAddress,
  switches.showHideContentByFeildVal,
  switches.isSucessRetificationPage,
  KeltoUtills.popoverIconShowNhidebasedOn139Of8a,
  KeltoUtills.basedOnDueDateHideAndShow_139Of8A,
].map((step) => guarded(undefined, step));

/** What pages do by themselves. */
const isDone = () => {};

/** What every page does at certain moments of its life; rules and page scripts call the members by name. */
export const agCallbackUtils = {
  ...cards,
  ...switches,
  ...schedules,
  addAnotherButtForRepetative: isDone,
  deleteScheduleEntities,
  deleteScheduleEnts: setAsideScheduleEnts,
  disableDropdownValues,
  displayRectErrAndWarns,
  filterEachArray: tables.filterEachArray,
  filterEmptyRows: tables.filterEmptyRows,
  getData: tables.getData,
  getFieldsOfSecToClear,
  getRepDatePickrData: tables.getRepDatePickrData,
  getSectionsToClearForPref,
  hasDataInSectionForDom,
  hidePopovers: () => hidePopovers(),
  isElementVisible: (element: HTMLElement) => element.checkVisibility(),
  mergeEntityData: sharedRows.mergeEntityData,
  pageCallBack: () => onceShown.forEach((step) => step()),
  seperateEntityData: sharedRows.seperateEntityData,
  /** The shown texts of coded answers, those of radio buttons included, follow from the data store. */
  setRadioDispValue: isDone,
  /** Whether the review page on view may be printed. */
  showAnchorToggle: () => true,
  startHyperLoop: isDone,
};
