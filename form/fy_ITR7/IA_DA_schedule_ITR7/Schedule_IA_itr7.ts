import {
  all,
  any,
  anyRow,
  checks,
  equal,
  greater,
  page,
  rowsInList,
  rules,
  total,
  warns,
} from '../../define';
import { ScheduleI as Accumulation } from '../one_page_modules_itr7/i';
import { compared } from './compared';
import { YrOfAccDtls as Taxed } from './ia';

const { AssYr20_21, AssYr21_22, AssYr22_23, AssYr23_24 } = Taxed;

const { rows, hint, inAll, moreHere, moreThere } = compared(
  {
    schedule: ['Schedule IA', 'अनुसूची आईए'],
    table: Taxed,
    year: Taxed.YrOfAccumulationIA,
    taxedIn: [AssYr20_21, AssYr21_22, AssYr22_23, AssYr23_24],
    amount: Taxed.Total,
  },
  {
    schedule: ['Schedule I', 'अनुसूची "आई"'],
    year: Accumulation.AccumlatedYear,
    amount: Accumulation.AmountTaxedInAnyEarlierAY,
  },
);

export const taxedAccumulationRules = rules(rows);

const accumulatedIn = (year: '2019' | '2020' | '2021') => equal(Taxed.YrOfAccumulationIA, year);

export const taxedAccumulationChecks = checks({
  ITRScheduleI_Temp_Total_IA: inAll,
  // It can also have been refused in its own year; then it stands in neither schedule.
  ITRScheduleI_Temp_Yearwise_SchIA: warns(
    anyRow(
      Taxed,
      any(
        all(accumulatedIn('2019'), greater(AssYr20_21, 0)),
        all(accumulatedIn('2020'), greater(total(AssYr20_21, AssYr21_22), 0)),
        all(accumulatedIn('2021'), greater(total(AssYr20_21, AssYr21_22, AssYr22_23), 0)),
      ),
    ),
    [
      'An amount is shown as taxed in or before the year in which it was accumulated. Check the assessment year.',
      'कोई राशि अपने संचय के वर्ष में या उससे पहले कर लगी दिखाई गई है। निर्धारण वर्ष जाँचें।',
    ],
  ),
  ITRScheduleI_Temp_Yearwise_SchIA_2019: moreHere('2019'),
  ITRScheduleI_Temp_Yearwise_SchIA_2018: moreHere('2018'),
  ITRScheduleI_Temp_Yearwise_SchIA_2016: moreHere('2016'),
  ITRScheduleI_Temp_Yearwise_SchIA_2017: moreHere('2017'),
  ITRScheduleI_Temp_Yearwise_SchIA_2020: moreHere('2020'),
  ITRScheduleI_Temp_Yearswise_SchI_2016: moreThere('2016'),
  ITRScheduleI_Temp_Yearswise_SchI_2017: moreThere('2017'),
  ITRScheduleI_Temp_Yearswise_SchI_2018: moreThere('2018'),
  ITRScheduleI_Temp_Yearswise_SchI_2019: moreThere('2019'),
  ITRScheduleI_Temp_Yearswise_SchI_2020: moreThere('2020'),
});

export default page('IA_DA_schedule_ITR7/Schedule_IA_itr7', {
  title: ['Accumulated income taxed earlier', 'संचित आय जिस पर पहले कर लगा'],
  body: [
    hint,
    rowsInList(
      ['When accumulated income was taxed under section 11(3)', 'धारा 11(3) के अधीन संचित आय पर कर कब लगा'],
      Taxed,
    ),
    taxedAccumulationChecks,
  ],
});
