import { all, line, links, note, outcome, page, rowsOnPages, shownWhen, statement } from '../../define';
import { isFiledBefore, isUpdated } from '../../updated-return/shared';
import { columnsOf } from './certificate';
import { equalRows, oneRowIsEnough } from './equal-certificates';
import { CertificatesByKind, ScheduleTDS3, TaxesPaid, TaxPayment } from './fields';
import { Collectors } from './tcs-fields';
import { Payers, Deductors } from './tds-fields';

export default page('taxes_paid_itr7/taxes_paid_itr7', {
  title: ['Taxes paid', 'भुगतान किए गए कर'],
  body: [
    shownWhen(
      all(isUpdated, isFiledBefore),
      note(
        'Enter all taxes of the year, also those that the earlier return claimed and that were refunded. Only a challan that it forgot to claim belongs in table 15 of Part B-ATI instead. The refund is entered in line 6 there.',
        'वर्ष के सभी कर भरें, वे भी जिनका दावा पिछली विवरणी में था और जो लौटाए जा चुके हैं। केवल वह चालान, जिसका दावा उसमें छूट गया था, इसके बदले भाग ख-एटीआई की तालिका 15 में आता है। प्रतिदाय वहाँ पंक्ति 6 में भरा जाता है।',
      ),
    ),
    ...oneRowIsEnough,
    rowsOnPages(['Tax deducted at source (Form 16A)', 'स्रोत पर काटा गया कर (प्रपत्र 16क)'], Deductors, {
      add: 'add_tds1_itr7',
      edit: 'edit_tds1_itr7',
      columns: columnsOf(Deductors.TANOfDeductor, Deductors),
      totals: [Deductors.TaxClaimedOwnHands],
      csv: true,
    }),
    links({ page: 'New_TDS1_Addpage_ITR7', shows: CertificatesByKind.claimed }),
    rowsOnPages(
      [
        'Tax deducted by a buyer, tenant or payer (Forms 16B to 16E)',
        'क्रेता, किराएदार या भुगतानकर्ता द्वारा काटा गया कर (प्रपत्र 16ख से 16ङ)',
      ],
      Payers,
      {
        add: 'add_tds2_itr7',
        edit: 'edit_tds2_itr7',
        columns: columnsOf(Payers.PANOfBuyerTenant, Payers),
        totals: [ScheduleTDS3.TotalTDS3OnOthThanSal],
        csv: true,
      },
    ),
    rowsOnPages(['Tax collected at source (Form 27D)', 'स्रोत पर संगृहीत कर (प्रपत्र 27घ)'], Collectors, {
      add: 'add_tcs_itr7',
      edit: 'edit_tcs_itr7',
      columns: [Collectors.TANOfDeductor, Collectors.TaxClaimedOwnHands, Collectors.CarryFwdTCS],
      totals: [Collectors.TaxClaimedOwnHands],
      csv: true,
    }),
    rowsOnPages(['Advance tax and self-assessment tax', 'अग्रिम कर और स्व-निर्धारण कर'], TaxPayment, {
      add: 'add_it_itr7',
      edit: 'edit_it_itr7',
      csv: true,
    }),
    statement(
      'In total',
      'कुल',
      line('', TaxesPaid.AdvanceTax),
      line('', TaxesPaid.SelfAssessmentTax),
      line('', TaxesPaid.TDS),
      line('', TaxesPaid.TCS),
      outcome(line('', TaxesPaid.TotalTaxesPaid)),
    ),
    equalRows,
  ],
});
