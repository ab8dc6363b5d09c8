import type { FormData, ReturnContext } from '../../context';
import { isGiven, rowKey } from '../../form-data';
import { guarded } from '../../members';
import { rowsOf } from '../../tables';
import { hasFieldValue } from './values';

export const arrayHasFieldData = guarded(
  false,
  (context: ReturnContext, table: unknown, field: string, zeroCounts?: unknown) =>
    !!field && rowsOf(context, table).some((row) => hasFieldValue(context, rowKey(field), row, zeroCounts)),
);

/** The keys of the fields in a section: `repetative` are its tables, `amount` its single fields. */
interface Section {
  repetative?: string[];
  amount?: string[];
}

const hasData = (context: ReturnContext, keys: string[] | undefined, data: FormData) =>
  (keys ?? []).some((key) => hasFieldValue(context, key, data));
export const hasDataInSection = guarded(false, (context: ReturnContext, section: Section) =>
  hasData(context, [...(section.repetative ?? []), ...(section.amount ?? [])], context.formData),
);

const ASSETS_PAGE = ['ScheduleAL_TempforAL1', 'ScheduleAL_TempforAL2'];

/**
 * Like `hasDataInSection`, for a page that is still open: its amounts and, on the page of assets, its tables are read
 * from the working copy.
 */
export const hasDataInSectionDynamicData = guarded(false, (context: ReturnContext, section: Section) => {
  const { formData, localFormData } = context;
  const isAssetsPage = ASSETS_PAGE.some((key) => Object.hasOwn(localFormData, key));
  return (
    hasData(context, section.repetative, isAssetsPage ? localFormData : formData) ||
    hasData(context, section.amount, localFormData)
  );
});

/** Whether at least one row has values for all the keys, and no row for only some of them. */
export const hasMandatoryFeildsAtleastOneInRow = guarded(
  false,
  (context: ReturnContext, table: unknown, keys: string[], zeroCounts?: unknown) => {
    const isFilled = (value: unknown) => (zeroCounts ? isGiven(value) : !!value && value !== '0');
    const filled = rowsOf(context, table).map((row) => keys.filter((key) => isFilled(row[key])).length);
    return filled.includes(keys.length) && filled.every((count) => count === 0 || count === keys.length);
  },
);
