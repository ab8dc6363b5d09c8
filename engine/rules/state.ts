import type { FormData } from '../context';
import type { VFCompute } from '../for-scripts/vf-compute';
import type { DataStoreEntry } from '../mapper/data-store';
import { JsonObjectCreator } from '../mapper/json-object-creator';
import type { RuleMetadata } from '../rule-data';
import { createRuleSet, type AskedWhen, type RuleSet } from './rule-set';
import type { ScheduleEntities } from './schedules';
import type { UploadMessages } from './upload-level';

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
  /** The engine of the open return: it checks the return, and keeps a log of that and of the opening. */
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

/** The form and year that a return names, as the rules are kept by them (`itr7_2024`). */
export const editionOf = ({ itrType, ITR_Form_Ass_Year }: FormData): string =>
  `${itrType}_${ITR_Form_Ass_Year}`;

/** The compiled rules of a form and year; nothing while their data are not loaded. */
export function compiledRules(edition: string, state = ruleState): RuleSet | undefined {
  const { _vfGlobalData, sources } = state;
  const source = sources[edition];
  if (source) _vfGlobalData[edition] ??= createRuleSet(source.metadata, { ...state, ...source });
  return _vfGlobalData[edition];
}

/** The rules of a return. To go on without them would pass for success. */
export function rulesOf(formData: FormData, state = ruleState): RuleSet {
  const rules = compiledRules(editionOf(formData), state);
  if (!rules) throw new Error(`The rules of ${editionOf(formData)} are not loaded.`);
  return rules;
}
