import * as documents from '../documents';

/** Prints a review page, which a script may also give by one of its elements. */
export const printExportDataUri = (page: string | Element) =>
  documents.printExportDataUri(typeof page === 'string' ? page : nameOfPage(page));

const nameOfPage = (part: Element) =>
  part
    .closest('[page_formname]')!
    .getAttribute('page_formname')!
    .replace(/_form1$/, '');
