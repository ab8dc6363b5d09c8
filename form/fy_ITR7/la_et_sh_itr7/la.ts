/*
 * Declares the political party schedule: yes/no questions, then registration, recognition and
 * contribution figures, then details of the audit. Questions and ScheduleLA point at the same
 * path, while the audit details sit one level below it. The dates and amounts asked for in the
 * later entities belong to matters raised in the questions, but no condition linking them is set
 * here.
 */
import { amount, date, entity, shown, text, yesNo } from '../../define';
import { AADHAAR, PAN } from '../../formats';

const PLACE = 'ITRForm7.ScheduleLA';

/**
 * A yes does not mean the same throughout. For books, audit and report it says that something was
 * done, whereas for DonExceElectoralBond it says that a donation above 2,000 came in outside the
 * listed modes. VoluntaryContributionElecBond, despite its name, asks about records of
 * contributions other than by electoral bond. Code that treats a yes as the favourable answer has
 * to tell these apart.
 */
export const Questions = entity('', PLACE, {
  RegisterUS29A: yesNo(
    'Is the party registered under section 29A of the Representation of the People Act, 1951?',
    'क्या दल लोक प्रतिनिधित्व अधिनियम, 1951 की धारा 29क के अधीन पंजीकृत है?',
  ),
  ECIRecognizedFlag: yesNo(
    'Is the party recognised by the Election Commission of India?',
    'क्या दल को भारत निर्वाचन आयोग की मान्यता प्राप्त है?',
  ),
  BooksOfAccMaintained: yesNo('Were books of account maintained?', 'क्या लेखा बहियाँ रखी गईं?'),
  AccountsAudited: yesNo('Have the accounts been audited?', 'क्या लेखाओं की लेखापरीक्षा हुई है?'),
  ReportUs29: yesNo(
    'Has the report under section 29C(3) of the Representation of the People Act, 1951 been submitted for the financial year?',
    'क्या वित्तीय वर्ष के लिए लोक प्रतिनिधित्व अधिनियम, 1951 की धारा 29ग(3) के अधीन रिपोर्ट जमा की गई है?',
  ),
  VoluntaryContribution: yesNo(
    'Was any voluntary contribution above 20,000 received from any person during the year?',
    'क्या वर्ष में किसी व्यक्ति से ₹ 20,000 से अधिक का कोई स्वैच्छिक अंशदान मिला?',
  ),
  VoluntaryContributionElecBond: yesNo(
    'Was a record kept of each voluntary contribution above 20,000 (other than by electoral bond), with name and address of the contributor?',
    'क्या ₹ 20,000 से अधिक के प्रत्येक स्वैच्छिक अंशदान (निर्वाचन बंधपत्र से भिन्न) का, अंशदाता के नाम और पते सहित, अभिलेख रखा गया?',
  ),
  DonExceElectoralBond: yesNo(
    'Was any donation above 2,000 received otherwise than by account payee cheque or draft, electronic clearing through a bank account, another prescribed electronic mode (card, net banking, IMPS, UPI, RTGS, NEFT, BHIM) or electoral bond?',
    'क्या ₹ 2,000 से अधिक का कोई संदान पाने वाले के खाते में देय चेक या बैंक ड्राफ़्ट, बैंक खाते से इलेक्ट्रॉनिक समाशोधन, किसी अन्य विहित इलेक्ट्रॉनिक ढंग (कार्ड, नेट बैंकिंग, आईएमपीएस, यूपीआई, आरटीजीएस, एनईएफटी, भीम) या निर्वाचन बंधपत्र से भिन्न रूप में मिला?',
  ),
});

/**
 * The limits are inclusive on the lower side: a contribution of exactly 20,000 belongs to
 * AggregateVCUpto20000 and one of 20,001 to AggregateVCMoreThan20000. Contributions up to 2,000
 * are further divided into cash and other than cash. The display fields name their date in a
 * string, and DispRecognizedDate lacks the underscore the other two have, so their names cannot be
 * built by one pattern.
 */
export const ScheduleLA = entity('ScheduleLA', PLACE, {
  RegisterNum: text('Registration number', 'पंजीकरण संख्या', { length: 125 }),
  Disp_DateRegisterUS29A: shown('DateRegisterUS29A'),
  DateRegisterUS29A: date('Date of registration', 'पंजीकरण की तारीख'),
  DispRecognizedDate: shown('RecognizedDate'),
  RecognizedDate: date('Date of recognition', 'मान्यता की तारीख'),
  Disp_SubmissionDate: shown('SubmissionDate'),
  SubmissionDate: date('Date of submission of the report', 'रिपोर्ट जमा करने की तारीख'),
  TotVCReceived: amount(
    'Total voluntary contributions received during the year',
    'वर्ष में प्राप्त कुल स्वैच्छिक अंशदान',
  ),
  AggregateVCUpto20000: amount('Of them, contributions up to 20,000', '₹ 20,000 तक के अंशदान'),
  AggregateVC2000Cash: amount('Contributions up to 2,000 received in cash', '₹ 2,000 तक के अंशदान: नकद प्राप्त'),
  AggregateVC2000OtherThanCash: amount(
    'Contributions up to 2,000 received otherwise than in cash',
    '₹ 2,000 तक के अंशदान: नकद से भिन्न रूप में प्राप्त',
  ),
  AggregateVCMoreThan20000: amount('Contributions above 20,000', '₹ 20,000 से अधिक के अंशदान'),
});

/**
 * DateOfAudit and AuditDate are different dates: the first is that of the audit, the second that
 * of the audit report. Likewise AuditorName is the person who signs, while the AudFrm fields
 * describe the proprietorship or firm. The Aadhaar label mentions a proprietorship alone, the PAN
 * label both kinds.
 */
export const AuditDetailsSchLA = entity('AuditDetailsSchLA', `${PLACE}.AuditDetailsSchLA`, {
  Disp_DateOfAudit: shown('DateOfAudit'),
  DateOfAudit: date('Date of audit', 'लेखापरीक्षा की तारीख'),
  AuditorName: text(
    'Name of the auditor signing the audit report',
    'लेखापरीक्षा रिपोर्ट पर हस्ताक्षर करने वाले लेखापरीक्षक का नाम',
    { length: 125 },
  ),
  AuditorMemNo: text('Membership No. of the auditor', 'लेखापरीक्षक की सदस्यता संख्या', { length: 125 }),
  AudFrmName: text('Name of the auditor (proprietorship / firm)', 'लेखापरीक्षक का नाम (एकल स्वामित्व या फर्म)', {
    length: 125,
  }),
  AudFrmRegNo: text('Registration No. of the proprietorship / firm', 'एकल स्वामित्व या फर्म की पंजीकरण संख्या', {
    length: 125,
  }),
  AudFrmPAN: text('PAN of the auditor (proprietorship / firm)', 'लेखापरीक्षक का पैन (एकल स्वामित्व या फर्म)', {
    format: PAN,
  }),
  AudFrmAadhaar: text('Aadhaar No. of the auditor (proprietorship)', 'लेखापरीक्षक की आधार संख्या (एकल स्वामित्व)', {
    format: AADHAAR,
  }),
  Disp_AuditDate: shown('AuditDate'),
  AuditDate: date('Date of the audit report', 'लेखापरीक्षा रिपोर्ट की तारीख'),
});
