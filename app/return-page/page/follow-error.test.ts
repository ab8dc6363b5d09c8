// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { errorRecord } from '../../../engine/check/error-records';
import { record } from '../../../engine/rules/fixture';
import { ruleState } from '../../../engine/rules/state';
import { chapters } from '../../brenn-core/return/contents';
import { startReturn, state } from '../../brenn-core/return/return-state';
import { showPage } from '../../test-page';
import { showErrors } from './start-page';
import { isFoundOn, showOnArrival, wayTo } from './follow-error';

test('a finding leads to the first page that is in the return, else to the tick that brings one', () => {
  ruleState.sources.itr7_2024 = {
    metadata: { ...record('Tax.Check', 'string'), ...record('Tax.Far', 'string') },
  };
  // A chapter without a flag, here ticks, counts as in the return from the start; the others need
  // their flag ticked.
  const chapter = (name: string, flag?: string) => {
    const pages = [{ name, title: name }];
    return { title: name, flag, tick: flag && 'ticks', pages, linked: pages };
  };
  chapters.value = [chapter('ticks'), chapter('one', 'oneFlg'), chapter('two', 'twoFlg')];
  const pages = { Tax_Check: ['one', 'two', 'elsewhere'], Tax_Far: ['ticks'] };
  // Tax.Far is shown on ticks, but its cure leads to Tax_Check and so to the pages of that key.
  const places = { pages, tables: {}, cures: { Tax_Far: 'Tax_Check' }, elsewhere: {} };
  const way = (ticks: object, place = 'Tax.Check') => {
    startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', ...ticks });
    return wayTo(errorRecord('', '', place), places);
  };
  expect(way({ oneFlg: true, twoFlg: true })).toMatchObject({ page: 'one', key: 'Tax_Check' });
  // Page one comes first in the list but is passed over, as its flag is off.
  expect(way({ oneFlg: false, twoFlg: true })).toMatchObject({ page: 'two', key: 'Tax_Check' });
  // This error is corrected on another page than its own.
  expect(way({ twoFlg: true }, 'Tax.Far')).toMatchObject({ page: 'two', key: 'Tax_Check', isCure: true });
  const found = [errorRecord('', '', 'Tax.Far')];
  // The return still has only twoFlg ticked from the call above, so the cure leads to two; ticks
  // is found because it shows Tax.Far itself.
  expect(['ticks', 'one', 'two'].filter((page) => isFoundOn(page, found, places))).toEqual(['ticks', 'two']);
  // With neither flag ticked, the way goes to the flag of the first page listed, on the page that
  // holds the ticks.
  expect(way({})).toMatchObject({ page: 'ticks', key: 'oneFlg', schedule: 'one' });
});

test('scripts are told the row of a mistake also where another page has the cure, and that page opens none', () => {
  const page = showPage('<input formcontrolname="Tax_Check" />', {}, record('Loan.Amt', 'integer'));
  const mistake = errorRecord('', 'Wrong', 'Loan.2.Loan.Amt');
  // The way has no rows, as for a cure; the Loan and 2 expected below come from the place in the
  // record.
  showOnArrival({ key: 'Tax_Check', rows: [], isCure: true }, mistake);
  expect(state).toMatchObject({ invalidEntityName: 'Loan', invalidEntityIndex: 2, validateAllFields: true });
  showErrors(page);
  // Read only after showErrors, since the row is still in the state before that call and gone
  // after it.
  const { invalidEntityName, formData } = state;
  expect(invalidEntityName).toBeUndefined();
  expect([formData.ITRsRepetative_isPageLevel, page.followedMessage.value?.field]).toEqual([
    true,
    'Tax_Check',
  ]);
});
