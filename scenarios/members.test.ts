/*
 * Checks how the make-up of a body decides its rate of surcharge, with the orchard's answers and a
 * fixed income. Each character of the members string becomes one member row, so '75' gives a
 * member of status 7 and one of status 5. The third case keeps such rows although the status is 6,
 * and expects them to have no effect.
 */
import { expect, test, vi } from 'vitest';
import orchard from './body-with-orchard';
import { prepare, stateOn } from './prepare';
import { row } from './scenario';

// The tax on interest of 3 crore is 88,12,500, before surcharge.
test.each([
  ['an association of companies alone: 15 %', '5', '77', 1321875],
  ['one with another member: 25 %', '5', '75', 2203125],
  ['a juridical person has no members, whatever was once entered: 25 %', '6', '77', 2203125],
])('surcharge of %s', (_who, status, members, surcharge) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { formData } = prepare(
    {
      ...orchard.answers,
      OrgFirmInfo_StatusOrCompanyType: status,
      OrgFirmInfo_SubStatus: status === '5' ? '5i' : null,
      PartB_TI2_NetAgricultureIncomeOrOtherIncomeForRate: null,
      IncOthThanOwnRaceHorse_InterestDeposits: 30000000,
      PartnerOrMemberInfo: [...members].map((Status) => row('PartnerOrMemberInfo', { Status })),
    },
    stateOn(orchard.today),
  );
  // 15 % of 88,12,500 is 13,21,875, and 25 % is 22,03,125.
  expect(formData.ComputationOfTaxLiability_TotalSurcharge).toBe(surcharge);
});
