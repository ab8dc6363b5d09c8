import { useMemo } from 'preact/hooks';
import { service } from '../../brenn-core/services';
import { navigate } from '../../brenn-core/router';
import { beginFromPrefill } from '../begin-return';
import { StartScreen } from '../start-screen';
import { FileChoice, newChoice } from './file-choice';
import { readJson } from './read-json';

/** Takes pre-filled data from a file and stores them as a record, from which the return begins. */
export function import_pre_filled_dataComponent() {
  const choice = useMemo(newChoice, []);

  async function jsonPatch(text?: string) {
    await beginFromPrefill(readJson(text));
    choice.btnproceed.value = await service.isDone(service.savePrefill());
    choice.message.value = choice.btnproceed.value
      ? { id: 'upload-success', text: 'The data were taken over and stored.' }
      : { id: 'server-error', text: 'The data could not be stored. Choose the file once more.' };
  }

  return (
    <StartScreen
      label="import pre filled data"
      title="Import pre-filled data"
      help="Choose the JSON file that you downloaded from the portal."
    >
      <FileChoice
        choice={choice}
        jsonPatch={jsonPatch}
        proceedText="Continue"
        proceed={() => navigate('offline/imported_pre_filled_json')}
      />
    </StartScreen>
  );
}
