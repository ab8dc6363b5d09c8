import type { Page } from 'playwright-core';
import trust from '../scenarios/charitable-trust';
import { prepare, stateOn } from '../scenarios/prepare';
import type { Answers } from '../scenarios/scenario';
import { beginReturn } from './answers';

/** To the first page of a return that is complete, under the PAN of a new one. */
export async function beginCompleteReturn(page: Page, answers: Answers = trust.answers, day = '2024-07-20') {
  await beginReturn(page);
  const { formData } = prepare(answers, stateOn(day));
  await page.evaluate(
    (answers) => {
      for (const key of ['OrgFirmInfo_PAN', 'PersonalInfo_PAN', 'itrType']) delete answers[key];
      Object.assign(window.formData, answers);
    },
    formData as Record<string, unknown>,
  );
}
