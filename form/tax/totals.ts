import { all, any, formula, greater, isYes, not, notEqual } from '../define';
import { AuditQuestions } from '../general/audit-fields';
import { FilingQuestions } from '../general/fields';
import { isPastLastDay } from '../general/shared';
import { Applies } from '../ticks';
import { Section13B } from '../schedules/electoral-trust/fields';
import { isExemptionDue } from '../schedules/party/condition-checks';
import { Section13A } from '../schedules/party/fields';
import { PartB_TI } from '../total-income/exempt-fields';
import { PartB_TI3 } from '../total-income/lost-exemption-fields';
import { PartB_TI2 } from '../total-income/taxed-fields';
import { ofPartBTI } from '../whole-return';
import { TaxPaid } from './fields';
import { FILING_SECTION } from '../options/sections';

/** Whether tax is due on this return. The tax on an updated return is paid under section 140B, in Part B-ATI. */
export const isDue = all(
  greater(TaxPaid.BalTaxPayable, 0),
  notEqual(FilingQuestions.IncomeTaxSec, FILING_SECTION.updated),
);

/** Whether the audit or report for the exemption can still be done in time, so that the tax should not be paid yet. */
export const isExemptionToCome = any(
  all(isYes(Applies.party), isExemptionDue(Section13A)),
  all(isYes(Applies.electoralTrust), isExemptionDue(Section13B)),
);

/** Reasons other than the audit report that cost a trust its exemption, and are not condoned with the report. */
export const besideAudit = [
  AuditQuestions.Clause15Sec2ProvisioFlag,
  AuditQuestions.SubClauseiSec12AViolateFlag,
  AuditQuestions.SubSec1Sec12AViolateFlag,
];
/**
 * Whether the late audit report is the only reason why the exemption is lost, so that condonation of the delay restores
 * it.
 */
export const isCondonable = all(
  isYes(Applies.lostExemption),
  isYes(AuditQuestions.SubClauseiiSec12AViolateFlag),
  notEqual(FilingQuestions.IncomeTaxSec, FILING_SECTION.updated),
  not(any(...besideAudit.map(isYes))),
);

/** Whether tax is to be paid now. Tax on a return that can no longer be filed would be paid under the wrong head. */
export const isToBePaid = all(isDue, not(isPastLastDay), not(isExemptionToCome));

export const normalIncome = ofPartBTI(
  PartB_TI.AggrIncToBeTaxed,
  formula`${PartB_TI2.AggregateIncome} - ${PartB_TI2.IncChrgbleMaxMarginalRates}`,
  PartB_TI3.IncChargblToClause23C,
);
