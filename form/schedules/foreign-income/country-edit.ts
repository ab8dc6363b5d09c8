/*
 * Edits a country's row with the title and blocks of the add page, but puts business first.
 */
import { page } from '../../define';
import add, { business, country, gains, house, otherSources } from './country';
import { IncomeByCountry } from './fields';

export default page('schedule_fsi_itr7/edit_fsi_itr7', {
  title: add.title,
  row: IncomeByCountry,
  body: country(business, house, gains, otherSources),
});
