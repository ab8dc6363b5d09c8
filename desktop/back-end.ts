import staticFiles from '@fastify/static';
import webSockets from '@fastify/websocket';
import fastify, {
  type FastifyError,
  type FastifyInstance,
  type FastifyReply,
  type FastifyRequest,
} from 'fastify';
import { createHash, randomBytes, timingSafeEqual } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { unescape } from 'node:querystring';
import type { Log } from './log';
import { ownTable, tableNames } from './own-tables';
import { refusal } from './refusal';
import type { Run } from './running';

/** For the requests that carry a whole return; all others are small. */
export const wholeReturn = { bodyLimit: 64 * 1024 * 1024 };

interface BackEndOptions {
  port: number;
  screensFolder: string;
  /** Code tables that the user has put in the place of the program's own. */
  tablesFolder: string;
  /** The only hosts to which the screens may send anything, beside this one. */
  portals: string[];
  /** Who does not send its key gets nothing but the screens' files. */
  run: Run;
  log: Log;
}

/** The server of the screens' files (for anyone) and of the endpoints (for our window alone). */
export function createBackEnd(
  options: BackEndOptions,
  endpoints: (app: FastifyInstance) => void,
): FastifyInstance {
  const { port, screensFolder, tablesFolder, portals, run, log } = options;
  const app = fastify({ return503OnClosing: false });
  // A page of another site may send plain text without asking first.
  app.removeContentTypeParser('text/plain');
  app.register(webSockets);

  const policy = `connect-src ${["'self'", ...portals].join(' ')}; frame-ancestors 'none'`;
  app.addHook('onRequest', async (request, reply) => {
    reply.headers({ 'cache-control': 'no-store', 'content-security-policy': policy });
    if (!isAddressedToUs(request, port)) throw refusal(403, 'This address is not served here.');
  });

  app.register(async (guarded) => {
    guarded.addHook('onRequest', async ({ headers, ws }) => {
      // A page can't choose the headers of a WebSocket: what they would say are the names of its protocols.
      const protocols = headers['sec-websocket-protocol'];
      if (ws && protocols)
        [headers['x-page'], headers['x-run-key']] = protocols.split(/, ?/).map((name) => unescape(name));
      if (!sameText(headers['x-run-key'], run.key)) throw refusal(401, 'The key of this run is missing.');
    });
    endpoints(guarded);
  });
  app.post<{ Params: { nonce: string } }>('/run/:nonce', async ({ params }) => run.prove(params.nonce));

  /** Each page knows the program's own scripts by a mark that nobody can foresee. */
  const sendPage = async (reply: FastifyReply) => {
    const page = await readFile(join(screensFolder, 'index.html'), 'utf8');
    return reply
      .type('text/html; charset=utf-8')
      .send(page.replaceAll('of-the-program', randomBytes(16).toString('hex')));
  };
  for (const address of ['/', '/index.html']) app.get(address, (_, reply) => sendPage(reply));
  app.register(staticFiles, { root: screensFolder, cacheControl: false });
  for (const table of tableNames)
    app.get(`/assets/json/${table}`, (_, reply) => {
      const own = ownTable(tablesFolder, table);
      return own ? reply.send(own) : reply.sendFile(`assets/json/${table}`);
    });
  app.setNotFoundHandler((request, reply) =>
    asksForPage(request)
      ? sendPage(reply)
      : reply.code(404).send({ errorMsg: 'There is nothing at this address.' }),
  );

  app.setErrorHandler<FastifyError>((error, request, reply) => {
    const isFull = ['ENOSPC', 'EDQUOT'].includes(error.code);
    const status = isFull ? 507 : (error.statusCode ?? 500);
    if (status >= 500) log(`${request.method} ${request.routeOptions.url}`, error);
    reply.code(status).send({ errorMsg: error.message });
  });
  return app;
}

/** A name that leads another site's page to this address shows in Host, the page itself in Origin. */
function isAddressedToUs({ headers }: FastifyRequest, port: number): boolean {
  const host = `127.0.0.1:${port}`;
  return headers.host === host && (headers.origin === undefined || headers.origin === `http://${host}`);
}

function asksForPage({ method, url, headers }: FastifyRequest): boolean {
  return method === 'GET' && !!headers.accept?.includes('text/html') && extname(url.split('?')[0]!) === '';
}

function sameText(given: string | string[] | undefined, wanted: string): boolean {
  const digest = (text: string) => createHash('sha256').update(text).digest();
  return typeof given === 'string' && timingSafeEqual(digest(given), digest(wanted));
}
