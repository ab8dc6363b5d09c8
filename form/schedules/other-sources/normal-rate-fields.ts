import { amount, table, text } from '../../define';

export const OthersIncDtlOS = table('OthersIncDtlOS', 'ITRForm7.ScheduleOS.OthersIncDtlOS', {
  OthNatOfInc: text('Nature', 'प्रकृति', {
    length: 125,
    help: [
      'Such as membership fees of a party or, with exemption “None”, of a charity, but not of a club or association, nor agricultural income.',
      'जैसे राजनीतिक दल का या, छूट "कोई नहीं" हो, तो पूर्त संस्था का सदस्यता शुल्क, पर न क्लब या संगम का, न कृषि आय।',
    ],
  }),
  OthAmount: amount('Amount', 'राशि'),
});
