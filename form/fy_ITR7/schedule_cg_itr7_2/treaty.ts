/*
 * Declares the two treaty-relief tables of the capital gains schedule, one for short-term and one
 * for long-term gains. Both have the same field keys, so they are told apart by table name and
 * storage path. A row ties an amount of income to the item that includes it, the country and the
 * treaty article, then sets the treaty rate against the rate of the Act. The rule for the rate is
 * given here only in the labels; no arithmetic is done.
 */
import { amount, choice, rate, table, text, yesNo } from '../../define';
import { COUNTRIES } from '../../options/countries';

const PLACE = 'ITRForm7.ScheduleCG';

/**
 * In the ApplicableRate label, (6) is RateAsPerTreaty and (9) is RateAsPerITAct, so the order of
 * the keys is not the order of the columns. With 10 under the treaty and 12.5 under the Act, the
 * applicable rate is 10, and 100,000 of income bears 10,000 of tax. A treaty rate of 0 is a real
 * value meaning not chargeable, so it must not be treated as blank.
 */
export const ShortTermCapGain_NRIDTAADtls = table(
  'ShortTermCapGain_NRIDTAADtls',
  `${PLACE}.ShortTermCapGain_NRIDTAADtls`,
  {
    DTAAamt: amount('Amount of income', 'आय की राशि'),
    ItemNoincl: text('Item number in which included', 'उस मद की संख्या जिसमें राशि शामिल है', { length: 125 }),
    CountryCodeExcludingIndia: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
    DTAAarticle: amount('Article of the treaty', 'संधि का अनुच्छेद'),
    RateAsPerTreaty: amount('Rate as per treaty (0 if not chargeable)', 'संधि के अनुसार दर (प्रभार्य न हो तो 0)'),
    TaxRescertifiedFlag: yesNo(
      'Whether a Tax Residency Certificate is obtained?',
      'क्या कर निवास प्रमाणपत्र प्राप्त है?',
    ),
    ApplicableRate: rate('Applicable rate [lower of (6) or (9)]', 'लागू दर [(6) और (9) में से कम]'),
    SecITAct: amount('Section of the Income-tax Act', 'आयकर अधिनियम की धारा'),
    RateAsPerITAct: amount('Rate as per Income-tax Act', 'आयकर अधिनियम के अनुसार दर'),
    AmtAtTreatyRate: amount('Amount that leaves its item (not printed)', 'मद से निकाली गई राशि'),
    TaxAtTreatyRate: amount('Tax at the applicable rate (not printed)', 'लागू दर पर कर'),
  },
);

export const LongTermCapGain_NRIDTAADtls = table(
  'LongTermCapGain_NRIDTAADtls',
  `${PLACE}.LongTermCapGain_NRIDTAADtls`,
  {
    DTAAamt: amount('Amount of income', 'आय की राशि'),
    ItemNoincl: text('Item number in which included', 'उस मद की संख्या जिसमें राशि शामिल है', { length: 125 }),
    CountryCodeExcludingIndia: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
    DTAAarticle: amount('Article of the treaty', 'संधि का अनुच्छेद'),
    RateAsPerTreaty: amount('Rate as per treaty (0 if not chargeable)', 'संधि के अनुसार दर (प्रभार्य न हो तो 0)'),
    TaxRescertifiedFlag: yesNo(
      'Whether a Tax Residency Certificate is obtained?',
      'क्या कर निवास प्रमाणपत्र प्राप्त है?',
    ),
    ApplicableRate: rate('Applicable rate [lower of (6) or (9)]', 'लागू दर [(6) और (9) में से कम]'),
    SecITAct: amount('Section of the Income-tax Act', 'आयकर अधिनियम की धारा'),
    RateAsPerITAct: amount('Rate as per Income-tax Act', 'आयकर अधिनियम के अनुसार दर'),
    AmtAtTreatyRate: amount('Amount that leaves its item (not printed)', 'मद से निकाली गई राशि'),
    TaxAtTreatyRate: amount('Tax at the applicable rate (not printed)', 'लागू दर पर कर'),
  },
);
