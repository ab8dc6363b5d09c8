import { choice, entity, shown, table, text, tick } from '../../define';
import { ACCOUNT_NUMBER, BIC, EMAIL, IFSC, PAN, PHONE, PIN_CODE } from '../../formats';
import { ACCOUNT_TYPES } from '../../options/bank-accounts';
import { COUNTRIES, PHONE_CODES } from '../../options/countries';
import { STATES } from '../../options/states';

const GENERAL = 'ITRForm7.PartAGen1';

export const OrgFirmInfo = entity('OrgFirmInfo', `${GENERAL}.OrgFirmInfo`, {
  PAN: text('PAN', 'पैन', { format: PAN }),
});

export const AssesseeName = entity('AssesseeName', `${GENERAL}.OrgFirmInfo.AssesseeName`, {
  SurNameOrOrgName: text('Name of the assessee', 'निर्धारिती का नाम', { length: 125 }),
});

export const Phone = entity('Phone', `${GENERAL}.Address.Phone`, {
  STDcode: text('STD code', 'एसटीडी कोड', { format: PHONE }),
  PhoneNo: text('Telephone number', 'टेलीफ़ोन संख्या', { format: PHONE }),
});

export const Address = entity('Address', `${GENERAL}.Address`, {
  EmailAddress: text('E-mail address', 'ई-मेल पता', { format: EMAIL }),
  MobileNo: text('Mobile number', 'मोबाइल नंबर', { format: PHONE }),
  CountryCodeMobile: choice('Country code of the mobile number', 'मोबाइल नंबर का देश कोड', PHONE_CODES),
  EmailAddressSecondary: text('Second e-mail address', 'दूसरा ई-मेल पता', { format: EMAIL }),
  MobileNoSec: text('Second mobile number', 'दूसरा मोबाइल नंबर', { format: PHONE }),
  CountryCodeMobileNoSec: choice(
    'Country code of the second mobile number',
    'दूसरे मोबाइल नंबर का देश कोड',
    PHONE_CODES,
  ),
  CountryCode: choice('Country', 'देश', COUNTRIES),
  PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
  ZipCode: text('ZIP code', 'ज़िप कोड', { length: 8 }),
  NoZipCode: tick('The address has no ZIP code', 'पते का कोई ज़िप कोड नहीं है'),
  Foreign_District: text('District abroad', 'विदेश का ज़िला', { length: 50 }),
  CityOrTownOrDistrict: text('City, town or district', 'शहर, कस्बा या ज़िला', { length: 50 }),
  StateCode: choice('State', 'राज्य', STATES),
  Disp_StateCode: shown('StateCode'),
  Foreign_State: text('State abroad', 'विदेश का राज्य', { length: 50 }),
  ResidenceNo: text('Flat, door or block number', 'फ़्लैट, द्वार या ब्लॉक संख्या', { length: 50 }),
  ResidenceName: text('Name of the premises or building', 'परिसर या भवन का नाम', { length: 50 }),
  Foreign_Postoffice: text('Post office abroad', 'विदेश का डाकघर', { length: 50 }),
  RoadOrStreet: text('Road, street or post office', 'सड़क, गली या डाकघर', { length: 50 }),
  Foreign_Area: text('Area abroad', 'विदेश का क्षेत्र', { length: 50 }),
  LocalityOrArea: text('Area or locality', 'क्षेत्र या मोहल्ला', { length: 50 }),
});

export const AddtnlBankDetails = table('AddtnlBankDetails', `${GENERAL}.BankAccountDtls.AddtnlBankDetails`, {
  IFSCCode: text('IFSC code of the branch', 'शाखा का आईएफएससी कोड', { format: IFSC }),
  BankName: text('Name of the bank', 'बैंक का नाम', { length: 125 }),
  BankAccountNo: text('Account number', 'खाता संख्या', { format: ACCOUNT_NUMBER }),
  AccountType: choice('Type of account', 'खाते का प्रकार', ACCOUNT_TYPES),
});

export const ForeignBankDetails = table(
  'ForeignBankDetails',
  `${GENERAL}.BankAccountDtls.ForeignBankDetails`,
  {
    SWIFTCode: text('SWIFT code', 'स्विफ़्ट कोड', { format: BIC }),
    BankName: text('Name of the bank', 'बैंक का नाम', { length: 125 }),
    CountryCode: choice('Country of the bank', 'बैंक का देश', COUNTRIES),
    IBAN: text('IBAN or account number', 'आईबीएएन या खाता संख्या', { format: ACCOUNT_NUMBER }),
  },
);
