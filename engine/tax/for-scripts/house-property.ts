import type { ReturnContext } from '../../context';
import { getFormData, rowsIn } from '../../form-data';
import { guarded } from '../../members';
import { getNumber, roundUp, sumOf } from '../../numbers';
import { getItrType } from '../status';

const OWN_SHARE = 'PropertyDetails_AsseseeShareProperty';
const CO_OWNERS = 'PropertyDetails_CoOwners';
const SHARE = `${CO_OWNERS}_PercentShareProperty`;

const propertiesOf = (context: ReturnContext) => rowsIn(getFormData(context, 'PropertyDetails', true));

/** Adds up the shares in each property, and marks the co-owner with whom the total exceeds 100 %, and all after him. */
export const specificTOHPRetification = guarded('false', (context: ReturnContext) => {
  const stored = rowsIn(context.formData.PropertyDetails);
  propertiesOf(context).forEach((property, i) => {
    let total = getNumber(property[OWN_SHARE]);
    for (const owner of rowsIn(property[CO_OWNERS])) {
      total = sumOf([total, getNumber(owner[SHARE])]);
      owner[`${SHARE}_temp`] = String(total <= 100);
    }
    if (stored[i]) stored[i][CO_OWNERS] = property[CO_OWNERS];
  });
  return 'true';
});

/** Sets the assessee's own share in each property with co-owners: 100 % less the shares of the co-owners. */
export const AssignRemainingPerToParentFeild = guarded(undefined, (context: ReturnContext): void => {
  const isItr6 = getItrType(context) === 'itr6';
  for (const property of propertiesOf(context)) {
    const owners = rowsIn(property[CO_OWNERS]);
    if (owners.length === 0) continue;
    const rest = sumOf([100, ...owners.map((owner) => -getNumber(owner[SHARE]))]);
    property[OWN_SHARE] = isItr6 ? roundUp(rest, 3).toFixed(2) : rest;
  }
});
