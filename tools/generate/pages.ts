import type { ConditionTree } from '../../engine/rule-data';
import { prepareCondExp } from '../../engine/rules/condition-text';
import type { AskedWhen } from '../../engine/rules/rule-set';
import {
  infoOf,
  isEntity,
  textKey,
  expressionOf,
  type Element,
  type Entity,
  type Exit,
  type ExitData,
  type Field,
  type PageData,
  type Test,
  type Text,
} from '../../form/define';
import { csvTemplates } from './csv-templates';
import { SOLUTION } from './editions';
import { everydayOn } from './everyday-words';
import { allElements, chapterOf, mirroredBy, withEditors, withLinked } from './exits';
import { withNested, type Form, type FormPage } from './form';
import { fieldsOn, namedIn } from './layout';
import { rowInputs, describe, elementsData, type PageContext, type Places } from './page-elements';
import { previewOutline } from './preview';
import { askedInReturn, askedWhen, comparedBy, cureOf, fieldsIn, lookUps, type LookUps } from './look-ups';

/** The conditions under which fields of table rows are shown in any list, editor or page. */
function askedInRows(form: Form, known: LookUps): AskedWhen {
  const byTable = new Map<string, Element[]>();
  for (const element of form.pages.flatMap(({ body, readOnly }) => (readOnly ? [] : allElements(body))))
    if (element.is === 'rows' && element.entry.by !== 'none') {
      const { name } = infoOf(element.table);
      byTable.set(name, [...(byTable.get(name) ?? []), ...rowInputs(element, form)]);
    }
  return [...byTable].flatMap(([table, elements]) =>
    askedWhen(elements, known).map(([expression, keys]): AskedWhen[0] => [expression, keys, table]),
  );
}

/** Creates the data from which the screens draw a page. */
export function pageData(
  page: FormPage,
  form: Form,
  known = lookUps(form),
  places = placesOf(form),
): PageData {
  const around: PageContext = {
    page,
    form,
    known,
    places,
    chapter: chapterOf(page, form.contents),
    own: new Set(fieldsOn(page.body)),
    isNamed: page.readOnly ? namedIn(page.body) : () => false,
    tables: {},
  };
  page.rowOf.forEach((table) => describe(table, around));
  return {
    name: page.name,
    id: page.path,
    module: page.module,
    title: textKey(page.title),
    help: page.help && textKey(page.help),
    everydayWords: everydayOn(page),
    rowOf: page.rowOf.map((table) => infoOf(table).name),
    moves: page.moves.map(({ from, to, when }) => ({
      from: infoOf(from).name,
      to: infoOf(to).name,
      when: expressionOf(when),
    })),
    inParts: page.inParts && {
      whole: page.inParts.whole.key,
      rows: page.inParts.part.tables.at(-1)!,
      part: page.inParts.part.key,
    },
    body: elementsData(page.body, around),
    leave: Object.entries(page.leave).map(([event, exit]) => exitData(event, exit)),
    readOnly: page.readOnly,
    errorsFirst: page.errorsFirst,
    countedFirst: page.countedFirst?.flatMap(countedKeys),
    answers: page.answers,
    tables: around.tables,
  };
}

/**
 * The keys by which the controls of a page are counted: that of a field, or the name of a table, which counts as one
 * control.
 */
const countedKeys = (one: Field | Entity) => {
  if (!isEntity(one)) return one.key;
  const { isTable, name, fields } = infoOf(one);
  return isTable ? name : fields.map(({ key }) => key);
};

const exitData = (event: string, { to, text, how }: Exit): ExitData => ({
  event,
  text: textKey(text),
  how,
  decides: Object.fromEntries(
    to.flatMap(({ when }) => (when ? fieldsIn(when) : [])).map(({ name, key }) => [name, key]),
  ),
});

/** Creates the routes: which page each event opens, with the conditions if that depends on answers. */
export function routing({ pages }: Form) {
  const target = (page: string) => ({ value: { page } });
  // The router expects the name of the entity before each field, and single quotes around strings.
  const expression = (when: Test) =>
    prepareCondExp(when as ConditionTree, (ref) => (ref.includes('.') ? ref : `page.${ref}`)).replaceAll(
      '"',
      "'",
    );
  return Object.fromEntries(
    pages.map((page) => [
      page.name,
      Object.fromEntries(
        Object.entries(page.leave).map(([event, { to }]) => [
          event,
          to.some(({ when }) => when)
            ? {
                conditions: Object.fromEntries(
                  to.map(({ page: next, when }) => [when ? expression(when) : 'true', target(next)]),
                ),
              }
            : target(to[0].page),
        ]),
      ),
    ]),
  );
}

/** The route of each page: its path, but without the first folder for the pages of the questionnaire. */
const pagePaths = ({ pages }: Form) =>
  Object.fromEntries(
    pages.map(({ name, path }) => [`${name}_${SOLUTION}`, path.replace('preliminary_wizard/', '')]),
  );

/**
 * Finds the page that a link in the error list opens, for each field. For a field in a row it is the page with the
 * table.
 */
export function placesOf(form: Form): Places {
  const { pages, contents } = form;
  const found: Record<string, string[]> = {};
  /**
   * Pages that only show a field. A link opens them only if there is no other page, because errors cannot be corrected
   * there.
   */
  const shown: Record<string, string[]> = {};
  const note = (name: string, page: string, places = found) => {
    if (name && !places[name]?.includes(page)) (places[name] ??= []).push(page);
  };
  const inOrder = withLinked(
    contents.flatMap(({ pages }) => pages),
    form,
  );
  for (const { name, rowOf, readOnly, body } of new Set([...inOrder, ...pages])) {
    if (rowOf.length > 0 || readOnly) continue;
    for (const element of allElements(body))
      if (element.is === 'rows') {
        for (const entity of withNested(element.table))
          [infoOf(entity).name, ...infoOf(entity).fields.map(({ key }) => key)].forEach((key) =>
            note(key, name, element.entry.by === 'none' ? shown : found),
          );
        element.totals?.forEach(({ key }) => note(key, name, shown));
      } else
        for (const { key, entity, fixed } of fieldsOn([element]))
          [key, entity].forEach((key) => note(key, name, fixed ? shown : found));
  }
  const cures: Places['cures'] = {};
  // Pages on which the error of a check can be corrected come first: those with the fields that its rule names or, if
  // it names none, compares.
  for (const rule of form.rules) {
    if (rule.is !== 'judge' || rule.field.kind !== 'check') continue;
    const compared = rule.at ?? comparedBy(rule);
    const isMendedOn = (page: string) => compared.some(({ key }) => found[key]?.includes(page));
    const pagesOfCheck = found[rule.field.key] ?? [];
    pagesOfCheck.sort((one, other) => Number(isMendedOn(other)) - Number(isMendedOn(one)));
    const cure = cureOf(rule);
    if (found[cure] && !found[cure].some((page) => pagesOfCheck.includes(page))) cures[rule.field.key] = cure;
  }
  return { pages: { ...found, ...shown, ...found }, cures };
}

/** The title of each table, preferably from the page where its rows are entered. */
export function tableTitles({ pages }: Form): [table: string, title: Text][] {
  const lists = pages
    .filter(({ readOnly }) => !readOnly)
    .flatMap(({ body }) => withEditors(body))
    .filter((element) => element.is === 'rows');
  const filledIn = lists.filter(({ entry }) => entry.by !== 'none');
  return [...lists, ...filledIn.toReversed()].map(({ table, title }) => [infoOf(table).name, title]);
}

/** The data files of the pages, the routes and the printed return. */
export function pageFiles(form: Form): Record<string, unknown> {
  const known = lookUps(form);
  const places = placesOf(form);
  const pages = form.pages.map((page) => [page.path, pageData(page, form, known, places)] as const);
  return {
    'json/MetaData.json': { default: routing(form) },
    'json/pages_path_info.json': pagePaths(form),
    'json/entity_pages.json': places.pages,
    'json/cures.json': places.cures,
    'json/table_titles.json': Object.fromEntries(
      tableTitles(form).map(([table, title]) => [table, textKey(title)]),
    ),
    'json/asked_when.json': [...askedInReturn(form, known), ...askedInRows(form, known)],
    'json/contents.json': form.contents.map(({ title, under, code, pages, flag, ...more }) => ({
      title: textKey(title),
      under: under && textKey(under),
      code: code && textKey(code),
      flag,
      tick: flag && !known.computed.has(flag) ? places.pages[flag]?.[0] : undefined,
      offeredWhen: more.offeredWhen && expressionOf(more.offeredWhen),
      follows: more.follows,
      passedWhile: more.passedWhile && expressionOf(more.passedWhile),
      neededWhile: more.neededWhile && expressionOf(more.neededWhile),
      pages: pages.map((name) => ({ name, title: known.titleOf(name) })),
      linked: withLinked(pages, form).map(({ name, title }) => ({ name, title: textKey(title) })),
      reviews: form.pages.flatMap((page) => {
        const mirrored = mirroredBy(page);
        return mirrored && pages.includes(mirrored)
          ? [{ name: page.name, title: textKey(code ?? page.title), of: mirrored }]
          : [];
      }),
    })),
    'json/preview_itr7.json': previewOutline(form),
    ...Object.fromEntries(pages.map(([path, data]) => [`json/pages/${path}.json`, data])),
    ...csvTemplates(pages.map(([, data]) => data)),
  };
}
