/*
 * Runs one sample return through prepare with three splits of the same yearly gain, and expects
 * interest of 17,037 under section 234C each time. A split that exceeds the gain or falls short of
 * it adds an error, but does not move the interest.
 */
import { expect, test, vi } from 'vitest';
import club from './all-heads';
import { prepare, stateOn } from './prepare';
import { paid } from './scenario';

// All gains arose by June, but the advance tax was paid in March.
test.each([
  ['by its date', {}, []],
  [
    'as one of 50,00,000 once did',
    { VDATrnsfGainsUnder30Per_Upto15Of6: null, VDATrnsfGainsUnder30Per_Up16Of12To15Of3: 5000000 },
    ['VDATrnsfGainsUnder30Per_Temp_TooMuch'],
  ],
  [
    'with half of it in no period',
    { VDATrnsfGainsUnder30Per_Upto15Of6: 50000 },
    ['VDATrnsfGainsUnder30Per_Temp_TooLittle'],
  ],
])(
  'a virtual asset whose gain of 1,00,000 is split %s puts off no advance tax',
  (_how, periods, mistakes) => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    // The periods come after the sample's answers, so they replace them.
    const answers = { ...club.answers, ...periods, TaxPayment: [paid('2024-03-14', '00045', 470000)] };
    const { formData, errors } = prepare(answers, stateOn(club.today));
    expect([formData.IntrstPay_IntrstPayUs234C, errors]).toEqual([17037, mistakes]);
  },
);
