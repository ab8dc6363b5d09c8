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
  isFilled,
  isNo,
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
  type Field,
  type Text,
} from '../define';
import { HeldUnlistedEqShrPrYrDtls as Unlisted, PartnerInFirmDtls as Firms } from '../general/table-fields';
import { Applies } from '../ticks';
import { AccretedIncome } from '../schedules/accreted-income/fields';
import { isOfBalanceSheet } from '../schedules/accreted-income/shared';
import { ScheduleI } from '../schedules/accumulated-income/fields';
import { TotalA } from '../schedules/application/fields';
import {
  ApplicationOfFunds,
  CurrentAssetsLoanAdv,
  LongTermBorrowings,
  OwnFund,
} from '../schedules/balance-sheet/fields';
import { Local } from '../schedules/contributions/fields';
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
import { Held, NewCorpus } from '../schedules/funds/totals';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import { sharedChecks } from '../total-income/checks';
import { PartB_TI, TIDeductions } from '../total-income/exempt-fields';
import { MODE_OF_INVESTMENT, SOURCE_OF_INVESTMENT } from '../options/investments';

/** Sums that are computed for comparison, and shown in the warnings. */
export const Funds = entity('ComparedFunds', false, {
  Debts: amount('Debts in the balance sheet', 'तुलनपत्र में देयताएँ'),
  Loans: amount('Loans in part A2 of Schedule J', 'अनुसूची जे के भाग A2 में ऋण'),
  HeldElsewhere: amount('Held otherwise by Part A and the balance sheet', 'भाग क और तुलनपत्र में अन्य विनिधान'),
  MissingInJ: amount('Of this, missing in Schedule J', 'इसमें से, अनुसूची जे में न दिखाई गई राशि'),
  FromFounders: amount('Income from concerns of founders', 'संस्थापकों के समुत्थानों से आय'),
  Invested: amount('Corpus and accumulated income that is invested', 'विनिहित कॉर्पस और संचित आय'),
});

const missingLoans = formula`${LongTermBorrowings.TotalLoanFund} - ${Funds.Loans}`;
/** The balance sheet may include the interest of the year in a loan, so a difference up to this amount is accepted. */
const interestOfYear = percentOf(15, LongTermBorrowings.TotalLoanFund);

/**
 * Warns of loans that are in the balance sheet but not in Schedule J: what was paid with them would wrongly count as
 * spent out of income. If Schedule J has other loans, the warning is shown only if there is also capital expenditure of
 * the missing amount, since only a loan that was spent this year matters, and most loans are spent on an asset.
 */
export const lacksLoans = warn(comparedChecks.ScheduleJ_A2Dtls_Temp_InBalanceSheet, {
  when: isYes(Applies.trust),
  brokenWhen: all(
    greater(missingLoans, interestOfYear),
    any(not(hasRows(Borrowings)), atLeast(TotalA.Capital, missingLoans)),
  ),
  says: [
    `The balance sheet has loans of ${rupees(LongTermBorrowings.TotalLoanFund)}, part A2 only ${rupees(Funds.Loans)}. What a loan paid for counts as spent out of income while part A2 lacks it. Is the difference only interest or security deposits?`,
    `तुलनपत्र में ${rupees(LongTermBorrowings.TotalLoanFund)} के ऋण हैं, भाग A2 में केवल ${rupees(Funds.Loans)} के। जो ऋण भाग A2 में नहीं है, उससे हुआ खर्च आय में से गिना जाता है। क्या यह अंतर केवल ब्याज या प्रतिभूति जमा का है?`,
  ],
  at: [Borrowings.LoanBorrow],
  elsewhere: [LongTermBorrowings.TotalLoanFund],
});
export const spentOfLoan = warn(Borrowings.AppliedPY, {
  when: isYes(Applies.trust),
  brokenWhen: all(greater(Borrowings.LoanBorrow, 0), equal(Borrowings.AppliedPY, 0)),
  says: [
    `${rupees(Borrowings.LoanBorrow)} were borrowed. Enter here the part spent on the objects by ${en(days.yearEnds)}, as on buildings, or it counts as spent out of income. Was all still unspent, or used for a shop or to repay another loan?`,
    `${rupees(Borrowings.LoanBorrow)} उधार लिए गए। इससे ${hi(days.yearEnds)} तक उद्देश्यों पर, जैसे भवन पर, हुआ खर्च यहाँ भरें, नहीं तो वह आय से हुआ माना जाएगा। क्या पूरी राशि बची थी, या दुकान में या दूसरा ऋण चुकाने में लगी?`,
  ],
  elsewhere: [LongTermBorrowings.TotalLoanFund],
});

const investedOfCorpus = sum(
  Investment.AmtOfInvestment,
  equal(Investment.InvestementOutOff, SOURCE_OF_INVESTMENT.corpus),
);

/**
 * Investments that section 11(5) does not allow. Schedule J asks for them twice, in its list of investments and beside
 * each fund; if the two differ, the higher sum counts.
 */
const inJ = higherOf(
  total(
    sum(OtherConcern.NominalaValueOfInvestment),
    sum(RelatedConcern.NominalaValueOfInvestment),
    sum(GiftsInKind.BalIncUs11),
  ),
  total(sum(CorpusFunds.Investment_11_5_Other), sum(ScheduleI.AmountInvestedInOtherMode)),
);
/** Permitted investments: shares of public sector companies, and the modes of rule 17C. */
const allowed = sum(
  Investment.AmtOfInvestment,
  isOneOf(Investment.ModeOfInvestment, MODE_OF_INVESTMENT.publicSectorCompany, MODE_OF_INVESTMENT.rule17C),
);
const firmsInJ = total(
  ...[OtherConcern, RelatedConcern].map((table) => countOf(table, isNo(table.ConcernIsCompany))),
);

const setApart = total(
  TIDeductions.AmtDeemedForCharitable,
  TIDeductions.AmtAccumulatedForCharitable,
  TIDeductions.AmtFulfilledUs11_2,
);

/** Whether line 3 of Schedule 115BBI, which taxes all income from concerns of founders, has less than that income. */
const lacksIncomeOfConcern = all(
  greater(RelatedConcern.IncFromInvestment, 0),
  less(Schedule115BBI.DeemedIncSec1023COr131C, Funds.FromFounders),
);

/**
 * Reasons why line 4 of Schedule 115BBI may have less than is invested otherwise than section 11(5) allows. Section
 * 13(1)(d) has two readings: the warnings follow its words since 2022, and name the other one as a cause.
 */
const lessIsTaxed: [says: Text, at: Field][] = [
  [
    [
      'Only what these investments brought is taxed, as courts held before the Act was changed in 2022: ask your auditor, and enter that alone',
      'कर केवल इन विनिधानों से हुई आय पर लगता है, जैसा 2022 के संशोधन से पहले न्यायालयों ने माना: अपने लेखापरीक्षक से पूछें, और केवल वही भरें',
    ],
    Schedule115BBI.DeemedIncSec1023COr131D,
  ],
  [
    [
      `In the corpus on ${en(days.corpusAssetsKept)}; under section 10(23C)(vi) or (via), shares of public companies in it on ${en(days.corpusSharesKept)}; bonus shares on these; under section 11, profits of a business with books of its own: not taxed either, nothing is to be changed`,
      `${hi(days.corpusAssetsKept)} को कॉर्पस में रहे विनिधान; धारा 10(23ग)(vi) या (viक) में ${hi(days.corpusSharesKept)} को कॉर्पस में रहे पब्लिक कंपनियों के शेयर; इन पर मिले बोनस शेयर; धारा 11 में अलग लेखा बहियों वाले कारबार का लाभ: इन पर भी कर नहीं लगता, कुछ बदलना नहीं है`,
    ],
    OtherConcern.NominalaValueOfInvestment,
  ],
];

export default rules(
  /**
   * The debts on the specified date of Schedule 115TD can't exceed those in the balance sheet of the same date (rule
   * 17CB).
   */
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
        `Line 2 has ${rupees(AccretedIncome.LessTotLiaTrustInst)}, but the balance sheet of the same day only ${rupees(Funds.Debts)} of debts. Corpus and reserves are no debts: take them out of line 2, or add missing debts to the balance sheet.`,
        `पंक्ति 2 में ${rupees(AccretedIncome.LessTotLiaTrustInst)} हैं, पर उसी तारीख के तुलनपत्र में देयताएँ केवल ${rupees(Funds.Debts)} की हैं। कॉर्पस और आरक्षितियाँ देयताएँ नहीं हैं: उन्हें पंक्ति 2 से हटाएँ, या छूटी देयताएँ तुलनपत्र में भरें।`,
      ],
    }),
  ),

  /**
   * Warns if the assets on the specified date of Schedule 115TD are lower than those in the balance sheet of the same
   * date. This can be right, if their market value is lower or only a part was converted.
   */
  fact(
    [AccretedIncome.FMVTotTrustInst, ApplicationOfFunds.TotalAssets],
    warn(AccretedIncome.FMVTotTrustInst, {
      when: isOfBalanceSheet,
      brokenWhen: less(AccretedIncome.FMVTotTrustInst, ApplicationOfFunds.TotalAssets),
      says: [
        `Line 1 has ${rupees(AccretedIncome.FMVTotTrustInst)}, but the balance sheet of the same day ${rupees(ApplicationOfFunds.TotalAssets)} of assets. Does line 1 hold all assets concerned, at their market value?`,
        `पंक्ति 1 में ${rupees(AccretedIncome.FMVTotTrustInst)} हैं, पर उसी तारीख के तुलनपत्र में ${rupees(ApplicationOfFunds.TotalAssets)} की आस्तियाँ हैं। क्या पंक्ति 1 में सभी संबंधित आस्तियाँ अपने बाज़ार मूल्य पर हैं?`,
      ],
    }),
  ),

  /** Adds up the loans in Schedule J, which are compared with those in the balance sheet. */
  fact(
    [LongTermBorrowings.TotalLoanFund, Borrowings.LoanBorrow],
    compute(Funds.Loans, sum(Borrowings.ClosingBlc)),
  ),

  /**
   * Because of investments outside the modes of section 11(5), income up to their amount is taxed in line 4 of Schedule
   * 115BBI. A lower amount there is only a warning, since the Act excepts some investments.
   */
  fact(
    [
      Schedule115BBI.DeemedIncSec1023COr131D,
      OtherConcern.NominalaValueOfInvestment,
      CorpusFunds.Investment_11_5_Other,
    ],
    warn(comparedChecks.ScheduleJ_A1Dtls_Temp_115BBI_val, {
      when: isYes(Applies.trust),
      brokenWhen: all(not(greater(Schedule115BBI.DeemedIncSec1023COr131D, 0)), greater(Held.Untaxed, 0)),
      says: [
        `${rupees(Held.Untaxed)} are invested otherwise than section 11(5) allows. Income of the year up to that amount is taxed in line 4 of Schedule 115BBI, which is empty. Were all these investments given to the organisation after ${en(days.giftsToBeInvested)}?`,
        `${rupees(Held.Untaxed)} ऐसे विनिधानों में हैं जिनकी धारा 11(5) अनुमति नहीं देती। वर्ष की उतनी आय पर अनुसूची 115खखझ की पंक्ति 4 में कर लगता है, जो खाली है। क्या ये सभी विनिधान संगठन को ${hi(days.giftsToBeInvested)} के बाद संदान में मिले?`,
      ],
      at: [Schedule115BBI.DeemedIncSec1023COr131D],
      causes: [
        [
          [
            'Bought, or given earlier: enter as much income of the year in line 4, and take it out of Schedule AI or of A ii or B ii of Schedule VC',
            'खरीदे गए, या पहले संदान में मिले: वर्ष की उतनी आय पंक्ति 4 में भरें, और उसे अनुसूची एआई से या अनुसूची वीसी की A ii या B ii से हटाएँ',
          ],
          Schedule115BBI.DeemedIncSec1023COr131D,
        ],
        ...lessIsTaxed,
      ],
    }),
    warn(Schedule115BBI.DeemedIncSec1023COr131D, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(
        greater(Schedule115BBI.DeemedIncSec1023COr131D, 0),
        less(Schedule115BBI.DeemedIncSec1023COr131D, Held.Untaxed),
        greater(PartB_TI.IncToBeApplied, 0),
      ),
      says: [
        `${rupees(Held.Untaxed)} lie outside section 11(5), as in shares, but line 4 has only ${rupees(Schedule115BBI.DeemedIncSec1023COr131D)}. Were all the other investments given to the organisation after ${en(days.giftsToBeInvested)}?`,
        `${rupees(Held.Untaxed)} धारा 11(5) से भिन्न ढंगों में लगे हैं, जैसे शेयरों में, पर पंक्ति 4 में केवल ${rupees(Schedule115BBI.DeemedIncSec1023COr131D)} हैं। क्या बाकी सभी विनिधान संगठन को ${hi(days.giftsToBeInvested)} के बाद संदान में मिले?`,
      ],
      causes: [
        [
          [
            'Bought, or given earlier: raise line 4 to as much, up to the year’s income, moved from Schedule AI or A ii or B ii of Schedule VC',
            'खरीदे गए, या पहले संदान में मिले: पंक्ति 4 की राशि उतनी करें, वर्ष की आय तक, अनुसूची एआई से या अनुसूची वीसी की A ii या B ii से आय हटाकर',
          ],
          Schedule115BBI.DeemedIncSec1023COr131D,
        ],
        ...lessIsTaxed,
      ],
    }),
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
    compute(Funds.MissingInJ, notBelowZero(formula`${Funds.HeldElsewhere} - ${allowed} - ${inJ}`)),
    warn(comparedChecks.ScheduleJ_Temp_InPartA, {
      when: isYes(Applies.trust),
      brokenWhen: greater(Funds.MissingInJ, 0),
      says: [
        `By “General information” or the balance sheet ${rupees(Funds.HeldElsewhere)} are in unlisted shares or modes other than those of section 11(5). Schedule J lacks ${rupees(Funds.MissingInJ)} of them. Is that only a rise in their value?`,
        `"सामान्य जानकारी" या तुलनपत्र के अनुसार ${rupees(Funds.HeldElsewhere)} असूचीबद्ध शेयरों या धारा 11(5) से भिन्न ढंगों में हैं। अनुसूची जे में उनमें से ${rupees(Funds.MissingInJ)} नहीं हैं। क्या यह केवल उनके मूल्य में हुई वृद्धि है?`,
      ],
      at: [OtherConcern.NominalaValueOfInvestment],
    }),
  ),
  fact(
    [Firms.NameOfFirm, OtherConcern.NominalaValueOfInvestment],
    warn(comparedChecks.ScheduleJ_Temp_FirmInPartA, {
      when: isYes(Applies.trust),
      brokenWhen: greater(countOf(Firms), firmsInJ),
      says: [
        'By “General information” the organisation is a partner in a firm that Schedule J does not show. Money that it has in the firm belongs in part D. Is its capital account there at nil?',
        '"सामान्य जानकारी" के अनुसार संगठन किसी ऐसी फर्म में भागीदार है जो अनुसूची जे में नहीं है। फर्म में लगी उसकी राशि भाग D में आती है। क्या वहाँ उसका पूंजी खाता शून्य है?',
      ],
      at: [OtherConcern.NominalaValueOfInvestment],
    }),
  ),

  /**
   * Unspent income of earlier years belongs in Schedule I or D, except the 15% that can be kept without a form. The
   * warning asks whether the amount in the balance sheet is only that.
   */
  fact(
    [OwnFund.BalDeemedInc, ScheduleI.AmountAccumlated, ScheduleD.AmountAppliedPY],
    warn(OwnFund.BalDeemedInc, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: all(
        greater(OwnFund.BalDeemedInc, setApart),
        not(any(hasRows(ScheduleI), hasRows(ScheduleD), isConfirmed('schedule_i_itr7'))),
      ),
      says: [
        `The balance sheet has ${rupees(OwnFund.BalDeemedInc)} of unspent income, more than was set apart this year. Is the rest older money that no form named? What an earlier Form 10 named belongs in Schedule I, what a Form 9A named in Schedule D.`,
        `तुलनपत्र में ${rupees(OwnFund.BalDeemedInc)} की अव्ययित आय है, जो इस वर्ष अलग रखी गई राशि से अधिक है। क्या शेष राशि पुरानी है और किसी प्रपत्र में नहीं थी? जो किसी पिछले वर्ष के प्रपत्र 10 में थी वह अनुसूची "आई" में आती है, और जो प्रपत्र 9क में थी वह अनुसूची डी में।`,
      ],
      at: [ScheduleI.AmountAccumlated],
    }),
  ),

  /** Invested corpus and invested accumulations are a part of all investments, so together they can never be more. */
  fact(
    [ScheduleJUs11_5.TotalInvestmentAmt, CorpusFunds.Investment_11_5, ScheduleI.AmountInvested],
    // If part B lists the investments, the program computes how much of them is corpus.
    compute(
      CorpusFunds.Investment_11_5,
      ifElse(
        any(equal(countOf(CorpusFunds), 1), atLeast(investedOfCorpus, sum(CorpusFunds.ClosingBlc))),
        formula`${lowerOf(investedOfCorpus, notBelowZero(CorpusFunds.ClosingBlc))} || null`,
      ),
      { proposes: true, onlyAfterChange: true },
    ),
    compute(Funds.Invested, total(sum(CorpusFunds.Investment_11_5), sum(ScheduleI.AmountInvested))),
    warn(ScheduleJUs11_5.TotalInvestmentAmt, {
      // While part B is empty, another check already reports invested corpus, so this one does not apply.
      when: any(greater(ScheduleJUs11_5.TotalInvestmentAmt, 0), equal(sum(CorpusFunds.Investment_11_5), 0)),
      brokenWhen: less(ScheduleJUs11_5.TotalInvestmentAmt, Funds.Invested),
      says: [
        `Part B lists ${rupees(ScheduleJUs11_5.TotalInvestmentAmt)}, but part A1 and line 12 of Schedule I have ${rupees(Funds.Invested)} in the same modes. Add what part B lacks. Anything in other modes belongs in its own column of A1, or in line 13.`,
        `भाग B में ${rupees(ScheduleJUs11_5.TotalInvestmentAmt)} हैं, पर भाग A1 और अनुसूची "आई" की पंक्ति 12 के अनुसार इन्हीं ढंगों से ${rupees(Funds.Invested)} विनिहित हैं। भाग B में जो नहीं है उसे जोड़ें। जो अन्य ढंगों से विनिहित है वह भाग A1 के अलग स्तंभ में, या अनुसूची "आई" की पंक्ति 13 में आता है।`,
      ],
      at: [Investment.AmtOfInvestment],
    }),
  ),

  /**
   * New corpus is exempt only if it was invested (section 11(1)(d)) or spent as corpus, so the user has to enter where
   * the rest is.
   */
  fact(
    [CorpusFunds.Investment_11_5, Local.CorpusFundDonationOther80G2b],
    warn(sharedChecks.PartB_TI_Temp2_VcCorpusSec11, {
      when: isYes(Applies.exemptIncome),
      brokenWhen: greater(NewCorpus.Given, NewCorpus.Invested),
      says: [
        `Of ${rupees(NewCorpus.Given)} of corpus donations, part A1 of Schedule J shows only ${rupees(NewCorpus.Invested)} as invested, deposited or spent for the corpus. Only that is exempt as corpus: enter where the rest is.`,
        `${rupees(NewCorpus.Given)} के कॉर्पस संदान में से अनुसूची जे के भाग A1 में केवल ${rupees(NewCorpus.Invested)} कॉर्पस के लिए विनिहित, जमा या खर्च दिखते हैं। कॉर्पस की छूट केवल उतनी राशि पर है: भरें कि शेष राशि कहाँ है।`,
      ],
      causes: [
        [
          [
            'In its own account, deposit or other mode of section 11(5), or given as land or a building: “Of this balance, in bank deposits and other modes of section 11(5)” in part A1',
            'अपने अलग खाते या जमा में या धारा 11(5) के किसी अन्य ढंग में है, या भूमि या भवन के रूप में मिली: भाग A1 में "इस शेष में से, बैंक जमा और धारा 11(5) के अन्य ढंगों में राशि"',
          ],
          CorpusFunds.Investment_11_5,
        ],
        [
          [
            'In shares or the like, not mutual fund units: “Of this balance, invested in other modes” in part A1',
            'शेयरों आदि में है, म्यूचुअल फंड यूनिटों में नहीं: भाग A1 में "इस शेष में से, अन्य ढंगों से विनिहित राशि"',
          ],
          CorpusFunds.Investment_11_5_Other,
        ],
        [
          [
            'Built or spent since: “Applied out of corpus” in part A1',
            'बाद में भवन पर या अन्यथा खर्च हुई: भाग A1 में "कॉर्पस में से उपयोजित राशि"',
          ],
          CorpusFunds.AppliedPY,
        ],
        [
          [
            'In one row with older corpus: a row of its own in part A1',
            'पुराने कॉर्पस के साथ एक ही पंक्ति में है: भाग A1 में अलग पंक्ति',
          ],
          CorpusFunds.OpeningBlc,
        ],
        [
          [
            'Money never invested or deposited for the corpus: A ii d or B ii of Schedule VC',
            'धन, जो कॉर्पस के लिए कभी विनिहित या जमा नहीं हुआ: अनुसूची वीसी की A ii d या B ii',
          ],
          Local.OtherDonation,
        ],
      ],
      at: [CorpusFunds.Investment_11_5],
    }),
  ),

  /**
   * Income from a concern of founders is always taxed (section 13(2)(h) and (4)). The money invested in such a concern
   * is taxed only if it came from this year's income.
   */
  fact(
    [RelatedConcern.IncFromInvestment, Schedule115BBI.DeemedIncSec1023COr131C],
    compute(Funds.FromFounders, sum(RelatedConcern.IncFromInvestment)),
    warn(RelatedConcern.PercentOfCapitalConcern, {
      when: isYes(Applies.trust),
      brokenWhen: lacksIncomeOfConcern,
      says: [
        `Concerns of founders or trustees brought ${rupees(Funds.FromFounders)}, which is taxed in line 3 of Schedule 115BBI; that has ${rupees(Schedule115BBI.DeemedIncSec1023COr131C)}. Did a deed from before ${en(days.actBegins)} order this investment? If not, enter the income there, and not in Schedule AI.`,
        `संस्थापकों या न्यासियों के समुत्थानों से ${rupees(Funds.FromFounders)} की आय हुई, जिस पर अनुसूची 115खखझ की पंक्ति 3 में कर लगता है; वहाँ ${rupees(Schedule115BBI.DeemedIncSec1023COr131C)} हैं। क्या ${hi(days.actBegins)} से पहले के न्यास विलेख में यह विनिधान अनिवार्य है? यदि नहीं, तो वह आय वहाँ भरें, अनुसूची एआई में नहीं।`,
      ],
    }),
    warn(RelatedConcern.PercentOfCapitalConcern, {
      when: all(isYes(Applies.trust), isYes(RelatedConcern.PercentOfCapitalConcern)),
      brokenWhen: all(
        not(lacksIncomeOfConcern),
        not(greater(Schedule115BBI.DeemedIncSec1023COr131C, Funds.FromFounders)),
      ),
      says: [
        `This is more than ${portions.capitalOfConcern}% of the concern's capital, and line 3 of Schedule 115BBI has nothing of these ${rupees(RelatedConcern.NominalaValueOfInvestment)}. The part that came from this year's income is taxed there. Was all of it money of earlier years?`,
        `यह समुत्थान की पूंजी के ${portions.capitalOfConcern} % से अधिक है, और अनुसूची 115खखझ की पंक्ति 3 में इन ${rupees(RelatedConcern.NominalaValueOfInvestment)} में से कुछ नहीं है। इसमें से इस वर्ष की आय वाले भाग पर वहाँ कर लगता है। क्या पूरी राशि पिछले वर्षों की थी?`,
      ],
    }),
  ),

  /**
   * A gift in kind that is kept counts as an investment only after the time allowed to convert it, so a row for a more
   * recent gift is an error.
   */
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
