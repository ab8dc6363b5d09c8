import { portions } from '../../../law/year';
import { amount, percentOf, table } from '../../define';
import { institution, ofItAlone } from './institutions';

export const ScheduleIEIIIDtls = table('ScheduleIEIIIDtls', 'ITRForm7.ScheduleIE3.ScheduleIEIIIDtls', {
  ...institution(),
  TotRcptVoluntaryContr: amount(
    'Total receipts including voluntary contributions',
    'स्वैच्छिक अंशदान सहित कुल प्राप्तियाँ',
    { help: ofItAlone },
  ),
  GovtGrants: amount('Of these, Government grants', 'इनमें से, सरकारी अनुदान'),
  AmountAppliedObj: amount('Applied for the objective', 'उद्देश्य के लिए उपयोजित राशि'),
  BalanceAccumulated: amount('Balance accumulated', 'संचित शेष राशि'),
});

/** Rule 2BBB: grants above this finance an institution substantially, each by itself. */
export const substantialGrants = percentOf(
  portions.governmentGrants,
  ScheduleIEIIIDtls.TotRcptVoluntaryContr,
);
