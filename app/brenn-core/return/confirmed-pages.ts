import { signal } from '@preact/signals';
import { state } from './return-state';

interface ConfirmedPages {
  confirmPages?: string[];
  enablePages?: string[];
}

/** Counts up whenever the list changes, for views that show it. */
const changes = signal(0);

/** Notes a page among those whose data the user has confirmed. */
export function confirmPage(page?: string) {
  const { confirmPages } = (state.formData.prefillDataConfirmedPages ??= {
    confirmPages: [],
    enablePages: [],
  }) as ConfirmedPages;
  if (!page || !confirmPages || confirmPages.includes(page)) return;
  confirmPages.push(page);
  changes.value++;
}

/** A page whose data the user had confirmed was left with a mistake since. */
export function withdrawPage(page: string) {
  const record = state.formData.prefillDataConfirmedPages as ConfirmedPages | undefined;
  if (!record?.confirmPages?.includes(page)) return;
  record.confirmPages = record.confirmPages.filter((name) => name !== page);
  changes.value++;
}

export function isConfirmed(page: string) {
  void changes.value;
  const record = state.formData.prefillDataConfirmedPages as ConfirmedPages | undefined;
  return !!record?.confirmPages?.includes(page);
}
