/*
 * Declares three shareholding tables: shares held at the end of the year, applications for shares,
 * and holders who ceased to be shareholders. They repeat many field names, but each has its own
 * path, and the dates differ with the event recorded. The option lists at the top supply codes
 * with English and Hindi labels.
 */
import { amount, choice, count, date, oneOf, shown, table, text, type OptionList } from '../../define';
import { PAN } from '../../formats';

const PLACE = 'ITRForm7.ScheduleSH';

/**
 * NOR is a kind of resident, so a test for residence that looks for RES alone leaves it out.
 */
const RESIDENTIAL_STATUS: OptionList = {
  name: 'residential-status-87',
  options: [
    ['RES', 'Resident', 'निवासी'],
    ['NRI', 'Non-resident', 'अनिवासी'],
    ['NOR', 'Resident but not ordinarily resident', 'निवासी किंतु मामूली तौर पर निवासी नहीं'],
  ],
};

/**
 * A code has meaning just within its own list: '1' is equity here and a transfer in
 * CESSATION_MODE.
 */
const SHARE_TYPE: OptionList = {
  name: 'share-type-87',
  options: [
    ['1', 'Equity', 'इक्विटी शेयर'],
    ['2', 'Preference', 'अधिमान शेयर'],
    ['3', 'Right', 'अधिकार शेयर'],
    ['4', 'Sweat equity', 'स्वेट इक्विटी शेयर'],
    ['5', 'Bonus', 'बोनस शेयर'],
    ['6', 'Others', 'अन्य'],
  ],
};

const CESSATION_MODE: OptionList = {
  name: 'cessation-mode-87',
  options: [
    ['1', 'Transfer', 'अंतरण'],
    ['2', 'Buy-back or redemption', 'वापस क्रय या मोचन'],
    ['3', 'Others', 'अन्य'],
  ],
};

/**
 * Residential status and share type are stored as codes from the lists above, unlike in the two
 * tables below. Face value and issue price are per share, while the amount received is labelled
 * without that limit.
 */
export const DtlsSHEndPreviousYearUC = table('DtlsSHEndPreviousYearUC', `${PLACE}.DtlsSHEndPreviousYearUC`, {
  ShareholderName: text('Name of the shareholder', 'शेयरधारक का नाम', { length: 125 }),
  ResidentialStatus: oneOf('Residential status in India', 'भारत में आवासीय प्रास्थिति', RESIDENTIAL_STATUS),
  ShareType: choice('Type of share', 'शेयर का प्रकार', SHARE_TYPE),
  PAN: text('PAN', 'पैन', { format: PAN }),
  Disp_AllotmentDate: shown('AllotmentDate'),
  AllotmentDate: date('Date of allotment', 'आबंटन की तारीख'),
  NumberOfShares: count('Number of shares held', 'धारित शेयरों की संख्या'),
  FaceValue: amount('Face value per share', 'प्रति शेयर अंकित मूल्य'),
  IssuePrice: amount('Issue price per share', 'प्रति शेयर निर्गम मूल्य'),
  AmountReceived: amount('Amount received', 'प्राप्त राशि'),
});

/**
 * The person is an applicant, so the count is of shares applied for and the issue price is a
 * proposed one. Residential status and share type are plain text here, so they cannot be compared
 * directly with the codes of the first table.
 */
export const DtlsEquityShareEndPrvYr = table('DtlsEquityShareEndPrvYr', `${PLACE}.DtlsEquityShareEndPrvYr`, {
  ApplicantName: text('Name of the applicant', 'आवेदक का नाम', { length: 125 }),
  ResidentialStatus: text('Residential status in India', 'भारत में आवासीय प्रास्थिति', { length: 125 }),
  ShareType: text('Type of share', 'शेयर का प्रकार', { length: 125 }),
  PAN: text('PAN', 'पैन', { format: PAN }),
  Disp_ApplicationDate: shown('ApplicationDate'),
  ApplicationDate: date('Date of application', 'आवेदन की तारीख'),
  NumberOfShares: count('Number of shares applied for', 'आवेदित शेयरों की संख्या'),
  AmountReceived: amount('Application money received', 'प्राप्त आवेदन राशि'),
  FaceValue: amount('Face value per share', 'प्रति शेयर अंकित मूल्य'),
  IssuePrice: amount('Proposed issue price per share', 'प्रति शेयर प्रस्तावित निर्गम मूल्य'),
});

/**
 * Two dates bound the holding: allotment or acquisition, then cessation. CessationMode tells how
 * it ended and passes its key explicitly. As in the applications table, status and share type are
 * plain text.
 */
export const SHDtlsAnyTimePrevYearUC = table('SHDtlsAnyTimePrevYearUC', `${PLACE}.SHDtlsAnyTimePrevYearUC`, {
  ShareholderName: text('Name of the shareholder', 'शेयरधारक का नाम', { length: 125 }),
  ResidentialStatus: text('Residential status in India', 'भारत में आवासीय प्रास्थिति', { length: 125 }),
  ShareType: text('Type of share', 'शेयर का प्रकार', { length: 125 }),
  PAN: text('PAN', 'पैन', { format: PAN }),
  NumberOfShares: count('Number of shares held', 'धारित शेयरों की संख्या'),
  FaceValue: amount('Face value per share', 'प्रति शेयर अंकित मूल्य'),
  IssuePrice: amount('Issue price per share', 'प्रति शेयर निर्गम मूल्य'),
  AmountReceived: amount('Amount received', 'प्राप्त राशि'),
  Disp_AcquisitionDate: shown('AcquisitionDate'),
  AcquisitionDate: date('Date of allotment or acquisition', 'आबंटन या अर्जन की तारीख'),
  Disp_CessationDate: shown('CessationDate'),
  CessationDate: date(
    'Date on which the person ceased to be a shareholder',
    'वह तारीख जिसको व्यक्ति शेयरधारक नहीं रहा',
  ),
  CessationMode: oneOf('Mode of cessation', 'शेयरधारिता की समाप्ति का ढंग', CESSATION_MODE, {
    key: 'CessationMode',
  }),
});
