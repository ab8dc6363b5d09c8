/** Functions that the markup of pages and their scripts call by name. */
import { guarded } from '../../engine/members';
import { confirmPage } from '../brenn-core/confirmed-pages';
import { rowsOf, state } from '../brenn-core/return-state';
import { inside, type Target } from './elements';
import { clearADropdownValue, clearSilently } from './form-controls';
import { triggerJSEvent } from './run-time';

/** Empties the fields of a part: its inputs, whose change is told when that is wanted, then its drop-downs. */
export const clearDivDataFromForm = guarded(undefined, (part: Target, triggerInput = false) => {
  for (const input of inside(part, 'input, textarea')) {
    clearSilently([input]);
    if (triggerInput && !input.matches('[type="radio"], [type="checkbox"]')) triggerJSEvent(input, 'change');
  }
  inside(part, 'select').forEach(clearADropdownValue);
});

/** Notes the page of the pressed control among those whose pre-filled data the user has confirmed. */
export function showConfirmLabel() {
  const form = (window.event?.target as Element | null)
    ?.closest?.('[page_formname]')
    ?.getAttribute('page_formname');
  confirmPage(form?.slice(0, form.lastIndexOf('_')));
}

/** Takes the columns that the pressed control names (`'Table',['Key','Key']`) out of every row of a table. */
export function removeFieldsFromFD() {
  const params = (window.event?.target as Element | null)?.getAttribute('params');
  if (!params) return;
  const comma = params.indexOf(',');
  const table = params.slice(0, comma).replaceAll("'", '').trim();
  const keys: string[] = JSON.parse(params.slice(comma + 1).replaceAll("'", '"'));
  for (const row of rowsOf(state.formData, table)) for (const key of keys) delete row[key];
}
