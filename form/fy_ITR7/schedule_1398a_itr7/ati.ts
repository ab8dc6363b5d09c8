/*
 * Declares the fields for an updated return: additional income by head, the computation of what is
 * still due, and two lists of tax payments with their totals. PartB_ATI is the centre, and its
 * labels carry the formulas by row number, because nothing is calculated here. Payments made on
 * the updated return and earlier ones not yet claimed are kept apart, since they enter the
 * computation at different points.
 */
import { amount, date, entity, table, text } from '../../define';
import { BSR_CODE, CHALLAN } from '../../formats';

const PLACE = 'ITRForm7.PartBATI';

/**
 * BSR code, date and challan number together identify a payment, so a row needs all three. The
 * code and the number are text, which lets them keep leading zeros.
 */
export const TaxPayment1 = table('TaxPayment1', `${PLACE}.TaxPayment1`, {
  BSRCode: text('BSR code', 'बीएसआर कोड', { format: BSR_CODE }),
  DateDep: date('Date of deposit', 'जमा करने की तारीख'),
  SrlNoOfChaln: text('Serial number of challan', 'चालान की क्रम संख्या', { format: CHALLAN }),
  Amt: amount('Amount', 'राशि'),
});

/**
 * Has the same columns as TaxPayment1 but its own place, so the rows of the two lists don't mix.
 */
export const TaxPayment2 = table('TaxPayment2', `${PLACE}.TaxPayment2`, {
  BSRCode: text('BSR code', 'बीएसआर कोड', { format: BSR_CODE }),
  DateDep: date('Date of deposit', 'जमा करने की तारीख'),
  SrlNoOfChaln: text('Serial number of challan', 'चालान की क्रम संख्या', { format: CHALLAN }),
  Amt: amount('Amount', 'राशि'),
});

/**
 * Holds only the income added by the update, not the whole income under each head. Additions of
 * 100 from salary and 50 from other sources give a total of 150.
 */
export const HeadOfInc = entity('HeadOfInc', `${PLACE}.HeadOfInc`, {
  Salaries: amount('Additional income: salary', 'अतिरिक्त आय: वेतन'),
  IncomeFromHP: amount('Additional income: house property', 'अतिरिक्त आय: गृह संपत्ति'),
  IncomeFromBP: amount('Additional income: business or profession', 'अतिरिक्त आय: कारबार या वृत्ति'),
  IncomeFromCG: amount('Additional income: capital gains', 'अतिरिक्त आय: पूंजी अभिलाभ'),
  IncomeFromOS: amount('Additional income: other sources', 'अतिरिक्त आय: अन्य स्रोत'),
  Total: amount('Total additional income (a + b + c + d + e)', 'कुल अतिरिक्त आय (a + b + c + d + e)'),
});

/**
 * Only one aggregate liability applies: with a refund issued it adds 6ii, otherwise 6i. If 50,000
 * is payable (3), 10,000 was refunded (6ii) and rows 4, 5 and 8 are zero, row 9 is 60,000. With a
 * fee of 5,000 (7), the additional tax at 25 % is a quarter of 55,000, or 13,750. The net amount
 * is 73,750, and 70,000 paid under section 140B leaves 3,750 due. The fee is taken off only for
 * the additional tax and stays in row 9.
 */
export const PartB_ATI = entity('PartB_ATI', `${PLACE}.PartB_ATI`, {
  LatestTotInc: amount('Total income as per the last valid return', 'अंतिम मान्य विवरणी के अनुसार कुल आय'),
  UpdatedTotInc: amount('Total income as per Part B-TI', 'भाग ख-टीआई के अनुसार कुल आय'),
  AmtPayable: amount('Amount payable (10 of Part B-TTI)', 'देय राशि (भाग ख-टीटीआई की पंक्ति 10)'),
  AmtRefundable: amount('Amount refundable (11 of Part B-TTI)', 'प्रतिदेय राशि (भाग ख-टीटीआई की पंक्ति 11)'),
  LastAmtPayable: amount(
    'Amount payable on the basis of the last valid return',
    'अंतिम मान्य विवरणी के आधार पर देय राशि',
  ),
  Refund: amount(
    'Refund claimed as per the last valid return',
    'अंतिम मान्य विवरणी के अनुसार प्रतिदाय जिसका दावा किया गया',
  ),
  TotRefund: amount(
    'Total refund issued on the last valid return, with interest under section 244A',
    'अंतिम मान्य विवरणी पर जारी कुल प्रतिदाय, धारा 244क के अधीन ब्याज सहित',
  ),
  FeeIncUS234F: amount(
    'Fee for default in furnishing the return (section 234F)',
    'विवरणी प्रस्तुत करने में व्यतिक्रम के लिए शुल्क (धारा 234च)',
  ),
  RegAssessementTAX: amount(
    'Regular assessment tax paid, over and above 5',
    'भुगतान किया गया नियमित निर्धारण कर, पंक्ति 5 के अतिरिक्त',
  ),
  AggrLiabilityRefund: amount(
    'Aggregate liability on additional income, refund issued (3 + 6ii - (5 + 8 + 4))',
    'अतिरिक्त आय पर समग्र दायित्व, जब प्रतिदाय जारी हुआ हो (3 + 6ii - (5 + 8 + 4))',
  ),
  AggrLiabilityNoRefund: amount(
    'Aggregate liability on additional income, no refund issued (3 + 6i - (5 + 8 + 4))',
    'अतिरिक्त आय पर समग्र दायित्व, जब प्रतिदाय जारी न हुआ हो (3 + 6i - (5 + 8 + 4))',
  ),
  AddtnlIncTax: amount(
    'Additional income-tax on updated income (25% or 50% of (9 - 7))',
    'अद्यतन आय पर अतिरिक्त आयकर ((9 - 7) का 25 % या 50 %)',
  ),
  NetPayable: amount('Net amount payable (9 + 10)', 'शुद्ध देय राशि (9 + 10)'),
  TaxUS140B: amount('Tax paid under section 140B', 'धारा 140ख के अधीन भुगतान किया गया कर'),
  TaxDue10_11: amount('Tax due (11 - 12)', 'शेष देय कर (11 - 12)'),
  ReleifUS89: amount(
    'Relief under section 89 not claimed in the earlier return',
    'धारा 89 के अधीन राहत जिसका दावा पिछली विवरणी में नहीं किया गया',
  ),
});

/**
 * The same kind of payment as TaxUS140B in PartB_ATI, which is set against the net amount payable
 * in row 11.
 */
export const ScheduleIT1 = entity('ScheduleIT1', `${PLACE}.ScheduleIT1`, {
  Total: amount(
    'Total of payments of tax on the updated return under section 140B',
    'धारा 140ख के अधीन अद्यतन विवरणी पर कर के भुगतानों का योग',
  ),
});

/**
 * These payments don't fall under section 140B, so adding them to the other total would count them
 * against the wrong row.
 */
export const ScheduleIT2 = entity('ScheduleIT2', `${PLACE}.ScheduleIT2`, {
  Total: amount(
    'Total of payments of advance, self-assessment and regular assessment tax not claimed in the earlier return',
    'अग्रिम कर, स्व-निर्धारण कर और नियमित निर्धारण कर के उन भुगतानों का योग जिनका दावा पिछली विवरणी में नहीं किया गया',
  ),
});
