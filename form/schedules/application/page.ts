import { portions } from '../../../law/year';
import {
  above,
  all,
  any,
  anyRow,
  atLeast,
  beside,
  check,
  checks,
  compute,
  countedLast,
  fails,
  formula,
  greater,
  grid,
  heading,
  isOneOf,
  isYes,
  less,
  line,
  lowerOf,
  minus,
  not,
  notBelowZero,
  note,
  onlyWhen,
  page,
  percentOf,
  required,
  rounded,
  rowsInList,
  rules,
  rupees,
  section,
  shownWhen,
  statement,
  sum,
  toldHere,
  waitsWhile,
  warns,
  type Entity,
  type Formula,
  type Line,
  type Test,
} from '../../define';
import {} from '../../common-rules';
import { Applies, Incomes, mustApplyIncome, isSection11 } from '../../ticks';
import { ProjectOrInstDtls } from '../../general/table-fields';
import { Activities } from '../../general/activity-fields';
import { changesFormOfReport } from '../../general/audit-shared';
import { ScheduleAI } from '../aggregate-income/fields';
import { ScheduleI } from '../accumulated-income/fields';
import { CorpusFunds, Borrowings } from '../funds/fields';
import { ScheduleD } from '../deemed-application/fields';
import { lacksBoughtOnLoan } from '../../total-income/unspent-shared';
import { PartB_TI } from '../../total-income/exempt-fields';
import {
  AmountNotPaidPY,
  AmountPaidPY,
  AnyOthrDisallowableExpenditure,
  ApplicationOutSideIndia,
  ApplicationOutSideIndiaNotObtained,
  ApplicationUnder1to9Above,
  AppliedBeyondObject,
  BorrowedFund,
  Corpus,
  CostOfAssetExpUS111A,
  DonationNotSameObject,
  DonationOtherThanTrust,
  DonationsOthCorpus_us_23C,
  DonationToAnyPerson,
  DonationTowardsOtherThanCorpus,
  Educational,
  GeneralPublicUtility,
  IncAccumulatedEarlierYr,
  IncDeemdPrcdngYr,
  IncDerFrmPrprty,
  IncOfEarlierYrUpto15Per,
  MedicalRelief,
  OtherThanCorpus,
  OthersIncDtls,
  PreservationOfEnvrmnt,
  PreservationOfMonuments,
  ReliefOfPoor,
  ReplacedAsset,
  Religious,
  TotalA,
  TotalAmt,
  TotalB,
  TotAmtAppDrngPrvYr,
  Yoga,
} from './fields';

const lines = (...lines: Line<Entity>[]) =>
  grid(
    {
      columns: { Revenue: ['Revenue', 'राजस्व'], Capital: ['Capital', 'पूंजीगत'], Total: ['Total', 'योग'] },
      across: 'Total',
      more: ['Show the other objects', 'अन्य उद्देश्य दिखाएँ'],
    },
    ...lines,
  );

const hasProject = (...classes: string[]) =>
  anyRow(ProjectOrInstDtls, isOneOf(ProjectOrInstDtls.ClassificationCode, ...classes));
const tellsObjects = anyRow(ProjectOrInstDtls, isOneOf(ProjectOrInstDtls.ActivityNature, '1', '2'));

/** Whoever names his projects finds the lines of their objects, and the others behind one click. */
const object = (number: string, spent: Entity, isServed: Test) =>
  waitsWhile(all(tellsObjects, not(isServed)), line(number, spent));

const applied = line(
  'A',
  TotalA,
  heading(
    'A 1',
    "Donations to other bodies, for whatever object, out of this year's income (any other: A 10)",
    'किसी भी उद्देश्य के लिए अन्य निकायों को इस वर्ष की आय में से संदान (अन्य संदान: A 10)',
  ),
  line('1 i', OtherThanCorpus),
  line('1 ii', DonationsOthCorpus_us_23C),
  object('2', Religious, hasProject('201', '202')),
  object('3', ReliefOfPoor, hasProject('101')),
  object('4', Educational, hasProject('102')),
  object('5', Yoga, hasProject('103')),
  object('6', MedicalRelief, hasProject('104')),
  object('7', PreservationOfEnvrmnt, hasProject('105')),
  object('8', PreservationOfMonuments, hasProject('106')),
  object(
    '9',
    GeneralPublicUtility,
    any(hasProject('107'), isYes(Activities.CharitablePurposeOfGeneralPublic)),
  ),
  line('10', ApplicationUnder1to9Above),
  line('11', CostOfAssetExpUS111A),
);

const notAllowed = above(
  line(
    'B',
    TotalB,
    line('1', DonationOtherThanTrust),
    line('2', DonationTowardsOtherThanCorpus),
    line('3', DonationNotSameObject),
    line('4', DonationToAnyPerson),
    onlyWhen(isSection11, line('5', ApplicationOutSideIndia)),
    onlyWhen(isSection11, line('6', ApplicationOutSideIndiaNotObtained)),
    line('7', AppliedBeyondObject),
    line('8', AnyOthrDisallowableExpenditure),
  ),
);

const counted = line(
  'G',
  TotalAmt,
  line('D', TotAmtAppDrngPrvYr),
  minus('E', AmountNotPaidPY),
  line('F', AmountPaidPY),
);

type Spent = typeof Corpus;

/** The total stands in another schedule; only how much of it was capital is asked here. */
const from = (source: Spent, total: Formula, [english, hindi]: [string, string]) => [
  // A 0 says that nothing of this total was capital expenditure, and not of another: Part B3 reckons with it.
  compute(source.Total, total, { when: mustApplyIncome, clearsNil: source.Capital }),
  // A file may bring a capital part of which that schedule knows nothing: then the check below speaks.
  compute(source.Capital, formula`0`, {
    typedUnless: not(any(greater(source.Total, 0), greater(source.Capital, 0))),
  }),
  compute(source.Revenue, formula`${source.Total} - ${source.Capital}`),
  check(source.Capital, {
    brokenWhen: greater(source.Capital, source.Total),
    says: [
      `The capital part is more than the total, which comes from ${english}. If that total is too low, correct it there; otherwise enter at most the total.`,
      `पूंजीगत भाग योग से अधिक है, जो ${hindi} से आता है। यदि वह योग कम है, तो उसे वहाँ सुधारें; अन्यथा अधिकतम योग जितनी राशि भरें।`,
    ],
  }),
];

/** A part of what other trusts were given is no application (Explanation 4(iii) to section 11(1)). */
const disallowedOfDonations = (column: 'Capital' | 'Total') =>
  rounded(
    percentOf(
      portions.donationsNotApplied,
      notBelowZero(
        formula`${OtherThanCorpus[column]} + ${DonationsOthCorpus_us_23C[column]} - ${DonationNotSameObject[column]}`,
      ),
    ),
  );

const { Revenue, Capital, Total } = DonationTowardsOtherThanCorpus;

const ofThisYear = (column: 'Revenue' | 'Capital', other: Formula) =>
  formula`${TotalA[column]} - ${IncAccumulatedEarlierYr[column]} - ${IncDeemdPrcdngYr[column]} - ${IncOfEarlierYrUpto15Per[column]} - ${Corpus[column]} - ${BorrowedFund[column]} - ${other}`;

export const applicationRules = rules(
  compute(Total, lowerOf(notBelowZero(IncDerFrmPrprty.Total), disallowedOfDonations('Total'))),
  compute(Capital, lowerOf(Total, disallowedOfDonations('Capital'))),
  compute(Revenue, formula`${Total} - ${Capital}`),

  compute(IncDerFrmPrprty.Revenue, ofThisYear('Revenue', sum(OthersIncDtls.OthRevAmount))),
  compute(IncDerFrmPrprty.Capital, ofThisYear('Capital', sum(OthersIncDtls.OthCapAmount))),
  from(IncAccumulatedEarlierYr, sum(ScheduleI.AmountAppliedDuringYear), ['Schedule I', 'अनुसूची "आई"']),
  from(IncDeemdPrcdngYr, sum(ScheduleD.AmountAppliedCurrAY), ['Schedule D', 'अनुसूची डी']),
  from(Corpus, sum(CorpusFunds.AppliedPY), ['part A1 of Schedule J', 'अनुसूची जे के भाग A1']),
  from(BorrowedFund, sum(Borrowings.AppliedPY), ['part A2 of Schedule J', 'अनुसूची जे के भाग A2']),

  required(OthersIncDtls.OthNatOfInc),
  compute(OthersIncDtls.Total, formula`${OthersIncDtls.OthRevAmount} + ${OthersIncDtls.OthCapAmount}`),

  compute(TotAmtAppDrngPrvYr.Revenue, formula`${IncDerFrmPrprty.Revenue} - ${TotalB.Revenue}`),
  compute(TotAmtAppDrngPrvYr.Capital, formula`${IncDerFrmPrprty.Capital} - ${TotalB.Capital}`),
);

const when = mustApplyIncome;

export const applicationChecks = checks({
  TotalC_Temp_C7_Total: fails(
    less(IncDerFrmPrprty.Total, 0),
    [
      'More was spent out of other sources (C 2 to C 7) than was applied in all (A). Correct the sources or enter the missing expenditure under A.',
      'अन्य स्रोतों (C 2 से C 7) में से कुल उपयोजित राशि (A) से अधिक खर्च हुआ है। स्रोत सुधारें या छूटा हुआ व्यय A में भरें।',
    ],
    { when },
  ),
  ScheduleER_Temp1_TotAmtAppDrngYrRevAcc: fails(
    greater(AmountNotPaidPY.Total, notBelowZero(TotAmtAppDrngPrvYr.Total)),
    [
      'The amount that was not paid (E) is more than what was applied (D). Enter at most D.',
      'भुगतान न की गई राशि (E) उपयोजित राशि (D) से अधिक है। अधिकतम D जितनी राशि भरें।',
    ],
    { when, at: [AmountNotPaidPY.Revenue, AmountNotPaidPY.Capital] },
  ),
  ScheduleER_Temp_ExpNotAllowedApplication: fails(
    greater(TotalB.Total, notBelowZero(IncDerFrmPrprty.Total)),
    [
      "The expenditure that is not allowed (B) is more than what was spent out of this year's income (C 1). Enter under B only what is included in A and was paid out of this year's income.",
      'अननुज्ञात व्यय (B) इस वर्ष की आय में से खर्च की गई राशि (C 1) से अधिक है। B में केवल वह व्यय भरें जो A में शामिल है और इस वर्ष की आय में से चुकाया गया।',
    ],
    { when },
  ),
  AnyOther_Temp_OthersIncDtls_OthRevAmount: warns(
    all(less(IncDerFrmPrprty.Revenue, 0), atLeast(IncDerFrmPrprty.Total, 0), not(lacksBoughtOnLoan)),
    [
      `A has only ${rupees(TotalA.Revenue)} of revenue expenditure, less than the other sources (C 2 to C 7) paid for. Is the capital part of each source right?`,
      `A में राजस्व व्यय केवल ${rupees(TotalA.Revenue)} है, जो अन्य स्रोतों (C 2 से C 7) से हुए व्यय से कम है। क्या हर स्रोत का पूंजीगत भाग सही है?`,
    ],
    { when },
  ),
  AnyOther_Temp_OthersIncDtls_OthCapAmount: warns(
    all(less(IncDerFrmPrprty.Capital, 0), atLeast(IncDerFrmPrprty.Total, 0), not(lacksBoughtOnLoan)),
    [
      `A has only ${rupees(TotalA.Capital)} of capital expenditure, less than C 2 to C 7 paid for. Does A hold all that corpus, loans or earlier income paid for, such as a new building, and is the capital part of each source right?`,
      `A में पूंजीगत व्यय केवल ${rupees(TotalA.Capital)} है, जो C 2 से C 7 के व्यय से कम है। क्या A में वह सब है जो कॉर्पस, ऋण या पिछली आय से खरीदा या बनाया गया, जैसे नया भवन, और क्या हर स्रोत का पूंजीगत भाग सही है?`,
    ],
    { when },
  ),
});

export const approvedAbroad = checks({
  ApplicationOutSideIndia_Temp_Total: warns(
    less(ApplicationOutSideIndia.Total, PartB_TI.AmtEligibleUS111C),
    [
      `Line 4 a of “Total income” exempts ${rupees(PartB_TI.AmtEligibleUS111C)}, more than B 5 shows. Does B 5 have all approved spending outside India that A holds? What is missing there counts twice.`,
      `"कुल आय" की पंक्ति 4 a में ${rupees(PartB_TI.AmtEligibleUS111C)} की छूट है, जो B 5 से अधिक है। क्या A में शामिल भारत के बाहर का पूरा अनुमोदित व्यय B 5 में है? जो वहाँ नहीं है, वह दो बार गिना जाता है।`,
    ],
    {
      when: isYes(Applies.exemptIncome),
      at: [ApplicationOutSideIndia.Revenue],
      mend: ['It belongs in both A and B 5.', 'वह A और B 5 दोनों में आता है।'],
    },
  ),
});

export default page('new_schedules_itr7/schedule_A_itr7', {
  title: ['Application of income', 'आय का उपयोजन'],
  review: 'new_schedules_itr7/preview_schedule_A_itr7',
  body: [
    section(
      'A. Applied to the stated objects',
      'A. घोषित उद्देश्यों के लिए उपयोजन',
      note(
        'All your own spending on the objects, also on assets; what corpus, loans or accumulated income paid for belongs in Schedule J or Schedule I, too. Unpaid bills come off in E. Gifts in kind count once used up.',
        'उद्देश्यों पर अपना पूरा व्यय, आस्तियों पर भी; कॉर्पस, ऋण या संचित आय से हुआ व्यय अनुसूची जे या अनुसूची "आई" में भी आता है। अदत्त बिल E में घटते हैं। वस्तु के रूप में मिले संदान उपयोग होने पर भरें।',
      ),
      note(
        'Leave out depreciation, provisions (as for gratuity), transfers to funds, deposits and investments (but for A 11), advances (but for work or goods), loans repaid (see Schedule J), written off or given (study loans and others for objects count), fee concessions (no scholarships) and losses on sold assets. Depreciation counts only if the price never did, nor a loan or corpus paid back for it.',
        'ये न भरें: अवक्षयण, प्रावधान (जैसे ग्रेच्युटी), निधियों में अंतरण, नई जमा और विनिधान (A 11 को छोड़कर), अग्रिम (काम या माल वाले छोड़कर), चुकाए गए (देखें अनुसूची जे), बट्टे खाते डाले गए या दिए गए ऋण (पढ़ाई जैसे उद्देश्यों के गिने जाते हैं), शुल्क में रियायत (छात्रवृत्ति नहीं) और बेची गई आस्तियों की हानि। अवक्षयण तभी भरें, जब आस्ति की लागत, चुकाया ऋण या लौटाया कॉर्पस कभी न गिना गया हो।',
      ),
      shownWhen(
        isYes(Applies.lostExemption),
        note(
          'The exemption of the year is lost: unpaid bills count, provisions do not. For assets bought this year enter the depreciation, too, under “Revenue”: the price does not count.',
          'इस वर्ष की छूट नहीं मिलती: अदत्त बिल गिने जाते हैं, प्रावधान नहीं। इस वर्ष खरीदी आस्तियों का अवक्षयण भी "राजस्व" में भरें: उनकी लागत नहीं गिनी जाती।',
        ),
      ),
      shownWhen(
        greater(BorrowedFund.Total, 0),
        note(
          'A loan paid for a part of it (C 6): enter the whole price, not your own money or the instalments.',
          'इसका एक भाग ऋण से चुकाया गया (C 6): खरीदी आस्ति का पूरा मूल्य भरें, न कि केवल अपना धन या किस्तें।',
        ),
      ),
      shownWhen(
        any(
          isYes(Activities.ActivityNature2_15),
          isYes(Incomes.business),
          greater(ScheduleAI.RecptsIncidentalObj, 0),
        ),
        note(
          'No costs of a business whose profit alone is in Schedule AI or BP, but machines if that profit (AI) is before depreciation.',
          'उस कारबार की लागत नहीं जिसका केवल लाभ अनुसूची एआई या बीपी में है; मशीनें तभी, जब एआई का लाभ अवक्षयण से पहले का हो।',
        ),
      ),
      shownWhen(
        greater(ScheduleAI.NetConsdrnTrnsfrCapAsst, 0),
        statement(
          'Asset that was sold and replaced (A 11)',
          'बेची गई और उसके बदले खरीदी गई आस्ति (A 11)',
          beside('', ReplacedAsset.OldPrice),
          beside('', ReplacedAsset.Gain),
          beside('', ReplacedAsset.NewPrice),
          beside('', ReplacedAsset.AmongObjects),
        ),
      ),
      lines(applied),
    ),
    section(
      'B. Not allowed as application',
      'B. उपयोजन के रूप में अनुज्ञात नहीं',
      note(
        "Only what A holds and this year's income (C 1) paid for; excess pay and other benefits to trustees, relatives or others of section 13(3) belong in Schedule 115BBI, line 3.",
        'केवल वह व्यय जो A में है और इस वर्ष की आय (C 1) से चुकाया गया; न्यासियों, नातेदारों या धारा 13(3) के अन्य व्यक्तियों को अधिक वेतन और अन्य लाभ अनुसूची 115खखझ की पंक्ति 3 में आते हैं।',
      ),
      lines(notAllowed),
      changesFormOfReport('spentAbroad'),
    ),
    ...countedLast(...toldHere(approvedAbroad)),
    section(
      'C. Where the money came from',
      'C. राशि के स्रोत',
      note(
        'Of what comes from Schedule I (C 2), Schedule D (C 3) and Schedule J (C 5, C 6), enter here how much was capital expenditure.',
        'अनुसूची "आई" (C 2), अनुसूची डी (C 3) और अनुसूची जे (C 5, C 6) से आई राशि में से यहाँ भरें कि कितना पूंजीगत व्यय था।',
      ),
      lines(
        line('C 1', IncDerFrmPrprty),
        line('C 2', IncAccumulatedEarlierYr),
        line('C 3', IncDeemdPrcdngYr),
        line('C 4', IncOfEarlierYrUpto15Per),
        line('C 5', Corpus),
        line('C 6', BorrowedFund),
      ),
    ),
    rowsInList(['C 7. Any other source', 'C 7. कोई अन्य स्रोत'], OthersIncDtls),
    section('D to G. Allowed as application', 'D से G. उपयोजन के रूप में अनुज्ञात', lines(counted)),
    applicationChecks,
  ],
});
