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
  isSaidRight,
  isYes,
  lowerOf,
  not,
  rules,
  rupees,
  sum,
  total,
  warn,
} from '../define';
import { portions } from '../../law/year';
import { Activities } from '../general/activity-fields';
import { isBrokenBelowShare, lacksTrade, mayHaveProfitAlone, Received } from '../general/trade-shared';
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
import { grants, Local } from '../schedules/contributions/fields';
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

/** Rent. It parts rightly where a house is no property of the trust. */
export const rentInScheduleHP = warn(Houses.AnnualLetableValue, {
  when: all(mustApplyIncome, greater(Houses.AnnualLetableValue, 0)),
  brokenWhen: any(equal(ScheduleAI.Rent, 0), equal(ScheduleAI.Rent, rentOfHouses)),
  says: [
    `Rent of the property of the trust or institution stands only in line 3 of Schedule AI, which has ${rupees(ScheduleAI.Rent)}. Is this house outside its property? If not, enter its rent there, and delete it here.`,
    `न्यास या संस्था की संपत्ति का किराया केवल अनुसूची एआई की पंक्ति 3 में आता है, जहाँ ${rupees(ScheduleAI.Rent)} है। क्या यह मकान उसकी संपत्ति से बाहर का है? यदि नहीं, तो किराया वहाँ भरें, और यहाँ से हटाएँ।`,
  ],
  elsewhere: [ScheduleAI.Rent],
});

export default rules(
  /** The profit of a business. Two businesses may have earned the same. */
  fact(
    [sameProfit.ScheduleBP_Temp_InScheduleAI, profit],
    warn(sameProfit.ScheduleBP_Temp_InScheduleAI, {
      brokenWhen: isInScheduleAI,
      says: [
        `${rupees(profit)} of profit stands in Schedule BP and in line 2 of Schedule AI. If it is that of one business, it counts twice.`,
        `${rupees(profit)} का लाभ अनुसूची बीपी और अनुसूची एआई की पंक्ति 2 दोनों में है। यदि यह एक ही कारबार का है, तो यह दो बार गिना जाता है।`,
      ],
      at: [Incomes.business],
      mayBe: [
        [
          [
            'The business serves the objects and has books of its own: untick Schedule BP',
            'कारबार उद्देश्यों का आनुषंगिक है और उसकी लेखा बहियाँ अलग हैं: अनुसूची बीपी से निशान हटाएँ',
          ],
          Incomes.business,
        ],
        [['It does not: take it out of Schedule AI', 'ऐसा नहीं है: उसे अनुसूची एआई से हटाएँ'], profit],
      ],
    }),
  ),
  /** What the income of a business exceeds its accounts by: these may have shown no profit. */
  ...[PartB_TI.IncChargeableUs11_4, PartB_TI3.IncChargeableUs11_4].map((excess) =>
    fact(
      [excess, profit],
      warn(excess, {
        when: greater(excess, 0),
        brokenWhen: any(
          equal(profit, 0),
          equal(excess, profit),
          equal(excess, OrdinaryBusiness.ProfBfrTaxPL),
        ),
        says: [
          `Are these ${rupees(excess)} the profit by the accounts? That does not belong here, but in line 2 of Schedule AI, which has ${rupees(profit)}, or in Schedule BP. Here stands only what the taxable profit exceeds it by.`,
          `क्या ये ${rupees(excess)} लेखाओं का लाभ हैं? वह यहाँ नहीं आता, बल्कि अनुसूची एआई की पंक्ति 2 में, जहाँ ${rupees(profit)} है, या अनुसूची बीपी में। यहाँ केवल वह राशि आती है जिससे कर योग्य लाभ उससे अधिक है।`,
        ],
      }),
    ),
  ),

  /** Fees from which tax was deducted. Of a business with books of its own Schedule AI or BP has only the profit. */
  fact(
    [ScheduleAI.RecptMainObj, Deductors.GrossAmount],
    warn(ScheduleAI.RecptMainObj, {
      when: all(
        mustApplyIncome,
        equal(profit, 0),
        not(any(hasEntriesIn(Incomes.business), isSaidRight(lacksTrade))),
      ),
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
        `By the certificates of tax deducted there were fees of ${rupees(CertifiedToTrust.fees)}, and here are ${rupees(ScheduleAI.RecptMainObj)}. Is the rest missing? Enter it as it was before the deduction of tax. Of a business with books of its own only the profit counts, in line 2.`,
        `काटे गए कर के प्रमाणपत्रों के अनुसार ${rupees(CertifiedToTrust.fees)} शुल्क मिला, और यहाँ ${rupees(ScheduleAI.RecptMainObj)} है। क्या शेष राशि छूट गई? उसे कर काटे जाने से पहले की राशि के रूप में भरें। जिस कारबार की लेखा बहियाँ अलग हैं, उसका केवल लाभ गिना जाता है, पंक्ति 2 में।`,
      ],
      tooLow: true,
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
  /** The proviso to section 2(15): within its share of the receipts only trade beside the objects breaks it. */
  fact(
    [AuditQuestions.Clause15Sec2ProvisioFlag, Activities.OtherDetailsUs2_15_PercntNatureOfTrade],
    warn(AuditQuestions.Clause15Sec2ProvisioFlag, {
      brokenWhen: isBrokenBelowShare,
      says: [
        `By your answers above trade brought ${rupees(Received.fromTrade)}, no more than ${portions.commercialReceipts}% of the receipts. Is it part of the work for the objects? Then it does not cost the exemption: answer No here.`,
        `ऊपर के उत्तरों के अनुसार व्यापार से ${rupees(Received.fromTrade)} मिले, जो प्राप्तियों के ${portions.commercialReceipts} % से अधिक नहीं हैं। क्या वह उद्देश्यों के लिए किए जाने वाले काम का भाग है? तब उससे छूट नहीं जाती: यहाँ "नहीं" चुनें।`,
      ],
    }),
  ),

  /** Donations and grants. Fees may come to the same amount. */
  fact(
    [ScheduleAI.RecptMainObj, Local.OtherDonation],
    warn(ScheduleAI.RecptMainObj, {
      brokenWhen: isInScheduleVC,
      says: [
        `${rupees(ScheduleAI.RecptMainObj)} stands here and in Schedule VC. Is it the same money? Then it counts twice: donations and grants belong only there, so delete them here.`,
        `${rupees(ScheduleAI.RecptMainObj)} यहाँ और अनुसूची वीसी दोनों में है। क्या यह वही राशि है? तब वह दो बार गिनी जाती है: संदान और अनुदान केवल वहाँ आते हैं, इसलिए उन्हें यहाँ से हटाएँ।`,
      ],
    }),
  ),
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
        `${rupees(OtherIncome.OthAmount)} were borrowed, by part A2 of Schedule J. Is this that loan? It is no income: delete this row.`,
        `अनुसूची जे के भाग A2 के अनुसार ${rupees(OtherIncome.OthAmount)} उधार लिए गए। क्या यह वही ऋण है? वह आय नहीं है: यह पंक्ति हटाएँ।`,
      ],
    }),
  ),
  fact(
    [OtherIncome.OthNatOfInc, Local.OtherDonation],
    warn(OtherIncome.OthNatOfInc, {
      when: mustApplyIncome,
      brokenWhen: namesDonation,
      says: [
        `Are these ${rupees(OtherIncome.OthAmount)} a donation or grant to you? It belongs only in Schedule VC: enter it there, if it is missing, and delete this row.`,
        `क्या ये ${rupees(OtherIncome.OthAmount)} आपको मिला संदान या अनुदान हैं? वह केवल अनुसूची वीसी में आता है: वहाँ न हो तो भरें, और यह पंक्ति हटाएँ।`,
      ],
    }),
  ),
);
