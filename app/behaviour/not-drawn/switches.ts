import { guarded } from '../../../engine/members';
import { pageOnView } from '../../return-page/page/page-on-view';
import { all, inside, setShown, textOf } from '../elements';
import { setADropdownValue, setFieldValue, valueOf } from '../form-controls';
import { KeltoUtills, live } from '../live';
import { triggerJSEvent } from '../run-time';

/** Hides the empty parts of an address, and the comma after the last part that is shown. */
export const removeCommaInAddress = guarded(undefined, () => {
  for (const address of all('.vesk_address_div')) {
    const parts = inside(address, '.vesk_address_field_div').filter(
      (part) => inside(part, '[entityname][name]').length > 0,
    );
    const filled = parts.filter(
      (part) => !['', 'select'].includes(textOf(inside(part, '[entityname][name]')[0])),
    );
    setShown(parts, false);
    setShown(filled, true);
    setShown(inside(filled, 'span:not([entityname])'), true);
    setShown(inside(filled.at(-1), 'span:not([entityname])'), false);
  }
});

/**
 * Copies the answers in the pop-up of the current table to the fields with the same names in the other pop-ups of the
 * page.
 */
export const copyDataFromOneDivTOAnotherIn80G = guarded(undefined, () => {
  const entity = pageOnView()?._RTEntityName;
  const editors = all('[mappedrepetitve_modal]');
  const source = editors.find((editor) => inside(editor, `[entityname="${entity}"]`).length > 0);
  if (!source) return;
  for (const field of inside(source, '[formcontrolname][name]')) {
    const others = editors.filter((editor) => editor !== source);
    const twins = inside(others, `[formcontrolname][name="${CSS.escape(field.getAttribute('name')!)}"]`);
    twins.forEach((twin) => setFieldValue(twin, valueOf(field)));
  }
  all('.DonationType_8gMainDropdown').forEach((dropdown) => triggerJSEvent(dropdown, 'change'));
  all('.stat_pincode').forEach((field) => triggerJSEvent(field, 'blur'));
});

/** Shows a percent sign only after a value. */
export const showHideContentByFeildVal = guarded(undefined, () => {
  for (const part of all('.vesk_parent_forperc')) {
    const name = inside(part, '.vesk_perc_valfeild')[0]?.getAttribute('name') ?? '';
    const shown = all(`[name="${CSS.escape(name)}"]`)
      .map(textOf)
      .join('');
    setShown(inside(part, '.vesk_perc_symbol'), KeltoUtills.getNumber(shown) > 0);
  }
});

/** The options that can be chosen for a year, in the drop-downs that depend on it. */
function optionsOpenIn(year: string): string[] | 'all' {
  if (year === '2026') return 'all';
  if (year !== '2024' && year !== '2025') return [];
  return live.now() >= new Date(Number(year) + 1, 0, 1) ? ['1', '2', '3'] : ['1', '2'];
}

/** Enables the options that belong to the chosen year in the drop-downs that depend on it. */
export const onYearChange = guarded(undefined, (year: HTMLSelectElement) => {
  const dropdowns = all('select.dependentDropdown') as HTMLSelectElement[];
  const open = optionsOpenIn(year.value);
  dropdowns.forEach((dropdown, i) => {
    for (const option of dropdown.options)
      option.disabled = !(open === 'all' || open.includes(option.value) || (i === 0 && option.index === 0));
    if (year.getAttribute('aria-expanded') === 'true') setADropdownValue(dropdown, 'select');
  });
});
