import { ASSESSMENT_YEAR, yearSpan } from '../../../law/year';
import { amount } from '../../define';

/** In which assessment year something was taxed: the columns that Schedules IA and DA share. */
export const taxedIn = () => {
  const columns = {
    AssYr20_21: amount('AY 2020-21', 'निर्धारण वर्ष 2020-21'),
    AssYr21_22: amount('AY 2021-22', 'निर्धारण वर्ष 2021-22'),
    AssYr22_23: amount('AY 2022-23', 'निर्धारण वर्ष 2022-23'),
    AssYr23_24: amount('AY 2023-24', 'निर्धारण वर्ष 2023-24'),
  };
  const last = yearSpan(ASSESSMENT_YEAR - 1);
  if (!(`AssYr${last.slice(2).replace('-', '_')}` in columns))
    throw new Error(`Schedules IA and DA have no column for AY ${last}. Add it here and to their totals.`);
  return { ...columns, Total: amount('Total', 'योग') };
};
