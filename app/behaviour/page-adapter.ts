import type { PageAdapter } from '../../engine/context';
import { pageOnView } from '../return-page/page/page-on-view';
import { all } from './elements';

/** The page on screen as the engine's helpers ask for it. */
export const pageAdapter: PageAdapter = {
  openRow: (table) => pageOnView()?.openRow(table),
  setValues: (values) => pageOnView()?.setValues(values),
  hasControl: (key) => !!pageOnView()?.form.controls[key],
  has: (selector) => all(selector).length > 0,
};
