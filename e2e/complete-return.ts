import type { Page } from 'playwright-core';
import trust from '../scenarios/charitable-trust';
import { prepare, stateOn } from '../scenarios/prepare';
import { row, type Answers } from '../scenarios/scenario';
import { beginReturn } from './answers';

/** A balance sheet, which a return with income needs to be complete. */
export const balance: Answers = {
  OtherReserveAmount: [row('OtherReserveAmount', { Nature: 'Reserve', Amount: 500000 })],
  CurrentAssets_TotCurrAssets: 500000,
  ApplicationOfFunds_InvestmentUS11_5: 500000,
};

/** Begins a new return, and fills it with the answers of a complete one, except for the PAN. Ends on the first page. */
export async function beginCompleteReturn(page: Page, answers: Answers = trust.answers, day = '2024-07-20') {
  await beginReturn(page);
  const { formData } = prepare({ ...balance, ...answers }, stateOn(day));
  await page.evaluate(
    (answers) => {
      for (const key of ['OrgFirmInfo_PAN', 'PersonalInfo_PAN', 'itrType']) delete answers[key];
      Object.assign(window.formData, answers);
    },
    formData as Record<string, unknown>,
  );
}
