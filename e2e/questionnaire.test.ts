/*
 * Plays through the questions that pick a form, in a real page, and checks which of them appear,
 * vanish or lose their answer as earlier ones change. One program and one page serve the whole
 * run, and going to the wizard's address before each test is what starts it at the first question.
 * The helpers find a question by a part of its text and wait for it to be shown, so the order of
 * answers in a test has to follow the order in which the page asks.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Program } from './program';

let program: Program;
let page: Page;
beforeAll(async () => {
  program = await Program.install();
  page = await program.start();
});
beforeEach(() => page.goto(new URL('/wizard_pages/wizard_main_page', page.url()).href));
afterAll(() => program.remove());

const group = (question: string) => page.getByRole('radiogroup', { name: question });
/**
 * The label must match in full: otherwise "No" would also fit an answer such as "None".
 */
const answer = (question: string, text: string) => group(question).getByLabel(text, { exact: true }).click();
const questions = () => page.getByRole('radiogroup').count();
/**
 * Answers one after another, not at once, since a question may be shown only when the one before
 * it has its answer.
 */
const no = async (...asked: string[]) => {
  for (const question of asked) await answer(question, 'No');
};

test('the questions lead to a form, and another answer takes back what followed from the first', async () => {
  await answer('Where were you resident', 'Resident in India');
  await no('Were you a director', 'Did you hold unlisted', 'Did you have an asset', 'above ₹ 50 lakh');
  await no('Was tax deducted from cash', 'Do you run a business', 'Do you practise', 'goods carriages');
  await no('speculation', 'Did you sell');
  await answer('How many house properties', 'None');
  await no(
    'lottery',
    'agricultural',
    'bring forward',
    'special rate',
    'relief',
    'Portuguese',
    'another person',
  );
  await page.getByRole('heading', { name: 'Your form is ITR-1 (Sahaj)' }).waitFor();
  const all = await questions();

  await answer('Do you run a business', 'Yes');
  await page.getByRole('heading', { name: 'Your form is' }).waitFor({ state: 'detached' });
  await group('What was its turnover').waitFor();
  // The turnover question has been added, yet the total falls, because the questions after the one
  // on business are withdrawn.
  expect(await questions()).toBeLessThan(all);
  await answer('What was its turnover', 'Up to ₹ 1 crore');
  await answer('Do you declare at least', 'Yes');
  await no('Do you practise');
  await group('goods carriages').waitFor();
  await answer('What was its turnover', 'Above ₹ 5 crore');
  await page.getByRole('heading', { name: 'Your form is ITR-3' }).waitFor();

  await page.getByRole('button', { name: 'My answers' }).click();
  await page.getByText('What was its turnover in 2023-24?').waitFor();
  // The eight are residence, director, unlisted shares, asset, 50 lakh, cash, business and
  // turnover. The two answers given after the lower turnover are gone.
  expect(await page.locator('.summary div').count()).toBe(8);
  await page.getByRole('button', { name: 'Answer again' }).click();
  await expect.poll(questions).toBe(1);
});

test('an answer says what is wrong with the rows above it, and leads on once that is mended', async () => {
  const director = 'Were you a director';
  const next = group('Did you hold unlisted');
  await answer('Where were you resident', 'Resident in India');
  await page.getByRole('button', { name: /^Add/ }).click();
  await page.getByLabel(/^Name of the company/).fill('Old Mills');
  await answer(director, 'Yes');
  await page.getByText('Please choose one.').waitFor();
  expect(await next.count()).toBe(0);
  await page.getByLabel(/^Type of company/).selectOption({ index: 1 });
  // The same answer is given a second time: this click, made when the row is complete, has to
  // bring the next question.
  await answer(director, 'Yes');
  await next.waitFor();
  expect(await group(director).getByLabel('Yes').isChecked()).toBe(true);

  // The return contains the same list.
  await page.getByRole('button', { name: /^Add/ }).last().click();
  await page
    .getByLabel(/^Name of the company/)
    .last()
    .fill('New Mills');
  await answer('Type of company', 'Foreign');
  await answer('Did you hold unlisted', 'No');
  await group('Did you have an asset').waitFor();
  expect(
    await page
      .getByLabel(/^Name of the company/)
      .last()
      .inputValue(),
  ).toBe('New Mills');
  expect(program.takeErrors()).toEqual([]);
});

test('a question that comes back is not answered yet, whatever was chosen there before', async () => {
  const [first, next] = ['Were you a director', 'Did you hold unlisted'] as const;
  await answer('Where were you resident', 'Resident in India');
  await no(first, next);
  await answer(next, 'Yes');
  await answer(first, 'Yes');
  const chosen = group(next).locator('input:checked');
  // Polled as a pair, because "nothing checked" would also hold while the question is away.
  await expect.poll(async () => [await group(next).count(), await chosen.count()]).toEqual([1, 0]);
});
