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
  /** Tables that a formula of this row field finds in its row before it looks in the return. */
  tablesInRow: string[];
  /** An amount in whole rupees, or a count. */
  isWhole: boolean;
  /** The user may answer over what the formula proposes. */
  isProposal: boolean;
  /** It proposes only for what changes while the return is open; or then in the first row alone. */
  whileTyped?: boolean | 'inFirstRow';
  /** The user fills it in, and a formula while its condition holds. */
  inTurns: boolean;
  /** What the formula gave last is what the user begins with. */
  handsOver: boolean;
  /** The field of a part of it: a 0 there is cleared once the value changes. */
  clearsNil?: string;
  /** A 0 that was typed before there was anything to propose gives way to it. */
  overNil?: boolean;
  /** It gives the rows of a table: by which column they are told apart. */
  rowsBy?: string;
  formula?: Callable;
  conditional: { condition: Callable; formula: Callable }[];
}

/** One rule of a field, ready to judge its values while its condition holds. */
export interface JudgeRule {
  holds: Callable;
  validations: { validation: RuleValidation; passes: Check }[];
}

/** The rules of one field. */
export interface FieldJudge {
  /** Where the return or a row holds its value. */
  key: string;
  isNumber: boolean;
  /** The table whose rows hold the field. */
  table?: string;
  /** The ticks of the schedules that the field belongs to; it is filed while all are set. */
  schedules: string[];
  rules: JudgeRule[];
}

/** The rules of a field over data that stay as they are; a row may still put one out of force. */
export interface RulesInForce extends FieldJudge {
  rules: (JudgeRule & { holdsFor?: (row: Row, value: unknown) => boolean })[];
}

/** What the helpers of formulas read; it points at the data that are being computed or judged. */
export interface Scope extends ReturnContext {
  formData: FormData;
  localFormData: FormData;
  returnDefaultValue: boolean;
  /** While a return is judged: the rules of each field that it puts into force. */
  inForce?: Map<string, RulesInForce>;
}

/** The rules of a form and year, compiled and put in order once and shared by every computation. */
export interface RuleSet {
  _fci: RuleMetadata;
  pdmFunctions: PdmFunctions;
  /** Every computed field, behind the fields that it depends on. */
  _sortedFields: string[];
  involvedFields: DependencyMap;
  mandatoryComputationFields: string[];
  uploadLevelFields: DependencyMap;
  triggerValidations: DependencyMap;
  /** Fields that wait for one another and are never computed, with the ones that each waits for. */
  deadlockHeirarchy: DependencyMap;

  scope: Scope;
  /** The objects that formulas name; they read the scope. */
  helpers: Helpers;
  schedules: SchedulesByEntity;
  /** In the order of `_sortedFields`. */
  computations: Computation[];
  /** Per field or table the positions of the computations that read it. */
  dependents: Map<string, number[]>;
  /** What judges each field, prepared when it is first judged. */
  judges: Map<string, FieldJudge>;
  askedWhen: AskedWhen;
}

/** The fields and tables of the return, or of the rows of a table, that are asked for only while an expression holds. */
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
    /** Worked out when it is first asked for: no return needs it to be opened. */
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
    whileTyped: computationInfo?.whileTyped,
    inTurns: conditional.length > 0 && !compFunc,
    handsOver: [metadata[key], ...validationRules].some(({ computationInfo }) => computationInfo?.handsOver),
    clearsNil: computationInfo?.clearsNil,
    overNil: computationInfo?.overNil,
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

/** A table counts as changed when rows come or go: then every column may be another, and new rows need their figures. */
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
