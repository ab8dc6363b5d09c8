/*
 * Defines the data of Schedule IE-4: a table with one row for each institution, and a separate
 * entity for the receipts of all of them. The total stands outside the table because the limit on
 * receipts applies to the institutions together.
 */
import { amount, entity, table } from '../../define';
import { institution } from './institutions';

/**
 * Both paths start here, so the rows and their total stay within the same schedule.
 */
const PLACE = 'ITRForm7.ScheduleIE4';

export const ScheduleIEIVDtls = table('ScheduleIEIVDtls', `${PLACE}.ScheduleIEIVDtls`, {
  ...institution(),
  GrossAnnualReceipts: amount('Gross annual receipts', 'सकल वार्षिक प्राप्तियाँ', {
    help: [
      'Enter what this institution alone received in fees, grants, donations, rent, interest and the like. Loans, matured deposits and deposits that are paid back do not count. If the organisation only runs such institutions, add its own rent, interest and gains where the money belongs, or else with any one of them. Otherwise they belong under their heads.',
      'केवल इस संस्था के शुल्क, अनुदान, संदान, किराया, ब्याज आदि भरें। ऋण, परिपक्व जमा और लौटाई जाने वाली जमाराशियाँ नहीं गिनी जातीं। यदि संगठन केवल ऐसी संस्थाएँ चलाता है, तो उसका अपना किराया, ब्याज और अभिलाभ उस संस्था में जोड़ें जिसका धन था, नहीं तो किसी भी एक में। अन्यथा वे अपने शीर्षों में आते हैं।',
    ],
  }),
  AmountAppliedObj: amount('Applied for the objective', 'उद्देश्य के लिए उपयोजित राशि'),
  BalanceAccumulated: amount('Balance accumulated', 'संचित शेष राशि'),
});

/**
 * This amount is not typed in: `smallInstitutionRules` sums the receipts of the rows into it, and
 * the check on the limit reads it.
 */
export const ScheduleIE_IV = entity('ScheduleIE_IV', `${PLACE}.ScheduleIE_IV`, {
  SumGrossAnnualReceipts: amount(
    'Gross annual receipts of all institutions',
    'सभी संस्थाओं की सकल वार्षिक प्राप्तियाँ',
    { countedLast: true },
  ),
});
