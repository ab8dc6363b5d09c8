/*
 * Totals gross rent, arrears and passed-through income, counting a passed-through loss as 0.
 */
import { total, sum, notBelowZero } from '../../define';
import { Houses, ScheduleHP } from './fields';

export const rents = total(
  sum(Houses.AnnualLetableValue),
  sum(Houses.ArrearsRentReceived),
  notBelowZero(ScheduleHP.PassThroghIncome),
);
