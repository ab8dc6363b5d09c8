/*
 * Defines what is stored for a political party: its answers, its registration and contributions,
 * its audit, and the state of each condition for the exemption. The first three have a place in
 * the return, while Section13A is given none and holds only results, which the rules in page.ts
 * compute from the answers. The states use the option list KEPT from condition-checks.ts. That
 * module receives its fields as parameters and imports nothing from here, so the list exists
 * before Section13A is built; an import in the other direction would close a circle.
 */
import { days, limits } from '../../../law/year';
import { amount, date, en, entity, hi, oneOf, shown, text, yesNo } from '../../define';
import { MEMBERSHIP } from '../../formats';
import { auditEnds, numberOfAuditor } from '../../general/audit-fields';
import { KEPT } from './condition-checks';

/**
 * PartyConditions and ScheduleLA both lie at this place, and the audit part one level below it. A
 * change here therefore moves all three together.
 */
const PLACE = 'ITRForm7.ScheduleLA';

/** Conditions of section 13A. Schedule ET has three of them in its own words: books, contributions and audit. */
export const PartyConditions = entity('', PLACE, {
  RegisterUS29A: yesNo(
    'Is the party registered under section 29A of the Representation of the People Act, 1951?',
    'क्या दल लोक प्रतिनिधित्व अधिनियम, 1951 की धारा 29क के अधीन पंजीकृत है?',
  ),
  ECIRecognizedFlag: yesNo(
    'Is the party recognised by the Election Commission of India?',
    'क्या दल को भारत निर्वाचन आयोग की मान्यता प्राप्त है?',
  ),
  BooksOfAccMaintained: yesNo('Were books of account maintained?', 'क्या लेखा बहियाँ रखी गईं?'),
  AccountsAudited: yesNo(
    'Has an accountant audited the accounts?',
    'क्या चार्टर्ड अकाउंटेंट ने लेखाओं की लेखापरीक्षा की है?',
  ),
  ReportUs29: yesNo(
    `Has the report on contributions above ${en(limits.recordedContribution)} been submitted to the Election Commission?`,
    `क्या ${hi(limits.recordedContribution)} से अधिक के अंशदानों की रिपोर्ट निर्वाचन आयोग को दी गई है?`,
    {
      help: [
        'This is Form 24A. It is submitted even if there were no such contributions, before the day on which the return is due (section 29C(3) of the Representation of the People Act, 1951).',
        'यह प्रपत्र 24क है। ऐसे अंशदान न होने पर भी यह विवरणी की नियत तारीख से पहले दिया जाता है (लोक प्रतिनिधित्व अधिनियम, 1951 की धारा 29ग(3))।',
      ],
    },
  ),
  VoluntaryContribution: yesNo(
    `Did anybody contribute more than ${en(limits.recordedContribution)} during the year?`,
    `क्या वर्ष में किसी ने ${hi(limits.recordedContribution)} से अधिक का अंशदान दिया?`,
    {
      help: ['All payments of one person in the year together.', 'एक व्यक्ति के वर्ष के सभी भुगतान मिलाकर।'],
    },
  ),
  VoluntaryContributionElecBond: yesNo(
    `Is there a record of each contribution above ${en(limits.recordedContribution)}, with the name and address of the contributor?`,
    `क्या ${hi(limits.recordedContribution)} से अधिक के प्रत्येक अंशदान का, अंशदाता के नाम और पते सहित, अभिलेख है?`,
    {
      help: [
        `Electoral bonds need no record. If all contributions above ${en(limits.recordedContribution)} came by electoral bond, answer Yes.`,
        `निर्वाचन बंधपत्रों के लिए अभिलेख आवश्यक नहीं है। यदि ${hi(limits.recordedContribution)} से अधिक के सभी अंशदान निर्वाचन बंधपत्रों से मिले, तो "हाँ" चुनें।`,
      ],
    },
  ),
  DonExceElectoralBond: yesNo(
    `Was any donation above ${en(limits.donationInCash)} received in cash or otherwise outside the banking channels?`,
    `क्या ${hi(limits.donationInCash)} से अधिक का कोई संदान नकद या बैंक माध्यमों से बाहर मिला?`,
    {
      help: [
        'Each donation counts by itself, not what a collection box or a meeting brought in. Account payee cheques and drafts, bank transfers, cards, net banking, UPI and electoral bonds are allowed (rule 6ABBA).',
        'हर संदान अलग गिना जाता है, दानपेटी या सभा की कुल राशि नहीं। पाने वाले के खाते में देय चेक या ड्राफ़्ट, बैंक अंतरण, कार्ड, नेट बैंकिंग, यूपीआई और निर्वाचन बंधपत्र अनुमत हैं (नियम 6कखखक)।',
      ],
    },
  ),
});

/**
 * Each shown field refers to its date by name, as a string, so renaming a date means changing that
 * string as well. Registration may be dated up to the end of the year, the other dates up to
 * today. TotVCReceived is computed from Schedule VC, and AggregateVCMoreThan20000 is what remains
 * of it after AggregateVCUpto20000. The two amounts with 2000 in their names are contained in
 * AggregateVCUpto20000 and are not further parts of the total. They go by the single donation,
 * while the larger limit goes by all that a person gave in the year. The labels take both limits
 * from the law of the year, whatever figures the names carry.
 */
export const ScheduleLA = entity('ScheduleLA', PLACE, {
  RegisterNum: text('Registration number', 'पंजीकरण संख्या', { length: 50 }),
  Disp_DateRegisterUS29A: shown('DateRegisterUS29A'),
  DateRegisterUS29A: date('Date of registration', 'पंजीकरण की तारीख', { until: days.yearEnds }),
  DispRecognizedDate: shown('RecognizedDate'),
  RecognizedDate: date('Date of recognition', 'मान्यता की तारीख', { until: 'today' }),
  Disp_SubmissionDate: shown('SubmissionDate'),
  SubmissionDate: date(
    'Date of submission of the report to the Election Commission',
    'निर्वाचन आयोग को रिपोर्ट जमा करने की तारीख',
    { from: days.yearBegins, until: 'today' },
  ),
  TotVCReceived: amount('Voluntary contributions of the year', 'वर्ष के स्वैच्छिक अंशदान'),
  AggregateVCUpto20000: amount(
    `Contributions of up to ${en(limits.recordedContribution)} each`,
    `प्रत्येक ${hi(limits.recordedContribution)} तक के अंशदान`,
    {
      help: [
        `Only from persons who gave no more than ${en(limits.recordedContribution)} in the whole year, and from collection boxes and meetings, but no membership fees.`,
        `केवल उन व्यक्तियों के जिन्होंने पूरे वर्ष में ${hi(limits.recordedContribution)} से अधिक नहीं दिया, और दानपेटियों और सभाओं की राशि, पर सदस्यता शुल्क नहीं।`,
      ],
    },
  ),
  AggregateVC2000Cash: amount(
    `Of these, up to ${en(limits.donationInCash)} each in cash`,
    `इनमें से प्रत्येक ${hi(limits.donationInCash)} तक के, नकद`,
  ),
  AggregateVC2000OtherThanCash: amount(
    `Of these, up to ${en(limits.donationInCash)} each otherwise than in cash`,
    `इनमें से प्रत्येक ${hi(limits.donationInCash)} तक के, नकद से भिन्न रूप में`,
  ),
  AggregateVCMoreThan20000: amount(
    `Contributions above ${en(limits.recordedContribution)}`,
    `${hi(limits.recordedContribution)} से अधिक के अंशदान`,
  ),
});

/**
 * The PAN and Aadhaar of the auditor, which the rules of the page ask for as AudFrmPAN and
 * AudFrmAadhaar, come in through numberOfAuditor. Both dates are accepted from the first day of
 * the year, though an audit normally follows its end: a date before the assessment year begins
 * only brings the warning of warnsBeforeYearEnd, since a body that ended early may be audited
 * early. The order of the two dates is not set here; the page checks that the report is not dated
 * before the audit. The firm's registration number stays optional, because an auditor who
 * practises alone has none.
 */
export const AuditDetailsSchLA = entity('AuditDetailsSchLA', `${PLACE}.AuditDetailsSchLA`, {
  Disp_DateOfAudit: shown('DateOfAudit'),
  DateOfAudit: date('Date of audit', 'लेखापरीक्षा की तारीख', {
    from: days.yearBegins,
    until: 'today',
    help: auditEnds,
  }),
  AuditorName: text('Auditor who signed the report', 'रिपोर्ट पर हस्ताक्षर करने वाला लेखापरीक्षक', { length: 125 }),
  AuditorMemNo: text('Membership number of the auditor', 'लेखापरीक्षक की सदस्यता संख्या', { format: MEMBERSHIP }),
  AudFrmName: text('Name of the audit firm', 'लेखापरीक्षा फर्म का नाम', { length: 125 }),
  AudFrmRegNo: text('Registration number of the firm', 'फर्म की पंजीकरण संख्या', {
    length: 20,
    help: ['None where the auditor practises alone.', 'अकेले कार्य करने वाले लेखापरीक्षक के लिए खाली छोड़ें।'],
  }),
  ...numberOfAuditor,
  Disp_AuditDate: shown('AuditDate'),
  AuditDate: date('Date of the audit report', 'लेखापरीक्षा रिपोर्ट की तारीख', {
    from: days.yearBegins,
    until: 'today',
  }),
});

/** The state of each condition of section 13A, and the exempt amount. */
export const Section13A = entity('Section13A', false, {
  Registration: oneOf('Registered under section 29A', 'धारा 29क के अधीन पंजीकृत', KEPT),
  Books: oneOf('Books of account', 'लेखा बहियाँ', KEPT),
  Record: oneOf(
    `Record of contributions above ${en(limits.recordedContribution)}`,
    `${hi(limits.recordedContribution)} से अधिक के अंशदानों का अभिलेख`,
    KEPT,
  ),
  Audit: oneOf('Audit of the accounts', 'लेखाओं की लेखापरीक्षा', KEPT),
  Cash: oneOf(
    `No donation above ${en(limits.donationInCash)} outside the banking channels`,
    `बैंक माध्यमों से बाहर ${hi(limits.donationInCash)} से अधिक का कोई संदान नहीं`,
    KEPT,
  ),
  Report: oneOf(
    'Report to the Election Commission before the due date of the return',
    'विवरणी की नियत तारीख से पहले निर्वाचन आयोग को रिपोर्ट',
    KEPT,
  ),
  Return: oneOf('Return filed by its due date', 'नियत तारीख तक विवरणी', KEPT),
  DueDate: date('Due date of the return', 'विवरणी की नियत तारीख'),
  Taxed: amount('Left to be taxed', 'कर के लिए शेष'),
});
