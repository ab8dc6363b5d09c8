/*
 * Adjusts the controls that add rows to a table. One export disables or enables them by the row
 * limit and, after a deletion, moves the focus; the other tidies the table once a control inside
 * it has added a row.
 */
import { guarded } from '../../../engine/members';
import { all, inside, setDisabled, setShown } from '../elements';
import { disableOptionSelected, setFirstOption } from './options';
import { isMaxCountExceed } from './rows';
import { updateSerialNo } from './serials';

/** The ways to a new row are open while the table may hold another; after a deletion one of them has the focus. */
export const toggleNgAddButton = guarded(
  undefined,
  (table: Element, enable: boolean, tableId?: string, isDeleted = false) => {
    const by = (attribute: string, value: string) => all(`[${attribute}="${CSS.escape(value)}"]`);
    const bound = table.getAttribute('ang_add');
    const own = (bound ? by('myid', bound) : tableId ? by('mappedrepetitve', tableId) : []).slice(0, 1);
    const leading = by('update-page-data', tableId ?? table.id).filter(
      (button) => !button.matches('.vesk_editrepetitive, .editButton'),
    );
    // The first group with a match wins; the others stay untouched. With an own button, room left
    // and enable false, the disabled state is left as it was.
    const buttons = [own, leading, all('.addDetailsButton')].find((found) => found.length > 0) ?? [];
    const isFull = isMaxCountExceed(table);
    if (isFull || enable || own.length === 0) setDisabled(buttons, isFull);
    if (!isDeleted || buttons[0]?.closest('.grayOn')) return;
    inside(buttons[0].parentElement, 'button')
      .find((button) => button.checkVisibility())!
      .focus();
  },
);

/** A row was added by a control inside its table. */
export const onAddedInTable = guarded(undefined, (control: HTMLElement) => {
  const table = control.closest('[veskcomponent="true"]')!;
  if (control.classList.contains('with-delete')) setShown(control, false);
  const most = table.getAttribute('maxcount');
  // Without maxcount the limit is -1, which no child count equals, so the controls stay shown;
  // with maxcount 3, the third child hides them.
  setShown(
    inside(table, '.vesk_repetative_add:not(.with-delete)'),
    table.children.length !== Number(most ?? -1),
  );
  updateSerialNo(table);
  disableOptionSelected(table);
  // Called without a part, this resets only drop-downs with nothing selected, so choices in other
  // rows survive.
  setFirstOption();
});
