import { rowsIn } from '../../../../engine/form-data';
import { all, controlNamed, entityOf, setText } from '../../../behaviour/elements';

const TENANTS = 'TenantDetails';

/** Removes answers from the page and from its working copy. */
function removeFromlocal(keys: string[]) {
  for (const key of keys) {
    const fields = all(controlNamed(key));
    const [, name, ...more] = key.split('_');
    if (fields.length > 0) window.FormHandlerUtils.clearAnInputValue(fields);
    else if (name && more.length === 0)
      // Only elements outside controls are set, because a control with the same name may answer another question.
      for (const element of all(`[name="${CSS.escape(name)}"]`))
        if (!element.closest('[formcontrolname]')) setText(element, '0');
    if (key === TENANTS) window.setDataAngRepetative(TENANTS, []);
    else if (fields.length === 0) delete window.localFormData[key];
  }
}

/** Resets a table to one empty row. */
function reSetTempate(id: string) {
  const table = document.getElementById(id);
  if (table) window.emptyAngRep(entityOf(table), table);
}

/**
 * The columns of tenants and co-owners. They belong to tables of their own, so they are removed from the rows of
 * properties.
 */
const OF_OTHERS = [
  'TenantDetails_NameofTenant',
  'TenantDetails_PANTANofTenant',
  'TenantDetails_PANofTenant',
  'TenantDetails_AadhaarofTenant',
  'CoOwners_NameCoOwner',
  'CoOwners_PAN_CoOwner',
  'CoOwners_Aadhaar_CoOwner',
  'CoOwners_PercentShareProperty',
  'CoOwners_CoOwnersMode',
];

function clearUnReletedData() {
  for (const property of rowsIn(window.formData.PropertyDetails))
    for (const key of OF_OTHERS) delete property[key];
}

export default () => ({ removeFromlocal, reSetTempate, clearUnReletedData });
