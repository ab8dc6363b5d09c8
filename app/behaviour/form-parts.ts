import { VFCompute } from '../../engine/for-scripts/vf-compute';
import { guarded, heard } from '../../engine/members';
import { currentRows } from '../brenn-core/return/place';
import { currentReturn, state } from '../brenn-core/return/return-state';
import { touch } from '../brenn-core/return/touching';
import { controlOf, isDrawnByPage } from '../return-page/page/element-models';
import { pageOnView } from '../return-page/page/page-on-view';
import { setCurrencyFormatter } from './amounts';
import {
  entityOf,
  fieldsIn,
  inside,
  isAmount,
  keyOf,
  outsideTables,
  setText,
  tablesIn,
  type Target,
} from './elements';
import {
  answeredBy,
  clearADropdownValue,
  clearSilently,
  holdsAnswer,
  setFieldValue,
  valueOf,
} from './form-controls';
import { triggerJSEvent } from './run-time';
import { reloadRepetativeTemp } from './tables';

/** Recomputes fields and all that they depend on, and updates everything on the page that depends on them. */
export function computeAnew(keys: string[]) {
  const before = currentReturn();
  const view = { ...before };
  new VFCompute(view, false, true).applyFormulaInComponent(keys, String(state.formData.itrType));
  const changed = Object.keys(view).filter((key) => view[key] !== before[key]);
  for (const key of changed) state.localFormData[key] = view[key];
  pageOnView()?.settle([...keys, ...changed]);
}

const OLD_VALUE = 'old_value';
const noted = (value: unknown) => (value === false ? '' : String(value ?? ''));

/** Stores the value of each control of a part on its element, so that cancelling an edit can restore it. */
export const setFormDataToElements = guarded(undefined, (part: Target) => {
  for (const field of outsideTables(part, '[formcontrolname]'))
    field.setAttribute(OLD_VALUE, noted(valueOf(field)));
});

export const setFormElements = setFormDataToElements;

/** Restores the stored value of every control of a part; controls that were empty are emptied. */
export const setDataToForm = guarded(undefined, (part: Target) => {
  for (const field of fieldsIn(part)) {
    const old = field.getAttribute(OLD_VALUE);
    if (old === null && isAmount(field)) triggerJSEvent(field, 'change');
    // Fields added by a script are restored only if they were changed, because they may never have shown the value in
    // the return.
    else if (controlOf(field) || noted(valueOf(field)) !== (old ?? '')) setFieldValue(field, old || null);
  }
});

export const hasDataInDiv = guarded(
  false,
  (part: Target) =>
    outsideTables(part, '[entityname][name], [entityname][valpr]').some(holdsAnswer) ||
    tablesIn(part).some((table) => currentRows(entityOf(table)).length > 0),
);

export const clearFormElements = guarded(undefined, (part: Target) =>
  fieldsIn(part).forEach((field) => setFieldValue(field, null)),
);

/**
 * Empties all fields of a part, including those in its tables. Text fields send a change event only if `triggerInput`
 * is set.
 */
export const clearDivDataFromForm = guarded(undefined, (part: Target, triggerInput = false) => {
  for (const input of inside(part, 'input, textarea')) {
    clearSilently([input]);
    if (triggerInput && !input.matches('[type="radio"], [type="checkbox"]')) triggerJSEvent(input, 'change');
  }
  inside(part, 'select').forEach(clearADropdownValue);
});

/** Empties the tables and the read-only values of a part, but not its fields. */
export const clearTablesAndLabels = guarded(undefined, (part: Target) => {
  tablesIn(part).forEach((table) => reloadRepetativeTemp(table, []));
  const labels = outsideTables(part, '.interpolation');
  const named = labels.filter((label) => label.matches('[entityname][name]'));
  const isFigure = (label: Element) => label.hasAttribute('currencyformatter');
  for (const label of named) state.localFormData[keyOf(label)] = isFigure(label) ? 0 : null;
  // Computed figures are computed again, so they don't stay empty.
  computeAnew(named.map(keyOf));
  for (const label of labels.filter((label) => !isDrawnByPage(label))) {
    setText(label, String(state.localFormData[keyOf(label)] ?? (isFigure(label) ? 0 : '')));
    if (!isFigure(label)) continue;
    setCurrencyFormatter(label);
    triggerJSEvent(label, 'change');
  }
});

export const clearDivContent = heard((part: Target) => {
  clearTablesAndLabels(part);
  clearFormElements(part);
});

/** Removes the error messages of a part until its answers are validated again. */
export const clearErrorOfFormElements = guarded(undefined, (part: Target) =>
  inside(part, '[formcontrolname]').forEach((field) => answeredBy(field)?.clearErrors()),
);

/**
 * Empties the inputs that belong to no field. The hidden input of a date is skipped, since it belongs to the field of
 * that date.
 */
export const clearFormElementsUnBinded = guarded(undefined, (part: Target) =>
  inside(part, 'input:not([formcontrolname]), select:not([formcontrolname])')
    .filter((field) => !controlOf(field))
    .forEach((field) => setFieldValue(field, null)),
);

export const validateFormDiv = guarded(false, (part: Target) => {
  const controls = inside(part, '[formcontrolname]').flatMap((field) => answeredBy(field) ?? []);
  controls.forEach(touch);
  return controls.every(({ valid }) => valid);
});
