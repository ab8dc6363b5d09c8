/*
 * Checks which warnings of an earlier stored return count as confirmed by its answers. The return
 * is prepared, callRightByAnswers works on its form data, and a second check shows which warnings
 * are now marked as right.
 */
import { expect, test, vi } from 'vitest';
import { callRightByAnswers } from '../engine/check/right-by-answers';
import { rulesOf } from '../engine/rules/state';
import trust from './charitable-trust';
import { check, prepare, stateOn } from './prepare';
import { row, type Answers } from './scenario';

const SHARES = 'ScheduleJ_A1Dtls_Temp_115BBI_val';
const NOTHING_SPENT = 'TIDeductions_Temp_A1_sch_A';

test('in a return that was stored earlier a typed 0 says that a warning is right, and a total of 0 does not', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const state = stateOn(trust.today);
  const answers: Answers = {
    ...trust.answers,
    Educational_Revenue: null,
    Educational_Capital: null,
    ScheduleJOtherInvstmtsDtls: [row('ScheduleJOtherInvstmtsDtls', { NominalaValueOfInvestment: 500000 })],
    Schedule115BBI_DeemedIncSec1023COr131D: 0,
  };
  // Both warnings must appear first, or the result below would prove nothing.
  const { formData, warnings } = prepare(answers, state);
  expect(warnings).toEqual(expect.arrayContaining([SHARES, NOTHING_SPENT]));
  // The result is left in formData, so the check has to come after this call.
  callRightByAnswers(rulesOf(formData, state), formData);
  const right = check(formData, state).warnings.filter(({ said }) => said?.isRight);
  const places = right.map(({ ErrorValidations_ErrField }) => ErrorValidations_ErrField);
  expect([SHARES, NOTHING_SPENT].map((place) => places.includes(place))).toEqual([true, false]);
});
