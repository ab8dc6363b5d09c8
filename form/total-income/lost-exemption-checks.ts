import { previousYear } from '../../law/year';
import {
  all,
  anyRow,
  checks,
  equal,
  fails,
  greater,
  isFilled,
  isYes,
  less,
  not,
  notEqual,
  note,
  rupees,
  shownWhen,
  silent,
  total,
  warns,
} from '../define';
import { isSection11 } from '../ticks';
import { isReportInOrder } from '../general/audit-shared';
import { Audits, AuditQuestions } from '../general/audit-fields';
import { hasPlacesInOtherModes } from '../schedules/corpus/totals';
import { Held } from '../schedules/funds/totals';
import { Additions, Disallowed, Elsewhere, PartB_TI3 } from './lost-exemption-fields';
import { Corpus } from '../schedules/application/fields';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { expenditureInIndia, otherCapitalExpenditure } from './lost-exemption-totals';

/**
 * Whether line 2 may be less than Schedule A because of spending abroad. Only trusts under section 11 enter that
 * separately in Schedule A.
 */
const maySpendAbroad = all(
  not(isSection11),
  isFilled(PartB_TI3.TotExpIncrdInInd),
  less(...expenditureInIndia),
);
export const spentAbroadAlone = shownWhen(
  maySpendAbroad,
  note(
    'Line 2, without the depreciation in 3 iii, is less than Schedule A shows for the objects. Leave out only what was spent outside India, and enter capital expenditure in 3 v, too.',
    'पंक्ति 2 (3 iii का अवक्षयण छोड़कर) अनुसूची ए के अनुसार उद्देश्यों के लिए उपयोजित राशि से कम है। केवल भारत के बाहर किया गया व्यय छोड़ें, और पूंजीगत व्यय 3 v में भी भरें।',
  ),
);

export const lostExemptionChecks = checks({
  PartB_TI3_Temp_TotIncomeForPY: warns(
    equal(PartB_TI3.TotIncomeForPY, 0),
    [
      `Schedules AI and VC show no income. Was ${previousYear} a year without any, even bank interest?`,
      `अनुसूची एआई और वीसी में कोई आय नहीं है। क्या वर्ष ${previousYear} बिना किसी आय के रहा, बैंक के ब्याज के भी बिना?`,
    ],
    { at: [ScheduleAI.RecptMainObj] },
  ),
  Additions_Temp_IncExp3BSec80G2B: warns(
    all(hasPlacesInOtherModes, equal(total(Additions.IncExp3BSec80G2B, Additions.IncExp1BSec80G2B), 0)),
    [
      `In Schedule J, ${rupees(Held.Places)} of corpus for notified places are invested outside section 11(5). Enter them as income here, in line 4 iv or 4 v, not in Schedule 115BBI. If taxed earlier, say so in Schedule J.`,
      `अनुसूची जे में अधिसूचित स्थानों के कॉर्पस के ${rupees(Held.Places)} धारा 11(5) के बाहर हैं। उन्हें आय मानकर यहाँ पंक्ति 4 iv या 4 v में भरें, अनुसूची 115खखझ में नहीं। पहले कर लगा हो, तो अनुसूची जे में बताएँ।`,
    ],
  ),
  Additions_Temp_TotAdditions: fails(
    all(greater(Additions.IncExp3BSec80G2B, 0), greater(Additions.IncExp1BSec80G2B, 0)),
    [
      'Corpus of a notified place is added either under section 11(1) or under section 10(23C), not under both. Remove one of the two amounts.',
      'अधिसूचित स्थान का कॉर्पस या तो धारा 11(1) के अधीन जोड़ा जाता है या धारा 10(23ग) के अधीन, दोनों के अधीन नहीं। दोनों में से एक राशि हटाएँ।',
    ],
  ),
  PartB_TI3_Temp2_TotExpIncrdInInd: fails(
    all(
      isFilled(PartB_TI3.TotExpIncrdInInd),
      greater(Disallowed.TotExpToBeDisallowed, PartB_TI3.TotExpIncrdInInd),
    ),
    [
      'Line 3 disallows more than line 2 holds. Enter in line 2 all spending that line 3 takes off, also what corpus or loans paid for, or correct line 3.',
      'पंक्ति 3 में पंक्ति 2 से अधिक राशि अननुज्ञात है। पंक्ति 3 में जो व्यय घटता है, वह पूरा पंक्ति 2 में भरें, कॉर्पस या ऋण से हुआ व्यय भी, या पंक्ति 3 सुधारें।',
    ],
  ),
  PartB_TI3_Temp1_TotExpIncrdInInd: warns(
    all(notEqual(...expenditureInIndia), not(maySpendAbroad)),
    [
      `Line 2 has ${rupees(PartB_TI3.TotExpIncrdInInd)}. Without the depreciation in 3 iii that is not the ${rupees(Elsewhere.Spent)} that Schedule A shows for the objects in India. Is the difference only depreciation of assets whose cost counted in no earlier year?`,
      `पंक्ति 2 में ${rupees(PartB_TI3.TotExpIncrdInInd)} हैं। 3 iii का अवक्षयण छोड़कर यह राशि अनुसूची ए से मेल नहीं खाती, जहाँ भारत में उद्देश्यों पर ${rupees(Elsewhere.Spent)} का खर्च है। क्या अंतर केवल उन आस्तियों का अवक्षयण है जिनकी लागत पिछले वर्षों में नहीं गिनी गई?`,
    ],
    {
      causes: [
        [
          [
            'Depreciation of assets whose cost counted in earlier years: enter it in 3 iii, too',
            'उन आस्तियों का अवक्षयण जिनकी लागत पिछले वर्षों में गिनी गई: उसे 3 iii में भी भरें',
          ],
          Disallowed.ApplicationOfInc,
        ],
        [
          ['Something else: make line 2 agree with Schedule A', 'कुछ और: पंक्ति 2 को अनुसूची ए से मिलाएँ'],
          PartB_TI3.TotExpIncrdInInd,
        ],
      ],
    },
  ),
  PartB_TI3_Temp_Roundoff_10_for_13: silent,
  PartB_TI3_Temp_TotIncome: warns(
    all(isYes(AuditQuestions.SubClauseiiSec12AViolateFlag), anyRow(Audits, isReportInOrder)),
    [
      '“Activities, changes and audits” says that the audit condition was violated, which ends the exemption, but also that the report was in time or condoned. Was it in the wrong form, 10BB instead of 10B?',
      '"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के अनुसार लेखापरीक्षा की शर्त का उल्लंघन हुआ, जिससे छूट नहीं मिलती, पर यह भी कि रिपोर्ट समय पर थी या विलंब की माफी मिली। क्या वह गलत प्रपत्र में थी, 10ख के बदले 10खख में?',
    ],
    {
      at: [AuditQuestions.SubClauseiiSec12AViolateFlag],
      causes: [
        [
          [
            'In the right form it keeps the exemption: answer No about it and, if nothing else was violated, about section 13(10)',
            'सही प्रपत्र में हो तो छूट बनी रहती है: उसके प्रश्न में "नहीं" चुनें, और यदि किसी और शर्त का उल्लंघन नहीं हुआ, तो धारा 13(10) के प्रश्न में भी',
          ],
          AuditQuestions.SubClauseiiSec12AViolateFlag,
        ],
      ],
    },
  ),
  PartB_TI3_Temp_TotIncome_Round: silent,
  ExpToBeDisallowed_Temp_CapitalExp: warns(
    all(greater(Disallowed.CapitalExp, 0), greater(Disallowed.CapitalExp, otherCapitalExpenditure)),
    [
      `Line 3 v disallows ${rupees(Disallowed.CapitalExp)}. Apart from 3 i, 3 ii and 3 iv, Schedule A has less capital expenditure. Did the organisation keep all it bought, and pay without loans or the old corpus of 3 i?`,
      `पंक्ति 3 v में ${rupees(Disallowed.CapitalExp)} अननुज्ञात हैं, जो 3 i, ii और iv के अलावा अनुसूची ए के पूंजीगत व्यय से अधिक हैं। क्या इससे खरीदी सभी आस्तियाँ संगठन के पास रहीं, और मूल्य ऋण या 3 i के पुराने कॉर्पस के बिना चुकाया गया?`,
    ],
    {
      causes: [
        [
          [
            'Corpus or loans also paid running costs: enter in C 5 and C 6 of Schedule A how much was capital expenditure, 0 if nothing was',
            'कॉर्पस या ऋण से चालू खर्च भी चुकाए गए: अनुसूची ए की C 5 और C 6 में भरें कि उसमें से पूंजीगत व्यय कितना था, कुछ न हो तो 0',
          ],
          Corpus.Capital,
        ],
        [
          [
            'Some of it was donated, or paid out of loans or the old corpus of 3 i: take that out of 3 v',
            'इसका कुछ भाग दान में दिया गया, या ऋण या 3 i के पुराने कॉर्पस से चुकाया गया: उसे 3 v से हटाएँ',
          ],
          Disallowed.CapitalExp,
        ],
      ],
    },
  ),
});
