import { Fragment } from 'preact';
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks';
import type { PageData } from '../../form/define';
import { unmask } from '../brenn-core/dialogs/busy';
import { pageScript } from '../brenn-core/form-data-service';
import { loadOnce } from '../brenn-core/platform/assets';
import { useFrozenWhilePressed } from '../brenn-core/platform/pressing';
import { navigate, remember, visit } from '../brenn-core/platform/router';
import { fullTitle, pageAfter } from '../brenn-core/return/contents';
import { loadOptions } from '../brenn-core/return/options';
import { openRow, state } from '../brenn-core/return/return-state';
import { inEverydayWords } from '../brenn-core/texts/everyday';
import { language, loadTexts, t } from '../brenn-core/texts/translate';
import { useWindowTitle } from '../brenn-core/texts/window-title';
import { getPagePath } from '../brenn-core/pages/page-path';
import { UnkeptRows } from './check/unkept-rows';
import { Elements } from './elements/elements';
import { Exit } from './exit';
import { LeftOut } from './left-out';
import { LongText } from './inputs/long-text';
import { NothingToEnter } from './nothing-to-enter';
import { SheetProvider } from './page/context';
import { controlOf } from './page/element-models';
import { isInField, saveByEnter } from './page/focus';
import { destinationOf, MISTAKES, unreadableOn } from './page/leave-page';
import { formAttributes } from './page/markup';
import { ReturnPage } from './page/return-page';
import { startPage } from './page/start-page';
import { ReviewExits, ReviewTabs } from './review';

export async function loadPage(id: string): Promise<PageData> {
  const page = await loadOnce<PageData>(`json/pages/${id}.json`);
  await Promise.all([
    ...[page.module, 'pages', 'messages'].map(loadTexts),
    loadOptions(),
    // The page also works without its script, so an error is ignored.
    pageScript(id).catch(() => {}),
  ]);
  return page;
}

/** A page of the return, drawn from its definition. The id is the path of the definition: `fy_ITR7/<module>/<page>`. */
export function ReturnPageView({ id }: { id: string }) {
  const [page, setPage] = useState<ReturnPage | 'missing'>();
  const [isLate, setLate] = useState(false);
  const [tries, setTries] = useState(0);
  // A layout effect, since other effects run only after the old page was painted again.
  useLayoutEffect(() => {
    let left = false;
    const late = setTimeout(() => setLate(true));
    loadPage(id)
      .then((definition) => {
        if (left) return;
        const { name, rowOf } = definition;
        // The browser's "forward" may open the page of a row without the row: the page with its table is shown instead.
        if (rowOf.length > 0 && !rowOf.includes(openRow()?.RT_EntityName ?? '')) {
          const there = destinationOf(visit(), name, 'cancel');
          navigate(getPagePath(there.page), true);
          remember(there);
        } else setPage(new ReturnPage(definition));
      })
      .catch((error) => {
        console.error(error);
        // The old page must not stay on view, since nothing that is typed there would be saved.
        if (left) return;
        unmask();
        setPage('missing');
        scrollTo(0, 0);
      })
      .finally(() => {
        clearTimeout(late);
        // If the user has moved on, another page is being loaded now.
        if (!left) setLate(false);
      });
    return () => void (left = true);
  }, [id, tries]);
  if (page === 'missing') return <MissingPage tryAgain={() => setTries(tries + 1)} />;
  // The key makes a new view for each page object, also when the user comes back to the same page.
  return page && <PageOnView key={page} page={page} isLeft={isLate && page.definition.id !== id} />;
}

const MissingPage = ({ tryAgain }: { tryAgain: () => void }) => (
  <div class="alert alert-warning" role="alert">
    <p>{t('This page could not be opened. Your answers are unharmed.')}</p>
    <button type="button" class="btn btn-primary" onClick={tryAgain}>
      {t('Try again')}
    </button>
  </div>
);

/**
 * Shows the number of errors on the page near the buttons, once the user has tried to go on. Beside the table of
 * contents it also says that the page can wait, unless text that can't be read holds the user there.
 */
function FaultCount({ page }: { page: ReturnPage }) {
  const before = useRef({ count: 0, canWait: false });
  const now = {
    count: page.submitted.value ? page.form.all.filter(({ valid }) => !valid).length : 0,
    canWait: page.definition.leave.some(({ event }) => event === 'next') && !unreadableOn(page),
  };
  // If this text vanished while a button is being pressed, the button would move away, so it stays until the button is
  // released.
  const { count, canWait } = useFrozenWhilePressed(
    page.answering.value ? before.current : (before.current = now),
  );
  return (
    <p class="page-faults" role="status">
      {count > 0 && t('Still to be filled in or corrected on this page: {count}', { count })}
      {count > 0 && canWait && (
        <span class="beside-contents">
          {t('You can also finish it later: choose another page in the contents.')}
        </span>
      )}
    </p>
  );
}

/** The field that had the focus when the user switched to another window. */
let stayedIn: EventTarget | null = null;
/** Hides blur and focus events that come only from switching windows: the user stays in the same field. */
const keepInField = (event: FocusEvent) => {
  const { type, target } = event;
  const isAway = type === 'blur' && target === document.activeElement;
  const isBack = type === 'focus' && target === stayedIn;
  if (isAway || isBack) event.stopPropagation();
  stayedIn = isAway ? target : null;
};
// The window gets its focus event before the field does. If a notice has taken the focus meanwhile, the next focus
// event of the field is a real one and must not be hidden.
addEventListener('focus', () => {
  if (stayedIn !== document.activeElement) stayedIn = null;
});

interface PageOnViewProps {
  page: ReturnPage;
  /**
   * Whether the next page is still loading. This page is then disabled, since nothing that is typed now would be saved.
   */
  isLeft: boolean;
}

function PageOnView({ page, isLeft }: PageOnViewProps) {
  const element = useRef<HTMLFormElement>(null);
  const { name, title, help, everydayWords, body, leave, rowOf, readOnly } = page.definition;
  const heading = fullTitle(name, title);
  useWindowTitle(heading);
  useEffect(() => {
    startPage(page, element.current!);
    // Most users go on to the next page, so it is loaded in advance.
    const next = pageAfter(name);
    if (next) void loadPage(getPagePath(next)).catch(() => {});
  }, [page]);
  /** Enter saves the page of a row; elsewhere it leads back to the list of mistakes if the user came from there. */
  const enter = (event: KeyboardEvent) => {
    if (rowOf.length > 0) saveByEnter(event, () => page.leaveBy('save', 'validated'), page.isMending.value);
    else if (page.isMending.value) saveByEnter(event, () => page.toMistakes(), true);
  };
  return (
    <SheetProvider value={page.sheet}>
      <form
        ref={element}
        class="return-page"
        inert={isLeft}
        {...formAttributes(name)}
        noValidate
        onSubmit={(e) => e.preventDefault()}
        onKeyDown={enter}
        onBlurCapture={keepInField}
        onFocusCapture={keepInField}
        onFocusOut={({ target, relatedTarget }) => {
          const [field, next] = [target, relatedTarget] as (Element | null)[];
          if (field !== document.activeElement)
            page.answering.value = isInField(field, next) ? controlOf(field) : undefined;
        }}
      >
        {readOnly && <ReviewTabs page={page} />}
        <header class="page-head">
          <div>
            <h1 tabIndex={-1}>{inEverydayWords(heading, everydayWords)}</h1>
            {help && (
              <p>
                <LongText text={help} />
              </p>
            )}
            {everydayWords && language.value === 'hi' && <p>{everydayWords}</p>}
          </div>
          {readOnly && <ReviewExits name={name} />}
        </header>
        <LeftOut />
        {!readOnly && name !== MISTAKES && <UnkeptRows />}
        {page.unshownFault.value && (
          <p id="unshown-fault" class="alert alert-warning" tabIndex={-1}>
            {t(page.unshownFault.value)}
          </p>
        )}
        <div class="page-body">
          <Elements elements={body} />
        </div>
        <footer class="page-exits">
          {leave.map((exit, i) => (
            <Fragment key={exit.event}>
              <Exit page={page} exit={exit} />
              {i === 0 && <NothingToEnter page={page} />}
            </Fragment>
          ))}
          {name !== MISTAKES && (
            <button
              type="button"
              class={`btn btn-outline-secondary btnErrorList ${state.formErrors.length > 0 ? '' : 'disp-none'}`}
              onClick={() => page.toMistakes()}
            >
              {t('Back to the mistakes')}
            </button>
          )}
          <FaultCount page={page} />
        </footer>
      </form>
    </SheetProvider>
  );
}
