import { createHash } from 'node:crypto';
import {
  closeSync,
  lstatSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  readSync,
  rmSync,
} from 'node:fs';
import { join } from 'node:path';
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

export type Store = ReturnType<typeof openStore>;

/**
 * The records of this machine, each in a file of its own, so that damage to one leaves the others alone. The name of
 * the file names the record. Its first line holds what lists show beside that; the encrypted data follow.
 */
export function openStore(folder: string) {
  const fileOf = (name: string) => join(folder, name);

  /** What is no plain file was not made here: a link, for one, leads out of the folder. */
  function names(kind: string): string[] {
    try {
      return readdirSync(folder, { withFileTypes: true })
        .filter((entry) => entry.isFile() && entry.name.endsWith(`.${kind}`))
        .map(({ name }) => name);
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return [];
      throw error;
    }
  }

  const find = (kind: RecordKind | '', wanted: Partial<RecordName>) =>
    (kind ? [kind] : ['draft', 'prefill'])
      .flatMap(names)
      .filter((name) => fits(partsOfFile(name), partsOf(wanted)));

  function write(name: string, text: string): void {
    mkdirSync(folder, { recursive: true, mode: 0o700 });
    writePrivateFile(fileOf(name), text);
  }

  function remove(names: string[]): void {
    names.forEach((name) => rmSync(fileOf(name), { force: true }));
    if (names.length > 0) syncFolder(folder);
  }

  function listed(name: string): ListedRecord {
    const [pan, assessmentyr, itrType] = partsOfFile(name) as [string, string, string];
    const kind = name.split('.')[1] as RecordKind;
    return { id: idOf(name), kind, pan, assessmentyr, itrType, ...shownOf(fileOf(name)) };
  }

  function whole(name: string): ListedRecord {
    const text = textOf(fileOf(name));
    return { ...listed(name), formdata: text.slice(text.indexOf('\n') + 1) };
  }

  return {
    /** The record is on the disk when this returns. */
    save(kind: RecordKind, record: NewRecord): void {
      const shown: Shown = {
        fullName: record.fullName.slice(0, 300),
        modified_date: new Date().toISOString(),
        transactionNo: record.transactionNo,
      };
      write(`${partsOf(record).join('_')}.${kind}`, `${JSON.stringify(shown)}\n${record.data}`);
    },
    /** The newest first; their data come along when they are asked for. */
    list: (kind: RecordKind | '', name: Partial<RecordName>, withData = false) =>
      find(kind, name)
        .map(withData ? whole : listed)
        .sort((a, b) => (a.modified_date < b.modified_date ? 1 : -1)),
    byId: (id: number) =>
      find('', {})
        .filter((name) => idOf(name) === id)
        .map(whole),
    remove: (kind: RecordKind, name: RecordName) => remove(find(kind, name)),
    /** How the data of each record begin. */
    beginnings: () =>
      find('', {}).map((name) => ({
        file: name,
        pan: partsOfFile(name)[0]!,
        text: (headOf(fileOf(name))[1] ?? '').slice(0, 24),
      })),
    /** Writes the data of a record anew, under all that lists show of it. */
    recode(file: string, change: (data: string) => string): void {
      const text = readFileSync(fileOf(file), 'utf8');
      const data = text.indexOf('\n') + 1;
      write(file, text.slice(0, data) + change(text.slice(data)));
    },

    /** A number that another filing has is refused. */
    saveAcknowledgement(acknowledgement: Acknowledgement): void {
      const loginpan = acknowledgement.loginpan.toUpperCase();
      const name = `${plain(acknowledgement.Ack_number)}.acknowledgement`;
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
    removeAcknowledgement: (number: string) => remove([`${plain(number)}.acknowledgement`]),
  };
}

/** What names a record, with nothing in it that a file's name can't hold. */
const partsOf = ({ pan = '', assessmentYear = '', itrType = '' }: Partial<RecordName>) => [
  plain(pan).toUpperCase(),
  plain(assessmentYear),
  plain(itrType).toLowerCase(),
];
const plain = (text: string) => text.replace(/[^a-z\d]/gi, '');
const partsOfFile = (name: string) => name.split('.')[0]!.split('_');

/** An empty part of what is wanted fits all. */
const fits = (parts: string[], wanted: string[]) => wanted.every((part, i) => !part || part === parts[i]);

/** What tells one filing from any other. */
const filingOf = (acknowledgement: Acknowledgement) =>
  [...partsOf(acknowledgement), acknowledgement.transactionNo].join(' ');

/** Where it does not say when the return was filed, it was noted at once. */
function acknowledgementIn(file: string) {
  const found = jsonIn<Acknowledgement>(textOf(file));
  return found && { filedAt: lstatSync(file).mtime.toISOString(), ...found };
}

/** The number by which the screens ask for a record. */
const idOf = (name: string) => parseInt(createHash('sha256').update(name).digest('hex').slice(0, 12), 16);

type Shown = Pick<ListedRecord, 'fullName' | 'modified_date' | 'transactionNo'>;

/** Of a damaged record its name and time are known still. */
const shownOf = (file: string): Shown =>
  jsonIn<Shown>(headOf(file)[0]!) ?? { fullName: '', modified_date: lstatSync(file).mtime.toISOString() };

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
