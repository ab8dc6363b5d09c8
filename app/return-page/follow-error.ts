import { fieldAt } from '../../engine/check/error-records';
import { recordOf } from '../../engine/rule-data';
import { loadOnce } from '../brenn-core/assets';
import { chapters, isTicked } from '../brenn-core/contents';
import { lookUp, state, type ErrorRecord } from '../brenn-core/return-state';
import { engineOver } from '../brenn-core/rules';
import { loadTexts } from '../brenn-core/translate';

/** What the places of findings are called. */
export interface Places {
  /** The page of each field, table and entity, in the order of the pages. */
  pages: Record<string, string>;
  /** The title of each table. */
  tables: Record<string, string>;
}

export async function loadPlaces(): Promise<Places> {
  const load = (file: string) => loadOnce<Record<string, string>>(`json/${file}.json`);
  const [pages, tables] = await Promise.all([
    load('entity_pages'),
    load('table_titles'),
    loadTexts('tables'),
  ]);
  return { pages, tables };
}

/** The field of a finding, and the rows that lead to it. */
function placeOf({ ErrorValidations_ErrField: place }: ErrorRecord) {
  const metadata = engineOver(state.formData).loadedRules(String(state.formData.itrType))._fci;
  const { key, rows } = fieldAt(metadata, place);
  return { key, rows, entity: rows[0]?.table ?? recordOf(metadata, key)?.entityName ?? key };
}

/** The rows in which the value of a finding stands, from the outermost. */
export const rowsTo = (record: ErrorRecord) => placeOf(record).rows;

/** The tick that brings the schedule of a page into the return, while it is not there. */
const missingTick = (page?: string) =>
  chapters.value.find(
    ({ flag, linked }) => flag && !isTicked(lookUp[flag]) && linked?.some(({ name }) => name === page),
  )?.flag;

/** Where a finding can be mended: no page when none asks for the field, and first the tick of a missing schedule. */
export function wayTo(record: ErrorRecord, pagesOf: Record<string, string>) {
  const { key, rows, entity } = placeOf(record);
  const page = pagesOf[rows[0]?.table ?? key] ?? pagesOf[entity];
  const tick = missingTick(page);
  return tick && pagesOf[tick] ? { page: pagesOf[tick], key: tick, rows: [] } : { page, key, rows };
}

/** Sorts findings by the places of their fields on the pages, those of a table by its rows. */
export function inPageOrder(records: ErrorRecord[], pagesOf: Record<string, string>): ErrorRecord[] {
  const places = new Map(Object.keys(pagesOf).map((name, place) => [name, place]));
  const placed = records.map((record) => {
    const { key, rows } = placeOf(record);
    const way = rows.flatMap(({ table, index }) => [places.get(table) ?? Infinity, index]);
    return { record, way: [...way, places.get(key) ?? Infinity] };
  });
  const before = (one: number[], other: number[]) => {
    const fork = one.findIndex((place, i) => place !== other[i]);
    return fork < 0 ? 0 : one[fork] < (other[fork] ?? -1) ? -1 : 1;
  };
  return placed.sort((one, other) => before(one.way, other.way)).map(({ record }) => record);
}

/** The next page opens the rows that lead to a field, and shows it. */
export function showOnArrival({ key, rows: [row, ...inner] }: ReturnType<typeof wayTo>) {
  Object.assign(state, {
    validateAllFields: true,
    invalidEntityName: row?.table,
    invalidEntityIndex: row?.index,
    invalidInnerRows: inner,
    errPath: key,
  });
}
