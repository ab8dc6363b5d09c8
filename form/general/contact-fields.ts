/*
 * Defines the fields for the address and contact details of the organisation, with their labels in
 * English and Hindi, formats, lengths and initial values. The contact page lays these fields out,
 * and the contact rules decide which of them are required, mainly by the country chosen.
 */
import { choice, entity, text, tick } from '../define';
import { EMAIL, MOBILE, PHONE, PIN_CODE, STD_CODE, ZIP_CODE } from '../formats';
import { COUNTRIES, COUNTRY, PHONE_CODES } from '../options/countries';
import { STATES } from '../options/states';

/**
 * The phone entity lies below the address in the return, so both paths are built from this one.
 */
const PLACE = 'ITRForm7.PartAGen1.Address';

export const Phone = entity('Phone', `${PLACE}.Phone`, {
  STDcode: text('STD code', 'एसटीडी कोड', { format: STD_CODE }),
  PhoneNo: text('Telephone number', 'टेलीफ़ोन संख्या', { format: PHONE }),
});

/**
 * Fields for addresses in India and abroad stand side by side, and CountryCode, initially India,
 * decides which are shown and required. The second mobile number is optional, so its country code
 * has no initial value; the rules propose 91 once a number is entered. NoZipCode lifts the demand
 * for a ZIP code abroad.
 */
export const Address = entity('Address', PLACE, {
  EmailAddress: text('E-mail address', 'ई-मेल पता', { format: EMAIL }),
  MobileNo: text('Mobile number', 'मोबाइल नंबर', { format: MOBILE }),
  CountryCodeMobile: choice('Country code of the mobile number', 'मोबाइल नंबर का देश कोड', PHONE_CODES, {
    initial: '91',
  }),
  EmailAddressSecondary: text('Second e-mail address', 'दूसरा ई-मेल पता', { format: EMAIL }),
  MobileNoSec: text('Second mobile number', 'दूसरा मोबाइल नंबर', { format: MOBILE }),
  CountryCodeMobileNoSec: choice(
    'Country code of the second mobile number',
    'दूसरे मोबाइल नंबर का देश कोड',
    PHONE_CODES,
  ),
  CountryCode: choice('Country', 'देश', COUNTRIES, { initial: COUNTRY.india }),
  PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
  ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
  NoZipCode: tick('The address has no ZIP code', 'पते का कोई ज़िप कोड नहीं है'),
  Foreign_District: text('District abroad', 'विदेश का ज़िला', { length: 50 }),
  CityOrTownOrDistrict: text('City, town or district', 'शहर, कस्बा या ज़िला', { length: 50 }),
  StateCode: choice('State', 'राज्य', STATES),
  Foreign_State: text('State abroad', 'विदेश का राज्य', { length: 50 }),
  ResidenceNo: text('Flat, door or block number', 'फ़्लैट, द्वार या ब्लॉक संख्या', {
    length: 50,
    help: ['Where there is none, the name of the building.', 'जहाँ कोई संख्या न हो, भवन का नाम।'],
  }),
  ResidenceName: text('Name of the premises or building', 'परिसर या भवन का नाम', { length: 50 }),
  Foreign_Postoffice: text('Post office abroad', 'विदेश का डाकघर', { length: 50 }),
  RoadOrStreet: text('Road or street', 'सड़क या गली', { length: 50 }),
  Foreign_Area: text('Area abroad', 'विदेश का क्षेत्र', { length: 50 }),
  LocalityOrArea: text('Area or locality', 'क्षेत्र या मोहल्ला', { length: 50 }),
});
