/*
 * Defines a page with a single grid, in which revenue has both halves of the year and capital only
 * the first.
 */
import { grid, line, page, section, to } from '../../../../form/define';
import { Capital, Revenue } from './fields';

export default page('samples/sample_grid', {
  title: ['Sample: grid', 'नमूना: सारणी'],
  body: [
    section(
      'Application of income',
      'आय का उपयोजन',
      grid({}, line('', Revenue, ['Revenue', 'राजस्व']), line('', Capital, ['Capital', 'पूंजीगत'])),
    ),
  ],
  leave: { next: to('sample_preview', 'validated'), back: to('sample_tables', 'saved') },
});
