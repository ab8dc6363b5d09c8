/*
 * Declares the tables of short-term and long-term gains under tax treaties with one builder, so
 * that both have the same columns. They differ in their name and in the items to choose from. The
 * item code ties a row to its gain, section and rate in the treaty rules, which fill in or propose
 * several of the other columns.
 */
import { amount, choice, rate, table, text, yesNo, type OptionList } from '../../define';
import { LONG_TERM_ITEMS, SHORT_TERM_ITEMS } from '../../options/capital-gains';
import { COUNTRIES_ABROAD } from '../../options/countries';
import { rateAsPerTreaty } from '../../treaty-rate';

/**
 * The type parameter keeps the exact item codes of the list, so the rules can demand an entry for
 * each code. The last two columns are working amounts: the totals of the treaty rules are summed
 * from them.
 */
const atTreatyRates = <Item extends string>(name: string, items: OptionList<Item>) =>
  table(name, `ITRForm7.ScheduleCG.${name}`, {
    DTAAamt: amount('Amount of gain', 'अभिलाभ की राशि'),
    ItemNoincl: choice('Item in which it is included', 'मद जिसमें यह शामिल है', items),
    CountryCodeExcludingIndia: choice('Country', 'देश', COUNTRIES_ABROAD),
    DTAAarticle: text('Article of the treaty', 'संधि का अनुच्छेद', { length: 50 }),
    RateAsPerTreaty: rateAsPerTreaty,
    TaxRescertifiedFlag: yesNo(
      'Was a tax residency certificate obtained?',
      'क्या कर निवास प्रमाणपत्र प्राप्त किया गया?',
      {
        help: [
          'Without it the treaty rate does not apply (section 90(4)).',
          'इसके बिना संधि की दर लागू नहीं होती (धारा 90(4))।',
        ],
      },
    ),
    ApplicableRate: rate('Applicable rate (%)', 'लागू दर (%)'),
    SecITAct: text('Section of the Income-tax Act', 'आयकर अधिनियम की धारा', { length: 50 }),
    RateAsPerITAct: rate('Rate as per Income-tax Act (%)', 'आयकर अधिनियम के अनुसार दर (%)'),
    /** The amount taxed at the treaty rate; 0 without a tax residency certificate. */
    AmtAtTreatyRate: amount('At the treaty rate', 'संधि की दर पर', { json: false }),
    TaxAtTreatyRate: amount('Tax at the treaty rate', 'संधि की दर पर कर', { decimals: 2, json: false }),
  });

export const ShortAtTreatyRates = atTreatyRates('ShortTermCapGain_NRIDTAADtls', SHORT_TERM_ITEMS);
export const LongAtTreatyRates = atTreatyRates('LongTermCapGain_NRIDTAADtls', LONG_TERM_ITEMS);
