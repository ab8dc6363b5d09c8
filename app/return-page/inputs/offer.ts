import type { Control } from '../../brenn-core/return/form';
import { optionsOf, type ShownOption } from '../../brenn-core/return/options';
import { rowView, tablesTo } from '../../brenn-core/return/place';
import { holds } from '../../brenn-core/return/rules';
import { usePage } from '../page/context';

/**
 * The options of a drop-down that fit the other answers. The chosen option is always among them, even if it no longer
 * fits.
 */
export function useOffer({ field, place, value }: Control): ShownOption[] {
  const { view } = usePage();
  const options = optionsOf(field.options);
  const { key, partOf, offered } = field;
  if (!partOf && !offered) return options;
  const row = rowView(view.value, place) ?? view.value;
  const whole = String((partOf && row[partOf]) ?? '');
  const isOffered = (code: string) =>
    code.startsWith(whole) &&
    (!offered || holds(offered, { ...view.value, [key]: code }, { ...row, [key]: code }, tablesTo(place)));
  return options.filter(({ valueField }) => valueField === value || isOffered(valueField));
}
