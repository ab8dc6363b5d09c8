import type { FormData } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { isEmptyAnswer } from '../../../engine/not-asked';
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

/** The ticks of the schedules to which any of the keys belongs. */
export function ticksOf(keys: string[]): string[] {
  const byEntity = schedulesByEntity(entitiesOfSchedules() ?? {});
  return [...new Set(keys.flatMap((key) => schedulesOf(key, byEntity)))];
}

/** Whether a schedule has an error or a missing entry, on whatever page. */
export function isBroken(flag: string) {
  const byEntity = schedulesByEntity(entitiesOfSchedules() ?? {});
  return hasBroken((key) => schedulesOf(key, byEntity).includes(flag));
}

/**
 * The data of unticked schedules, by tick. They are kept in the return itself, so that they are stored with the draft.
 */
export const setAsideData = (data: FormData) => (data[SET_ASIDE] ?? {}) as Record<string, FormData>;
/** The data of unticked schedules in the open return, as an object into which scripts can write. */
export const setAside = () => (state.formData[SET_ASIDE] = setAsideData(state.formData));

export function isComputed(key: string) {
  const record = recordOf(ruleState.sources[edition()]?.metadata ?? {}, key);
  return !!record && isFigure(record);
}

/**
 * Removes the data of all unticked schedules from the return and returns them by schedule. Keys for which `stays` is
 * true are not removed.
 */
function takeUnticked(data: FormData, schedules: ScheduleEntities, stays = (_key: string) => false) {
  const byEntity = schedulesByEntity(schedules);
  const taken: Record<string, FormData> = {};
  for (const key of Object.keys(data)) {
    const flag = schedulesOf(key, byEntity).find((flag) => !data[flag]);
    if (flag === undefined || stays(key)) continue;
    const wasProposed = isProposed(data, key);
    (taken[flag] ??= {})[key] = wasProposed ? null : data[key];
    // The proposal is reset, too. Otherwise the field would count as emptied by the user, and nothing would be proposed
    // when the schedule is ticked again.
    if (wasProposed) data[PROPOSALS] = { ...proposalsOf(data), [key]: null };
    delete data[key];
  }
  return taken;
}

/**
 * Merges the set-aside answers of a schedule with later ones. The earlier answers win unless they are empty, since the
 * later ones were only computed while the schedule was empty.
 */
function mergeSetAside(first: FormData = {}, later: FormData): FormData {
  const held = Object.entries(first).filter(
    ([key, value]) => !isEmptyAnswer(value) || isEmptyAnswer(later[key]),
  );
  return { ...later, ...Object.fromEntries(held) };
}

export const deleteScheduleEnts = guarded(undefined, (data?: FormData, schedules?: ScheduleEntities) => {
  if (data && schedules) takeUnticked(data, schedules);
});

function storeSetAside(taken: Record<string, FormData>, data = state.formData) {
  const kept = setAsideData(data);
  const more = Object.entries(taken).map(([flag, entries]) => [flag, mergeSetAside(kept[flag], entries)]);
  if (more.length > 0) data[SET_ASIDE] = { ...kept, ...Object.fromEntries(more) };
}

/**
 * Removes the data of unticked schedules. They are kept for the case that the schedule is ticked again, unless
 * `skipBackup` is set.
 */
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

/** The changes that restore set-aside data in a return; by default, all data of the schedules that are ticked now. */
function restoredData(data: FormData, isBack = (flag: string, _key: string) => !!data[flag]): FormData {
  const back: FormData = {};
  const rest: Record<string, FormData> = {};
  for (const [flag, aside] of Object.entries(setAsideData(data))) {
    let both: FormData | undefined;
    for (const key of Object.keys(aside))
      if (isBack(flag, key)) back[key] = (both ??= mergeSetAside(aside, data))[key];
      else (rest[flag] ??= {})[key] = aside[key];
  }
  return Object.keys(back).length > 0 ? { ...back, [SET_ASIDE]: rest } : {};
}

/**
 * The set-aside answers of the given schedules, for a page that the browser's “back” has opened although its schedule
 * is no longer ticked. They are set aside again when the page is saved.
 */
export const setAsideUnder = (flags: string[]) =>
  restoredData(state.formData, (flag, key) => flags.includes(flag) && !isComputed(key));

/** The changes in the return when the schedule of a table is ticked. */
export function changesIfTicked(table: string): FormData {
  const missing = ticksOf([table]).filter((flag) => !lookUp[flag]);
  const ticks = Object.fromEntries(missing.map((flag) => [flag, true]));
  return { ...ticks, ...restoredData({ ...currentReturn(), ...ticks }) };
}

/** The changes in the return when the user deletes all entries of a schedule. */
export function changesIfCleared(flag: string): FormData {
  const view = currentReturn();
  const isEntered = (key: string) => ticksOf([key]).includes(flag) && !isComputed(key);
  const entered = Object.keys(view).filter(isEntered);
  return {
    ...Object.fromEntries(entered.map((key) => [key, Array.isArray(view[key]) ? [] : null])),
    [SET_ASIDE]: { ...setAsideData(view), [flag]: {} },
  };
}

/** Restores the data of schedules that are ticked now. From then on the ticks count as chosen by the user. */
export const setDeletedEntsToFormData = guarded(undefined, () => {
  state.formData.isPrefilSelectSchedule = true;
  Object.assign(state.formData, restoredData(state.formData));
});

/**
 * Sets aside the answers in unticked schedules, restores those in ticked ones, and recomputes the figures that depend
 * on them.
 */
export function arrangeSchedules(saved: FormData = {}, formData = state.formData) {
  const schedules = Object.entries(entitiesOfSchedules() ?? {});
  const flags = schedules.map(([flag]) => flag);
  // If the saved page has ticks of schedules, they count as chosen by the user from now on.
  const isChosen = flags.some((flag) => flag in saved);
  if (isChosen) formData.isPrefilSelectSchedule = true;
  const back = restoredData(formData);
  Object.assign(formData, back);
  const before = Object.keys(formData);
  // A schedule that was unticked automatically keeps its data, since it may be ticked again. Its tick is null, not
  // false.
  const unticked = schedules.filter(([flag]) => formData[flag] === false);
  storeSetAside(takeUnticked(formData, Object.fromEntries(unticked), isComputed), formData);
  const gone = before.filter((key) => !(key in formData));
  const came = Object.keys(back);
  if (!isChosen && came.length + gone.length === 0) return;
  propose(formData, came);
  // Other schedules may propose amounts and ticks that depend on the answers removed or restored here, so these are
  // recomputed.
  recompute(formData, [...flags, ...came, ...gone]);
}

/**
 * Called after a page was saved or a draft opened: sets aside and restores answers as the ticks and other answers
 * require, and recomputes the figures, so that the screens and the filed return agree.
 */
export function reconcileReturn(saved?: FormData, formData = state.formData) {
  arrangeSchedules(saved, formData);
  arrangeAnswers(formData);
  // Some figures are computed only after their schedules were confirmed, so they are recomputed here.
  if (formData.prefillDataConfirmedPages) recompute(formData, ['prefillDataConfirmedPages']);
}

/**
 * Recomputes the figures on a page after a change there. Answers in `view` do not count in totals if their schedule is
 * not part of the return: its tick was just removed, or the browser's “back” has led to its page.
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
  // Fields of schedules whose tick has changed also count as asked again: otherwise rows that are copied from other
  // rows would not be copied anew.
  changed.push(...recompute(view, due, [...askedAgain, ...cameOrWent], [...flags, ...idle]));
  Object.assign(view, entered);
  return changed;
}
