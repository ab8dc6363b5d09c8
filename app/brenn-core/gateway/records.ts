import type { FormData } from '../../../engine/context';
import { call, type Call, handled } from '../platform/call';
import { environment } from '../platform/environment';
import { desktopOnly } from '../platform/where';
import { withAnswered } from '../return/answered';
import { state, type AcknowledgementRecord } from '../return/return-state';
import { draftIdOf, newState, noteSentState, stateOf } from './draft-states';
import { isWaiting, notStoredYet, storeAll, storeWaiting, supersedeDraft, type Upload } from './drafts';
import { decryptUsingAES256, encryptUsingAES256 } from './encryption';
import { gateway } from './state';
import { namesOf, panOf } from './taxpayer';

/** A draft or pre-filled data in a list from the local back end. Only `formdata` is encrypted. */
export interface OfflineRecord {
  /** 0 for a draft that is not on the disk yet. */
  id: number;
  kind: 'draft' | 'prefill';
  pan: string;
  fullName: string;
  modified_date: string;
  assessmentyr: string;
  itrType: string;
  /** The transaction number under which the return would be filed as it is; pre-filled data have none. */
  transactionNo?: string;
  /** The id of the stored state; missing in drafts that scripts have saved. */
  stateId?: string;
  /** When the return was last sent to the portal without an answer. */
  sentAt?: string;
  /** When the previous draft was saved. It is restored if this one is deleted. */
  former?: string;
  /** Missing unless the list was requested with its data. */
  formdata: string;
}

/** Which records to list or delete. For lists, the year may have either name; a deletion needs `Assesment_Year`. */
export interface RecordFilter {
  PAN?: string;
  Assesment_Year?: string;
  Assessment_Year?: string;
  Form_type?: string;
  /** Whether to include the encrypted data, which are long and not shown in lists. */
  formdata?: boolean;
}

interface Done {
  errorMsg: string;
}
/** Sends a request and returns whether the back end has carried it out. */
export async function isDone(request: Call<Done> | undefined) {
  const reply = await request?.start().catch(() => undefined);
  return reply?.errorMsg === 'OK';
}

type Records<T = OfflineRecord> = Done & { data: T[]; strangers?: Strangers };

/** Files in the data folder that look like returns, but whose names were not given by this program. */
export interface Strangers {
  folder: string;
  names: string[];
}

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

/**
 * Lists stored records together with drafts that could not be written to the disk yet; to the user there is no
 * difference.
 */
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

/** Lists the records that a new return would replace, so that the user can be asked first. */
export const checkRecordInDB = desktopOnly((record: RecordFilter) => {
  // Whether a draft is locked can be seen only from its data.
  const formdata = environment.lockedReturns.includes(String(record.PAN).toUpperCase()) || undefined;
  return listed('/checkRecord', { ...record, formdata });
});

/** Whether a draft can't be decrypted with the current key. */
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
 * Deletes the draft of a PAN and year with its previous versions, or the pre-filled data if that is the `kind`. With a
 * state id, only the return with that state is deleted, and the previous draft is restored.
 */
export const deleteDraft = desktopOnly(
  (record: RecordFilter & { kind?: 'draft' | 'prefill'; stateId?: string }): Call<Done> => {
    const request = localHandled<Done>('POST', '/deleteDraftRecord', record);
    if (record.kind === 'prefill') return request;
    const { PAN, Assesment_Year, stateId } = record;
    return { start: () => supersedeDraft(PAN?.toUpperCase(), Assesment_Year, request.start, false, stateId) };
  },
);

/** Saves a record. Its fields are also written into the offline request, from which the screens read them later. */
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

/** Replaces the stored draft by a whole return: the open one, or one from a file. */
export const saveOnlineDraft = desktopOnly((formData: FormData = state.formData): Call<Done> => {
  const isOpen = formData === state.formData;
  const assessmentYear = String(formData.ITR_Form_Ass_Year);
  const pan = panOf(formData);
  const stateId = isOpen ? newState() : crypto.randomUUID();
  if (isOpen) noteSentState({ pan, assessmentYear, stateId });
  const request = saveRequest(
    '/saveOnlineDraft',
    { itrType: formData.itrType, data: encryptUsingAES256(withAnswered(formData)), pan, stateId },
    formData,
    isOpen ? gateway.offlineRequest : { assessmentYear },
  );
  const replace = async () => {
    // The replaced draft is kept by the back end, so its last changes have to be stored first.
    await storeAll();
    if (isWaiting({ pan, assessmentYear })) throw new Error('The last answers of the draft are not stored.');
    return request.start();
  };
  return { start: () => supersedeDraft(pan, assessmentYear, replace, isOpen) };
});

export const filingKey = (formData = state.formData) => ({
  pan: panOf(formData),
  assessmentYear: String(formData.ITR_Form_Ass_Year),
  itrType: String(formData.itrType),
});

/** Creates the record of a filing. `formData` is the return that was sent; another one may have been opened since. */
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
 * Stores in a draft on the disk which uploads have no answer yet. The id of its state does not change, so a window that
 * has opened the draft meanwhile can still save it.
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

/** The filings of the open return, or of all returns, that are stored on this machine. */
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
