/*
 * Declares two tables of ScheduleEC with the same columns, told apart only by their names and
 * paths, so a column change usually concerns both.
 */
import { amount, table } from '../../define';

const PLACE = 'ITRForm7.ScheduleEC';

export const OtherCapitalExp_OthersIncDtls = table(
  'OtherCapitalExp_OthersIncDtls',
  `${PLACE}.OtherCapitalExp_OthersIncDtls`,
  { OthNatOfInc: amount('Nature', 'प्रकृति'), OthAmount: amount('Amount', 'राशि') },
);

export const ScheduleEC_OthersIncDtls = table(
  'ScheduleEC_OthersIncDtls',
  `${PLACE}.ScheduleEC_OthersIncDtls`,
  { OthNatOfInc: amount('Nature', 'प्रकृति'), OthAmount: amount('Amount', 'राशि') },
);
