// @vitest-environment happy-dom
/**
 * The program calls the operations of the objects that it shares with scripts: if a script replaces one, the
 * replacement is called.
 */
import { render } from 'preact';
import { beforeEach, expect, test, vi } from 'vitest';
import type { FormData } from '../engine/context';
import type { FieldData, PageData, RowsData } from '../form/define';
import { alertOnView } from './brenn-core/dialogs/alert';
import { openingFailed } from './brenn-core/open-return';
import { environment } from './brenn-core/platform/environment';
import { navigate, url, visit } from './brenn-core/platform/router';
import type { Control, Group } from './brenn-core/return/form';
import { returnChanged, state } from './brenn-core/return/return-state';
import { releasePage } from './brenn-core/release-page';
import { formDataService } from './brenn-core/services';
import { answerRequests } from './brenn-core/test-requests';
import { pageIsLeft, securitiesFound } from './brenn-core/pages/page-events';
import { navigateToITR } from './offline/begin-return';
import { openRecord } from './offline/open-record';
import { QuestionnaireComponent } from './offline/questionnaire';
import { Elements } from './return-page/elements/elements';
import { Exit } from './return-page/exit';
import { SheetProvider } from './return-page/page/context';
import { ReturnPage } from './return-page/page/return-page';
import { startPage } from './return-page/page/start-page';
import { element, showPage } from './test-page';

vi.mock('./brenn-core/platform/save-as', () => ({ saveAs: () => {} }));
vi.mock(import('./brenn-core/open-return'), async (original) => ({
  ...(await original()),
  computeNewReturn: async (itrType, answers) => ({ itrType, ...answers }),
}));

const question: PageData = {
  name: 'Pre10',
  id: 'preliminary_wizard/wizard_pages/Pre10',
  module: 'wizard_pages',
  title: '',
  rowOf: [],
  moves: [],
  leave: [],
  readOnly: false,
  body: [
    { is: 'field', key: 'PRE10', ruleKey: 'PRE10', entity: '', name: 'PRE10', label: '', kind: 'yesNo' },
  ],
  answers: { Y: { event: 'pre11', place: 'Pre10_3171' }, N: { event: 'pre11page', place: 'maincontent' } },
  tables: {},
};

// Browsers set `window.event`; the test environment does not.
document.addEventListener('click', (event) => (window.event = event), true);

beforeEach(() => {
  render(null, document.body);
  answerRequests(({ address }) => {
    if (address.includes('/wizard_pages/')) return question;
    return address.includes('/isin') ? [] : {};
  });
  // The timer of the drop-down search would still run after the last test.
  window.enableDropdownSearch = false;
  environment.draftKey = '1234567890123456';
  environment.master.masterURL = 'https://portal.test';
  navigate('/sample');
  formDataService.metaData = {
    sample: { next: { value: { page: 'next_page' } } },
    Pre10: { pre11: { value: { page: 'Pre11' } } },
  };
});

const { ServiceInvoker, formDataService: screens, draftCaller, agCallbackUtils, KeltoUtills } = window;
const service = ServiceInvoker.component;
const text = expect.any(String);
const stored = ['itr7', '2024', {}] as const;
const template = { errorMsg: 'OK', messages: [{ code: 'DATA_INSERTION_SUCCESS_FLAG' }] };

/** Waits for an autosave. */
async function waitForSave() {
  vi.useFakeTimers();
  service.autoSavedraft();
  await vi.advanceTimersByTimeAsync(environment.draftInterval * 1000);
  vi.useRealTimers();
}

/** Opens a stored draft, as its "Edit" button does. */
const editDraft = () =>
  openRecord({
    id: 1,
    kind: 'draft',
    pan: 'AAATR1234C',
    fullName: '',
    modified_date: '',
    assessmentyr: '2024',
    itrType: 'itr7',
    formdata: service.encryptUsingAES256({ itrType: 'itr7', A_B: 'stored' }),
  });
const edited = ['itr7', '2024', expect.objectContaining({ A_B: 'stored', OrgFirmInfo_PAN: 'AAATR1234C' })];

/**
 * Columns: the replaced operation, the object that has it, the action of the program that should call it, and the
 * expected arguments.
 */
test.each<[string, object, () => unknown, unknown[]]>([
  ['errorAlert', service, () => openingFailed('template'), [false, text]],
  ['openNSDLUrl', service, () => service.navigateForDeductionOffline('BUTTON'), [text]],
  ['mask', screens.component, () => service.printExportDataUri('page'), []],
  ['unmask', screens.component, () => service.printDataUri(''), []],
  ['printDataUri', service, () => service.printExportDataUri('page'), [text]],
  ['validateReqObj', service, () => service.downloadJson(), [{}, true]],
  ['saveDraft', service, () => service.draftSave(true), []],
  ['processAutoSaveData', service, () => service.draftSave(), []],
  [
    'autoSaveDraft',
    service,
    () => service.draftSave(),
    [template, expect.objectContaining({ itrType: 'itr7' })],
  ],
  ['draftSave', service, waitForSave, []],
  ['sendSlaStatus', service, () => service.slaStart(), [{ status: 'start' }]],
  ['loadCountry', service, () => service.callDropdownMethod('loadCountry'), [1]],
  ['submitReturn', service, () => service.submitITRV('done'), ['done', true]],
  ['submitOffline', service, () => service.submitReturn('done'), ['done', expect.any(Object)]],
  ['setParentRoute', service, () => service.everifyLib(), [text]],
  ['viewDraft', service, () => service.returnPaymentCall(), []],
  ['_navigateToItr', service, () => ServiceInvoker.navigateItrCaller(...stored), [...stored]],
  [
    '_navigateToItr',
    draftCaller.component as object,
    () => draftCaller.navigateItrCaller(...stored),
    [...stored],
  ],
  ['navigateItrCaller', draftCaller, editDraft, edited],
  ['_navigateToItr', draftCaller.component as object, editDraft, edited],
  ['getPagePath', window, () => navigateToITR('itr7'), ['select_schedule_7']],
  ['navigateToITR', draftCaller.component as object, editDraft, ['itr7']],
  ['hidePopovers', agCallbackUtils, () => pageIsLeft.announce(), []],
  ['updateISINDDOptions', window, () => securitiesFound.announce([], {}), [[], {}]],
  ['setYesOrNo139', window, () => agCallbackUtils.hideandShowofDivBasedOn1398a(11), []],
  [
    'itr7115TDPaymentsHandler',
    KeltoUtills,
    () => KeltoUtills.calculate115TDIntersetPayable('2024-04-16', 5000),
    ['itr7', '2024-04-16', true],
  ],
])('a script’s own %s is heard', async (operation, owner, work, told) => {
  showPage('', { OrgFirmInfo_PAN: 'AAATR1234C' });
  returnChanged();
  service.setOfflineFlag();
  window.templateInfo.itr7_2024 = { template: {} };
  answerRequests(({ address }) => (address.endsWith('preview') ? new Response('%PDF') : template));
  service.routingPath = 'module/page';
  service.pagenames = ['page'];
  const before = Reflect.get(owner, operation);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const own = vi.fn(() => '');
  Object.assign(owner, { [operation]: own });
  await work();
  Object.assign(owner, { [operation]: before });
  expect(own.mock.calls[0]).toEqual(told);
});

test('a script does its part, and goes on with what was there before', () => {
  const { errorAlert } = service;
  const own: typeof errorAlert = (isDone, message) => errorAlert(isDone, `${message} Call us.`);
  Object.assign(service, { errorAlert: own });
  openingFailed('template');
  Object.assign(service, { errorAlert });
  expect(alertOnView.value?.message).toMatch(/ Call us.$/);
});

/** A page of the return, with a button that saves it. */
function aPage() {
  const page = showPage('<input formcontrolname="A_B" />', { OrgFirmInfo_PAN: 'AAATR1234C' });
  page.setValues({ A_B: 'typed' });
  const exit = { event: 'next', text: 'Next', how: 'validated', decides: {} } as const;
  page.definition.leave.push(exit);
  render(<Exit page={page} exit={exit} />, document.body);
}
async function aQuestion() {
  showPage('');
  document.body.replaceChildren();
  navigate('/wizard_pages/Pre10');
  render(<QuestionnaireComponent />, document.body);
  await vi.waitFor(() => expect(element('[value=Y]')).toBeTruthy());
}

const fieldOf = (key: string, kind: FieldData['kind']): FieldData => {
  const [entity, name] = key.split('_');
  return { is: 'field', key, ruleKey: key, entity, name, label: name, kind };
};
/** Draws a page with its real inputs. */
function draw(formData: FormData, body: PageData['body'], tables: PageData['tables'] = {}) {
  const shown = new ReturnPage({ ...showPage('', formData).definition, body, tables });
  render(
    <SheetProvider value={shown.sheet}>
      <Elements elements={body} />
    </SheetProvider>,
    document.body,
  );
  return shown;
}

/** A page with a table whose rows are edited in the list itself, or in an editor below it. */
function aTable(by: 'list' | 'editor' = 'list') {
  const field = fieldOf('T_A', 'text');
  const entry = by === 'list' ? { by } : { by, popUp: false, elements: [field] };
  const body: RowsData[] = [{ is: 'rows', table: 'T', title: 'T', columns: ['T_A'], entry, totals: [] }];
  const tables = { T: { name: 'T', fields: [field], nested: [] } };
  const shown = draw({ T: [{ T_A: 'a' }] }, body, tables);
  return shown as typeof shown & Record<'TFields' | 'addTFields', () => unknown>;
}
const ADD = '.addDetailsButton';

async function anEditor() {
  aTable('editor');
  element(ADD).click();
  await vi.waitFor(() => expect(element('.editor-exits')).toBeTruthy());
}

const page = () => window.markFormGroupUnTouched.component;
const utilService = () => page().utilService;
const form = () => page().form;

const click = expect.any(Event);
const answered = ['Pre10', 'pre11', true, false, 'Pre10_3171', click];
const row = () => [{}, undefined, -1, expect.any(Object), expect.objectContaining({ A_B: 'typed' })];

/**
 * Columns: the element that the user presses, the page, the operation that should be called, the object that has it,
 * and the expected arguments.
 */
test.each<[string, () => unknown, string, () => object, () => unknown[]]>([
  ['button', aPage, 'navigateToComponent', page, () => ['next_page', true, false, click]],
  ['button', aPage, 'utillNavigate', utilService, () => [form(), 'next_page', true, false, click, ...row()]],
  ['button', aPage, 'savePage', utilService, () => [{}, true]],
  ['button', aPage, 'setSelectBoxData', utilService, () => []],
  ['button', aPage, 'saveFormData', () => formDataService, () => [expect.objectContaining({ A_B: 'typed' })]],
  [ADD, aTable, 'addTFields', page, () => []],
  ['.editor-exits button', anEditor, 'updateRepOnAdd', () => window, () => [click]],
  ['[value=Y]', aQuestion, 'executeRouteEvent', page, () => answered],
  ['[value=Y]', aQuestion, 'executeRouteEvent', utilService, () => [form(), ...answered]],
  [
    '[value=Y]',
    aQuestion,
    'navigate',
    utilService,
    () => ['Pre10', 'pre11', 'Pre10_3171', { PRE10: 'Y' }, click],
  ],
])('%s of %o is pressed: a script’s own %s is heard', async (pressed, show, operation, owner, told) => {
  await show();
  const own = vi.spyOn(owner() as Record<string, () => unknown>, operation).mockReturnValue(undefined);
  const expected = told();
  element(pressed).click();
  expect(own.mock.calls).toEqual([expected]);
  own.mockRestore();
});

const fails = () => {
  throw new Error('a fault in a script');
};
const givesNothing = () => {};
const putsBack = () => void (state.formData.A_B = 'older');
const press = () => element('button').click();
const goBack = () => releasePage('/before', true);

test.each<[string, () => object, unknown, leave?: () => void]>([
  ['navigateToComponent', page, fails],
  ['utillNavigate', utilService, fails],
  ['markFormGroupTouchedForm', utilService, fails],
  ['savePage', utilService, fails],
  ['savePage', utilService, fails, goBack],
  ['saveFormData', () => formDataService, fails],
  ['saveFormData', () => formDataService, givesNothing],
  ['readMetaDataByEvent', () => formDataService, fails],
  ['readMetaDataByEvent', () => formDataService, givesNothing],
  ['setSelectBoxData', utilService, fails],
  ['setSelectBoxData', utilService, putsBack],
  ['setRadioDispValue', () => agCallbackUtils, putsBack],
  ['setDataStoreValues', () => window.jsonMapper, fails],
  ['dataStore', () => window, {}],
  ['getPagePath', () => window, fails],
  ['getPagePath', () => window, givesNothing],
])('a script’s own %s costs no answer and holds nobody: %o, %o', (name, owner, own, leave = press) => {
  aPage();
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const place = owner();
  const before = Reflect.get(place, name);
  Object.assign(place, { [name]: own });
  leave();
  Object.assign(place, { [name]: before });
  expect(state.formData.A_B).toBe('typed');
  if (leave === press) expect(url.value).toBe('/next_page');
  if (own !== givesNothing && own !== putsBack) expect(log).toHaveBeenCalled();
  log.mockRestore();
});

test('as a page starts, a script’s own functions are heard, in this order', async () => {
  const heard: string[] = [];
  const own = (owner: object, ...names: string[]) => {
    for (const name of names)
      vi.spyOn(owner as Record<string, () => void>, name).mockImplementation(() => void heard.push(name));
  };
  const shown = showPage('<input formcontrolname="A_B" />');
  state.validateAllFields = true;
  own(window.ServiceInvoker.component, 'darkTheme');
  own(window, 'callJSMethods');
  own(window.agCallbackUtils, 'startHyperLoop', 'expandAll', 'pageCallBack');
  own(shown, 'markFormGroupTouchedForm');
  startPage(shown, document.body);
  await vi.waitFor(() => expect(heard).toContain('pageCallBack'));
  const callback = ['startHyperLoop', 'expandAll', 'markFormGroupTouchedForm', 'pageCallBack'];
  expect(heard).toEqual(['darkTheme', 'callJSMethods', ...callback]);
  own(formDataService, 'loadScript');
  startPage(shown, document.body);
  expect(heard.slice(-3)).toEqual(['darkTheme', 'loadScript', 'callJSMethods']);
  vi.restoreAllMocks();
});

test.each([
  ['waits until it is drawn', undefined, 1],
  ['does not wait', true, 0],
])('a row that a script adds %s', async (_case, isAtOnce, times) => {
  vi.useFakeTimers();
  const shown = showPage(
    '<div class="corvaneqivcmp_repeativetemplate" entityname="T"></div><button>+</button>',
  );
  const added = vi.spyOn(window, 'ngAddHandler');
  const button = element<HTMLButtonElement>('button');
  button.addEventListener('click', () =>
    (shown as never as Record<string, (now?: boolean) => void>).addTFields(isAtOnce),
  );
  button.click();
  expect([state.localFormData.T, button.disabled]).toEqual([[{}], true]);
  vi.advanceTimersByTime(100);
  expect([added.mock.calls.length, button.disabled]).toEqual([times, !times]);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a row that the user adds is told to scripts; where one fails to make it, the button can be pressed again', () => {
  vi.useFakeTimers();
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const added = vi.spyOn(window, 'ngAddHandler');
  const shown = aTable();
  const { TFields } = shown;
  const rows = () => shown.tables[0].value;
  shown.TFields = fails;
  element(ADD).click();
  expect([rows().length, element(ADD).disabled, log.mock.calls.length]).toEqual([1, false, 1]);
  shown.TFields = () => {
    const row = TFields.call(shown) as Group;
    (row.controls.T_A as Control).show('own');
    return row;
  };
  element(ADD).click();
  expect([rows()[1], element(ADD).disabled]).toEqual([{ T_A: 'own' }, true]);
  vi.advanceTimersByTime(100);
  expect([added.mock.calls, element(ADD).disabled]).toEqual([[['T']], false]);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('what takes the row of a pop-up for a script is locked until that has happened', () => {
  vi.useFakeTimers();
  const shown = showPage('<div class="modal"><input formcontrolname="A_B"><button>+</button></div>');
  const own = vi.spyOn(window, 'updateRepOnAdd').mockReturnValue(true);
  const { validateModalForm } = shown as never as Record<string, (event: Event) => void>;
  const button = element('button');
  button.addEventListener('click', validateModalForm);
  button.click();
  vi.advanceTimersByTime(499);
  expect([shown.form.touched, button.style.pointerEvents, own.mock.calls]).toEqual([true, 'none', []]);
  vi.advanceTimersByTime(1);
  expect([button.style.pointerEvents, own.mock.calls]).toEqual(['auto', [[click]]]);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a script opens the row of a mistake in its own way; where it fails, the program does', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { openRepetitivePopup } = window;
  const seen: unknown[] = [];
  const follow = (own: () => void, by: 'list' | 'editor' = 'editor') => {
    const shown = aTable(by);
    Object.assign(state, { validateAllFields: true, invalidEntityName: 'T', invalidEntityIndex: 0 });
    window.openRepetitivePopup = own;
    startPage(shown, document.body);
    return shown;
  };
  const first = follow(() => void seen.push(state.errRepetitivePlugin, state.invalidEntityIndex));
  await vi.waitFor(() => expect(seen).toEqual([element('[entityname=T]'), 0]));
  expect([first.tables[0].editor.value, state.validateAllFields]).toEqual([undefined, false]);
  for (const own of [fails, openRepetitivePopup]) {
    const { tables } = follow(own);
    await vi.waitFor(() => expect(tables[0].editor.value?.place.index).toBe(0));
  }
  // A row that is typed in its list shows its mistake together with all others of the page.
  const typed = follow(openRepetitivePopup, 'list');
  await vi.waitFor(() => expect(typed.submitted.value).toBe(true));
  expect(log).toHaveBeenCalled();
  window.openRepetitivePopup = openRepetitivePopup;
  vi.restoreAllMocks();
});

test('an amount takes the text that a script sends with “change”, but not its own old text', async () => {
  const { form } = draw({ A_B: 5 }, [fieldOf('A_B', 'amount')]);
  const send = (text: string) => {
    element('#A_B').value = text;
    window.triggerJSEvent(element('#A_B'), 'change');
    return form.value.A_B;
  };
  expect(send('45')).toBe(45);
  element('#A_B').dispatchEvent(new Event('blur'));
  await vi.waitFor(() => expect(element('#A_B').value).toBe('45'));
  window.FormHandlerUtils.clearAnInputValue(element('#A_B'));
  expect(form.value.A_B).toBeNull();
});

test('a script that lets the user go later, and says nothing, keeps nothing from what follows', async () => {
  const shown = showPage('');
  const { navigateToComponent } = shown;
  Object.assign(shown, {
    navigateToComponent: (...told: Parameters<typeof navigateToComponent>) =>
      void setTimeout(() => navigateToComponent.apply(shown, told)),
  });
  shown.openPage('add_row', { table: 'T', index: -1 });
  expect(url.value).toBe('/sample');
  await vi.waitFor(() => expect(url.value).toBe('/add_row'));
  expect(visit()).toMatchObject({ from: { page: 'sample', row: { table: 'T' } } });
  expect(state.localFormData._RT).toEqual({ RT_EntityName: 'T', RTIndex: -1 });
});

test.each([
  ['', page],
  [', though a script fails at its page', page],
  [', though a script fails on the way on', utilService],
])('an answer of the questionnaire is stored under its question%s', async (fault, owner) => {
  await aQuestion();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  if (fault) Object.assign(owner(), { executeRouteEvent: fails });
  element('[value=Y]').click();
  expect(state.formData).toMatchObject({ PRE10: 'Y', WP_questions_PRE10: 'Y' });
});
