import { days, previousYear, terms, yearsEarlier } from '../../../law/year';
import {
  all,
  beside,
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
  isYes,
  less,
  line,
  minus,
  not,
  notBelowZero,
  note,
  onlyWhen,
  page,
  required,
  rowsInEditor,
  rules,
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

const { yearsOfAccumulation: term } = terms;
/** By the term of the Act this money may still be spent. */
const endsTooEarly = all(not(hasEnded), greater(AmountNotUtilized, 0));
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
        beside('1', AccumlatedYear),
        line('2', AmountAccumlated),
        beside('3', Accumulation.AccumulationPurpose),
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
    beside('12', AmountInvested),
    beside('13', AmountInvestedInOtherMode),
    beside('14', AmountNotUtilized, [
      'Not utilised within the period of accumulation, beyond 13',
      '13 के अतिरिक्त, संचय की अवधि में उपयोग न की गई राशि',
    ]),
    onlyWhen(endsTooEarly, beside('', Accumulation.EndedEarlier)),
    onlyWhen(isPartLeft, beside('', Accumulation.NotShown)),
    beside('15', Accumulation.AmountDeemedUs11, [
      'Deemed income under section 11(3): 9 + 10 + 13 + 14',
      'धारा 11(3) के अधीन आय मानी गई राशि: 9 + 10 + 13 + 14',
    ]),
  ),
);

/** Section 11(3)(c) as it reads since the assessment year before this one, and as several tribunals apply it to older money. */
const inYearAfterTerm = shownWhen(
  equal(AccumlatedYear, yearBefore(term + 1)),
  note(
    `The ${term} years ended on ${en(days.lastYearEnds)}. Several tribunals let the year after count, too: then what was not spent in ${previousYear} is income of this year (14). By the letter of section 11(3) it was income of ${yearsEarlier(1)}: enter in 6 what was taxed there.`,
    `${term} वर्ष ${hi(days.lastYearEnds)} को समाप्त हुए। कई अधिकरणों के अनुसार अगला वर्ष भी गिना जाता है: तब जो ${previousYear} में खर्च नहीं हुआ वह इस वर्ष की आय है (14)। धारा 11(3) के शब्दों के अनुसार वह ${yearsEarlier(1)} की आय थी: जिस राशि पर तब कर लगा उसे 6 में भरें।`,
  ),
);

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
      `An accumulation of ${yearsEarlier(term + 2)} can still be open only if a court order prevented its use. Check the year, enter in 6 what was taxed earlier, or delete the row if no Form 10 named this money.`,
      `${yearsEarlier(term + 2)} का संचय तभी शेष हो सकता है जब न्यायालय के आदेश से उसका उपयोग रुका हो। वर्ष जाँचें, जिस राशि पर पहले कर लगा उसे 6 में भरें, या यदि यह राशि किसी प्रपत्र 10 में नहीं थी, तो पंक्ति हटाएँ।`,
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
    brokenWhen: all(endsTooEarly, not(isYes(Accumulation.EndedEarlier))),
    says: [
      `What is not yet spent is taxed here, although it may be spent within ${term} years. Remove it, and enter in 12 what is invested or in a bank. If Form 10 named a shorter period that has ended, answer Yes below.`,
      `जो अभी खर्च नहीं हुआ, उस पर यहाँ कर लगता है, जबकि उसे ${term} वर्ष में खर्च किया जा सकता है। इसे हटाएँ, और जो विनिहित या बैंक में है उसे 12 में भरें। यदि प्रपत्र 10 में इससे छोटी अवधि थी जो समाप्त हो चुकी है, तो नीचे "हाँ" चुनें।`,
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
        'More is invested (12 and 13) than the balance (11). Correct 12 or 13.',
        'विनिहित राशि (12 और 13) शेष राशि (11) से अधिक है। 12 या 13 सुधारें।',
      ],
    ),
    ScheduleI_Temp_AmountDeemedUs11: warns(
      all(hasEnded, less(total(AmountInvestedInOtherMode, AmountNotUtilized), BalanceAmount)),
      [
        `The period of accumulation has ended, but the balance is not fully shown as income. Enter the rest in 14 unless a court order allows more time.`,
        `संचय की अवधि समाप्त हो चुकी है, पर पूरा शेष आय के रूप में नहीं दिखाया गया। यदि न्यायालय के आदेश से और समय नहीं मिला है, तो बची राशि 14 में भरें।`,
      ],
    ),
    ScheduleI_Temp_AmountDeemedUs11_3: warns(isPartLeft, [
      `A part of the balance (11) is not shown as invested. What was spent in ${previousYear} belongs in 8, what lay in a bank or another mode of section 11(5) in 12, and only what lay elsewhere in 13.`,
      `शेष राशि (11) का एक भाग विनिहित नहीं दिखाया गया। जो ${previousYear} में खर्च हुआ उसे 8 में भरें, जो बैंक में या धारा 11(5) के किसी अन्य ढंग में था उसे 12 में, और 13 में केवल वह जो कहीं और था।`,
    ]),
    ScheduleI_Temp_AmountDeemedUs11_2: fails(
      greater(total(AmountInvestedInOtherMode, AmountNotUtilized), left),
      [
        'Lines 13 and 14 together are more than the balance (11). Enter each amount in only one of them.',
        '13 और 14 मिलकर शेष राशि (11) से अधिक हैं। प्रत्येक राशि इनमें से केवल एक में भरें।',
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
