import type { FieldData } from '../../form/define';
import { isFigureAnswered } from '../brenn-core/rules';
import { usePage } from './context';
import { valueAttributes } from './markup';
import { valueText } from './value-text';

/** A stored value for reading. */
export function Value({ field, value }: { field: FieldData; value: unknown }) {
  const page = usePage();
  const isNothing = value === 0 && field.computed && !isFigureAnswered(field.ruleKey, page.view.value);
  return <span {...valueAttributes(field)}>{isNothing ? '' : valueText(field, value)}</span>;
}
