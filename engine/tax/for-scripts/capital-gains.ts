import type { ReturnContext, Row } from '../../context';
import { getFormData, rowKey, rowsIn } from '../../form-data';
import { guarded } from '../../members';
import { calculateLandBuildingAmt } from '../capital-gains';
import { getItrType } from '../status';

const LAND_AND_BUILDINGS = 'CG_LandORBuilding';

/**
 * Writes the indexed cost of every improvement into the return. `costKey` and `dateKey` are columns of the
 * improvements, `endKey` is a column of the parent row.
 */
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

/**
 * Copies values from every parent row to its nested rows. `fields` maps the keys of the parent to those of the nested
 * rows.
 */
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

/**
 * Whether the open sale of land or buildings counts as long-term. It does not if a saved short-term sale is open for
 * editing, or if the working copy says under `_RT` that a saved sale will be opened next.
 */
export function isLTCG(context: ReturnContext): boolean {
  const tables = getItrType(context) === 'itr2' ? LAND_TABLES_ITR2 : LAND_TABLES;
  const [shortTerm, longTerm] = tables;
  if (context.page?.openRow(longTerm)) return true;
  const marked = context.localFormData._RT as { RT_EntityName: string; RTIndex: number } | undefined;
  const isMarked = !!marked && marked.RTIndex > -1 && tables.includes(marked.RT_EntityName);
  return !isMarked && (context.page?.openRow(shortTerm)?.index ?? -1) < 0;
}
