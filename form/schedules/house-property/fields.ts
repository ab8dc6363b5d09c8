/*
 * Describes the data of the house property schedule: a table with one row for each property,
 * holding nested co-owners and tenants, and a separate entity for the figures of the schedule as a
 * whole. Within a property the fields run from address and ownership through rent and deductions
 * to its income. The amounts change basis on the way, from all owners together to the
 * organisation's own share. Nothing is calculated here; the definitions give labels, formats,
 * option lists and help.
 */
import { portions, terms } from '../../../law/year';
import {
  amount,
  checkLine,
  choice,
  entity,
  nested,
  optionList,
  part,
  rate,
  shown,
  table,
  text,
  yesNo,
  type Text,
} from '../../define';
import { AADHAAR, PAN, PAN_OR_TAN, PIN_CODE, ZIP_CODE } from '../../formats';
import { COUNTRIES, COUNTRY } from '../../options/countries';
import { STATES } from '../../options/states';

/**
 * Common prefix for the table and the entity below, so that the properties sit beneath the same
 * node as the schedule's own figures.
 */
const PLACE = 'ITRForm7.ScheduleHP';

/**
 * Each entry is a code followed by its English and Hindi label. Labels can be reworded freely, but
 * the code identifies the choice.
 */
const OWNERS = optionList('property-owners', [
  ['SE', 'The organisation itself', 'संगठन स्वयं'],
  ['DO', 'Deemed owner under section 27', 'धारा 27 के अधीन माना गया स्वामी'],
]);

/** An organisation has no residence of its own, so a property that is not let is deemed to be let. */
const LETTING = optionList('letting', [
  ['Y', 'Let out', 'किराए पर दी गई'],
  ['N', 'Deemed let out', 'किराए पर दी गई मानी गई'],
]);

/**
 * Index 0 is English and index 1 Hindi. LocalTaxes uses the pair whole, while AnnualLetableValue
 * puts each sentence in front of its own help by index, so the order must stay.
 */
const ofAllOwners: Text = [
  'All owners together; if only a part is let, of that part.',
  'सभी स्वामियों का मिलाकर; यदि केवल एक भाग किराए पर है, तो उस भाग का।',
];

/**
 * Rent, unrealised rent and local taxes are entered for all owners together, and OwnShareOfBalance
 * is where the basis changes: an annual value of 200,000 with a share of 50% leaves 100,000.
 * Interest and arrears are already asked for as the own share, so applying the percentage to them
 * would reduce them twice. In ifLetOut, N means deemed let out, not exempt or left out.
 * DummyForeignState is a part that holds a field of the same name, so its path has the name twice.
 * AadhaarofTenant refers to its masked twin by name in a string, which a rename must follow.
 */
export const Houses = table('PropertyDetails', `${PLACE}.PropertyDetails`, {
  AddrDetail: text('Address', 'पता', { length: 125 }),
  CityOrTownOrDistrict: text('City, town or district', 'शहर, कस्बा या ज़िला', { length: 50 }),
  StateCode: choice('State', 'राज्य', STATES),
  Disp_StateCode: shown('StateCode'),
  DummyForeignState: part({
    DummyForeignState: text('State abroad', 'विदेश का राज्य', { length: 50 }),
  }),
  CountryCode: choice('Country', 'देश', COUNTRIES, { initial: COUNTRY.india }),
  PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
  ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),

  PropertyOwner: choice('Owner', 'स्वामी', OWNERS, {
    help: [
      `Deemed owner: housing society member, possession under an agreement to buy, or a lease of ${terms.yearsOfLease} years or more. Subletting on a shorter lease belongs in Schedule AI or, without it, OS (1e).`,
      `माना गया स्वामी: आवास सोसाइटी का सदस्य, खरीद के करार के अधीन कब्ज़ा, या ${terms.yearsOfLease} वर्ष या अधिक का पट्टा। छोटे पट्टे की संपत्ति आगे किराए पर दी हो, तो किराया अनुसूची एआई में आता है, या वह न हो, तो ओएस की पंक्ति 1e में।`,
    ],
  }),
  PropCoOwnedFlg: yesNo('Is the property co-owned?', 'क्या संपत्ति सह-स्वामित्व में है?', {
    key: 'PropCoOwnedFlg',
    rulesUnder: 'PropertyDetails_PropCoOwnedFlg',
  }),
  AssessePercentShareProp: rate('Own share (%)', 'अपना हिस्सा (%)'),
  Tempsumofcoownersshare: checkLine({ silent: true }),
  Tempbalanceasseseeshare: checkLine({ silent: true }),
  CoOwners: nested(
    ['Co-owners', 'सह-स्वामी'],
    {
      NameCoOwner: text('Name', 'नाम', { length: 125 }),
      PAN_CoOwner: text('PAN', 'पैन', { format: PAN }),
      Aadhaar_CoOwner: text('Aadhaar number', 'आधार संख्या', { format: AADHAAR }),
      PercentShareProperty: rate('Share (%)', 'हिस्सा (%)'),
    },
    { table: 'CoOwners' },
  ),

  ifLetOut: choice('Use', 'उपयोग', LETTING, {
    help: [
      'Leave out the part you work in, farmed land (exempt), other bare land (Schedule AI or, without it, OS, line 1e), and halls, guest houses or stadiums let by the day with services (AI or, without it, BP).',
      'जिस भाग में संगठन स्वयं काम करता है, खेती में लगी भूमि (छूट प्राप्त), बिना भवन की अन्य भूमि (अनुसूची एआई, या वह न हो, तो ओएस की पंक्ति 1e), और सेवाओं सहित दिन के हिसाब से दिए गए हॉल, अतिथि गृह या स्टेडियम (एआई, या वह न हो, तो बीपी) यहाँ न भरें।',
    ],
  }),
  TenantDetails: nested(
    ['Tenants', 'किराएदार'],
    {
      NameofTenant: text('Name', 'नाम', { length: 125 }),
      PANofTenant: text('PAN', 'पैन', { format: PAN }),
      AadhaarofTenant: text('Aadhaar number', 'आधार संख्या', {
        format: AADHAAR,
        maskedBy: 'MaskedAadhaarofTenant',
      }),
      MaskedAadhaarofTenant: text('Aadhaar number', 'आधार संख्या', { length: 12 }),
      PANTANofTenant: text('PAN or TAN for the tax deducted', 'काटे गए कर के लिए पैन या टैन', {
        format: PAN_OR_TAN,
        help: [
          'Where the tenant has deducted tax from the rent. If he is the only one, his certificate under “Taxes paid” fills it in.',
          'जहाँ किराएदार ने किराए से कर काटा है। किराएदार एक ही हो, तो "भुगतान किए गए कर" में भरा उसका प्रमाणपत्र इसे भर देता है।',
        ],
      }),
    },
    { table: 'TenantDetails' },
  ),

  AnnualLetableValue: amount(
    'Rent received or receivable, or lettable value',
    'प्राप्त या प्राप्य किराया, या संभावित किराया मूल्य',
    {
      help: [
        `${ofAllOwners[0]} The higher, or the rent if only vacancy made it lower. Rent Control limits the lettable value to the standard rent.`,
        `${ofAllOwners[1]} दोनों में से अधिक, या किराया यदि वह केवल खाली रहने से कम हुआ। संभावित किराया मूल्य: किराया नियंत्रण के मानक किराए तक।`,
      ],
    },
  ),
  RentNotRealized: amount('Rent that cannot be realised', 'किराया जो वसूल नहीं हो सकता', {
    help: [
      'All owners together, only if the tenant left or is being evicted, and only as far as the rent exceeds what the property could be let for in the months it was let (section 23(1)).',
      'सभी स्वामियों का मिलाकर, केवल तब जब किराएदार जा चुका है या उसे निकालने की कार्रवाई हो रही है, और अधिक से अधिक उतना, जितना किराया उन महीनों के संभावित किराया मूल्य से अधिक है जिनमें संपत्ति किराए पर थी (धारा 23(1))।',
    ],
  }),
  LocalTaxes: amount('Tax paid to local authorities', 'स्थानीय प्राधिकारियों को चुकाया गया कर', {
    help: ofAllOwners,
  }),
  TotalUnrealizedAndTax: amount('Unrealised rent and taxes', 'वसूल न हुआ किराया और कर'),
  BalanceALV: amount('Annual value', 'वार्षिक मूल्य'),
  OwnShareOfBalance: amount('Own share of the annual value', 'वार्षिक मूल्य में अपना हिस्सा', {
    countedLast: true,
  }),
  ThirtyPercentOfBalance: amount(
    `Standard deduction, ${portions.houseProperty}%`,
    `मानक कटौती, ${portions.houseProperty} %`,
  ),
  IntOnBorwCap: amount('Interest on borrowed capital, own share', 'उधार ली गई पूंजी पर ब्याज, अपना हिस्सा', {
    help: [
      'Only on a loan to buy, build or repair the property, or to repay such a loan. If only a part is let, for that part.',
      'केवल उस ऋण का, जो संपत्ति खरीदने, बनाने, उसकी मरम्मत करने या ऐसा ऋण चुकाने के लिए लिया गया। यदि केवल एक भाग किराए पर है, तो उस भाग के लिए।',
    ],
  }),
  TotalDeduct: amount('Deductions', 'कटौतियाँ'),
  ArrearsRentReceived: amount(
    'Arrears of rent and unrealised rent received in the year, own share',
    'वर्ष में प्राप्त किराए का बकाया और पहले वसूल न हुआ किराया, अपना हिस्सा',
    {
      countedLast: true,
      help: ['Only what no earlier return taxed.', 'केवल वह, जिस पर किसी पिछली विवरणी में कर नहीं लगा।'],
    },
  ),
  ArrearsLess30Percent: amount(
    `Arrears less ${portions.houseProperty}%`,
    `बकाया, ${portions.houseProperty} % घटाकर`,
    { countedLast: true },
  ),
  IncomeOfHP: amount('Income from the property', 'संपत्ति से आय', { countedLast: true }),
});

/**
 * These figures exist once for the schedule, not once for each property. Pass-through income
 * stands here because it belongs to no row of Houses, and its label allows a loss, so code that
 * uses it must accept an amount below 0.
 */
export const ScheduleHP = entity('ScheduleHP', PLACE, {
  PassThroghIncome: amount('Pass-through income or loss', 'पास-थ्रू आय या हानि'),
  IncChargeableFrmHP: amount('Income from house property', 'गृह संपत्ति से आय', { countedLast: true }),
});
