import { t } from '../../brenn-core/texts/translate';
import { StartScreen } from '../start-screen';

/** Says that this program cannot sign with a certificate, which takes a device and software of its own. */
export const DscVerificationComponent = () => (
  <StartScreen label="dsc verification" title="Verification with a signature certificate" way={[]}>
    <p>{t('This program cannot sign with a certificate. Verify the return on the portal.')}</p>
  </StartScreen>
);
