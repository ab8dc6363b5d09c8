/*
 * Declares the data of Schedule D: a table with one row for each year and reason, and a separate
 * entity for the total over these rows. The user enters the year, the reason and the amounts,
 * while the rules and the statement in page.ts fill in the rest. Labels and help texts take their
 * dates and years from law/year, so they move with the year of the form.
 */
import { days, previousYear, yearsEarlier } from '../../../law/year';
import {
  all,
  amount,
  choice,
  en,
  entity,
  hi,
  isYes,
  note,
  optionList,
  shownWhen,
  table,
  text,
} from '../../define';
import { YEARS_OF_DEEMED_APPLICATION } from '../../options/years';
import { Applies, isSection11 } from '../../ticks';

const PLACE = 'ITRForm7.ScheduleD';

const REASONS = optionList('reasonsOfDeemedApplication', [
  ['1', 'Income not received during the year', 'वर्ष में आय का प्राप्त न होना'],
  ['2', 'Any other reason', 'कोई अन्य कारण'],
]);
/**
 * This code has to stay the same as the second entry of REASONS, because page.ts compares the
 * chosen reason with it to decide which rules apply.
 */
export const REASON_OF_DEEMED_APPLICATION = { other: '2' } as const;

/** Says where Form 9A of this year is entered, since Schedule D has no line for it. */
export const formOfThisYear = shownWhen(
  all(isSection11, isYes(Applies.exemptIncome)),
  note(
    'What Form 9A of this year names is entered in line 6 iv of “Total income”.',
    'इस वर्ष के प्रपत्र 9क की राशि "कुल आय" की पंक्ति 6 iv में भरी जाती है।',
  ),
);

/**
 * AmountReqdToBeApplied is the part of AmountAppliedPY that has fallen due, so it can be smaller.
 * With 100 deemed applied and 60 due, 40 stay in BalanceAmount whatever happens to the 60.
 * AmountToBeApplied, AmountNotAppliedCurrAY and BalanceAmount are derived in page.ts.
 */
export const ScheduleD = table('ScheduleD', `${PLACE}.Rows`, {
  AppliedYear: choice(
    'Year of deemed application',
    'वर्ष जिसमें आय उपयोजित मानी गई',
    YEARS_OF_DEEMED_APPLICATION,
  ),
  AmountAppliedPY: amount('Amount deemed to have been applied', 'उपयोजित मानी गई राशि', {
    help: [
      `Enter the amount of Form 9A, less what was really applied by ${en(days.lastYearEnds)}.`,
      `प्रपत्र 9क की राशि में से ${hi(days.lastYearEnds)} तक वास्तव में उपयोजित राशि घटाकर भरें।`,
    ],
  }),
  DeemedApplicationReason: choice('Reason of deemed application', 'आय को उपयोजित मानने का कारण', REASONS),
  ReasonDesc: text('Description of the other reason', 'अन्य कारण का वर्णन', { length: 125 }),
  AmountReqdToBeApplied: amount(
    `Of this, to be applied by ${en(days.yearEnds)}`,
    `इसमें से, ${hi(days.yearEnds)} तक उपयोजित की जाने वाली राशि`,
    {
      help: [
        `Enter the income that was received in ${yearsEarlier(1)} or taxed earlier, not what came only in ${previousYear}. What was deemed applied in ${yearsEarlier(1)} for another reason belongs here whole (section 11(1B)).`,
        `वह आय भरें जो ${yearsEarlier(1)} में प्राप्त हुई या जिस पर पहले कर लगा, वह नहीं जो ${previousYear} में ही मिली। जो आय ${yearsEarlier(1)} में किसी अन्य कारण से उपयोजित मानी गई, वह पूरी यहाँ आती है (धारा 11(1ख))।`,
      ],
    },
  ),
  AmountTaxedEarlierAY: amount('Taxed in earlier assessment years', 'राशि जिस पर पिछले निर्धारण वर्षों में कर लगा'),
  AmountToBeApplied: amount(`To be applied in ${previousYear}`, `${previousYear} में उपयोजित की जाने वाली राशि`),
  AmountAppliedCurrAY: amount(`Applied in ${previousYear}`, `${previousYear} में उपयोजित राशि`, {
    help: [
      `Enter only what was paid by ${en(days.yearEnds)}, here and in part A of Schedule A.`,
      `केवल वह राशि भरें जिसका भुगतान ${hi(days.yearEnds)} तक हुआ, यहाँ और अनुसूची ए के भाग A में।`,
    ],
  }),
  AmountNotAppliedCurrAY: amount(
    'Not applied in time: deemed income under section 11(1B)',
    'समय पर उपयोजित न हुई: धारा 11(1ख) के अधीन आय मानी गई राशि',
  ),
  BalanceAmount: amount('Balance still deemed applied', 'अब भी उपयोजित मानी गई शेष राशि'),
});

/**
 * The total has its own entity because it exists once, not once per row. Its path lies beside the
 * rows under the same PLACE, and page.ts computes it as the sum of AmountAppliedPY.
 */
export const ITRScheduleD = entity('ITRScheduleD', `${PLACE}.ITRScheduleD`, {
  TotAmountAppliedPY: amount('Total of the amounts deemed applied', 'उपयोजित मानी गई राशियों का योग', {
    rulesUnder: 'ScheduleD_TotAmountAppliedPY',
    countedLast: true,
  }),
});
