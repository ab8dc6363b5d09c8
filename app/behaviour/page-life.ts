/** What every page gets beside what it does by itself, at the moments of its life. */
import { markFormGroupTouched } from '../brenn-core/return/touching';
import { service } from '../brenn-core/service-invoker';
import { formDataService } from '../brenn-core/services';
import { pageIsLeft, pageMade, pageShown, securitiesFound } from '../brenn-core/ways/moments';
import { callACallbackFunction } from '../brenn-core/ways/page-hooks';
import { MISTAKES, type ReturnPage } from '../return-page/page/return-page';
import type { Table } from '../return-page/page/table';
import { agCallbackUtils } from './ag-callback-utils';
import { listErrorsOn } from './error-rows';
import { updateRepOnAdd } from './tables';

/** The members that plain scripts look for on a page, by names made of its own and those of its tables. */
function defineMembers(page: ReturnPage) {
  const form = `${page.definition.name}_form1`;
  const computed = page.sheet.controls.filter(({ field }) => field.computed);
  Object.assign(page, {
    [form]: page.form,
    formRef1: page.form,
    service,
    formDataService,
    markFormGroupTouched: (event?: Event) => markFormGroupTouched(event, page.form),
    validateModalForm: updateRepOnAdd,
    fieldsToCompute: computed.map(({ field: { entity, name } }) => (entity ? `${entity}.${name}` : name)),
  });
  Object.defineProperty(page, `${form}_submitted`, {
    get: () => page.submitted.value,
    set: (submitted) => void (page.submitted.value = submitted),
  });
  for (const name of Object.keys(page.definition.tables)) {
    const table = () => page.form.controls[name] as Table | undefined;
    Object.assign(page, {
      [`${name}Fields`]: () => page.newRow(name),
      [`getControls_${name}`]: () => table()?.rows,
      [`add${name}Fields`]: () => table()?.append(),
    });
  }
  if (page.definition.name === MISTAKES) listErrorsOn(page);
}

export function followPages() {
  pageMade.add((page) => defineMembers(page as ReturnPage));
  pageShown.add(agCallbackUtils.pageCallBack);
  pageIsLeft.add(() => agCallbackUtils.hidePopovers());
  securitiesFound.add((...found) => callACallbackFunction('updateISINDDOptions', ...found));
}
