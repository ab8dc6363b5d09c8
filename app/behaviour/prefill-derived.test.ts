// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { state } from '../brenn-core/return/return-state';
import * as prefill from './prefill-derived';

test('pre-filled data bring what stands in no field of their own', () => {
  const tenants = [
    { panOfTenant: 'A', aadhaarofTenant: '1' },
    { panOfTenant: 'B', aadhaarofTenant: '2' },
    {},
  ];
  // The amounts mix a number, a missing entry and a numeric text, and must still add up: 5 + 7 =
  // 12.
  state.prefillData = {
    incDeductionsOthIncCPC: [{ othSrcOthAmount: 5 }, null, { othSrcOthAmount: '7' }],
    form26as: { scheduleHP: { propertyDetails: [{ tenantDetails: tenants }, { tenantDetails: tenants }] } },
  };
  const tenant = (pan?: string) => ({ TenantDetails_PANofTenant: pan, TenantDetails_AadhaarofTenant: 'own' });
  // Position decides which tenants are compared. A meets A and gets the number 1, X meets B and
  // keeps its own. The third pair has no PAN on either side; two undefined values would be equal,
  // so only the check that `panOfTenant` is filled keeps that row unchanged. The second pre-filled
  // property has no counterpart here and must be passed over.
  const formData = { PropertyDetails: [{ TenantDetails: ['A', 'X', undefined].map(tenant) }] };
  prefill.pushPrefillDataToFormdataForOs(formData);
  expect(formData).toHaveProperty('IncOthThanOwnRaceHorse_IntrstFrmIncmTaxRefund', 12);
  const rows = prefill.prefillDataForHPTendentDetails(formData)
    .PropertyDetails as typeof formData.PropertyDetails;
  expect(rows[0].TenantDetails.map((row) => row.TenantDetails_AadhaarofTenant)).toEqual(['1', 'own', 'own']);

  const record = { a: '2001-04-01', b: '2001-04-02', c: '1990-01-01', d: '' };
  // The day itself and later dates are copied as they are, while 1990 is raised to 2001-04-01. An
  // empty source is skipped, so its target key is not even created.
  prefill.copyDateInfoTOCGDateFieldsAtSummaryLevel({ A: 'a', B: 'b', C: 'c', D: 'd' }, record);
  expect(record).toMatchObject({ A: '2001-04-01', B: '2001-04-02', C: '2001-04-01' });
  expect(record).not.toHaveProperty('D');

  const income = (code: string, amount: unknown) => ({
    OtherSourceIncome_OthSrcNatureDescCode: code,
    OtherSourceIncome_OthSrcOthAmount: amount,
  });
  // The two refund rows merge into the first, 1 + 2 = 3, and the dividend row keeps its place
  // between them.
  const incomes = { OtherSourceIncome: [income('TAX', 1), income('DIV', '5'), income('TAX', 2)] };
  expect(prefill.setDivInOthSrc(incomes, null, 'itr1').OtherSourceIncome).toEqual([
    income('TAX', 3),
    { ...income('DIV', '5'), OthersIncDtlsOthSrc_Upto15Of6: 5 },
  ]);
});
