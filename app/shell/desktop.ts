import { request } from '../brenn-core/platform/call';
import { authenticationInterceptor, programIsBack } from '../brenn-core/platform/connection';

type Handler = (...details: unknown[]) => void;
const handlers: Record<string, Handler> = {};

/** Sets what a message of the main process does on the screens. */
export function onShellMessage(message: string, handler: Handler) {
  handlers[message] = handler;
}

export const sendToShell = <T>(message: string) => request<T>('POST', `${location.origin}/shell/${message}`);

/** Follows the messages of the main process, one line each. When they end, so has the program. */
export async function listenToShell() {
  for (;;) {
    await followMessages().catch(() => {});
    await programIsBack();
  }
}

async function followMessages() {
  const address = `${location.origin}/shell/messages`;
  const reply = await fetch(address, { headers: authenticationInterceptor(address) });
  const reader = reply.body!.pipeThrough(new TextDecoderStream()).getReader();
  let unfinished = '';
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    const lines = (unfinished + part.value).split('\n');
    unfinished = lines.pop()!;
    for (const line of lines) {
      const { message, details } = JSON.parse(line);
      handlers[message]?.(...details);
    }
  }
}
