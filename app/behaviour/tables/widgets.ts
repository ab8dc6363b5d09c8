import type { Row } from '../../../engine/context';
import { mask, unmask } from '../../brenn-core/busy';
import type { ErrorRecord } from '../../brenn-core/return-state';
import { showMistakes } from '../../return-page/csv-dialogs';
import { rowsOfTable, setRows, tableOf } from '../../return-page/find';
import { pageOnView } from '../../return-page/page-on-view';
import { entityOf } from '../elements';
import { focusFirstElementForModal } from './presentation';

const tableBy = (id: string) => tableOf(document.getElementById(id));

/** Fills a table with rows, or draws it anew from the working copy. */
export const corvaneqivcmp_repeativetemplate = {
  actions: {
    setData(_: unknown, rows: Row[] | null | undefined, id: string) {
      const entity = entityOf(document.getElementById(id));
      if (entity) setRows(entity, rows ?? rowsOfTable(entity));
    },
  },
};

/** Shows the first part of the rows that a table was given. */
export const corvaneqivcmp_rep_pagination = {
  actions: { setData: (_: unknown, _rows: Row[], tableId: string) => tableBy(tableId)?.parts.turnTo(0) },
};

/** Keeps the part on view after the rows have changed; a list that got shorter shows its last part. */
export function updatePaginationInfo(table: Element) {
  const parts = tableOf(table)?.parts;
  parts?.turnTo(parts.current.value);
}

/** The page takes over what its working copy holds. */
export const updateTriggerKeyuup = (_table: Element) => pageOnView()?.loadPageData();

/** Takes the row that is being entered into its table, unless something is wrong in it. */
export const updateRepOnAdd = (event: Event) =>
  tableOf(event.target as Element)
    ?.editor.peek()
    ?.save();

export { mask as csvMask, unmask as csvUnMask };

/** Lists what is wrong in imported rows, by the lines of their file. */
export function renderErrors(records: ErrorRecord[], skippedLines: number) {
  showMistakes(
    records.map(({ ErrorValidations_ErrField: place, ErrorValidations_ErrDescription: text }) => {
      const [column, index] = place.split('.').reverse();
      return { line: Number(index) + 1 + skippedLines, column, text };
    }),
  );
}

/** Where the focus was before a dialog was shown. */
const openers = new WeakMap<Element, Element | null>();

export function ariaOn_ModalShow(dialog: Element) {
  openers.set(dialog, document.activeElement);
  dialog.setAttribute('aria-modal', 'true');
  focusFirstElementForModal(dialog);
}
export const ariaBefore_ModalHide = (dialog: Element) => dialog.removeAttribute('aria-modal');
export const ariaOn_ModalHide = (dialog: Element) =>
  (openers.get(dialog) as HTMLElement | undefined)?.focus();
