/*
 * Renders the controls around a review: two buttons that hand its name to the document functions,
 * and a strip of tabs that leads to the other reviews. The tabs take the current review from the
 * page they are given and leave the navigation to that page.
 */
import { useEffect, useRef } from 'preact/hooks';
import { mask } from '../brenn-core/dialogs/busy';
import { offlinePluginDownloadPrint, printExportDataUri } from '../brenn-core/gateway/documents';
import { reviews } from '../brenn-core/return/contents';
import { t } from '../brenn-core/texts/translate';
import type { ReturnPage } from './page/return-page';

/** The buttons that print a review or save it as PDF. */
export function ReviewExits({ name }: { name: string }) {
  const save = () => {
    mask();
    void offlinePluginDownloadPrint(false, name);
  };
  return (
    <>
      <button type="button" class="btn btn-sm btn-outline-secondary" onClick={save}>
        {t('Save as PDF')}
      </button>
      <button
        type="button"
        class="btn btn-sm btn-outline-secondary"
        onClick={() => void printExportDataUri(name)}
      >
        {t('Print')}
      </button>
    </>
  );
}

export function ReviewTabs({ page }: { page: ReturnPage }) {
  const list = useRef<HTMLUListElement>(null);
  useEffect(() => {
    // Runs once after mounting, because the dependency list is empty. A strip without a current
    // tab is left where it is, and `nearest` avoids vertical scrolling when the tab is already in
    // view.
    list.current!.querySelector('[aria-current]')?.scrollIntoView({ block: 'nearest', inline: 'center' });
  }, []);
  return (
    <nav class="previews" aria-label={t('Reviews')}>
      <ul ref={list} class="previewnavtab nav nav-tabs">
        {reviews().map(({ name, title }) => {
          // Sets both the look of the tab and `aria-current`, which the effect above searches for.
          const isShown = name === page.definition.name;
          return (
            <li key={name} class="nav-item">
              <button
                type="button"
                class={`nav-link ${isShown ? 'active' : ''}`}
                aria-current={isShown ? 'page' : undefined}
                onClick={() => page.goTo(name, 'unsaved')}
              >
                {t(title)}
              </button>
            </li>
          );
        })}
      </ul>
    </nav>
  );
}
