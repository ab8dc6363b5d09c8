import type { FormData } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { isNothing } from '../../../engine/not-asked';
import { isProposed, PROPOSALS, proposalsOf } from '../../../engine/proposals';
import { schedulesByEntity, schedulesOf, type ScheduleEntities } from '../../../engine/rules/schedules';
import { ruleState } from '../../../engine/rules/state';
import { state } from './return-state';
import { edition, propose, recompute } from './rules';

/** Which entities belong to each schedule, by the key of its tick box. It comes with the rules of the form. */
export const entitiesOfSchedules = () => ruleState.sources[edition()]?.schedules;

/** What was set aside for each schedule. It stands in the return itself, so that it is stored with the draft. */
export const setAside = () => (state.formData.deletedScheduleEntsObj ??= {}) as Record<string, FormData>;

/** Takes the data of every schedule that is not ticked out of the return, and gives them by schedule. */
function takeUnticked(data: FormData, schedules: ScheduleEntities) {
  const byEntity = schedulesByEntity(schedules);
  const taken: Record<string, FormData> = {};
  for (const key of Object.keys(data)) {
    const flag = schedulesOf(key, byEntity).find((flag) => !data[flag]);
    if (flag === undefined) continue;
    const wasProposed = isProposed(data, key);
    (taken[flag] ??= {})[key] = wasProposed ? null : data[key];
    // It is proposed anew, from what the return holds then.
    if (wasProposed) data[PROPOSALS] = { ...proposalsOf(data), [key]: null };
    delete data[key];
  }
  return taken;
}

/**
 * What was set aside, with what has come since. That is mostly computed anew over an empty schedule, so the answers of the
 * first time stay. But the browser's "back" leads to its pages, too: rows that were added there stand behind the others.
 */
function withLater(first: FormData = {}, later: FormData): FormData {
  const both = { ...later, ...first };
  for (const [key, value] of Object.entries(first)) {
    const since = later[key];
    if (isNothing(since)) continue;
    if (isNothing(value)) both[key] = since;
    else if (Array.isArray(value) && Array.isArray(since)) both[key] = [...value, ...since];
  }
  return both;
}

export const deleteScheduleEnts = guarded(undefined, (data?: FormData, schedules?: ScheduleEntities) => {
  if (data && schedules) takeUnticked(data, schedules);
});

/** The same; unless told otherwise, what was taken out is kept for the day when the schedule is ticked again. */
export const setAsideScheduleEnts = guarded(
  undefined,
  (data?: FormData, schedules?: ScheduleEntities, skipBackup = false) => {
    if (!data || !schedules) return;
    const taken = takeUnticked(data, schedules);
    if (skipBackup) return;
    const kept = setAside();
    for (const flag in taken) kept[flag] = withLater(kept[flag], taken[flag]);
  },
);

export const deleteScheduleEntities = (skipBackup = false) =>
  setAsideScheduleEnts(state.formData, entitiesOfSchedules(), skipBackup);

/** Puts back what was set aside for schedules that are ticked now. From then on the ticks are the user's own. */
export const setDeletedEntsToFormData = guarded(undefined, () => {
  const kept = setAside();
  for (const flag of Object.keys(kept).filter((flag) => state.formData[flag])) {
    Object.assign(state.formData, withLater(kept[flag], state.formData));
    delete kept[flag];
  }
  state.formData.isPrefilSelectSchedule = true;
});

/** After a choice of schedules was saved: the return holds the data of the ticked ones, and its figures follow. */
export function arrangeSchedules(saved: FormData) {
  const schedules = Object.entries(entitiesOfSchedules() ?? {});
  if (!schedules.some(([flag]) => flag in saved)) return;
  const keysAside = () => Object.values(setAside()).flatMap(Object.keys);
  const wereAside = keysAside();
  setDeletedEntsToFormData();
  // A tick that has only lost its reason may find it again, and its data with it.
  const unticked = schedules.filter(([flag]) => state.formData[flag] === false);
  setAsideScheduleEnts(state.formData, Object.fromEntries(unticked));
  const cameBack = wereAside.filter((key) => key in state.formData);
  propose(state.formData, cameBack);
  // Other schedules propose amounts and ticks from what has come or gone.
  recompute(state.formData, [...schedules.map(([flag]) => flag), ...wereAside, ...keysAside()]);
}
