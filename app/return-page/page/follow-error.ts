import { fieldAt } from '../../../engine/check/error-records';
import { recordOf } from '../../../engine/rule-data';
import { rulesOf } from '../../../engine/rules/state';
import type { FieldData, PageData } from '../../../form/define';
import { loadOnce } from '../../brenn-core/platform/assets';
import { chapters, isTicked } from '../../brenn-core/return/contents';
import type { Place } from '../../brenn-core/return/place';
import { lookUp, state, type ErrorRecord } from '../../brenn-core/return/return-state';
import { loadTexts } from '../../brenn-core/texts/translate';
import { getPagePath } from '../../brenn-core/pages/page-path';
import { allOf } from './sheet';

/** Data to find the page on which an error or warning can be corrected. `tables` contains the titles of the tables. */
export interface Places {
  /** The pages that show a field, table or entity (the key), in the order of the return. */
  pages: Record<string, string[]>;
  tables: Record<string, string>;
  /**
   * For checks that are corrected on another page than the one that shows them: the field or table to go to, by the key
   * of the check.
   */
  cures: Record<string, string>;
  /** Other fields and tables in which the form asks for the same answer, by the key of the error message. */
  elsewhere: Record<string, string[]>;
}

export async function loadPlaces(): Promise<Places> {
  const [pages, tables, cures, elsewhere] = await Promise.all([
    loadOnce<Places['pages']>('json/entity_pages.json'),
    loadOnce<Places['tables']>('json/table_titles.json'),
    loadOnce<Places['cures']>('json/cures.json'),
    loadOnce<Places['elsewhere']>('json/elsewhere.json'),
    loadTexts('tables'),
  ]);
  return { pages, tables, cures, elsewhere };
}

/** The field in which an error or warning is corrected, and the rows that contain the field. */
function placeOf(
  { ErrorValidations_ErrField: place }: ErrorRecord,
  cures: Places['cures'],
): Pick<Way, 'key' | 'rows' | 'isCure'> & { entity: string } {
  const { _fci: metadata } = rulesOf(state.formData);
  const { key, rows } = fieldAt(metadata, place);
  if (key in cures) return { key: cures[key], rows: [], entity: cures[key], isCure: true };
  return { key, rows, entity: rows[0]?.table ?? recordOf(metadata, key)?.entityName ?? key };
}

/** The page, rows and field where an error or warning can be corrected. */
export interface Way {
  /** Undefined if no page asks for the field. */
  page?: string;
  key: string;
  /** The rows that contain the field, from the outermost to the innermost. */
  rows: { table: string; index: number }[];
  /** The schedule of the field, if it is not in the return and has to be ticked first. */
  schedule?: string;
  /** Whether the mistake is corrected in another field than the one that the message belongs to. */
  isCure?: boolean;
}

/**
 * The labels of fields whose error messages do not name them, by the path of the field. A field without a label on any
 * page is named by its path.
 */
export async function labelsFor(records: ErrorRecord[], places: Places) {
  const nameless = records.filter(({ ErrorValidations_i18nkey: message }) => message?.startsWith('schema.'));
  const labels = nameless.map(async (record) => {
    const { page: name, key } = wayTo(record, places);
    const { ErrorValidations_ErrField: place } = record;
    if (!name) return [place, place];
    const { module, body, tables } = await loadOnce<PageData>(`json/pages/${getPagePath(name)}.json`);
    await loadTexts(module);
    const fields = [...allOf(body), ...Object.values(tables).flatMap(({ fields }) => fields)];
    const field = fields.find((element) => element.is === 'field' && element.key === key) as
      FieldData | undefined;
    return [place, field?.label || place];
  });
  return Object.fromEntries(await Promise.all(labels)) as Record<string, string>;
}

const chapterOf = (page: string) =>
  chapters.value.find(({ linked }) => linked?.some(({ name }) => name === page));

const isInReturn = (page: string) => {
  const chapter = chapterOf(page);
  return !!chapter && (!chapter.flag || isTicked(lookUp[chapter.flag]));
};

export const wayTo = (record: ErrorRecord, places: Places): Way =>
  wayOf(placeOf(record, places.cures), places);

/** Whether one of the errors or warnings is shown or corrected on a page. */
export const isFoundOn = (page: string, records: ErrorRecord[], places: Places) =>
  records.some(
    (record) =>
      wayTo(record, places).page === page || pagesWith(placeOf(record, {}), places.pages).includes(page),
  );

/** The other pages on which the form asks for the same answer; each page is listed once. */
export function waysElsewhere(record: ErrorRecord, places: Places): Way[] {
  const pages = new Set([undefined, wayTo(record, places).page]);
  return (places.elsewhere[record.ErrorValidations_i18nkey ?? ''] ?? [])
    .map((key) => wayToKey(key, places))
    .filter(({ page }) => !pages.has(page) && pages.add(page));
}

/** The way to a field or a table as a whole, without opening a row. */
export const wayToKey = (key: string, places: Places) =>
  wayOf({ key, rows: [], entity: key, isCure: true }, places);

const pagesWith = ({ key, rows, entity }: ReturnType<typeof placeOf>, pages: Places['pages']) =>
  pages[rows[0]?.table ?? key] ?? pages[entity] ?? [];

function wayOf(place: ReturnType<typeof placeOf>, places: Places): Way {
  const { key, rows, isCure } = place;
  const pages = pagesWith(place, places.pages);
  const page = pages.find(isInReturn);
  const { flag, tick, code, title } = (!page && chapterOf(pages[0])) || {};
  return flag && tick
    ? { page: tick, key: flag, rows: [], schedule: code ?? title }
    : { page: page ?? pages[0], key, rows, isCure };
}

/** Sorts errors and warnings by the order of their fields on the pages, and those of a table by row. */
export function inPageOrder(records: ErrorRecord[], { pages, cures }: Places): ErrorRecord[] {
  const places = new Map(Object.keys(pages).map((name, place) => [name, place]));
  const placed = records.map((record) => {
    const { key, rows } = placeOf(record, cures);
    const way = rows.flatMap(({ table, index }) => [places.get(table) ?? Infinity, index]);
    return { record, way: [...way, places.get(key) ?? Infinity] };
  });
  const before = (one: number[], other: number[]) => {
    const fork = one.findIndex((place, i) => place !== other[i]);
    return fork < 0 ? 0 : one[fork] < (other[fork] ?? -1) ? -1 : 1;
  };
  return placed.sort((one, other) => before(one.way, other.way)).map(({ record }) => record);
}

const innermost = (rows: Way['rows']) =>
  rows.reduce<Place | undefined>((around, row) => ({ ...row, around }), undefined);

/**
 * Stores which rows the next page has to open and which field it has to show. Scripts read from the same data which row
 * has the error.
 */
export function showOnArrival({ key, rows, schedule, isCure }: Way, record: ErrorRecord) {
  const { ErrorValidations_ErrField: place, ErrorValidations_ErrDescription: text } = record;
  const { rows: own } = fieldAt(rulesOf(state.formData)._fci, place);
  Object.assign(state, {
    validateAllFields: true,
    invalidEntityName: own[0]?.table,
    invalidEntityIndex: own[0]?.index,
    invalidInnerRows: rows.slice(1),
    errPath: key,
    errText: text,
    errWarning: record.said && { ...record.said, place: innermost(own) },
    errIsOfAnother: !!schedule || isCure,
  });
}
