import type { RuleMetadata } from '../rule-data';
import type { CreateHelpers, RuleSet } from './rule-set';
import type { ScheduleEntities } from './schedules';

/** What the engines of one program share. */
export interface RuleState {
  /** The compiled rules, by form and year (`itr7_2024`). */
  _vfGlobalData: Record<string, RuleSet>;
  /** The loaded rule metadata and schedule-entity mappings that they are made of, by the same key. */
  sources: Record<string, { metadata: RuleMetadata; schedules?: ScheduleEntities }>;
  createHelpers: CreateHelpers;
  now: () => Date;
  /** Offers the user a file to save; the address holds its content. */
  download: (fileName: string, address: string) => void;
}

export const ruleState: RuleState = {
  _vfGlobalData: {},
  sources: {},
  createHelpers: () => ({}),
  now: () => new Date(),
  download: () => {},
};
