import { call } from '../platform/call';
import { environment } from '../platform/environment';
import { gateway, type OfflineLoginContext } from './state';

/** Writes into the program's log. */
export function loggerOffline(data: unknown) {
  if (!gateway.offlineFlag) return;
  call('POST', `${environment.master.offlineMaster}/apiLogs`, { body: { response: data } })
    .start()
    .catch((failure) => console.error(failure));
}

export function setOfflineFlag() {
  gateway.offlineFlag = true;
}
export function storeOfflineLogin(context: OfflineLoginContext) {
  gateway.offlineRequest = context;
}
export const getOfflineLogin = () => gateway.offlineRequest;
