/*
 * Lays out the page for the address and contact details in two sections. The chosen country
 * switches between the Indian and the foreign fields, while fields such as the city and the state
 * are shown for both. Whether a field must be filled is decided in contact-rules.ts, whose
 * conditions have to agree with what is shown here, or a hidden field could be demanded.
 */
import { equal, isFilled, isNo, lookUp, notEqual, page, section, shownWhen, type Element } from '../define';
import { Address, Phone } from './contact-fields';
import { COUNTRY } from '../options/countries';

const inIndia = (...elements: Element[]) => shownWhen(equal(Address.CountryCode, COUNTRY.india), ...elements);
const abroad = (...elements: Element[]) =>
  shownWhen(notEqual(Address.CountryCode, COUNTRY.india), ...elements);

/**
 * Ticking NoZipCode hides the ZIP code, but the tick itself stays visible so that it can be
 * undone. The PIN code is looked up to find the state, which is why it comes before the state.
 */
export default page('general1_itr7/edit_contact_ITR7', {
  title: ['Address and contact', 'पता और संपर्क'],
  body: [
    section(
      'Telephone and e-mail',
      'टेलीफ़ोन और ई-मेल',
      Phone.STDcode,
      Phone.PhoneNo,
      Address.EmailAddress,
      Address.MobileNo,
      Address.CountryCodeMobile,
      Address.EmailAddressSecondary,
      Address.MobileNoSec,
      shownWhen(isFilled(Address.MobileNoSec), Address.CountryCodeMobileNoSec),
    ),
    section(
      'Address',
      'पता',
      Address.CountryCode,
      inIndia(lookUp(Address.PinCode, 'loadpincodeData', { state: [Address.StateCode] })),
      abroad(
        shownWhen(isNo(Address.NoZipCode), Address.ZipCode),
        Address.NoZipCode,
        Address.Foreign_District,
      ),
      Address.CityOrTownOrDistrict,
      Address.StateCode,
      abroad(Address.Foreign_State),
      Address.ResidenceNo,
      Address.ResidenceName,
      abroad(Address.Foreign_Postoffice),
      Address.RoadOrStreet,
      abroad(Address.Foreign_Area),
      inIndia(Address.LocalityOrArea),
    ),
  ],
});
