import { useSignal } from '@preact/signals';
import { useEffect } from 'preact/hooks';
import { type ErrorRecord, state } from '../brenn-core/return-state';
import { t } from '../brenn-core/translate';
import { checkReturn, followError } from '../behaviour/check';
import { usePage } from './context';

/** Checks the whole return and shows what is wrong, each finding with the way to its field. */
export function CheckResult() {
  const page = usePage();
  const done = useSignal(false);
  useEffect(() => {
    checkReturn().then(() => (done.value = true));
  }, []);
  if (!done.value) return <div class="error_page_loading_div">{t('Checking the return …')}</div>;

  const { formErrors: errors, formWarnings: warnings } = state;
  return (
    <>
      {errors.length === 0 ? (
        <div id="successDiv" class="alert alert-success" role="status">
          <h2>{t('The return is complete.')}</h2>
          <p>{t('No mistakes were found. You can save the return as a JSON file for upload.')}</p>
          <button
            type="button"
            class="btn btn-primary error_page_downnload_json_btn"
            onClick={() => page.service.downloadJson()}
          >
            {t('Save the return JSON')}
          </button>
        </div>
      ) : (
        <Findings id="errorDiv" countId="errorCount" title={t('To be mended')} records={errors} />
      )}
      {warnings.length > 0 && (
        <Findings id="warningDiv" countId="warningCount" title={t('Please check')} records={warnings} />
      )}
    </>
  );
}

interface FindingsProps {
  id: string;
  countId: string;
  title: string;
  records: ErrorRecord[];
}

function Findings({ id, countId, title, records }: FindingsProps) {
  return (
    <section id={id} class="card section">
      <header class="card-header rows-header">
        <h2>{title}</h2>
        <span id={countId} class="badge text-bg-secondary">
          {records.length}
        </span>
      </header>
      <ul class="list-group list-group-flush findings">
        {records.map((record, i) => (
          <li key={i} class="list-group-item">
            <button type="button" class="btn btn-link" onClick={() => followError(record)}>
              {record.ErrorValidations_ErrDescription}
            </button>
            {record.ErrorValidations_ErrSuggestion && <p>{record.ErrorValidations_ErrSuggestion}</p>}
          </li>
        ))}
      </ul>
    </section>
  );
}
