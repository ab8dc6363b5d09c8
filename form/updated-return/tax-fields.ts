/*
 * Declares the amounts of Part B-ATI and the two challan tables with their totals. Some amounts
 * are copied by the user from the earlier return, others are computed by the rules and statements
 * in `tax`. The labels quote line numbers and formulas, so a change to a computation there has to
 * be reflected in the text here. The chapter takes each export of this module as an entity, which
 * is why the path and the rates stay private.
 */
import { days, rates } from '../../law/year';
import { amount, entity, table, yesNo } from '../define';
import { challan } from '../schedules/taxes-paid/challan-fields';

const PLACE = 'ITRForm7.PartBATI';
const [first, second, third, last] = rates.updatedReturn;

/** Tax on the updated return (section 140B). */
export const TaxPayment1 = table('TaxPayment1', `${PLACE}.TaxPayment1`, challan(days.assessmentBegins));
/** Challans that were not claimed in the earlier return. */
export const TaxPayment2 = table('TaxPayment2', `${PLACE}.TaxPayment2`, challan(days.yearBegins));

/**
 * The amounts are increases by head, not the full income of each head. `Salaries` is set to 0 by a
 * rule, and `Total` heads the other lines in the statement of additional income. The total is then
 * compared with the rise in total income, with 10 rupees allowed for rounding.
 */
export const HeadOfInc = entity('HeadOfInc', `${PLACE}.HeadOfInc`, {
  Salaries: amount('Salaries', 'वेतन'),
  IncomeFromHP: amount('House property', 'गृह संपत्ति'),
  IncomeFromBP: amount('Business or profession', 'कारबार या वृत्ति'),
  IncomeFromCG: amount('Capital gains', 'पूंजी अभिलाभ'),
  IncomeFromOS: amount(
    'Other sources, and income of no head (also rent in Schedule AI)',
    'अन्य स्रोत, और बिना शीर्ष की आय (अनुसूची एआई का किराया भी)',
  ),
  Total: amount('Total additional income', 'कुल अतिरिक्त आय'),
});

export const PartB_ATI = entity('PartB_ATI', `${PLACE}.PartB_ATI`, {
  LatestTotInc: amount('Total income as per the last valid return', 'अंतिम मान्य विवरणी के अनुसार कुल आय'),
  UpdatedTotInc: amount('Total income now', 'अब कुल आय'),
  AmtPayable: amount('Amount payable now', 'अब देय राशि'),
  AmtRefundable: amount('Amount refundable now', 'अब प्रतिदेय राशि'),
  LastAmtPayable: amount(
    'Amount that the last valid return left unpaid',
    'अंतिम मान्य विवरणी में चुकाने को शेष रही राशि',
    {
      help: [
        'Only what no challan under “Taxes paid” covers, even if it was paid later (table 15). What is still unpaid stays due on that return.',
        'केवल वह राशि जिसका चालान "भुगतान किए गए कर" में नहीं है, चाहे वह बाद में चुकाई गई हो (सारणी 15)। जो अब भी नहीं चुकाई गई, वह उसी विवरणी पर देय रहती है।',
      ],
    },
  ),
  Refund: amount(
    'Refund claimed as per the last valid return',
    'अंतिम मान्य विवरणी के अनुसार प्रतिदाय जिसका दावा किया गया',
    {
      help: [
        'The taxes from which it came stand under “Taxes paid” all the same.',
        'जिन करों से यह बना, वे भी "भुगतान किए गए कर" में भरे जाते हैं।',
      ],
    },
  ),
  /** Asked separately, because a refund that was paid long ago is easily forgotten. */
  HadRefund: yesNo(
    'Did the earlier return bring a refund, even one that has long been paid out?',
    'क्या पिछली विवरणी से प्रतिदाय मिला, भले ही वह बहुत पहले मिल चुका हो?',
    { json: false },
  ),
  TotRefund: amount(
    'Total refund issued on the last valid return, with interest under section 244A',
    'अंतिम मान्य विवरणी पर जारी कुल प्रतिदाय, धारा 244क के अधीन ब्याज सहित',
    {
      help: [
        'What reached the bank account or was set off against tax of another year: mostly more than line 6 i, as interest is added. 0 only if nothing has been paid out yet.',
        'जो बैंक खाते में आया या किसी अन्य वर्ष के कर में समायोजित हुआ: ब्याज जुड़ने से यह प्रायः पंक्ति 6 i से अधिक होता है। 0 केवल तब, जब अब तक कुछ न मिला हो।',
      ],
    },
  ),
  /** Limits the accumulated income that line 6 vi of Part B1 may claim. It is not filed itself. */
  InForm10: amount(
    'Amount in the Form 10 that was furnished in time',
    'समय पर दिए गए प्रपत्र 10 में बताई गई राशि',
    {
      json: false,
      help: ['Or late, if the delay was condoned.', 'या विलंब से, यदि विलंब की माफी मिली हो।'],
    },
  ),
  FeeIncUS234F: amount(
    'Fee for default in furnishing the return (section 234F)',
    'विवरणी प्रस्तुत करने में व्यतिक्रम के लिए शुल्क (धारा 234च)',
  ),
  RegAssessementTAX: amount(
    'Regular assessment tax paid, over and above 5',
    'भुगतान किया गया नियमित निर्धारण कर, पंक्ति 5 के अतिरिक्त',
    {
      help: [
        'Only what was paid on a demand and no challan under “Taxes paid” covers.',
        'केवल वह राशि जो माँग के नोटिस पर चुकाई गई और जिसका चालान "भुगतान किए गए कर" में नहीं है।',
      ],
    },
  ),
  AggrLiabilityRefund: amount(
    'Aggregate liability on additional income, refund issued (3 + 6 ii - (5 + 8 + 4))',
    'अतिरिक्त आय पर समग्र दायित्व, जब प्रतिदाय जारी हुआ हो (3 + 6 ii - (5 + 8 + 4))',
  ),
  AggrLiabilityNoRefund: amount(
    'Aggregate liability on additional income, no refund issued (3 + 6 i - (5 + 8 + 4))',
    'अतिरिक्त आय पर समग्र दायित्व, जब प्रतिदाय जारी न हुआ हो (3 + 6 i - (5 + 8 + 4))',
  ),
  AddtnlIncTax: amount(
    `Additional income-tax on updated income (${first.percent}%, ${second.percent}%, ${third.percent}% or ${last.percent}% of (9 - 7))`,
    `अद्यतन आय पर अतिरिक्त आयकर ((9 - 7) का ${first.percent} %, ${second.percent} %, ${third.percent} % या ${last.percent} %)`,
  ),
  NetPayable: amount('Net amount payable, rounded to ₹ 10', 'शुद्ध देय राशि, ₹ 10 तक पूर्णांकित'),
  TaxUS140B: amount('Tax paid under section 140B', 'धारा 140ख के अधीन भुगतान किया गया कर'),
  TaxDue10_11: amount('Tax due', 'शेष देय कर'),
  ReleifUS89: amount(
    'Relief under section 89 not claimed in the earlier return',
    'धारा 89 के अधीन राहत जिसका दावा पिछली विवरणी में नहीं किया गया',
  ),
});

export const ScheduleIT1 = entity('ScheduleIT1', `${PLACE}.ScheduleIT1`, {
  Total: amount(
    'Total of payments of tax on the updated return under section 140B',
    'धारा 140ख के अधीन अद्यतन विवरणी पर कर के भुगतानों का योग',
  ),
});

export const ScheduleIT2 = entity('ScheduleIT2', `${PLACE}.ScheduleIT2`, {
  Total: amount(
    'Total of payments of advance, self-assessment and regular assessment tax not claimed in the earlier return',
    'अग्रिम कर, स्व-निर्धारण कर और नियमित निर्धारण कर के उन भुगतानों का योग जिनका दावा पिछली विवरणी में नहीं किया गया',
  ),
});
