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
  askedWhen?: AskedWhen;
  /** The constants of the form, stored here when a return is opened. */
  constants?: FormData;
}

/** The state that all engines of the program share. */
export interface RuleState {
  /** The compiled rules, by form and year (`itr7_2024`). */
  _vfGlobalData: Record<string, RuleSet>;
  /** The data files from which the rules are compiled, by the same key. */
  sources: Record<string, RuleSource>;
  /** The engine of the open return, with the logs of its computation and its checks. */
  _vf?: VFCompute;
  jsonMapper: JsonObjectCreator;
  /** The texts to show for stored codes, used by `pull`. */
  dataStore: DataStoreEntry[];
  now: () => Date;
  /** Loads a data file of the program. Gives false if the file is missing or empty. */
  loadJson: (path: string) => Promise<unknown>;
  /** Offers the user a file to save. `address` is a URL that contains or refers to the content. */
  download: (fileName: string, address: string) => void;
}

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

/** The key of the rules that a return needs: its form and year (`itr7_2024`). */
export const editionOf = ({ itrType, ITR_Form_Ass_Year }: FormData): string =>
  `${itrType}_${ITR_Form_Ass_Year}`;

/** The compiled rules of a form and year; undefined until their data files are loaded. */
export function compiledRules(edition: string, state = ruleState): RuleSet | undefined {
  const { _vfGlobalData, sources } = state;
  const source = sources[edition];
  if (source) _vfGlobalData[edition] ??= createRuleSet(source.metadata, { ...state, ...source });
  return _vfGlobalData[edition];
}

/**
 * The rules of a return. Throws an error if they are not loaded: without rules every return would seem to be correct.
 */
export function rulesOf(formData: FormData, state = ruleState): RuleSet {
  const rules = compiledRules(editionOf(formData), state);
  if (!rules) throw new Error(`The rules of ${editionOf(formData)} are not loaded.`);
  return rules;
}
