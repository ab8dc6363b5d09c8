import type { Signal } from '@preact/signals';
import type { FormData, Row } from '../../engine/context';
import { guarded } from '../../engine/members';
import { looselyEqual } from '../../engine/numbers';
import { ruleState } from '../../engine/rules/state';
import type { FormDataService } from './form-data-service';
import { saveDraft } from './gateway/drafts';
import { navigate, url } from './platform/router';
import type { Group } from './return/form';
import { state, workingCopy } from './return/return-state';
import { holdWhatCounts } from './return/schedules';
import {
  markAsTouchedArrayControl,
  markFormGroupTouched,
  markFormGroupTouchedForm,
  markFormGroupUnTouched,
} from './return/touching';
import { pageIsLeft } from './ways/moments';
import { onView } from './ways/on-view';
import { callACallbackFunction } from './ways/page-hooks';
import { getPagePath, paths } from './ways/page-path';

/** The page or screen whose way out this is. */
interface Owner {
  /** The working copy as it is saved; rows that are open count once the page is confirmed. */
  savedCopy?(isConfirmed: boolean): FormData;
  /** The page that it shows inside itself. */
  content?: Signal<string>;
}

/** The way out of every page: check it, save it into the open return, show the next. */
export class UtilService {
  /** The assessment year as page paths write it: the second of its two. */
  itrAssessmentYear = '';

  readonly markFormGroupTouchedForm = markFormGroupTouchedForm;
  readonly markFormGroupTouched = markFormGroupTouched;
  readonly markAsTouchedArrayControl = markAsTouchedArrayControl;
  readonly markFormGroupUnTouched = markFormGroupUnTouched;

  constructor(
    private readonly formDataService: FormDataService,
    private readonly owner: Owner = {},
  ) {}

  /** Leaves a page for another. What is not saved is gone; a page that is to be valid and is not stays. */
  utillNavigate(form: Group, path: string, isValidate: boolean, saveData: boolean) {
    if (!this.pass(form, isValidate, saveData)) return false;
    state.localFormData = {};
    navigate(path);
    return true;
  }

  /**
   * Leaves a page for the one that the routing data name for an event, with a form that no page keeps in step with the
   * working copy. Unless it was checked, the working copy stays.
   */
  executeRouteEvent(
    form: Group,
    page: string,
    event: string,
    validate: boolean,
    save: boolean,
    target: string,
    userEvent?: Event,
  ) {
    if (!this.pass(form, validate, save, form.value)) return;
    if (validate) state.localFormData = {};
    const { name = '', value } = (userEvent?.target ?? {}) as Partial<HTMLInputElement>;
    this.navigate(page, event, target, name ? { [name]: value } : {});
  }

  /** Saves a page on its way out, unless it is to be valid and is not. */
  private pass(form: Group, validate: boolean, save: boolean, answers?: FormData) {
    pageIsLeft.announce();
    if (validate) {
      this.markFormGroupTouchedForm(form);
      if (!form.valid) return false;
    }
    if (validate || save) this.savePage(answers, validate);
    // A draft stored meanwhile may hold what the user has just dropped.
    else void saveDraft();
    return true;
  }

  /** Puts the answers and, over them, the working copy into the return, and the return into its draft. */
  savePage(answers: FormData = {}, isConfirmed = false) {
    const saved = this.savedCopy(isConfirmed);
    this.formDataService.saveFormData({ ...answers, ...saved });
    this.setSelectBoxData();
    holdWhatCounts(saved);
    void saveDraft();
  }

  /** The return as it would be if the page were saved now; the live one stays as it is. */
  withPage = (): FormData => {
    const saved = this.savedCopy(false);
    const formData = { ...state.formData, ...saved };
    holdWhatCounts(saved, formData);
    return formData;
  };

  private savedCopy(isConfirmed: boolean): FormData {
    return this.owner.savedCopy?.(isConfirmed) ?? workingCopy();
  }

  /** Keeps the texts shown for coded answers in step with the codes. */
  setSelectBoxData() {
    const { jsonMapper, dataStore } = ruleState;
    for (const data of [state.formData, state.localFormData])
      jsonMapper.setDataStoreValues(data, dataStore, String(state.formData.itrType));
  }

  /** Shows the page that the routing data name for an event, unless they name none. */
  navigate(page: string, event: string, target: string, answer: FormData = {}) {
    Object.assign(state.pageData, answer);
    this.formDataService.removeNonExisting(state.pageData);
    const next = this.formDataService.readMetaDataByEvent(page, event);
    if (next) this.setSection(target, next);
  }

  /** Shows a page in a place of the screen, else as its main content. */
  setSection(section: string, page: string) {
    const { content } = this.owner;
    if (content) content.value = '';
    if (this.formDataService.placeIn(section, page)) return;
    if (content) content.value = page;
    else navigate(this.getNavigatepath(page));
  }

  /** The route of a page that is given by its name, or by a path of another assessment year. */
  getNavigatepath(path: string): string {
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

  /** Runs what the page asks for before it is left. */
  readonly beforeNavigate = guarded(undefined, (event?: Event) => {
    if (!event) return;
    const element = [event.target, event.currentTarget]
      .filter((target) => target instanceof Element)
      .find((target) => target.hasAttribute('zdu_routingstatus') || target === event.currentTarget);
    callACallbackFunction(element?.getAttribute('before_navigate'));
  });

  /** Copies the values of the marked elements on view into the return. */
  setToFormData(values: FormData) {
    for (const element of document.querySelectorAll<HTMLElement>('.settoformdata[entityname][name]')) {
      const key = `${element.getAttribute('entityname')}_${element.getAttribute('name')}`;
      if (element.checkVisibility()) state.formData[key] = values[key];
    }
  }

  /** Frees a row's working copy of what was not changed; what the form lacks comes from the page's data. */
  removeDuplicatesFomLocalFormData(workingCopy: FormData, editData: Row, form: Group, data: FormData) {
    for (const [key, value] of Object.entries(editData)) {
      if (Array.isArray(value) || !looselyEqual(value, workingCopy[key])) continue;
      if (!(key in form.value) && key in data) workingCopy[key] = data[key];
      else delete workingCopy[key];
    }
    return workingCopy;
  }

  /** The single values that the source lacks. */
  spliceRTData(values: FormData, source = state.localFormData): FormData {
    return Object.fromEntries(
      Object.entries(values).filter(
        ([key, value]) => !Array.isArray(value) && value !== '' && !(key in source),
      ),
    );
  }
}

/**
 * The page on view goes off the screen, and its form with it. By its own door it was saved as the user chose; the
 * browser's "back" saves it as it stands.
 */
export function releasePage(next: string, byHistory: boolean) {
  if (next === url.value) return;
  const hook = onView.markFormGroupUnTouched;
  if (!hook?.currentForm) {
    // The next page had not come yet: what it was to open or to show is nothing for another.
    Object.assign(state, { localFormData: {}, validateAllFields: false });
    return;
  }
  if (byHistory) {
    // The field in which the user stands is left with its page.
    (document.activeElement as HTMLElement | null)?.blur();
    hook.component.utilService.savePage();
    state.localFormData = {};
  }
  hook.currentForm = undefined;
}
