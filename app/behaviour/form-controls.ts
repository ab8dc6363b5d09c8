import type { Row } from '../../engine/context';
import { isGiven } from '../../engine/form-data';
import { guarded } from '../../engine/members';
import { looselyEqual } from '../../engine/numbers';
import { answer, Control, isFigure } from '../brenn-core/return/form';
import { recordAt, write } from '../brenn-core/return/place';
import { currentReturn, returnChanged, state } from '../brenn-core/return/return-state';
import { readWrittenDate } from '../brenn-core/texts/dates';
import { amountIn, readAmount } from '../return-page/page/amount';
import { controlOf, isKept, rowsOfTable, setRows } from '../return-page/page/find';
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

/** Rows have controls of their own; the fields of an open row are the page's. */
const isInRows = (element: Element) => !!element.closest(`${TABLE}, [mappedrepetitve_modal]`)?.matches(TABLE);

/** What an element answers: the field that the page draws there, else the one under whose name a script has brought it. */
export function answeredBy(element: Element): Control | undefined {
  const drawn = controlOf(element);
  if (drawn || isInRows(element)) return drawn;
  const named = pageOnView()?.form.controls[element.getAttribute('formcontrolname') ?? ''];
  return named instanceof Control ? named : undefined;
}

/** A radio button with those among which it is chosen; any other field alone. */
function withOthers(element: Element): HTMLInputElement[] {
  const place = element.closest('.veskselectedelm') ?? document;
  const isOther = (other: Element) => isRadio(other) && controlOf(other) === controlOf(element);
  const others = isRadio(element) ? all(controlNamed(keyOf(element)), place).filter(isOther) : [];
  return [...new Set([element, ...others])] as HTMLInputElement[];
}

/** What an element itself shows; nothing while it shows no answer. */
function shownIn(element: Element): unknown {
  const field = element as HTMLInputElement;
  if (isTick(field)) return field.checked || null;
  const chosen = isRadio(field) ? withOthers(field).find(({ checked }) => checked) : field;
  return chosen?.value === 'select' ? null : chosen?.value;
}

/** What a field or label of the page holds. A field of a script may show more than the return knows. */
export function valueOf(element: Element): unknown {
  const control = answeredBy(element);
  const shown = controlOf(element) ? null : shownIn(element);
  return shown || (control ? answer(control) : getFormData(keyOf(element)));
}

export const holdsAnswer = (element: Element) =>
  !['', '0', 'select'].includes(String(valueOf(element) || ''));

/**
 * A value as the control keeps it when the user answers: an amount as a number and a date by year, month and day, also when
 * a script read them from an element, and a drop-down without a choice at its placeholder.
 */
function storedForm({ field }: Control, value: unknown) {
  if (field.kind === 'choice') return value ?? 'select';
  if (typeof value !== 'string') return value;
  if (field.kind === 'date') return readWrittenDate(value) ?? value;
  return isFigure(field) ? readAmount(amountIn(value) ?? '') : value;
}

/**
 * Gives elements a value. Their control takes it, and the page draws its own fields from there; only a choice shows it
 * at once, because the handlers of its change read the element.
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

/** Empties elements without a word: the working copy holds null then, so that no saved value comes through. */
export function clearSilently(elements: HTMLElement[]) {
  setElements(elements, null);
  const elsewhere = elements.filter(
    (element) => element.matches('[formcontrolname]') && !answeredBy(element),
  );
  for (const key of elsewhere.map(keyOf)) if (state.localFormData[key]) delete state.localFormData[key];
}

/** The field beside the source of a date shows what that holds. A page draws its own anew. */
export const reloadDatepicker = guarded(undefined, (source: Target) => {
  for (const date of all(source).filter((element) => !isKept(element)) as HTMLInputElement[]) {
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

/** Empties drop-downs: their codes, and the texts that are kept beside these. */
export const clearADropdownValue = guarded(undefined, (dropdown: Target) => {
  const elements = all(dropdown);
  setElements(elements, null);
  for (const element of elements) {
    const keys = ['valpr', 'disppr'].map((name) => `${entityOf(element)}_${element.getAttribute(name)}`);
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

/** What is greyed cannot be answered; what a control holds stays as it is. */
export function setGreyed(element: Element, greyed: boolean) {
  const control = controlOf(element);
  if (control) control.greyed = greyed;
  else setDisabled(element, greyed);
}

/** Sets or empties a control by its kind. */
export function setFieldValue(element: Element, value: unknown) {
  if (isDropdown(element) || answeredBy(element)?.field.kind === 'choice') setADropdownValue(element, value);
  else if (value === null) clearAnInputValue(element);
  else setAnInputValue(element, value);
}

/** Sets several fields to one value; a no greys the part around each, a yes opens and fixes it. */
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

/** Writes values into one row of a table on the page; keys without a control there are left out. */
export const setAngRepFormValue = guarded(undefined, (table: Target, index: number, values?: Row) => {
  const [element] = all(table);
  const entity = entityOf(element);
  const rows = rowsOfTable(entity);
  if (!rows[index] || !values) return;
  const known = Object.entries(values).filter(([key]) => inside(element, controlNamed(key)).length > 0);
  setRows(entity, rows.with(index, { ...rows[index], ...Object.fromEntries(known) }));
});

/** Puts every control of a part back to how a new page has it. */
export const resetFormElements = guarded(undefined, (selector: string) => {
  const [part] = all(selector);
  for (const element of inside(part, '[formcontrolname]')) {
    const control = answeredBy(element);
    if (control) control.reset();
    else console.log(`There is no control ${keyOf(element)}.`);
  }
});

/** Hands what an element shows to the control that it stands for. */
export const patchValueToForm = guarded(
  undefined,
  (element: HTMLElement) => {
    const control = element.hasAttribute('formcontrolname') && answeredBy(element);
    if (control) control.setValue(storedForm(control, shownIn(element)));
    else if (isInRows(element))
      setAngRepFormValue(element.closest(TABLE), placeOf(element)!.index, {
        [keyOf(element)]: shownIn(element),
      });
  },
  'unable to patch:: ',
);
