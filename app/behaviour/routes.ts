import { quoted } from '../../engine/for-scripts/form-data';
import { isGiven } from '../../engine/form-data';
import { guarded } from '../../engine/members';
import { Control } from '../brenn-core/return/form';
import { state } from '../brenn-core/return/return-state';
import { formDataService } from '../brenn-core/services';
import { pageAfter, type PageRoutes } from '../brenn-core/pages/page-routes';
import { pageOnView } from '../return-page/page/page-on-view';
import { getFormData } from './live';
import { textInScriptFields } from './not-drawn/fields';
import { qivExec } from './run-time';

const literal = (value: unknown) => quoted(String(value ?? ''));

/**
 * Finds an answer by the name of its field without the entity: on the page or, if the page does not have it, in the
 * return.
 */
function answerTo(field: string): unknown {
  const value = pageOnView()?.form.all.find((control) => control.field.name === field)?.value;
  if (isGiven(value)) return value;
  const typed = textInScriptFields(
    `[name="${CSS.escape(field)}"]:is(input:not([type="hidden"]), select, textarea)`,
  );
  return typed || formDataService._getformData(field);
}

const QUALIFIED_FIELD = /\b(?!datamodel\.)[a-z_]\w+\.([a-z_]\w+)/gi;

const holds = guarded(false, (condition: string) =>
  Boolean(qivExec(condition.replace(QUALIFIED_FIELD, (_, field) => literal(answerTo(field))))),
);

/**
 * The page that follows an event. Its conditions are evaluated with the answers on the page or, if they are not there,
 * in the return.
 */
export const readMetaData = guarded(
  undefined,
  (page: string, event: string, routes: { default: PageRoutes['metaData'] }) => {
    state.datamodel.eventId = event;
    return pageAfter(routes.default[page]?.[event], holds);
  },
);

/** The value that the page shows for a field, or else the value in the return. */
export function answerOnPage(entity: string, field: string): unknown {
  const key = `${entity}_${field}`;
  const control = pageOnView()?.form.controls[key];
  if (control instanceof Control) {
    const value = getFormData(key, true) ?? (control.field.kind === 'choice' ? 'select' : '');
    return typeof value === 'string' ? value.trim() : value;
  }
  const named = (attribute: string) =>
    textInScriptFields(`[entityname="${CSS.escape(entity)}"][${attribute}="${CSS.escape(field)}"]`);
  return named('valpr') ?? named('name') ?? getFormData(getFormData(key) ? key : field);
}

/** Replaces each `@{Entity.Field}` in an expression by a call that reads the page or the return. */
export const changeRouteExp = (expression: string): string => rewritten(expression) ?? expression;

const rewritten = guarded(
  undefined,
  (expression: string): string | undefined =>
    expression.replace(/@\{([^}]+)\}/g, (_, reference: string) => {
      const [entity, field] = reference.split('.');
      if (field === undefined) return 'null';
      return `answerOnPage(${literal(entity)}, ${literal(field)})`;
    }),
  'error in changeRouteExp',
);

interface Route {
  expression?: string;
  selected_page: string;
}

/** The page of the first route whose expression holds. */
export const _executeRoutingExp = guarded(false, (routes?: Route[]): string | false => {
  const found = routes?.find(({ expression }) => {
    if (!expression) return false;
    try {
      return qivExec(changeRouteExp(expression));
    } catch {
      console.error('exception in ', expression);
      return false;
    }
  });
  return found?.selected_page ?? false;
});
