/*
 * Declares the fields of Schedule I, one row for each year in which income was accumulated,
 * together with one overall total. It holds no formulas: the arithmetic stands only in the labels,
 * which refer to columns by number. AccumlatedYear is column 1 and the rest follow in the order
 * declared, so moving or inserting a field puts those numbers out.
 */
import { amount, choice, entity, table, text, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleI';

/**
 * Each option gives its code first, then the English and the Hindi label. The code is the starting
 * year alone, so 2016-17 is '2016'. The last choice, 2022-23, ends on 31 March 2023, the date up
 * to which column 4 counts.
 */
const ACCUMLATED_YEAR: OptionList = {
  name: 'accumlated-year-24',
  options: [
    ['2016', '2016-17', '2016-17'],
    ['2017', '2017-18', '2017-18'],
    ['2018', '2018-19', '2018-19'],
    ['2019', '2019-20', '2019-20'],
    ['2020', '2020-21', '2020-21'],
    ['2021', '2021-22', '2021-22'],
    ['2022', '2022-23', '2022-23'],
  ],
};

/**
 * By the labels, 1,000 accumulated with 300 applied earlier leaves 700 (5), and 100 already taxed
 * leaves 600 (7). Applying 200 for the purposes and 50 for others leaves 350 (11). If 100 of that
 * is in other modes (13) and 20 is unutilised (14), then 50 + 0 + 100 + 20 = 170 is deemed income.
 */
export const ScheduleI = table('ScheduleI', `${PLACE}.Rows`, {
  AccumlatedYear: choice('Year of accumulation (financial year)', 'संचय का वर्ष (वित्तीय वर्ष)', ACCUMLATED_YEAR),
  AmountAccumlated: amount('Amount accumulated', 'संचित राशि'),
  AccumulationPurpose: text('Purpose of accumulation', 'संचय का प्रयोजन', { length: 125 }),
  AmountAppliedPreviousYear: amount(
    'Applied for these purposes up to the beginning of the previous year (31 March 2023)',
    'पूर्ववर्ष के आरंभ (31 मार्च 2023) तक इन प्रयोजनों के लिए उपयोजित राशि',
  ),
  BalanceAfterPY: amount('Balance (2 - 4)', 'शेष राशि (2 - 4)'),
  AmountTaxedInAnyEarlierAY: amount(
    'Amount taxed in any earlier assessment year',
    'राशि जिस पर किसी पिछले निर्धारण वर्ष में कर लगा',
  ),
  BalanceAvailableForApplication: amount(
    'Balance available for application (5 - 6)',
    'उपयोजन के लिए उपलब्ध शेष राशि (5 - 6)',
  ),
  AmountAppliedDuringYear: amount(
    'Applied for charitable or religious purposes during the previous year out of this accumulation',
    'इस संचय में से पूर्ववर्ष में पूर्त या धार्मिक प्रयोजनों के लिए उपयोजित राशि',
  ),
  AmountAppliedDuringYearOtherPurpose: amount(
    'Applied for purposes other than those for which it was accumulated',
    'संचय के प्रयोजनों से भिन्न प्रयोजनों के लिए उपयोजित राशि',
  ),
  AmountCreditedTrust: amount(
    'Credited or paid to a trust or institution registered under section 12AB or approved under section 10(23C)(iv), (v), (vi) or (via)',
    'धारा 12कख के अधीन पंजीकृत या धारा 10(23ग)(iv), (v), (vi) या (viक) के अधीन अनुमोदित न्यास या संस्था के खाते में जमा या उसे भुगतान की गई राशि',
  ),
  BalanceAmount: amount('Balance (7 - 8 - 9 - 10)', 'शेष राशि (7 - 8 - 9 - 10)'),
  AmountInvested: amount(
    'Out of 11, invested or deposited in the modes of section 11(5)',
    '11 में से, धारा 11(5) के ढंगों से विनिहित या जमा राशि',
  ),
  AmountInvestedInOtherMode: amount(
    'Out of 11, invested or deposited in other modes',
    '11 में से, अन्य ढंगों से विनिहित या जमा राशि',
  ),
  AmountNotUtilized: amount(
    'Not utilised within the period of accumulation, beyond 13',
    '13 के अतिरिक्त, संचय की अवधि में उपयोग न की गई राशि',
  ),
  AmountDeemedUs11: amount(
    'Deemed to be income under section 11(3) (9 + 10 + 13 + 14)',
    'धारा 11(3) के अधीन आय मानी गई राशि (9 + 10 + 13 + 14)',
  ),
});

/**
 * Stands beside the rows, not in them, and totals column 2 only.
 */
export const ITRScheduleI = entity('ITRScheduleI', `${PLACE}.ITRScheduleI`, {
  TotAmountAccumlated: amount('Total of the amounts accumulated', 'संचित राशियों का योग'),
});
