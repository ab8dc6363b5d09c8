import { call } from '../platform/call';
import { environment } from '../platform/environment';
import { gateway, type OfflineLoginContext } from './state';

/** Writes into the program's log. */
export function loggerOffline(data: unknown) {
  call('POST', `${environment.master.offlineMaster}/apiLogs`, { body: { response: data } })
    .start()
    .catch((failure) => console.error(failure));
}

export function storeOfflineLogin(context: OfflineLoginContext) {
  gateway.offlineRequest = context;
}
export const getOfflineLogin = () => gateway.offlineRequest;
