import { computed, signal } from '@preact/signals';
import type { ErrorRecord as Finding } from '../../../engine/check/error-records';
import type { FormData, Row } from '../../../engine/context';
import { rowsIn } from '../../../engine/form-data';
import { url } from '../platform/router';
import type { PlacedWarning } from './said-right';

/** A finding of the whole-return check, or one of the portal, which has fewer details. */
export type ErrorRecord = Partial<Finding> &
  Pick<Finding, 'ErrorValidations_ErrDescription' | 'ErrorValidations_ErrField'>;

/** A filing of a return that the portal has acknowledged. */
export interface AcknowledgementRecord {
  Ack_number: string;
  loginpan: string;
  pan: string;
  assessmentYear: string;
  itrType: string;
  transactionNo: string;
  filedAt: string;
  /**
   * How the user verifies the return; empty until he has chosen. For a return that was filed elsewhere only its number
   * is known, and `filedAt` is the time at which the portal reported that number.
   */
  verification: '' | 'later' | 'itrv' | 'verified' | 'elsewhere';
  /** The section under which the return was filed. */
  section: string;
}

const fresh = () => ({
  /** The id of the draft. The ids of its stored states begin with it. */
  draftId: crypto.randomUUID() as string,
  /** The open return. */
  formData: {} as FormData,
  /** The working copy of the shown page: what is typed and computed there until the page is saved. */
  localFormData: {} as FormData,
  /** The return as it was opened, before anything was computed. */
  prefillFormData: {} as FormData,
  /** The pre-filled data with which the return was started. */
  prefillData: undefined as unknown,
  /** Answers that the new tax regime excludes; they are restored if the user returns to the old regime. */
  newTaxRegimeBackup: {} as FormData,
  /** The answers on which routing conditions depend, and the event that is being routed. */
  pageData: {} as FormData,
  datamodel: { eventId: '' },
  formErrors: [] as ErrorRecord[],
  formWarnings: [] as ErrorRecord[],
  /** The ticks of the schedules that the last check found empty. */
  emptySchedules: [] as string[],
  errors: [] as ErrorRecord[],
  warnings: [] as ErrorRecord[],
  /** The findings of the last schema validation that a script has started. */
  schemaErrors: [] as unknown[],
  submitErrors: false,
  /** The last known filing of this return. */
  filed: undefined as AcknowledgementRecord | undefined,
  /** The transaction number for filing the return, and the number of changes for which it was computed. */
  version: { transactionNo: '', edits: -1 },
  importdraft: false,
  /** Set by the error list to tell a page which field or row to show. */
  validateAllFields: false,
  validationFromErrors: false,
  invalidEntityName: undefined as string | undefined,
  invalidEntityIndex: undefined as number | undefined,
  /** Rows of nested tables to open inside the row that the error list shows, from the outermost. */
  invalidInnerRows: [] as { table: string; index: number }[],
  errPath: '',
  /** The message of the error list about the field to show. */
  errText: '',
  /** If the message is a warning: the data by which it is recognised after the user has confirmed it as correct. */
  errWarning: undefined as PlacedWarning | undefined,
  /**
   * Whether the message belongs to another field. The field that is opened then only corrects the mistake, such as the
   * tick of a missing schedule, and does not show the message itself.
   */
  errIsOfAnother: false,
  /** The fields with errors or warnings that the user is going through, starting with the current one. */
  toMend: undefined as { kind: 'errors' | 'warnings' | 'right'; fields: string[] } | undefined,
  /** The HTML element of the table whose row the error list opens. */
  errRepetitivePlugin: undefined as HTMLElement | undefined,
  /** Copies of the table rows in the part that the user is editing, to restore them if he cancels. */
  entsStore: {} as Record<string, Row[]>,
});

export type ReturnState = ReturnType<typeof fresh>;

/** All data that belong to one return. Scripts read and write them as global variables. */
export const state: ReturnState = fresh();

/** Incremented whenever another return is opened or the open one is replaced. */
export const opened = signal(0);

/** The number of changes that the user has made to the open return. */
export const edits = signal(0);
export const returnChanged = () => void edits.value++;

let versionOf = (_formData: FormData) => '';
/**
 * Sets the function that computes the transaction number from the content of a return. It is set later, because the
 * home screen is shown before this function is loaded.
 */
export const setVersionOf = (tell: typeof versionOf) => void (versionOf = tell);

/** The transaction number under which a state of the open return would be filed; empty if it is not known. */
export const currentVersion = (formData = state.formData) =>
  state.version.edits === edits.value ? state.version.transactionNo : versionOf(formData);

/**
 * Starts another return. All data of the previous return are dropped, so that none of them can get into the new one.
 */
export function startReturn(formData: FormData = {}, more: Partial<ReturnState> = {}) {
  Object.assign(state, fresh(), { formData }, more);
  edits.value = 0;
  opened.value++;
}

/**
 * The return as shown: the working copy over the saved data. The object is new, so the caller may change its top level.
 */
export const currentReturn = (): FormData => ({ ...state.formData, ...workingCopy() });

/**
 * The return as shown, for reading single values by key. This is faster than `currentReturn`, as nothing is copied; its
 * keys can't be listed.
 */
export const lookUp = new Proxy<Readonly<FormData>>(
  {},
  { get: (_, key: string) => (key in state.localFormData ? state.localFormData : state.formData)[key] },
);

/**
 * A signal that is derived from the open return. Components that read it are rendered again only when the result
 * differs.
 */
export const ofReturn = <T>(read: (data: FormData) => T) =>
  computed(() => {
    void [opened.value, edits.value, url.value];
    return read(lookUp);
  });

/** The working copy without the marker of the edited row. */
export function workingCopy(): FormData {
  const typed = { ...state.localFormData };
  delete typed._RT;
  return typed;
}

/** The table and index of the row that is being edited on a page of its own. */
export const openRow = () =>
  state.localFormData._RT as { RT_EntityName: string; RTIndex: number } | undefined;

export const rowsOf = (data: FormData, table: string) => rowsIn(data[table]);

/** Flags about the origin of a return, for scripts only; the screens set them and never read them. */
export const forScripts = { temp_isUploadJSON: false, DownloadPrefilled: false, importPrefilled: false };
