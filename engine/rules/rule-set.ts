import type { FormData, ReturnContext, Row } from '../context';
import { createFormulaHelpers } from '../helpers';
import { dataKey, type ComputationInfo, type RuleMetadata, type RuleValidation } from '../rule-data';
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

/**
 * How a field is computed: first by its own formula, then by the formulas of those of its rules whose conditions hold.
 */
export interface Computation extends Omit<ComputationInfo, 'formula'> {
  key: string;
  tables: string[];
  /**
   * Nested tables that the formulas of this field read. If the row of the field contains such a table, it is read
   * there, and otherwise in the return.
   */
  tablesInRow: string[];
  /** Whether the value is a whole number: an amount in whole rupees, or a count. */
  isWhole: boolean;
  /** Whether the formula only proposes a value, which the user may override. */
  isProposal: boolean;
  /** Two fields propose each other's value, and this one is computed first. */
  isFirstOfPair: boolean;
  /** Whether the field is filled in by a formula while a condition holds, and by the user at all other times. */
  inTurns: boolean;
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
  /** The table of a column; missing for a field outside tables. */
  table?: string;
  /** The ticks of the schedules that the field belongs to. The field is filed only if all of them are ticked. */
  schedules: string[];
  rules: JudgeRule[];
}

/** The rules of a field that apply in a return. A rule with `holdsFor` applies only to some rows. */
export interface RulesInForce extends FieldJudge {
  rules: (JudgeRule & { holdsFor?: (row: Row, value: unknown) => boolean })[];
}

/**
 * The data that formulas and their helpers read at present: those of the return that is being computed or validated.
 */
export interface Scope extends ReturnContext {
  formData: FormData;
  localFormData: FormData;
  returnDefaultValue: boolean;
  /** A cache of the rules that apply to each field; only set while a return is validated. */
  inForce?: Map<string, RulesInForce>;
}

/** The rules of a form and year. They are compiled and sorted once, and then used for every computation. */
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
  /** How each computed field is computed, in the order of `_sortedFields`. */
  computations: Computation[];
  /** For each field or table, the computations that read it, by their positions in `computations`. */
  dependents: Map<string, number[]>;
  /** The compiled rules of each field, prepared when the field is first validated. */
  judges: Map<string, FieldJudge>;
  askedWhen: AskedWhen;
}

/**
 * Questions that are asked only while an expression is true. `keys` are their fields and tables. If `table` is given,
 * they are columns of that table, and the expression is evaluated for each row.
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
  const { type, computationInfo, validationRules } = metadata[key];
  const conditional = Object.values(conditions).flatMap(({ compFunc, condFunc }) =>
    compFunc
      ? {
          condition: callableOf(condFunc, { ...owner, isJudged: true }, metadata),
          formula: callableOf(compFunc, owner, metadata),
        }
      : [],
  );
  return {
    ...computationInfo,
    key: dataKey(metadata, key),
    tables: chain,
    tablesInRow: [...(innerTables.get(chain[0]) ?? [])],
    isWhole: ['integer', 'long'].includes(type),
    isProposal: isProposal(computationInfo?.formula),
    isFirstOfPair: readLater(metadata[key]).some((other) =>
      isProposal(metadata[other].computationInfo?.formula),
    ),
    inTurns: conditional.length > 0 && !compFunc,
    keepsLastValue: [metadata[key], ...(validationRules ?? [])].some(
      ({ computationInfo }) => computationInfo?.keepsLastValue,
    ),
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
