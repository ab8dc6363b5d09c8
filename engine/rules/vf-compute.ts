import type { ValidateFunction } from 'ajv-draft-04';
import {
  errorPlace,
  errorRecord,
  fieldAt,
  schemaErrorRecord,
  type ErrorRecord,
} from '../check/error-records';
import { judgedFields, judgeFields, type Broken } from '../check/judge-return';
import type { FormData, Row } from '../context';
import type { Template } from '../mapper/json-writer';
import { getMappingPath } from '../mapper/mapping-paths';
import { compileSchema, validateWithSchema, type SchemaError } from '../mapper/schema';
import { pathOf, setRequiredFieldsInFormData, type Schema } from '../mapper/schema-defaults';
import { guarded } from '../members';
import type { RuleMetadata } from '../rule-data';
import { Computations } from './computations';
import { tablesOf } from './dependencies';
import type { UploadMessage, UploadMessages } from './upload-level';

/** The data files of a check. */
export interface TemplateInfo {
  template: Template | null;
  errorMsgs: UploadMessages | null;
  schemaValidator?: ValidateFunction;
}

type Told = (errors: ErrorRecord[]) => void;

/** The engine over one form-data object: it computes the return and judges it as a whole. */
export class VFCompute extends Computations {
  uploadErrorMsgs: UploadMessages = {};
  /** What the last check found that does not hold the user back. */
  warnings: ErrorRecord[] = [];

  /**
   * The errors of the whole return, also of pages that were never opened. The return itself stays as it is.
   * Rules come first, on what the taxpayer gave; then what breaks the schema and no neutral value can fill.
   */
  validateFormData(
    formData: FormData,
    template: Template | null,
    messages: UploadMessages | null,
    schemaErrors: SchemaError[] | null,
    schema?: Schema,
    allFields?: boolean | null,
    uploadFields?: string[],
  ): ErrorRecord[] {
    const rules = this.loadedRules(String(formData.itrType));
    this.vLog = {};
    this.uploadErrorMsgs = messages ?? {};
    if (!this.dl) this.schemaVLog = (schemaErrors ?? []) as unknown as Record<string, unknown>[];
    const always = Object.keys(rules.triggerValidations);
    const errors =
      this.isVF && uploadFields && !allFields
        ? this.validateUploadFields(formData, rules._fci, false, [...uploadFields, ...always])
        : this.recordsOf(judgeFields(rules, formData, judgedFields(rules)));
    return template && schemaErrors && schema
      ? [...errors, ...this.schemaRecords(errors, schemaErrors, template, schema)]
      : errors;
  }

  /** Judges the given fields that have upload messages, in the order of the messages. */
  validateUploadFields(
    formData: FormData,
    metadata: RuleMetadata,
    _allFields: boolean,
    uploadFields: string[],
  ): ErrorRecord[] {
    const rules = this.loadedRules(String(formData.itrType));
    const keys = Object.keys(this.uploadErrorMsgs).filter(
      (key) => uploadFields.includes(key) && metadata[key],
    );
    return this.recordsOf(
      judgeFields(
        rules,
        formData,
        keys.map((key) => [key, tablesOf(metadata[key])]),
      ),
    );
  }

  /** Judges a field in every row below the data, which stand at the pointer. */
  validateArrayFields(key: string, tables: string[], data: Row, pointer = ''): ErrorRecord[] {
    return this.recordsOf(
      judgeFields(this.loadedRules(String(this.fd.itrType)), this.fd, [[key, tables]], data, pointer),
    );
  }

  private recordsOf(broken: Broken[]): ErrorRecord[] {
    const errors: ErrorRecord[] = [];
    this.warnings = [];
    for (const { key, rows, validation } of broken) {
      const { message, i18nkey, warning } = validation;
      const logged = {};
      if (!this.dl) this.log(2, key, i18nkey, logged);
      const place = errorPlace(this.fci, key, rows);
      const worded = this.uploadErrorMsgs[key]?.[i18nkey];
      this.pushErrorMsg(warning ? this.warnings : errors, message, i18nkey, place, worded, logged);
    }
    return errors;
  }

  pushErrorMsg(
    list: ErrorRecord[],
    message: string,
    i18nkey: string,
    pointer: string,
    worded?: UploadMessage,
    logged: { status?: string } = {},
  ): void {
    if (!this.dl) logged.status = 'Returned error response';
    list.push(errorRecord(message, i18nkey, pointer, worded));
  }

  /** What breaks the schema where no rule has spoken yet, with its place in the form data. */
  private schemaRecords(
    reported: ErrorRecord[],
    schemaErrors: SchemaError[],
    template: Template,
    schema: Schema,
  ): ErrorRecord[] {
    const missing = setRequiredFieldsInFormData({}, schemaErrors, template, schema);
    const wrong = schemaErrors.filter(({ keyword }) => keyword !== 'required');
    const faults = [
      ...missing.map((path) => ({ path, keyword: 'required' })),
      ...wrong.map((error) => ({ path: pathOf(error), keyword: error.keyword })),
    ];
    const places = new Set(reported.map((record) => record.ErrorValidations_ErrField));
    return faults.flatMap(({ path, keyword }) => {
      const place = this.errorPlaceOf(path, template);
      if (places.has(place)) return [];
      places.add(place);
      return [schemaErrorRecord({ keyword }, place)];
    });
  }

  private errorPlaceOf(path: string, template: Template): string {
    const place = getMappingPath(template, path);
    if (!place) return path;
    const end = place.lastIndexOf('.');
    return errorPlace(this.fci, place.slice(end + 1), place.slice(0, Math.max(0, end)));
  }

  /** Checks rows imported for a table, in a copy of the return. */
  processCsvData(entity: string, rows: Row[], callback: Told): Promise<void> {
    this.fd = structuredClone(this.fd);
    const { _fci } = this.loadedRules(String(this.fd.itrType));
    const keys = Object.keys(_fci).filter((key) => _fci[key].entityName === entity);
    const tables = keys.map((key) => tablesOf(_fci[key])).find((chain) => chain.length > 1) ?? [entity];
    this.fd[tables[0]] = rows;
    this.applyFormulaInComponent(keys);
    return this.getTemplateInfo(String(this.fd.itrType), entity, this, callback, tables);
  }

  /** Loads the data files of a check and has the engine go on with that of the imported rows. */
  async getTemplateInfo(
    form: string,
    entity: string,
    engine: VFCompute,
    callback: Told,
    tables: string[],
  ): Promise<void> {
    const edition = `${form}_${this.fd.ITR_Form_Ass_Year}.json`;
    const files = ['schema_', 'upload', 'UploadValidationMsgs_'].map((name) => `assets/js/${name}${edition}`);
    const [schema, template, errorMsgs] = await Promise.all(files.map((file) => this.state.loadJson(file)));
    const schemaValidator = schema ? compiled(schema as Schema) : undefined;
    const info = {
      template: template || null,
      errorMsgs: errorMsgs || null,
      schemaValidator,
    } as TemplateInfo;
    engine.validateCsvData(info, entity, callback, tables);
  }

  /** Hands on what is wrong with the imported rows. */
  validateCsvData(info: TemplateInfo, entity: string, callback: Told, tables: string[]): void {
    const { template, errorMsgs, schemaValidator } = info;
    const rules = this.loadedRules(String(this.fd.itrType));
    this.uploadErrorMsgs = errorMsgs ?? {};
    const fields = judgedFields(rules).filter(([, chain]) => chain.includes(entity));
    const errors = this.recordsOf(judgeFields(rules, this.fd, fields));
    const json = template && this.state.jsonMapper.push({ [tables[0]]: this.fd[tables[0]] }, template);
    const schemaErrors = schemaValidator && json && validateWithSchema(schemaValidator, json);
    const more = schemaErrors
      ? this.schemaRecords(errors, schemaErrors, template!, schemaValidator!.schema as Schema)
      : [];
    const isInRows = ({ ErrorValidations_ErrField: place }: ErrorRecord) =>
      fieldAt(this.fci, place).rows[0]?.table === tables[0];
    callback([...errors, ...more.filter(isInRows)]);
  }
}

const compiled = guarded<[Schema], ValidateFunction | undefined>(undefined, compileSchema);
