import { amount, date, entity, oneOf, table, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleVDA';

const HEAD_OF_INCOME: OptionList = {
  name: 'head-of-income-75',
  options: [
    ['BP', 'Business or profession', 'कारबार या वृत्ति'],
    ['CG', 'Capital gains', 'पूंजी अभिलाभ'],
  ],
};

export const ScheduleVDADtls = table('ScheduleVDADtls', `${PLACE}.ScheduleVDADtls`, {
  DateOfAcq: date('Date of acquisition', 'अर्जन की तारीख'),
  DateOfTransfer: date('Date of transfer', 'अंतरण की तारीख'),
  HeadOfIncome: oneOf('Head under which income to be taxed', 'कर योग्य आय का शीर्ष', HEAD_OF_INCOME),
  CostOfAcquisition: amount(
    'Cost of acquisition (of a gift: the amount taxed under section 56(2)(x), else the cost to the previous owner)',
    'अर्जन की लागत (उपहार में मिली आस्ति: धारा 56(2)(x) के अधीन कर योग्य राशि, अन्यथा पूर्व स्वामी की लागत)',
  ),
  Consideration: amount('Consideration received', 'प्राप्त प्रतिफल'),
  Income: amount(
    'Income from transfer of virtual digital assets (6 - 5; nil in case of loss)',
    'आभासी डिजिटल आस्तियों के अंतरण से आय (6 - 5; हानि हो तो शून्य)',
  ),
});

export const ScheduleVDA = entity('ScheduleVDA', PLACE, {
  TotalVDAOfBP: amount(
    'Total: sum of all positive incomes of business income in column 7',
    'योग: स्तंभ 7 की सभी धनात्मक कारबार आय',
  ),
  TotalVDAOfCG: amount(
    'Total: sum of all positive incomes of capital gain in column 7',
    'योग: स्तंभ 7 के सभी धनात्मक पूंजी अभिलाभ',
  ),
});
