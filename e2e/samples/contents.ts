import * as form from '../../form/contents';
import { chapter } from '../../form/define';

/** The table of contents, with the sample pages added after the pages of the return. */
export const contents = [
  ...form.contents,
  chapter('Samples', 'नमूने', {
    pages: ['sample_single', 'sample_tables', 'sample_grid', 'sample_statement', 'sample_many'],
  }),
];
export const { entrances, inShort } = form;
