/** Presents the list of errors as a table of the page, because scripts expect one. It is not part of the return. */
import { computed } from '@preact/signals';
import type { Row } from '../../engine/context';
import { findings } from '../brenn-core/return/findings';
import { Control, Group, List } from '../brenn-core/return/form';
import type { ErrorRecord } from '../brenn-core/return/return-state';
import type { ReturnPage } from '../return-page/page/return-page';

const table = 'ErrorValidations';
const EMPTY: ErrorRecord = {
  ErrorValidations_ErrDescription: '',
  ErrorValidations_ErrSuggestion: '',
  ErrorValidations_i18nkey: '',
  ErrorValidations_Category: '',
  ErrorValidations_ErrField: '',
};

function newRow(error: Row = {}, index = -1) {
  const controls = Object.keys(EMPTY).map((key) => {
    const [entity, name] = key.split('_');
    const field = { is: 'field', key, ruleKey: key, entity, name, label: '', kind: 'text' } as const;
    const control = new Control(field, () => ({ errors: null, warnings: null }));
    control.show(error[key] ?? '');
    return [key, control];
  });
  return new Group(Object.fromEntries(controls), { table, index });
}

class ErrorRows extends List {
  readonly notAsked = false;
  readonly valid = true;
  readonly dirty = false;
  readonly #rows = computed(() => this.value.map(newRow));

  get rows() {
    return this.#rows.value;
  }
  get value(): Row[] {
    return findings.value.errors as Row[];
  }
  replace(rows: Row[]) {
    findings.value = { ...findings.value, errors: rows as unknown as ErrorRecord[] };
  }
}

/** Adds the table of errors to its page, with the members that scripts expect for every table. */
export function listErrorsOn(page: ReturnPage) {
  const list = new ErrorRows();
  page.form.controls[table] = list;
  Object.assign(page, {
    ErrorValidationsFields: () => newRow(),
    getControls_ErrorValidations: () => list.rows,
    addErrorValidationsFields: () => list.replace([...list.value, EMPTY as Row]),
  });
}
