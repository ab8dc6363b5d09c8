import type { Page } from 'playwright-core';

/**
 * Stores one draft for each name, the last as the newest. By default their data is unreadable, so they are listed,
 * but can't be opened.
 */
export const storeDrafts = (page: Page, names: string[], assessmentYear = '2024', data = 'unreadable') =>
  page.evaluate(
    async ([names, assessmentYear, data]) => {
      for (const [i, surName] of names.entries())
        await fetch('/saveDraft', {
          method: 'POST',
          headers: { 'content-type': 'application/json', 'x-run-key': sessionStorage.getItem('runKey')! },
          body: JSON.stringify({
            pan: `AAATS${String(i).padStart(4, '0')}F`,
            assessmentYear,
            itrType: 'itr7',
            data,
            surName,
          }),
        });
    },
    [names, assessmentYear, data] as const,
  );
