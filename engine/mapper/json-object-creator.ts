/*
 * Adds the way back to the writer: `pull` reads a nested return JSON along the mapping template
 * and collects flat form data, including the rows of tables. Each entry is parsed once per target,
 * and its values are read with the `read` method of the base class. When the fields are filled,
 * the data store step looks at the stored codes and writes the texts to show beside them. That
 * step can also be called by itself on an object that already holds codes.
 */
import type { FormData, Row } from '../context';
import { isGiven, rowsIn } from '../form-data';
import { guarded } from '../members';
import { displayOf, type DataStoreEntry } from './data-store';
import { entryOf, type Column, type Entry } from './entries';
import { JsonWriter, type Template } from './json-writer';
import * as places from './mapping-paths';
import { getMultipleSources, insideBrackets, split, unwrap } from './paths';
import { validateWithSchema } from './schema';
import * as schemas from './schema-defaults';
import { convertDateFormat, parseValue, put } from './values';

/** Whether a field can hold a JSON value. It can hold a single value or a list of single values, but no object. */
const isAnswer = (value: unknown) =>
  value !== undefined && [value].flat().every((one) => one === null || typeof one !== 'object');

/**
 * Values that are not given skip the conversion and pass through unchanged, so null stays null.
 */
const typed = (value: unknown, type?: string) => (isGiven(value) ? parseValue(value, type) : value);

const placesIn = (list: string | string[]) => (Array.isArray(list) ? list : split(list, ','));

/** Converts the flat form data to the nested return JSON, and back. */
export class JsonObjectCreator extends JsonWriter {
  /** Finds the function that an entry of the data store names. */
  functionNamed: (name: string) => unknown = () => undefined;

  readonly getMappingPath = places.getMappingPath;
  readonly getIndexArray = places.getIndexArray;
  readonly getArrayMappingPath = places.getArrayMappingPath;
  readonly setValueInObj = schemas.setValueInObj;
  readonly getDefaultValueFromSchema = guarded({ defaultValueByType: '' }, schemas.getDefaultValueFromSchema);
  readonly getAllDataPathsFromSchema = guarded({}, schemas.getAllDataPathsFromSchema);
  readonly getUploadFieldsInfoFromTemplate = places.getUploadFieldsInfoFromTemplate;
  readonly setRequiredFieldsInFormData = schemas.setRequiredFieldsInFormData;
  readonly validateWithSchema = validateWithSchema;

  /** Converts a return JSON to form data. Values that the template does not mention are ignored. */
  pull(
    returnJson: unknown,
    template: Template,
    dataStore: DataStoreEntry[] = [],
    _unused?: null,
    formName?: string,
  ): FormData {
    this.isPull = true;
    const formData: FormData = {};
    for (const [key, value] of Object.entries(unwrap(template)))
      this.pullEntry(formData, returnJson, key, value);
    // Runs after all entries, because it reads the codes that they have put into the form data.
    this.setDataStoreValues(formData, dataStore, formName);
    return formData;
  }

  private pullEntry = guarded(
    undefined,
    (formData: FormData, returnJson: unknown, key: string, value: string) => {
      for (const target of getMultipleSources(value))
        this.pullTarget(formData, returnJson, entryOf(key, target));
    },
  );

  private pullTarget(formData: FormData, returnJson: unknown, entry: Entry) {
    const { kind, table, keys, type, place, members = [] } = entry;
    const value = this.read(returnJson, place);
    // A place that is absent from the JSON leaves no key in the form data, while null goes on.
    if (value === undefined) return;
    if (kind === 'value') {
      // Alternative keys are used for writing; on the way back the value goes to the first one. A
      // key that is already there is kept, so the first of several sources that has a value wins,
      // even if that value is null.
      if (isAnswer(value) && !(keys[0] in formData)) put(formData, keys[0], typed(value, type));
    } else if (table === undefined) Object.assign(formData, this.formRow(members, value));
    else {
      // Several entries can fill the same table, so rows are merged by position with those already
      // there. With three rows present and two in the JSON, the first two are merged, with the new
      // columns winning, and the third is kept.
      const present = rowsIn(formData[table]);
      const rows = kind === 'object' ? [value] : rowsIn(value);
      const merged = rows.map((row, i) => ({ ...present[i], ...this.formRow(members, row) }));
      put(formData, table, [...merged, ...present.slice(rows.length)]);
    }
  }

  private formRow(columns: Column[], jsonRow: unknown): Row {
    const row: Row = {};
    for (const { key, type, place, members } of columns) {
      const value = this.read(jsonRow, place);
      if (!members && isAnswer(value)) put(row, key, typed(value, type));
      // A nested table is taken over only from a list; any other value leaves the column out of
      // the row.
      if (members && Array.isArray(value)) {
        const rows = value.map((inner) => this.formRow(members, inner));
        put(row, key, rows);
      }
    }
    return row;
  }

  /** Fills in the texts to show for stored codes. */
  setDataStoreValues = guarded(
    undefined,
    (object: object, table: DataStoreEntry[], formName?: string): void => {
      const form = formName?.toLowerCase();
      for (const entry of table) this.fillEntry(object, entry, form);
    },
  );

  private fillEntry = guarded(undefined, (object: object, entry: DataStoreEntry, form?: string) => {
    // Without a form name, or without `itrType`, the entry applies. The form name was put in lower
    // case, so `itrType` has to be in lower case to match. In a list the name must match an
    // element, in a plain string it may be any part.
    if (form && entry.itrType && !entry.itrType.includes(form)) return;
    const shown = placesIn(entry.displayFieldKey);
    // Code and text fields are paired by position, so both lists need the same order.
    placesIn(entry.valueFieldKey).forEach((place, i) => this.fillPlace(object, entry, place, shown[i]));
  });

  private fillPlace = guarded(
    undefined,
    (object: object, entry: DataStoreEntry, valuePlace: string, displayPlace: string) => {
      // A bracket means that the code sits in table rows: for `T[T_A]`, `T` is looked up first and
      // `T_A` then in each row.
      const bracket = valuePlace.indexOf('[');
      if (bracket === -1) this.setDSVal(object, entry, valuePlace, displayPlace, entry.type);
      else this.setArrayValues(object, valuePlace, displayPlace, bracket, entry, entry.type);
    },
  );

  setArrayValues = guarded(
    undefined,
    (
      object: object,
      valuePlace: string,
      displayPlace: string,
      bracket: number,
      entry: DataStoreEntry,
      type?: string,
    ): void => {
      const found = this.getValue(object, valuePlace.slice(0, bracket).split('.'));
      const [value, display] = [valuePlace, displayPlace].map((place) => insideBrackets(place)!);
      // Wrapping and flattening lets a missing table, a single object and a list of rows pass
      // through the same loop.
      for (const row of [found ?? []].flat() as object[]) {
        // A further bracket means a table within the row, so the method calls itself with the row
        // as the object and the inner places.
        const inner = value.indexOf('[');
        if (inner === -1) this.setDSVal(row, entry, value, display, type);
        else this.setArrayValues(row, value, display, inner, entry, type);
      }
    },
  );

  setDSVal = guarded(
    undefined,
    (
      object: object,
      entry: DataStoreEntry,
      valuePlace: string,
      displayPlace: string,
      type?: string,
    ): void => {
      const value = this.getValue(object, valuePlace.split('.'));
      // Without a code, the text field is left as it is.
      if (!isGiven(value)) return;
      const shown = this.shownFor(value, entry, type);
      // Replaces the text that is there, as it may belong to an earlier code; without `replace`,
      // `write` would keep it.
      if (shown !== undefined) this.setValue(object, displayPlace.split('.'), shown, true);
    },
  );

  private shownFor(value: unknown, entry: DataStoreEntry, type?: string): unknown {
    if (type === 'radio') return value;
    if (type === 'date') return convertDateFormat(String(value), entry.inputFormat!, entry.outputFormat!);
    if (type !== 'function') return displayOf(entry, value);
    // `functionNamed` has to be set before entries of type `function` are used, since by default
    // it finds nothing.
    const show = this.functionNamed(entry.functionName!) as (value: unknown) => unknown;
    return show(value);
  }
}
