import { equal, notEqual, page, section, shownWhen, to } from '../../define';
import { Address, Phone } from './fields';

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
      Address.CountryCodeMobileNoSec,
    ),
    section(
      'Address',
      'पता',
      Address.CountryCode,
      shownWhen(equal(Address.CountryCode, '91'), Address.PinCode),
      shownWhen(
        notEqual(Address.CountryCode, '91'),
        Address.ZipCode,
        Address.NoZipCode,
        Address.Foreign_District,
      ),
      Address.CityOrTownOrDistrict,
      Address.StateCode,
      shownWhen(notEqual(Address.CountryCode, '91'), Address.Foreign_State),
      Address.ResidenceNo,
      Address.ResidenceName,
      shownWhen(notEqual(Address.CountryCode, '91'), Address.Foreign_Postoffice),
      Address.RoadOrStreet,
      shownWhen(notEqual(Address.CountryCode, '91'), Address.Foreign_Area),
      Address.LocalityOrArea,
    ),
  ],
  leave: { next: to('taxes_paid_itr7', 'validated'), back: to('part_a_general1_itr7', 'saved') },
});
