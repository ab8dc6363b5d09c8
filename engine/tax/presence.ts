/** Tests whether a field, a row or a section of the return holds any data. */
import type { FormData, ReturnContext, Row } from '../context';
import { isGiven, rowKey } from '../form-data';
import { guarded } from '../members';
import { isProposed, proposalsOf } from '../proposals';
import { recordOf } from '../rule-data';
import { isProposal } from '../rules/dependencies';
import { NOT_FILED, schedulesOf, SET_ASIDE } from '../rules/schedules';
import { rowsOf } from '../tables';
import { hasFieldValue, hasValue } from './values';

export const arrayHasFieldData = guarded(
  false,
  (context: ReturnContext, table: unknown, field: string, zeroCounts?: unknown) =>
    !!field && rowsOf(context, table).some((row) => hasFieldValue(context, rowKey(field), row, zeroCounts)),
);

/** The keys of a section: those of its tables and those of its single fields. */
interface Section {
  repetative?: string[];
  amount?: string[];
}

const hasData = (context: ReturnContext, keys: string[] | undefined, data: FormData) =>
  (keys ?? []).some((key) => hasFieldValue(context, key, data));

const hasAny = (context: ReturnContext, names: string[], data: FormData): boolean =>
  names.some((name) => {
    const value = data[name];
    return Array.isArray(value)
      ? value.some((row: Row) => hasAny(context, names, row))
      : hasValue(context, value);
  });

/**
 * Whether any of the named fields was filled in, in the return or in a row of the tables among them. The others hold
 * proposals: an answer there is one that differs.
 */
export const hasEntries = (context: ReturnContext, names: string[], proposed: string[] = []): boolean => {
  const { formData } = context;
  const isTypedOver = (name: string) => hasValue(context, formData[name]) && !isProposed(formData, name);
  return hasAny(context, names, formData) || proposed.some(isTypedOver);
};

/**
 * Whether the user has entered anything in the schedule of a tick, also while the return is without it. What is computed or
 * proposed there, or stands in every new return, is not his; a bare Yes or No is no entry. Rows with a certain code in a column
 * can be left out.
 */
export function hasEntriesIn(
  context: ReturnContext,
  tick: string,
  column = '',
  code: string | null = null,
): boolean {
  const { form, formData } = context;
  if (!form) return false;
  const isEntry = (record: Row, key: string, proposals = proposalsOf(record)): boolean => {
    const value = record[key];
    if (form._fci[key]?.computationInfo?.rowsBy !== undefined) return false;
    if (Array.isArray(value))
      return value.some(
        (row: Row) => row[column] !== code && Object.keys(row).some((key) => isEntry(row, key)),
      );
    const field = recordOf(form._fci, key);
    if (!field || field.answers?.kind === 'yesNo') return false;
    if (!hasValue(context, value) || value === field.defaultValue) return false;
    const { formula } = field.computationInfo ?? {};
    return (!formula || isProposal(formula) || key in proposals) && value !== proposals[key];
  };
  const { [SET_ASIDE]: aside, [NOT_FILED]: notFiled } = formData as Record<string, Record<string, Row>>;
  return [formData, notFiled ?? {}, aside?.[tick] ?? {}].some((data) =>
    Object.keys(data).some(
      (key) => schedulesOf(key, form.schedules).includes(tick) && isEntry(data, key, proposalsOf(formData)),
    ),
  );
}

export const hasDataInSection = guarded(false, (context: ReturnContext, section: Section) =>
  hasData(context, [...(section.repetative ?? []), ...(section.amount ?? [])], context.formData),
);

const ASSETS_PAGE = ['ScheduleAL_TempforAL1', 'ScheduleAL_TempforAL2'];

/** As `hasDataInSection`, for a page that is still open: its amounts, and on the assets page its tables, are looked up there. */
export const hasDataInSectionDynamicData = guarded(false, (context: ReturnContext, section: Section) => {
  const { formData, localFormData } = context;
  const isAssetsPage = ASSETS_PAGE.some((key) => Object.hasOwn(localFormData, key));
  return (
    hasData(context, section.repetative, isAssetsPage ? localFormData : formData) ||
    hasData(context, section.amount, localFormData)
  );
});

/** At least one row fills all the keys, and none fills only some of them. */
export const hasMandatoryFeildsAtleastOneInRow = guarded(
  false,
  (context: ReturnContext, table: unknown, keys: string[], zeroCounts?: unknown) => {
    const isFilled = (value: unknown) => (zeroCounts ? isGiven(value) : !!value && value !== '0');
    const filled = rowsOf(context, table).map((row) => keys.filter((key) => isFilled(row[key])).length);
    return filled.includes(keys.length) && filled.every((count) => count === 0 || count === keys.length);
  },
);
