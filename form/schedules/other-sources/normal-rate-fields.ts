import { amount, table, text } from '../../define';

export const OthersIncDtlOS = table('OthersIncDtlOS', 'ITRForm7.ScheduleOS.OthersIncDtlOS', {
  OthNatOfInc: text('Nature', 'प्रकृति', {
    length: 125,
    help: [
      'Such as membership fees of a party or, without Schedule AI, of a charity, but not of a club or association, nor agricultural income.',
      'जैसे राजनीतिक दल का या, अनुसूची एआई न हो, तो पूर्त संस्था का सदस्यता शुल्क, पर न क्लब या संगम का, न कृषि आय।',
    ],
  }),
  OthAmount: amount('Amount', 'राशि'),
});
