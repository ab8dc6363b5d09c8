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

/** The ticks that a key stands under. An entity covers its table and every key that begins with its name and "_". */
export function schedulesOf(key: string, byEntity: SchedulesByEntity): string[] {
  const flags = [...(byEntity.get(key) ?? [])];
  for (let end = key.indexOf('_'); end !== -1; end = key.indexOf('_', end + 1))
    flags.push(...(byEntity.get(key.slice(0, end)) ?? []));
  return flags;
}

/** Where the return keeps what was set aside for each schedule that was unticked. */
export const SET_ASIDE = 'deletedScheduleEntsObj';
/** Where the return as it is filed has the data that do not count, for the checks that tell of them. */
export const NOT_FILED = 'notFiled';

/** What stands under no schedule is always filed. */
export const isFiled = (flags: string[], fd: FormData): boolean => flags.every((flag) => fd[flag]);
