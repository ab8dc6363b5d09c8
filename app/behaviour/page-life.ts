/** Adds what scripts expect of every page: members of the page object, and functions that run on its events. */
import type { Row } from '../../engine/context';
import { callReplaceable } from '../../engine/members';
import { Group, type Control } from '../brenn-core/return/form';
import { markFormGroupTouched } from '../brenn-core/return/touching';
import { service } from '../brenn-core/service-invoker';
import { formDataService } from '../brenn-core/services';
import {
  errorLinkFollowed,
  pageIsLeft,
  pageIsSaved,
  pageIsReady,
  pageCreated,
  pageShown,
  scriptHasRun,
  securitiesFound,
} from '../brenn-core/pages/page-events';
import { hook } from '../brenn-core/pages/page-hooks';
import { MISTAKES } from '../return-page/page/leave-page';
import type { ReturnPage } from '../return-page/page/return-page';
import type { Table } from '../return-page/page/table';
import { agCallbackUtils } from './ag-callback-utils';
import { listErrorsOn } from './error-rows';
import { renderDropdownSearch, setFormatter } from './not-drawn/fields';

const DRAWN_AFTER = 100;
const TAKEN_AFTER = 500;

/** Whether drop-downs that scripts have added get a search field. */
export const searching = { enableDropdownSearch: true };

/**
 * Adds a row. The pressed button is disabled until the row is rendered, and stays disabled if the table is full. If
 * the row was added by a key, there is no button to disable.
 */
function addRow(table: Table, answers: () => Row, isAtOnce = false) {
  const { target, type } = window.event ?? {};
  const pressed = type === 'keydown' ? undefined : (target as HTMLButtonElement | undefined);
  if (pressed) pressed.disabled = true;
  try {
    table.append(answers());
  } catch (error) {
    if (pressed) pressed.disabled = false;
    return console.error(error);
  }
  if (isAtOnce) return;
  setTimeout(() => {
    hook('ngAddHandler', table.name);
    if (pressed) pressed.disabled = table.isFull;
    console.log('timer cleared');
  }, DRAWN_AFTER);
}

/**
 * Marks the errors in the fields of the pop-up and, a moment later, saves the row that is edited in it. Until then the
 * pressed button ignores clicks.
 */
function takeRowOf(event: Event, page: ReturnPage) {
  const { style } = event.target as HTMLElement;
  style.pointerEvents = 'none';
  callReplaceable(page.utilService, 'markFormGroupTouched', event, page.form);
  setTimeout(() => {
    style.pointerEvents = 'auto';
    hook('updateRepOnAdd', event);
  }, TAKEN_AFTER);
}

/**
 * Tables for which `emptyRow` returns the totals below the table instead of the fields of a row, because scripts expect
 * that.
 */
const ADDED_UP = ['ScheduleI', 'ScheduleD', 'ScheduleJUs11_5Dtls'];

function emptyRow(page: ReturnPage, name: string) {
  const row = page.newRow(name);
  const table = page.form.controls[name] as Table | undefined;
  if (table && ADDED_UP.includes(name)) {
    const figures = table.figures.map((field) => [field.key, page.newControl(field, row.place)]);
    return new Group(Object.fromEntries(figures), row.place);
  }
  if (name !== 'ScheduleTR') return row;
  const { ScheduleTR_TaxIdentificationNo, ScheduleTR_ReliefClaimedUsSection } = row.controls;
  (ScheduleTR_ReliefClaimedUsSection as Control).show('90');
  return new Group({ ScheduleTR_TaxIdentificationNo, ScheduleTR_ReliefClaimedUsSection }, row.place);
}

/**
 * Defines the members that scripts expect on a page. Some are named after the page or a table, so they can't be
 * declared in the class.
 */
function defineMembers(page: ReturnPage) {
  const form = `${page.definition.name}_form1`;
  const computed = page.sheet.controls.filter(({ field }) => field.computed);
  Object.assign(page, {
    [form]: page.form,
    formRef1: page.form,
    service,
    formDataService,
    markFormGroupTouched: (event?: Event) => markFormGroupTouched(event, page.form),
    validateModalForm: (event: Event) => takeRowOf(event, page),
    fieldsToCompute: computed.map(({ field: { entity, name } }) => (entity ? `${entity}.${name}` : name)),
  });
  Object.defineProperty(page, `${form}_submitted`, {
    get: () => page.submitted.value,
    set: (submitted) => void (page.submitted.value = submitted),
  });
  for (const name of Object.keys(page.definition.tables)) {
    const table = () => page.form.controls[name] as Table | undefined;
    const makeRow = () => emptyRow(page, name);
    const members = page as unknown as Record<string, typeof makeRow>;
    /**
     * The answers with which a new row starts. There are none unless a script has replaced the function that creates
     * the row.
     */
    const answers = () => {
      const { [`${name}Fields`]: own } = members;
      return own === makeRow ? {} : own().value;
    };
    Object.assign(page, {
      [`${name}Fields`]: makeRow,
      [`getControls_${name}`]: () => table()?.controls,
      [`add${name}Fields`]: (isAtOnce?: boolean) => table() && addRow(table()!, answers, isAtOnce),
    });
  }
  if (page.definition.name === MISTAKES) listErrorsOn(page);
}

export function followPages() {
  pageCreated.add((page) => defineMembers(page as ReturnPage));
  // Called through the shared object, because scripts may have replaced these functions.
  scriptHasRun.add(() => agCallbackUtils.startHyperLoop());
  pageIsReady.add(setFormatter);
  pageIsReady.add(() => {
    if (searching.enableDropdownSearch) setTimeout(renderDropdownSearch, DRAWN_AFTER, document);
  });
  errorLinkFollowed.add(() => agCallbackUtils.expandAll());
  pageShown.add(() => agCallbackUtils.pageCallBack());
  pageIsLeft.add(() => agCallbackUtils.hidePopovers());
  pageIsSaved.add(() => agCallbackUtils.setRadioDispValue());
  securitiesFound.add((...found) => hook('updateISINDDOptions', ...found));
}
