// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { element, isShown, showPage } from '../../test-page';
import { currentReturn } from '../../brenn-core/return/return-state';
import { setAnInputValue } from '../form-controls';
import * as openedParts from './opened-parts';

test('a yes opens the part that goes with it, a no closes and empties it', () => {
  showPage(
    `<div class="vesk_radio_action_div">
      <input type="radio" value="Y" class="vesk_yes_checkedbox" formcontrolname="S_Flag">
      <input type="radio" value="N" formcontrolname="S_Flag">
      <div class="vesk_form_ifyeschecked"><input formcontrolname="S_Name"></div>
    </div>`,
    { S_Flag: 'Y', S_Name: 'Asha' },
  );
  // The stored Y ticks the Yes button, and the change event sent after it opens the part. The name
  // inside must survive this.
  openedParts.triggerRadioBtnOnload();
  expect([isShown('.vesk_form_ifyeschecked'), currentReturn().S_Name]).toEqual([true, 'Asha']);
  setAnInputValue('[value="N"]', 'N');
  // The button passed in serves to find the question. What decides is whether Yes is still ticked,
  // and storing N has just unticked it.
  openedParts.radioButtonBasedHideAndShow('[value="N"]');
  expect([isShown('.vesk_form_ifyeschecked'), currentReturn().S_Name]).toEqual([false, null]);
});

test('a link in a row shows what stands in that row', () => {
  // Both parts have the same `myid`, as rows made from one template do. The class repeats the id
  // of the link, so that the test can tell the parts apart.
  const row = (id: string) => `<div class="veskselectedelm">
    <a id="${id}" class="showLink" toggle_div_myid="more" text_to_hide="Less" text_to_show="More"><span>More</span></a>
    <p myid="more" class="${id}" style="display: none"></p></div>`;
  showPage(row('one') + row('two'));
  openedParts.setAnchorToggle('#one');
  expect([element('#one').textContent, isShown('.one'), isShown('.two')]).toEqual(['Less', true, false]);
  // The second call turns the link back, so its text comes from `text_to_show` again.
  openedParts.setAnchorToggle('#one');
  expect([element('#one').textContent, isShown('.one')]).toEqual(['More', false]);
});
