interface Formula {
  formula: string;
  /**
   * Fields and tables that the formula names in quotes without reading their values. They do not count as dependencies,
   * so they may depend on this field.
   */
  unread?: string[];
  /** Fields that the formula reads although they depend on this field, and so are computed after it. */
  after?: string[];
  /** If the formula no longer gives a value, the field keeps the last one. */
  keepsLastValue?: boolean;
  /** The user can edit this field; the formula only adjusts his answer. */
  answerable?: boolean;
}

/** How a field is computed. */
export interface ComputationInfo extends Formula {
  /**
   * For a table whose rows are computed: the column by which a new row is matched with a previous one, to keep what the
   * user typed there. An empty text matches rows by position.
   */
  rowsBy?: string;
  /**
   * If true, an empty field is filled only after a change by the user, not when a return is opened. "inFirstRow" means
   * the same, but only the first row of the table is filled.
   */
  onlyAfterChange?: boolean | 'inFirstRow';
  /**
   * The key of another field that is a part of this one, such as an "of which" amount. When the value of this field
   * changes, a 0 in that part is cleared, since it may no longer be right.
   */
  clearsZeroIn?: string;
  /** If the user typed 0 before anything was proposed, the first proposal replaces the 0. */
  replacesZero?: boolean;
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
 * The record of the field with the given data key. If several records share the key, it is the one that is named like
 * the key.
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
  decimals?: number;
  /** The field is a column of a table. */
  isArray: boolean;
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
  computationInfo?: ComputationInfo;
  validationRules?: ValidationRule[] | null;
}

export interface ValidationRule {
  /** The name of the rule, unique within its field. */
  name: string;
  conditions: ConditionTree;
  /**
   * Computes the value while the conditions hold. Afterwards, a field without another formula can be edited again: it
   * shows the user's earlier answer or, without one, is empty unless `keepsLastValue` is set.
   */
  computationInfo?: Formula;
  validations: RuleValidation[];
}

export interface RuleValidation {
  /** The name of the check, such as "mandatory" or "regExp"; `engine/rules/validate.ts` lists them all. */
  vtype: string;
  value1: string;
  value2: string;
  /** Key of the translated message; unique over the whole form. */
  i18nkey: string;
  /** The message in English, shown if there is no translation. */
  message: string;
  /** Whether a value that breaks the rule gets a warning instead of an error. */
  warning?: boolean;
  /**
   * The error asks for an entry that the user may still make further down on the page, so it is hidden until he saves
   * the page.
   */
  asksForMore?: boolean;
  /**
   * Possible causes of the warning, each with the field or table where it is corrected. A field of a row is always in
   * the row of the warning.
   */
  causes?: [text: string, key: string][];
  /** The keys of amounts that the warning does not name, but that bring it back when they change. */
  compared?: string[];
}

export type ConditionTree = ConditionNode | ConditionLeaf | ConditionFormula;

export interface ConditionNode {
  condition: 'AND' | 'OR';
  rules: ConditionTree[];
}

/** A condition that is a formula. It holds if the result is not false, empty or 0. */
export interface ConditionFormula {
  formula: string;
}

export interface ConditionLeaf {
  field: string;
  operator: string;
  rules?: null;
  value?: unknown;
  type: string;
  inputType?: { type: 'Constant' | 'Field' };
}
