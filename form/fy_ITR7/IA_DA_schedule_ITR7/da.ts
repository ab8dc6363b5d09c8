import { amount, choice, shown, table, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleDA';

const YR_OF_ACCUMULATION_DA: OptionList = {
  name: 'yr-of-accumulation-da-27',
  options: [
    ['PRIOR', 'Before 2017-18', '2017-18 से पहले'],
    ['2017', '2017-18', '2017-18'],
    ['2018', '2018-19', '2018-19'],
    ['2019', '2019-20', '2019-20'],
    ['2020', '2020-21', '2020-21'],
    ['2021', '2021-22', '2021-22'],
  ],
};

export const YrOfAccumDtls = table('YrOfAccumDtls', `${PLACE}.YrOfAccumDtls`, {
  YrOfAccumulationDA: choice(
    'Year of deemed application (financial year)',
    'वर्ष जिसमें आय उपयोजित मानी गई (वित्तीय वर्ष)',
    YR_OF_ACCUMULATION_DA,
  ),
  Disp_YrOfAccumulationDA: shown('YrOfAccumulationDA'),
  PriorAssYr: amount('Taxed before assessment year 2020-21', 'राशि जिस पर निर्धारण वर्ष 2020-21 से पहले कर लगा'),
  AssYr20_21: amount('Taxed in assessment year 2020-21', 'राशि जिस पर निर्धारण वर्ष 2020-21 में कर लगा'),
  AssYr21_22: amount('Taxed in assessment year 2021-22', 'राशि जिस पर निर्धारण वर्ष 2021-22 में कर लगा'),
  AssYr22_23: amount('Taxed in assessment year 2022-23', 'राशि जिस पर निर्धारण वर्ष 2022-23 में कर लगा'),
  AssYr23_24: amount('Taxed in assessment year 2023-24', 'राशि जिस पर निर्धारण वर्ष 2023-24 में कर लगा'),
  Total: amount('Total', 'योग'),
});
