import type { FormData } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { fingerprint } from '../platform/digests';
import { jsonNow, jsonOfOpenReturn } from '../return/check';
import { setVersionOf, edits, state, type AcknowledgementRecord as Filing } from '../return/return-state';
import { recompute } from '../return/rules';
import { isoDay } from '../texts/dates';
import { filings, isOriginal, noteFiling } from './known-filings';
import { filingKey } from './records';

// Functions that record which version of the open return the portal has, and which return was the first of its year.

/** The return JSON as it would be filed now, with its transaction number. */
export async function currentTransaction() {
  const changes = edits.value;
  const json = JSON.stringify(await jsonOfOpenReturn());
  return { json, version: { transactionNo: fingerprint(json), edits: changes } };
}

setVersionOf(
  guarded('', (formData: FormData) => {
    const json = state.filed && jsonNow(formData);
    return json ? fingerprint(JSON.stringify(json)) : '';
  }),
);

/** Notes that the open return was filed. An original return is also noted as the first return of its year. */
export function recordFiling(filing: Filing) {
  state.filed = filing;
  if (isOriginal(filing.section)) setFirstReturn(filing);
}

/** Puts the first return of the year into the form data, since a revised return refers to it. */
function setFirstReturn(first: Filing) {
  const { formData } = state;
  const known: FormData = {
    FirstReturn_Number: first.Ack_number,
    FirstReturn_FiledOn: isoDay(new Date(first.filedAt)),
    FirstReturn_IsVerified: first.verification === 'verified' ? 'Y' : 'N',
  };
  if (first.verification === 'elsewhere') known.FirstReturn_FiledOn = known.FirstReturn_IsVerified = '';
  const changed = Object.keys(known).filter((key) => formData[key] !== known[key]);
  Object.assign(formData, known);
  if (changed.length > 0) recompute(formData, changed);
}

/** The known filings of a return; an empty list if they can't be loaded. */
export const filingsOf = (formData: FormData) => filings(filingKey(formData)).catch(() => []);

/** Loads the filings of a return that was filed before it was opened. */
export async function loadKnownFilings() {
  const { formData } = state;
  const known = await filingsOf(formData);
  if (formData === state.formData) applyKnownFilings(known);
}

/** Takes the last filing and the first return of the year from the known filings. */
export function applyKnownFilings(known: Filing[]) {
  state.filed ??= known.at(-1);
  const first = known.find(({ section }) => isOriginal(section));
  if (first) setFirstReturn(first);
}

/** Whether the open return was filed exactly as it is now. */
export async function isFiledAsItIs() {
  const { formData, filed } = state;
  if (!filed) return false;
  const now = await currentTransaction().catch(console.error);
  if (now && formData === state.formData) state.version = now.version;
  return now?.version.transactionNo === filed.transactionNo;
}

/** Notes how the user verifies the return, or that it is verified; a verified return stays verified. */
export async function noteVerification(verification: Filing['verification'], filed = state.filed!) {
  if (filed.verification === 'verified') return;
  const filing = { ...filed, verification };
  if (state.filed === filed) recordFiling(filing);
  await noteFiling(filing);
}
