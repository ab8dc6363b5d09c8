/*
 * Follows what a return still asks for once something has been paid, and what its pages then show.
 * The first tests run prepare for a given day, pay with a challan and compare the balance, the fee
 * and the interest afterwards. The later ones walk through the page definitions with shownOn,
 * which evaluates the conditions of blocks against the computed return, to see whether an open
 * amount or the right way to pay appears. The day passed to stateOn decides how far interest has
 * run and which way of paying is open.
 */
import { expect, test, vi } from 'vitest';
import { compileExpression } from '../engine/rules/condition';
import { rulesOf } from '../engine/rules/state';
import type { ElementData, Expression, PageData } from '../form/define';
import late from './answered-notice';
import converted from './converted-trust';
import losses from './losses-distributed';
import { files, prepare, stateOn } from './prepare';
import revised from './revised-accumulation';
import { paid, row, type Answers } from './scenario';
import updated from './updated-party';

// The exact balance is ₹ 1,81,455; the return shows it rounded, as ₹ 1,81,460.
test('who pays the balance as it is asked for owes nothing, and gets nothing back', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const state = stateOn(losses.today);
  const asked = prepare(losses.answers, state).formData.TaxPaid_BalTaxPayable;
  const challan = row('TaxPayment', {
    BSRCode: '6390009',
    DateDep: losses.today,
    SrlNoOfChaln: '00123',
    Amt: asked,
  });
  // The return is computed a second time with the rounded amount as a challan. It is 5 rupees more
  // than the exact balance, and these must not turn up as a refund.
  const { formData } = prepare({ ...losses.answers, TaxPayment: [challan] }, state);
  expect([asked, formData.TaxPaid_BalTaxPayable, formData.Refund_RefundDue]).toEqual([181460, 0, 0]);
});

// At first a fee of 5,000 and interest of 10,941. Two months later 1,092 more for filing late, and 610 for want of
// advance tax.
test.each<[first: number, day: string, fee: number, interest: number, balance: number]>([
  [3000, late.today, 2000, 10941, 67540],
  [12000, late.today, 0, 3941, 58540],
  [40000, '2025-04-15', 0, 1702, 32240],
])(
  'a challan after one of %i asks only for the fee and the interest that this has left',
  (first, day, ...left) => {
    // A payment covers the fee first, then the interest, then the tax. 12,000 pays the fee of
    // 5,000 and 7,000 of the interest, which leaves 3,941. 40,000 pays both in full and 24,059 of
    // the tax, so two months later only the new interest of 1,092 + 610 = 1,702 is open. The last
    // figure is the whole balance: 70,540 before any payment, and 70,540 - 40,000 + 1,702 =
    // 32,242, rounded to 32,240, in the third row.
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const answers = { ...late.answers, TaxPayment: [paid(late.today, '00127', first)] };
    const { formData } = prepare(answers, stateOn(day));
    expect(
      ['Others', 'Interest', 'TaxPaid'].map((part) => formData[`PaymentForPartBTTI_New${part}`]),
    ).toEqual(left);
  },
);

test('who pays for an updated return in the month before he signs it owes more interest for the delay alone', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { PartB_ATI_NetPayable: Amt } = prepare(updated.answers, stateOn('2026-07-31')).formData;
  const TaxPayment1 = updated.answers.TaxPayment1.map((challan) => ({
    ...challan,
    ...row('TaxPayment1', { DateDep: '2026-07-31', Amt }),
  }));
  // He paid in July and signs in August. Interest under section 234B ends with the month of
  // payment, April 2024 to July 2026, but that under section 234A runs on through August 2026.
  const { formData } = prepare({ ...updated.answers, TaxPayment1 }, stateOn('2026-08-10'));
  // 1 % of 13,65,000 for each of 22 months from the due date, and of 28 months from April 2024
  expect([formData.IntrstPay_IntrstPayUs234A, formData.IntrstPay_IntrstPayUs234B]).toEqual([300300, 382200]);
});

test('interest on a revised return runs on although it still has the day on which the first one was signed', () => {
  const { answers, today } = revised;
  const { formData } = prepare({ ...answers, verification_Date: '2024-10-25' }, stateOn(today));
  expect(formData.TaxPaid_BalTaxPayable).toBe(revised.expected.TaxPaid_BalTaxPayable);
});

/** What a page displays for a return: the keys of its values, its components, and the pages to which it links. */
function shownOn(name: string, answers: Answers, state: ReturnType<typeof stateOn>) {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // The name has to be that of a page file under json/pages; with any other, there is nothing to
  // destructure and the test throws.
  const [, page] = Object.entries<PageData>(files).find(([file]) =>
    new RegExp(`^json/pages/.*/${name}.json`).test(file),
  )!;
  const { formData } = prepare(answers, state);
  const rules = rulesOf(formData, state);
  const holds = (when?: Expression) => !when || compileExpression(rules, when)(formData);
  // A block whose condition fails drops out with all that it contains. Fields and links are listed
  // without regard to a condition of their own.
  const shown = (elements: ElementData[]): string[] =>
    elements.flatMap((element) => {
      if (element.is === 'values') return element.fields.map(({ key }) => key);
      if (element.is === 'links') return element.links.map(({ page }) => page);
      if (element.is === 'piece') return [element.name, ...shown(element.elements)];
      if (element.is === 'block' && !holds(element.shownWhen)) return [];
      return 'elements' in element ? shown(element.elements) : [];
    });
  return shown(page.body);
}

test.each(['Return_Summary_ITR7', 'preview_itr7', 'error_list_itr7', 'you_have_opted_paylater_itr7'])(
  '%s tells what is open on accreted income although nothing else is',
  (name) => {
    const isTold = (answers: Answers) =>
      shownOn(name, { ...converted.answers, ...answers }, stateOn(converted.today)).includes(
        'Refund_NetTaxPyblOn115TDInc',
      );
    // Without its deposits the sample owes the tax on accreted income; as it stands, it has paid
    // it.
    expect([{ DepositofTaxAccIncDtls: [] }, {}].map(isTold)).toEqual([true, false]);
  },
);

test('who chooses section 139(8A) reads what that leaves to pay', () => {
  const told = [[], updated.answers.TaxPayment1].map((TaxPayment1) =>
    shownOn('you_have_opted_paylater_itr7', { ...updated.answers, TaxPayment1 }, stateOn(updated.today)),
  );
  expect(told.map((shown) => shown.includes('PartB_ATI_TaxDue10_11'))).toEqual([true, false]);
});

// After 31 December only an updated return is possible, whose tax is paid under section 140B.
test.each([
  ['17', '2024-12-31', 'newChallan'],
  ['17', '2025-01-01', 'part_a_general1_itr7'],
  [null, '2025-01-01', 'part_a_general1_itr7'],
  ['14', '2025-01-01', 'newChallan'],
])('who files under section %s on %s is led to %s before he pays', (IncomeTaxSec, day, way) => {
  const ways = ['partb_tti_itr7', 'you_have_opted_paylater_itr7'].map((name) =>
    shownOn(name, { ...losses.answers, IncomeTaxSec }, stateOn(day)).filter((shown) =>
      ['newChallan', 'part_a_general1_itr7'].includes(shown),
    ),
  );
  // Exactly one of the two targets may remain on either page, so a page that offered both ways
  // would fail, too.
  expect(ways).toEqual([[way], [way]]);
});
