import { optionList } from '../define';

/** Sections that spare a gain which is put into a new asset (Chapter IV-E); 54EC spares long-term gains on land alone. */
export const REINVESTMENTS = optionList('reinvestments', [
  ['54D', 'Section 54D', 'धारा 54घ'],
  ['54EC', 'Section 54EC', 'धारा 54ङग'],
  ['54G', 'Section 54G', 'धारा 54छ'],
  ['54GA', 'Section 54GA', 'धारा 54छक'],
]);

export const REINVESTMENTS_WITHOUT_BONDS = optionList('reinvestmentsWithoutBonds', [
  ['54D', 'Section 54D', 'धारा 54घ'],
  ['54G', 'Section 54G', 'धारा 54छ'],
  ['54GA', 'Section 54GA', 'धारा 54छक'],
]);
