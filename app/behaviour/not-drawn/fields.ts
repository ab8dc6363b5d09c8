/** Functions for fields that a script has added. For its own fields, the page does the same when it renders them. */
import { guarded, heard } from '../../../engine/members';
import { write } from '../../brenn-core/return/place';
import { textMatcher } from '../../brenn-core/texts/text-search';
import { t } from '../../brenn-core/texts/translate';
import { isDrawnByPage } from '../../return-page/page/element-models';
import { RUDUtils } from '../amounts';
import { all, entityOf, inside, textOf, type Target } from '../elements';
import { clearADropdownValue } from '../form-controls';

const FORMATTED_AFTER = 10;

const ofScripts = (elements: HTMLElement[]) => elements.filter((element) => !isDrawnByPage(element));

/**
 * The value of the matching fields that a script has added, or the joined text of its labels; undefined if there are
 * none.
 */
export function textInScriptFields(selector: string): string | undefined {
  const found = ofScripts(all(selector)) as HTMLInputElement[];
  if (found.length === 0) return undefined;
  const [first] = found;
  if (first.matches('[type="radio"], [type="checkbox"]'))
    return found.find(({ checked }) => checked)?.value ?? '';
  return first.matches('input, select, textarea') ? first.value.trim() : found.map(textOf).join('').trim();
}

const format = guarded(undefined, (element: HTMLElement) => {
  if (element.matches('input[readonly], input:disabled'))
    element.parentElement?.classList.add('input-group-disable');
  const said = (name: string, otherwise: string) => element.getAttribute(name) ?? otherwise;
  RUDUtils.formatAndSet(
    element,
    'INR',
    said('currencyfraction', '0'),
    'en-IN',
    said('currencysymbol', 'false'),
  );
});

/** Formats all amounts in fields that a script has added. */
export const setFormatter = heard(
  () =>
    void setTimeout(
      (page: Document) => ofScripts(all('[currencyformatter="yes"]', page)).forEach(format),
      FORMATTED_AFTER,
      document,
    ),
);

const dropdownsIn = (part: Target) => ofScripts(inside(part, 'select[valpr]')) as HTMLSelectElement[];

/**
 * Resets the drop-downs of a part to their first option. Without a part, resets only those drop-downs of the page in
 * which nothing is chosen.
 */
export const setFirstOption = guarded(undefined, (part?: Target) =>
  clearADropdownValue(
    part ? dropdownsIn(part) : dropdownsIn(document.body).filter(({ selectedIndex }) => selectedIndex < 0),
  ),
);

/** Adds a search field before each drop-down of a part, which hides the options without the typed text. */
export const renderDropdownSearch = guarded(undefined, (part: Target | Document) => {
  for (const dropdown of dropdownsIn(part === document ? part.body : (part as Target))) {
    if (dropdown.previousElementSibling?.matches('.dropdown-search')) continue;
    const search = document.createElement('input');
    Object.assign(search, {
      className: 'form-control dropdown-search',
      placeholder: t('Search'),
    });
    search.addEventListener('input', () => {
      const isFound = textMatcher(search.value);
      for (const option of dropdown.options) option.hidden = !isFound(option.text);
    });
    dropdown.before(search);
  }
});

/** Stores the texts of the chosen radio buttons with their values. */
export const setRadioDispValue = guarded(undefined, () => {
  const chosen = ofScripts(all('[type="radio"][entityname][disppr][dispval]:checked'));
  for (const radio of chosen)
    write({ [`${entityOf(radio)}_${radio.getAttribute('disppr')}`]: radio.getAttribute('dispval') });
});
