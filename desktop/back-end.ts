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

/** Route options for requests that contain a whole return; all others keep the small default limit. */
export const wholeReturn = { bodyLimit: 64 * 1024 * 1024 };

interface BackEndOptions {
  port: number;
  screensFolder: string;
  /** Folder with code tables of the user, which replace those of the program. */
  tablesFolder: string;
  /** Origins of the portal. The screens may send requests only to these and to this server. */
  portals: string[];
  /** This run of the program. Requests without its key get only the files of the screens. */
  run: Run;
  log: Log;
}

/** Creates the local server. Anyone may load the files of the screens; the endpoints need the key of this run. */
export function createBackEnd(
  options: BackEndOptions,
  endpoints: (app: FastifyInstance) => void,
): FastifyInstance {
  const { port, screensFolder, tablesFolder, portals, run, log } = options;
  const app = fastify({ return503OnClosing: false });
  // Any website can make a browser send plain text to this server without a CORS preflight, so plain text is not
  // accepted.
  app.removeContentTypeParser('text/plain');
  app.register(webSockets);

  const policy = `connect-src ${["'self'", ...portals].join(' ')}; frame-ancestors 'none'`;
  app.addHook('onRequest', async (request, reply) => {
    reply.headers({ 'cache-control': 'no-store', 'content-security-policy': policy });
    if (!isAddressedToUs(request, port)) throw refusal(403, 'This address is not served here.');
  });

  app.register(async (guarded) => {
    guarded.addHook('onRequest', async ({ headers, ws }) => {
      // Browsers can't set headers on a WebSocket, so the page sends its name and key as subprotocol names.
      const protocols = headers['sec-websocket-protocol'];
      if (ws && protocols)
        [headers['x-page'], headers['x-run-key']] = protocols.split(/, ?/).map((name) => unescape(name));
      if (!sameText(headers['x-run-key'], run.key)) throw refusal(401, 'The key of this run is missing.');
    });
    endpoints(guarded);
  });
  app.post<{ Params: { nonce: string } }>('/run/:nonce', async ({ params }) => run.prove(params.nonce));

  /** Sends the page with a fresh random nonce in place of its placeholder, so that injected scripts don't run. */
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

/**
 * Whether a request comes from our own pages. If another website uses a host name that leads to this machine, the Host
 * header shows that name; requests from its pages show their origin in the Origin header.
 */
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
