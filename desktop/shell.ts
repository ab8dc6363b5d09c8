import type { WebSocket } from '@fastify/websocket';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** What the main process does when it gets a message; a reply goes back to the sender. */
export type MessageHandlers = Record<string, () => unknown>;

/** What a page calls itself with each of its requests. */
export const pageOf = ({ headers }: FastifyRequest) => String(headers['x-page'] ?? '');

export type Shell = ReturnType<typeof openShell>;

/** The messages between the main process and the screens that listen to it. */
export function openShell() {
  /** Each with the page that listens. */
  const listeners = new Map<WebSocket, string>();

  function endpoints(app: FastifyInstance, handlers: MessageHandlers): void {
    app.route({
      method: 'GET',
      url: '/shell/messages',
      wsHandler(listener, request) {
        listeners.set(listener, pageOf(request));
        listener.on('close', () => listeners.delete(listener));
      },
      // A page of an earlier version that has outlived an update asks so. It goes on with the new screens.
      handler: async () => `${JSON.stringify({ message: 'reload', details: [] })}\n`,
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
      listeners.forEach((_, listener) => listener.send(JSON.stringify({ message, details })));
    },
    /** A page listens for as long as it is there. */
    isThere: (page: string) => [...listeners.values()].includes(page),
  };
}
