import * as documents from '../documents';

/** Prints a review page, given by its name or by any element on it. */
export const printExportDataUri = (page: string | Element) =>
  documents.printExportDataUri(typeof page === 'string' ? page : nameOfPage(page));

const nameOfPage = (part: Element) =>
  part
    .closest('[page_formname]')!
    .getAttribute('page_formname')!
    .replace(/_form1$/, '');
