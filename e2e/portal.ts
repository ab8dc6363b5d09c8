/*
 * Runs a small local HTTP server that reads each POST body as JSON and picks the answer by path.
 * The login sets one flag, shared by all callers, and the pre-filled data are read from their file
 * only while it is set.
 */
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';

export const PASSWORD = 'let me in';

async function bodyOf(request: IncomingMessage) {
  let text = '';
  for await (const part of request) text += part;
  return JSON.parse(text);
}

const says = (code: string, desc: string) => ({ messages: [{ code, desc }] });

/** Stands in for the portal: a login by password, and the pre-filled data of a file. */
export async function startPortal(prefillFile: string) {
  let isLoggedIn = false;
  const answers: Record<string, (body: Record<string, string>) => unknown> = {
    '/login': ({ entity, pass }) => {
      if (pass === undefined)
        return { ...says('PX00000', 'OK'), entity, entityType: 'PAN', secAccssMsg: 'Blue lotus' };
      isLoggedIn = pass === PASSWORD;
      return isLoggedIn ? says('PX00000', 'OK') : says('PX00017', 'Wrong password.');
    },
    '/prefill': async () =>
      isLoggedIn ? JSON.parse(await readFile(prefillFile, 'utf8')) : says('PX00401', 'Log in first.'),
  };
  const server = createServer(async (request, reply) => {
    // Browsers refuse "*" for requests with credentials, so the caller's origin is returned. A
    // preflight request needs just these headers and ends below without a body.
    reply.setHeader('access-control-allow-origin', request.headers.origin ?? '*');
    reply.setHeader('access-control-allow-credentials', 'true');
    reply.setHeader('access-control-allow-headers', 'content-type');
    if (request.method !== 'POST') return reply.end();
    const answer = await answers[request.url!](await bodyOf(request));
    reply.setHeader('content-type', 'application/json');
    reply.end(JSON.stringify(answer));
  });
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    stop: () => server.close(),
  };
}
