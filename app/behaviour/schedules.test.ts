// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../test-globals';
import { ruleState } from '../../engine/rules/state';
import { startReturn, state } from '../brenn-core/return/return-state';
import { arrangeSchedules } from '../brenn-core/return/schedules';
import { setSchedulesInPageLevel } from './schedules';

/**
 * Each key is the name of a tick box, and its list holds the entities whose data belong to that
 * schedule.
 */
const schedules = { one: ['ScheduleOne', 'Payment'], two: ['ScheduleTwo'], three: ['Donation'] };
/**
 * `Donation` has no data here, and `Other_Amt` belongs to no schedule, so it must survive whatever
 * is unticked.
 */
const answers = { ScheduleOne_Amt: 5, Payment: [{ Payment_Amt: 7 }], ScheduleTwo_Flag: 'N', Other_Amt: 1 };

beforeEach(() => {
  // The key joins the form and the year of the return that is started below; with another key the
  // schedules would not be found.
  ruleState.sources.itr7_2024 = { metadata: {}, schedules };
  ruleState.dataStore = [];
  // The rows are cloned because the tests change the return, and a change to a shared row would
  // leak into the next test.
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', ...structuredClone(answers) });
  document.body.innerHTML = Object.keys(schedules)
    .map((flag) => `<input type="checkbox" formcontrolname="${flag}">`)
    .join('');
});

const ticked = () => Array.from(document.querySelectorAll('input'), ({ checked }) => checked);

test('schedules with data are ticked, and none is unticked', () => {
  const told = vi.fn();
  Object.assign(window, { setScheduleCallback: told });
  // The third schedule has no data. Its tick must stay, because a pass only adds ticks.
  document.querySelectorAll('input')[2].checked = true;
  setSchedulesInPageLevel();
  expect(ticked()).toEqual([true, true, true]);
  // The callback is called once for the whole pass, not once for each tick.
  expect(told).toHaveBeenCalledOnce();
});

test('a schedule that the user unticked stays so, also when the window was closed right after', () => {
  // Only a stored `false` keeps a schedule out; a flag that is not there at all leaves it open.
  // The second is ticked because its N is not declared as the answer to a yes/no question in this
  // edition.
  state.formData.one = false;
  setSchedulesInPageLevel();
  expect(ticked()).toEqual([false, true, false]);
});

test('a mapping that a script has put in the place of the form’s says what unticked schedules lose', () => {
  // In this mapping the second schedule owns `Other` instead of `ScheduleTwo`. As it is not
  // ticked, `Other_Amt` goes and `ScheduleTwo_Flag` stays.
  window.templateInfo.itr7_2024 = { sem: { two: ['Other'] } };
  window.agCallbackUtils.deleteScheduleEntities();
  // The object on the window outlives the test, so the mapping is taken out again.
  delete window.templateInfo.itr7_2024;
  expect(Object.keys(answers).filter((key) => key in state.formData)).toEqual([
    'ScheduleOne_Amt',
    'Payment',
    'ScheduleTwo_Flag',
  ]);
});

// The empty list of payments is in the same schedule as the amount, so this also shows that a
// table without rows ticks nothing.
test.each([0, '0', '', 'select', null, false])('%j is no data', (value) => {
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', ScheduleOne_Amt: value, Payment: [] });
  setSchedulesInPageLevel();
  expect(ticked()).toEqual([false, false, false]);
});

test('a No calls for no schedule, nor does what every new return holds; a script ticks by any text', () => {
  // The first N is a default value and the second an answer to a yes/no question. These are two
  // separate reasons for leaving a value out.
  const metadata = {
    ScheduleOne_Choice: { defaultValue: 'N' },
    ScheduleTwo_Flag: { answers: { kind: 'yesNo' } },
  };
  ruleState.sources.itr7_2024 = { metadata: metadata as never, schedules };
  // This makes the text a mere display of the choice, so its "No" is not counted as data either.
  ruleState.dataStore = [
    { valueFieldKey: ['ScheduleOne_Choice'], displayFieldKey: ['ScheduleOne_Text'] } as never,
  ];
  startReturn({
    itrType: 'itr7',
    ITR_Form_Ass_Year: '2024',
    ScheduleOne_Choice: 'N',
    ScheduleOne_Text: 'No',
    ScheduleTwo_Flag: 'N',
  });
  setSchedulesInPageLevel();
  expect(ticked()).toEqual([false, false, false]);
  // A direct call skips the filter for defaults and answers, so here the same N is enough for a
  // tick.
  window.agCallbackUtils.setSchedulesOnData({ ScheduleOne_Choice: 'N' }, schedules);
  expect(ticked()).toEqual([true, false, false]);
  // A Yes passes the filter. The first schedule remains ticked from the call before, although its
  // own data still call for nothing.
  state.formData.ScheduleTwo_Flag = 'Y';
  setSchedulesInPageLevel();
  expect(ticked()).toEqual([true, true, false]);
});

test('the snapshot of the opening is used once', () => {
  // A table with one row counts as data even if the row is empty. The answers in the return itself
  // are not looked at in this mode, so the first two boxes stay empty.
  state.prefillFormData = { Donation: [{}] };
  setSchedulesInPageLevel(true);
  expect(ticked()).toEqual([false, false, true]);
  expect(state.prefillFormData).toEqual({});
});

test('what is unticked is set aside, with the draft, and comes back unharmed', () => {
  // The third flag is not set, but `Donation` has no data that could be set aside.
  Object.assign(state.formData, { one: false, two: true });
  arrangeSchedules(schedules);
  // The payments leave the return with the first schedule, while the ticked schedule and the
  // amount outside all schedules stay.
  expect(state.formData).not.toHaveProperty('Payment');
  expect(state.formData).toMatchObject({ ScheduleTwo_Flag: 'N', Other_Amt: 1 });

  // After the draft was stored and opened again, the empty schedule is computed anew.
  startReturn({ ...JSON.parse(JSON.stringify(state.formData)), ScheduleOne_Amt: 0 });
  arrangeSchedules(schedules);
  setSchedulesInPageLevel();
  expect(ticked()).toEqual([false, false, false]);

  // The amount in the return is 0 by now, but the 5 that was set aside must replace it. Afterwards
  // nothing may be left in the store of deleted entities.
  state.formData.one = true;
  arrangeSchedules(schedules);
  expect(state.formData).toMatchObject(answers);
  expect(window.deletedScheduleEntsObj).toEqual({});
});

test('a tick that lost its reason finds its data when the reason comes back', () => {
  const amount = { type: 'integer', isArray: false, entityName: 'ScheduleOne', fieldName: 'Amt' };
  // The second tick is itself computed: it is true while the first schedule has an amount above
  // zero, and null otherwise.
  const reason = 'KeltoUtills.setDefaultValue(@{two}, @{ScheduleOne.Amt} > 0 ? true : null)';
  const two = { type: 'boolean', isArray: false, entityName: '', fieldName: 'two' };
  ruleState.sources.itr7_2025 = {
    metadata: { ScheduleOne_Amt: amount, two: { ...two, computationInfo: { formula: reason } } },
    schedules,
  };
  // Unticking the first schedule removes the amount, and with it the reason for the second tick.
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2025', one: false, ...structuredClone(answers) });
  arrangeSchedules(schedules);
  expect(state.formData).not.toHaveProperty('ScheduleOne_Amt');
  state.formData.one = true;
  // One call has to go the whole way: the amount 5 returns, the formula ticks the second schedule
  // again, and its answer N comes back as well.
  arrangeSchedules(schedules);
  expect(state.formData).toMatchObject({ ...answers, two: true });
});

test('amounts that are proposed follow a schedule out of the return and back', () => {
  const amount = (entityName: string, fieldName: string, formula?: string) => ({
    ...{ type: 'integer', isArray: false, entityName, fieldName },
    ...(formula && { computationInfo: { formula } }),
  });
  // The proposal reads a total from the other schedule, so it has to follow when that schedule
  // leaves or returns.
  const double = 'KeltoUtills.setDefaultValue(@{ScheduleTwo.Double}, @{ScheduleOne.Total} * 2)';
  ruleState.sources.itr7_2026 = {
    metadata: {
      ScheduleOne_Amt: amount('ScheduleOne', 'Amt'),
      ScheduleOne_Total: amount('ScheduleOne', 'Total', '@{ScheduleOne.Amt} + 1'),
      ScheduleTwo_Double: amount('ScheduleTwo', 'Double', double),
    },
    schedules,
  };
  // An amount of 5 gives a total of 6 and a proposal of 12.
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2026', ScheduleOne_Amt: 5, one: true, two: true });
  const proposedWhen = (ticks: object) => {
    Object.assign(state.formData, ticks);
    arrangeSchedules(schedules);
    return state.formData.ScheduleTwo_Double;
  };
  // Without the amount the total is 0 + 1, so the proposal falls to 2. It must rise to 12 again
  // and not stay at 2 as if the user had typed it.
  expect(proposedWhen({ one: false })).toBe(2);
  expect(proposedWhen({ one: true })).toBe(12);
  // Now the schedule with the proposal itself goes and comes back.
  proposedWhen({ two: false });
  expect(proposedWhen({ two: true })).toBe(12);
});

test('other pages and other returns leave the data alone', () => {
  // With an empty mapping no entity belongs to a schedule, so nothing is set aside although no
  // flag is set.
  arrangeSchedules({});
  expect(state.formData).toMatchObject(answers);
  arrangeSchedules(schedules);
  // The payments of the first return were set aside just before. A tick in a new return must not
  // bring them into it.
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', one: true });
  arrangeSchedules(schedules);
  expect(state.formData).not.toHaveProperty('Payment');
});

test('entities that go with another of a longer name are listed', () => {
  // Only `A_II` begins with `A` and an underscore. `AB` lacks the underscore, and `B`, which is in
  // two schedules, is the same name and not a longer one.
  window.agCallbackUtils.checkForDupliEntsInSEM({ one: ['A', 'B'], two: ['A_II', 'B'], three: ['AB'] });
  expect(window.duplicateEntsInSem).toEqual({ one: { A: ['A_II'] } });
});
