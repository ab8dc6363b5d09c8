import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { ServerResponse } from 'node:http';

/** What the main process does when it gets a message; a reply goes back to the sender. */
export type MessageHandlers = Record<string, () => unknown>;

/** What a page calls itself with each of its requests. */
export const pageOf = ({ headers }: FastifyRequest) => String(headers['x-page'] ?? '');

export type Shell = ReturnType<typeof openShell>;

/** The messages between the main process and the screens that listen to it. */
export function openShell() {
  /** Each with the page that listens. */
  const listeners = new Map<ServerResponse, string>();

  function endpoints(app: FastifyInstance, handlers: MessageHandlers): void {
    app.get('/shell/messages', (request, reply) => {
      reply.hijack();
      reply.raw.writeHead(200, { 'content-type': 'application/x-ndjson', 'cache-control': 'no-store' });
      reply.raw.flushHeaders();
      listeners.set(reply.raw, pageOf(request));
      reply.raw.on('close', () => listeners.delete(reply.raw));
    });
    app.post<{ Params: { message: string } }>('/shell/:message', async ({ params }, reply) => {
      const handler = Object.hasOwn(handlers, params.message) && handlers[params.message];
      if (!handler) return reply.callNotFound();
      return { errorMsg: 'OK', data: await handler() };
    });
    app.addHook('preClose', async () => listeners.forEach((_, listener) => listener.end()));
  }

  return {
    endpoints,
    send(message: string, ...details: unknown[]): void {
      listeners.forEach((_, listener) => listener.write(`${JSON.stringify({ message, details })}\n`));
    },
    /** A page listens for as long as it is there. */
    isThere: (page: string) => [...listeners.values()].includes(page),
  };
}
