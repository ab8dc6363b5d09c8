import { expect, test } from 'vitest';
import { prepare, stateOn } from './prepare';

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
