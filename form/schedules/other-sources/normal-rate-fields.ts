import { amount, table, text } from '../../define';

export const OthersIncDtlOS = table('OthersIncDtlOS', 'ITRForm7.ScheduleOS.OthersIncDtlOS', {
  OthNatOfInc: text('Nature', 'प्रकृति', { length: 125 }),
  OthAmount: amount('Amount', 'राशि'),
});
