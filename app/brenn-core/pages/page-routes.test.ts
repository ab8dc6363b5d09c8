// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { PageRoutes } from './page-routes';
import { startReturn, state } from '../return/return-state';
import { url } from '../platform/router';

const to = (page: string) => ({ value: { page } });

let routes: PageRoutes;
beforeEach(() => {
  // Each checked condition is logged, and the broken one below is logged as an error, so both
  // outputs are silenced.
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  startReturn();
  // Any route but that of the summary question will do, because `removeNonExisting` does nothing
  // there.
  url.value = '/page';
  routes = new PageRoutes();
  routes.metaData = {
    plain: { next: to('there') },
    asked: {
      next: {
        conditions: {
          "Filing.Status == 'A'": to('first'),
          "Filing.Status != 'B' && datamodel.eventId == 'next'": to('second'),
        },
      },
      broken: { conditions: { 'Filing.Status ==': to('never') } },
    },
    shown: {
      onload: { ...to('itself'), conditions: { true: to('one'), '1 == 1': to('two'), false: to('no') } },
    },
  };
});

test.each([
  ['plain', 'next', undefined, 'there'],
  ['asked', 'next', 'A', 'first'],
  ['asked', 'next', undefined, 'second'],
  ['asked', 'next', 'B', ''],
  ['asked', 'broken', 'A', ''],
  ['unknown', 'next', 'A', ''],
])('from %s by %s with the answer %s the way leads to "%s"', (page, event, status, next) => {
  // Without an answer the field is missing, and `removeEvents` adds it as an empty text. So `'' ==
  // 'A'` fails and `'' != 'B'` holds, which leads to `second`. With `A` both conditions hold and
  // the first decides.
  if (status) state.pageData.Status = status;
  expect(routes.readMetaDataByEvent(page, event)).toBe(next);
});

test('as a page is shown, the last condition that holds decides, and stays where the next page has none', () => {
  routes.checkLoadEvent('shown');
  // Both `true` and `1 == 1` hold, so the later page `two` replaces `one`; the fixed page is kept
  // separately.
  expect(routes).toMatchObject({ setOnloadPage: 'itself', immidiateLoad: 'two' });
  // This page has no `onload` event: the fixed page becomes the text `null`, and the conditions
  // are not visited.
  routes.checkLoadEvent('plain');
  expect(routes).toMatchObject({ setOnloadPage: 'null', immidiateLoad: 'two' });
});

test('conditions name fields by their bare names, and missing ones count as empty', () => {
  const pageData = { Known: null };
  // `10.5` stays because a letter must follow the dot, and `a.b` because both names need at least
  // two characters.
  expect(routes.removeEvents('A1.Known + Entity_x.Other > 10.5 + a.b + datamodel.eventId', pageData)).toBe(
    'Known + Other > 10.5 + a.b + datamodel.eventId',
  );
  // `Known` is present, so its null is not overwritten.
  expect(pageData).toEqual({ Known: null, Other: '' });
});

test('answers to questions that are not shown any more are dropped with their texts', () => {
  document.body.innerHTML = '<input formcontrolname="Shown" />';
  state.formData = { WP_questions_Gone: 1, WP_questions_disp_Gone: 'x', WP_questions_Shown: 2 };
  const pageData = { Gone: 1, Shown: 2, Status: 3 };
  // `Status` has no input here either, but it is exempt from removal.
  routes.removeNonExisting(pageData);
  expect(pageData).toEqual({ Shown: 2, Status: 3 });
  expect(state.formData).toEqual({ WP_questions_Shown: 2 });
});

test('the answers of events: empty ones go, a new one also replaces an earlier answer to its question', () => {
  // The comparison is loose, so 0 counts as empty too.
  expect(routes.removeObj({ a: { x: '' }, b: { x: 0 }, c: { x: 'y' } })).toEqual({ c: { x: 'y' } });
  // Event `a` already answers `x` and takes the new value; `b` answers another question and stays.
  expect(routes.replacePageData({ a: { x: 1 }, b: { y: 1 } }, { x: 2 }, 'c')).toEqual({
    a: { x: 2 },
    b: { y: 1 },
    c: { x: 2 },
  });
  state.formData = { PersonalInfo_PAN: 'first', Verification_PAN: 'last', PANCARD: 'no' };
  // `PANCARD` does not end in `_PAN`, so the last match is `Verification_PAN`.
  expect([routes._getformData('PAN'), routes._getformData('DOB')]).toEqual(['last', null]);
});

test('the fifth section shows its pages in two places in turn', () => {
  const shown = ['a', 'b', 'c'].map((page) => {
    routes.setSectionFive(page);
    // The constructor defines these properties at run time, so the class type lacks them and
    // `Reflect.get` is needed.
    return [Reflect.get(routes, 'secFive'), Reflect.get(routes, 'secSix')];
  });
  expect(shown).toEqual([
    ['a', ''],
    ['', 'b'],
    ['c', ''],
  ]);
});
