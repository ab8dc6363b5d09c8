import { total, sum, notBelowZero } from '../../define';
import { PropertyDetails as Property, ScheduleHP } from './fields';

export const rents = total(
  sum(Property.AnnualLetableValue),
  sum(Property.ArrearsRentReceived),
  notBelowZero(ScheduleHP.PassThroghIncome),
);
