import { callACallbackFunction } from '../brenn-core/page-hooks';
import { drawn } from '../return-page/focus';
import type { ReturnPage } from '../return-page/return-page';
import type { Table } from '../return-page/table';

const DRAWN_YET = 100;
const TAKES_ROW_AFTER = 500;

/** The members that plain scripts look for on a page, by names made of its own and those of its tables. */
export function defineMembers(page: ReturnPage) {
  const form = `${page.definition.name}_form1`;
  Object.assign(page, { [form]: page.form, formRef1: page.form });
  Object.defineProperty(page, `${form}_submitted`, {
    get: () => page.submitted.value,
    set: (submitted) => void (page.submitted.value = submitted),
  });
  const computed = page.sheet.controls.filter(({ field }) => field.computed);
  Object.assign(page, {
    validateModalForm: (event: Event) => validateModalForm(page, event),
    fieldsToCompute: computed.map(({ field: { entity, name } }) => (entity ? `${entity}.${name}` : name)),
  });
  for (const name of Object.keys(page.definition.tables)) {
    const table = () => page.form.controls[name] as Table;
    Object.assign(page, {
      [`${name}Fields`]: () => page.newRow(name),
      [`getControls_${name}`]: () => table().rows,
      [`add${name}Fields`]: (flag?: boolean) => addFields(table(), flag),
    });
  }
}

/**
 * Adds an empty row to a list. The pressed control cannot be pressed again before the row is drawn; with the flag
 * nothing waits for that.
 */
function addFields(table: Table, flag?: boolean) {
  const target = window.event?.target;
  // Also a script empties and refills tables, on a click somewhere else.
  const isAdd = target instanceof Element && table.element?.contains(target);
  const pressed = isAdd ? (target as HTMLButtonElement) : undefined;
  if (pressed) pressed.disabled = true;
  try {
    table.append();
  } catch {
    if (pressed) pressed.disabled = false;
    return;
  }
  if (!flag) void settleRow(table, pressed);
}

async function settleRow(table: Table, pressed?: HTMLButtonElement) {
  await drawn();
  const rowsDrawn = () => table.element?.querySelectorAll('.veskselectedelm').length;
  const timer = setInterval(() => {
    const isGone = !table.element?.isConnected;
    if (!isGone && rowsDrawn() !== table.rows.length) return;
    clearInterval(timer);
    if (isGone) return;
    try {
      callACallbackFunction('ngAddHandler', table.name);
    } catch (error) {
      console.error(error);
    }
    if (pressed) pressed.disabled = table.isFull;
    console.log('timer cleared');
  }, DRAWN_YET);
}

/** Shows what is wrong in the row editor of the pressed control, then takes the row into its table. */
function validateModalForm(page: ReturnPage, event: Event) {
  const { style } = event.target as HTMLElement;
  style.pointerEvents = 'none';
  page.markFormGroupTouched(event);
  setTimeout(() => {
    style.pointerEvents = '';
    callACallbackFunction('updateRepOnAdd', event);
  }, TAKES_ROW_AFTER);
}
