/*
 * Checks helpers for schedules, filing details and dates on small forms made for each case. Some
 * helpers return a value, while others write into the rows they are given, so those tests look at
 * the data after the call. Where a helper writes, rows are built anew or the steps follow one
 * another on purpose. Many expectations fix what comes back for an empty, missing or impossible
 * input, which differs between helpers: 0, null, an empty string or undefined.
 */
import { expect, test, vi } from 'vitest';
import type { FormData, ReturnContext, Row } from '../context';
import { createTaxHelpers } from '../helpers';
import { pageWith, returnOf } from '../test-return';

vi.spyOn(console, 'error').mockImplementation(() => {});
vi.spyOn(console, 'log').mockImplementation(() => {});

/**
 * Builds new helpers for each form; the second argument replaces parts of the context, such as the
 * open page.
 */
const over = (formData: FormData, more: Partial<ReturnContext> & { today?: string } = {}) =>
  createTaxHelpers(returnOf(formData, more));

/**
 * The key is the prefix given to the helper followed by the year of the index. The year 2024-25 is
 * left out on purpose, as a test below needs a missing index.
 */
const INDICES = {
  CG_LandORBuilding_Land_Buildng_FY_2001_02: 100,
  CG_LandORBuilding_Land_Buildng_FY_2005_06: 117,
  CG_LandORBuilding_Land_Buildng_FY_2023_24: 348,
};

test('cost is raised by the index of the year of sale over that of purchase', () => {
  const { calculateLandBuildingAmt: indexed, calculateLandBuildingAmtWithEndyear: fromYear } = over(INDICES);
  const prefix = 'CG_LandORBuilding';
  expect(indexed(117, '10/05/2005', '15/02/2024', prefix)).toBe(348);
  // Bought in 2005-06 and sold in 2023-24: 100 × 348 / 117 = 297.4359.
  expect(indexed(100, '10/05/2005', '15/02/2024', prefix)).toBeCloseTo(297.4359, 4);
  // A purchase before April 2001 takes the index of 2001-02, so 100 × 348 / 100 = 348.
  expect(indexed(100, '31/03/2001', '15/02/2024', prefix)).toBe(348);
  expect(indexed(0, '10/05/2005', '15/02/2024', prefix)).toBe(0);
  // An empty date of purchase gives 0, unlike a date whose year has no index, which gives null.
  expect(indexed(100, '', '15/02/2024', prefix)).toBe(0);
  expect(fromYear(117, '2005-06', '15/02/2024', prefix)).toBe(348);
});

test('without an index for a year there is no indexed cost, where any amount would be wrong', () => {
  const { calculateLandBuildingAmt: indexed } = over(INDICES);
  // 15 April 2024 already belongs to the year 2024-25, for which there is no index.
  expect(indexed(100, '10/05/2005', '15/04/2024', 'CG_LandORBuilding')).toBeNull();
  expect(indexed(100, '15/04/2024', '15/02/2024', 'CG_LandORBuilding')).toBeNull();
});

test('improvements get their indexed cost, and nested rows the values around them', () => {
  // A function, so that the two sales do not share one array of improvements, which the helpers
  // change in place.
  const sale = (): Row => ({
    S_Sold: '15/02/2024',
    S_PIN: '411001',
    S_Imp: [{ I_Cost: 117, I_Date: '10/05/2005' }],
  });
  const data: FormData = { ...INDICES, S: [sale(), { S_Sold: '15/02/2024' }, sale()] };
  // The cost and date come from the improvement, the date of sale from the row around it. The
  // result goes to I_Indexed.
  over(data).calculateLandBuildingCostOfImrovementDtls(
    '#@{S}',
    '#@{S_Imp}',
    ['I_Cost', 'I_Date', 'S_Sold'],
    '#@{I.Indexed}',
  );
  // The object maps a field of the outer row to the name it gets in the nested rows.
  over(data).addFeildValueToChildArrayFromParentArray('S', 'S_Imp', { S_PIN: 'I_PIN' });
  const improvement = { I_Cost: 117, I_Date: '10/05/2005', I_Indexed: 348, I_PIN: '411001' };
  // The sale without improvements stays without them; no empty array is added.
  expect((data.S as Row[]).map((row) => row.S_Imp)).toEqual([[improvement], undefined, [improvement]]);
});

test('a short-term sale of land that is open is not long-term', () => {
  const page = pageWith({ table: 'SaleofLandBuildStcgType', index: 0, inPopUp: false });
  // Without an open page the answer is true, so long-term is the default.
  expect(over({ itrType: 'itr7' }).isLTCG()).toBe(true);
  expect(over({ itrType: 'itr7' }, { page }).isLTCG()).toBe(false);
  // The same open page makes no difference for itr2.
  expect(over({ itrType: 'itr2' }, { page }).isLTCG()).toBe(true);
  const marked = { localFormData: { _RT: { RT_EntityName: 'SaleofLandBuildLtcgType', RTIndex: 1 } } };
  expect(over({ itrType: 'itr7' }, marked).isLTCG()).toBe(false);
});

test('shares of co-owners', () => {
  const owners = [30, 20].map((share) => ({ PropertyDetails_CoOwners_PercentShareProperty: String(share) }));
  const property = (share: number): Row => ({
    PropertyDetails_AsseseeShareProperty: share,
    PropertyDetails_CoOwners: structuredClone(owners),
  });
  // The first property adds up to 110 per cent (60 + 30 + 20); the second has no co-owners.
  const data: FormData = {
    itrType: 'itr7',
    PropertyDetails: [property(60), { PropertyDetails_AsseseeShareProperty: 100 }],
  };
  // These are the rows of the form and not copies, so they show what the helpers write below.
  const [first, second] = data.PropertyDetails as Row[];
  // The result is the text 'true' and not a boolean, and so are the marks set on the co-owners.
  expect(over(data).specificTOHPRetification()).toBe('true');
  expect(
    (first.PropertyDetails_CoOwners as Row[]).map(
      (owner) => owner.PropertyDetails_CoOwners_PercentShareProperty_temp,
    ),
  ).toEqual(['true', 'false']);
  // The assessee gets what the co-owners leave, 100 − 30 − 20 = 50, in place of the 60 given.
  over(data).AssignRemainingPerToParentFeild();
  expect([first, second].map((row) => row.PropertyDetails_AsseseeShareProperty)).toEqual([50, 100]);
  // The spread copies just the outer object, so the same rows are changed; for itr6 the share is
  // written as text with two decimals.
  over({ ...data, itrType: 'itr6' }).AssignRemainingPerToParentFeild();
  expect(first.PropertyDetails_AsseseeShareProperty).toBe('50.00');
});

test('labels of years', () => {
  const { getStatAssmentNextEndYear: endOf, isConsecutiveYear } = over({});
  // A single year counts as the start of the label, and 1999-00 ends in 2000 and not in 1900.
  expect(['2023-24', '2023', '1999-00', 'select', undefined].map(endOf)).toEqual([
    '2024-03-31',
    '2024-03-31',
    '2000-03-31',
    '',
    undefined,
  ]);
  expect(['2023-24', '2009-10', '1999-00', '2023-25', '2023', undefined].map(isConsecutiveYear)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
  ]);
});

test('the section of relief follows the country', () => {
  // Returns the sections after the call, as the helper writes them into the rows.
  const relief = (rows: Row[], isConfirmed: boolean, isUploaded = false) => {
    over({}).setReliefClaimedUsSectionBasedOnCOuntryCodes(rows, isConfirmed, isUploaded);
    return rows.map((row) => row.ScheduleTR_ReliefClaimedUsSection);
  };
  // The first and last rows have the same country but expect different sections. They differ in
  // the type of the code and of the mark for a new record, so converting either type can change
  // the result.
  const rows = () => [
    { ScheduleTR_CountryCode: '61', ScheduleTR_isNewRecord: '1', ScheduleTR_ReliefClaimedUsSection: '' },
    { ScheduleTR_CountryCode: '91', ScheduleTR_ReliefClaimedUsSection: '90' },
    { ScheduleTR_CountryCode: 61, ScheduleTR_isNewRecord: true },
  ];
  // Once confirmed, the row that is not new keeps its section 90, although its country would give
  // 91.
  expect(relief(rows(), true)).toEqual(['90', '90', '91']);
  expect(relief(rows(), false)).toEqual(['90', '91', '91']);
});

test('relief for tax paid abroad is claimed under the section of its treaty', () => {
  const { sectionOfRelief } = over({});
  expect(['44', '56', '886', '999'].map(sectionOfRelief)).toEqual(['90', '90', '90A', '91']);
});

test('what the return says of its filing', () => {
  // A section stored as text comes back as a number, and a missing one as 0.
  expect(over({ itrType: 'itr7', ReturnFileSec_IncomeTaxSec: '21' }).getFilingStatus_val()).toBe(21);
  expect(over({ itrType: 'itr7' }).getFilingStatus_val()).toBe(0);
  // For itr5 the section comes from another field than for itr7.
  expect(over({ itrType: 'itr5', FilingStatus_FiledFlag: 11 }).getFilingStatus_val()).toBe(11);
  expect([over({ itrType: 'itr7' }).getItrStatus(), over({ itrType: 'itr1' }).getItrStatus()]).toEqual([
    null,
    'I',
  ]);
  const regime = (itrType: string, answers: FormData) => over({ itrType, ...answers }).isNewTaxRegime();
  // For itr7 the new regime applies unless the answer is Y.
  expect(regime('itr7', {})).toBe(true);
  expect(regime('itr7', { FilingStatus_NewTaxRegime: 'Y' })).toBe(false);
  expect(regime('itr4', { FilingStatus_NewTaxRegime: 'NA' })).toBe(false);
  expect(regime('itr5', { FilingStatus_NewTaxRegime: 'N', FilingStatus_OptOutNewTaxRegime: 'B' })).toBe(true);
  expect(over({ itrType: 'itr3', FilingStatus_SeventhProvisio139: 'Y' }).getitrSeventhProvision()).toBe('Y');
});

test('dates of formulas', () => {
  const dates = over({});
  // The format describes the input; the result has the year first whatever the format.
  expect(dates.addDaysToDay('28/02/2024', 1, 'dd/mm/yyyy')).toBe('2024-02-29');
  expect(dates.addDaysToDay('2024-02-28', '2', 'yyyy-mm-dd')).toBe('2024-03-01');
  expect(dates.addDaysToDay('', 2, 'yyyy-mm-dd')).toBe(0);
  // 29 February 2022 does not exist, so the date runs over to 1 March instead of stopping at the
  // end of February.
  expect(['2021-05-10', '2020-02-29', ''].map((day) => dates.monthsAfter(day, 24))).toEqual([
    '2023-05-10',
    '2022-03-01',
    null,
  ]);
  expect(dates.monthsAfter('2024-01-15', -3)).toBe('2023-10-15');
  // The last six digits are day, month and year: 290224 is 29 February 2024. 300224 is no date,
  // and the third number is too short to have one.
  const numbers = ['123456789290224', '123456789300224', '123456789', null];
  expect(numbers.map((number) => dates.dayOfReceipt(number))).toEqual(['2024-02-29', null, null, null]);
  expect(['2023-12-31', '2024-01-31', ''].map((day) => dates.nextMonth(day))).toEqual([
    '2024-01-01',
    '2024-02-01',
    null,
  ]);
  // The helper must work on a copy, since the caller's date still has to be the 28th afterwards.
  const given = new Date(2024, 1, 28);
  expect([dates.addDaysToDay(given, 2), given.getDate()]).toEqual(['2024-03-01', 28]);
  // The two days are 29 days apart. The first helper counts both ends and finds 30; the second
  // does not, whatever its name suggests.
  const april = ['01/04/2024', '30/04/2024', 'dd/mm/yyyy', 'dd/mm/yyyy', '30', '=='] as const;
  expect(dates.getDifferenceBtwDates(...april)).toBe(true);
  expect(dates.getDifferenceBtwDatesIncludeStart(...april)).toBe(false);
  // When the first date is after the second, the result is 0 and not a boolean.
  expect(dates.getDifferenceBtwDates('02/04/2024', '01/04/2024', 'dd/mm/yyyy', 'dd/mm/yyyy', 0, '>')).toBe(0);
  expect(dates.getISODate('31-03-2024', 'dd-mm-yyyy')).toBe('2024/03/31');
  // From 2014 back to 2004 is −10 years, and as the 15th comes before the 16th, one more is taken
  // off.
  expect(dates.getAgeByDate('16/07/2014', 'dd/mm/yyyy', '2004-07-15', 'yyyy-mm-dd')).toBe(-11);
  expect(dates.dateFormaterForTaxPaidByMills(new Date(2024, 2, 5).getTime())).toBe('05/03/2024');

  const sale = 'ShortTermCapGainFor23_SaleofLandBuildDtls';
  const held: FormData = {
    T: [{ [`${sale}_DateofPurchase`]: '2024-01-01', [`${sale}_DateofSale`]: '2024-01-31' }, {}],
  };
  // The days are written into each row and nothing is returned; a row without dates gets NaN,
  // which toEqual accepts as equal to NaN.
  expect(over(held).getDaysInBWTwoDatesForShortTerm('T')).toBeNull();
  expect((held.T as Row[]).map((row) => row[`${sale}_Temp_608`])).toEqual([30, NaN]);
});
