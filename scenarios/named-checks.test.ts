/*
 * Runs sample returns with small changes and compares the warnings of one group of checks with
 * those expected. Each table row holds a sample, a pattern for the keys of that group, and pairs
 * of changed answers and expected keys. The changes are laid over the sample's answers one pair at
 * a time, so no case sees the changes of another. Errors are not looked at, which is why a case
 * that an error already covers expects an empty list.
 */
import { expect, test } from 'vitest';
import raceHorse from './body-with-race-horse';
import foreign from './foreign-body';
import investor from './foreign-investor';
import lateTrust from './late-accumulation';
import lostExemption from './lost-exemption-all-heads';
import { prepare, stateOn } from './prepare';
import { row, sold, type Answers, type Scenario } from './scenario';
import schools from './small-schools';
import club from './surveyors-club';
import trustWithAllHeads from './trust-with-all-heads';
import units from './units-of-funds';

/**
 * The order of the funds in units-of-funds.ts matters here: the first row must be the business
 * trust and the second the investment fund.
 */
const [businessTrust, investmentFund] = units.answers.Sec23FBB;
/**
 * Laid over the investment fund, this gives it exempt income of 5,000 under the head EI.
 */
const exempt = {
  NewSchPTI_NewHeadOfIncome_1: 'EI',
  SecBIncExmptDtl: [{ SecBIncExmptDtl_SectionCode: '10(1)', SecBIncExmptDtl_CurrYrAmountOfInc: 5000 }],
};
/**
 * With this section the warning of the trust with all heads changes, while that of the trust
 * without exemption must stay the same.
 */
const under23C = { FilingStatus_SecExemptionClaimed: '23CVI' };

/**
 * The same 90,000 of dividends, entered in the income line or in the first period. The line alone
 * and both together must give different warnings; the period alone gives none.
 */
const [inLine1ai, byPeriod] = [
  { IncOthThanOwnRaceHorse_DividendOthThan22e: 90000 },
  { DividendIncUs115BBDA_Upto15Of6: 90000 },
];
/**
 * The table replaces the sample's whole table, so its existing rows are repeated first. The added
 * row copies the second one and changes the item and the amount. Its 90,000 equals the whole
 * dividend, so the case that has both entries as well expects no warning.
 */
const atTreatyRate = {
  NRIDTAADtlsSchOS: [
    ...foreign.answers.NRIDTAADtlsSchOS,
    {
      ...foreign.answers.NRIDTAADtlsSchOS[1],
      NRIDTAADtlsSchOS_ItemNoincl: '1ai',
      NRIDTAADtlsSchOS_DTAAamt: 90000,
    },
  ],
};

/** Listed securities sold at a loss. */
const listed = {
  Incomes_gains: true,
  ...row('Proviso112Applicabledtls', { FullConsideration: 100000, AquisitCost: 110000 }),
};

/** Two hospitals, half of whose receipts are Government grants: too little for their exemption. */
const hospitals = (receipts: number) => ({
  FilingStatus_SecExemptionClaimed: '23CIIIAC',
  ScheduleIEIIIDtls: [receipts, receipts].map((TotRcptVoluntaryContr) =>
    row('ScheduleIEIIIDtls', { TotRcptVoluntaryContr, GovtGrants: TotRcptVoluntaryContr / 2 }),
  ),
});
/**
 * Each case adds its own IncomeTaxSec: '17' must bring the warning, '11' must not.
 */
const accumulated = {
  TIDeductions_AmtFulfilledUs11_2: 3000000,
  LiableSec44ABflg: 'N',
  FilingStatus_OrigRetFiledDate: '2024-08-10',
};

/**
 * There is no anchor at the end, so the pattern also catches the key that ends in _486_1.
 */
const DIVIDENDS = /^DividendIncUs115BBDA_Temp_486/;
const OTHER_SOURCES = /^IncFromOS_Temp|^ScheduleOS_Temp_IncChargeableFrmOthSrc_1/;

// Each mistake has its own warning, and none causes two.
test.each<[sample: Scenario, about: RegExp, ...[Answers, told: string[]][]]>([
  [
    club,
    /^CGPartETemp_Temp/,
    [sold({}), []],
    [sold({ at15: -1 }), ['CGPartETemp_Temp_StclSetoff15Per']],
    [sold({ normal: -1 }), ['CGPartETemp_Temp_StclSetoffAppRate']],
    [sold({ at10: -1 }), ['CGPartETemp_Temp_LtclSetOff10Per']],
    [sold({ at20: -1 }), ['CGPartETemp_Temp_LtclSetOff20Per']],
    [sold({ at15: -1, at20: 1 }), []],
  ],
  [
    club,
    /^CGPartETemp_temp_B4c/,
    [listed, ['CGPartETemp_temp_B4c']],
    [{ ...listed, FilingStatus_ResidentialStatus: 'NRI' }, []],
  ],
  [
    investor,
    /^CGPartETemp_Temp/,
    [{}, []],
    [{ NRISecur115AD_AquisitCost: 2000000 }, ['CGPartETemp_Temp_StclSetoff30Per']],
  ],
  [
    schools,
    /^PartB_TI2_Temp_GrossIncome1/,
    // Section 10(23C)(iiiae) exempts them up to five crore: an error says so.
    [hospitals(25000000), []],
    [hospitals(25000001), ['PartB_TI2_Temp_GrossIncome1']],
  ],
  [
    { ...lateTrust, today: '2024-08-20' },
    /^TIDeductions_AmtFulfilledUs11_2/,
    [{ ...accumulated, IncomeTaxSec: '17' }, ['TIDeductions_AmtFulfilledUs11_2']],
    // With the audit that this income needs, the return is in time: an error says so.
    [{ ...accumulated, IncomeTaxSec: '11' }, []],
  ],
  [
    raceHorse,
    /^IncFromOwnHorse/,
    [{ IncFromOwnHorse_DeductSec57: 300000 }, []],
    [{ IncFromOwnHorse_DeductSec57: 300001 }, ['IncFromOwnHorse_Temp_BalanceOwnRaceHorse']],
  ],
  [
    club,
    /^Spec.*_Temp/,
    [{}, []],
    [{ BusinessIncOthThanSpec_PLUs35AD: -1 }, ['SpecifiedInc_Temp_Loss']],
    [{ BusinessIncOthThanSpec_NetPLFromSpecBus: -1 }, ['SpecBusinessInc_Temp_AdjustedPLFrmSpecuBus']],
  ],
  [
    foreign,
    DIVIDENDS,
    [byPeriod, []],
    [inLine1ai, ['DividendIncUs115BBDA_Temp_486']],
    [{ ...inLine1ai, ...byPeriod }, ['DividendIncUs115BBDA_Temp_486_1']],
    [{ ...inLine1ai, ...byPeriod, ...atTreatyRate }, []],
  ],
  [raceHorse, DIVIDENDS, [{}, []]],
  [
    units,
    /^TempPassThroughIncome|^HousepropertyPTI|^SecBIncExmptDtl|^IncOthSrcOth/,
    [{}, []],
    [{ Sec23FBB: [{ ...businessTrust, IncOthSrcOth_CurrYrAmountOfInc: null }] }, ['IncOthSrcOth_TDSAmount']],
    [
      // An excess deduction by one fund must not be offset by another fund.
      { Sec23FBB: [businessTrust, { ...businessTrust, HousepropertyPTI_TDSAmount: 80001 }] },
      ['TempPassThroughIncome_HPPassThroughIncome'],
    ],
    [{ Sec23FBB: [{ ...investmentFund, ...exempt }] }, ['TempPassThroughIncome_EIPassThroughIncome']],
  ],
  [
    trustWithAllHeads,
    OTHER_SOURCES,
    [{}, ['IncFromOS_TempSectionRegistered12A']],
    [under23C, ['IncFromOS_TempSectionRegisteredIIToV']],
  ],
  [
    lostExemption,
    OTHER_SOURCES,
    [{}, ['ScheduleOS_Temp_IncChargeableFrmOthSrc_1']],
    [under23C, ['ScheduleOS_Temp_IncChargeableFrmOthSrc_1']],
  ],
])('$title: each case has the warning of its own check', ({ answers, today }, about, ...cases) => {
  // All cases of a sample share this state, made from the sample's own day.
  const state = stateOn(today);
  // The later spread wins, and it replaces tables whole instead of merging their rows. Warnings
  // outside the pattern are dropped, so a sample may have others.
  const told = cases.map(([more]) =>
    prepare({ ...answers, ...more }, state).warnings.filter((key) => about.test(key)),
  );
  // The lists are compared whole, so a missing warning, a second one or another order of keys
  // fails the test.
  expect(told).toEqual(cases.map(([, checks]) => checks));
});
