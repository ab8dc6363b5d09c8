/*
 * Declares the schedule that follows income deemed to have been applied in an earlier year until
 * it is applied, taxed or left as a balance. A row stands for one year of claim, and a separate
 * entity beside the rows holds their total. The figures in the labels, such as 4 - 5, are column
 * numbers of the row.
 */
import { amount, choice, entity, oneOf, table, text, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleD';

/**
 * The codes are the first calendar year of a financial year, so '2022' is 2022-23, the last year
 * before the previous year 2023-24 that the rows report on. PRIOR gathers the years before
 * 2017-18.
 */
const APPLIED_YEAR: OptionList = {
  name: 'applied-year-26',
  options: [
    ['PRIOR', 'Before 2017-18', '2017-18 से पहले'],
    ['2017', '2017-18', '2017-18'],
    ['2018', '2018-19', '2018-19'],
    ['2019', '2019-20', '2019-20'],
    ['2020', '2020-21', '2020-21'],
    ['2021', '2021-22', '2021-22'],
    ['2022', '2022-23', '2022-23'],
  ],
};

const DEEMED_APPLICATION_REASON: OptionList = {
  name: 'deemed-application-reason-26',
  options: [
    ['1', 'Income not received during the year', 'वर्ष में आय का प्राप्त न होना'],
    ['2', 'Any other reason', 'कोई अन्य कारण'],
  ],
};

/**
 * Say 1,000 was deemed applied (2), 800 of it was due by 31 March 2024 (4) and 200 was already
 * taxed (5). Then 600 is to be applied (6); if 500 is applied (7) and 100 is not (8), the balance
 * is 1,000 - 200 - 500 - 100 = 200 (9). ReasonDesc belongs to reason '2'.
 */
export const ScheduleD = table('ScheduleD', `${PLACE}.Rows`, {
  AppliedYear: choice(
    'Year for which deemed application was claimed (financial year)',
    'वर्ष जिसके लिए उपयोजित मानी गई आय का दावा किया गया (वित्तीय वर्ष)',
    APPLIED_YEAR,
  ),
  AmountAppliedPY: amount('Amount deemed to have been applied in that year', 'उस वर्ष में उपयोजित मानी गई राशि'),
  DeemedApplicationReason: oneOf(
    'Reason of deemed application',
    'आय को उपयोजित मानने का कारण',
    DEEMED_APPLICATION_REASON,
  ),
  ReasonDesc: text('Description of the other reason', 'अन्य कारण का वर्णन', { length: 125 }),
  AmountReqdToBeApplied: amount(
    'Out of 2, amount required to be applied by 31 March 2024',
    '2 में से, 31 मार्च 2024 तक उपयोजित की जाने वाली राशि',
  ),
  AmountTaxedEarlierAY: amount(
    'Out of 4, amount taxed in earlier assessment years',
    '4 में से, राशि जिस पर पिछले निर्धारण वर्षों में कर लगा',
  ),
  AmountToBeApplied: amount(
    'Amount to be applied during the previous year (4 - 5)',
    'पूर्ववर्ष में उपयोजित की जाने वाली राशि (4 - 5)',
  ),
  AmountAppliedCurrAY: amount(
    'Applied during the previous year (2023-24)',
    'पूर्ववर्ष (2023-24) में उपयोजित राशि',
  ),
  AmountNotAppliedCurrAY: amount(
    'Could not be applied in time: deemed income under section 11(1B)',
    'समय पर उपयोजित न हो सकी: धारा 11(1ख) के अधीन आय मानी गई राशि',
  ),
  BalanceAmount: amount(
    'Balance of deemed application (2 - 5 - 7 - 8)',
    'उपयोजित मानी गई आय का शेष (2 - 5 - 7 - 8)',
  ),
});

export const ITRScheduleD = entity('ITRScheduleD', `${PLACE}.ITRScheduleD`, {
  TotAmountAppliedPY: amount('Total of the amounts deemed applied', 'उपयोजित मानी गई राशियों का योग'),
});
