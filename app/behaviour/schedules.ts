import type { FormData } from '../../engine/context';
import { guarded } from '../../engine/members';
import { recordOf } from '../../engine/rule-data';
import { schedulesByEntity, schedulesOf, type ScheduleEntities } from '../../engine/rules/schedules';
import { ruleState } from '../../engine/rules/state';
import { withoutCountingEdits } from '../brenn-core/gateway/drafts';
import { write } from '../brenn-core/return/place';
import { currentReturn, lookUp, state } from '../brenn-core/return/return-state';
import { edition, entitiesOfSchedules, holds } from '../brenn-core/return/rules';
import { callACallbackFunction } from '../brenn-core/pages/page-hooks';
import { all, controlNamed } from './elements';
import { setAnInputValue } from './form-controls';
import { KeltoUtills } from './live';
import { triggerJSEvent } from './run-time';

/**
 * Returns the data that make a schedule necessary: all except for the defaults of a new return, texts that only display
 * another value, and the answer No.
 */
function callingForSchedules(data: FormData = {}): FormData {
  const fields = ruleState.sources[edition()]?.metadata ?? {};
  const shown = new Set(ruleState.dataStore.flatMap(({ displayFieldKey }) => displayFieldKey));
  const calls = ([key, value]: [string, unknown]) => {
    const { defaultValue, answers } = recordOf(fields, key) ?? {};
    return value !== defaultValue && !(answers?.kind === 'yesNo' && value === 'N') && !shown.has(key);
  };
  return Object.fromEntries(Object.entries(data).filter(calls));
}

/** Ticks every schedule that has data; the answer No counts as data, too. No schedule is unticked. */
export const setSchedulesOnData = guarded(undefined, (data?: FormData, schedules?: ScheduleEntities) => {
  if (data && schedules) {
    const byEntity = schedulesByEntity(schedules);
    const filled = Object.keys(data).filter((key) => KeltoUtills.hasFieldValue(key, data));
    const flags = new Set(
      filled.flatMap((key) =>
        Array.isArray(data[key]) ? (byEntity.get(key) ?? []) : schedulesOf(key, byEntity),
      ),
    );
    withoutCountingEdits(() =>
      Object.keys(schedules)
        .filter((flag) => flags.has(flag))
        .forEach(tick),
    );
  }
  callACallbackFunction('setScheduleCallback');
});

/** Whether the user has entered anything in the schedule that belongs to a tick. */
export const hasEntriesIn = (flag: string): boolean =>
  holds(`KeltoUtills.hasEntriesIn(${JSON.stringify(flag)})`, currentReturn(), {}, []);

const NOTHING = 'nothing';
const outOf = (question: string) => question.replace('_check', '_out');

/** The schedules that were unticked by a No to the question of their group. A later Yes ticks them again. */
export const schedulesTakenOut = (question: string) =>
  String(lookUp[outOf(question)] ?? NOTHING)
    .split(' ')
    .filter((flag) => flag !== NOTHING);
/**
 * Stores which schedules were unticked by a No to the question of their group. After a Yes it is called without
 * `flags`, which clears the list.
 */
export const noteTakenOut = (question: string, flags?: string[]) =>
  write({ [outOf(question)]: flags ? flags.join(' ') || NOTHING : null });

function tick(flag: string) {
  const [box] = all(controlNamed(flag));
  if (!box) return;
  setAnInputValue(box, true);
  triggerJSEvent(box, 'change');
}

/** The entities that `checkForDupliEntsInSEM` has found, for scripts. */
export const namedAlike: { duplicateEntsInSem?: Record<string, Record<string, string[]>> } = {};

/**
 * Ticks each schedule that the open return needs or, with `fromSnapshot`, needed when it was opened. Does nothing once
 * the user has made his own choice.
 */
export const setSchedulesInPageLevel = guarded(undefined, (fromSnapshot?: boolean, callback?: string) => {
  const { formData } = state;
  if (formData.isPrefilSelectSchedule) return;
  const schedules = entitiesOfSchedules();
  // A schedule that the user has unticked stays so, even if he closed the window before he left the page.
  const open = Object.entries(schedules ?? {}).filter(([flag]) => formData[flag] !== false);
  const data = fromSnapshot ? state.prefillFormData : formData;
  setSchedulesOnData(callingForSchedules(data), Object.fromEntries(open));
  if (fromSnapshot) state.prefillFormData = {};
  if (schedules && !namedAlike.duplicateEntsInSem) checkForDupliEntsInSEM(schedules);
  callACallbackFunction(callback);
});

/**
 * Finds the entities that would be mistaken for part of another schedule, because their names begin with the name of
 * one of its entities.
 */
export const checkForDupliEntsInSEM = guarded(undefined, (schedules: ScheduleEntities) => {
  const found = Object.entries(schedules).map(([flag, entities]) => {
    const others = Object.entries(schedules).flatMap(([other, names]) => (other === flag ? [] : names));
    const longer = entities.map((entity) => [entity, others.filter((name) => name.startsWith(`${entity}_`))]);
    return [flag, Object.fromEntries(longer.filter(([, names]) => names.length > 0))];
  });
  namedAlike.duplicateEntsInSem = Object.fromEntries(
    found.filter(([, entities]) => Object.keys(entities).length > 0),
  );
});
