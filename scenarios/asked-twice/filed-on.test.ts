/*
 * Tests that a filing date and the acknowledgement number beside it are held against each other.
 * The first table changes a sample twice and expects isReported to give true for the first change
 * and false for the second. The second table leaves the date empty and reads what prepare
 * proposes.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import trust from '../charitable-trust';
import party from '../political-party';
import { prepare, stateOn } from '../prepare';
import type { Answers } from '../scenario';
import updated from '../updated-trust';
import { isReported } from './reported';

// Without void the arrow would return the spy, itself a function, and Vitest would run it as a
// cleanup after the tests.
beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

const audited = (changed: Answers) => ({
  AuditDetails: (trust.answers.AuditDetails as Answers[]).map((audit) => ({ ...audit, ...changed })),
});
const first = 'FilingStatus_OrigRetFiledDate';
const knownReturn = { FirstReturn_Number: '123456789290724', FirstReturn_FiledOn: '2024-07-29' };

// With a filing of 29 July known, 28 August is thirty days later and is reported, while 29 August
// is not.
test.each([
  ['a return', party, first, { FilingStatus_ReceiptNo: '123456789201124' }, {}],
  ['a return that was verified late', party, first, { [first]: '2024-08-28' }, { [first]: '2024-08-29' }],
  [
    'a return that this program has filed',
    party,
    first,
    { ...knownReturn, [first]: '2024-08-28' },
    { ...knownReturn, [first]: '2024-08-29' },
  ],
  [
    'a return that is updated',
    updated,
    'Applicable_139_8A_OrigRetFiledDate',
    { Applicable_139_8A_AcknowledgementNo: '123456789201224' },
    {},
  ],
  [
    'an audit report',
    trust,
    'AuditDetails_AuditReportFurnishDate',
    audited({ AuditDetails_AckNumAudtRpt: '123456780081124' }),
    audited({ AuditDetails_AckNumAudtRpt: '123456780020724' }),
  ],
])('the date of %s agrees with its acknowledgement number', (_, sample, told, parted, agreed) => {
  expect(isReported(sample, told, parted, agreed)).toEqual([true, false]);
});

test.each([
  ['another one than this program has filed', '123456789201124', '2024-11-20', 1575430],
  ['the one that this program has filed', '123456789290724', '2024-07-30', 0],
])('the acknowledgement number proposes the date: %s', (_, number, day, due) => {
  // The stored date is one day later than the 290724 that ends the number, so the second row shows
  // that it wins over those digits.
  const known = { ...knownReturn, FirstReturn_FiledOn: '2024-07-30' };
  const answers = { ...party.answers, ...known, FilingStatus_ReceiptNo: number, [first]: null };
  const { formData } = prepare(answers, stateOn(party.today));
  expect([formData[first], formData.TaxPaid_BalTaxPayable]).toEqual([day, due]);
});
