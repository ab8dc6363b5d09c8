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

/** Identifies a record, together with its kind: only one draft and one pre-fill are stored for a PAN, year and form. */
export interface RecordName {
  pan: string;
  assessmentYear: string;
  itrType: string;
}

export interface NewRecord extends RecordName {
  fullName: string;
  /** The form data, encrypted by the screens. */
  data: string;
  /** The transaction number under which this state of the return would be filed, if the screens have made one. */
  transactionNo?: string;
  /**
   * The id of this saved state, which changes with each saving. The ids of the same return all begin with the same
   * word.
   */
  stateId?: string;
  /** When the return was last sent to the portal without getting an answer. */
  sentAt?: string;
  /** The states of the draft that the page knows. The page may overwrite these, but no other state. */
  over?: string[];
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
  /** When the previous draft was last saved. That draft is restored if this one is deleted. */
  former?: string;
  formdata?: string;
}

export interface Acknowledgement extends RecordName {
  Ack_number: string;
  loginpan: string;
  transactionNo: string;
  filedAt?: string;
  /** The code for the way in which the user verifies the return. */
  verification?: string;
}

/**
 * File names that look like returns. Hidden files are excluded because operating systems create them, and "….new"
 * because such a file is a record whose writing was interrupted.
 */
const LIKE_A_RETURN = /^[^.].*\.(draft|prefill)(?!\.new$)/i;

export type Store = ReturnType<typeof openStore>;

/**
 * Stores the records of this machine, each in a file of its own, so that a damaged file affects no other record. The
 * file name identifies the record. The first line of the file contains the data for lists, the rest is the encrypted
 * form data. Files with any other name, such as a copy "… (1).draft" made in a file manager, belong to the user. They
 * are never read, changed or deleted.
 */
export function openStore(folder: string) {
  const fileOf = (name: string) => join(folder, name);
  /**
   * The file that marks a draft as deleted, so that a window that is still open does not save the draft again. The name
   * of the file is a hash, because the PAN of a deleted draft must not remain on the disk.
   */
  const deletionOf = (name: Partial<RecordName>) => `${idOf(partsOf(name).slice(0, 2).join('_'))}.deleted`;

  function entries() {
    try {
      return readdirSync(folder, { withFileTypes: true });
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return [];
      throw error;
    }
  }

  /**
   * Whether a file has the expected name. Capitals may differ if the file system ignores case, because both names then
   * lead to the same file.
   */
  const isUnder = (own: string, name: string) =>
    own === name || (own.toLowerCase() === name.toLowerCase() && nameOnDisk(fileOf(own)) === name);

  /**
   * Whether the store has created a file. Only regular files are accepted, since a symbolic link could lead out of the
   * folder.
   */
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

  /**
   * Keeps a copy of the draft that another return replaces, with the time of its last save in the name. If the save is
   * repeated after a failure, the copy exists already.
   */
  function keepFormer(name: string, draft: ListedRecord): void {
    const kept = fileOf(formerFile(name, draft));
    if (existsSync(kept)) return;
    try {
      linkSync(fileOf(name), kept);
    } catch {
      // Some file systems have no hard links, so the draft is copied.
      writePrivateFile(kept, readFileSync(fileOf(name), 'utf8'));
    }
  }

  /** The drafts that were replaced by other returns, the newest first. */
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
    /** Saves a record. When this function returns, the record is safely on the disk. */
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
      const isAnother = stored && !isSameReturn(stored, head);
      write(name, `${JSON.stringify(head)}\n${record.data}`, () => isAnother && keepFormer(name, stored));
      if (kind === 'draft') rmSync(fileOf(deletionOf(record)), { force: true });
    },
    /**
     * Whether a draft was changed or deleted elsewhere: its stored state is then none of those that the page knows. A
     * damaged or missing draft may always be overwritten.
     */
    isChanged(record: Partial<RecordName>, known: string[]): boolean {
      const states = find('draft', record).map((name) => stateOf(headIn(fileOf(name))));
      return states.length > 0
        ? states.every((state) => state !== undefined && !known.includes(state))
        : existsSync(fileOf(deletionOf(record)));
    },
    /** Lists the records, the newest first. With `withData` their encrypted data are included. */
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
     * Deletes a record. Without `stateId`, the previous drafts are deleted, too. With `stateId`, only the return with
     * that state is deleted, and its previous draft is restored; if another return has replaced it meanwhile, nothing
     * is deleted.
     */
    remove(kind: RecordKind, name: RecordName, stateId?: string): void {
      if (kind === 'draft' && stateId) {
        const [draft] = find('draft', name);
        if (draft && !isSameReturn(listed(draft), { stateId })) return;
        const [former] = formerDrafts(name);
        if (former) {
          renameSync(fileOf(former.file), fileOf(draftFile(former.file)));
          // After a crash, both names may be hard links to the same file. Renaming then does nothing, so the old name
          // is removed here.
          return remove([former.file]);
        }
      }
      remove([...find(kind, name), ...(kind === 'draft' ? find('former', name) : [])]);
      if (kind === 'draft') write(deletionOf(name), '');
    },
    /**
     * Files that look like returns, but whose names the store does not accept. The screens mention them beside the list
     * of returns, because the user may expect them there.
     */
    strangers: () => ({
      folder,
      names: entries()
        .filter((entry) => LIKE_A_RETURN.test(entry.name) && !isOurs(entry))
        .map(({ name }) => name),
    }),
    /** The first characters of the encrypted data of each record, to test which key opens it. */
    encryptedStarts: () =>
      [...find('', {}), ...find('former', {})].map((name) => ({
        file: name,
        pan: partsOfFile(name)[0]!,
        text: (headOf(fileOf(name))[1] ?? '').slice(0, 24),
      })),
    /** Replaces the encrypted data of a record, and keeps its first line. */
    rewriteData(file: string, change: (data: string) => string): void {
      const text = readFileSync(fileOf(file), 'utf8');
      const data = text.indexOf('\n') + 1;
      write(file, text.slice(0, data) + change(text.slice(data)));
    },

    /** Saves an acknowledgement; throws an error if its number belongs to another filing. */
    saveAcknowledgement(acknowledgement: Acknowledgement): void {
      const loginpan = acknowledgement.loginpan.toUpperCase();
      const name = acknowledgementFile(acknowledgement.Ack_number);
      const known = names('acknowledgement').includes(name) && acknowledgementIn(fileOf(name));
      if (known && filingOf(known) !== filingOf(acknowledgement))
        throw refusal(409, 'Another filing has this acknowledgement number.');
      write(name, JSON.stringify({ ...acknowledgement, loginpan }));
    },
    /** The acknowledgements, the newest last. */
    acknowledgements: (wanted: Partial<RecordName>) =>
      names('acknowledgement')
        .flatMap((name) => acknowledgementIn(fileOf(name)) ?? [])
        .filter((found) => fits(partsOf(found), partsOf(wanted)))
        .sort((a, b) => (a.filedAt < b.filedAt ? -1 : 1)),
    removeAcknowledgement: (number: string) => remove([acknowledgementFile(number)]),
  };
}

/** PAN, year and form, reduced to characters that are allowed in file names. */
const partsOf = ({ pan = '', assessmentYear = '', itrType = '' }: Partial<RecordName>) => [
  alphanumeric(pan).toUpperCase(),
  alphanumeric(assessmentYear),
  alphanumeric(itrType).toLowerCase(),
];
const alphanumeric = (text: unknown) => String(text).replace(/[^a-z\d]/gi, '');

const recordFile = (kind: string, name: Partial<RecordName>, more: string[] = []) =>
  `${[...partsOf(name), ...more.map(alphanumeric)].join('_')}.${kind}`;
/** The file name of a previous draft. It contains the time and the state of the draft. */
const formerFile = (draft: string, { modified_date, stateId = '' }: ListedRecord) =>
  draft.replace(/\.draft$/, `_${alphanumeric(modified_date)}_${idOf(stateId)}.former`);
const draftFile = (former: string) => `${partsOfFile(former).slice(0, 3).join('_')}.draft`;
const acknowledgementFile = (number: string) => `${alphanumeric(number)}.acknowledgement`;
const partsOfFile = (name: string) => name.split(/[_.]/);

/** The name that the store would give to the record in a file; empty if the file is no record. */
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

/** Whether a record matches a filter; empty parts of the filter match all records. */
const fits = (parts: string[], wanted: string[]) => wanted.every((part, i) => !part || part === parts[i]);

/** Identifies a filing: the return and its transaction number. */
const filingOf = (acknowledgement: Acknowledgement) =>
  [...partsOf(acknowledgement), acknowledgement.transactionNo].join(' ');

/** Reads an acknowledgement; undefined if the file is damaged or was renamed. */
function acknowledgementIn(file: string): (Acknowledgement & { filedAt: string }) | undefined {
  const found = jsonIn<Acknowledgement>(textOf(file));
  if (!found?.Ack_number || acknowledgementFile(String(found.Ack_number)) !== basename(file))
    return undefined;
  return { ...found, filedAt: timeOf(file, found.filedAt) };
}

/** The id of a record in requests of the screens: a hash of its file name. */
const idOf = (name: string) => parseInt(createHash('sha256').update(name).digest('hex').slice(0, 12), 16);

type Shown = Pick<ListedRecord, 'fullName' | 'modified_date' | 'transactionNo' | 'stateId' | 'sentAt'>;

const headIn = (file: string): Partial<Shown> => jsonIn<Partial<Shown>>(headOf(file)[0]!) ?? {};

/**
 * The id of the saved state of a record, which changes with each saving. If a script saved it, it has none, and the time
 * of saving stands in for it. Undefined for a damaged record.
 */
const stateOf = ({ stateId, modified_date }: Partial<Shown>) => stateId ?? timeIn(modified_date);

/**
 * Whether two states belong to the same return. Scripts save without a state, so all records that they save count as
 * the same return.
 */
const isSameReturn = (one: Partial<Shown>, other: Partial<Shown>) =>
  (!one.stateId && !other.stateId) || stateOf(one)?.split(' ')[0] === stateOf(other)?.split(' ')[0];

const newestFirst = (one: Shown, other: Shown) => (one.modified_date < other.modified_date ? 1 : -1);

/** The data for lists. If the first line of the file is damaged, only the time when the file was written is known. */
function shownOf(file: string, head: string): Shown {
  const { fullName = '', modified_date, transactionNo, stateId, sentAt } = jsonIn<Partial<Shown>>(head) ?? {};
  const time = timeOf(file, modified_date);
  return { fullName: String(fullName), modified_date: time, transactionNo, stateId, sentAt };
}

const timeIn = (text: unknown) => (typeof text === 'string' && Date.parse(text) ? text : undefined);
/** The time stored in a file, or else the time when the file was written. */
const timeOf = (file: string, text: unknown) => timeIn(text) ?? lstatSync(file).mtime.toISOString();

/** The first lines of a file, without reading all of it. */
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
