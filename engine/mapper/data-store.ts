import { looselyEqual } from '../numbers';

/** How the text to show for a field is derived from a stored code. */
export interface DataStoreEntry {
  valueFieldKey: string | string[];
  /** The fields for the texts, in the order of the fields with the codes. */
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
