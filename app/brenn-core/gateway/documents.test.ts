// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { alertOnView } from '../dialogs/alert';
import { loading } from '../dialogs/busy';
import { beingRead } from '../dialogs/read-out';
import { environment } from '../platform/environment';
import { paths } from '../pages/page-path';
import { startReturn, state } from '../return/return-state';
import { service } from '../service-invoker';
import { answerRequests } from '../test-requests';

/**
 * Vitest moves vi.mock above the imports, so a mock that its factory uses must be made by
 * vi.hoisted, or it would not exist yet when the factory runs.
 */
const jsonOfOpenReturn = vi.hoisted(() => vi.fn());
vi.mock('../return/check', () => ({
  jsonOfOpenReturn,
  jsonNow: () => {},
  loadTemplateInfo: async () => ({}),
}));
const saveAs = vi.hoisted(() => vi.fn());
vi.mock('../platform/save-as', () => ({ saveAs }));

/**
 * Read as text, the bytes are "%PDF". By this beginning downloadFiled tells a document from an
 * error message.
 */
const PDF = new Uint8Array([37, 80, 68, 70]);

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  saveAs.mockReset();
  paths.pagesPathInfo = {};
  Object.assign(environment.master, {
    offlineMaster: 'http://127.0.0.1:3400',
    masterURL: 'https://portal.test',
  });
  service.offlineFlag = true;
  alertOnView.value = undefined;
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', OrgFirmInfo_PAN: 'AAATR1234C' });
  state.filed = service.newFiling('77', '', '');
});

const saved = async () => {
  // If nothing was saved, lastCall is undefined and the destructuring throws, so the test fails
  // here.
  const [content, name] = saveAs.mock.lastCall as [Blob, string];
  return [name, await content.text()];
};

test('the return JSON is one line in a file named after the PAN, the year and the minute', async () => {
  // Months count from zero, so 10 is November. Hours and minutes are not padded: 14:07 ends the
  // name with "14-7", a form that savedAt can read as well.
  vi.setSystemTime(new Date(2024, 10, 9, 14, 7));
  jsonOfOpenReturn.mockResolvedValue({ ITR: { ITR7: {} } });
  await service.downloadJson();
  expect(await saved()).toEqual(['AAATR1234C_upload_2024-25_09-11-2024-14-7.json', '{"ITR":{"ITR7":{}}}']);
  expect(service.formatDate(false)).toBe('2024-11-09');
  jsonOfOpenReturn.mockRejectedValue(new Error());
  await service.downloadJson();
  expect(alertOnView.value?.icon).toBe('warning');
});

test('the preview is printed or kept, and a review page goes to the printer as Base64', async () => {
  const sent = answerRequests(({ address }) =>
    address.endsWith('preview') ? new Response(PDF) : { errorMsg: 'OK' },
  );
  await service.offlinePluginDownloadPrint(true);
  expect(saveAs).not.toHaveBeenCalled();
  await service.offlinePluginDownloadPrint();
  expect(await saved()).toEqual(['itr7_preview.pdf', '%PDF']);
  // The browser itself shows the saved file, so the message is for screen readers only.
  vi.advanceTimersByTime(200);
  expect(beingRead.value).toBe('Look for itr7_preview.pdf among your downloads.');
  expect(alertOnView.value).toBeUndefined();
  // Not awaited yet, so that another return opens while the PDF is under way. The file must still
  // bear the PAN AAATR1234C, which was read before the request.
  const review = service.offlinePluginDownloadPrint(false, 'preview_page');
  startReturn({ itrType: 'itr7', OrgFirmInfo_PAN: 'AAATS4321D' });
  await review;
  expect(await saved()).toEqual(['AAATR1234C_preview_page.pdf', '%PDF']);
  expect(sent.map(({ body }) => body.printFlag)).toEqual([true, false, false]);

  // Without permission to print, the method returns before its first request, so the count stays
  // at the three previews from above.
  service.mayPrint = () => false;
  await service.printExportDataUri('preview_page');
  expect(sent).toHaveLength(3);
  service.mayPrint = () => true;
  // One call makes two requests, first for the preview and then for the printer. Hence the
  // printer's is the last one here, and the preview's is the last but one below.
  await service.printExportDataUri('preview_page');
  expect(sent.at(-1)).toMatchObject({
    address: 'http://127.0.0.1:3400/print',
    body: { request: btoa('%PDF') },
  });
  // Given an element instead of a name, the service takes the page from the form around it:
  // "own_page_form1" leads to "own_page".
  document.body.innerHTML = '<form page_formname="own_page_form1"><p></p></form>';
  await service.printExportDataUri(document.querySelector('p')!);
  expect(sent.at(-2)).toMatchObject({ body: { page: 'own_page' } });
});

test('the program has as long as it needs for a PDF, the portal has not', async () => {
  const limit = vi.spyOn(AbortSignal, 'timeout');
  answerRequests(() => new Response(PDF));
  await service.offlinePluginDownloadPrint();
  expect(limit).not.toHaveBeenCalled();
  await service.downloadITRV();
  expect(limit).toHaveBeenCalledOnce();
});

test('the documents of the filed return come from the portal with its login', async () => {
  const sent = answerRequests(() => new Response(PDF));
  await service.downloadITRV();
  await service.downloadacknowledment();
  // The year goes out as "2024", not as the span "2024-25" that the name of the JSON file has.
  expect(sent).toMatchObject([
    { credentials: 'include', body: { ackNum: '77', entityNum: 'AAATR1234C', ay: '2024' } },
    { credentials: 'include', body: { ackNum: '77', ay: '2024' } },
  ]);
  expect((await saved())[0]).toBe('Pdf_77.pdf');

  saveAs.mockReset();
  // This error comes as a successful reply. Its text begins with a brace and not with "%PDF", so
  // it is parsed and its first message is shown.
  answerRequests(() => ({ messages: [{ code: 'PX00401', desc: 'Log in first.' }] }));
  await service.downloadITRV();
  expect(saveAs).not.toHaveBeenCalled();
  expect(alertOnView.value?.message).toBe('Log in first.');
});

test.each([
  ['printDataUri', 500, 'Error in printing, Please try later'],
  ['offlinePluginDownloadPrint', 500, 'Something went wrong, Please try later'],
  ['offlinePluginDownloadPrint', 503, 'No printer took the file'],
  ['downloadITRV', 404, 'Something went wrong, please try after sometime'],
] as const)('when %s fails with %i the user reads "%s"', async (operation, status, message) => {
  // The same body goes with each status, but only 503 lets its reason through, cut at the first
  // colon and space.
  answerRequests(() => Response.json({ errorMsg: 'No printer took the file: lp is missing' }, { status }));
  loading.value = true;
  // Only printDataUri uses this as an address. For offlinePluginDownloadPrint it is a truthy
  // printFlag, and downloadITRV takes no argument.
  await (service[operation] as (argument: never) => Promise<void>)(
    'data:application/pdf;base64,JVBERg==' as never,
  );
  vi.advanceTimersByTime(1);
  expect(alertOnView.value).toEqual({ icon: 'warning', message });
  // downloadFiled itself neither shows nor hides the busy indicator, so there is nothing to expect
  // of it here.
  if (operation !== 'downloadITRV') expect(loading.value).toBe(false);
});
