import { days, limits } from '../../../law/year';
import { amount, choice, date, en, entity, hi, shown, table, text, yesNo, type CodeOf } from '../../define';
import { ACCOUNT_NUMBER, IFSC } from '../../formats';
import { REINVESTMENTS } from '../../options/capital-gains';

const PLACE = 'ITRForm7.ScheduleCG';

/** A row is stored in the table of the section that is chosen for it. */
const section = {
  ExemptionSecCode: choice('Section of the deduction', 'कटौती की धारा', REINVESTMENTS, {
    key: 'VF_CG_TempFields_ExemptionSecCode',
    sharesKey: true,
    json: false,
  }),
};

const ofTransfer = (english: string, hindi: string) => date(english, hindi, { until: days.yearEnds });

/** Money that is not spent by the due date of the return is deposited in the Capital Gains Accounts Scheme. */
const deposit = {
  AmtDeposited: amount('Deposited in the Capital Gains Accounts Scheme', 'पूंजी अभिलाभ खाता स्कीम में जमा राशि'),
  DispDepositDate: shown('DepositDate'),
  DepositDate: date('Date of deposit', 'जमा करने की तारीख', { until: 'today' }),
  AccountNo: text('Account number', 'खाता संख्या', { format: ACCOUNT_NUMBER }),
  IFSC: text('IFSC code of the branch', 'शाखा का आईएफएससी कोड', { format: IFSC }),
};
const account = {
  AddedToBankDetails: yesNo(
    'Is the account among the bank accounts of this return?',
    'क्या खाता इस विवरणी के बैंक खातों में है?',
    { json: false, countedLast: false },
  ),
  BankName: text('Bank of the deposit, if there is one', 'जमा वाला बैंक, यदि कोई हो', { length: 125 }),
};
const AmtDeducted = amount('Deduction claimed', 'कटौती का दावा');

/** Section 54D: land or buildings of an industrial undertaking that were acquired by law. */
export const DeducClaimDtlsUs54D = table('DeducClaimDtlsUs54D', `${PLACE}.DeducClaimDtlsUs54D`, {
  ...section,
  ...account,
  DateofAcquisition: ofTransfer('Date of compulsory acquisition', 'अनिवार्य अर्जन की तारीख'),
  DateofPurchase: date('New property bought or built on', 'नई संपत्ति के क्रय या निर्माण की तारीख'),
  CostofNewAsset: amount('Cost of the new land or building', 'नई भूमि या भवन की लागत'),
  ...deposit,
  AmtDeducted,
});

/** Section 54EC: long-term gains on land or buildings that were invested in bonds. */
export const DeducClaimDtlsUs54EC = table('DeducClaimDtlsUs54EC', `${PLACE}.DeducClaimDtlsUs54EC`, {
  ...section,
  DateofTransfer: ofTransfer('Date of the sale', 'विक्रय की तारीख'),
  DateofInvestment: date('Date of investment', 'विनिधान की तारीख', { until: 'today' }),
  AmtInvested: amount('Invested in specified bonds', 'विनिर्दिष्ट बंधपत्रों में विनिहित राशि', {
    help: [
      `Only bonds for section 54EC, such as REC, PFC or IRFC; at most ${en(limits.bonds54EC)} for all sales of the year.`,
      `केवल धारा 54ङग के लिए जारी बंधपत्र, जैसे आरईसी, पीएफसी या आईआरएफसी के; वर्ष के सभी विक्रयों के लिए अधिकतम ${hi(limits.bonds54EC)}।`,
    ],
  }),
  AmtDeducted,
});

/** Sections 54G and 54GA: an industrial undertaking that moved out of an urban area. */
const moved = (code: CodeOf<typeof REINVESTMENTS>) =>
  table(`DeducClaimDtlsUs${code}`, `${PLACE}.DeducClaimDtlsUs${code}`, {
    ...section,
    ...account,
    DateofTransfer: ofTransfer('Date of the sale in the urban area', 'नगरीय क्षेत्र में विक्रय की तारीख'),
    DateofPurchase: date('New asset bought or built on', 'नई आस्ति के क्रय या निर्माण की तारीख'),
    CostofNewAsset: amount('Cost of the new asset and of moving', 'नई आस्ति और स्थानांतरण की लागत'),
    ...deposit,
    AmtDeducted,
  });
export const DeducClaimDtlsUs54G = moved('54G');
/** Section 54GA: the undertaking moved into a special economic zone. */
export const DeducClaimDtlsUs54GA = moved('54GA');

/** Item C: the total income under the head, including virtual digital assets. */
export const ScheduleCG = entity('ScheduleCG', PLACE, {
  GainsAfterSetOff: amount('Gains left after losses', 'हानियों के बाद शेष अभिलाभ'),
  VDAGains: amount('Virtual digital assets', 'आभासी डिजिटल आस्तियाँ'),
  TotalGains: amount('Income from capital gains', 'पूंजी अभिलाभ से आय'),
});

export const Deduction = entity('Deduction', `${PLACE}.Deduction`, {
  CG_New_TotalDeduction54EC: amount('Under section 54EC', 'धारा 54ङग के अधीन'),
  CG_New_TotalDeduction54D: amount('Under section 54D', 'धारा 54घ के अधीन'),
  CG_New_TotalDeduction54GA: amount('Under section 54GA', 'धारा 54छक के अधीन'),
  CG_New_TotalDeduction54G: amount('Under section 54G', 'धारा 54छ के अधीन'),
});

export const DeducClaimInfo = entity('DeducClaimInfo', `${PLACE}.DeducClaimInfo`, {
  TotDeductClaim: amount('Deductions claimed', 'कटौतियों का दावा'),
});
