import type { ValidateFunction } from 'ajv-draft-04';
import { checkRows, tablesLeadingTo, type CheckFiles } from '../check/check-return';
import { errorRecord, recordsOf, schemaRecords, type ErrorRecord } from '../check/error-records';
import { judgedFields, judgeFields, type Broken } from '../check/judge-return';
import type { FormData, Row } from '../context';
import { copyOf } from '../form-data';
import { compileSchema, type SchemaError } from '../mapper/schema';
import type { Schema } from '../mapper/schema-defaults';
import { guarded } from '../members';
import type { RuleMetadata, RuleRecord } from '../rule-data';
import { tablesOf } from '../rules/dependencies';
import type { UploadMessage, UploadMessages } from '../rules/upload-level';
import { Computations } from './computations';

/** The data files for a check. Any of them may be missing. */
type FoundInfo = { [K in keyof CheckFiles]?: CheckFiles[K] | null };

type ErrorsCallback = (errors: ErrorRecord[]) => void;

const RETURNED = 'Returned error response';

/** The engine object that scripts use. It computes and validates one form-data object, and logs both. */
export class VFCompute extends Computations {
  uploadErrorMsgs: UploadMessages = {};
  /** The warnings of the last check. */
  warnings: ErrorRecord[] = [];

  /**
   * Validates the whole return, including pages that were never opened, without changing it. Errors from rules come
   * first, then schema errors, except for missing fields that can be filled with an empty value such as 0.
   */
  validateFormData(
    formData: FormData,
    template: CheckFiles['template'] | null,
    messages: UploadMessages | null,
    schemaErrors: SchemaError[] | null,
    schema?: Schema,
    allFields?: boolean | null,
    uploadFields?: string[],
  ): ErrorRecord[] {
    const rules = this.rulesOf(formData);
    this.vLog = {};
    this.uploadErrorMsgs = messages ?? {};
    if (!this.dl) this.schemaVLog = (schemaErrors ?? []) as unknown as Record<string, unknown>[];
    const always = Object.keys(rules.triggerValidations);
    const errors =
      this.isVF && uploadFields && !allFields
        ? this.validateUploadFields(formData, rules._fci, false, [...uploadFields, ...always])
        : this.recordsOf(judgeFields(rules, formData, judgedFields(rules)));
    return template && schemaErrors && schema
      ? [...errors, ...schemaRecords(rules._fci, errors, schemaErrors, template, schema)]
      : errors;
  }

  /** Validates those of the given fields that have messages in `uploadErrorMsgs`, in the order of these messages. */
  validateUploadFields(
    formData: FormData,
    metadata: RuleMetadata,
    _allFields: boolean,
    uploadFields: string[],
  ): ErrorRecord[] {
    const keys = Object.keys(this.uploadErrorMsgs).filter(
      (key) => uploadFields.includes(key) && metadata[key],
    );
    return this.recordsOf(
      judgeFields(
        this.rulesOf(formData),
        formData,
        keys.map((key) => [key, tablesOf(metadata[key])]),
      ),
    );
  }

  /**
   * Validates a field of a table in every row that `data` contains. If `data` is itself a row, `pointer` is its path in
   * the return, and `rows` are all rows of its table.
   */
  validateArrayFields(
    key: string,
    tables: string[],
    data: Row,
    pointer = '',
    record?: RuleRecord,
    _allFields?: boolean | null,
    rows?: Row[],
  ): ErrorRecord[] {
    const given = rows && record ? { [record.entityName]: rows } : pointer ? {} : data;
    const fd = { ...this.fd, ...given };
    const judge = () => judgeFields(this.rulesOf(fd), fd, [[key, tables]], data, pointer);
    return this.recordsOf(guarded([], judge)());
  }

  private recordsOf(broken: Broken[]): ErrorRecord[] {
    this.logBroken(broken);
    const { errors, warnings } = recordsOf(this.fci, broken, this.uploadErrorMsgs);
    this.warnings = warnings;
    return errors;
  }

  private logBroken(broken: Broken[]) {
    if (this.dl) return;
    for (const { key, validation } of broken) this.log(2, key, validation.i18nkey, { status: RETURNED });
  }

  pushErrorMsg(
    list: ErrorRecord[],
    message: string,
    i18nkey: string,
    pointer: string,
    worded?: UploadMessage,
    logged: { status?: string } = {},
  ): void {
    if (!this.dl) logged.status = RETURNED;
    list.push(errorRecord(message, i18nkey, pointer, worded));
  }

  /**
   * Checks the rows that were imported into a table. They replace the rows of the table in a copy of the return, so the
   * return itself does not change.
   */
  processCsvData(entity: string, rows: Row[], callback: ErrorsCallback): Promise<void> {
    const known = this.rulesOf(this.fd);
    const tables = tablesLeadingTo(entity, known);
    this.fd = { ...copyOf(this.fd), [tables[0]]: rows };
    this.applyFormulaInComponent(
      Object.keys(known._fci).filter((key) => known._fci[key].entityName === entity),
    );
    return this.getTemplateInfo(String(this.fd.itrType), entity, this, callback, tables);
  }

  /** Loads the data files for a check, then checks the imported rows. */
  async getTemplateInfo(
    form: string,
    entity: string,
    engine: VFCompute,
    callback: ErrorsCallback,
    tables: string[],
  ): Promise<void> {
    const edition = `${this.getItrYear(form)}.json`;
    const files = ['schema_', 'upload', 'UploadValidationMsgs_'].map((name) => `assets/js/${name}${edition}`);
    const [schema, template, errorMsgs] = await Promise.all(files.map((file) => this.state.loadJson(file)));
    const schemaValidator = schema ? compiled(schema as Schema) : undefined;
    engine.validateCsvData({ template, errorMsgs, schemaValidator } as FoundInfo, entity, callback, tables);
  }

  validateCsvData(info: FoundInfo, entity: string, callback: ErrorsCallback, _tables: string[]): void {
    this.uploadErrorMsgs = info.errorMsgs || {};
    const { errors, warnings, broken } = checkRows(
      this.rulesOf(this.fd),
      this.fd,
      entity,
      {
        template: info.template || {},
        errorMsgs: this.uploadErrorMsgs,
        schemaValidator: info.schemaValidator ?? compileSchema({}),
      },
      this.state.jsonMapper,
    );
    this.warnings = warnings;
    this.logBroken(broken);
    callback(errors);
  }
}

const compiled = guarded<[Schema], ValidateFunction | undefined>(undefined, compileSchema);
