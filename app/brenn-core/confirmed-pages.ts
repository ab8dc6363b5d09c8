import { state } from './return-state';

interface ConfirmedPages {
  confirmPages?: string[];
  enablePages?: string[];
}

/** Notes a page among those whose data the user has confirmed. */
export function confirmPage(page?: string) {
  const { confirmPages } = (state.formData.prefillDataConfirmedPages ??= {
    confirmPages: [],
    enablePages: [],
  }) as ConfirmedPages;
  if (page && confirmPages && !confirmPages.includes(page)) confirmPages.push(page);
}

/** The same page was left with a mistake since. */
export function withdrawPage(page: string) {
  const record = state.formData.prefillDataConfirmedPages as ConfirmedPages | undefined;
  if (record?.confirmPages) record.confirmPages = record.confirmPages.filter((name) => name !== page);
}

export const isConfirmed = (page: string) =>
  !!(state.formData.prefillDataConfirmedPages as ConfirmedPages | undefined)?.confirmPages?.includes(page);
