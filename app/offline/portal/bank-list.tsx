/*
 * Shows a fixed list of bank names, untranslated, with a Cancel button that calls everifyLib. Each
 * name is also the key of its list item, so a name may stand in the list only once.
 */
import { everifyLib } from '../../brenn-core/gateway/filing';
import { t } from '../../brenn-core/texts/translate';
import { Screen } from '../../shell/screen';

const bankList = [
  'Axis Bank Ltd',
  'Canara Bank',
  'Central Bank of India',
  'ICICI Bank',
  'IDBI Bank',
  'Kotak Mahindra Bank',
  'State Bank of India',
];

/** The banks at whose cash machines a code for the verification can be generated. */
export const GenerateEvcBanklistComponent = () => (
  <Screen label="generate-evc-banklist" title="Bank Accounts" className="narrow">
    <p>{t('The list of banks which allow generating EVC through ATM are the following')}</p>
    <ul class="card bank-list">
      {bankList.map((bank) => (
        <li key={bank}>{bank}</li>
      ))}
    </ul>
    <button type="button" class="btn btn-outline-secondary" onClick={() => everifyLib()}>
      {t('Cancel')}
    </button>
  </Screen>
);
