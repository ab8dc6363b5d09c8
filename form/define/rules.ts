import { all, not, type Condition, type Test } from './conditions';
import {
  infoOf,
  fieldCalled,
  defined,
  refuse,
  textKey,
  type CheckOf,
  type Entity,
  type Field,
  type Text,
} from './fields';
import { formula, type Formula } from './formulas';

export interface ComputeRule {
  is: 'compute';
  field: Field;
  place: Error;
  /** The rule was derived from a line of a statement or a grid, which is the sum of its parts. */
  isSum?: true;
  /** The value; for a tick it may be a test. */
  formula: Test;
  /** While false, the field is empty. */
  when?: Test;
  /** The value is computed only while this is true; otherwise the user enters it. */
  typedUnless?: Test;
  /**
   * When the user takes over the field, or the formula has no result any more, the last computed value stays as his
   * starting point.
   */
  keepsLastValue?: boolean;
  /** The computed value is only a default: it is kept up to date until the user overrides it. */
  proposes?: boolean;
  /**
   * Sets the default only when the user types something or adds a row, so that fields left empty in a stored return or
   * an imported file stay empty. With 'inFirstRow', only the first row of a table gets the default.
   */
  onlyAfterChange?: boolean | 'inFirstRow';
  /** For the tick of a schedule: while true, the schedule is also ticked by default if it has entries. */
  keptWhile?: Test;
  /** The user can edit this field; the formula only adjusts his answer. */
  answerable?: boolean;
  /**
   * Fields that the formula reads although they are computed after it. It is computed again when the user edits them.
   */
  after?: Field[];
  /**
   * A field with a part of this value: a 0 there is cleared when this value changes. Formulas that read that field must
   * read this one as well.
   */
  clearsZeroIn?: Field;
  /** The default also replaces a 0 that was entered before there was a default. */
  replacesZero?: boolean;
}

/** A rule that computes the rows of a table from other schedules. */
export interface RowsRule {
  is: 'computeRows';
  table: Entity;
  place: Error;
  formula: Formula;
  /**
   * The column that identifies a row: when the rows are computed again, entries of the user stay in the row with the
   * same value.
   */
  by?: Field;
}

/** A rule that filters the options of a drop-down by a test. */
export interface OfferRule {
  is: 'offer';
  field: Field;
  when: Test;
}

export interface JudgeRule {
  is: 'judge';
  place: Error;
  field: Field;
  /** Checked only while this is true. */
  when?: Test;
  /** Why the value is invalid: it is missing, does not match a pattern, or a condition over any fields is true. */
  wrong: 'missing' | { pattern: string } | { brokenWhen: Test };
  says: Text;
  /** Advice on how to correct the error, shown in the error list. */
  mend?: Text;
  warns?: boolean;
  /** Possible causes of a warning, each with the field where it can be corrected; the message has a link to it. */
  causes?: [says: Text, at: Field][];
  /** The missing entry may still follow further down the page, so the message is shown only when the user moves on. */
  asksForMore?: boolean;
  /**
   * The fields that a check concerns: they are marked as invalid, and the error list links to the first. If that is on
   * another page, the message of the check links to it, too.
   */
  at?: Field[];
  /** Other fields for the same fact; the error list links to them as well. */
  elsewhere?: Field[];
  /**
   * For a check line: the rule asks the user to add its schedule, so it also applies while the schedule is not part of
   * the return.
   */
  callsForSchedule?: boolean;
}

export type Rule = ComputeRule | RowsRule | OfferRule | JudgeRule;

/**
 * Filters the options of a drop-down. The test is evaluated for each option as if it were chosen: offer(Claim.Line,
 * greater(amountOf(Claim.Line), 0)).
 */
export const offer = (field: Field, when: Test): Rule => ({
  is: 'offer',
  field: defined(field),
  when: defined(when),
});

type MessageOptions = Pick<
  JudgeRule,
  'says' | 'mend' | 'when' | 'at' | 'elsewhere' | 'asksForMore' | 'callsForSchedule'
>;
type WarningOptions = MessageOptions & Pick<JudgeRule, 'causes'>;

export const compute = (
  field: Field,
  formula: Test,
  options: Pick<
    ComputeRule,
    | 'when'
    | 'typedUnless'
    | 'keepsLastValue'
    | 'proposes'
    | 'onlyAfterChange'
    | 'keptWhile'
    | 'answerable'
    | 'after'
    | 'clearsZeroIn'
    | 'replacesZero'
  > = {},
): Rule => ({
  is: 'compute',
  field: defined(field),
  formula: defined(formula),
  place: new Error(),
  ...options,
});

/** Computes the rows of a table. The formula returns them as objects with the values by key. */
export const computeRows = (table: Entity, formula: Formula, by?: Field): Rule => ({
  is: 'computeRows',
  table,
  place: new Error(),
  formula: defined(formula),
  by,
});

const missing = ({ kind }: Field): Text => {
  if (kind === 'yesNo' || kind === 'oneOf')
    return ['Please answer this question.', 'कृपया इस प्रश्न का उत्तर दें।'];
  if (kind === 'choice') return ['Please choose one.', 'कृपया एक विकल्प चुनें।'];
  return ['Please fill this in.', 'कृपया इसे भरें।'];
};

/** The format of a missing answer, if its label does not make that clear. */
const HOW_TO_FILL: Partial<Record<Field['kind'], Text>> = {
  amount: ['In whole rupees.', 'पूरे रुपयों में।'],
  rate: ['In per cent, as in 7.5.', 'प्रतिशत में, जैसे 7.5।'],
  date: ['As day/month/year, such as 31/03/2024.', 'दिन/माह/वर्ष के रूप में, जैसे 31/03/2024।'],
};

const howToFill = ({ help, kind, decimals }: Field): Text | undefined =>
  help ?? (kind === 'amount' && decimals ? ['In rupees and paise.', 'रुपयों और पैसों में।'] : HOW_TO_FILL[kind]);

export const required = (field: Field, options: Partial<MessageOptions> = {}): Rule => ({
  is: 'judge',
  place: new Error(),
  field: defined(field),
  wrong: 'missing',
  says: missing(field),
  mend: howToFill(field),
  ...options,
});

export const requiredAll = (fields: Field[], when?: Condition): Rule[] =>
  fields.map((field) => required(field, { when }));

/** An error while a condition over any fields is true. The message is shown at `field`. */
export const check = (
  field: Field,
  { brokenWhen, ...told }: MessageOptions & { brokenWhen: Test },
): JudgeRule => ({
  is: 'judge',
  place: new Error(),
  field: defined(field),
  wrong: { brokenWhen: defined(brokenWhen) },
  ...told,
});

/**
 * A warning while a condition over any fields is true. Unlike an error, it does not keep the user from saving or
 * submitting.
 */
export const warn = (field: Field, options: WarningOptions & { brokenWhen: Test }): JudgeRule => ({
  ...check(field, options),
  warns: true,
});

/** Whether the user has confirmed his entry in spite of a warning. Other rules can depend on that. */
export const isSaidRight = ({ field, says }: JudgeRule): Formula => {
  const named = Array.from(textKey(says).matchAll(/\{(\w+)\}/g), ([, key]) => `@{${fieldCalled(key).ref}}`);
  return formula`isSaidRight(${saidRight}, ${field.id}, ${textKey(says)}, ${field}, ${{ formula: `[${[...new Set(named)]}]` }})`;
};
const saidRight: Formula = { formula: '@{saidRight}' };

/** Whether a warning applies and the user has not confirmed his entry. */
export const isOpen = (warning: JudgeRule): Test => {
  const { when, wrong } = warning;
  if (typeof wrong !== 'object' || !('brokenWhen' in wrong))
    return refuse('only what `warn` makes can be open');
  return all(...(when ? [when] : []), wrong.brokenWhen, not(isSaidRight(warning)));
};

/**
 * Rules about a figure that the form asks for in several places: fact([Business.Profit, Income.OfBusiness],
 * warn(Business.Profit, …)). Their messages link to all these places.
 */
export const fact = (places: Field[], ...rules: (Rule | Rule[])[]): Rule[] =>
  rules.flat().map((rule) =>
    rule.is === 'judge'
      ? // Changed in place: a copy would be a second rule beside the original, if that is exported, too.
        Object.assign(rule, {
          elsewhere: places.filter((place) => ![rule.field, ...(rule.at ?? [])].includes(place)),
        })
      : rule,
  );

/** The error of a check line: fails(greater(Donations.Anonymous, Donations.Total), ['…', '…']). */
export const fails =
  (brokenWhen: Test, says: Text, more: Omit<MessageOptions, 'says'> = {}): CheckOf =>
  (line) =>
    check(line, { brokenWhen, says, ...more });

export const warns =
  (brokenWhen: Test, says: Text, more: Omit<WarningOptions, 'says'> = {}): CheckOf =>
  (line) =>
    warn(line, { brokenWhen, says, ...more });

/**
 * A check line of the form without a rule, because its figures are computed or checked elsewhere. It is kept for
 * scripts, which find its control on the page and its record in the rule data by name.
 */
export const silent: CheckOf = () => undefined;

/** A check line whose rule is in `form/asked-twice/`. */
export const comparedApart: CheckOf = () => undefined;

/**
 * A pattern that a text must match under a condition. A pattern that always applies is declared as the format of the
 * field.
 */
export const matches = (field: Field, pattern: string, told: MessageOptions): Rule => ({
  is: 'judge',
  place: new Error(),
  field: defined(field),
  wrong: { pattern },
  ...told,
});

/** The place of each declared rule, with which the generator reports rules that are not exported. */
export const placesOfRules = new Map<Rule, Error>();

export function rules(...list: (Rule | Rule[])[]): Rule[] {
  const place = new Error();
  const all = list.flat();
  for (const rule of all) if (!placesOfRules.has(rule)) placesOfRules.set(rule, place);
  return all;
}

/** The fields of an entity that have an input. */
export const inputsOf = (entity: Entity): Field[] =>
  infoOf(entity).fields.filter(({ kind }) => kind !== 'check' && kind !== 'shown');
