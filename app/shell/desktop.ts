import { request } from '../brenn-core/platform/call';
import { connect, programIsBack } from '../brenn-core/platform/connection';

type Handler = (...details: unknown[]) => void;
const handlers: Record<string, Handler> = {};

/** Sets what a message of the main process does on the screens. */
export function onShellMessage(message: string, handler: Handler) {
  handlers[message] = handler;
}

export const sendToShell = <T>(message: string) => request<T>('POST', `${location.origin}/shell/${message}`);

/** Follows the messages of the main process. When their connection ends, so has the program. */
export async function listenToShell() {
  for (;;) {
    const messages = connect('/shell/messages');
    messages.onmessage = ({ data }) => {
      const { message, details } = JSON.parse(data);
      handlers[message]?.(...details);
    };
    await new Promise((ended) => (messages.onclose = ended));
    await programIsBack();
  }
}
