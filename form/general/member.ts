import { all, any, equal, isEmpty, lookUp, not, page, section, shownWhen } from '../define';
import { PartnerOrMemberInfo as Member } from './member-fields';

const isInIndia = equal(Member.CountryCode, '91');
const mayHaveAadhaar = any(isEmpty(Member.Status), equal(Member.Status, '1'));

export default page('general2_itr7/add_memberinfo_itr7', {
  title: ['Member', 'सदस्य'],
  edit: 'general2_itr7/edit_memberinfo_itr7',
  row: Member,
  body: [
    section(
      'Name and address',
      'नाम और पता',
      Member.PartnerOrMemberName,
      Member.CountryCode,
      Member.AddrDetail,
      Member.CityOrTownOrDistrict,
      Member.StateCode,
      shownWhen(
        isInIndia,
        lookUp(Member.PinCode, 'loadpincodeData', { state: [Member.StateCode, Member.DispStateCode] }),
      ),
      shownWhen(not(isInIndia), Member.ZipCode),
    ),
    section(
      'Share and identity',
      'हिस्सा और पहचान',
      Member.SharePercentage,
      Member.PAN,
      shownWhen(mayHaveAadhaar, Member.AadhaarCardNo),
      shownWhen(all(mayHaveAadhaar, isEmpty(Member.AadhaarCardNo)), Member.AadhaarEnrolmentId),
      Member.Status,
    ),
  ],
});
