// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { element, isShown, showPage, shownOf } from '../../test-page';
import { currentReturn } from '../../brenn-core/return/return-state';
import * as updatedReturn from './updated-return';

afterEach(() => void vi.useRealTimers());

// The list tells whether the part is visible, whether it is greyed, and which name is stored. The
// due date itself counts as reached. One day earlier the part is hidden and greyed, and its stored
// answer becomes null.
test.each([
  ['2024-03-31', [false, true, null]],
  ['2024-04-01', [true, false, 'Asha']],
])('the updated return is shown from its due date on: %s', (today, seen) => {
  vi.useFakeTimers({ now: new Date(`${today}T10:30`) });
  const open = (className: string) => {
    showPage(`<p class="${className}" id="part"><input formcontrolname="S_Name"></p>`, {
      ITR_AllConstants_dueDateFor_139_8A: '01-04-2024',
      S_Name: 'Asha',
    });
    window.KeltoUtills.basedOnDueDateHideAndShow_139Of8A();
    return isShown('#part');
  };
  // A class selector matches whole names, so this page has no element of the class
  // isDateAfterOf139_8a. The function then returns right after setting the visibility, without
  // emptying or greying anything.
  expect(open('isDateAfterOf139_8a_sch_select')).toBe(seen[0]);
  const shown = open('isDateAfterOf139_8a d-flex');
  const { classList } = element('#part');
  expect([shown, classList.contains('grayOn'), currentReturn().S_Name]).toEqual(seen);
  expect(classList.contains('d-flex')).toBe(shown);
});

test('an updated return has no choice of e-verification, but an icon that says why', () => {
  const shownIn = (ReturnFileSec_IncomeTaxSec: string) => {
    showPage(
      '<p class="icon_enable_on_139_8a" id="icon"></p><p class="vesk_e_Verify_rdo d-flex" id="choice"></p>',
      {
        ReturnFileSec_IncomeTaxSec,
      },
    );
    window.KeltoUtills.popoverIconShowNhidebasedOn139Of8a();
    return [shownOf('p'), element('#choice').classList.contains('d-flex')];
  };
  // The section is stored as text but compared strictly with the number 21, so this also relies on
  // getFilingStatus_val returning a number.
  expect([shownIn('21'), shownIn('11')]).toEqual([
    [['icon'], false],
    [['choice'], true],
  ]);
});

// Section 13 is in the list that swaps the first two parts. For 21 and 11 these two keep the state
// they have in the markup, and only the radio buttons and the icon are switched.
test.each([
  [13, ['for', 'radios']],
  ['21', ['not', 'updated']],
  [11, ['not', 'radios']],
])('under the section %s the page shows %j', (code, shown) => {
  showPage(
    `<p class="vesk_statisfy_retification" id="for" style="display: none"></p>
    <p class="vesk_statisfy_retification_not" id="not"></p>
    <p class="vesk_verify_radtiobtns" id="radios"></p><p class="icon_enable_on_139_8a" id="updated"></p>`,
    { ReturnFileSec_IncomeTaxSec: code },
  );
  updatedReturn.isSucessRetificationPage();
  expect(shownOf('p')).toEqual(shown);
});

test('an updated return answers the questions on high spending with no', () => {
  showPage(
    `<b class="vesk_ques_status" id="one" entityname="S" name="Flag">Yes</b><b class="vesk_ques_status" id="two"></b>
    <p class="blockdiv" id="block"></p><input class="vesk_ques_amount_textboxes" formcontrolname="S_Amt">
    <div class="corvaneqivcmp_repeativetemplate" entityname="clauseiv7provisio139iDtls"></div>`,
    { S_Flag: 'Y', S_Amt: 5, clauseiv7provisio139iDtls: [{ a: 1 }, { a: 2 }] },
  );
  updatedReturn.hideandShowofDivBasedOn1398a('21');
  // Only the first answer stays visible, and it speaks for all the questions.
  expect([shownOf('b, p'), element('#one').textContent]).toEqual([['one'], 'No']);
  // An empty object matches any row, so this states that one of the two rows is left.
  expect(currentReturn()).toMatchObject({ S_Amt: null, clauseiv7provisio139iDtls: [{}] });
  updatedReturn.hideandShowofDivBasedOn1398a(11);
  // The No was only written to the element. S_Flag is still Y in the return, so the text turns
  // back to Yes when the section changes to 11.
  expect([shownOf('b, p'), element('#one').textContent]).toEqual([['one', 'two', 'block'], 'Yes']);

  const answers = { FilingStatus_clauseiv7provisio139i: 'Y', SeventhProvisio139: 'Y' };
  const fields = Object.keys(answers).map((key) => `<input formcontrolname="${key}">`);
  showPage(fields.join(''), { ReturnFileSec: '21', ...answers });
  updatedReturn.applychangesFor1398A();
  // The first answer is cleared for any updated return. The second is cleared only because
  // SeventhProvisio139 was Y.
  expect(currentReturn()).toMatchObject({
    FilingStatus_clauseiv7provisio139i: null,
    SeventhProvisio139: null,
  });
});
