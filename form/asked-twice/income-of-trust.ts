import {
  all,
  any,
  compute,
  equal,
  fact,
  formula,
  greater,
  hasEntriesIn,
  ifElse,
  isEmpty,
  isNo,
  isYes,
  lowerOf,
  not,
  rules,
  rupees,
  sum,
  total,
  warn,
} from '../define';
import { holdsForAmount } from '../common-rules';
import { portions } from '../../law/year';
import { Activities, AggAnnualRecptsofInst } from '../general/activity-fields';
import {
  isBrokenBelowShare,
  isShareTooHigh,
  maybeBarredFromTrade,
  mayHaveProfitAlone,
  outsideLine2,
  Received,
} from '../general/trade-shared';
import { AuditQuestions } from '../general/audit-fields';
import { Incomes, mustApplyIncome } from '../ticks';
import { isInScheduleVC } from '../schedules/aggregate-income/checks';
import {
  namesDonation,
  namesIncome,
  namesLoan,
  ScheduleAI,
  ScheduleAI_OthersIncDtls as OtherIncome,
} from '../schedules/aggregate-income/fields';
import { isInScheduleAI, sameProfit } from '../schedules/business/checks';
import { OrdinaryBusiness } from '../schedules/business/fields';
import { grants, Local, ScheduleVC } from '../schedules/contributions/fields';
import { Borrowings } from '../schedules/funds/fields';
import { Houses } from '../schedules/house-property/fields';
import { leftOutOfScheduleAI } from '../schedules/specified-income/totals';
import { CertifiedToTrust, ROUNDING } from '../schedules/taxes-paid/certified-checks';
import { Deductors } from '../schedules/taxes-paid/tds-fields';
import { PartB_TI } from '../total-income/exempt-fields';
import { PartB_TI3 } from '../total-income/lost-exemption-fields';

const profit = ScheduleAI.RecptsIncidentalObj;
const rentOfHouses = sum(Houses.AnnualLetableValue);

const { ActivityNature2_15, ActivityRendering2_15 } = Activities;
const sharesOfTrade = [
  [Activities.OtherDetailsUs2_15_PercntNatureOfTrade, ActivityNature2_15, ActivityRendering2_15],
  [Activities.OtherDetailsUs2_15_PercntAnyTrade, ActivityRendering2_15, ActivityNature2_15],
];
/** To hundredths, upward: a little more than the limit is more. */
const byAmounts = ifElse(
  greater(Received.fromTrade, 0),
  lowerOf(100, formula`Math.ceil(10000 * ${Received.fromTrade} / ${Received.inAll}) / 100`),
);

export default rules(
  /** Rent. It parts rightly where a house is no property of the trust: then line 3 has the other rent, or 0. */
  fact(
    [Houses.AnnualLetableValue, ScheduleAI.Rent],
    warn(Houses.AnnualLetableValue, {
      when: all(mustApplyIncome, greater(Houses.AnnualLetableValue, 0)),
      brokenWhen: any(isEmpty(ScheduleAI.Rent), equal(ScheduleAI.Rent, rentOfHouses)),
      says: [
        `Rent of the property of the trust or institution stands only in line 3 of Schedule AI, which has ${rupees(ScheduleAI.Rent)}: enter it there and delete it here. If this house is not its property, leave it, and enter in line 3 the rent of its own property, or 0.`,
        `न्यास या संस्था की संपत्ति का किराया केवल अनुसूची एआई की पंक्ति 3 में आता है, जहाँ ${rupees(ScheduleAI.Rent)} है: उसे वहाँ भरें और यहाँ से हटाएँ। यदि यह मकान उसकी संपत्ति नहीं है, तो इसे रहने दें, और पंक्ति 3 में उसकी अपनी संपत्ति का किराया भरें, या 0।`,
      ],
    }),
  ),

  /** The profit of a business. Two businesses may have earned the same: then the question below line 1 says so. */
  fact(
    [sameProfit.ScheduleBP_Temp_InScheduleAI, profit],
    warn(sameProfit.ScheduleBP_Temp_InScheduleAI, {
      brokenWhen: all(isInScheduleAI, not(isYes(OrdinaryBusiness.IsAnother))),
      says: [
        `${rupees(profit)} of profit stands in Schedule BP and in line 2 of Schedule AI, and counts twice. If the business serves the objects and has books of its own, untick Schedule BP; if not, take it out of Schedule AI. If these are two businesses, answer Yes below line 1 of Schedule BP.`,
        `${rupees(profit)} का लाभ अनुसूची बीपी और अनुसूची एआई की पंक्ति 2 दोनों में है, और दो बार गिना जाता है। यदि कारबार उद्देश्यों का आनुषंगिक है और उसकी लेखा बहियाँ अलग हैं, तो अनुसूची बीपी से निशान हटाएँ; यदि नहीं, तो उसे अनुसूची एआई से हटाएँ। यदि ये दो कारबार हैं, तो अनुसूची बीपी की पंक्ति 1 के नीचे "हाँ" चुनें।`,
      ],
      at: [Incomes.business],
    }),
  ),
  holdsForAmount(OrdinaryBusiness.IsAnother, profit, { exactly: true }),
  /** What the income of a business exceeds its accounts by. Where these showed no profit, line 2 says so with a 0. */
  ...[PartB_TI.IncChargeableUs11_4, PartB_TI3.IncChargeableUs11_4].map((excess) =>
    fact(
      [excess, profit],
      warn(excess, {
        when: greater(excess, 0),
        brokenWhen: any(isEmpty(profit), equal(excess, profit), equal(excess, OrdinaryBusiness.ProfBfrTaxPL)),
        says: [
          `The profit by the accounts does not belong here: it stands in line 2 of Schedule AI, which has ${rupees(profit)}, or in Schedule BP. Enter it there, or 0, and here only what the taxable profit exceeds it by.`,
          `लेखाओं का लाभ यहाँ नहीं आता: वह अनुसूची एआई की पंक्ति 2 में आता है, जहाँ ${rupees(profit)} है, या अनुसूची बीपी में। उसे वहाँ भरें, या 0, और यहाँ केवल वह राशि जिससे कर योग्य लाभ उससे अधिक है।`,
        ],
      }),
    ),
  ),

  /** Fees from which tax was deducted. Of a business with books of its own Schedule AI or BP has only the profit. */
  fact(
    [ScheduleAI.RecptMainObj, Deductors.GrossAmount],
    warn(ScheduleAI.RecptMainObj, {
      when: all(mustApplyIncome, isEmpty(profit), not(hasEntriesIn(Incomes.business))),
      brokenWhen: greater(
        formula`${CertifiedToTrust.fees} - ${ROUNDING}`,
        total(
          ScheduleAI.RecptMainObj,
          ScheduleAI.Commission,
          ScheduleAI.OtherIncome,
          leftOutOfScheduleAI,
          grants,
        ),
      ),
      says: [
        `By the certificates of tax deducted there were fees of ${rupees(CertifiedToTrust.fees)}, and here are ${rupees(ScheduleAI.RecptMainObj)}. Enter what is missing, as it was before the deduction of tax. If they are of a business with books of its own, enter its profit in line 2, or 0.`,
        `काटे गए कर के प्रमाणपत्रों के अनुसार ${rupees(CertifiedToTrust.fees)} शुल्क मिला, और यहाँ ${rupees(ScheduleAI.RecptMainObj)} है। छूटी हुई राशि भरें, कर काटे जाने से पहले की। यदि शुल्क ऐसे कारबार का है जिसकी लेखा बहियाँ अलग हैं, तो उसका लाभ पंक्ति 2 में भरें, या 0।`,
      ],
    }),
  ),

  /**
   * The share of trade in all receipts (proviso to section 2(15)). It follows from the amounts, unless there are two such
   * shares, or a business whose profit alone stands in the schedules. Right percentages never part from the amounts.
   */
  ...sharesOfTrade.map(([share, asked, other]) =>
    compute(
      share,
      ifElse(
        all(isYes(asked), not(isYes(other)), not(mayHaveProfitAlone), greater(Received.inAll, 0)),
        byAmounts,
      ),
      { proposes: true },
    ),
  ),
  ...sharesOfTrade.map(([share]) =>
    fact(
      [share, AggAnnualRecptsofInst.AggregateAnnualReceipts],
      warn(share, {
        when: all(maybeBarredFromTrade, greater(share, 0)),
        brokenWhen: isShareTooHigh,
        says: [
          `Trade brought ${rupees(Received.fromTrade)} of ${rupees(Received.inAll)} by Schedules AI and VC: that is not more than ${portions.commercialReceipts}%. All receipts count, also donations, grants and corpus. Correct the percentage.`,
          `अनुसूची एआई और वीसी के अनुसार ${rupees(Received.inAll)} में से व्यापार से ${rupees(Received.fromTrade)} मिले: यह ${portions.commercialReceipts} % से अधिक नहीं है। सभी प्राप्तियाँ गिनी जाती हैं, संदान, अनुदान और कॉर्पस भी। प्रतिशत सुधारें।`,
        ],
      }),
    ),
  ),

  /** Receipts from trade. Of a business with books of its own Schedule AI or BP has only the profit. */
  fact(
    [profit, AggAnnualRecptsofInst.AggregateAnnualReceipts],
    warn(profit, {
      when: all(mustApplyIncome, not(mayHaveProfitAlone)),
      brokenWhen: greater(Received.fromTrade, total(outsideLine2, profit)),
      says: [
        `By “Activities, changes and audits” trade brought ${rupees(Received.fromTrade)}, more than lines 1, 3, 4 and 9 b hold. Enter the rest there, and take out of Schedule VC what a sponsor paid. Of a business with books of its own enter here only the profit, or 0.`,
        `"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के अनुसार व्यापार से ${rupees(Received.fromTrade)} मिले, जो पंक्ति 1, 3, 4 और 9 b की राशि से अधिक हैं। शेष राशि उन्हीं पंक्तियों में भरें, और प्रायोजक से मिली राशि अनुसूची वीसी से हटाएँ। जिस कारबार की लेखा बहियाँ अलग हैं, उसका केवल लाभ यहाँ भरें, या 0।`,
      ],
    }),
  ),

  /** The proviso to section 2(15): within its share of the receipts only trade beside the objects breaks it. */
  fact(
    [AuditQuestions.Clause15Sec2ProvisioFlag, Activities.OtherDetailsUs2_15_PercntNatureOfTrade],
    warn(AuditQuestions.Clause15Sec2ProvisioFlag, {
      when: isBrokenBelowShare,
      brokenWhen: not(isNo(AuditQuestions.IsTradeForObjects)),
      says: [
        `By the percentages above trade brought no more than ${portions.commercialReceipts}% of the receipts. If it is part of the work for the objects, it does not cost the exemption: answer No here. If not, answer No to the next question.`,
        `ऊपर के प्रतिशतों के अनुसार व्यापार से ${portions.commercialReceipts} % से अधिक प्राप्तियाँ नहीं हुईं। यदि वह उद्देश्यों के लिए किए जाने वाले काम का भाग है, तो उससे छूट नहीं जाती: यहाँ "नहीं" चुनें। यदि नहीं है, तो अगले प्रश्न में "नहीं" चुनें।`,
      ],
    }),
  ),

  /** Donations and grants. Fees may come to the same amount: then the question below line 1 says so. */
  fact(
    [ScheduleAI.RecptMainObj, Local.OtherDonation],
    warn(ScheduleAI.RecptMainObj, {
      when: isInScheduleVC,
      brokenWhen: not(isYes(ScheduleAI.IsOtherMoney)),
      says: [
        `${rupees(ScheduleAI.RecptMainObj)} stands here and in Schedule VC, and counts twice. Donations and grants belong only there: delete them here. If this is other money, answer Yes below.`,
        `${rupees(ScheduleAI.RecptMainObj)} यहाँ और अनुसूची वीसी दोनों में है, और दो बार गिना जाता है। संदान और अनुदान केवल वहाँ आते हैं: उन्हें यहाँ से हटाएँ। यदि यह अलग राशि है, तो नीचे "हाँ" चुनें।`,
      ],
    }),
  ),
  holdsForAmount(ScheduleAI.IsOtherMoney, ScheduleAI.RecptMainObj, { exactly: true }),
  fact(
    [OtherIncome.OthAmount, Borrowings.LoanBorrow],
    warn(OtherIncome.OthNatOfInc, {
      when: mustApplyIncome,
      brokenWhen: all(
        greater(OtherIncome.OthAmount, 0),
        equal(OtherIncome.OthAmount, sum(Borrowings.LoanBorrow)),
        not(any(namesIncome, namesLoan)),
      ),
      says: [
        `${rupees(OtherIncome.OthAmount)} were borrowed, by part A2 of Schedule J. A loan is no income: delete this row. If this is income, add the word “income” to its nature.`,
        `अनुसूची जे के भाग A2 के अनुसार ${rupees(OtherIncome.OthAmount)} उधार लिए गए। ऋण आय नहीं है: यह पंक्ति हटाएँ। यदि यह आय है, तो प्रकृति में "आय" शब्द जोड़ें।`,
      ],
    }),
  ),
  fact(
    [OtherIncome.OthNatOfInc, Local.OtherDonation],
    warn(OtherIncome.OthNatOfInc, {
      when: mustApplyIncome,
      brokenWhen: namesDonation,
      says: [
        `Is this a donation or grant to you? It stands only in Schedule VC, which has ${rupees(ScheduleVC.TotalContribution)}: enter it there, if it is missing, and delete this row. If it is other income, add “income” to its nature.`,
        `क्या यह आपको मिला संदान या अनुदान है? वह केवल अनुसूची वीसी में आता है, जहाँ ${rupees(ScheduleVC.TotalContribution)} हैं: वहाँ न हो तो भरें, और यह पंक्ति हटाएँ। यदि यह अन्य आय है, तो प्रकृति में "आय" जोड़ें।`,
      ],
    }),
  ),
);
