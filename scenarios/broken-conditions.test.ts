import { beforeAll, expect, test, vi } from 'vitest';
import trust from './electoral-trust';
import party from './political-party';
import { prepare, stateOn } from './prepare';
import type { Answers } from './scenario';

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/** Which conditions are not kept, and what is exempt then. */
function resultOf({ answers, today }: typeof party | typeof trust, changed: Answers, section: string) {
  const { formData } = prepare({ ...answers, ...changed }, stateOn(today));
  const broken = Object.entries(formData).flatMap(([key, state]) =>
    key.startsWith(`${section}_`) && state === 'BROKEN' ? key.slice(section.length + 1) : [],
  );
  return { broken, formData };
}

test.each<[condition: string, answers: Answers]>([
  ['Registration', { RegisterUS29A: 'N' }],
  ['Books', { BooksOfAccMaintained: 'N' }],
  ['Record', { VoluntaryContributionElecBond: 'N' }],
  ['Audit', { AccountsAudited: 'N' }],
  ['Cash', { DonExceElectoralBond: 'Y' }],
  ['Report', { ReportUs29: 'N' }],
  // The due date was 15 November 2024.
  ['Report', { ScheduleLA_SubmissionDate: '2024-11-16' }],
  ['Return', { FilingStatus_OrigRetFiledDate: '2024-11-16' }],
])('a party that breaks the condition "%s" loses the exemption: %o', (condition, answers) => {
  const { broken, formData } = resultOf(party, answers, 'Section13A');
  expect(broken).toEqual([condition]);
  expect(formData).toMatchObject({ PartB_TI2_ExemptionUs13_A: 0, Section13A_Taxed: 5000000 });
});

test('a party without large contributions needs no record of them, and a condoned delay costs nothing', () => {
  const small = { VoluntaryContribution: 'N', VoluntaryContributionElecBond: null };
  const condoned = { IncomeTaxSec: '20', FilingStatus_OrigRetFiledDate: null };
  const { broken, formData } = resultOf(party, { ...small, ...condoned }, 'Section13A');
  expect(broken).toEqual([]);
  expect(formData.PartB_TI2_ExemptionUs13_A).toBe(5000000);
});

test.each<[condition: string, answers: Answers]>([
  ['Books', { BooksOfAccMaintained: 'N' }],
  ['Contributors', { VoluntaryContribution: 'N' }],
  ['Parties', { RecordsMaintainedWithPAN: 'N' }],
  ['Audit', { AccountsAudited: 'N' }],
  ['Report', { ReportAsPerRule17CA: 'N' }],
  // 95 % of 1,02,00,000 are 96,90,000.
  ['Distributed', { VoluntaryContributionDtls_DistributedToParties: 9689999 }],
])('an electoral trust that breaks the condition "%s" loses the exemption', (condition, answers) => {
  const { broken, formData } = resultOf(trust, answers, 'Section13B');
  expect(broken).toEqual([condition]);
  expect(formData).toMatchObject({
    VoluntaryContributionDtls_TotAmtExeUndSec13B: 0,
    Section13B_Taxed: 10000000,
  });
});
