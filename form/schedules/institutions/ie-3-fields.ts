/*
 * Defines the table for Schedule IE-3, with one row for each institution, and the amount of grants
 * that its row must exceed. The fields from `institution()` come first and are the ones that the
 * shared section on the place works with. If the portion is 50, receipts of 1,000,000 give a
 * threshold of 500,000.
 */
import { portions } from '../../../law/year';
import { amount, percentOf, table } from '../../define';
import { institution } from './institutions';

/**
 * `GovtGrants` is a part of the total receipts and not an addition to them, so it may not be
 * larger and is left out of the balance.
 */
export const ScheduleIEIIIDtls = table('ScheduleIEIIIDtls', 'ITRForm7.ScheduleIE3.ScheduleIEIIIDtls', {
  ...institution(),
  TotRcptVoluntaryContr: amount(
    'Total receipts including voluntary contributions',
    'स्वैच्छिक अंशदान सहित कुल प्राप्तियाँ',
    {
      help: [
        `Enter what this institution alone received. If the organisation only runs such institutions, add its own rent, interest and gains where the money belongs, or else where Government grants stay above ${portions.governmentGrants}% of the receipts. Otherwise they belong under their heads.`,
        `केवल इस संस्था की प्राप्तियाँ भरें। यदि संगठन केवल ऐसी संस्थाएँ चलाता है, तो उसका अपना किराया, ब्याज और अभिलाभ उस संस्था में जोड़ें जिसका धन था, नहीं तो वहाँ जहाँ सरकारी अनुदान प्राप्तियों के ${portions.governmentGrants} % से अधिक रहें। अन्यथा वे अपने शीर्षों में आते हैं।`,
      ],
    },
  ),
  GovtGrants: amount('Of these, Government grants', 'इनमें से, सरकारी अनुदान'),
  AmountAppliedObj: amount('Applied for the objective', 'उद्देश्य के लिए उपयोजित राशि'),
  BalanceAccumulated: amount('Balance accumulated', 'संचित शेष राशि'),
});

/** Rule 2BBB: an institution is substantially financed if its own grants exceed this share. */
export const substantialGrants = percentOf(
  portions.governmentGrants,
  ScheduleIEIIIDtls.TotRcptVoluntaryContr,
);
