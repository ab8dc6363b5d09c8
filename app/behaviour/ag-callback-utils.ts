/*
 * Joins functions of many modules into the one object `agCallbackUtils`, with hardly any logic of
 * its own. Four modules are spread in whole, so a new export in one of them becomes a member as
 * well, and a member listed after the spreads replaces one of the same name. The steps for a page
 * that has just been shown are wrapped by `guarded` one at a time when the module loads, and
 * `pageCallBack` runs them in the order of the list. Callers look members up by name, so a key
 * must stay even if the function behind it is renamed, as with `deleteScheduleEnts`.
 */
import { guarded, offer } from '../../engine/members';
import { displayRectErrAndWarns } from '../brenn-core/return/findings';
import { deleteScheduleEntities, setAsideScheduleEnts } from '../brenn-core/return/schedules';
import { callACallbackFunction } from '../brenn-core/pages/page-hooks';
import * as cards from './cards';
import { getFieldsOfSecToClear, getSectionsToClearForPref } from './excluded-answers';
import { setSameInputValueBySelectors, setValuesToFormcontrolNames } from './form-controls';
import { grayOffByRegime, grayOffByResidentialStatus } from './not-drawn/excluded-parts';
import { setRadioDispValue } from './not-drawn/fields';
import { triggerRadioBtnOnload } from './not-drawn/opened-parts';
import { triggerRectForFormDivs } from './not-drawn/sections';
import { mergeEntityData, seperateEntityData } from './not-drawn/shared-rows';
import * as switches from './not-drawn/switches';
import { addAnotherButtForRepetative, startHyperLoop } from './not-drawn/table-rows';
import * as updatedReturn from './not-drawn/updated-return';
import { disableDropdownValues } from './not-drawn/used-options';
import { hidePopovers } from './popovers';
import { hasDataInSectionForDom } from './schedule-pages';
import * as schedules from './schedules';
import * as tables from './tables';

/**
 * Functions that run once a page is shown and filled. Each changes only elements that are marked for it; most pages
 * have none.
 */
const onceShown = [
  triggerRadioBtnOnload,
  triggerRectForFormDivs,
  () => callACallbackFunction('setCondDropdownOnRect'),
  () => grayOffByRegime(),
  () => grayOffByResidentialStatus(),
  switches.removeCommaInAddress,
  switches.showHideContentByFeildVal,
  updatedReturn.isSucessRetificationPage,
  updatedReturn.popoverIconShowNhidebasedOn139Of8a,
  updatedReturn.basedOnDueDateHideAndShow_139Of8A,
].map((step) => guarded(undefined, step));

/** Functions that every page runs on certain events. Rules and page scripts call them by name. */
export const agCallbackUtils = offer({
  ...cards,
  ...switches,
  ...updatedReturn,
  ...schedules,
  addAnotherButtForRepetative,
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
  // The wrapper keeps arguments of the caller from reaching `hidePopovers`.
  hidePopovers: () => hidePopovers(),
  // Without options, `checkVisibility` is false for an element that has no box, as under `display:
  // none`, but true for one hidden only by `visibility` or `opacity`.
  isElementVisible: (element: HTMLElement) => element.checkVisibility(),
  mergeEntityData,
  // The steps get no arguments, and what they return is dropped.
  pageCallBack: () => onceShown.forEach((step) => step()),
  seperateEntityData,
  setRadioDispValue,
  setSameInputValueBySelectors,
  setValuesToFormcontrolNames,
  /** Whether the review page on view may be printed. */
  showAnchorToggle: () => true,
  startHyperLoop,
});
