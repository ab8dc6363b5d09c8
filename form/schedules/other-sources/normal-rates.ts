import { limits, portions } from '../../../law/year';
import {
  all,
  any,
  anyRow,
  atMost,
  uncounted,
  check,
  compute,
  en,
  equal,
  formula,
  greater,
  hi,
  ifElse,
  isFilled,
  isOneOf,
  isYes,
  line,
  links,
  lowerOf,
  not,
  notBelowZero,
  onlyWhen,
  page,
  required,
  rowsInList,
  rules,
  section,
  shownWhen,
  statement,
  sum,
  through,
  type Element,
  type Field,
  type Text,
} from '../../define';
import { isRefundInterestExempt, noteOnInterest } from '../../exempt-heads';
import { Applies } from '../../ticks';
import { holdsRefundInterest, Prefilled } from '../../tables/prefill';
import { RegApprUnderITADtls } from '../../general/table-fields';
import { PassedThrough } from '../pass-through/totals';
import { PassThroughFunds } from '../pass-through/fields';
import { OthersIncDtlOS as Other } from './normal-rate-fields';
import { OtherSources } from './fields';
import { OthersGrossDtls, PTIOthersGrossDtls } from './special-rate-fields';
import { TRUST_REGISTRATIONS } from '../../options/sections';
import { PASSED_THROUGH_SOURCE, SPECIAL_SOURCE } from '../../options/other-sources';

/**
 * Whether section 56(2)(x) does not apply, because the trust or institution is registered under section 12AB or
 * approved under section 10(23C).
 */
const isSpared = anyRow(
  RegApprUnderITADtls,
  isOneOf(RegApprUnderITADtls.SectionRegistered, ...TRUST_REGISTRATIONS),
);
/** Whether interest on refunds is taxed in this schedule. A trust enters such interest in Schedule AI instead. */
const isRefundInterestTaxed = all(isYes(Applies.taxedIncome), not(isRefundInterestExempt));
/**
 * Leaves a line of 1d out when section 56(2)(x) does not apply. This alone does not settle the
 * total, so `through` in `income` also sets 1d to 0 in that case; keep the two conditions the
 * same.
 */
const received = (number: string, field: Field) => onlyWhen(not(isSpared), line(number, field));

/**
 * The nesting carries the arithmetic: inner lines add up to the line around them. Own dividends
 * stand under 1a as uncounted, because the proposed value of 1a i already contains them. With own
 * dividends of 5,000 and 2,000 passed through, 1a i is proposed as 7,000, and counting the 5,000
 * again would make 12,000. That line appears only if dividends were passed through or it is
 * already filled, so that a filled amount does not disappear from view.
 */
const income = statement(
  'Dividends, interest, rent and other income',
  'लाभांश, ब्याज, किराया और अन्य आय',
  line(
    '1',
    OtherSources.GrossIncChrgblTaxAtAppRate,
    line(
      '1a',
      OtherSources.DividendGross,
      onlyWhen(
        any(greater(PassedThrough.dividends, 0), isFilled(OtherSources.OwnDividends)),
        uncounted('', OtherSources.OwnDividends),
      ),
      line('1a i', OtherSources.DividendOthThan22e),
      line('1a ii', OtherSources.Dividend22e),
    ),
    line(
      '1b',
      OtherSources.InterestGross,
      line('1b i', OtherSources.InterestSavings),
      line('1b ii', OtherSources.InterestDeposits),
      line('1b iii', OtherSources.IntrstFrmIncmTaxRefund),
      line('1b iv', OtherSources.PassThroughIncome),
      line('1b v', OtherSources.InterestOther),
    ),
    line('1c', OtherSources.RentFromMachPlantBldgs),
    through(
      (sum) => ifElse(isSpared, 0, sum),
      line(
        '1d',
        OtherSources.Tot562x,
        received('1d i', OtherSources.MoneyWithoutConsid),
        received('1d ii', OtherSources.ImmovableWithoutConsid),
        received('1d iii', OtherSources.ImmovableInadequateConsid),
        received('1d iv', OtherSources.OthPropertyWithoutConsid),
        received('1d v', OtherSources.OthPropertyInadequateConsid),
      ),
    ),
    line('1e', OtherSources.AnyOtherIncome),
  ),
);

/**
 * Rejects an amount above 0 that does not exceed the limit for gifts. The limit itself is still
 * rejected: if it were 50,000, an entry of 50,000 would fail and 50,001 would pass. An amount of 0
 * passes.
 */
const isTaxedAbove = (received: Field, ...says: Text) =>
  check(received, { brokenWhen: all(greater(received, 0), atMost(received, limits.gifts)), says });

/** Interest of business trusts that is in Schedule PTI, but was entered in line 2c instead of line 2d. */
const trustInterestIn2c = lowerOf(
  sum(
    OthersGrossDtls.SourceAmount,
    equal(OthersGrossDtls.SourceDescription, SPECIAL_SOURCE.interestOfBusinessTrust),
  ),
  notBelowZero(
    formula`${sum(PassThroughFunds.IncOthSrcOth.CurrYrAmountOfInc, equal(PassThroughFunds.SchedulePTIDtls.PTISection, '115UA'))} - ${sum(
      PTIOthersGrossDtls.SourceAmount,
      equal(PTIOthersGrossDtls.SourceDescription, PASSED_THROUGH_SOURCE.interestOfBusinessTrust),
    )}`,
  ),
);

export const normalRateRules = rules(
  compute(
    OtherSources.DividendOthThan22e,
    formula`${notBelowZero(
      formula`${OtherSources.OwnDividends} + ${PassedThrough.dividends} + ${sum(PTIOthersGrossDtls.AmtOthThanDividend)} - ${sum(PTIOthersGrossDtls.SourceAmount)}`,
    )} || null`,
    { proposes: true },
  ),
  // The default leaves out pass-through income at special rates, which is in lines 2c and 2d, and dividends, which are
  // in line 1a.
  compute(
    OtherSources.PassThroughIncome,
    notBelowZero(
      formula`${PassedThrough.otherSources} - ${sum(PTIOthersGrossDtls.AmtOthThanDividend)} - ${trustInterestIn2c}`,
    ),
  ),
  isTaxedAbove(
    OtherSources.MoneyWithoutConsid,
    `Money received without consideration is taxable only above ${en(limits.gifts)} in the year. Correct the amount, or leave it empty.`,
    `प्रतिफल के बिना प्राप्त धन केवल तब कर योग्य है जब वह वर्ष में ${hi(limits.gifts)} से अधिक हो। राशि सुधारें या खाली छोड़ें।`,
  ),
  isTaxedAbove(
    OtherSources.ImmovableWithoutConsid,
    `Immovable property is taxable only if its stamp duty value exceeds ${en(limits.gifts)}. Correct the amount, or leave it empty.`,
    `स्थावर संपत्ति केवल तब कर योग्य है जब उसका स्टाम्प शुल्क मूल्य ${hi(limits.gifts)} से अधिक हो। राशि सुधारें या खाली छोड़ें।`,
  ),
  isTaxedAbove(
    OtherSources.ImmovableInadequateConsid,
    `Only an excess above ${en(limits.gifts)} and above ${portions.abovePrice}% of the consideration is taxable. Correct the amount, or leave it empty.`,
    `प्रतिफल से अधिक मूल्य केवल तब कर योग्य है जब वह ${hi(limits.gifts)} से और प्रतिफल के ${portions.abovePrice} % से भी अधिक हो। राशि सुधारें या खाली छोड़ें।`,
  ),
  isTaxedAbove(
    OtherSources.OthPropertyWithoutConsid,
    `Property is taxable only if its fair market value exceeds ${en(limits.gifts)}. Correct the amount, or leave it empty.`,
    `संपत्ति केवल तब कर योग्य है जब उसका उचित बाज़ार मूल्य ${hi(limits.gifts)} से अधिक हो। राशि सुधारें या खाली छोड़ें।`,
  ),
  isTaxedAbove(
    OtherSources.OthPropertyInadequateConsid,
    `Only an excess of more than ${en(limits.gifts)} over the consideration is taxable. Correct the amount, or leave it empty.`,
    `प्रतिफल से अधिक मूल्य केवल तब कर योग्य है जब वह ${hi(limits.gifts)} से अधिक हो। राशि सुधारें या खाली छोड़ें।`,
  ),
  compute(OtherSources.IntrstFrmIncmTaxRefund, formula`${Prefilled.RefundInterest} || null`, {
    when: isRefundInterestTaxed,
    proposes: true,
  }),
  holdsRefundInterest(OtherSources.IntrstFrmIncmTaxRefund, isRefundInterestTaxed),
  compute(OtherSources.AnyOtherIncome, sum(Other.OthAmount)),
  required(Other.OthNatOfInc),
  required(Other.OthAmount),
);

/**
 * The part of the body that does not depend on which receipts page is linked. The rows for 1e are
 * entered here, and `normalRateRules` writes their sum into `AnyOtherIncome`, so the line in
 * `income` follows the rows.
 */
export const normalIncome: Element[] = [
  noteOnInterest,
  income,
  rowsInList(['1e Any other income', '1e कोई अन्य आय'], Other, { totals: [Other.OthAmount], csv: true }),
];

/** Returns the content of the add page and the edit page, each with a link to its own page of receipts by period. */
export const normalRates = (receipts: string): Element[] => [
  ...normalIncome,
  shownWhen(
    greater(OtherSources.DividendOthThan22e, 0),
    section('Time of receipt', 'प्राप्ति का समय', links({ page: receipts })),
  ),
];

/**
 * The receipts page is named here without the schedule prefix that its own `page` call carries.
 * The edit page is a variant of this one and replaces the body, so a change to the title here
 * reaches both, but a change made directly in `body` does not.
 */
export default page('schedule_os_itr7/add_income_normal_OS_ITR7', {
  title: ['Income at normal rates', 'सामान्य दरों पर आय'],
  body: normalRates('Add_info_receipt_OS_ITR7'),
});
