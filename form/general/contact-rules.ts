/*
 * Decides which contact details must be given and which mobile numbers are well formed. The
 * country of the address selects between the demands for India and those for other countries,
 * while each mobile number is judged by its own country code.
 */
import {
  all,
  compute,
  equal,
  formula,
  isFilled,
  isNo,
  matches,
  notEqual,
  required,
  rules,
  type Field,
} from '../define';
import { stateOfCountry } from '../common-rules';
import { Address, Phone } from './contact-fields';
import { COUNTRY } from '../options/countries';

const inIndia = equal(Address.CountryCode, COUNTRY.india);
/**
 * The test for a filled country keeps an empty one from counting as abroad. Until a country is
 * chosen, neither a PIN code nor a ZIP code is demanded, only the country itself.
 */
const abroad = all(isFilled(Address.CountryCode), notEqual(Address.CountryCode, COUNTRY.india));

/** Checks mobile numbers in India only, since phone numbers outside India may have other lengths. */
const indianMobile = (number: Field, countryCode: Field) =>
  matches(number, '[6-9][0-9]{9}', {
    when: equal(countryCode, COUNTRY.india),
    says: [
      'A mobile number in India has ten digits and begins with 6, 7, 8 or 9.',
      'भारत में मोबाइल नंबर दस अंकों का होता है और 6, 7, 8 या 9 से शुरू होता है।',
    ],
  });

/**
 * The STD code and the telephone number require each other, so both may be left empty but not just
 * one.
 */
export default rules(
  required(Phone.STDcode, { when: isFilled(Phone.PhoneNo) }),
  required(Phone.PhoneNo, { when: isFilled(Phone.STDcode) }),

  required(Address.EmailAddress),
  required(Address.MobileNo),
  indianMobile(Address.MobileNo, Address.CountryCodeMobile),
  required(Address.CountryCodeMobile),
  indianMobile(Address.MobileNoSec, Address.CountryCodeMobileNoSec),
  compute(Address.CountryCodeMobileNoSec, formula`${'91'}`, {
    when: isFilled(Address.MobileNoSec),
    proposes: true,
  }),
  required(Address.CountryCodeMobileNoSec, { when: isFilled(Address.MobileNoSec) }),

  required(Address.CountryCode),
  required(Address.PinCode, { when: inIndia }),
  required(Address.ZipCode, { when: all(abroad, isNo(Address.NoZipCode)) }),
  required(Address.CityOrTownOrDistrict),
  stateOfCountry(Address.StateCode, Address.CountryCode),
  required(Address.Foreign_State, { when: abroad }),
  required(Address.ResidenceNo),
  required(Address.LocalityOrArea, { when: inIndia }),
);
