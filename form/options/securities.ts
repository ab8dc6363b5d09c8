import type { OptionList } from '../define';
import { securities } from '../tables/securities';

/** Listed securities. The program offers the user's own table in their place. */
export const SECURITIES: OptionList = {
  name: 'securities',
  options: securities.map(([isin, name]) => [isin, name, name]),
};
