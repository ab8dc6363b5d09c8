import { days, yearsEarlier } from '../../../law/year';
import {
  all,
  atLeastNil,
  uncounted,
  check,
  compute,
  en,
  equal,
  formula,
  greater,
  hi,
  ifElse,
  isFilled,
  line,
  minus,
  not,
  notBelowZero,
  notEqual,
  page,
  required,
  rowsInEditor,
  rules,
  rupees,
  section,
  shownWhen,
  statement,
  sum,
  through,
  warn,
} from '../../define';
import { yearBefore } from '../../options/years';
import { REASON_OF_DEEMED_APPLICATION, formOfThisYear, ITRScheduleD, ScheduleD as Deemed } from './fields';

const {
  AmountAppliedPY,
  AmountReqdToBeApplied,
  AmountTaxedEarlierAY,
  AmountToBeApplied,
  AmountAppliedCurrAY,
  AmountNotAppliedCurrAY,
} = Deemed;

const forOtherReason = equal(Deemed.DeemedApplicationReason, REASON_OF_DEEMED_APPLICATION.other);

/**
 * Whether the income could be taxed only in an earlier year. Income that was deemed applied for a reason other than
 * late receipt is taxed in the following year (section 11(1B)).
 */
const fellDueEarlier = all(
  forOtherReason,
  isFilled(Deemed.AppliedYear),
  notEqual(Deemed.AppliedYear, yearBefore(1)),
);

const application = statement(
  'What became of it',
  'उसका क्या हुआ',
  atLeastNil(
    line(
      '8',
      AmountNotAppliedCurrAY,
      through(
        (left) => ifElse(fellDueEarlier, 0, notBelowZero(left)),
        line('6', AmountToBeApplied, line('4', AmountReqdToBeApplied), minus('5', AmountTaxedEarlierAY)),
      ),
      minus('7', AmountAppliedCurrAY),
    ),
  ),
  uncounted('9', Deemed.BalanceAmount, [
    'Balance still deemed applied (amount deemed applied - 5 - 7 - 8)',
    'अब भी उपयोजित मानी गई शेष राशि (उपयोजित मानी गई राशि - 5 - 7 - 8)',
  ]),
);

export const deemedApplicationRules = rules(
  required(Deemed.AppliedYear),
  warn(Deemed.AppliedYear, {
    when: fellDueEarlier,
    brokenWhen: greater(AmountAppliedPY, AmountTaxedEarlierAY),
    says: [
      `These ${rupees(AmountAppliedPY)} had to be applied, or else taxed, in the year after their own. Take off what was applied then, and enter in 5 what was taxed. Only for the rest, the return of that year is to be corrected.`,
      `इन ${rupees(AmountAppliedPY)} का उपयोजन अपने वर्ष के अगले वर्ष में होना था, नहीं तो इन पर उसी वर्ष कर लगना था। जो राशि तब उपयोजित हुई उसे घटाएँ, और जिस पर कर लगा उसे 5 में भरें। केवल बाकी राशि के लिए उस वर्ष की विवरणी सुधारनी है।`,
    ],
  }),
  required(AmountAppliedPY),
  required(Deemed.DeemedApplicationReason),
  required(Deemed.ReasonDesc, { when: forOtherReason }),
  required(AmountReqdToBeApplied),
  // Only income that was not received may be applied later than in the following year (Explanation 1(2) to section
  // 11(1)).
  compute(
    AmountReqdToBeApplied,
    ifElse(fellDueEarlier, formula`${AmountTaxedEarlierAY} || 0`, formula`${AmountAppliedPY} || null`),
    { when: forOtherReason, proposes: true },
  ),
  check(AmountReqdToBeApplied, {
    brokenWhen: greater(AmountReqdToBeApplied, AmountAppliedPY),
    says: [
      'This is more than the amount deemed to have been applied. Enter at most that amount.',
      'यह उपयोजित मानी गई राशि से अधिक है। अधिकतम उतनी राशि भरें।',
    ],
  }),
  check(AmountReqdToBeApplied, {
    when: all(forOtherReason, not(fellDueEarlier)),
    brokenWhen: notEqual(AmountReqdToBeApplied, AmountAppliedPY),
    says: [
      `All of the amount deemed applied had to be used by ${en(days.yearEnds)}, as it was not for want of receipt. Enter the whole amount.`,
      `उपयोजित मानी गई पूरी राशि ${hi(days.yearEnds)} तक उपयोजित की जानी थी, क्योंकि कारण आय का प्राप्त न होना नहीं था। पूरी राशि भरें।`,
    ],
  }),
  check(AmountTaxedEarlierAY, {
    when: equal(Deemed.AppliedYear, yearBefore(1)),
    brokenWhen: greater(AmountTaxedEarlierAY, 0),
    says: [
      `What was deemed applied in ${yearsEarlier(1)} is taxed in this return at the earliest, unless Form 9A was refused. Remove the amount and, if it was refused, take it off the amount deemed applied, too.`,
      `यदि प्रपत्र 9क अस्वीकृत नहीं हुआ, तो ${yearsEarlier(1)} में उपयोजित मानी गई राशि पर कर सबसे पहले इसी विवरणी में लगता है। यह राशि हटाएँ; प्रपत्र अस्वीकृत हुआ हो, तो इसे उपयोजित मानी गई राशि में से भी घटाएँ।`,
    ],
  }),
  check(AmountTaxedEarlierAY, {
    brokenWhen: greater(AmountTaxedEarlierAY, AmountReqdToBeApplied),
    says: [
      'More was taxed than had to be applied (4). What was taxed belongs in line 4, too: add it there, or correct this amount.',
      'उपयोजित की जाने वाली राशि (4) से अधिक पर कर दिखाया गया है। जिस राशि पर कर लगा वह पंक्ति 4 में भी आती है: उसे वहाँ जोड़ें, या यह राशि सुधारें।',
    ],
  }),
  check(AmountAppliedCurrAY, {
    brokenWhen: all(
      greater(AmountAppliedCurrAY, 0),
      greater(AmountAppliedCurrAY, formula`${AmountAppliedPY} - ${AmountTaxedEarlierAY}`),
    ),
    says: [
      'More was applied than was left of the amount deemed applied after line 5. Enter at most that amount.',
      'उपयोजित मानी गई राशि में से पंक्ति 5 घटाकर जो शेष है, उससे अधिक उपयोजित दिखाई गई है। अधिकतम उतनी राशि भरें।',
    ],
  }),
  compute(
    Deemed.BalanceAmount,
    formula`${AmountAppliedPY} - ${AmountTaxedEarlierAY} - ${AmountAppliedCurrAY} - ${AmountNotAppliedCurrAY}`,
  ),
  compute(ITRScheduleD.TotAmountAppliedPY, sum(AmountAppliedPY)),
);

/**
 * The description of the reason is shown under the same condition under which it is required. If
 * the two differed, the user could be asked for a field that isn't visible.
 */
export default page('schedule_d_itr7/schedule_d_itr7', {
  title: ['Deemed application of earlier years', 'पिछले वर्षों में उपयोजित मानी गई आय'],
  review: 'schedule_d_itr7/preview_schedule_D_itr7',
  body: [
    formOfThisYear,
    rowsInEditor(
      [
        'Income deemed to have been applied (Form 9A), one row for each year and reason',
        'उपयोजित मानी गई आय (प्रपत्र 9क), प्रत्येक वर्ष और कारण के लिए एक पंक्ति',
      ],
      Deemed,
      {
        popUp: true,
        columns: [
          Deemed.AppliedYear,
          AmountAppliedPY,
          AmountAppliedCurrAY,
          AmountNotAppliedCurrAY,
          Deemed.BalanceAmount,
        ],
        elements: [
          section(
            'Deemed application',
            'उपयोजित मानी गई आय',
            Deemed.AppliedYear,
            AmountAppliedPY,
            Deemed.DeemedApplicationReason,
            shownWhen(forOtherReason, Deemed.ReasonDesc),
          ),
          application,
        ],
        totals: [ITRScheduleD.TotAmountAppliedPY, AmountNotAppliedCurrAY],
      },
    ),
  ],
});
