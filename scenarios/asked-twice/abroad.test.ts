/*
 * Checks that an answer about assets or income abroad is reported when it parts from what another
 * schedule says, and is left alone when the two agree. Each row of the table lays partial answers
 * over a sample return, first a set that conflicts and then sets that fit, and isReported tells
 * for each set whether the named field is reported. The constants above the table are the building
 * blocks of those sets.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import body from '../research-body';
import { row, type Answers, type Scenario } from '../scenario';
import trust from '../trust-abroad';
import { withWarningConfirmed, isReported } from './reported';

// The void drops the returned mock: Vitest runs a function that beforeAll returns as a clean-up,
// and a mock is a function.
beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

const [shares] = trust.answers.DtlsForeignEquityDebtInterest;
const sold = {
  DtlsForeignEquityDebtInterest: [{ ...shares, DtlsForeignEquityDebtInterest_TotGrossProceeds: 3000000 }],
};
const fromGermany = {
  Incomes_foreign: true,
  TaxPaidOutsideIndFlg: 'N',
  ScheduleFSIDtls: [
    {
      ...row('ScheduleFSIDtls', { CountryCode: '49', TaxIdentificationNo: '27/655/30147' }),
      ...row('IncOthSrc', { IncFrmOutsideInd: 1000000 }),
    },
  ],
};
const noEarnings = {
  ScheduleAI_Rent: null,
  ScheduleAI_DividendIncome: null,
  ScheduleAI_InterestIncome: null,
};
const unexempted = { FilingStatus_SecExemptionClaimed: 'NONE' };
/**
 * The tax claimed stays at 40,000, so the gross amount decides: 6,00,000 is expected to be
 * reported and 4,00,000 is not.
 */
const certified = (GrossAmount: number) => ({
  TDSOthThanSalaryDtls: [
    row('TDSOthThanSalaryDtls', { TaxClaimedOwnHands: 40000, GrossAmount, HeadOfIncome: 'OS' }),
  ],
});
const company = { OrgFirmInfo_StatusOrCompanyType: '7', OrgFirmInfo_SubStatus: '7i' };
const formedAbroad = {
  ...company,
  FilingStatus_ResidentialStatus: 'NRI',
  JurisdictionResPrevYrDtls: [{}],
};
const withoutAudit = { LiableSec44ABflg: 'N', LiableAnyOthThnINTActflg: 'N' };

// The rest element lets a row give several agreeing sets, as the shares do with two. An empty set
// leaves the sample as it is.
test.each<[fact: string, of: Scenario, told: string, parted: Answers, ...agreed: Answers[]]>([
  [
    'income of Schedule FSI that Schedule AI lacks',
    trust,
    'IncOthSrc_IncFrmOutsideInd',
    fromGermany,
    { ...fromGermany, ScheduleAI_InterestIncome: 1000000 },
  ],
  [
    'income of Schedule FSI that only certificates of Indian banks explain',
    body,
    'IncOthSrc_IncFrmOutsideInd',
    { ...unexempted, ...certified(600000) },
    { ...unexempted, ...certified(400000) },
  ],
  ['interest and dividends from abroad that are taxed nowhere', trust, 'Abroad_Temp_Earned', noEarnings, {}],
  [
    'shares sold abroad',
    trust,
    'Abroad_Temp_Sold',
    sold,
    { ...sold, ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000 },
    withWarningConfirmed(trust, 'ScheduleAI_NetConsdrnTrnsfrCapAsst', { ...sold, schCG_flg: 'Y' }),
  ],
  ['rent offered in Schedule AI', trust, 'DetailsImmovableProperty_IncTaxAmt', { ScheduleAI_Rent: null }, {}],
  [
    'rent offered in Schedule HP',
    body,
    'DetailsImmovableProperty_IncTaxAmt',
    { PropertyDetails: [{ ...body.answers.PropertyDetails[0], PropertyDetails_AnnualLetableValue: 60000 }] },
    {},
  ],
  ['the residence of an Indian company', trust, 'FilingStatus_ResidentialStatus', formedAbroad, company],
  [
    'the audit of a company that was formed in India',
    trust,
    'LiableAnyOthThnINTActflg',
    { ...formedAbroad, ...withoutAudit },
    withWarningConfirmed(trust, 'FilingStatus_ResidentialStatus', { ...formedAbroad, ...withoutAudit }),
  ],
  ['a source abroad that is answered No', body, 'AssetOutsideIndiaFlg', { AssetOutsideIndiaFlg: 'N' }, {}],
])('%s is told', (_, sample, told, parted, ...agreed) => {
  // One false is expected for each agreeing set, so the shares must give true, false, false.
  expect(isReported(sample, told, parted, ...agreed)).toEqual([true, ...agreed.map(() => false)]);
});
