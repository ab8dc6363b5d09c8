import { fieldAt } from '../../engine/check/error-records';
import { getPagePath } from '../behaviour/routes';
import { jVersion } from '../brenn-core/environment';
import { state, type ErrorRecord } from '../brenn-core/return-state';
import { navigate } from '../brenn-core/router';
import { engineOver } from '../brenn-core/rules';

let pages: Promise<Record<string, string>> | undefined;

/** The page of each entity and table. */
export const loadPagesOfErrors = () =>
  (pages ??= fetch(`/assets/json/entity_pages.json?v=${jVersion}`).then((reply) => reply.json()));

/** The field of a finding, and the rows that lead to it. */
function placeOf({ ErrorValidations_ErrField: place }: ErrorRecord) {
  const metadata = engineOver(state.formData).loadedRules(String(state.formData.itrType))._fci;
  const { key, rows } = fieldAt(metadata, place);
  return { key, rows, entity: rows[0]?.table ?? metadata[key]?.entityName ?? key };
}

/** The rows in which the value of a finding stands, from the outermost. */
export const rowsTo = (record: ErrorRecord) => placeOf(record).rows;

/** The page that a finding leads to; nothing when no page asks for the field. */
export const pageOfError = (record: ErrorRecord, pagesOf: Record<string, string>): string | undefined => {
  const { key, entity } = placeOf(record);
  return pagesOf[entity] ?? pagesOf[key];
};

/** Opens the page of a finding; once it is on view it opens the row and shows the field. */
export function followError(record: ErrorRecord, page: string) {
  const { key, rows } = placeOf(record);
  const [row, ...inner] = rows;
  Object.assign(state, {
    validateAllFields: true,
    invalidEntityName: row?.table,
    invalidEntityIndex: row?.index,
    invalidInnerRows: inner,
    errPath: key,
  });
  navigate(getPagePath(page));
}
