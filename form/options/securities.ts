import type { OptionList } from '../define';
import { securities } from '../tables/securities';

/** Listed securities. If the user has his own list, the program offers that instead. */
export const SECURITIES: OptionList = {
  name: 'securities',
  options: securities.map(([isin, name]) => [isin, name, name]),
};
