/*
 * Declares the house property schedule: a table with one row per property, and an entity for the
 * result of the whole head. A row runs from rent to annual value, takes the owner's share,
 * subtracts the deductions and adds arrears. Co-owners and tenants are nested lists with tables of
 * their own. The formulas stand in the labels as line numbers such as 1a and 1f.
 */
import {
  amount,
  checkLine,
  choice,
  entity,
  nested,
  oneOf,
  part,
  rate,
  shown,
  table,
  text,
  yesNo,
  type OptionList,
} from '../../define';
import { AADHAAR, PAN, PAN_OR_TAN, PIN_CODE, ZIP_CODE } from '../../formats';
import { COUNTRIES } from '../../options/countries';
import { STATES } from '../../options/states';

const PLACE = 'ITRForm7.ScheduleHP';

const PROPERTY_OWNER: OptionList = {
  name: 'property-owner-57',
  options: [
    ['SE', 'The assessee itself', 'निर्धारिती स्वयं'],
    ['DO', 'Deemed owner under section 27', 'धारा 27 के अधीन माना गया स्वामी'],
  ],
};

/**
 * 'N' doesn't mean that the property is left out: it is deemed let out, and a rental value still
 * applies.
 */
const IF_LET_OUT: OptionList = {
  name: 'if-let-out-57',
  options: [
    ['Y', 'Let out', 'किराए पर दी गई'],
    ['N', 'Deemed let out', 'किराए पर दी गई मानी गई'],
  ],
};

/**
 * Take a rent of 240,000 and a lettable value of 200,000: let all year, 1a is the higher, 240,000;
 * let for part of it, 200,000. From 240,000, unrealised rent of 10,000 and local tax of 20,000
 * leave 210,000 (1e), and a half share is 105,000 (1f). Deductions are 31,500 (30%) plus 40,000
 * interest, or 71,500 (1i). Arrears of 10,000 count as 7,000 (1j), so the income is 40,500.
 * Interest and arrears are entered as the own share already and must not be divided again.
 */
export const PropertyDetails = table('PropertyDetails', `${PLACE}.PropertyDetails`, {
  AddrDetail: text('Address of property', 'संपत्ति का पता', { length: 125 }),
  CityOrTownOrDistrict: text('Town/City/District', 'शहर, कस्बा या ज़िला', { length: 125 }),
  StateCode: choice('State', 'राज्य', STATES),
  Disp_StateCode: shown('StateCode'),
  CountryCode: choice('Country', 'देश', COUNTRIES),
  PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
  ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
  PropertyOwner: oneOf('Owner of the property', 'संपत्ति का स्वामी', PROPERTY_OWNER),
  PropCoOwnedFlg: yesNo('Is the property co-owned?', 'क्या संपत्ति सह-स्वामित्व में है?', { key: 'PropCoOwnedFlg' }),
  AssessePercentShareProp: rate('Your percentage of share in the property', 'संपत्ति में संगठन के हिस्से का प्रतिशत'),
  ifLetOut: oneOf('Is the property let out?', 'क्या संपत्ति किराए पर दी गई है?', IF_LET_OUT),
  AnnualLetableValue: amount(
    'Gross rent received or receivable or lettable value (higher of the two, if let out for whole of the year, lower of the two, if let out for part of the year)',
    'सकल प्राप्त या प्राप्य किराया या संभावित किराया मूल्य (पूरे वर्ष किराए पर दी गई हो तो दोनों में से अधिक, वर्ष के एक भाग में दी गई हो तो दोनों में से कम)',
  ),
  RentNotRealized: amount('The amount of rent which cannot be realised', 'किराए की राशि जो वसूल नहीं हो सकती'),
  LocalTaxes: amount('Tax paid to local authorities', 'स्थानीय प्राधिकारियों को भुगतान किया गया कर'),
  TotalUnrealizedAndTax: amount('Total (1b + 1c)', 'योग (1b + 1c)'),
  BalanceALV: amount('Annual value (1a - 1d)', 'वार्षिक मूल्य (1a - 1d)'),
  OwnShareOfBalance: amount(
    'Annual value of the property owned (own percentage share x 1e)',
    'संपत्ति के अपने हिस्से का वार्षिक मूल्य (अपने हिस्से का प्रतिशत × 1e)',
  ),
  ThirtyPercentOfBalance: rate('30% of 1f', '1f का 30 %'),
  IntOnBorwCap: amount(
    'Interest payable on borrowed capital (own share)',
    'उधार ली गई पूंजी पर देय ब्याज (अपना हिस्सा)',
  ),
  TotalDeduct: amount('Total (1g + 1h)', 'योग (1g + 1h)'),
  ArrearsRentReceived: amount(
    'Arrears or unrealised rent received during the year (own share)',
    'वर्ष में प्राप्त बकाया किराया या पहले वसूल न हुआ किराया (अपना हिस्सा)',
  ),
  ArrearsLess30Percent: rate(
    'Arrears or unrealised rent received during the year less 30%',
    'वर्ष में प्राप्त बकाया किराया या पहले वसूल न हुआ किराया, 30 % घटाकर',
  ),
  IncomeOfHP: amount(
    'Income from house property (1f - 1i + 1j; a loss is below zero)',
    'गृह संपत्ति से आय (1f - 1i + 1j; हानि ऋणात्मक)',
  ),
  Tempbalanceasseseeshare: checkLine({ silent: true }),
  Tempsumofcoownersshare: checkLine({ silent: true }),
  DummyForeignState: part({
    DummyForeignState: text('State (outside India)', 'विदेश का राज्य', { length: 125 }),
  }),
  CoOwners: nested(
    ['', ''],
    {
      NameCoOwner: text('Name of co-owner', 'सह-स्वामी का नाम', { length: 125 }),
      PAN_CoOwner: text('PAN of co-owner', 'सह-स्वामी का पैन', { format: PAN }),
      Aadhaar_CoOwner: text('Aadhaar number of co-owner', 'सह-स्वामी की आधार संख्या', { format: AADHAAR }),
      PercentShareProperty: rate(
        'Percentage share of co-owner in the property',
        'संपत्ति में सह-स्वामी के हिस्से का प्रतिशत',
      ),
      CoOwnersMode: amount('', 'सह-स्वामी'),
    },
    { table: 'CoOwners' },
  ),
  TenantDetails: nested(
    ['', ''],
    {
      NameofTenant: text('Name of tenant', 'किराएदार का नाम', { length: 125 }),
      PANofTenant: text('PAN of tenant', 'किराएदार का पैन', { format: PAN }),
      AadhaarofTenant: text('Aadhaar number of tenant', 'किराएदार की आधार संख्या', { format: AADHAAR }),
      MaskedAadhaarofTenant: text(
        'Aadhaar number of tenant, masked',
        'किराएदार की आधार संख्या (केवल अंतिम चार अंक)',
        { format: AADHAAR },
      ),
      PANTANofTenant: text(
        'PAN/TAN of tenant (if credit for tax deducted at source is claimed)',
        'किराएदार का पैन या टैन (यदि स्रोत पर काटे गए कर के क्रेडिट का दावा है)',
        { format: PAN_OR_TAN },
      ),
    },
    { table: 'TenantDetails' },
  ),
});

export const ScheduleHP = entity('ScheduleHP', PLACE, {
  PassThroghIncome: amount('Pass-through income or loss, if any', 'पास-थ्रू आय या हानि, यदि कोई हो'),
  IncChargeableFrmHP: amount(
    'Income under the head "Income from house property" (total of 1k and 2; a loss is below zero)',
    'शीर्ष "गृह संपत्ति से आय" के अधीन आय (1k और 2 का योग; हानि ऋणात्मक)',
  ),
});
