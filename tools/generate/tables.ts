/*
 * Returns a record from output path to file contents and writes nothing itself. Fixed tables come
 * from the loaded form modules, while the option lists are gathered from the form's fields, so a
 * list that no field uses is left out.
 */
import type { OptionList, Text } from '../../form/define';
import type { Prefill } from '../../form/tables/prefill';
import { ASSESSMENT_YEAR } from '../../law/year';
import { EDITION } from './editions';
import { findable } from './everyday-words';
import type { Form, FormModules } from './form';
import { prefillMapping } from './prefill';

/**
 * The modules are cast, not checked, so a table that changes its shape must be changed here too.
 */
export const tableFiles = (modules: FormModules, form: Form): Record<string, unknown> => ({
  'json/options.json': optionLists(form),
  'json/pin_codes.json': statesByPinCode(modules['tables/pin-codes.ts'].pinCodes as Record<string, string>),
  'json/banks.json': modules['tables/banks.ts'].banks,
  'json/isin.json': (modules['tables/securities.ts'].securities as [string, string][]).map(
    ([isin_cd, isin_desc]) => ({ isin_cd, isin_desc }),
  ),
  [`js/prefill_${EDITION}.json`]: prefillMapping(modules['tables/prefill.ts'].prefill as Prefill),
  'i18n/external/other_keys/en.json': commonTexts(modules, 0),
  'i18n/external/other_keys/hi.json': commonTexts(modules, 1),
  // On the portal, the program requests them from the folder of the year.
  [`${ASSESSMENT_YEAR}/i18n/external/other_keys/en.json`]: commonTexts(modules, 0),
  [`${ASSESSMENT_YEAR}/i18n/external/other_keys/hi.json`]: commonTexts(modules, 1),
});

const commonTexts = (modules: FormModules, language: 0 | 1) =>
  Object.fromEntries(
    Object.entries(modules['tables/common-texts.ts'].commonTexts as Record<string, Text>).map(
      ([key, text]) => [key, text[language]],
    ),
  );

/**
 * Turns the table inside out: `{ A: '11 12' }` becomes `{ 11: 'A', 12: 'A' }`. If two states list
 * the same beginning, the later entry wins.
 */
const statesByPinCode = (beginnings: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(beginnings).flatMap(([state, pins]) => pins.split(' ').map((pin) => [pin, state])),
  );

function optionLists({ fields, misfits }: Form) {
  const lists = new Map<string, OptionList['options']>();
  const others: Record<string, OptionList['otherwise']> = {};
  for (const field of fields) {
    const { ref, options } = field;
    if (!options) continue;
    // Arrays are compared by identity, so even an equal copy under the same name is a misfit. The
    // first field with a name is compared with itself and passes.
    if ((lists.get(options.name) ?? options.options) !== options.options)
      misfits.add(`${ref}: two option lists are called "${options.name}"; give one another name.`, field);
    lists.set(options.name, options.options);
    if (options.otherwise) others[`${options.name} otherwise`] = options.otherwise;
  }
  // Only the lists go through `findable`; the `otherwise` entries are added unchanged under their
  // suffixed names.
  return { ...Object.fromEntries([...lists].map(([name, options]) => [name, findable(options)])), ...others };
}
