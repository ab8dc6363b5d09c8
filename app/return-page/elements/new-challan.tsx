import { openAlert } from '../../brenn-core/dialogs/alert';
import { currentRows, write } from '../../brenn-core/return/place';
import { changesIfTicked } from '../../brenn-core/return/schedules';
import { t } from '../../brenn-core/texts/translate';
import { usePage, useSheet } from '../page/context';
import { focusOn } from '../page/focus';

/** The fields of a new challan, each with the column of the tax payments into which it is copied. */
const COLUMNS = {
  PaymentForPartBTTI_NewBSRCode: 'TaxPayment_BSRCode',
  PaymentForPartBTTI_NewDateOfDeposit: 'TaxPayment_DateDep',
  PaymentForPartBTTI_NewSrlNoOfChallan: 'TaxPayment_SrlNoOfChaln',
};

/** A button that adds the new challan to the table of tax payments. */
export function NewChallan() {
  const page = usePage();
  const sheet = useSheet();
  if (page.definition.readOnly) return null;
  const answers = Object.keys(COLUMNS).map((key) => sheet.control(key));
  const add = ({ currentTarget: button }: { currentTarget: HTMLElement }) => {
    const behind = [...document.querySelectorAll<HTMLElement>('.return-page button')].filter(
      (other) => button.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING,
    );
    const payment = Object.fromEntries(
      Object.entries(COLUMNS).map(([key, column]) => [column, sheet.read(key)]),
    );
    const amount = sheet.read('PaymentForPartBTTI_NewTaxPaid');
    const ticked = changesIfTicked('TaxPayment');
    write(ticked);
    write({ TaxPayment: [...currentRows('TaxPayment'), { ...payment, TaxPayment_Amt: amount }] });
    page.setValues(Object.fromEntries(Object.keys(COLUMNS).map((key) => [key, null])));
    page.settle(['TaxPayment', ...Object.keys(ticked)]);
    openAlert({ message: t('The payment has been added to the taxes paid.'), icon: 'success' });
    // Once all tax is paid, these fields are gone, so the focus goes to the next button on the page.
    void focusOn(() => answers[0].nativeElement ?? behind.find(({ isConnected }) => isConnected));
  };
  return (
    <button
      type="button"
      class="btn btn-outline-primary"
      disabled={answers.some(({ value, valid }) => !value || !valid)}
      onClick={add}
    >
      {t('Add to the taxes paid')}
    </button>
  );
}
