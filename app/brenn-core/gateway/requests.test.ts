// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '../platform/environment';
import { service } from '../service-invoker';
import { answerRequests } from '../test-requests';

const FAILED = 'Something bad happened; please try again later.';
const address = 'https://portal.test/list';

beforeEach(() => {
  service.offlineFlag = false;
  // The port matters below. The address with port 34001 begins with this very text, so comparing
  // only the beginnings would hand the key to a different server.
  environment.master.offlineMaster = 'http://127.0.0.1:3400';
  sessionStorage.setItem('runKey', 'secret');
});

test('a call without options waits to be started, is sent once and fails with the one message', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const sent = answerRequests(() => 404);
  const call = service.callApi('GET', address) as { start(): Promise<unknown> };
  expect(sent).toHaveLength(0);
  // The caller sees only the general text; the status and the body of the reply go to the console.
  await expect(call.start()).rejects.toThrow(FAILED);
  expect(sent).toHaveLength(1);
  expect(log).toHaveBeenCalledWith('Backend returned code 404, body was: out of order');
});

test('a failed call is repeated as often as asked, a promise never', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const sent = answerRequests(() => 500);
  // With `async: false` the result is an object that sends nothing before `start()`, and 1 request
  // plus 2 repeats makes 3. Without it a promise comes back and `retry` has no effect, so the
  // count only goes from 3 to 4.
  const call = service.callApi('GET', address, null, { async: false, retry: 2 });
  await expect((call as { start(): Promise<unknown> }).start()).rejects.toThrow(FAILED);
  expect(sent).toHaveLength(3);
  await expect(service.callApi('GET', address, null, { retry: 2 })).rejects.toThrow(FAILED);
  expect(sent).toHaveLength(4);
});

test('only the local back end gets the key of this run', async () => {
  const sent = answerRequests();
  // The offline flag is still off here, so this note is dropped. Otherwise `sent` would hold four
  // requests instead of three.
  service.loggerOffline('not offline yet');
  service.setOfflineFlag();
  service.loggerOffline('a note');
  await service.callApi('GET', address, undefined, {});
  await service.callApi('GET', 'http://127.0.0.1:34001/x', { id: 1 }, {});
  expect(sent.map(({ headers }) => headers['x-run-key'])).toEqual(['secret', undefined, undefined]);
  // Browsers would refuse a body here.
  expect(sent[2].body).toBeUndefined();
  expect(sent[0]).toMatchObject({
    address: 'http://127.0.0.1:3400/apiLogs',
    body: { response: 'a note' },
  });
});
