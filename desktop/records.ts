/*
 * Registers the endpoints through which saved drafts, prefills and acknowledgements are listed,
 * read, stored and deleted. A request passes the JSON schema of its route first; the handler then
 * turns the body into the form that the store expects and hands it over. Lookups and the deletion
 * of drafts and prefills go through one function that unifies the spellings of the identifying
 * fields, while saves join the parts of the name. No state is kept here: the records live in the
 * store passed in.
 */
import type { FastifyInstance } from 'fastify';
import { wholeReturn } from './back-end';
import { refusal } from './refusal';
import type { Acknowledgement, NewRecord, RecordKind, RecordName, Store } from './store';

/**
 * The fields that identify a record. Scripts spell them differently in lists, filters and records, so all spellings are
 * accepted.
 */
interface RecordFilter {
  PAN?: string;
  pan?: string;
  Assesment_Year?: string;
  Assessment_Year?: string;
  assessmentYear?: string;
  Form_type?: string;
  itrType?: string;
  /** Whether the list includes the encrypted data of each record. */
  formdata?: boolean;
}

/**
 * Requests bring the name in parts, so `fullName` is left out here and is joined just before the
 * record goes to the store.
 */
interface RecordToSave extends Omit<NewRecord, 'fullName'> {
  firstName?: string | null;
  middleName?: string | null;
  surName?: string | null;
}

const text = { type: 'string' };
/**
 * The pattern is not anchored: it asks for one letter or digit anywhere and does not limit the
 * other characters. "A-1" passes; "" and "--" are refused.
 */
const filled = { type: 'string', pattern: '[A-Za-z0-9]' };
export const states = { type: 'array', items: text };
const nameParts = { type: 'string', nullable: true };

const filter = {
  type: 'object',
  properties: {
    PAN: text,
    pan: text,
    Assesment_Year: text,
    Assessment_Year: text,
    assessmentYear: text,
    Form_type: text,
    itrType: text,
    formdata: { type: 'boolean' },
  },
};
/**
 * Unlike the list filter, a deletion must use exactly these two spellings, so it never reaches the
 * store without a PAN and a year. If `kind` is missing, the draft is meant.
 */
const panAndYear = {
  type: 'object',
  required: ['PAN', 'Assesment_Year'],
  properties: {
    PAN: filled,
    Assesment_Year: filled,
    kind: { enum: ['draft', 'prefill'], default: 'draft' },
    stateId: text,
  },
};
const prefill = {
  type: 'object',
  required: ['pan', 'assessmentYear', 'data'],
  properties: {
    pan: filled,
    assessmentYear: filled,
    data: filled,
    firstName: nameParts,
    middleName: nameParts,
    surName: nameParts,
  },
};
/**
 * `required` and `properties` replace those of `prefill` instead of merging with them, so each
 * spreads the old entries in again. Without that, a draft could come without its `pan` or `data`.
 */
const draft = {
  ...prefill,
  required: [...prefill.required, 'itrType'],
  // The transaction number is empty by default, because a draft without one would count as unchanged since its filing.
  properties: {
    ...prefill.properties,
    itrType: filled,
    transactionNo: { ...text, default: '' },
    stateId: text,
    sentAt: text,
    over: states,
  },
};
const acknowledgement = {
  type: 'object',
  required: ['Ack_number', 'pan', 'assessmentYear', 'itrType'],
  properties: {
    Ack_number: filled,
    loginpan: { ...text, default: '' },
    pan: filled,
    assessmentYear: filled,
    itrType: filled,
    transactionNo: { ...text, default: '' },
    filedAt: text,
    verification: text,
  },
};
const acknowledgementNumber = {
  type: 'object',
  required: ['Ack_number'],
  properties: { Ack_number: filled },
};

/**
 * Several endpoints return this same object, so it must not be changed; those that add data spread
 * it into a new one.
 */
const done = { errorMsg: 'OK' };

export function recordEndpoints(app: FastifyInstance, store: Store, changesSaved: () => void): void {
  const lists = {
    '/getDraft': 'draft',
    '/filterDraftRecords': 'draft',
    '/getPrefill': 'prefill',
    '/filterPrefillRecords': 'prefill',
    '/checkRecord': '',
  } as const;
  for (const [path, kind] of Object.entries(lists)) {
    app.post<{ Body: RecordFilter }>(path, { schema: { body: filter } }, ({ body }) => ({
      ...done,
      data: store.list(kind, recordName(body), body.formdata),
      strangers: store.strangers(),
    }));
  }

  // The id arrives as text in the path; the schema turns "12" into the number 12 and refuses "x".
  app.get<{ Params: { id: number } }>(
    '/getById/:id',
    { schema: { params: { type: 'object', properties: { id: { type: 'integer' } } } } },
    ({ params }) => ({ data: store.byId(params.id) }),
  );

  app.post<{ Body: RecordToSave }>(
    '/savePrefill',
    { schema: { body: prefill }, ...wholeReturn },
    ({ body }) => {
      // `itrType` stands after the spread, so an `itrType` sent along with a prefill is
      // overwritten with an empty one.
      store.save('prefill', { ...body, itrType: '', fullName: fullName(body) });
      return done;
    },
  );

  for (const path of ['/saveDraft', '/saveOnlineDraft']) {
    app.post<{ Body: RecordToSave; Querystring: { closing?: string } }>(
      path,
      { schema: { body: draft }, ...wholeReturn },
      ({ body, query }) => {
        // Only /saveDraft checks for changes made elsewhere: an import (/saveOnlineDraft) always replaces the stored
        // draft.
        if (path === '/saveDraft' && body.over && store.isChanged(body, body.over))
          throw refusal(412, 'This return has been changed elsewhere since.');
        // Nothing is awaited between the check above and this call, so no other request to this
        // process can slip in between. A body without `over` skips the check.
        store.save('draft', { ...body, fullName: fullName(body) });
        // The mere presence of `closing` counts, even with an empty value. The call follows the
        // save, so a refused or failed save doesn't report its changes as saved.
        if (query.closing !== undefined) changesSaved();
        return done;
      },
    );
  }

  app.post<{ Body: RecordFilter & { kind: RecordKind; stateId?: string } }>(
    '/deleteDraftRecord',
    { schema: { body: panAndYear } },
    ({ body }) => {
      store.remove(body.kind, recordName(body), body.stateId);
      return done;
    },
  );

  app.post<{ Body: Acknowledgement }>(
    '/saveAcknowledgement',
    { schema: { body: acknowledgement } },
    ({ body }) => {
      store.saveAcknowledgement(body);
      return done;
    },
  );
  app.post<{ Body: RecordFilter }>('/getAcknowledgement', { schema: { body: filter } }, ({ body }) => ({
    ...done,
    data: store.acknowledgements(recordName(body)),
  }));
  app.post<{ Body: Acknowledgement }>(
    '/deleteAckRecord',
    { schema: { body: acknowledgementNumber } },
    ({ body }) => {
      store.removeAcknowledgement(body.Ack_number);
      return done;
    },
  );
}

/**
 * The first spelling that is present wins, even if it is empty: `PAN: ''` hides a filled `pan`.
 * Fields missing in all spellings become '', so `{ pan: 'P', Assessment_Year: 'Y' }` gives 'P',
 * 'Y' and ''.
 */
function recordName(filter: RecordFilter): RecordName {
  return {
    pan: filter.PAN ?? filter.pan ?? '',
    assessmentYear: filter.Assesment_Year ?? filter.Assessment_Year ?? filter.assessmentYear ?? '',
    itrType: filter.Form_type ?? filter.itrType ?? '',
  };
}

/**
 * Parts that are missing, null or blank are dropped, so that no double spaces arise: 'A', null and
 * 'B' give 'A B'. Without any part the result is ''.
 */
function fullName({ firstName, middleName, surName }: RecordToSave): string {
  return [firstName, middleName, surName].filter((part) => part?.trim()).join(' ');
}
