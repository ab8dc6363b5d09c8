import { expect, test } from 'vitest';
import { compileExpression } from '../engine/rules/condition';
import { rulesOf } from '../engine/rules/state';
import type { ElementData, PageData } from '../form/define';
import trust from './charitable-trust';
import { files, prepare, stateOn } from './prepare';
import { row, type Answers } from './scenario';

const state = stateOn('2024-07-10');

/** The notes that a page displays beside its fields. */
function notesOn(page: string, answers: Answers) {
  const { formData } = prepare(answers, state);
  const rules = rulesOf(formData, state);
  const notes = (elements: ElementData[]): string[] =>
    elements.flatMap((element) => {
      if (element.is === 'note') return element.text;
      if (element.is !== 'block') return [];
      const { shownWhen, elements } = element;
      return !shownWhen || compileExpression(rules, shownWhen)(formData) ? notes(elements) : [];
    });
  return notes((files[`json/pages/fy_ITR7/${page}.json`] as PageData).body);
}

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
  const [, ...told] = notesOn(`one_page_modules1_itr7/${name}`, {
    FilingStatus_SecExemptionClaimed: section,
  });
  expect(told.map((text, i) => text.slice(0, taxed[i]?.length))).toEqual(taxed);
});

test('Schedule AI asks for a report in Form 10B until it was furnished so', () => {
  const isAsked = ['10BB', '10B'].map((form) =>
    notesOn('one_page_modules_itr7/schedule_ai_itr7', {
      ...trust.answers,
      ScheduleAI_RecptMainObj: 60000000,
      AuditDetails: [row('AuditDetails', { AuditedSection: '12A1B', FormOfReport: form })],
    }).some((text) => text.includes('furnish it anew')),
  );
  expect(isAsked).toEqual([true, false]);
});
