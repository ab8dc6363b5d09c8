/*
 * Lets the user enter what was spent on the objects and works out how much of it counts as
 * application of income. Part A holds all spending, and part C splits it by source, so that C 1 is
 * what remains for this year's income. Part B takes out of C 1 what the Act does not count, which
 * gives D, and unpaid and formerly unpaid bills then turn D into G. Data flow one way, from A and
 * the other schedules through C 1 and B to D, so the rules contain no loop. The checks at the end
 * test this chain.
 */
import { portions } from '../../../law/year';
import {
  aboveParts,
  all,
  any,
  anyRow,
  atLeast,
  uncounted,
  check,
  checks,
  compute,
  countedLast,
  fails,
  folded,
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
  notes,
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
  messagesHere,
  waitsWhile,
  warns,
  type Entity,
  type Formula,
  type Line,
  type Test,
} from '../../define';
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
import { ACTIVITY } from '../../options/activities';

/**
 * Lays out the given lines with the same three columns in every part of the page. An entity passed
 * here therefore needs the fields Revenue, Capital and Total, because the column keys are its
 * field names. The rules below rely on the same three names when they compute one column at a
 * time.
 */
const lines = (...lines: Line<Entity>[]) =>
  grid(
    {
      columns: { Revenue: ['Revenue', 'राजस्व'], Capital: ['Capital', 'पूंजीगत'], Total: ['Total', 'योग'] },
      across: 'Total',
      more: ['Show the other objects', 'अन्य उद्देश्य दिखाएँ'],
    },
    ...lines,
  );

/**
 * Several codes count as alternatives: one project row with any of them is enough. Line A 2, for
 * example, opens for a project with code 201 as well as for one with 202.
 */
const hasProject = (...classes: string[]) =>
  anyRow(ProjectOrInstDtls, isOneOf(ProjectOrInstDtls.ClassificationCode, ...classes));
/**
 * Lines are held back only once some project row gives its nature as charitable or religious.
 * Until then the table says nothing about the objects, and hiding lines because no code matches
 * would hide those the user needs. With a single charitable project of code 102, line A 4 is open
 * while A 2, A 3 and A 5 to A 8 wait for a click.
 */
const tellsObjects = anyRow(
  ProjectOrInstDtls,
  isOneOf(ProjectOrInstDtls.ActivityNature, ACTIVITY.charitable, ACTIVITY.religious),
);

/** Shows the line of an object that the named projects serve. The lines of other objects open with a click. */
const object = (number: string, spent: Entity, isServed: Test) =>
  waitsWhile(all(tellsObjects, not(isServed)), line(number, spent));

const applied = line(
  'A',
  TotalA,
  heading(
    'A 1',
    'Donations to other bodies, for whatever object, out of this year’s income',
    'किसी भी उद्देश्य के लिए अन्य निकायों को इस वर्ष की आय में से संदान',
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

const notAllowed = aboveParts(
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

/**
 * G is D less E plus F. With 900 in D, 100 of bills still unpaid in E and 50 of last year's bills
 * paid in F, G is 850. Unpaid bills are part of A and so of D, which is why E has to take them out
 * again. F adds bills that are not in this year's A. D itself comes from the rules and is not
 * entered.
 */
const counted = line(
  'G',
  TotalAmt,
  line('D', TotAmtAppDrngPrvYr),
  minus('E', AmountNotPaidPY),
  line('F', AmountPaidPY),
);

/**
 * Corpus is the pattern for the lines that `from` accepts, so the compiler rejects an entity whose
 * type does not fit. In such a line only the capital part is typed, and only while the total or
 * the capital part is above 0; otherwise it is set to 0. A total of 500 with a capital part of 200
 * leaves 300 of revenue. A capital part of 600 would make revenue -100, which the check in `from`
 * reports at the capital field.
 */
type Spent = typeof Corpus;

/** Rules for a line whose total is copied from another schedule, so that only its capital part is entered here. */
const from = (source: Spent, total: Formula, [english, hindi]: [string, string]) => [
  // When the total changes, a 0 in the capital part is cleared: it was entered for the old total, and Part B3 would use
  // it.
  compute(source.Total, total, { when: mustApplyIncome, clearsZeroIn: source.Capital }),
  // An imported return may have a capital part without a total. The user can then edit it, and the check below reports
  // it.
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

/**
 * Returns the share of donations to other trusts that does not count as application (Explanation 4(iii) to section
 * 11(1)).
 */
const disallowedOfDonations = (column: 'Capital' | 'Total') =>
  rounded(
    percentOf(
      portions.donationsNotApplied,
      notBelowZero(
        formula`${OtherThanCorpus[column]} + ${DonationsOthCorpus_us_23C[column]} - ${DonationNotSameObject[column]}`,
      ),
    ),
  );

/**
 * From here on the bare names Revenue, Capital and Total mean the three cells of line B 2. The
 * cells of other lines are written with their entity in front, and a rule that forgets it would
 * silently read or set B 2.
 */
const { Revenue, Capital, Total } = DonationTowardsOtherThanCorpus;

/**
 * Gives one column of C 1: part A less everything that C 2 to C 7 paid for. C 7 is passed in as
 * `other` because it is a table, whose rows must first be added up and whose columns have names of
 * their own. With 1,000 in A, 200 in C 2, 100 in C 5 and 50 in C 7, C 1 is 650. The result is
 * deliberately not cut off at zero, since a negative amount is how the checks below recognise
 * sources that exceed the spending.
 */
const ofThisYear = (column: 'Revenue' | 'Capital', other: Formula) =>
  formula`${TotalA[column]} - ${IncAccumulatedEarlierYr[column]} - ${IncDeemdPrcdngYr[column]} - ${IncOfEarlierYrUpto15Per[column]} - ${Corpus[column]} - ${BorrowedFund[column]} - ${other}`;

/**
 * B 2 is the disallowed share of the donations, but at most what this year's income paid for. Line
 * B 3 is deducted from the donations first, as it already disallows its own amounts. Suppose the
 * share is 150 in all and 60 for capital, and C 1 is 100: the total becomes 100, capital 60 and
 * revenue 40. If C 1 is negative, all three are 0. Capital is limited by the total, so revenue
 * cannot fall below zero. Revenue is taken as the remainder, not rounded separately, so that both
 * parts add up to the total.
 */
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

/**
 * This condition goes into all five checks below, so none of them troubles a body that need not
 * apply its income. The computed amounts above do not depend on it, except that a changed total in
 * `from` clears a 0 in the capital part only under it.
 */
const when = mustApplyIncome;

/**
 * The conditions are cut so that one mistake does not raise several messages. If C 1 is negative
 * in total, only the first check speaks. If B exceeds C 1, D is negative and the check on E keeps
 * silent. The two warnings cover a single negative column while the total is not: with 100 of
 * revenue and 900 of capital in A, and 300 of revenue from C 2, C 1 shows -200 and 900, or 700 in
 * all. The total is then right and only the split is doubtful. Both stay silent while
 * `lacksBoughtOnLoan` holds.
 */
export const applicationChecks = checks({
  TotalC_Temp_C7_Total: fails(
    less(IncDerFrmPrprty.Total, 0),
    [
      'More was spent out of other sources (C 2 to C 7) than was applied in all (A). Correct the sources or enter the missing expenditure under A. Last year’s bills that these sources paid belong in A, not in F.',
      'अन्य स्रोतों (C 2 से C 7) में से कुल उपयोजित राशि (A) से अधिक खर्च हुआ है। स्रोत सुधारें या छूटा हुआ व्यय A में भरें। पिछले वर्ष के जो बिल इन स्रोतों से चुकाए गए, वे A में आते हैं, F में नहीं।',
    ],
    { when },
  ),
  ScheduleER_Temp1_TotAmtAppDrngYrRevAcc: fails(
    all(atLeast(TotAmtAppDrngPrvYr.Total, 0), greater(AmountNotPaidPY.Total, TotAmtAppDrngPrvYr.Total)),
    [
      'Unpaid bills (E) belong in A, too. Enter them there, or correct E: it is more than D.',
      'बकाया बिल (E) A में भी आते हैं। उन्हें वहाँ भरें, या E सुधारें: वह D से अधिक है।',
    ],
    { when, at: [AmountNotPaidPY.Revenue, AmountNotPaidPY.Capital] },
  ),
  ScheduleER_Temp_ExpNotAllowedApplication: fails(
    all(atLeast(IncDerFrmPrprty.Total, 0), greater(TotalB.Total, IncDerFrmPrprty.Total)),
    [
      "The expenditure that is not allowed (B) is more than what was spent out of this year's income (C 1). Enter under B only what is included in A and was paid out of this year's income.",
      'अननुज्ञात व्यय (B) इस वर्ष की आय में से खर्च की गई राशि (C 1) से अधिक है। B में केवल वह व्यय भरें जो A में शामिल है और इस वर्ष की आय में से चुकाया गया।',
    ],
    { when },
  ),
  AnyOther_Temp_OthersIncDtls_OthRevAmount: warns(
    all(less(IncDerFrmPrprty.Revenue, 0), atLeast(IncDerFrmPrprty.Total, 0), not(lacksBoughtOnLoan)),
    [
      `A has only ${rupees(TotalA.Revenue)} of revenue expenditure, less than C 2 to C 7 paid for. Enter in their column “Capital” how much of that was capital expenditure, or in A the spending that is missing.`,
      `A में राजस्व व्यय केवल ${rupees(TotalA.Revenue)} है, जो C 2 से C 7 से चुकाए गए राजस्व व्यय से कम है। उनके "पूंजीगत" स्तंभ में भरें कि उसमें से कितना पूंजीगत व्यय था, या छूटा हुआ व्यय A में भरें।`,
    ],
    { when },
  ),
  AnyOther_Temp_OthersIncDtls_OthCapAmount: warns(
    all(less(IncDerFrmPrprty.Capital, 0), atLeast(IncDerFrmPrprty.Total, 0), not(lacksBoughtOnLoan)),
    [
      `A has only ${rupees(TotalA.Capital)} of capital expenditure, less than C 2 to C 7 paid for. Enter in A what corpus, loans or earlier income paid for, like a new building. If A has it all, correct the capital part.`,
      `A में पूंजीगत व्यय केवल ${rupees(TotalA.Capital)} है, जो C 2 से C 7 के पूंजीगत व्यय से कम है। कॉर्पस, ऋण या पिछली आय से जो खरीदा या बनाया गया, जैसे नया भवन, उसे A में भरें। यदि A में सब है, तो C 2 से C 7 का पूंजीगत भाग सुधारें।`,
    ],
    { when },
  ),
});

/**
 * Approved spending abroad is exempt under “Total income”, so it must leave the application
 * through B 5, or it would lower the taxable income twice. An exemption of 300 with only 200 in B
 * 5 raises the warning; equal amounts do not. It only warns, because the program cannot tell
 * whether the missing 100 is in part A at all. It has a condition of its own, the tick for exempt
 * income, and therefore stands apart from `applicationChecks`.
 */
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
      ...notes(
        [
          'Enter all that you spent on your objects this year, also on assets. Unpaid bills belong here and again in E, last year’s bills that you paid this year only in F.',
          'इस वर्ष उद्देश्यों पर जो खर्च हुआ, सब भरें, आस्तियों पर भी। बकाया बिल यहाँ और फिर E में भी आते हैं, पिछले वर्ष के बिल, जो इस वर्ष चुकाए गए, केवल F में।',
        ],
        [
          'Leave out what is not spending: depreciation, provisions, transfers to funds, new deposits or investments, and repaid loans.',
          'जो खर्च नहीं है, उसे न भरें: अवक्षयण, प्रावधान, निधियों में अंतरण, नई जमा या विनिधान, और चुकाए गए ऋण।',
        ],
        [
          'Enter what corpus or a loan paid for in Schedule J, too, and what a Form 10 accumulation paid for in Schedule I.',
          'कॉर्पस या ऋण से हुआ खर्च अनुसूची जे में भी भरें, और प्रपत्र 10 के संचय से हुआ खर्च अनुसूची "आई" में भी।',
        ],
      ),
      folded(
        section(
          'What else counts, and what does not',
          'और क्या गिना जाता है, और क्या नहीं',
          ...notes(
            [
              'Scholarships belong in part A. Advances for work or goods count once, when paid, but not those on salaries. Gifts in kind count once used up. Loans written off and losses on sold assets do not count. Depreciation counts only if the price never did, nor a loan or corpus paid back for it.',
              'छात्रवृत्ति भाग A में आती है। काम या माल के अग्रिम एक ही बार, भुगतान के समय, गिने जाते हैं, पर वेतन के अग्रिम नहीं। वस्तु के रूप में मिले संदान उपयोग हो जाने पर गिने जाते हैं। बट्टे खाते डाले गए ऋण और बेची गई आस्तियों की हानि नहीं गिने जाते। अवक्षयण तभी गिना जाता है, जब न आस्ति की लागत कभी गिनी गई, न उसके लिए चुकाया गया ऋण या लौटाया गया कॉर्पस।',
            ],
            [
              'Repaid loans belong in part A2 of Schedule J, but their interest belongs here, for a school building in A 4.',
              'चुकाए गए ऋण अनुसूची जे के भाग A2 में आते हैं, पर उनका ब्याज यहाँ, विद्यालय भवन के ऋण का A 4 में।',
            ],
            [
              'Loans that you gave count only if they serve your objects, such as study loans to students. Fees that you waived do not count.',
              'दिए गए ऋण तभी गिने जाते हैं, जब वे उद्देश्यों के लिए हों, जैसे छात्रों को पढ़ाई के लिए। माफ किया गया शुल्क नहीं गिना जाता।',
            ],
            [
              'Gratuity paid out of an old provision belongs in part A, not in F.',
              'पुराने प्रावधान में से चुकाई गई ग्रेच्युटी भाग A में आती है, F में नहीं।',
            ],
          ),
        ),
      ),
      shownWhen(
        isYes(Applies.lostExemption),
        ...notes(
          [
            'The exemption of this year is lost: unpaid bills count now, and not again in F of a later year. Bills printed as provisions, such as the audit fee or salaries, count, too; provisions for gratuity or doubtful debts do not.',
            'इस वर्ष की छूट नहीं मिलती: बकाया बिल इसी वर्ष गिने जाते हैं, बाद के किसी वर्ष की पंक्ति F में दोबारा नहीं। प्रावधान के रूप में छपे बिल, जैसे लेखापरीक्षा शुल्क या वेतन, भी गिने जाते हैं; ग्रेच्युटी या संदिग्ध ऋणों के प्रावधान नहीं।',
          ],
          [
            'But enter the depreciation of assets bought this year, and of others whose price never counted, under “Revenue”.',
            'पर इस वर्ष खरीदी आस्तियों का, और उन अन्य आस्तियों का जिनकी लागत कभी नहीं गिनी गई, अवक्षयण "राजस्व" में भरें।',
          ],
        ),
      ),
      shownWhen(
        greater(BorrowedFund.Total, 0),
        ...notes(
          [
            'Of what a loan helped to buy or build, enter all that it cost this year, not only your own money or the instalments.',
            'ऋण की सहायता से जो खरीदा या बनाया गया, उस पर इस वर्ष का पूरा खर्च भरें, न कि केवल अपना धन या किस्तें।',
          ],
          [
            'C 6 shows how much of this spending loans paid for.',
            'C 6 में दिखता है कि इस खर्च का कितना भाग ऋण से चुकाया गया।',
          ],
        ),
      ),
      shownWhen(
        any(
          isYes(Activities.ActivityNature2_15),
          isYes(Incomes.business),
          greater(ScheduleAI.RecptsIncidentalObj, 0),
        ),
        ...notes(
          [
            'If Schedule AI or BP has only the profit of a business, leave its costs out here.',
            'यदि अनुसूची एआई या बीपी में कारबार का केवल लाभ है, तो उसकी लागत यहाँ न भरें।',
          ],
          [
            'Its machines belong here only if the profit in Schedule AI is before depreciation.',
            'उसकी मशीनें यहाँ तभी आती हैं, जब अनुसूची एआई का लाभ अवक्षयण घटाने से पहले का हो।',
          ],
        ),
      ),
      shownWhen(
        greater(ScheduleAI.NetConsdrnTrnsfrCapAsst, 0),
        statement(
          'Asset that was sold and replaced (A 11)',
          'बेची गई और उसके बदले खरीदी गई आस्ति (A 11)',
          uncounted('', ReplacedAsset.OldPrice),
          uncounted('', ReplacedAsset.Gain),
          uncounted('', ReplacedAsset.NewPrice),
          uncounted('', ReplacedAsset.AmongObjects),
        ),
      ),
      lines(applied),
    ),
    section(
      'B. Not allowed as application',
      'B. उपयोजन के रूप में अनुज्ञात नहीं',
      ...notes(
        [
          'Enter here again what part A holds but the Act does not count, such as corpus donations to other trusts.',
          'भाग A का जो व्यय अधिनियम के अनुसार नहीं गिना जाता, उसे यहाँ भी भरें, जैसे अन्य न्यासों को कॉर्पस संदान।',
        ],
        [
          'Enter only what this year’s income paid for, as C 1 shows it.',
          'केवल वह व्यय भरें जो इस वर्ष की आय से चुकाया गया, जैसा C 1 में दिखता है।',
        ],
        [
          'Excess pay to trustees, relatives and others of section 13(3) belongs in part A and in line 3 of Schedule 115BBI, not in part B.',
          'न्यासियों, उनके नातेदारों और धारा 13(3) के अन्य व्यक्तियों को दिया गया अधिक वेतन भाग A और अनुसूची 115खखझ की पंक्ति 3 में आता है, भाग B में नहीं।',
        ],
      ),
      lines(notAllowed),
      changesFormOfReport('spentAbroad'),
    ),
    ...countedLast(...messagesHere(approvedAbroad)),
    section(
      'C. Where the money came from',
      'C. राशि के स्रोत',
      ...notes(
        [
          'If this year’s income paid for all of part A, there is nothing to enter here.',
          'यदि भाग A का पूरा खर्च इस वर्ष की आय से हुआ, तो यहाँ कुछ नहीं भरना है।',
        ],
        [
          'C 2 comes from Schedule I, C 3 from Schedule D, and C 5 and C 6 from Schedule J.',
          'C 2 अनुसूची "आई" से आता है, C 3 अनुसूची डी से, C 5 और C 6 अनुसूची जे से।',
        ],
        [
          'For each of them, enter only how much was capital expenditure, such as for a building.',
          'इनमें से हर एक के लिए केवल यह भरें कि कितना पूंजीगत व्यय था, जैसे भवन पर।',
        ],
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
