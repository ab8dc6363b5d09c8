/*
 * Defines the three tables of the shareholder schedule: holders at the year's end, applicants
 * awaiting allotment, and former holders. Groups of fields common to several tables are written
 * once and spread into each, so a change to such a group reaches every table that uses it. The
 * pages lay these fields out, and shareholderRules checks them. The tables are the only exports,
 * because chapter.ts registers whatever is exported here.
 */
import { days } from '../../../law/year';
import { amount, choice, count, date, oneOf, optionList, shown, table, text } from '../../define';
import { PAN } from '../../formats';
import { RESIDENTIAL_STATUSES } from '../../options/assessee';

/**
 * Common prefix of the three tables; each adds its own name to it.
 */
const PLACE = 'ITRForm7.ScheduleSH';

/**
 * Each entry holds a code, then the English and the Hindi label. All three tables share this list
 * through person.
 */
const SHARES = optionList('shareTypes', [
  ['1', 'Equity', 'इक्विटी शेयर'],
  ['2', 'Preference', 'अधिमान शेयर'],
  ['3', 'Right', 'अधिकार शेयर'],
  ['4', 'Sweat equity', 'स्वेट इक्विटी शेयर'],
  ['5', 'Bonus', 'बोनस शेयर'],
  ['6', 'Others', 'अन्य'],
]);

/**
 * Used only for former shareholders, the one table in which a holding has ended.
 */
const CESSATIONS = optionList('cessationModes', [
  ['1', 'Transfer', 'अंतरण'],
  ['2', 'Buy-back or redemption', 'वापस क्रय या मोचन'],
  ['3', 'Others', 'अन्य'],
]);

/**
 * The name is not part of this group because its key differs: ShareholderName in two tables,
 * ApplicantName in the third. shareholderRules reads ResidentialStatus to decide whether a missing
 * PAN deserves a warning.
 */
const person = {
  ResidentialStatus: choice('Residential status in India', 'भारत में आवासीय प्रास्थिति', RESIDENTIAL_STATUSES),
  ShareType: choice('Type of share', 'शेयर का प्रकार', SHARES),
  PAN: text('PAN', 'पैन', { format: PAN }),
};
/**
 * Kept apart from the issue price because all three tables share the face value, while applicants
 * have an issue price of their own. Two decimals are allowed, unlike for AmountReceived, which
 * sets no decimals.
 */
const faceValue = {
  FaceValue: amount('Face value per share', 'प्रति शेयर अंकित मूल्य', { decimals: 2 }),
};
/**
 * Spread into the tables of present and former holders only. For applicants nothing has been
 * issued yet, so their table defines IssuePrice itself, with a label that calls the price
 * proposed. The key is the same in all three, which lets shareholderRules treat the rows alike.
 */
const issuePrice = {
  IssuePrice: amount('Issue price per share', 'प्रति शेयर निर्गम मूल्य', {
    decimals: 2,
    help: [
      'At the first allotment, also for shares that were transferred later.',
      'प्रथम आबंटन के समय, बाद में अंतरित शेयरों के लिए भी।',
    ],
  }),
};

/** Part A: shareholders at the end of the year. */
export const DtlsSHEndPreviousYearUC = table('DtlsSHEndPreviousYearUC', `${PLACE}.DtlsSHEndPreviousYearUC`, {
  ShareholderName: text('Name of the shareholder', 'शेयरधारक का नाम', { length: 125 }),
  ...person,
  Disp_AllotmentDate: shown('AllotmentDate'),
  AllotmentDate: date('Date of allotment or transfer', 'आबंटन या अंतरण की तारीख', {
    until: days.yearEnds,
  }),
  NumberOfShares: count('Number of shares held', 'धारित शेयरों की संख्या'),
  ...faceValue,
  ...issuePrice,
  AmountReceived: amount('Amount received', 'प्राप्त राशि'),
});

/** Part B: applicants who had paid for shares that were not allotted at the end of the year. */
export const DtlsEquityShareEndPrvYr = table('DtlsEquityShareEndPrvYr', `${PLACE}.DtlsEquityShareEndPrvYr`, {
  ApplicantName: text('Name of the applicant', 'आवेदक का नाम', { length: 125 }),
  ...person,
  Disp_ApplicationDate: shown('ApplicationDate'),
  ApplicationDate: date('Date of application', 'आवेदन की तारीख', { until: days.yearEnds }),
  NumberOfShares: count('Number of shares applied for', 'आवेदित शेयरों की संख्या'),
  AmountReceived: amount('Application money received', 'प्राप्त आवेदन राशि'),
  ...faceValue,
  IssuePrice: amount('Proposed issue price per share', 'प्रति शेयर प्रस्तावित निर्गम मूल्य', { decimals: 2 }),
});

/** Part C: shareholders during the year who had no shares at its end. */
export const SHDtlsAnyTimePrevYearUC = table('SHDtlsAnyTimePrevYearUC', `${PLACE}.SHDtlsAnyTimePrevYearUC`, {
  ShareholderName: text('Name of the shareholder', 'शेयरधारक का नाम', { length: 125 }),
  ...person,
  NumberOfShares: count('Number of shares held', 'धारित शेयरों की संख्या'),
  ...faceValue,
  ...issuePrice,
  AmountReceived: amount('Amount received', 'प्राप्त राशि'),
  Disp_AcquisitionDate: shown('AcquisitionDate'),
  AcquisitionDate: date('Date of allotment or acquisition', 'आबंटन या अर्जन की तारीख', {
    until: days.yearEnds,
  }),
  Disp_CessationDate: shown('CessationDate'),
  CessationDate: date('Last day as a shareholder', 'शेयरधारक के रूप में अंतिम दिन', {
    from: days.yearBegins,
    until: days.yearEnds,
  }),
  CessationMode: oneOf('How did the holding end?', 'शेयरधारिता कैसे समाप्त हुई?', CESSATIONS, {
    key: 'CessationMode',
  }),
});
