/** Tests whether a field, a row or a section of the return holds any data. */
import type { FormData, ReturnContext, Row } from '../context';
import { isProposed, proposalsOf } from '../proposals';
import { recordOf } from '../rule-data';
import { isProposal } from '../rules/dependencies';
import { NOT_FILED, schedulesOf, SET_ASIDE } from '../rules/schedules';
import { hasValue } from './values';

const hasAny = (context: ReturnContext, names: string[], data: FormData): boolean =>
  names.some((name) => {
    const value = data[name];
    return Array.isArray(value)
      ? value.some((row: Row) => hasAny(context, names, row))
      : hasValue(context, value);
  });

/**
 * Whether any of the named fields was filled in, in the return or in the named tables. Fields in `proposed` have
 * proposed values: they count only if the user has changed them.
 */
export const hasEntries = (context: ReturnContext, names: string[], proposed: string[] = []): boolean => {
  const { formData } = context;
  const isTypedOver = (name: string) => hasValue(context, formData[name]) && !isProposed(formData, name);
  return hasAny(context, names, formData) || proposed.some(isTypedOver);
};

/** Whether the user has confirmed a page, with its entries or as empty. */
export function isConfirmed({ formData }: Pick<ReturnContext, 'formData'>, page: string): boolean {
  const { confirmPages } = (formData.prefillDataConfirmedPages ?? {}) as { confirmPages?: string[] };
  return !!confirmPages?.includes(page);
}

/**
 * Whether the user has entered anything in the schedule of a tick, even if the schedule is unticked now. Computed,
 * proposed and default values do not count, nor do answers of Yes or No. Rows with the given code in a column can be
 * ignored.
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
