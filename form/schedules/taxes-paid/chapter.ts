import { chapter } from '../../define';
import { ScheduleTDS3, TaxPayment } from './fields';
import { ScheduleWizard } from '../../ticks';
import { Collectors } from './tcs-fields';
import {
  Payers,
  Deductors,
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
    Deductors,
    TDSOthThanSalaryDtls2,
    TDSOthThanSalaryDtls3,
    TDSOthThanSalaryDtls4,
    TDSOthThanSalaryDtls5,
    Payers,
    ScheduleTDS3,
    Collectors,
    TaxPayment,
  ],
});
