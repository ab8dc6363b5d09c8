// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../test-globals';
import { startReturn, state } from '../brenn-core/return-state';
import { chapters, inReturn } from '../brenn-core/contents';
import { onLoadShowHideScheduleList, regScheduleList } from './side-bar';

const chapter = (flag: string | undefined, ...names: string[]) => ({
  title: '',
  flag,
  pages: names.map((name) => ({ name, title: '' })),
});

/**
 * A hidden item gives `false` and an item without an id gives an empty text; both are dropped.
 */
const shown = () =>
  Array.from(document.querySelectorAll('li'), (item) => item.style.display !== 'none' && item.id).filter(
    Boolean,
  );

beforeEach(() => {
  vi.useFakeTimers();
  // The second item has its page on a link inside it, which is found only by the fallback search.
  // The third starts as chosen although its flag will be null.
  document.body.innerHTML = `
    <ul class="cussidebar">
      <li id="one" selected_page="page_one"></li>
      <li id="two"><a selected_page="page_two"></a></li>
      <li id="three" class="selected_schedule_ByUser" selected_page="page_three"></li>
    </ul>
    <ul class="previewnavtab grayOn"><li id="tab"></li></ul>`;
  // The empty page name must be skipped, as it belongs to no entry.
  chapters.value = [
    chapter('flagOne', 'page_one'),
    chapter('flagTwo', 'page_two', ''),
    chapter('flagThree', 'page_three'),
  ];
  // The list is shared by all tests and has no entries for this form by itself, so the second pass
  // would otherwise have nothing to hide.
  regScheduleList.itr7 = { flagOne: 'page_one' };
});

test('a preview offers the ticked schedules, and its tabs a moment later', () => {
  // The text 1 counts as a tick, but Y does not, so the first entry is hidden along with the
  // third.
  startReturn({ itrType: 'itr7', flagOne: 'Y', flagTwo: '1', flagThree: null });
  onLoadShowHideScheduleList();
  expect(shown()).toEqual(['two', 'tab']);
  // The class goes to the list item, not to the link that names the page.
  expect(document.querySelector('#two')!.className).toBe('selected_schedule_ByUser');
  const tabs = document.querySelector('.previewnavtab')!;
  // The tabs open after 1500 milliseconds, so they must still be grey one millisecond earlier.
  vi.advanceTimersByTime(1499);
  expect(tabs.className).toContain('grayOn');
  vi.advanceTimersByTime(1);
  expect(tabs.className).not.toContain('grayOn');
  expect(document.querySelector('#tab')!.getAttribute('aria-disabled')).toBe('false');
});

test('a stored return can ask for the second pass, and for nothing else', () => {
  startReturn({ itrType: 'itr7', flagOne: 1, flagTwo: 1, flagThree: 1 });
  const called = vi.fn();
  Object.assign(window, { anything: called });
  // The name comes from stored data. Although a function of that name is on the window, only names
  // in the fixed list are run.
  state.formData.previewPagesOnLoadCallbackKelto20 = 'anything';
  onLoadShowHideScheduleList();
  expect(called).not.toHaveBeenCalled();
  expect(shown()).toContain('one');
  // This name is in the list. The return has no Y for the new tax regime, so the second pass hides
  // the entry that the first has just shown.
  state.formData.previewPagesOnLoadCallbackKelto20 = 'regOnLoadShowHideScheduleList';
  onLoadShowHideScheduleList();
  expect(shown()).not.toContain('one');
});

test('the way from page to page leaves out what is not ticked', () => {
  // Chapters without a flag are part of every return, so they can be stopped at in either
  // direction.
  chapters.value = [
    chapter(undefined, 'general'),
    chapter('flagOne', 'one', 'one_more'),
    chapter('flagTwo', 'two'),
    chapter(undefined, 'check'),
  ];
  startReturn({ itrType: 'itr7', flagOne: false, flagTwo: true });
  // Going forward, a page of the unticked chapter leads to the next one in the return. A page that
  // is in no chapter is returned as it is.
  expect(['one', 'two', 'row_page'].map((page) => inReturn(page, false))).toEqual(['two', 'two', 'row_page']);
  // Going back from the second page of the unticked chapter skips its first page, too, and ends at
  // `general`.
  expect(['one_more', 'two'].map((page) => inReturn(page, true))).toEqual(['general', 'two']);
});
