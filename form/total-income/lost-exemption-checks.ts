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
import { Additions, Disallowed, Elsewhere, PartB_TI3 } from './lost-exemption-fields';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { expenditureInIndia, otherCapitalExpenditure } from './lost-exemption-totals';

/** Schedule A asks only trusts how much of it was spent abroad. */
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
      'Schedules AI and VC show no income for the previous year. Was there none?',
      'अनुसूची एआई और वीसी में पूर्ववर्ष की कोई आय नहीं है। क्या कोई आय नहीं हुई?',
    ],
    { at: [ScheduleAI.RecptMainObj] },
  ),
  Additions_Temp_IncExp3BSec80G2B: warns(
    all(hasPlacesInOtherModes, equal(total(Additions.IncExp3BSec80G2B, Additions.IncExp1BSec80G2B), 0)),
    [
      'In Schedule J, corpus for places notified under section 80G(2)(b) is invested in modes other than those of section 11(5). Is it no deemed income? Deemed income is added here.',
      'अनुसूची जे में धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों का कॉर्पस धारा 11(5) से भिन्न ढंगों से विनिहित है। क्या वह आय नहीं मानी जाती? मानी गई आय यहाँ जुड़ती है।',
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
      'The total expenditure to be disallowed exceeds the total expenditure incurred in India. Correct one of the two.',
      'अननुज्ञात किया जाने वाला कुल व्यय भारत में किए गए कुल व्यय से अधिक है। दोनों में से एक सुधारें।',
    ],
  ),
  PartB_TI3_Temp1_TotExpIncrdInInd: warns(all(notEqual(...expenditureInIndia), not(maySpendAbroad)), [
    `Line 2 has ${rupees(PartB_TI3.TotExpIncrdInInd)}. Without the depreciation in 3 iii that differs from the ${rupees(Elsewhere.Spent)} that were applied to the objects in India by Schedule A. Does line 2 hold all expenditure and depreciation for them once, and nothing else?`,
    `पंक्ति 2 में ${rupees(PartB_TI3.TotExpIncrdInInd)} है। 3 iii का अवक्षयण छोड़कर यह अनुसूची ए के अनुसार उद्देश्यों के लिए भारत में उपयोजित ${rupees(Elsewhere.Spent)} से भिन्न है। क्या पंक्ति 2 में उनके लिए हुआ पूरा व्यय और अवक्षयण एक बार है, और कुछ नहीं?`,
  ]),
  PartB_TI3_Temp_Roundoff_10_for_13: silent,
  PartB_TI3_Temp_TotIncome: warns(
    all(isYes(AuditQuestions.SubClauseiiSec12AViolateFlag), anyRow(Audits, isReportInOrder)),
    [
      '“Activities, changes and audits” says that the condition on audit is violated, but it also names an audit of the trust or institution whose report was furnished in time, or its delay condoned. Are both right?',
      '"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के अनुसार लेखापरीक्षा की शर्त का उल्लंघन हुआ, पर वहाँ न्यास या संस्था की ऐसी लेखापरीक्षा भी दी गई है जिसकी रिपोर्ट समय पर प्रस्तुत हुई या जिसके विलंब की माफी मिली। क्या दोनों सही हैं?',
    ],
    { at: [AuditQuestions.SubClauseiiSec12AViolateFlag] },
  ),
  PartB_TI3_Temp_TotIncome_Round: silent,
  ExpToBeDisallowed_Temp_CapitalExp: warns(
    all(greater(Disallowed.CapitalExp, 0), greater(Disallowed.CapitalExp, otherCapitalExpenditure)),
    [
      `Line 3 v has ${rupees(Disallowed.CapitalExp)}, but Schedule A only ${rupees(Elsewhere.Capital)} of capital expenditure beside 3 i, 3 ii and 3 iv. Are this amount and the capital parts in C 5 and C 6 of Schedule A right?`,
      `पंक्ति 3 v में ${rupees(Disallowed.CapitalExp)} है, पर अनुसूची ए में 3 i, 3 ii और 3 iv के अलावा पूंजीगत व्यय केवल ${rupees(Elsewhere.Capital)} है। क्या यह राशि और अनुसूची ए की पंक्तियों C 5 और C 6 के पूंजीगत भाग सही हैं?`,
    ],
  ),
});
