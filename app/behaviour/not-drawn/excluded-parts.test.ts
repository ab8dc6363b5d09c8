// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, showPage } from '../../test-page';
import { currentReturn } from '../../brenn-core/return/return-state';
import * as excludedParts from './excluded-parts';

/**
 * The part has the classes for both residence and status, so the tests of both can use it. Its
 * field shows whether greying has also emptied it.
 */
const PART = '<fieldset class="part nri_greyOff huf_greyOff"><input formcontrolname="S_Name"></fieldset>';
const isGrey = () => element('.part').classList.contains('grayOn');

// Each case ends with whether the part is grey and what the name then holds. An empty
// `FilingStatus_ResidentialStatus` falls back to `ResidentialStatus`, and `keepValues` leaves
// 'Asha' in place. `RES` selects a class that the part does not have, so nothing is greyed or
// emptied.
test.each([
  [{ FilingStatus_ResidentialStatus: 'NRI' }, false, [true, null]],
  [{ FilingStatus_ResidentialStatus: '', ResidentialStatus: 'NRI' }, true, [true, 'Asha']],
  [{ ResidentialStatus: 'RES' }, false, [false, 'Asha']],
])('parts that do not apply to the residence %j are greyed', (residence, keepValues, seen) => {
  showPage(PART, { S_Name: 'Asha', ...residence });
  excludedParts.grayOffByResidentialStatus(keepValues);
  expect([isGrey(), currentReturn().S_Name]).toEqual(seen);
});

// The status is the same in both turns and only the form differs, so the result depends on the
// list of forms. The page is drawn again in each turn, so no grey is carried over.
test('the status greys parts of other forms only', () => {
  for (const itrType of ['itr7', 'itr2']) {
    showPage(PART, { itrType, PersonalInfo_Status: 'H' });
    excludedParts.grayOffByStatus();
    expect(isGrey()).toBe(itrType === 'itr2');
  }
});

// With 5 and 7, the first section wins, and the second is greyed and emptied. With data in the
// second only, the first is greyed and 7 stays. A 0 does not count as data, so nothing is greyed.
test.each([
  [5, 7, ['two'], { S_One: 5, S_Two: null }],
  [null, 7, ['one'], { S_Two: 7 }],
  [0, null, [], {}],
])('with %j told in one way and %j in the other, %j is greyed', (one, two, greyed, answers) => {
  // `3 - number` names the other section: the fieldset in section 1 is greyed when section 2 has
  // data, and the reverse.
  const way = (number: number, id: string, key: string) => `<div class="data_section${number}">
    <fieldset id="${id}" class="greyon_otherthan_data_section${3 - number}">
      <input class="section${number}_data_field" formcontrolname="S_${key}"></fieldset></div>`;
  showPage(way(1, 'one', 'One') + way(2, 'two', 'Two'), { S_One: one, S_Two: two });
  excludedParts.enableOrDisableFieldsByTaxDeductedOwnHands();
  expect(Array.from(document.querySelectorAll('.grayOn'), ({ id }) => id)).toEqual(greyed);
  expect(currentReturn()).toMatchObject(answers);
});
