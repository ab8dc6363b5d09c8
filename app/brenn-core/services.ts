/*
 * Builds the form data service and, when startCore is called, sets the program's background work
 * going. The service is joined with the busy-mask functions and handed to the gateway while the
 * module loads, so before startCore can run. Autosave and the two listeners for leaving wait for
 * the required JSON.
 */
import { effect } from '@preact/signals';
import { offer } from '../../engine/members';
import { mask, maskVal, maskWithoutTimer, unmask } from './dialogs/busy';
import { FormDataService } from './form-data-service';
import { autoSavedraft, saveBeforeClosing } from './gateway/drafts';
import { gateway } from './gateway/state';
import { translateCommonData } from './gateway/texts';
import { environment } from './platform/environment';
import { onNavigationStart } from './platform/router';
import { applyI18N } from './return/check';
import { releasePage } from './release-page';
import { language, loadTexts } from './texts/translate';

export const formDataService = offer(new FormDataService(), { mask, maskVal, maskWithoutTimer, unmask });
gateway.formDataService = formDataService;

/** Starts what runs until the program ends: autosave, translations, and saving a page that is left. */
export async function startCore() {
  for (const texts of ['external', 'external/brennreturns']) void loadTexts(texts);
  // Reading the signal inside the effect makes it run again whenever the language changes.
  effect(() => void translateCommonData(language.value));
  language.subscribe(() => applyI18N());
  // If this rejects, nothing below starts: neither autosave nor the listeners.
  await formDataService.loadRequiredJson(environment.assessmentYear);
  autoSavedraft();
  onNavigationStart(releasePage);
  addEventListener('beforeunload', (event) => {
    if (saveBeforeClosing()) event.preventDefault();
  });
}
