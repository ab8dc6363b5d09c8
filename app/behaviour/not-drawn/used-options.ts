/** Disables options that another row of the table has chosen already, in drop-downs that are marked for it. */
import { guarded, heard } from '../../../engine/members';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { currentRows } from '../../brenn-core/return/place';
import { entityOf, inside, keyOf, type Target } from '../elements';
import { getAgArrayIndex } from '../tables';

const dropdownsIn = (part: Target) => inside(part, 'select.disableOptionSelected') as HTMLSelectElement[];

const listedIn = (element: Element, attribute: string) => element.getAttribute(attribute)?.split(',') ?? [];

/** The options that are chosen in rows other than `own`, except for those in `free`, which several rows may choose. */
function usedOptions(dropdown: HTMLSelectElement, own: number, free: string[] = []) {
  const others = currentRows(entityOf(dropdown)).filter((_, index) => index !== own);
  const used = others.map((row) => String(row[keyOf(dropdown)]));
  return Array.from(dropdown.options).filter(({ value }) => used.includes(value) && !free.includes(value));
}

/** Disables the options that other rows have chosen, and enables the rest. */
function closeUsed(dropdown: HTMLSelectElement, own: number, free?: string[]) {
  const used = usedOptions(dropdown, own, free);
  for (const option of dropdown.options) option.disabled = used.includes(option);
}

export const disableOptionSelected = heard((table: Element) =>
  dropdownsIn(table).forEach((dropdown) => closeUsed(dropdown, getAgArrayIndex(dropdown))),
);

/** In the editor of a row, disables the options that other rows have chosen, and enables the rest. */
export const modaldisableOptionSelected = guarded(
  undefined,
  (editor: Element, table: Element, isEdit = false) => {
    const edited = isEdit ? getAgArrayIndex(editor) : -1;
    for (const dropdown of dropdownsIn(editor))
      closeUsed(dropdown, edited, listedIn(table, 'modalignorelist'));
  },
  'error in modaldisableOptionSelected method',
);

/**
 * Disables the options that the rows of an entity have chosen, except for those in the `ignorelist` of the drop-down.
 * Options that are disabled already stay disabled.
 */
export const disableDropdownValues = guarded(undefined, (entity: string) => {
  if (currentRows(entity).length === 0) return;
  for (const dropdown of dropdownsIn(document.body).filter((dropdown) => entityOf(dropdown) === entity)) {
    const own = dropdown.classList.contains('ignorecurrentvalue') ? [dropdown.value] : [];
    for (const option of usedOptions(dropdown, -1, [...listedIn(dropdown, 'ignorelist'), ...own]))
      option.disabled = true;
    callACallbackFunction(dropdown.getAttribute('callback'), dropdown);
  }
});
