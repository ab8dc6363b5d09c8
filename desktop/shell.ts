import type { WebSocket } from '@fastify/websocket';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** The functions that the screens can call, by message name. Their result is sent back to the screens. */
export type MessageHandlers = Record<string, () => unknown>;

/** The id of the page that sent a request. */
export const pageOf = ({ headers }: FastifyRequest) => String(headers['x-page'] ?? '');

/**
 * How long a page that polls may send no request before it counts as closed. Browsers let pages in the background poll
 * only once a minute.
 */
const LONGEST_SILENCE = 90_000;

export type Shell = ReturnType<typeof openShell>;

/** Sends messages from the main process to the open pages, over a WebSocket or, until that is connected, by polling. */
export function openShell() {
  /** The open WebSockets, each with the id of its page. */
  const listeners = new Map<WebSocket, string>();
  /**
   * The pages that poll because their WebSocket is not connected yet, each with the messages that were sent since its
   * last request.
   */
  const asking = new Map<string, { missed: object[]; silence: NodeJS.Timeout }>();

  function forget(page: string): void {
    clearTimeout(asking.get(page)?.silence);
    asking.delete(page);
  }

  function endpoints(app: FastifyInstance, handlers: MessageHandlers): void {
    app.get('/shell/messages', { websocket: true }, (listener, request) => {
      const page = pageOf(request);
      listeners.set(listener, page);
      listener.on('close', () => listeners.delete(listener));
      // The pong proves that the WebSocket works. So the page gets the messages that it has missed, and no longer counts
      // as polling.
      listener.on('pong', () => {
        asking.get(page)?.missed.forEach((message) => listener.send(JSON.stringify(message)));
        forget(page);
      });
      listener.ping();
    });
    app.get('/shell/missed', async (request) => {
      const page = pageOf(request);
      // After a restart the program doesn't know the page. The page is told so, because another one may have opened its
      // return meanwhile.
      const { missed } = asking.get(page) ?? { missed: [{ message: 'unknown_page', details: [] }] };
      forget(page);
      asking.set(page, { missed: [], silence: setTimeout(forget, LONGEST_SILENCE, page).unref() });
      return missed;
    });
    app.delete('/shell/missed', async (request) => {
      forget(pageOf(request));
      return { errorMsg: 'OK' };
    });
    app.post<{ Params: { message: string } }>('/shell/:message', async ({ params }, reply) => {
      const handler = Object.hasOwn(handlers, params.message) && handlers[params.message];
      if (!handler) return reply.callNotFound();
      return { errorMsg: 'OK', data: await handler() };
    });
    app.addHook('preClose', async () => listeners.forEach((_, listener) => listener.terminate()));
  }

  return {
    endpoints,
    send(message: string, ...details: unknown[]): void {
      listeners.forEach(
        (page, listener) => asking.has(page) || listener.send(JSON.stringify({ message, details })),
      );
      asking.forEach(({ missed }) => missed.push({ message, details }));
    },
    /** Whether a page is open: it is connected by a WebSocket, or it polls. */
    isThere: (page: string) => [...listeners.values()].includes(page) || asking.has(page),
  };
}
