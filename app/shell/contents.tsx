import { signal } from '@preact/signals';
import { useEffect, useRef } from 'preact/hooks';
import { Icon } from '../brenn-core/dialogs/icons';
import { url } from '../brenn-core/platform/router';
import { isConfirmed } from '../brenn-core/return/confirmed-pages';
import { reviews, shownChapters, type Chapter } from '../brenn-core/return/contents';
import { t } from '../brenn-core/texts/translate';
import { getPagePath } from '../brenn-core/pages/page-path';
import { leaveFor } from './leave';

/** Whether the table of contents is open on a narrow window, where it covers the page. */
export const contentsOpen = signal(false);

/** The table of contents of the open return, with the current page and a mark at confirmed pages. */
export function Contents() {
  const shown = shownChapters.value;
  const headings = shown.map(headingOf);
  const paths = shown.flatMap(({ pages }) => pages.map(({ name }) => getPagePath(name)));
  const here = url.value.slice(1);
  const review = reviews().find(({ name }) => getPagePath(name) === here);
  const path = review ? getPagePath(review.of) : here;
  // While a row is edited on its own page, the page from which it was opened stays marked.
  const current = useRef('');
  if (paths.includes(path)) current.current = path;
  const list = useRef<HTMLElement>(null);
  useEffect(() => {
    list.current!.querySelector('[aria-current]')?.scrollIntoView({ block: 'nearest' });
  }, [current.current]);
  useEffect(() => {
    if (!contentsOpen.value) return;
    const ended = new AbortController();
    const close = () => void (contentsOpen.value = false);
    const isOutside = (target: EventTarget | null) =>
      !(target as Element).closest('#contents, .contents-toggle');
    const leave = ({ target }: Event) => isOutside(target) && close();
    const toggle = document.activeElement as HTMLElement | null;
    list.current!.querySelector<HTMLElement>('[aria-current]')?.focus();
    addEventListener(
      'keydown',
      ({ key }) => {
        if (key !== 'Escape') return;
        close();
        toggle?.focus();
      },
      ended,
    );
    addEventListener('pointerdown', leave, ended);
    addEventListener('focusin', leave, ended);
    return () => ended.abort();
  }, [contentsOpen.value]);

  return (
    <nav
      ref={list}
      id="contents"
      class={`cussidebar ${contentsOpen.value ? 'open' : ''}`}
      aria-label={t('Contents of the return')}
    >
      {shown.map(({ code, flag, pages }, i) => (
        <section key={pages[0].name}>
          {headings[i] && headings[i] !== headings[i - 1] && <h2>{t(headings[i])}</h2>}
          <ul>
            {pages.map(({ name, title }) => {
              const path = getPagePath(name);
              return (
                <li key={name} {...{ selected_page: name }} class={flag && 'selected_schedule_ByUser'}>
                  <a
                    href={`/${path}`}
                    aria-current={path === current.current ? 'page' : undefined}
                    onClick={(event) => open(event, path)}
                  >
                    <span>{t(title)}</span>
                    {code && <Code code={t(code)} />}
                    {isConfirmed(name) && (
                      <span class="page-done" title={t('Done')}>
                        <Icon name="check" />
                        <span class="visually-hidden">{t('Done')}</span>
                      </span>
                    )}
                  </a>
                </li>
              );
            })}
          </ul>
        </section>
      ))}
    </nav>
  );
}

/** The heading above a chapter. A chapter with a single page has no heading, unless it is grouped with similar ones. */
const headingOf = ({ under, title, pages }: Chapter) => under ?? (pages.length > 1 ? title : undefined);

/** The letters of a schedule, as "VC" for "Schedule VC"; the word before them is for screen readers only. */
function Code({ code }: { code: string }) {
  const letters = code.indexOf(' ') + 1;
  return (
    <span class="chapter-code">
      <span class="visually-hidden">{code.slice(0, letters)}</span>
      {code.slice(letters).replaceAll('"', '')}
    </span>
  );
}

function open(event: MouseEvent, path: string) {
  event.preventDefault();
  contentsOpen.value = false;
  // A click on the current page must not reload it: a row may be open there.
  if (url.value !== `/${path}`) leaveFor(path);
}
