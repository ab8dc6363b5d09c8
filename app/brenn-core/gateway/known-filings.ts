import { terms } from '../../../law/year';
import { signal } from '@preact/signals';
import { showNotice } from '../dialogs/ask';
import type { AcknowledgementRecord as Filing } from '../return/return-state';
import { dayText, isoDay } from '../texts/dates';
import { t } from '../texts/translate';
import { getAcknowledgement, isDone, storeAcknowledgement } from './records';

const SECONDS_TO_NEXT_TRY = 2;

/**
 * Whether a section is 139(1) or 139(4). Only the original return of a year is filed under one of these; later returns
 * revise it.
 */
export const isOriginal = (section: unknown) => ['11', '12'].includes(String(section));

/** A valid acknowledgement number of 15 digits, or an empty text. */
export const acknowledgementNumber = (given: unknown) =>
  ['string', 'number'].includes(typeof given) ? (/^\s*(\d{15})\s*$/.exec(String(given))?.[1] ?? '') : '';

/** The known filings of the open return, or of all returns, in the order in which they were filed. */
export const filings = async (wanted?: object) => (await getAcknowledgement(wanted)?.start())?.data ?? [];

export function lastDayToVerify({ filedAt }: Filing) {
  const day = new Date(filedAt);
  day.setDate(day.getDate() + terms.daysToVerify);
  return day;
}

/** Whether the return still has to be verified here; one that was filed elsewhere may be verified there. */
export const isToVerify = ({ verification }: Filing) => !['verified', 'elsewhere'].includes(verification);

export const isOverdue = (filing: Filing) =>
  isToVerify(filing) && isoDay(new Date()) > isoDay(lastDayToVerify(filing));

/** Tells the user whether the return was filed and what is still to be done. */
export function filingText(filing: Filing, isAsItIs: boolean) {
  const values = {
    number: filing.Ack_number,
    day: dayText(filing.filedAt),
    until: dayText(lastDayToVerify(filing)),
  };
  if (filing.verification === 'elsewhere')
    return t(
      'A return for this year was filed elsewhere, under the number {number}. The website of the portal tells whether it is verified.',
      values,
    );
  if (filing.verification === 'verified')
    return isAsItIs
      ? t('The portal has this return under the number {number}.', values)
      : t(
          'An earlier version went to the portal on {day} under the number {number} and is verified. This one was not filed.',
          values,
        );
  if (isAsItIs && isOverdue(filing))
    return t(
      'The portal has this return under the number {number}. As far as this program knows, it was not verified by {until}. Verify it now: it counts as filed only on the day of verification.',
      values,
    );
  return isAsItIs
    ? t(
        'The portal has this return under the number {number}. It is still to be verified, by {until}.',
        values,
      )
    : t(
        'An earlier version went to the portal on {day} under the number {number}. Verify it by {until}: after that, it counts as filed only on the day of verification. This one was not filed.',
        values,
      );
}

/** Incremented whenever a filing is stored, so that lists of filings are updated. */
export const filingsNoted = signal(0);

/** Filings that are not stored on the disk yet, by acknowledgement number. */
const waiting = new Map<string, Filing>();

/** Stores a filing. If that fails, the user is shown the acknowledgement number, and storing is tried again. */
export async function noteFiling(filing: Filing) {
  waiting.set(filing.Ack_number, filing);
  await storeWaiting();
  if (waiting.has(filing.Ack_number))
    showNotice(
      'Write this number down',
      'The portal has the return under the number {number}, but this machine could not note it yet. Leave this window open: it is noted as soon as the program runs.',
      { number: filing.Ack_number },
    );
}

async function storeWaiting() {
  for (const [number, filing] of waiting) {
    if (!(await isDone(storeAcknowledgement(filing)))) continue;
    if (waiting.get(number) === filing) waiting.delete(number);
    filingsNoted.value++;
  }
  if (waiting.size > 0) setTimeout(storeWaiting, SECONDS_TO_NEXT_TRY * 1000);
}
