import { amount, date, entity, shown, table, text } from '../../define';
import { BSR_CODE, CHALLAN } from '../../formats';

export const TaxPayment = table('TaxPayment', 'ITRForm7.ScheduleIT.TaxPayment', {
  BSRCode: text('BSR code of the branch', 'शाखा का बीएसआर कोड', { format: BSR_CODE }),
  DateDep: date('Date of deposit', 'जमा करने की तारीख'),
  Disp_DateDep: shown('DateDep'),
  SrlNoOfChaln: text('Serial number of the challan', 'चालान की क्रम संख्या', { format: CHALLAN }),
  Amt: amount('Amount paid', 'भुगतान की गई राशि'),
});

export const TaxesPaid = entity('TaxesPaid', 'ITRForm7.PartBTTI.TaxesPaid', {
  AdvanceTax: amount('Advance tax', 'अग्रिम कर'),
  TDS: amount('Tax deducted at source', 'स्रोत पर काटा गया कर'),
  TCS: amount('Tax collected at source', 'स्रोत पर संगृहीत कर'),
  SelfAssessmentTax: amount('Self-assessment tax', 'स्व-निर्धारण कर'),
  TotalTaxesPaid: amount('Total taxes paid', 'कुल भुगतान किए गए कर'),
});
