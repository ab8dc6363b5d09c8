import { expect, test, vi } from 'vitest';
import { _initiateITR, initiateITR, pull, type Screens } from './for-scripts/open-return';
import { newReturn, refreshReturn } from './open-return';
import { inRows, record } from './rules/fixture';
import { createRuleState } from './rules/state';

const metadata = {
  ...record('ITR_AllConstants.FormName', 'string', { formula: "'ITR-7'" }),
  ...record('Tax.Slab', 'number'),
  ...record('Tax.Due', 'number', { formula: '@{Tax.Slab} * 2' }),
  ...record('Tax.Date', 'date', { defaultValue: 'SysDate' }),
  ...record('Tax.Kind', 'string', { defaultValue: 'N' }),
  ...record('Tax.Copy', 'string', { defaultValue: '@{Tax.Kind} + "!"' }),
  ...inRows(['T'], 'A', 'number'),
  ...inRows(['T'], 'B', 'number', { formula: '@{T.A} * 2' }),
  ...inRows(['T', 'T_U'], 'C', 'number'),
};

const files: Record<string, unknown> = {
  'assets/js/uploaditr7_2024.json?v=9': { mappingTemplate: { Tax_Slab: 'R.Slab' } },
  'assets/json/sol_pdms_data/constants/itr7_all_constants.json?v=9': {
    Tax_Slab: 250000,
    Tax_Zero: 0,
    Tax_Text: '0',
  },
};

function screens(more: Partial<typeof files> = {}) {
  const state = {
    formData: { ITR_Form_Ass_Year: 2024, Own: 1 } as Record<string, unknown>,
    prefillFormData: {},
    formErrors: ['old'] as unknown[],
    errors: ['old'] as unknown[],
    submitErrors: true,
  };
  const rules = createRuleState({
    sources: { itr7_2024: { metadata } },
    now: () => new Date(2024, 6, 31),
    loadJson: async (path) => ({ ...files, ...more })[path] ?? false,
  });
  return {
    state,
    rules,
    scriptVersion: '9',
    loadPdmTemplate: async () => {},
    csvMask: vi.fn(),
    csvUnMask: vi.fn(),
    clearPreviousPrefillOnLoad: vi.fn(),
    navigateItrCaller: vi.fn(),
    openingFailed: vi.fn(),
  } satisfies Screens;
}

test('opens a draft: constants and defaults in, everything computed, errors gone, handed back', async () => {
  const s = screens();
  const callback = vi.fn(() => {
    throw new Error('of the caller');
  });
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  await initiateITR(s, 'itr7', true, '2024', { draft: 1 }, false, false, callback);
  expect(s.state).toEqual({
    formData: {
      ITR_Form_Ass_Year: 2024,
      Own: 1,
      itrType: 'itr7',
      ITR_AllConstants_FormType: 'itr7',
      ITR_AllConstants_FormName: 'ITR-7',
      isUploadJSON: false,
      Tax_Slab: 250000,
      Tax_Text: '0',
      Tax_Due: 500000,
      Tax_Date: '2024-07-31',
      Tax_Kind: 'N',
      Tax_Copy: 'N!',
    },
    prefillFormData: { ITR_Form_Ass_Year: 2024, Own: 1 },
    formErrors: [],
    errors: [],
    submitErrors: false,
  });
  expect(callback).toHaveBeenCalledOnce();
  expect(s.navigateItrCaller).toHaveBeenCalledWith(false, 'itr7', '2024', { draft: 1 });
  expect(s.clearPreviousPrefillOnLoad).not.toHaveBeenCalled();
  expect(s.csvMask).not.toHaveBeenCalled();
  error.mockRestore();
});

test('a function that a script has put among the data keeps no return from being opened', async () => {
  const s = screens();
  s.state.formData.own = () => {};
  await initiateITR(s, 'itr7', true, '2024');
  expect(s.openingFailed).not.toHaveBeenCalled();
  expect(s.state.prefillFormData).toEqual({ ITR_Form_Ass_Year: 2024, Own: 1 });
});

test.each<[string, Parameters<typeof initiateITR> extends [unknown, ...infer A] ? A : never, number]>([
  ['a payment', ['itr7', false, '2024', {}, true, true], 0],
  ['an online return', ['itr7', false, undefined, undefined, true], 1],
  ['a new return', ['itr7', false, '2024'], 0],
  ['no form at all', ['template', false, '2024', {}], 0],
])('hands back %s as it should', async (_what, given, times) => {
  const s = screens();
  await initiateITR(s, ...given);
  expect(s.navigateItrCaller).toHaveBeenCalledTimes(times);
});

test.each([
  ['template', { 'assets/js/uploaditr7_2024.json?v=9': false }],
  ['constants', { 'assets/json/sol_pdms_data/constants/itr7_all_constants.json?v=9': false }],
  ['computation', {}],
])('without its %s a return is not opened, and the user is told', async (fault, more) => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const s = screens(more);
  if (fault === 'computation') Object.assign(s.rules, { sources: {} });
  const before = s.state.formData;
  await initiateITR(s, 'itr7', true, '2024', {});
  expect(s.openingFailed).toHaveBeenCalledWith(fault);
  expect(s.csvUnMask).toHaveBeenCalled();
  expect(s.navigateItrCaller).not.toHaveBeenCalled();
  expect(s.state).toMatchObject({ formData: before, formErrors: [] });
  expect(before).toEqual({ ITR_Form_Ass_Year: 2024, Own: 1 });
  error.mockRestore();
});

test('a return of another year is computed by no way in', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const s = screens();
  const formData = (s.state.formData = { itrType: 'itr7', ITR_Form_Ass_Year: 2031, Tax_Slab: 7 });
  await initiateITR(s, 'itr7', true, '2031', {});
  expect(s.openingFailed).toHaveBeenCalledWith('template');
  await expect(newReturn(s, 'itr7', formData)).rejects.toThrow('template');
  await expect(_initiateITR(s, 'itr7')).rejects.toThrow('itr7_2031');
  expect(() => refreshReturn(s.rules, formData)).toThrow('itr7_2031');
  expect(s.state.formData).toEqual({ itrType: 'itr7', ITR_Form_Ass_Year: 2031, Tax_Slab: 7 });
  error.mockRestore();
});

test('a return whose opening is overtaken by another does not reach it', async () => {
  const s = screens();
  const first = initiateITR(s, 'itr7', true, '2024', { of: 'the first' });
  s.state.formData = { ITR_Form_Ass_Year: 2024, Own: 2 };
  await Promise.all([first, initiateITR(s, 'itr7', true, '2024', { of: 'the second' })]);
  expect(s.state.formData.Own).toBe(2);
  expect(s.navigateItrCaller.mock.calls).toEqual([[false, 'itr7', '2024', { of: 'the second' }]]);
});

test('a reopened draft keeps its answers, but neither its old constants nor its old figures', async () => {
  const s = screens();
  await initiateITR(s, 'itr7', true, '2024');
  Object.assign(s.state.formData, { Tax_Kind: 'Y', Tax_Slab: 1, Tax_Due: 2 });
  refreshReturn(s.rules, s.state.formData);
  expect(s.state.formData).toMatchObject({ Tax_Kind: 'Y', Tax_Slab: 250000, Tax_Due: 500000 });
});

test.each([
  ['a file is silent on is proposed', undefined, undefined, 500000],
  ['a file says stays', undefined, 7, 7],
  ['the user has typed stays', null, 7, 7],
  ['the user has emptied stays so', 500000, null, null],
  ['was proposed before another answer changed follows that', 7, 7, 500000],
])('what %s', (_what, proposal, Tax_Offer, comes) => {
  const offer = 'KeltoUtills.setDefaultValue(@{Tax.Offer}, @{Tax.Slab} * 2)';
  const proposing = { ...metadata, ...record('Tax.Offer', 'number', { formula: offer }) };
  const proposals = proposal === undefined ? undefined : { Tax_Offer: proposal };
  const formData = { itrType: 'itr7', ITR_Form_Ass_Year: 2024, Tax_Slab: 250000, Tax_Offer, proposals };
  refreshReturn(createRuleState({ sources: { itr7_2024: { metadata: proposing } } }), formData, !proposals);
  expect(formData.Tax_Offer).toBe(comes);
});

test('a damaged row of a stored draft does not cost the return', () => {
  const { rules } = screens();
  const formData = { itrType: 'itr7', ITR_Form_Ass_Year: 2024, T: [null, { T_A: 2, T_U: 'lost' }, 5], V: 1 };
  refreshReturn(rules, formData);
  expect(formData).toMatchObject({ T: [{ T_A: 2, T_B: 4, T_U: [] }], V: 1 });
});

test('a return JSON becomes form data with the defaults of a new form', () => {
  const template = { Tax_Slab: 'R.Slab', Tax_Kind: 'R.Kind' };
  const pulled = pull(screens(), { itrType: 'itr7', R: { Slab: 5, Kind: 'Y' } } as object, template);
  expect(pulled).toEqual({ Tax_Slab: 5, Tax_Kind: 'Y', Tax_Date: '2024-07-31', Tax_Copy: 'Y!' });
});
