/*
 * Holds the rules and checks for one house, its co-owners and its tenants. The rules turn the
 * co-owners' shares into the organisation's own share, which the income statement in `property.ts`
 * applies to the annual value; the result comes back here for the standard deduction. The checks
 * are split into three exports because the page shows them in different places.
 */
import { portions } from '../../../law/year';
import {
  all,
  any,
  atLeast,
  check,
  checks,
  compute,
  countOf,
  equal,
  fails,
  firstOf,
  formula,
  greater,
  hasRows,
  ifElse,
  isFilled,
  isRepeated,
  isYes,
  less,
  not,
  notBelowZero,
  percentOf,
  required,
  requiredAll,
  rounded,
  rules,
  rupees,
  silent,
  sum,
  total,
  warns,
} from '../../define';
import { isPanOfAnother, notAbove, stateOfCountry, warnsOfDuplicate } from '../../common-rules';
import { Payers, Deductors } from '../taxes-paid/tds-fields';
import { Houses } from './fields';
import { COUNTRY } from '../../options/countries';

const { CoOwners, TenantDetails: Tenants } = Houses;
/**
 * Accepts a row of either certificate table, since both have `HeadOfIncome`, so that the same
 * condition can count and pick rent certificates in each.
 */
const ofRent = ({ HeadOfIncome }: typeof Deductors | typeof Payers) => equal(HeadOfIncome, 'HP');
const isCoOwned = isYes(Houses.PropCoOwnedFlg);

/**
 * Kept apart from the other checks so that the page can show it inside the co-ownership section,
 * next to the list that it asks to be filled.
 */
export const coOwnerChecks = checks(
  {
    CoOwners_TempCoownerarray: fails(
      all(isCoOwned, not(hasRows(CoOwners))),
      [
        'The property is co-owned, but no co-owner is entered. Add the co-owners.',
        'संपत्ति सह-स्वामित्व में है, किंतु कोई सह-स्वामी नहीं भरा गया है। सह-स्वामी जोड़ें।',
      ],
      { asksForMore: true },
    ),
  },
  Houses,
);

/**
 * The two warnings cover different cases. With rent of 20,000, local tax of 25,000 and no
 * interest, the income is -5,000 and the first appears. It stays quiet once interest is entered,
 * because interest alone can explain a loss. The second needs rent, tax, interest and arrears to
 * come to 0, and then there is no loss for the first to report.
 */
export const propertyChecks = checks(
  {
    PropertyDetails_TempIncomeOfHP: warns(all(less(Houses.IncomeOfHP, 0), equal(Houses.IntOnBorwCap, 0)), [
      `Local tax of ${rupees(Houses.LocalTaxes)} makes this building a loss. If you work in it, delete the row; else it counts with the rent it could bring. Is it let for less than the tax, or did no new tenant come?`,
      `${rupees(Houses.LocalTaxes)} के स्थानीय कर से इस भवन पर हानि है। यदि संगठन स्वयं उसमें काम करता है, तो पंक्ति हटाएँ, नहीं तो वह किराया गिना जाता है जो उससे मिल सकता था। क्या वह इस कर से कम किराए पर है, या नया किराएदार नहीं मिला?`,
    ]),
    PropertyDetails_TempHPallFields: warns(
      equal(
        total(Houses.AnnualLetableValue, Houses.LocalTaxes, Houses.IntOnBorwCap, Houses.ArrearsRentReceived),
        0,
      ),
      [
        'No rent, tax or interest is entered for this building. If you work in it yourselves, delete the row. If not, it counts with the rent it could bring. Had it been let before, and found no tenant all year?',
        'इस भवन का न किराया भरा गया है, न कर, न ब्याज। यदि संगठन स्वयं उसमें काम करता है, तो पंक्ति हटाएँ। यदि नहीं, तो वह किराया गिना जाता है जो उससे मिल सकता था। क्या वह पहले किराए पर था, और पूरे वर्ष किराएदार नहीं मिला?',
      ],
    ),
  },
  Houses,
);

/**
 * The rule on each co-owner's share lets 60 and 40 pass, as both are below 100. Together they
 * leave nothing for the organisation, which is why the sum is checked as well, with exactly 100
 * already failing.
 */
export const shareChecks = checks(
  {
    // These two checks never fail, because the state is set according to the country.
    PropertyDetails_TempCountryCode: silent,
    PropertyDetails_TempStateCode: silent,
    PropertyDetails_tempCoOwnersSum: fails(all(isCoOwned, atLeast(Houses.Tempsumofcoownersshare, 100)), [
      'The shares of the co-owners add up to 100% or more and leave none for you. Correct the shares.',
      'सह-स्वामियों के हिस्सों का योग 100 % या उससे अधिक है और संगठन के लिए कोई हिस्सा नहीं बचता। हिस्से सुधारें।',
    ]),
  },
  Houses,
);

/**
 * Shares of 33.33 for three co-owners add up to 99.99; `toFixed(2)` removes the floating-point
 * remainder, leaving 0.01. Without co-owners the own share is 100. The standard deduction starts
 * from the own share of the balance, taken as 0 if negative, since a deduction of a negative
 * amount would shrink the loss. The proposed TAN or PAN needs exactly one rent certificate across
 * both tables, so one side of `||` finds nothing and the other supplies the value. The masked
 * Aadhaar keeps the last four digits after eight X's, and is null while no number is entered.
 */
export const propertyRules = rules(
  requiredAll([
    Houses.AddrDetail,
    Houses.CityOrTownOrDistrict,
    Houses.CountryCode,
    Houses.PropertyOwner,
    Houses.PropCoOwnedFlg,
    Houses.ifLetOut,
    Houses.AnnualLetableValue,
  ]),
  warnsOfDuplicate(
    Houses,
    Houses.AddrDetail,
    Houses.CityOrTownOrDistrict,
    Houses.AnnualLetableValue,
    Houses.IntOnBorwCap,
  ),
  stateOfCountry(Houses.StateCode, Houses.CountryCode),
  required(Houses.PinCode, { when: equal(Houses.CountryCode, COUNTRY.india) }),

  compute(Houses.Tempsumofcoownersshare, sum(CoOwners.PercentShareProperty)),
  compute(
    Houses.Tempbalanceasseseeshare,
    formula`Number((100 - ${Houses.Tempsumofcoownersshare}).toFixed(2))`,
  ),
  compute(Houses.AssessePercentShareProp, ifElse(isCoOwned, Houses.Tempbalanceasseseeshare, 100)),
  // The standard deduction of section 24(a).
  compute(
    Houses.ThirtyPercentOfBalance,
    rounded(percentOf(portions.houseProperty, notBelowZero(Houses.OwnShareOfBalance))),
  ),
  notAbove(Houses.RentNotRealized, Houses.AnnualLetableValue, [
    'The rent that cannot be realised exceeds the rent in line 1a. Correct the amount.',
    'वसूल न हो सकने वाला किराया पंक्ति 1a के किराए से अधिक है। राशि सुधारें।',
  ]),

  required(CoOwners.NameCoOwner),
  required(CoOwners.PercentShareProperty),
  isPanOfAnother(CoOwners.PAN_CoOwner),
  check(CoOwners.PAN_CoOwner, {
    brokenWhen: isRepeated(CoOwners, CoOwners.PAN_CoOwner),
    says: [
      'This PAN is already that of another co-owner. Enter the PAN of this one.',
      'यह पैन किसी अन्य सह-स्वामी का है। इस सह-स्वामी का पैन भरें।',
    ],
  }),
  check(CoOwners.PercentShareProperty, {
    when: isFilled(CoOwners.PercentShareProperty),
    brokenWhen: any(equal(CoOwners.PercentShareProperty, 0), atLeast(CoOwners.PercentShareProperty, 100)),
    says: ['Enter a share above 0 and below 100%.', '0 से अधिक और 100 % से कम हिस्सा भरें।'],
  }),

  // A tenant is required only if there is rent, since a property that was vacant all year has no tenant.
  check(Houses.ifLetOut, {
    when: equal(Houses.ifLetOut, 'Y'),
    brokenWhen: all(greater(Houses.AnnualLetableValue, 0), not(hasRows(Tenants))),
    says: [
      'Rent is entered, but no tenant. Add at least one tenant.',
      'किराया भरा गया है, किंतु कोई किराएदार नहीं। कम से कम एक किराएदार जोड़ें।',
    ],
  }),
  required(Tenants.NameofTenant),
  isPanOfAnother(Tenants.PANofTenant),
  // By default, the TAN or PAN is copied from the certificate for rent, if there is only one certificate, one property
  // and one tenant. Otherwise the program can't tell whose it is.
  compute(
    Tenants.PANTANofTenant,
    ifElse(
      all(
        equal(countOf(Houses), 1),
        equal(countOf(Tenants), 1),
        equal(total(countOf(Deductors, ofRent(Deductors)), countOf(Payers, ofRent(Payers))), 1),
      ),
      formula`${firstOf(Deductors.TANOfDeductor, ofRent(Deductors))} || ${firstOf(Payers.PANOfBuyerTenant, ofRent(Payers))}`,
    ),
    { proposes: true, onlyAfterChange: true },
  ),
  compute(
    Tenants.MaskedAadhaarofTenant,
    formula`${Tenants.AadhaarofTenant} ? ${'XXXXXXXX'} + String(${Tenants.AadhaarofTenant}).slice(-4) : null`,
  ),
);
