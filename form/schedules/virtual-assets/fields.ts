/*
 * Declares one row per transfer of a virtual digital asset and the two totals by head of income.
 * The user enters dates, head, cost and consideration; the rules of the page compute the income of
 * each row and add it up into the totals.
 */
import { days } from '../../../law/year';
import { amount, choice, date, entity, optionList, table } from '../../define';

/**
 * The totals sit at this location itself, the rows one level below it.
 */
const PLACE = 'ITRForm7.ScheduleVDA';

/**
 * The totals compare the head with the literal codes BP and CG, so changing a code here without
 * changing those rules would drop its rows from the sums.
 */
const HEADS = optionList('headsOfVirtualAssets', [
  ['BP', 'Business or profession', 'कारबार या वृत्ति'],
  ['CG', 'Capital gains', 'पूंजी अभिलाभ'],
]);

/**
 * The limit on DateOfAcq names the other date by its key as a string, so renaming the table or
 * DateOfTransfer means changing that string too.
 */
export const ScheduleVDADtls = table('ScheduleVDADtls', `${PLACE}.ScheduleVDADtls`, {
  DateOfAcq: date('Date of acquisition', 'अर्जन की तारीख', { until: 'ScheduleVDADtls_DateOfTransfer' }),
  DateOfTransfer: date('Date of transfer', 'अंतरण की तारीख', {
    from: days.yearBegins,
    until: days.yearEnds,
    limitsOnlyCalendar: true,
  }),
  HeadOfIncome: choice('Head of income', 'आय का शीर्ष', HEADS),
  CostOfAcquisition: amount('Cost of acquisition', 'अर्जन की लागत', {
    help: [
      'Nothing else can be deducted. For a gift enter the amount that was taxed under section 56(2)(x), else what the previous owner paid.',
      'इसके अलावा कोई कटौती नहीं होती। उपहार के लिए धारा 56(2)(x) के अधीन कर योग्य राशि भरें, अन्यथा पूर्व स्वामी की लागत।',
    ],
  }),
  Consideration: amount('Consideration received', 'प्राप्त प्रतिफल'),
  Income: amount('Income', 'आय', {
    help: [
      'A loss counts as nil: it reduces no other income (section 115BBH(2)).',
      'हानि शून्य मानी जाती है: उससे कोई अन्य आय कम नहीं होती (धारा 115खखज(2))।',
    ],
  }),
});

/**
 * There is one total for each code in HEADS; a further head would need its own total and its own
 * sum.
 */
export const ScheduleVDA = entity('ScheduleVDA', PLACE, {
  TotalVDAOfBP: amount('Income from business or profession', 'कारबार या वृत्ति से आय'),
  TotalVDAOfCG: amount('Capital gains', 'पूंजी अभिलाभ'),
});
