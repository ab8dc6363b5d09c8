import { amount, entity, table } from '../../define';
import { institution, ofItAlone } from './institutions';

const PLACE = 'ITRForm7.ScheduleIE4';

export const ScheduleIEIVDtls = table('ScheduleIEIVDtls', `${PLACE}.ScheduleIEIVDtls`, {
  ...institution(),
  GrossAnnualReceipts: amount('Gross annual receipts', 'सकल वार्षिक प्राप्तियाँ', {
    help: [
      `Fees, grants, donations, rent, interest and the like, but no loans, matured deposits or refundable deposits. ${ofItAlone[0]}`,
      `शुल्क, अनुदान, संदान, किराया, ब्याज आदि, पर ऋण, परिपक्व जमा या लौटाई जाने वाली जमाराशि नहीं। ${ofItAlone[1]}`,
    ],
  }),
  AmountAppliedObj: amount('Applied for the objective', 'उद्देश्य के लिए उपयोजित राशि'),
  BalanceAccumulated: amount('Balance accumulated', 'संचित शेष राशि'),
});

export const ScheduleIE_IV = entity('ScheduleIE_IV', `${PLACE}.ScheduleIE_IV`, {
  SumGrossAnnualReceipts: amount(
    'Gross annual receipts of all institutions',
    'सभी संस्थाओं की सकल वार्षिक प्राप्तियाँ',
    { countedLast: true },
  ),
});
