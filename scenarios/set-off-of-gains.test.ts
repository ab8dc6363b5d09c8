import { beforeEach, expect, test, vi } from 'vitest';
import trust from './cash-payments';
import party from './late-party';
import lostExemption from './lost-exemption-dividends';
import { prepare, stateOn } from './prepare';
import { row, sold, type Answers, type Gains } from './scenario';
import { house } from './surveyors-club';
import club from './untaxed-gain';

beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

const figuresOf = (answers: Answers) =>
  prepare({ ...club.answers, ...answers }, stateOn('2024-12-05')).formData;

test.each<[Gains, left: Gains, tax: number]>([
  [{ normal: -100000, at15: 60000, at20: 80000 }, { at15: 40000 }, 6240],
  // A long-term loss can't be set off against short-term gains, so it is used first where both losses could be.
  [{ at20: -200000, at15: 150000, at10: 50000 }, { at15: 150000 }, 23400],
  [{ at10: -100000, at20: 150000, normal: -80000, at15: 50000 }, { at15: 20000 }, 3120],
  // Gains at normal rates are free of tax up to 2,50,000, and taxed at 5 % on the next 1,00,000.
  [{ at15: -300000, normal: 250000, at20: 300000 }, { normal: 250000 }, 0],
  [{ at15: -400000, normal: 350000, at20: 600000 }, { normal: 350000, at20: 200000 }, 46800],
])('sales that brought %j leave %j, with a tax of %d', (gains, left, tax) => {
  const formData = figuresOf(sold(gains));
  expect(formData).toMatchObject({
    InStcgAppRate_IncomeAfterSetOff: left.normal ?? 0,
    InLtcg20Per_IncomeAfterSetOff: left.at20 ?? 0,
    InStcg15Per_IncomeAfterSetOff: left.at15 ?? 0,
    InLtcg10Per_IncomeAfterSetOff: left.at10 ?? 0,
    ComputationOfTaxLiability_GrossTaxLiability: tax,
  });
});

test('gains and losses of one rate are one figure, and virtual assets take up no loss', () => {
  const olderShares = [90000, -30000].flatMap((at10) => sold({ at10 }).Schedule112ADtls);
  expect(
    figuresOf({
      ...sold({ normal: -100000 }),
      Schedule112ADtls: olderShares,
      itr7_schedule_wizard_VDAFlg: true,
      ScheduleVDADtls: [row('ScheduleVDADtls', { HeadOfIncome: 'CG', Consideration: 100000 })],
    }),
  ).toMatchObject({
    InLtcg10Per_CurrYearIncome: 60000,
    InLtcg10Per_StclSetoffAppRate: 60000,
    ScheduleVDA_TotalVDAOfCG: 100000,
  });
});

const interest = (amount: number) => ({
  Incomes_other: true,
  IncOthThanOwnRaceHorse_InterestDeposits: amount,
});
const inCash = { TIAdditions_AmtDsllwblUs111RWS40A3: 3000000 };
const emptyHouse = {
  Incomes_house: true,
  PropertyDetails: [{ ...house, PropertyDetails_IntOnBorwCap: 820000 }],
};

/**
 * A loss of 3,00,000 is set off against a gain of 2,50,000 at normal rates as far as that is taxed above 20 %, and
 * then against a gain at 20 %.
 */
test.each<[string, Answers, atNormalRates: number]>([
  ['interest of 1,00,000', interest(100000), 0],
  ['interest of 4,00,000', interest(400000), 150000],
  // At most 2,00,000 of the loss of 4,00,000 from the house are set off against other heads.
  ['interest of 6,00,000 and a loss from a house', { ...interest(600000), ...emptyHouse }, 150000],
  [
    'interest of 3,00,000 and as much from fields',
    { ...interest(300000), PartB_TI2_NetAgricultureIncomeOrOtherIncomeForRate: 300000 },
    250000,
  ],
  ['only 1,00,000 from the old shares', { SaleofAssetNA_AquisitCost: 900000 }, 200000],
  ['30 % to pay from the first rupee', { OrgFirmInfo_SubStatus: '5vii' }, 250000],
  ['contributions that are taxed', party.answers, 250000],
  ['payments in cash that are taxed', { ...trust.answers, ...inCash }, 250000],
  ['no exemption this year', lostExemption.answers, 250000],
])('the loss meets what is taxed higher of the gain of a body with %s', (_what, answers, atNormalRates) => {
  const { InStcgAppRate_StclSetoff15Per, InLtcg20Per_StclSetoff15Per } = figuresOf(answers);
  expect([InStcgAppRate_StclSetoff15Per, InLtcg20Per_StclSetoff15Per]).toEqual([
    atNormalRates,
    300000 - atNormalRates,
  ]);
});
