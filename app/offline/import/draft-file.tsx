import { useSignal } from '@preact/signals';
import { useLayoutEffect, useMemo } from 'preact/hooks';
import type { FormData } from '../../../engine/context';
import type { Template } from '../../../engine/mapper/json-writer';
import type { RuleMetadata } from '../../../engine/rule-data';
import type { ScheduleEntities } from '../../../engine/rules/schedules';
import { days } from '../../../law/year';
import { ask } from '../../brenn-core/dialogs/ask';
import { whileBusy } from '../../brenn-core/dialogs/busy';
import { Dialog } from '../../brenn-core/dialogs/dialog';
import { savedAt } from '../../brenn-core/gateway/documents';
import { isOriginal } from '../../brenn-core/gateway/known-filings';
import {
  checkRecordInDB,
  isDone,
  isLocked,
  type OfflineRecord,
  saveOnlineDraft,
} from '../../brenn-core/gateway/records';
import { loadAsset } from '../../brenn-core/platform/assets';
import { environment, pdmsInfo } from '../../brenn-core/platform/environment';
import { getUtilityType } from '../../brenn-core/platform/where';
import { whileHere } from '../../brenn-core/platform/while-here';
import { loadOptions } from '../../brenn-core/return/options';
import { state } from '../../brenn-core/return/return-state';
import { loadRules } from '../../brenn-core/return/rules';
import { dayText, isoDay, momentText } from '../../brenn-core/texts/dates';
import { loadTexts, t } from '../../brenn-core/texts/translate';
import { whileNotElsewhere } from '../one-window';
import { openRecord } from '../open-record';
import { FORMER_KEPT, KEY_MISSING } from '../replace-dialog';
import { StartScreen } from '../start-screen';
import { draftOf, partsLeftOut } from './draft';
import { cancel, FileChoice, newChoice } from './file-choice';
import { readJson } from './read-json';

/** Whether the program serves form 5 or 6. The heading then also mentions JSON files of other programs. */
const getUtilityItr5 = () => /[56]/.test(String(getUtilityType()));

const FILED = {
  title: 'Has this return been filed?',
  text: 'It was signed on {date}. What is corrected after filing is filed as a revised return, under section 139(5).',
  action: 'Yes, it has been filed',
  otherwise: 'Not yet',
};

const FILED_LONG_AGO = {
  ...FILED,
  text: 'It was signed on {date}. A correction that raises the tax is now filed as an updated return, under section 139(8A). For a refund, first have the delay condoned, then choose section 119(2)(b) under “General information”. After a notice, choose its section there.',
};

/** The answers of an updated return that follow from the filed return on which it is based. */
const updating = (filed: FormData): FormData => ({
  IncomeTaxSec: '21',
  PreviouslyFiledForThisAY: 'Y',
  PreviouslyFiledForThisAY_139_8A: { 11: '1', 12: '2' }[String(filed.IncomeTaxSec)],
  Applicable_139_8A_ITRForm: 'ITR7',
  Applicable_139_8A_OrigRetFiledDate: filed.FilingStatus_OrigRetFiledDate,
  // Only one of these three totals applies to a return. Other programs write the other two as 0, so the highest is the
  // right one.
  PartB_ATI_LatestTotInc: Math.max(
    ...['PartB_TI_TotalIncome', 'PartB_TI2_GrossTotalIncome', 'PartB_TI3_TotIncome'].map((key) =>
      Number(filed[key] ?? 0),
    ),
  ),
  PartB_ATI_LastAmtPayable: filed.TaxPaid_BalTaxPayable,
  PartB_ATI_Refund: filed.Refund_RefundDue,
});

/**
 * Removes a date of signing that has passed, because interest would be computed only up to that day. The section of an
 * original return depends on this date, so it is removed, too. If the return was filed, it becomes a revised return or,
 * if it is too late for that, an updated one.
 */
async function signedAnew(draft: FormData): Promise<FormData> {
  const [signed, today] = [String(draft.verification_Date ?? ''), isoDay(new Date())];
  if (signed >= today) return draft;
  const isFirst = isOriginal(draft.IncomeTaxSec);
  const unsigned = { ...draft, verification_Date: null, ...(isFirst && { IncomeTaxSec: null }) };
  if (!signed) return unsigned;
  const isFiled = (question: typeof FILED) => ask(question, { date: dayText(signed) });
  if (today <= days.lastForLateAndRevised)
    return isFirst && (await isFiled(FILED)) ? { ...unsigned, IncomeTaxSec: '17' } : unsigned;
  const mayBeUpdated = (isFirst || draft.IncomeTaxSec === '17') && today <= days.lastForUpdated;
  return mayBeUpdated && (await isFiled(FILED_LONG_AGO)) ? { ...unsigned, ...updating(draft) } : unsigned;
}

const A_MINUTE = 60_000;

/** Says whether the stored draft or the file is newer, and what happens to the draft. */
function Ages({ draft, file }: { draft: OfflineRecord; file: string }) {
  const saved = savedAt(file);
  const isNewer = saved && Date.parse(draft.modified_date) >= saved.getTime() + A_MINUTE;
  const ages = isNewer
    ? 'The draft of {pan} is newer: it was last saved on {date}, the file on {saved}.'
    : saved
      ? 'The file is newer: it was saved on {saved}, the draft of {pan} on {date}.'
      : 'The draft of {pan} was last saved on {date}. The name of the file does not say when that was saved.';
  return (
    <>
      <p>
        {t(ages, {
          pan: draft.pan,
          date: momentText(draft.modified_date),
          saved: saved ? momentText(saved) : '',
        })}
      </p>
      <p>
        {t(isLocked(draft) ? KEY_MISSING : 'What was changed only in the draft is not in the file.')}{' '}
        {t(FORMER_KEPT)}
      </p>
    </>
  );
}

/** Imports a draft that was begun in another program, and stores it on this machine. */
export function import_draft_ITR_filled_onlineComponent() {
  // Scripts store the chosen status here. It does not hold for the imported draft.
  useLayoutEffect(() => void delete state.formData.Status, []);
  const choice = useMemo(newChoice, []);
  const read = useSignal<FormData>({});
  const leftOut = useSignal<string[]>([]);
  /** The stored draft that the imported one would replace. */
  const replaced = useSignal<OfflineRecord>();
  /** Whether the imported draft could not be stored in its place. */
  const hasFailed = useSignal(false);
  const year = environment.assessmentYear;

  const storedDraft = async () => {
    const record = { PAN: String(read.value.OrgFirmInfo_PAN), Assesment_Year: year };
    return (await checkRecordInDB(record)!.start()).data.find(({ kind }) => kind === 'draft');
  };

  async function jsonPatch(text?: string) {
    const content = readJson(text);
    const [template, metadata, schedules] = await whileHere(
      Promise.all([
        loadAsset<Template>(`js/uploaditr7_${year}.json`),
        loadAsset<RuleMetadata>(`json/sol_pdms_data/itr7_pdm_info_${pdmsInfo.itrs.itr7}.json`),
        loadAsset<ScheduleEntities>(`js/schedule_entities_mapping_itr7_${year}.json`),
        loadOptions(),
        loadTexts('contents'),
        loadRules('itr7'),
      ]),
    );
    const draft = draftOf(content, { template, metadata, schedules }, year);
    leftOut.value = partsLeftOut(content, draft, template);
    read.value = await whileHere(signedAnew(draft));
    replaced.value = await whileHere(storedDraft());
    if (!replaced.value) await replaceRecord();
  }

  async function store() {
    const saved = await isDone(saveOnlineDraft(read.value));
    choice.btnproceed.value = saved;
    // The dialog stays open, so that the user can try again there.
    hasFailed.value = !saved && !!replaced.value;
    if (hasFailed.value) return;
    replaced.value = undefined;
    if (!saved)
      choice.message.value = {
        id: 'server-error',
        text: 'The draft could not be stored. Choose the file once more.',
      };
    else if (leftOut.value.length === 0)
      choice.message.value = { id: 'upload-success', text: 'The draft is stored.' };
    else
      choice.message.value = {
        id: 'upload-success',
        text: 'The draft is stored, but not all of it: this program does not hold all of {parts} yet. Complete the return on the portal.',
        values: { parts: leftOut.value.map((part) => t(part)).join(', ') },
      };
  }
  async function replaceRecord() {
    await whileBusy(async () => {
      const pan = String(read.value.OrgFirmInfo_PAN);
      if (!(await whileHere(whileNotElsewhere(pan, year, store)))) keepStored();
    });
    // The draft is opened at once, unless the user should first read what is missing in it.
    if (choice.btnproceed.value && leftOut.value.length === 0) openStored();
  }

  const keepStored = () => {
    replaced.value = undefined;
    hasFailed.value = false;
    cancel(choice);
  };
  const openStored = () => openRecord(storedDraft().then((draft) => draft!));

  return (
    <StartScreen
      label="import-draft-itr-filled-online"
      title={
        getUtilityItr5()
          ? 'Import draft ITR filled in Online mode or import JSON generated from Excel/HTML utility'
          : 'Import draft ITR filled in online mode'
      }
      isInfo
      help="Choose the JSON file of the return. You go on with it here."
    >
      <FileChoice choice={choice} jsonPatch={jsonPatch} proceedText="Open the draft" proceed={openStored} />
      <Dialog open={!!replaced.value} isInfo title={t('There is a draft of this return')} close={keepStored}>
        {replaced.value && <Ages draft={replaced.value} file={choice.file.value?.name ?? ''} />}
        {hasFailed.value && (
          <p id="server-error" class="alert alert-danger" role="alert">
            {t('The draft could not be stored. Please try again.')}
          </p>
        )}
        <div class="screen-exits">
          <button type="button" class="btn btn-outline-danger" onClick={replaceRecord}>
            {t('Replace the draft')}
          </button>
          <button id="closeOnlineModal" type="button" class="btn btn-primary" autofocus onClick={keepStored}>
            {t('Keep the draft')}
          </button>
        </div>
      </Dialog>
    </StartScreen>
  );
}
