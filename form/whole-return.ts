/** What several schedules ask of the return as a whole. */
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

/** One part of Part B-TI applies: B1 while the exemption stands, B3 when it is lost for the year, else B2. */
export const partBTI = {
  B1: { applies: Applies.exemptIncome, totalIncome: PartB_TI.TotalIncome },
  B2: { applies: Applies.taxedIncome, totalIncome: PartB_TI2.GrossTotalIncome },
  B3: { applies: Applies.lostExemption, totalIncome: PartB_TI3.TotIncome },
};

/** The figure of the part that applies. */
export const ofPartBTI = (inB1: Part, inB2: Part, inB3: Part) =>
  ifElse(isYes(partBTI.B1.applies), inB1, ifElse(isYes(partBTI.B3.applies), inB3, inB2));

export const totalIncome = ofPartBTI(partBTI.B1.totalIncome, partBTI.B2.totalIncome, partBTI.B3.totalIncome);

/** It is not taxed, but raises the rate on other income. */
export const agriculturalIncome = ofPartBTI(0, PartB_TI2.NetAgricultureIncomeOrOtherIncomeForRate, 0);

/** Associations and artificial persons; all others pay the same rate from the first rupee. */
export const isTaxedBySlabs = any(
  isOneOf(OrgFirmInfo.SubStatus, SUB_STATUS.trust, SUB_STATUS.party),
  equal(OrgFirmInfo.StatusOrCompanyType, STATUS.artificialPerson),
);

/** Of a trust or institution: corpus and anonymous donations are income, too, until section 11 exempts them. */
const incomeOfTrust = total(ScheduleAI.TotalofAggregateIncomes, ScheduleVC.TotalContribution);
/**
 * The total income of the Act without its exemptions, taxed business and other heads included. It decides whether a return had
 * to be filed (section 139(4A) to (4D)), and on books, audit and report of a trust or institution (section 12A(1)(b), tenth
 * proviso to section 10(23C)). What only section 11 or 12 makes income, such as what was accumulated and not spent, is no part
 * of it.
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

/** What section 13A with its provisos asks of a political party. */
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
    // Section 29C(3) of the Representation of the People Act, 1951
    less(ScheduleLA.SubmissionDate, dueDate),
  ),
  // Section 119(2)(b) condones a delay.
  Return: any(not(isFiledLate), equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.condoned)),
};

/** One missing condition costs the exemption of the whole year. */
export const isExemptUs13A = all(
  equal(FilingStatus.SecExemptionClaimed, '13A'),
  ...Object.values(conditionsUs13A),
);
