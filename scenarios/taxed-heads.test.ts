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
      if (element.is === 'piece' || element.is === 'section') return notes(element.elements);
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

const notAudited = [{ AuditFlag: 'N', ...row('AuditDetails', { AuditedSection: '12A1B' }) }];
test.each<[who: string, Answers, waits: boolean]>([
  ['a trust with its audit report', {}, false],
  ['one that is still to be audited', { AuditDetails: notAudited }, true],
  [
    'one that has given up the exemption',
    { AuditDetails: notAudited, SecPrivisoSec10of23COr130f10Flag: 'Y' },
    false,
  ],
  [
    'one too small for an audit',
    { AuditDetails: notAudited, ScheduleAI_RecptMainObj: null, Local_OtherDonation: null },
    false,
  ],
  [
    'one after the last day of the report',
    { AuditDetails: notAudited, verification_Date: '2024-10-08' },
    false,
  ],
])('%s reads that the return waits for the report: %s', (_, answers, waits) => {
  const [first = ''] = notesOn('preview_screens_3_itr7/error_list_itr7', { ...trust.answers, ...answers });
  expect(first.startsWith('File this return only once')).toBe(waits);
});

test.each([
  ['11', 1],
  ['24', 0],
  // A trade union finds its exemption only on a later page.
  [null, 0],
])('who claims section %s and keeps no books reads %i warnings that this can cost it', (section, count) => {
  const answers = { FilingStatus_SecExemptionClaimed: section, gpu_17aa_flg: 'N' };
  const told = notesOn('schedule_wizard_itr7/summary_schwizard_itr7', answers);
  expect(told.filter((text) => text.includes('can cost the exemption'))).toHaveLength(count);
});
