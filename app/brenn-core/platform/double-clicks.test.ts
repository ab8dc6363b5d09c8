// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { ignoreStrayDoubleClicks } from './double-clicks';

test('the second click of a double click counts only for what the first has hit', () => {
  document.body.innerHTML =
    '<button id="save"><i id="icon"></i></button><button id="next"></button><label id="text" for="tick"></label><input id="tick" type="checkbox">';
  ignoreStrayDoubleClicks();
  const clicked: string[] = [];
  document.body.addEventListener('click', ({ target }) => clicked.push((target as Element).id));
  const click = (id: string, detail: number) =>
    document.getElementById(id)!.dispatchEvent(new MouseEvent('click', { detail, bubbles: true }));
  click('save', 1);
  // The first click recorded `save`, so this one is stopped before it reaches the listener on the
  // body.
  click('next', 2);
  // The icon lies inside `save` and resolves to that button, so its second click passes.
  click('icon', 2);
  click('next', 0);
  click('next', 1);
  expect(clicked.splice(0)).toEqual(['save', 'icon', 'next', 'next']);
  // A browser repeats the click on a label for its field, with the same click count.
  for (const count of [1, 2]) for (const id of ['text', 'tick']) click(id, count);
  // The label resolves to its checkbox, which the clicks with count 1 recorded as first, so its
  // second click passes too. The earlier `splice(0)` emptied the list.
  expect(clicked.filter((id) => id === 'text')).toHaveLength(2);
});
