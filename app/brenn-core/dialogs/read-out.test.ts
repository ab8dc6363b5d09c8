/*
 * Checks on fake timers that a second message cancels the clearing planned for the first.
 */
import { expect, test, vi } from 'vitest';
import { beingRead, readOut } from './read-out';

test('a message that follows another soon is read out as long', () => {
  vi.useFakeTimers();
  readOut('The file is saved.');
  vi.advanceTimersByTime(1000);
  readOut('The return is saved.');
  vi.advanceTimersByTime(1500);
  // At 2500 ms the first message's clearing, due at 2000, would have struck; the second's is due
  // at 1000 + 2000 = 3000.
  expect(beingRead.value).toBe('The return is saved.');
  vi.advanceTimersByTime(500);
  expect(beingRead.value).toBe('');
});
