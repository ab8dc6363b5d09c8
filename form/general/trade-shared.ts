/** The proviso to section 2(15): trade for general public utility above its share of all receipts costs the exemption. */
import { portions } from '../../law/year';
import {
  all,
  amount,
  any,
  asItIs,
  atMost,
  checks,
  compute,
  entity,
  equal,
  formula,
  greater,
  hasEntriesIn,
  ifElse,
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
  total,
  warn,
  warns,
} from '../define';
import { Applies, Incomes, mustApplyIncome } from '../ticks';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { ScheduleVC } from '../schedules/contributions/fields';
import { Activities, AggAnnualRecptsofInst } from './activity-fields';
import { AuditQuestions } from './audit-fields';
import { FilingStatus } from './fields';

/** Of these alone it takes the exemption (section 13(8), eighteenth proviso to section 10(23C)). */
const isBarredFromTrade = isOneOf(FilingStatus.SecExemptionClaimed, '11', '23CIV', '23CV');
export const maybeBarredFromTrade = any(isEmpty(FilingStatus.SecExemptionClaimed), isBarredFromTrade);
/** What trade would cost them is not lost yet. */
export const canLoseByTrade = all(isYes(Applies.exemptIncome), isBarredFromTrade);

// ---- By the amounts

export const Received = entity('Received', false, {
  fromTrade: amount('Receipts from trade', 'व्यापार से प्राप्तियाँ'),
  inAll: amount('All receipts', 'कुल प्राप्तियाँ'),
  shareOfTrade: rate('Share of trade in per cent', 'व्यापार का प्रतिशत', { decimals: 2 }),
});

const sharesOfTrade = [
  Activities.OtherDetailsUs2_15_PercntNatureOfTrade,
  Activities.OtherDetailsUs2_15_PercntAnyTrade,
];

export default rules(
  compute(Received.fromTrade, sum(AggAnnualRecptsofInst.AggregateAnnualReceipts)),
  compute(Received.inAll, total(ScheduleAI.TotalofAggregateIncomes, ScheduleVC.TotalContribution)),
  compute(Received.shareOfTrade, formula`${rounded(formula`${total(...sharesOfTrade)} * 100`)} / 100`),
);

/** It asks for the profit of a business alone; who entered all that trade brought has no less there. */
const line2 = ScheduleAI.RecptsIncidentalObj;
/** The lines of Schedule AI for other receipts from trade. */
const outsideLine2 = total(
  ScheduleAI.RecptMainObj,
  ScheduleAI.Rent,
  ScheduleAI.Commission,
  ScheduleAI.OtherIncome,
);
/** Of a business with books of its own Schedules AI and BP have only the profit, which may be nothing: only its user can tell. */
export const lacksTrade = warn(line2, {
  when: all(mustApplyIncome, not(hasEntriesIn(Incomes.business))),
  brokenWhen: all(equal(line2, 0), greater(Received.fromTrade, outsideLine2)),
  says: [
    `By “Activities, changes and audits” trade brought ${rupees(Received.fromTrade)}, more than lines 1, 3, 4 and 9 b hold. Are all its receipts entered? What a sponsor paid may stand in Schedule VC, and of a business with books of its own only the profit belongs here.`,
    `"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के अनुसार व्यापार से ${rupees(Received.fromTrade)} मिले, जो पंक्ति 1, 3, 4 और 9 b की राशि से अधिक हैं। क्या उसकी सभी प्राप्तियाँ भरी गई हैं? प्रायोजक से मिली राशि अनुसूची वीसी में हो सकती है, और जिस कारबार की लेखा बहियाँ अलग हैं, उसका केवल लाभ यहाँ आता है।`,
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

/** Mere letting is no business, so only the user can tell. */
export const mayBeCommercial = all(
  canLoseByTrade,
  isYes(Activities.CharitablePurposeOfGeneralPublic),
  isNo(Activities.ActivityNature2_15),
  isNo(Activities.ActivityRendering2_15),
  greater(total(line2, ScheduleAI.Rent), percentOf(portions.commercialReceipts, Received.inAll)),
);

// ---- By the percentages

/** The proviso is said to be broken, though not by the share of trade. */
export const isBrokenBelowShare = all(
  isYes(AuditQuestions.Clause15Sec2ProvisioFlag),
  greater(Received.shareOfTrade, 0),
  atMost(Received.shareOfTrade, portions.commercialReceipts),
);

/** The percentages cost the exemption, and the amounts do not: who leaves out donations or corpus counts too much. */
export const sharesTooHigh = sharesOfTrade.map((share) =>
  warn(share, {
    when: all(maybeBarredFromTrade, greater(share, 0)),
    brokenWhen: all(
      greater(Received.shareOfTrade, portions.commercialReceipts),
      greater(Received.fromTrade, 0),
      atMost(Received.fromTrade, percentOf(portions.commercialReceipts, Received.inAll)),
    ),
    says: [
      `By Schedules AI and VC trade brought ${rupees(Received.fromTrade)} of ${rupees(Received.inAll)}, not more than ${portions.commercialReceipts}%. Is this a percentage of all receipts, also of donations, grants and corpus?`,
      `अनुसूची एआई और वीसी के अनुसार ${rupees(Received.inAll)} में से व्यापार से ${rupees(Received.fromTrade)} मिले, जो ${portions.commercialReceipts} % से अधिक नहीं है। क्या यह सभी प्राप्तियों का प्रतिशत है, संदान, अनुदान और कॉर्पस का भी?`,
    ],
    elsewhere: [AggAnnualRecptsofInst.AggregateAnnualReceipts],
  }),
);
/** The amounts cost the exemption, and the percentages do not. */
export const isShareTooLow = all(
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
      mayBe: [
        [
          [
            'The objects are only religion, relief of the poor, education, medical relief or the like',
            'उद्देश्य केवल धर्म, निर्धनों की सहायता, शिक्षा, चिकित्सा सहायता आदि हैं',
          ],
          Activities.CharitablePurposeOfGeneralPublic,
        ],
        [
          [
            'Stalls and sponsors of a religious festival serve religion: leave them out of both shares',
            'धार्मिक उत्सव के स्टॉल और प्रायोजक धर्म के उद्देश्य के हैं: उन्हें दोनों हिस्सों से हटाएँ',
          ],
          Activities.ActivityNature2_15,
        ],
        [
          [
            'Fees at cost or little above it are no trade, nor is the rent of a floor or shop let for long',
            'लागत पर या उससे थोड़ा ही अधिक लिया गया शुल्क व्यापार नहीं है, न लंबी अवधि के लिए दी गई मंज़िल या दुकान का किराया',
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
