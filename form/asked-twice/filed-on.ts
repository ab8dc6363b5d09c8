/** When a return or a report was filed. The portal says so twice: by the date, and at the end of its acknowledgement number. */
import { terms } from '../../law/year';
import {
  all,
  atMost,
  compute,
  dayOfReceipt,
  daysAfter,
  equal,
  fact,
  formula,
  ifElse,
  isFilled,
  less,
  notEqual,
  rules,
  warn,
  type Field,
  type Formula,
  type Test,
} from '../define';
import { Audits } from '../general/audit-fields';
import { FilingQuestions, FilingStatus, FirstReturn } from '../general/fields';
import { Applicable_139_8A } from '../updated-return/fields';

const filedOn = (
  day: Field,
  number: Field,
  isWrong: (byNumber: Formula) => Test,
  byNumber = dayOfReceipt(number),
) =>
  fact(
    [day, number],
    compute(day, byNumber, { proposes: true }),
    warn(day, {
      when: all(isFilled(day), formula`${dayOfReceipt(number)} !== null`),
      brokenWhen: isWrong(dayOfReceipt(number)),
      says: [
        'The acknowledgement number ends with another day (ddmmyy). Correct the date or the number.',
        'पावती संख्या के अंत में दूसरी तारीख (दिन, माह, वर्ष) है। तारीख या संख्या सुधारें।',
      ],
    }),
  );

/** Who was late to verify a return has filed it on that day only. */
const isNoDayOf = (day: Field) => (byNumber: Formula) =>
  all(notEqual(day, byNumber), atMost(day, daysAfter(terms.daysToVerify, byNumber)));

const { ReceiptNo, OrigRetFiledDate } = FilingStatus;
const known = ifElse(equal(FilingQuestions.IncomeTaxSec, '17'), FirstReturn.FiledOn);

export default rules(
  filedOn(
    OrigRetFiledDate,
    ReceiptNo,
    isNoDayOf(OrigRetFiledDate),
    formula`${known} || ${dayOfReceipt(ReceiptNo)}`,
  ),
  filedOn(
    Applicable_139_8A.OrigRetFiledDate,
    Applicable_139_8A.AcknowledgementNo,
    isNoDayOf(Applicable_139_8A.OrigRetFiledDate),
  ),
  // An auditor's report is furnished once the organisation has accepted it, be it days later.
  filedOn(Audits.AuditReportFurnishDate, Audits.AckNumAudtRpt, (byNumber) =>
    less(Audits.AuditReportFurnishDate, byNumber),
  ),
);
