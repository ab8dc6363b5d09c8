import { expect, test, vi } from 'vitest';
import { moveUnaskedAnswers } from '../engine/not-asked';
import { recompute } from '../engine/rules/computing';
import { rulesOf } from '../engine/rules/state';
import { prepare, stateOn } from './prepare';
import { row } from './scenario';
import trust from './spent-abroad';

// Section 10(23C) asks for application to the objects, not for application in India.
test('an institution owes nothing on the ten lakh that cost a trust its exemption', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const state = stateOn(trust.today);
  const institution = {
    ...trust.answers,
    ReturnFurnishedSec: '4C',
    FilingStatus_SecExemptionClaimed: '23CIV',
    RegApprUnderITADtls: [
      row('RegApprUnderITADtls', {
        SectionRegistered: 'II',
        RegApprovalDate: '2021-09-24',
        EffectiveDate: '2021-04-01',
      }),
    ],
  };
  const { formData } = prepare(institution, state);
  const rules = rulesOf(formData, state);
  // Institutions are not asked for details of application abroad, unlike trusts.
  recompute(rules, formData, moveUnaskedAnswers(rules, formData).setAside);
  expect(formData).toMatchObject({
    TotalB_Total: 0,
    TotalAmt_Total: 9000000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
  });
});
