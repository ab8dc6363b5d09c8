import { expect, test, vi } from 'vitest';
import losses from './losses-distributed';
import { prepare, stateOn } from './prepare';
import { row } from './scenario';

// ₹ 1,81,455 are due, and asked for as ₹ 1,81,460.
test('who pays the balance as it is asked for owes nothing, and gets nothing back', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const state = stateOn(losses.today);
  const asked = prepare(losses.answers, state).formData.TaxPaid_BalTaxPayable;
  const challan = row('TaxPayment', {
    BSRCode: '6390009',
    DateDep: losses.today,
    SrlNoOfChaln: '00123',
    Amt: asked,
  });
  const { formData } = prepare({ ...losses.answers, TaxPayment: [challan] }, state);
  expect([asked, formData.TaxPaid_BalTaxPayable, formData.Refund_RefundDue]).toEqual([181460, 0, 0]);
});
