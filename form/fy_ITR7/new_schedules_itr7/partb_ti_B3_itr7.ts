import {
  all,
  answerTo,
  beside,
  compute,
  equal,
  formula,
  greater,
  heading,
  higherOf,
  isEmpty,
  isYes,
  line,
  lowerOf,
  minus,
  nearestTen,
  notBelowZero,
  notEqual,
  onlyWhen,
  page,
  required,
  rules,
  statement,
  sum,
  total,
  warn,
  type Field,
} from '../../define';
import { ScheduleVDA } from '../Scheduele_VDA_itr7/vda';
import { FilingStatus } from '../general1_itr7/fields';
import { SplCodeRateTaxTotal } from '../one_page_modules1_itr7/si';
import { AnonymousDonations, ScheduleVC } from '../one_page_modules1_itr7/vc';
import { ScheduleAI } from '../one_page_modules_itr7/ai';
import { HP } from '../one_page_modules_itr7/cyla';
import { ScheduleJ_A1Dtls } from '../one_page_modules_itr7/j';
import { ScheduleOS } from '../schedule_os_itr7/os';
import { Applies } from '../../schedules';
import { businessIncome, longTermGains, lossesSetOff, shortTermGains } from '../ti_tti_itr7/heads';
import {
  exemptSchedulesChecks,
  lostExemptionChecks,
  otherCapitalExpenditure,
  sharedChecks,
  spentAbroadAlone,
  taxedIncomeChecks,
} from '../ti_tti_itr7/ti-checks';
import { PartB_TI, TIAdditions } from '../ti_tti_itr7/ti-1';
import { besideIncomeOfYear } from './Schedule_115BBI_itr7';
import {
  BorrowedFund,
  Corpus,
  DonationNotSameObject,
  DonationOtherThanTrust,
  DonationsOthCorpus_us_23C,
  DonationToAnyPerson,
  OtherThanCorpus,
} from './a';
import {
  Additions,
  CapGain3,
  ExpToBeDisallowed as Disallowed,
  Heads,
  PartB_TI3 as Part,
  ShortTerm3,
} from './ti-3';

const isSection11 = equal(FilingStatus.SecExemptionClaimed, '11');
const isApproved = notEqual(FilingStatus.SecExemptionClaimed, '11');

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
    onlyWhen(isApproved, line('v', Additions.IncExp1BSec80G2B)),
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
    beside('', ShortTerm3.TotalShortTerm),
    beside('', CapGain3.SumofCapGains),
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

const donations = [
  OtherThanCorpus,
  DonationsOthCorpus_us_23C,
  DonationOtherThanTrust,
  DonationNotSameObject,
  DonationToAnyPerson,
];

/** Who learns late that the exemption is lost has answered this in Part B1. */
const fromB1 = (field: Field, asked: Field) =>
  compute(field, formula`${answerTo(asked)} || null`, { proposes: true });

/** Expenditure that section 13(10) allows. No deficit of the trust is a loss (section 13(11)). */
export const allowedExpenditure = notBelowZero(
  formula`${Part.TotExpIncrdInInd} - ${Disallowed.TotExpToBeDisallowed}`,
);

/** Lines 1 to 5. Anonymous donations that section 115BBC taxes stay in them, whatever was spent. */
export const trustIncome = formula`${higherOf(
  AnonymousDonations.AnonymousDonations115BBC,
  formula`${Part.TotIncomeForPY} - ${allowedExpenditure}`,
)} + ${Additions.TotAdditions} + ${Part.IncChargeableUs11_4}`;

export const lostExemptionRules = rules(
  compute(Part.TotIncomeForPY, total(ScheduleAI.TotalofAggregateIncomes, ScheduleVC.TotalContribution)),
  // Section 13(10)(a) bars only what the corpus held at the end of the year before; it is taken to be spent first.
  compute(Disallowed.ExpFromCorpus, lowerOf(Corpus.Total, sum(ScheduleJ_A1Dtls.OpeningBlc))),
  compute(Disallowed.ExpFromLoanOrBorrow, formula`${BorrowedFund.Total}`),
  warn(Disallowed.CapitalExp, {
    when: all(isYes(Applies.lostExemption), isEmpty(Disallowed.CapitalExp)),
    brokenWhen: greater(otherCapitalExpenditure, 0),
    says: [
      'Schedule A shows capital expenditure beside 3 i and 3 ii, which is not deducted. Enter here what of it line 2 holds and line 3 iv does not, or 0.',
      'अनुसूची ए में 3 i और 3 ii के अलावा भी पूंजीगत व्यय है, जिसकी कटौती नहीं होती। उसका जो भाग पंक्ति 2 में है और पंक्ति 3 iv में नहीं, वह यहाँ भरें, अन्यथा 0।',
    ],
  }),
  warn(Disallowed.ExpInContrbtnForm, {
    when: all(isYes(Applies.lostExemption), isEmpty(Disallowed.ExpInContrbtnForm)),
    brokenWhen: greater(total(...donations.map(({ Total }) => Total)), 0),
    says: [
      'Schedule A shows donations to others, which are not deducted. Enter here what of them line 2 holds and lines 3 i and 3 ii do not, or 0.',
      'अनुसूची ए में दूसरों को दिए गए संदान हैं, जिनकी कटौती नहीं होती। उनका जो भाग पंक्ति 2 में है और पंक्ति 3 i और 3 ii में नहीं, वह यहाँ भरें, अन्यथा 0।',
    ],
  }),
  required(Part.TotExpIncrdInInd, { when: greater(Disallowed.TotExpToBeDisallowed, 0) }),
  fromB1(Disallowed.AmtDisallowableUExp_ia, TIAdditions.AmtDsllwblUs111RWS40AIA),
  fromB1(Disallowed.AmtDisallowableUSExp_3, TIAdditions.AmtDsllwblUs111RWS40A3),
  compute(Additions.IncChargblUs115BBI, besideIncomeOfYear),
  fromB1(Additions.IncChargblUS12_2, TIAdditions.IncChargeableUs12_2),
  fromB1(Additions.IncExp3BSec80G2B, TIAdditions.IncExp3BUS80G),
  fromB1(Additions.IncExp1BSec80G2B, TIAdditions.IncExp1BUS80G),
  fromB1(Part.IncChargeableUs11_4, PartB_TI.IncChargeableUs11_4),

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

export default page('new_schedules_itr7/partb_ti_B3_itr7', {
  title: ['Total income', 'कुल आय'],
  help: [
    'The exemption is lost for the year: the income is taxed after deducting the expenditure in India for the objects (section 13(10), twenty-second proviso to section 10(23C)).',
    'इस वर्ष की छूट नहीं मिलती: आय में से उद्देश्यों के लिए भारत में हुआ व्यय घटाकर कर लगता है (धारा 13(10), धारा 10(23ग) का बाईसवाँ परंतुक)।',
  ],
  body: [
    expenditure,
    spentAbroadAlone,
    additions,
    totalIncome,
    rates,
    sharedChecks,
    ...exemptSchedulesChecks,
    taxedIncomeChecks,
    lostExemptionChecks,
  ],
});
