// Takes over the returns that the first version kept in one database. It can go when nobody has such a file any more.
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
  // An empty one would be told of at every start; one that holds anything is never deleted.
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
// The file that is kept is whole then.
database.pragma('wal_checkpoint(TRUNCATE)');
database.close();
renameSync(file, `${file}.taken-over`);
