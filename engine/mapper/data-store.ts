import { looselyEqual } from '../numbers';

/** How shown texts follow from the coded values beside them. */
export interface DataStoreEntry {
  valueFieldKey: string | string[];
  /** Paired with the values by position. */
  displayFieldKey: string | string[];
  type?: string;
  inputFormat?: string;
  outputFormat?: string;
  functionName?: string;
  data?: { valueField: unknown; displayField: unknown }[];
  itrType?: string | string[];
}

/** The text that a data-store entry without a `type` of its own shows for a code; empty for an unknown one. */
export const displayOf = ({ data = [] }: DataStoreEntry, code: unknown): unknown =>
  data.find(({ valueField }) => looselyEqual(valueField, code))?.displayField ?? '';
