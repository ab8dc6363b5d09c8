import { expect, test } from 'vitest';
import { prepare, stateOn } from './prepare';
import { row } from './scenario';

const state = stateOn('2024-07-01');
const tick = (name: string) => `itr7_schedule_wizard_${name}Flg`;

test.each<[string, Record<string, unknown>, Record<string, unknown>]>([
  ['what every return needs is ticked', {}, { vc: true, tds: true, fa: undefined }],
  ['a question ticks a schedule', { schFA_flg: 'Y' }, { fa: true }],
  ['or leaves it out', { schVC_flg: 'N', schTDS_flg: 'N' }, { vc: undefined, tds: undefined }],
  ['unless the user has decided himself', { schFA_flg: 'Y', [tick('fa')]: false }, { fa: false }],
  [
    'nobody leaves out what works out the income of the heads',
    { Incomes_house: true, [tick('cyla')]: false, [tick('si')]: false },
    { cyla: true, si: true },
  ],
  [
    'a party gets no schedule of a trust',
    { FilingStatus_SecExemptionClaimed: '13A', schBBI_flg: 'Y', schA_flg: 'Y' },
    { bbi: undefined, A: undefined },
  ],
])('%s', (_what, answers, ticks) => {
  const { formData } = prepare(answers, state);
  for (const [name, ticked] of Object.entries(ticks)) expect(formData[tick(name)] ?? undefined).toBe(ticked);
});

test('a party with rent and interest gets the schedules of both heads', () => {
  const { formData } = prepare({ FilingStatus_SecExemptionClaimed: '13A', schAI_flg: 'Y' }, state);
  expect([formData.Incomes_house, formData.Incomes_other]).toEqual([true, true]);
});

test('the gain on a token counts with the capital gains, and by the day on which it was sold', () => {
  const { formData } = prepare(
    {
      FilingStatus_SecExemptionClaimed: '23A',
      itr7_schedule_wizard_VDAFlg: true,
      ScheduleVDADtls: [
        row('ScheduleVDADtls', {
          HeadOfIncome: 'CG',
          DateOfTransfer: '2023-12-05',
          CostOfAcquisition: 200000,
          Consideration: 350000,
        }),
      ],
    },
    state,
  );
  expect(formData.Incomes_gains).toBe(true);
  expect(formData.VDATrnsfGainsUnder30Per_Up16Of9To15Of12).toBe(150000);
});

test('houses that were entered stay in the return when what brought their schedule has gone', () => {
  const PropertyDetails = [row('PropertyDetails', { NameOfProperty: 'Hall' })];
  const { formData } = prepare({ FilingStatus_SecExemptionClaimed: '13A', PropertyDetails }, state);
  expect(formData.Incomes_house).toBe(true);
});
