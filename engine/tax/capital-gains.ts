import type { ReturnContext, Row } from '../context';
import { getDateInstance } from '../dates';
import { getFormData, rowKey, rowsIn } from '../form-data';
import { guarded } from '../members';
import { getNumber } from '../numbers';
import { getItrType } from './status';

const DEFAULT_INDICES = 'LongTermCapGain23_SaleofLandBuildDtls';
const LAND_AND_BUILDINGS = 'CG_LandORBuilding';

/** The years before the first index have that one. */
const FIRST_YEAR = '2001_02';

/** The cost-inflation index of a financial year ("2005_06"); null while there is none. */
function indexOf(context: ReturnContext, prefix: string, year: string): number | null {
  const stored = (known: string) =>
    getNumber(getFormData(context, `${prefix}_Land_Buildng_FY_${known}`, true));
  return stored(year) || (year < FIRST_YEAR && stored(FIRST_YEAR)) || null;
}

/** The financial year of a date, as the keys of the indices write it. */
function financialYearOf(date: Date): string {
  const first = date.getMonth() < 3 ? date.getFullYear() - 1 : date.getFullYear();
  return `${first}_${String(first + 1).slice(-2)}`;
}

/** Cost raised by the indices: nothing while a year has none, since any amount would be wrong. */
const indexedFrom = (yearOf: (context: ReturnContext, start: string, format: string) => string) =>
  guarded(
    0,
    (
      context: ReturnContext,
      cost: unknown,
      start: unknown,
      endDate: unknown,
      prefix: string = DEFAULT_INDICES,
      startFormat: string = 'dd/mm/yyyy',
      endFormat: string = 'dd/mm/yyyy',
    ): number | null => {
      if (!cost || !start || !endDate) return 0;
      const end = getDateInstance(context, endDate, endFormat)!;
      const from = indexOf(context, prefix, yearOf(context, start as string, startFormat));
      const to = indexOf(context, prefix, financialYearOf(end));
      return from && to && (getNumber(cost) * to) / from;
    },
  );

export const calculateLandBuildingAmt = indexedFrom((context, date, format) =>
  financialYearOf(getDateInstance(context, date, format)!),
);

/** The same from a year label ("2005-06"). */
export const calculateLandBuildingAmtWithEndyear = indexedFrom((_, label) => label.replace('-', '_'));

/** Writes the indexed cost of every improvement into the return. The keys: cost, date, and the parent's end date. */
export const calculateLandBuildingCostOfImrovementDtls = guarded(
  undefined,
  (
    context: ReturnContext,
    parentTable: string,
    nestedKey: string,
    [costKey, dateKey, endKey]: string[],
    target: string,
  ): void => {
    const [parent, nested] = [rowKey(parentTable), rowKey(nestedKey)];
    const stored = rowsIn(context.formData[parent]);
    rowsIn(getFormData(context, parent, true)).forEach((row, j) => {
      rowsIn(row[nested]).forEach((improvement, i) => {
        const cost = calculateLandBuildingAmt(
          context,
          improvement[costKey],
          improvement[dateKey],
          row[endKey],
          LAND_AND_BUILDINGS,
        );
        const storedRow: Row | undefined = rowsIn(stored[j]?.[nested])[i];
        if (storedRow) storedRow[rowKey(target)] = cost;
      });
    });
  },
);

/** Copies values of every parent row into its nested rows; the record leads from parent field to nested field. */
export const addFeildValueToChildArrayFromParentArray = guarded(
  undefined,
  (
    context: ReturnContext,
    parentTable: string,
    nestedKey: string,
    fields: Record<string, string>,
    requestId?: string,
  ): void => {
    for (const parent of rowsIn(getFormData(context, rowKey(parentTable), true, requestId)))
      for (const nested of rowsIn(parent[rowKey(nestedKey)]))
        for (const [from, to] of Object.entries(fields)) nested[to] = parent[from];
  },
);

const LAND_TABLES = ['SaleofLandBuildStcgType', 'SaleofLandBuildLtcgType'];
const LAND_TABLES_ITR2 = [
  'ShortTermCapGainFor23_SaleofLandBuildDtls',
  'LongTermCapGain23_SaleofLandBuildDtls',
];

/** False while an existing short-term sale of land or buildings is open, or a sale was opened from the error list. */
export function isLTCG(context: ReturnContext): boolean {
  const tables = getItrType(context) === 'itr2' ? LAND_TABLES_ITR2 : LAND_TABLES;
  const marked = context.localFormData._RT as { RT_EntityName: string; RTIndex: number } | undefined;
  const isMarked = !!marked && marked.RTIndex > -1 && tables.includes(marked.RT_EntityName);
  return !isMarked && (context.page?.openRow(tables[0])?.index ?? -1) < 0;
}
