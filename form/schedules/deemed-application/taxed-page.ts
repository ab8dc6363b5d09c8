import { check, checks, greater, isOneOf, page, rowsInList, rules } from '../../define';
import { ScheduleD as Deemed } from './fields';
import { compared } from '../accumulated-income/compared-checks';
import { YrOfAccumDtls as Taxed } from './taxed-fields';
import { columnsByYear } from '../accumulated-income/by-year-fields';

const { rows, hint, inAll, moreHere, moreThere } = compared(
  {
    schedule: ['Schedule DA', 'अनुसूची डीए'],
    table: Taxed,
    year: Taxed.YrOfAccumulationDA,
    amount: Taxed.Total,
  },
  { schedule: ['Schedule D', 'अनुसूची डी'], year: Deemed.AppliedYear, amount: Deemed.AmountTaxedEarlierAY },
);

/**
 * Income that was deemed applied, but not applied in the following year, is taxed in that following year (section
 * 11(1B)).
 */
const notBefore = columnsByYear(Taxed).flatMap(({ year, amount }) => {
  const { options } = Taxed.YrOfAccumulationDA.options!;
  // For a column of the year 2020, the codes 2019 and later are too late, and 2018 is the last one
  // that may have an amount.
  const tooLate = options.flatMap(([code]) => (Number(code) >= year - 1 ? code : []));
  // A column that is late enough for every option needs no check, and the empty list disappears in
  // flatMap.
  if (tooLate.length === 0) return [];
  return check(amount, {
    when: isOneOf(Taxed.YrOfAccumulationDA, ...tooLate),
    brokenWhen: greater(amount, 0),
    says: [
      'Income deemed applied in that year cannot have been taxed so early, unless Form 9A was refused. Move the amount to a later assessment year or, if it was refused, take it out of Schedule D altogether.',
      'यदि प्रपत्र 9क अस्वीकृत नहीं हुआ, तो उस वर्ष में उपयोजित मानी गई आय पर इतनी जल्दी कर नहीं लग सकता था। राशि बाद के निर्धारण वर्ष में भरें या, प्रपत्र अस्वीकृत हुआ हो तो, उसे अनुसूची डी से पूरी तरह हटाएँ।',
    ],
  });
});

export const taxedApplicationRules = rules(rows, notBefore);

/** The check for 2017 comes last, because the official form has none for that year. */
const { ITRScheduleD_Temp_Yearwise_SchD_2017, ...moreInScheduleD } = moreThere(
  'ITRScheduleD_Temp_Yearwise_SchD',
);

/**
 * The keys are spread in the order in which the checks should come. The check for 2017 is taken
 * out of its group by its full name, so that name has to change along with the prefix given to
 * moreThere.
 */
export const taxedApplicationChecks = checks({
  ITRScheduleD_Temp_Total_DA: inAll,
  ...moreInScheduleD,
  ...moreHere('ITRScheduleD_Temp_Yearwise_SchDA'),
  ITRScheduleD_Temp_Yearwise_SchD_2017,
});

export default page('IA_DA_schedule_ITR7/Schedule_DA_itr7', {
  title: ['Deemed application taxed earlier', 'उपयोजित मानी गई आय जिस पर पहले कर लगा'],
  review: 'IA_DA_schedule_ITR7/preview_schedule_DA_itr7',
  body: [
    hint,
    rowsInList(['When it was taxed under section 11(1B)', 'धारा 11(1ख) के अधीन उस पर कर कब लगा'], Taxed),
    taxedApplicationChecks,
  ],
});
