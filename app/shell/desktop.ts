import { request } from '../brenn-core/platform/call';
import {
  authenticationInterceptor,
  connect,
  PAGE,
  pause,
  programIs,
  programIsBack,
} from '../brenn-core/platform/connection';

interface Message {
  message: string;
  details: unknown[];
}
type Handler = (...details: unknown[]) => void;
const handlers: Record<string, Handler> = {};

/** Sets what a message of the main process does on the screens. */
export function onShellMessage(message: string, handler: Handler) {
  handlers[message] = handler;
}

export const sendToShell = <T>(message: string) => request<T>('POST', `${location.origin}/shell/${message}`);

const take = ({ message, details }: Message) => handlers[message]?.(...details);

const LEFT_PAGE = 'leftPage';

/**
 * Follows the messages of the main process, which knows by that which pages are there. Some security software refuses
 * WebSockets: then the page asks for its messages, and says when it is left. So does the next one of its tab, as a page
 * may be left while it must not send anything.
 */
export async function listenToShell() {
  const missed = `${location.origin}/shell/missed`;
  const sayLeft = (page: string) => {
    const headers = { ...authenticationInterceptor(missed), 'x-page': page };
    fetch(missed, { method: 'DELETE', headers, keepalive: true }).catch(() => {});
  };
  const before = sessionStorage.getItem(LEFT_PAGE);
  if (before) sayLeft(before);
  addEventListener('pagehide', () => {
    sessionStorage.setItem(LEFT_PAGE, PAGE);
    if (programIs.value === 'there') sayLeft(PAGE);
  });
  let paused: Promise<unknown> | undefined;
  for (;;) {
    (await request<Message[]>('GET', missed).catch(() => [])).forEach(take);
    await paused;
    paused = pause();
    await connect('/shell/messages', (data) => take(JSON.parse(data)));
    await programIsBack();
  }
}
