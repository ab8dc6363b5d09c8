import { guarded } from '../../engine/members';
import { displayRectErrAndWarns } from '../brenn-core/findings';
import { callACallbackFunction } from '../brenn-core/page-hooks';
import { deleteScheduleEntities, setAsideScheduleEnts } from '../brenn-core/schedules';
import * as cards from './cards';
import { all, TABLE } from './elements';
import { triggerRadioBtnOnload } from './form-parts';
import * as greying from './greying';
import { KeltoUtills } from './live';
import { pageOnView } from '../return-page/page-on-view';
import { hidePopovers } from './popovers';
import { hasDataInSectionForDom } from './schedule-pages';
import * as schedules from './schedules';
import { triggerRectForFormDivs } from './sections';
import { onLoadShowHideScheduleList } from './side-bar';
import * as switches from './switches';
import * as tableData from './tables/data';

/** What a page may want once it is shown and filled. Each step finds what is marked for it, mostly nothing. */
const onceShown = [
  triggerRadioBtnOnload,
  triggerRectForFormDivs,
  () => callACallbackFunction('setCondDropdownOnRect'),
  () => greying.grayOffByRegime(),
  () => greying.grayOffByResidentialStatus(),
  () => all(`${TABLE}[id]`).forEach(tableData.addAnotherButtForRepetative),
  switches.removeCommaInAddress,
  switches.showHideContentByFeildVal,
  switches.isSucessRetificationPage,
  KeltoUtills.popoverIconShowNhidebasedOn139Of8a,
  KeltoUtills.basedOnDueDateHideAndShow_139Of8A,
  () => callACallbackFunction('showHideSlash'),
  () => pageOnView()?.definition.readOnly && onLoadShowHideScheduleList(),
].map((step) => guarded(undefined, step));

/** What every page does at certain moments of its life; rules and page scripts call the members by name. */
export const agCallbackUtils = {
  ...cards,
  ...tableData,
  ...switches,
  ...schedules,
  deleteScheduleEntities,
  deleteScheduleEnts: setAsideScheduleEnts,
  getSectionsToClearForPref: greying.getSectionsToClearForPref,
  getFieldsOfSecToClear: greying.getFieldsOfSecToClear,
  displayRectErrAndWarns,
  hasDataInSectionForDom,
  hidePopovers: () => hidePopovers(),
  isElementVisible: (element: HTMLElement) => element.checkVisibility(),
  pageCallBack: () => onceShown.forEach((step) => step()),
  startHyperLoop() {},
  /** The shown texts of coded answers, those of radio buttons included, follow from the data store. */
  setRadioDispValue() {},
  /** Whether the review page on view may be printed. */
  showAnchorToggle: () => true,
};
