import {
  assessmentYear,
  days,
  limits,
  portions,
  previousYear,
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
  rules,
  section,
  shownWhen,
  tick,
  total,
  values,
  type Text,
  today,
} from '../define';
import { Applies, isSection11 } from '../ticks';
import { AccretedIncome } from '../schedules/accreted-income/fields';
import { FilingQuestions, OrgFirmInfo } from '../general/fields';
import { isPastLastDay } from '../general/shared';
import { LongTermBorrowings } from '../schedules/balance-sheet/fields';
import { Borrowings } from '../schedules/funds/fields';
import { TotalLossSetOff } from '../schedules/losses/fields';
import { PartB_ATI } from '../updated-return/tax-fields';
import { accumulatedInExcess, givenAway } from '../total-income/application-totals';
import { canForm10Help, canForm9AHelp } from '../total-income/unspent-shared';
import { TIDeductions } from '../total-income/exempt-fields';
import { isTaxedBySlabs } from '../whole-return';
import { Refund, TaxPaid, TaxPayableOnTI as Tax } from './fields';
import { isDue, isExemptionToCome, isToBePaid } from './totals';
import { isUpdated, paidTooMuch } from '../updated-return/shared';

const isRefunded = greater(Refund.RefundDue, 0);

/** In what a return ends, beside the tax of an updated one. */
export const Ends = entity('Ends', false, {
  refund: tick('Refund', 'प्रतिदाय'),
  balance: tick('Balance', 'शेष कर'),
  accreted: tick('Tax on accreted income', 'अनुवृद्ध आय पर कर'),
  unpaid: amount('To be paid before filing', 'दाखिल करने से पहले देय'),
});

/** The tax on accreted income is paid by itself, whatever comes of the tax on total income. */
export const isDueUs115TD = greater(Refund.NetTaxPyblOn115TDInc, 0);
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

export const ends = rules(
  compute(Ends.refund, all(not(isUpdated), isRefunded)),
  compute(Ends.balance, all(not(isUpdated), not(isRefunded))),
  compute(Ends.accreted, isDueUs115TD),
  compute(
    Ends.unpaid,
    total(ifElse(isToBePaid, TaxPaid.BalTaxPayable, 0), notBelowZero(Refund.NetTaxPyblOn115TDInc)),
  ),
);

const mayFollowAnother = isOneOf(FilingQuestions.IncomeTaxSec, '13', '14', '15', '16', '17', '18', '20');

/** The return tells the refund or the balance of the year, whatever has been paid out of it. */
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

/** What is still to be done for it is no promise: until then the income counts as taxed. */
export const notExemptYet = shownWhen(
  isExemptionToCome,
  note(
    'This includes tax on income that is exempt once the missing audit or report is done in time. Do not pay that before: it goes with the answer Yes.',
    'इसमें उस आय का कर भी है जो शेष लेखापरीक्षा या रिपोर्ट समय पर पूरी होने पर छूट पाती है। उसे पहले न चुकाएँ: "हाँ" चुनने पर वह हट जाता है।',
  ),
);

/** Before anybody pays for a return that can't be filed. */
export const updatedFirst = shownWhen(
  all(isDue, isPastLastDay),
  note(
    `Do not pay this yet: after ${en(days.lastForLateAndRevised)} neither a late nor a revised return can be filed. Choose section 139(8A) first, whose tax is paid under section 140B, unless the return answers a notice or its delay was condoned.`,
    `यह राशि अभी न चुकाएँ: ${hi(days.lastForLateAndRevised)} के बाद न विलंबित विवरणी दाखिल हो सकती है, न संशोधित। पहले धारा 139(8क) चुनें, जिसका कर धारा 140ख के अधीन चुकाया जाता है, जब तक कि विवरणी किसी नोटिस के उत्तर में या विलंब की माफी के बाद न हो।`,
  ),
  links({ page: 'part_a_general1_itr7', shows: FilingQuestions.IncomeTaxSec }),
);

/** What the return comes to in the end. Of an updated return Part B-ATI tells it, with the additional tax. */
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

export const isDomesticCompany = equal(OrgFirmInfo.SubStatus, '7i');
const withCess: Text = ['with cess and without surcharge', 'उपकर सहित और अधिभार के बिना'];
const bothTaxes = (taken: [string, string], lower: [string, string]) =>
  shownWhen(
    less(Tax.ByLowerRates, Tax.ByRatesTaken),
    values(inWords(Tax.ByRatesTaken, ...taken), inWords(Tax.ByLowerRates, ...lower)),
  );

/** Where the Act leaves a choice the department may take less than the program does: whoever pays should know. */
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
    // The new slabs set no loss from house property off against other heads.
    shownWhen(
      equal(TotalLossSetOff.HPlossCurYrSetoff, 0),
      bothTaxes(
        [`Tax by the old slabs, ${withCess[0]}`, `पुराने स्लैब से कर, ${withCess[1]}`],
        [`Tax by the new slabs, ${withCess[0]}`, `नए स्लैब से कर, ${withCess[1]}`],
      ),
      // A refund by the new slabs would be asked back here, with additional tax on it.
      shownWhen(
        all(isUpdated, less(Tax.ByLowerRates, Tax.ByRatesTaken)),
        note(
          'Before you pay on this updated return, look at what the department has computed for the earlier one (section 143(1)): if it took the new slabs, less or nothing may be due.',
          'इस अद्यतन विवरणी पर भुगतान से पहले देखें कि विभाग ने पिछली विवरणी की क्या संगणना की (धारा 143(1)): यदि उसने नए स्लैब लिए, तो देय राशि कम या शून्य हो सकती है।',
        ),
      ),
    ),
  ),
);

/** What Form 9A can still save of a late return. */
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
      all(equal(FilingQuestions.IncomeTaxSec, '12'), atMost(today, days.lastForLateAndRevised)),
      note(
        `File by ${en(days.lastForLateAndRevised)} all the same, or the exemption of the year is lost.`,
        `फिर भी विवरणी ${hi(days.lastForLateAndRevised)} तक दाखिल करें, नहीं तो वर्ष की छूट नहीं मिलती।`,
      ),
    ),
  ),
);

/** What Form 10 can still save. */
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
      `If Schedule A holds all spending and the money is really left: furnish Form 10 with a purpose on which it will be spent within ${terms.yearsOfAccumulation} years, and enter in line 6 vi of Part B1 all that is accumulated.`,
      `यदि अनुसूची ए में पूरा खर्च है और राशि सचमुच बची है: प्रपत्र 10 में वह प्रयोजन बताएँ जिस पर यह ${terms.yearsOfAccumulation} वर्ष के भीतर खर्च होगी, और कुल संचित राशि भाग ख1 की पंक्ति 6 vi में भरें।`,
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
        "Loans that were repaid out of this year's income can count, too: first see that part A2 of Schedule J has them.",
        'इस वर्ष की आय में से चुकाए गए ऋण भी गिने जा सकते हैं: पहले देखें कि वे अनुसूची जे के भाग A2 में हैं।',
      ),
    ),
    shownWhen(
      isSection11,
      note(
        `Income that was not received in ${previousYear}, or will be spent in ${assessmentYear}, can go into Form 9A instead (line 6 iv).`,
        `जो आय ${previousYear} में प्राप्त नहीं हुई, या ${assessmentYear} में खर्च होगी, उसके लिए प्रपत्र 9क भी हो सकता है (पंक्ति 6 iv)।`,
      ),
    ),
  ),
);

/** They stand wherever the tax is told, before anybody pays it. */
export const savingHints = [form10Hint, form9AHint];
