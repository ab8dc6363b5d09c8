import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import trust from '../scenarios/charitable-trust';
import { prepare, stateOn } from '../scenarios/prepare';
import { hand, importDraft } from './answers';
import { Program } from './program';

let program: Program;
let page: Page;
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  program = await Program.install();
  page = await program.start();
  await importDraft(page, prepare(trust.answers, stateOn(trust.today)).json);
});
afterAll(() => program.remove());

test('an amount that is emptied is nil, and once that is emptied the program proposes again', async () => {
  const { open, press } = hand(page);
  await open('Income accumulated in earlier years');
  await page.locator('.page-body').getByRole('button', { name: 'Add' }).first().click();
  const field = (name: string) => page.locator(`[id="ScheduleI_${name}"]`);
  await field('AccumlatedYear').selectOption({ label: '2017-18' });
  await field('AmountAccumlated').fill('400000');
  await field('AccumulationPurpose').fill('A school');
  await field('AmountAppliedDuringYear').fill('250000');

  const left = field('AmountNotUtilized');
  const [all, backspaces] = ['Control+a', Array<string>(6).fill('Backspace')];
  for (const [keys, shown, then] of [
    [[all, 'Delete'], '', '0'],
    [[all, 'Delete'], '', '1,50,000'],
    [['End', ...backspaces], '', '0'],
    [['End', 'Backspace', '3'], '3', '3'],
    [[all, 'Delete', '7', 'Backspace'], '', '0'],
    [[all, 'Delete', 'q', 'Backspace'], '', '1,50,000'],
    [['Home', ...backspaces.map(() => 'Delete')], '', '0'],
    [[all, 'Delete', 'Control+s', '3', '0'], '30', '30'],
    [[all, '0', 'Backspace'], '', '1,50,000'],
    [[all, 'Delete'], '', '0'],
  ] as const) {
    await left.focus();
    for (const key of keys) await page.keyboard.press(key);
    expect(await left.inputValue()).toBe(shown);
    await page.keyboard.press('Tab');
    await expect.poll(() => left.inputValue()).toBe(then);
  }
  // It is an answer: what is corrected before it leaves it alone.
  await field('AmountAppliedDuringYear').fill('240000');
  await press('Add this row');
  const row = () => page.evaluate('localFormData.ScheduleI');
  expect(await row()).toMatchObject([{ ScheduleI_BalanceAmount: 160_000, ScheduleI_AmountNotUtilized: 0 }]);
});

test('the persons of Part A are taken over again once they are corrected, and cost nothing that was typed beside them', async () => {
  const { open, press, type } = hand(page);
  const take = page.getByRole('button', { name: 'Take over the persons of Part A' });
  const trustees = page.getByRole('region', { name: /^Trustees and managers/ });
  const listed = async () =>
    (await trustees.locator('tbody tr').allInnerTexts()).map((row) => row.split('\t').slice(1, 3));
  const rename = async (Name: string) => {
    await open('Founders, trustees and contributors');
    await page.locator('.page-body').getByRole('button', { name: /^Edit/ }).first().click();
    await type({ Name });
    await press('Keep the changes');
    await open('Persons connected with the organisation');
  };
  await open('Persons connected with the organisation');
  await trustees.getByRole('button', { name: /^Add/ }).click();
  await type({ Name: 'Meera Joshi', Address: 'Shivajinagar' });
  await press('Add this row');
  await take.click();
  expect(await listed()).toEqual([['Meera Joshi', 'Shivajinagar']]);
  await trustees.getByRole('button', { name: /^Edit/ }).click();
  await type({ Address: '12 Station Road, Shivajinagar, Pune' });
  await press('Keep the changes');
  await trustees.getByRole('button', { name: /^Add/ }).click();
  await type({ Name: 'Ravi Rao', Address: 'Pune' });
  await press('Add this row');
  expect(await take.count()).toBe(0);

  await rename('Meera Joshi-Rao');
  await take.click();
  const address = '12 Station Road, Shivajinagar, Pune';
  const others = ['Ravi Rao', 'Pune'];
  expect(await listed()).toEqual([['Meera Joshi-Rao', address], others]);
  await press('Undo');
  expect(await listed()).toEqual([['Meera Joshi', address], others]);
  await take.waitFor();
});
