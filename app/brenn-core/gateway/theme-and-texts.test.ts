// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import type { ErrorRecord } from '../return/return-state';
import { alertOnView } from '../dialogs/alert';
import { edition, templateInfo } from '../return/rules';
import { service } from '../service-invoker';
import { answerRequests } from '../test-requests';

/**
 * Reads the attribute as written, since the `src` property would give relative addresses resolved
 * against the document.
 */
const images = () => Array.from(document.querySelectorAll('img'), (image) => image.getAttribute('src'));

beforeEach(() => {
  // The four addresses cover a light name, a name already dark, a name with another ending after
  // an underscore, and an embedded image whose data happen to end in `_d`.
  document.body.innerHTML = ['a/Info.svg', 'a/Info_d.svg', 'delete_dis.svg', 'data:image/png;base64,a/b.c_d']
    .map((address) => `<img src="${address}">`)
    .join('');
  // The tests share one service and change these flags, so each test has to start from the same
  // values.
  Object.assign(service, { themeControl: false, offlineFlag: true, isDarkMode: false });
});

test('images follow the theme in their two variants', () => {
  service.themeChange();
  // A dark name does not get a second `_d`, and the embedded image is left alone.
  expect(images()).toEqual([
    'a/Info_d.svg',
    'a/Info_d.svg',
    'delete_dis_d.svg',
    'data:image/png;base64,a/b.c_d',
  ]);
  // Switching back removes only `_d`: `delete_dis` keeps its own ending.
  service.themeChange();
  expect(images()).toEqual(['a/Info.svg', 'a/Info.svg', 'delete_dis.svg', 'data:image/png;base64,a/b.c_d']);
});

test('the portal’s choice of a theme is followed there only', () => {
  service.darkImage([document.querySelector('img')!]);
  service.brennUtilService.themeVal.value = 'D';
  expect(images()[0]).toBe('a/Info.svg');
  // With the flag off, the value `D` that was ignored before takes effect as soon as the image is
  // passed in again.
  service.offlineFlag = false;
  service.darkImage([document.querySelector('img')!]);
  expect(images()[0]).toBe('a/Info_d.svg');
  // An unknown value leaves the images in the theme they had.
  service.brennUtilService.themeVal.value = 'other' as never;
  expect(images()[0]).toBe('a/Info_d.svg');
  service.brennUtilService.themeVal.value = 'L';
  expect(images()[0]).toBe('a/Info.svg');
});

test('common texts are filled, and stay when the next ones cannot be had', async () => {
  answerRequests(() => ({ greeting: 'Dear {name}, {name}' }));
  await service.translateCommonData('en');
  // The failed request for `hi` must leave the English texts in place, which the next lines read.
  answerRequests(() => 404);
  await service.translateCommonData('hi');
  // Only the first `{name}` is filled, and `$&` arrives literally, although `String.replace` would
  // read it as a pattern for the matched text.
  expect(service.replaceOtherKeys('greeting', ['name'], ['$&'])).toBe('Dear $&, {name}');
  expect(service.replaceOtherKeys('greeting', ['name'])).toBe('Dear {name}, {name}');
  // A key without a text serves as the text itself, and its placeholders are still filled.
  expect(service.replaceOtherKeys('{a} missing', ['a'], ['is'])).toBe('is missing');
  expect(service.translateBreadcrumb('Only ₹ 5')).toBe('Only ₹ 5');
});

test('a looked-up text is told as a warning, and its fallback when there is none', async () => {
  answerRequests(() => ({ known: 'Up to {max}', empty: '' }));
  await service.getLanguageValueforTheKey('known', 'other', '{max}', '5');
  expect(alertOnView.value).toEqual({ icon: 'warning', message: 'Up to 5' });
  // An empty text counts as none, so the fallback is used and filled in the same way.
  await service.getLanguageValueforTheKey('empty', 'At most {max}', '{max}', '5');
  expect(alertOnView.value?.message).toBe('At most 5');
  answerRequests(() => 404);
  // When the request itself fails, the fallback is shown as given, with its placeholder unfilled.
  await service.getLanguageValueforTheKey('known', 'At most {max}', '{max}', '5');
  expect(alertOnView.value?.message).toBe('At most {max}');
});

test.each([
  [true, 'success'],
  [1, 'success'],
  [false, 'warning'],
  ['true', 'warning'],
])('an alert with the flag %s is a %s, and goes by itself', (flag, icon) => {
  // The fake clock has to be in place before the alert starts its timer; otherwise advancing it
  // would not remove the alert.
  vi.useFakeTimers();
  service.errorAlert(flag, 'text');
  expect(alertOnView.value).toEqual({ icon, message: 'text' });
  vi.advanceTimersByTime(5000);
  expect(alertOnView.value).toBeUndefined();
  vi.useRealTimers();
});

test('findings of a schema become rows of the error list, with the suggestion for a message beside', async () => {
  const leaf = (pointerToViolation: string) => ({ message: 'm', pointerToViolation, causingExceptions: [] });
  const rows: ErrorRecord[] = [];
  service.subResSchema(
    {
      message: '',
      pointerToViolation: '#',
      causingExceptions: [
        { message: '', pointerToViolation: '#/x', causingExceptions: [leaf('#/a/b/0/c'), leaf('#')] },
        { message: '', pointerToViolation: '#/y', causingExceptions: null },
        leaf('#/x/1'),
      ],
    },
    rows,
  );
  // Only findings with an empty list of causes become rows, in document order; `#/y`, whose causes
  // are null, gives none. The path loses `#/` and gets dots, while a bare `#` stays.
  expect(rows.map(({ ErrorValidations_ErrField }) => ErrorValidations_ErrField)).toEqual([
    'a.b.0.c',
    '#',
    'x.1',
  ]);

  // The same key stands in two groups to show that the later one wins; an unknown key gives an
  // empty text.
  const errorMsgs = { A: { k1: { suggestion: 'old' } }, B: { k1: { suggestion: 'new' } } };
  Object.assign(templateInfo, { [edition()]: { errorMsgs } });
  expect([service.errorSuggesion('k1'), service.errorSuggesion('k2')]).toEqual(['new', '']);
});

test('the button to print or to download is switched by its text', () => {
  document.body.innerHTML = '<button>Back</button><button>Download the PDF</button>';
  expect(service.enabelDisableBtn(true)).toMatchObject({ disabled: true });
  // With the second flag set, the same page yields an empty text instead of a button.
  expect(service.enabelDisableBtn(true, true)).toBe('');
});
