import { VFCompute } from '../../engine/for-scripts/vf-compute';
import { guarded } from '../../engine/members';
import { currentRows } from '../brenn-core/return/place';
import { currentReturn, state } from '../brenn-core/return/return-state';
import { touch } from '../brenn-core/return/touching';
import { controlOf, isKept } from '../return-page/page/find';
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

/** Computes fields anew, and the page shows them with all that follows from them. */
export function computeAnew(keys: string[]) {
  const view = currentReturn();
  new VFCompute(view, false, true).applyFormulaInComponent(keys, String(state.formData.itrType));
  for (const key of keys) if (key in view) state.localFormData[key] = view[key];
  pageOnView()?.settle(keys);
}

const OLD_VALUE = 'old_value';
const noted = (value: unknown) => (value === false ? '' : String(value ?? ''));

/** Notes what each control of a part holds, so that a cancelled edit can bring it back. */
export const setFormDataToElements = guarded(undefined, (part: Target) => {
  for (const field of fieldsIn(part)) field.setAttribute(OLD_VALUE, noted(valueOf(field)));
});

export const setFormElements = setFormDataToElements;

/** Brings every control of a part back to the noted value; one that was empty is emptied. */
export const setDataToForm = guarded(undefined, (part: Target) => {
  for (const field of fieldsIn(part)) {
    const old = field.getAttribute(OLD_VALUE);
    if (old === null && isAmount(field)) triggerJSEvent(field, 'change');
    // Of what a script has brought only a change is taken back: it may never have shown what the return holds.
    else if (controlOf(field) || noted(valueOf(field)) !== (old ?? '')) setFieldValue(field, old || null);
  }
});

/** Whether a part of the page holds any answer. */
export const hasDataInDiv = guarded(
  false,
  (part: Target) =>
    outsideTables(part, '[entityname][name], [entityname][valpr]').some(holdsAnswer) ||
    tablesIn(part).some((table) => currentRows(entityOf(table)).length > 0),
);

export const clearFormElements = guarded(undefined, (part: Target) =>
  fieldsIn(part).forEach((field) => setFieldValue(field, null)),
);

/** Empties all fields of a part, those in its tables too; that an input has changed is told when it is wanted. */
export const clearDivDataFromForm = guarded(undefined, (part: Target, triggerInput = false) => {
  for (const input of inside(part, 'input, textarea')) {
    clearSilently([input]);
    if (triggerInput && !input.matches('[type="radio"], [type="checkbox"]')) triggerJSEvent(input, 'change');
  }
  inside(part, 'select').forEach(clearADropdownValue);
});

/** Empties the tables and the read-only values of a part, not its fields. */
export const clearTablesAndLabels = guarded(undefined, (part: Target) => {
  tablesIn(part).forEach((table) => reloadRepetativeTemp(table, []));
  const labels = outsideTables(part, '.interpolation[entityname][name]');
  const isFigure = (label: Element) => label.hasAttribute('currencyformatter');
  for (const label of labels) state.localFormData[keyOf(label)] = isFigure(label) ? 0 : null;
  // A figure that a formula gives is what the formula says, not what was written over it.
  computeAnew(labels.map(keyOf));
  for (const label of labels.filter((label) => !isKept(label))) {
    setText(label, String(state.localFormData[keyOf(label)] ?? ''));
    if (!isFigure(label)) continue;
    setCurrencyFormatter(label);
    triggerJSEvent(label, 'change');
  }
});

export const clearDivContent = (part: Target) => {
  clearTablesAndLabels(part);
  clearFormElements(part);
};

/** The messages of a part go until its answers are judged anew. */
export const clearErrorOfFormElements = guarded(undefined, (part: Target) =>
  inside(part, '[formcontrolname]').forEach((field) => answeredBy(field)?.clearErrors()),
);

/** Empties what answers nothing. The source inside the widget of a date belongs to that date. */
export const clearFormElementsUnBinded = guarded(undefined, (part: Target) =>
  inside(part, 'input:not([formcontrolname]), select:not([formcontrolname])')
    .filter((field) => !controlOf(field))
    .forEach((field) => setFieldValue(field, null)),
);

/** Judges a part and shows what is wrong in it. */
export const validateFormDiv = guarded(false, (part: Target) => {
  const controls = inside(part, '[formcontrolname]').flatMap((field) => answeredBy(field) ?? []);
  controls.forEach(touch);
  return controls.every(({ valid }) => valid);
});
