import type { ComponentChildren } from 'preact';
import { t } from '../brenn-core/texts/translate';

interface Props {
  /** The id of the control. Its message has the id `<id>-message`. */
  id: string;
  label: string;
  message?: string;
  values?: Record<string, string>;
  /** Shown before the message. */
  icon?: ComponentChildren;
  children: ComponentChildren;
}

export const LabelledControl = ({ id, label, message, values, icon, children }: Props) => (
  <div class="asked">
    <label for={id}>{t(label)}</label>
    {children}
    <div id={`${id}-message`} aria-live="polite">
      {message && (
        <div class="invalid-feedback">
          {icon} <span class="vesk_pdm_error_msg">{t('Error :')}</span>
          {t(message, values)}
        </div>
      )}
    </div>
  </div>
);
