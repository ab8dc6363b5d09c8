/*
 * Puts the text of a stored value into a span that carries the attributes of its field.
 */
import { useComputed } from '@preact/signals';
import type { FieldData } from '../../form/define';
import { isFigureAnswered } from '../brenn-core/rules';
import { usePage } from './context';
import { valueAttributes } from './markup';
import { valueText } from './value-text';

/** A stored value for reading. */
export function Value({ field, value }: { field: FieldData; value: unknown }) {
  const page = usePage();
  // A field that is not computed counts as answered without asking the rules. As a computed
  // signal, this redraws the component when the result flips, not at each change of the view.
  const isAnswered = useComputed(() => !field.computed || isFigureAnswered(field.ruleKey, page.view.value));
  const isThere = value !== 0 || isAnswered.value;
  return <span {...valueAttributes(field)}>{isThere && valueText(field, value)}</span>;
}
