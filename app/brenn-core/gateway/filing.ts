import { getFilePath } from './file-path';
import { loggerOffline } from './requests';
import { setParentRoute } from './routes';
import { gateway, overridable } from './state';

/** Leads back from the e-verification to the choice of how to verify. */
export const everifyLib = () => setParentRoute(getFilePath().everifyRoute);

const STARTED = 'slaStarted';

/** Notes once that filing has begun. */
export function slaStart() {
  if (gateway.brennServiceData.filingTypeCD === 'D' || localStorage.getItem(STARTED) === 'true') return;
  localStorage.setItem(STARTED, 'true');
  sendSlaStatus({ status: 'start' });
}

export const sendSlaStatus = overridable('sendSlaStatus', (payload: { status: string }) =>
  loggerOffline(payload),
);

/** There is nothing to say before a payment of either kind. */
export const getpaymentalert = (type: number) => ([1, 2].includes(type) ? '' : undefined);
