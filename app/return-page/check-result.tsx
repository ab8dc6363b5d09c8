/*
 * Runs the whole-return check when the page opens and renders its outcome: a note about an earlier
 * filing, a verdict with buttons to save, file or print, the schedules that are still empty, and
 * the errors and warnings grouped by page. CheckResult drives the sequence through a stage signal;
 * the findings come from the shared found signal, the filing and the form data from the shared
 * state. Choosing a finding stores the remaining fields in state.toMend and opens the page of that
 * finding. When the list is mounted again, nextToMend reads state.toMend to decide which finding
 * receives the focus.
 */
import { assessmentYear } from '../../law/year';
import { useSignal } from '@preact/signals';
import { useEffect, useRef } from 'preact/hooks';
import { mask } from '../brenn-core/busy';
import { checkReturn } from '../brenn-core/check';
import { confirmPage, isConfirmed } from '../brenn-core/confirmed-pages';
import { chapters, chaptersOf } from '../brenn-core/contents';
import { displayRectErrAndWarns, found } from '../brenn-core/findings';
import { getPagePath } from '../brenn-core/page-path';
import { state, type ErrorRecord } from '../brenn-core/return-state';
import { navigate } from '../brenn-core/router';
import { service } from '../brenn-core/services';
import { t } from '../brenn-core/translate';
import { usePage } from './context';
import { focusOn } from './focus';
import { inPageOrder, loadPlaces, showOnArrival, wayTo, type Places, type Way } from './follow-error';
import { FilingText, logInToFile } from './verification';

/** Checks the whole return and shows what is wrong, each finding with the way to its field. */
export function CheckResult() {
  // Decides which of three views is rendered. The code below the two early returns runs only in
  // 'done', so it can count on the places and the filing status being loaded.
  const stage = useSignal<'checking' | 'done' | 'failed'>('checking');
  const isAsFiled = useSignal(false);
  const places = useSignal<Places>({ pages: {}, tables: {} });
  // The steps run strictly one after the other, and 'done' is set last so that no half-loaded
  // result is drawn. A rejection at any step ends in 'failed', where the button starts again from
  // the first step.
  const check = async () => {
    stage.value = 'checking';
    try {
      places.value = await loadPlaces();
      await checkReturn();
      await service.recallFiling();
      isAsFiled.value = await service.isFiledAsItIs();
      displayRectErrAndWarns();
      stage.value = 'done';
    } catch (error) {
      console.error(error);
      stage.value = 'failed';
    }
  };
  // The void keeps the promise from being returned to useEffect, which would take a returned value
  // for a cleanup function. The empty dependency list makes the check run once per mount.
  useEffect(() => void check(), []);

  if (stage.value === 'checking')
    return (
      <p class="error_page_loading_div" role="status">
        {t('Checking the return …')}
      </p>
    );
  if (stage.value === 'failed')
    return (
      <div class="alert alert-danger" role="alert">
        <p>{t('The return could not be checked. Your answers are unharmed.')}</p>
        <button type="button" class="btn btn-outline-secondary" onClick={() => void check()}>
          {t('Check again')}
        </button>
      </div>
    );

  const { errors } = found.value;
  // Whoever files again signs anew; what is filed keeps its day.
  const warnings = found.value.warnings.filter(
    ({ ErrorValidations_ErrField: field }) => !(isAsFiled.value && field === 'verification.Date'),
  );
  // Needs the loaded places, because a page that already has an error is recognised by the way to
  // that error.
  const empty = emptyPages(places.value.pages);
  // Confirms each listed page as empty on purpose and starts saving the draft without waiting for
  // it. The focus then goes to the first button in the result, since the section with the pressed
  // button is drawn only while pages are left in it.
  const leaveEmpty = () => {
    empty.forEach(({ name }) => confirmPage(name));
    void service.saveDraft();
    void focusOn(() => document.querySelector<HTMLElement>('.check-result button'));
  };
  // Empty pages outweigh warnings: two empty pages and one warning give 'incomplete', the warning
  // alone gives 'doubtful'. Errors play no part here because the verdict is shown only when there
  // are none.
  const unfiled = empty.length > 0 ? 'incomplete' : warnings.length > 0 ? 'doubtful' : 'complete';
  // An unchanged filed return counts as 'filed' even if it has empty pages or warnings.
  const verdict = isAsFiled.value ? 'filed' : unfiled;
  return (
    <div class="check-result">
      <FilingNote isAsFiled={isAsFiled.value} />
      {errors.length === 0 && <Success verdict={verdict} />}
      {empty.length > 0 && <EmptyPages pages={empty} accept={leaveEmpty} />}
      {errors.length + warnings.length > 0 && (
        <div id="errorDiv" class="check-result">
          <Findings kind="errors" records={errors} places={places.value} />
          <Findings kind="warnings" records={warnings} places={places.value} />
        </div>
      )}
    </div>
  );
}

/**
 * Renders nothing without a known filing. The green frame needs both an unchanged return and a
 * finished verification: a verified return that was edited since gets the yellow frame, but no
 * button to verify.
 */
function FilingNote({ isAsFiled }: { isAsFiled: boolean }) {
  const { filed } = state;
  if (!filed) return null;
  const isVerified = filed.verification === 'verified';
  return (
    <div class={`alert alert-${isAsFiled && isVerified ? 'success' : 'warning'}`} role="status">
      <FilingText isAsFiled={isAsFiled} />
      {!isVerified && (
        <button
          type="button"
          class="btn btn-outline-secondary mt-3"
          onClick={() => navigate(getPagePath('complete_ur_verification_ITR7'))}
        >
          {t('Verify the return')}
        </button>
      )}
    </div>
  );
}

/** Pages of ticked schedules that hold nothing, and that the user has not left as they are on purpose. */
const emptyPages = (pagesOf: Places['pages']) => {
  // What must be filled in is asked for among the errors.
  const asked = found.value.errors.map((record) => wayTo(record, pagesOf).page);
  // A chapter counts if it has a flag, does not follow another, and its flag is among the empty
  // schedules. Its pages are then filtered one by one, so confirming one page leaves the others of
  // the same chapter listed.
  return chaptersOf(state.formData)
    .filter(({ flag, follows }) => flag && !follows && state.emptySchedules.includes(flag))
    .flatMap(({ pages }) => pages)
    .filter(({ name }) => !isConfirmed(name) && !asked.includes(name));
};

/** Named once, each with the way to fill it in; what is empty on purpose the user says for all of them. */
function EmptyPages({ pages, accept }: { pages: ReturnType<typeof emptyPages>; accept: () => void }) {
  const list = usePage();
  return (
    <section class="card still-empty" aria-labelledby="empty-title">
      <h2 id="empty-title">{t('Still empty')}</h2>
      <ul>
        {pages.map(({ name, title }) => (
          <li key={name}>
            <button type="button" class="to-schedule" onClick={() => list.openPage(name)}>
              {t(title)}
            </button>
          </li>
        ))}
      </ul>
      <button type="button" class="btn btn-outline-primary btn-sm" onClick={accept}>
        {t('There is nothing to enter')}
      </button>
    </section>
  );
}

/**
 * The keys are the possible verdicts, and Success takes its prop type from them. The look
 * completes the class name alert-…, so it has to be a suffix that the stylesheet knows.
 */
const verdicts = {
  filed: {
    title: 'This is the return as it was filed',
    text: 'You can save or print it for your records.',
    look: 'success',
  },
  complete: {
    title: 'The return is complete',
    text: 'All that you filled in fits together. You can save the return as a JSON file.',
    look: 'success',
  },
  doubtful: {
    title: 'The return can be filed, but look at it once more',
    text: 'You can file it. Some answers, listed below, are unusual.',
    look: 'success',
  },
  incomplete: {
    title: 'No mistakes so far, but the return is not complete',
    text: 'You can save what you have as a JSON file. It is too early to file it.',
    look: 'warning',
  },
};

function Success({ verdict }: { verdict: keyof typeof verdicts }) {
  // Holds the file name that the download resolves to. The hint about the downloads and the filing
  // steps stay hidden until it is set.
  const saved = useSignal<string | undefined>(undefined);
  const { title, text, look } = verdicts[verdict];
  // Controls both the portal button and the steps for uploading by hand. For 'filed' and
  // 'incomplete' only saving and printing are offered.
  const isToFile = verdict === 'complete' || verdict === 'doubtful';
  return (
    <section id="successDiv" class={`alert alert-${look}`} role="status">
      <h2>{t(title)}</h2>
      <p>{t(text)}</p>
      <div
        class={`success_navs_btns_div d-flex flex-wrap gap-2 ${verdict === 'complete' ? 'nav_btns_div_for_success' : ''}`}
      >
        <button
          type="button"
          class="btn btn-primary error_page_downnload_json_btn"
          onClick={async () => (saved.value = await service.downloadJson())}
        >
          {t('Save the return JSON')}
        </button>
        {isToFile && service.hasPortal() && (
          <button type="button" class="btn btn-outline-primary" onClick={file}>
            {t('File it on the portal')}
          </button>
        )}
        <button type="button" class="btn btn-outline-primary" onClick={() => makePdf(false)}>
          {t('Save as PDF')}
        </button>
        <button type="button" class="btn btn-outline-primary" onClick={() => makePdf(true)}>
          {t('Print')}
        </button>
      </div>
      {saved.value && (
        <>
          <p class="saved-file">{t('Look for {file} among your downloads.', { file: saved.value })}</p>
          {isToFile && (
            <ol>
              <li>
                {t(`Log in on the website of the portal and begin to file the return for ${assessmentYear}.`)}
              </li>
              <li>{t('Choose the offline way and upload the file.')}</li>
              <li>{t('Verify the return within 30 days. Only then is it filed.')}</li>
            </ol>
          )}
        </>
      )}
    </section>
  );
}

function file() {
  service.slaStart();
  logInToFile();
}

/**
 * One path for both buttons: false comes from saving as PDF, true from printing. The mask is put
 * up before the work starts.
 */
function makePdf(prints: boolean) {
  mask();
  void service.offlinePluginDownloadPrint(prints);
}

interface FindingsProps {
  kind: keyof typeof kinds;
  records: ErrorRecord[];
  places: Places;
}

/**
 * The keys do double duty: they are also the property names in found.value that nextToMend reads,
 * and the prefixes of ids and classes such as errors-title and errors_count_div.
 */
const kinds = {
  errors: {
    title: 'To be corrected before the return can be filed',
    frame: 'error_rep_parent_div upload_level_main_div',
    count: 'errorCount',
  },
  warnings: {
    title: 'Worth a second look; these do not stop the return',
    frame: 'warnings_div',
    count: 'warningCount',
  },
};

/** The field to go on with: the next of those that the user works off, and after the last an error that is left. */
function nextToMend(kind: keyof typeof kinds, fields: string[]) {
  // Set by follow when the user chooses a finding. Without it nobody is working through a list,
  // and no finding takes the focus.
  const { toMend } = state;
  if (!toMend) return undefined;
  const left = found.value[toMend.kind].map(({ ErrorValidations_ErrField }) => ErrorValidations_ErrField);
  // The stored order decides, not the order of the current findings. With b, c, a stored and b
  // mended, c is next, even if a stands higher in the list.
  const next = toMend.fields.find((field) => left.includes(field));
  // Both lists ask this question, but only the one of the stored kind gets the field, so the two
  // do not compete for the focus.
  if (next) return kind === toMend.kind ? next : undefined;
  // Everything in the stored list is mended. The error list then offers its first field, or
  // undefined if it is empty, and the warnings offer none.
  return kind === 'errors' ? fields[0] : undefined;
}

/** Findings by page, in the order of the return. The focus is at the one after that which was mended last. */
function Findings({ kind, records, places }: FindingsProps) {
  const page = usePage();
  if (records.length === 0) return null;
  const { title, frame, count } = kinds[kind];
  const pages = chapters.value.flatMap(({ linked = [] }) => linked);
  // Positions count from 1, so that a page that is not found gives -1 + 1 = 0, which || turns into
  // Infinity. Such findings come after all known pages.
  const placeOf = (name?: string) => pages.findIndex((page) => page.name === name) + 1 || Infinity;
  const inOrder = inPageOrder(records, places.pages);
  // Keyed by the record object itself, so lookups must use the same objects. The groups and the
  // list are built from inOrder, which is why the later get(record)! always finds an entry.
  const ways = new Map(inOrder.map((record) => [record, wayTo(record, places.pages)]));
  const groups = [...new Set([...ways.values()].map(({ page }) => page))]
    .sort((one, other) => (placeOf(one) < placeOf(other) ? -1 : 1))
    .map((name) => ({ name, records: inOrder.filter((record) => ways.get(record)!.page === name) }));
  // Flattened again in the order shown on the screen. The fields run parallel to it, so an index
  // in one fits the other.
  const list = groups.flatMap(({ records }) => records);
  const fields = list.map(({ ErrorValidations_ErrField }) => ErrorValidations_ErrField);
  // For a field that is not in this list indexOf gives -1, and next is undefined. If several
  // findings share the field, the first one is taken.
  const next = list[fields.indexOf(nextToMend(kind, fields) ?? '')];
  const follow = (record: ErrorRecord, name: string) => {
    const from = list.indexOf(record);
    // Rotates the list so that it starts at the chosen finding: with a, b, c and a click on b, b,
    // c, a is stored. The earlier ones are thus offered last instead of being dropped.
    state.toMend = { kind, fields: [...fields.slice(from), ...fields.slice(0, from)] };
    // The target is handed over before openPage is called, so that it is already known when the
    // page opens.
    showOnArrival(ways.get(record)!);
    page.openPage(name);
  };
  return (
    <section class={`card findings ${frame}`} aria-labelledby={`${kind}-title`}>
      <header class="card-header">
        <h2 id={`${kind}-title`}>{t(title)}</h2>
        <span class={`findings-count ${kind}_count_div`}>
          <span id={count}>{records.length}</span>
        </span>
      </header>
      {kind === 'errors' && (
        <p class="findings-help">
          {t(
            'Choose one to go to its place. Enter takes you from there back to this list, and on to the next one.',
          )}
        </p>
      )}
      <div class={`${kind}_repetative`}>
        {groups.map(({ name, records }) => (
          <section key={name}>
            <h3>{t(pages.find((page) => page.name === name)?.title ?? 'Elsewhere in the return')}</h3>
            <ul>
              {records.map((record, i) => (
                <li key={i} class="veskselectedelm">
                  <Finding
                    record={record}
                    way={ways.get(record)!}
                    tables={places.tables}
                    isNext={record === next}
                    follow={name ? () => follow(record, name) : undefined}
                  />
                </li>
              ))}
            </ul>
          </section>
        ))}
      </div>
    </section>
  );
}

interface FindingProps {
  record: ErrorRecord;
  way: Way;
  tables: Places['tables'];
  isNext: boolean;
  /** Goes to its place; what no page asks for has none. */
  follow?: () => void;
}

function Finding({ record, way, tables, isNext, follow }: FindingProps) {
  const { ErrorValidations_ErrDescription: text, ErrorValidations_ErrSuggestion: mending } = record;
  const button = useRef<HTMLButtonElement>(null);
  // Runs only when the finding is mounted, so later renders do not pull the focus away from where
  // the user has moved it.
  useEffect(() => {
    if (!isNext) return;
    // Focusing would scroll by itself; that is suppressed so that the next line alone decides and
    // puts the finding in the middle of the window.
    button.current?.focus({ preventScroll: true });
    button.current?.scrollIntoView({ block: 'center' });
  }, []);
  // The index counts from 0 and the label from 1. Rows in nested tables give one part each, such
  // as "A, row 2 › B, row 1".
  const rows = way.rows.map(({ table, index }) =>
    t('{table}, row {row}', { table: t(tables[table]), row: index + 1 }),
  );
  // A schedule name takes precedence over the rows. With neither, the text is empty and the
  // brackets are left out.
  const place = way.schedule ? t(way.schedule) : rows.join(' › ');
  const content = (
    <>
      <span>
        {t(text)}
        {place && <span class="finding-row"> ({place})</span>}
      </span>
      {mending && <span class="field-help">{t(mending)}</span>}
    </>
  );
  // Without a page to open there is nothing to click, so the finding is plain text and cannot take
  // the focus.
  if (!follow) return <div class="finding">{content}</div>;
  return (
    <button ref={button} type="button" class="finding" onClick={follow}>
      {content}
    </button>
  );
}
