import { expect, test } from 'vitest';
import { compileExpression } from '../engine/rules/condition';
import { rulesOf } from '../engine/rules/state';
import type { ElementData, PageData } from '../form/define';
import { files, prepare, stateOn } from './prepare';

const state = stateOn('2024-07-10');

test.each([
  ['24', 'schedule_ie_2_itr7', ['Business, such as', 'Capital gains, such as']],
  [
    '23A',
    'schedule_ie_2_itr7',
    ['House property, such as', 'Business: Enter only', 'Other sources: Enter only'],
  ],
  [
    '23EE',
    'schedule_ie_1_itr7',
    ['House property, such as', 'Business, such as', 'Other sources: Enter only'],
  ],
  ['46A', 'schedule_ie_1_itr7', []],
])('who is exempt under section %s reads in %s what is taxed all the same: %j', (section, name, taxed) => {
  const { formData } = prepare({ FilingStatus_SecExemptionClaimed: section }, state);
  const rules = rulesOf(formData, state);
  const notes = (elements: ElementData[]): string[] =>
    elements.flatMap((element) => {
      if (element.is === 'note') return element.text;
      if (element.is !== 'block') return [];
      const { shownWhen, elements } = element;
      return !shownWhen || compileExpression(rules, shownWhen)(formData) ? notes(elements) : [];
    });
  const page = files[`json/pages/fy_ITR7/one_page_modules1_itr7/${name}.json`] as PageData;
  const [, ...told] = notes(page.body);
  expect(told.map((text, i) => text.slice(0, taxed[i]?.length))).toEqual(taxed);
});
