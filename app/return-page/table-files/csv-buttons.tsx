/*
 * Offers a table as a CSV file, or as a template while it is empty, and reads such a file back. A
 * chosen file is read at once if the table has no answered rows; otherwise it waits in a signal,
 * which also opens the dialog, until the user keeps the rows, replaces them or cancels. Mistakes
 * and failures are then reported in dialogs of their own.
 */
import { useSignal } from '@preact/signals';
import { useRef } from 'preact/hooks';
import { mask, unmask } from '../../brenn-core/dialogs/busy';
import { Dialog } from '../../brenn-core/dialogs/dialog';
import { GoneElsewhere, whileHere } from '../../brenn-core/platform/while-here';
import { t } from '../../brenn-core/texts/translate';
import type { Table } from '../page/table';
import { showCSVError, showMistakes } from './csv-dialogs';
import { columnsOf, heading } from './csv-columns';
import { exportRows, importRows } from './import';
import { neededColumns } from './needed';

export function CsvButtons({ table, disabled }: { table: Table; disabled: boolean }) {
  const input = useRef<HTMLInputElement>(null);
  /** The chosen file, until the user has decided what happens to the existing rows. */
  const chosen = useSignal<File | undefined>(undefined);
  const isEmpty = table.records.value.length === 0;

  // The file is saved first, and the hint about needed columns follows only for an empty table.
  const save = async () => {
    exportRows(table);
    if (!isEmpty) return;
    // The template is useful without these hints, so an error is only logged.
    const columns = await neededColumns(table).catch((error) => console.error(error));
    // After a logged error `columns` is undefined and no hint appears. There is none either when
    // every column of the row itself is needed: 4 needed out of 4 says nothing, 4 out of 10 does.
    // Passing 0 leaves the columns of nested rows out of the comparison.
    if (columns && columns.length < columnsOf(table, 0).length)
      table.needed.value = () =>
        t('Usually needed: {columns}. Fill in the other columns where they apply.', {
          columns: columns.map((column) => heading(column)).join('; '),
        });
  };
  const read = async (file: File, keeps: boolean) => {
    // Emptying the signal closes the dialog before the reading starts.
    chosen.value = undefined;
    mask();
    try {
      const mistakes = await whileHere(importRows(table, file, keeps));
      if (mistakes.length > 0) {
        table.ageUndoable();
        showMistakes(mistakes);
      } else void table.focusOnUndo();
    } catch (error) {
      // The user has left in the meantime, so no error is shown. The `finally` block still takes
      // the mask away.
      if (error instanceof GoneElsewhere) return;
      console.error(error);
      table.ageUndoable();
      showCSVError('The file could not be checked, so nothing was read. Please try again.');
    } finally {
      unmask();
    }
  };
  const drop = () => (chosen.value = undefined);

  return (
    <>
      <button type="button" class="btn btn-sm btn-link" disabled={disabled} onClick={save}>
        {t(isEmpty ? 'CSV template' : 'Save as CSV')}
      </button>
      <button
        type="button"
        class="btn btn-sm btn-link"
        disabled={disabled}
        onClick={() => input.current!.click()}
      >
        {t('Read a CSV file')}
      </button>
      <input
        ref={input}
        type="file"
        accept=".csv,text/csv"
        hidden
        aria-label={t('Read a CSV file')}
        onChange={({ currentTarget }) => {
          const [file] = currentTarget.files!;
          // The test is on answered rows, not on all records, so rows that do not count as
          // answered are replaced without a question. If no file was picked, neither branch runs.
          if (file && table.answered.length > 0) chosen.value = file;
          else if (file) void read(file, false);
          // Cleared, so that the same file can be chosen again after it was corrected.
          currentTarget.value = '';
        }}
      />
      <Dialog open={!!chosen.value} title={t('What becomes of the rows that are there?')} close={drop}>
        {chosen.value && <p>{t('Rows in the table already: {count}', { count: table.answered.length })}</p>}
        <div class="screen-exits">
          <button type="button" class="btn btn-primary" onClick={() => read(chosen.value!, true)}>
            {t('Keep them and add those of the file')}
          </button>
          <button type="button" class="btn btn-outline-secondary" onClick={() => read(chosen.value!, false)}>
            {t('Replace them')}
          </button>
          <button type="button" class="btn btn-outline-secondary" onClick={drop}>
            {t('Cancel')}
          </button>
        </div>
      </Dialog>
    </>
  );
}
