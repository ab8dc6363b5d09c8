import { days, portions } from '../../law/year';
import {
  all,
  amount,
  any,
  atLeast,
  check,
  compute,
  countOf,
  en,
  entity,
  equal,
  fact,
  formula,
  greater,
  hasRows,
  hi,
  higherOf,
  ifElse,
  isConfirmed,
  isEmpty,
  isFilled,
  isOneOf,
  isYes,
  less,
  lowerOf,
  not,
  notBelowZero,
  percentOf,
  rules,
  rupees,
  sum,
  total,
  warn,
} from '../define';
import { holdsForAmount } from '../common-rules';
import { HeldUnlistedEqShrPrYrDtls as Unlisted, PartnerInFirmDtls as Firms } from '../general/table-fields';
import { Applies } from '../ticks';
import { AccretedIncome } from '../schedules/accreted-income/fields';
import { hasFewerAssets, isOfBalanceSheet } from '../schedules/accreted-income/shared';
import { ScheduleI } from '../schedules/accumulated-income/fields';
import { TotalA } from '../schedules/application/fields';
import {
  ApplicationOfFunds,
  CurrentAssetsLoanAdv,
  LongTermBorrowings,
  OwnFund,
} from '../schedules/balance-sheet/fields';
import { Foreign, Local } from '../schedules/contributions/fields';
import { newCorpusInvested } from '../schedules/corpus/totals';
import { ScheduleD } from '../schedules/deemed-application/fields';
import { comparedChecks } from '../schedules/funds/checks';
import {
  Borrowings,
  CorpusFunds,
  GiftsInKind,
  ScheduleJOtherInvstmtsDtls as OtherConcern,
  ScheduleJUs11_5,
  ScheduleJUs11_5Dtls as Investment,
  ScheduleJUs13_3Dtls as RelatedConcern,
} from '../schedules/funds/fields';
import { Held, isLessThanHeld } from '../schedules/funds/totals';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import { sharedChecks } from '../total-income/checks';
import { TIDeductions } from '../total-income/exempt-fields';

/** Sums that the messages name. */
export const Funds = entity('ComparedFunds', false, {
  Debts: amount('Debts in the balance sheet', 'तुलनपत्र में देयताएँ'),
  Loans: amount('Loans in part A2 of Schedule J', 'अनुसूची जे के भाग A2 में ऋण'),
  HeldElsewhere: amount('Held otherwise by Part A and the balance sheet', 'भाग क और तुलनपत्र में अन्य विनिधान'),
  SetApart: amount('Accumulated and set apart this year', 'इस वर्ष संचित और अलग रखी गई राशि'),
  Invested: amount('Corpus and accumulated income that is invested', 'विनिहित कॉर्पस और संचित आय'),
  FromFounders: amount('Income from concerns of founders', 'संस्थापकों के समुत्थानों से आय'),
  Corpus: amount('Corpus donations', 'कॉर्पस संदान'),
  CorpusInvested: amount('Invested of the corpus of this year', 'इस वर्ष के कॉर्पस में से विनिहित राशि'),
});

const missingLoans = formula`${LongTermBorrowings.TotalLoanFund} - ${Funds.Loans}`;
/** Interest of the year may have been added to a loan. */
const interestOfYear = percentOf(15, LongTermBorrowings.TotalLoanFund);

/** What is missing in Schedule J counts as spent out of income only if it was spent this year, mostly on an asset. */
export const lacksLoans = all(
  greater(missingLoans, interestOfYear),
  any(not(hasRows(Borrowings)), atLeast(TotalA.Capital, missingLoans)),
);

const investedOfCorpus = sum(Investment.AmtOfInvestment, equal(Investment.InvestementOutOff, '1'));

/** Schedule J shows nothing that section 11(5) does not allow, and nobody has said that none of it is taxed. */
const hasNoneInJ = all(
  isEmpty(Schedule115BBI.DeemedIncSec1023COr131D),
  not(any(hasRows(OtherConcern), hasRows(RelatedConcern))),
  equal(
    total(
      sum(CorpusFunds.Investment_11_5_Other),
      sum(ScheduleI.AmountInvestedInOtherMode),
      sum(GiftsInKind.BalIncUs11),
    ),
    0,
  ),
);
/** Shares of public sector companies, and what rule 17C allows. */
const allowed = sum(Investment.AmtOfInvestment, isOneOf(Investment.ModeOfInvestment, '7', '13'));

export default rules(
  /** Debts on the specified date, if that is the day of the balance sheet: they are those of the books (rule 17CB). */
  fact(
    [AccretedIncome.LessTotLiaTrustInst, LongTermBorrowings.TotalLoanFund],
    compute(
      Funds.Debts,
      total(
        LongTermBorrowings.TotalLoanFund,
        CurrentAssetsLoanAdv.CurrentLiabilities,
        CurrentAssetsLoanAdv.Provisions,
      ),
    ),
    warn(AccretedIncome.LessTotLiaTrustInst, {
      when: isOfBalanceSheet,
      brokenWhen: greater(AccretedIncome.LessTotLiaTrustInst, Funds.Debts),
      says: [
        `Line 2 has ${rupees(AccretedIncome.LessTotLiaTrustInst)}, but the balance sheet of the same day only ${rupees(Funds.Debts)} of debts. Leave out corpus and reserves, or correct the balance sheet.`,
        `पंक्ति 2 में ${rupees(AccretedIncome.LessTotLiaTrustInst)} हैं, पर उसी तारीख के तुलनपत्र में देयताएँ केवल ${rupees(Funds.Debts)} की हैं। कॉर्पस और आरक्षितियाँ न जोड़ें, या तुलनपत्र सुधारें।`,
      ],
    }),
  ),

  /** Assets on that day. They part rightly where the market value is lower, or only a part was converted: a question tells it. */
  fact(
    [AccretedIncome.FMVTotTrustInst, ApplicationOfFunds.TotalAssets],
    warn(AccretedIncome.FMVTotTrustInst, {
      brokenWhen: all(hasFewerAssets, not(isYes(AccretedIncome.HoldsAllAssets))),
      says: [
        `Line 1 has ${rupees(AccretedIncome.FMVTotTrustInst)}, but the balance sheet of the same day ${rupees(ApplicationOfFunds.TotalAssets)} of assets. Add what is missing, at its market value. If nothing is, answer Yes below line 1.`,
        `पंक्ति 1 में ${rupees(AccretedIncome.FMVTotTrustInst)} हैं, पर उसी तारीख के तुलनपत्र में ${rupees(ApplicationOfFunds.TotalAssets)} की आस्तियाँ हैं। जो छूट गया उसे बाज़ार मूल्य पर जोड़ें। यदि कुछ नहीं छूटा, तो पंक्ति 1 के नीचे "हाँ" चुनें।`,
      ],
    }),
  ),

  holdsForAmount(
    AccretedIncome.HoldsAllAssets,
    formula`${ApplicationOfFunds.TotalAssets} - ${AccretedIncome.FMVTotTrustInst}`,
  ),

  /** A loan. */
  fact(
    [LongTermBorrowings.TotalLoanFund, Borrowings.LoanBorrow],
    compute(Funds.Loans, sum(Borrowings.ClosingBlc)),
    warn(comparedChecks.ScheduleJ_A2Dtls_Temp_InBalanceSheet, {
      when: isYes(Applies.trust),
      brokenWhen: lacksLoans,
      says: [
        `The balance sheet has loans of ${rupees(LongTermBorrowings.TotalLoanFund)}, part A2 only ${rupees(Funds.Loans)}. Add in part A2 what is missing, and what was spent of it.`,
        `तुलनपत्र में ${rupees(LongTermBorrowings.TotalLoanFund)} के ऋण हैं, भाग A2 में केवल ${rupees(Funds.Loans)} के। जो छूट गया उसे भाग A2 में जोड़ें, और उसमें से खर्च की गई राशि भी।`,
      ],
      at: [Borrowings.LoanBorrow],
    }),
    warn(Borrowings.AppliedPY, {
      when: isYes(Applies.trust),
      brokenWhen: all(greater(Borrowings.LoanBorrow, 0), isEmpty(Borrowings.AppliedPY)),
      says: [
        `Enter how much of what was borrowed was spent on the objects by ${en(days.yearEnds)}, such as the price of a building, or 0. Otherwise it counts as spent out of income.`,
        `भरें कि ${hi(days.yearEnds)} तक उधार में से कितना उद्देश्यों पर खर्च हुआ, जैसे भवन का मूल्य, या 0। अन्यथा वह आय में से खर्च गिना जाता है।`,
      ],
    }),
  ),

  /** Money outside the modes of section 11(5). What the Act excepts parts rightly: 0 in line 4, or a question below it, tells it. */
  fact(
    [
      Schedule115BBI.DeemedIncSec1023COr131D,
      OtherConcern.NominalaValueOfInvestment,
      CorpusFunds.Investment_11_5_Other,
    ],
    warn(comparedChecks.ScheduleJ_A1Dtls_Temp_115BBI_val, {
      when: isYes(Applies.trust),
      brokenWhen: all(isEmpty(Schedule115BBI.DeemedIncSec1023COr131D), greater(Held.Untaxed, 0)),
      says: [
        `${rupees(Held.Untaxed)} are invested in modes other than those of section 11(5), but line 4 of Schedule 115BBI is empty. Enter there the income of the year, up to that amount, and take as much out of Schedule AI (donations: out of A ii or B ii of Schedule VC). Enter 0 only if none of it counts. Leave out gifts in kind received after ${en(days.giftsToBeInvested)}, what the corpus held on ${en(days.corpusAssetsKept)} with its bonus shares and, under section 11, profits of a business with books of its own.`,
        `${rupees(Held.Untaxed)} धारा 11(5) से भिन्न ढंगों से विनिहित हैं, पर अनुसूची 115खखझ की पंक्ति 4 खाली है। वहाँ वर्ष की आय भरें, पर इस राशि तक ही, और उतनी ही राशि अनुसूची एआई से हटाएँ (संदान: अनुसूची वीसी की A ii या B ii से)। 0 केवल तब भरें, जब इसमें से कुछ न गिना जाए। ये छोड़ दें: ${hi(days.giftsToBeInvested)} के बाद वस्तु के रूप में मिले अंशदान, ${hi(days.corpusAssetsKept)} को कॉर्पस की आस्तियाँ और उन पर मिले बोनस शेयर, और धारा 11 में अलग लेखा बहियों वाले कारबार का लाभ।`,
      ],
      at: [Schedule115BBI.DeemedIncSec1023COr131D],
    }),
    warn(Schedule115BBI.DeemedIncSec1023COr131D, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(isLessThanHeld, not(isYes(Schedule115BBI.IsRestExcepted))),
      says: [
        `Line 4 has ${rupees(Schedule115BBI.DeemedIncSec1023COr131D)}, but ${rupees(Held.Untaxed)} are invested in modes other than those of section 11(5). Not only what they brought is taxed: enter the income of the year, up to that amount, and take what you add out of Schedule AI (donations: out of A ii or B ii of Schedule VC). If the rest is excepted, answer Yes below line 4.`,
        `पंक्ति 4 में ${rupees(Schedule115BBI.DeemedIncSec1023COr131D)} हैं, पर ${rupees(Held.Untaxed)} धारा 11(5) से भिन्न ढंगों से विनिहित हैं। कर केवल उनसे हुई आय पर नहीं लगता: वर्ष की आय भरें, पर इस राशि तक ही, और जो राशि यहाँ जोड़ें उसे अनुसूची एआई से हटाएँ (संदान: अनुसूची वीसी की A ii या B ii से)। यदि शेष राशि अपवाद में है, तो पंक्ति 4 के नीचे "हाँ" चुनें।`,
      ],
    }),
  ),
  holdsForAmount(Schedule115BBI.DeemedIncSec1023COr131D, Held.Untaxed, { ends: 0 }),
  holdsForAmount(
    Schedule115BBI.IsRestExcepted,
    formula`${Held.Untaxed} - ${Schedule115BBI.DeemedIncSec1023COr131D}`,
  ),
  fact(
    [Unlisted.ClosingCost, ApplicationOfFunds.InvestmentUS11_5, OtherConcern.NominalaValueOfInvestment],
    compute(
      Funds.HeldElsewhere,
      higherOf(
        sum(Unlisted.ClosingCost),
        ifElse(
          isFilled(ApplicationOfFunds.InvestmentUS11_5),
          formula`${ApplicationOfFunds.Investments} - ${ApplicationOfFunds.InvestmentUS11_5}`,
          0,
        ),
      ),
    ),
    warn(comparedChecks.ScheduleJ_Temp_InPartA, {
      when: isYes(Applies.trust),
      brokenWhen: all(greater(Funds.HeldElsewhere, allowed), hasNoneInJ),
      says: [
        `“General information” or the balance sheet shows ${rupees(Funds.HeldElsewhere)} in unlisted shares or other modes than those of section 11(5), Schedule J none or less. Enter them there in part D, or in part B if the Act allows them, as shares of a public sector company.`,
        `"सामान्य जानकारी" या तुलनपत्र में ${rupees(Funds.HeldElsewhere)} असूचीबद्ध शेयरों या धारा 11(5) से भिन्न ढंगों में हैं, अनुसूची जे में कुछ नहीं या कम। उन्हें वहाँ भाग D में भरें, या यदि अधिनियम उनकी अनुमति देता है, जैसे पब्लिक सेक्टर कंपनी के शेयर, तो भाग B में।`,
      ],
      at: [OtherConcern.NominalaValueOfInvestment],
    }),
  ),
  fact(
    [Firms.NameOfFirm, OtherConcern.NominalaValueOfInvestment],
    warn(comparedChecks.ScheduleJ_Temp_FirmInPartA, {
      when: isYes(Applies.trust),
      brokenWhen: all(hasRows(Firms), hasNoneInJ),
      says: [
        'By “General information” the organisation is a partner in a firm, but Schedule J does not show it. Enter there in part D what it has invested in the firm, or 0.',
        '"सामान्य जानकारी" के अनुसार संगठन किसी फर्म में भागीदार है, पर अनुसूची जे में वह नहीं है। फर्म में विनिहित राशि वहाँ भाग D में भरें, या 0।',
      ],
      at: [OtherConcern.NominalaValueOfInvestment],
    }),
  ),

  /** Money of earlier years. The part that needs no form has no schedule: who has no other confirms that Schedule I is empty. */
  fact(
    [OwnFund.BalDeemedInc, ScheduleI.AmountAccumlated, ScheduleD.AmountAppliedPY],
    compute(
      Funds.SetApart,
      total(
        TIDeductions.AmtDeemedForCharitable,
        TIDeductions.AmtAccumulatedForCharitable,
        TIDeductions.AmtFulfilledUs11_2,
      ),
    ),
    warn(OwnFund.BalDeemedInc, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(
        greater(OwnFund.BalDeemedInc, Funds.SetApart),
        not(any(hasRows(ScheduleI), hasRows(ScheduleD), isConfirmed('schedule_i_itr7'))),
      ),
      says: [
        `The balance sheet has ${rupees(OwnFund.BalDeemedInc)} of unspent income, of which this year set apart ${rupees(Funds.SetApart)}. Enter in Schedule I what Form 10 of an earlier year named, and in Schedule D what Form 9A did. If neither did, choose “There is nothing to enter” for Schedule I.`,
        `तुलनपत्र में ${rupees(OwnFund.BalDeemedInc)} की अव्ययित आय है, जिसमें से इस वर्ष ${rupees(Funds.SetApart)} अलग रखे गए। जो राशि किसी पिछले वर्ष के प्रपत्र 10 में थी उसे अनुसूची "आई" में, और जो प्रपत्र 9क में थी उसे अनुसूची डी में भरें। यदि किसी में नहीं थी, तो अनुसूची "आई" के लिए "भरने को कुछ नहीं है" चुनें।`,
      ],
      at: [ScheduleI.AmountAccumlated],
    }),
  ),

  /** What is invested of corpus and accumulated income is a part of all investments: it never parts rightly. */
  fact(
    [ScheduleJUs11_5.TotalInvestmentAmt, CorpusFunds.Investment_11_5, ScheduleI.AmountInvested],
    // Who lists his investments need not say again how much of them is corpus.
    compute(
      CorpusFunds.Investment_11_5,
      ifElse(
        any(equal(countOf(CorpusFunds), 1), atLeast(investedOfCorpus, sum(CorpusFunds.ClosingBlc))),
        formula`${lowerOf(investedOfCorpus, notBelowZero(CorpusFunds.ClosingBlc))} || null`,
      ),
      { proposes: true, whileTyped: true },
    ),
    compute(Funds.Invested, total(sum(CorpusFunds.Investment_11_5), sum(ScheduleI.AmountInvested))),
    warn(ScheduleJUs11_5.TotalInvestmentAmt, {
      // Schedule J itself refuses corpus that is invested while part B is empty.
      when: any(greater(ScheduleJUs11_5.TotalInvestmentAmt, 0), equal(sum(CorpusFunds.Investment_11_5), 0)),
      brokenWhen: less(ScheduleJUs11_5.TotalInvestmentAmt, Funds.Invested),
      says: [
        `Part B lists ${rupees(ScheduleJUs11_5.TotalInvestmentAmt)}, but part A1 and line 12 of Schedule I have ${rupees(Funds.Invested)} invested in the same modes. Add in part B what is missing. What lies in other modes belongs there in the column or line for these.`,
        `भाग B में ${rupees(ScheduleJUs11_5.TotalInvestmentAmt)} हैं, पर भाग A1 और अनुसूची "आई" की पंक्ति 12 के अनुसार इन्हीं ढंगों से ${rupees(Funds.Invested)} विनिहित हैं। जो छूट गया उसे भाग B में जोड़ें। जो अन्य ढंगों से विनिहित है वह वहाँ अन्य ढंगों के स्तंभ या पंक्ति में आता है।`,
      ],
      at: [Investment.AmtOfInvestment],
    }),
  ),

  /** New corpus is exempt as far as it is invested (section 11(1)(d)), or spent as corpus. */
  fact(
    [CorpusFunds.Investment_11_5, Local.CorpusFundDonationOther80G2b],
    compute(Funds.Corpus, total(Local.CorpusFundDonation, Foreign.CorpusFundDonation)),
    compute(Funds.CorpusInvested, newCorpusInvested),
    warn(sharedChecks.PartB_TI_Temp2_VcCorpusSec11, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: greater(Funds.Corpus, Funds.CorpusInvested),
      says: [
        `Corpus donations of ${rupees(Funds.Corpus)} are exempt only as far as they were invested or deposited for the corpus, and part A1 of Schedule J shows ${rupees(Funds.CorpusInvested)} of them. Enter there what was built or spent of them since under “Applied out of corpus”, and what is left under “Of this balance, in bank deposits and other modes”.`,
        `${rupees(Funds.Corpus)} के कॉर्पस संदान पर छूट केवल उस राशि तक है जो कॉर्पस के लिए विनिहित या जमा हुई, और अनुसूची जे के भाग A1 में उसमें से ${rupees(Funds.CorpusInvested)} हैं। उसमें से जो बाद में भवन पर या अन्यथा खर्च हुआ उसे वहाँ "कॉर्पस में से उपयोजित राशि" में भरें, और जो शेष है उसे "इस शेष में से, बैंक जमा और अन्य ढंगों में राशि" में।`,
      ],
      mend: [
        'If older corpus stands in the same row, give these donations a row of their own. Only what was never invested or deposited for the corpus belongs in other donations of Schedule VC (A ii d or B ii).',
        'यदि उसी पंक्ति में पुराना कॉर्पस भी है, तो इन संदानों की अलग पंक्ति बनाएँ। केवल वह राशि जो कॉर्पस के लिए कभी विनिहित या जमा नहीं हुई अनुसूची वीसी के अन्य संदान (A ii d या B ii) में आती है।',
      ],
      at: [CorpusFunds.Investment_11_5],
    }),
  ),

  /** Income from a concern of founders is always taxed (section 13(2)(h) and (4)); what was invested earlier is not. */
  fact(
    [RelatedConcern.IncFromInvestment, Schedule115BBI.DeemedIncSec1023COr131C],
    compute(Funds.FromFounders, sum(RelatedConcern.IncFromInvestment)),
    warn(RelatedConcern.PercentOfCapitalConcern, {
      when: isYes(Applies.trust),
      brokenWhen: any(
        all(isEmpty(Schedule115BBI.DeemedIncSec1023COr131C), isYes(RelatedConcern.PercentOfCapitalConcern)),
        all(
          greater(RelatedConcern.IncFromInvestment, 0),
          less(Schedule115BBI.DeemedIncSec1023COr131C, Funds.FromFounders),
        ),
      ),
      says: [
        `Concerns of founders or trustees brought ${rupees(Funds.FromFounders)}, but line 3 of Schedule 115BBI has ${rupees(Schedule115BBI.DeemedIncSec1023COr131C)}. Enter that income there, not in Schedule AI, and above ${portions.capitalOfConcern}% of the capital what was invested out of this year's income, too; if there is neither, 0 (section 13(4)).`,
        `संस्थापकों या न्यासियों के समुत्थानों से ${rupees(Funds.FromFounders)} की आय हुई, पर अनुसूची 115खखझ की पंक्ति 3 में ${rupees(Schedule115BBI.DeemedIncSec1023COr131C)} हैं। वह आय वहाँ भरें, अनुसूची एआई में नहीं, और यदि विनिधान पूंजी के ${portions.capitalOfConcern} % से अधिक हो, तो इस वर्ष की आय में से विनिहित राशि भी; दोनों न हों तो 0 (धारा 13(4))।`,
      ],
    }),
  ),

  /** A gift in kind that is kept counts only once the time to invest it is over. */
  fact(
    [GiftsInKind.ValueOfContribution, Local.OtherDonation],
    check(GiftsInKind.ReceivedOn, {
      brokenWhen: greater(GiftsInKind.ReceivedOn, days.giftsToBeInvested),
      says: [
        `Only contributions received by ${en(days.giftsToBeInvested)} belong here. Delete this row: a later one is no income yet while it is kept.`,
        `यहाँ केवल ${hi(days.giftsToBeInvested)} तक मिले अंशदान आते हैं। यह पंक्ति हटाएँ: उसके बाद मिला अंशदान, जब तक पास रखा है, अभी आय नहीं है।`,
      ],
    }),
  ),
);
