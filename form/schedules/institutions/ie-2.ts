/*
 * Defines the page of Schedule IE-2, which adds questions on taxable income to the statement
 * shared with Schedule IE-1. The first question opens one for each of four heads of income. The
 * rules then compare the answers in both directions: with the exemption claimed, and with the
 * income that the return in fact taxes.
 */
import {
  all,
  check,
  greater,
  isNo,
  isYes,
  not,
  page,
  required,
  rules,
  rupees,
  section,
  shownWhen,
  warn,
} from '../../define';
import { isExempt, whatIsTaxed } from '../../exempt-heads';
import { Applies } from '../../ticks';
import { summaryChecks } from '../capital-gains/summary-checks';
import { PartB_TI2 } from '../../total-income/taxed-fields';
import { TaxableHeads, ScheduleIE_II } from './ie-1-2-fields';
import { receipts } from './ie-1';

const { AnyIncomeTaxable, HPIncome, BPIncome, CGIncome, OSIncome } = TaxableHeads;
/**
 * Whether Schedule IE-2 is part of the return. The rules for these answers must check this themselves, because
 * `chapter.ts` does not list the answers as part of the schedule.
 */
const isFiled = isYes(Applies.associations);
/**
 * The order and the codes matter to the rules: each code goes to `isExempt`, and the answer beside
 * it is the one that gets the message.
 */
const heads = [
  ['house', HPIncome],
  ['business', BPIncome],
  ['gains', CGIncome],
  ['other', OSIncome],
] as const;

/**
 * Adds to the head and its answer the amount taxed in Part B-TI and the name of the schedule, in
 * both languages, for the message.
 */
const taxedUnder = [
  ['house', HPIncome, PartB_TI2.IncomeFromHP, ['HP', 'एचपी']],
  ['business', BPIncome, PartB_TI2.ProfGainNoSpecBus, ['BP', 'बीपी']],
] as const;

/**
 * A Yes is questioned if the exemption covers that head, and a No if the head is not exempt but
 * has income. With business income of 40,000, a No to `BPIncome` gets the warning. So does a No to
 * `AnyIncomeTaxable`, because the question on business is then hidden and could not show it. The
 * last check needs a No to all four heads; while one is unanswered, the rule that requires it
 * speaks instead.
 */
export const taxableIncomeRules = rules(
  required(ScheduleIE_II.TotRcptVoluntaryContr),
  required(ScheduleIE_II.AppIncTwrdsObjInstn),
  required(AnyIncomeTaxable, { when: isFiled }),
  heads.flatMap(([head, answer]) => [
    required(answer, { when: isYes(AnyIncomeTaxable) }),
    warn(answer, {
      brokenWhen: all(isYes(answer), isExempt(head)),
      says: [
        'The exemption that you claim covers all such income. Did some of it come before the exemption began, or does an order tax it? If not, answer No here; if the exemption is wrong, correct it under “General information”.',
        'जिस छूट का दावा है वह ऐसी पूरी आय पर है। क्या उसका कोई भाग छूट शुरू होने से पहले का है, या किसी आदेश से उस पर कर लगता है? यदि नहीं, तो यहाँ "नहीं" चुनें; यदि छूट गलत चुनी गई है, तो उसे "सामान्य जानकारी" में सुधारें।',
      ],
    }),
  ]),
  // Only for house property and business: Schedules CG and OS have such a check themselves.
  taxedUnder.flatMap(([head, answer, income, [name, hindi]]) =>
    [answer, AnyIncomeTaxable].map((denied) =>
      warn(denied, {
        when: all(isFiled, not(isExempt(head))),
        brokenWhen: all(isNo(denied), greater(income, 0)),
        says: [
          `The return taxes ${rupees(income)} under Schedule ${name}, so the answer here is Yes. If that income is exempt, delete it there instead.`,
          `अनुसूची ${hindi} के अधीन ${rupees(income)} पर कर लगता है, इसलिए यहाँ उत्तर "हाँ" है। यदि उस आय पर छूट है, तो उसे वहाँ से हटाएँ।`,
        ],
      }),
    ),
  ),
  check(AnyIncomeTaxable, {
    when: isYes(AnyIncomeTaxable),
    brokenWhen: all(...heads.map(([, answer]) => isNo(answer))),
    asksForMore: true,
    says: [
      'Choose Yes for each kind of income that is taxable. Answer No here only if none is.',
      'जिस-जिस प्रकार की आय पर कर लगता है, उसके लिए "हाँ" चुनें। यहाँ "नहीं" तभी चुनें, जब किसी पर न लगता हो।',
    ],
  }),
);

export default page('one_page_modules1_itr7/schedule_ie_2_itr7', {
  title: ['Income, expenditure and taxable income', 'आय, व्यय और कर योग्य आय'],
  review: 'preview_screens_2_itr7/preview_schedule_ie2_itr7',
  body: [
    whatIsTaxed,
    receipts(ScheduleIE_II),
    shownWhen(
      isFiled,
      section(
        'Taxable income',
        'कर योग्य आय',
        AnyIncomeTaxable,
        shownWhen(isYes(AnyIncomeTaxable), HPIncome, BPIncome, CGIncome, OSIncome),
        summaryChecks.IncomeVDA_Temp_9E_ST_LT_SUM,
      ),
    ),
  ],
});
