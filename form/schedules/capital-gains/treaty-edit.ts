/*
 * Takes the texts and row tables from the add page, but lists the checks itself, because it has
 * two groups more.
 */
import { page } from '../../define';
import add from './treaty';
import { itemChecks, listedChecks, longTermChecks, saleChecks, shareChecks } from './treaty-rules';

export default page('schedule_cg_itr7_2/Edit_cg_STCGandLTCG_7', {
  title: add.title,
  help: add.help,
  countedFirst: add.countedFirst,
  body: [
    shareChecks,
    listedChecks,
    saleChecks,
    longTermChecks,
    itemChecks,
    ...add.body.filter(({ is }) => is === 'rows'),
  ],
});
