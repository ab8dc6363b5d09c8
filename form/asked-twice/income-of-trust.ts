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
  isFilled,
  isSaidRight,
  isYes,
  lowerOf,
  not,
  notBelowZero,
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
const { OtherDetailsUs2_15_PercntNatureOfTrade: ofTrade, OtherDetailsUs2_15_PercntAnyTrade: ofServices } =
  Activities;
/**
 * The share of trade in all receipts, in per cent. It is rounded up to hundredths, so that a share just above the limit
 * is not shown as equal to it.
 */
const byAmounts = ifElse(
  all(
    isYes(Received.isComplete),
    greater(Received.fromTrade, 0),
    greater(Received.inAll, 0),
    not(mayHaveProfitAlone),
  ),
  lowerOf(100, formula`Math.ceil(10000 * ${Received.fromTrade} / ${Received.inAll}) / 100`),
);

/**
 * Warns of rent in Schedule HP if the body has to enter its income in Schedule AI. Schedule HP is right only for a
 * house that is not held under trust.
 */
export const rentInScheduleHP = warn(Houses.AnnualLetableValue, {
  when: all(mustApplyIncome, greater(Houses.AnnualLetableValue, 0)),
  brokenWhen: any(equal(ScheduleAI.Rent, 0), equal(ScheduleAI.Rent, rentOfHouses)),
  says: [
    `${rupees(Houses.AnnualLetableValue)} of rent is taxed here. The trust's or institution's own rent belongs only in line 3 of Schedule AI (now ${rupees(ScheduleAI.Rent)}). Does the deed keep this rent for private persons, such as the founder's family?`,
    `यहाँ ${rupees(Houses.AnnualLetableValue)} के किराए पर कर लगता है। न्यास या संस्था का अपना किराया केवल अनुसूची एआई की पंक्ति 3 में आता है (अभी ${rupees(ScheduleAI.Rent)})। क्या विलेख के अनुसार यह किराया निजी व्यक्तियों के लिए है, जैसे संस्थापक के परिवार के लिए?`,
  ],
  elsewhere: [ScheduleAI.Rent],
});

export default rules(
  /**
   * Warns if Schedules BP and AI have the same profit of a business. This is no error, since two businesses can have
   * the same profit by coincidence.
   */
  fact(
    [sameProfit.ScheduleBP_Temp_InScheduleAI, profit],
    warn(sameProfit.ScheduleBP_Temp_InScheduleAI, {
      brokenWhen: isInScheduleAI,
      says: [
        `${rupees(profit)} of profit stands in Schedule BP and in line 2 of Schedule AI. Is it that of two businesses? If not, it counts twice.`,
        `${rupees(profit)} का लाभ अनुसूची बीपी और अनुसूची एआई की पंक्ति 2 दोनों में है। क्या यह दो अलग कारबारों का है? यदि नहीं, तो यह दो बार गिना जाता है।`,
      ],
      at: [Incomes.business],
      causes: [
        [
          [
            'Hostel, mess, buses, own pharmacy, pilgrims’ guest house or festival: untick Schedule BP, delete the profit in line 2 of Schedule AI, and enter all receipts in line 1 there, the costs in Schedule A',
            'छात्रावास, मेस, बसें, अपनी फार्मेसी, तीर्थयात्रियों का अतिथि गृह या उत्सव: अनुसूची बीपी से निशान हटाएँ, अनुसूची एआई की पंक्ति 2 से लाभ हटाएँ, और वहाँ पंक्ति 1 में पूरी प्राप्तियाँ भरें, लागत अनुसूची ए में',
          ],
          ScheduleAI.RecptMainObj,
        ],
        [
          [
            'Another business that serves the objects and has books of its own: untick Schedule BP',
            'कोई अन्य कारबार जो उद्देश्यों का आनुषंगिक है और जिसकी लेखा बहियाँ अलग हैं: अनुसूची बीपी से निशान हटाएँ',
          ],
          Incomes.business,
        ],
        [['Any other business: take it out of Schedule AI', 'कोई और कारबार: उसे अनुसूची एआई से हटाएँ'], profit],
      ],
    }),
  ),
  /**
   * This line is only for taxable income of a business beyond the profit in its accounts. Warns if the profit itself
   * may have been entered here; this is no error, since the accounts may show no profit at all.
   */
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
          `Only profit beyond what the accounts of a business show belongs here. What they show belongs in line 2 of Schedule AI, which has ${rupees(profit)}, or in Schedule BP. Are all these ${rupees(excess)} on top of that profit?`,
          `यहाँ केवल वह लाभ आता है जो कारबार के लेखाओं में दिखाए लाभ के ऊपर है। लेखाओं का लाभ अनुसूची एआई की पंक्ति 2 में, जहाँ ${rupees(profit)} है, या अनुसूची बीपी में आता है। क्या ये पूरे ${rupees(excess)} लेखाओं के लाभ के ऊपर हैं?`,
        ],
      }),
    ),
  ),

  /**
   * Warns if Schedule AI has lower fees than the certificates of deducted tax. Not for a business with separate books,
   * since Schedules AI and BP show only its profit.
   */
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
        `TDS certificates show fees of ${rupees(CertifiedToTrust.fees)} before tax, but here are only ${rupees(ScheduleAI.RecptMainObj)}. Missing fees belong here. Is the rest GST, for another year, from a hall (line 3), or from a business with its own books and no profit?`,
        `टीडीएस प्रमाणपत्रों में कर काटने से पहले ${rupees(CertifiedToTrust.fees)} का शुल्क है, पर यहाँ केवल ${rupees(ScheduleAI.RecptMainObj)}। छूटा शुल्क यहाँ भरें। क्या बाकी जीएसटी है, किसी अन्य वर्ष का है, हॉल का (पंक्ति 3), या अलग बहियों वाले कारबार का, जिसमें लाभ नहीं हुआ?`,
      ],
      causes: [
        [
          [
            'Fees of a business with its own books: only its profit counts, in line 2',
            'अलग लेखा बहियों वाले कारबार का शुल्क: केवल उसका लाभ गिना जाता है, पंक्ति 2 में',
          ],
          profit,
        ],
      ],
    }),
  ),

  /**
   * The share of trade in all receipts (proviso to section 2(15)) is proposed from the amounts, unless the schedules
   * show only the profit of a business. If the organisation both trades and renders services to trade, the share of
   * services is what remains after that of trade.
   */
  compute(ofTrade, ifElse(all(isYes(ActivityNature2_15), not(isYes(ActivityRendering2_15))), byAmounts), {
    proposes: true,
  }),
  compute(
    ofServices,
    ifElse(
      isYes(ActivityRendering2_15),
      ifElse(
        isYes(ActivityNature2_15),
        ifElse(
          all(isFilled(ofTrade), greater(byAmounts, 0)),
          notBelowZero(formula`${byAmounts} - ${ofTrade}`),
        ),
        byAmounts,
      ),
    ),
    { proposes: true },
  ),
  /**
   * Trade within the limit of section 2(15) breaks the condition only if it is not part of carrying out the objects.
   * The answer Yes is rarely right then, so a warning is shown.
   */
  fact(
    [AuditQuestions.Clause15Sec2ProvisioFlag, ofTrade],
    warn(AuditQuestions.Clause15Sec2ProvisioFlag, {
      brokenWhen: isBrokenBelowShare,
      says: [
        `By the percentages, trade brought at most ${portions.commercialReceipts}% of receipts. This Yes costs the exemption, and is right only if the trade had nothing to do with the objects. Was that so? If not, answer No, or correct the percentages.`,
        `भरे गए प्रतिशतों के अनुसार व्यापार से प्राप्तियों का अधिकतम ${portions.commercialReceipts} % मिला। इस "हाँ" से छूट नहीं मिलती, और यह तभी सही है जब उस व्यापार का उद्देश्यों से कोई संबंध नहीं था। क्या ऐसा ही था? यदि नहीं, तो "नहीं" चुनें, या प्रतिशत सुधारें।`,
      ],
    }),
  ),

  /**
   * Warns if the fees equal the donations or grants in Schedule VC, since they may be the same money. This is no error,
   * as it can be a coincidence.
   */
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
        `A donation or grant to you belongs only in Schedule VC. Are these ${rupees(OtherIncome.OthAmount)} other income, such as a fee? If not, delete this row, and enter them there, unless an earlier year's return had them.`,
        `संगठन को मिला संदान या अनुदान केवल अनुसूची वीसी में आता है। क्या ये ${rupees(OtherIncome.OthAmount)} कोई अन्य आय हैं, जैसे शुल्क? यदि नहीं, तो यह पंक्ति हटाएँ, और उन्हें वहाँ भरें, यदि वे किसी पिछले वर्ष की विवरणी में नहीं थे।`,
      ],
    }),
  ),
);
