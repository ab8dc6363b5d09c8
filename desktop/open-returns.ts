import type { FastifyInstance } from 'fastify';
import { refusal } from './refusal';
import { pageOf } from './shell';

interface ReturnName {
  pan: string;
  assessmentYear: string;
}

const text = { type: 'string' };
const name = {
  type: 'object',
  required: ['pan', 'assessmentYear'],
  properties: { pan: text, assessmentYear: text, again: { type: 'boolean', default: false } },
};

const keyOf = ({ pan, assessmentYear }: ReturnName) => `${pan.toUpperCase()} ${assessmentYear}`;

/**
 * Two pages with the same return would store their answers over each other's, whether they are in one browser or in
 * two. So the first has it until it closes the return or is gone itself, also by a kill.
 */
export function openReturnEndpoints(app: FastifyInstance, isThere: (page: string) => boolean): void {
  /** The page that opened each return last. */
  const opened = new Map<string, { page: string; isOpen: boolean }>();

  app.post<{ Body: ReturnName & { again: boolean } }>(
    '/openReturn',
    { schema: { body: name } },
    async (request) => {
      const page = pageOf(request);
      const last = opened.get(keyOf(request.body));
      // A page that outlived a run of the program asks again. What another has opened since is no longer what it knows.
      const isTaken =
        !!last && last.page !== page && (request.body.again || (last.isOpen && isThere(last.page)));
      if (!isTaken) opened.set(keyOf(request.body), { page, isOpen: true });
      return { errorMsg: 'OK', isFree: !isTaken };
    },
  );

  app.post<{ Body: ReturnName }>('/closeReturn', { schema: { body: name } }, async (request) => {
    const last = opened.get(keyOf(request.body));
    if (last?.page === pageOf(request)) last.isOpen = false;
    return { errorMsg: 'OK' };
  });

  app.addHook<{ Body: ReturnName }>('preHandler', async (request) => {
    if (request.routeOptions.url !== '/saveDraft') return;
    const last = opened.get(keyOf(request.body));
    if (last && last.page !== pageOf(request))
      throw refusal(409, 'Another window has opened this return since.');
  });
}
