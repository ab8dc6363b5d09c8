// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { draftfilter } from './record-filter';

/**
 * Both drafts get form ITR 7, so a search for the form alone must find both.
 */
const draft = (pan: string, fullName: string, assessmentyr: string, day: string) => ({
  ...{ id: 1, kind: 'draft' as const, itrType: 'itr7', formdata: '' },
  ...{ pan, fullName, assessmentyr, modified_date: `${day}T12:00:00.000Z` },
});
const drafts = [
  draft('AAATS0001F', 'Trust 7', '2024', '2024-03-05'),
  draft('AAATS0002F', 'Marwar Trust', '2023', '2023-07-10'),
];

// “mar” must miss Trust 7, although it was saved in March, while “05-Mar” has a digit and so
// reaches the date. “T12” occurs in the stored timestamp, which must not be searched.
test.each([
  ['itr 7', ['Trust 7', 'Marwar Trust']],
  ['trust 7', ['Trust 7']],
  ['2023-24', ['Marwar Trust']],
  ['marwar 2023', ['Marwar Trust']],
  ['05-Mar', ['Trust 7']],
  ['10 jul 2023', ['Marwar Trust']],
  ['mar', ['Marwar Trust']],
  ['T12', []],
])('"%s" finds %j', (search, found) => {
  expect(draftfilter(drafts, search).map(({ fullName }) => fullName)).toEqual(found);
});
