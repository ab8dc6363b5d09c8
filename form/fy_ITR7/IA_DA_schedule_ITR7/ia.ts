import { amount, choice, shown, table, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleIA';

const YR_OF_ACCUMULATION_IA: OptionList = {
  name: 'yr-of-accumulation-ia-25',
  options: [
    ['2016', '2016-17', '2016-17'],
    ['2017', '2017-18', '2017-18'],
    ['2018', '2018-19', '2018-19'],
    ['2019', '2019-20', '2019-20'],
    ['2020', '2020-21', '2020-21'],
    ['2021', '2021-22', '2021-22'],
  ],
};

export const YrOfAccDtls = table('YrOfAccDtls', `${PLACE}.YrOfAccDtls`, {
  YrOfAccumulationIA: choice(
    'Year of accumulation (financial year)',
    'संचय का वर्ष (वित्तीय वर्ष)',
    YR_OF_ACCUMULATION_IA,
  ),
  Disp_YrOfAccumulationIA: shown('YrOfAccumulationIA'),
  AssYr20_21: amount('Taxed in assessment year 2020-21', 'राशि जिस पर निर्धारण वर्ष 2020-21 में कर लगा'),
  AssYr21_22: amount('Taxed in assessment year 2021-22', 'राशि जिस पर निर्धारण वर्ष 2021-22 में कर लगा'),
  AssYr22_23: amount('Taxed in assessment year 2022-23', 'राशि जिस पर निर्धारण वर्ष 2022-23 में कर लगा'),
  AssYr23_24: amount('Taxed in assessment year 2023-24', 'राशि जिस पर निर्धारण वर्ष 2023-24 में कर लगा'),
  Total: amount('Total', 'योग'),
});
