import { call, type Call } from '../../platform/call';
import { environment } from '../../platform/environment';
import { onDesktop } from '../../platform/where';
import type { ShownOption } from '../../return/options';
import { gateway, operation } from '../state';

/** Creates the loader of a code list on the portal. Offline the pages have their own lists. */
const codeList = (tokenName: string, name: string) => (): Call<ShownOption[]> | undefined => {
  if (onDesktop()) return;
  const requiredColumns = [`${name}_cd`, `${name}_desc`];
  const { start } = call<{ data: Record<string, string | number>[] }>(
    'POST',
    `${environment.master.masterDropdown}${environment.end.onlineDropDown}`,
    { body: { tokenName, requiredColumns } },
  );
  return {
    async start() {
      const { data } = await start();
      const [code, text] = requiredColumns;
      const options = data.map((row) => ({
        valueField: String(row[code]),
        displayField: row[text] as string,
      }));
      return [gateway.dropdownIntVal[0], ...options];
    },
  };
};

export const loadAssementYear = codeList('assment_year', 'assment_year');
export const loadNatureOfSalary = codeList('itr_natr_sal', 'natr_sal');
export const loadNaturePre = codeList('itr_natr_preq', 'natr_preq');
export const loadNatureExmptAllw = codeList('itr_natr_exempt_allw', 'natr_exempt_allw');
export const loadNatureIncome = codeList('itr_natr_incm', 'natr_incm');
export const loadItrAct = codeList('itr_act', 'act');
export const loadCountry: (one?: 1) => ReturnType<typeof loadItrAct> = codeList('country', 'country');

/** Loads the list of a drop-down by the name of its loader; false if there is no such loader. */
export function callDropdownMethod(name: string): unknown {
  const page = gateway.routingPath.split('/').at(-1)!;
  const args = name === 'loadCountry' && gateway.pagenames.includes(page) ? [1] : [];
  try {
    return operation(name)(...args);
  } catch {
    return false;
  }
}
