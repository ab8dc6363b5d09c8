/*
 * Shows the outcome of a failed CSV import in modal dialogs that can be opened from plain function
 * calls, outside any page's component tree. Both dialogs go through one function, which renders
 * them into a single element at the end of the body, so a new dialog takes the place of the last.
 * The list of mistakes is split into parts, with a summary by column when it is long.
 */
import { heard } from '../../../engine/members';
import { render, type ComponentChildren } from 'preact';
import { useEffect, useMemo, useRef } from 'preact/hooks';
import { unmask } from '../../brenn-core/dialogs/busy';
import { onNavigationStart } from '../../brenn-core/platform/router';
import { t } from '../../brenn-core/texts/translate';
import { Paging } from '../inputs/paging';
import { ScrollingFrame } from '../page/scrolling-frame';
import { Pagination } from '../page/pagination';
import type { Mistake } from './csv';

/** The element that holds these dialogs, since they belong to no page. */
let place: HTMLElement | undefined;

function show(content: ComponentChildren) {
  // Creates the holder on first use, and again if something has removed it from the document.
  if (!place?.isConnected) document.body.append((place = document.createElement('div')));
  // Unmounts the previous dialog first. Without this, Preact would keep the same `CsvDialog` for a
  // second error, its effect would not run again, and a dialog that the user had closed would stay
  // closed.
  render(null, place);
  render(content, place);
}

interface Props {
  id?: string;
  /**
   * Read out as the name of the dialog, whereas `title` is its visible heading.
   */
  label: string;
  title: string;
  children: ComponentChildren;
}

function CsvDialog({ id, label, title, children }: Props) {
  const dialog = useRef<HTMLDialogElement>(null);
  // Closes only the native dialog. The content stays rendered until the next one is shown.
  const close = () => dialog.current!.close();
  useEffect(() => {
    dialog.current!.showModal();
    // What `onNavigationStart` returns serves as the cleanup of the effect, which runs when the
    // dialog is unmounted.
    return onNavigationStart(close);
  }, []);
  return (
    <dialog ref={dialog} id={id} class="csv-dialog" aria-label={label}>
      <button type="button" class="btn btn-link csv-close" aria-label={t('Close popup')} onClick={close}>
        ×
      </button>
      <h2>{title}</h2>
      {children}
      <button type="button" class="btn btn-primary" onClick={close}>
        {t('Ok')}
      </button>
    </dialog>
  );
}

/**
 * The default text applies only when the argument is undefined. The message is translated here, so
 * callers pass it untranslated.
 */
export const showCSVError = heard((message: string = 'Invalid CSV File') => {
  unmask();
  show(
    <CsvDialog id="csverror" label={t('error popup open')} title={t('Error')}>
      <p id="csv-error-msg" class="csv-error-msg">
        {t(message)}
      </p>
    </CsvDialog>,
  );
});

/** Counts the mistakes in each column. The column with the most mistakes comes first. */
function byColumn(mistakes: Mistake[]) {
  // Mistakes without a column are left out. For mistakes in B, A and A the map holds B 1 and A 2,
  // and the result is “A 2”, “B 1”. Columns with equal counts keep the order in which they first
  // occurred.
  const counts = new Map<string, number>();
  for (const { column } of mistakes) if (column) counts.set(column, (counts.get(column) ?? 0) + 1);
  return [...counts].sort(([, one], [, other]) => other - one).map((column) => column.join(' '));
}

/** Lists the mistakes in a file by line and column. Above a long list, their number in each column is shown. */
export const showMistakes = (mistakes: Mistake[]) => show(<Mistakes mistakes={mistakes} />);

function Mistakes({ mistakes }: { mistakes: Mistake[] }) {
  // Computed once for each mounted list. The empty dependency lists are enough because `show`
  // mounts every new list afresh, so `mistakes` does not change during its life.
  const parts = useMemo(() => new Pagination(() => mistakes.length), []);
  // Stays empty when no mistake names a column, and the summary is then omitted even above a long
  // list.
  const columns = useMemo(() => byColumn(mistakes).join('; '), []);
  return (
    <CsvDialog label={t('Mistakes in the file')} title={t('Mistakes in the file')}>
      <p>{t('Nothing was read. Correct these places in the file and read it again.')}</p>
      {parts.isNeeded && columns && <p>{t('Mistakes by column: {columns}', { columns })}</p>}
      <ScrollingFrame class="table-frame">
        <table class="table" id="corvaneqivcmp_repeativetemplate_38">
          <thead>
            <tr>
              <th scope="col">{t('Line')}</th>
              <th scope="col">{t('Column')}</th>
              <th scope="col">{t('What is wrong')}</th>
            </tr>
          </thead>
          <tbody>
            {parts.of(mistakes).map(({ line, column, text, answers = [] }, i) => (
              <tr key={parts.first + i}>
                <td>{line}</td>
                <td>{column}</td>
                <td>
                  {text}
                  {answers.length > 0 && (
                    <details>
                      <summary>
                        {t('What can stand here: {count} answers', { count: answers.length })}
                      </summary>
                      {answers.join('; ')}
                    </details>
                  )}
                </td>
              </tr>
            ))}
          </tbody>
        </table>
      </ScrollingFrame>
      <Paging parts={parts} id="csv-mistakes-page-size" />
    </CsvDialog>
  );
}
