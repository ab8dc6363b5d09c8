import type { Page } from 'playwright-core';
import trust from '../scenarios/charitable-trust';
import { prepare, stateOn } from '../scenarios/prepare';
import { beginReturn } from './answers';

/** To the first page of a return that is complete, under the PAN of a new one. */
export async function beginCompleteReturn(page: Page) {
  await beginReturn(page);
  const { formData } = prepare(trust.answers, stateOn('2024-07-20'));
  await page.evaluate(
    (answers) => {
      for (const key of ['OrgFirmInfo_PAN', 'PersonalInfo_PAN', 'itrType']) delete answers[key];
      Object.assign(window.formData, answers);
    },
    formData as Record<string, unknown>,
  );
}
