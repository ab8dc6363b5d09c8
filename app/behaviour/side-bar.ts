import { guarded } from '../../engine/members';
import { chapters, isTicked } from '../brenn-core/contents';
import { state } from '../brenn-core/return-state';
import { all, setShown } from './elements';
import { getFormData } from './live';

type PagesByFlag = Record<string, string | string[]>;

/** The entries of the side bar by form and by the tick box of their schedule. */
export const scheduleList: Record<string, PagesByFlag> = {
  get itr7() {
    const entries: Record<string, string[]> = {};
    for (const { flag, pages } of chapters.value)
      if (flag) (entries[flag] ??= []).push(...pages.map(({ name }) => name));
    return entries;
  },
};
/** The entries that are there only under the new tax regime. ITR-7 has none. */
export const regScheduleList: Record<string, PagesByFlag> = {};

const CHOSEN = 'selected_schedule_ByUser';

function entriesOf(page: string) {
  const entry = `[selected_page="${CSS.escape(page)}"]`;
  const items = all(`.cussidebar li${entry}`);
  return items.length > 0 ? items : all(`.cussidebar li:has(${entry})`);
}

export function onLoadShowHideScheduleListInnerFunc(flag: string, page: string) {
  const ticked = isTicked(getFormData(flag));
  setShown(entriesOf(page), ticked);
  if (ticked) entriesOf(page).forEach(({ classList }) => classList.add(CHOSEN));
}

export function regOnLoadShowHideScheduleListInnerFunc(_flag: string, page: string) {
  if (state.formData.FilingStatus_NewTaxRegime === 'Y') return;
  setShown(entriesOf(page), false);
  entriesOf(page).forEach(({ classList }) => classList.remove(CHOSEN));
}

const eachEntry = guarded(
  undefined,
  (list: Record<string, PagesByFlag>, work: (flag: string, page: string) => void) => {
    for (const [flag, pages] of Object.entries(list[String(getFormData('itrType'))] ?? {}))
      for (const page of [pages].flat().filter(Boolean)) work(flag, page);
  },
);

export const regOnLoadShowHideScheduleList = () =>
  eachEntry(regScheduleList, regOnLoadShowHideScheduleListInnerFunc);

/** What a stored return may ask for once its side bar is set: it names one of these and nothing else. */
const afterwards: Record<string, () => void> = { regOnLoadShowHideScheduleList };

const TABS_AFTER = 1500;

/** Shows the side bar of a preview with the schedules of the return, and opens its tab strip a moment later. */
export function onLoadShowHideScheduleList() {
  eachEntry(scheduleList, onLoadShowHideScheduleListInnerFunc);
  setTimeout(() => {
    all('.previewnavtab').forEach(({ classList }) => classList.remove('grayOn'));
    all('.previewnavtab li').forEach((item) => item.setAttribute('aria-disabled', 'false'));
  }, TABS_AFTER);
  const name = String(getFormData('previewPagesOnLoadCallbackKelto20'));
  if (Object.hasOwn(afterwards, name)) guarded(undefined, afterwards[name])();
}
