/*
 * Turns flat form data into the nested return JSON, entry by entry along the mapping template.
 * `push` resets the state and hands each entry to `pushEntry`, which collects the values with
 * `getAllValues` and places them with `setAllValues`. Where something is already present, lists
 * and objects are merged instead of overwritten. Single values pass through `write`, which decides
 * with the directive whether an empty one is dropped or gets a default. The flags on the instance
 * steer these steps, so they must be set before a value is written.
 */
import type { FormData, Row } from '../context';
import { isGiven, rowsIn } from '../form-data';
import { guarded } from '../members';
import { entryOf, type Column } from './entries';
import * as paths from './paths';
import { isRecord, mergeObjects, own, parseValue, put, type Json } from './values';

export type Template = Parameters<typeof paths.unwrap>[0];

/** Converts the flat form data to the nested return JSON, as the mapping template describes. */
export class JsonWriter {
  /**
   * When on, text is trimmed before it is written.
   */
  isPdf = false;
  isPull = false;
  /**
   * When on, empty values are written as they are instead of being dropped or given a default.
   * `push` turns it off.
   */
  allowNullValues = false;
  /**
   * When on, `conditionalRequired` counts as `required`, and `allowNullValues` has no effect.
   */
  setConditionalRequired = false;
  /**
   * Set anew for each entry by `pushEntry`; it tells `mergeArrays` to append rows instead of
   * pairing them.
   */
  doConcat = false;
  /**
   * A set while `push` runs and a list afterwards. `write` adds names only while it is a set.
   */
  uploadFields: Set<string> | string[] = [];
  currentVPath = '';
  currentKPath = '';
  /**
   * The last failed read. A later successful read does not clear it.
   */
  err?: unknown;

  readonly parseValue = parseValue;
  readonly replaceFirstAndLastBrackets = paths.replaceFirstAndLastBrackets;
  readonly getRestructuredPath = paths.getRestructuredPath;
  readonly getMultipleSources = paths.getMultipleSources;
  readonly split = paths.split;

  /**
   * The value to write to the JSON, converted as the template asks in its directive (such as
   * `$$(integer|0|required)$$`). Returns undefined if nothing is to be written.
   */
  private valueToWrite(value: unknown, directive?: paths.Directive): unknown {
    if (isGiven(value)) return parseValue(value, directive?.type);
    if (this.allowNullValues && !this.setConditionalRequired) return value;
    const isRequired =
      directive?.flag === 'required' ||
      (directive?.flag === 'conditionalRequired' && this.setConditionalRequired);
    // An empty string never gets the default, even when required; null and undefined do. With
    // `$$(integer|0|required)$$`, null leads to `0` parsed as an integer, while an empty string
    // writes nothing.
    if (value === '' || !isRequired) return undefined;
    return directive!.default === 'null' ? null : parseValue(directive!.default, directive!.type);
  }

  /**
   * Writes a value at a path. If the template marks the path with `array`, nothing is written: the value is returned,
   * and the caller writes it.
   */
  readonly setValue = guarded(
    undefined,
    (object: object, keyPath: string[] | string, value: unknown, replace?: boolean): unknown =>
      this.write(object, paths.placeAt(keyPath), value, replace),
  );

  private write = guarded(
    undefined,
    (
      object: object,
      { parents, name, directive }: paths.Place,
      value: unknown,
      replace?: boolean,
    ): unknown => {
      const given = this.isPdf && typeof value === 'string' ? value.trim() : value;
      const written = this.valueToWrite(given, directive);
      if (written === undefined) return;
      // Returns before any parent is created, so the object stays untouched when the caller takes
      // the value.
      if (directive?.type === 'array') return written;

      let target = object;
      for (const parent of parents) {
        if (!own(target, parent)) put(target, parent, {});
        target = own(target, parent) as object;
      }
      if (this.uploadFields instanceof Set) this.uploadFields.add(name);
      const present = own(target, name);
      // Without `replace`, the first value written at a path stays, except that two objects are
      // merged.
      if (present === undefined || replace) put(target, name, written);
      else if (isRecord(present) && isRecord(written)) mergeObjects(present, written);
    },
  );

  getValue(object: unknown, keyPath: string[] | string): unknown {
    return this.read(object, paths.placeAt(keyPath));
  }

  protected read(object: unknown, { parents, name, directive }: paths.Place): unknown {
    // Counterpart of the `array` case in `write`: the row is itself the value, so there is no step
    // to take.
    if (directive?.type === 'array') return object;
    let value = object;
    for (const step of [...parents, name]) {
      // Tested before each step, so a null on the way gives undefined and sets `err`, while a null
      // at the very end is returned as a value.
      if (value === undefined || value === null) {
        this.err = `There is no ${step} to read in ${[...parents, name].join('.')}.`;
        return undefined;
      }
      value = own(value, step);
    }
    return value;
  }

  mergeArrays(first: unknown[], second: unknown[]): unknown[] {
    // With one target, rows at the same position are parts of one row and are merged; with several
    // targets, they are different rows and are appended.
    if (this.doConcat || first.length === 0 || second.length === 0) return [...first, ...second];
    // The longer list is changed and returned, and that can be `second`. One row against three
    // gives three rows, the first of them merged. Callers must use the result, not assume that
    // `first` was changed.
    const [shorter, longer] = first.length < second.length ? [first, second] : [second, first];
    shorter.forEach((row, i) => mergeObjects(longer[i] as object, row as object));
    return longer;
  }

  /**
   * Changes `existing` where it can, but the result may be another value: an object that meets a
   * list becomes the first row of a new list, and a single value gives way to `added`. For lists,
   * `writeAll` therefore stores the result again.
   */
  mergeJson(existing: unknown, added: unknown): unknown {
    if (!existing || !added) return existing;
    if (Array.isArray(existing)) {
      if (Array.isArray(added)) return this.mergeArrays(existing, added);
      existing[0] = mergeObjects(existing[0] ?? {}, added as object);
      return existing;
    }
    if (!isRecord(existing)) return added;
    if (!Array.isArray(added)) return mergeObjects(existing, added as object);
    return [added.length > 0 ? mergeObjects(existing, added[0] as object) : existing, ...added.slice(1)];
  }

  /**
   * Writes the values of a template entry (from `getAllValues`) into the JSON. `path` comes from `getRestructuredPath`.
   */
  setAllValues(object: object, path: string, values: unknown[]): object {
    this.writeAll(object, path, values);
    return object;
  }

  private writeAll = guarded(undefined, (object: object, path: string, values: unknown[]): void => {
    if (values.length === 0) return;
    const way = paths.beforeBrackets(path).split('.').filter(Boolean);
    // A target without a path before its brackets puts its members directly into the outer object.
    if (way.length === 0) return void mergeObjects(object, values[0] as object);
    const present = this.getValue(object, way);
    if (path.includes('[')) {
      const members = paths.insideBrackets(path)!.split(',').filter(Boolean);
      // If the path still names members, each row is a list of values in their order and is made
      // into an object; otherwise the rows are ready.
      const rows = members.length > 0 ? values.map((row) => this.rowFrom(members, row as unknown[])) : values;
      // `replace` is needed because `write` would otherwise keep the list that is present and lose
      // the merged one.
      this.setValue(object, way, present === undefined ? rows : this.mergeJson(present, rows), true);
    } else if (present === undefined) this.setValue(object, way, values[0]);
    else this.mergeJson(present, values[0]);
  });

  private rowFrom(members: string[], values: unknown[]): Json {
    const row = {};
    members.forEach((member, i) => this.setValue(row, member.split('.'), values[i], true));
    return row;
  }

  /**
   * Converts a row to the return JSON. If the template marks a column with `array`, the row becomes the plain value of
   * that column instead of an object.
   */
  private jsonRow(columns: Column[], row: Row): unknown {
    const result = {};
    for (const { key, place, members } of columns) {
      const value = members ? rowsIn(row[key]).flatMap((inner) => this.jsonRow(members, inner)) : row[key];
      // An empty nested table is left out rather than written as an empty list.
      if (members && (value as unknown[]).length === 0) continue;
      // A result other than undefined means an `array` column: its value stands for the whole row,
      // and the remaining columns are not looked at.
      const bare = this.write(result, place, value, true);
      if (bare !== undefined) return bare;
    }
    return result;
  }

  /** The values that a template entry writes to one place in the JSON: none, a single one, or the rows of a list. */
  getAllValues(formData: FormData, target: string, key: string): unknown[] {
    const { kind, table, keys, members = [] } = entryOf(key, target);
    if (kind === 'value') {
      // Prefers the first key with a given value, then the first that is at least defined. Such an
      // empty value is passed on so that `write` can apply a required default; if all keys are
      // undefined, nothing is written.
      const source =
        keys.find((one) => isGiven(formData[one])) ?? keys.find((one) => formData[one] !== undefined);
      return source === undefined ? [] : [formData[source]];
    }
    // Members without a table are read from the form data itself, which always counts as one row.
    // This check keeps an object from being written when none of its fields is there.
    const isThere = table !== undefined || keys.some((one) => formData[one] !== undefined);
    const rows = table === undefined ? [formData] : rowsIn(formData[table]);
    return (kind === 'object' ? rows.slice(0, 1) : rows).flatMap((row) =>
      isThere ? this.jsonRow(members, row) : [],
    );
  }

  /** Converts form data to the return JSON. */
  push(formData: FormData, template: Template): Json {
    this.allowNullValues = false;
    this.isPull = false;
    this.uploadFields = new Set();
    const result: Json = {};
    for (const [key, value] of Object.entries(paths.unwrap(template)))
      this.pushEntry(result, formData, key, value);
    // Turning the set into a list also stops `write` from recording further names.
    this.uploadFields = [...this.uploadFields];
    return result;
  }

  private pushEntry = guarded(undefined, (result: Json, formData: FormData, key: string, value: string) => {
    const targets = paths.getMultipleSources(value);
    // Must be set before the loop, since the merging within `setAllValues` depends on it.
    this.doConcat = targets.length > 1;
    for (const target of targets) {
      this.currentVPath = key;
      this.currentKPath = target;
      const values = this.getAllValues(formData, target, key);
      // An entry without values leaves no trace in the JSON, not even empty parent objects.
      if (values.length > 0)
        this.setAllValues(result, paths.getRestructuredPath(target, key, 'push'), values);
    }
  });
}
