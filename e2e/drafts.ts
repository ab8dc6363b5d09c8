import type { Page } from 'playwright-core';

/**
 * Stores one draft for each name; the last one is the newest. By default the data of the drafts are unreadable: the
 * home screen lists them, but can't open them.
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
