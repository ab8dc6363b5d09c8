import type { PageAdapter } from '../../engine/context';
import { all, setShown } from './elements';
import { clearDivContent } from './form-parts';
import { grayOnForDiv, removeGrayOnForDiv } from './greying';
import { pageOnView } from '../return-page/page-on-view';

/** The page on screen as the engine's helpers ask for it. */
export const pageAdapter: PageAdapter = {
  openRow: (table) => pageOnView()?.openRow(table),
  setValues: (values) => pageOnView()?.setValues(values),
  hasControl: (key) => !!pageOnView()?.form.controls[key],
  has: (selector) => all(selector).length > 0,
  setDisplay(selector, display) {
    setShown(selector, display !== 'none');
    if (display !== 'block')
      all(selector).forEach(({ classList }) => classList.toggle('d-flex', display === 'flex'));
  },
  setEnabled(selector, enabled) {
    if (enabled) return removeGrayOnForDiv(selector);
    clearDivContent(selector);
    grayOnForDiv(selector);
  },
};
