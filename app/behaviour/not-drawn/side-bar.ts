/** Updates a list of schedules that a script has added. The program's own table of contents does not need this. */
import { guarded } from '../../../engine/members';
import { isTicked, regScheduleList, scheduleList, type PagesByTick } from '../../brenn-core/return/contents';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { all, inside, setShown } from '../elements';
import { getFormData } from '../live';

const USABLE_AFTER = 1500;

/** The list entry of a page, which names the page itself or contains an element that does. */
function entryOf(page: string) {
  const named = inside('.cussidebar:not(#contents)', `[selected_page="${CSS.escape(page)}"]`);
  return named.find((element) => element.matches('li')) ?? named[0]?.closest<HTMLElement>('li');
}

export function onLoadShowHideScheduleListInnerFunc(flag: string, page: string) {
  const entry = entryOf(page);
  const isThere = isTicked(getFormData(flag, true));
  setShown(entry, isThere);
  if (isThere) entry?.classList.add('selected_schedule_ByUser');
}

export function regOnLoadShowHideScheduleListInnerFunc(_flag: string, page: string) {
  if (getFormData('FilingStatus_NewTaxRegime', true) === 'Y') return;
  const entry = entryOf(page);
  setShown(entry, false);
  entry?.classList.remove('selected_schedule_ByUser');
}

const eachPage = guarded(
  undefined,
  (list: Record<string, PagesByTick>, show: (flag: string, page: string) => void) => {
    for (const [flag, pages] of Object.entries(list[String(getFormData('itrType', true))] ?? {}))
      for (const page of [pages].flat()) if (page) show(flag, page);
  },
);

/** Shows only the entries of the ticked schedules. The tabs beside them are enabled a moment later. */
export function onLoadShowHideScheduleList() {
  eachPage(scheduleList, onLoadShowHideScheduleListInnerFunc);
  setTimeout(() => {
    for (const tab of all('.previewnavtab.grayOn li, .previewnavtab li[aria-disabled]'))
      tab.setAttribute('aria-disabled', 'false');
    all('.previewnavtab').forEach(({ classList }) => classList.remove('grayOn'));
  }, USABLE_AFTER);
  guarded(undefined, callACallbackFunction)(getFormData('previewPagesOnLoadCallbackKelto20', true) as string);
}

/** Hides the entries that exist only under the new tax regime. */
export const regOnLoadShowHideScheduleList = () =>
  eachPage(regScheduleList, regOnLoadShowHideScheduleListInnerFunc);
