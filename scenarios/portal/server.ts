/*
 * Puts the portal object of portal.ts behind HTTP on this machine. A POST or PUT becomes a path, a
 * parsed body and a login flag taken from the cookie, and the answer goes back as JSON or PDF
 * after its delay. Filed returns live in memory, and the caller gets the same map that the portal
 * writes to.
 */
import { readFileSync } from 'node:fs';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { createPortal } from './portal';

async function bodyOf(request: IncomingMessage) {
  let text = '';
  for await (const part of request) text += part;
  return text ? JSON.parse(text) : {};
}

/** Starts the substitute portal on this machine; the pre-filled data are read from a file. */
export async function startPortal(prefillFile: string, port = 0) {
  // The file is read again for each pre-fill request, so a changed file takes effect without a
  // restart.
  const portal = createPortal(() => JSON.parse(readFileSync(prefillFile, 'utf8')));
  const server = createServer(async (request, reply) => {
    reply.setHeader('access-control-allow-origin', request.headers.origin ?? '*');
    reply.setHeader('access-control-allow-credentials', 'true');
    reply.setHeader('access-control-allow-headers', 'content-type');
    reply.setHeader('access-control-allow-methods', 'POST, PUT');
    // The preflight request of a browser needs only the headers set above.
    if (!['POST', 'PUT'].includes(request.method!)) return reply.end();
    const {
      status,
      json,
      pdf,
      loggedIn,
      seconds = 0,
    } = portal.answer({
      path: request.url!,
      body: await bodyOf(request),
      isLoggedIn: !!request.headers.cookie?.includes('login=done'),
    });
    // The request is left open, so the client has to give up by itself.
    if (seconds === Infinity) return;
    await pause(1000 * seconds);
    if (loggedIn) reply.setHeader('set-cookie', 'login=done; HttpOnly; Path=/');
    reply.writeHead(status ?? 200, { 'content-type': pdf ? 'application/pdf' : 'application/json' });
    reply.end(pdf ?? JSON.stringify(json));
  });
  // With port 0 the system picks a free port, so the address is read only after listening has
  // begun.
  await new Promise<void>((ready) => server.listen(port, '127.0.0.1', ready));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    filed: portal.filed,
    stop: () => server.close(),
  };
}
