/** How a formula computes a field. */
interface Computed {
  formula: string;
  /**
   * Fields and tables that the formula names in quotes but does not depend on, so that they may depend on this field.
   */
  unread?: string[];
  /** Fields that the formula reads although they are computed after this one, since they depend on it. */
  after?: string[];
  /** The last computed value stays in the field when the formula no longer gives one. */
  keepsLastValue?: boolean;
  /** The user can edit this field; the formula only adjusts his answer. */
  answerable?: boolean;
}

/**
 * The rule metadata of a form and year, as stored in its data file: the type, formula and rules of each field. Formulas
 * and conditions name fields as `@{Entity.Field}`.
 */
export type RuleMetadata = Record<string, RuleRecord>;

/** The key under which the return holds the value of a record. */
export const dataKey = (metadata: RuleMetadata, id: string): string =>
  (Object.hasOwn(metadata, id) && metadata[id].key) || id;

const recordsByKey = new WeakMap<RuleMetadata, Map<string, RuleRecord>>();

/**
 * The record of the field with the given data key. If several fields share the key, it is the one whose record has that
 * name.
 */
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

/** The possible answers to a question: yes or no, or the codes of a list. */
export interface Answers {
  kind: 'choice' | 'oneOf' | 'yesNo';
  options?: string;
}

export interface RuleRecord {
  /**
   * The data key of the field, if its record has another name. A column and its total may share a data key: then the
   * name of the column's record includes its table (`Rate_Income@Rate`).
   */
  key?: string;
  /** "string", "date", "boolean", or a number: "integer", "long", "number". */
  type: string;
  /** How many decimals can be entered in a number. */
  decimals?: number;
  /** The field is a column of a table. */
  isArray: boolean;
  /** The possible answers, if the field is a choice. */
  answers?: Answers;
  entityName: string;
  fieldName: string;
  /** For a row field: its tables, from the outermost to its own. */
  parent?: string[];
  /**
   * The field only shows messages. Whether it applies depends on its conditions alone, not on the schedule that its key
   * names.
   */
  isCheck?: boolean;
  /** "sysdate" for today, an expression with placeholders, or a constant; empty if there is no default. */
  defaultValue?: unknown;
  computationInfo?: Computed & {
    /**
     * For a table whose rows are computed: the column by which a new row is matched with a previous one, to keep what
     * the user typed there. An empty text matches rows by position.
     */
    rowsBy?: string;
    /**
     * An empty field is filled only after a change by the user, not when a return is opened; "inFirstRow": and only in
     * the first row.
     */
    onlyAfterChange?: boolean | 'inFirstRow';
    /** A field that is a part of this one: a 0 there is cleared when this value changes. */
    clearsZeroIn?: string;
    /** A 0 that was typed before there was any proposal is overridden by the first one. */
    replacesZero?: boolean;
  };
  validationRules?: ValidationRule[];
}

export interface ValidationRule {
  /** Unique within the field. */
  name: string;
  /** The rule applies only while these conditions hold. */
  conditions: ConditionTree;
  /**
   * Computes the value while the conditions hold. If the field has no other formula, the user can edit it at all other
   * times; it is empty then, unless `keepsLastValue` keeps the last computed value.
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
  /** The message in English, shown if there is no translation. */
  message: string;
  /** A broken rule is only a warning, not an error. */
  warning?: boolean;
  /** The missing entry may still follow on the page, so the error is hidden until the user saves the page. */
  asksForMore?: boolean;
  /** Possible causes of the warning, each with the field or table where it is corrected. */
  causes?: [text: string, key: string][];
}

export type ConditionTree = ConditionNode | ConditionLeaf | ConditionFormula;

export interface ConditionNode {
  condition: 'AND' | 'OR';
  rules: ConditionTree[];
}

/** Holds while the formula gives a value other than false, empty or 0. */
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
