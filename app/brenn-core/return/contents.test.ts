// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { chapters, nearestShownPage } from './contents';
import { startReturn } from './return-state';

/**
 * A chapter without a flag is always part of the return.
 */
const chapter = (flag: string | undefined, ...names: string[]) => ({
  title: '',
  flag,
  pages: names.map((name) => ({ name, title: '' })),
});

test('the way from page to page leaves out what is not ticked', () => {
  chapters.value = [
    chapter(undefined, 'general'),
    chapter('flagOne', 'one', 'one_more'),
    chapter('flagTwo', 'two'),
    chapter(undefined, 'check'),
  ];
  startReturn({ itrType: 'itr7', flagOne: false, flagTwo: true });
  // Going forward from 'one' passes 'one_more', which is unticked too, and reaches 'two'. No
  // chapter lists 'row_page', so it is returned unchanged.
  expect(['one', 'two', 'row_page'].map((page) => nearestShownPage(page, false))).toEqual([
    'two',
    'two',
    'row_page',
  ]);
  // Going back from 'one_more' skips 'one' and ends at 'general'.
  expect(['one_more', 'two'].map((page) => nearestShownPage(page, true))).toEqual(['general', 'two']);
});
