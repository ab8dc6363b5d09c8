/*
 * Builds two tables with the same two columns, a nature and an amount, which differ only in their
 * names.
 */
import { amount, table, text } from '../../define';

const items = (name: string) =>
  table(name, `ITRForm7.ScheduleEC.${name}`, {
    OthNatOfInc: text('Nature', 'प्रकृति', { length: 50 }),
    OthAmount: amount('Amount', 'राशि'),
  });

export const OtherCapitalExp_OthersIncDtls = items('OtherCapitalExp_OthersIncDtls');
export const ScheduleEC_OthersIncDtls = items('ScheduleEC_OthersIncDtls');
