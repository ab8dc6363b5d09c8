import type { ComponentChildren } from 'preact';
import { assessmentYear } from '../../../law/year';
import { ThemeIcon } from '../../brenn-core/dialogs/icons';
import { getSubmitFlag } from '../../brenn-core/gateway/login';
import { gateway } from '../../brenn-core/gateway/state';
import { t } from '../../brenn-core/texts/translate';
import { getPagePath } from '../../brenn-core/pages/page-path';
import type { Step } from '../../shell/screen';
import type { Unusable } from '../import/read-json';
import { StartScreen } from '../start-screen';

/** The screen from which the login was opened, and to which its first step leads back. */
export const origin = (): Step =>
  getSubmitFlag()
    ? [getPagePath('error_list_itr7'), `Income Tax Returns for A.Y. ${assessmentYear} (ITR)`]
    : ['offline/download_your_pre_filled_data', 'Download Pre-filled data'];

interface Props {
  label: string;
  title: string;
  help?: string;
  children: ComponentChildren;
}

export const LoginScreen = (props: Props) => <StartScreen way={[origin()]} {...props} />;

export const WarningIcon = () => (
  <ThemeIcon name="warning" alt={gateway.themeControl ? 'warningdark' : 'warninglight'} />
);

/** The reason why a step of the login failed, in the words of the portal or of this program. */
export const Refusal = ({ why }: { why?: Unusable }) => (
  <div class="server-error" role="alert">
    {why && (
      <p class="invalid-feedback">
        <WarningIcon /> <span class="vesk_pdm_error_msg">{t('Error :')}</span> {t(why.text, why.values)}
      </p>
    )}
  </div>
);
