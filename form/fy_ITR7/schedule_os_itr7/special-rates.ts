import { amount, choice, entity, rate, shown, table, text, yesNo } from '../../define';
import { COUNTRIES } from '../../options/countries';

const PLACE = 'ITRForm7.ScheduleOS';

export const OthersGrossDtls = table('OthersGrossDtls', `${PLACE}.OthersGrossDtls`, {
  SourceDescription: text('Nature of income', 'आय की प्रकृति', { length: 125 }),
  Disp_SourceDescription: shown('SourceDescription'),
  SourceAmount: amount('Amount', 'राशि'),
  AmtAtSplRate: amount('Amount left after treaty amounts (not printed)', 'संधि की राशियों के बाद शेष राशि'),
});

export const PTIOthersGrossDtls = table('PTIOthersGrossDtls', `${PLACE}.PTIOthersGrossDtls`, {
  SourceDescription: text('Nature of income', 'आय की प्रकृति', { length: 125 }),
  Disp_SourceDescription: shown('SourceDescription'),
  SourceAmount: amount('Amount', 'राशि'),
  AmtOthThanDividend: amount('Amount other than dividend (not printed)', 'लाभांश से भिन्न राशि'),
  AmtAtSplRate: amount('Amount left after treaty amounts (not printed)', 'संधि की राशियों के बाद शेष राशि'),
});

export const NRIDTAADtlsSchOS = table('NRIDTAADtlsSchOS', `${PLACE}.NRIDTAADtlsSchOS`, {
  DTAAamt: amount('Amount of income', 'आय की राशि'),
  NatureOfIncome: amount(
    'Nature of income, with the section of the Income-tax Act',
    'आय की प्रकृति, आयकर अधिनियम की धारा सहित',
  ),
  CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
  DTAAarticle: amount('Article of the treaty', 'संधि का अनुच्छेद'),
  RateAsPerTreaty: amount('Rate as per treaty (0 if not chargeable)', 'संधि के अनुसार दर (प्रभार्य न हो तो 0)'),
  TaxRescertifiedFlag: yesNo(
    'Whether tax residency certificate obtained?',
    'क्या कर निवास प्रमाणपत्र प्राप्त किया गया?',
    { key: 'TaxRescertifiedFlag' },
  ),
  ItemNoincl: text('Item number in which included', 'उस मद की संख्या जिसमें राशि शामिल है', { length: 125 }),
  RateAsPerITAct: amount('Rate as per Income-tax Act', 'आयकर अधिनियम के अनुसार दर'),
  ApplicableRate: rate('Applicable rate [lower of (6) or (9)]', 'लागू दर [(6) और (9) में से कम]'),
  maxLimitAmount: amount('Highest amount that the item allows', 'मद के लिए अनुज्ञेय अधिकतम राशि'),
  AmtAtTreatyRate: amount('Amount charged at the treaty rate (not printed)', 'संधि की दर पर प्रभार्य राशि'),
  AmtWithoutTRC: amount(
    'Amount without certificate, which stays in its item (not printed)',
    'प्रमाणपत्र के बिना राशि, जो अपनी मद में रहती है',
  ),
  TaxAtTreatyRate: amount('Tax at the treaty rate (not printed)', 'संधि की दर पर कर'),
  DividendAtTreatyRate: rate(
    'Dividend charged at the treaty rate (not printed)',
    'संधि की दर पर प्रभार्य लाभांश',
  ),
});

export const TaxAccmltdBalRecPFDtls = table('TaxAccmltdBalRecPFDtls', `${PLACE}.TaxAccmltdBalRecPFDtls`, {
  AssessmentYear: amount('Assessment year', 'निर्धारण वर्ष'),
  IncomeBenefit: amount('Income benefit', 'आय संबंधी फ़ायदा'),
  TaxBenefit: amount('Tax benefit', 'कर संबंधी फ़ायदा'),
});

export const NRIDTAADtlsSchOS1 = entity('NRIDTAADtlsSchOS1', `${PLACE}.NRIDTAADtlsSchOS1`, {
  DividendGross: amount('Of this: in item 1a', 'इसमें से: मद 1a में'),
  InterestGross: amount('Of this: in item 1b', 'इसमें से: मद 1b में'),
  RentFromMachPlantBldgs: amount('Of this: in item 1c', 'इसमें से: मद 1c में'),
  Tot562x: amount('Of this: in item 1d', 'इसमें से: मद 1d में'),
  Item1: amount('Of this: in item 1', 'इसमें से: मद 1 में'),
});
