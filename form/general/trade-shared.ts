/** The proviso to section 2(15): trade for general public utility above its share of all receipts costs the exemption. */
import { portions } from '../../law/year';
import {
  all,
  amount,
  any,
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
  isYes,
  less,
  not,
  notBelowZero,
  percentOf,
  rules,
  sum,
  total,
  warns,
} from '../define';
import { Applies, Incomes } from '../ticks';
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
});

export default rules(
  compute(Received.fromTrade, sum(AggAnnualRecptsofInst.AggregateAnnualReceipts)),
  compute(Received.inAll, total(ScheduleAI.TotalofAggregateIncomes, ScheduleVC.TotalContribution)),
);

/** It asks for the profit of a business alone; who entered all that trade brought has no less there. */
const line2 = ScheduleAI.RecptsIncidentalObj;
/** The lines of Schedule AI for other receipts from trade. */
export const outsideLine2 = total(
  ScheduleAI.RecptMainObj,
  ScheduleAI.Rent,
  ScheduleAI.Commission,
  ScheduleAI.OtherIncome,
);
/** Of a business Schedules AI and BP have only the profit, which may be nothing. */
export const mayHaveProfitAlone = any(
  all(isFilled(line2), any(equal(Received.fromTrade, 0), less(line2, Received.fromTrade))),
  hasEntriesIn(Incomes.business),
);
const allReceipts = total(
  Received.inAll,
  ifElse(mayHaveProfitAlone, notBelowZero(formula`${Received.fromTrade} - ${line2}`), 0),
);

/** Mere letting is no business, so only the user can tell. */
export const maybeFromTrade = total(line2, ScheduleAI.Rent);
export const mayBeCommercial = all(
  canLoseByTrade,
  isYes(Activities.CharitablePurposeOfGeneralPublic),
  isNo(Activities.ActivityNature2_15),
  isNo(Activities.ActivityRendering2_15),
  greater(maybeFromTrade, percentOf(portions.commercialReceipts, Received.inAll)),
);

// ---- By the percentages

const shareOfTrade = total(
  Activities.OtherDetailsUs2_15_PercntNatureOfTrade,
  Activities.OtherDetailsUs2_15_PercntAnyTrade,
);

/** The proviso is said to be broken, though not by the share of trade. */
export const isBrokenBelowShare = all(
  isYes(AuditQuestions.Clause15Sec2ProvisioFlag),
  greater(shareOfTrade, 0),
  atMost(shareOfTrade, portions.commercialReceipts),
);

/** The percentages cost the exemption, and the amounts do not: who leaves out donations or corpus counts too much. */
export const isShareTooHigh = all(
  greater(shareOfTrade, portions.commercialReceipts),
  greater(Received.fromTrade, 0),
  atMost(Received.fromTrade, percentOf(portions.commercialReceipts, Received.inAll)),
);
/** The amounts cost the exemption, and the percentages do not. */
export const isShareTooLow = all(
  greater(Received.fromTrade, percentOf(portions.commercialReceipts, notBelowZero(allReceipts))),
  atMost(shareOfTrade, portions.commercialReceipts),
);

export const tradeChecks = checks({
  OtherDetailsUs2_15_Temp_PercntAnyTrade: warns(
    all(
      greater(shareOfTrade, portions.commercialReceipts),
      not(isShareTooHigh),
      not(isYes(AuditQuestions.Clause15Sec2ProvisioFlag)),
    ),
    [
      `More than ${portions.commercialReceipts}% from trade ends the exemption of the year (proviso to section 2(15)). First see that the answers on general public utility and the percentages are right: religion, relief of the poor, education and medical relief are other objects, and fees at cost or little above it are no trade, nor is the rent of a floor or shop let for long. Only then answer Yes about section 13(10) and about the proviso.`,
      `व्यापार से ${portions.commercialReceipts} % से अधिक प्राप्तियों पर वर्ष की छूट नहीं मिलती (धारा 2(15) का परंतुक)। पहले देखें कि सामान्य लोक उपयोगिता के उत्तर और प्रतिशत सही हैं: धर्म, निर्धनों की सहायता, शिक्षा और चिकित्सा सहायता अन्य उद्देश्य हैं, और न लागत पर या उससे थोड़ा ही अधिक लिया गया शुल्क व्यापार है, न लंबी अवधि के लिए दी गई मंज़िल या दुकान का किराया। उसके बाद ही धारा 13(10) और परंतुक के प्रश्नों में "हाँ" चुनें।`,
    ],
    { when: canLoseByTrade, at: [Activities.CharitablePurposeOfGeneralPublic] },
  ),
});
