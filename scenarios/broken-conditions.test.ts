/*
 * Changes a few answers of a sample return and looks at what follows: which condition of an
 * exemption falls, whether the income is taxed, and which errors or warnings the check gives. A
 * political party and an electoral trust come first, then a charitable trust with pairs of
 * answers, with its audits and with the days on which they are due. Changes are laid over the top
 * level of the sample's answers, so a changed table replaces the whole table. The day given to
 * stateOn matters as much as the answers, because a condition can still be met until its deadline.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { moveUnaskedAnswers } from '../engine/not-asked';
import { compileExpression } from '../engine/rules/condition';
import { rulesOf } from '../engine/rules/state';
import type { ElementData, LinksData, PageData } from '../form/define';
import school from './charitable-trust';
import dissolved from './dissolved-trust';
import trust from './electoral-trust';
import party from './political-party';
import { files, prepare, stateOn } from './prepare';
import { row, type Answers } from './scenario';
import schools from './small-schools';

// Here void keeps the hook from returning the spy: Vitest runs a function that beforeAll returns
// as a teardown.
beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/** The broken conditions of an exemption, and the exempt income. */
function resultOf({ answers, today }: typeof party | typeof trust, changed: Answers, section: string) {
  const { formData } = prepare({ ...answers, ...changed }, stateOn(today));
  // The state of a condition is found by its value, not by a list of names, so a new condition of
  // the section is included without a change here. Section13A_Report with the value BROKEN becomes
  // "Report", while Section13A_Taxed holds an amount and is passed over.
  const broken = Object.entries(formData).flatMap(([key, state]) =>
    key.startsWith(`${section}_`) && ['BROKEN', 'DUE'].includes(state as string)
      ? key.slice(section.length + 1)
      : [],
  );
  return { broken, formData };
}

test.each<[condition: string, answers: Answers]>([
  ['Registration', { RegisterUS29A: 'N' }],
  ['Books', { BooksOfAccMaintained: 'N' }],
  ['Record', { VoluntaryContributionElecBond: 'N' }],
  ['Audit', { AccountsAudited: 'N' }],
  ['Cash', { DonExceElectoralBond: 'Y' }],
  ['Report', { ReportUs29: 'N' }],
  // The report has to be submitted before the due date of the return, 15 November 2024.
  ['Report', { ScheduleLA_SubmissionDate: '2024-11-15' }],
  ['Return', { FilingStatus_OrigRetFiledDate: '2024-11-16' }],
  ['Return', { FilingStatus_OrigRetFiledDate: '2024-11-16', IncomeTaxSec: '14' }],
])('a party that breaks the condition "%s" loses the exemption: %o', (condition, answers) => {
  const { broken, formData } = resultOf(party, answers, 'Section13A');
  // The list must contain this condition alone, so an answer that also upset a second condition
  // would fail here.
  expect(broken).toEqual([condition]);
  // All of the 50,00,000 that are otherwise exempt become taxable: losing one condition costs the
  // whole exemption, not a part of it.
  expect(formData).toMatchObject({ PartB_TI2_ExemptionUs13_A: 0, Section13A_Taxed: 5000000 });
});

// This is the other side of the rows above. 14 November is the last day before the due date, so
// the report is just in time, and without large contributions the missing answer about their
// record does no harm. A condoned return needs no date of an original one.
test('a party without large contributions needs no record of them, and a condoned delay costs nothing', () => {
  const small = {
    VoluntaryContribution: 'N',
    VoluntaryContributionElecBond: null,
    ScheduleLA_SubmissionDate: '2024-11-14',
  };
  const condoned = { IncomeTaxSec: '20', FilingStatus_OrigRetFiledDate: null };
  const { broken, formData } = resultOf(party, { ...small, ...condoned }, 'Section13A');
  expect(broken).toEqual([]);
  expect(formData.PartB_TI2_ExemptionUs13_A).toBe(5000000);
});

test.each<[condition: string, answers: Answers]>([
  ['Books', { BooksOfAccMaintained: 'N' }],
  ['Contributors', { VoluntaryContribution: 'N' }],
  ['Parties', { RecordsMaintainedWithPAN: 'N' }],
  ['Audit', { AccountsAudited: 'N' }],
  ['Report', { ReportAsPerRule17CA: 'N' }],
  // At least 95 % of 1,02,00,000 must be distributed: 96,90,000.
  ['Distributed', { VoluntaryContributionDtls_DistributedToParties: 9689999 }],
])('an electoral trust that breaks the condition "%s" loses the exemption', (condition, answers) => {
  // 96,89,999 is one rupee below the required 96,90,000, so that row also fixes the exact limit.
  const { broken, formData } = resultOf(trust, answers, 'Section13B');
  expect(broken).toEqual([condition]);
  expect(formData).toMatchObject({
    VoluntaryContributionDtls_TotAmtExeUndSec13B: 0,
    Section13B_Taxed: 10000000,
  });
});

/**
 * In both lists the first day is the last on which the condition can still be met, and the second
 * is the first on which it can't. An audit may still be done on the due date itself.
 */
const untilDueDate = ['2024-11-15', '2024-11-16'];
/**
 * The report of a party has to come before the due date, so its last day is one earlier.
 */
const beforeDueDate = ['2024-11-14', '2024-11-15'];

test.each<[question: string, of: typeof party | typeof trust, state: string, days: string[]]>([
  ['AccountsAudited', party, 'Section13A_Audit', untilDueDate],
  ['ReportUs29', party, 'Section13A_Report', beforeDueDate],
  ['AccountsAudited', trust, 'Section13B_Audit', untilDueDate],
  ['ReportAsPerRule17CA', trust, 'Section13B_Report', untilDueDate],
])(
  'a No to %s is something to be done while there is time, and a lost exemption after that',
  (question, of, state, days) => {
    // The day of signing moves together with the day of the check, so that neither of them alone
    // makes the answer late.
    const on = (day: string) => {
      const answers = { ...of.answers, [question]: 'N', verification_Date: day };
      const { formData, warnings } = prepare(answers, stateOn(day));
      // Only while something can still be done does the check have to warn at the question itself.
      if (day === days[0]) expect(warnings).toContain(question);
      // A condition that is only promised doesn't exempt any income.
      expect(formData.PartB_TI2_GrossTotalIncome).toBeGreaterThan(0);
      return formData[state];
    };
    // The order counts: DUE on the last day in time, BROKEN on the day after it.
    expect(days.map(on)).toEqual(['DUE', 'BROKEN']);
  },
);

/**
 * A corpus of 1,00,00,000 receives 20,00,000, so 1,20,00,000 must be invested or spent.
 * 1,00,00,000 in the bank leaves the new donation uncovered; 70,00,000 invested and 50,00,000
 * applied cover everything. The given columns come last and can replace the two amounts of the
 * row.
 */
const withCorpus = (columns: Answers): Answers => ({
  Local_CorpusFundDonationOther80G2b: 2000000,
  ScheduleJ_A1Dtls: [row('ScheduleJ_A1Dtls', { OpeningBlc: 10000000, ReceivedCorpus: 2000000, ...columns })],
});
/**
 * The investment of 1,00,00,000 must have been taxed in full: with 90,00,000 taxed, 10,00,000 are
 * still open and the check speaks.
 */
const ofPlace = (taxed: number) =>
  withCorpus({ CorpusDonation: '1', Investment_11_5_Other: 10000000, AmtTaxedInAY: taxed });
/**
 * 1,00,000 is put back into the corpus. The pair below differs in AppliedPY alone: the check is
 * content once the same 1,00,000 has also been spent from the corpus.
 */
const spentAgain = { AmtDepositedBack: 100000, AmtInvestedOrDeposited: 100000, FinacialYr: '2023-24' };
/**
 * Makes one row for each loan. A repayment can be judged by another row, as where a second loan
 * replaces the first, so some cases need two.
 */
const withLoans = (...loans: Answers[]): Answers => ({
  ScheduleJ_A2Dtls: loans.map((loan) => row('ScheduleJ_A2Dtls', loan)),
});
/**
 * 1,00,000 of a loan of 20,00,000 is repaid. No AppliedPY is given, so by itself the row doesn't
 * say that the loan was spent on the objects; the cases add that, or a first loan that does.
 */
const repaid = (FinacialYr: string) => ({
  LoanBorrow: 2000000,
  Repayment: 100000,
  FinacialYr,
  RepaymentOfLoanOrBorrow: 100000,
});
/** The first loan was repaid in full with a second one. */
const replaced = { RepaymentOfLoanOrBorrow: 2000000 };
/**
 * The 20,000 in such a concern are told until the same amount stands in Schedule 115BBI.
 */
const concern = {
  ScheduleJUs13_3Dtls: [
    {
      PercentOfCapitalConcern: 'Y',
      ...row('ScheduleJUs13_3Dtls', { NominalaValueOfInvestment: 20000 }),
    },
  ],
};
/**
 * The activities changed, and a fresh registration was neither applied for nor granted. The cases
 * turn one of these answers round, or answer the question about section 115TD.
 */
const changed = { ChangeInActivitiesDuringYr: 'Y', FreshRegSec12A: 'N', FreshRegGrantedUs12AA: 'N' };
/**
 * The 3,00,000 are accepted only beside an equal amount entered as spent outside India.
 */
const abroad = { PartB_TI_AmtEligibleUS111C: 300000 };
/**
 * This answer says that the exemption is lost. Several checks of disallowed expenses apply only
 * then, so the constant is spread into their broken and their honest cases alike.
 */
const lost = { SecPrivisoSec10of23COr130f10Flag: 'Y' };
/** Assets bought from the corpus, which also paid running costs. */
const bought = {
  ...lost,
  ...withCorpus({ AppliedPY: 500000 }),
  Educational_Capital: 300000,
  ExpToBeDisallowed_CapitalExp: 300000,
};
/** The school is too large for its exemption and no longer claims it, so the schedule of its receipts is hidden. */
const tooLarge = {
  FilingStatus_SecExemptionClaimed: 'NONE',
  ScheduleIEIVDtls: [row('ScheduleIEIVDtls', { GrossAnnualReceipts: 53000000 })],
};
const interest = (amount: number) => ({ IncOthThanOwnRaceHorse_InterestDeposits: amount });
/** The accounts of a shop include interest, but the deposits of the trust itself brought 64,000. */
const leftOut = {
  BusinessIncOthThanSpec_ProfBfrTaxPL: 500000,
  IncRecCredPLOthHeadDtls_OtherThanDividend: 200000,
};
/** A library, which is of general public utility; a bank rents a floor of its building. */
const library = {
  CharitablePurposeOfGeneralPublic: 'Y',
  ActivityNature2_15: 'N',
  ActivityRendering2_15: 'N',
  ScheduleAI_Rent: 900000,
};
/**
 * 19.8 % stays just under the limit of 20 % in section 2(15), so what the check tells here is not
 * that the trade is too large. It is about receipts that don't fit this share.
 */
const sells = {
  ...library,
  ActivityNature2_15: 'Y',
  OtherDetailsUs2_15_PercntNatureOfTrade: 19.8,
  AggAnnualRecptsofInst: [row('AggAnnualRecptsofInst', { AggregateAnnualReceipts: 900000 })],
};
/**
 * Only a general public utility can explain this project. Adding the answers of the library, which
 * say that the trust is one, silences the check; the same holds for the expenditure in
 * onPublicUtility.
 */
const sportsClub = {
  ProjectOrInstDtls: [row('ProjectOrInstDtls', { ActivityNature: '1', ClassificationCode: '107' })],
};
const onPublicUtility = { GeneralPublicUtility_Revenue: 1000 };
/**
 * By default nothing of the 5,00,000 has been taxed, so an accumulation whose time has run out is
 * told. Taxing all 5,00,000 in an earlier year settles it.
 */
const accumulatedIn = (AccumlatedYear: string, AmountTaxedInAnyEarlierAY = 0) => ({
  ScheduleI: [row('ScheduleI', { AccumlatedYear, AmountAccumlated: 500000, AmountTaxedInAnyEarlierAY })],
});
const ended = { Agreement_IsNothingLeft: true };
/**
 * The amount equals the 5,00,000 that the case enters as invested; without this row the investment
 * has no counterpart and is told.
 */
const deposit = {
  ScheduleJUs11_5Dtls: [
    row('ScheduleJUs11_5Dtls', { ModeOfInvestment: '3', InvestementOutOff: '4', AmtOfInvestment: 500000 }),
  ],
};
/**
 * A gift of 10,00,000 to another trust is a disallowed expense once the exemption is lost. The
 * honest cases set the expenditure on education to 0, so that no scholarships can be mixed up with
 * it.
 */
const gift = { ...lost, OtherThanCorpus_Revenue: 1000000 };
const taxedAtEnd = { ...ended, Agreement_IsTaxedAtEnd: 'Y' };
/** Assets given to registered bodies by a trust with assets of 20,00,000 and debts of 2,00,000. */
const handedOn = (assets: number) => ({
  ...dissolved.answers,
  Schedule115TD_FMVAsstTrnfsrdSec115TD2: assets,
  Schedule115TD_LiabilityRespectofAsset4Above: null,
});
const spentAbroad = { ApplicationOutSideIndiaNotObtained_Revenue: 300000 };
/**
 * What was spent beyond the objects must not be counted in the total: 13,35,000 still includes the
 * 1,00,000 and is told, 12,35,000 leaves it out.
 */
const beyondObjects = { AppliedBeyondObject_Revenue: 100000 };

// The two sets of answers in a row differ as little as possible, so that the difference alone
// explains why the check speaks. Later spreads win over earlier ones, which makes their order part
// of a case: an answer after a spread constant overrides it, and one before it would be lost. The
// rows built on dissolved.answers still keep those answers of the school that the dissolved trust
// doesn't give itself.
test.each<[about: string, broken: Answers, honest: Answers]>([
  // The earlier corpus is in the bank; the new donation is still in cash.
  [
    'PartB_TI_Temp2_VcCorpusSec11',
    withCorpus({ Investment_11_5: 10000000 }),
    withCorpus({ Investment_11_5: 7000000, AppliedPY: 5000000 }),
  ],
  // Money that was put back into the corpus is not invested again yet.
  [
    'PartB_TI_Temp2_VcCorpusSec11',
    withCorpus({ Investment_11_5: 11000000, AmtDepositedBack: 500000 }),
    withCorpus({ Investment_11_5: 12000000, AmtDepositedBack: 500000 }),
  ],
  [
    'ScheduleVC_Temp_TotalContribution',
    { ...withCorpus({ Investment_11_5: 12000000 }), Local_CorpusFundDonationOther80G2b: 0 },
    // If a corpus donation is not invested, it is taxed like any other donation.
    {
      ...withCorpus({ Investment_11_5: 10000000 }),
      Local_CorpusFundDonationOther80G2b: 0,
      Local_OtherDonation: 2386000,
    },
  ],
  ['ApplicationOutSideIndia_Temp_Total', abroad, { ...abroad, ApplicationOutSideIndia_Revenue: 300000 }],
  ['Schedule115BBI_Temp_80G2B', ofPlace(9000000), ofPlace(10000000)],
  ['Additions_Temp_IncExp3BSec80G2B', { ...lost, ...ofPlace(9000000) }, { ...lost, ...ofPlace(10000000) }],
  ['PercentOfCapitalConcern', concern, { ...concern, Schedule115BBI_DeemedIncSec1023COr131C: 20000 }],
  ['ScheduleJ_A1Dtls_Temp_Applied', withCorpus(spentAgain), withCorpus({ ...spentAgain, AppliedPY: 100000 })],
  // A repayment counts as application only if the loan was spent on the objects.
  [
    'ScheduleJ_A2Dtls_Temp_Applied',
    withLoans(repaid('2023-24')),
    withLoans({ LoanBorrow: 2000000, AppliedPY: 2000000, ...replaced }, repaid('2023-24')),
  ],
  [
    'ScheduleJ_A2Dtls_Temp_Applied',
    withLoans({ ...repaid('2022-23'), AppliedPY: 2000000 }),
    withLoans({ OpeningBlc: 2000000, ...replaced }, repaid('2022-23')),
  ],
  ['SecPrivisoSec10of23COr130f10Flag', { gpu_17aa_flg: 'N' }, { gpu_17aa_flg: 'Y' }],
  ['itr7_schedule_wizard_td115Flg', changed, { ...changed, FreshRegGrantedUs12AA: 'Y' }],
  ['itr7_schedule_wizard_td115Flg', { ...changed, FreshRegSec12A: 'Y' }, { ...changed, schTD_flg: 'N' }],
  // One answer doesn't cancel the other or the tax, and the check warns of a No if the schedule is filled in.
  ['itr7_schedule_wizard_td115Flg', { ...taxedAtEnd, schTD_flg: 'N' }, taxedAtEnd],
  [
    'itr7_schedule_wizard_td115Flg',
    { ...dissolved.answers, schTD_flg: 'N' },
    { ...dissolved.answers, schTD_flg: 'Y' },
  ],
  ['itr7_schedule_wizard_td115Flg', { ...taxedAtEnd, itr7_schedule_wizard_td115Flg: false }, ended],
  [
    'Schedule115TD_Event',
    { ...dissolved.answers, ...ended, Agreement_IsTaxedAtEnd: 'N' },
    { ...dissolved.answers, ...taxedAtEnd },
  ],
  // The registration was cancelled earlier, so the assets are taxed whoever received them.
  [
    'Schedule115TD_Event',
    { ...dissolved.answers, ...ended, Agreement_IsTaxedAtEnd: 'N', Schedule115TD_Event: 'MERGED' },
    { ...dissolved.answers, ...ended, Agreement_IsTaxedAtEnd: 'N', Schedule115TD_Event: 'CANCELLED' },
  ],
  ['TempEntityPDM2_Temp1', {}, ended],
  [
    'TempEntityPDM2_Temp2',
    { ApplicationOfFunds_InvestmentUS11_5: 500000 },
    { ...deposit, ApplicationOfFunds_InvestmentUS11_5: 500000 },
  ],
  // The field contained scholarships before the donation to another trust was entered.
  [
    'ExpToBeDisallowed_ExpInContrbtnForm',
    { ...gift, Educational_Revenue: 0, ExpToBeDisallowed_ExpInContrbtnForm: 1500000 },
    { ...gift, Educational_Revenue: 0 },
  ],
  // The expenditure on education may include scholarships.
  ['ExpToBeDisallowed_ExpInContrbtnForm', lost, { ...lost, ExpToBeDisallowed_ExpInContrbtnForm: 100000 }],
  ['ExpToBeDisallowed_ExpInContrbtnForm', gift, { ...gift, Educational_Revenue: 0 }],
  // 40,000 are left in excess of 15 %. Form 10 can't accumulate them, because a dissolved trust has given its money
  // away.
  ['PartB_TI_Temp_397_TotalTI', { AmountPaidPY_Revenue: 1000 }, { ...ended, AmountPaidPY_Revenue: 1000 }],
  ['OtherThanCorpus_Revenue', ended, { ...ended, OtherThanCorpus_Revenue: 280000 }],
  // Income accumulated in 2016-17 had to be spent by 31 March 2022; that of 2017-18 by 2023, or 2024 according to
  // some tribunals.
  ['ScheduleI_AccumlatedYear', accumulatedIn('2016'), accumulatedIn('2016', 500000)],
  ['ScheduleI_AccumlatedYear', accumulatedIn('2016'), accumulatedIn('2017')],
  // A donor's wife was treated free of charge.
  ['Unentered_Benefits', { schBBI_flg: 'Y' }, { schBBI_flg: 'Y', TIAdditions_IncChargeableUs12_2: 420000 }],
  // Section 115TD may tax the trust when it ends.
  ['Agreement_IsTaxedAtEnd', ended, { ...ended, schTD_flg: 'N' }],
  // First, everything that remained after the debts was given away. Then also assets bought before the registration,
  // which are not taxed.
  ['Schedule115TD_FMVAsstTrnfsrdSec115TD2', handedOn(1800000), handedOn(1300000)],
  // The founders got the house of the dissolved trust: that is taxed under section 115TD, and not again as a benefit.
  ['Unentered_Benefits', { schBBI_flg: 'Y' }, { ...dissolved.answers, schBBI_flg: 'Y' }],
  [
    'Schedule115TD_FMVAsstTrnfsrdSec115TD2',
    handedOn(2000000),
    { ...handedOn(1300000), Schedule115TD_FMVAsstAcqPeriodFromDateCrtn: 500000 },
  ],
  ['ExpToBeDisallowed_CapitalExp', { ...bought, Corpus_Capital: 0, ExpToBeDisallowed_CapitalExp: 0 }, bought],
  ['ExpToBeDisallowed_Temp_CapitalExp', bought, { ...bought, Corpus_Capital: 0 }],
  [
    'PartB_TI3_Temp1_TotExpIncrdInInd',
    { ...lost, ...beyondObjects, PartB_TI3_TotExpIncrdInInd: 1335000 },
    { ...lost, ...beyondObjects, PartB_TI3_TotExpIncrdInInd: 1235000 },
  ],
  ['Schedule115BBI_IncSec111C', { ...spentAbroad, Schedule115BBI_IncSec111C: 0 }, spentAbroad],
  ['PartB_TI_Temp_section2', tooLarge, { ...tooLarge, BusinessIncOthThanSpec_ProfBfrTaxPL: -70000 }],
  ['PartB_TI_Temp_section2', tooLarge, { ...tooLarge, Local_OtherDonation: 53000000 }],
  // The fees of the school may be entered in Schedule OS, but interest on deposits is no fee.
  ['PartB_TI_Temp_section2', { ...tooLarge, ...interest(10000) }, { ...tooLarge, ...interest(53000000) }],
  ['CharitablePurposeOfGeneralPublic', sportsClub, { ...sportsClub, ...library }],
  ['CharitablePurposeOfGeneralPublic', onPublicUtility, { ...onPublicUtility, ...library }],
  ['ScheduleAI_Temp_FromTrade', library, { ...library, ScheduleAI_Rent: 90000 }],
  // Schedule AI contains only the profit of a shop, not its receipts.
  [
    'ExemptionUs11_13Dtl_TempTotalGrossAnnualReceipts',
    sells,
    { ...sells, ScheduleAI_Rent: 2400000, ScheduleAI_RecptsIncidentalObj: 100000 },
  ],
  ['ScheduleAI_InterestIncome', leftOut, { ...leftOut, IncRecCredPLOthHeadDtls_InScheduleVC: 150000 }],
  ['ScheduleAI_InterestIncome', leftOut, { ...leftOut, ScheduleAI_InterestIncome: 200000 }],
])('a trust hears of %s only where it has reason to', (about, broken, honest) => {
  // Errors and warnings count alike, so a message may change from one to the other without failing
  // here. The second half of the expectation matters as much as the first: it keeps a check from
  // troubling a trust that has nothing to correct.
  const told = [broken, honest].map((answers) => {
    const { errors, warnings } = prepare({ ...school.answers, ...answers }, stateOn(school.today));
    return [...errors, ...warnings].includes(about);
  });
  expect(told).toEqual([true, false]);
});

test('a trust with a corpus hears that its accumulations, balance sheet and persons are still to be entered', () => {
  const corpus = withCorpus({ Investment_11_5: 12000000 });
  const answers = { ...school.answers, ...corpus, TrusteeManagerDuringPY: [] };
  // The corpus is invested in full, so nothing is wrong with it; the list of persons is emptied on
  // purpose.
  const { empty } = prepare(answers, stateOn(school.today));
  // Other keys may stand in the list as well, so the absence of Applies_funds needs an expectation
  // of its own.
  expect(empty).toEqual(
    expect.arrayContaining(['Applies_accumulations', 'Applies_balanceSheet', 'Applies_persons']),
  );
  expect(empty).not.toContain('Applies_funds');
});

const lateReport = { SecPrivisoSec10of23COr130f10Flag: 'Y', SubClauseiiSec12AViolateFlag: 'Y' };
/**
 * One school received 2,00,00,000 of its 3,00,00,000 from the Government, the other only
 * 10,00,000. The answer of the second must not be shown as the cause of a loss while the first has
 * grants enough.
 */
const oneFinanced = {
  FilingStatus_SecExemptionClaimed: '23CIIIAB',
  ScheduleIEIIIDtls: [20000000, 1000000].map((GovtGrants) =>
    row('ScheduleIEIIIDtls', { TotRcptVoluntaryContr: 30000000, GovtGrants, AmountAppliedObj: 10000000 }),
  ),
};
// The last column is the name of the answer to which the page should link, or undefined if there
// should be no such link.
test.each([
  ['a trust without an audit', school, lateReport, 'SubClauseiiSec12AViolateFlag'],
  ['a trust that claims none', school, { FilingStatus_SecExemptionClaimed: 'NONE' }, 'SecExemptionClaimed'],
  ['a party without a report', party, { ReportUs29: 'N' }, 'Report'],
  ['an electoral trust without books', trust, { BooksOfAccMaintained: 'N' }, 'Books'],
  ['a trust that keeps its exemption', school, {}, undefined],
  ['a school with enough grants beside one without', schools, oneFinanced, undefined],
])('beside the result of %s stands the answer that costs the exemption', (_, sample, changed, answer) => {
  const state = stateOn(sample.today);
  const { formData } = prepare({ ...sample.answers, ...changed }, state);
  const rules = rulesOf(formData, state);
  const page = files['json/pages/fy_ITR7/preview_screens_3_itr7/error_list_itr7.json'] as PageData;
  // Gathers the groups of links at any depth, without asking whether the blocks around them are
  // shown.
  const linksIn = (elements: ElementData[]): LinksData[] =>
    elements.flatMap((element) =>
      element.is === 'links' ? element : 'elements' in element ? linksIn(element.elements) : [],
    );
  // The group in question is recognised by a condition on its first link; groups that begin with
  // an unconditional link are skipped. The next step relies on a condition for every link of that
  // group.
  const { links } = linksIn(page.body).find(({ links: [{ when }] }) => when)!;
  const told = links.filter(({ when }) => compileExpression(rules, when!)(formData));
  // One link at most may remain, so a second cause shown beside the right one fails, too.
  expect(told.map(({ shows }) => shows?.name)).toEqual(answer ? [answer] : []);
});

const [audit] = school.answers.AuditDetails;
/**
 * Keeps the first audit of the school as the only one, with the given columns changed.
 */
const reported = (columns: Answers): Answers => ({ AuditDetails: [{ ...audit, ...columns }] });
/**
 * The report was due on 7 October 2024, which is why the rows below change their result between
 * the 7th and the 8th.
 */
const aDayLate = { AuditDetails_AuditReportFurnishDate: '2024-10-08' };
const notAudited = {
  AuditDetails: [{ AuditFlag: 'N', ...row('AuditDetails', { AuditedSection: '12A1B' }) }],
};
/**
 * This denies that any audit is due. An empty list alone doesn't: the school's own answer then
 * still stands, and an error asks for the audits.
 */
const noneDue: Answers = { LiableSec44ABflg: 'N', AuditDetails: [] };
const taxedShop = (profit: number) => ({
  Incomes_business: true,
  BusinessIncOthThanSpec_ProfBfrTaxPL: profit,
});
/**
 * These two amounts come to 1,50,000, too little for an audit to be needed. A corpus donation of
 * 5,00,000 or a business profit of 4,00,000 beside them makes it necessary again; foreign
 * contributions of 10,000 don't.
 */
const small = { ScheduleAI_RecptMainObj: 100000, Local_OtherDonation: 50000 };
/**
 * Both answers are needed: the first says that the exemption is lost, the second that the audit is
 * the reason. Before the deadline this is told as too early, and afterwards it is accepted.
 */
const lostByAudit = { ...lost, SubClauseiiSec12AViolateFlag: 'Y' };

const isLost = 'SecPrivisoSec10of23COr130f10Flag';
const byReport = 'SubClauseiiSec12AViolateFlag';
const mustAudit = 'LiableSec44ABflg';
const lacksAudit = 'PartB_TI_TempVal_AggregateIncomeUs1112';
const formOfReport = 'AuditDetails_FormOfReport';
const inForm10BB = reported({ [formOfReport]: '10BB' });
const inForm10B = reported({ [formOfReport]: '10B' });

// The day belongs to the case as much as the answers do: notAudited is told on 20 July and on 8
// October, but for different reasons. The last column holds the warnings expected among the five
// keys above, and an empty list means that none of them may appear.
test.each<[who: string, day: string, answers: Answers, told: string[]]>([
  ['with the audit to come files after it', '2024-07-20', notAudited, [isLost]],
  ['has lost nothing while there is time', '2024-10-07', { ...notAudited, ...lostByAudit }, [byReport]],
  ['that was never audited has lost the exemption', '2024-10-08', notAudited, [isLost]],
  ['that says so is done', '2024-10-08', { ...notAudited, ...lostByAudit }, []],
  ['that denies the audit is told of it', '2024-10-08', noneDue, [lacksAudit]],
  // An error already asks for the audits.
  ['that has not entered its audit is told once', '2024-10-08', { AuditDetails: [] }, []],
  [
    'that has lost it by its books, too: the return is not late yet',
    '2024-09-20',
    { ...lost, ...noneDue, SubClauseiSec12AViolateFlag: 'Y' },
    [lacksAudit],
  ],
  [
    'that has lost it by the report, too, and once',
    '2024-10-08',
    { ...lostByAudit, ...noneDue },
    [lacksAudit],
  ],
  ['that reported late has lost it, too', '2024-10-20', reported(aDayLate), [isLost]],
  [
    'whose delay was condoned keeps it',
    '2024-10-20',
    reported({ ...aDayLate, AuditDetails_IsDelayCondoned: 'Y' }),
    [],
  ],
  [
    'with little income needs neither books nor audit',
    '2024-07-20',
    { ...small, ...noneDue, gpu_17aa_flg: 'N' },
    [],
  ],
  [
    'with little income beside its corpus donations needs an audit',
    '2024-10-08',
    { ...small, ...noneDue, Local_CorpusFundDonationOther80G2b: 500000 },
    [lacksAudit],
  ],
  [
    'with little income beside a taxed business needs an audit',
    '2024-10-08',
    { ...small, ...noneDue, ...taxedShop(400000) },
    [lacksAudit],
  ],
  [
    'with a large taxed business reports in Form 10B',
    '2024-10-07',
    { ...inForm10B, ...taxedShop(60000000) },
    [],
  ],
  ['with a small income reports in Form 10BB', '2024-10-07', inForm10BB, []],
  [
    'with foreign contributions has to report in Form 10B',
    '2024-10-07',
    { ...inForm10BB, Foreign_OtherThanCorpusFund: 100000 },
    [formOfReport],
  ],
  [
    'with little income needs no report, and so none in Form 10B',
    '2024-10-07',
    { ...small, ...inForm10BB, Foreign_OtherThanCorpusFund: 10000 },
    [],
  ],
  ['with a small income has no reason for Form 10B', '2024-10-07', inForm10B, [formOfReport]],
  [
    'with foreign contributions has one',
    '2024-10-07',
    { ...inForm10B, Foreign_OtherThanCorpusFund: 100000 },
    [],
  ],
  ['with little income can report late', '2024-10-20', { ...small, ...reported(aDayLate) }, []],
  [
    'with little income has lost nothing by its audit',
    '2024-10-20',
    { ...small, ...noneDue, ...lostByAudit, IncomeTaxSec: '12' },
    [mustAudit],
  ],
  ['without a return in time says so', '2025-01-20', { IncomeTaxSec: '14', gpu_13914_flg: 'N' }, [isLost]],
  ['that was asked for its return too early does not', '2024-07-20', { gpu_13914_flg: 'N' }, []],
])('a trust %s (%s)', (_, day, answers, told) => {
  const { warnings } = prepare({ ...school.answers, ...answers }, stateOn(day));
  // Other warnings of the sample are ignored. Within these keys the list must match exactly, so
  // one that is given twice fails.
  expect(
    warnings.filter((key) => [isLost, byReport, mustAudit, lacksAudit, formOfReport].includes(key)),
  ).toEqual(told);
});

// The question about the report is asked only after its deadline, and only if no earlier page has
// answered it.
test.each<[day: string, answers: Answers, isAsked: boolean]>([
  ['2024-10-07', {}, false],
  ['2024-10-08', {}, true],
  // The page "Activities, changes and audits" has already answered this.
  ['2024-10-08', { LiableSec44ABflg: 'N' }, false],
])(
  'those who look for their schedules are asked for the audit report on %s, with %o: %s',
  (day, answers, isAsked) => {
    const state = stateOn(day);
    const told = { FilingStatus_SecExemptionClaimed: '11', gpu_10bb_flg: 'N', ...answers };
    const { formData } = prepare(told, state);
    // This changes formData in place and needs the computed return, so it comes after prepare. The
    // "N" survives if the question is asked, and becomes null if it isn't.
    moveUnaskedAnswers(rulesOf(formData, state), formData);
    expect(formData.gpu_10bb_flg).toBe(isAsked ? 'N' : null);
  },
);
