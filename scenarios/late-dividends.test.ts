import { expect, test, vi } from 'vitest';
import party, { press } from './political-party';
import { prepare, stateOn } from './prepare';
import { body } from './professional-association';
import { paid, type Answers } from './scenario';

const club = { ...body, FilingStatus_SecExemptionClaimed: '42' };
const partyWithPress = { ...party.answers, ...press, BusinessIncOthThanSpec_ProfBfrTaxPL: 2000000 };

/** Dividends of ten lakh, in addition to income on which advance tax was due from June on. */
test.each<[string, Answers, interest: number]>([
  // The tax on interest of 45,00,000 is 12,09,000. The dividends raise the income above 50 lakh: they add 4,64,100,
  // including the surcharge on the whole tax, which was paid with the next instalment.
  [
    'come in February, and each instalment on the rest was punctual',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 4500000,
      DividendIncUs115BBDA_Up16Of12To15Of3: 1000000,
      TaxPayment: [
        paid('2023-06-15', '00001', 181350),
        paid('2023-09-15', '00002', 362700),
        paid('2023-12-15', '00003', 362700),
        paid('2024-03-14', '00004', 766350),
      ],
    },
    0,
  ],
  // The tax on 20,00,000 is 4,29,000, here and for the party: 3 % of 64,300, 1,93,000 and 3,21,700, and 1 % of
  // 4,29,000.
  [
    'come in March, and cost two lakh of interest',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 2000000,
      DividendIncUs115BBDA_Up16Of3To31Of3: 1000000,
      Deductions_UsrIntExp57: 200000,
      TaxPayment: [paid('2024-03-28', '00001', 678600)],
    },
    21660,
  ],
  // Agricultural income of 5,00,000 raises the tax on 20,00,000 to 5,20,000: 3 % of 78,000, 2,34,000 and 3,90,000,
  // and 1 % of 5,20,000.
  [
    'come in March, in a year with a harvest',
    {
      ...club,
      IncOthThanOwnRaceHorse_InterestDeposits: 2000000,
      DividendIncUs115BBDA_Up16Of3To31Of3: 1000000,
      PartB_TI2_NetAgricultureIncomeOrOtherIncomeForRate: 500000,
      TaxPayment: [paid('2024-03-28', '00001', 832000)],
    },
    26260,
  ],
  [
    'come in March to a party that owes tax on its press alone',
    {
      ...partyWithPress,
      DividendIncUs115BBDA_Up16Of3To31Of3: 1000000,
      TaxPayment: [paid('2024-03-28', '00001', 429000)],
    },
    21660,
  ],
])('dividends that %s', (_how, answers, interest) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { formData, errors } = prepare(
    { ...answers, Incomes_other: true, IncOthThanOwnRaceHorse_DividendOthThan22e: 1000000 },
    stateOn('2024-12-05'),
  );
  const { IntrstPay_IntrstPayUs234B, IntrstPay_IntrstPayUs234C } = formData;
  expect([IntrstPay_IntrstPayUs234B, IntrstPay_IntrstPayUs234C, errors]).toEqual([0, interest, []]);
});
