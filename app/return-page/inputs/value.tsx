import { useComputed } from '@preact/signals';
import type { FieldData } from '../../../form/define';
import { isFigureAnswered } from '../../brenn-core/return/rules';
import { usePage } from '../page/context';
import { valueAttributes } from '../page/markup';
import { valueText } from '../page/value-text';

/** A line would break at its hyphen. */
const YEAR = /^\d{4}-\d\d$/;

/** A stored value for reading. */
export function Value({ field, value }: { field: FieldData; value: unknown }) {
  const page = usePage();
  const isAnswered = useComputed(() => !field.computed || isFigureAnswered(field.ruleKey, page.view.value));
  const isThere = value !== 0 || isAnswered.value;
  const text = isThere ? valueText(field, value) : '';
  return (
    <span {...valueAttributes(field)}>
      {YEAR.test(text) ? <span class="text-nowrap">{text}</span> : text}
    </span>
  );
}
