import { amount, table, text } from '../../define';

export const OthersIncDtlOS = table('OthersIncDtlOS', 'ITRForm7.ScheduleOS.OthersIncDtlOS', {
  OthNatOfInc: text('Nature', 'प्रकृति', {
    length: 125,
    help: ['Such as the membership fees of a party.', 'जैसे राजनीतिक दल का सदस्यता शुल्क।'],
  }),
  OthAmount: amount('Amount', 'राशि'),
});
