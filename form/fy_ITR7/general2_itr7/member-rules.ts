/*
 * Sets the entry rules for one member: five fields are demanded whatever the country, PIN code and
 * identity number just for country code '91'.
 */
import { all, check, equal, isEmpty, required, rules } from '../../define';
import { isPercentage, stateOfCountry } from '../../common-rules';
import { PartnerOrMemberInfo as Member } from './members';

/**
 * Compared as text; the PIN rule and the PAN check both hang on it.
 */
const isInIndia = equal(Member.CountryCode, '91');

/**
 * An enrolment id alone satisfies the PAN check, which breaks when all three numbers are empty.
 */
export default rules(
  [
    Member.PartnerOrMemberName,
    Member.CountryCode,
    Member.AddrDetail,
    Member.CityOrTownOrDistrict,
    Member.Status,
  ].map((field) => required(field)),
  stateOfCountry(Member.StateCode, Member.CountryCode),
  required(Member.PinCode, { when: isInIndia }),
  isPercentage(Member.SharePercentage),
  check(Member.PAN, {
    when: isInIndia,
    brokenWhen: all(isEmpty(Member.PAN), isEmpty(Member.AadhaarCardNo), isEmpty(Member.AadhaarEnrolmentId)),
    says: [
      'Enter the PAN of the member or, of an individual, the Aadhaar number or enrolment ID.',
      'सदस्य का पैन या, व्यष्टि हो तो, आधार संख्या या नामांकन आईडी भरें।',
    ],
  }),
);
