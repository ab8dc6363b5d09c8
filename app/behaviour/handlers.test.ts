// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { element, showPage, shownOf } from '../test-page';
import { state } from '../brenn-core/return-state';
import { deletePending } from './handlers';

const fire = (selector: string, event: Event) => element(selector).dispatchEvent(event);
/**
 * The events bubble, so that a listener on an element further up hears them too.
 */
const happens = (name: string) => new Event(name, { bubbles: true });

// What the attributes say about a table goes before `callback`: the second and third buttons name
// `own`, yet it isn't called for them. It has its turn when nothing else applies, and a button
// without attributes calls nothing.
test.each([
  ['class="vesk_repetative_delete" removerepetitive="table"', 'removeHandler'],
  ['removerepetitive="table" callback="own"', 'removeAllSelected'],
  ['removerepetitive="false" remove_all="one,two" callback="own"', 'removeAllRT'],
  ['callback="own"', 'own'],
  ['', undefined],
])('a confirmed deletion of <button %s> is done by %s alone', (attributes, name) => {
  const names = ['removeHandler', 'removeAllSelected', 'removeAllRT', 'own'];
  const called: string[] = [];
  for (const name of names) vi.stubGlobal(name, () => called.push(name));
  showPage(`<button ${attributes}></button>`);
  deletePending();
  element('button').classList.add('currentRemoveRef');
  deletePending();
  deletePending();
  // Three calls give at most one entry. The first comes before the button is marked with
  // `currentRemoveRef`, and the third finds the deletion already done.
  expect(called).toEqual(name ? [name] : []);
  vi.unstubAllGlobals();
});

// A search of blanks hides nothing, and capitals don't matter: BANK finds the item with "A bank".
test.each([
  ['  ', ['one', 'two']],
  ['BANK', ['one']],
])('the search for %j shows the items that hold it', (text, shown) => {
  showPage(`<div class="modal"><input type="search"><p class="accordion1" id="one">A bank</p>
    <p class="accordion1" id="two">Other</p></div>`);
  element('input').value = text;
  fire('input', happens('keyup'));
  expect(shownOf('p')).toEqual(shown);
});

test('a counter says how many characters were left when the key went down', () => {
  showPage(`<div class="vesk_remaining_characters_div"><input maxlength="10">
    <i class="vesk_remaining_char_count">-</i></div>`);
  const counted = [8, 10, 11].map((length) => {
    element('input').value = 'x'.repeat(length);
    fire('input', happens('keydown'));
    return element('i').textContent;
  });
  // With a limit of 10, a length of 8 leaves 2. A value set by a script may exceed `maxlength`,
  // and 11 characters still give 0 instead of -1.
  expect(counted).toEqual(['2', '0', '0']);
});

test('a radio button stands for two hidden fields, but not when a script clicks it', () => {
  const page = showPage(`<div class="duplicate_radio_handler_div"><input type="radio" value="Y" dispval="Yes">
    <input class="duplicate_radio_actualfield" formcontrolname="S_Flag">
    <input class="duplicate_radio_dispfield" formcontrolname="S_DispFlag"></div>`);
  const answers = () => Object.values(page.form.value);
  element('[type="radio"]').click();
  // The browser marks an event from `click()` as not trusted, so the hidden fields stay empty.
  expect(answers()).toEqual([null, null]);
  const byHand = happens('click');
  // The constructor has no option for `isTrusted`, so the property is defined on the event itself
  // to imitate a click by hand.
  Object.defineProperty(byHand, 'isTrusted', { value: true });
  fire('[type="radio"]', byHand);
  // The first hidden field takes the button's `value`, the second its `dispval`.
  expect(answers()).toEqual(['Y', 'Yes']);
  expect(state.localFormData).toMatchObject({ S_Flag: 'Y' });
});
