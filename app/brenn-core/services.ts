import { effect } from '@preact/signals';
import { applyI18N } from './check';
import { environment } from './environment';
import { FormDataService } from './form-data-service';
import { onNavigationStart } from './router';
import { service } from './service-invoker';
import { language, loadTexts } from './translate';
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
