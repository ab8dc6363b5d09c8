import { computed, signal } from '@preact/signals';
import type { ErrorRecord as Finding } from '../../../engine/check/error-records';
import type { FormData, Row } from '../../../engine/context';
import { rowsIn } from '../../../engine/form-data';
import { url } from '../platform/router';
import type { SaidWarning } from './said-right';

/** A finding of the whole-return check, or of the portal, which says less. */
export type ErrorRecord = Partial<Finding> &
  Pick<Finding, 'ErrorValidations_ErrDescription' | 'ErrorValidations_ErrField'>;

/** A filing of a return, as the portal has acknowledged it. */
export interface AcknowledgementRecord {
  Ack_number: string;
  loginpan: string;
  pan: string;
  assessmentYear: string;
  itrType: string;
  transactionNo: string;
  filedAt: string;
  /**
   * How the user verifies the return; empty until he has chosen. Of one that was filed elsewhere the portal has told the
   * number alone, and `filedAt` is when it did.
   */
  verification: '' | 'later' | 'itrv' | 'verified' | 'elsewhere';
  /** The section under which it was filed; missing in those of earlier versions of this program. */
  section?: string;
}

const fresh = () => ({
  /** The first word of all states of the draft of this return. */
  draftId: crypto.randomUUID() as string,
  /** The open return. */
  formData: {} as FormData,
  /** The working copy of the page on screen: what is typed and computed there until the page is saved. */
  localFormData: {} as FormData,
  /** The return as it stood when it was opened, before anything was computed. */
  prefillFormData: {} as FormData,
  /** The pre-filled data from which the return was begun. */
  prefillData: undefined as unknown,
  /** Answers that the new tax regime excludes; the old one brings them back. */
  newTaxRegimeBackup: {} as FormData,
  /** The answers of the questions that routing conditions name, and the event that is being routed. */
  pageData: {} as FormData,
  datamodel: { eventId: '' },
  formErrors: [] as ErrorRecord[],
  formWarnings: [] as ErrorRecord[],
  /** The ticks of schedules in which the last check found nothing. */
  emptySchedules: [] as string[],
  errors: [] as ErrorRecord[],
  warnings: [] as ErrorRecord[],
  /** What the schema found when it was last asked for itself. */
  schemaErrors: [] as unknown[],
  submitErrors: false,
  /** The last filing of this return that the machine knows. */
  filed: undefined as AcknowledgementRecord | undefined,
  /** The transaction under which the return would be filed as it stood after so many changes. */
  version: { transactionNo: '', edits: -1 },
  importdraft: false,
  /** How the error list hands a page the field or row to show. */
  validateAllFields: false,
  validationFromErrors: false,
  invalidEntityName: undefined as string | undefined,
  invalidEntityIndex: undefined as number | undefined,
  /** Rows of nested tables to open inside the row that the error list leads to, from the outermost. */
  invalidInnerRows: [] as { table: string; index: number }[],
  errPath: '',
  /** What the error list says of the field to show. */
  errText: '',
  /** Where it is a warning: by what its record knows it once its user has called it right. */
  errWarning: undefined as SaidWarning | undefined,
  /** The field to show mends the mistake, but does not tell it: as the tick of a schedule that the return lacks. */
  errIsOfAnother: false,
  /** The fields with mistakes, or those with warnings, that the user is working off, from the one being mended on. */
  toMend: undefined as { kind: 'errors' | 'warnings' | 'right'; fields: string[] } | undefined,
  /** The table on view whose row the error list has asked for. */
  errRepetitivePlugin: undefined as HTMLElement | undefined,
  /** The rows of tables inside an edited part, as a cancel brings them back. */
  entsStore: {} as Record<string, Row[]>,
});

export type ReturnState = ReturnType<typeof fresh>;

/** All that belongs to one return. The plain scripts read and write it under its global names. */
export const state: ReturnState = fresh();

/** Counts up whenever another return is opened or the open one is replaced, for views that show it. */
export const opened = signal(0);

/** Counts the user's changes of the open return. */
export const edits = signal(0);
export const returnChanged = () => void edits.value++;

let versionOf = (_formData: FormData) => '';
/** The home screen is on view before the program can tell a version from its content. */
export const canTellVersions = (tell: typeof versionOf) => void (versionOf = tell);

/** The transaction under which a state of the open return would be filed; empty when that is not known. */
export const currentVersion = (formData = state.formData) =>
  state.version.edits === edits.value ? state.version.transactionNo : versionOf(formData);

/** Drops everything of the return before, so that nothing of it can reach the next, and starts with the given data. */
export function startReturn(formData: FormData = {}, more: Partial<ReturnState> = {}) {
  Object.assign(state, fresh(), { formData }, more);
  edits.value = 0;
  opened.value++;
}

/** The return as the user sees it: the working copy over what is saved. The caller may write its top level. */
export const currentReturn = (): FormData => ({ ...state.formData, ...workingCopy() });

/** The return as the user sees it, for who reads a few values by their keys: it is no copy, and has no list of them. */
export const lookUp = new Proxy<Readonly<FormData>>(
  {},
  { get: (_, key: string) => (key in state.localFormData ? state.localFormData : state.formData)[key] },
);

/** What follows from a few values of the return. Who shows that is drawn anew only when it differs. */
export const ofReturn = <T>(read: (data: FormData) => T) =>
  computed(() => {
    void [opened.value, edits.value, url.value];
    return read(lookUp);
  });

/** The working copy without its mark of the row that is being edited. */
export function workingCopy(): FormData {
  const typed = { ...state.localFormData };
  delete typed._RT;
  return typed;
}

/** Which row of which table the working copy marks as being edited on its own page. */
export const openRow = () =>
  state.localFormData._RT as { RT_EntityName: string; RTIndex: number } | undefined;

export const rowsOf = (data: FormData, table: string) => rowsIn(data[table]);

/** What plain scripts want to know of how a return came; the screens set it and read none of it. */
export const forScripts = { temp_isUploadJSON: false, DownloadPrefilled: false, importPrefilled: false };
