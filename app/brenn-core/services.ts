import { effect } from '@preact/signals';
import { request } from './call';
import { runKeyKnown } from './connection';
import { environment } from './environment';
import { startErrorHandlers } from './error-handlers';
import { FormDataService } from './form-data-service';
import { onNavigationStart } from './router';
import { service } from './service-invoker';
import { language, loadTexts } from './translate';
import { releasePage } from './util-service';

export { service };
export const formDataService = new FormDataService();
service.formDataService = formDataService;

interface Settings {
  draftKey: string;
  secret: string;
  portal: Partial<typeof environment.master>;
}

/** Asks the main process for what differs from machine to machine; before that no record can be read. */
export async function startCore() {
  startErrorHandlers();
  for (const texts of ['external', 'external/brennreturns']) void loadTexts(texts);
  effect(() => void service.translateCommonData(language.value));
  const settings = runKeyKnown().then(() =>
    request<Settings>('GET', `${environment.master.offlineMaster}/settings`),
  );
  const [{ draftKey, secret, portal }] = await Promise.all([settings, formDataService.ready]);
  Object.assign(environment, { draftKey, secret });
  Object.assign(environment.master, portal);
  service.autoSavedraft();
  onNavigationStart(releasePage);
  addEventListener('beforeunload', (event) => {
    if (service.saveBeforeClosing()) event.preventDefault();
  });
}
