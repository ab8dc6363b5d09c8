/*
 * Declares the table of Schedule DA, with a fixed year of deemed application in each row. The
 * columns for the years of taxation come from the accumulated income schedule, which shares them.
 */
import { choice, shown, table } from '../../define';
import { YEARS_OF_DEEMED_APPLICATION_TAXED } from '../../options/years';
import { beforeThat, taxedIn } from '../accumulated-income/by-year-fields';

export const YrOfAccumDtls = table('YrOfAccumDtls', 'ITRForm7.ScheduleDA.YrOfAccumDtls', {
  YrOfAccumulationDA: choice(
    'Year of deemed application',
    'वर्ष जिसमें आय उपयोजित मानी गई',
    YEARS_OF_DEEMED_APPLICATION_TAXED,
    { fixed: true },
  ),
  Disp_YrOfAccumulationDA: shown('YrOfAccumulationDA'),
  ...beforeThat,
  ...taxedIn(),
});
