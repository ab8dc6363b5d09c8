import { looselyEqual } from '../numbers';

/** Says which text is shown for a stored code, and in which field that text is kept. */
export interface DataStoreEntry {
  valueFieldKey: string | string[];
  /** The fields for the texts, in the same order as the fields with the codes in `valueFieldKey`. */
  displayFieldKey: string | string[];
  type?: string;
  inputFormat?: string;
  outputFormat?: string;
  functionName?: string;
  data?: { valueField: unknown; displayField: unknown }[];
  itrType?: string | string[];
}

/** The text that an entry lists for a code; empty for an unknown code. */
export const displayOf = ({ data = [] }: DataStoreEntry, code: unknown): unknown =>
  data.find(({ valueField }) => looselyEqual(valueField, code))?.displayField ?? '';
