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

interface Opened {
  /** The page that opened it last. */
  page: string;
  isOpen: boolean;
  /** The pages that know what is stored of it: all of them while nothing was stored since the program started. */
  upToDate?: Set<string>;
}

/** A draft that is saved, imported or deleted; the last calls its return otherwise. */
interface Change extends Partial<ReturnName> {
  PAN?: string;
  Assesment_Year?: string;
  kind?: string;
}

const changesDraft = (url = '', change: Change) =>
  ['/saveDraft', '/saveOnlineDraft'].includes(url) ||
  (url === '/deleteDraftRecord' && change.kind === 'draft');

/**
 * Two pages with the same return would store their answers over each other's, whether they are in one browser or in
 * two. So the first has it until it closes the return or is gone itself, also by a kill. A page that outlived that goes
 * on with the return once no other has it, unless another has changed it since.
 */
export function openReturnEndpoints(app: FastifyInstance, isThere: (page: string) => boolean): void {
  const opened = new Map<string, Opened>();
  const isElsewhere = (last: Opened | undefined, page: string) =>
    !!last && last.page !== page && last.isOpen && isThere(last.page);
  const isOutOfDate = (last: Opened | undefined, page: string) =>
    !!last?.upToDate && !last.upToDate.has(page);

  app.post<{ Body: ReturnName & { again: boolean } }>(
    '/openReturn',
    { schema: { body: name } },
    async (request) => {
      const page = pageOf(request);
      const last = opened.get(keyOf(request.body));
      // Who asks again does not read anew what is stored.
      if (isElsewhere(last, page) || (request.body.again && isOutOfDate(last, page)))
        return { errorMsg: 'Another window has this return.' };
      opened.set(keyOf(request.body), { page, isOpen: true, upToDate: last?.upToDate?.add(page) });
      return { errorMsg: 'OK' };
    },
  );

  app.post<{ Body: ReturnName }>('/closeReturn', { schema: { body: name } }, async (request) => {
    const last = opened.get(keyOf(request.body));
    if (last?.page === pageOf(request)) last.isOpen = false;
    return { errorMsg: 'OK' };
  });

  app.addHook<{ Body: Change }>('preHandler', async (request) => {
    const { body, routeOptions } = request;
    if (!changesDraft(routeOptions.url, body)) return;
    const { PAN = '', Assesment_Year = '', pan = PAN, assessmentYear = Assesment_Year } = body;
    const key = keyOf({ pan, assessmentYear });
    const page = pageOf(request);
    const last = opened.get(key);
    if (routeOptions.url === '/saveDraft') {
      if (isOutOfDate(last, page)) throw refusal(412, 'This return has been changed elsewhere since.');
      if (isElsewhere(last, page)) throw refusal(409, 'Another window has this return open.');
    }
    opened.set(key, { page, isOpen: false, ...last, upToDate: new Set([page]) });
  });
}
