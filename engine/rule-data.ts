/**
 * The rule metadata of a form and year, as its data file holds it: what each key of the return is,
 * computes and must satisfy. Formulas and conditions name fields as `@{Entity.Field}`.
 */
export type RuleMetadata = Record<string, RuleRecord>;

/**
 * The key under which the return holds the value of a record. Two fields may share one, as a column and its total do:
 * then the record of the column is called by its table too (`Rate_Income@Rate`).
 */
export const dataKey = (id: string): string => {
  const end = id.indexOf('@');
  return end === -1 ? id : id.slice(0, end);
};

export interface RuleRecord {
  /** "string", "date", "boolean", or a number: "integer", "long", "number". */
  type: string;
  /** The field stands in the rows of a table. */
  isArray: boolean;
  entityName: string;
  fieldName: string;
  /** For a row field: its tables, from the outermost to its own. */
  parent?: string[];
  /** "sysdate", an expression with placeholders, or the value itself; empty: none. */
  defaultValue?: unknown;
  computationInfo?: {
    formula: string;
    /** The record is a table that follows from others: the formula gives its rows. What was typed into one of them goes with the row that agrees with it in this column. */
    rowsBy?: string;
  };
  validationRules?: ValidationRule[];
}

export interface ValidationRule {
  /** Unique within the field. */
  name: string;
  /** The validations below are judged only while this holds. */
  conditions: ConditionTree;
  computationInfo?: { formula: string };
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
