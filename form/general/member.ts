/*
 * Lays out the page on which one member row is entered, first name and address, then share and
 * identity. The answers on country and status decide which fields are visible, and the edit path
 * leads to the same layout for an existing row.
 */
import { all, any, equal, isEmpty, lookUp, not, page, section, shownWhen } from '../define';
import { MEMBER_STATUS, Members } from './member-fields';
import { COUNTRY } from '../options/countries';

/**
 * Used once as it is and once negated, so exactly one of PIN code and ZIP code is visible.
 */
const isInIndia = equal(Members.CountryCode, COUNTRY.india);
/**
 * The status is asked last, below the Aadhaar fields, so an empty one must count as a possible
 * individual; otherwise they would stay hidden until it is chosen. A firm, code 3, hides both. The
 * enrolment ID also goes once an Aadhaar number is filled.
 */
const mayHaveAadhaar = any(isEmpty(Members.Status), equal(Members.Status, MEMBER_STATUS.individual));

export default page('general2_itr7/add_memberinfo_itr7', {
  title: ['Member', 'सदस्य'],
  edit: 'general2_itr7/edit_memberinfo_itr7',
  row: Members,
  body: [
    section(
      'Name and address',
      'नाम और पता',
      Members.PartnerOrMemberName,
      Members.CountryCode,
      Members.AddrDetail,
      Members.CityOrTownOrDistrict,
      Members.StateCode,
      shownWhen(
        isInIndia,
        lookUp(Members.PinCode, 'loadpincodeData', { state: [Members.StateCode, Members.DispStateCode] }),
      ),
      shownWhen(not(isInIndia), Members.ZipCode),
    ),
    section(
      'Share and identity',
      'हिस्सा और पहचान',
      Members.SharePercentage,
      Members.PAN,
      shownWhen(mayHaveAadhaar, Members.AadhaarCardNo),
      shownWhen(all(mayHaveAadhaar, isEmpty(Members.AadhaarCardNo)), Members.AadhaarEnrolmentId),
      Members.Status,
    ),
  ],
});
