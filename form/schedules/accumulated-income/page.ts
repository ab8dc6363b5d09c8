import { days, previousYear, terms, yearsEarlier } from '../../../law/year';
import {
  all,
  uncounted,
  check,
  checks,
  compute,
  en,
  equal,
  fails,
  formula,
  greater,
  group,
  hi,
  less,
  line,
  minus,
  not,
  notBelowZero,
  notes,
  onlyWhen,
  page,
  required,
  rowsInEditor,
  rules,
  rupees,
  shownWhen,
  statement,
  sum,
  total,
  warn,
  warns,
  type Field,
  type Text,
} from '../../define';
import { yearBefore } from '../../options/years';
import { ITRScheduleI, ScheduleI as Accumulation } from './fields';
import { hasEnded } from './shared';

const {
  AccumlatedYear,
  AmountAccumlated,
  AmountAppliedPreviousYear,
  AmountTaxedInAnyEarlierAY,
  AmountAppliedDuringYearOtherPurpose,
  AmountCreditedTrust,
  BalanceAmount,
  AmountInvested,
  AmountInvestedInOtherMode,
  AmountNotUtilized,
} = Accumulation;

/**
 * The years the Act gives for spending, counted from the year after the accumulation. With a term
 * of 5, `yearBefore(5)` is the year whose term ends with this one, `yearBefore(6)` the one whose
 * term ended last year, and `yearBefore(7)` needs a court order.
 */
const { yearsOfAccumulation: term } = terms;
const isPartLeft = all(not(hasEnded), greater(Accumulation.NotShown, 0));

const accumulation = statement(
  'Accumulation',
  'संचय',
  line(
    '11',
    BalanceAmount,
    line(
      '7',
      Accumulation.BalanceAvailableForApplication,
      line(
        '5',
        Accumulation.BalanceAfterPY,
        uncounted('1', AccumlatedYear),
        line('2', AmountAccumlated),
        uncounted('3', Accumulation.AccumulationPurpose),
        minus('4', AmountAppliedPreviousYear),
      ),
      minus('6', AmountTaxedInAnyEarlierAY),
    ),
    minus('8', Accumulation.AmountAppliedDuringYear),
    minus('9', AmountAppliedDuringYearOtherPurpose),
    minus('10', AmountCreditedTrust),
  ),
  group(
    'What became of the balance',
    'शेष का क्या हुआ',
    uncounted('12', AmountInvested),
    uncounted('13', AmountInvestedInOtherMode),
    uncounted('14', AmountNotUtilized, [
      'Not utilised within the period of accumulation, beyond 13',
      '13 के अतिरिक्त, संचय की अवधि में उपयोग न की गई राशि',
    ]),
    onlyWhen(isPartLeft, uncounted('', Accumulation.NotShown)),
    uncounted('15', Accumulation.AmountDeemedUs11, [
      'Deemed income under section 11(3): 9 + 10 + 13 + 14',
      'धारा 11(3) के अधीन आय मानी गई राशि: 9 + 10 + 13 + 14',
    ]),
  ),
);

/**
 * Notes on money whose term ended last year. Section 11(3)(c) was changed in the previous assessment year, and several
 * tribunals also apply the new version to older accumulations.
 */
const inYearAfterTerm = shownWhen(
  equal(AccumlatedYear, yearBefore(term + 1)),
  ...notes(
    [
      `The ${term} years ended on ${en(days.lastYearEnds)}. By the letter of section 11(3), what was left then was income of ${yearsEarlier(1)}: enter in 6 what was taxed there.`,
      `${term} वर्ष ${hi(days.lastYearEnds)} को समाप्त हुए। धारा 11(3) के शब्दों के अनुसार जो तब बचा, वह ${yearsEarlier(1)} की आय थी: जिस राशि पर तब कर लगा, उसे 6 में भरें।`,
    ],
    [
      `Several tribunals let the year after count, too. Then what was not spent in ${previousYear} is income of this year, and belongs in 14.`,
      `कई अधिकरणों के अनुसार अगला वर्ष भी गिना जाता है। तब जो ${previousYear} में खर्च नहीं हुआ, वह इस वर्ष की आय है और 14 में आता है।`,
    ],
  ),
);

/**
 * Breaks on an amount above zero, but only for the latest year that can be behind the
 * accumulation, `yearBefore(1)`. Money set aside in that year cannot have been applied or taxed
 * before the year ended, while for older years the same amount is plausible.
 */
const notBeforeItsYear = (amount: Field, says: Text) =>
  check(amount, { when: equal(AccumlatedYear, yearBefore(1)), brokenWhen: greater(amount, 0), says });

export const accumulationRules = rules(
  required(AccumlatedYear),
  warn(AccumlatedYear, {
    brokenWhen: all(
      equal(AccumlatedYear, yearBefore(term + 2)),
      greater(Accumulation.BalanceAvailableForApplication, 0),
    ),
    says: [
      `Only a court order keeps accumulations of ${yearsEarlier(term + 2)} open, and ${rupees(Accumulation.BalanceAvailableForApplication)} are left. Is there one? If not, enter what was spent (4) or taxed (6) earlier, or correct the year. What no Form 10 named does not belong here.`,
      `${yearsEarlier(term + 2)} का संचय केवल न्यायालय के आदेश से अब तक खुला रह सकता है, और यहाँ ${rupees(Accumulation.BalanceAvailableForApplication)} शेष हैं। क्या ऐसा आदेश है? यदि नहीं, तो पहले खर्च हुई राशि 4 में और जिस पर पहले कर लगा वह 6 में भरें, या वर्ष सुधारें। जो किसी प्रपत्र 10 में नहीं था वह यहाँ नहीं आता।`,
    ],
  }),
  required(AmountAccumlated),
  required(Accumulation.AccumulationPurpose),
  notBeforeItsYear(AmountAppliedPreviousYear, [
    `What was accumulated in ${yearsEarlier(1)} was still whole on ${en(days.lastYearEnds)}. Remove the amount.`,
    `${yearsEarlier(1)} में संचित राशि ${hi(days.lastYearEnds)} को पूरी शेष थी। यह राशि हटाएँ।`,
  ]),
  notBeforeItsYear(AmountTaxedInAnyEarlierAY, [
    `What was accumulated in ${yearsEarlier(1)} is taxed in this return at the earliest, unless Form 10 was refused. Remove the amount and, if it was refused, take it off the amount accumulated, too.`,
    `यदि प्रपत्र 10 अस्वीकृत नहीं हुआ, तो ${yearsEarlier(1)} में संचित राशि पर कर सबसे पहले इसी विवरणी में लगता है। यह राशि हटाएँ; प्रपत्र अस्वीकृत हुआ हो, तो इसे संचित राशि में से भी घटाएँ।`,
  ]),
  compute(
    AmountNotUtilized,
    formula`${notBelowZero(formula`${BalanceAmount} - ${AmountInvestedInOtherMode}`)} || null`,
    { when: hasEnded, proposes: true },
  ),
  compute(
    Accumulation.NotShown,
    notBelowZero(
      formula`${BalanceAmount} - ${AmountInvested} - ${AmountInvestedInOtherMode} - ${AmountNotUtilized}`,
    ),
  ),
  warn(AmountNotUtilized, {
    // Warns only while the Act still allows this money to be spent.
    brokenWhen: all(not(hasEnded), greater(AmountNotUtilized, 0)),
    says: [
      `${rupees(AmountNotUtilized)} are taxed here, although the Act leaves ${term} years to spend them. Did Form 10 name a shorter period, which had ended by ${en(days.yearEnds)}? If not, they belong in 12, if invested or in a bank.`,
      `${rupees(AmountNotUtilized)} पर यहाँ कर लगता है, जबकि अधिनियम उन्हें खर्च करने के लिए ${term} वर्ष देता है। क्या प्रपत्र 10 में इससे छोटी अवधि थी, जो ${hi(days.yearEnds)} तक समाप्त हो चुकी थी? यदि नहीं, तो विनिहित या बैंक में होने पर वे 12 में आते हैं।`,
    ],
  }),
  compute(
    Accumulation.AmountDeemedUs11,
    total(
      AmountAppliedDuringYearOtherPurpose,
      AmountCreditedTrust,
      AmountInvestedInOtherMode,
      AmountNotUtilized,
    ),
  ),
  compute(ITRScheduleI.TotAmountAccumlated, sum(AmountAccumlated)),
);

const left = notBelowZero(BalanceAmount);

export const ofAccumulation = checks(
  {
    ScheduleI_Temp_BalanceAmount: fails(less(BalanceAmount, 0), [
      'More was applied, paid or taxed than was accumulated. Correct the amounts.',
      'संचित राशि से अधिक उपयोजित, भुगतान या कर योग्य दिखाई गई है। राशियाँ सुधारें।',
    ]),
    ScheduleI_Temp_AmountDeemedUs11_1: fails(
      greater(total(AmountInvested, AmountInvestedInOtherMode), left),
      [
        'More is invested (12 and 13) than the balance (11). Correct 12 or 13, or a line above that makes the balance too low.',
        'विनिहित राशि (12 और 13) शेष राशि (11) से अधिक है। 12 या 13 सुधारें, या ऊपर की वह पंक्ति जिससे शेष राशि कम हो गई।',
      ],
    ),
    ScheduleI_Temp_AmountDeemedUs11: warns(
      all(hasEnded, less(total(AmountInvestedInOtherMode, AmountNotUtilized), BalanceAmount)),
      [
        `The period of accumulation has ended, but not all ${rupees(BalanceAmount)} are shown as income. Does a court order allow more time? If not, spending on its purpose belongs in 4 or 8, what was taxed earlier in 6, the rest in 14.`,
        `संचय की अवधि समाप्त हो चुकी है, पर पूरे ${rupees(BalanceAmount)} आय के रूप में नहीं दिखाए गए। क्या न्यायालय के आदेश से और समय मिला है? यदि नहीं, तो जो राशि संचय के प्रयोजन पर खर्च हुई वह 4 या 8 में आती है, जिस पर पहले कर लगा वह 6 में, बाकी 14 में।`,
      ],
    ),
    ScheduleI_Temp_AmountDeemedUs11_3: warns(isPartLeft, [
      `${rupees(Accumulation.NotShown)} of the balance (11) are missing below. Money in a bank belongs in 12 or, if the period in Form 10 ended by ${en(days.yearEnds)}, in 14; spending on its purpose in 8. Was it income not received by then?`,
      `शेष राशि (11) में से ${rupees(Accumulation.NotShown)} नीचे नहीं दिखाए गए। बैंक में रखी राशि 12 में आती है या, यदि प्रपत्र 10 की अवधि ${hi(days.yearEnds)} तक समाप्त हुई, तो 14 में; अपने प्रयोजन पर खर्च हुई राशि 8 में। क्या यह ऐसी आय थी जो तब तक मिली नहीं थी?`,
    ]),
    ScheduleI_Temp_AmountDeemedUs11_2: fails(
      greater(total(AmountInvestedInOtherMode, AmountNotUtilized), left),
      [
        'Lines 13 and 14 together are more than the balance (11). Enter each amount in only one of them, or correct the line that is wrong.',
        '13 और 14 मिलकर शेष राशि (11) से अधिक हैं। प्रत्येक राशि इनमें से केवल एक में भरें, या जो पंक्ति गलत है उसे सुधारें।',
      ],
    ),
  },
  Accumulation,
);

export default page('one_page_modules_itr7/schedule_i_itr7', {
  title: ['Income accumulated in earlier years', 'पिछले वर्षों में संचित आय'],
  review: 'preview_screens_1_itr7/preview_schedule_i_itr7',
  body: [
    rowsInEditor(
      [
        'Accumulations under section 11(2) or 10(23C), one row for each year and purpose',
        'धारा 11(2) या 10(23ग) के अधीन संचय, प्रत्येक वर्ष और प्रयोजन के लिए एक पंक्ति',
      ],
      Accumulation,
      {
        popUp: true,
        columns: [
          AccumlatedYear,
          AmountAccumlated,
          Accumulation.AmountAppliedDuringYear,
          BalanceAmount,
          Accumulation.AmountDeemedUs11,
        ],
        elements: [inYearAfterTerm, accumulation, ofAccumulation],
        totals: [ITRScheduleI.TotAmountAccumlated, Accumulation.AmountDeemedUs11],
      },
    ),
  ],
});
