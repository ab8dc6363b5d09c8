/** Functions that run when a control is pressed. The attributes of that control say which page or table they change. */
import { confirmPage } from '../brenn-core/return/confirmed-pages';
import { rowsOf, state } from '../brenn-core/return/return-state';

const pressed = () => window.event?.target as Element | null | undefined;

/** Notes that the user has confirmed the pre-filled data on the page of the pressed control. */
export function showConfirmLabel() {
  if (!state.formData) return;
  const form = pressed()?.closest?.('[page_formname]')?.getAttribute('page_formname');
  confirmPage(form?.slice(0, form.lastIndexOf('_')));
}

/** Deletes the columns that the pressed control names, as in `'Table',['Key','Key']`, from every row of a table. */
export function removeFieldsFromFD() {
  const params = pressed()?.getAttribute('params');
  if (!params) return;
  const [table, ...list] = params.split(',');
  const keys: string[] = JSON.parse(list.join().replaceAll("'", '"'));
  for (const row of rowsOf(state.formData, table.replaceAll("'", '').trim()))
    for (const key of keys) delete row[key];
}
