/*
 * Holds the rules for the rows of all three shareholder tables. Requirements on fields that the
 * tables have in common are generated in one loop, and those on names and dates, which differ from
 * table to table, follow separately.
 */
import { days } from '../../../law/year';
import {
  check,
  en,
  greater,
  hi,
  isEmpty,
  isFilled,
  less,
  matches,
  notEqual,
  requiredAll,
  rules,
  warn,
  type Field,
} from '../../define';
import { inTheYear } from '../../common-rules';
import {
  DtlsEquityShareEndPrvYr as Applicant,
  DtlsSHEndPreviousYearUC as Holder,
  SHDtlsAnyTimePrevYearUC as Former,
} from './fields';

/**
 * The last day of the year itself passes, because greater is strict. Only a later date breaks the
 * check.
 */
const notAfterYear = (day: Field) =>
  check(day, {
    brokenWhen: greater(day, days.yearEnds),
    says: [
      `This is after the end of the year, ${en(days.yearEnds)}. Correct the date, or delete the row.`,
      `यह वर्ष के अंत, ${hi(days.yearEnds)}, के बाद है। तारीख सुधारें, या पंक्ति हटाएँ।`,
    ],
  });

/**
 * The pattern for the number of shares asks for at least one digit from 1 to 9, so 0 and 00 fail
 * while 10 passes. A missing PAN only warns, and not for the status NRI. Former.AcquisitionDate is
 * not given to notAfterYear; the last check ties it to the cessation date instead. Acquiring and
 * leaving on the same day is accepted, and isFilled keeps an empty cessation date out of the
 * comparison.
 */
export const shareholderRules = rules(
  [Holder, Applicant, Former].flatMap((row) => [
    ...requiredAll([
      row.ResidentialStatus,
      row.ShareType,
      row.NumberOfShares,
      row.FaceValue,
      row.IssuePrice,
      row.AmountReceived,
    ]),
    matches(row.NumberOfShares, '.*[1-9].*', {
      says: [
        'The number of shares cannot be 0. Enter it, or delete the row.',
        'शेयरों की संख्या 0 नहीं हो सकती। उसे भरें, या पंक्ति हटाएँ।',
      ],
    }),
    warn(row.PAN, {
      when: notEqual(row.ResidentialStatus, 'NRI'),
      brokenWhen: isEmpty(row.PAN),
      says: [
        'No PAN is entered, though residents mostly have one. Is this person without a PAN?',
        'पैन नहीं भरा गया, जबकि निवासियों के पास वह प्रायः होता है। क्या यह व्यक्ति बिना पैन का है?',
      ],
    }),
  ]),
  requiredAll([
    Holder.ShareholderName,
    Holder.AllotmentDate,
    Applicant.ApplicantName,
    Applicant.ApplicationDate,
    Former.ShareholderName,
    Former.AcquisitionDate,
    Former.CessationDate,
    Former.CessationMode,
  ]),
  [Holder.AllotmentDate, Applicant.ApplicationDate].map(notAfterYear),
  inTheYear(Former.CessationDate),
  check(Former.CessationDate, {
    when: isFilled(Former.CessationDate),
    brokenWhen: less(Former.CessationDate, Former.AcquisitionDate),
    says: [
      'The holding ended before the shares were acquired. Correct one of the two dates.',
      'शेयर अर्जित होने से पहले ही शेयरधारिता समाप्त दिखाई गई है। दोनों में से एक तारीख सुधारें।',
    ],
  }),
);
