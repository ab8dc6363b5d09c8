import type { Page } from 'playwright-core';

/** Stores drafts that can be listed but not opened, the last of the names as the newest. */
export const storeDrafts = (page: Page, names: string[], assessmentYear = '2024') =>
  page.evaluate(
    async ([names, assessmentYear]) => {
      for (const [i, surName] of names.entries())
        await fetch('/saveDraft', {
          method: 'POST',
          headers: { 'content-type': 'application/json', 'x-run-key': sessionStorage.getItem('runKey')! },
          body: JSON.stringify({
            pan: `AAATS${String(i).padStart(4, '0')}F`,
            assessmentYear,
            itrType: 'itr7',
            data: 'unreadable',
            surName,
          }),
        });
    },
    [names, assessmentYear] as const,
  );
