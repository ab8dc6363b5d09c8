import type { FilingDates } from '../filing';

/** Assessment year 2022-23 (income of April 2021 to March 2022), as extended by Circular 20 of 2022. */
export const dates_2022_23: FilingDates = {
  dueDates: { withoutAudit: '2022-07-31', audited: '2022-11-07', transferPricing: '2022-11-30' },
  lastDayOfAdvanceTax: '2022-03-31',
};
