// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import '../test-globals';
import { navigate } from '../brenn-core/platform/router';
import { answerRequests } from '../brenn-core/test-requests';
import { isOursAlone } from './one-window';

test('who goes back while a return is being opened, and opens it again, has it for himself', async () => {
  const replies: (() => void)[] = [];
  const sent = answerRequests(async ({ address }) => {
    if (address.endsWith('/openReturn')) await new Promise<void>((come) => replies.push(come));
    return { errorMsg: 'OK' };
  });
  const open = async () => isOursAlone('AAATR1234C', '2024');
  const first = expect(open()).rejects.toThrow();
  navigate('elsewhere');
  await first;
  const second = open();
  await vi.waitFor(() => expect(replies).toHaveLength(2));
  for (const come of replies) {
    come();
    await new Promise((done) => setTimeout(done, 20));
  }
  expect(await second).toBe(true);
  expect(sent.map(({ address }) => address.split('/').at(-1))).toEqual(['openReturn', 'openReturn']);
});
