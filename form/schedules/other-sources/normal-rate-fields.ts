import { amount, table, text } from '../../define';

export const OthersIncDtlOS = table('OthersIncDtlOS', 'ITRForm7.ScheduleOS.OthersIncDtlOS', {
  OthNatOfInc: text('Nature', 'प्रकृति', {
    length: 125,
    help: [
      'Such as the membership fees of a party, but not those of a club or association, nor agricultural income.',
      'जैसे राजनीतिक दल का सदस्यता शुल्क, पर न क्लब या संगम का, न कृषि आय।',
    ],
  }),
  OthAmount: amount('Amount', 'राशि'),
});
