// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { element, showPage, shownOf } from '../../test-page';
import { currentReturn, state } from '../../brenn-core/return/return-state';
import { refundBank } from '../../brenn-core/gateway/bank-accounts';
import { rowsOfTable } from '../../return-page/page/element-models';
import { deletePending } from './handlers';

// With `spy`, the module keeps its real functions but their calls are recorded, so only the refund
// test has to replace one.
vi.mock('../../brenn-core/gateway/bank-accounts', { spy: true });

const fire = (selector: string, event: Event) => element(selector).dispatchEvent(event);
/**
 * The listeners are on the document, so an event fired at an element must bubble to reach them.
 */
const happens = (name: string) => new Event(name, { bubbles: true });

// Each case gives the button's attributes, the rows left and the number of callbacks. The class
// deletes the button's own row, 'a'. `removerepetitive="r"` deletes the ticked row, 'b', and skips
// the callback, because only one branch runs. The value 'false' counts as no table, so
// `remove_all` empties it. The callback is reached only when nothing else applies.
test.each([
  ['class="vesk_repetative_delete" removerepetitive="r"', 'bc', 0],
  ['removerepetitive="r" callback="own"', 'ac', 0],
  ['removerepetitive="false" remove_all="r" callback="own"', '', 0],
  ['callback="own"', 'abc', 1],
  ['', 'abc', 0],
])('a confirmed deletion of <button %s> leaves "%s"', (attributes, left, told) => {
  const own = vi.fn();
  Object.assign(window, { own });
  const row = (content = '') => `<p class="veskselectedelm"><input formcontrolname="R_A">${content}</p>`;
  showPage(
    `<div class="corvaneqivcmp_repeativetemplate" id="r" entityname="R">
      ${row(`<button type="button" ${attributes}></button>`)}${row('<input type="checkbox" checked>')}${row()}</div>`,
    { R: [{ R_A: 'a' }, { R_A: 'b' }, { R_A: 'c' }] },
  );
  // Without a marked button, the first call must do nothing. The second deletes and takes the mark
  // off, so the third finds no button and a repeated confirmation deletes nothing more.
  deletePending();
  element('button').classList.add('currentRemoveRef');
  deletePending();
  deletePending();
  expect(rowsOfTable('R').map(({ R_A }) => R_A)).toEqual(Array.from(left));
  expect(own).toHaveBeenCalledTimes(told);
});

// Both kinds of question are tried, since a page may use a real dialog or a plain element with the
// class `modal`.
test.each(['dialog', 'div'])(
  'rows that a script has brought are deleted after a question in a %s, by their ticks and all at once',
  (tag) => {
    // The page draws only the table `Own`. The rows of `R` are in the return, but their markup is
    // added afterwards, so they count as brought by a script.
    showPage('<div class="corvaneqivcmp_repeativetemplate" entityname="Own"><p class="veskselectedelm">', {
      Own: [{}],
      R: [{ R_A: 'a' }, { R_A: 'b' }, { R_A: 'c' }, { R_A: 'd' }],
    });
    const row = `<p class="veskselectedelm"><input type="checkbox">
    <button type="button" class="vesk_repetative_delete" data-target="#question"></button></p>`;
    element('form').insertAdjacentHTML(
      'beforeend',
      `<div class="corvaneqivcmp_repeativetemplate" id="r" entityname="R">${row.repeat(4)}</div>
    <${tag} class="modal" id="question"><button type="button" class="vesk_confirm_delete_btn"></button></${tag}>`,
    );
    const left = () => [
      rowsOfTable('R')
        .map(({ R_A }) => R_A)
        .join(''),
      element('#r').childElementCount,
    ];
    // The click on the button only opens the question; all four rows must still be there until it
    // is confirmed.
    element('#r p:nth-child(2) button').click();
    expect(left()).toEqual(['abcd', 4]);
    const question = element<HTMLDialogElement>('#question');
    // A `div` has no `open` property, so its display style is used instead.
    const isOpen = () => question.open ?? question.style.display === 'block';
    expect(isOpen()).toBe(true);
    element('#question button').click();
    expect(isOpen()).toBe(false);
    expect(left()).toEqual(['acd', 3]);
    // Rows a, c and d are left by now, so the third one is d and 'ac' remains after it is deleted.
    element('#r p:nth-child(3) input').checked = true;
    window.removeAllSelected('r');
    expect(left()).toEqual(['ac', 2]);
    window.removeAllRT('r');
    // Emptying `R` must not touch the other table, which keeps its one row.
    expect([...left(), rowsOfTable('Own')]).toEqual(['', 0, [{}]]);
  },
);

// Blanks alone are trimmed to an empty text, which every item contains. Otherwise the blanks count
// as typed: 'a b' is found in 'A bank', but 'ab' and 'bank ' are not.
test.each([
  ['  ', ['one', 'two']],
  ['BANK', ['one']],
  ['a b', ['one']],
  ['ab', []],
  ['bank ', []],
])('the search for %j shows the items that hold it', (text, shown) => {
  showPage(`<div class="modal"><input type="search"><p class="accordion1" id="one">A bank</p>
    <p class="accordion1" id="two">Other</p></div>`);
  element('input').value = text;
  fire('input', happens('keyup'));
  expect(shownOf('p')).toEqual(shown);
});

test('a radio button stands for two hidden fields, but not when a script clicks it', () => {
  const page = showPage(`<div class="duplicate_radio_handler_div"><input type="radio" value="Y" dispval="Yes">
    <input class="duplicate_radio_actualfield" formcontrolname="S_Flag">
    <input class="duplicate_radio_dispfield" formcontrolname="S_DispFlag"></div>`);
  const answers = () => Object.values(page.form.value);
  // A click by a script is not trusted, so the handler cancels it and both hidden fields stay
  // empty.
  element('[type="radio"]').click();
  expect(answers()).toEqual([null, null]);
  const byHand = happens('click');
  // Events that a script creates are untrusted, so the flag is set on the event itself to make it
  // pass for a click by the user.
  Object.defineProperty(byHand, 'isTrusted', { value: true });
  fire('[type="radio"]', byHand);
  expect(answers()).toEqual(['Y', 'Yes']);
  expect(state.localFormData).toMatchObject({ S_Flag: 'Y' });
});

// The pattern needs a word boundary after the number. 99.5 passes because the boundary lies before
// the point, while 5a has none after the 5. 120 fails because a third digit is allowed only after
// 10 or 11, and 0.5 and 05 start with a zero.
test.each([
  ['5', true],
  ['50', true],
  ['119', true],
  ['99.5', true],
  ['0', false],
  ['0.5', false],
  ['05', false],
  ['120', false],
  ['5a', false],
])('%s as a percentage: %s', (typed, stays) => {
  // The second field shows that a refused percentage empties only its own field.
  const page = showPage(
    '<input class="percentageqiv" formcontrolname="S_Share"><input formcontrolname="S_Other">',
  );
  page.setValues({ S_Share: typed, S_Other: 'x' });
  fire('input', happens('input'));
  expect(currentReturn()).toMatchObject({ S_Share: stays ? typed : null, S_Other: 'x' });
});

// 'four' leaves 10 - 4 = 6. The other text has 13 characters, and a negative rest is not written,
// so the 10 from the markup stays.
test.each([
  ['four', '6'],
  ['more than ten', '10'],
])('a text of ten characters at most that reads "%s" may have %s more', (text, left) => {
  // The field is added after the page is drawn, because the handler does not count for fields that
  // the page draws itself.
  showPage('');
  element('form').innerHTML = `<div class="vesk_remaining_characters_div"><input maxlength="10">
    <i class="vesk_remaining_char_count">10</i></div>`;
  element('input').value = text;
  fire('input', happens('input'));
  expect(element('i').textContent).toBe(left);
});

test('the portal hears which account the refund goes to', () => {
  // The replacement changes the row it is given. The handler passes a copy, so the 'Y' reaches the
  // return only if the rows are stored after the call.
  const send = vi.mocked(refundBank).mockImplementation((row) => void (row.Bank_UseForRefund = 'Y'));
  showPage(
    `<div class="corvaneqivcmp_repeativetemplate" entityname="Bank"><div class="veskselectedelm">
    <input type="radio" class="refund_choice"></div></div><input class="refund_choice" id="outside">`,
    { Bank: [{ Bank_UseForRefund: true }, {}] },
  );
  // The first control is in a row of the table. The second is in none, so the handler stops before
  // it sends anything, and one call is expected in all.
  fire('.refund_choice', happens('change'));
  fire('#outside', happens('change'));
  expect(send).toHaveBeenCalledOnce();
  expect(state.localFormData.Bank).toEqual([{ Bank_UseForRefund: 'Y' }, {}]);
});

test('a field whose calendar has closed says what it holds, and is brought into view', () => {
  // The handler sets the role in a timeout without delay and scrolls after 500 milliseconds, so
  // the clock is controlled to tell the two apart.
  vi.useFakeTimers();
  showPage('');
  element('form').innerHTML = `<b id="label">Date of sale</b><p veskcomponent="true">
    <input class="datepciker_src" aria-vesklabelid="label" role="combobox" readonly value="05/06/2023"></p>
    <i class="date-aria-announcement"></i>`;
  const picker = element<HTMLElement>('p');
  const scroll = vi.spyOn(picker, 'scrollIntoView').mockReturnValue(undefined);
  // The test environment does no layout, so a position is made up. The lower edge is 9 pixels
  // below the window, which makes the handler scroll.
  vi.spyOn(picker, 'getBoundingClientRect').mockReturnValue({
    top: innerHeight,
    bottom: innerHeight + 9,
  } as DOMRect);
  // The event is fired at the input, and the handler's selector finds the surrounding component
  // that contains the date field.
  fire('input', happens('hide'));
  // These changes are made at once, before any timer runs: the announcement is gone, and so are
  // the role and the read-only state.
  expect(element('i')).toBeNull();
  expect([element('input').readOnly, element('input').getAttribute('role')]).toEqual([false, null]);
  expect(element('input').getAttribute('aria-description')).toBe('Date of sale 05/06/2023');
  // One millisecond before the limit, the role is back but nothing has scrolled yet.
  vi.advanceTimersByTime(499);
  expect(element('input').getAttribute('role')).toBe('textbox');
  expect(scroll).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(scroll).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
