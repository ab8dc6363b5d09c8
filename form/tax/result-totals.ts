/*
 * Turns the computed tax into a result the user can act on: flags for how the return ends, the
 * outcome texts, and advice on what to do before paying. Amounts come from the tax fields and
 * conditions from the totals; the rules in ends set the flags of Ends, and the outcome elements
 * read them. Several elements are shared between the list in result and the payment page, so a
 * change of wording or condition shows in both. The constants are built while the module loads, so
 * a condition or helper has to stand above the first element that uses it.
 */
import {
  assessmentYear,
  days,
  limits,
  portions,
  previousYear,
  rateOf,
  rates,
  terms,
  yearsEarlier,
} from '../../law/year';
import {
  all,
  amount,
  any,
  atMost,
  compute,
  en,
  entity,
  equal,
  greater,
  hasRows,
  hi,
  ifElse,
  inWords,
  isOneOf,
  less,
  links,
  not,
  notBelowZero,
  note,
  outcomeWhen,
  piece,
  rules,
  section,
  shownWhen,
  tick,
  total,
  values,
  type Field,
  type Text,
  today,
} from '../define';
import { Applies, isSection11 } from '../ticks';
import { AccretedIncome } from '../schedules/accreted-income/fields';
import { AuditQuestions } from '../general/audit-fields';
import { smallNeedNoReport } from '../general/audit-shared';
import { FilingQuestions, OrgFirmInfo } from '../general/fields';
import { isPastLastDay } from '../general/shared';
import { LongTermBorrowings } from '../schedules/balance-sheet/fields';
import { Borrowings } from '../schedules/funds/fields';
import { TotalLossSetOff } from '../schedules/losses/fields';
import { PartB_ATI } from '../updated-return/tax-fields';
import { accumulatedInExcess, givenAway, isTooLateForForm10 } from '../total-income/application-totals';
import { canForm10Help, canForm9AHelp } from '../total-income/unspent-shared';
import { TIDeductions } from '../total-income/exempt-fields';
import { isTaxedBySlabs } from '../whole-return';
import { ComputationOfTaxLiability as Liability, Refund, TaxPaid, TaxPayableOnTI as Tax } from './fields';
import { isCondonable, isDue, isExemptionToCome, isToBePaid } from './totals';
import { isFiledBefore, isUpdated, paidTooMuch } from '../updated-return/shared';
import { SUB_STATUS } from '../options/assessee';
import { NOTICE_SECTIONS, FILING_SECTION } from '../options/sections';

/**
 * A refund of exactly 0 does not count, so a return that comes out even is treated as a balance:
 * with RefundDue at 0 on a return that is not an updated one, Ends.balance is set, even if
 * BalTaxPayable is 0 too. The rules in ends and the notes in refundedBefore use this condition
 * once plain and once negated, so that one side holds whatever the amount. If one of them tested
 * the balance instead, an even return could be left without an outcome, or the note could
 * contradict the result above it.
 */
const isRefunded = greater(Refund.RefundDue, 0);

/** The possible results of a return, except the tax on an updated return. */
export const Ends = entity('Ends', false, {
  refund: tick('Refund', 'प्रतिदाय'),
  balance: tick('Balance', 'शेष कर'),
  accreted: tick('Tax on accreted income', 'अनुवृद्ध आय पर कर'),
  unpaid: amount('To be paid before filing', 'दाखिल करने से पहले देय'),
  condonable: tick('Lost for a late audit report alone', 'केवल विलंबित लेखापरीक्षा रिपोर्ट के कारण छूट नहीं मिली'),
  byForm10: tick('Form 10 can then save tax, too', 'तब प्रपत्र 10 से भी कर बच सकता है'),
});

/** Tax on accreted income is paid separately, whatever the result for total income. */
export const isDueUs115TD = greater(Refund.NetTaxPyblOn115TDInc, 0);
/**
 * An array, so users have to spread it among their own elements. The outcome hangs on the tick
 * Ends.accreted and the instructions on isDueUs115TD itself, but ends computes that tick from the
 * same condition, so the two appear together. The payment page also tests isDueUs115TD before it
 * says that no tax is left; a different condition here would let that note stand next to an amount
 * due. The challan for this tax goes into Schedule 115TD, which is why the text sends the user
 * there for it.
 */
export const dueUs115TD = [
  outcomeWhen(
    Ends.accreted,
    inWords(Refund.NetTaxPyblOn115TDInc, 'Still to be paid on accreted income', 'अनुवृद्ध आय पर अभी देय'),
  ),
  shownWhen(
    isDueUs115TD,
    values(AccretedIncome.LastDayToPay),
    note(
      `Pay this tax by itself on the website of the portal, under “e-Pay Tax”, as tax under section 115TD of assessment year ${assessmentYear}. Then enter the challan in Schedule 115TD.`,
      `यह कर पोर्टल की वेबसाइट पर "e-Pay Tax" में निर्धारण वर्ष ${assessmentYear} के धारा 115नघ के कर के रूप में अलग से चुकाएँ। फिर चालान अनुसूची 115नघ में भरें।`,
    ),
  ),
];

/**
 * Refund and balance exclude each other, and both stay unset for an updated return, whose amounts
 * result takes from Part B-ATI. The accreted tick is independent of them, and byForm10 rests on
 * the deadline alone, so it can be set while condonable is not. In unpaid, the balance counts only
 * while isToBePaid holds, and tax on accreted income counts regardless: a balance of 5,000 and
 * accreted tax of 2,000 give 7,000, but only 2,000 once the last day has passed. An overpaid
 * accreted tax of -300 counts as 0, so that it does not lower the balance.
 */
export const ends = rules(
  compute(Ends.refund, all(not(isUpdated), isRefunded)),
  compute(Ends.balance, all(not(isUpdated), not(isRefunded))),
  compute(Ends.accreted, isDueUs115TD),
  compute(Ends.condonable, isCondonable),
  compute(Ends.byForm10, not(isTooLateForForm10)),
  compute(
    Ends.unpaid,
    total(ifElse(isToBePaid, TaxPaid.BalTaxPayable, 0), notBelowZero(Refund.NetTaxPyblOn115TDInc)),
  ),
);

/**
 * Picks the filing sections under which an earlier return for the year may exist. The section
 * alone does not show that a refund was really paid, so the notes in refundedBefore only explain
 * what would happen to one and do not change an amount. For example, if RefundDue is 10,000 and
 * 4,000 was refunded before, the screen still shows 10,000, and the note says that the earlier
 * money comes off. NOTICE_SECTIONS is a list and is spread, while the other sections are single
 * values; a new section that can follow an earlier return belongs here as well.
 */
const mayFollowAnother = isOneOf(
  FilingQuestions.IncomeTaxSec,
  ...NOTICE_SECTIONS,
  FILING_SECTION.revised,
  FILING_SECTION.defective,
  FILING_SECTION.condoned,
);

/** The return shows the refund or balance of the whole year, even if a part was already refunded. */
export const refundedBefore = [
  shownWhen(
    all(mayFollowAnother, isRefunded),
    note(
      'What was refunded on an earlier return is still taken off this refund.',
      'यदि पिछली विवरणी पर कोई राशि लौटाई जा चुकी है, तो वह इस प्रतिदाय में से घटेगी।',
    ),
  ),
  shownWhen(
    all(mayFollowAnother, not(isRefunded)),
    note(
      'A refund received on an earlier return has to be paid back, too: the department asks for it once it has processed this one.',
      'यदि पिछली विवरणी पर प्रतिदाय मिला हो, तो वह भी वापस चुकाना होगा: इस विवरणी पर कार्रवाई के बाद विभाग उसकी माँग करता है।',
    ),
  ),
];

/** Income is taxed until the conditions for its exemption are met, even while there is still time to meet them. */
export const notExemptYet = shownWhen(
  isExemptionToCome,
  note(
    'This includes tax on income that is exempt once the missing audit or report is done in time. Do not pay that before: it goes with the answer Yes.',
    'इसमें उस आय का कर भी है जो शेष लेखापरीक्षा या रिपोर्ट समय पर पूरी होने पर छूट पाती है। उसे पहले न चुकाएँ: "हाँ" चुनने पर वह हट जाता है।',
  ),
);

/** A warning before the payment, if the return itself can no longer be filed. */
export const updatedFirst = shownWhen(
  all(isDue, isPastLastDay),
  note(
    `Do not pay this yet: the time for late and revised returns ended on ${en(days.lastForLateAndRevised)}. If the delay costs the exemption, first have it condoned, then choose section 119(2)(b). Otherwise choose section 139(8A), unless the return answers a notice.`,
    `यह राशि अभी न चुकाएँ: विलंबित और संशोधित विवरणी का समय ${hi(days.lastForLateAndRevised)} को समाप्त हो गया। यदि विलंब के कारण छूट नहीं मिलती, तो पहले विलंब की माफी लें, फिर धारा 119(2)(ख) चुनें। अन्यथा धारा 139(8क) चुनें, जब तक कि विवरणी किसी नोटिस के उत्तर में न हो।`,
  ),
  links({ page: 'part_a_general1_itr7', shows: FilingQuestions.IncomeTaxSec }),
);

/** The final amount of the return. For an updated return, Part B-ATI shows it with the additional tax. */
export const result = [
  outcomeWhen(Ends.refund, inWords(Refund.RefundDue, 'Refund', 'प्रतिदाय')),
  outcomeWhen(Ends.balance, inWords(TaxPaid.BalTaxPayable, 'Still to be paid', 'अभी देय')),
  ...refundedBefore,
  notExemptYet,
  updatedFirst,
  outcomeWhen(
    Applies.updated,
    inWords(PartB_ATI.NetPayable, 'Payable on this updated return', 'इस अद्यतन विवरणी पर देय'),
    PartB_ATI.TaxUS140B,
    inWords(PartB_ATI.TaxDue10_11, 'Still to be paid', 'अभी देय'),
  ),
  paidTooMuch,
  ...dueUs115TD,
];

/**
 * Selects the company branch of ratesTaken, which compares two flat rates, while isTaxedBySlabs
 * selects the one that compares old and new slabs. Only the sub-status is tested. The turnover
 * limit for the lower rate is not part of the condition: the note states it and leaves the user to
 * judge, so a company above the limit reads the same text. Both branches also need
 * TaxAtNormalRates above 0, since without tax at normal rates there is no difference to explain.
 */
export const isDomesticCompany = equal(OrgFirmInfo.SubStatus, SUB_STATUS.domesticCompany);
/**
 * Index 0 is English and index 1 Hindi, and the labels below pick them by position, so swapping
 * them would mix the languages. The words belong on each label because the two figures are
 * compared without surcharge and can differ from the final tax. The helper bothTaxes takes a pair
 * of labels for each figure and shows the figures only if the lower rates really give less: 31,200
 * against 26,000 shows both, while two equal amounts show neither, as there is then nothing the
 * department could refund.
 */
const withCess: Text = ['with cess and without surcharge', 'उपकर सहित और अधिभार के बिना'];
const bothTaxes = (taken: [string, string], lower: [string, string]) =>
  shownWhen(
    less(Tax.ByLowerRates, Tax.ByRatesTaken),
    values(inWords(Tax.ByRatesTaken, ...taken), inWords(Tax.ByLowerRates, ...lower)),
  );

/**
 * The Act allows two readings of the rates, and the department may compute less tax than the program. The user should
 * know this before paying.
 */
export const ratesTaken = shownWhen(
  greater(Tax.TaxAtNormalRates, 0),
  shownWhen(
    isDomesticCompany,
    note(
      `For a company the program takes ${rates.withoutSlabs}%. Where its turnover of ${yearsEarlier(2)} was not above ${en(limits.turnoverOfSmallCompany)}, ${rates.smallCompany}% may apply: then the department may refund the difference.`,
      `कंपनी के लिए प्रोग्राम ${rates.withoutSlabs} % की दर लेता है। यदि ${yearsEarlier(2)} का आवर्त ${hi(limits.turnoverOfSmallCompany)} से अधिक नहीं था, तो ${rates.smallCompany} % लागू हो सकती है: तब विभाग अंतर की राशि लौटा सकता है।`,
    ),
    bothTaxes(
      [`Tax at ${rates.withoutSlabs}%, ${withCess[0]}`, `${rates.withoutSlabs} % पर कर, ${withCess[1]}`],
      [`Tax at ${rates.smallCompany}%, ${withCess[0]}`, `${rates.smallCompany} % पर कर, ${withCess[1]}`],
    ),
  ),
  shownWhen(
    isTaxedBySlabs,
    note(
      'The tax is computed by the old slabs, which can’t be changed here. Unless the organisation has opted out of section 115BAC(1A), the department may compute it by the new ones, and refund what was paid too much.',
      'कर की संगणना पुराने स्लैब से होती है, जिन्हें यहाँ बदला नहीं जा सकता। यदि संगठन ने धारा 115खकग(1क) से बाहर रहने का विकल्प नहीं चुना है, तो विभाग नए स्लैब से संगणना कर सकता है और अधिक चुकाई गई राशि लौटा सकता है।',
    ),
    // With the new slabs, a loss from house property is not set off against other heads, so the two taxes are compared
    // only without such a loss.
    shownWhen(
      equal(TotalLossSetOff.HPlossCurYrSetoff, 0),
      bothTaxes(
        [`Tax by the old slabs, ${withCess[0]}`, `पुराने स्लैब से कर, ${withCess[1]}`],
        [`Tax by the new slabs, ${withCess[0]}`, `नए स्लैब से कर, ${withCess[1]}`],
      ),
      // If the department computed the earlier return by the new slabs, an updated return by the old ones would ask for
      // the difference again, with additional tax.
      shownWhen(
        all(isUpdated, isFiledBefore, less(Tax.ByLowerRates, Tax.ByRatesTaken)),
        note(
          'Before you pay on this updated return, look at what the department has computed for the earlier one (section 143(1)): if it took the new slabs, less or nothing may be due.',
          'इस अद्यतन विवरणी पर भुगतान से पहले देखें कि विभाग ने पिछली विवरणी की क्या संगणना की (धारा 143(1)): यदि उसने नए स्लैब लिए, तो देय राशि कम या शून्य हो सकती है।',
        ),
      ),
    ),
  ),
);

/** The tax if the exemption were kept, with the given lines for Form 10. */
const taxWithExemption = (...form10: Field[]) =>
  piece(
    'taxIfNo',
    values(AuditQuestions.SecPrivisoSec10of23COr130f10Flag, Liability.GrossTaxLiability, ...form10),
  );

/**
 * Condonation is recommended before the other ways to save tax, because it mostly saves the most. Before it, a small
 * school or hospital reads that it needs no report, since that costs nothing.
 */
export const condonation = shownWhen(
  isCondonable,
  section(
    'The exemption can still be kept',
    'छूट अब भी बच सकती है',
    note(smallNeedNoReport[0], smallNeedNoReport[1]),
    note(
      'The exemption is lost only because the audit report was not furnished in time. Ask the income-tax department to condone the delay (section 119(2)(b)), even if the report is furnished only now.',
      'छूट केवल इसलिए नहीं मिलती कि लेखापरीक्षा रिपोर्ट समय पर प्रस्तुत नहीं हुई। आयकर विभाग से विलंब की माफी माँगें (धारा 119(2)(ख)), चाहे रिपोर्ट अब प्रस्तुत हो।',
    ),
    shownWhen(
      not(isTooLateForForm10),
      taxWithExemption(TIDeductions.AmtFulfilledUs11_2, TIDeductions.MostAccumulated),
    ),
    shownWhen(isTooLateForForm10, taxWithExemption()),
    shownWhen(
      not(isPastLastDay),
      note(
        'File the return by its last day, whether the delay has been condoned by then or not.',
        'विवरणी उसके अंतिम दिन तक दाखिल करें, चाहे तब तक विलंब की माफी मिली हो या नहीं।',
      ),
    ),
    shownWhen(
      not(isTooLateForForm10),
      note(
        `With the exemption, what was not spent beyond ${portions.setApart}% of the income needs Form 10 by the due date of the return. After that day, the delay of Form 10 has to be condoned, too.`,
        `छूट मिलने पर, खर्च न हुई राशि का जो भाग आय के ${portions.setApart} % से अधिक है उसके लिए विवरणी की नियत तारीख तक प्रपत्र 10 आवश्यक है। उसके बाद प्रपत्र 10 के विलंब की भी माफी आवश्यक है।`,
      ),
    ),
    shownWhen(
      isTooLateForForm10,
      note(
        `With the exemption, what was not spent beyond ${portions.setApart}% of the income is taxed at ${rateOf('5BBI')}%. Form 9A saves that for money that was not received in ${previousYear}, or is spent in ${assessmentYear}, if its own delay is condoned, too. Form 10 saves it only if its delay and that of the return are both condoned (section 13(9)).`,
        `छूट मिलने पर, खर्च न हुई राशि का जो भाग आय के ${portions.setApart} % से अधिक है उस पर ${rateOf('5BBI')} % कर लगता है। जो राशि ${previousYear} में प्राप्त नहीं हुई, या ${assessmentYear} में खर्च होती है, उस पर यह कर प्रपत्र 9क से बचता है, यदि उसके विलंब की भी माफी मिले। प्रपत्र 10 से वह तभी बचता है जब उसके और विवरणी, दोनों के विलंब की माफी मिले (धारा 13(9))।`,
      ),
    ),
  ),
);

/** The tax that Form 9A can still save for a late return. */
const form9AHint = shownWhen(
  all(greater(Tax.LessByForm10, 0), canForm9AHelp),
  section(
    'Form 9A can still save tax',
    'प्रपत्र 9क से अभी कर बच सकता है',
    values(Tax.LessByForm10, inWords(TIDeductions.LeftForForm10, 'Income not spent', 'खर्च न हुई आय')),
    note(
      `Income that was not received in ${previousYear}, or is spent in ${assessmentYear}, can go into Form 9A (line 6 iv of Part B1), if its delay is condoned (section 119(2)(b)). Form 10 helps only if its own delay and that of the return are both condoned (section 13(9)).`,
      `जो आय ${previousYear} में प्राप्त नहीं हुई, या ${assessmentYear} में खर्च होती है, वह प्रपत्र 9क में आ सकती है (भाग ख1 की पंक्ति 6 iv), यदि उसके विलंब की माफी मिले (धारा 119(2)(ख))। प्रपत्र 10 तभी काम आता है जब उसके और विवरणी, दोनों के विलंब की माफी मिले (धारा 13(9))।`,
    ),
    shownWhen(
      all(
        equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.late),
        atMost(today, days.lastForLateAndRevised),
      ),
      note(
        `File by ${en(days.lastForLateAndRevised)} all the same, or the exemption of the year is lost.`,
        `फिर भी विवरणी ${hi(days.lastForLateAndRevised)} तक दाखिल करें, नहीं तो वर्ष की छूट नहीं मिलती।`,
      ),
    ),
  ),
);

/**
 * Needs both a tax saving above 0 and canForm10Help, so the section does not appear with an empty
 * promise. The note on money given away explains why the amount offered can exceed what was kept:
 * with accumulatedInExcess at 100,000 and LeftForForm10 at 120,000 it is shown, provided that
 * something was given away; with both at 100,000 it is not. The note on loans appears if either
 * the borrowings table has rows or the balance sheet shows long-term loans, because one may be
 * filled in without the other. The hint for Form 9A reads the same LessByForm10, so a change to
 * that field affects both.
 */
const form10Hint = shownWhen(
  all(greater(Tax.LessByForm10, 0), canForm10Help),
  section(
    'Form 10 can still save tax',
    'प्रपत्र 10 से अभी कर बच सकता है',
    values(
      Tax.LessByForm10,
      inWords(TIDeductions.LeftForForm10, 'Income to be accumulated', 'संचित की जाने वाली आय'),
      TIDeductions.LastDayOfForm10,
    ),
    note(
      `If Schedule A holds all spending and money is really left, furnish Form 10 and enter all that you accumulate this year in line 6 vi of Part B1. Form 10 names a purpose on which the money will be spent within ${terms.yearsOfAccumulation} years.`,
      `यदि अनुसूची ए में पूरा खर्च है और राशि सचमुच बची है, तो प्रपत्र 10 प्रस्तुत करें और इस वर्ष संचित पूरी राशि भाग ख1 की पंक्ति 6 vi में भरें। प्रपत्र 10 में वह प्रयोजन बताएँ जिस पर यह राशि ${terms.yearsOfAccumulation} वर्ष के भीतर खर्च होगी।`,
    ),
    shownWhen(
      all(greater(givenAway, 0), greater(TIDeductions.LeftForForm10, accumulatedInExcess)),
      note(
        `Of what was given away (part B of Schedule A), up to ${portions.setApart}% of the income then counts as set apart, and is not taxed either. So this is more than was kept beyond ${portions.setApart}%.`,
        `जो दे दिया गया (अनुसूची ए का भाग B), वह तब आय के ${portions.setApart} % तक अलग रखी गई राशि में गिना जाता है, और उस पर भी कर नहीं लगता। इसलिए यह राशि ${portions.setApart} % के अतिरिक्त रखी गई राशि से अधिक है।`,
      ),
    ),
    shownWhen(
      any(hasRows(Borrowings), greater(LongTermBorrowings.TotalLoanFund, 0)),
      note(
        'Loans that you repaid out of this year’s income can count as application, too, if part A2 of Schedule J has them.',
        'इस वर्ष की आय में से चुकाए गए ऋण भी उपयोजन में गिने जा सकते हैं, यदि वे अनुसूची जे के भाग A2 में हैं।',
      ),
    ),
    shownWhen(
      isSection11,
      note(
        `Income not received in ${previousYear}, or to be spent in ${assessmentYear}, can go into Form 9A and line 6 iv of Part B1 instead.`,
        `जो आय ${previousYear} में प्राप्त नहीं हुई, या ${assessmentYear} में खर्च होगी, वह इसके बदले प्रपत्र 9क और भाग ख1 की पंक्ति 6 iv में आ सकती है।`,
      ),
    ),
  ),
);

/** Hints that are shown wherever the tax is shown, so that they are read before it is paid. */
export const savingHints = [form10Hint, form9AHint];
