/*
 * Checks how a loss of 3,00,000 on listed shares is divided: it meets the taxed part of the gain
 * on the machine, and the rest goes against the gain on the older shares.
 */
import { expect, test, vi } from 'vitest';
import trust from './cash-payments';
import party from './late-party';
import lostExemption from './lost-exemption-dividends';
import { prepare, stateOn } from './prepare';
import type { Answers } from './scenario';
import club from './untaxed-gain';

const interest = { Incomes_other: true, IncOthThanOwnRaceHorse_InterestDeposits: 100000 };
const inCash = { TIAdditions_AmtDsllwblUs111RWS40A3: 3000000 };

// Interest of 1,00,000 lifts as much of the machine's gain of 2,50,000 above the tax-free slab. At
// a cost of 9,00,000 the old shares gain only 1,00,000, so 2,00,000 remain for the machine.
test.each<[string, Answers, atNormalRates: number]>([
  ['interest of 1,00,000', interest, 100000],
  ['only 1,00,000 from the old shares', { SaleofAssetNA_AquisitCost: 900000 }, 200000],
  ['30 % to pay from the first rupee', { OrgFirmInfo_SubStatus: '5vii' }, 250000],
  ['contributions that are taxed', party.answers, 250000],
  ['payments in cash that are taxed', { ...trust.answers, ...inCash }, 250000],
  ['no exemption this year', lostExemption.answers, 250000],
])('the loss meets what is taxed of the gain of a body with %s', (_what, answers, atNormalRates) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { formData } = prepare({ ...club.answers, ...answers }, stateOn('2024-12-05'));
  const { InStcgAppRate_StclSetoff15Per, InLtcg20Per_StclSetoff15Per } = formData;
  expect([InStcgAppRate_StclSetoff15Per, InLtcg20Per_StclSetoff15Per]).toEqual([
    atNormalRates,
    300000 - atNormalRates,
  ]);
});
