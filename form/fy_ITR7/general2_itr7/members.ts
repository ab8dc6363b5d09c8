/*
 * Declares the fields of one member row, with labels in English and Hindi. Country, state and
 * status are picked from lists, while the identity numbers and postal codes are text, mostly held
 * to a format. Nothing is made compulsory here; that is left to the rules that import the table.
 */
import { choice, oneOf, rate, shown, table, text, type OptionList } from '../../define';
import { AADHAAR, PAN, PIN_CODE, ZIP_CODE } from '../../formats';
import { STATES } from '../../options/states';

const PLACE = 'ITRForm7.PartAGen2';

const COUNTRY_CODE: OptionList = {
  name: 'country-code-18',
  options: [
    ['the', 'list of countries', ''],
    ['"91', 'India" first', ''],
  ],
};

/**
 * Each entry is code, English label, Hindi label, and the code is a string: '1', not the number 1.
 */
const STATUS: OptionList = {
  name: 'status-18',
  options: [
    ['1', 'Individual', 'व्यष्टि'],
    ['2', 'Hindu undivided family', 'हिंदू अविभक्त कुटुंब'],
    ['3', 'Firm', 'फर्म'],
    ['4', 'Local authority', 'स्थानीय प्राधिकारी'],
    ['5', 'Association of persons / body of individuals', 'व्यक्तियों का संगम या व्यष्टियों का निकाय'],
    ['6', 'Artificial juridical person', 'कृत्रिम विधिक व्यक्ति'],
    ['7', 'Company', 'कंपनी'],
  ],
};

/**
 * DispStateCode refers to StateCode by its name in a string, so the two must be renamed together.
 */
export const PartnerOrMemberInfo = table('PartnerOrMemberInfo', `${PLACE}.PartnerOrMemberInfo`, {
  PartnerOrMemberName: text('Name of the member', 'सदस्य का नाम', { length: 125 }),
  CountryCode: oneOf('Country', 'देश', COUNTRY_CODE),
  AddrDetail: text('Address', 'पता', { length: 125 }),
  CityOrTownOrDistrict: text('Town / city / district', 'कस्बा, शहर या ज़िला', { length: 125 }),
  StateCode: choice('State', 'राज्य', STATES),
  DispStateCode: shown('StateCode'),
  PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
  ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
  SharePercentage: rate('Percentage of share (if determinate)', 'हिस्से का प्रतिशत (यदि निश्चित हो)'),
  PAN: text('PAN', 'पैन', { format: PAN }),
  AadhaarCardNo: text('Aadhaar number', 'आधार संख्या', { format: AADHAAR }),
  AadhaarEnrolmentId: text('Aadhaar enrolment id', 'आधार नामांकन आईडी', { length: 125 }),
  Status: choice('Status', 'प्रास्थिति', STATUS),
});
