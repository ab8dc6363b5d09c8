import type { Row } from '../../engine/context';
import { isGiven } from '../../engine/form-data';
import { guarded } from '../../engine/members';
import { looselyEqual } from '../../engine/numbers';
import { answer, Control, isFigure } from '../brenn-core/return/form';
import { recordAt, write } from '../brenn-core/return/place';
import { currentReturn, returnChanged, state } from '../brenn-core/return/return-state';
import { readWrittenDate } from '../brenn-core/texts/dates';
import { amountIn, readAmount } from '../return-page/page/amount';
import { controlOf, isDrawnByPage, rowsOfTable, setRows } from '../return-page/page/element-models';
import { pageOnView } from '../return-page/page/page-on-view';
import {
  all,
  controlNamed,
  entityOf,
  inside,
  isAmount,
  keyOf,
  setDisabled,
  TABLE,
  type Target,
} from './elements';
import { getFormData } from './live';
import { placeOf } from './not-drawn/script-table';
import { triggerJSEvent } from './run-time';

const isTick = (element: Element) => element.getAttribute('type') === 'checkbox';
const isRadio = (element: Element) => element.getAttribute('type') === 'radio';
const isDropdown = (element: Element): element is HTMLSelectElement => element instanceof HTMLSelectElement;

/**
 * Whether an element is in a row of a table. Fields in the pop-up for a row don't count, since their controls belong to
 * the page.
 */
const isInRows = (element: Element) => !!element.closest(`${TABLE}, [mappedrepetitve_modal]`)?.matches(TABLE);

/**
 * Returns the control of an element: the one from which the page has rendered the element or, in markup that a script
 * has added, the control of the page with the same name.
 */
export function answeredBy(element: Element): Control | undefined {
  const drawn = controlOf(element);
  if (drawn || isInRows(element)) return drawn;
  const named = pageOnView()?.form.controls[element.getAttribute('formcontrolname') ?? ''];
  return named instanceof Control ? named : undefined;
}

/** A radio button with the others of its group; any other field alone. */
function withOthers(element: Element): HTMLInputElement[] {
  const place = element.closest('.veskselectedelm') ?? document;
  const isOther = (other: Element) => isRadio(other) && controlOf(other) === controlOf(element);
  const others = isRadio(element) ? all(controlNamed(keyOf(element)), place).filter(isOther) : [];
  return [...new Set([element, ...others])] as HTMLInputElement[];
}

/**
 * Reads the value from the element itself, not from its control. An unticked box and a drop-down without a choice give
 * null.
 */
function shownIn(element: Element): unknown {
  const field = element as HTMLInputElement;
  if (isTick(field)) return field.checked || null;
  const chosen = isRadio(field) ? withOthers(field).find(({ checked }) => checked) : field;
  return chosen?.value === 'select' ? null : chosen?.value;
}

/**
 * The value of a field or label on the page. A field added by a script may show a value that the return does not have
 * yet.
 */
export function valueOf(element: Element): unknown {
  const control = answeredBy(element);
  const shown = controlOf(element) ? null : shownIn(element);
  return shown || (control ? answer(control) : getFormData(keyOf(element)));
}

export const holdsAnswer = (element: Element) =>
  !['', '0', 'select'].includes(String(valueOf(element) || ''));

/**
 * A value as its control would store it after typing: amounts as numbers, dates by year, month and day, and a
 * drop-down without a choice as its placeholder.
 */
function storedForm({ field }: Control, value: unknown) {
  if (field.kind === 'choice') return value ?? 'select';
  if (typeof value !== 'string') return value;
  if (field.kind === 'date') return readWrittenDate(value) ?? value;
  return isFigure(field) ? readAmount(amountIn(value) ?? '') : value;
}

/**
 * Sets the value of elements through their controls, from which the page renders its own fields. Only radio buttons,
 * ticks and drop-downs also change at once, because the handlers of their change event read the element.
 */
function setElements(elements: HTMLElement[], value: unknown) {
  for (const control of new Set(elements.map(answeredBy))) control?.setValue(storedForm(control, value));
  for (const element of elements.flatMap(withOthers)) {
    if (isTick(element)) element.checked = !!value;
    else if (isRadio(element)) element.checked = element.value === value;
    else if (isDropdown(element) && value === null) element.selectedIndex = 0;
    else if (isDropdown(element) || !controlOf(element)) element.value = String(value ?? '');
  }
}

export const setAnInputValue = guarded(undefined, (input: Target, value: unknown) => {
  const elements = all(input);
  if (elements.length === 0) return;
  setElements(elements, isTick(elements[0]) ? !!value || null : value);
  if (isAmount(elements[0])) triggerJSEvent(elements[0], 'change');
});

/**
 * Empties elements without a change event. Their controls store null in the working copy, which takes precedence over
 * the saved value.
 */
export function clearSilently(elements: HTMLElement[]) {
  setElements(elements, null);
  const elsewhere = elements.filter(
    (element) => element.matches('[formcontrolname]') && !answeredBy(element),
  );
  for (const key of elsewhere.map(keyOf)) if (state.localFormData[key]) delete state.localFormData[key];
}

/**
 * Copies a date from its hidden input to the visible field beside it. Dates that the page renders are skipped, since
 * they are updated already.
 */
export const reloadDatepicker = guarded(undefined, (source: Target) => {
  for (const date of all(source).filter((element) => !isDrawnByPage(element)) as HTMLInputElement[]) {
    const typed = inside(date.closest('[veskcomponent]'), 'input:not(.datepciker_src)');
    setTimeout(() => (typed as HTMLInputElement[]).forEach((field) => (field.value = date.value)));
  }
});

export const clearAnInputValue = guarded(undefined, (input: Target) => {
  const elements = all(input);
  clearSilently(elements);
  reloadDatepicker(elements.filter((element) => element.matches('.datepciker_src')));
  elements.filter(isAmount).forEach((element) => triggerJSEvent(element, 'change'));
});

export const setADropdownValue = guarded(undefined, (dropdown: Target, value: unknown) => {
  const elements = all(dropdown);
  setElements(elements, value);
  elements.forEach((element) => triggerJSEvent(element, 'change'));
});

/** Empties drop-downs: their codes, and the texts that are stored with these. */
export const clearADropdownValue = guarded(undefined, (dropdown: Target) => {
  const elements = all(dropdown);
  setElements(elements, null);
  for (const element of elements) {
    const named = ['valpr', 'disppr'].map((name) => `${entityOf(element)}_${element.getAttribute(name)}`);
    const keys = [...named, keyOf(element)];
    const control = answeredBy(element) ?? pageOnView()?.form.controls[keys[0]];
    const place = control instanceof Control ? control.place : placeOf(element);
    const record = recordAt(currentReturn(), place);
    const held = keys.filter((key) => isGiven(record[key]));
    if (held.length === 0) continue;
    write(Object.fromEntries(held.map((key) => [key, null])), place);
    pageOnView()?.settle(held);
    returnChanged();
  }
  elements.forEach((element) => triggerJSEvent(element, 'change'));
});

/** Disables a field, which keeps its value, or enables it again. */
export function setGreyed(element: Element, greyed: boolean) {
  const control = controlOf(element);
  if (control) control.greyed = greyed;
  else setDisabled(element, greyed);
}

/**
 * Sets the value of a field, or empties the field if the value is null. Drop-downs need a different function than other
 * fields.
 */
export function setFieldValue(element: Element, value: unknown) {
  if (isDropdown(element) || answeredBy(element)?.field.kind === 'choice') setADropdownValue(element, value);
  else if (value === null) clearAnInputValue(element);
  else setAnInputValue(element, value);
}

/**
 * Sets several fields to one value. With `grey`, the value false also greys the part around each field; the value true
 * enables that part, but disables the field itself.
 */
export const setSameInputValueBySelectors = guarded(
  undefined,
  (selectors: string[] = [], value: unknown, grey = false, doNotDisable = false) => {
    for (const field of selectors.flatMap((selector) => all(selector))) {
      setAnInputValue(field, value);
      if (!grey) continue;
      const part = field.closest('div');
      if (looselyEqual(value, false)) part?.classList.add('grayOn');
      if (!looselyEqual(value, true)) continue;
      part?.classList.remove('grayOn');
      if (!doNotDisable) setGreyed(field, true);
    }
  },
);

export const setValuesToFormcontrolNames = guarded(undefined, (keys: string[], value: unknown) =>
  pageOnView()?.setValues(Object.fromEntries(keys.map((key) => [key, value]))),
);

/** Writes values to one row of a table. Keys without a control on the page are ignored. */
export const setAngRepFormValue = guarded(undefined, (table: Target, index: number, values?: Row) => {
  const [element] = all(table);
  const entity = entityOf(element);
  const rows = rowsOfTable(entity);
  if (!rows[index] || !values) return;
  const known = Object.entries(values).filter(([key]) => inside(element, controlNamed(key)).length > 0);
  setRows(entity, rows.with(index, { ...rows[index], ...Object.fromEntries(known) }));
});

/** Resets every control of a part to its state on a new page. */
export const resetFormElements = guarded(undefined, (selector: string) => {
  const [part] = all(selector);
  for (const element of inside(part, '[formcontrolname]')) {
    const control = answeredBy(element);
    if (control) control.reset();
    else console.log(`There is no control ${keyOf(element)}.`);
  }
});

export const patchValueToForm = guarded(
  undefined,
  (element: HTMLElement) => {
    if (!element.hasAttribute('formcontrolname')) return;
    const control = answeredBy(element);
    if (control) control.setValue(storedForm(control, shownIn(element)));
    else if (isInRows(element))
      setAngRepFormValue(element.closest(TABLE), placeOf(element)!.index, {
        [keyOf(element)]: shownIn(element),
      });
  },
  'unable to patch:: ',
);
