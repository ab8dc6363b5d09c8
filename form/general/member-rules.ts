import { all, check, equal, isEmpty, required, rules } from '../define';
import { isPanOf, isPercentage, stateOfCountry } from '../common-rules';
import { PartnerOrMemberInfo as Member } from './member-fields';

const isInIndia = equal(Member.CountryCode, '91');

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
  // Companies alone keep the surcharge low.
  isPanOf('company', Member.PAN, {
    when: equal(Member.Status, '7'),
    says: [
      'This is not the PAN of a company: its fourth letter would be C. Correct the PAN or the status.',
      'यह कंपनी का पैन नहीं है: उसका चौथा अक्षर C होता है। पैन या प्रास्थिति सुधारें।',
    ],
  }),
);
