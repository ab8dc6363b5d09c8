import type { FormData } from '../../engine/context';
import { rowsIn } from '../../engine/form-data';
import { guarded } from '../../engine/members';
import { NOT_ASKED_KEY, isWorthKeeping } from '../../engine/not-asked';
import { isFiled } from '../../engine/rules/schedules';
import { yearSpan } from '../../law/year';
import { ask } from '../brenn-core/dialogs/ask';
import { whileBusy } from '../brenn-core/dialogs/busy';
import { errorAlert } from '../brenn-core/gateway/alerts';
import { continueDraft } from '../brenn-core/gateway/draft-states';
import { notStoredYet, markUnchanged } from '../brenn-core/gateway/drafts';
import { decryptUsingAES256 } from '../brenn-core/gateway/encryption';
import { filingsOf, isFiledAsItIs, applyKnownFilings } from '../brenn-core/gateway/filed-version';
import {
  backButtonUtilityType,
  loadMappingDynamic,
  setBackImportDownload,
} from '../brenn-core/gateway/journeys';
import { getDraftPrefilById, isSameDraft, type OfflineRecord } from '../brenn-core/gateway/records';
import { storeOfflineLogin } from '../brenn-core/gateway/requests';
import { panOf } from '../brenn-core/gateway/taxpayer';
import { computeNewReturn } from '../brenn-core/open-return';
import { environment, pdmsInfo } from '../brenn-core/platform/environment';
import { getUtilityType } from '../brenn-core/platform/where';
import { GoneElsewhere, whileHere } from '../brenn-core/platform/while-here';
import { readAnswered } from '../brenn-core/return/answered';
import { chapters } from '../brenn-core/return/contents';
import { mergeStored } from '../brenn-core/return/merge-stored';
import { returnChanged, startReturn, state } from '../brenn-core/return/return-state';
import { setAsideData, reconcileReturn, isComputed, ticksOf } from '../brenn-core/return/schedules';
import { t } from '../brenn-core/texts/translate';
import { loadPlaces } from '../return-page/page/follow-error';
import { formatAmount } from '../return-page/page/amount';
import { hasStatusPage, leaveSummary, navigateToITR, prefillMapping } from './begin-return';
import { formDataOf } from './import/prefill';
import { keepPrefilled } from './import/prefill-derived';
import { isOursAlone } from './one-window';

async function recordById(id: number) {
  const [record] = (await getDraftPrefilById(id)!.start()).data ?? [];
  if (!record) throw new Error(`There is no record ${id}.`);
  return record;
}

/** The content of a listed record. Its last answers may not be on the disk yet, and are taken from memory then. */
async function contentOf(listed: OfflineRecord) {
  const newer = notStoredYet().find((draft) => isSameDraft(draft, listed));
  const read = newer ?? (listed.formdata ? listed : await recordById(listed.id));
  const content = JSON.parse(decryptUsingAES256(read.formdata));
  // If the file was renamed to another PAN, its answers would end up in the return of that PAN, so it is not opened.
  const holder = panOf(content.formData ?? content);
  if (holder && holder.toUpperCase() !== listed.pan)
    throw new Error(`The record of ${listed.pan} holds data of ${holder}.`);
  return { content, read };
}

/** Fills in the PAN from the record, because the fields that pages read may lack it. */
const withPan = (formData: FormData, { pan }: OfflineRecord): FormData => {
  const own = panOf(formData) || pan;
  return { ...formData, OrgFirmInfo_PAN: own, PersonalInfo_PAN: formData.PersonalInfo_PAN || own };
};

/** Shows the first page of an opened draft. Scripts can replace this function. */
export const firstPage = {
  show: (form: string, _year: string, _draft: FormData): void => navigateToITR(form),
};

/** Opens a stored draft. No page is shown before everything is loaded. */
async function reopen(record: OfflineRecord, show = firstPage.show) {
  const { pan, assessmentyr: year } = record;
  const { content, read } = await whileHere(contentOf(record));
  const form: string = content.itrType;
  if (!pdmsInfo.itrs[form]) throw new Error(`This program has no form ${form}.`);
  const formData = await whileHere(computeNewReturn(form, { ITR_Form_Ass_Year: year }));
  if (!formData) return;
  const inEveryReturn = { ...formData };
  const { answers, lost } = readAnswered(content, year);
  const draft = withPan(answers, record);
  mergeStored(draft, year, formData);
  const known = await whileHere(filingsOf(formData));
  // Reserving this return closes the one that was open before. This comes after all loading, so that until here the
  // user can still go back to the other return.
  if (!(await isOursAlone(pan, year))) return;
  startReturn(formData, { importdraft: true });
  continueDraft(read);
  // The draft may have been saved after a tick had changed, but before its page was left. Its schedules then do not
  // match the ticks yet.
  reconcileReturn();
  storeOfflineLogin({ assessmentYear: year });
  void loadMappingDynamic();
  applyKnownFilings(known);
  markUnchanged();
  // Computes the transaction number of the draft. It is stored with the draft and tells whether this is the filed
  // version.
  void isFiledAsItIs();
  show(form, year, draft);
  if (lost.size > 0) await showLostAnswers(lost, GONE);
  // Drafts of this program list their proposed values. A draft without this list was read from a file, which may hold
  // answers that the return does not ask for.
  else if (!answers.proposals) await showLostAnswers(leftOutOf(answers, inEveryReturn), NOT_ASKED);
}

const GONE = {
  title: 'The form no longer has a place for some answers',
  text: 'They do not count now: {answers}. Enter them again where they belong.',
  otherwise: 'Close',
};
const NOT_ASKED = {
  title: 'The return does not ask for all that the file holds',
  text: 'Some entries in these parts do not count: {answers}. If they belong in the return, correct the answer or tick on which they depend, and they are back.',
  otherwise: 'Close',
};

/**
 * The answers of an opened return that do not count, because they were set aside or because their schedule is not
 * ticked.
 */
function leftOutOf(answers: FormData, inEveryReturn: FormData) {
  const { formData } = state;
  const aside: FormData = Object.assign(
    {},
    formData[NOT_ASKED_KEY],
    ...Object.values(setAsideData(formData)),
  );
  const isUnticked = (key: string) =>
    key in formData && isWorthKeeping(answers[key]) && !isComputed(key) && !isFiled(ticksOf([key]), formData);
  const hasCellsAside = (key: string) =>
    rowsIn(formData[key]).some((row) => Object.values(row[NOT_ASKED_KEY] ?? {}).some(isWorthKeeping));
  const keys = Object.keys(answers).filter(
    (key) =>
      answers[key] !== inEveryReturn[key] &&
      (isWorthKeeping(aside[key]) || isUnticked(key) || hasCellsAside(key)),
  );
  return new Map(keys.map((key) => [key, 0]));
}

/** Tells the user which answers do not count, by the parts of the return to which they belonged. */
async function showLostAnswers(lost: Map<string, number>, notice: typeof GONE) {
  if (lost.size === 0) return;
  const { pages } = await loadPlaces();
  const partOf = (key: string): string => {
    const own = chapters.value.find(({ linked }) => linked?.some(({ name }) => pages[key]?.includes(name)));
    if (own) return own.code ?? own.title;
    return key.includes('_') ? partOf(key.replace(/_[^_]*$/, '')) : 'Parts that it no longer has';
  };
  const answers = [...lost].map(([key, amount]) =>
    amount ? `${t(partOf(key))}: ₹ ${formatAmount(amount, { signed: true })}` : t(partOf(key)),
  );
  // After this the draft is saved without the names of these answers, even if nothing else has changed, so that they
  // are shown only once.
  void ask(notice, { answers: [...new Set(answers)].join('; ') }).then(returnChanged);
}

/** Begins a return from stored pre-filled data. */
async function beginFrom(record: OfflineRecord) {
  const { id, pan, assessmentyr: year } = record;
  const { formData, prefillData } = (await whileHere(contentOf(record))).content;
  if (!formData) throw new Error(`Record ${id} holds no pre-filled data.`);
  // An earlier version may have taken over less from the same pre-filled data. What is missing is added; the stored
  // form data stay as they are.
  const taken =
    prefillData &&
    guarded({}, formDataOf)(prefillData, await whileHere(prefillMapping()), { pan, assessmentYear: year });
  if (!(await isOursAlone(pan, year))) return;
  startReturn({ ...taken, ...withPan(formData, record), ITR_Form_Ass_Year: year }, { prefillData });
  keepPrefilled(state.formData);
  storeOfflineLogin({ assessmentYear: year });
  void loadMappingDynamic();
  setBackImportDownload('offline/index_page');
  if (hasStatusPage() && getUtilityType()) backButtonUtilityType();
  // Computes the new return before it opens the next page, because that page validates answers.
  else await leaveSummary('offline/index_page', false);
}

const OF_ANOTHER_YEAR = 'This return is of assessment year {year}: open it with the program of that year.';

/** Opens a stored record. If that fails, the user is told why; in any case the screen can be used again. */
export const openRecord = (asked: OfflineRecord | Promise<OfflineRecord>, show?: typeof firstPage.show) =>
  whileBusy(async () => {
    try {
      const record = await whileHere(Promise.resolve(asked));
      const { assessmentyr: year } = record;
      if (year !== environment.assessmentYear) {
        errorAlert(false, t(OF_ANOTHER_YEAR, { year: yearSpan(year) }));
        return;
      }
      await (record.kind === 'draft' ? reopen(record, show) : beginFrom(record));
    } catch (error) {
      if (error instanceof GoneElsewhere) return;
      console.error(error);
      errorAlert(false, t('This record could not be opened. It stays as it is.'));
    }
  });

export const getByIdDrafts = (id: number) => openRecord(recordById(id));
export const getByIdPrefill = getByIdDrafts;

/** Merges the draft into the computed empty return and shows its first page. */
export function _navigateToItr(itrType: string, assessmentYear: string, rawData: FormData) {
  mergeStored(rawData, assessmentYear);
  reconcileReturn();
  navigateToITR(itrType);
}

// Scripts find this function on the home screen, with those of this module.
export { navigateToITR };
