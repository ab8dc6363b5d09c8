/** Figures and conditions of the whole return that several schedules use. */
import {
  all,
  any,
  dueDate,
  equal,
  formula,
  ifElse,
  isFiledLate,
  isFilled,
  isNo,
  isOneOf,
  isYes,
  less,
  not,
  total,
  type Part,
} from './define';
import { FilingStatus, OrgFirmInfo, FilingQuestions } from './general/fields';
import { ScheduleAI } from './schedules/aggregate-income/fields';
import { ScheduleVC } from './schedules/contributions/fields';
import { PartyConditions, ScheduleLA } from './schedules/party/fields';
import { lossesSetOff } from './total-income/head-totals';
import { Heads, PartB_TI3 } from './total-income/lost-exemption-fields';
import { PartB_TI } from './total-income/exempt-fields';
import { PartB_TI2 } from './total-income/taxed-fields';
import { Applies } from './ticks';
import { FILING_SECTION } from './options/sections';
import { SUB_STATUS, STATUS } from './options/assessee';

/**
 * Only one part of Part B-TI applies: B1 with an exemption under section 11 or 10(23C), B3 if that exemption is lost
 * for the year, and B2 in all other cases.
 */
export const partBTI = {
  B1: { applies: Applies.exemptIncome, totalIncome: PartB_TI.TotalIncome },
  B2: { applies: Applies.taxedIncome, totalIncome: PartB_TI2.GrossTotalIncome },
  B3: { applies: Applies.lostExemption, totalIncome: PartB_TI3.TotIncome },
};

/** Chooses one of three figures: that of the part of Part B-TI that applies. */
export const ofPartBTI = (inB1: Part, inB2: Part, inB3: Part) =>
  ifElse(isYes(partBTI.B1.applies), inB1, ifElse(isYes(partBTI.B3.applies), inB3, inB2));

export const totalIncome = ofPartBTI(partBTI.B1.totalIncome, partBTI.B2.totalIncome, partBTI.B3.totalIncome);

/** Agricultural income, which is exempt but raises the rate on other income. */
export const agriculturalIncome = ofPartBTI(0, PartB_TI2.NetAgricultureIncomeOrOtherIncomeForRate, 0);

/** Whether tax is computed by slabs, as for associations and artificial persons. All others pay a flat rate. */
export const isTaxedBySlabs = any(
  isOneOf(OrgFirmInfo.SubStatus, SUB_STATUS.trust, SUB_STATUS.party),
  equal(OrgFirmInfo.StatusOrCompanyType, STATUS.artificialPerson),
);

/** The income of a trust or institution before exemption, including corpus and anonymous donations. */
const incomeOfTrust = total(ScheduleAI.TotalofAggregateIncomes, ScheduleVC.TotalContribution);
/**
 * The total income before exemptions, including taxed business and other heads. It decides whether a return is required
 * (section 139(4A) to (4D)), and whether a trust or institution must keep books, be audited and furnish a report
 * (section 12A(1)(b), tenth proviso to section 10(23C)). Income that arises only from section 11 or 12, such as unspent
 * accumulations, is not included.
 */
export const incomeBeforeExemption = formula`${ofPartBTI(
  total(incomeOfTrust, PartB_TI.IncChargeableUs11_4, PartB_TI.TotIncNotPart7And11Abv),
  total(
    PartB_TI2.TotExemptionUs10_21to29,
    PartB_TI2.TotExemptionUs10_23Cto10_47,
    PartB_TI2.VoluntaryContributions,
    PartB_TI2.TotIncNotPart7And11Abv,
  ),
  total(incomeOfTrust, PartB_TI3.IncChargeableUs11_4, Heads.TotIncNotPart7And11Abv),
)} - ${lossesSetOff}`;

/** The conditions of section 13A for the exemption of a political party. */
export const conditionsUs13A = {
  Registration: isYes(PartyConditions.RegisterUS29A),
  Books: isYes(PartyConditions.BooksOfAccMaintained),
  Record: any(
    isNo(PartyConditions.VoluntaryContribution),
    isYes(PartyConditions.VoluntaryContributionElecBond),
  ),
  Audit: isYes(PartyConditions.AccountsAudited),
  Cash: isNo(PartyConditions.DonExceElectoralBond),
  Report: all(
    isYes(PartyConditions.ReportUs29),
    isFilled(ScheduleLA.SubmissionDate),
    // Section 29C(3) of the Representation of the People Act, 1951: the report on contributions must be submitted
    // before the return is due.
    less(ScheduleLA.SubmissionDate, dueDate),
  ),
  // A delay can be condoned under section 119(2)(b); then a late return does not break this condition.
  Return: any(not(isFiledLate), equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.condoned)),
};

/** A political party loses the exemption of the whole year if it breaks a single condition. */
export const isExemptUs13A = all(
  equal(FilingStatus.SecExemptionClaimed, '13A'),
  ...Object.values(conditionsUs13A),
);
