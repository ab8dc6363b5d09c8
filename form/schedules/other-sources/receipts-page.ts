import { page, section, values } from '../../define';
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

export default page('schedule_os_itr7/Add_info_receipt_OS_ITR7', {
  title: ['When dividends and winnings were received', 'लाभांश और जीत कब प्राप्त हुई'],
  edit: 'schedule_os_itr7/edit_info_receipt_OS_ITR7',
  body: [
    section(
      'To be split by the time of receipt',
      'प्राप्ति के समय के अनुसार बाँटी जाने वाली राशि',
      values(OtherSources.DividendOthThan22e, OtherSources.WinningsLottery),
      byPeriod(dividendsByPeriod, lotteryByPeriod, treatyDividendsByPeriod),
    ),
    dividendChecks.DividendIncUs115BBDA_Temp_all_feilds,
    dividendChecks.DividendIncUs115BBDA_Temp_1a_dtaa,
    dividendChecks.DividendIncUs115BBDA_Temp_1a,
    dividendChecks.DividendIncUs115BBDA_Temp_dtaa,
    lotteryChecks.IncFrmLottery_Temp_SumOfAllQuaters,
    lotteryChecks.IncFrmLottery_Temp_2a,
    lotteryChecks.IncFrmLottery_Temp_dtaa,
    treatyDividendChecks.DividendDTAA_Temp_AllDtaaFeilds,
    treatyDividendChecks.DividendDTAA_Temp_TRC_based,
    Compared,
  ],
});
