import { days, rateOf } from '../../../law/year';
import {
  all,
  uncounted,
  checks,
  compute,
  en,
  equal,
  hi,
  ifElse,
  isFilled,
  isOneOf,
  isYes,
  less,
  line,
  not,
  note,
  notes,
  onlyWhen,
  page,
  rules,
  rupees,
  shownWhen,
  statement,
  sum,
  total,
  warn,
  warns,
} from '../../define';
import { Applies, isSection11, ScheduleWizard } from '../../ticks';
import { FilingStatus, OrgFirmInfo } from '../../general/fields';
import { accretedIncome } from '../accreted-income/checks';
import { ScheduleD } from '../deemed-application/fields';
import {
  accumulatedInExcess,
  isSpendingAbroadTaxed,
  spentAbroad,
} from '../../total-income/application-totals';
import { isForm10Open } from '../../total-income/unspent-shared';
import { TIAdditions } from '../../total-income/exempt-fields';
import { ApplicationOutSideIndiaNotObtained } from '../application/fields';
import { Schedule115BBI as Specified } from './fields';
import { hasPlacesInOtherModes } from '../corpus/totals';
import { Borrowings } from '../funds/fields';
import { Held } from '../funds/totals';
import { deemedIncome } from './totals';

export const specifiedIncomeChecks = checks({
  Schedule115BBI_Temp_80G2B: warns(
    all(hasPlacesInOtherModes, equal(total(TIAdditions.IncExp3BUS80G, TIAdditions.IncExp1BUS80G), 0)),
    [
      `In Schedule J, ${rupees(Held.Places)} of corpus for notified places are invested outside section 11(5). Enter them as income in line 7 vi or 7 vii of Part B1, not in Schedule 115BBI. If taxed earlier, say so in Schedule J.`,
      `अनुसूची जे में अधिसूचित स्थानों के कॉर्पस के ${rupees(Held.Places)} धारा 11(5) के बाहर हैं। उन्हें आय मानकर भाग ख1 की पंक्ति 7 vi या vii में भरें, अनुसूची 115खखझ में नहीं। पहले कर लगा हो, तो अनुसूची जे में बताएँ।`,
    ],
    { when: isYes(Applies.exemptIncome), at: [TIAdditions.IncExp3BUS80G] },
  ),
  Schedule115BBI_Temp_OTIA: warns(
    all(less(Specified.IncAccumulated15Per, Specified.KeptInExcess), not(isForm10Open)),
    [
      `${rupees(Specified.KeptInExcess)} of the income are neither applied nor set apart, but line 6 taxes only ${rupees(Specified.IncAccumulated15Per)}, at ${rateOf('5BBI')}%. Did the rest repay loans spent before ${en(days.corpusPutBack)} or the like, or is it still to be received?`,
      `आय में से ${rupees(Specified.KeptInExcess)} न उपयोजित हैं, न अलग रखे गए, पर पंक्ति 6 में केवल ${rupees(Specified.IncAccumulated15Per)} पर ${rateOf('5BBI')} % कर लगता है। क्या बाकी राशि ${hi(days.corpusPutBack)} से पहले खर्च हुए ऋण चुकाने जैसे खर्च में गई, या अभी मिलनी बाकी है?`,
    ],
    {
      when: isYes(Applies.exemptIncome),
      at: [Specified.IncAccumulated15Per],
      causes: [
        [
          [
            'It repaid a loan that was spent later: this counts as application, enter it in part A2 of Schedule J',
            'उससे बाद में खर्च हुआ ऋण चुकाया गया: यह उपयोजन में गिना जाता है, इसे अनुसूची जे के भाग A2 में भरें',
          ],
          Borrowings.Repayment,
        ],
      ],
    },
  ),
});

const isLessThanKept = all(
  isFilled(Specified.IncAccumulated15Per),
  less(Specified.IncAccumulated15Per, Specified.KeptInExcess),
);

export const specifiedIncomeRules = rules(
  // For research associations of section 10(21) this income is taxed in Part B-TI.
  compute(Specified.DeemedIncSec1023COr113, ifElse(isYes(Applies.trust), deemedIncome, 0)),
  // Income that was kept although no provision allows it, such as without Form 10 (section 115BBI, Explanation (a)).
  // The user enters less if a part of it was not kept, but spent otherwise or not yet received: that part is taxed at
  // normal rates.
  compute(Specified.IncAccumulated15Per, accumulatedInExcess, {
    when: isYes(Applies.exemptIncome),
    proposes: true,
  }),
  compute(Specified.KeptInExcess, accumulatedInExcess, { when: isYes(Applies.exemptIncome) }),
  compute(Specified.DeemedIncSec111B, ifElse(isYes(Applies.trust), sum(ScheduleD.AmountNotAppliedCurrAY), 0)),
  compute(Specified.IncSec111C, spentAbroad, { when: isSpendingAbroadTaxed, proposes: true }),
  warn(Specified.IncSec111C, {
    brokenWhen: less(Specified.IncSec111C, spentAbroad),
    says: [
      `B 6 of Schedule A has ${rupees(ApplicationOutSideIndiaNotObtained.Total)}, spent outside India without approval, but this line only ${rupees(Specified.IncSec111C)}. Enter in both what this year’s income paid, which is taxed at ${rateOf('5BBI')}%. Part C takes off the rest, such as corpus.`,
      `अनुसूची ए की पंक्ति B 6 में अनुमोदन के बिना भारत के बाहर खर्च हुए ${rupees(ApplicationOutSideIndiaNotObtained.Total)} हैं, पर यहाँ केवल ${rupees(Specified.IncSec111C)}। दोनों जगह वही राशि भरें जो इस वर्ष की आय से चुकाई गई: उस पर ${rateOf('5BBI')} % कर लगता है। बाकी, जैसे कॉर्पस से हुआ खर्च, भाग C में घटता है।`,
    ],
  }),
);

/**
 * An organisation without a date is not treated as old, and one formed on the very day the Act
 * begins is not either, since the comparison is strict.
 */
const isOlderThanAct = all(
  isFilled(OrgFirmInfo.DateOFFormOrIncorp),
  less(OrgFirmInfo.DateOFFormOrIncorp, days.actBegins),
);

export default page('new_schedules_itr7/Schedule_115BBI_itr7', {
  title: ['Specified income', 'विनिर्दिष्ट आय'],
  review: 'new_schedules_itr7/preview_schedule_115BBI_itr7',
  body: [
    ...notes(
      [
        `A trust or institution pays ${rateOf('5BBI')}% on this income under section 115BBI, without any deduction.`,
        `न्यास या संस्था की इस आय पर धारा 115खखझ के अधीन बिना किसी कटौती के ${rateOf('5BBI')} % कर लगता है।`,
      ],
      [
        'Line 3 is for what founders, trustees, office bearers or their relatives got without a fair return, except treatment or teaching in your own hospital or school.',
        'संस्थापकों, न्यासियों, पदाधिकारियों या उनके नातेदारों को उचित प्रतिफल के बिना जो मिला, वह पंक्ति 3 में आता है, पर संगठन के अपने अस्पताल या विद्यालय में मिली चिकित्सा या शिक्षा नहीं।',
      ],
      [
        'Line 4 is for income that lies in shares or other investments that section 11(5) does not allow.',
        'जो आय शेयरों या ऐसे विनिधानों में लगी है जिनकी धारा 11(5) अनुमति नहीं देती, वह पंक्ति 4 में आती है।',
      ],
      [
        `Shares of public sector companies do not count in line 4, nor do shares donated after ${en(days.giftsToBeInvested)}.`,
        `पब्लिक सेक्टर कंपनियों के शेयर और ${hi(days.giftsToBeInvested)} के बाद संदान में मिले शेयर पंक्ति 4 में नहीं गिने जाते।`,
      ],
      [
        'Leave the income of line 4 out of Schedule AI, but keep excess pay to trustees in part A of Schedule A.',
        'पंक्ति 4 की आय अनुसूची एआई में न भरें, पर न्यासियों को मिला अधिक वेतन अनुसूची ए के भाग A में भी रहने दें।',
      ],
    ),
    shownWhen(
      all(isSection11, isOlderThanAct),
      note(
        `In line 3 leave out what a binding term of a deed or of rules from before ${en(days.actBegins)} provides for (first proviso to section 13(1)(c)).`,
        `पंक्ति 3 में वह न भरें जो ${hi(days.actBegins)} से पहले के विलेख या नियमों की किसी अनिवार्य शर्त के अनुसार दिया गया (धारा 13(1)(ग) का पहला परंतुक)।`,
      ),
    ),
    shownWhen(
      isYes(ScheduleWizard.td115Flg),
      note(
        'In line 3 leave out assets that Schedule 115TD taxes: that tax is final (section 115TD(6)).',
        'पंक्ति 3 में वे आस्तियाँ न भरें जिन पर अनुसूची 115नघ में कर लगता है: वह कर अंतिम है (धारा 115नघ(6))।',
      ),
    ),
    shownWhen(
      isOneOf(FilingStatus.SecExemptionClaimed, '23CVI', '23CVIA'),
      note(
        `In line 4 also leave out shares of public companies that the corpus held on ${en(days.corpusSharesKept)}, with bonus shares (section 10(23C)).`,
        `पंक्ति 4 में पब्लिक कंपनियों के वे शेयर भी न भरें जो ${hi(days.corpusSharesKept)} को कॉर्पस में थे, बोनस शेयरों सहित (धारा 10(23ग))।`,
      ),
    ),
    statement(
      'Income taxed under section 115BBI',
      'धारा 115खखझ के अधीन कर योग्य आय',
      line(
        '7',
        Specified.Total,
        line('1', Specified.DeemedIncSec1023COr113),
        line('2', Specified.DeemedIncSec111B),
        line('3', Specified.DeemedIncSec1023COr131C),
        line('4', Specified.DeemedIncSec1023COr131D),
        onlyWhen(isSpendingAbroadTaxed, line('5', Specified.IncSec111C)),
        line('6', Specified.IncAccumulated15Per),
        onlyWhen(isLessThanKept, uncounted('', Specified.KeptInExcess)),
      ),
    ),
    specifiedIncomeChecks,
    accretedIncome,
  ],
});
