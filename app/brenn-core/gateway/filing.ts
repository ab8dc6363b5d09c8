import { heard } from '../../../engine/members';
import { getFilePath } from './file-path';
import { loggerOffline } from './requests';
import { setParentRoute } from './routes';
import { gateway } from './state';

/** Goes back from the e-verification to the choice of a verification method. */
export const everifyLib = heard(() => setParentRoute(getFilePath().everifyRoute));

const STARTED = 'slaStarted';

/** Logs once that filing has begun. */
export const slaStart = heard(() => {
  if (gateway.brennServiceData.filingTypeCD === 'D' || localStorage.getItem(STARTED) === 'true') return;
  localStorage.setItem(STARTED, 'true');
  sendSlaStatus({ status: 'start' });
});

export const sendSlaStatus = heard((payload: { status: string }) => loggerOffline(payload));

/** Scripts ask for a text to show before a payment. It is empty for both kinds of payment, 1 and 2. */
export const getpaymentalert = heard((type: number, _part: string) =>
  [1, 2].includes(type) ? '' : undefined,
);
