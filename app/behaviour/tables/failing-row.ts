import { mask, unmask } from '../../brenn-core/busy';
import { currentRows, handOver } from '../../brenn-core/place';
import { state } from '../../brenn-core/return-state';
import { onView } from '../../brenn-core/on-view';
import { rowOf, tableOf } from '../../return-page/find';
import type { PageHook } from '../../return-page/page-on-view';
import { all } from '../elements';

/** The position of the row in which an element stands, -1 outside of rows and in a row that is being added. */
export function getAgArrayIndex(element?: Element | null): number {
  const popUp = element?.closest('.modal');
  if (popUp) return positionEditedIn(popUp);
  const row = element?.closest('.veskselectedelm');
  if (!row) return -1;
  // Only a part of a long table is on view: its model knows the position in the whole.
  const place = rowOf(row);
  if (place) return place.index;
  const parent = row.parentElement;
  const isRow = row.tagName === 'TR' || parent?.classList.contains('corvaneqivcmp_repeativetemplate');
  const item = isRow ? row : parent;
  return Array.from(item?.parentElement?.children ?? []).indexOf(item!);
}

function positionEditedIn(popUp: Element): number {
  const said = popUp.getAttribute('editindex');
  if (said === null) return -1;
  const index = Number(said);
  const table = document.getElementById(popUp.getAttribute('mappedrepetitve_modal') ?? '');
  if (!table?.hasAttribute('secondaryentnames')) return index;
  // The rows of several entities stand in one table: each says where it comes from.
  const row = table.querySelectorAll('.veskselectedelm')[index];
  const entity = row?.getAttribute('_ent');
  const number = row?.getAttribute('_index');
  return entity ? currentRows(entity).findIndex(({ _index }) => String(_index) === number) : -1;
}

const forget = () => Object.assign(state, { invalidEntityName: undefined, invalidEntityIndex: undefined });

/** Makes ready what the error list has asked for: a row of this page to open, or one to hand to its own page. */
export function prepareForRepetitvePage() {
  const { invalidEntityName: entity, invalidEntityIndex: index } = state;
  if (!entity) return;
  const [table] = all(`[formarrayname="${CSS.escape(entity)}"]`);
  state.errRepetitivePlugin = table;
  const isInPopUp =
    table?.classList.contains('preloderRepetative') ||
    (table && all(`[mappedrepetitve="${CSS.escape(table.id)}"]`).length > 0);
  if (isInPopUp) return;
  if (!table?.hasAttribute('ang_add')) {
    handOver(entity, index ?? 0);
    state.formData.ITRsRepetative_isPageLevel = true;
  }
  forget();
}

const OPENS_AFTER = 600;
const IS_OPEN_AFTER = 550;
const after = (time: number) => new Promise((done) => setTimeout(done, time));

/** Opens the row that the error list has asked for in its editor, and shows what is wrong there. */
export async function openRepetitivePopup() {
  const element = state.errRepetitivePlugin;
  if (!element) return;
  mask();
  try {
    await after(OPENS_AFTER);
    const index = state.invalidEntityIndex ?? 0;
    forget();
    state.errRepetitivePlugin = undefined;
    openForEdit(element, index);
    await after(IS_OPEN_AFTER);
    const [popUp] = all(`[mappedrepetitve_modal="${CSS.escape(element.id)}"]`);
    const form = popUp?.closest('[page_formname]')?.getAttribute('page_formname');
    if (popUp) (onView.markFormGroupUnTouched as PageHook).validateDOMPartCaller(popUp.id, form ?? '');
  } catch (error) {
    console.error('exception in openRepetitivePopup ::', error);
  } finally {
    unmask();
  }
}

function openForEdit(element: Element, index: number) {
  const table = tableOf(element);
  if (table) return table.edit(index);
  const edit = element.querySelectorAll<HTMLElement>('.vesk_repetative_edit');
  if (edit.length > 0) return edit[index]?.click();
  element.querySelectorAll<HTMLElement>('tbody [type="checkbox"]')[index]?.click();
  all(`[editrepetitive="${CSS.escape(element.id)}"]`)[0]?.click();
}
