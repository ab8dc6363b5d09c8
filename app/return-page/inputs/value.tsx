import { useComputed } from '@preact/signals';
import type { FieldData } from '../../../form/define';
import { isFigureAnswered } from '../../brenn-core/return/rules';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import { valueAttributes } from '../page/markup';
import { valueText } from '../page/value-text';

/** A line would break at its hyphen. */
const YEAR = /^\d{4}-\d\d$/;

interface Props {
  field: FieldData;
  value: unknown;
  /** A row that came from a file may lack what it needs: that is told before anybody checks the return. */
  isMissing?: boolean;
}

/** A stored value for reading. */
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
