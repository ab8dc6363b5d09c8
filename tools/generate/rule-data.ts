import {
  infoOf,
  all,
  any,
  call,
  check,
  formula,
  matches,
  textKey,
  expressionOf,
  type ComputeRule,
  type Condition,
  type Field,
  type JudgeRule,
  type Test,
  type Text,
} from '../../form/define';
import { SECURITIES } from '../../form/options/securities';
import { labelPrefix } from '../../engine/check/error-records';
import type {
  Answers,
  ConditionTree,
  RuleMetadata,
  RuleRecord,
  RuleValidation,
} from '../../engine/rule-data';
import { withLinked } from './exits';
import { namesOf, withNested, type Form } from './form';
import { fieldsOn } from './layout';

export interface Message {
  /** The field at which the message is shown. */
  key: string;
  i18nkey: string;
  text: Text;
  /** The text for the error list. It names the field, which is not visible there. */
  listText: Text;
  mend?: Text;
  causes?: Text[];
  warns: boolean;
  /** Further fields to which the message links. */
  elsewhere?: Field[];
}

/** A condition that is always true. Rules without a condition get it, because the rule data require one. */
const ALWAYS: Condition = {
  field: 'ITR_AllConstants.FormType',
  operator: 'equal',
  value: 'itr7',
  type: 'string',
  inputType: { type: 'Constant' },
};

export const typeOf = ({ kind, decimals }: Field): string => {
  if (kind === 'amount' || kind === 'count') return decimals ? 'number' : 'integer';
  if (kind === 'rate') return 'number';
  if (kind === 'tick') return 'boolean';
  return kind === 'date' ? 'date' : 'string';
};

/**
 * The options against which imported answers are checked. Securities are not checked, because each user may have his
 * own list.
 */
export const answersTo = ({ kind, options }: Field): Answers | undefined =>
  (kind === 'choice' && options?.name !== SECURITIES.name) || kind === 'oneOf' || kind === 'yesNo'
    ? { kind, options: options?.name }
    : undefined;

const record = (field: Field): RuleRecord => ({
  ...(field.id !== field.key && { key: field.key }),
  type: typeOf(field),
  decimals: field.decimals,
  isArray: field.tables.length > 0,
  answers: answersTo(field),
  entityName: field.entity,
  fieldName: field.name,
  ...(field.tables.length > 0 && { parent: [...field.tables] }),
  ...(field.kind === 'check' && { isCheck: true }),
  defaultValue: field.initial ?? '',
});

/** A pattern that matches no text. A rule that requires a value and this pattern fails for any value. */
const NOTHING = '(?!)';

const validationsFor = ({ wrong }: JudgeRule): Pick<RuleValidation, 'vtype' | 'value1'>[] => {
  if (wrong === 'missing') return [{ vtype: 'mandatory', value1: '' }];
  if ('pattern' in wrong) return [{ vtype: 'regExp', value1: wrong.pattern }];
  return [
    { vtype: 'mandatory', value1: '' },
    { vtype: 'regExp', value1: NOTHING },
  ];
};

const formatRules = (fields: Field[]): JudgeRule[] =>
  fields.flatMap((field) => {
    if (!field.format) return [];
    const { pattern, passes, says } = field.format;
    const { ofOtherTable: other } = field;
    return [
      ...(other ? [matches(field, `(?!(${other.pattern})$).*`, { says: other.says })] : []),
      matches(field, other ? `${pattern}|${other.pattern}` : pattern, { says }),
      ...(passes ? [check(field, { brokenWhen: formula`!${call(passes, field)}`, says })] : []),
    ] as JudgeRule[];
  });

/** Puts the label of the field before a message in the error list, unless the message already begins with the label. */
const forList = ({ label }: Field, says: Text): Text =>
  label[0] === '' || says[0].startsWith(label[0])
    ? says
    : [labelPrefix(label[0]) + says[0], labelPrefix(label[1]) + says[1]];

function records({ fields, constants, misfits }: Form): RuleMetadata {
  const metadata: RuleMetadata = {};
  for (const field of fields) {
    if (metadata[field.id])
      misfits.add(
        `${field.key} is declared twice; give one of the fields a key of its own, or a column \`sharesKey: true\`.`,
        field,
      );
    metadata[field.id] = record(field);
  }
  for (const [key, value] of Object.entries(constants))
    metadata[key] ??= {
      type: typeof value === 'number' ? 'number' : 'string',
      isArray: false,
      entityName: '',
      fieldName: key,
      defaultValue: '',
    };
  return metadata;
}

/** The tick of each schedule, by the prefixes of the keys of the schedule's fields. */
const ticksOfEntities = ({ contents, fields }: Form) =>
  new Map(
    contents.flatMap(({ flag, entities }) => {
      const tick = fields.find(({ key }) => key === flag);
      return tick ? entities.flatMap(namesOf).map((name) => [name, tick] as const) : [];
    }),
  );

/** A check line applies only while a schedule that shows it is part of the return. */
function shownWhile(form: Form) {
  const ticksOf = new Map<Field, (Field | undefined)[]>();
  for (const { flag, pages } of form.contents) {
    const tick = form.fields.find(({ key }) => key === flag);
    for (const field of withLinked(pages, form).flatMap(({ body }) => fieldsOn(body)))
      ticksOf.set(field, [...(ticksOf.get(field) ?? []), tick]);
  }
  return ({ field, callsForSchedule }: JudgeRule): Test[] => {
    const ticks = ticksOf.get(field) ?? [undefined];
    if (field.kind !== 'check' || field.tables.length > 0 || callsForSchedule) return [];
    return ticks.every((tick) => !!tick) ? [any(...ticks.map((tick) => formula`${tick}`))] : [];
  };
}

/**
 * Creates a formula that tells whether the user has entered anything in a schedule. Fields that the formula of the
 * schedule's tick reads (`reasons`) are ignored, because that formula already takes account of them.
 */
function hasEntries(tick: Field, reasons: Test, { contents, rules }: Form) {
  const made = new Set(
    rules.flatMap((rule) =>
      rule.is === 'compute' ? [rule.field.id] : rule.is === 'computeRows' ? [infoOf(rule.table).name] : [],
    ),
  );
  const proposed = new Set(
    rules.flatMap((rule) => (rule.is === 'compute' && rule.proposes ? [rule.field.id] : [])),
  );
  // An answer to a yes/no question alone does not count as an entry.
  const isEntry = ({ ref, kind, initial }: Field) =>
    !['check', 'shown', 'yesNo'].includes(kind) &&
    initial === undefined &&
    !expressionOf(reasons).includes(`@{${ref}}`);
  const keysOf = (entries: Field[]) => entries.filter(isEntry).map(({ key }) => key);
  const entities = contents
    .filter(({ flag }) => flag === tick.key)
    .flatMap(({ entities }) => entities.flatMap(withNested))
    .map(infoOf)
    .filter(({ name }) => !made.has(name));
  const names = entities.flatMap(({ tables, fields }) => [
    ...tables,
    ...keysOf(fields.filter(({ id }) => !made.has(id))),
  ]);
  const typedOver = keysOf(entities.flatMap(({ fields }) => fields.filter(({ id }) => proposed.has(id))));
  const given = [[...new Set(names)], typedOver].map((each) => JSON.stringify(each));
  // Default values are computed only after the tick, so the formula of the tick must not depend on them.
  return { formula: `KeltoUtills.hasEntries(${given.join(', ')})`, unread: typedOver };
}

export function ruleData(form: Form): { metadata: RuleMetadata; messages: Message[] } {
  const { fields, rules, misfits } = form;
  const metadata = records(form);
  const messages: Message[] = [];
  const ticks = ticksOfEntities(form);
  const pagesAreFiled = shownWhile(form);
  for (const rule of [...rules, ...formatRules(fields)]) {
    if (rule.is === 'offer') continue;
    if (rule.is === 'computeRows') {
      const { name } = infoOf(rule.table);
      metadata[name] = {
        type: 'string',
        isArray: false,
        entityName: name,
        fieldName: '',
        computationInfo: { formula: rule.formula.formula, rowsBy: rule.by?.key ?? '' },
      };
      continue;
    }
    const own = metadata[rule.field.id];
    if (rule.is === 'compute') {
      if (own.computationInfo || own.validationRules?.some(({ computationInfo }) => computationInfo))
        misfits.add(`${rule.field.ref} has two formulas; keep one.`, rule);
      const { field, typedUnless } = rule;
      const tick = field.tables.length === 0 ? ticks.get(field.entity || field.key) : undefined;
      const made = formulaOf(rule, tick, form);
      if (!typedUnless) own.computationInfo = made;
      else
        (own.validationRules ??= []).push({
          name: 'computed',
          conditions: { condition: 'AND', rules: [typedUnless] } as ConditionTree,
          computationInfo: made,
          validations: [],
        });
      continue;
    }
    const list = (own.validationRules ??= []);
    const name = `rule${list.length + 1}`;
    const i18nkey = `pdm.${rule.field.id}.${name}`;
    const conditions: Test[] = [...pagesAreFiled(rule), rule.when ?? ALWAYS];
    if (typeof rule.wrong === 'object' && 'brokenWhen' in rule.wrong) conditions.push(rule.wrong.brokenWhen);
    list.push({
      name,
      conditions: { condition: 'AND', rules: conditions } as ConditionTree,
      validations: validationsFor(rule).map((validation) => ({
        ...validation,
        value2: '',
        i18nkey,
        message: textKey(rule.says),
        ...(rule.warns && { warning: true }),
        ...(rule.asksForMore && { asksForMore: true }),
        ...(rule.causes && {
          causes: rule.causes.map(([says, { tables, key }]) => [
            textKey(says),
            // From elsewhere only the table can be opened, since nobody knows which of its rows is meant.
            tables.at(-1) === rule.field.tables.at(-1) ? key : (tables[0] ?? key),
          ]),
        }),
        ...(rule.compared && { compared: rule.compared.map(({ key }) => key) }),
      })),
    });
    messages.push({
      key: rule.field.id,
      i18nkey,
      text: rule.says,
      listText: forList(rule.field, rule.says),
      mend: rule.mend,
      causes: rule.causes?.map(([says]) => says),
      warns: rule.warns ?? false,
      elsewhere: rule.elsewhere,
    });
  }
  return { metadata, messages };
}

/**
 * Creates the entry of a formula in the rule data. A computed field is empty while its schedule is not ticked, except
 * if it is not filed and has a condition of its own. A field that the user can edit keeps its answer, in case the
 * schedule is ticked again.
 */
function formulaOf(
  {
    field,
    formula: reasons,
    when,
    keptWhile,
    proposes,
    onlyAfterChange,
    keepsLastValue,
    answerable,
    after,
    clearsZeroIn,
    replacesZero,
  }: ComputeRule,
  tick: Field | undefined,
  form: Form,
): NonNullable<RuleRecord['computationInfo']> {
  const isIn = tick && !answerable && (field.json !== false || !when) && formula`${tick}`;
  const conditions = [isIn, when].filter((test) => !!test);
  const entries = keptWhile && hasEntries(field, reasons, form);
  const made = entries ? any(all(keptWhile, entries), reasons) : reasons;
  const text = 'formula' in made ? made.formula : expressionOf(made);
  const found = conditions.length > 0 ? `${expressionOf(all(...conditions))} ? (${text}) : null` : text;
  // A proposed value is only a default: if the formula gives none, the user's answer is kept.
  const whole = proposes ? `KeltoUtills.setDefaultValue(@{${field.ref}}, ${found})` : found;
  return {
    formula: whole,
    onlyAfterChange,
    keepsLastValue,
    answerable,
    unread: entries?.unread,
    after: after?.map(({ id }) => id),
    clearsZeroIn: clearsZeroIn?.key,
    replacesZero,
  };
}
