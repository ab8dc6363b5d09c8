/*
 * Declares the electoral trust schedule in three parts: yes/no questions, the audit report date
 * and the account of contributions. It holds fields and labels and does no arithmetic itself.
 */
import { amount, date, entity, shown, yesNo } from '../../define';

const PLACE = 'ITRForm7.ScheduleET';

/**
 * Shares its path with ScheduleET, so a field name used in one should not be reused in the other.
 */
export const Questions = entity('', PLACE, {
  RecordsMaintainedWithPAN: yesNo(
    'Was a record kept of each political party to which an amount was distributed, with name, address, PAN and registration number?',
    'क्या प्रत्येक राजनीतिक दल का, जिसे राशि वितरित की गई, नाम, पता, पैन और पंजीकरण संख्या सहित अभिलेख रखा गया?',
  ),
  ReportAsPerRule17CA: yesNo(
    'Has the report as per rule 17CA been furnished to the Commissioner or Director of Income-tax?',
    'क्या नियम 17गक के अनुसार रिपोर्ट आयकर आयुक्त या निदेशक को प्रस्तुत की गई है?',
  ),
});

export const ScheduleET = entity('ScheduleET', PLACE, {
  Disp_AuditReportDate: shown('AuditReportDate'),
  AuditReportDate: date('Date of the audit report in Form 10BC', 'प्रपत्र 10खग में लेखापरीक्षा रिपोर्ट की तारीख'),
});

/**
 * The numerals in the labels count the fields from the top, so a new field in between shifts them.
 * Opening 100 and received 400 make 500 (iii); distributed 380 and spent 20 make 400 (vi); the
 * closing balance is 100. The dates in the labels belong to one financial year.
 */
export const VoluntaryContributionDtls = entity(
  'VoluntaryContributionDtls',
  `${PLACE}.VoluntaryContributionDtls`,
  {
    OpeningBalance: amount('Opening balance on 1 April 2023', '1 अप्रैल 2023 को आरंभिक शेष'),
    ReceivedDuringYr: amount('Voluntary contributions received during the year', 'वर्ष में प्राप्त स्वैच्छिक अंशदान'),
    TotalAvailable: amount('Total (i + ii)', 'योग (i + ii)'),
    DistributedToParties: amount('Amount distributed to political parties', 'राजनीतिक दलों को वितरित राशि'),
    SpentOnAffairs: amount(
      'Amount spent on managing the affairs of the trust',
      'न्यास के कार्यों के प्रबंध पर खर्च की गई राशि',
    ),
    Total: amount('Total (iv + v)', 'योग (iv + v)'),
    TotAmtExeUndSec13B: amount('Total amount exempt under section 13B', 'धारा 13ख के अधीन छूट प्राप्त कुल राशि'),
    ClosingBalance: amount(
      'Closing balance on 31 March 2024 (iii - vi)',
      '31 मार्च 2024 को अंतिम शेष (iii - vi)',
    ),
  },
);
