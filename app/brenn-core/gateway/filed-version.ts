import type { FormData } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { fingerprint } from '../platform/digests';
import { jsonNow, jsonOfOpenReturn } from '../return/check';
import { canTellVersions, edits, state, type AcknowledgementRecord as Filing } from '../return/return-state';
import { recompute } from '../return/rules';
import { isoDay } from '../texts/dates';
import { filings, isOriginal, noteFiling } from './known-filings';
import { acknowledged } from './records';

// Which version of the open return the portal has, and what is known of the first return of its year.

/** The return JSON as it would be filed now, and of which version it is. */
export async function transaction() {
  const changes = edits.value;
  const json = JSON.stringify(await jsonOfOpenReturn());
  return { json, version: { transactionNo: fingerprint(json), edits: changes } };
}

canTellVersions(
  guarded('', (formData: FormData) => {
    const json = state.filed && jsonNow(formData);
    return json ? fingerprint(JSON.stringify(json)) : '';
  }),
);

/** The portal has the open return. */
export function know(filing: Filing) {
  state.filed = filing;
  if (isOriginal(filing.section)) nameFirst(filing);
}

/** Lets the rules know of the first return of the year, which a revised one names. */
function nameFirst(first: Filing) {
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

/** The filings of a return that this machine knows; none when they can't be had. */
export const filingsOf = (formData: FormData) => filings(acknowledged(formData)).catch(() => []);

/** Knows a return again that was filed before it was opened. */
export async function recallFiling() {
  const { formData } = state;
  const known = await filingsOf(formData);
  if (formData === state.formData) recall(known);
}

/** Notes what the known filings tell of the open return: the last one, and the first return of the year. */
export function recall(known: Filing[]) {
  state.filed ??= known.at(-1);
  const first = known.find(({ section }) => section === undefined || isOriginal(section));
  if (first) nameFirst(first);
}

/** Whether the portal has the open return just as it is. */
export async function isFiledAsItIs() {
  const { formData, filed } = state;
  if (!filed) return false;
  const now = await transaction().catch(console.error);
  if (now && formData === state.formData) state.version = now.version;
  return now?.version.transactionNo === filed.transactionNo;
}

/** Notes how the user verifies the open return, or that he has: what is verified stays so. */
export async function noteVerification(verification: Filing['verification'], filed = state.filed!) {
  if (filed.verification === 'verified') return;
  const filing = { ...filed, verification };
  if (state.filed === filed) know(filing);
  await noteFiling(filing);
}
