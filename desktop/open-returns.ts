import type { FastifyInstance } from 'fastify';
import { states } from './records';
import { refusal } from './refusal';
import { pageOf } from './shell';
import type { Store } from './store';

interface ReturnName {
  pan: string;
  assessmentYear: string;
}

const text = { type: 'string' };
const name = {
  type: 'object',
  required: ['pan', 'assessmentYear'],
  properties: { pan: text, assessmentYear: text, over: states },
};

const keyOf = ({ pan, assessmentYear }: ReturnName) => `${pan.toUpperCase()} ${assessmentYear}`;

interface Opened {
  /** The page that opened the return last. */
  page: string;
  isOpen: boolean;
}

/**
 * Lets only one page at a time edit a return, because two pages would overwrite each other's answers, even from
 * different browsers. Other pages are refused until the first one closes the return or is closed itself. After a
 * restart of the program, a page that is still open may continue, unless another page has opened or changed the return
 * meanwhile.
 */
export function openReturnEndpoints(
  app: FastifyInstance,
  store: Store,
  isThere: (page: string) => boolean,
): void {
  const opened = new Map<string, Opened>();
  const isElsewhere = (name: ReturnName, page: string) => {
    const last = opened.get(keyOf(name));
    return !!last && last.page !== page && last.isOpen && isThere(last.page);
  };

  app.post<{ Body: ReturnName & { over?: string[] } }>(
    '/openReturn',
    { schema: { body: name } },
    async (request) => {
      const { body } = request;
      const page = pageOf(request);
      // A page that continues after a restart doesn't load the stored return again. Instead it sends the states that it
      // knows (`over`), so that changes made elsewhere are noticed.
      if (isElsewhere(body, page) || (body.over && store.isChanged(body, body.over)))
        return { errorMsg: 'Another window has this return.' };
      opened.set(keyOf(body), { page, isOpen: true });
      return { errorMsg: 'OK' };
    },
  );

  app.post<{ Body: ReturnName }>('/closeReturn', { schema: { body: name } }, async (request) => {
    const last = opened.get(keyOf(request.body));
    if (last?.page === pageOf(request)) last.isOpen = false;
    return { errorMsg: 'OK' };
  });

  app.addHook<{ Body: ReturnName }>('preHandler', async (request) => {
    if (request.routeOptions.url === '/saveDraft' && isElsewhere(request.body, pageOf(request)))
      throw refusal(409, 'Another window has this return open.');
  });
}
