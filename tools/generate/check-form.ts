/**
 * Checks of form/ that the compiler cannot make: names in strings, and whether fields, rules and pages fit together.
 */
import {
  infoOf,
  fullTitle,
  placesOfRules,
  placeOf,
  expressionOf,
  type Chapter,
  type Field,
  type JudgeRule,
  type Kind,
  type Rule,
  type Test,
} from '../../form/define';
import { allElements, pagesOpenedBy, mirroredBy, withEditors } from './exits';
import { withNested, type Form, type FormPage } from './form';
import { fieldsOn } from './layout';
import { checkPrinted } from './printed';
import { checkYear } from './year';

/** The checks stop after the first step with errors, since later steps would only report their consequences. */
const STEPS = [
  [checkYear],
  [checkExports],
  [checkNames, checkOptions],
  [checkWays],
  [checkChapters, checkRules, checkPages, checkPrinted],
];

/**
 * The checks below don't throw but add to form.misfits, so throwAny can report all mistakes of a
 * step in one error. A check may rely on earlier steps, but not on others of its own step:
 * checkWays, for example, runs only when every page name is known to exist.
 */
export function checkForm(form: Form) {
  for (const step of STEPS) {
    for (const check of step) check(form);
    form.misfits.throwAny();
  }
}

/** Reports rules and fields that are not exported, because the generator would silently leave them out. */
function checkExports({ fields, rules, pages, misfits }: Form) {
  // Rules are compared by identity, so an equal copy of a rule does not count as exported.
  const exported = new Set(rules);
  const known = new Set(fields.map(({ id }) => id));
  for (const [rule, place] of placesOfRules) {
    if (!exported.has(rule))
      misfits.add(`${placeOf(place)}: these rules are not exported; write \`export\` before their list.`);
  }
  // This map is shared by the whole process. Without clearing it, a later check would compare
  // these rules with the exports of another form.
  placesOfRules.clear();
  const check = ({ id, ref }: Field, place: unknown) => {
    if (!known.has(id))
      misfits.add(`the entity of ${ref} is not exported; write \`export\` before it.`, place);
  };
  // A missing entity is noticed only through a rule or page that uses one of its fields. Rules of
  // the kind computeRows are left out because they name a table, not a field.
  for (const rule of rules) if (rule.is !== 'computeRows') check(rule.field, rule);
  for (const page of pages) fieldsOn(page.body).forEach((field) => check(field, page));
}

function checkOptions({ fields, misfits }: Form) {
  // The map has one entry per list, so a list shared by several fields is checked once and
  // reported for the last of them.
  const lists = new Map(fields.flatMap((field) => (field.options ? [[field.options, field]] : [])));
  for (const [{ name, options }, field] of lists) {
    const codes = options.map(([code]) => code);
    // With the codes A, B, A, the third has i = 2 but indexOf gives 0, so A is found. The result
    // is compared with undefined below because an empty code can be repeated, too.
    const twice = codes.find((code, i) => codes.indexOf(code) < i);
    if (twice !== undefined)
      misfits.add(`two options of the list ${name} have the code "${twice}"; give each its own.`, field);
  }
}

function checkNames({ fields, contents, entrances, pages, misfits }: Form) {
  const keys = new Set(fields.map(({ key }) => key));
  const check = (place: Field | Chapter, name?: string) => {
    const of = 'ref' in place ? place.ref : fullTitle(place)[0];
    if (name && !keys.has(name))
      misfits.add(`${of} names ${name}, which is no field; correct the name.`, place);
  };
  // A bound is either "today", a date such as 2024-04-01, or the key of a field. Only the last
  // kind has to be looked up.
  const isKey = (bound?: string) => bound && bound !== 'today' && !/^\d{4}-\d\d-\d\d$/.test(bound);
  for (const field of fields) {
    const { ruledBy, sameAs, from, until, shows, entity } = field;
    [ruledBy, sameAs, ...[from, until].filter(isKey)].forEach((name) => check(field, name));
    // Unlike the names above, this one is looked up by name within the same entity, not by key in
    // the whole form.
    if (shows && !fields.some((other) => other.entity === entity && other.name === shows))
      misfits.add(`${field.ref} shows ${shows}, which its entity does not have.`, field);
  }
  for (const chapter of contents) check(chapter, chapter.flag);

  // Holds the names of all pages and, later, the unknown names already reported, so that each
  // wrong name is reported only at the first place that uses it.
  const named = new Set<string>();
  for (const page of pages) {
    if (named.has(page.name)) misfits.add(`another page is called "${page.name}", too; rename one.`, page);
    named.add(page.name);
  }
  const checkPage = (name: string, place: unknown) => {
    if (named.has(name)) return;
    named.add(name);
    misfits.add(
      `"${name}" is no page; correct the name, or write \`export default\` before the page.`,
      place,
    );
  };
  for (const chapter of contents) chapter.pages.forEach((name) => checkPage(name, chapter));
  // This object is no known thing of the form, but misfits.add falls back on its `file` property
  // to name the file.
  for (const name of entrances) checkPage(name, { file: 'contents.ts' });
  // Reviews are checked last: an error that a review shares with its entry page is then reported for the entry page.
  for (const page of pages.toSorted((one, other) => Number(!!one.readOnly) - Number(!!other.readOnly)))
    leadingOn(page).forEach((name) => checkPage(name, page));
}

/**
 * Besides the pages opened from the body, this includes the targets of the leave buttons, among
 * them the usual ones that withExits has added.
 */
const leadingOn = (page: FormPage) => [
  ...pagesOpenedBy(page),
  ...Object.values(page.leave).flatMap(({ to }) => to.map(({ page }) => page)),
];

/**
 * Reports pages that no other page leads to. Pages that are opened only from such a page are not reported themselves.
 */
function checkWays({ pages, contents, entrances, misfits }: Form) {
  // The set grows while the loop runs over it, and a loop over a set also visits names added
  // meanwhile. It thus follows the ways over any number of pages, and it ends because a name is
  // added only once.
  const reached = new Set([...entrances, ...contents.flatMap(({ pages }) => pages)]);
  for (const name of reached)
    for (const page of pages.filter((page) => page.name === name))
      leadingOn(page).forEach((next) => reached.add(next));
  const lost = pages.filter(({ name }) => !reached.has(name));
  const opened = new Set(lost.flatMap(pagesOpenedBy));
  for (const page of lost)
    if (!opened.has(page.name) && !mirroredBy(page))
      misfits.add(
        `nothing leads to ${page.name}; name it in form/contents.ts, or on the page that opens it.`,
        page,
      );
}

/** Checks that each schedule names its entities, because unticking the schedule removes these from the return. */
function checkChapters({ contents, pages, rules, misfits }: Form) {
  const computed = new Set(rules.flatMap((rule) => (rule.is === 'compute' ? [rule.field] : [])));
  const owned = new Set(contents.flatMap(({ entities }) => entities.map((entity) => infoOf(entity).name)));
  // A flag counts as ticked if its field stands on a page that is not read-only, or if a rule
  // computes it. A rule that only proposes a value is not enough.
  const ticked = new Set([
    ...pages.flatMap(({ readOnly, body }) => (readOnly ? [] : fieldsOn(body).map(({ key }) => key))),
    ...rules.flatMap((rule) => (rule.is === 'compute' && !rule.proposes ? [rule.field.key] : [])),
  ]);
  for (const chapter of contents) {
    const { title, flag, entities, pages: names } = chapter;
    if (!flag) continue;
    if (!ticked.has(flag))
      misfits.add(
        `nobody can tick "${fullTitle(chapter)[0]}"; name ${flag} among the schedules to choose from (groups.ts).`,
        chapter,
      );
    if (entities.length === 0) misfits.add(`"${title[0]}" has a flag and no entities; name them.`, chapter);
    for (const page of pages.filter(({ name }) => names.includes(name))) {
      const tables = allElements(page.body).flatMap((element) =>
        element.is === 'rows' ? [element.table] : [],
      );
      // Computed fields and those with `json: false` need no owner here. Tables are added by name,
      // since their element may show no field directly.
      const shown = [
        ...fieldsOn(page.body).filter((field) => field.json !== false && !computed.has(field)),
        ...tables
          .filter((table) => infoOf(table).json !== false)
          .map((table) => ({ entity: infoOf(table).name })),
      ];
      // An entity also belongs to the chapter that owns the part of its name before the first
      // underscore: A_B passes if A is owned.
      for (const entity of new Set(shown.map(({ entity }) => entity)))
        if (entity && !owned.has(entity) && !owned.has(entity.split('_')[0]))
          misfits.add(`${entity} belongs to no chapter; name it among the entities of "${title[0]}".`, page);
    }
  }
}

/**
 * Collects the conditions and formulas of a rule whose text can be searched. Only judge rules get
 * past the first three lines; their `wrong` may be a plain string, on which `in` would throw, so
 * its type is tested first.
 */
export const testsOf = (rule: Rule): Test[] => {
  if (rule.is === 'computeRows') return [rule.formula];
  if (rule.is === 'offer') return [rule.when];
  if (rule.is === 'compute') return [rule.formula, rule.when, rule.typedUnless].filter((test) => !!test);
  const { when, wrong } = rule;
  return [when, typeof wrong === 'object' && 'brokenWhen' in wrong ? wrong.brokenWhen : undefined].filter(
    (test) => !!test,
  );
};

/**
 * Matches a field on the left of ==, !=, === or !== and a quoted code on the right. Groups 1 and 2
 * are filled for @{ref}, groups 3 and 4 for row["key"].
 */
const COMPARED_CODE = /@\{([^}]+)\}\s*[!=]==?\s*"([^"]*)"|row\["([^"]+)"\]\s*[!=]==?\s*"([^"]*)"/g;
const VALUE = /(#?)@\{([^}]+)\}/g;
/** A value and the plus signs next to it, with any brackets between them. */
const ADDED = /(\+\s*\(*)?(?:@\{([^}]+)\}|row\["([^"]+)"\])(?=(\)*\s*\+)?)/g;
/** The kinds of fields that can be added up; a tick counts as 1. */
const ADDS_UP: Kind[] = ['amount', 'count', 'rate', 'tick', 'check'];

function checkRules({ fields, rules, misfits }: Form) {
  const byRef = new Map(fields.map((field) => [field.ref, field]));
  const byKey = new Map(fields.map((field) => [field.key, field]));
  // A rule of any kind that has a field counts, so a check that is computed needs no judge rule.
  const judged = new Set(rules.flatMap((rule) => (rule.is === 'computeRows' ? [] : [rule.field])));
  for (const field of fields)
    if (field.kind === 'check' && !field.silent && !judged.has(field))
      misfits.add(`the check ${field.ref} has no rule; write one, or say that it is silent.`, field);
  for (const rule of rules) {
    const name = rule.is === 'computeRows' ? infoOf(rule.table).name : rule.field.ref;
    const tables = rule.is === 'computeRows' ? [] : rule.field.tables;
    for (const text of testsOf(rule).map(expressionOf)) {
      for (const [, ref, code, key, other] of text.matchAll(COMPARED_CODE)) {
        const field = byRef.get(ref) ?? byKey.get(key);
        // An empty code is a match as well, so `??` is needed here; `||` would pass over it.
        const asked = code ?? other;
        if (
          field?.options &&
          !['', 'select'].includes(asked) &&
          !field.options.options.some(([own]) => own === asked)
        )
          misfits.add(
            `${name} compares ${field.ref} with "${asked}", which it does not offer; correct the code.`,
            rule,
          );
      }
      // In the formula of a text field, a plus joins texts, so any kind of field may stand next to
      // it.
      const isText = rule.is === 'compute' && rule.field.kind === 'text';
      // ADDED only looks ahead at the plus behind a value without consuming it. In `@{A} + (@{B})`
      // the same plus is therefore found behind A and before B, and both are checked.
      for (const [, plus, ref, key, plusBehind] of isText ? [] : text.matchAll(ADDED)) {
        const field = byRef.get(ref) ?? byKey.get(key);
        if ((plus || plusBehind) && field && !ADDS_UP.includes(field.kind))
          misfits.add(`${name} adds ${field.ref}, which is no amount; take it out of the sum.`, rule);
      }
      for (const [, hash, ref] of text.matchAll(VALUE)) {
        const field = byRef.get(ref);
        // The tables of the field must be the beginning of those of the rule. A rule in [T, U] may
        // read fields in [], [T] or [T, U], but not in [V] or [T, U, W]. A # before the reference
        // lifts this limit.
        if (!hash && field && field.tables.some((table, depth) => table !== tables[depth]))
          misfits.add(
            `${name} reads ${ref} outside its row; use sum, anyRow or another word that looks at all rows.`,
            rule,
          );
      }
    }
  }
}

function checkPages({ pages, fields, rules, misfits }: Form) {
  // Fields are compared by key, because tables with the same keys share one page for editing their rows.
  const shown = new Set<string>();
  const show = (fields: Field[]) => fields.forEach(({ key }) => shown.add(key));
  for (const page of pages) {
    const elements = withEditors(page.body);
    show(fieldsOn(elements));
    for (const element of elements) {
      if (element.is !== 'rows') continue;
      const ofTable = withNested(element.table).flatMap((entity) => infoOf(entity).fields);
      // Rows entered as a list have no editor whose elements could be searched, so all fields of
      // the table and its nested entities count as shown.
      if (element.entry.by === 'list') show(ofTable);
      for (const column of element.columns)
        if (!ofTable.includes(column))
          misfits.add(
            `${column.ref} is no column of ${infoOf(element.table).name}; name one of its own.`,
            page,
          );
    }
  }
  const isRequired = (rule: Rule): rule is JudgeRule => rule.is === 'judge' && rule.wrong === 'missing';
  for (const rule of rules.filter(isRequired))
    if (!shown.has(rule.field.key))
      misfits.add(`${rule.field.ref} is required, but stands on no page; show it there.`, rule);
  const computed = new Set(
    rules.flatMap((rule) => {
      // Such a rule makes whole rows, so it counts as computing each field of its table, but not
      // those of nested tables.
      if (rule.is === 'computeRows') return infoOf(rule.table).fields.map(({ key }) => key);
      return rule.is === 'compute' ? [rule.field.key] : [];
    }),
  );
  for (const field of fields) {
    const { json, key, kind, ref, tables } = field;
    // Fields outside tables are not reported here, whether or not a page shows them.
    if (tables.length > 0 && json && kind !== 'shown' && !computed.has(key) && !shown.has(key))
      misfits.add(
        `${ref} is filed, but nobody can fill it in; show it where its rows are edited, or give it a formula.`,
        field,
      );
  }
}
