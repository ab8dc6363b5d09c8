/*
 * Checks one member row: the fields needed in every case, then those that depend on the country,
 * then the identity numbers. Country and status serve as switches, so a change of either can make
 * a rule begin or cease to apply.
 */
import { all, check, equal, isEmpty, required, rules } from '../define';
import { isPanOf, isPercentage, stateOfCountry } from '../common-rules';
import { MEMBER_STATUS, Members } from './member-fields';
import { COUNTRY } from '../options/countries';

/**
 * The page shows the PIN code under this same condition. If the two differed, a hidden field could
 * be required.
 */
const isInIndia = equal(Members.CountryCode, COUNTRY.india);

/**
 * One identity number is enough: the check on the PAN breaks only when PAN, Aadhaar number and
 * enrolment ID are all empty, so an enrolment ID alone passes. For a member outside India none is
 * demanded. ZIP code and share are not in the required list either.
 */
export default rules(
  [
    Members.PartnerOrMemberName,
    Members.CountryCode,
    Members.AddrDetail,
    Members.CityOrTownOrDistrict,
    Members.Status,
  ].map((field) => required(field)),
  stateOfCountry(Members.StateCode, Members.CountryCode),
  required(Members.PinCode, { when: isInIndia }),
  isPercentage(Members.SharePercentage),
  check(Members.PAN, {
    when: isInIndia,
    brokenWhen: all(
      isEmpty(Members.PAN),
      isEmpty(Members.AadhaarCardNo),
      isEmpty(Members.AadhaarEnrolmentId),
    ),
    says: [
      'Enter the PAN of the member or, of an individual, the Aadhaar number or enrolment ID.',
      'सदस्य का पैन या, व्यष्टि हो तो, आधार संख्या या नामांकन आईडी भरें।',
    ],
  }),
  // The surcharge is lower only if all members are companies, so a member entered as a company must have the PAN of
  // one.
  isPanOf('company', Members.PAN, {
    when: equal(Members.Status, MEMBER_STATUS.company),
    says: [
      'This is not the PAN of a company: its fourth letter would be C. Correct the PAN or the status.',
      'यह कंपनी का पैन नहीं है: उसका चौथा अक्षर C होता है। पैन या प्रास्थिति सुधारें।',
    ],
  }),
);
