/** What trade brought, beside all that the trust or institution received (proviso to section 2(15)). */
import { portions } from '../../law/year';
import {
  all,
  amount,
  any,
  atMost,
  compute,
  entity,
  greater,
  hasEntriesIn,
  isFilled,
  isYes,
  percentOf,
  rules,
  sum,
  total,
} from '../define';
import { Incomes } from '../ticks';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { ScheduleVC } from '../schedules/contributions/fields';
import { Activities, AggAnnualRecptsofInst } from './activity-fields';
import { AuditQuestions } from './audit-fields';

export const Received = entity('Received', false, {
  fromTrade: amount('Receipts from trade', 'व्यापार से प्राप्तियाँ'),
  inAll: amount('All receipts', 'कुल प्राप्तियाँ'),
});

export default rules(
  compute(Received.fromTrade, sum(AggAnnualRecptsofInst.AggregateAnnualReceipts)),
  compute(Received.inAll, total(ScheduleAI.TotalofAggregateIncomes, ScheduleVC.TotalContribution)),
);

/** Of a business Schedules AI and BP have only the profit, which may be nothing. */
export const mayHaveProfitAlone = any(
  isFilled(ScheduleAI.RecptsIncidentalObj),
  hasEntriesIn(Incomes.business),
);

export const shareOfTrade = total(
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
