import { signal, type Signal } from '@preact/signals';
import type { FormData } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { looselyEqual } from '../../../engine/numbers';
import { url } from '../platform/router';
import { evaluate } from '../return/evaluate';
import { state } from '../return/return-state';

interface NextPage {
  value: { page: string };
}
interface PageEvent extends Partial<NextPage> {
  /** The next page for each condition. The conditions are expressions in the form of text. */
  conditions?: Record<string, NextPage>;
}

/**
 * The page that follows an event. If the event has conditions, the first that holds decides; if none holds, there is no
 * next page.
 */
export function pageAfter(event: PageEvent | undefined, holds: (condition: string) => boolean) {
  const { value, conditions } = event ?? {};
  const found = Object.entries(conditions ?? {}).find(([condition]) => holds(condition));
  return (conditions ? found?.[1].value : value)?.page;
}

/** A part of a screen that shows a page next to others. */
export type Place = Signal<string | undefined>;

/** How conditions refer to a field of the return: `entity.field`. */
const QUALIFIED_FIELD = /[a-z\d]\w+\.([a-z]\w+)/gi;

/** Finds the page that follows an event, and holds the parts of a screen that show pages next to each other. */
export class PageRoutes {
  metaData: Record<string, Record<string, PageEvent>> = {};

  /** The pages to show for the route that was loaded last: its fixed page, and the one chosen by conditions. */
  setOnloadPage = 'null';
  immidiateLoad: string | undefined;

  /** The page after an event; an empty text if there is none. */
  readMetaDataByEvent(page: string, event: string): string {
    state.datamodel.eventId = event;
    return pageAfter(this.metaData[page]?.[event], (condition) => this.holds(condition)) ?? '';
  }

  checkLoadEvent(route: string) {
    const onload = this.metaData[route]?.onload;
    this.setOnloadPage = onload?.value?.page ?? 'null';
    if (onload) this.conditionalOnLoad(route);
    return route;
  }

  /**
   * Finds the page to show when a route is loaded: that of the last condition that holds. If none holds, the page of
   * the previous route is kept.
   */
  conditionalOnLoad(route: string) {
    state.datamodel.eventId = 'onload';
    for (const [condition, { value }] of Object.entries(this.metaData[route].onload.conditions ?? {}))
      if (this.holds(condition)) this.immidiateLoad = value.page;
  }

  private readonly holds = guarded(false, (condition: string) => {
    const { pageData, datamodel } = state;
    const expression = this.removeEvents(condition, pageData);
    console.log(`$$$$$ expr=${expression}`);
    pageData.datamodel = datamodel;
    return looselyEqual(evaluate(expression, pageData), true);
  });

  /**
   * Replaces `entity.field` in a condition by the plain field name. Fields that are missing in the page data are added
   * with an empty value.
   */
  removeEvents(condition: string, pageData: FormData) {
    return condition.replace(QUALIFIED_FIELD, (token, field: string) => {
      if (token === 'datamodel.eventId') return token;
      if (!(field in pageData)) pageData[field] = '';
      return field;
    });
  }

  /** Deletes the answers to questions that are no longer shown. */
  removeNonExisting(pageData: FormData) {
    if (url.value === '/wizard_pages/wizard_summary_question') return;
    for (const key of Object.keys(pageData))
      if (
        !['Resident_status', 'Status'].includes(key) &&
        !document.querySelector(`[formcontrolname="${CSS.escape(key)}"]`)
      )
        forgetAnswer(pageData, key);
  }

  /** Deletes the events whose first answer is empty. */
  removeObj(answers: Record<string, FormData>) {
    for (const [event, data] of Object.entries(answers))
      if (looselyEqual(Object.values(data)[0], '')) delete answers[event];
    return answers;
  }

  /** Stores the answer given at an event, and updates earlier events that hold an answer to the same question. */
  replacePageData(answers: Record<string, FormData> = {}, data?: FormData, event?: string) {
    if (!data || !event) return answers;
    const [field] = Object.keys(data);
    for (const earlier of Object.values(answers)) if (earlier[field]) earlier[field] = data[field];
    answers[event] = data;
    console.log(JSON.stringify(answers));
    return answers;
  }

  /** The value of the last key that ends with the name of the field. */
  _getformData(field: string): unknown {
    const key = Object.keys(state.formData).findLast((name) => name.endsWith(`_${field}`));
    return key === undefined ? null : state.formData[key];
  }

  /**
   * The name of the page shown in each place; empty if there is none. The fifth and sixth place alternate, so that the
   * old page can disappear while the new one is loaded.
   */
  readonly places = {
    secZero: signal(''),
    secOne: signal(''),
    secTwo: signal(''),
    secThree: signal(''),
    secFive: signal<string | undefined>(undefined),
    secSix: signal<string | undefined>(undefined),
  };
  loadSec = true;

  constructor() {
    // Scripts read and write the shown pages as properties of this object.
    for (const [name, place] of Object.entries<Place>(this.places))
      Object.defineProperty(this, name, { get: () => place.value, set: (page) => show(place, page) });
  }

  /** For scripts: whether the sixth place is in use, so that the next page is shown in the fifth. */
  get secSixFlg() {
    return this.loadSec;
  }
  get secFiveFlg() {
    return !this.loadSec;
  }

  readonly setSectionZero = (page: string) => show(this.places.secZero, page);
  readonly setSectionOne = (page: string) => show(this.places.secOne, page);
  readonly setSectionTwo = (page: string) => show(this.places.secTwo, page);
  readonly setSectionThree = (page: string) => show(this.places.secThree, page);
  readonly setSectionFive = (page: string) => {
    this.places.secFive.value = this.loadSec ? page : '';
    this.places.secSix.value = this.loadSec ? '' : page;
    this.loadSec = !this.loadSec;
  };

  /** Shows a page in the named place. Returns false if there is no such place. */
  placeIn(section: string, page: string): boolean {
    const places: Record<string, (page: string) => void> = {
      secZero: this.setSectionZero,
      secOne: this.setSectionOne,
      secTwo: this.setSectionTwo,
      secThree: this.setSectionThree,
      secFive: this.setSectionFive,
    };
    places[section]?.(page);
    return section in places;
  }

  clearSection(section: string) {
    this.placeIn(section, '');
  }
}

/** Empties the place first, so that a page that is already shown starts again. */
function show(place: Place, page: string) {
  place.value = '';
  place.value = page;
}

/** Deletes an answer of the questionnaire and the texts that were shown for it. */
export function forgetAnswer(pageData: FormData, key: string) {
  delete pageData[key];
  delete state.formData[`WP_questions_disp_${key}`];
  delete state.formData[`WP_questions_${key}`];
}
