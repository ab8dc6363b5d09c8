import { createHash } from 'node:crypto';
import {
  closeSync,
  existsSync,
  linkSync,
  lstatSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  readSync,
  realpathSync,
  renameSync,
  rmSync,
  type Dirent,
} from 'node:fs';
import { basename, join } from 'node:path';
import { syncFolder, writePrivateFile } from './private-file';
import { refusal } from './refusal';

export type RecordKind = 'draft' | 'prefill';

/** What names a record: there is one of each kind for a PAN, year and form. */
export interface RecordName {
  pan: string;
  assessmentYear: string;
  itrType: string;
}

export interface NewRecord extends RecordName {
  fullName: string;
  /** The encrypted form data, as the screens made it. */
  data: string;
  /** Under which the return would be filed as it stands, where the screens know it. */
  transactionNo?: string;
  /** Tells this state of the record from all others. The states of one return have the same first word. */
  stateId?: string;
  /** When the return last went to the portal without an answer. */
  sentAt?: string;
  /** The states over which its page may store this one. */
  over?: string[];
  /** Those of them that are of another return; only pages of earlier versions, which outlive an update, know such. */
  former?: string[];
}

export interface ListedRecord {
  id: number;
  kind: RecordKind;
  pan: string;
  fullName: string;
  modified_date: string;
  assessmentyr: string;
  itrType: string;
  transactionNo?: string;
  stateId?: string;
  sentAt?: string;
  /** When the draft was last saved that comes back once this one is deleted. */
  former?: string;
  formdata?: string;
}

export interface Acknowledgement extends RecordName {
  Ack_number: string;
  loginpan: string;
  transactionNo: string;
  filedAt?: string;
  /** How the user verifies the return, as the screens call it. */
  verification?: string;
}

/** Hidden files are made by systems, not by users; "….new" is a record that a power cut kept from its place. */
const LIKE_A_RETURN = /^[^.].*\.(draft|prefill)(?!\.new$)/i;

export type Store = ReturnType<typeof openStore>;

/**
 * The records of this machine, each in a file of its own, so that damage to one leaves the others alone. The name of
 * the file names the record. Its first line holds what lists show beside that; the encrypted data follow.
 *
 * Whatever is called otherwise is the user's own, such as a copy "… (1).draft" that his file manager made: nothing here
 * reads, changes or deletes it.
 */
export function openStore(folder: string) {
  const fileOf = (name: string) => join(folder, name);
  /** Stands in the place of drafts that a user has deleted, without their PAN: no window of any program brings them back. */
  const deletionOf = (name: Partial<RecordName>) => `${idOf(partsOf(name).slice(0, 2).join('_'))}.deleted`;

  function entries() {
    try {
      return readdirSync(folder, { withFileTypes: true });
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return [];
      throw error;
    }
  }

  /** Where upper and lower case are one, a record may be found under either. */
  const isUnder = (own: string, name: string) =>
    own === name || (own.toLowerCase() === name.toLowerCase() && nameOnDisk(fileOf(own)) === name);

  /** What is no plain file was not made here: a link, for one, leads out of the folder. */
  const isOurs = (entry: Dirent) => entry.isFile() && isUnder(ownName(entry.name), entry.name);

  const names = (kind: string): string[] =>
    entries()
      .filter(isOurs)
      .map(({ name }) => ownName(name))
      .filter((name) => name.endsWith(`.${kind}`));

  const find = (kind: RecordKind | 'former' | '', wanted: Partial<RecordName>) =>
    (kind ? [kind] : ['draft', 'prefill'])
      .flatMap(names)
      .filter((name) => fits(partsOfFile(name), partsOf(wanted)));

  function write(name: string, text: string, keepOld?: () => void): void {
    mkdirSync(folder, { recursive: true, mode: 0o700 });
    writePrivateFile(fileOf(name), text, keepOld);
  }

  /** Keeps a draft in whose place another return is stored, under the time of its last save. A second try finds it kept. */
  function keepFormer(name: string, draft: ListedRecord): void {
    const kept = fileOf(formerFile(name, draft));
    if (existsSync(kept)) return;
    try {
      linkSync(fileOf(name), kept);
    } catch {
      // Not every disk has links. The draft stays in its place until the new one takes that.
      writePrivateFile(kept, readFileSync(fileOf(name), 'utf8'));
    }
  }

  /** The drafts in whose place other returns were stored, the newest first. */
  const formerDrafts = (name: Partial<RecordName>) =>
    find('former', name)
      .map((file) => ({ file, ...listed(file) }))
      .sort(newestFirst);

  function remove(names: string[]): void {
    names.forEach((name) => rmSync(fileOf(name), { force: true }));
    if (names.length > 0) syncFolder(folder);
  }

  function listed(name: string, head = headOf(fileOf(name))[0]!): ListedRecord {
    const [pan, assessmentyr, itrType, kind] = partsOfFile(name) as [string, string, string, RecordKind];
    return { id: idOf(name), kind, pan, assessmentyr, itrType, ...shownOf(fileOf(name), head) };
  }

  function whole(name: string): ListedRecord {
    const text = textOf(fileOf(name));
    const end = text.indexOf('\n');
    return { ...listed(name, text.slice(0, Math.max(0, end))), formdata: text.slice(end + 1) };
  }

  return {
    /** The record is on the disk when this returns. */
    save(kind: RecordKind, record: NewRecord): void {
      const name = recordFile(kind, record);
      const head: Shown = {
        fullName: record.fullName.slice(0, 300),
        modified_date: new Date().toISOString(),
        transactionNo: record.transactionNo,
        stateId: record.stateId,
        sentAt: record.sentAt,
      };
      const [stored] = kind === 'draft' ? find(kind, record).map((file) => listed(file)) : [];
      const isAnother = stored && !isSameReturn(stored, head) && !isKnown(stored, record);
      write(name, `${JSON.stringify(head)}\n${record.data}`, () => isAnother && keepFormer(name, stored));
      if (kind === 'draft') rmSync(fileOf(deletionOf(record)), { force: true });
    },
    /**
     * Whether somebody else has changed or deleted a stored draft: it is in none of the states that a page knows. One that is
     * damaged or lost is worth less than any. In pages of earlier versions an empty state stands for a deleted draft.
     */
    isChanged(record: Partial<RecordName>, known: string[]): boolean {
      const states = find('draft', record).map((name) => stateOf(headIn(fileOf(name))));
      return states.length > 0
        ? states.every((state) => state !== undefined && !known.includes(state))
        : existsSync(fileOf(deletionOf(record))) && !known.includes('');
    },
    /** The newest first; their data come along when they are asked for. */
    list(kind: RecordKind | '', name: Partial<RecordName>, withData = false): ListedRecord[] {
      const formers = formerDrafts(name);
      return find(kind, name)
        .map((file) => ({
          ...(withData ? whole(file) : listed(file)),
          former: formers.find((former) => draftFile(former.file) === file)?.modified_date,
        }))
        .sort(newestFirst);
    },
    byId: (id: number) =>
      find('', {})
        .filter((name) => idOf(name) === id)
        .map(whole),
    /**
     * Deletes a record, and with a draft its former ones. Where a state of the draft is given, only the return with that
     * state is deleted: the former draft comes back, and another return in its place stays.
     */
    remove(kind: RecordKind, name: RecordName, stateId?: string): void {
      if (kind === 'draft' && stateId) {
        const [draft] = find('draft', name);
        if (draft && !isSameReturn(listed(draft), { stateId })) return;
        const [former] = formerDrafts(name);
        if (former) {
          renameSync(fileOf(former.file), fileOf(draftFile(former.file)));
          // Two links to one file, which a kill leaves, both outlive that.
          return remove([former.file]);
        }
      }
      remove([...find(kind, name), ...(kind === 'draft' ? find('former', name) : [])]);
      if (kind === 'draft') write(deletionOf(name), '');
    },
    /** What looks like a return, but is not called as one: the user may miss it in the lists. */
    strangers: () => ({
      folder,
      names: entries()
        .filter((entry) => LIKE_A_RETURN.test(entry.name) && !isOurs(entry))
        .map(({ name }) => name),
    }),
    /** How the data of each record begin. */
    encryptedStarts: () =>
      [...find('', {}), ...find('former', {})].map((name) => ({
        file: name,
        pan: partsOfFile(name)[0]!,
        text: (headOf(fileOf(name))[1] ?? '').slice(0, 24),
      })),
    /** Writes the data of a record anew, under all that lists show of it. */
    rewriteData(file: string, change: (data: string) => string): void {
      const text = readFileSync(fileOf(file), 'utf8');
      const data = text.indexOf('\n') + 1;
      write(file, text.slice(0, data) + change(text.slice(data)));
    },

    /** A number that another filing has is refused. */
    saveAcknowledgement(acknowledgement: Acknowledgement): void {
      const loginpan = acknowledgement.loginpan.toUpperCase();
      const name = acknowledgementFile(acknowledgement.Ack_number);
      const known = names('acknowledgement').includes(name) && acknowledgementIn(fileOf(name));
      if (known && filingOf(known) !== filingOf(acknowledgement))
        throw refusal(409, 'Another filing has this acknowledgement number.');
      write(name, JSON.stringify({ ...acknowledgement, loginpan }));
    },
    /** The newest last. */
    acknowledgements: (wanted: Partial<RecordName>) =>
      names('acknowledgement')
        .flatMap((name) => acknowledgementIn(fileOf(name)) ?? [])
        .filter((found) => fits(partsOf(found), partsOf(wanted)))
        .sort((a, b) => (a.filedAt < b.filedAt ? -1 : 1)),
    removeAcknowledgement: (number: string) => remove([acknowledgementFile(number)]),
  };
}

/** What names a record, with nothing in it that a file's name can't hold. */
const partsOf = ({ pan = '', assessmentYear = '', itrType = '' }: Partial<RecordName>) => [
  alphanumeric(pan).toUpperCase(),
  alphanumeric(assessmentYear),
  alphanumeric(itrType).toLowerCase(),
];
const alphanumeric = (text: unknown) => String(text).replace(/[^a-z\d]/gi, '');

const recordFile = (kind: string, name: Partial<RecordName>, more: string[] = []) =>
  `${[...partsOf(name), ...more.map(alphanumeric)].join('_')}.${kind}`;
/** Former drafts of earlier versions have no more than the name of their draft. */
const formerFile = (draft: string, { modified_date, stateId = '' }: ListedRecord) =>
  draft.replace(/\.draft$/, `_${alphanumeric(modified_date)}_${idOf(stateId)}.former`);
const draftFile = (former: string) => `${partsOfFile(former).slice(0, 3).join('_')}.draft`;
const acknowledgementFile = (number: string) => `${alphanumeric(number)}.acknowledgement`;
const partsOfFile = (name: string) => name.split(/[_.]/);

/** What the store itself would call the record that the name of a file tells of; nothing when it tells of none. */
function ownName(name: string): string {
  const [first, ...parts] = partsOfFile(name);
  const kind = parts.pop()?.toLowerCase();
  if (kind === 'acknowledgement') return first ? acknowledgementFile(first) : '';
  const [assessmentYear, itrType, ...more] = parts;
  const isWhole =
    first &&
    assessmentYear &&
    (kind === 'prefill' ? !itrType : ['draft', 'former'].includes(kind!) && itrType);
  if (!isWhole) return '';
  return recordFile(kind!, { pan: first, assessmentYear, itrType }, kind === 'former' ? more : []);
}

function nameOnDisk(file: string): string {
  try {
    return basename(realpathSync.native(file));
  } catch {
    return '';
  }
}

/** An empty part of what is wanted fits all. */
const fits = (parts: string[], wanted: string[]) => wanted.every((part, i) => !part || part === parts[i]);

/** What tells one filing from any other. */
const filingOf = (acknowledgement: Acknowledgement) =>
  [...partsOf(acknowledgement), acknowledgement.transactionNo].join(' ');

/** Nothing of a file that was damaged, or that got the name of another. */
function acknowledgementIn(file: string): (Acknowledgement & { filedAt: string }) | undefined {
  const found = jsonIn<Acknowledgement>(textOf(file));
  if (!found?.Ack_number || acknowledgementFile(String(found.Ack_number)) !== basename(file))
    return undefined;
  return { ...found, filedAt: timeOf(file, found.filedAt) };
}

/** The number by which the screens ask for a record. */
const idOf = (name: string) => parseInt(createHash('sha256').update(name).digest('hex').slice(0, 12), 16);

type Shown = Pick<ListedRecord, 'fullName' | 'modified_date' | 'transactionNo' | 'stateId' | 'sentAt'>;

const headIn = (file: string): Partial<Shown> => jsonIn<Partial<Shown>>(headOf(file)[0]!) ?? {};

/** What tells the state of a record from others: in those of earlier versions its time, in a damaged one nothing. */
const stateOf = ({ stateId, modified_date }: Partial<Shown>) => stateId ?? timeIn(modified_date);

/** Scripts name no state: what they store again and again counts as one return. */
const isSameReturn = (one: Partial<Shown>, other: Partial<Shown>) =>
  (!one.stateId && !other.stateId) || stateOf(one)?.split(' ')[0] === stateOf(other)?.split(' ')[0];

/** Pages of earlier versions give each state a word of its own. */
const isKnown = (stored: Shown, { over = [], former = [] }: NewRecord) =>
  over.includes(stateOf(stored)!) && !former.includes(stateOf(stored)!);

const newestFirst = (one: Shown, other: Shown) => (one.modified_date < other.modified_date ? 1 : -1);

/** Of a damaged record its name and time are known still. */
function shownOf(file: string, head: string): Shown {
  const { fullName = '', modified_date, transactionNo, stateId, sentAt } = jsonIn<Partial<Shown>>(head) ?? {};
  const time = timeOf(file, modified_date);
  return { fullName: String(fullName), modified_date: time, transactionNo, stateId, sentAt };
}

const timeIn = (text: unknown) => (typeof text === 'string' && Date.parse(text) ? text : undefined);
/** When a file says that it was made; one that says nothing was written then. */
const timeOf = (file: string, text: unknown) => timeIn(text) ?? lstatSync(file).mtime.toISOString();

/** The first line of a record, and the beginning of the next. */
function headOf(file: string): string[] {
  const head = Buffer.alloc(2048);
  try {
    const handle = openSync(file, 'r');
    try {
      return head.toString('utf8', 0, readSync(handle, head)).split('\n');
    } finally {
      closeSync(handle);
    }
  } catch {
    return [''];
  }
}

/** Nothing of a file that can't be read. */
function textOf(file: string): string {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    return '';
  }
}

function jsonIn<T>(text: string): T | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
