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
/** The keys of these answers do not say to which schedule they belong. */
const isFiled = isYes(Applies.associations);
const heads = [
  ['house', HPIncome],
  ['business', BPIncome],
  ['gains', CGIncome],
  ['other', OSIncome],
] as const;

const taxedUnder = [
  ['house', HPIncome, PartB_TI2.IncomeFromHP, ['HP', 'एचपी']],
  ['business', BPIncome, PartB_TI2.ProfGainNoSpecBus, ['BP', 'बीपी']],
] as const;

export const taxableIncomeRules = rules(
  required(ScheduleIE_II.TotRcptVoluntaryContr),
  required(ScheduleIE_II.AppIncTwrdsObjInstn),
  required(AnyIncomeTaxable, { when: isFiled }),
  heads.flatMap(([head, answer]) => [
    required(answer, { when: isYes(AnyIncomeTaxable) }),
    warn(answer, {
      brokenWhen: all(isYes(answer), isExempt(head)),
      says: [
        'The exemption that is claimed covers all such income. Is a part of it taxed all the same? If not, the answer is No, or the exemption is another.',
        'जिस छूट का दावा है वह ऐसी पूरी आय पर है। क्या फिर भी उसके किसी भाग पर कर लगता है? यदि नहीं, तो उत्तर "नहीं" है, या छूट कोई और है।',
      ],
    }),
  ]),
  // The schedules of the other two heads say it themselves.
  taxedUnder.flatMap(([head, answer, income, [name, hindi]]) =>
    [answer, AnyIncomeTaxable].map((denied) =>
      warn(denied, {
        when: all(isFiled, not(isExempt(head))),
        brokenWhen: all(isNo(denied), greater(income, 0)),
        says: [
          `The return taxes ${rupees(income)} under Schedule ${name}. Are the No here and the income there right?`,
          `अनुसूची ${hindi} के अधीन ${rupees(income)} पर कर लगता है। क्या यहाँ "नहीं" और वहाँ की आय दोनों सही हैं?`,
        ],
      }),
    ),
  ),
  check(AnyIncomeTaxable, {
    when: isYes(AnyIncomeTaxable),
    brokenWhen: all(...heads.map(([, answer]) => isNo(answer))),
    asksForMore: true,
    says: [
      'Choose Yes for at least one kind of income, or answer No here.',
      'कम से कम एक प्रकार की आय के लिए "हाँ" चुनें, या यहाँ "नहीं" चुनें।',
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
