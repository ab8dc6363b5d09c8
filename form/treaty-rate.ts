/** Rules on tax treaties shared by capital gains and other sources (section 90(2)). */
import { rates } from '../law/year';
import {
  all,
  anyRow,
  check,
  equal,
  greater,
  hasRows,
  ifElse,
  isFilled,
  not,
  notEqual,
  rate,
  type Field,
  type Test,
} from './define';
import { OrgFirmInfo } from './general/fields';
import { JurisdictionResPrevYrDtls as Residence } from './general/table-fields';
import { SUB_STATUS } from './options/assessee';

export const rateAsPerTreaty = rate('Rate as per treaty (%)', 'संधि के अनुसार दर (%)', {
  help: [
    '0 where India may not tax it. Surcharge and cess come on top, as the form adds them; many take the rate of the treaty as all that India may ask (section 90(2)).',
    'जहाँ भारत कर नहीं लगा सकता वहाँ 0। प्रपत्र के अनुसार इस पर अधिभार और उपकर जुड़ते हैं; कई लोग संधि की दर को ही भारत में देय पूरा कर मानते हैं (धारा 90(2))।',
  ],
});

const isForeignCompany = equal(OrgFirmInfo.SubStatus, SUB_STATUS.foreignCompany);

/**
 * The default for the rate that the Act sets for the income. Taxpayers taxed by slabs change it to the rate that
 * applies to them.
 */
export const normalRate = ifElse(isForeignCompany, rates.foreignCompany, rates.withoutSlabs);

/** Reports an error if the entered rate differs from the fixed rate of the Act. */
export const hasRateOfAct = (rate: Field, percent: number, when: Test) =>
  check(rate, {
    when,
    brokenWhen: all(isFilled(rate), notEqual(rate, percent)),
    says: [
      `The Income-tax Act taxes this income at ${percent}%. Correct the rate.`,
      `आयकर अधिनियम के अनुसार इस आय पर ${percent} % की दर है। दर सुधारें।`,
    ],
  });

export const hasNormalRate = (rate: Field, when: Test) => [
  hasRateOfAct(rate, rates.foreignCompany, all(isForeignCompany, when)),
  hasRateOfAct(
    rate,
    rates.maximumMarginalRate,
    all(equal(OrgFirmInfo.SubStatus, SUB_STATUS.sharesUnknown), when),
  ),
];

/** Reports an error if the taxpayer uses the treaty of a country in which it was not resident (section 90(4)). */
export const isCountryOfResidence = (country: Field, amountAtTreatyRate: Field) =>
  check(country, {
    when: all(isFilled(country), greater(amountAtTreatyRate, 0)),
    brokenWhen: all(
      hasRows(Residence),
      not(anyRow(Residence, equal(Residence.JurisdictionResidence, country))),
    ),
    says: [
      'By “General information” the organisation was resident in another country, and only the treaty of its own country counts (section 90(4)). Correct the country here or there.',
      '"सामान्य जानकारी" के अनुसार संगठन किसी अन्य देश का निवासी था, और केवल उसी देश की संधि लागू होती है (धारा 90(4))। यहाँ या वहाँ देश सुधारें।',
    ],
  });
