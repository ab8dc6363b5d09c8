/*
 * Declares the answers, the audit date and the amounts of Schedule ET, and the state of each
 * condition of the exemption. The first three entities have a path in the form, while Section13B
 * has none and holds results that page.ts derives. Its first five keys have to match those of the
 * questions there, because the rules look up the state of each condition by the key of its
 * question.
 */
import { days, portions } from '../../../law/year';
import { amount, date, en, entity, hi, oneOf, shown, yesNo } from '../../define';
import { KEPT } from '../party/condition-checks';

const PLACE = 'ITRForm7.ScheduleET';

/** Questions that only Schedule ET has; three more are common with Schedule LA. */
export const ElectoralTrustConditions = entity('', PLACE, {
  RecordsMaintainedWithPAN: yesNo(
    'Is there a record of each party that received money, with its name, address, PAN and registration number?',
    'क्या राशि पाने वाले प्रत्येक दल का, नाम, पते, पैन और पंजीकरण संख्या सहित, अभिलेख है?',
  ),
  ReportAsPerRule17CA: yesNo(
    'Has the audit report, with the lists of contributors and parties, been furnished?',
    'क्या अंशदाताओं और दलों की सूचियों सहित लेखापरीक्षा रिपोर्ट प्रस्तुत की गई है?',
    {
      help: [
        'It goes to the Commissioner or Director of Income-tax by the due date of the return (rule 17CA).',
        'यह विवरणी की नियत तारीख तक आयकर आयुक्त या निदेशक को दी जाती है (नियम 17गक)।',
      ],
    },
  ),
});

/**
 * The range begins with the year itself, although accounts are usually audited after its end;
 * conditions.ts has further rules for the date. Once it is filled in, page.ts shows the link to
 * the details.
 */
export const ScheduleET = entity('ScheduleET', PLACE, {
  Disp_AuditReportDate: shown('AuditReportDate'),
  AuditReportDate: date('Date of the audit report in Form 10BC', 'प्रपत्र 10खग में लेखापरीक्षा रिपोर्ट की तारीख', {
    from: days.yearBegins,
    until: 'today',
  }),
});

/**
 * Only the opening balance, the distribution and the spending are entered. The contributions come
 * from Schedule VC, and the other amounts are calculated: 10 brought forward and 90 received make
 * 100 available, and after 95 distributed and 4 spent, 1 is left. The exempt amount is either the
 * 90 received or 0, never a part.
 */
export const VoluntaryContributionDtls = entity(
  'VoluntaryContributionDtls',
  `${PLACE}.VoluntaryContributionDtls`,
  {
    OpeningBalance: amount(`Balance on ${en(days.yearBegins)}`, `${hi(days.yearBegins)} को शेष`),
    ReceivedDuringYr: amount('Voluntary contributions of the year', 'वर्ष के स्वैच्छिक अंशदान'),
    TotalAvailable: amount('Available in the year', 'वर्ष में उपलब्ध'),
    DistributedToParties: amount('Distributed to political parties', 'राजनीतिक दलों को वितरित'),
    SpentOnAffairs: amount('Spent on managing the trust', 'न्यास के प्रबंध पर खर्च'),
    Total: amount('Distributed and spent', 'वितरित और खर्च'),
    TotAmtExeUndSec13B: amount('Exempt under section 13B', 'धारा 13ख के अधीन छूट प्राप्त'),
    ClosingBalance: amount(`Balance on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को शेष`),
  },
);

/** The state of each condition of section 13B, and the exempt amount. */
export const Section13B = entity('Section13B', false, {
  Books: oneOf('Books of account', 'लेखा बहियाँ', KEPT),
  Contributors: oneOf('Record of the contributors', 'अंशदाताओं का अभिलेख', KEPT),
  Parties: oneOf('Record of the parties', 'दलों का अभिलेख', KEPT),
  Audit: oneOf('Audit of the accounts', 'लेखाओं की लेखापरीक्षा', KEPT),
  Report: oneOf('Report to the Commissioner', 'आयुक्त को रिपोर्ट', KEPT),
  Distributed: oneOf(
    `${portions.passedOnToParties}% distributed to parties`,
    `${portions.passedOnToParties} % राशि दलों को वितरित`,
    KEPT,
  ),
  ToDistribute: amount(
    `Still missing from these ${portions.passedOnToParties}%`,
    `इन ${portions.passedOnToParties} % में अभी कमी`,
  ),
  Taxed: amount('Left to be taxed', 'कर के लिए शेष'),
});
