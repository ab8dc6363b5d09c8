// Imports returns from the database of the first version. This file can be deleted once nobody has such a database.
import Database from 'libsql';
import { existsSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { load } from './setup.mjs';

const { readSettings } = await load('desktop/settings.ts');
const { openStore } = await load('desktop/store.ts');
const { dataFolder } = readSettings(process.env);
const store = openStore(join(dataFolder, 'records'));
const file = join(dataFolder, 'records.db');
const database = existsSync(file) && new Database(file);
if (!database || !database.prepare('SELECT 1 FROM sqlite_master').get()) {
  if (database) database.close();
  // Deletes an empty database, which would otherwise be reported at every start. One with data is never deleted.
  rmSync(file, { force: true });
  console.log(`There are no returns of an earlier version in ${dataFolder}.`);
  process.exit();
}

for (const { kind, pan, year, form, name, data } of database
  .prepare('SELECT * FROM record ORDER BY saved')
  .all()) {
  const record = { pan, assessmentYear: year, itrType: form, fullName: name, data };
  const isReplaced = store.list(kind, record).length > 0;
  if (!isReplaced) store.save(kind, record);
  console.log(`${pan} ${year} ${kind}: ${isReplaced ? 'there is a newer one, which stays' : 'taken over'}`);
}
for (const { number, login_pan, pan, year, form, transaction_number } of database
  .prepare('SELECT * FROM acknowledgement')
  .all())
  store.saveAcknowledgement({
    Ack_number: number,
    loginpan: login_pan,
    pan,
    assessmentYear: year,
    itrType: form,
    transactionNo: transaction_number,
  });
// Writes pending changes into the file, which is kept under another name.
database.pragma('wal_checkpoint(TRUNCATE)');
database.close();
renameSync(file, `${file}.taken-over`);
