/** What single schedules need beyond the page that every schedule is. */
import { guarded } from '../../engine/members';
import { looselyEqual } from '../../engine/numbers';
import { service } from '../brenn-core/service-invoker';
import { rowsOf, state } from '../brenn-core/return-state';
import { controlOf, rowOf, rowsOfTable, setRows } from '../return-page/find';
import { amountTextIn } from './amounts';
import { all, inside, setText, type Target } from './elements';
import { setFieldValue, valueOf } from './form-controls';
import { clearFormElements, computeAnew } from './form-parts';
import { grayOnForDiv, removeGrayOnForDiv } from './greying';
import { KeltoUtills } from './live';
import { pageOnView } from '../return-page/page-on-view';

/** Computes every figure of the page on view anew, after an input of Part B-TTI has changed. */
export const setComputations_TTI = guarded(undefined, (target?: Target) => {
  const [input] = all(target);
  if (input) setFieldValue(input, (input as HTMLInputElement).value);
  const controls = pageOnView()?.form.all ?? [];
  computeAnew(controls.filter(({ field }) => field.computed).map(({ field }) => field.key));
});

/** Shows a computed value in one element. */
export function setCompValToElements_TTI(element: Element, value: unknown, sign: string) {
  const isAmount = element.getAttribute('currencyformatter') === 'yes';
  const shown = isAmount ? amountTextIn(element, sign, KeltoUtills.getNumber(value)) : String(value ?? '');
  const control = controlOf(element);
  if (control) control.show(isAmount ? KeltoUtills.getNumber(value) : value);
  else setText(element, shown);
}

/** The user has chosen an account for the refund: the portal hears of it. */
export const onRefundChoice = guarded(
  undefined,
  (control: Element) => {
    const place = rowOf(control);
    if (!place) return;
    const rows = rowsOfTable(place.table);
    const account = { ...rows[place.index] };
    service.refundBank(account);
    setRows(place.table, rows.with(place.index, account));
  },
  'unable to send refund req::: ',
);

/** From 1 to 119, without a leading zero. */
const PERCENTAGE = /^([1-9]\d?|1[01]\d)\b/;

/** Empties a percentage that is none. */
export function onPercentageTyped(field: Element) {
  if (!PERCENTAGE.test(String(valueOf(field) ?? ''))) setFieldValue(field, null);
}

/** Whether any of the given fields of a part holds a value. */
export const hasDataInSectionForDom = (part: Target, fields: string) =>
  inside(part, fields).some((field) => !['', '0', 'select'].includes(String(valueOf(field) || '')));

/** Tax deducted is told in one of two ways: the other one is greyed. */
export const enableOrDisableFieldsByTaxDeductedOwnHands = guarded(undefined, () => {
  const [first, second] = [1, 2].map((way) =>
    hasDataInSectionForDom(`.data_section${way}`, `.section${way}_data_field`),
  );
  if (first) {
    grayOnForDiv('.greyon_otherthan_data_section1');
    if (second) clearFormElements('.greyon_otherthan_data_section1');
  } else if (second) grayOnForDiv('.greyon_otherthan_data_section2');
  else removeGrayOnForDiv('.data_section1, .data_section2');
});

/** A field of one row: of what is being edited first, unless the flag says that the saved row comes before it. */
export function getPINcodeData(table: string, index: number, field: string, flag?: unknown): unknown {
  const [saved, edited] = [state.formData, state.localFormData].map(
    (data) => rowsOf(data, table)[index] ?? {},
  );
  const isSavedFirst = flag !== undefined && looselyEqual(flag, false);
  const row = (isSavedFirst ? [saved, edited] : [edited, saved]).find((row) => Object.hasOwn(row, field));
  return row?.[field] ?? null;
}
