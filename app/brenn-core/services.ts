import { effect } from '@preact/signals';
import { FormDataService } from './form-data-service';
import { environment } from './platform/environment';
import { onNavigationStart } from './platform/router';
import { applyI18N } from './return/check';
import { service } from './service-invoker';
import { language, loadTexts } from './texts/translate';
import { releasePage } from './util-service';

export { service };
export const formDataService = new FormDataService();
service.formDataService = formDataService;

/** Begins what goes on for the whole run once there can be a return. */
export async function startCore() {
  for (const texts of ['external', 'external/brennreturns']) void loadTexts(texts);
  effect(() => void service.translateCommonData(language.value));
  language.subscribe(() => applyI18N());
  await formDataService.loadRequiredJson(environment.assessmentYear);
  service.autoSavedraft();
  onNavigationStart(releasePage);
  addEventListener('beforeunload', (event) => {
    if (service.saveBeforeClosing()) event.preventDefault();
  });
}
