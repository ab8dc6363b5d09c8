/** Functions that only the pages of certain schedules need. */
import { rowKey } from '../../engine/form-data';
import { guarded, heard } from '../../engine/members';
import { looselyEqual } from '../../engine/numbers';
import { write } from '../brenn-core/return/place';
import { currentReturn, returnChanged, rowsOf, state } from '../brenn-core/return/return-state';
import { controlOf } from '../return-page/page/element-models';
import { hook } from '../brenn-core/pages/page-hooks';
import { amountTextIn, RUPEES } from './amounts';
import { all, inside, isAmount, keyOf, setText, type Target } from './elements';
import { answeredBy, holdsAnswer, patchValueToForm } from './form-controls';
import { computeAnew } from './form-parts';
import { KeltoUtills } from './live';
import { pageOnView } from '../return-page/page/page-on-view';

/**
 * Recomputes the figures of the page after an input of Part B-TTI has changed, and stores them in the return at once.
 */
export const setComputations_TTI = guarded(undefined, (target?: Target) => {
  const before = currentReturn();
  const [input] = all(target) as HTMLInputElement[];
  if (input) patchValueToForm(input);
  // Scripts may add a field that the page does not have.
  if (input && !answeredBy(input))
    write({ [keyOf(input)]: isAmount(input) ? KeltoUtills.getNumber(input.value) : input.value });
  const { fieldsToCompute = [] } = (pageOnView() ?? {}) as { fieldsToCompute?: string[] };
  const figures = fieldsToCompute.map(rowKey);
  computeAnew(figures);
  const { formData } = state;
  const stored = input ? [keyOf(input), ...figures] : figures;
  for (const [key, value] of Object.entries(currentReturn()))
    if (value !== before[key] || stored.includes(key)) formData[key] = value;
  returnChanged();
  for (const name of fieldsToCompute.filter((name) => name.includes('.'))) {
    const [entity, field] = name.split('.').map(CSS.escape);
    const showing = `[entityname="${entity}"][name="${field}"]:not([type="radio"], [type="checkbox"])`;
    for (const element of all(showing))
      if (element !== input) hook('setCompValToElements_TTI', element, formData[rowKey(name)], RUPEES);
  }
});

/** Shows a computed value in one element, unless the page has rendered it already. */
export function setCompValToElements_TTI(element: Element, value: unknown, sign: string) {
  const shown = isAmount(element)
    ? amountTextIn(element, sign, KeltoUtills.getNumber(value))
    : String(value ?? '');
  const control = controlOf(element);
  if (control) control.show(isAmount(element) ? KeltoUtills.getNumber(value) : value);
  else if (element.matches('label, input')) setText(element, shown);
}

export const hasDataInSectionForDom = heard((part: Target, fields: string) =>
  inside(part, fields).some(holdsAnswer),
);

/**
 * A field of one row, from the working copy or, if that does not have the field, from the saved row. If `flag` is
 * false, the saved row is read first.
 */
export function getPINcodeData(table: string, index: number, field: string, flag?: unknown): unknown {
  const [saved, edited] = [state.formData, state.localFormData].map(
    (data) => rowsOf(data, table)[index] ?? {},
  );
  const isSavedFirst = flag !== undefined && looselyEqual(flag, false);
  const row = (isSavedFirst ? [saved, edited] : [edited, saved]).find((row) => Object.hasOwn(row, field));
  return row?.[field] ?? null;
}
