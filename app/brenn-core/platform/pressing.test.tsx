// @vitest-environment happy-dom
import { signal } from '@preact/signals';
import { render } from 'preact';
import { expect, test, vi } from 'vitest';
import { useFrozenWhilePressed } from './pressing';

test('what comes by itself waits until the pointer is released, and its click done', async () => {
  const notice = signal('Saving');
  const Notice = () => <p>{useFrozenWhilePressed(notice.value)}</p>;
  render(<Notice />, document.body);
  const shown = () => document.body.textContent;
  for (const release of ['pointerup', 'contextmenu', 'keydown']) {
    const before = shown();
    dispatchEvent(new Event('pointerdown'));
    notice.value = `Not saved: ${release}`;
    // Gives a wrong redraw time to happen; without this wait the old text would prove nothing.
    await new Promise((drawn) => setTimeout(drawn, 10));
    expect(shown()).toBe(before);
    dispatchEvent(new Event(release));
    // The release ends the press only in a timeout, so the old text must still stand right after
    // the event. `waitFor` then polls until the new one is drawn.
    expect(shown()).toBe(before);
    await vi.waitFor(() => expect(shown()).toBe(notice.value));
  }
});
