import {
  infoOf,
  any,
  fieldOf,
  hasRows,
  textKey,
  expressionOf,
  type Element,
  type Field,
  type JudgeRule,
  type Line,
  type Statement,
  type Test,
} from '../../form/define';
import { allElements } from './exits';
import type { Form } from './form';
import { fieldsOn, layGrid, sourcesIn } from './layout';

const REFERENCE = /@\{([^}]+)\}/g;

export const fieldsIn = (test: Test): Field[] =>
  [...expressionOf(test).matchAll(REFERENCE)].flatMap(([, ref]) => fieldOf(ref) ?? []);

/** The question, if a test only asks whether a yes/no question was answered with Yes. */
const answeredYes = (test?: Test) =>
  test && 'operator' in test && test.operator === 'equal' && test.value === 'Y'
    ? fieldOf(test.field)
    : undefined;

export const comparedBy = ({ wrong }: JudgeRule): Field[] =>
  typeof wrong === 'object' && 'brokenWhen' in wrong ? fieldsIn(wrong.brokenWhen) : [];

/**
 * The key of the field where the user corrects the error of a rule, if the rule names one. For a field in a row it is
 * the name of the table.
 */
export const cureOf = ({ at: [cure] = [] }: JudgeRule): string => cure?.tables[0] ?? cure?.key ?? '';

/** Information on fields and tables, collected once for all pages. */
export function lookUps(form: Form) {
  return { ...aboutAnswers(form), ...aboutJudging(form), ...aboutTables(form), ...aboutPlaces(form) };
}
export type LookUps = ReturnType<typeof lookUps>;

/**
 * The keys under which the display texts of dates and drop-downs are stored, by field id. A drop-down has such a key
 * even if no field is declared for the text.
 */
export function shownIn({ fields }: Form): ReadonlyMap<string, string> {
  const texts = fields.filter(({ shows }) => shows);
  return new Map(
    fields.flatMap(({ id, entity, name, kind }) => {
      const text = texts.find((text) => text.entity === entity && text.shows === name);
      if (!text && kind !== 'choice') return [];
      return [[id, text?.key ?? `${entity}_Disp_${name}`]];
    }),
  );
}

/** Which fields are computed, always or under a condition, and which options they offer. */
function aboutAnswers(form: Form) {
  const { fields, rules } = form;
  const computes = rules.flatMap((rule) => (rule.is === 'compute' ? [rule] : []));
  return {
    computed: new Set(
      computes
        .filter(({ proposes, answerable, typedUnless }) => !proposes && !answerable && !typedUnless)
        .map(({ field }) => field.id),
    ),
    computedWhile: new Map(
      computes.flatMap(({ field, typedUnless }) =>
        typedUnless ? [[field.id, expressionOf(typedUnless)]] : [],
      ),
    ),
    offered: new Map(
      rules.flatMap((rule) => (rule.is === 'offer' ? [[rule.field.id, expressionOf(rule.when)]] : [])),
    ),
    siblings: new Map(fields.map((field) => [`${field.entity} ${field.name}`, field])),
    shownIn: shownIn(form),
  };
}

function aboutJudging({ rules }: Form) {
  const judges = new Map<string, JudgeRule[]>();
  for (const rule of rules)
    if (rule.is === 'judge') judges.set(rule.field.id, [...(judges.get(rule.field.id) ?? []), rule]);
  /** Whether a field is required: true if always, or else the expression of the condition. */
  const required = (id: string): true | string | undefined => {
    const asking = (judges.get(id) ?? []).filter(({ wrong }) => wrong === 'missing');
    const conditions = asking.flatMap(({ when }) => when ?? []);
    if (conditions.length < asking.length) return true;
    return conditions.length > 0 ? expressionOf(any(...conditions)) : undefined;
  };
  return { judges, required };
}

function aboutTables({ entities, pages, rules }: Form) {
  const elements = pages.flatMap(({ body }) => allElements(body));
  return {
    madeTables: new Set(rules.flatMap((rule) => (rule.is === 'computeRows' ? [rule.table] : []))),
    filedTables: new Set(
      entities.flatMap((entity) => (infoOf(entity).json === false ? [] : infoOf(entity).tables)),
    ),
    /** The maximum number of rows by table. It is set on one page, but applies wherever the table is shown. */
    limits: new Map(
      elements.flatMap((element) =>
        element.is === 'rows' && (element.most || element.full) ? [[element.table, element]] : [],
      ),
    ),
    /** The yes/no question that shows a table, by the name of the table. */
    questions: new Map(
      elements.flatMap((element) => {
        const question = element.is === 'block' && answeredYes(element.shownWhen);
        if (!question) return [];
        return element.elements.flatMap((inner) =>
          inner.is === 'rows' ? [[infoOf(inner.table).name, question.key]] : [],
        );
      }),
    ),
  };
}

function aboutPlaces(form: Form) {
  const titles = new Map(form.pages.map(({ name, title }) => [name, textKey(title)]));
  return { titleOf: (page: string) => titles.get(page) ?? '', sources: sourcesIn(form) };
}

/**
 * The conditions under which fields and tables are shown and enabled, taken from the blocks around them. Fields that
 * are always shown have no entry; neither have computed fields and second fields for the same answer.
 */
export function askedWhen(
  elements: Element[],
  { computed }: Pick<LookUps, 'computed'>,
): [expression: string, keys: string[]][] {
  const conditions = new Map<string, string[]>();
  const ask = ({ id, key, sameAs }: Field, around: string) => {
    if (!computed.has(id) && !sameAs) conditions.set(key, [...(conditions.get(key) ?? []), around]);
  };
  const visitLines = (parts: Statement['parts'], around: string) => {
    for (const part of parts) {
      if (part.is === 'group') visitLines(part.parts as Statement['parts'], around);
      if (part.is !== 'line') continue;
      const { of, when, parts } = part as Line;
      ask(of, [around, when && expressionOf(when)].filter(Boolean).join('&&'));
      visitLines(parts, around);
    }
  };
  const visit = (elements: Element[], around: string) => {
    for (const element of elements) {
      if (element.is === 'block') {
        const tests = [element.shownWhen, element.openWhen].flatMap((test) =>
          test ? [expressionOf(test)] : [],
        );
        visit(element.elements, [around, ...tests].filter(Boolean).join('&&'));
      } else if (element.is === 'section') visit(element.elements, around);
      else if (element.is === 'statement') visitLines(element.parts, around);
      else if (element.is === 'grid') {
        for (const { cells, when } of layGrid(element))
          for (const cell of cells)
            if (cell) ask(cell, [around, when && expressionOf(when)].filter(Boolean).join('&&'));
      } else {
        for (const field of fieldsOn([element])) ask(field, around);
        if (element.is === 'rows') {
          const { name } = infoOf(element.table);
          // A table that is shown only if it has rows does not ask the user to add any, so it gets no condition.
          if (around !== expressionOf(hasRows(element.table)))
            conditions.set(name, [...(conditions.get(name) ?? []), around]);
        }
      }
    }
  };
  visit(elements, '');
  const keysOf = new Map<string, string[]>();
  for (const [key, around] of conditions) {
    if (around.includes('')) continue;
    const expression = [...new Set(around)].map((test) => `(${test})`).join('||');
    keysOf.set(expression, [...(keysOf.get(expression) ?? []), key]);
  }
  return [...keysOf];
}

/**
 * The conditions under which the pages of the return ask for fields and tables. Pages for editing rows, reviews and the
 * questionnaire are not considered.
 */
export const askedInReturn = (form: Form, known = lookUps(form)) =>
  askedWhen(
    form.pages.flatMap(({ rowOf, readOnly, answers, body }) =>
      rowOf.length === 0 && !readOnly && !answers ? body : [],
    ),
    known,
  );
