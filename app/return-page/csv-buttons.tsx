/*
 * Writes the rows of a table out as CSV and reads such a file back in. The export runs straight
 * from its button, while the import starts from a hidden file input that the second button clicks.
 * Each way yields a list, and a list with entries opens a dialog about them.
 */
import { useRef } from 'preact/hooks';
import { mask, unmask } from '../brenn-core/busy';
import { t } from '../brenn-core/translate';
import { showCSVError, showMistakes, warnOfCommas } from './csv-dialogs';
import { exportRows, importRows } from './import';
import type { Table } from './table';

/** The way of a table out to a spreadsheet and back. */
export function CsvButtons({ table, disabled }: { table: Table; disabled: boolean }) {
  const file = useRef<HTMLInputElement>(null);

  const write = () => {
    const withCommas = exportRows(table);
    if (withCommas.length > 0) warnOfCommas(withCommas);
  };
  const read = async (chosen: File) => {
    mask();
    try {
      const mistakes = await importRows(table, chosen);
      if (mistakes.length > 0) showMistakes(mistakes);
      else void table.focusOnUndo();
    } catch (error) {
      console.error(error);
      showCSVError();
    }
    // The catch above takes an error from the import, so a failed file gets here too and the page
    // does not stay masked.
    unmask();
  };

  return (
    <>
      <button type="button" class="btn btn-sm btn-link" disabled={disabled} onClick={write}>
        {t('Save as CSV')}
      </button>
      <button
        type="button"
        class="btn btn-sm btn-link"
        disabled={disabled}
        onClick={() => file.current!.click()}
      >
        {t('Read a CSV file')}
      </button>
      <input
        ref={file}
        type="file"
        accept=".csv,text/csv"
        hidden
        aria-label={t('Read a CSV file')}
        onChange={({ currentTarget }) => {
          // The list is empty if no file was chosen. `read` holds the File itself, so emptying the
          // input does not disturb it.
          const [chosen] = currentTarget.files!;
          if (chosen) void read(chosen);
          // The same file can be chosen again once it is mended.
          currentTarget.value = '';
        }}
      />
    </>
  );
}
