import { t } from '../brenn-core/translate';

/** What is wrong with a field, beneath it; the field refers to the id. */
export const FieldMessage = ({
  id,
  text,
  values,
}: {
  id: string;
  text?: string;
  values?: Record<string, string>;
}) => (
  <div id={id} aria-live="polite">
    {text && (
      <div class="invalid-feedback">
        <span class="vesk_pdm_error_msg">{t('Error :')}</span>
        {t(text, values)}
      </div>
    )}
  </div>
);
