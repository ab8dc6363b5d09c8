import { signal } from '@preact/signals';
import { getPagePath } from '../behaviour/routes';
import { jVersion } from '../brenn-core/environment';
import { opened, state } from '../brenn-core/return-state';
import { url } from '../brenn-core/router';
import { loadTexts, t } from '../brenn-core/translate';
import { leaveFor } from './leave';

interface Chapter {
  title: string;
  /** The tick box of the schedule selection that puts the chapter into the return; always there without one. */
  flag?: string;
  pages: { name: string; title: string }[];
}

const chapters = signal<Chapter[]>([]);

/** On a narrow window the list lies over the page, and only when asked for. */
export const contentsOpen = signal(false);

export async function loadContents() {
  void loadTexts('contents');
  const reply = await fetch(`/assets/json/contents.json?v=${jVersion}`);
  chapters.value = await reply.json();
}

const isTicked = (value: unknown) => value === true || value === 1 || value === '1';

/** The chapters and pages of the open return. */
export function Contents() {
  void opened.value;
  const current = url.value.slice(1);
  const shown = chapters.value.filter(({ flag }) => !flag || isTicked(state.formData[flag]));
  return (
    <nav
      id="contents"
      class={`cussidebar ${contentsOpen.value ? 'open' : ''}`}
      aria-label={t('Contents of the return')}
    >
      {shown.map(({ title, flag, pages }) => (
        <section key={title}>
          <h2>{t(title)}</h2>
          <ul>
            {pages.map(({ name, title }) => {
              const path = getPagePath(name);
              return (
                <li key={name} {...{ selected_page: name }} class={flag && 'selected_schedule_ByUser'}>
                  <a
                    href={`/${path}`}
                    aria-current={path === current ? 'page' : undefined}
                    onClick={(event) => open(event, path)}
                  >
                    {t(title)}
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

function open(event: MouseEvent, path: string) {
  event.preventDefault();
  contentsOpen.value = false;
  leaveFor(path);
}
