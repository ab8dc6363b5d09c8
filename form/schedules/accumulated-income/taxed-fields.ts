/*
 * Defines the table that spreads earlier taxed accumulations over the assessment years in which
 * they were taxed.
 */
import { choice, shown, table } from '../../define';
import { YEARS_OF_ACCUMULATION_TAXED } from '../../options/years';
import { taxedIn } from './by-year-fields';

/**
 * The year is fixed because the rules create a row for each year found in Schedule I.
 */
export const YrOfAccDtls = table('YrOfAccDtls', 'ITRForm7.ScheduleIA.YrOfAccDtls', {
  YrOfAccumulationIA: choice('Year of accumulation', 'संचय का वर्ष', YEARS_OF_ACCUMULATION_TAXED, {
    fixed: true,
  }),
  Disp_YrOfAccumulationIA: shown('YrOfAccumulationIA'),
  ...taxedIn(),
});
