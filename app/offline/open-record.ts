import type { FormData } from '../../engine/context';
import { rowsIn } from '../../engine/form-data';
import { guarded } from '../../engine/members';
import { ASIDE, isMissed } from '../../engine/not-asked';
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
import { asideIn, reconcileReturn, isComputed, ticksOf } from '../brenn-core/return/schedules';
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

/** What is stored under a listed record. Its last answers may not be on the disk yet. */
async function contentOf(listed: OfflineRecord) {
  const newer = notStoredYet().find((draft) => isSameDraft(draft, listed));
  const read = newer ?? (listed.formdata ? listed : await recordById(listed.id));
  const content = JSON.parse(decryptUsingAES256(read.formdata));
  // Its file may have been given the name of another: its answers would go into the return of that PAN.
  const holder = panOf(content.formData ?? content);
  if (holder && holder.toUpperCase() !== listed.pan)
    throw new Error(`The record of ${listed.pan} holds data of ${holder}.`);
  return { content, read };
}

/** The PAN stands beside the data of a record; in the data it may lack where the pages look for it. */
const withPan = (formData: FormData, { pan }: OfflineRecord): FormData => {
  const own = panOf(formData) || pan;
  return { ...formData, OrgFirmInfo_PAN: own, PersonalInfo_PAN: formData.PersonalInfo_PAN || own };
};

/** Shows a draft that is open now. A script can do that in its own way. */
export const firstPage = {
  show: (form: string, _year: string, _draft: FormData): void => navigateToITR(form),
};

/** Opens a stored draft: nothing is on view before all of it is there. */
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
  // It closes the return that is open: until then the way back leads there.
  if (!(await isOursAlone(pan, year))) return;
  startReturn(formData, { importdraft: true });
  continueDraft(read);
  // It may have been stored between a tick and the way off its page.
  reconcileReturn();
  storeOfflineLogin({ assessmentYear: year });
  void loadMappingDynamic();
  applyKnownFilings(known);
  markUnchanged();
  // From now on its draft tells whether it is what was filed.
  void isFiledAsItIs();
  show(form, year, draft);
  if (lost.size > 0) await showLostAnswers(lost, GONE);
  // Only a file is silent on what was proposed.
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

/** What does not count of the answers with which a return was opened: it was set aside, or has only lost its tick. */
function leftOutOf(answers: FormData, inEveryReturn: FormData) {
  const { formData } = state;
  const aside: FormData = Object.assign({}, formData[ASIDE], ...Object.values(asideIn(formData)));
  const isUnticked = (key: string) =>
    key in formData && isMissed(answers[key]) && !isComputed(key) && !isFiled(ticksOf([key]), formData);
  const hasCellsAside = (key: string) =>
    rowsIn(formData[key]).some((row) => Object.values(row[ASIDE] ?? {}).some(isMissed));
  const keys = Object.keys(answers).filter(
    (key) =>
      answers[key] !== inEveryReturn[key] && (isMissed(aside[key]) || isUnticked(key) || hasCellsAside(key)),
  );
  return new Map(keys.map((key) => [key, 0]));
}

/** Names answers that do not count by the parts in which they stood. */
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
  // From then on the draft is stored without their names, though nothing else may change: they are told once.
  void ask(notice, { answers: [...new Set(answers)].join('; ') }).then(returnChanged);
}

/** Begins a return from stored pre-filled data. */
async function beginFrom(record: OfflineRecord) {
  const { id, pan, assessmentyr: year } = record;
  const { formData, prefillData } = (await whileHere(contentOf(record))).content;
  if (!formData) throw new Error(`Record ${id} holds no pre-filled data.`);
  // They open as they were stored. The version that has done so may have taken over less of the same data.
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
  // The status page judges answers, so the new return is computed first.
  else await leaveSummary('offline/index_page', false);
}

const OF_ANOTHER_YEAR = 'This return is of assessment year {year}: open it with the program of that year.';

/** Opens a stored record. Whatever comes of it, the user knows and the screen is free again. */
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

/** Puts the draft over the computed empty return and shows its first page. */
export function _navigateToItr(itrType: string, assessmentYear: string, rawData: FormData) {
  mergeStored(rawData, assessmentYear);
  reconcileReturn();
  navigateToITR(itrType);
}
