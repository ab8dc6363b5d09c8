import { getFilePath } from './file-path';
import { loggerOffline } from './requests';
import { setParentRoute } from './routes';
import { gateway, overridable } from './state';

/** Goes back from the e-verification to the choice of a verification method. */
export const everifyLib = () => setParentRoute(getFilePath().everifyRoute);

const STARTED = 'slaStarted';

/** Logs once that filing has begun. */
export function slaStart() {
  if (gateway.brennServiceData.filingTypeCD === 'D' || localStorage.getItem(STARTED) === 'true') return;
  localStorage.setItem(STARTED, 'true');
  sendSlaStatus({ status: 'start' });
}

export const sendSlaStatus = overridable('sendSlaStatus', (payload: { status: string }) =>
  loggerOffline(payload),
);

/** Scripts ask for a text to show before a payment. It is empty for both kinds of payment, 1 and 2. */
export const getpaymentalert = (type: number) => ([1, 2].includes(type) ? '' : undefined);
