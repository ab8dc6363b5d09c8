import { days } from '../../../law/year';
import { amount, entity, oneOf, shown, table } from '../../define';
import { CREDIT, WHOSE_CREDIT } from '../../options/tax-credits';
import { challan } from './challan-fields';

export const TaxPayment = table('TaxPayment', 'ITRForm7.ScheduleIT.TaxPayment', {
  ...challan(days.yearBegins),
  Disp_DateDep: shown('DateDep'),
});

/** On the page for certificates by kind, this question is asked once for all of them. */
export const Kinds = entity('', false, {
  TDSCreditName: oneOf('In whose name was the tax deducted?', 'काटा गया कर किसके नाम का है?', WHOSE_CREDIT, {
    initial: CREDIT.own,
  }),
});
export const CertificatesByKind = entity('CertificatesByKind', false, {
  claimed: amount('Claimed in own hands', 'संगठन के नाम से दावा'),
});

export const EqualCertificates = entity('EqualCertificates', false, {
  Rent: amount('Rent that may be entered twice', 'संभवतः दो बार भरा गया किराया'),
  Interest: amount('Interest that may be entered twice', 'संभवतः दो बार भरा गया ब्याज'),
  Fees: amount('Fees that may be entered twice', 'संभवतः दो बार भरा गया शुल्क'),
  Repeated: amount('Receipts in equal rows', 'समान पंक्तियों की प्राप्तियाँ'),
  Collected: amount('Tax collected in equal rows', 'समान पंक्तियों का संगृहीत कर'),
});

export const ScheduleTDS3 = entity('ScheduleTDS3', 'ITRForm7.ScheduleTDS', {
  TotalTDS3OnOthThanSal: amount('Total claimed in own hands', 'संगठन के नाम से कुल दावा'),
});

export const TaxesPaid = entity('TaxesPaid', 'ITRForm7.PartBTTI.TaxesPaid', {
  AdvanceTax: amount('Advance tax', 'अग्रिम कर'),
  SelfAssessmentTax: amount('Self-assessment tax', 'स्व-निर्धारण कर'),
  TDS: amount('Tax deducted at source', 'स्रोत पर काटा गया कर'),
  TCS: amount('Tax collected at source', 'स्रोत पर संगृहीत कर'),
  TotalTaxesPaid: amount('Total taxes paid', 'कुल भुगतान किए गए कर'),
});
