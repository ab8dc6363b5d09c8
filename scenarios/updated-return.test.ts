// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../app/test-globals';
import type { Control } from '../app/brenn-core/return/form';
import { startReturn, state } from '../app/brenn-core/return/return-state';
import { ReturnPage } from '../app/return-page/page/return-page';
import { ruleState } from '../engine/rules/state';
import type { PageData } from '../form/define';
import { files, prepare, stateOn } from './prepare';
import revised from './revised-accumulation';
import type { Answers } from './scenario';
import updated from './updated-trust';

// Vitest hoists this call above the imports, so the modules of the app already receive the
// replaced module when they load. The other exports stay real; only saveDraft becomes a mock that
// stores nothing and returns undefined.
vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));
// The `void` matters: Vitest calls a function returned by beforeEach as a clean-up after the test,
// and a spy is itself a function.
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

/**
 * Starts a return in the shared state of the app, as if the program ran on the day `today`. The
 * fields are copied into the existing ruleState, because modules that import it hold that same
 * object. This has to come before prepare, which computes with it, and startReturn, which takes
 * over the prepared data. The tests then read the result from state.formData.
 */
function begin(answers: Answers, today: string) {
  Object.assign(ruleState, stateOn(today));
  const { formData, errors } = prepare(answers, ruleState);
  startReturn(formData);
  return errors;
}
/**
 * Finds a page by the name in its data, not by its path. The filter has to come first, as the cast
 * to PageData is meant for entries below json/pages/ alone.
 */
const open = (name: string) =>
  new ReturnPage(
    Object.entries(files)
      .filter(([file]) => file.startsWith('json/pages/'))
      .map(([, page]) => page as PageData)
      .find((page) => page.name === name)!,
  );

// The sample starts as a revised return, with the receipt number and date of the first one. After
// section 21 is chosen and the page is left, both must stand in the fields of the updated return,
// and the old receipt number must be null. The expected values are read from the sample, so they
// follow any change to it.
test('who updates a return that he was about to revise has told of the first one', () => {
  begin(revised.answers, '2025-02-18');
  const page = open('part_a_general1_itr7');
  (page.form.controls.IncomeTaxSec as Control).type('21');
  page.leave('personal_info_139_8a_itr7', 'saved');
  expect(state.formData).toMatchObject({
    FilingStatus_ReceiptNo: null,
    PreviouslyFiledForThisAY: 'Y',
    Applicable_139_8A_AcknowledgementNo: revised.answers.FilingStatus_ReceiptNo,
    Applicable_139_8A_OrigRetFiledDate: revised.answers.FilingStatus_OrigRetFiledDate,
  });
});

// Columns: the answer on being a partner, whether the filing date is reported as wrong, and the
// fee for late filing. For the same day, 20 October 2024, "N" gives an error and a fee of 5,000,
// and "Y" neither. Only the first column appears in the title.
test.each([
  ['N', true, 5000],
  ['Y', false, 0],
])(
  'the first return of October was in time for a partner in an audited firm: %s',
  (isPartner, isWrong, fee) => {
    // Both questions on an audit of its own are answered with "N", so that only PartnerInFirmFlg
    // differs between the two runs. These keys must follow the spread in order to replace the
    // answers of the sample.
    const { formData, errors } = prepare(
      {
        ...updated.answers,
        LiableSec44ABflg: 'N',
        LiableAnyOthThnINTActflg: 'N',
        PartnerInFirmFlg: isPartner,
        Applicable_139_8A_OrigRetFiledDate: '2024-10-20',
      },
      stateOn(updated.today),
    );
    // Looks for this one key instead of comparing the whole list, so other errors that the changed
    // answers bring do not matter here.
    expect(errors.includes('Applicable_139_8A_OrigRetFiledDate')).toBe(isWrong);
    expect(formData.IntrstPay_LateFilingFee234F).toBe(fee);
  },
);
