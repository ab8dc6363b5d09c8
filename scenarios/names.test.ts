/// <reference types="vite/client" />
import { expect, test } from 'vitest';
import { isPan } from '../app/brenn-core/gateway/taxpayer';
import { PAN } from '../form/formats';
import { gather } from '../tools/generate/form';
import { modules } from './prepare';

/**
 * The sources are loaded as plain text by path and are not run. Tests and the not-drawn folders
 * are left out.
 */
const sources = import.meta.glob<string>(
  ['../app/**/*.{ts,tsx}', '!../app/**/*test*', '!../app/**/not-drawn/**'],
  { eager: true, query: '?raw', import: 'default' },
);

/** Keys from other forms, and two names that only look like keys. */
// prettier-ignore
const OTHERS = [
  'AssesseeName_FirstName', 'AssesseeName_MiddleName', 'AssesseeName_LastName', 'OrgFirmInfo_AssesseeName',
  'PersonalInfo_PAN', 'FilingStatus_NewTaxRegime', 'CoOwners_CoOwnersMode', 'OthersIncDtlsOthSrc_Upto15Of6',
  'BankDetails_UseForRefund', 'verification_capacity', 'Declaration_Capacity', 'INVALID_PAN', 'verification_screens_itr7',
];

// A key is split at its first underscore, so PartB_TI_TotalIncome gives PartB and TI_TotalIncome.
// It is reported if it is unknown while one of its halves belongs to a field; if neither does, it
// passes as some other identifier.
test('what the screens read of a return by name is a field of it', () => {
  const { fields } = gather(modules);
  const names = new Set(fields.map(({ name }) => name));
  const entities = new Set(fields.map(({ entity }) => entity));
  const known = new Set([...OTHERS, ...names, ...fields.flatMap(({ key, tables }) => [key, ...tables])]);
  // If a field is renamed in only one place, the name in the other one is reported.
  const lost = Object.entries(sources).flatMap(([file, source]) =>
    [...source.matchAll(/\b([A-Za-z]+)_(\w+)/g)]
      .filter(([key, entity, name]) => !known.has(key) && (entities.has(entity) || names.has(name)))
      .map(([key]) => `${file} reads ${key}, which is no field; correct the name.`),
  );
  expect(lost).toEqual([]);
});

test('the screens before a return take the PANs that its fields take, and refuse others in the same words', () => {
  // The brackets keep the anchors around the whole pattern, even if it contains alternatives.
  const isRight = new RegExp(`^(${PAN.pattern})$`);
  // The fourth letter alone varies, so both checks must agree on which letters may stand there.
  for (const letter of 'ABCDEFGHIJKLMNOPQRSTUVWXYZ') {
    const pan = `AAA${letter}A1234C`;
    // Lower case must get the same answer as upper case. The PAN stands in both lists so that a
    // failure shows its letter.
    expect([pan, isPan(pan), isPan(pan.toLowerCase())]).toEqual([pan, isRight.test(pan), isRight.test(pan)]);
  }
  // This searches the text of the screen, so the wording has to stand there literally.
  expect(sources['../app/offline/pan-and-year.tsx']).toContain(PAN.says[0]);
});
