import type { Condition } from './conditions';
import type { Field, Text } from './fields';
import type { Formula } from './formulas';

export interface ComputeRule {
  is: 'compute';
  field: Field;
  formula: Formula;
  /** Only while this holds; else the value stays as it is. */
  when?: Condition;
  /** The user may type another value over the proposed one. */
  proposes?: boolean;
  /** The user may answer too: the page's script then changes what the formula reads. */
  answerable?: boolean;
}

export interface JudgeRule {
  is: 'judge';
  field: Field;
  /** Judged only while this holds. */
  when?: Condition;
  /** What makes the value wrong: missing, not of this pattern, or (for any field) this condition or formula. */
  wrong: 'missing' | { pattern: string } | { brokenWhen: Condition | Formula };
  says: Text;
  /** How to mend it, for the error list. */
  mend?: Text;
  warns?: boolean;
}

export type Rule = ComputeRule | JudgeRule;

interface Told {
  says: Text;
  mend?: Text;
  when?: Condition;
}

export const compute = (
  field: Field,
  formula: Formula,
  options: Pick<ComputeRule, 'when' | 'proposes' | 'answerable'> = {},
): Rule => ({ is: 'compute', field, formula, ...options });

const missing = ({ kind, label: [english, hindi] }: Field): Text => {
  if (kind === 'yesNo' || kind === 'oneOf')
    return ['Please answer this question.', 'कृपया इस प्रश्न का उत्तर दें।'];
  if (kind === 'choice') return [`${english}: please choose one.`, `${hindi}: कृपया एक विकल्प चुनें।`];
  return [`${english} is missing.`, `कृपया ${hindi} भरें।`];
};

export const required = (field: Field, options: Partial<Told> = {}): Rule => ({
  is: 'judge',
  field,
  wrong: 'missing',
  says: missing(field),
  ...options,
});

/** A rule that may compare any fields; its message stands with the field that it is given to. */
export const check = (
  field: Field,
  { brokenWhen, ...told }: Told & { brokenWhen: Condition | Formula },
): Rule => ({ is: 'judge', field, wrong: { brokenWhen }, ...told });

/** The same, but it does not hold the user back. */
export const warn = (field: Field, options: Told & { brokenWhen: Condition | Formula }): Rule =>
  ({ ...check(field, options), warns: true }) as Rule;

/** A text that must fit a pattern under a condition; what always holds stands with the field as its format. */
export const matches = (field: Field, pattern: string, told: Told): Rule => ({
  is: 'judge',
  field,
  wrong: { pattern },
  ...told,
});

export const rules = (...list: (Rule | Rule[])[]): Rule[] => list.flat();
