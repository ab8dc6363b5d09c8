import { amount, table } from '../../define';

const PLACE = 'ITRForm7.ScheduleOS';

export const OthersIncDtlOS = table('OthersIncDtlOS', `${PLACE}.OthersIncDtlOS`, {
  OthNatOfInc: amount('Nature', 'प्रकृति'),
  OthAmount: amount('Amount', 'राशि'),
});
