import type { FormData } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { isNothing } from '../../../engine/not-asked';
import { isProposed, PROPOSALS, proposalsOf } from '../../../engine/proposals';
import { recordOf } from '../../../engine/rule-data';
import { isFigure } from '../../../engine/rules/dependencies';
import {
  schedulesByEntity,
  schedulesOf,
  SET_ASIDE,
  type ScheduleEntities,
} from '../../../engine/rules/schedules';
import { ruleState } from '../../../engine/rules/state';
import { currentReturn, lookUp, state } from './return-state';
import { arrangeAnswers, edition, entitiesOfSchedules, hasBroken, propose, recompute } from './rules';

/** The ticks under which any of the keys stands. */
export function ticksOf(keys: string[]): string[] {
  const byEntity = schedulesByEntity(entitiesOfSchedules() ?? {});
  return [...new Set(keys.flatMap((key) => schedulesOf(key, byEntity)))];
}

/** Whether anything under a tick is wrong or still to be filled in, on whatever page. */
export function isBroken(flag: string) {
  const byEntity = schedulesByEntity(entitiesOfSchedules() ?? {});
  return hasBroken((key) => schedulesOf(key, byEntity).includes(flag));
}

/** What was set aside for each schedule. It stands in the return itself, so that it is stored with the draft. */
export const asideIn = (data: FormData) => (data[SET_ASIDE] ?? {}) as Record<string, FormData>;
/** What was set aside for each schedule of the open return, for scripts that write into it. */
export const setAside = () => (state.formData[SET_ASIDE] = asideIn(state.formData));

/** Whether the open return holds a figure there that a formula gives. */
export function isComputed(key: string) {
  const record = recordOf(ruleState.sources[edition()]?.metadata ?? {}, key);
  return !!record && isFigure(record);
}

/** Takes the data of every schedule that is not ticked out of the return, and gives them by schedule. Some may stay. */
function takeUnticked(data: FormData, schedules: ScheduleEntities, stays = (_key: string) => false) {
  const byEntity = schedulesByEntity(schedules);
  const taken: Record<string, FormData> = {};
  for (const key of Object.keys(data)) {
    const flag = schedulesOf(key, byEntity).find((flag) => !data[flag]);
    if (flag === undefined || stays(key)) continue;
    const wasProposed = isProposed(data, key);
    (taken[flag] ??= {})[key] = wasProposed ? null : data[key];
    // It is proposed anew, from what the return holds then.
    if (wasProposed) data[PROPOSALS] = { ...proposalsOf(data), [key]: null };
    delete data[key];
  }
  return taken;
}

/** What was set aside, and beside it what has come since: that was only computed, over an empty schedule. */
function mergeSetAside(first: FormData = {}, later: FormData): FormData {
  const held = Object.entries(first).filter(([key, value]) => !isNothing(value) || isNothing(later[key]));
  return { ...later, ...Object.fromEntries(held) };
}

export const deleteScheduleEnts = guarded(undefined, (data?: FormData, schedules?: ScheduleEntities) => {
  if (data && schedules) takeUnticked(data, schedules);
});

function storeSetAside(taken: Record<string, FormData>, data = state.formData) {
  const kept = asideIn(data);
  const more = Object.entries(taken).map(([flag, entries]) => [flag, mergeSetAside(kept[flag], entries)]);
  if (more.length > 0) data[SET_ASIDE] = { ...kept, ...Object.fromEntries(more) };
}

/** Takes out the data of unticked schedules; unless told otherwise, they are kept for when one is ticked again. */
export const setAsideScheduleEnts = guarded(
  undefined,
  (data?: FormData, schedules?: ScheduleEntities, skipBackup = false) => {
    if (!data || !schedules) return;
    const taken = takeUnticked(data, schedules);
    if (!skipBackup) storeSetAside(taken);
  },
);

export const deleteScheduleEntities = (skipBackup = false) =>
  setAsideScheduleEnts(state.formData, entitiesOfSchedules(), skipBackup);

/** What changes in a return so that it holds again what was set aside for schedules: all of it for those that are ticked now. */
function restoredData(data: FormData, isBack = (flag: string, _key: string) => !!data[flag]): FormData {
  const back: FormData = {};
  const rest: Record<string, FormData> = {};
  for (const [flag, aside] of Object.entries(asideIn(data))) {
    let both: FormData | undefined;
    for (const key of Object.keys(aside))
      if (isBack(flag, key)) back[key] = (both ??= mergeSetAside(aside, data))[key];
      else (rest[flag] ??= {})[key] = aside[key];
  }
  return Object.keys(back).length > 0 ? { ...back, [SET_ASIDE]: rest } : {};
}

/**
 * The browser's "back" also leads to pages of schedules that the return is without. They show the answers that were set aside,
 * as part of their working copy: saved with it, these are set aside anew.
 */
export const setAsideUnder = (flags: string[]) =>
  restoredData(state.formData, (flag, key) => flags.includes(flag) && !isComputed(key));

/** What changes in the return when the schedule of a table is ticked, wherever the user is. */
export function tickedFor(table: string): FormData {
  const missing = ticksOf([table]).filter((flag) => !lookUp[flag]);
  const ticks = Object.fromEntries(missing.map((flag) => [flag, true]));
  return { ...ticks, ...restoredData({ ...currentReturn(), ...ticks }) };
}

/** What changes in the return when its user deletes all that he has entered under a tick. */
export function withoutEntries(flag: string): FormData {
  const view = currentReturn();
  const isEntered = (key: string) => ticksOf([key]).includes(flag) && !isComputed(key);
  const entered = Object.keys(view).filter(isEntered);
  return {
    ...Object.fromEntries(entered.map((key) => [key, Array.isArray(view[key]) ? [] : null])),
    [SET_ASIDE]: { ...asideIn(view), [flag]: {} },
  };
}

/** Puts back what was set aside for schedules that are ticked now. From then on the ticks are the user's own. */
export const setDeletedEntsToFormData = guarded(undefined, () => {
  Object.assign(state.formData, restoredData(state.formData));
  state.formData.isPrefilSelectSchedule = true;
});

/**
 * Leaves in the return the answers in the ticked schedules alone, and puts back what was set aside for them. The figures
 * follow what has come or gone.
 */
export function arrangeSchedules(saved: FormData = {}, formData = state.formData) {
  const schedules = Object.entries(entitiesOfSchedules() ?? {});
  const flags = schedules.map(([flag]) => flag);
  // From now on the ticks are the user's own.
  const isChosen = flags.some((flag) => flag in saved);
  if (isChosen) formData.isPrefilSelectSchedule = true;
  const back = restoredData(formData);
  Object.assign(formData, back);
  const before = Object.keys(formData);
  // A tick that has only lost its reason may find it again, and its data with it.
  const unticked = schedules.filter(([flag]) => formData[flag] === false);
  storeSetAside(takeUnticked(formData, Object.fromEntries(unticked), isComputed), formData);
  const gone = before.filter((key) => !(key in formData));
  const came = Object.keys(back);
  if (!isChosen && came.length + gone.length === 0) return;
  propose(formData, came);
  // Other schedules propose amounts and ticks from what has come or gone.
  recompute(formData, [...flags, ...came, ...gone]);
}

/** Once a page is saved or a draft opened: what the return holds counts, on the screens as in what is filed. */
export function reconcileReturn(saved?: FormData, formData = state.formData) {
  arrangeSchedules(saved, formData);
  arrangeAnswers(formData);
  // Some figures wait until their schedules are confirmed.
  if (formData.prefillDataConfirmedPages) recompute(formData, ['prefillDataConfirmedPages']);
}

/**
 * Computes into the view of a page what follows from a change there. The view may hold answers in schedules that are out: a
 * tick has gone just now, or the browser's "back" has led to their page. What is entered there counts nowhere else.
 */
export function computeView(view: FormData, changedKeys: string[], askedAgain: string[]): string[] {
  const changed = recompute(view, changedKeys, askedAgain);
  const schedules = entitiesOfSchedules() ?? {};
  const flags = Object.keys(schedules);
  const isOut = (flag: string) => view[flag] === false;
  const turned = flags.filter((flag) => changedKeys.includes(flag) || changed.includes(flag));
  const isArranged = flags.every((flag) => isOut(flag) === (state.formData[flag] === false));
  if (turned.length === 0 && isArranged && !(SET_ASIDE in state.localFormData)) return changed;

  const byEntity = schedulesByEntity(schedules);
  const answersUnder = (isMeant: (flag: string) => boolean) =>
    Object.keys(view).filter((key) => schedulesOf(key, byEntity).some(isMeant) && !isComputed(key));
  const cameOrWent = answersUnder((flag) => turned.includes(flag));
  const idle = answersUnder(isOut);
  const entered = Object.fromEntries(idle.map((key) => [key, view[key]]));
  for (const key of idle) delete view[key];
  const due = [...changedKeys, ...cameOrWent, ...idle];
  // Rows that follow from others follow them again.
  changed.push(...recompute(view, due, [...askedAgain, ...cameOrWent], [...flags, ...idle]));
  Object.assign(view, entered);
  return changed;
}
