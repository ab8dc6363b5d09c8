/*
 * Lets the user split dividends, lottery winnings and treaty dividends over the periods in which
 * they were received. It shows the two entered totals, then a grid built from shared lines, then
 * the checks on that grid.
 */
import { countedLast, page, periodsOf, section, values } from '../../define';
import { DividendIncUs115BBDA as Dividends, IncFrmLottery as Lottery } from './by-period-fields';
import { OtherSources } from './fields';
import {
  byPeriod,
  Compared,
  dividendChecks,
  dividendsByPeriod,
  lotteryByPeriod,
  lotteryChecks,
  treatyDividendChecks,
  treatyDividendsByPeriod,
} from './receipts';

/**
 * Used both in `countedFirst` and in the body, so that a check added here enters both.
 */
const periodChecks = [
  dividendChecks.DividendIncUs115BBDA_Temp_all_feilds,
  dividendChecks.DividendIncUs115BBDA_Temp_1a_dtaa,
  dividendChecks.DividendIncUs115BBDA_Temp_1a,
  dividendChecks.DividendIncUs115BBDA_Temp_dtaa,
  lotteryChecks.IncFrmLottery_Temp_SumOfAllQuaters,
  lotteryChecks.IncFrmLottery_Temp_2a,
  lotteryChecks.IncFrmLottery_Temp_dtaa,
  treatyDividendChecks.DividendDTAA_Temp_AllDtaaFeilds,
  treatyDividendChecks.DividendDTAA_Temp_TRC_based,
];

/**
 * The filter keeps one period out of `countedFirst` only; the grid still has a column for it,
 * because `byPeriod` takes the periods unfiltered.
 */
export default page('schedule_os_itr7/Add_info_receipt_OS_ITR7', {
  title: ['When dividends and winnings were received', 'लाभांश और जीत कब प्राप्त हुई'],
  edit: 'schedule_os_itr7/edit_info_receipt_OS_ITR7',
  countedFirst: [
    ...[...periodsOf(Dividends), ...periodsOf(Lottery)].filter(({ name }) => name !== 'Up16Of6To15Of9'),
    ...periodChecks,
  ],
  body: [
    section(
      'To be split by the time of receipt',
      'प्राप्ति के समय के अनुसार बाँटी जाने वाली राशि',
      values(OtherSources.DividendOthThan22e, OtherSources.WinningsLottery),
      byPeriod(dividendsByPeriod, lotteryByPeriod, treatyDividendsByPeriod),
    ),
    ...periodChecks,
    ...countedLast(Compared),
  ],
});
