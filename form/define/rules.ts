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
  /** No rule was written: a line of a statement or a grid is the sum of its parts. */
  isSum?: true;
  /** A test for a tick, else what gives the value. */
  formula: Test;
  /** While this does not hold, the line is empty. */
  when?: Test;
  /** While this does not hold, the user answers. */
  typedUnless?: Test;
  /** Once the field is his, or nothing more is proposed, the user begins with what the formula gave last. */
  handsOver?: boolean;
  /** The user may answer otherwise: the value is a proposal, and follows what it is made of until he does. */
  proposes?: boolean;
  /**
   * It proposes only once something is typed or added: what a stored return or a file leaves empty stays so. Or then in the
   * first row of its table alone, where the others are of other places or persons.
   */
  whileTyped?: boolean | 'inFirstRow';
  /** For the tick of a schedule: while this holds, it is also proposed for what was entered in the schedule. */
  keptWhile?: Test;
  /** The user may answer too: the page's script then changes what the formula reads. */
  answerable?: boolean;
  /** Fields that the formula reads as they stand: theirs are worked out after it. It follows what is typed there. */
  after?: Field[];
  /** The field of a part of it: a 0 there is cleared once the value changes. A formula that reads the part has to read this, too. */
  clearsNil?: Field;
  /** A 0 that was typed before there was anything to propose gives way to it. */
  overNil?: boolean;
}

/** A table whose rows follow from other schedules. */
export interface RowsRule {
  is: 'computeRows';
  table: Entity;
  place: Error;
  formula: Formula;
  /** A computed row keeps what was typed into the earlier one that agrees with it here. */
  by?: Field;
}

/** A drop-down that offers only the options with which a test holds. */
export interface OfferRule {
  is: 'offer';
  field: Field;
  when: Test;
}

export interface JudgeRule {
  is: 'judge';
  place: Error;
  field: Field;
  /** Judged only while this holds. */
  when?: Test;
  /** What makes the value wrong: missing, not of this pattern, or (for any field) this condition or formula. */
  wrong: 'missing' | { pattern: string } | { brokenWhen: Test };
  says: Text;
  /** How to mend it, for the error list. */
  mend?: Text;
  warns?: boolean;
  /** What it can be, each with the field where that is mended: the message leads there. */
  mayBe?: [says: Text, at: Field][];
  /** What it asks for may still follow on the page: it speaks once the user goes on. */
  asksForMore?: boolean;
  /**
   * The fields that a check concerns: they are marked, and the error list leads to the first. One of another page is where
   * the check is mended: its message leads there.
   */
  at?: Field[];
  /** Where else the form asks for what this compares: the error list leads there, too. */
  elsewhere?: Field[];
  /** For a check line: it calls for the schedule that shows it, and so speaks while the return lacks that, too. */
  callsForSchedule?: boolean;
}

export type Rule = ComputeRule | RowsRule | OfferRule | JudgeRule;

/** The test is made with each option as if it were chosen: offer(Claim.Line, greater(amountOf(Claim.Line), 0)). */
export const offer = (field: Field, when: Test): Rule => ({
  is: 'offer',
  field: defined(field),
  when: defined(when),
});

type MessageOptions = Pick<
  JudgeRule,
  'says' | 'mend' | 'when' | 'at' | 'elsewhere' | 'asksForMore' | 'callsForSchedule'
>;
/** What a warning tells beside that. */
type WarningOptions = MessageOptions & Pick<JudgeRule, 'mayBe'>;

export const compute = (
  field: Field,
  formula: Test,
  options: Pick<
    ComputeRule,
    | 'when'
    | 'typedUnless'
    | 'handsOver'
    | 'proposes'
    | 'whileTyped'
    | 'keptWhile'
    | 'answerable'
    | 'after'
    | 'clearsNil'
    | 'overNil'
  > = {},
): Rule => ({
  is: 'compute',
  field: defined(field),
  formula: defined(formula),
  place: new Error(),
  ...options,
});

/** The formula gives the rows, with their values by key. */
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

/** How a missing answer is to be filled in, where its label does not say all. */
const HOW_TO_FILL: Partial<Record<Field['kind'], Text>> = {
  amount: ['In whole rupees.', 'पूरे रुपयों में।'],
  rate: ['In per cent, as in 7.5.', 'प्रतिशत में, जैसे 7.5।'],
  date: ['As day/month/year, such as 31/03/2024.', 'दिन/माह/वर्ष के रूप में, जैसे 31/03/2024।'],
};

/** An amount may have paise where it is declared with decimals. */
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

/** All of these must be filled in. */
export const requiredAll = (fields: Field[], when?: Condition): Rule[] =>
  fields.map((field) => required(field, { when }));

/** A rule that may compare any fields; its message stands with the field that it is given to. */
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

/** A rule that may compare any fields, and warns: it does not hold the user back. */
export const warn = (field: Field, options: WarningOptions & { brokenWhen: Test }): JudgeRule => ({
  ...check(field, options),
  warns: true,
});

/** Whether the user has called a warning right as it stands. Another one may wait for that. */
export const isSaidRight = ({ field, says }: JudgeRule): Formula => {
  const named = Array.from(textKey(says).matchAll(/\{(\w+)\}/g), ([, key]) => `@{${fieldCalled(key).ref}}`);
  return formula`isSaidRight(${saidRight}, ${field.id}, ${textKey(says)}, ${field}, ${{ formula: `[${[...new Set(named)]}]` }})`;
};
const saidRight: Formula = { formula: '@{saidRight}' };

/** Whether a warning speaks, and the user has not called it right. */
export const isOpen = (warning: JudgeRule): Test => {
  const { when, wrong } = warning;
  if (typeof wrong !== 'object' || !('brokenWhen' in wrong))
    return refuse('only what `warn` makes can be open');
  return all(...(when ? [when] : []), wrong.brokenWhen, not(isSaidRight(warning)));
};

/**
 * What the form asks for at several places: fact([Business.Profit, Income.OfBusiness], warn(Business.Profit, …)). What is told
 * at one of them leads to the others, too.
 */
export const fact = (places: Field[], ...rules: (Rule | Rule[])[]): Rule[] =>
  rules.flat().map((rule) =>
    rule.is === 'judge'
      ? // The same object: one that others read is exported by itself, too, and would speak twice.
        Object.assign(rule, {
          elsewhere: places.filter((place) => ![rule.field, ...(rule.at ?? [])].includes(place)),
        })
      : rule,
  );

/** The test of a check line: fails(greater(Donations.Anonymous, Donations.Total), ['…', '…']). */
export const fails =
  (brokenWhen: Test, says: Text, more: Omit<MessageOptions, 'says'> = {}): CheckOf =>
  (line) =>
    check(line, { brokenWhen, says, ...more });

export const warns =
  (brokenWhen: Test, says: Text, more: Omit<WarningOptions, 'says'> = {}): CheckOf =>
  (line) =>
    warn(line, { brokenWhen, says, ...more });

/**
 * A line of the form that has nothing to test here: what it would compare is computed, or told elsewhere. Only scripts need it:
 * they find its control on the page, and its record among the rules, by its name.
 */
export const silent: CheckOf = () => undefined;

/** A line whose test stands in `form/asked-twice/`, beside the other places that it compares. */
export const comparedApart: CheckOf = () => undefined;

/** A text that must fit a pattern under a condition; what always holds stands with the field as its format. */
export const matches = (field: Field, pattern: string, told: MessageOptions): Rule => ({
  is: 'judge',
  place: new Error(),
  field: defined(field),
  wrong: { pattern },
  ...told,
});

/** All rules with the places of their lists, for the generator: it finds those that nobody exports. */
export const placesOfRules = new Map<Rule, Error>();

export function rules(...list: (Rule | Rule[])[]): Rule[] {
  const place = new Error();
  const all = list.flat();
  for (const rule of all) if (!placesOfRules.has(rule)) placesOfRules.set(rule, place);
  return all;
}

/** Every field that has something to fill in. */
export const inputsOf = (entity: Entity): Field[] =>
  infoOf(entity).fields.filter(({ kind }) => kind !== 'check' && kind !== 'shown');
