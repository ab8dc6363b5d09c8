import type { FormData } from '../context';
import type { DataStoreEntry } from '../mapper/data-store';
import { JsonObjectCreator } from '../mapper/json-object-creator';
import type { RuleMetadata } from '../rule-data';
import type { AskedWhen, RuleSet } from './rule-set';
import type { ScheduleEntities } from './schedules';
import type { UploadMessages } from './upload-level';
import type { VFCompute } from './vf-compute';

export interface RuleSource {
  metadata: RuleMetadata;
  schedules?: ScheduleEntities;
  messages?: UploadMessages;
  /** The fields and tables of the return that are asked for only while an expression holds. */
  askedWhen?: AskedWhen;
  /** The form's constants, kept by the opening of a return. */
  constants?: FormData;
}

/** What the engines of one program share. */
export interface RuleState {
  /** The compiled rules, by form and year (`itr7_2024`). */
  _vfGlobalData: Record<string, RuleSet>;
  /** The loaded data files that they are made of, by the same key. */
  sources: Record<string, RuleSource>;
  /** The engine of the open return. */
  _vf?: VFCompute;
  jsonMapper: JsonObjectCreator;
  /** How shown texts follow from stored codes, for `pull`. */
  dataStore: DataStoreEntry[];
  now: () => Date;
  /** A data file of the program; false when it is missing or empty. */
  loadJson: (path: string) => Promise<unknown>;
  /** Offers the user a file to save; the address holds its content. */
  download: (fileName: string, address: string) => void;
}

/** What engines share before anything is loaded, but for what is given. */
export const createRuleState = (given: Partial<RuleState> = {}): RuleState => ({
  _vfGlobalData: {},
  sources: {},
  jsonMapper: new JsonObjectCreator(),
  dataStore: [],
  now: () => new Date(),
  loadJson: async () => false,
  download: () => {},
  ...given,
});

export const ruleState = createRuleState();
