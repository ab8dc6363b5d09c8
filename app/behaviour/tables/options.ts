import { guarded } from '../../../engine/members';
import { controlOf } from '../../return-page/find';
import { all, inside, type Target } from '../elements';
import { clearADropdownValue } from '../form-controls';

const dropdownsIn = (part: Target) => inside(part, 'select') as HTMLSelectElement[];
const ONCE = '.disableOptionSelected';

/** Puts drop-downs back to their placeholder; without a part only those that show nothing. */
export function setFirstOption(part?: Target) {
  for (const dropdown of dropdownsIn(part ?? document.body)) {
    if (!part && dropdown.selectedIndex !== -1) continue;
    dropdown.selectedIndex = 0;
    if (part) controlOf(dropdown)?.setValue(dropdown.value);
  }
}

/** What one row of a table has chosen cannot be chosen in its others. */
export function disableOptionSelected(table: Element) {
  const dropdowns = dropdownsIn(table).filter((dropdown) => dropdown.matches(ONCE));
  const fieldOf = (dropdown: Element) => dropdown.getAttribute('valpr') ?? dropdown.getAttribute('name');
  for (const dropdown of dropdowns) {
    const others = dropdowns.filter((other) => other !== dropdown && fieldOf(other) === fieldOf(dropdown));
    const used = new Set(others.filter((other) => other.selectedIndex > 0).map(({ value }) => value));
    for (const option of dropdown.options) option.disabled = used.has(option.value);
  }
}

/** The same in the editor of a row, by the texts that the list shows. The row's own choice stays open. */
export const modaldisableOptionSelected = guarded(
  undefined,
  (popUp: Element, table: Element, isEdit = false) => {
    const dropdowns = dropdownsIn(popUp).filter((dropdown) => dropdown.matches(ONCE));
    const edited = isEdit ? Number(popUp.getAttribute('editindex') ?? -1) : -1;
    for (const dropdown of dropdowns) {
      const [entity, name] = ['entityname', 'name'].map((said) =>
        CSS.escape(dropdown.getAttribute(said) ?? ''),
      );
      const cellsBy = (attribute: string) =>
        inside(table, `.veskselectedelm [entityname="${entity}"][${attribute}="${name}"]`);
      const named = cellsBy('name');
      const cells = named.length > 0 ? named : cellsBy('valpr');
      const used = new Set(cells.filter((_, i) => i !== edited).map((cell) => cell.textContent));
      for (const option of dropdown.options) option.disabled = used.has(option.text);
    }
    guarded(undefined, () => {
      const free = table.getAttribute('modalignorelist')?.split(',') ?? [];
      for (const { options } of dropdowns)
        for (const option of options) if (free.includes(option.value)) option.disabled = false;
    })();
  },
  'error in modaldisableOptionSelected method',
);

/** A choice in a row: the written-down value leaves nothing to choose in the drop-down that depends on it. */
export const onRowChoice = guarded(undefined, (dropdown: HTMLSelectElement) => {
  if (dropdown.value.toLowerCase() === 'wdv') {
    const id = CSS.escape(dropdown.getAttribute('myid') ?? '');
    const [dependent] = inside(
      dropdown.closest('.veskselectedelm'),
      `[disableOptionSelected_dependancy="${id}"]`,
    );
    if (dependent) clearADropdownValue(dependent);
  }
  all(dropdown.closest('[veskcomponent="true"]')).forEach(disableOptionSelected);
});
