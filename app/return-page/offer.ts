import type { Control } from '../brenn-core/form';
import { optionsOf, type ShownOption } from '../brenn-core/options';
import { recordAt } from '../brenn-core/place';
import { usePage } from './context';

/** What a drop-down offers: those of its options that belong to another answer, and the one that is chosen. */
export function useOffer({ field, place, value }: Control): ShownOption[] {
  const { view } = usePage();
  const options = optionsOf(field.options);
  if (!field.partOf) return options;
  const whole = String(recordAt(view.value, place)[field.partOf] ?? '');
  return options.filter(({ valueField }) => valueField.startsWith(whole) || valueField === value);
}
