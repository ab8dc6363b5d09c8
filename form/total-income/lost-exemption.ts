import {
  all,
  answerTo,
  any,
  uncounted,
  compute,
  equal,
  formula,
  greater,
  heading,
  ifElse,
  isYes,
  less,
  line,
  lowerOf,
  minus,
  nearestTen,
  not,
  notBelowZero,
  notEqual,
  onlyWhen,
  page,
  required,
  rules,
  rupees,
  statement,
  sum,
  total,
  warn,
  type Field,
  type Formula,
  type Test,
  type Text,
} from '../define';
import { ScheduleVDA } from '../schedules/virtual-assets/fields';
import { SplCodeRateTaxTotal } from '../schedules/special-rates/fields';
import { AnonymousDonations, ScheduleVC } from '../schedules/contributions/fields';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { HP } from '../schedules/losses/fields';
import { CorpusFunds } from '../schedules/funds/fields';
import { ScheduleOS } from '../schedules/other-sources/fields';
import { Applies, isSection11 } from '../ticks';
import { businessIncome, longTermGains, lossesSetOff, shortTermGains } from './head-totals';
import { lostExemptionChecks, spentAbroadAlone } from './lost-exemption-checks';
import { checksBesideB1 } from './taxed-checks';
import { PartB_TI, TIAdditions } from './exempt-fields';
import { besideIncomeOfYear } from '../schedules/specified-income/totals';
import {
  AnyOthrDisallowableExpenditure,
  BorrowedFund,
  Corpus,
  Educational,
  MedicalRelief,
  ReliefOfPoor,
} from '../schedules/application/fields';
import {
  Additions,
  CapGain3,
  Disallowed,
  Elsewhere,
  Heads,
  PartB_TI3 as Part,
  ShortTerm3,
} from './lost-exemption-fields';
import { trustIncome, donated, expenditureInIndia, otherCapitalExpenditure } from './lost-exemption-totals';

/**
 * The order of the lines under 3 carries meaning: each one leaves out what an earlier one already
 * holds. An asset bought with borrowed money belongs in 3 ii and must not appear again in 3 v. The
 * rules below follow the same order, and their warnings cite these numbers in both languages, so
 * renumbering a line means editing those texts too.
 */
const expenditure = statement(
  'Income and expenditure',
  'आय और व्यय',
  line('1', Part.TotIncomeForPY),
  line('2', Part.TotExpIncrdInInd),
  line(
    '3',
    Disallowed.TotExpToBeDisallowed,
    heading(
      '3',
      'Of line 2, to be disallowed: each line without what stands above it',
      'पंक्ति 2 में से अननुज्ञात: हर पंक्ति में ऊपर की राशियों को छोड़कर',
    ),
    line('i', Disallowed.ExpFromCorpus),
    line('ii', Disallowed.ExpFromLoanOrBorrow),
    line('iii', Disallowed.ApplicationOfInc),
    line('iv', Disallowed.ExpInContrbtnForm),
    line('v', Disallowed.CapitalExp),
    line('vi', Disallowed.AmtDisallowableUExp_ia),
    line('vii', Disallowed.AmtDisallowableUSExp_3),
    line('viii', Disallowed.AmtDisallowableUSExp_3A),
    line('ix', Disallowed.AnyOtherDisallowance),
  ),
);

const additions = statement(
  'Additions',
  'जोड़ी जाने वाली राशियाँ',
  line(
    '4',
    Additions.TotAdditions,
    line('i', Additions.IncChargblUs115BBI),
    line('ii', Additions.IncExpUS11),
    onlyWhen(isSection11, line('iii', Additions.IncChargblUS12_2)),
    onlyWhen(isSection11, line('iv', Additions.IncExp3BSec80G2B)),
    onlyWhen(not(isSection11), line('v', Additions.IncExp1BSec80G2B)),
    line('vi', Additions.AnyOthIncNotAllwbleIncAct),
  ),
  onlyWhen(isSection11, line('5', Part.IncChargeableUs11_4)),
);

const totalIncome = statement(
  'Total income',
  'कुल आय',
  line(
    '7',
    Heads.TotIncNotPart7And11Abv,
    line('i', Heads.IncomeFromHP),
    line('ii', Heads.ProfGainNoSpecBus),
    uncounted('', ShortTerm3.TotalShortTerm),
    uncounted('', CapGain3.SumofCapGains),
    line('iii', CapGain3.TotalCapGains),
    line('iv', Heads.IncFromOS),
  ),
  minus('8', Part.LossesOfCurrYr),
  line('9', Part.TotIncome),
);

const rates = statement(
  'Of this, by rate',
  'इसमें से, दर के अनुसार',
  line('10', Part.IncChargeableTaxSplRates),
  line('11', Part.DonationUs115BC),
  line('12', Part.IncChargblUs115BBI),
  line('13', Part.IncChargblToClause23C),
);

/**
 * Computes a default that the user may replace. An answer of 0 becomes null, so nothing is
 * proposed instead of a zero. The last argument names fields this proposal comes after; it is
 * passed where two proposals read each other.
 */
const proposed = (field: Field, answer: Formula, after?: Field[]) =>
  compute(field, formula`(${answer}) || null`, { proposes: true, after });

/**
 * Whether line 2 includes all spending of Schedule A. If not, only the user knows which of the amounts that are not
 * deducted it includes.
 */
const holdsScheduleA = not(less(Part.TotExpIncrdInInd, expenditureInIndia[1]));
const notDeducted = (
  field: Field,
  known: Field,
  inScheduleA: Formula,
  says: Text,
  brokenWhen: Test = all(less(field, inScheduleA), any(holdsScheduleA, equal(field, 0))),
) => [
  proposed(field, ifElse(holdsScheduleA, inScheduleA, 0)),
  compute(known, inScheduleA),
  warn(field, {
    when: isYes(Applies.lostExemption),
    brokenWhen,
    says,
  }),
];

/**
 * Parts B1 and B3 ask the same question. Each answer is the default of the other, so that it is kept when the user
 * changes whether the exemption is lost.
 */
const asInB1 = (field: Field, inB1: Field) => [
  proposed(field, answerTo(inB1)),
  proposed(inB1, answerTo(field), [field]),
];

/**
 * Rules for payments that Part B1 disallows. There they include payments for assets, which may already be in a line
 * above in Part B3, so the default is then 0.
 */
const stillDisallowed = (field: Field, known: Field, inB1: Formula) => {
  // While these three lines are empty, no payment for an asset can already be disallowed in them,
  // so the amount of Part B1 can be taken over whole.
  const mayStandAbove = greater(
    total(Disallowed.ExpFromCorpus, Disallowed.ExpFromLoanOrBorrow, Disallowed.CapitalExp),
    0,
  );
  // If Part B1 has 30,000 and the lines above are empty, 30,000 is proposed and no warning is
  // needed. Once 3 v holds 200,000, the 30,000 may be part of it: nothing is proposed, and the
  // warning asks until the user enters an amount. Any amount other than 0 ends the warning, even a
  // lower one.
  return [
    proposed(field, ifElse(mayStandAbove, 0, inB1)),
    compute(known, inB1),
    warn(field, {
      when: all(isYes(Applies.lostExemption), mayStandAbove),
      brokenWhen: all(equal(field, 0), greater(known, 0)),
      says: [
        `Part B1 disallowed ${rupees(known)} of such payments. Are all of them here, or in 3 i, 3 ii, 3 iv or 3 v? Others are deducted.`,
        `भाग ख1 में ऐसे ${rupees(known)} के भुगतान अननुज्ञात थे। क्या वे सभी यहाँ, या 3 i, 3 ii, 3 iv या 3 v में हैं? अन्यथा उनकी कटौती हो जाती है।`,
      ],
    }),
  ];
};

/**
 * Part B1 has a single field for cash payments where this part has two, for section 40A(3) and
 * 40A(3A). If B1 has 70,000 and 20,000 is entered under 40A(3A), 50,000 is proposed for 40A(3); in
 * return, the sum of both is proposed to B1. The total income, traced: income 1,000,000 less
 * allowed expenditure of 600,000 leaves 400,000. Additions of 20,000 and heads of 30,000 raise it
 * to 450,000, and losses of 10,000 bring it to 440,000. Had anonymous donations been 450,000, they
 * would have replaced the 400,000.
 */
export const lostExemptionRules = rules(
  compute(Elsewhere.Spent, expenditureInIndia[1]),
  compute(Part.TotIncomeForPY, total(ScheduleAI.TotalofAggregateIncomes, ScheduleVC.TotalContribution)),
  // Section 13(10)(a) disallows only spending out of the corpus that was there when the year began. That corpus is
  // assumed to be spent first.
  compute(Disallowed.ExpFromCorpus, lowerOf(Corpus.Total, sum(CorpusFunds.OpeningBlc))),
  compute(Disallowed.ExpFromLoanOrBorrow, formula`${BorrowedFund.Total}`),
  proposed(Part.TotExpIncrdInInd, notBelowZero(expenditureInIndia[1])),
  required(Part.TotExpIncrdInInd, { when: greater(Disallowed.TotExpToBeDisallowed, 0) }),
  notDeducted(
    Disallowed.ExpInContrbtnForm,
    Elsewhere.Donated,
    donated('Total'),
    [
      `Line 3 iv has ${rupees(Disallowed.ExpInContrbtnForm)}. Scholarships and other gifts belong there, and the donations of Schedule A, ${rupees(Elsewhere.Donated)}, too. Is all that line 2 has of these donations in 3 iv, or in 3 i or 3 ii?`,
      `पंक्ति 3 iv में ${rupees(Disallowed.ExpInContrbtnForm)} है। वहाँ छात्रवृत्ति और दी गई अन्य राशियाँ आती हैं, और अनुसूची ए के संदान, ${rupees(Elsewhere.Donated)}, भी। क्या इन संदानों में से जो पंक्ति 2 में हैं, वे सभी 3 iv में, या 3 i या 3 ii में हैं?`,
    ],
    // Also warns of a higher amount: scholarships alone may exceed the donations, which can then still be missing.
    all(greater(Elsewhere.Donated, 0), notEqual(Disallowed.ExpInContrbtnForm, Elsewhere.Donated)),
  ),
  compute(Elsewhere.ForPersons, total(Educational.Revenue, ReliefOfPoor.Revenue, MedicalRelief.Revenue)),
  warn(Disallowed.ExpInContrbtnForm, {
    when: isYes(Applies.lostExemption),
    // Warns if the line still has its default, which includes the donations only.
    brokenWhen: all(equal(Disallowed.ExpInContrbtnForm, Elsewhere.Donated), greater(Elsewhere.ForPersons, 0)),
    says: [
      `Schedule A has ${rupees(Elsewhere.ForPersons)} for education and relief. What persons were given of it in money, such as scholarships, is not deducted: add it here. Did the organisation spend all of it itself, as on salaries and goods?`,
      `अनुसूची ए में शिक्षा और सहायता के लिए ${rupees(Elsewhere.ForPersons)} हैं। उनमें से व्यक्तियों को दिए गए धन की, जैसे छात्रवृत्ति, कटौती नहीं होती: उसे यहाँ जोड़ें। क्या संगठन ने पूरी राशि स्वयं खर्च की, जैसे वेतन और सामान पर?`,
    ],
  }),
  notDeducted(Disallowed.CapitalExp, Elsewhere.Capital, otherCapitalExpenditure, [
    `Beside 3 i, 3 ii and 3 iv Schedule A has ${rupees(Elsewhere.Capital)} of capital expenditure, which is not deducted. Is all that line 2 holds of it here?`,
    `अनुसूची ए में 3 i, 3 ii और 3 iv के अलावा ${rupees(Elsewhere.Capital)} का पूंजीगत व्यय है, और उसकी कटौती नहीं होती। क्या पंक्ति 2 में शामिल ऐसा पूरा व्यय यहाँ है?`,
  ]),
  stillDisallowed(
    Disallowed.AmtDisallowableUExp_ia,
    Elsewhere.WithoutTax,
    answerTo(TIAdditions.AmtDsllwblUs111RWS40AIA),
  ),
  stillDisallowed(
    Disallowed.AmtDisallowableUSExp_3,
    Elsewhere.InCash,
    notBelowZero(
      formula`${answerTo(TIAdditions.AmtDsllwblUs111RWS40A3)} - ${Disallowed.AmtDisallowableUSExp_3A}`,
    ),
  ),
  proposed(TIAdditions.AmtDsllwblUs111RWS40AIA, answerTo(Disallowed.AmtDisallowableUExp_ia), [
    Disallowed.AmtDisallowableUExp_ia,
  ]),
  proposed(
    TIAdditions.AmtDsllwblUs111RWS40A3,
    total(answerTo(Disallowed.AmtDisallowableUSExp_3), answerTo(Disallowed.AmtDisallowableUSExp_3A)),
    [Disallowed.AmtDisallowableUSExp_3, Disallowed.AmtDisallowableUSExp_3A],
  ),
  proposed(
    Disallowed.AnyOtherDisallowance,
    ifElse(holdsScheduleA, AnyOthrDisallowableExpenditure.Revenue, 0),
  ),
  compute(Additions.IncChargblUs115BBI, besideIncomeOfYear),
  asInB1(Additions.IncChargblUS12_2, TIAdditions.IncChargeableUs12_2),
  asInB1(Additions.IncExp3BSec80G2B, TIAdditions.IncExp3BUS80G),
  asInB1(Additions.IncExp1BSec80G2B, TIAdditions.IncExp1BUS80G),
  asInB1(Part.IncChargeableUs11_4, PartB_TI.IncChargeableUs11_4),

  compute(Heads.IncomeFromHP, formula`${HP.IncOfCurYrUnderThatHead}`),
  compute(Heads.ProfGainNoSpecBus, businessIncome),
  compute(ShortTerm3.TotalShortTerm, shortTermGains, { when: isYes(Applies.lostExemption) }),
  compute(CapGain3.SumofCapGains, total(ShortTerm3.TotalShortTerm, longTermGains)),
  compute(CapGain3.TotalCapGains, total(CapGain3.SumofCapGains, ScheduleVDA.TotalVDAOfCG)),
  compute(Heads.IncFromOS, notBelowZero(ScheduleOS.IncChargeableFrmOthSrc)),
  compute(Part.LossesOfCurrYr, lossesSetOff),
  compute(
    Part.TotIncome,
    nearestTen(formula`${trustIncome} + ${Heads.TotIncNotPart7And11Abv} - ${Part.LossesOfCurrYr}`),
  ),

  compute(Part.IncChargeableTaxSplRates, formula`${SplCodeRateTaxTotal.SplRateInc}`),
  compute(Part.DonationUs115BC, formula`${AnonymousDonations.AnonymousDonations115BBC}`),
  compute(Part.IncChargblUs115BBI, formula`${Additions.IncChargblUs115BBI}`),
  compute(
    Part.IncChargblToClause23C,
    notBelowZero(
      formula`${Part.TotIncome} - ${Part.IncChargeableTaxSplRates} - ${Part.DonationUs115BC} - ${Part.IncChargblUs115BBI}`,
    ),
  ),
);

/**
 * The page only lays out statements and checks; the calculations are in lostExemptionRules, which
 * is exported separately and has to be registered as well. The review path must stay equal to the
 * one in lost-exemption-review.ts. The body is in display order, with the check on spending abroad
 * directly after the expenditure it concerns.
 */
export default page('new_schedules_itr7/partb_ti_B3_itr7', {
  title: ['Total income', 'कुल आय'],
  help: [
    'The exemption is lost for the year: the income is taxed after deducting the expenditure in India for the objects (section 13(10), twenty-second proviso to section 10(23C)).',
    'इस वर्ष की छूट नहीं मिलती: आय में से उद्देश्यों के लिए भारत में हुआ व्यय घटाकर कर लगता है (धारा 13(10), धारा 10(23ग) का बाईसवाँ परंतुक)।',
  ],
  review: 'new_schedules_itr7/preview_sch_partb_ti3_itr7',
  body: [
    expenditure,
    spentAbroadAlone,
    additions,
    totalIncome,
    rates,
    ...checksBesideB1,
    lostExemptionChecks,
  ],
});
