/*
 * Declares the details behind the deductions claimed against capital gains, their totals, and the
 * income finally charged under the head. Each of the four sections has its own table, because the
 * dates and conditions asked for differ. The claimed amounts of the rows lead to a total per
 * section in Deduction, and those lead to the single figure in DeducClaimInfo. ScheduleCG is
 * separate from that chain and holds the income after losses. The declarations describe these
 * links through labels and do not compute them.
 */
import { amount, choice, date, entity, shown, table, text, type OptionList } from '../../define';
import { IFSC } from '../../formats';

const PLACE = 'ITRForm7.ScheduleCG';

/**
 * Offers 54EC besides the three sections listed for other assets, since this part of the schedule
 * has a table for investments in bonds as well.
 */
const CG_TEMP_FIELDS_EXEMPTION_SEC_CODE: OptionList = {
  name: 'cg-temp-fields-exemption-sec-code-78',
  options: [
    ['54D', 'Section 54D', 'धारा 54घ'],
    ['54EC', 'Section 54EC', 'धारा 54ङग'],
    ['54G', 'Section 54G', 'धारा 54छ'],
    ['54GA', 'Section 54GA', 'धारा 54छक'],
  ],
};

/**
 * The triggering event is a compulsory acquisition, so DateofAcquisition refers to the old asset
 * being taken, not to buying the new one. Money already spent and money deposited for later use
 * are separate amounts. DispDepositDate points to DepositDate by its name as a string, so the two
 * must be renamed together. In the IFSC field the key and the format share a name, but the format
 * is the imported one that checks the code.
 */
export const DeducClaimDtlsUs54D = table('DeducClaimDtlsUs54D', `${PLACE}.DeducClaimDtlsUs54D`, {
  AddedToBankDetails: amount(
    'Is the account among the bank accounts of the return? (not printed)',
    'क्या खाता विवरणी के बैंक खातों में शामिल है?',
  ),
  BankName: text('Name of the bank (not printed)', 'बैंक का नाम', { length: 125 }),
  DateofAcquisition: date(
    'Date of compulsory acquisition of the original asset',
    'मूल आस्ति के अनिवार्य अर्जन की तारीख',
  ),
  DateofPurchase: date(
    'Date of purchase or construction of the new land or building',
    'नई भूमि या भवन के क्रय या निर्माण की तारीख',
  ),
  CostofNewAsset: amount(
    'Cost of purchase or construction of new land or building for the industrial undertaking',
    'औद्योगिक उपक्रम के लिए नई भूमि या भवन के क्रय या निर्माण की लागत',
  ),
  AmtDeposited: amount(
    'Amount deposited in the Capital Gains Accounts Scheme before the due date',
    'नियत तारीख से पहले पूंजी अभिलाभ खाता स्कीम में जमा राशि',
  ),
  DispDepositDate: shown('DepositDate'),
  DepositDate: date('Date of deposit', 'जमा करने की तारीख'),
  AccountNo: text('Account number', 'खाता संख्या', { length: 125 }),
  IFSC: text('IFS code', 'आईएफएससी कोड', { format: IFSC }),
  AmtDeducted: amount('Amount of deduction claimed', 'कटौती के दावे की राशि'),
});

/**
 * Has no account or deposit fields, because the deduction rests on an investment in bonds and not
 * on a new asset. The fifty lakh in the label is 5,000,000 rupees; it is part of the wording, not
 * an option on the field. AmtInvested and AmtDeducted are separate, so the claim can be lower than
 * the investment.
 */
export const DeducClaimDtlsUs54EC = table('DeducClaimDtlsUs54EC', `${PLACE}.DeducClaimDtlsUs54EC`, {
  DateofTransfer: date('Date of transfer of the original asset', 'मूल आस्ति के अंतरण की तारीख'),
  DateofInvestment: date('Date of investment', 'विनिधान की तारीख'),
  AmtInvested: amount(
    'Amount invested in specified bonds (not exceeding fifty lakh rupees)',
    'विनिर्दिष्ट बंधपत्रों में विनिहित राशि (₹ 50 लाख तक)',
  ),
  AmtDeducted: amount('Amount of deduction claimed', 'कटौती के दावे की राशि'),
});

/**
 * Follows the 54D table, except that the old asset is transferred from an urban area and the new
 * one must lie outside such an area. Its cost also includes expenses incurred. As there,
 * DispDepositDate depends on the field name DepositDate.
 */
export const DeducClaimDtlsUs54G = table('DeducClaimDtlsUs54G', `${PLACE}.DeducClaimDtlsUs54G`, {
  AddedToBankDetails: amount(
    'Is the account among the bank accounts of the return? (not printed)',
    'क्या खाता विवरणी के बैंक खातों में शामिल है?',
  ),
  BankName: text('Name of the bank (not printed)', 'बैंक का नाम', { length: 125 }),
  DateofTransfer: date(
    'Date of transfer of the original asset from an urban area',
    'नगरीय क्षेत्र से मूल आस्ति के अंतरण की तारीख',
  ),
  DateofPurchase: date(
    'Date of purchase or construction of the new asset in an area other than an urban area',
    'नगरीय क्षेत्र से भिन्न क्षेत्र में नई आस्ति के क्रय या निर्माण की तारीख',
  ),
  CostofNewAsset: amount(
    'Cost and expenses incurred for purchase or construction of the new asset',
    'नई आस्ति के क्रय या निर्माण की लागत और व्यय',
  ),
  AmtDeposited: amount(
    'Amount deposited in the Capital Gains Accounts Scheme before the due date',
    'नियत तारीख से पहले पूंजी अभिलाभ खाता स्कीम में जमा राशि',
  ),
  DispDepositDate: shown('DepositDate'),
  DepositDate: date('Date of deposit', 'जमा करने की तारीख'),
  AccountNo: text('Account number', 'खाता संख्या', { length: 125 }),
  IFSC: text('IFS code', 'आईएफएससी कोड', { format: IFSC }),
  AmtDeducted: amount('Amount of deduction claimed', 'कटौती के दावे की राशि'),
});

/**
 * Differs from the 54G table in where the new asset lies, which here is a special economic zone.
 * The columns are otherwise the same, so a change to the deposit or bank fields normally concerns
 * the 54D, 54G and 54GA tables together.
 */
export const DeducClaimDtlsUs54GA = table('DeducClaimDtlsUs54GA', `${PLACE}.DeducClaimDtlsUs54GA`, {
  AddedToBankDetails: amount(
    'Is the account among the bank accounts of the return? (not printed)',
    'क्या खाता विवरणी के बैंक खातों में शामिल है?',
  ),
  BankName: text('Name of the bank (not printed)', 'बैंक का नाम', { length: 125 }),
  DateofTransfer: date(
    'Date of transfer of the original asset from an urban area',
    'नगरीय क्षेत्र से मूल आस्ति के अंतरण की तारीख',
  ),
  DateofPurchase: date(
    'Date of purchase or construction of the new asset in a special economic zone',
    'विशेष आर्थिक जोन में नई आस्ति के क्रय या निर्माण की तारीख',
  ),
  CostofNewAsset: amount(
    'Cost and expenses incurred for purchase or construction of the new asset',
    'नई आस्ति के क्रय या निर्माण की लागत और व्यय',
  ),
  AmtDeposited: amount(
    'Amount deposited in the Capital Gains Accounts Scheme before the due date',
    'नियत तारीख से पहले पूंजी अभिलाभ खाता स्कीम में जमा राशि',
  ),
  DispDepositDate: shown('DepositDate'),
  DepositDate: date('Date of deposit', 'जमा करने की तारीख'),
  AccountNo: text('Account number', 'खाता संख्या', { length: 125 }),
  IFSC: text('IFS code', 'आईएफएससी कोड', { format: IFSC }),
  AmtDeducted: amount('Amount of deduction claimed', 'कटौती के दावे की राशि'),
});

/** Item C: what is charged under the head, virtual digital assets included. */
export const ScheduleCG = entity('ScheduleCG', PLACE, {
  GainsAfterSetOff: amount('Gains left after losses', 'हानियों के बाद शेष अभिलाभ'),
  VDAGains: amount('Virtual digital assets', 'आभासी डिजिटल आस्तियाँ'),
  TotalGains: amount('Income from capital gains', 'पूंजी अभिलाभ से आय'),
});

/**
 * Holds one choice of section, and its four options correspond to the four tables above. A section
 * added to the list would need a table and a total too.
 */
export const VF = entity('VF', `${PLACE}.VF`, {
  CG_TempFields_ExemptionSecCode: choice(
    'Section under which the deduction is claimed',
    'कटौती के दावे की धारा',
    CG_TEMP_FIELDS_EXEMPTION_SEC_CODE,
  ),
});

/**
 * One total per section, from the side of the claim details. ExemptionUs54 in other-assets.ts also
 * totals by section, but from the side of the gains, so the two should not be taken for the same
 * fields. The order here differs from that of the tables; go by the name, not the position.
 */
export const Deduction = entity('Deduction', `${PLACE}.Deduction`, {
  CG_New_TotalDeduction54EC: amount(
    'Total deduction claimed under section 54EC',
    'धारा 54ङग के अधीन कटौती का कुल दावा',
  ),
  CG_New_TotalDeduction54D: amount(
    'Total deduction claimed under section 54D',
    'धारा 54घ के अधीन कटौती का कुल दावा',
  ),
  CG_New_TotalDeduction54GA: amount(
    'Total deduction claimed under section 54GA',
    'धारा 54छक के अधीन कटौती का कुल दावा',
  ),
  CG_New_TotalDeduction54G: amount(
    'Total deduction claimed under section 54G',
    'धारा 54छ के अधीन कटौती का कुल दावा',
  ),
});

/**
 * The sum over the four sections: claims of 20, 50, 0 and 30 give 100.
 */
export const DeducClaimInfo = entity('DeducClaimInfo', `${PLACE}.DeducClaimInfo`, {
  TotDeductClaim: amount(
    'Total deduction claimed (1a + 1b + 1c + 1d)',
    'कटौती का कुल दावा (1a + 1b + 1c + 1d)',
  ),
});
