import { expect, test, vi } from 'vitest';
import { prepare, stateOn } from './prepare';
import { body } from './professional-association';
import { paid, row, type Answers } from './scenario';
import { deductedByBuyer, field, LONG } from './sold-fields';

/** Interest on deposits, with tax of 1,17,000. */
const deposits = { Incomes_other: true, IncOthThanOwnRaceHorse_InterestDeposits: 1000000 };
/** Land sold on each of these days. With the cost indexed by 348 / 301 each gain is 5,00,000, with tax of 1,04,000. */
const soldOn = (...days: string[]) => ({
  Incomes_gains: true,
  [LONG]: days.map((day) => field(day, 848000, 301000)),
});
/** A gain of 40,00,000, with tax of 8,32,000, 90,000 of which the buyer has deducted. */
const soldWithTaxDeducted = {
  Incomes_gains: true,
  [LONG]: [field('2024-01-20', 9000000, 4324713)],
  ...deductedByBuyer(90000, 9000000),
};

/** A gain of 40,00,000 on land that the buyer took over a year earlier and pays for now. */
const paidForNow = {
  ...soldWithTaxDeducted,
  [LONG]: [field('2023-01-20', 9000000, 4546828)],
  LongTermUnder20Per_Up16Of12To15Of3: 4000000,
};

/** A gain of 10,00,000 on tokens, with tax of 3,12,000. */
const soldTokens = {
  itr7_schedule_wizard_VDAFlg: true,
  ScheduleVDADtls: [
    row('ScheduleVDADtls', {
      HeadOfIncome: 'CG',
      DateOfAcq: '2022-06-01',
      DateOfTransfer: '2024-01-20',
      CostOfAcquisition: 100000,
      Consideration: 1100000,
    }),
  ],
  ...deductedByBuyer(11000, 1100000),
};

test.each<[string, Answers, payments: Record<string, number>, interest: number]>([
  [
    'January is paid with the instalments, as far as the buyer did not deduct it',
    { ...deposits, ...soldWithTaxDeducted },
    { '2023-06-15': 17550, '2023-09-15': 35100, '2023-12-15': 35100, '2024-03-15': 771250 },
    0,
  ],
  // 3 % of 17,500, 52,600 and 87,700
  [
    'January spares no interest on other income, nor does what the buyer deducted',
    { ...deposits, ...soldWithTaxDeducted },
    { '2024-03-15': 859000 },
    4734,
  ],
  [
    'January is that of the payment for land taken over before',
    { ...deposits, ...paidForNow },
    { '2024-03-15': 859000 },
    4734,
  ],
  [
    'January spares none either where it came from tokens, and their buyer deducted',
    { ...deposits, ...soldTokens },
    { '2024-03-15': 418000 },
    4734,
  ],
  // 3 % of 33,100, 99,400 and 1,15,700, and 1 % of 1,17,000
  [
    'January is not paid by what was due in December on other income',
    { ...deposits, ...soldOn('2024-01-20') },
    { '2023-12-15': 50000, '2024-03-14': 54000 },
    8616,
  ],
  [
    'January is paid, too, by what had exceeded the tax of December',
    { ...deposits, ...soldOn('2024-01-20') },
    { '2023-06-15': 17550, '2023-09-15': 35100, '2023-12-15': 114350, '2024-03-14': 54000 },
    0,
  ],
  // 3 % of 15,600, 46,800 and 78,000, and 1 % of 1,04,000; the same below, where one gain of two was paid
  ['January is late after 15 March', soldOn('2024-01-20'), { '2024-03-30': 104000 }, 5252],
  ['the last days of March is in time then', soldOn('2024-03-20'), { '2024-03-30': 104000 }, 0],
  [
    'January is not paid by what a gain of October took',
    { ...deposits, ...soldOn('2023-10-20', '2024-01-20') },
    { '2023-06-15': 17550, '2023-09-15': 35100, '2023-12-15': 113100, '2024-03-15': 55250 },
    5252,
  ],
  [
    'October is not paid by what a gain of January took',
    { ...deposits, ...soldOn('2023-10-20', '2024-01-20') },
    { '2023-06-15': 17550, '2023-09-15': 35100, '2023-12-15': 35100, '2024-03-15': 133250 },
    5252,
  ],
])('the tax on a gain of %s', (_how, answers, payments, interest) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const TaxPayment = Object.entries(payments).map(([day, amount], i) => paid(day, `0000${i + 1}`, amount));
  const { formData, errors } = prepare(
    { ...body, FilingStatus_SecExemptionClaimed: '42', ...answers, TaxPayment },
    stateOn('2024-07-10'),
  );
  expect([formData.IntrstPay_IntrstPayUs234C, errors]).toEqual([interest, []]);
});
