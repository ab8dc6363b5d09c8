import type { Signal } from '@preact/signals';
import type { FormData, Row } from '../../../engine/context';
import { guarded, callReplaceable } from '../../../engine/members';
import { looselyEqual } from '../../../engine/numbers';
import { ruleState } from '../../../engine/rules/state';
import type { FormDataService } from '../../brenn-core/form-data-service';
import { saveDraft } from '../../brenn-core/gateway/drafts';
import { navigate } from '../../brenn-core/platform/router';
import type { Group } from '../../brenn-core/return/form';
import { state } from '../../brenn-core/return/return-state';
import { reconcileReturn } from '../../brenn-core/return/schedules';
import {
  markAsTouchedArrayControl,
  markFormGroupTouched,
  markFormGroupTouchedForm,
  markFormGroupUnTouched,
} from '../../brenn-core/return/touching';
import { pageIsLeft, pageIsSaved } from '../../brenn-core/pages/page-events';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { getPagePath, paths } from '../../brenn-core/pages/page-path';
import type { ReturnPage } from './return-page';

/** The page that this service saves and leaves. `content` is the name of a page that is shown inside it. */
type Owner = Pick<ReturnPage, 'leave' | 'savedCopy' | 'asSaved'> & { content?: Signal<string> };

/** The arguments of `executeRouteEvent`; `target` is the section of the screen that shows the next page. */
export type RouteEvent = [
  page: string,
  event: string,
  validate: boolean,
  save: boolean,
  target: string,
  userEvent?: Event,
];

/** Validates and saves a page and shows the next one, for the program and for scripts. */
export class UtilService {
  /** The second calendar year of the assessment year, as in page paths. */
  itrAssessmentYear = '';

  readonly markFormGroupTouched = markFormGroupTouched;
  readonly markAsTouchedArrayControl = markAsTouchedArrayControl;
  readonly markFormGroupUnTouched = markFormGroupUnTouched;

  constructor(
    private readonly formDataService: FormDataService,
    private readonly owner: Owner,
  ) {}

  markFormGroupTouchedForm(form: Group) {
    markFormGroupTouchedForm(form);
  }

  /** Leaves a page for another. The further arguments are only for scripts that replace this method. */
  utillNavigate(form: Group, path: string, isValidate: boolean, saveData: boolean, ..._told: unknown[]) {
    return this.owner.leave(path, isValidate ? 'validated' : saveData ? 'saved' : 'unsaved', form);
  }

  /**
   * Leaves a page for the next one, which the routing data assign to the event. The answers are read from the given
   * form, which may differ from the working copy. The working copy is cleared only if the form was validated.
   */
  executeRouteEvent(form: Group, ...[page, event, validate, save, target, userEvent]: RouteEvent) {
    pageIsLeft.announce();
    if (validate) {
      callReplaceable(this, 'markFormGroupTouchedForm', form);
      if (!form.valid) return;
    }
    if (validate || save) callReplaceable(this, 'savePage', form.value, validate);
    // An autosave may have stored what the user has just discarded, so the draft is saved again without it.
    else void saveDraft();
    if (validate) state.localFormData = {};
    const { name = '', value } = (userEvent?.target ?? {}) as Partial<HTMLInputElement>;
    callReplaceable(this, 'navigate', page, event, target, name ? { [name]: value } : {}, userEvent);
  }

  /** Writes the given answers and then the working copy into the return, and saves the draft. */
  savePage(answers: FormData = {}, isConfirmed = false) {
    const copy = this.owner.savedCopy(isConfirmed);
    callReplaceable(this.formDataService, 'saveFormData', { ...answers, ...copy });
    Object.assign(state.formData, copy);
    callReplaceable(this, 'setSelectBoxData');
    const before = { ...state.localFormData };
    pageIsSaved.announce();
    // The texts of chosen radio buttons have just been written into the working copy. They are saved, too.
    for (const [key, value] of Object.entries(state.localFormData))
      if (typeof value === 'string' && value !== before[key]) copy[key] = value;
    // Written again, in case a script has overwritten typed answers. The texts of option codes are left out, as they
    // were updated just now.
    const shown = new Set(ruleState.dataStore.flatMap((entry) => entry?.displayFieldKey));
    for (const key of Object.keys(copy)) if (!shown.has(key)) state.formData[key] = copy[key];
    reconcileReturn(copy);
    void saveDraft();
  }

  /** The return as it would be if the page were saved now; the open return does not change. */
  readonly withPage = () => this.owner.asSaved();

  /** Updates the texts that the return stores with option codes. */
  setSelectBoxData() {
    const { jsonMapper, dataStore } = ruleState;
    const fill = guarded(undefined, (data: FormData) =>
      jsonMapper.setDataStoreValues(data, dataStore, String(state.formData.itrType)),
    );
    [state.formData, state.localFormData].forEach(fill);
  }

  /** Shows the next page for an event, if there is one in the routing data. Only scripts need the user's event. */
  navigate(page: string, event: string, target: string, answer: FormData = {}, _userEvent?: Event) {
    Object.assign(state.pageData, answer);
    this.formDataService.removeNonExisting(state.pageData);
    const next = this.formDataService.readMetaDataByEvent(page, event);
    if (next) this.setSection(target, next);
  }

  /** Shows a page in the given section of the screen, or as its main content if there is no such section. */
  setSection(section: string, page: string) {
    const { content } = this.owner;
    if (content) content.value = '';
    if (this.formDataService.placeIn(section, page)) return;
    if (content) content.value = page;
    else navigate(this.getNavigatepath(page));
  }

  /** The route of a page, given by its name or by a path that may be of another assessment year. */
  getNavigatepath(path: string): string {
    return guarded(path, () => this.routeOf(path), 'Error in getNavigatepath :: ')();
  }

  private routeOf(path: string): string {
    if (!path) return path;
    const segments = path.replace('/', '').split('/');
    if (segments.length === 3 && !paths.isOfflineUtility) {
      const year = state.formData[`Form_${String(state.formData.itrType).toUpperCase()}_AssessmentYear`];
      const [, second] = String(year ?? '').split('-');
      if (second) this.itrAssessmentYear = `20${second}`;
      if (!this.itrAssessmentYear || segments[1].endsWith(`_${this.itrAssessmentYear}`)) return path;
    } else if (segments.length !== 1) return path;
    const page = segments.at(-1)!;
    const found = getPagePath(page);
    if (found !== page) return `/${found}`;
    return segments.length === 3 ? page : path;
  }

  /** Runs the `before_navigate` callback of the clicked element, before the page is left. */
  readonly beforeNavigate = guarded(undefined, (event?: Event) => {
    if (!event) return;
    const element = [event.target, event.currentTarget]
      .filter((target) => target instanceof Element)
      .find((target) => target.hasAttribute('zdu_routingstatus') || target === event.currentTarget);
    callACallbackFunction(element?.getAttribute('before_navigate'));
  });

  /** Copies the values of all visible elements with the class `settoformdata` into the return. */
  setToFormData(values: FormData) {
    for (const element of document.querySelectorAll<HTMLElement>('.settoformdata[entityname][name]')) {
      const key = `${element.getAttribute('entityname')}_${element.getAttribute('name')}`;
      if (element.checkVisibility()) state.formData[key] = values[key];
    }
  }

  /**
   * Removes unchanged values from a row's working copy. If an unchanged value has no control, the value in the data of
   * the page is used instead.
   */
  removeDuplicatesFomLocalFormData(workingCopy: FormData, editData: Row, form: Group, data: FormData) {
    for (const [key, value] of Object.entries(editData)) {
      if (Array.isArray(value) || !looselyEqual(value, workingCopy[key])) continue;
      if (!(key in form.value) && key in data) workingCopy[key] = data[key];
      else delete workingCopy[key];
    }
    return workingCopy;
  }

  /** The values that are not in `source`, without lists and empty texts. */
  spliceRTData(values: FormData, source = state.localFormData): FormData {
    return Object.fromEntries(
      Object.entries(values).filter(
        ([key, value]) => !Array.isArray(value) && value !== '' && !(key in source),
      ),
    );
  }
}
