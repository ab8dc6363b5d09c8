import { table, text } from '../../define';
import { AADHAAR, ENROLMENT_ID, PAN } from '../../formats';

const persons = (name: string) =>
  table(name, `ITRForm7.ScheduleK.${name}`, {
    Name: text('Name', 'नाम', { length: 125 }),
    Address: text('Address', 'पता', { length: 250 }),
    PAN: text('PAN', 'पैन', { format: PAN }),
    AadhaarCardNo: text('Aadhaar number', 'आधार संख्या', { format: AADHAAR }),
    AadhaarEnrolmentId: text('Aadhaar enrolment ID', 'आधार नामांकन आईडी', { format: ENROLMENT_ID }),
  });

export const AuthorFounderDtlsIfAlive = persons('AuthorFounderDtlsIfAlive');
export const TrusteeManagerDuringPY = persons('TrusteeManagerDuringPY');
/** Section 13(3)(b): substantial contributors, by the total of their contributions up to the end of the year. */
export const ContributionUs13_3bDtls = persons('ContributionUs13_3bDtls');
/**
 * Relatives of the persons above, and the members of a Hindu undivided family with their relatives (section 13(3)(c)
 * and (d)).
 */
export const ContributionHUFDtls = persons('ContributionHUFDtls');
