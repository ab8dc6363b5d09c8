import { whileBusy } from '../../brenn-core/busy';
import type { PortalLoginAnswer, PortalLoginRequest, PortalReply } from '../../brenn-core/gateway/login';
import { navigate } from '../../brenn-core/router';
import { service } from '../../brenn-core/services';
import { beginFromPrefill } from '../begin-return';
import { type Json, Unusable } from '../import/read-json';

const SUCCESS = 'PX00000';
const NOT_REACHED = 'Server not reachable, Please try later';

/** Passes over a reply that tells of a success, and fails with the portal's own words for any other. */
function mustSucceed({ messages: [message] }: PortalReply) {
  if (message?.code !== SUCCESS) throw new Unusable(message?.desc ?? NOT_REACHED);
}

/** Takes a step of the login under the busy indicator. A success leads on; a failure comes back to be told. */
export async function loginStep(
  request: PortalLoginRequest,
  leadOn: (answer: PortalLoginAnswer) => unknown,
): Promise<Unusable | undefined> {
  let failure: Unusable | undefined;
  await whileBusy(async () => {
    try {
      const answer = await service.usrLogin(request)!.start();
      mustSucceed(answer);
      await leadOn(answer);
    } catch (error) {
      failure = error instanceof Unusable ? error : new Unusable(NOT_REACHED);
    }
  });
  return failure;
}

/** Fetches the pre-filled data for which the user has logged in, and shows whose they are. */
export async function getPrefill() {
  const prefillData = (await service.prefill().start()) as Json & Partial<PortalReply>;
  const { messages } = prefillData;
  if (messages) mustSucceed({ messages });
  await beginFromPrefill(prefillData);
  navigate('offline/download_pre_filled_json');
}
