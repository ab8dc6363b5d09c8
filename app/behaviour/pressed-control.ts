/** Functions for pressed controls, whose attributes say what they are to do. */
import { confirmPage } from '../brenn-core/return/confirmed-pages';
import { rowsOf, state } from '../brenn-core/return/return-state';

const pressed = () => window.event?.target as Element | null | undefined;

/** Adds the page of the pressed control to those with confirmed pre-filled data. */
export function showConfirmLabel() {
  const form = pressed()?.closest?.('[page_formname]')?.getAttribute('page_formname');
  confirmPage(form?.slice(0, form.lastIndexOf('_')));
}

/** Deletes the columns that the pressed control names, as in `'Table',['Key','Key']`, from every row of a table. */
export function removeFieldsFromFD() {
  const params = pressed()?.getAttribute('params');
  if (!params) return;
  const comma = params.indexOf(',');
  const table = params.slice(0, comma).replaceAll("'", '').trim();
  const keys: string[] = JSON.parse(params.slice(comma + 1).replaceAll("'", '"'));
  for (const row of rowsOf(state.formData, table)) for (const key of keys) delete row[key];
}
