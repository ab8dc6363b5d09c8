// The options of a rule are described once, in the rule data.
// eslint-disable-next-line no-restricted-imports
import type { ComputationInfo } from '../../engine/rule-data';
import { all, isFilled, not, type Condition, type Test } from './conditions';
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

/** The options that stand in the rule data as they are. */
type DataOptions = 'keepsLastValue' | 'onlyAfterChange' | 'answerable' | 'replacesZero';

export interface ComputeRule extends Pick<ComputationInfo, DataOptions> {
  is: 'compute';
  field: Field;
  place: Error;
  /** The rule was derived from a line of a statement or a grid, whose amount is the sum of its parts. */
  isSum?: true;
  /** The formula of the value; for a tick it may also be a condition. */
  formula: Test;
  /** While false, the field is empty. */
  when?: Test;
  /** The value is computed only while this is true; otherwise the user enters it. */
  typedUnless?: Test;
  /** The computed value is only a default: it is kept up to date until the user overrides it. */
  proposes?: boolean;
  /** For the tick of a schedule: while this is true, entries in the schedule tick it by default. */
  keptWhile?: Test;
  /** As in the rule data, but with the fields instead of their keys. */
  after?: Field[];
  /** As in the rule data, but the field itself. Formulas that read it must read the computed field as well. */
  clearsZeroIn?: Field;
}

/** A rule that computes the rows of a table from other schedules. */
export interface RowsRule {
  is: 'computeRows';
  table: Entity;
  place: Error;
  formula: Formula;
  /**
   * The column that identifies a row. When the rows are computed again, what the user has entered in a row is kept in
   * the new row with the same value in this column.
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
  /** Amounts that a warning does not name, but that bring it back, too, once they change after it was confirmed. */
  compared?: Field[];
  /**
   * The message asks for an entry that may still follow further down the page, so it is shown only when the user moves
   * on.
   */
  asksForMore?: boolean;
  /**
   * The fields that a check concerns: they are marked as invalid, and the error list links to the first. If that is on
   * another page, the message of the check links to it, too.
   */
  at?: Field[];
  /** Other fields with the same information; the error list links to them as well. */
  elsewhere?: Field[];
  /**
   * For a check line: the rule asks the user to add the schedule to which the line belongs, so it also applies while
   * that schedule is not part of the return.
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
type WarningOptions = MessageOptions & Pick<JudgeRule, 'causes' | 'compared'>;

export const compute = (
  field: Field,
  formula: Test,
  options: Omit<ComputeRule, 'is' | 'field' | 'place' | 'isSum' | 'formula'> = {},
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

/** Says how to fill in a missing answer, where the label of the field does not make that clear. */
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

/** The fields whose values a message names. */
const namedIn = (says: Text) => [
  ...new Set(Array.from(textKey(says).matchAll(/\{(\w+)\}/g), ([, key]) => fieldCalled(key))),
];

/**
 * A warning while a condition over any fields is true. Unlike an error, it does not keep the user from saving or
 * submitting. If it names an amount of its own row, it is shown only once that amount is filled in.
 */
export const warn = (field: Field, options: WarningOptions & { brokenWhen: Test }): JudgeRule => {
  const ownAmounts = namedIn(options.says).filter(
    ({ kind, tables }) => kind === 'amount' && tables.length > 0 && tables.at(-1) === field.tables.at(-1),
  );
  const brokenWhen =
    ownAmounts.length > 0 ? all(...ownAmounts.map(isFilled), options.brokenWhen) : options.brokenWhen;
  return { ...check(field, { ...options, brokenWhen }), warns: true };
};

/**
 * Whether the user has confirmed his entry in spite of this warning, so that other rules can take that into account.
 */
export const isSaidRight = ({ field, says, compared = [] }: JudgeRule): Formula => {
  const named = [...new Set([...namedIn(says), ...compared])].map(({ ref }) => `@{${ref}}`);
  return formula`isSaidRight(${saidRight}, ${field.id}, ${textKey(says)}, ${field}, ${{ formula: `[${named}]` }})`;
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
 * warn(Business.Profit, …)). The messages of these rules link to all the places.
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

/**
 * Gives a check line an error with this condition: fails(greater(Donations.Anonymous, Donations.Total), ['…', '…']).
 */
export const fails =
  (brokenWhen: Test, says: Text, more: Omit<MessageOptions, 'says'> = {}): CheckOf =>
  (line) =>
    check(line, { brokenWhen, says, ...more });

export const warns =
  (brokenWhen: Test, says: Text, more: Omit<WarningOptions, 'says'> = {}): CheckOf =>
  (line) =>
    warn(line, { brokenWhen, says, ...more });

/**
 * Declares a check line of the official form without a rule, because its figures are computed or checked elsewhere. The
 * line is kept for scripts, which look for its control on the page and its record in the rule data.
 */
export const silent: CheckOf = () => undefined;

/** Declares a check line whose rule is written in `form/asked-twice/`. */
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

/**
 * The place in form/ where each rule was declared. The generator uses it to report rules that were declared but not
 * exported.
 */
export const placesOfRules = new Map<Rule, Error>();

export function rules(...list: (Rule | Rule[])[]): Rule[] {
  const place = new Error();
  const all = list.flat();
  for (const rule of all) if (!placesOfRules.has(rule)) placesOfRules.set(rule, place);
  return all;
}

export const inputsOf = (entity: Entity): Field[] =>
  infoOf(entity).fields.filter(({ kind }) => kind !== 'check' && kind !== 'shown');
