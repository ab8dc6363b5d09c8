import { Control, List, type Group } from './form';

/** Makes a field show its messages from now on. */
export function touch(control: Control | List) {
  control.markAsTouched();
  control.updateValueAndValidity();
}

export function markFormGroupTouchedForm(form: Group) {
  form.all.forEach(touch);
}

/** Shows the messages of all fields in the pop-up where the event happened. */
export function markFormGroupTouched(event: Event | undefined, form: Group) {
  const popUp = ((event ?? window.event)?.target as Element | null)?.closest('.modal');
  if (!popUp) return;
  fieldsIn(popUp, form).forEach(touch);
  tablesIn(popUp, form).forEach(([, table]) => touch(table));
}

/** Shows the messages of the listed fields in one row of a table, or in every row. */
export function markAsTouchedArrayControl(
  table: string,
  index: number | null | undefined,
  keys: string[],
  form: Group,
) {
  const { controls: rows } = form.controls[table] as List;
  for (const row of index == null ? rows : [rows[index]])
    for (const [key, control] of Object.entries(row.controls)) if (keys.includes(key)) touch(control);
}

/** Clears a pop-up for a new row. Each table inside it gets one empty row, which a function of the page adds. */
export function markFormGroupUnTouched(popUp: string | Event | undefined, form: Group, page: object) {
  const opener = (typeof popUp === 'object' ? popUp : window.event)?.target as Element | null;
  const selector = typeof popUp === 'string' ? popUp : opener?.getAttribute('modalid');
  const element = selector && document.querySelector(selector);
  if (!element) return;
  for (const control of fieldsIn(element, form)) {
    control.reset();
    control.updateValueAndValidity();
  }
  for (const [name, table] of tablesIn(element, form)) {
    table.clear();
    (page as Record<string, () => void>)[`add${name}Fields`]();
    table.updateValueAndValidity();
  }
}

/** The controls of a part of the page, without those that only display a value of a table row. */
const fieldsIn = (part: Element, form: Group) =>
  Array.from(part.querySelectorAll('[formcontrolname]:not([repmapkey])'))
    .map((element) => form.controls[element.getAttribute('formcontrolname')!])
    .filter((control) => control instanceof Control);

const tablesIn = (part: Element, form: Group) =>
  Array.from(part.querySelectorAll('.corvaneqivcmp_repeativetemplate[entityname]'))
    .map((element) => element.getAttribute('entityname')!)
    .map((name) => [name, form.controls[name]] as const)
    .filter((table): table is [string, List] => table[1] instanceof List);
