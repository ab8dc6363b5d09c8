/*
 * Checks how the receipts of a trust in Schedule AI are held against its houses, businesses, tax
 * deducted, donations and loans, and how its share of trade is proposed. The cases lay partial
 * answers over a sample trust, and isReported gives one flag for each set of answers.
 * withWarningConfirmed supplies the answers after the user has confirmed a warning, which shows
 * what falls silent or first appears then. The last tests let prepare fill in the percentages.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import trust from '../charitable-trust';
import { prepare, stateOn } from '../prepare';
import { row, type Answers } from '../scenario';
import withAllHeads from '../trust-with-all-heads';
import { withWarningConfirmed, isReported } from './reported';

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

const house = {
  Incomes_house: true,
  PropertyDetails: [row('PropertyDetails', { AnnualLetableValue: 600000, ifLetOut: 'L' })],
};

const profit = (amount: number) => ({ ScheduleAI_RecptsIncidentalObj: amount });
const inSchedule = { Incomes_business: true, BusinessIncOthThanSpec_ProfBfrTaxPL: 2000000 };
/**
 * The tax of 1.15 lakh ties the two amounts of the fees cases: 12.65 lakh before tax is 11.5 lakh
 * after it. Fees of 11.5 lakh in Schedule AI are therefore told when the gross amount is 12.65
 * lakh, since the tax was left out of them.
 */
const feesBeforeTax = (GrossAmount: number) => ({
  TDSOthThanSalaryDtls: [
    row('TDSOthThanSalaryDtls', { TaxClaimedOwnHands: 115000, GrossAmount, HeadOfIncome: 'BP' }),
  ],
});
/** A trust that receives 1 crore, 15 lakh of them for a hall. */
const withHall = {
  ScheduleAI_RecptMainObj: null,
  ScheduleAI_InterestIncome: null,
  ScheduleAI_Rent: 1500000,
  Local_OtherDonation: 8500000,
  CharitablePurposeOfGeneralPublic: 'Y',
  ActivityNature2_15: 'Y',
  OtherDetailsUs2_15_PercntNatureOfTrade: 15,
  AggAnnualRecptsofInst: [row('AggAnnualRecptsofInst', { AggregateAnnualReceipts: 1500000 })],
};
const breaksProviso = { SecPrivisoSec10of23COr130f10Flag: 'Y', Clause15Sec2ProvisioFlag: 'Y' };
/**
 * Equal to the fees of 11,50,000 in Schedule AI. One rupee more is no longer told, so the match
 * must be exact.
 */
const donated = { Local_OtherDonation: 1150000 };
const named = (OthNatOfInc: string) => ({
  ScheduleAI_OthersIncDtls: [row('ScheduleAI_OthersIncDtls', { OthNatOfInc, OthAmount: 386000 })],
});
/**
 * The loan has the same 3.86 lakh as the other income in named. Both sets of its case contain it,
 * so the name of the income makes the difference there.
 */
const borrowed = { ScheduleJ_A2Dtls: [row('ScheduleJ_A2Dtls', { LoanBorrow: 386000, AppliedPY: 0 })] };

test.each<[fact: string, told: string, parted: Answers, agreed: Answers]>([
  [
    'rent',
    'PropertyDetails_AnnualLetableValue',
    { ...house, ScheduleAI_Rent: 600000 },
    { ScheduleAI_Rent: 600000 },
  ],
  [
    'rent of a house that is no property of the trust',
    'PropertyDetails_AnnualLetableValue',
    { ...house, ScheduleAI_Rent: 0 },
    { ...house, ScheduleAI_Rent: 240000 },
  ],
  [
    'profit of a business',
    'ScheduleBP_Temp_InScheduleAI',
    { ...inSchedule, ...profit(2000000) },
    { ...inSchedule, ...profit(100000) },
  ],
  [
    'profit beyond the accounts of a business',
    'PartB_TI_IncChargeableUs11_4',
    { ...profit(2000000), PartB_TI_IncChargeableUs11_4: 2000000 },
    { ...profit(2000000), PartB_TI_IncChargeableUs11_4: 100000 },
  ],
  // The fees in Schedule AI are 11,50,000.
  [
    'fees before the deduction of tax',
    'ScheduleAI_RecptMainObj',
    feesBeforeTax(1265000),
    feesBeforeTax(1150000),
  ],
  [
    'fees of a business',
    'ScheduleAI_RecptMainObj',
    feesBeforeTax(5000000),
    { ...feesBeforeTax(5000000), ...profit(100000) },
  ],
  // The total receipts were entered without the legacy.
  [
    'share of trade',
    'OtherDetailsUs2_15_PercntNatureOfTrade',
    { ...withHall, OtherDetailsUs2_15_PercntNatureOfTrade: 25 },
    withHall,
  ],
  ['hall', 'ScheduleAI_RecptsIncidentalObj', { ...withHall, ScheduleAI_Rent: null }, withHall],
  [
    'hall in two lines',
    'ScheduleAI_RecptsIncidentalObj',
    { ...withHall, ScheduleAI_Rent: 500000 },
    { ...withHall, ScheduleAI_Rent: 500000, ScheduleAI_RecptMainObj: 1000000 },
  ],
  [
    'shop that breaks even',
    'ExemptionUs11_13Dtl_TempTotalGrossAnnualReceipts',
    { ...withHall, ScheduleAI_Rent: null, Local_OtherDonation: 6000000 },
    { ...withHall, ScheduleAI_Rent: null, Local_OtherDonation: 6000000, ...profit(0) },
  ],
  [
    'trade for the objects',
    'Clause15Sec2ProvisioFlag',
    { ...withHall, ...breaksProviso },
    { ...withHall, Clause15Sec2ProvisioFlag: 'N' },
  ],
  ['donations', 'ScheduleAI_RecptMainObj', donated, { Local_OtherDonation: 1150001 }],
  [
    'donations by another name',
    'ScheduleAI_OthersIncDtls_OthNatOfInc',
    named('Donations received'),
    named('Interest on grants'),
  ],
  [
    'grant by another name',
    'ScheduleAI_OthersIncDtls_OthNatOfInc',
    named('CSR grant'),
    named('Grant returned by a partner'),
  ],
  [
    'loan by another name',
    'ScheduleAI_OthersIncDtls_OthNatOfInc',
    { ...named('Received from State Bank'), ...borrowed },
    { ...named('Sale of scrap'), ...borrowed },
  ],
])('a trust hears where its %s parts', (_, told, parted, agreed) => {
  expect(isReported(trust, told, parted, agreed)).toEqual([true, false]);
});

// Single words do not decide: 'Staff loan, income' is asked and 'Interest on loans' is not, 'Tax
// refund' is asked and 'Refund of municipal tax' is not. A change to the matching has to keep both
// sides of such pairs, and the Hindi word for a loan as well.
test.each([
  ['Unsecured loan from a trustee', true],
  ['Staff loan, income', true],
  ['Loan SBI', true],
  ['Working capital loan', true],
  ['SBI से ऋण', true],
  ['Loan scholarships repaid', false],
  ['Loans written back', false],
  ['Loan repaid to us', false],
  ['Interest on loans', false],
  ['Income-tax refund', true],
  ['Tax refund', true],
  ['TDS refund for 2022-23', true],
  ['Refund of municipal tax', false],
  ['Interest on income-tax refund', false],
  ['Transfer from general fund', true],
  ['Transfer from development fund', true],
  ['Grant from the relief fund', true],
  ['Caution money written back', false],
  ['Subscriptions', false],
])('that other income called %s may be none is asked: %s', (name, isAsked) => {
  expect(isReported(trust, 'ScheduleAI_OthersIncDtls_OthNatOfInc', named(name))).toEqual([isAsked]);
});

// The second set is the same return after the user has confirmed the warning, so it must not come
// up again.
test.each([
  ['gains', 'CapGain_Temp_TotalCapGains'],
  ['interest', 'IncFromOS_TempSectionRegistered12A'],
])('a trust with %s from outside its property says so once', (_, told) => {
  expect(isReported(withAllHeads, told, {}, withWarningConfirmed(withAllHeads, told, {}))).toEqual([
    true,
    false,
  ]);
});

test('a trust whose percentage of trade is right hears what that costs', () => {
  const [share, cost] = ['OtherDetailsUs2_15_PercntNatureOfTrade', 'OtherDetailsUs2_15_Temp_PercntAnyTrade'];
  const parted = { ...withHall, [share]: 25 };
  // The two warnings follow one another. While the 25 percent is unconfirmed its cost is not told;
  // once the share is confirmed as right, the cost is.
  expect(isReported(trust, cost, parted, withWarningConfirmed(trust, share, parted))).toEqual([false, true]);
});

test('a trust whose shop breaks even says so once', () => {
  const line2 = 'ScheduleAI_RecptsIncidentalObj';
  const shop = { ...withHall, ...feesBeforeTax(5000000), ScheduleAI_Rent: null };
  const right = withWarningConfirmed(trust, line2, shop);
  expect([line2, 'ScheduleAI_RecptMainObj'].map((told) => isReported(trust, told, shop, right))).toEqual([
    [true, false],
    [true, false],
  ]);
  const share = 'OtherDetailsUs2_15_PercntNatureOfTrade';
  // The share is emptied last, over anything the sample or the confirmed answers hold, so that
  // prepare is free to propose one.
  const proposed = [shop, right].map(
    (answers) =>
      prepare({ ...trust.answers, ...answers, [share]: null }, stateOn(trust.today)).formData[share],
  );
  // Before the confirmation some number is proposed, and its size is left open. Afterwards the
  // share stays empty.
  expect(proposed).toEqual([expect.any(Number), null]);
});

/** A return whose user has completed these pages, and has not signed yet. */
const unsigned = (...confirmPages: string[]): Answers => ({
  verification_Date: null,
  prefillDataConfirmedPages: { confirmPages },
});
// The plain case is 15 of 100 lakh. In the second, 20,00,010 of 1,00,00,010 is 20.00008 percent
// and must become 20.01, so the share is rounded up; rounding to the nearest would give 20 and
// hide that the limit is passed. An unsigned return gets no proposal until both schedules are
// completed.
test.each([
  ['its amounts tell it', 15, {}],
  ['a little more than the limit is more', 20.01, { ScheduleAI_Rent: 2000010, Local_OtherDonation: 8000000 }],
  ['all of it in line 2', 15, { ScheduleAI_Rent: null, ...profit(1500000) }],
  // 15 of 102 lakh are receipts from trade.
  ['beside other rent', 14.71, { ScheduleAI_Rent: 700000, ScheduleAI_RecptMainObj: 1000000 }],
  ['what was typed stays', 12, { OtherDetailsUs2_15_PercntNatureOfTrade: 12 }],
  ['of a business only the profit is known', null, profit(100)],
  ['also where that is just what other lines lack', null, { ScheduleAI_Rent: 500000, ...profit(1000000) }],
  ['not while half of the receipts are still to come', null, unsigned('schedule_vc_itr7')],
  ['once both schedules are filled in', 15, unsigned('schedule_vc_itr7', 'schedule_ai_itr7')],
])('the share of trade is proposed: %s', (_, share, changed: Answers) => {
  // Keeps the yearly receipts from trade in step with the rent where a case raises it above 15
  // lakh. An empty rent counts as 0 and leaves 15 lakh.
  const trade = Math.max(1500000, Number(changed.ScheduleAI_Rent ?? 0));
  const { formData } = prepare(
    {
      ...trust.answers,
      ...withHall,
      OtherDetailsUs2_15_PercntNatureOfTrade: null,
      AggAnnualRecptsofInst: [row('AggAnnualRecptsofInst', { AggregateAnnualReceipts: trade })],
      ...changed,
    },
    stateOn(trust.today),
  );
  expect(formData.OtherDetailsUs2_15_PercntNatureOfTrade).toBe(share);
});

test('of two shares of trade the second is what the first leaves', () => {
  const services = { ActivityRendering2_15: 'Y', OtherDetailsUs2_15_PercntNatureOfTrade: 11.7 };
  const { formData } = prepare({ ...trust.answers, ...withHall, ...services }, stateOn(trust.today));
  // The hall is 15 percent of the receipts, and 15 - 11.7 leaves 3.3. Plain floating-point
  // subtraction gives 3.3000000000000007, which toBe would reject, so the result has to be
  // rounded.
  expect(formData.OtherDetailsUs2_15_PercntAnyTrade).toBe(3.3);
});
