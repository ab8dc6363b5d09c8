import type { FormData, Row } from '../context';
import { getAllNestedArrays, searchAndGetFormData } from '../form-data';
import { guarded } from '../members';
import { dataKey, type ConditionTree, type RuleMetadata, type RuleRecord } from '../rule-data';
import { keyOf, type PdmFunctions } from '../rules/compile';
import { computeFields } from '../rules/computing';
import { getOperator123, isNumericType, parseValue123, prepareCondExp } from '../rules/condition-text';
import * as dependencies from '../rules/dependencies';
import type { DependencyMap } from '../rules/dependencies';
import type { RuleSet } from '../rules/rule-set';
import { compiledRules, editionOf, rulesOf, ruleState, type RuleState } from '../rules/state';
import { setUploadDependencies } from '../rules/upload-level';

type Log = Record<string, { calculations?: unknown[]; [entry: string]: unknown }>;

/** The types of log entries. Scripts pass these numbers to `log`. */
const COMPUTATION = 1;
const VALIDATION = 2;

/** Computes the fields of one form-data object, and logs the computation. */
export class Computations {
  returnNull = false;
  skip = false;
  itr?: string;
  pdmFields: string[] = [];
  rudLog: Log = {};
  vLog: Log = {};
  schemaVLog: Record<string, unknown>[] = [];
  fieldsInDeadlock: string[] = [];
  /** Whether formulas may propose a value for an empty field. */
  returnDefaultValue = false;

  /**
   * `dl` turns logging off. With `isVF`, a condition that is checked outside a table but names one of its columns gets
   * all rows of the table.
   */
  constructor(
    public fd: FormData,
    public dl = false,
    public isVF = false,
    readonly state: RuleState = ruleState,
  ) {}

  readonly parseValue = parseValue123;
  readonly getOperator = getOperator123;
  readonly getEnvolvedField = guarded([], dependencies.getEnvolvedField);
  readonly getFieldsInPlaceHolder = guarded([], dependencies.getFieldsInPlaceHolder);
  readonly getInvolvedFields = dependencies.getInvolvedFields;
  readonly getMandatorycomputationFields = guarded([], dependencies.getMandatorycomputationFields);
  readonly setUploadDependencies = guarded(undefined, setUploadDependencies);

  /** The key under which the rules of a form are stored; it consists of the form and the year of the data. */
  getItrYear = (form: string, { ITR_Form_Ass_Year }: FormData = this.fd): string =>
    editionOf({ itrType: form, ITR_Form_Ass_Year });

  /** The compiled rules for a form and the year of the data; undefined until their data files are loaded. */
  setUpdatedData(form: string): RuleSet | undefined {
    this.itr = this.getItrYear(form);
    return compiledRules(this.itr, this.state);
  }

  /** The rules for the form and year of a return; without a year, that of the engine's own data is used. */
  protected rulesOf({ itrType, ITR_Form_Ass_Year = this.fd.ITR_Form_Ass_Year }: FormData): RuleSet {
    const edition = { itrType, ITR_Form_Ass_Year };
    this.itr = editionOf(edition);
    return rulesOf(edition, this.state);
  }

  protected get rules(): RuleSet | undefined {
    return this.itr === undefined ? undefined : this.state._vfGlobalData[this.itr];
  }

  get fci(): RuleMetadata {
    return this.rules?._fci ?? {};
  }

  get pdmFunctions(): PdmFunctions {
    return this.rules?.pdmFunctions ?? {};
  }

  log(type: number, field: string, entry: string, value: unknown, list?: unknown[]): void {
    const log = { [COMPUTATION]: this.rudLog, [VALIDATION]: this.vLog }[type];
    if (!log) return;
    const own = (log[field] ??= type === COMPUTATION ? { calculations: [] } : {});
    if (entry !== 'calculations') own[entry] = value;
    else (list ?? (own.calculations ??= [])).push(value);
  }

  getReport() {
    const schemaVLog = this.schemaVLog.map((error) => ({
      ...error,
      parentSchema: undefined,
      schema: undefined,
    }));
    const deadLockHirachi = this.rules?.deadlockHeirarchy ?? {};
    return { rudLog: this.rudLog, vLog: this.vLog, deadLockHirachi, schemaVLog };
  }

  private offer(fileName: string, content: unknown) {
    const text = encodeURIComponent(JSON.stringify(content, null, 4));
    this.state.download(fileName, `data:text/plain;charset=utf-8,${text}`);
  }

  downloadLog(): void {
    if (this.dl) return console.log('Logs are disabled');
    const { rudLog, vLog, schemaVLog } = this.getReport();
    this.offer('Computations_log.json', { pdmFields: this.pdmFields, rudLog, vLog, schemaVLog });
  }

  downloadDeadlockFields(): void {
    this.offer('Deadlock_Fields.json', this.getReport().deadLockHirachi);
  }

  getFormData(reference: string, key: string, rowIndex?: number, forCondition = false): unknown {
    const value = this.fd?.[key];
    if (!this.fd || (value !== null && value !== undefined)) return value ?? null;
    const [entity, field, ...more] = reference.split('.');
    if (forCondition) {
      const bare = field !== undefined && more.length === 0 ? this.fd[field] : undefined;
      const record = this.fci[key];
      if (bare !== null && bare !== undefined) return bare;
      if (this.isVF && record?.isArray) {
        const rows = getAllNestedArrays(dependencies.tablesOf(record), this.fd);
        return rows.length > 0 ? rows : isNumericType(record.type) ? 0 : null;
      }
    }
    const table = this.fd[entity];
    if (!Array.isArray(table) || rowIndex === undefined) return table || null;
    if (table[rowIndex]) return table[rowIndex][key];
    if (!this.skip) console.error(`${entity} has no row ${rowIndex}.`);
    return null;
  }

  searchAndGetFormData = (key: string, record?: RuleRecord): unknown =>
    searchAndGetFormData(key, record, this.fd);

  /** Converts a condition tree to an expression with the current values in place of the fields. */
  replaceExpWithDynamicValue(
    fieldKey: string,
    tree: ConditionTree,
    row?: Row,
    calculations?: unknown[],
    logType = VALIDATION,
  ): string {
    const writeValue = (reference: string, type: string) => {
      const key = keyOf(reference);
      const value = row && key in row ? row[key] : this.getFormData(reference, key, undefined, true);
      if (!this.dl) this.log(logType, fieldKey, 'calculations', { [reference]: value }, calculations);
      if (value !== null && typeof value === 'object') return JSON.stringify(value);
      const constant = parseValue123(value, type, this.returnNull);
      return type === 'string' ? JSON.stringify(constant ?? null) : String(constant);
    };
    return prepareCondExp(tree, writeValue, this.returnNull);
  }

  sort(map: DependencyMap): string[] {
    const { sorted, inDeadlock } = dependencies.sort(map);
    this.fieldsInDeadlock = inDeadlock;
    return sorted;
  }

  /**
   * Computes the given fields in the order of their dependencies, and writes the results into the form data.
   */
  applyFormula(fields: string[], metadata: RuleMetadata, prefill: boolean) {
    const { returnDefaultValue, onValue } = this;
    const keys = fields.map((field) => dataKey(metadata, field));
    computeFields(this.rules ?? this.rulesOf(this.fd), this.fd, keys, {
      prefill,
      returnDefaultValue,
      onValue,
    });
  }

  private get onValue() {
    if (this.dl) return undefined;
    return (key: string, value: unknown) => this.log(COMPUTATION, key, 'calculations', value);
  }

  /** Computes the given fields and all that they depend on. */
  applyFormulaInComponent(fields: string[], form = this.fd.itrType as string | undefined): FormData {
    const rules = form ? this.setUpdatedData(form) : undefined;
    if (!rules) return this.fd;
    try {
      const wanted = dependencies.getLibs(fields.map(keyOf), rules.involvedFields);
      const sorted = rules._sortedFields.filter((field) => field in wanted);
      this.applyFormula(sorted, rules._fci, true);
    } catch (failure) {
      console.error(failure);
    }
    return this.fd;
  }

  /** Computes the whole return, or only what is needed to check the given fields. */
  prefillComputations(
    form = this.fd.itrType as string,
    prefill = true,
    returnDefaultValue = false,
    uploadFields?: string[],
  ): FormData {
    const rules = this.rulesOf({ itrType: form });
    const fields = uploadFields ? this.getFieldsToCompute(uploadFields, this.itr!) : rules._sortedFields;
    this.returnDefaultValue = returnDefaultValue;
    try {
      this.applyFormula(fields, rules._fci, prefill);
    } finally {
      this.returnDefaultValue = false;
    }
    return this.fd;
  }

  getFieldsToCompute(fields: string[], itr: string): string[] {
    const rules = this.state._vfGlobalData[itr];
    const wanted = new Set([
      ...fields.flatMap((field) => rules.uploadLevelFields[field] ?? []),
      ...Object.values(rules.triggerValidations).flat(),
    ]);
    const always = this.isVF ? rules.mandatoryComputationFields : [];
    if (this.isVF) console.error(`mandatoryComputationFields =${JSON.stringify(always)}`);
    return [...always, ...rules._sortedFields.filter((field) => wanted.has(field))];
  }
}
