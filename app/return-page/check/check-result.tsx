import { useSignal } from '@preact/signals';
import type { JSX } from 'preact';
import { useEffect, useMemo } from 'preact/hooks';
import { getNumber } from '../../../engine/numbers';
import type { ElementData } from '../../../form/define';
import { assessmentYear, terms } from '../../../law/year';
import { mask } from '../../brenn-core/dialogs/busy';
import { downloadJson, offlinePluginDownloadPrint, type FirstPage } from '../../brenn-core/gateway/documents';
import { saveDraft, unanswered, withoutCountingEdits } from '../../brenn-core/gateway/drafts';
import { isFiledAsItIs, loadKnownFilings } from '../../brenn-core/gateway/filed-version';
import { slaStart } from '../../brenn-core/gateway/filing';
import { filingText } from '../../brenn-core/gateway/known-filings';
import { hasPortal } from '../../brenn-core/gateway/login';
import { isUnanswered, NO_ANSWER } from '../../brenn-core/gateway/submission';
import { GoneElsewhere, whileHere } from '../../brenn-core/platform/while-here';
import { checkOpenReturn } from '../../brenn-core/return/check';
import { isConfirmed, leaveEmpty, mayStayEmpty, restorePages } from '../../brenn-core/return/confirmed-pages';
import { chaptersOf, isStillEmpty, type Chapter } from '../../brenn-core/return/contents';
import { displayRectErrAndWarns, findings } from '../../brenn-core/return/findings';
import { returnChanged, state, type ErrorRecord } from '../../brenn-core/return/return-state';
import { confirmWarnings } from '../../brenn-core/return/said-right';
import { taxSavedByCondoning } from '../../brenn-core/return/tax-if-no';
import { unsavedRowsIn } from '../../brenn-core/return/unsaved-rows';
import { dayText } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import { formatAmount } from '../page/amount';
import { useElements, usePage } from '../page/context';
import { focusOn } from '../page/focus';
import { FilingNote, isSecond, logInToFile } from './filing';
import { Findings, findingsInWords, WayToFirst } from './findings';
import { isFoundOn, labelsFor, loadPlaces, wayTo, type Places } from '../page/follow-error';
import { LiveRegion } from './live-region';
import { UnkeptRows } from './unkept-rows';

/**
 * Warnings about the date of signing and the last day for filing. They are hidden once the return was filed with these
 * dates.
 */
const DONE_BY_FILING = ['verification.Date', 'verification.Fillingsectionsecond'];

/**
 * The code of a return that answers a notice of defects (section 139(9)). The portal accepts it only in the response
 * to that notice.
 */
const ANSWERS_DEFECTS = '18';

/** The page on which the balance is paid and its challan entered. */
const PAYMENT = 'you_have_opted_paylater_itr7';

/**
 * Checks the whole return and shows the result: first whether it can be filed, then the tax or refund, then each error
 * and warning with a link to its field.
 */
export function CheckResult({ elements: [result, ...payment] }: { elements: ElementData[] }) {
  const Elements = useElements();
  const stage = useSignal<'checking' | 'done' | 'failed'>('checking');
  const isAsFiled = useSignal(false);
  const waitsForPortal = useSignal(false);
  const places = useSignal<Places>({ pages: {}, tables: {}, cures: {}, elsewhere: {} });
  const labels = useSignal<Record<string, string>>({});
  const page = usePage();
  const check = async () => {
    stage.value = 'checking';
    try {
      places.value = await whileHere(loadPlaces());
      await checkOpenReturn();
      restorePages((page) => !isFoundOn(page, state.formErrors, places.value));
      // The check has recomputed the return, so the figures of this page are loaded again.
      page.loadPageData();
      await whileHere(loadKnownFilings());
      isAsFiled.value = await whileHere(isFiledAsItIs());
      waitsForPortal.value = !isAsFiled.value && (await whileHere(isUnanswered()));
      labels.value = await whileHere(labelsFor(state.formErrors, places.value));
      withoutCountingEdits(displayRectErrAndWarns);
      stage.value = 'done';
    } catch (error) {
      if (error instanceof GoneElsewhere) return;
      console.error(error);
      stage.value = 'failed';
    }
  };
  useEffect(() => void check(), []);

  if (stage.value === 'checking')
    return (
      <>
        <p class="error_page_loading_div" role="status">
          {t('Checking the return …')}
        </p>
        <Elements elements={[result]} />
      </>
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

  const say = (isRight: boolean) => async (records: ErrorRecord[]) => {
    await checkOpenReturn(() => confirmWarnings(records, isRight));
    returnChanged();
    page.loadPageData();
    displayRectErrAndWarns();
    void saveDraft();
  };

  const { errors, right } = findings.value;
  const keepsDays = isAsFiled.value || waitsForPortal.value;
  const warnings = findings.value.warnings.filter(
    ({ ErrorValidations_ErrField: field }) => !(keepsDays && DONE_BY_FILING.includes(field)),
  );
  const sentAt = unanswered(state.formData).at(-1)?.at ?? '';
  const isSent = waitsForPortal.value || sentAt > (state.filed?.filedAt ?? '');
  const empty = emptyChapters(places.value);
  const emptyPages = empty.flatMap(({ pages }) => pages);
  const acceptable = empty.filter(mayStayEmpty);
  const accept = async () => {
    leaveEmpty(acceptable);
    void saveDraft();
    // Some warnings depend on which schedules are confirmed as empty, so the return is checked again.
    await check();
    void focusOn(() => document.querySelector<HTMLElement>('.check-result section button'));
  };
  const hasOpenRows = unsavedRowsIn(state.formData).length > 0;
  const isIncomplete = empty.length > 0 || hasOpenRows;
  const unfiled = isIncomplete ? 'incomplete' : warnings.length > 0 ? 'doubtful' : 'complete';
  const verdict = isAsFiled.value ? 'filed' : isSecond(false) ? 'second' : unfiled;
  const isToFinish = errors.length === 0 && verdict === 'incomplete';
  const isDraft = !isAsFiled.value && (errors.length > 0 || isToFinish);
  const onPaper = (
    <OnPaper
      tell={() => ({
        filed: state.filed && filingText(state.filed, isAsFiled.value),
        toCorrect: isDraft ? findingsInWords(errors, places.value, labels.value) : undefined,
      })}
    />
  );
  // Payment is the next step unless schedules other than the tax payments are still empty.
  const isToPay =
    verdict === unfiled && emptyPages.every(({ name }) => places.value.pages.TaxPayment.includes(name));
  const toFinish = (
    <>
      <UnkeptRows isNext={isToFinish} />
      {empty.length > 0 && (
        <EmptyChapters
          chapters={empty}
          isNext={isToFinish && !hasOpenRows}
          acceptable={acceptable}
          accept={() => void accept()}
        />
      )}
    </>
  );
  const toCorrect = { kind: 'errors', records: errors, places: places.value, labels: labels.value } as const;
  return (
    <>
      <div class="check-result">
        <FilingNote isAsFiled={isAsFiled.value} />
        {isSent && (
          <p class="alert alert-warning" role="status">
            {waitsForPortal.value
              ? t(NO_ANSWER)
              : t(
                  'Another version was sent on {day}, and the portal has not answered. Look on its website whether it has that one.',
                  { day: dayText(sentAt) },
                )}
          </p>
        )}
        {errors.length > 0 ? (
          <WayToFirst {...toCorrect} />
        ) : (
          <>
            <Success verdict={verdict} next={isToPay ? payment : []} onPaper={onPaper} />
            {toFinish}
          </>
        )}
      </div>
      <Elements elements={[result]} />
      {errors.length + warnings.length + right.length > 0 && (
        <div class="check-result">
          {errors.length > 0 && (
            <>
              <div class="d-flex flex-wrap justify-content-end gap-2">{onPaper}</div>
              {toFinish}
            </>
          )}
          <div id="errorDiv" class="check-result">
            <Findings {...toCorrect} />
            <Findings {...toCorrect} kind="warnings" records={warnings} say={say(true)} />
            <Findings {...toCorrect} kind="right" records={right} say={say(false)} />
          </div>
        </div>
      )}
    </>
  );
}

/** Schedules without entries that the user has not confirmed as empty. */
const emptyChapters = (places: Places) => {
  // Schedules with errors are left out, since the list of errors names them already.
  const asked = findings.value.errors.map((record) => wayTo(record, places).page);
  return chaptersOf(state.formData)
    .filter((chapter) => isStillEmpty(chapter, state.emptySchedules))
    .filter(({ pages }) => !pages.some(({ name }) => asked.includes(name)))
    .filter((chapter) => !chapter.pages.every(({ name }) => isConfirmed(name)) || !mayStayEmpty(chapter));
};

interface EmptyChaptersProps {
  chapters: Chapter[];
  /** Whether the next step is to fill in the first of these schedules, so that its button is highlighted. */
  isNext: boolean;
  /** Schedules that the user may confirm as empty. */
  acceptable: Chapter[];
  accept: () => void;
}

const nameOf = ({ title, pages: [{ title: ofPage }, ...more] }: Chapter) =>
  t(more.length > 0 ? title : ofPage);

/**
 * Lists the empty schedules, each with a button to fill it in, and one button that confirms all that may stay empty.
 */
function EmptyChapters({ chapters, isNext, acceptable, accept }: EmptyChaptersProps) {
  const list = usePage();
  return (
    <section class="card still-empty" aria-labelledby="empty-title">
      <h2 id="empty-title">{t('Still empty')}</h2>
      <ul>
        {chapters.map((chapter, i) => (
          <li key={chapter.pages[0].name}>
            <button
              type="button"
              class={isNext && i === 0 ? 'btn btn-primary btn-sm' : 'to-schedule'}
              onClick={() => list.openPage(chapter.pages[0].name)}
            >
              {nameOf(chapter)}
            </button>
          </li>
        ))}
      </ul>
      {acceptable.length > 0 && (
        <button type="button" class="btn btn-outline-primary btn-sm" onClick={accept}>
          {t('There is nothing to enter: {schedules}', { schedules: acceptable.map(nameOf).join(', ') })}
        </button>
      )}
    </section>
  );
}

/** The headings of the check result. None may contradict the findings that are listed below it. */
const verdicts = {
  filed: {
    title: 'This is the return as it was filed',
    text: 'You can save or print it for your records.',
    look: 'success',
  },
  second: {
    title: 'A return for this year was filed already',
    text: 'You can save it as a JSON file, but it can be filed under this section only if the first one was discarded on the portal.',
    look: 'warning',
  },
  complete: {
    title: 'The return is complete',
    text: 'All that you filled in fits together. Save the return as a JSON file and upload it in good time, because the portal’s own check may still refuse it.',
    look: 'success',
  },
  doubtful: {
    title: 'Look at it once more before you file',
    text: 'The points below are unusual or may need a change. You can save the return as a JSON file, which the portal checks once more.',
    look: 'warning',
  },
  incomplete: {
    title: 'The return is not complete yet',
    text: 'Go on below with what is still empty or not finished. It is too early to file the return.',
    look: 'warning',
  },
};

/** The headings while tax is unpaid: section 140A requires the payment before the return is filed. */
const unpaid: Partial<typeof verdicts> = {
  complete: {
    title: 'Pay ₹ {amount} first, then file the return',
    text: 'All that you filled in fits together. Pay the tax, enter the challan, then save the return as a JSON file.',
    look: 'warning',
  },
  doubtful: {
    title: 'Look at it once more, then pay ₹ {amount} and file',
    text: 'The points below are unusual or may need a change. Once the tax is paid, enter the challan, then save the return as a JSON file.',
    look: 'warning',
  },
};

/**
 * The headings while the exemption is lost only because of a late audit report: if the delay is condoned, less tax is
 * due.
 */
const condonable: typeof unpaid = {
  complete: {
    title: 'First ask for the delay to be condoned: that can save ₹ {saved}',
    text: 'The exemption is lost only for the late audit report. File the return by its last day either way. If the delay is not condoned by then, first pay the ₹ {amount} that are due.',
    look: 'warning',
  },
  doubtful: {
    title: 'Look at it once more, and ask for the delay to be condoned: that can save ₹ {saved}',
    text: 'The points below are unusual or may need a change. File the return by its last day either way. If the delay of the audit report is not condoned by then, first pay the ₹ {amount} that are due.',
    look: 'warning',
  },
};

interface SuccessProps {
  verdict: keyof typeof verdicts;
  /** The elements for paying the balance, shown between the check and the filing. */
  next: ElementData[];
  onPaper: JSX.Element;
}

function Success({ verdict, next, onPaper }: SuccessProps) {
  const Elements = useElements();
  const savedAs = useSignal<string | undefined>(undefined);
  const list = usePage();
  const { Ends_unpaid: due, Refund_NetTaxPyblOn115TDInc: onAccretedIncome } = state.formData;
  // Tax on accreted income is due on a day of its own, whether the delay is condoned or not.
  const onIncome = getNumber(due) - Math.max(0, getNumber(onAccretedIncome));
  const saved = useMemo(() => (onIncome ? taxSavedByCondoning(state.formData) : 0), [onIncome]);
  const toPay = due ? (saved ? condonable : unpaid)[verdict] : undefined;
  const { title, text, look } = toPay ?? verdicts[verdict];
  const amounts = { amount: formatAmount(saved ? onIncome : due), saved: formatAmount(saved) };
  const isToFile = verdict === 'complete' || verdict === 'doubtful';
  return (
    <section id="successDiv" class={`alert alert-${look}`}>
      <LiveRegion>
        <h2>{t(title, amounts)}</h2>
        <p>{t(text, amounts)}</p>
      </LiveRegion>
      {!toPay && <Elements elements={next} />}
      <div
        class={`success_navs_btns_div d-flex flex-wrap gap-2 ${verdict === 'complete' ? 'nav_btns_div_for_success' : ''}`}
      >
        {toPay && (
          <button
            type="button"
            class={saved ? 'btn btn-outline-primary' : 'btn btn-primary'}
            onClick={() => list.openPage(PAYMENT)}
          >
            {t('Pay and enter the challan')}
          </button>
        )}
        <button
          type="button"
          class={`btn ${verdict === 'incomplete' || toPay ? 'btn-outline-primary' : 'btn-primary'} error_page_downnload_json_btn`}
          onClick={async () => (savedAs.value = await downloadJson())}
        >
          {t('Save the return JSON')}
        </button>
        {isToFile && hasPortal() && (
          <button type="button" class="btn btn-outline-primary" onClick={file}>
            {t('File it on the portal')}
          </button>
        )}
        {onPaper}
      </div>
      <p class="saved-file" role="status">
        {savedAs.value && t('Look for {file} among your downloads.', { file: savedAs.value })}
      </p>
      {savedAs.value && isToFile && (
        <ol>
          <li>
            {state.formData.IncomeTaxSec === ANSWERS_DEFECTS
              ? t(
                  'Log in on the website of the portal, open the notice under “Pending Actions”, “e-Proceedings”, and submit your response.',
                )
              : t(`Log in on the website of the portal and begin to file the return for ${assessmentYear}.`)}
          </li>
          <li>
            {t(
              'Choose the offline way and upload the file some days before the last one: the portal checks it by its own schema, whose names can differ from those in the file.',
            )}
          </li>
          <li>
            {t('Verify the return within {days} days. Only then is it filed.', {
              days: terms.daysToVerify,
            })}
          </li>
        </ol>
      )}
    </section>
  );
}

function file() {
  slaStart();
  logInToFile();
}

/** Buttons to save the return as PDF or to print it, also as a draft that others review before it is signed. */
function OnPaper({ tell }: { tell: () => FirstPage }) {
  const make = (prints: boolean) => {
    mask();
    void offlinePluginDownloadPrint(prints, undefined, tell());
  };
  return (
    <>
      <button type="button" class="btn btn-outline-primary" onClick={() => make(false)}>
        {t('Save as PDF')}
      </button>
      <button type="button" class="btn btn-outline-primary" onClick={() => make(true)}>
        {t('Print')}
      </button>
    </>
  );
}
