import { chapter } from '../../define';
import { ScheduleTDS3, TaxPayment } from './fields';
import { ScheduleWizard } from '../../choice/fields';
import { TCSSalaryDtls } from './tcs-fields';
import {
  TDS3onOthThanSalDtls,
  TDSOthThanSalaryDtls,
  TDSOthThanSalaryDtls2,
  TDSOthThanSalaryDtls3,
  TDSOthThanSalaryDtls4,
  TDSOthThanSalaryDtls5,
} from './tds-fields';

export const taxesPaid = chapter('Taxes paid', 'भुगतान किए गए कर', {
  code: ['Schedules IT, TDS and TCS', 'अनुसूची आईटी, टीडीएस और टीसीएस'],
  pages: ['taxes_paid_itr7'],
  flag: ScheduleWizard.tdsFlg.key,
  entities: [
    TDSOthThanSalaryDtls,
    TDSOthThanSalaryDtls2,
    TDSOthThanSalaryDtls3,
    TDSOthThanSalaryDtls4,
    TDSOthThanSalaryDtls5,
    TDS3onOthThanSalDtls,
    ScheduleTDS3,
    TCSSalaryDtls,
    TaxPayment,
  ],
});
