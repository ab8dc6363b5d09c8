import { useComputed } from '@preact/signals';
import type { FieldData } from '../../../form/define';
import { isFigureAnswered } from '../../brenn-core/return/rules';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import { valueAttributes } from '../page/markup';
import { valueText } from '../page/value-text';

/** A year such as 2023-24, in which no line may break. */
const YEAR = /^\d{4}-\d\d$/;

interface Props {
  field: FieldData;
  value: unknown;
  /**
   * Whether a required answer is missing, for example in an imported row. This is marked at once, not only when the
   * return is checked.
   */
  isMissing?: boolean;
}

export function Value({ field, value, isMissing }: Props) {
  const page = usePage();
  const isAnswered = useComputed(() => !field.computed || isFigureAnswered(field.ruleKey, page.view.value));
  const isThere = value !== 0 || isAnswered.value;
  const text = isThere ? valueText(field, value) : '';
  return (
    <span {...valueAttributes(field)} data-missing={isMissing ? t('Still empty') : undefined}>
      {YEAR.test(text) ? <span class="text-nowrap">{text}</span> : text}
    </span>
  );
}
