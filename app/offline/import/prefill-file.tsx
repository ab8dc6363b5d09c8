import { useMemo } from 'preact/hooks';
import { isDone, savePrefill } from '../../brenn-core/gateway/records';
import { getOfflineLogin } from '../../brenn-core/gateway/requests';
import { panOf } from '../../brenn-core/gateway/taxpayer';
import { environment } from '../../brenn-core/platform/environment';
import { navigate } from '../../brenn-core/platform/router';
import { whileHere } from '../../brenn-core/platform/while-here';
import { state } from '../../brenn-core/return/return-state';
import { beginFromPrefill, prefillMapping } from '../begin-return';
import { useBeginning } from '../replace-dialog';
import { StartScreen } from '../start-screen';
import { FileChoice, newChoice } from './file-choice';
import { formDataOf } from './prefill';
import { type Json, readJson } from './read-json';

/** Takes pre-filled data from a file and stores them as a record, from which the return begins. */
export function import_pre_filled_dataComponent() {
  const choice = useMemo(newChoice, []);
  // If the user has just entered a PAN, the file must be for that PAN; the open return then has a year but no PAN yet.
  // Otherwise the PAN is taken from the file.
  const wanted = useMemo(() => {
    const { formData } = state;
    return formData.ITR_Form_Ass_Year && !panOf(formData) ? getOfflineLogin()?.pan : undefined;
  }, []);
  const failed = () =>
    (choice.message.value = {
      id: 'server-error',
      text: 'The data could not be stored. Choose the file once more.',
    });
  const { ask, question } = useBeginning(failed);

  async function takeOver(prefillData: Json) {
    await beginFromPrefill(prefillData);
    if (await whileHere(isDone(savePrefill()))) navigate('offline/imported_pre_filled_json');
    else failed();
  }

  async function jsonPatch(text?: string) {
    const prefillData = readJson(text);
    const year = environment.assessmentYear;
    // The file is validated before it replaces anything that is stored.
    const mapping = await whileHere(prefillMapping());
    const read = formDataOf(prefillData, mapping, { assessmentYear: year, pan: wanted });
    const pan = String(read.OrgFirmInfo_PAN);
    const proceed = () => takeOver(prefillData);
    if (wanted) await proceed();
    else await ask({ pan, year, bringsData: true, importFlag: true, proceed });
  }

  return (
    <StartScreen
      label="import pre filled data"
      title="Import pre-filled data"
      isInfo
      help="Choose the JSON file that you downloaded from the portal."
    >
      <FileChoice choice={choice} jsonPatch={jsonPatch} />
      {question}
    </StartScreen>
  );
}
