/*
 * Takes the open return through its last checks and submits it, or leads to the verification if it
 * is already filed. One submit handler runs the checks in a fixed order: the PAN of the login, the
 * mistakes in the return, then the date of signing. Each can stop the upload and leaves its reason
 * in a signal that the screen shows. If the date is changed to today's, the return is recomputed
 * and checked, but not uploaded: the user sees the new findings and has to submit again. The
 * return itself lives in the shared `state`, which the summary reads too.
 */
import { useSignal } from '@preact/signals';
import { useEffect } from 'preact/hooks';
import { errorRecord } from '../../../engine/check/error-records';
import { Dialog } from '../../brenn-core/dialogs/dialog';
import { saveDraft } from '../../brenn-core/gateway/drafts';
import { getFilePath } from '../../brenn-core/gateway/file-path';
import { isFiledAsItIs, loadKnownFilings } from '../../brenn-core/gateway/filed-version';
import { isToVerify } from '../../brenn-core/gateway/known-filings';
import { isUnanswered, submitReturn } from '../../brenn-core/gateway/submission';
import { useFrozenWhilePressed } from '../../brenn-core/platform/pressing';
import { navigate } from '../../brenn-core/platform/router';
import { whileHere } from '../../brenn-core/platform/while-here';
import { checkOpenReturn } from '../../brenn-core/return/check';
import { edits, returnChanged, state, type ErrorRecord } from '../../brenn-core/return/return-state';
import { recompute } from '../../brenn-core/return/rules';
import { dateText, isoDay } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import { getPagePath } from '../../brenn-core/pages/page-path';
import { FilingText, isSecond, PortalFailure } from '../../return-page/check/filing';
import { formatAmount } from '../../return-page/page/amount';
import { focusOn } from '../../return-page/page/focus';
import { Exits } from '../start-screen';
import { mismatch } from './login';
import { LoginScreen, origin } from './login-screen';

/**
 * Computed at each call, not once, because the screen may stay open past midnight. It has the same
 * form as `verification_Date`, which is compared with it and set from it.
 */
const today = () => isoDay(new Date());

function Summary() {
  // Subscribes to changes of the return: the date of signing may change on this screen, and the tax with it.
  void edits.value;
  const {
    AssesseeName_SurNameOrOrgName: name,
    verification_assesseeVerPAN: verifier,
    verification_Date: signedOn,
    IncomeTaxSec: section,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: ofYear,
    TaxesPaid_TotalTaxesPaid: paidForYear,
    TaxPaid_BalTaxPayable: dueOfYear,
    Refund_RefundDue: refundOfYear,
    PartB_ATI_NetPayable: ofUpdate,
    PartB_ATI_TaxUS140B: paidForUpdate,
    PartB_ATI_TaxDue10_11: dueOfUpdate,
    Refund_NetTaxPyblOn115TDInc: dueUs115TD,
  } = state.formData;
  // An updated return shows only the liability that the earlier return did not include, with the additional tax on it.
  const [liability, paid, due, refund] =
    String(section) === '21'
      ? [ofUpdate, paidForUpdate, dueOfUpdate]
      : [ofYear, paidForYear, dueOfYear, refundOfYear];
  // A row whose value is false or empty is left out below. The comparison with 0 therefore hides
  // amounts that are zero or absent: for section 21 `refund` is undefined, `Number(undefined)` is
  // NaN, NaN > 0 is false, and no refund is shown.
  const rows = [
    ['Name', name],
    ['PAN', getFilePath().personalPAN],
    ['Verified by', verifier],
    ['Signed on', dateText(signedOn)],
    ['Tax, interest and fee', formatAmount(liability)],
    ['Taxes paid', Number(paid) > 0 && formatAmount(paid)],
    ['Refund', Number(refund) > 0 && formatAmount(refund)],
    ['Still to be paid', Number(due) > 0 && formatAmount(due)],
    ['Still to be paid on accreted income', Number(dueUs115TD) > 0 && formatAmount(dueUs115TD)],
  ] as const;
  return (
    <dl class="card summary">
      {rows.map(
        ([title, value]) =>
          !!value && (
            <div key={title}>
              <dt>{t(title)}</dt>
              <dd>{String(value)}</dd>
            </div>
          ),
      )}
    </dl>
  );
}

/**
 * Has the shape of a finding of the check, so that `NewFindings` can list it with the others.
 */
const NOW_LATE = errorRecord(
  'The due date of this return has passed. It is now filed late: under section 139(4), no longer under section 139(1).',
  '',
  'IncomeTaxSec',
);

/**
 * Identifies a finding by field and rule, because its record may be another object after a new
 * check. The description is not part of it, so a warning whose wording alone has changed still
 * counts as known.
 */
const ruleOf = ({ ErrorValidations_ErrField: field, ErrorValidations_i18nkey: rule }: ErrorRecord) =>
  `${field} ${rule}`;

/** The errors or warnings that are new with the new date of signing. */
const NewFindings = ({ records }: { records: ErrorRecord[] }) => (
  <section class="card findings" tabIndex={-1} aria-labelledby="new-findings">
    <header class="card-header">
      <h2 id="new-findings">{t('New with today’s date')}</h2>
    </header>
    <ul>
      {records.map(
        ({ ErrorValidations_ErrDescription: text, ErrorValidations_ErrSuggestion: mending }, i) => (
          <li key={i} class="finding">
            {t(text)}
            {mending && <span class="field-help">{t(mending)}</span>}
          </li>
        ),
      )}
    </ul>
  </section>
);

export function upload_returnComponent() {
  const refusal = useSignal<string | undefined>(undefined);
  const hasMistakes = useSignal(false);
  const asksForDay = useSignal(false);
  const isChecking = useSignal(false);
  const news = useSignal<ErrorRecord[]>([]);
  const verification = getPagePath('complete_ur_verification_ITR7');
  // A copy of `state.filed`, taken again after the lookup and after a submission. Code that
  // changes `state.filed` elsewhere on this screen has to renew the copy as well.
  const filed = useSignal(state.filed);
  const tellsOfFiling = useFrozenWhilePressed(!!filed.value);
  const isAsFiled = useSignal(false);
  useEffect(() => {
    // The user may have begun the return again after filing it. This machine still knows of the filing then, so it is
    // looked up.
    void loadKnownFilings().then(async () => {
      // Asked only once the known filings are loaded. Until the answer is there, `isAsFiled` is
      // false.
      isAsFiled.value = await isFiledAsItIs();
      filed.value = state.filed;
    });
  }, []);
  const canUpload = !isAsFiled.value && !isSecond(isAsFiled.value);
  // If neither this nor `canUpload` holds, the screen has no submit button and offers only the way
  // back.
  const canVerify = !canUpload && !!filed.value && isToVerify(filed.value);

  /** Uploads the return after another check, because another return may have been opened since the login. */
  async function upload(event: Event) {
    event.preventDefault();
    // The same form serves both labels of the button, so a press on “Verify the return” arrives
    // here too.
    if (!canUpload) return navigate(verification);
    // Compares the account that has to file with the PAN of the login. For a return other than
    // ITR-1 that names a representative, his PAN is the one required, not that of the taxpayer.
    refusal.value = mismatch();
    if (refusal.value) return;
    await checkOpenReturn();
    // Only errors stop the upload; warnings do not. They are read after the check, so that they
    // belong to the return as it is now.
    hasMistakes.value = state.formErrors.length > 0;
    if (hasMistakes.value) return;
    // `isUnanswered` is asked only if the date differs from today's. If it says yes, the question
    // is skipped and the return is submitted with the date it has.
    asksForDay.value = state.formData.verification_Date !== today() && !(await whileHere(isUnanswered()));
    if (asksForDay.value) return;
    refusal.value = await submitReturn(verification);
    filed.value = state.filed;
  }
  // Cancelling changes neither the date nor the return, and nothing is uploaded. The next submit
  // runs through all checks again.
  const close = () => (asksForDay.value = false);
  /**
   * Sets the date of signing to today. Fee, interest and exemptions depend on it, so new findings are shown before the
   * upload.
   */
  async function signToday() {
    // Has to be noted before the check, after which `state.formWarnings` holds the findings for
    // the new date.
    const known = state.formWarnings.map(ruleOf);
    // Read now because the recomputation may change the section, and `isNowLate` needs the value
    // from before.
    const { IncomeTaxSec: section } = state.formData;
    close();
    isChecking.value = true;
    // The date is set and everything depending on it recomputed in the callback given to the
    // check. The button is enabled again even if the check fails, but the steps below are then
    // skipped.
    await checkOpenReturn(() => {
      state.formData.verification_Date = today();
      recompute(state.formData, ['verification_Date']);
    }).finally(() => (isChecking.value = false));
    returnChanged();
    void saveDraft();
    const { formErrors, formWarnings } = state;
    // Errors are all listed, known or not, as each of them blocks the upload. Without errors, only
    // new warnings are: if A and B were known and the check now gives B and C, the list shows C.
    hasMistakes.value = formErrors.length > 0;
    const findings = hasMistakes.value
      ? formErrors
      : formWarnings.filter((warning) => !known.includes(ruleOf(warning)));
    // With today's date, a return that would have been on time may have become a belated one. The user is told this
    // first.
    const isNowLate = section === '11' && state.formData.IncomeTaxSec === '12';
    // An empty list also clears the findings of an earlier round.
    news.value = isNowLate ? [NOW_LATE, ...findings] : findings;
    // The selector takes the first match in the document. The findings stand above the button, so
    // they get the focus if there are any, and the button gets it otherwise.
    void focusOn(() => document.querySelector<HTMLElement>('.findings, [type=submit]'));
  }

  return (
    <LoginScreen
      label="upload_return"
      title="Upload the return"
      help={
        canUpload
          ? 'The return goes to the portal as it was checked. After that you choose how to verify it.'
          : undefined
      }
    >
      <form noValidate onSubmit={upload}>
        <Summary />
        {tellsOfFiling && (
          <div class="alert alert-warning">
            <FilingText isAsFiled={isAsFiled.value} />
          </div>
        )}
        {hasMistakes.value && (
          <p class="alert alert-danger" role="alert">
            {t('The return has mistakes. Correct them before you file it.')}
          </p>
        )}
        {news.value.length > 0 && (
          <>
            <NewFindings records={news.value} />
            <p class="mt-3 mb-0">{t('To change something in the return, press “Back”.')}</p>
          </>
        )}
        <PortalFailure why={refusal.value} />
        <Exits back={origin()[0]}>
          {(canUpload || canVerify) && (
            <button type="submit" class="btn btn-primary" autofocus disabled={isChecking.value}>
              {t(canUpload ? 'Upload the return' : 'Verify the return')}
            </button>
          )}
        </Exits>
      </form>
      <Dialog open={asksForDay.value} isInfo title={t('Sign the return with today’s date')} close={close}>
        <p>
          {t(
            'The declaration is dated {day}. Interest and late fee are computed up to that day, but the return is filed today. With today’s date the tax to be paid may be higher.',
            { day: dateText(state.formData.verification_Date) },
          )}
        </p>
        <div class="screen-exits">
          <button type="button" class="btn btn-primary" autofocus onClick={signToday}>
            {t('Enter today’s date')}
          </button>
          <button type="button" class="btn btn-outline-secondary" onClick={close}>
            {t('Cancel')}
          </button>
        </div>
      </Dialog>
    </LoginScreen>
  );
}
