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
  /** By the text of a condition, the page that follows when it holds. */
  conditions?: Record<string, NextPage>;
}

/** The page after an event: where that has conditions, the first that holds decides, and without one there is no page. */
export function pageAfter(event: PageEvent | undefined, holds: (condition: string) => boolean) {
  const { value, conditions } = event ?? {};
  const found = Object.entries(conditions ?? {}).find(([condition]) => holds(condition));
  return (conditions ? found?.[1].value : value)?.page;
}

/** Where a screen shows a page beside others. */
export type Place = Signal<string | undefined>;

/** A field of the return as conditions write it. */
const QUALIFIED_FIELD = /[a-z\d]\w+\.([a-z]\w+)/gi;

/** Which page follows which event, and the places of a screen that show pages beside each other. */
export class PageRoutes {
  metaData: Record<string, Record<string, PageEvent>> = {};

  /** What the last route looked up shows by itself: its page, and the one that a condition has chosen. */
  setOnloadPage = 'null';
  immidiateLoad: string | undefined;

  /** The page after an event; an empty text when there is none. */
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

  /** Here the last condition that holds decides; when none does, the page of an earlier route stays. */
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

  /** A condition with its fields by their bare names; those that the page lacks are added to it, empty. */
  removeEvents(condition: string, pageData: FormData) {
    return condition.replace(QUALIFIED_FIELD, (token, field: string) => {
      if (token === 'datamodel.eventId') return token;
      if (!(field in pageData)) pageData[field] = '';
      return field;
    });
  }

  /** Drops the answers to questions that are not shown any more. */
  removeNonExisting(pageData: FormData) {
    if (url.value === '/wizard_pages/wizard_summary_question') return;
    for (const key of Object.keys(pageData))
      if (
        !['Resident_status', 'Status'].includes(key) &&
        !document.querySelector(`[formcontrolname="${CSS.escape(key)}"]`)
      )
        forgetAnswer(pageData, key);
  }

  /** Drops the events whose first answer is empty. */
  removeObj(answers: Record<string, FormData>) {
    for (const [event, data] of Object.entries(answers))
      if (looselyEqual(Object.values(data)[0], '')) delete answers[event];
    return answers;
  }

  /** Keeps the answer of an event, also where an earlier event gave another to the same question. */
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
   * Each place shows a page by its name and is blank without one. The fifth takes turns with the sixth, so that one page can
   * go while the next one comes.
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
    // Scripts read there what is shown.
    for (const [name, place] of Object.entries<Place>(this.places))
      Object.defineProperty(this, name, { get: () => place.value, set: (page) => show(place, page) });
  }

  /** Which of the two gets the next page, for scripts. */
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

  /** Shows a page in the place of that name, and says whether there is such a place. */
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

/** The page that is there already begins anew, too. */
function show(place: Place, page: string) {
  place.value = '';
  place.value = page;
}

/** Drops an answer of the questionnaire with the texts that were shown for it. */
export function forgetAnswer(pageData: FormData, key: string) {
  delete pageData[key];
  delete state.formData[`WP_questions_disp_${key}`];
  delete state.formData[`WP_questions_${key}`];
}
