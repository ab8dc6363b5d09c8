import { amount } from '../../define';

/** In which assessment year something was taxed: the columns that Schedules IA and DA share. */
export const taxedIn = () => ({
  AssYr20_21: amount('AY 2020-21', 'निर्धारण वर्ष 2020-21'),
  AssYr21_22: amount('AY 2021-22', 'निर्धारण वर्ष 2021-22'),
  AssYr22_23: amount('AY 2022-23', 'निर्धारण वर्ष 2022-23'),
  AssYr23_24: amount('AY 2023-24', 'निर्धारण वर्ष 2023-24'),
  Total: amount('Total', 'योग'),
});
