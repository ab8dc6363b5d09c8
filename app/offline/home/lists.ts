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

/** Wherein the lists of the drafts and of the pre-fills differ. */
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

/** One list of the home screen while that is shown. */
function recordList(name: keyof typeof kinds) {
  const kind = kinds[name];
  const records = signal<OfflineRecord[]>();
  /** The records are those of a filter, and their number is told. */
  const filtered = signal(false);
  /** There is something to filter by. */
  const differ = computed(
    () =>
      new Set(records.value?.map(({ itrType }) => itrType)).size > 1 ||
      !!records.value?.some(({ assessmentyr }) => assessmentyr !== environment.assessmentYear),
  );
  /** The last filing of each return, by PAN and year; nothing before they are known. */
  const filed = signal<Map<string, AcknowledgementRecord>>();
  const filingOf = ({ pan, assessmentyr }: OfflineRecord) => filed.value?.get(`${pan} ${assessmentyr}`);
  const strangers = signal<Strangers>();
  const failed = signal(false);
  const panelOpen = signal(false);
  /** The record that the user wants to delete, until that is confirmed. */
  const unwanted = signal<OfflineRecord>();
  /** The drafts whose place the return would take that is to begin from a record. */
  const replaced = signal<{ by: OfflineRecord; drafts: OfflineRecord[] }>();

  let newest: object | undefined;
  /** A reply without data changes nothing, nor does one that comes after that to a later question. */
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
    /** Whether a return went to the portal after its last filing. */
    isUnanswered: (record: OfflineRecord) =>
      !!filed.value && !!record.sentAt && record.sentAt > (filingOf(record)?.filedAt ?? ''),
    failed,
    panelOpen,
    unwanted,
    replaced,
    async open(record: OfflineRecord) {
      const { pan, assessmentyr } = record;
      // The record that was clicked last is the one that is wanted.
      stopWaiting();
      try {
        // Pre-filled data begin no return over its draft unasked.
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
    /** Shows all records. */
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

/** Loads the lists while the landing page is on view, so that the home screen opens with them. */
export function readyLists() {
  first = newLists();
  return Promise.all(first.map((list) => list.load()));
}

/** The lists for the home screen as it opens. Those of the start serve once: later ones may be out of date. */
export function takeLists() {
  const lists = first ?? newLists();
  first = undefined;
  return lists;
}
