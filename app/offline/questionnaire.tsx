import { signal } from '@preact/signals';
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks';
import { callReplaceable } from '../../engine/members';
import { gateway } from '../brenn-core/gateway/state';
import { computeNewReturn } from '../brenn-core/open-return';
import { environment } from '../brenn-core/platform/environment';
import { navigate, url } from '../brenn-core/platform/router';
import { whileHere } from '../brenn-core/platform/while-here';
import type { Control } from '../brenn-core/return/form';
import { startReturn, state } from '../brenn-core/return/return-state';
import { formDataService } from '../brenn-core/services';
import { t } from '../brenn-core/texts/translate';
import { paths } from '../brenn-core/pages/page-path';
import { forgetAnswer, type Place } from '../brenn-core/pages/page-routes';
import { Elements } from '../return-page/elements/elements';
import { SheetProvider } from '../return-page/page/context';
import { registerPage } from '../return-page/page/page-on-view';
import { ReturnPage } from '../return-page/page/return-page';
import { startScripts } from '../return-page/page/start-page';
import { loadPage } from '../return-page/view';
import { Screen } from '../shell/screen';

const ROUTE = '/wizard_pages/';
const MAIN = 'wizard_main_page';
const SUMMARY = 'wizard_summary_question';

/** The sections of the main page from top to bottom. Scripts know each one by the id of its container. */
const sections = formDataService.places;
const containers = ['205491', '205492', '20743', '20525', '20549', '20573'];
type Section = keyof typeof sections;

/** A page with one question, or with the result of the questions. */
class QuestionPage extends ReturnPage {
  /** The name of the page that is shown below this one. */
  readonly content = signal('');
}

/** The page in a section. If the same page is opened there again, it is rendered anew. */
function useFresh(place: Place) {
  const [shown, show] = useState<{ name?: string; round: number }>({ round: 0 });
  useLayoutEffect(
    () => place.subscribe((name) => show(({ round }) => ({ name, round: round + 1 }))),
    [place],
  );
  return shown;
}

function Outlet({ place, section }: { place: Place; section: Section }) {
  const { name, round } = useFresh(place);
  return name ? <PlacedPage key={round} name={name} section={section} /> : null;
}

function PlacedPage({ name, section }: { name: string; section: Section }) {
  const [page, setPage] = useState<QuestionPage>();
  useLayoutEffect(() => {
    let left = false;
    void loadPage(`preliminary_wizard/wizard_pages/${name}`).then((definition) => {
      if (left) return;
      // If the question was shown before, its former answer is removed.
      delete state.formData[name.toUpperCase()];
      setPage(new QuestionPage(definition));
    });
    return () => void (left = true);
  }, []);
  return page ? <PageInPlace page={page} section={section} /> : null;
}

function PageInPlace({ page, section }: { page: QuestionPage; section: Section }) {
  const element = useRef<HTMLElement>(null);
  const { name, title, body, answers, leave } = page.definition;
  useEffect(() => {
    startScripts(page, element.current!);
    element.current!.scrollIntoView({ block: 'nearest' });
  }, []);
  /**
   * An answer is removed with its question, but not when the user leaves the whole page: the summary shows the last
   * answers.
   */
  useEffect(
    () => () => void (url.value === ROUTE + MAIN && forgetAnswer(state.pageData, name.toUpperCase())),
    [],
  );

  function take(event: MouseEvent) {
    const button = event.target as HTMLInputElement;
    const given = answers?.[button.value];
    // Tables above the question have radio buttons of their own, which are ignored here.
    if (!given || button.type !== 'radio') return;
    const key = name.toUpperCase();
    // A click on the answer that is already chosen would remove it. Here it only opens the next page once more.
    if ((page.form.controls[key] as Control).value === button.value) event.stopPropagation();
    page.tables.forEach((table) => table.dropUnanswered());
    // The pages that followed from the previous answer are removed.
    const places = Object.keys(sections) as Section[];
    if (page.form.valid)
      for (const later of places.slice(places.indexOf(section) + 1)) formDataService.clearSection(later);
    // Opens the page that follows from the answer or, if there is an error on this page, shows the error.
    callReplaceable(page, 'executeRouteEvent', name, given.event, true, false, given.place, event);
    if (!page.form.valid) return;
    state.formData[key] = button.value;
    state.formData[`WP_questions_${key}`] = button.value;
    state.formData[`WP_questions_disp_${key}`] = button.labels?.[0].textContent;
  }
  /** Several pages are shown at once. Rules and scripts work on the one that was used last. */
  const use = () => registerPage(page);

  return (
    <SheetProvider value={page.sheet}>
      <section
        ref={element}
        class="card inquiry"
        onFocusCapture={use}
        onPointerDownCapture={use}
        onClickCapture={take}
      >
        {!answers && <h2 class="card-header">{t(title)}</h2>}
        <div class="card-body fields">
          <Elements elements={body} />
          {name === SUMMARY && <Answers />}
        </div>
        {!answers && (
          <div class="screen-exits card-body">
            {leave.map(({ event, text }) => (
              <button
                key={event}
                type="button"
                class="btn btn-outline-primary"
                onClick={() => navigate(ROUTE + formDataService.readMetaDataByEvent(name, event))}
              >
                {t(text)}
              </button>
            ))}
          </div>
        )}
      </section>
      <Outlet place={page.content} section={section} />
    </SheetProvider>
  );
}

function Answers() {
  const [given, setGiven] = useState<{ question: string; answer: string }[]>([]);
  useEffect(() => {
    const found = Object.entries(state.formData).flatMap(([key, answer]) => {
      const number = /^WP_questions_disp_PRE(\d+)$/.exec(key)?.[1];
      return number ? [{ number, answer: String(answer) }] : [];
    });
    const read = found.map(async ({ number, answer }) => ({
      question: (await loadPage(`preliminary_wizard/wizard_pages/Pre${number}`)).title,
      answer,
    }));
    void Promise.all(read).then(setGiven);
  }, []);
  return (
    <dl class="summary">
      {given.map(({ question, answer }) => (
        <div key={question}>
          <dt>{t(question)}</dt>
          <dd>{answer}</dd>
        </div>
      ))}
    </dl>
  );
}

/** The form data of the questionnaire, which are not a return and are never stored. */
let own: object | undefined;

async function begin() {
  if (own === state.formData) return;
  gateway.isAutoSave = false;
  // The questionnaire uses a table of the return that accepts rows only if `HeldUnlistedEqShrPrYrFlg` is Y.
  const answers = { ITR_Form_Ass_Year: environment.assessmentYear, HeldUnlistedEqShrPrYrFlg: 'Y' };
  startReturn((await whileHere(computeNewReturn('itr7', answers))) ?? {});
  own = state.formData;
}

function end() {
  if (url.value.startsWith(ROUTE)) return;
  if (own === state.formData) startReturn();
  own = undefined;
  gateway.isAutoSave = true;
}

/** Leads an individual to the right form, one question at a time. */
export function QuestionnaireComponent() {
  const name = url.value.slice(ROUTE.length);
  const [main, setMain] = useState<ReturnPage>();
  const element = useRef<HTMLDivElement>(null);
  const { title = '', help } = main?.definition ?? {};
  useEffect(() => {
    const definition = loadPage(`preliminary_wizard/wizard_pages/${MAIN}`);
    void whileHere(Promise.all([definition, begin()])).then(([definition]) => {
      Object.keys(sections).forEach((section) => formDataService.clearSection(section));
      setMain(new ReturnPage(definition));
    });
    return end;
  }, []);
  // The first question opens only now, because scripts start for the page on view, which the question becomes.
  useEffect(() => {
    if (!main) return;
    startScripts(main, element.current!);
    const first = name === MAIN ? formDataService.readMetaDataByEvent(MAIN, 'onload') : name;
    formDataService.setSectionOne(first);
  }, [main]);
  return (
    <Screen label={name} title={title} help={name === MAIN ? help : undefined} className="narrow">
      {main && (
        <div ref={element}>
          {(Object.keys(sections) as Section[]).map((section, i) => (
            <div key={section} {...{ myid: `${MAIN}_${containers[i]}` }}>
              <Outlet place={sections[section]} section={section} />
            </div>
          ))}
        </div>
      )}
    </Screen>
  );
}

export const isQuestionRoute = (route: string) =>
  route.startsWith(ROUTE) && Object.values(paths.pagesPathInfo).includes(route.slice(1));
