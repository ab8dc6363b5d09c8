/** What gives a field its value. */
interface Computed {
  formula: string;
  /** Fields and tables that the formula names in quotes and does not wait for: they may wait for its field. */
  unread?: string[];
  /** Fields that it reads as they stand, because they wait for its own. */
  after?: string[];
  /** What it gave last stays with the user, once it gives or proposes nothing more. */
  handsOver?: boolean;
  /** The user answers; the formula only takes care of what he has answered. */
  answerable?: boolean;
}

/**
 * The rule metadata of a form and year, as its data file holds it: what each key of the return is,
 * computes and must satisfy. Formulas and conditions name fields as `@{Entity.Field}`.
 */
export type RuleMetadata = Record<string, RuleRecord>;

/** The key under which the return holds the value of a record. */
export const dataKey = (metadata: RuleMetadata, id: string): string =>
  (Object.hasOwn(metadata, id) && metadata[id].key) || id;

const recordsByKey = new WeakMap<RuleMetadata, Map<string, RuleRecord>>();

/** What is known of the field that the return holds under a key; of several that share it, of the one named so. */
export function recordOf(metadata: RuleMetadata, key: string): RuleRecord | undefined {
  let known = recordsByKey.get(metadata);
  if (!known) {
    const records = Object.entries(metadata);
    const others = records.flatMap(([, record]): typeof records =>
      record.key ? [[record.key, record]] : [],
    );
    known = new Map([...others, ...records.filter(([, record]) => !record.key)]);
    recordsByKey.set(metadata, known);
  }
  return known.get(key);
}

/** What can be answered to a question: yes or no, or the codes of a list. */
export interface Answers {
  kind: 'choice' | 'oneOf' | 'yesNo';
  options?: string;
}

export interface RuleRecord {
  /**
   * The key of its value, where the record is kept under another name. Two fields may share one, as a column and its
   * total do: then the record of the column is called by its table too (`Rate_Income@Rate`).
   */
  key?: string;
  /** "string", "date", "boolean", or a number: "integer", "long", "number". */
  type: string;
  /** How many a number takes that need not be whole. */
  decimals?: number;
  /** The field stands in the rows of a table. */
  isArray: boolean;
  /** The answers of which it holds one. */
  answers?: Answers;
  entityName: string;
  fieldName: string;
  /** For a row field: its tables, from the outermost to its own. */
  parent?: string[];
  /** A line for a message alone. Its conditions tell when it is in the return, whatever schedule its key names. */
  isCheck?: boolean;
  /** "sysdate", an expression with placeholders, or the value itself; empty: none. */
  defaultValue?: unknown;
  computationInfo?: Computed & {
    /** The record is a table that follows from others: the formula gives its rows. What was typed into one of them goes with the row that agrees with it in this column. */
    rowsBy?: string;
    /** What is empty as a return is opened stays so until there is something new to propose; or it does in all rows but the first, too. */
    whileTyped?: boolean | 'inFirstRow';
    /** The field of a part of it: a 0 there is cleared once the value changes. */
    clearsNil?: string;
    /** A 0 that was typed before there was anything to propose gives way to it. */
    overNil?: boolean;
  };
  validationRules?: ValidationRule[];
}

export interface ValidationRule {
  /** Unique within the field. */
  name: string;
  /** The validations below are judged only while this holds. */
  conditions: ConditionTree;
  /**
   * Gives the value while the conditions hold. A field that has no other formula is the user's at all other times, and he
   * begins with an empty one unless the formula hands its last value over.
   */
  computationInfo?: Computed;
  validations: RuleValidation[];
}

export interface RuleValidation {
  /** "mandatory", "regExp", or a named check of the table `validations`. */
  vtype: string;
  value1: string;
  value2: string;
  /** Key of the translated message; unique over the whole form. */
  i18nkey: string;
  /** The message in English, for want of a translation. */
  message: string;
  /** The rule warns; it does not hold the user back. */
  warning?: boolean;
  /** What it asks for may still follow on the page. */
  asksForMore?: boolean;
  /** What it can be, each with the field or table where that is mended. */
  mayBe?: [text: string, key: string][];
}

export type ConditionTree = ConditionNode | ConditionLeaf | ConditionFormula;

export interface ConditionNode {
  condition: 'AND' | 'OR';
  rules: ConditionTree[];
}

/** Holds while its formula gives something other than no, nothing or 0. */
export interface ConditionFormula {
  formula: string;
}

export interface ConditionLeaf {
  field: string;
  operator: string;
  value?: unknown;
  type: string;
  inputType?: { type: 'Constant' | 'Field' };
}
