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
    `Rent of the property of the trust or institution stands only in line 3 of Schedule AI, which has ${rupees(ScheduleAI.Rent)}. Is this house outside its property? If not, its rent belongs only there.`,
    `न्यास या संस्था की संपत्ति का किराया केवल अनुसूची एआई की पंक्ति 3 में आता है, जहाँ ${rupees(ScheduleAI.Rent)} है। क्या यह मकान उसकी संपत्ति से बाहर का है? यदि नहीं, तो उसका किराया केवल वहाँ आता है।`,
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
        `${rupees(profit)} of profit stands in Schedule BP and in line 2 of Schedule AI. Is it that of two businesses? If not, it counts twice.`,
        `${rupees(profit)} का लाभ अनुसूची बीपी और अनुसूची एआई की पंक्ति 2 दोनों में है। क्या यह दो अलग कारबारों का है? यदि नहीं, तो यह दो बार गिना जाता है।`,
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
          `Are these ${rupees(excess)} only what the taxable profit exceeds the profit by the accounts by? That profit itself belongs in line 2 of Schedule AI, which has ${rupees(profit)}, or in Schedule BP.`,
          `क्या ये ${rupees(excess)} केवल वह राशि हैं जिससे कर योग्य लाभ लेखाओं के लाभ से अधिक है? लेखाओं का लाभ स्वयं अनुसूची एआई की पंक्ति 2 में, जहाँ ${rupees(profit)} है, या अनुसूची बीपी में आता है।`,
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
        `By the certificates of tax deducted there were fees of ${rupees(CertifiedToTrust.fees)}, and here are ${rupees(ScheduleAI.RecptMainObj)}. Are all fees here, as they were before the deduction of tax? Of a business with books of its own only the profit counts, in line 2.`,
        `काटे गए कर के प्रमाणपत्रों के अनुसार ${rupees(CertifiedToTrust.fees)} शुल्क मिला, और यहाँ ${rupees(ScheduleAI.RecptMainObj)} है। क्या पूरा शुल्क यहाँ है, कर काटे जाने से पहले की राशि में? जिस कारबार की लेखा बहियाँ अलग हैं, उसका केवल लाभ गिना जाता है, पंक्ति 2 में।`,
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
  /** The proviso to section 2(15): within its share of the receipts only trade beside the objects breaks it. */
  fact(
    [AuditQuestions.Clause15Sec2ProvisioFlag, Activities.OtherDetailsUs2_15_PercntNatureOfTrade],
    warn(AuditQuestions.Clause15Sec2ProvisioFlag, {
      brokenWhen: isBrokenBelowShare,
      says: [
        `By your answers above trade brought ${rupees(Received.fromTrade)}, no more than ${portions.commercialReceipts}% of the receipts. If that is part of the work for the objects, it does not cost the exemption. Is this Yes right all the same?`,
        `ऊपर के उत्तरों के अनुसार व्यापार से ${rupees(Received.fromTrade)} मिले, जो प्राप्तियों के ${portions.commercialReceipts} % से अधिक नहीं हैं। यदि वह उद्देश्यों के लिए किए जाने वाले काम का भाग है, तो उससे छूट नहीं जाती। क्या यह "हाँ" फिर भी सही है?`,
      ],
    }),
  ),

  /** Donations and grants. Fees may come to the same amount. */
  fact(
    [ScheduleAI.RecptMainObj, Local.OtherDonation],
    warn(ScheduleAI.RecptMainObj, {
      brokenWhen: isInScheduleVC,
      says: [
        `${rupees(ScheduleAI.RecptMainObj)} stands here and in Schedule VC. Is this other money? If not, it counts twice: donations and grants belong only there.`,
        `${rupees(ScheduleAI.RecptMainObj)} यहाँ और अनुसूची वीसी दोनों में है। क्या यह अलग राशि है? यदि नहीं, तो वह दो बार गिनी जाती है: संदान और अनुदान केवल वहाँ आते हैं।`,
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
        `${rupees(OtherIncome.OthAmount)} were borrowed, by part A2 of Schedule J. Is this other money? A loan is no income.`,
        `अनुसूची जे के भाग A2 के अनुसार ${rupees(OtherIncome.OthAmount)} उधार लिए गए। क्या यह अलग राशि है? ऋण आय नहीं है।`,
      ],
    }),
  ),
  fact(
    [OtherIncome.OthNatOfInc, Local.OtherDonation],
    warn(OtherIncome.OthNatOfInc, {
      when: mustApplyIncome,
      brokenWhen: namesDonation,
      says: [
        `Are these ${rupees(OtherIncome.OthAmount)} neither a donation nor a grant to you? Those belong only in Schedule VC.`,
        `क्या ये ${rupees(OtherIncome.OthAmount)} न आपको मिला संदान हैं, न अनुदान? वे केवल अनुसूची वीसी में आते हैं।`,
      ],
    }),
  ),
);
