import { request, runKeyKnown } from './call';
import { environment } from './environment';
import { FormDataService } from './form-data-service';
import { service } from './service-invoker';

export { service };
export const formDataService = new FormDataService();

interface Settings {
  draftKey: string;
  portal: Partial<typeof environment.master>;
}

/** Asks the main process for what differs from machine to machine; before that no record can be read. */
export async function startCore() {
  await runKeyKnown();
  const { draftKey, portal } = await request<Settings>('GET', `${environment.master.offlineMaster}/settings`);
  environment.draftKey = draftKey;
  Object.assign(environment.master, portal);
  service.autoSavedraft();
}
