import type { FormData } from '../context';

/** Which entities belong to each schedule, by the form-data key of the schedule's tick. */
export type ScheduleEntities = Record<string, string[]>;

/** The ticks of the schedules that each entity belongs to. */
export type SchedulesByEntity = Map<string, string[]>;

export function schedulesByEntity(schedules: ScheduleEntities): SchedulesByEntity {
  const byEntity: SchedulesByEntity = new Map();
  for (const [flag, entities] of Object.entries(schedules))
    for (const entity of entities) byEntity.set(entity, [...(byEntity.get(entity) ?? []), flag]);
  return byEntity;
}

/**
 * The ticks of the schedules that a key belongs to. A schedule lists entities; to an entity belong its table and all
 * keys that begin with its name and "_".
 */
export function schedulesOf(key: string, byEntity: SchedulesByEntity): string[] {
  const flags = [...(byEntity.get(key) ?? [])];
  for (let end = key.indexOf('_'); end !== -1; end = key.indexOf('_', end + 1))
    flags.push(...(byEntity.get(key.slice(0, end)) ?? []));
  return flags;
}

/** The key under which the return keeps the data of schedules that were unticked. */
export const SET_ASIDE = 'deletedScheduleEntsObj';
/**
 * The key under which the copy of the return that is checked keeps the data that are not filed. Some checks read them.
 */
export const NOT_FILED = 'notFiled';

/**
 * Whether data are filed: all schedules that they belong to must be ticked. Data outside schedules are always filed.
 */
export const isFiled = (flags: string[], fd: FormData): boolean => flags.every((flag) => fd[flag]);
