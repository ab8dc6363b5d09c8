import type { FormData, ReturnContext, Row } from '../context';
import { createFormulaHelpers } from '../helpers';
import { dataKey, type RuleMetadata, type RuleValidation } from '../rule-data';
import { prepareFormulasJS, type Helpers, type PdmFunctions } from './compile';
import {
  getLibs,
  getMandatorycomputationFields,
  isProposal,
  involvedFieldsOf,
  readLater,
  sort,
  tablesOf,
  type DependencyMap,
} from './dependencies';
import { schedulesByEntity, type ScheduleEntities, type SchedulesByEntity } from './schedules';
import { uploadDependencies, type UploadMessages } from './upload-level';
import type { Check } from './validate';
import { callableOf, type Callable } from './values';

/** How one field is computed: by its own formula, then by those of its rules whose conditions hold. */
export interface Computation {
  key: string;
  tables: string[];
  /**
   * Nested tables that formulas of this field read from the field's own row, if they are there, and else from the
   * return.
   */
  tablesInRow: string[];
  /** An amount in whole rupees, or a count. */
  isWhole: boolean;
  /** The user may override the proposed value. */
  isProposal: boolean;
  /** The formula fills an empty field only after a change by the user; "inFirstRow": and only in the first row. */
  onlyAfterChange?: boolean | 'inFirstRow';
  /** A formula fills in the field while a condition holds, the user at all other times. */
  inTurns: boolean;
  /** The last computed value stays in the field when the formula no longer applies. */
  keepsLastValue: boolean;
  /** A field that is a part of this one: a 0 there is cleared when this value changes. */
  clearsZeroIn?: string;
  /** A 0 that was typed before there was any proposal is overridden by the first one. */
  replacesZero?: boolean;
  /** For a computed table: the column by which new rows are matched with previous ones. */
  rowsBy?: string;
  formula?: Callable;
  conditional: { condition: Callable; formula: Callable }[];
}

/** A compiled rule of a field: its condition and its checks. */
export interface JudgeRule {
  holds: Callable;
  validations: { validation: RuleValidation; passes: Check }[];
}

/** The rules of one field. */
export interface FieldJudge {
  /** The key of the value in the return or in a row. */
  key: string;
  isNumber: boolean;
  /** The table whose rows hold the field. */
  table?: string;
  /** The ticks of the schedules that the field belongs to; it is filed while all are set. */
  schedules: string[];
  rules: JudgeRule[];
}

/** The rules of a field that apply in a return. A rule with `holdsFor` applies only to some rows. */
export interface RulesInForce extends FieldJudge {
  rules: (JudgeRule & { holdsFor?: (row: Row, value: unknown) => boolean })[];
}

/** The data that helpers of formulas read: those that are being computed or validated. */
export interface Scope extends ReturnContext {
  formData: FormData;
  localFormData: FormData;
  returnDefaultValue: boolean;
  /** A cache of the rules that apply to each field; only set while a return is validated. */
  inForce?: Map<string, RulesInForce>;
}

/** The rules of a form and year, compiled and put in order once and shared by every computation. */
export interface RuleSet {
  _fci: RuleMetadata;
  pdmFunctions: PdmFunctions;
  /** All computed fields, each after those that it depends on. */
  _sortedFields: string[];
  involvedFields: DependencyMap;
  mandatoryComputationFields: string[];
  uploadLevelFields: DependencyMap;
  triggerValidations: DependencyMap;
  /** Fields with circular dependencies, which are never computed, and the fields that each of them waits for. */
  deadlockHeirarchy: DependencyMap;

  scope: Scope;
  /** The objects that formulas can use; they read their data from `scope`. */
  helpers: Helpers;
  schedules: SchedulesByEntity;
  /** In the order of `_sortedFields`. */
  computations: Computation[];
  /** For each field or table, the positions of the computations that read it. */
  dependents: Map<string, number[]>;
  /** The compiled rules of each field, prepared when the field is first validated. */
  judges: Map<string, FieldJudge>;
  askedWhen: AskedWhen;
}

/**
 * Fields and tables of the return, or of the rows of a table, whose questions are asked only while an expression holds.
 */
export type AskedWhen = [expression: string, keys: string[], table?: string][];

interface Options {
  schedules?: ScheduleEntities;
  messages?: UploadMessages;
  askedWhen?: AskedWhen;
  now?: () => Date;
}

export function createRuleSet(
  metadata: RuleMetadata,
  { schedules = {}, messages = {}, askedWhen = [], now = () => new Date() }: Options = {},
): RuleSet {
  const form = { _fci: metadata, schedules: schedulesByEntity(schedules) };
  const scope: Scope = {
    form,
    formData: {},
    localFormData: {},
    returnDefaultValue: false,
    tableCache: undefined,
    inForce: undefined,
    now,
  };
  const helpers = createFormulaHelpers(scope);
  const pdmFunctions = prepareFormulasJS(metadata, helpers);

  const innerTables = new Map<string, Set<string>>();
  for (const record of Object.values(metadata)) {
    const [outermost, ...inner] = tablesOf(record);
    if (inner.length === 0) continue;
    const known = innerTables.get(outermost) ?? new Set();
    innerTables.set(outermost, known);
    inner.forEach((table) => known.add(table));
  }
  const involvedFields = involvedFieldsOf(metadata);
  const waiting = getLibs(Object.keys(involvedFields), involvedFields);
  const { sorted, inDeadlock } = sort(waiting);
  const _sortedFields = sorted.filter((key) => Object.hasOwn(involvedFields, key));
  let uploadLevelFields: DependencyMap | undefined;

  return {
    ...form,
    pdmFunctions,
    _sortedFields,
    involvedFields,
    mandatoryComputationFields: getMandatorycomputationFields(metadata),
    /** Computed on first use, since opening a return does not need it. */
    get uploadLevelFields() {
      return (uploadLevelFields ??= uploadDependencies(metadata, messages, involvedFields, form.schedules));
    },
    triggerValidations: {},
    deadlockHeirarchy: Object.fromEntries(inDeadlock.map((key) => [key, waiting[key]])),
    scope,
    helpers,
    computations: _sortedFields.map((key) => computationOf(key, metadata, pdmFunctions, innerTables)),
    dependents: dependentsOf(_sortedFields, involvedFields, metadata),
    judges: new Map(),
    askedWhen,
  };
}

function computationOf(
  key: string,
  metadata: RuleMetadata,
  pdmFunctions: PdmFunctions,
  innerTables: Map<string, Set<string>>,
): Computation {
  const chain = tablesOf(metadata[key]);
  const { compFunc, conditions = {} } = pdmFunctions[key];
  const owner = { key, tables: chain, isJudged: false };
  const { type, computationInfo, validationRules = [] } = metadata[key];
  const conditional = Object.values(conditions).flatMap(({ compFunc, condFunc }) =>
    compFunc
      ? {
          condition: callableOf(condFunc, { ...owner, isJudged: true }, metadata),
          formula: callableOf(compFunc, owner, metadata),
        }
      : [],
  );
  return {
    key: dataKey(metadata, key),
    tables: chain,
    tablesInRow: [...(innerTables.get(chain[0]) ?? [])],
    isWhole: ['integer', 'long'].includes(type),
    isProposal: isProposal(computationInfo?.formula),
    onlyAfterChange: computationInfo?.onlyAfterChange,
    inTurns: conditional.length > 0 && !compFunc,
    keepsLastValue: [metadata[key], ...validationRules].some(
      ({ computationInfo }) => computationInfo?.keepsLastValue,
    ),
    clearsZeroIn: computationInfo?.clearsZeroIn,
    replacesZero: computationInfo?.replacesZero,
    rowsBy: computationInfo?.rowsBy,
    formula: compFunc && callableOf(compFunc, owner, metadata),
    conditional,
  };
}

const listAt = <T>(map: Map<string, T[]>, key: string): T[] => {
  const list = map.get(key) ?? [];
  map.set(key, list);
  return list;
};

/**
 * The computations that depend on each key. Those that read a column also depend on its table, which counts as changed
 * when rows are added or removed.
 */
function dependentsOf(ordered: string[], involvedFields: DependencyMap, metadata: RuleMetadata) {
  const tablesOfKey = (key: string) => (metadata[key] ? tablesOf(metadata[key]) : []);
  const dependents = new Map<string, number[]>();
  ordered.forEach((key, position) => {
    const named = [...involvedFields[key], ...readLater(metadata[key])];
    const tables = [key, ...named].flatMap(tablesOfKey);
    for (const read of new Set([...named, ...tables]))
      listAt(dependents, dataKey(metadata, read)).push(position);
  });
  return dependents;
}
