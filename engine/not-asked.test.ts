import { expect, test } from 'vitest';
import { moveUnaskedAnswers } from './not-asked';
import { inRows, record } from './rules/fixture';
import { createRuleSet } from './rules/rule-set';

test('what is not asked leaves the return, and comes back with its question', () => {
  const metadata = {
    ...record('Trust.HasFirms', 'string'),
    ...record('Trust.Purpose', 'string'),
    ...inRows(['Firm'], 'Name', 'string'),
  };
  const rules = createRuleSet(metadata, {
    askedWhen: [['@{Trust.HasFirms}=="Y"', ['Firm', 'Trust_Purpose']]],
  });
  const firms = [{ Firm_Name: 'Asha & Sons' }];
  const formData: Record<string, unknown> = { Trust_HasFirms: 'N', Firm: firms, Trust_Purpose: 'rent' };
  expect(moveUnaskedAnswers(rules, formData)).toEqual({ setAside: ['Firm', 'Trust_Purpose'], restored: [] });
  expect(formData).toMatchObject({ Firm: [], Trust_Purpose: null });
  expect(moveUnaskedAnswers(rules, formData)).toEqual({ setAside: [], restored: [] });
  formData.Trust_HasFirms = 'Y';
  formData.Trust_Purpose = 'shares';
  moveUnaskedAnswers(rules, formData);
  expect(formData).toMatchObject({ Firm: firms, Trust_Purpose: 'shares' });
});
