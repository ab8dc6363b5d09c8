import { guarded } from '../../engine/members';
import { looselyEqual } from '../../engine/numbers';
import { t } from '../brenn-core/translate';
import { controlOf } from '../return-page/find';
import { all, inside, keyOf, setShown, setText, textOf } from './elements';
import {
  clearAnInputValue,
  setADropdownValue,
  setAnInputValue,
  setFieldValue,
  setGreyed,
} from './form-controls';
import { getFormData, KeltoUtills, live } from './live';
import { pageOnView } from '../return-page/page-on-view';
import { triggerJSEvent } from './run-time';
import { clearRepetativeTemp } from './tables';

/** Hides the empty parts of an address, and the comma behind the last one that is left. */
export const removeCommaInAddress = guarded(undefined, () => {
  for (const address of all('.vesk_address_div')) {
    const parts = inside(address, '.vesk_address_field_div').filter(
      (part) => inside(part, '[entityname][name]').length > 0,
    );
    const filled = parts.filter(
      (part) => !['', 'select'].includes(textOf(inside(part, '[entityname][name]')[0])),
    );
    setShown(parts, false);
    setShown(filled, true);
    setShown(inside(filled, 'span:not([entityname])'), true);
    setShown(inside(filled.at(-1), 'span:not([entityname])'), false);
  }
});

/** Copies what is typed into one row editor into the others of the page. */
export const copyDataFromOneDivTOAnotherIn80G = guarded(undefined, () => {
  const entity = pageOnView()?._RTEntityName;
  const editors = all('[mappedrepetitve_modal]');
  const source = editors.find((editor) => inside(editor, `[entityname="${entity}"]`).length > 0);
  if (!source) return;
  for (const field of inside(source, '[formcontrolname][name]')) {
    const others = editors.filter((editor) => editor !== source);
    const twins = inside(others, `[formcontrolname][name="${CSS.escape(field.getAttribute('name')!)}"]`);
    const value = controlOf(field)?.value ?? (field as HTMLInputElement).value;
    twins.forEach((twin) => setFieldValue(twin, value));
  }
  all('.DonationType_8gMainDropdown').forEach((dropdown) => triggerJSEvent(dropdown, 'change'));
  all('.stat_pincode').forEach((field) => triggerJSEvent(field, 'blur'));
});

const DEFECTIVE_OR_ORDERED = [13, 14, 15, 16, 18];
const UPDATED_RETURN = 21;

/** Shows what belongs to the section under which the return is filed. */
export const isSucessRetificationPage = guarded(undefined, () => {
  const code = KeltoUtills.getNumber(live.formData.ReturnFileSec_IncomeTaxSec);
  if (DEFECTIVE_OR_ORDERED.includes(code)) {
    setShown('.vesk_statisfy_retification', true);
    setShown('.vesk_statisfy_retification_not', false);
  }
  setShown('.vesk_verify_radtiobtns', code !== UPDATED_RETURN);
  setShown('.icon_enable_on_139_8a', code === UPDATED_RETURN);
});

/** Sets several fields to one value; a no greys the part around each, a yes opens and fixes it. */
export const setSameInputValueBySelectors = guarded(
  undefined,
  (selectors: string[] = [], value: unknown, grey = false, doNotDisable = false) => {
    for (const field of selectors.flatMap((selector) => all(selector))) {
      setAnInputValue(field, value);
      if (!grey) continue;
      const part = field.closest('div');
      if (looselyEqual(value, false)) part?.classList.add('grayOn');
      if (!looselyEqual(value, true)) continue;
      part?.classList.remove('grayOn');
      if (!doNotDisable) setGreyed(field, true);
    }
  },
);

/** Each of these questions shows its stored answer. */
export function setYesOrNo139() {
  for (const answer of all('.vesk_ques_status[entityname][name]'))
    setText(answer, t(getFormData(keyOf(answer)) === 'Y' ? 'Yes' : 'No'));
}

/** The questions on high spending, which an updated return of other forms answers differently. */
export const hideandShowofDivBasedOn1398a = guarded(undefined, (code: unknown) => {
  const isUpdated = looselyEqual(code, UPDATED_RETURN);
  const answers = all('.vesk_ques_status');
  for (const { classList } of [...all('.vesk_ques_edit_res'), ...answers.slice(0, 1)])
    classList.toggle('grayOn', isUpdated);
  setShown('.blockdiv', !isUpdated);
  setShown(answers, !isUpdated);
  if (!isUpdated) return setYesOrNo139();
  answers.forEach((answer) => setText(answer, t('No')));
  setShown(answers[0], true);
  clearAnInputValue('.vesk_ques_amount_textboxes');
  clearRepetativeTemp('clauseiv7provisio139iDtls', 1);
});

export const setValuesToFormcontrolNames = guarded(undefined, (keys: string[], value: unknown) =>
  pageOnView()?.setValues(Object.fromEntries(keys.map((key) => [key, value]))),
);

export const applychangesFor1398A = guarded(undefined, () => {
  if (getFormData('ReturnFileSec', true) !== '21') return;
  const questions = [
    'FilingStatus_DepAmtAggAmtExcd1CrPrYrFlg',
    'FilingStatus_IncrExpAggAmt2LkTrvFrgnCntryFlg',
    'FilingStatus_IncrExpAggAmt1LkElctrctyPrYrFlg',
    'FilingStatus_clauseiv7provisio139i',
  ];
  const proviso = [
    'commonAnsQustion',
    'AriaRadioBtn_commonAnsQustion',
    'SeventhProvisio139',
    'FilingStatus_SeventhProvisio139',
  ];
  const isAnswered = getFormData('SeventhProvisio139') === 'Y';
  setValuesToFormcontrolNames(isAnswered ? [...questions, ...proviso] : questions, null);
});

/** A percent sign stands only behind a value. */
export const showHideContentByFeildVal = guarded(undefined, () => {
  for (const part of all('.vesk_parent_forperc')) {
    const name = inside(part, '.vesk_perc_valfeild')[0]?.getAttribute('name') ?? '';
    const shown = all(`[name="${CSS.escape(name)}"]`)
      .map(textOf)
      .join('');
    setShown(inside(part, '.vesk_perc_symbol'), KeltoUtills.getNumber(shown) > 0);
  }
});

/** What can be chosen in the drop-downs that follow the chosen year. */
function optionsOpenIn(year: string): string[] | 'all' {
  if (year === '2026') return 'all';
  if (year !== '2024' && year !== '2025') return [];
  return live.now() >= new Date(Number(year) + 1, 0, 1) ? ['1', '2', '3'] : ['1', '2'];
}

/** A year was chosen: its options are offered in the drop-downs that depend on it. */
export const onYearChange = guarded(undefined, (year: HTMLSelectElement) => {
  const dropdowns = all('select.dependentDropdown') as HTMLSelectElement[];
  const open = optionsOpenIn(year.value);
  dropdowns.forEach((dropdown, i) => {
    for (const option of dropdown.options)
      option.disabled = !(open === 'all' || open.includes(option.value) || (i === 0 && option.index === 0));
    if (year.getAttribute('aria-expanded') === 'true') setADropdownValue(dropdown, 'select');
  });
});
