/**
 * The proviso to section 2(15): an organisation for general public utility loses its exemption if more than a certain
 * share of its receipts comes from trade.
 */
import { portions } from '../../law/year';
import {
  all,
  amount,
  any,
  asItIs,
  atMost,
  checks,
  compute,
  confirmedPages,
  entity,
  equal,
  formula,
  greater,
  hasEntriesIn,
  ifElse,
  isConfirmed,
  isEmpty,
  isFilled,
  isNo,
  isOneOf,
  isOpen,
  isSaidRight,
  isYes,
  less,
  not,
  notBelowZero,
  percentOf,
  rate,
  rounded,
  rules,
  rupees,
  sum,
  tick,
  total,
  warn,
  warns,
  type Field,
} from '../define';
import { Declaration } from '../finish/declaration-fields';
import { Applies, Incomes, mustApplyIncome, ScheduleWizard } from '../ticks';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { ScheduleVC } from '../schedules/contributions/fields';
import { Activities, AggAnnualRecptsofInst } from './activity-fields';
import { AuditQuestions } from './audit-fields';
import { FilingStatus } from './fields';

/** Whether the limit on trade applies to the exemption (section 13(8), eighteenth proviso to section 10(23C)). */
const isBarredFromTrade = isOneOf(FilingStatus.SecExemptionClaimed, '11', '23CIV', '23CV');
export const maybeBarredFromTrade = any(isEmpty(FilingStatus.SecExemptionClaimed), isBarredFromTrade);
/** Whether the exemption is still claimed, and could be lost because of trade. */
export const canLoseByTrade = all(isYes(Applies.exemptIncome), isBarredFromTrade);

// ---- By the amounts

export const Received = entity('Received', false, {
  fromTrade: amount('Receipts from trade', 'व्यापार से प्राप्तियाँ'),
  inAll: amount('All receipts', 'कुल प्राप्तियाँ'),
  isComplete: tick('Schedules AI and VC are filled in', 'अनुसूची एआई और वीसी भरी जा चुकी हैं'),
  outsideLine2: amount(
    'Lines 1, 3, 4 and 9 b of Schedule AI together',
    'अनुसूची एआई की पंक्ति 1, 3, 4 और 9 b का योग',
  ),
  shareOfTrade: rate('Share of trade in per cent', 'व्यापार का प्रतिशत', { decimals: 2 }),
});

const sharesOfTrade = [
  Activities.OtherDetailsUs2_15_PercntNatureOfTrade,
  Activities.OtherDetailsUs2_15_PercntAnyTrade,
];

const isFilledIn = (ticked: Field, page: string) => any(isNo(ticked), isConfirmed(page));
/**
 * Whether all receipts are entered; until then the share of trade would seem too high. A signed return counts as
 * complete.
 */
const isComplete = any(
  isFilled(Declaration.Date),
  all(
    confirmedPages,
    isFilledIn(ScheduleWizard.aiFlg, 'schedule_ai_itr7'),
    isFilledIn(ScheduleWizard.vcFlg, 'schedule_vc_itr7'),
  ),
);

export default rules(
  compute(Received.fromTrade, sum(AggAnnualRecptsofInst.AggregateAnnualReceipts)),
  compute(Received.inAll, total(ScheduleAI.TotalofAggregateIncomes, ScheduleVC.TotalContribution)),
  compute(Received.isComplete, isComplete),
  compute(
    Received.outsideLine2,
    total(ScheduleAI.RecptMainObj, ScheduleAI.Rent, ScheduleAI.Commission, ScheduleAI.OtherIncome),
  ),
  compute(Received.shareOfTrade, formula`${rounded(formula`${total(...sharesOfTrade)} * 100`)} / 100`),
);

/**
 * Line 2 of Schedule AI: receipts from incidental objects. A business with its own books enters only its profit there,
 * so the receipts from trade can be higher than this line.
 */
const line2 = ScheduleAI.RecptsIncidentalObj;
/**
 * Warns that receipts from trade are missing in Schedule AI. It is no error, since a business with its own books enters
 * only its profit, which may be nil.
 */
export const lacksTrade = warn(line2, {
  when: all(mustApplyIncome, not(hasEntriesIn(Incomes.business))),
  brokenWhen: all(equal(line2, 0), greater(Received.fromTrade, Received.outsideLine2)),
  says: [
    `By “Activities, changes and audits” trade brought ${rupees(Received.fromTrade)}, more than lines 1, 3, 4 and 9 b have. Did the rest come from sponsors (Schedule VC), or from a business with its own books and no profit?`,
    `"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के अनुसार व्यापार से ${rupees(Received.fromTrade)} मिले, जो पंक्ति 1, 3, 4 और 9 b के योग से अधिक हैं। क्या बाकी प्रायोजकों से आए (अनुसूची वीसी), या अलग लेखा बहियों वाले ऐसे कारबार से जिसमें लाभ नहीं हुआ?`,
  ],
  causes: [
    [
      [
        'Receipts that are missing: enter them in line 1, 3, 4 or 9 b',
        'छूटी हुई प्राप्तियाँ: उन्हें पंक्ति 1, 3, 4 या 9 b में भरें',
      ],
      ScheduleAI.RecptMainObj,
    ],
    [
      [
        'A business with its own books made a profit: enter that alone, in line 2',
        'अलग लेखा बहियों वाले कारबार में लाभ हुआ: केवल वह लाभ पंक्ति 2 में भरें',
      ],
      line2,
    ],
    [
      [
        'An all-year shop or business without books of its own, or for none of the objects: enter its profit in Schedule BP, where it is taxed',
        'पूरे वर्ष चलने वाली दुकान या कारबार, जिसकी लेखा बहियाँ अलग नहीं हैं या जो किसी उद्देश्य के लिए नहीं है: उसका लाभ अनुसूची बीपी में भरें, जहाँ उस पर कर लगता है',
      ],
      Incomes.business,
    ],
  ],
  elsewhere: [AggAnnualRecptsofInst.AggregateAnnualReceipts],
});
export const mayHaveProfitAlone = any(
  all(isFilled(line2), any(equal(Received.fromTrade, 0), less(line2, Received.fromTrade))),
  isSaidRight(lacksTrade),
  hasEntriesIn(Incomes.business),
);
const allReceipts = total(
  Received.inAll,
  ifElse(mayHaveProfitAlone, notBelowZero(formula`${Received.fromTrade} - ${line2}`), 0),
);

/**
 * Whether the receipts that may come from trade exceed the limit although the user denied any trade. Merely letting
 * property is no business, so only the user can decide.
 */
export const mayBeCommercial = all(
  canLoseByTrade,
  isYes(Received.isComplete),
  isYes(Activities.CharitablePurposeOfGeneralPublic),
  isNo(Activities.ActivityNature2_15),
  isNo(Activities.ActivityRendering2_15),
  greater(total(line2, ScheduleAI.Rent), percentOf(portions.commercialReceipts, Received.inAll)),
);

// ---- By the percentages

/** Whether the user answered that the proviso is broken, although the share of trade is within the limit. */
export const isBrokenBelowShare = all(
  isYes(AuditQuestions.Clause15Sec2ProvisioFlag),
  greater(Received.shareOfTrade, 0),
  atMost(Received.shareOfTrade, portions.commercialReceipts),
);

/**
 * The percentages exceed the limit, but the amounts do not. The percentages are too high if donations or corpus were
 * left out.
 */
export const sharesTooHigh = sharesOfTrade.map((share) =>
  warn(share, {
    when: all(maybeBarredFromTrade, greater(share, 0)),
    brokenWhen: all(
      greater(Received.shareOfTrade, portions.commercialReceipts),
      greater(Received.fromTrade, 0),
      atMost(Received.fromTrade, percentOf(portions.commercialReceipts, Received.inAll)),
    ),
    says: [
      `By the list here trade brought ${rupees(Received.fromTrade)} of ${rupees(Received.inAll)}, not more than ${portions.commercialReceipts}%. The percentages say more, which costs the exemption. Correct them: they are of all receipts, also donations, grants and corpus. If the list lacks receipts, add them.`,
      `यहाँ सूची में व्यापार से ${rupees(Received.fromTrade)} मिले, ${rupees(Received.inAll)} के ${portions.commercialReceipts} % से अधिक नहीं। भरे गए प्रतिशत अधिक हैं, इससे छूट नहीं मिलती। उन्हें संदान, अनुदान और कॉर्पस सहित सभी प्राप्तियों पर निकालकर सुधारें। सूची में प्राप्ति छूटी हो, तो जोड़ें।`,
    ],
    elsewhere: [AggAnnualRecptsofInst.AggregateAnnualReceipts],
  }),
);
/** Whether the amounts exceed the limit on trade, but the percentages that the user entered do not. */
export const isShareTooLow = all(
  isYes(Received.isComplete),
  greater(Received.fromTrade, percentOf(portions.commercialReceipts, notBelowZero(allReceipts))),
  atMost(Received.shareOfTrade, portions.commercialReceipts),
);

export const tradeChecks = checks({
  OtherDetailsUs2_15_Temp_PercntAnyTrade: warns(
    all(
      greater(Received.shareOfTrade, portions.commercialReceipts),
      ...sharesTooHigh.map((warning) => not(isOpen(warning))),
      not(isYes(AuditQuestions.Clause15Sec2ProvisioFlag)),
    ),
    [
      `By these answers ${asItIs(Received.shareOfTrade)}% of the receipts came from trade. More than ${portions.commercialReceipts}% ends the exemption of the year (proviso to section 2(15)). Check below first whether an answer is wrong; if all are right, the exemption is lost.`,
      `इन उत्तरों के अनुसार ${asItIs(Received.shareOfTrade)} % प्राप्तियाँ व्यापार से हुईं। ${portions.commercialReceipts} % से अधिक होने पर वर्ष की छूट नहीं मिलती (धारा 2(15) का परंतुक)। पहले नीचे देखें कि कोई उत्तर गलत तो नहीं; यदि सभी सही हैं, तो छूट नहीं मिलती।`,
    ],
    {
      when: canLoseByTrade,
      at: [Activities.CharitablePurposeOfGeneralPublic],
      causes: [
        [
          [
            'You pursue only religion, relief of the poor, education, yoga, medical relief or the preservation of nature, monuments or works of art',
            'संगठन केवल धर्म, निर्धनों की सहायता, शिक्षा, योगाभ्यास, चिकित्सा सहायता या पर्यावरण, स्मारकों या कलाकृतियों के परिरक्षण के लिए काम करता है',
          ],
          Activities.CharitablePurposeOfGeneralPublic,
        ],
        [
          [
            'If religion is an object, stalls and sponsors of a religious festival serve it: leave them out of the receipts listed there',
            'यदि धर्म संगठन का उद्देश्य है, तो धार्मिक उत्सव के स्टॉल और प्रायोजक उसी के हैं: उन्हें वहाँ की प्राप्तियों से हटाएँ',
          ],
          Activities.ActivityNature2_15,
        ],
        [
          [
            "Grants, CSR money and members' subscriptions are no trade, nor is what brings hardly more than it costs, wages included, nor the rent of a floor or shop let for long",
            'अनुदान, सीएसआर की राशि और सदस्यों का चंदा व्यापार नहीं हैं, न वह जिससे वेतन सहित लागत या उससे थोड़ा ही अधिक मिलता है, न लंबी अवधि के लिए दी गई मंज़िल या दुकान का किराया',
          ],
          Activities.ActivityNature2_15,
        ],
        [
          [
            'It is lost: answer Yes about section 13(10) or 10(23C), and about the proviso',
            'छूट नहीं मिलती: धारा 13(10) या 10(23ग) और परंतुक के प्रश्नों में "हाँ" चुनें',
          ],
          AuditQuestions.SecPrivisoSec10of23COr130f10Flag,
        ],
      ],
    },
  ),
});
