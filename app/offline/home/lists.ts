import { batch, computed, signal } from '@preact/signals';
import { assessmentYear } from '../../../law/year';
import { whileBusy } from '../../brenn-core/dialogs/busy';
import { errorAlert } from '../../brenn-core/gateway/alerts';
import { stateOf } from '../../brenn-core/gateway/draft-states';
import { filings } from '../../brenn-core/gateway/known-filings';
import {
  checkRecordInDB,
  deleteDraft,
  filterDraftrecords,
  filterPrefillrecords,
  getDrafts,
  getPrefills,
  isDone,
  type OfflineRecord,
  type RecordFilter,
  type Strangers,
} from '../../brenn-core/gateway/records';
import { environment } from '../../brenn-core/platform/environment';
import { GoneElsewhere, stopWaiting, whileHere } from '../../brenn-core/platform/while-here';
import type { AcknowledgementRecord } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { whileNotElsewhere } from '../one-window';
import { openRecord } from '../opener';

interface FilterField {
  control: 'Assessment_Year' | 'Form_type';
  label: string;
  options: [value: string, text: string][];
  missing: string;
}

const year = (missing: string): FilterField => ({
  control: 'Assessment_Year',
  label: 'Assessment year',
  options: [[environment.assessmentYear, assessmentYear]],
  missing,
});

/** The differences between the list of drafts and the list of pre-filled data. */
const kinds = {
  draft: {
    title: 'Drafts',
    searchLabel: 'Search the drafts',
    none: 'No Drafts Available',
    button: 'btnDFilter',
    form: 'Filter_Draft_Form',
    fields: [
      year('Assessment Year is Required'),
      {
        control: 'Form_type',
        label: 'Form',
        options: [['itr7', 'ITR 7']],
        missing: 'Filing type is Required',
      },
    ] as FilterField[],
    all: () => getDrafts({})?.start(),
    matching: (filter: RecordFilter) => filterDraftrecords(filter)?.start(),
    openText: 'Edit',
    deleteTitle: 'Delete this draft?',
  },
  prefill: {
    title: 'Pre-filled data',
    searchLabel: 'Search the pre-filled data',
    none: 'No Prefills Available',
    button: 'btnPFilter',
    form: 'Filter_Prefill_Form',
    fields: [year('Assessment Year Required')],
    all: () => getPrefills({ Assesment_Year: environment.assessmentYear })?.start(),
    matching: (filter: RecordFilter) => filterPrefillrecords(filter)?.start(),
    openText: 'Begin the return',
    deleteTitle: 'Delete these pre-filled data?',
  },
};

function recordList(name: keyof typeof kinds) {
  const kind = kinds[name];
  const records = signal<OfflineRecord[]>();
  /** Whether the list is filtered; the number of matching records is then shown. */
  const filtered = signal(false);
  /** Whether the records differ in form or year, so that a filter is useful. */
  const differ = computed(
    () =>
      new Set(records.value?.map(({ itrType }) => itrType)).size > 1 ||
      !!records.value?.some(({ assessmentyr }) => assessmentyr !== environment.assessmentYear),
  );
  /** The last filing of each return, by PAN and year; undefined until it is loaded. */
  const filed = signal<Map<string, AcknowledgementRecord>>();
  const filingOf = ({ pan, assessmentyr }: OfflineRecord) => filed.value?.get(`${pan} ${assessmentyr}`);
  const strangers = signal<Strangers>();
  const failed = signal(false);
  const panelOpen = signal(false);
  /** What is chosen in the filter, also while its panel is closed. */
  const chosen = signal<Record<string, string>>({});
  /** The record that the user wants to delete, until he confirms or cancels. */
  const unwanted = signal<OfflineRecord>();
  /** The record from which a return is to begin, and the drafts that it would replace. */
  const replaced = signal<{ by: OfflineRecord; drafts: OfflineRecord[] }>();

  let newest: object | undefined;
  /**
   * Shows the records of a reply. Replies without data are ignored, and so are replies to anything but the latest
   * request.
   */
  async function show(
    reply: Promise<{ data?: OfflineRecord[]; strangers?: Strangers }> | undefined,
    byFilter: boolean,
  ) {
    newest = reply;
    try {
      const read = await reply;
      if (newest !== reply) return;
      batch(() => {
        failed.value = false;
        panelOpen.value = false;
        if (!read?.data) return;
        records.value = read.data;
        strangers.value = read.strangers;
        filtered.value = byFilter;
      });
    } catch {
      if (newest === reply) failed.value = true;
    }
  }
  const load = () => {
    panelOpen.value = false;
    if (name === 'draft')
      void filings({})
        .then(
          (all) =>
            (filed.value = new Map(all.map((filing) => [`${filing.pan} ${filing.assessmentYear}`, filing]))),
        )
        .catch(console.error);
    return show(kind.all(), false);
  };

  return {
    name,
    ...kind,
    records,
    strangers,
    filtered,
    differ,
    filingOf,
    /** Whether an upload of the return got no answer from the portal, and no later filing is known. */
    isUnanswered: (record: OfflineRecord) =>
      !!filed.value && !!record.sentAt && record.sentAt > (filingOf(record)?.filedAt ?? ''),
    failed,
    panelOpen,
    chosen,
    unwanted,
    replaced,
    async open(record: OfflineRecord) {
      const { pan, assessmentyr } = record;
      // Stops opening a record that was clicked before, so that only the last one is opened.
      stopWaiting();
      try {
        // The user is asked before pre-filled data replace a draft.
        const asked = name === 'prefill' && checkRecordInDB({ PAN: pan, Assesment_Year: assessmentyr });
        const stored = asked ? (await whileHere(asked.start())).data : [];
        const drafts = stored.filter(({ kind }) => kind === 'draft');
        if (drafts.length > 0) replaced.value = { by: record, drafts };
        else await openRecord(record);
      } catch (cause) {
        if (!(cause instanceof GoneElsewhere))
          errorAlert(false, t('This record could not be opened. It stays as it is.'));
      }
    },
    replace: () => openRecord(replaced.value!.by),
    /** Loads all records, without a filter. */
    load,
    apply: (filter: RecordFilter) => show(kind.matching(filter), true),
    async remove() {
      const { pan: PAN, assessmentyr: Assesment_Year, itrType: Form_type, ...record } = unwanted.value!;
      unwanted.value = undefined;
      const remove = async () => {
        const asked = { PAN, Assesment_Year, Form_type, kind: name, stateId: stateOf(record) };
        if (!(await isDone(deleteDraft(asked)))) errorAlert(false, t('The record could not be deleted.'));
      };
      await whileBusy(async () => {
        if (name === 'draft') await whileNotElsewhere(PAN, Assesment_Year, remove);
        else await remove();
        await load();
      });
    },
  };
}

export type RecordList = ReturnType<typeof recordList>;

const newLists = () => [recordList('draft'), recordList('prefill')];
let first: RecordList[] | undefined;

/** Loads the lists while the landing page is shown, so that the home screen opens with them. */
export function readyLists() {
  first = newLists();
  return Promise.all(first.map((list) => list.load()));
}

/** The lists for the home screen. Those loaded at the start are used only once, because they may be outdated later. */
export function takeLists() {
  const lists = first ?? newLists();
  first = undefined;
  return lists;
}
