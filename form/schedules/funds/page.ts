/*
 * Defines the page for an organisation's corpus, loans, investments and gifts in kind, with the
 * arithmetic and cross-checks behind it. Amounts entered in a row flow through a statement that
 * works out the row's balance, and rules then sum the corpus balances and the part B investments
 * into totals for the schedule. Checks work at two levels: some look at a single row, while others
 * compare sums over whole tables, among them totals that the rules have filled in. The page
 * definition at the end places the tables and attaches the checks to them, so a check defined here
 * reaches the user through that list.
 */
import { days, portions, previousYear } from '../../../law/year';
import {
  all,
  any,
  atLeastNil,
  uncounted,
  check,
  checks,
  compute,
  countedLast,
  en,
  equal,
  fails,
  formula,
  greater,
  hi,
  isEmpty,
  isYes,
  less,
  line,
  matches,
  minus,
  not,
  note,
  notes,
  page,
  required,
  requiredAll,
  rowsInEditor,
  rowsInList,
  rules,
  rupees,
  section,
  shownWhen,
  statement,
  sum,
  messagesHere,
  total,
  values,
  warn,
  warns,
  type Field,
} from '../../define';
import { Applies, ScheduleWizard } from '../../ticks';
import { Schedule115BBI } from '../specified-income/fields';
import { isMissingInJ } from '../corpus/totals';
import { OwnFund } from '../balance-sheet/fields';
import { comparedChecks } from './checks';
import {
  ScheduleJ_A1,
  CorpusFunds,
  Borrowings,
  ScheduleJOtherInvstmtsDtls as OtherConcern,
  ScheduleJUs11_5,
  ScheduleJUs11_5Dtls as Investment,
  ScheduleJUs13_3Dtls as RelatedConcern,
  GiftsInKind,
} from './fields';

/**
 * The closing balance is opening plus received, minus applied, plus put back: 100 + 50 - 30 + 10
 * gives 130. AmtInvestedOrDeposited must stay uncounted because it is a part of AmtDepositedBack,
 * as the check in investmentRules enforces; counting it would add the same money twice. The
 * investment amounts below the balance describe where the corpus is held and do not change how
 * much there is. Their sum is compared with the total of the closing balances in investmentChecks.
 */
const corpus = statement(
  'Corpus',
  'कॉर्पस',
  uncounted('', CorpusFunds.CorpusDonation),
  line(
    '',
    CorpusFunds.ClosingBlc,
    line('', CorpusFunds.OpeningBlc),
    line('', CorpusFunds.ReceivedCorpus),
    minus('', CorpusFunds.AppliedPY),
    line('', CorpusFunds.AmtDepositedBack),
    uncounted('', CorpusFunds.AmtInvestedOrDeposited),
    uncounted('', CorpusFunds.FinacialYr),
  ),
  uncounted('', CorpusFunds.Investment_11_5),
  uncounted('', CorpusFunds.AmtTaxedInAY),
  uncounted('', CorpusFunds.Investment_11_5_Other),
);

/**
 * Only the full repayment reduces the debt. Repayment is the part of it made out of income, so
 * subtracting both would take that part off twice: with 500 owed, 200 borrowed and 150 repaid, 100
 * of it out of income, the balance is 550, not 450. AppliedPY is uncounted because spending
 * borrowed money does not change what is owed. There is no floor at nil here, so a balance below 0
 * stays visible to the check on ClosingBlc.
 */
const loan = statement(
  'Loans and borrowings',
  'ऋण और उधार',
  line(
    '',
    Borrowings.ClosingBlc,
    line('', Borrowings.OpeningBlc),
    line('', Borrowings.LoanBorrow),
    uncounted('', Borrowings.AppliedPY),
    uncounted('', Borrowings.Repayment),
    uncounted('', Borrowings.FinacialYr),
    minus('', Borrowings.RepaymentOfLoanOrBorrow),
  ),
);

/**
 * The balance is the value less what was applied and invested, but never below nil. A gift of 100
 * with 70 applied and 50 invested would come to -20 and shows 0. The floor hides such an excess
 * from the result, so ofInKind has to compare the entered amounts themselves. Part E totals this
 * balance, not the value of the gifts.
 */
const inKind = statement(
  'Contribution in kind',
  'वस्तु के रूप में अंशदान',
  uncounted('', GiftsInKind.NameAndAddress),
  uncounted('', GiftsInKind.ReceivedOn),
  atLeastNil(
    line(
      '',
      GiftsInKind.BalIncUs11,
      line('', GiftsInKind.ValueOfContribution),
      minus('', GiftsInKind.AmountAppliedObj),
      minus('', GiftsInKind.AmtInvestedUs11),
    ),
  ),
);

/**
 * Demands at least one digit from 1 to 9 somewhere in the amount, so 0 and 000 break the rule
 * while 105 meets it. The test works on the written digits and sets no upper or lower bound. Both
 * fields it is used on are also listed as required, which covers the row left blank.
 */
const notNil = (amount: Field) =>
  matches(amount, '.*[1-9].*', {
    says: ['Enter the amount. If it was 0, delete the row.', 'राशि भरें। यदि वह 0 थी, तो पंक्ति हटाएँ।'],
  });

/**
 * Rules that hold within a row, plus the totals of parts A1 and B. Several keep a part within its
 * whole, and equal amounts pass: 40 invested again of 40 put back is fine, 41 is not.
 * RepaymentOfLoanOrBorrow is proposed from Repayment, and the "|| null" turns a 0 into no
 * proposal. It stays open to change because repayments from other money belong in it, but it may
 * not fall below Repayment. An overdrawn loan is found on ClosingBlc, yet reported at the
 * repayment, a figure the user can correct.
 */
export const investmentRules = rules(
  required(CorpusFunds.CorpusDonation),
  check(CorpusFunds.AmtInvestedOrDeposited, {
    brokenWhen: greater(CorpusFunds.AmtInvestedOrDeposited, CorpusFunds.AmtDepositedBack),
    says: [
      'This is more than all that was put back into corpus during the year. Enter the whole amount in the line above, or correct this one.',
      'यह वर्ष में कॉर्पस में वापस डाली गई कुल राशि से अधिक है। पूरी राशि ऊपर की पंक्ति में भरें, या यह राशि सुधारें।',
    ],
  }),
  required(CorpusFunds.FinacialYr, { when: greater(CorpusFunds.AmtInvestedOrDeposited, 0) }),
  check(CorpusFunds.AmtTaxedInAY, {
    brokenWhen: greater(CorpusFunds.AmtTaxedInAY, CorpusFunds.Investment_11_5_Other),
    says: [
      'This is more than what is invested in other modes. Enter the whole investment in the line below, or correct this amount.',
      'यह अन्य ढंगों से विनिहित राशि से अधिक है। पूरा विनिधान नीचे की पंक्ति में भरें, या यह राशि सुधारें।',
    ],
  }),
  compute(ScheduleJ_A1.TotClosingBlc, sum(CorpusFunds.ClosingBlc)),

  check(Borrowings.OpeningBlc, {
    brokenWhen: equal(
      total(
        Borrowings.OpeningBlc,
        Borrowings.LoanBorrow,
        Borrowings.AppliedPY,
        Borrowings.Repayment,
        Borrowings.RepaymentOfLoanOrBorrow,
      ),
      0,
    ),
    says: ['Enter the amounts. If all were 0, delete the row.', 'राशियाँ भरें। यदि सब 0 थीं, तो पंक्ति हटाएँ।'],
  }),
  warn(Borrowings.Repayment, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(
      not(greater(Borrowings.Repayment, 0)),
      greater(Borrowings.RepaymentOfLoanOrBorrow, 0),
      greater(Schedule115BBI.IncAccumulated15Per, 0),
    ),
    says: [
      `${rupees(Borrowings.RepaymentOfLoanOrBorrow)} were repaid, but none counts as application, and income is taxed. Was the whole loan spent before ${en(days.corpusPutBack)}, not on the objects, or claimed when spent? If not, enter here what you repaid on the rest out of income.`,
      `${rupees(Borrowings.RepaymentOfLoanOrBorrow)} चुकाए गए, पर उनमें से कुछ भी उपयोजन में नहीं गिना गया, और आय पर कर लग रहा है। क्या पूरा ऋण ${hi(days.corpusPutBack)} से पहले खर्च हुआ, उद्देश्यों पर खर्च नहीं हुआ, या खर्च होने पर उसका दावा किया गया? यदि नहीं, तो बाकी ऋण का जो मूलधन इस वर्ष की आय में से चुकाया गया, वह यहाँ आता है।`,
    ],
  }),
  compute(Borrowings.RepaymentOfLoanOrBorrow, formula`${Borrowings.Repayment} || null`, {
    proposes: true,
    onlyAfterChange: true,
  }),
  required(Borrowings.FinacialYr, { when: greater(Borrowings.Repayment, 0) }),
  check(Borrowings.RepaymentOfLoanOrBorrow, {
    brokenWhen: less(Borrowings.RepaymentOfLoanOrBorrow, Borrowings.Repayment),
    says: [
      'This is less than what was repaid out of income. Enter all repayments of the year.',
      'यह आय में से चुकाई गई राशि से कम है। वर्ष में चुकाई गई पूरी राशि भरें।',
    ],
  }),
  check(Borrowings.ClosingBlc, {
    brokenWhen: less(Borrowings.ClosingBlc, 0),
    says: [
      'More was repaid than was owed. Correct the amounts.',
      'देय राशि से अधिक चुकाई गई दिखाई गई है। राशियाँ सुधारें।',
    ],
    at: [Borrowings.RepaymentOfLoanOrBorrow],
  }),

  requiredAll([Investment.ModeOfInvestment, Investment.InvestementOutOff, Investment.AmtOfInvestment]),
  notNil(Investment.AmtOfInvestment),
  compute(ScheduleJUs11_5.TotalInvestmentAmt, sum(Investment.AmtOfInvestment)),

  requiredAll([
    RelatedConcern.NameAndAddress,
    RelatedConcern.ConcernIsCompany,
    RelatedConcern.NominalaValueOfInvestment,
    RelatedConcern.PercentOfCapitalConcern,
    OtherConcern.NameAndAddress,
    OtherConcern.ConcernIsCompany,
    OtherConcern.NominalaValueOfInvestment,
    GiftsInKind.NameAndAddress,
    GiftsInKind.ValueOfContribution,
  ]),
  notNil(GiftsInKind.ValueOfContribution),
);

/** Only a warning: loans and debentures of a company are investments without shares. */
const sharesAreTold = (
  concern: Pick<typeof OtherConcern, 'ConcernIsCompany' | 'NoOfSharesHeld' | 'ClassOfSharesHeld'>,
) =>
  warns(
    all(
      isYes(concern.ConcernIsCompany),
      any(
        isEmpty(concern.NoOfSharesHeld),
        all(greater(concern.NoOfSharesHeld, 0), isEmpty(concern.ClassOfSharesHeld)),
      ),
    ),
    [
      'The concern is a company, but the number or class of the shares is missing. Enter both; if it only got a loan, enter 0 as the number.',
      'समुत्थान कंपनी है, पर शेयरों की संख्या या वर्ग नहीं भरा गया। दोनों भरें; यदि उसे केवल ऋण दिया गया, तो संख्या में 0 भरें।',
    ],
  );

/**
 * Adds the four amounts without regard to their sign in the balance, so a row that was used up is
 * not mistaken for an empty one: opening 100 and applied 100 close at 0, but total 200 here. The
 * investment fields are left out, so a row that holds only those still gets the warning. It is a
 * warning and does not count as a failure.
 */
export const ofCorpus = checks(
  {
    ScheduleJ_A1Dtls_temp_all_field: warns(
      equal(
        total(
          CorpusFunds.OpeningBlc,
          CorpusFunds.ReceivedCorpus,
          CorpusFunds.AppliedPY,
          CorpusFunds.AmtDepositedBack,
        ),
        0,
      ),
      [
        'This row has no amounts. Fill it in, or delete it.',
        'इस पंक्ति में कोई राशि नहीं है। राशियाँ भरें, या पंक्ति हटाएँ।',
      ],
    ),
  },
  CorpusFunds,
);
/**
 * Warns about a company when the number of shares is empty, or is above 0 without a class.
 * Entering 0 meets it with no class, which suits a concern that only received a loan. The page
 * shows the two share fields under the same ConcernIsCompany condition, so the warning and the
 * fields it asks for appear together; change both conditions alike.
 */
export const ofRelatedConcern = checks(
  { ScheduleJUs13_3Dtls_Temp_2: sharesAreTold(RelatedConcern) },
  RelatedConcern,
);
/**
 * The same test on the rows of part D: 10 shares without a class bring the warning, and a concern
 * that is not a company never does. It has its own key and table because parts C and D keep
 * separate rows.
 */
export const ofOtherConcern = checks(
  { ScheduleJOtherInvstmtsDtls_Temp_3: sharesAreTold(OtherConcern) },
  OtherConcern,
);
/**
 * Compares the entered amounts because BalIncUs11 stops at nil and cannot reveal an excess. With a
 * value of 100, 70 applied and 50 invested make 120 and fail, while 60 and 40 use the gift up
 * exactly and pass.
 */
export const ofInKind = checks(
  {
    ScheduleJVoluntaryContributionDtls_Temp_4: fails(
      greater(
        total(GiftsInKind.AmountAppliedObj, GiftsInKind.AmtInvestedUs11),
        GiftsInKind.ValueOfContribution,
      ),
      [
        'More was applied and invested than the contribution was worth. Correct the amounts.',
        'अंशदान के मूल्य से अधिक राशि उपयोजित और विनिहित दिखाई गई है। राशियाँ सुधारें।',
      ],
    ),
  },
  GiftsInKind,
);

/**
 * Taken over all corpus rows, whatever their year, and including what AmtTaxedInAY marks as taxed,
 * since that amount is a part of this one. Being taxed does not make the money any less invested.
 */
const otherModes = sum(CorpusFunds.Investment_11_5_Other);

/**
 * Builds a condition for the rows of one table, to be used as the filter of a sum. Pass the table
 * whose field is being summed. Its negation serves for repayments of loans applied in other years;
 * investmentRules require a year as soon as the amount concerned is above 0, so a properly filled
 * row falls clearly on one side.
 */
const inThisYear = (source: typeof CorpusFunds | typeof Borrowings) => equal(source.FinacialYr, previousYear);

/**
 * Comparisons across rows and parts, which no single row can decide. Repayments are split by the
 * year of application: those for this year are held against what was applied this year, the others
 * against the opening debt, and either excess is enough to fail. If 80 is repaid for this year but
 * only 60 was applied, a large opening debt does not help. The check on part B asks only whether
 * its total is 0 while A1 shows such investments; it does not compare the two amounts. The page
 * picks these checks by key, so rename both together.
 */
export const investmentChecks = checks({
  ScheduleJ_A1_Temp_InBalanceSheet: fails(
    isMissingInJ,
    [
      'The balance sheet shows a corpus, but this schedule none. Add in part A1 what it consists of.',
      'तुलनपत्र में कॉर्पस है, पर इस अनुसूची में नहीं। भाग A1 में बताएँ कि वह किससे बना है।',
    ],
    { when: isYes(ScheduleWizard.rFlg) },
  ),
  // Several rows can belong to one loan, and a loan can replace another, so only the totals are compared.
  ScheduleJ_A2Dtls_Temp_Applied: fails(
    any(
      greater(sum(Borrowings.Repayment, inThisYear(Borrowings)), sum(Borrowings.AppliedPY)),
      greater(sum(Borrowings.Repayment, not(inThisYear(Borrowings))), sum(Borrowings.OpeningBlc)),
    ),
    [
      `Part A2 shows more repaid out of income than was applied in the years named. Enter what was owed on ${en(days.yearBegins)} and all that was spent on the objects out of loans since, or correct the repayments and their years, one row for each.`,
      `भाग A2 के अनुसार आय में से चुकाई गई राशि बताए गए वर्षों में उपयोजित राशि से अधिक है। ${hi(days.yearBegins)} को देय राशि और उसके बाद ऋण में से उद्देश्यों पर खर्च की गई पूरी राशि भरें, या चुकाई गई राशियाँ और उनके वर्ष सुधारें, हर वर्ष की अलग पंक्ति में।`,
    ],
  ),
  ScheduleJ_A1Dtls_Temp_Applied: fails(
    greater(sum(CorpusFunds.AmtInvestedOrDeposited, inThisYear(CorpusFunds)), sum(CorpusFunds.AppliedPY)),
    [
      `Part A1 shows more invested again than was applied out of corpus in ${previousYear}. Enter all that was spent on the objects out of corpus, or correct the year.`,
      `भाग A1 के अनुसार फिर विनिहित राशि ${previousYear} में कॉर्पस में से उपयोजित राशि से अधिक है। कॉर्पस में से उद्देश्यों पर खर्च की गई पूरी राशि भरें या वर्ष सुधारें।`,
    ],
  ),
  Temp_VF_Entity_Temp_7_A1: fails(
    greater(total(sum(CorpusFunds.Investment_11_5), otherModes), ScheduleJ_A1.TotClosingBlc),
    [
      `More corpus is shown as invested than there was on ${en(days.yearEnds)}. Correct the rows of part A1.`,
      `${hi(days.yearEnds)} को शेष कॉर्पस से अधिक विनिहित दिखाया गया है। भाग A1 की पंक्तियाँ सुधारें।`,
    ],
  ),
  ScheduleJ_A1_Temp_TotOpeningBlc: fails(
    greater(
      sum(CorpusFunds.AppliedPY),
      total(sum(CorpusFunds.OpeningBlc), sum(CorpusFunds.ReceivedCorpus), sum(CorpusFunds.AmtDepositedBack)),
    ),
    [
      'More was applied out of corpus than there was. Correct the rows of part A1.',
      'कॉर्पस में जितनी राशि थी, उससे अधिक उपयोजित दिखाई गई है। भाग A1 की पंक्तियाँ सुधारें।',
    ],
  ),
  ScheduleJUs11_5Dtls_Temp_mandatory: fails(
    all(greater(sum(CorpusFunds.Investment_11_5), 0), equal(ScheduleJUs11_5.TotalInvestmentAmt, 0)),
    [
      'Part A1 shows corpus invested in the modes of section 11(5). List these investments in part B.',
      'भाग A1 में कॉर्पस धारा 11(5) के ढंगों से विनिहित है। इन विनिधानों को भाग B में भरें।',
    ],
  ),
});

/**
 * The order of the body is the order of parts A1 to E, with table-wide checks next to the part
 * they concern and those on the corpus as a whole at the end. Checks on a single row go into the
 * elements of its editor; A2 has only its statement there because its row rules are in
 * investmentRules. The balance sheet figures appear whenever isMissingInJ holds, but the matching
 * failure also needs rFlg to be yes, so the section can show without the message.
 */
export default page('one_page_modules_itr7/schedule_j_itr7', {
  title: [`Funds and investments on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को निधियाँ और विनिधान`],
  review: 'preview_screens_1_itr7/preview_schedule_j_itr7',
  body: [
    ...notes(
      [
        'List bank balances and bank deposits in part B, but shares in part D, unless they are of public sector companies.',
        'बैंक शेष और बैंक जमा भाग B में भरें, पर शेयर भाग D में, यदि वे पब्लिक सेक्टर कंपनियों के नहीं हैं।',
      ],
      [
        'Enter the corpus in part A1, and this year’s corpus donations in Schedule VC, too.',
        'कॉर्पस भाग A1 में भरें, और इस वर्ष के कॉर्पस संदान अनुसूची वीसी में भी।',
      ],
      ['Enter loans that the organisation took in part A2.', 'संगठन ने जो ऋण लिए, उन्हें भाग A2 में भरें।'],
      ['Interest on the corpus is income and does not belong in A1.', 'कॉर्पस का ब्याज आय है और A1 में नहीं आता।'],
    ),
    shownWhen(
      isMissingInJ,
      section(
        'Corpus in the balance sheet',
        'तुलनपत्र में कॉर्पस',
        values(OwnFund.Corpus80G, OwnFund.OtherCorpus),
      ),
    ),
    ...countedLast(investmentChecks.ScheduleJ_A1_Temp_InBalanceSheet),
    rowsInEditor(
      ['A1. Corpus: received, spent and put back', 'A1. कॉर्पस: प्राप्त, खर्च और वापस डाला गया'],
      CorpusFunds,
      {
        popUp: true,
        columns: [
          CorpusFunds.CorpusDonation,
          CorpusFunds.OpeningBlc,
          CorpusFunds.ReceivedCorpus,
          CorpusFunds.AppliedPY,
          CorpusFunds.ClosingBlc,
        ],
        elements: [corpus, ofCorpus],
        totals: [ScheduleJ_A1.TotClosingBlc],
      },
    ),
    ...countedLast(investmentChecks.ScheduleJ_A1Dtls_Temp_Applied),
    rowsInEditor(['A2. Loans and borrowings', 'A2. ऋण और उधार'], Borrowings, {
      popUp: true,
      columns: [
        Borrowings.OpeningBlc,
        Borrowings.LoanBorrow,
        Borrowings.AppliedPY,
        Borrowings.RepaymentOfLoanOrBorrow,
        Borrowings.ClosingBlc,
      ],
      elements: [loan],
    }),
    ...countedLast(
      investmentChecks.ScheduleJ_A2Dtls_Temp_Applied,
      ...messagesHere(comparedChecks.ScheduleJ_A2Dtls_Temp_InBalanceSheet),
    ),
    rowsInList(
      [
        'B. Bank balances, bank deposits, mutual fund units and other investments under section 11(5)',
        'B. बैंक शेष, बैंक जमा, म्यूचुअल फंड यूनिटें और धारा 11(5) के अधीन अन्य विनिधान',
      ],
      Investment,
      {
        help: [
          `List bank balances and bank deposits on ${en(days.yearEnds)} here, but shares in part D, unless they are of public sector companies. Other investments that section 11(5) allows belong here, too. A building that is used for the objects belongs here only if it is part of the corpus.`,
          `${hi(days.yearEnds)} के बैंक शेष और बैंक जमा यहाँ भरें, पर शेयर भाग D में, यदि वे पब्लिक सेक्टर कंपनियों के नहीं हैं। धारा 11(5) जिन अन्य विनिधानों की अनुमति देती है, वे भी यहाँ आते हैं। उद्देश्यों के काम का भवन यहाँ तभी आता है, जब वह कॉर्पस का भाग हो।`,
        ],
        totals: [ScheduleJUs11_5.TotalInvestmentAmt],
        csv: true,
      },
    ),
    rowsInEditor(
      [
        `C. Investments at any time of the year in concerns of which founders, trustees, large donors and their relatives together own ${portions.substantialInterest}% or more (section 13(3))`,
        `C. वर्ष में किसी भी समय ऐसे समुत्थानों में विनिधान, जिनमें संस्थापकों, न्यासियों, बड़े संदाताओं और उनके नातेदारों का मिलाकर ${portions.substantialInterest} % या अधिक हिस्सा है (धारा 13(3))`,
      ],
      RelatedConcern,
      {
        popUp: true,
        columns: [
          RelatedConcern.NameAndAddress,
          RelatedConcern.NominalaValueOfInvestment,
          RelatedConcern.IncFromInvestment,
        ],
        elements: [
          RelatedConcern.NameAndAddress,
          RelatedConcern.ConcernIsCompany,
          shownWhen(
            isYes(RelatedConcern.ConcernIsCompany),
            RelatedConcern.NoOfSharesHeld,
            RelatedConcern.ClassOfSharesHeld,
          ),
          RelatedConcern.NominalaValueOfInvestment,
          RelatedConcern.IncFromInvestment,
          RelatedConcern.PercentOfCapitalConcern,
          ofRelatedConcern,
        ],
      },
    ),
    comparedChecks.ScheduleJ_A1Dtls_Temp_115BBI_val,
    rowsInEditor(
      [
        'D. Shares, except of public sector companies, and other investments that section 11(5) does not allow',
        'D. शेयर (पब्लिक सेक्टर कंपनियों के नहीं) और अन्य विनिधान, जिनकी धारा 11(5) अनुमति नहीं देती',
      ],
      OtherConcern,
      {
        help: [
          'Enter shares, and deposits at credit societies and non-housing finance companies, unless these are public sector companies, but no loans for your objects. Trusts and institutions see line 4 of Schedule 115BBI.',
          'पब्लिक सेक्टर कंपनियों को छोड़कर, यहाँ शेयर, और क्रेडिट सोसाइटी या आवास से भिन्न वित्त कंपनियों में जमा राशि भरें, पर अपने उद्देश्यों के लिए दिए गए ऋण नहीं। न्यास और संस्थाएँ अनुसूची 115खखझ की पंक्ति 4 भी देखें।',
        ],
        popUp: true,
        columns: [OtherConcern.NameAndAddress, OtherConcern.NominalaValueOfInvestment],
        elements: [
          OtherConcern.NameAndAddress,
          OtherConcern.ConcernIsCompany,
          shownWhen(
            isYes(OtherConcern.ConcernIsCompany),
            OtherConcern.ClassOfSharesHeld,
            OtherConcern.NoOfSharesHeld,
          ),
          OtherConcern.NominalaValueOfInvestment,
          ofOtherConcern,
        ],
        csv: true,
      },
    ),
    note(
      'Ornaments that the deity wears, and other things in use for the objects, belong neither in part D nor in part E.',
      'जो आभूषण देवता पहनते हैं, और उद्देश्यों के काम में आने वाली अन्य वस्तुएँ, न भाग D में आती हैं, न भाग E में।',
    ),
    rowsInEditor(
      [
        `E. Contributions in kind, except land and buildings, received by ${en(days.giftsToBeInvested)}, and not yet used for the objects or turned into investments of section 11(5)`,
        `E. ${hi(days.giftsToBeInvested)} तक वस्तु के रूप में मिले अंशदान, भूमि और भवन छोड़कर, जो अब तक न उद्देश्यों के काम में लिए गए, न धारा 11(5) के विनिधानों में बदले गए`,
      ],
      GiftsInKind,
      {
        popUp: true,
        columns: [GiftsInKind.NameAndAddress, GiftsInKind.ValueOfContribution, GiftsInKind.BalIncUs11],
        elements: [inKind, ofInKind],
        totals: [GiftsInKind.BalIncUs11],
      },
    ),
    ...countedLast(comparedChecks.ScheduleJ_Temp_InPartA, comparedChecks.ScheduleJ_Temp_FirmInPartA),
    investmentChecks.Temp_VF_Entity_Temp_7_A1,
    investmentChecks.ScheduleJ_A1_Temp_TotOpeningBlc,
    investmentChecks.ScheduleJUs11_5Dtls_Temp_mandatory,
  ],
});
