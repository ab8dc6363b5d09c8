import { days } from '../../law/year';
import {
  type Text,
  all,
  any,
  dateOfFiling,
  en,
  equal,
  greater,
  hi,
  isNo,
  isNoneOf,
  isOneOf,
  warn,
} from '../define';
import { AuditQuestions } from './audit-fields';
import { FilingQuestions, FilingStatus, OrgFirmInfo } from './fields';
import { NOTICE_SECTIONS, FILING_SECTION } from '../options/sections';
import { SUB_STATUS, STATUS } from '../options/assessee';

export const conversionIsTaxed: Text = [
  `If the new objects fit the registration, nothing is to be done. If not, and a new one was refused or not applied for by ${en(days.yearEnds)}, tax on accreted income is due, and the exemption cannot be claimed (section 115TD(3)). Fill in Schedule 115TD then, and correct the exemption.`,
  `यदि नए उद्देश्य पंजीकरण के अनुरूप हैं, तो कुछ नहीं करना है। यदि नहीं, और नए पंजीकरण का आवेदन अस्वीकृत हुआ या ${hi(days.yearEnds)} तक नहीं किया गया, तो अनुवृद्ध आय पर कर देय है और छूट का दावा नहीं हो सकता (धारा 115नघ(3))। तब अनुसूची 115नघ भरें, और छूट सुधारें।`,
];

/**
 * Whether a trust that changed its objects has no fresh registration. Section 115TD(3) treats it as converted, unless
 * the new objects fit the old registration.
 */
export const mayBeConverted = isNo(AuditQuestions.FreshRegGrantedUs12AA);
export const isChangedUnregistered = all(mayBeConverted, isNo(AuditQuestions.FreshRegSec12A));

export const isNonResident = equal(FilingStatus.ResidentialStatus, 'NRI');
export const isIndianCompany = equal(OrgFirmInfo.SubStatus, SUB_STATUS.domesticCompany);
/**
 * Only a warning, since a company that was formed abroad can be domestic, too, if it pays its dividends in India
 * (section 2(22A)).
 */
export const wasFormedAbroad = warn(FilingStatus.ResidentialStatus, {
  when: isIndianCompany,
  brokenWhen: isNonResident,
  says: [
    'A company that was formed in India is always resident in India (section 6(3)). Was this one formed abroad?',
    'भारत में बनी कंपनी सदा भारत में निवासी होती है (धारा 6(3))। क्या यह कंपनी विदेश में बनी थी?',
  ],
});

/**
 * Whether the time for late and revised returns is over, and no filing section is chosen that still allows a return.
 */
export const isPastLastDay = all(
  isNoneOf(
    FilingQuestions.IncomeTaxSec,
    ...NOTICE_SECTIONS,
    FILING_SECTION.defective,
    FILING_SECTION.condoned,
    FILING_SECTION.updated,
  ),
  greater(dateOfFiling, days.lastForLateAndRevised),
);

/**
 * Whether the section of the exemption requires an audit (section 13A, rule 17CA). A company is always audited as well,
 * by the Companies Act.
 */
export const needsAuditByItsSection = isOneOf(FilingStatus.SecExemptionClaimed, '13A', '13B');
export const isAlwaysAudited = any(
  needsAuditByItsSection,
  equal(OrgFirmInfo.StatusOrCompanyType, STATUS.company),
);
