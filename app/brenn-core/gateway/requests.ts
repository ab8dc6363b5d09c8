/*
 * Sends log notes to the local back end on the desktop, and keeps the taxpayer and year chosen for
 * offline work in the shared `gateway`, whose `panDetails` is derived from them.
 */
import { heard } from '../../../engine/members';
import { call } from '../platform/call';
import { environment } from '../platform/environment';
import { desktopOnly } from '../platform/where';
import { gateway, type OfflineLoginContext } from './state';

export const loggerOffline = desktopOnly((data: unknown) => {
  // Nothing is sent before `start()`. A failure ends in the console, so logging can't disturb its
  // caller.
  call('POST', `${environment.master.offlineMaster}/apiLogs`, { body: { response: data } })
    .start()
    .catch((failure) => console.error(failure));
});

export const storeOfflineLogin = heard((context: OfflineLoginContext) => {
  gateway.offlineRequest = context;
});
export const getOfflineLogin = heard(() => gateway.offlineRequest);
