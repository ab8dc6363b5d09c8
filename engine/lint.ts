/*
 * Checks the rules, the mapping template and the schedules of a form and returns each error with
 * the key it belongs to. `checkRuleData` gathers the names that formulas may use, checks the
 * records one by one, and then looks at what spans several of them: circles, template and
 * schedules. Formulas are checked as text, with strings and placeholders replaced before names are
 * looked up. The template check walks the schema along each target path and collects the paths in
 * a shared set, which must be complete before `unmapped` looks for required values.
 */
import { entryOf, type Column } from './mapper/entries';
import { getMultipleSources, insideBrackets, split, unwrap, type MappingTemplate } from './mapper/paths';
import type { Schema } from './mapper/schema-defaults';
import { dataKey, type RuleMetadata, type RuleRecord, type RuleValidation } from './rule-data';
import { NOT_ASKED_KEY } from './not-asked';
import { PROPOSALS } from './proposals';
import { SAID_RIGHT } from './said-right';
import { isExpression, keyOf, type Helpers } from './rules/compile';
import { prepareCondExp } from './rules/condition-text';
import { circlesIn, getLibs, involvedFieldsOf, sort, tablesOf } from './rules/dependencies';
import type { ScheduleEntities } from './rules/schedules';
import { hasCheck } from './rules/validate';

/**
 * An error in the data files, which would otherwise be noticed only while the program runs. The message says how to
 * correct the file.
 */
export interface Problem {
  /**
   * The field, template entry, JSON path or schedule entity at which the error was found.
   */
  key: string;
  message: string;
}

interface RuleData {
  metadata: RuleMetadata;
  template: MappingTemplate | { mappingTemplate: MappingTemplate };
  schema: Schema;
  mapping: ScheduleEntities;
  helpers: Helpers;
}

/**
 * Finds errors in the data files of a form, such as unknown names in formulas, and required values that nothing fills.
 */
export function checkRuleData(data: RuleData): Problem[] {
  const records = Object.entries(data.metadata);
  // The constants and the literal name are keys that formulas may read though no record declares
  // them. Table names are added because a formula can refer to a whole table as well as to a
  // field.
  const known = new Set([
    NOT_ASKED_KEY,
    PROPOSALS,
    SAID_RIGHT,
    'prefillDataConfirmedPages',
    ...records.flatMap(([key, record]) => [key, ...tablesOf(record)]),
  ]);
  return [
    ...records.flatMap(([key, record]) =>
      checkField(record, known, data.helpers).map((message) => ({ key, message })),
    ),
    ...checkCircles(data.metadata),
    ...checkTemplate(data),
    ...checkSchedules(data),
  ];
}

function checkField(record: RuleRecord, known: Set<string>, helpers: Helpers): string[] {
  const rules = record.validationRules ?? [];
  const formulas = [record, ...rules].flatMap(({ computationInfo }) => computationInfo?.formula || []);
  const unconditional = rules.filter(({ conditions }) => !conditions);
  // Conditions are turned into expression text, so that they pass through the same checks as
  // formulas. Rules without a condition are left out here and reported separately.
  const conditions = rules.flatMap(({ conditions }) => (conditions ? [prepareCondExp(conditions)] : []));
  return [
    ...[...formulas, ...conditions].flatMap((formula) => checkFormula(formula, known, helpers)),
    ...unconditional.map(({ name }) => `the rule ${name} has no condition; give it one.`),
    ...rules.flatMap(({ validations }) => validations.flatMap((one) => checkValidation(one, record.type))),
  ];
}

/**
 * Matches `@{E.Good}` as well as `#@{T.A}`; the group holds the reference without the braces.
 */
const PLACEHOLDER = /#?@\{([^}]+)\}/g;
/**
 * The escaped alternative `\\.` keeps a backslashed quote from ending the string early.
 */
const STRING = /'(?:[^'\\]|\\.)*'|"(?:[^"\\]|\\.)*"/g;

function checkFormula(formula: string, known: Set<string>, helpers: Helpers): string[] {
  const fields = [...formula.matchAll(PLACEHOLDER)].map(([, reference]) => keyOf(reference));
  const unknown = fields.filter((field) => !known.has(field));
  // A string may contain `#@{T.A}` but not `@{E.Good}`. The pattern therefore wants a start or a
  // character other than `#` before the `@`; in `'@{E.Good}'` that character is the quote itself.
  const quoted = [...formula.matchAll(STRING)].filter(([text]) => /(^|[^#])@\{/.test(text));
  // Strings are replaced before placeholders, so that words inside quotes are not taken for names.
  // `Arrays.sum('#@{T.A}') + @{E.Free}` becomes `Arrays.sum("") + 0`, which leaves `Arrays.sum` as
  // the only name to check.
  return [
    ...(isExpression(formula) ? [] : [`"${formula}" is no expression; mend its spelling.`]),
    ...unknown.map(
      (field) => `"${formula}" names ${field}, which is no field; correct the name or declare it.`,
    ),
    ...quoted.map(([text]) => `${text} puts a field's value in quotes; take the quotes away.`),
    ...checkNames(formula.replace(STRING, '""').replace(PLACEHOLDER, '0'), helpers),
  ];
}

/**
 * Keywords such as `typeof` and `new` are listed beside the built-in objects because the name
 * pattern in `checkNames` finds them too.
 */
const STANDARD = new Set(
  (
    'Math Number String Boolean Array Object Set Date JSON parseInt parseFloat isNaN NaN Infinity ' +
    'true false null undefined typeof new in instanceof'
  ).split(' '),
);

/** Reports unknown names in a formula, other than the parameters of its arrow functions and the keys of its objects. */
function checkNames(expression: string, helpers: Helpers): string[] {
  // Drops object keys, which are no references: `{ a: x, b: y }` keeps just `x` and `y`. The colon
  // of a conditional such as `p ? q : r` stays, as neither a brace nor a comma stands before `q`.
  const text = expression.replace(/([{,]\s*)[\w$]+\s*:/g, '$1');
  // Covers both `row => …` and `(row, i) => …`. The names count for the whole formula, not just
  // within their own function.
  const parameters = [...text.matchAll(/([\w$]+|\([^()]*\))\s*=>/g)].flatMap(([, names]) =>
    names.match(/[\w$]+/g),
  );
  const isProvided = (name: string) =>
    STANDARD.has(name) || parameters.includes(name) || Object.hasOwn(helpers, name);
  // The lookbehind skips whatever follows a dot, so in `x.filter` the name is `x` and the member
  // `filter`. A name cannot start with a digit, which leaves numbers out.
  const names = [...text.matchAll(/(?<![\w$.\\])([A-Za-z_$][\w$]*)(?:\.([\w$]+))?/g)];
  return names.flatMap(([whole, name, member]) => {
    if (!isProvided(name)) return [`${name} is not known to formulas; correct it or add the helper.`];
    // Members are looked up for helpers alone; a member of a standard object such as `Math` is not
    // checked.
    const helper = Object.hasOwn(helpers, name) ? (helpers[name] as Helpers) : undefined;
    return helper && member && helper[member] === undefined
      ? [`${whole} does not exist; correct the name or add it to the helper.`]
      : [];
  });
}

function checkValidation({ vtype, value1, i18nkey }: RuleValidation, type: string): string[] {
  if (!hasCheck(type, vtype))
    return [
      `${i18nkey} asks for the check "${vtype}", which fields of type ${type} do not have; name another.`,
    ];
  if (vtype !== 'regExp') return [];
  try {
    // Building the expression is the whole test: the constructor throws on a bad pattern. For `(`
    // the text is `^(?:()$`, where one group stays open.
    new RegExp(`^(?:${value1.trim()})$`);
    return [];
  } catch {
    return [`${i18nkey} has the pattern "${value1}", which is none; mend it.`];
  }
}

function checkCircles(metadata: RuleMetadata): Problem[] {
  const involved = involvedFieldsOf(metadata);
  const waiting = getLibs(Object.keys(involved), involved);
  // `inDeadlock` holds the keys that cannot be put in order. `circlesIn` gets just these with what
  // they wait for, and the problem names the members of a circle, with the first repeated at the
  // end: `E_A needs E_B needs E_A`.
  const { inDeadlock } = sort(waiting);
  const circles = circlesIn(Object.fromEntries(inDeadlock.map((key) => [key, waiting[key]])));
  return circles.map((circle) => ({
    key: circle[0],
    message: `waits for itself: ${[...circle, circle[0]].join(' needs ')}; take one of them out of a formula.`,
  }));
}

/**
 * Keeps the open brackets on a stack. A closing bracket must match the last one opened, so `[{]}`
 * fails, as does a closing bracket with nothing open; anything left at the end, as in `T[T_A`,
 * fails too.
 */
const isBalanced = (text: string) => {
  const open: string[] = [];
  for (const bracket of text.match(/[[\]{}]/g) ?? [])
    if ('[{'.includes(bracket)) open.push(bracket);
    else if (open.pop() !== (bracket === ']' ? '[' : '{')) return false;
  return open.length === 0;
};

/**
 * Whether the two sides of a template entry, form data and JSON, have the same number of members. Nested members are
 * compared too.
 */
function isPaired(key: string, target: string): boolean {
  // `T[T_A]` against `Root.L[A,X]` is one member against two, so it fails. The lengths are
  // compared first, so `members[i]` exists for each inner key.
  const [keys, members] = [key, target].map((path) => split(insideBrackets(path), ','));
  return keys.length === members.length && keys.every((inner, i) => isPaired(inner, members[i]));
}

function checkTemplate({ metadata, template, schema }: RuleData): Problem[] {
  // Filled by `checkPlaces` while `problems` is computed, and read by `unmapped` afterwards; the
  // two steps cannot change places.
  const mapped = new Set<string>();
  const known = new Set(Object.keys(metadata).map((id) => dataKey(metadata, id)));
  const problems = Object.entries(unwrap(template)).flatMap(([key, value]) => {
    // An unbalanced entry is not parsed any further, since splitting it at its brackets would give
    // misleading paths.
    if (!isBalanced(key) || !isBalanced(value))
      return [{ key, message: 'has a bracket too many or too few.' }];
    return getMultipleSources(value).flatMap((target) => {
      if (key.includes('[') && !isPaired(key, target))
        return [{ key, message: `has not as many members as ${target}; pair them one by one.` }];
      const { keys, place, members } = entryOf(key, target);
      // Alternative keys of a single value each become a column with the same place, so that each
      // is checked to be a field. An entry with members keeps its full text as the key, and its
      // inner columns are reported under their own names.
      const columns = members ? [{ key, place, members }] : keys.map((one) => ({ key: one, place }));
      return checkPlaces({ known, schema, mapped }, columns, schema, '');
    });
  });
  return [...problems, ...unmapped(schema, schema, '', mapped)];
}

/**
 * Resolves a single reference into `definitions`; `#/definitions/Amount` gives the schema under
 * `Amount`. A node without `$ref` is returned as it is, and an undeclared definition gives
 * undefined.
 */
const follow = (node: Schema | undefined, { definitions = {} }: Schema): Schema | undefined =>
  node?.$ref ? definitions[node.$ref.replace('#/definitions/', '')] : node;

interface Places {
  /** The keys of all fields. */
  known: Set<string>;
  /**
   * The whole schema, whose definitions are needed at any depth of the walk.
   */
  schema: Schema;
  /** Every path in the return JSON that the template writes to, and the paths of the objects around it. */
  mapped: Set<string>;
}

function checkPlaces(data: Places, columns: Column[], from: Schema, above: string): Problem[] {
  return columns.flatMap(({ key, place: { parents, name }, members }) => {
    let node: Schema | undefined = from;
    let way = above;
    // `way` grows with a leading dot, from `.Root` to `.Root.Good`, and each stage goes into
    // `mapped`. `unmapped` builds its paths in the same form, so the two must be changed together.
    for (const step of [...parents, name].filter(Boolean)) {
      way += `.${step}`;
      data.mapped.add(way);
      node = follow(node?.properties?.[step], data.schema);
      if (!node)
        return [{ key, message: `goes to ${way.slice(1)}, which the schema does not have; correct it.` }];
    }
    // Columns of a list are looked up in the schema of its rows, those of an object in the object
    // itself. The path gets no index, so all rows share `.Root.L`.
    if (members) return checkPlaces(data, members, follow(node.items, data.schema) ?? node, way);
    return data.known.has(key)
      ? []
      : [{ key, message: 'is mapped but is no field; correct the name or declare it.' }];
  });
}

/** Reports values that the schema requires but no template entry fills. */
function unmapped(node: Schema | undefined, schema: Schema, place: string, mapped: Set<string>): Problem[] {
  const own = follow(node, schema);
  // Rows add nothing to the path, which matches how `checkPlaces` records list columns.
  if (own?.items) return unmapped(own.items, schema, place, mapped);
  const missing = (own?.required ?? []).filter((name) => !mapped.has(`${place}.${name}`));
  // The search goes down only into mapped properties. A missing required object is thus reported
  // once, without its contents, and an optional object that nothing writes to is not reported at
  // all.
  return [
    ...missing.map((name) => ({
      key: `${place}.${name}`.slice(1),
      message: 'is required by the schema, but no field goes there; map one.',
    })),
    ...Object.entries(own?.properties ?? {})
      .filter(([name]) => mapped.has(`${place}.${name}`))
      .flatMap(([name, inner]) => unmapped(inner, schema, `${place}.${name}`, mapped)),
  ];
}

function checkSchedules({ metadata, mapping }: RuleData): Problem[] {
  const listed = Object.entries(mapping).flatMap(([flag, entities]) =>
    entities.map((entity) => ({ flag, entity })),
  );
  // The keys are the names that a schedule can list: the first table of a record or, without one,
  // its entity.
  const owners = new Map(
    Object.values(metadata).map((record) => [tablesOf(record)[0] ?? record.entityName, record.entityName]),
  );
  return listed.flatMap(({ flag, entity }, position) => {
    // Looks only at earlier positions, so an entity listed twice is reported once, at its second
    // place.
    const earlier = listed.slice(0, position).find((other) => other.entity === entity);
    if (earlier)
      return [{ key: entity, message: `stands under ${earlier.flag} and ${flag}; keep it under one.` }];
    if (!owners.has(entity) && !(entity in metadata))
      return [{ key: entity, message: `stands under ${flag} but has no field; correct the name.` }];
    const isOfSameSchedule = (name: string) =>
      listed.some((other) => other.flag === flag && other.entity === name);
    // The underscore keeps `E` from matching `Extra`, but `E_F` still begins with `E_`. That is no
    // problem if `E_F` stands under the same flag, since both then go together.
    return [...owners.keys()]
      .filter((name) => name.startsWith(`${entity}_`) && !isOfSameSchedule(name))
      .map((name) => ({
        key: entity,
        message: `would take ${name} away with ${flag}, as their names begin alike; rename one of them.`,
      }));
  });
}
