/*
 * Describes one member of the organisation as a row of the table PartnerOrMemberInfo. The page in
 * member.ts arranges these fields and member-rules.ts checks them, both through the same Members
 * object. Country and status steer the rest: they decide which fields appear and which checks
 * apply.
 */
import { choice, rate, shown, table, text, type OptionList } from '../define';
import { AADHAAR, ENROLMENT_ID, PAN, PIN_CODE, ZIP_CODE } from '../formats';
import { COUNTRIES, COUNTRY } from '../options/countries';
import { STATES } from '../options/states';

/**
 * The codes are strings, and a fourth entry, as with HUF, adds other words for the option.
 */
const MEMBER_STATUSES: OptionList = {
  name: 'memberStatuses',
  options: [
    ['1', 'Individual', 'व्यष्टि'],
    ['2', 'Hindu undivided family', 'हिंदू अविभक्त कुटुंब', 'HUF'],
    ['3', 'Firm', 'फर्म'],
    ['4', 'Local authority', 'स्थानीय प्राधिकारी'],
    ['5', 'Association of persons or body of individuals', 'व्यक्तियों का संगम या व्यष्टियों का निकाय', 'AOP; BOI'],
    ['6', 'Artificial juridical person', 'कृत्रिम विधिक व्यक्ति'],
    ['7', 'Company', 'कंपनी'],
  ],
};
/**
 * Names only the two codes that the page and the rules compare with: individual opens the Aadhaar
 * fields, company demands the PAN of a company. Both must match the list above.
 */
export const MEMBER_STATUS = { individual: '1', company: '7' } as const;

/**
 * The country starts as India, so a new row asks for a PIN code at once; the ZIP code takes its
 * place when another country is chosen. DispStateCode refers to StateCode by its key as a string.
 */
export const Members = table('PartnerOrMemberInfo', 'ITRForm7.PartAGen2.PartnerOrMemberInfo', {
  PartnerOrMemberName: text('Name of the member', 'सदस्य का नाम', { length: 125 }),
  CountryCode: choice('Country', 'देश', COUNTRIES, { initial: COUNTRY.india }),
  AddrDetail: text('Address', 'पता', { length: 250 }),
  CityOrTownOrDistrict: text('Town, city or district', 'कस्बा, शहर या ज़िला', { length: 50 }),
  StateCode: choice('State', 'राज्य', STATES),
  DispStateCode: shown('StateCode'),
  PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
  ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
  SharePercentage: rate('Share in per cent, if determinate', 'हिस्से का प्रतिशत, यदि निश्चित हो', {
    decimals: 2,
  }),
  PAN: text('PAN', 'पैन', { format: PAN }),
  AadhaarCardNo: text('Aadhaar number', 'आधार संख्या', { format: AADHAAR }),
  AadhaarEnrolmentId: text('Aadhaar enrolment ID', 'आधार नामांकन आईडी', { format: ENROLMENT_ID }),
  Status: choice('Status', 'प्रास्थिति', MEMBER_STATUSES),
});
