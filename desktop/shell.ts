import type { FastifyInstance } from 'fastify';
import type { ServerResponse } from 'node:http';

/** What the main process does when it gets a message; a reply goes back to the sender. */
export type MessageHandlers = Record<string, () => unknown>;

export type Shell = ReturnType<typeof openShell>;

/** The messages between the main process and the screens that listen to it. */
export function openShell() {
  const listeners = new Set<ServerResponse>();

  function endpoints(app: FastifyInstance, handlers: MessageHandlers): void {
    app.get('/shell/messages', (_, reply) => {
      reply.hijack();
      reply.raw.writeHead(200, { 'content-type': 'application/x-ndjson', 'cache-control': 'no-store' });
      reply.raw.flushHeaders();
      listeners.add(reply.raw);
      reply.raw.on('close', () => listeners.delete(reply.raw));
    });
    app.post<{ Params: { message: string } }>('/shell/:message', async ({ params }, reply) => {
      const handler = Object.hasOwn(handlers, params.message) && handlers[params.message];
      if (!handler) return reply.callNotFound();
      return { errorMsg: 'OK', data: await handler() };
    });
    app.addHook('preClose', async () => listeners.forEach((listener) => listener.end()));
  }

  return {
    endpoints,
    send(message: string, ...details: unknown[]): void {
      listeners.forEach((listener) => listener.write(`${JSON.stringify({ message, details })}\n`));
    },
  };
}
