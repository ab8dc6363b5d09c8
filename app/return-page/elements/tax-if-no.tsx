import { useMemo } from 'preact/hooks';
import type { ElementData } from '../../../form/define';
import { moreTaxIfNo } from '../../brenn-core/return/tax-if-no';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import { formatAmount } from '../page/amount';

/**
 * Shows how much more or less tax would be due with the exemption, which is kept if the given question is answered No.
 * `values` contains the keys that `moreTaxIfNo` needs.
 */
export function TaxIfNo({ elements: [values] }: { elements: ElementData[] }) {
  const view = usePage().view.value;
  const more = useMemo(() => {
    if (values.is !== 'values') return 0;
    const keys = values.fields.map(({ key }) => key);
    return moreTaxIfNo(keys, view);
  }, [view]);
  if (!more) return null;
  const text =
    more > 0
      ? 'With the exemption the tax is ₹ {amount} more.'
      : 'With the exemption the tax is ₹ {amount} less.';
  return <p class="page-note">{t(text, { amount: formatAmount(Math.abs(more)) })}</p>;
}
