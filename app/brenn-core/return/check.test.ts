// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../../test-globals';
import { VFCompute } from '../../../engine/for-scripts/vf-compute';
import { compileSchema } from '../../../engine/mapper/schema';
import { inRows, leaf, record, validation } from '../../../engine/rules/fixture';
import { ruleState } from '../../../engine/rules/state';
import { setLanguage } from '../texts/translate';
import { applyI18N, jsonNow, listFindings, missingErrorPdmKeys, type TemplateInfo } from './check';
import { startReturn, state } from './return-state';
import { templateInfo } from './rules';

// Each test begins with a fresh return, so answers that one test writes to the shared state don't
// carry over into the next.
beforeEach(() => {
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024' });
});

const descriptions = () => state.formErrors.map((record) => record.ErrorValidations_ErrDescription);

// Only texts filed under the id that pdmsInfo.itrs gives for the itrType of the return are found.
// A finding with no key, or with a key that has no text in the current language, keeps its
// wording.
test('findings are worded in the language of the user', () => {
  const record = (ErrorValidations_i18nkey?: string) => ({
    ErrorValidations_i18nkey,
    ErrorValidations_ErrDescription: 'as it was',
    // A script may add an error without a field.
    ErrorValidations_ErrField: undefined as never,
  });
  const arn = 'पिछली {{existingArnNum}} वर्ष {{assessmentYear}}';
  const texts = { 'pdm.known': 'कर {it} {{assessmentYear}}', 'pdm.PX500130': arn };
  missingErrorPdmKeys[3045751] = { hi: texts, en: {} };
  // applyI18N overwrites the descriptions in place, so each call needs new records; otherwise a
  // wording from the previous language could remain.
  const worded = () => {
    state.formErrors = ['pdm.known', 'pdm.unknown', undefined, 'pdm.PX500130'].map(record);
    applyI18N();
    return descriptions();
  };
  expect(new Set(worded())).toEqual(new Set(['as it was']));
  setLanguage('hi');
  // These records have no `named` amounts, so {it} stays. The last text keeps its placeholders
  // because no stored message exists yet to take the values from.
  expect(worded()).toEqual(['कर {it} {{assessmentYear}}', 'as it was', 'as it was', arn]);
  // Both texts have four words, so the second and fourth are taken over: 123 and 2024-25. With a
  // different word count the text would stay unfilled. Joining adds a blank after every word,
  // hence the one at the end.
  state.formData.interpolationDepText = 'Earlier 123 year 2024-25';
  expect(worded().at(-1)).toBe('पिछली 123 वर्ष 2024-25 ');
  setLanguage('en');
});

const missing = validation('mandatory', 'pdm.missing', {
  message: 'Of ₹ {Org_Most} only ₹ {Part_Left} is left.',
});
/**
 * The condition holds for the return that `open` starts, so Amt is mandatory in each row of Part.
 */
const needed = { name: 'r', conditions: leaf('itrType', 'equal', 'itr7'), validations: [missing] };
const metadata = {
  ...record('itrType', 'string'),
  ...record('Org.Most', 'integer'),
  ...inRows(['Part'], 'Amt', 'integer', { validationRules: [needed] }),
};
const info: TemplateInfo = {
  template: { Org_Most: 'Org.Most', Org_Name: 'Org.Name' },
  errorMsgs: {},
  schemaValidator: compileSchema({ type: 'object' }),
};

/**
 * Only the second row lacks Part_Amt, so the check yields one finding, and its {Part_Left} is 5000
 * from that row, not 0 from the first.
 */
function open() {
  startReturn({
    itrType: 'itr7',
    ITR_Form_Ass_Year: '2024',
    Org_Most: 250000,
    Org_Name: ' Asha ',
    Part: [{ Part_Amt: 7, Part_Left: 0 }, { Part_Left: 5000 }],
  });
  Object.assign(ruleState, { _vfGlobalData: {}, sources: { itr7_2024: { metadata } } });
  // jsonNow looks the data files up by edition and returns undefined without this entry.
  templateInfo.itr7_2024 = info;
  ruleState._vf = new VFCompute(state.formData, false, true);
}

test('a finding names the amounts that were found, in either language', () => {
  open();
  missingErrorPdmKeys[3045751] = {
    en: { 'pdm.missing': missing.message },
    hi: { 'pdm.missing': '₹ {Org_Most} में से केवल ₹ {Part_Left} शेष है।' },
  };
  listFindings(info);
  applyI18N();
  expect(descriptions()).toEqual(['Of ₹\u00a02,50,000 only ₹\u00a05,000 is left.']);
  // The amount is changed after the check, yet the Hindi message still says 2,50,000: translating
  // uses the amounts recorded with the finding, not the current answers.
  state.formData.Org_Most = 0;
  setLanguage('hi');
  applyI18N();
  expect(descriptions()).toEqual(['₹\u00a02,50,000 में से केवल ₹\u00a05,000 शेष है।']);
  setLanguage('en');
});

test('what a script puts into the shared mapper or engine is heard, and leaves the return as it is', () => {
  open();
  const before = structuredClone(state.formData);
  const { jsonMapper, _vf } = ruleState;
  listFindings(info);
  expect(jsonMapper.uploadFields).toEqual(['Most', 'Name']);
  expect(state.formErrors).toHaveLength(1);

  jsonMapper.isPdf = true;
  // Part is missing here because the template doesn't map it, and the name has lost its outer
  // blanks.
  expect(jsonNow(state.formData)).toEqual({ Org: { Most: 250000, Name: 'Asha' } });
  jsonMapper.isPdf = false;

  const push = vi.spyOn(jsonMapper, 'push').mockReturnValue({ of: 'a script' });
  // The mock alters the return it is given and reports nothing. The former finding must therefore
  // disappear, while the open return stays equal to `before`, since listFindings hands over a
  // copy.
  const validate = vi.spyOn(_vf!, 'validateFormData').mockImplementation((copy) => {
    copy.Org_Most = 0;
    return [];
  });
  listFindings(info);
  expect(jsonNow(state.formData)).toEqual({ of: 'a script' });
  expect(push).toHaveBeenCalledWith(expect.objectContaining({ Org_Name: ' Asha ' }), info.template);
  expect(validate.mock.calls[0].slice(1)).toEqual([info.template, {}, null, { type: 'object' }, null]);
  expect([state.formErrors, state.formWarnings]).toEqual([[], []]);
  expect(state.formData).toEqual(before);
  vi.restoreAllMocks();
});
