import { check, checks, greater, isOneOf, page, rowsInList, rules, type Field } from '../../define';
import { ScheduleD as Deemed } from '../schedule_d_itr7/d';
import { compared } from './compared';
import { YrOfAccumDtls as Taxed } from './da';

const { YrOfAccumulationDA, PriorAssYr, AssYr20_21, AssYr21_22, AssYr22_23, AssYr23_24 } = Taxed;

const { rows, hint, inAll, moreHere, moreThere } = compared(
  {
    schedule: ['Schedule DA', 'अनुसूची डीए'],
    table: Taxed,
    year: YrOfAccumulationDA,
    taxedIn: [PriorAssYr, AssYr20_21, AssYr21_22, AssYr22_23, AssYr23_24],
    amount: Taxed.Total,
  },
  { schedule: ['Schedule D', 'अनुसूची डी'], year: Deemed.AppliedYear, amount: Deemed.AmountTaxedEarlierAY },
);

/** What was not applied in the year after it was deemed to be is income of that year (section 11(1B)). */
const notBefore = (column: Field, ...tooLate: ('2018' | '2019' | '2020' | '2021')[]) =>
  check(column, {
    when: isOneOf(YrOfAccumulationDA, ...tooLate),
    brokenWhen: greater(column, 0),
    says: [
      'Income deemed applied in that year cannot have been taxed so early. Move the amount to a later assessment year.',
      'उस वर्ष में उपयोजित मानी गई आय पर इतनी जल्दी कर नहीं लग सकता था। राशि बाद के निर्धारण वर्ष में भरें।',
    ],
  });

export const taxedApplicationRules = rules(
  rows,
  notBefore(PriorAssYr, '2018', '2019', '2020', '2021'),
  notBefore(AssYr20_21, '2019', '2020', '2021'),
  notBefore(AssYr21_22, '2020', '2021'),
  notBefore(AssYr22_23, '2021'),
);

export const taxedApplicationChecks = checks({
  ITRScheduleD_Temp_Total_DA: inAll,
  ITRScheduleD_Temp_Yearwise_SchD_PriorAY: moreThere('PRIOR'),
  ITRScheduleD_Temp_Yearwise_SchD_2018: moreThere('2018'),
  ITRScheduleD_Temp_Yearwise_SchD_2019: moreThere('2019'),
  ITRScheduleD_Temp_Yearwise_SchD_2020: moreThere('2020'),
  ITRScheduleD_Temp_Yearwise_SchDA_PriorAY: moreHere('PRIOR'),
  ITRScheduleD_Temp_Yearwise_SchDA_2017: moreHere('2017'),
  ITRScheduleD_Temp_Yearwise_SchDA_2018: moreHere('2018'),
  ITRScheduleD_Temp_Yearwise_SchDA_2019: moreHere('2019'),
  ITRScheduleD_Temp_Yearwise_SchDA_2020: moreHere('2020'),
});

export default page('IA_DA_schedule_ITR7/Schedule_DA_itr7', {
  title: ['Deemed application taxed earlier', 'उपयोजित मानी गई आय जिस पर पहले कर लगा'],
  body: [
    hint,
    rowsInList(['When it was taxed under section 11(1B)', 'धारा 11(1ख) के अधीन उस पर कर कब लगा'], Taxed),
    taxedApplicationChecks,
  ],
});
