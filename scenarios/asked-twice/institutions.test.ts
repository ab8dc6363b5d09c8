/*
 * Checks that amounts which an institution gives in its own schedule of receipts and again in
 * Schedule VC are compared when the return is checked. A row names the field that is to be told,
 * one set of answers in which the two schedules part, and further sets with which that field stays
 * silent. isReported lays these sets over the small-schools sample one at a time, so they don't
 * affect each other.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { row, type Answers } from '../scenario';
import schools from '../small-schools';
import { isReported } from './reported';

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

const hospital = (TotRcptVoluntaryContr: number) => ({
  FilingStatus_SecExemptionClaimed: '23CIIIAC',
  ScheduleIEIIIDtls: [
    row('ScheduleIEIIIDtls', {
      ObjectiveOfInstitution: '2',
      TotRcptVoluntaryContr,
      GovtGrants: 52000000,
      AmountAppliedObj: 90000000,
    }),
  ],
});
const inVC = { Local_GrantsReceivedFormGovt: 52000000, Local_OtherDonation: 20000000 };

test.each<[fact: string, told: string, parted: Answers, ...agreed: Answers[]]>([
  [
    'donations to a hospital that the Government finances',
    'ScheduleIEIIIDtls_TotRcptVoluntaryContr',
    { ...hospital(100000000), ...inVC },
    // The amount makes no difference to the condition, or there are no contributions.
    { ...hospital(80000000), ...inVC },
    hospital(100000000),
  ],
  [
    'grants',
    'ScheduleIEIIIDtls_GovtGrants',
    { ...hospital(100000000), Local_GrantsReceivedFormGovt: 42000000 },
    { ...hospital(100000000), Local_GrantsReceivedFormGovt: 62000000 },
    hospital(100000000),
  ],
  [
    'contributions to small schools',
    'ScheduleIE_IV_Temp_InVC',
    { Local_OtherDonation: 6000000 },
    { Local_OtherDonation: 1000000 },
  ],
])('%s in Schedule VC and not among the receipts are told', (_, told, parted, ...agreed) => {
  // A row may bring one agreeing set or more, and the expected list grows with them: with two it
  // is [true, false, false].
  expect(isReported(schools, told, parted, ...agreed)).toEqual([true, ...agreed.map(() => false)]);
});
