import type { FormData } from '../../../engine/context';
import { call, type Call, handled } from '../platform/call';
import { environment } from '../platform/environment';
import { desktopOnly } from '../platform/where';
import { withAnswered } from '../return/answered';
import { state, type AcknowledgementRecord } from '../return/return-state';
import { draftIdOf, newState, sendState, stateOf } from './draft-states';
import { isWaiting, notStoredYet, storeAll, storeWaiting, supersedeDraft, type Upload } from './drafts';
import { decryptUsingAES256, encryptUsingAES256 } from './encryption';
import { gateway } from './state';
import { namesOf, panOf } from './taxpayer';

/** A draft or a pre-fill as the local back end lists it; its data are encrypted. */
export interface OfflineRecord {
  /** 0 for a draft that is not on the disk yet. */
  id: number;
  kind: 'draft' | 'prefill';
  pan: string;
  fullName: string;
  modified_date: string;
  assessmentyr: string;
  itrType: string;
  /** Under which the return would be filed as it stands; missing in drafts of earlier versions of this program. */
  transactionNo?: string;
  /** Tells what is stored now from all that was or will be; missing in drafts of earlier versions. */
  stateId?: string;
  /** When it last went to the portal without an answer. */
  sentAt?: string;
  /** When the draft was last saved that comes back once this one is deleted. */
  former?: string;
  /** Missing in a list that did not ask for it. */
  formdata: string;
}

/** Lists and deletions spell the year `Assesment_Year`, filters `Assessment_Year`. */
export interface RecordFilter {
  PAN?: string;
  Assesment_Year?: string;
  Assessment_Year?: string;
  Form_type?: string;
  /** Whether the data of each record are wanted too: they are long, and lists don't show them. */
  formdata?: boolean;
}

interface Done {
  errorMsg: string;
}
/** Whether the back end has done what it was asked. */
export async function isDone(request: Call<Done> | undefined) {
  const reply = await request?.start().catch(() => undefined);
  return reply?.errorMsg === 'OK';
}

type Records<T = OfflineRecord> = Done & { data: T[]; strangers?: Strangers };

/** Files beside the records that look like returns, but have names that the program does not give. */
export interface Strangers {
  folder: string;
  names: string[];
}

/** A request to the local back end. */
const local = <T>(method: 'GET' | 'POST', path: string, body?: unknown) =>
  call<T>(method, `${environment.master.offlineMaster}${path}`, { body });

const localHandled = <T>(...request: Parameters<typeof local>) => handled(local<T>(...request));

export const isSameDraft = (one: OfflineRecord, other: OfflineRecord) =>
  other.kind === 'draft' &&
  one.pan === other.pan &&
  one.assessmentyr === other.assessmentyr &&
  one.itrType === other.itrType;

const passes = (record: OfflineRecord, { PAN, Form_type, ...years }: RecordFilter) => {
  const year = years.Assesment_Year ?? years.Assessment_Year;
  return (
    (!PAN || PAN.toUpperCase() === record.pan) &&
    (!year || year === record.assessmentyr) &&
    (!Form_type || Form_type === record.itrType)
  );
};

/** Lists stored records. A draft that the disk has refused so far is as good as stored to its user. */
function listed(path: string, filter: RecordFilter): Call<Records> {
  const asked = localHandled<Records>('POST', path, filter);
  return {
    async start() {
      const { data, ...reply } = await asked.start();
      const waiting = notStoredYet().filter((record) => passes(record, filter));
      const others = data?.filter((record) => !waiting.some((draft) => isSameDraft(draft, record)));
      const newest = waiting.flatMap((draft) => {
        const [first, before] = [...waiting, ...(data ?? [])].filter((other) => isSameDraft(draft, other));
        if (first !== draft) return [];
        const isSame = before && draftIdOf(stateOf(draft)) === draftIdOf(stateOf(before));
        return { ...draft, former: isSame ? before.former : before?.modified_date };
      });
      return { ...reply, data: others && [...newest, ...others] };
    },
  };
}

export const getDrafts = desktopOnly((filter: RecordFilter) =>
  listed(environment.end.offlineGetDraft, filter),
);

export const getPrefills = desktopOnly((filter: RecordFilter) =>
  localHandled<Records>('POST', environment.end.offlineGetPrefill, filter),
);

export const filterDraftrecords = desktopOnly((filter: RecordFilter) =>
  listed('/filterDraftRecords', filter),
);

export const filterPrefillrecords = desktopOnly((filter: RecordFilter) =>
  localHandled<Records>('POST', '/filterPrefillRecords', filter),
);

/** Asked before a new return takes the place of what is stored. */
export const checkRecordInDB = desktopOnly((record: RecordFilter) => {
  // Only its data tell whether a draft still waits for its key.
  const formdata = environment.lockedReturns.includes(String(record.PAN).toUpperCase()) || undefined;
  return listed('/checkRecord', { ...record, formdata });
});

/** Whether a draft about which the user is asked opens only once its key is given back. */
export function isLocked({ formdata }: OfflineRecord) {
  try {
    return !!formdata && !decryptUsingAES256(formdata);
  } catch {
    return true;
  }
}

export const getDraftPrefilById = desktopOnly((id: number | string) =>
  localHandled<Records>('GET', `${environment.end.offlineGetById}/${id}`),
);

export { getDraftPrefilById as getDraftPrefillById };

/**
 * Deletes the draft of a PAN and year with its former ones, or their pre-fill when that is the kind. Where a state is given,
 * only the return with that state is deleted, and the former one comes back.
 */
export const deleteDraft = desktopOnly(
  (record: RecordFilter & { kind?: 'draft' | 'prefill'; stateId?: string }): Call<Done> => {
    const request = localHandled<Done>('POST', '/deleteDraftRecord', record);
    if (record.kind === 'prefill') return request;
    const { PAN, Assesment_Year, stateId } = record;
    return { start: () => supersedeDraft(PAN?.toUpperCase(), Assesment_Year, request.start, false, stateId) };
  },
);

/** Sends the offline request with the record's fields written into it, from where the screens read them on. */
function saveRequest(
  path: string,
  record: { data: string; pan: unknown; itrType?: unknown; stateId?: string },
  formData = state.formData,
  request = gateway.offlineRequest,
) {
  if (!request) throw new Error('No PAN and year were chosen, so there is no record to save.');
  const pan = record.pan || request.pan;
  return localHandled<Done>('POST', path, Object.assign(request, record, { pan }, namesOf(formData)));
}

export const savePrefill = desktopOnly(() => {
  const { formData, prefillData } = state;
  return saveRequest(environment.end.offlineSavePrefill, {
    data: encryptUsingAES256({ prefillData, formData }),
    pan: formData.PersonalInfo_PAN || formData.OrgFirmInfo_PAN,
  });
});

/** Stores a whole return in the place of its draft: the open one, or one that was filled elsewhere. */
export const saveOnlineDraft = desktopOnly((formData: FormData = state.formData): Call<Done> => {
  const isOpen = formData === state.formData;
  const assessmentYear = String(formData.ITR_Form_Ass_Year);
  const pan = panOf(formData);
  const stateId = isOpen ? newState() : crypto.randomUUID();
  if (isOpen) sendState({ pan, assessmentYear, stateId });
  const request = saveRequest(
    '/saveOnlineDraft',
    { itrType: formData.itrType, data: encryptUsingAES256(withAnswered(formData)), pan, stateId },
    formData,
    isOpen ? gateway.offlineRequest : { assessmentYear },
  );
  const replace = async () => {
    // The draft in whose place it comes is kept with its last answers.
    await storeAll();
    if (isWaiting({ pan, assessmentYear })) throw new Error('The last answers of the draft are not stored.');
    return request.start();
  };
  return { start: () => supersedeDraft(pan, assessmentYear, replace, isOpen) };
});

/** By what the acknowledgement of a return is found. */
export const filingKey = (formData = state.formData) => ({
  pan: panOf(formData),
  assessmentYear: String(formData.ITR_Form_Ass_Year),
  itrType: String(formData.itrType),
});

/** A filing of the open return, or of one that was open when it was sent. */
export const newFiling = (
  Ack_number: string,
  loginpan: string,
  transactionNo: string,
  formData = state.formData,
  filedAt = new Date().toISOString(),
): AcknowledgementRecord => ({
  Ack_number,
  loginpan,
  ...filingKey(formData),
  transactionNo,
  filedAt,
  verification: '',
  section: String(formData.IncomeTaxSec ?? ''),
});

export const storeAcknowledgement = (filing: AcknowledgementRecord) =>
  local<Done>('POST', '/saveAcknowledgement', filing);

export const saveAcknowledgement = desktopOnly((...filing: Parameters<typeof newFiling>) =>
  storeAcknowledgement(newFiling(...filing)),
);

/**
 * Notes in a stored draft which uploads of the return wait for an answer. It stays the state that it was: whoever has
 * opened it meanwhile can store his next one over it.
 */
export async function noteInDraft(formData: FormData, unanswered: Upload[]) {
  const name = filingKey(formData);
  await storeWaiting();
  const filter = { PAN: name.pan, Assessment_Year: name.assessmentYear, Form_type: name.itrType };
  const [draft] = (await getDrafts({ ...filter, formdata: true })?.start())?.data ?? [];
  if (!draft) return;
  const { formdata, fullName, transactionNo } = draft;
  const stateId = stateOf(draft);
  await local<Done>('POST', '/saveDraft', {
    ...name,
    surName: fullName,
    data: encryptUsingAES256({ ...JSON.parse(decryptUsingAES256(formdata)), unanswered }),
    transactionNo,
    stateId,
    sentAt: unanswered.at(-1)?.at,
    over: [stateId],
  }).start();
}

/** The filings that this machine knows of the open return, or of all returns. */
export const getAcknowledgement = desktopOnly((wanted: object = filingKey()) =>
  local<Records<AcknowledgementRecord>>('POST', '/getAcknowledgement', wanted),
);

export const deleteAck = desktopOnly((record: Partial<AcknowledgementRecord>) =>
  localHandled<Done>('POST', '/deleteAckRecord', record),
);

export const getAppVersion = desktopOnly((): Call<string> => {
  const asked = localHandled<{ version?: string }>('GET', environment.end.offlineVersionCheck);
  return { start: async () => (await asked.start()).version || 'error in getting version' };
});
