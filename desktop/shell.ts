import type { WebSocket } from '@fastify/websocket';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** What the main process does when it gets a message; a reply goes back to the sender. */
export type MessageHandlers = Record<string, () => unknown>;

/** What a page calls itself with each of its requests. */
export const pageOf = ({ headers }: FastifyRequest) => String(headers['x-page'] ?? '');

/** How long a page may be silent that asks for its messages: in the background a browser lets it ask once a minute. */
const LONGEST_SILENCE = 90_000;

export type Shell = ReturnType<typeof openShell>;

/** The messages between the main process and the screens that listen to it. */
export function openShell() {
  /** Each with the page that listens. */
  const listeners = new Map<WebSocket, string>();
  /** The pages that no WebSocket has reached yet, and what each has missed since it last asked. */
  const asking = new Map<string, { missed: object[]; silence: NodeJS.Timeout }>();

  function forget(page: string): void {
    clearTimeout(asking.get(page)?.silence);
    asking.delete(page);
  }

  function endpoints(app: FastifyInstance, handlers: MessageHandlers): void {
    app.route({
      method: 'GET',
      url: '/shell/messages',
      wsHandler(listener, request) {
        const page = pageOf(request);
        listeners.set(listener, page);
        listener.on('close', () => listeners.delete(listener));
        // Whoever answers is reached, and need not ask any more.
        listener.on('pong', () => {
          asking.get(page)?.missed.forEach((message) => listener.send(JSON.stringify(message)));
          forget(page);
        });
        listener.ping();
      },
      // A page of an earlier version that has outlived an update asks so. It goes on with the new screens.
      handler: async () => `${JSON.stringify({ message: 'reload', details: [] })}\n`,
    });
    app.get('/shell/missed', async (request) => {
      const page = pageOf(request);
      // While the program did not know of the page, another may have opened its return.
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
    /** A page listens, or asks, for as long as it is there. */
    isThere: (page: string) => [...listeners.values()].includes(page) || asking.has(page),
  };
}
