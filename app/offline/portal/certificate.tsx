import { t } from '../../brenn-core/texts/translate';
import { StartScreen } from '../start-screen';

/** Signature certificates need a device and a program of their own. */
export const DscVerificationComponent = () => (
  <StartScreen label="dsc verification" title="Verification with a signature certificate" way={[]}>
    <p>{t('This program cannot sign with a certificate. Verify the return on the portal.')}</p>
  </StartScreen>
);
