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

export function onShellMessage(message: string, handler: Handler) {
  handlers[message] = handler;
}

export const sendToShell = <T>(message: string) => request<T>('POST', `${location.origin}/shell/${message}`);

const take = ({ message, details }: Message) => handlers[message]?.(...details);

const LEFT_PAGE = 'leftPage';

/**
 * Receives the messages of the main process through a WebSocket, which also shows the main process that this window is
 * open. Some security software blocks WebSockets, so messages are also fetched by requests, and a closing window
 * reports this by a request. As that request may fail, the next page in the same tab repeats it.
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
