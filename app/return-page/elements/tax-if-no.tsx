import { useMemo } from 'preact/hooks';
import type { FormData } from '../../../engine/context';
import { getNumber } from '../../../engine/numbers';
import type { ElementData } from '../../../form/define';
import { returnIf } from '../../brenn-core/return/rules';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import { formatAmount } from '../page/amount';

/** Behind the question and the tax may follow a line that is still open, and the figure that it could hold then. */
export function moreTaxIfNo([question, tax, named, unspent]: string[], view: FormData) {
  const answers = { [question]: 'N' };
  const then = returnIf(answers);
  const covered = named ? returnIf({ ...answers, [named]: then[unspent] }) : then;
  return getNumber(covered[tax]) - getNumber(view[tax]);
}

/** What the exemption would change in the tax, which a No to a question brings back. */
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
