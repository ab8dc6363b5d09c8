import type { Prefill } from '../../form/tables/prefill';
import { EDITION } from './editions';
import { Misfit, type Form, type FormModules } from './form';
import { prefillMapping } from './prefill';

/** Code tables: options of drop-downs, and what PIN, bank and security codes stand for. */
export const tableFiles = (modules: FormModules, form: Form): Record<string, unknown> => ({
  'json/options.json': optionLists(form),
  'json/pin_codes.json': statesByPinCode(modules['tables/pin-codes.ts'].pinCodes as Record<string, string>),
  'json/banks.json': modules['tables/banks.ts'].banks,
  'json/isin.json': (modules['tables/securities.ts'].securities as [string, string][]).map(
    ([isin_cd, isin_desc]) => ({ isin_cd, isin_desc }),
  ),
  [`js/prefill_${EDITION}.json`]: prefillMapping(modules['tables/prefill.ts'].prefill as Prefill),
});

const statesByPinCode = (beginnings: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(beginnings).flatMap(([state, pins]) => pins.split(' ').map((pin) => [pin, state])),
  );

function optionLists({ fields }: Form) {
  const lists: Record<string, unknown> = {};
  for (const { ref, options } of fields) {
    if (!options) continue;
    if (lists[options.name] && lists[options.name] !== options.options)
      throw new Misfit(`${ref}: two option lists are called "${options.name}"; give one another name.`);
    lists[options.name] = options.options;
  }
  return lists;
}
