import type Libsql from 'libsql';
import { createRequire } from 'node:module';

// The store's native part comes with the installation; a version that an update brought finds it there too.
const Database: typeof Libsql = createRequire(process.argv[1]!)('libsql');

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
}

export interface ListedRecord {
  id: number;
  kind: RecordKind;
  pan: string;
  fullName: string;
  modified_date: string;
  assessmentyr: string;
  itrType: string;
}

export interface Acknowledgement extends RecordName {
  Ack_number: string;
  loginpan: string;
  transactionNo: string;
}

// The encrypted data stands last, so that lists never touch its pages.
const tables = `
  CREATE TABLE IF NOT EXISTS record (
    id INTEGER PRIMARY KEY, kind TEXT NOT NULL, pan TEXT NOT NULL, year TEXT NOT NULL, form TEXT NOT NULL,
    name TEXT NOT NULL, saved TEXT NOT NULL, data TEXT NOT NULL, UNIQUE (kind, pan, year, form));
  CREATE TABLE IF NOT EXISTS acknowledgement (
    number TEXT PRIMARY KEY, login_pan TEXT NOT NULL, pan TEXT NOT NULL, year TEXT NOT NULL, form TEXT NOT NULL,
    transaction_number TEXT NOT NULL);`;

const listed = `id, kind, pan, name AS fullName, saved AS modified_date, year AS assessmentyr, form AS itrType`;
// An empty part of a name matches every record.
const named = `(:pan = '' OR pan = :pan) AND (:year = '' OR year = :year) AND (:form = '' OR form = :form)`;

export type Store = ReturnType<typeof openStore>;

/** The records of this machine. Every write is on the disk when it returns. */
export function openStore(file: string) {
  const database = new Database(file);
  try {
    database.pragma('journal_mode = WAL');
    database.pragma('synchronous = FULL');
    database.exec(tables);
  } catch (error) {
    const reason = (error as Error).message;
    throw new Error(
      `The stored returns can't be read: ${reason}. Put a copy of ${file} in its place, or move it away to begin anew.`,
    );
  }

  const save = database.prepare(`
    INSERT INTO record (kind, pan, year, form, name, saved, data)
    VALUES (:kind, :pan, :year, :form, :name, :saved, :data)
    ON CONFLICT (kind, pan, year, form)
    DO UPDATE SET name = excluded.name, saved = excluded.saved, data = excluded.data`);
  const list = database.prepare(
    `SELECT ${listed} FROM record WHERE (:kind = '' OR kind = :kind) AND ${named} ORDER BY saved DESC, id DESC`,
  );
  const byId = database.prepare(`SELECT ${listed}, data AS formdata FROM record WHERE id = ?`);
  const remove = database.prepare(`DELETE FROM record WHERE kind = :kind AND ${named}`);
  const saveAcknowledgement = database.prepare(`
    INSERT OR REPLACE INTO acknowledgement (number, login_pan, pan, year, form, transaction_number)
    VALUES (:number, :loginPan, :pan, :year, :form, :transactionNumber)`);
  const acknowledgements = database.prepare(`
    SELECT number AS Ack_number, login_pan AS loginpan, pan, year AS assessmentYear, form AS itrType,
      transaction_number AS transactionNo
    FROM acknowledgement WHERE ${named} ORDER BY rowid DESC`);
  const removeAcknowledgement = database.prepare('DELETE FROM acknowledgement WHERE number = ?');

  return {
    save(kind: RecordKind, record: NewRecord): void {
      const { fullName: name, data } = record;
      save.run({ kind, ...nameColumns(record), name, saved: new Date().toISOString(), data });
    },
    list: (kind: RecordKind | '', name: Partial<RecordName>) =>
      list.all({ kind, ...nameColumns(name) }) as ListedRecord[],
    byId: (id: number) => byId.all(id) as (ListedRecord & { formdata: string })[],
    remove: (kind: RecordKind, name: RecordName): void => void remove.run({ kind, ...nameColumns(name) }),
    saveAcknowledgement(acknowledgement: Acknowledgement): void {
      const { Ack_number: number, loginpan, transactionNo: transactionNumber } = acknowledgement;
      saveAcknowledgement.run({
        number,
        loginPan: loginpan.toUpperCase(),
        ...nameColumns(acknowledgement),
        transactionNumber,
      });
    },
    acknowledgements: (name: Partial<RecordName>) =>
      acknowledgements.all(nameColumns(name)) as Acknowledgement[],
    removeAcknowledgement: (number: string): void => void removeAcknowledgement.run(number),
    /** Leaves everything in the one file, so that who copies it has all of his returns. */
    close(): void {
      database.pragma('wal_checkpoint(TRUNCATE)');
      database.close();
    },
  };
}

function nameColumns({ pan = '', assessmentYear = '', itrType = '' }: Partial<RecordName>) {
  return { pan: pan.trim().toUpperCase(), year: assessmentYear, form: itrType.toLowerCase() };
}
