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
  /** The page that opened it last. */
  page: string;
  isOpen: boolean;
}

/**
 * Two pages with the same return would store their answers over each other's, whether they are in one browser or in
 * two. So the first has it until it closes the return or is gone itself, also by a kill. A page that outlived that goes
 * on with the return once no other has it, unless another has changed it since.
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
      // Who goes on with a return does not read anew what is stored.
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
