import { grid, page, section, to } from '../../../../form/define';
import { Capital, Revenue } from './fields';

export default page('samples/sample_grid', {
  title: ['Sample: grid', 'नमूना: सारणी'],
  body: [
    section(
      'Application of income',
      'आय का उपयोग',
      grid([['Revenue', 'राजस्व'], Revenue], [['Capital', 'पूँजी'], Capital]),
    ),
  ],
  leave: { next: to('sample_preview', 'validated'), back: to('sample_tables', 'saved') },
});
