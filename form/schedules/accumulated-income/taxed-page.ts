import { yearSpan } from '../../../law/year';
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
import { ScheduleI as Accumulation } from './fields';
import { compared } from './compared-checks';
import { YrOfAccDtls as Taxed } from './taxed-fields';
import { columnsByYear, FIRST } from './by-year-fields';

const { rows, hint, inAll, moreHere, moreThere } = compared(
  {
    schedule: ['Schedule IA', 'अनुसूची आईए'],
    table: Taxed,
    year: Taxed.YrOfAccumulationIA,
    amount: Taxed.Total,
    without: [
      `What was taxed before assessment year ${yearSpan(FIRST)} has no column here: take it off both the amount accumulated and the amount taxed earlier in Schedule I.`,
      `निर्धारण वर्ष ${yearSpan(FIRST)} से पहले जिस राशि पर कर लगा, उसका यहाँ स्तंभ नहीं है: उसे अनुसूची "आई" में संचित राशि और पहले कर लगी राशि, दोनों में से घटाएँ।`,
    ],
  },
  {
    schedule: ['Schedule I', 'अनुसूची "आई"'],
    year: Accumulation.AccumlatedYear,
    amount: Accumulation.AmountTaxedInAnyEarlierAY,
  },
);

export const taxedAccumulationRules = rules(rows);

/** Accumulated income that is shown as taxed in the assessment year of its accumulation or earlier. */
const taxedTooEarly = Taxed.YrOfAccumulationIA.options!.options.flatMap(([code]) => {
  const early = columnsByYear(Taxed).filter(({ year }) => year <= Number(code) + 1);
  if (early.length === 0) return [];
  return all(equal(Taxed.YrOfAccumulationIA, code), greater(total(...early.map(({ amount }) => amount)), 0));
});

const yearsHere = moreHere('ITRScheduleI_Temp_Yearwise_SchIA');

export const taxedAccumulationChecks = checks({
  ITRScheduleI_Temp_Total_IA: inAll,
  // An accumulation that was refused in its own year belongs in neither Schedule I nor Schedule IA, so an amount taxed
  // that early is probably a mistake.
  ITRScheduleI_Temp_Yearwise_SchIA: warns(anyRow(Taxed, any(...taxedTooEarly)), [
    'An amount is shown as taxed in or before the year in which it was accumulated. Is the assessment year right?',
    'कोई राशि अपने संचय के वर्ष में या उससे पहले कर लगी दिखाई गई है। क्या निर्धारण वर्ष सही है?',
  ]),
  // Scripts find the checks by position, and expect these two before the others.
  ITRScheduleI_Temp_Yearwise_SchIA_2019: yearsHere.ITRScheduleI_Temp_Yearwise_SchIA_2019,
  ITRScheduleI_Temp_Yearwise_SchIA_2018: yearsHere.ITRScheduleI_Temp_Yearwise_SchIA_2018,
  ...yearsHere,
  ...moreThere('ITRScheduleI_Temp_Yearswise_SchI'),
});

export default page('IA_DA_schedule_ITR7/Schedule_IA_itr7', {
  title: ['Accumulated income taxed earlier', 'संचित आय जिस पर पहले कर लगा'],
  review: 'IA_DA_schedule_ITR7/preview_schedule_IA_itr7',
  body: [
    hint,
    rowsInList(
      ['When accumulated income was taxed under section 11(3)', 'धारा 11(3) के अधीन संचित आय पर कर कब लगा'],
      Taxed,
    ),
    taxedAccumulationChecks,
  ],
});
