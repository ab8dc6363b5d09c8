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
  silent,
  sum,
  total,
  warns,
} from '../../define';
import { isPanOfAnother, notAbove, stateOfCountry, warnsOfTwin } from '../../common-rules';
import { TDS3onOthThanSalDtls as Payers, TDSOthThanSalaryDtls as Deductors } from '../taxes-paid/tds-fields';
import { PropertyDetails as Property } from './fields';

const { CoOwners, TenantDetails: Tenants } = Property;
const ofRent = ({ HeadOfIncome }: typeof Deductors | typeof Payers) => equal(HeadOfIncome, 'HP');
const isCoOwned = isYes(Property.PropCoOwnedFlg);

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
  Property,
);

export const propertyChecks = checks(
  {
    PropertyDetails_TempIncomeOfHP: warns(
      all(less(Property.IncomeOfHP, 0), equal(Property.IntOnBorwCap, 0)),
      [
        'The property shows a loss although no interest on borrowed capital is entered. Check the rent and the tax paid to local authorities.',
        'संपत्ति में हानि है, यद्यपि उधार ली गई पूंजी पर कोई ब्याज नहीं भरा गया है। किराया और स्थानीय प्राधिकारियों को चुकाया गया कर जाँचें।',
      ],
    ),
    PropertyDetails_TempHPallFields: warns(
      equal(
        total(
          Property.AnnualLetableValue,
          Property.LocalTaxes,
          Property.IntOnBorwCap,
          Property.ArrearsRentReceived,
        ),
        0,
      ),
      [
        'No amounts are entered for this property. Check whether rent, tax or interest is missing.',
        'इस संपत्ति के लिए कोई राशि नहीं भरी गई है। जाँचें कि किराया, कर या ब्याज छूटा तो नहीं है।',
      ],
    ),
  },
  Property,
);

export const shareChecks = checks(
  {
    // The State follows from the country.
    PropertyDetails_TempCountryCode: silent,
    PropertyDetails_TempStateCode: silent,
    PropertyDetails_tempCoOwnersSum: fails(all(isCoOwned, atLeast(Property.Tempsumofcoownersshare, 100)), [
      'The shares of the co-owners add up to 100% or more and leave none for you. Correct the shares.',
      'सह-स्वामियों के हिस्सों का योग 100 % या उससे अधिक है और संगठन के लिए कोई हिस्सा नहीं बचता। हिस्से सुधारें।',
    ]),
  },
  Property,
);

export const propertyRules = rules(
  requiredAll([
    Property.AddrDetail,
    Property.CityOrTownOrDistrict,
    Property.CountryCode,
    Property.PropertyOwner,
    Property.PropCoOwnedFlg,
    Property.ifLetOut,
    Property.AnnualLetableValue,
  ]),
  warnsOfTwin(
    Property,
    Property.AddrDetail,
    Property.CityOrTownOrDistrict,
    Property.AnnualLetableValue,
    Property.IntOnBorwCap,
  ),
  stateOfCountry(Property.StateCode, Property.CountryCode),
  required(Property.PinCode, { when: equal(Property.CountryCode, '91') }),

  compute(Property.Tempsumofcoownersshare, sum(CoOwners.PercentShareProperty)),
  compute(
    Property.Tempbalanceasseseeshare,
    formula`Number((100 - ${Property.Tempsumofcoownersshare}).toFixed(2))`,
  ),
  compute(Property.AssessePercentShareProp, ifElse(isCoOwned, Property.Tempbalanceasseseeshare, 100)),
  // Section 24(a)
  compute(
    Property.ThirtyPercentOfBalance,
    rounded(percentOf(portions.houseProperty, notBelowZero(Property.OwnShareOfBalance))),
  ),
  notAbove(Property.RentNotRealized, Property.AnnualLetableValue, [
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

  // A property that stood vacant all year has no tenant.
  check(Property.ifLetOut, {
    when: equal(Property.ifLetOut, 'Y'),
    brokenWhen: all(greater(Property.AnnualLetableValue, 0), not(hasRows(Tenants))),
    says: [
      'Rent is entered, but no tenant. Add at least one tenant.',
      'किराया भरा गया है, किंतु कोई किराएदार नहीं। कम से कम एक किराएदार जोड़ें।',
    ],
  }),
  required(Tenants.NameofTenant),
  isPanOfAnother(Tenants.PANofTenant),
  // Of several tenants only their user knows which certificate is whose.
  compute(
    Tenants.PANTANofTenant,
    ifElse(
      all(
        equal(countOf(Property), 1),
        equal(countOf(Tenants), 1),
        equal(total(countOf(Deductors, ofRent(Deductors)), countOf(Payers, ofRent(Payers))), 1),
      ),
      formula`${firstOf(Deductors.TANOfDeductor, ofRent(Deductors))} || ${firstOf(Payers.PANOfBuyerTenant, ofRent(Payers))}`,
    ),
    { proposes: true, whileTyped: true },
  ),
  compute(
    Tenants.MaskedAadhaarofTenant,
    formula`${Tenants.AadhaarofTenant} ? ${'XXXXXXXX'} + String(${Tenants.AadhaarofTenant}).slice(-4) : null`,
  ),
);
