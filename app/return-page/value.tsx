import type { FieldData } from '../../form/define';
import { valueAttributes } from './markup';
import { valueText } from './value-text';

/** A stored value for reading. */
export const Value = ({ field, value }: { field: FieldData; value: unknown }) => (
  <span {...valueAttributes(field)}>{valueText(field, value)}</span>
);
