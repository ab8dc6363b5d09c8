/**
 * The filing date of a return or report, which the portal shows twice: as a date, and at the end of the acknowledgement
 * number.
 */
import { terms } from '../../law/year';
import {
  all,
  atMost,
  compute,
  dayOfReceipt,
  daysAfter,
  fact,
  formula,
  ifElse,
  isFilled,
  lastAnswer,
  less,
  notEqual,
  rules,
  warn,
  type Field,
  type Formula,
  type Part,
  type Test,
} from '../define';
import { Audits } from '../general/audit-fields';
import { FilingStatus, FirstReturn } from '../general/fields';
import { Applicable_139_8A as Updated } from '../updated-return/fields';

const filedOn = (day: Field, number: Field, isWrong: Test, proposed: Formula = dayOfReceipt(number)) =>
  fact(
    [day, number],
    compute(day, proposed, { proposes: true }),
    warn(day, {
      when: all(isFilled(day), formula`${dayOfReceipt(number)} !== null`),
      brokenWhen: isWrong,
      says: [
        'The acknowledgement number ends with another day (ddmmyy). Are the date and the number right?',
        'पावती संख्या के अंत में दूसरी तारीख (दिन, माह, वर्ष) है। क्या तारीख और संख्या सही हैं?',
      ],
    }),
  );

/**
 * A return that was verified after the time limit counts as filed on the day of verification, so such a late date is
 * accepted. Any other date must agree with the acknowledgement number.
 */
const returnFiledOn = (day: Field, number: Field, ...known: [number: Part, day: Part][]) =>
  filedOn(
    day,
    number,
    all(
      notEqual(day, dayOfReceipt(number)),
      atMost(day, daysAfter(terms.daysToVerify, dayOfReceipt(number))),
    ),
    known.reduceRight(
      (otherwise, [knownNumber, knownDay]) =>
        formula`${ifElse(formula`${number} && ${number} == ${knownNumber}`, knownDay)} || ${otherwise}`,
      dayOfReceipt(number),
    ),
  );
const byThisProgram: [Field, Field] = [FirstReturn.Number, FirstReturn.FiledOn];

export default rules(
  returnFiledOn(FilingStatus.OrigRetFiledDate, FilingStatus.ReceiptNo, byThisProgram),
  // An updated return may name the same earlier return that the user has already entered as the one to be revised. The
  // filing date is then taken from there.
  returnFiledOn(
    Updated.OrigRetFiledDate,
    Updated.AcknowledgementNo,
    [lastAnswer(FilingStatus.ReceiptNo), lastAnswer(FilingStatus.OrigRetFiledDate)],
    byThisProgram,
  ),
  // A report is furnished when the organisation accepts it, perhaps days after the upload, so only a date before the
  // upload is wrong.
  filedOn(
    Audits.AuditReportFurnishDate,
    Audits.AckNumAudtRpt,
    less(Audits.AuditReportFurnishDate, dayOfReceipt(Audits.AckNumAudtRpt)),
  ),
);
