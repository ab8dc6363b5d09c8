import type { FormData, Row } from '../../engine/context';
import { List, type Control, type Group } from './form';
import type { FormDataService } from './form-data-service';
import { navigate } from './router';
import { rowsOf, state } from './return-state';

const plainControls = (form: Group): Control[] => form.all.filter(({ disabled }) => !disabled);

/** The way out of every page: check, save into the open return, show the next page. */
export class UtilService {
  constructor(private readonly formDataService: FormDataService) {}

  markFormGroupTouchedForm(form: Group) {
    for (const control of plainControls(form)) {
      control.markAsTouched();
      control.updateValueAndValidity();
    }
  }

  /** Leaves a page for another. A page that is to be valid and is not stays, with its messages on view. */
  utillNavigate(form: Group, path: string, isValidate: boolean, saveData: boolean) {
    window.agCallbackUtils.hidePopovers();
    if (isValidate) {
      this.markFormGroupTouchedForm(form);
      if (!form.valid) {
        plainControls(form)
          .find(({ valid }) => !valid)
          ?.nativeElement?.focus();
        return false;
      }
    }
    if (isValidate || saveData) this.savePage(form);
    state.localFormData = {};
    navigate(path);
    return true;
  }

  /** Puts a page's answers and its working copy into the return. */
  savePage(form: Group) {
    this.formDataService.saveFormData(topLevelValues(form));
    window.agCallbackUtils.setRadioDispValue();
    const { _RT, ...typed } = state.localFormData;
    Object.assign(state.formData, typed);
  }
}

/**
 * What a form adds to the return: not the fields of a row on its own page, which stand in the table of
 * the working copy, and a table row by row over the stored rows, which know more keys than the form.
 */
function topLevelValues(form: Group): FormData {
  const row = state.localFormData._RT as { RT_EntityName: string } | undefined;
  const rowKeys = new Set(row ? rowsOf(state.localFormData, row.RT_EntityName).flatMap(Object.keys) : []);
  return Object.fromEntries(
    Object.entries(form.value)
      .filter(([key]) => !rowKeys.has(key))
      .map(([key, value]) => [
        key,
        form.controls[key] instanceof List ? mergedRows(key, value as Row[]) : value,
      ]),
  );
}

const mergedRows = (table: string, rows: Row[]) => {
  const stored = rowsOf(state.localFormData, table);
  return rows.map((row, i) => ({ ...stored[i], ...row }));
};
