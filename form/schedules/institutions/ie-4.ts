import { limits } from '../../../law/year';
import {
  atLeastNil,
  checks,
  compute,
  en,
  fails,
  greater,
  hi,
  line,
  minus,
  page,
  required,
  rowsInEditor,
  rules,
  statement,
  sum,
} from '../../define';
import { comparedChecks } from './checks';
import { ScheduleIE_IV, ScheduleIEIVDtls as Institution } from './ie-4-fields';
import { place, placeRules } from './institution-place';

const { GrossAnnualReceipts, AmountAppliedObj, BalanceAccumulated } = Institution;

const figures = statement(
  'Income and expenditure',
  'आय और व्यय',
  atLeastNil(line('5', BalanceAccumulated, line('3', GrossAnnualReceipts), minus('4', AmountAppliedObj))),
);

export const smallInstitutionRules = rules(
  placeRules(Institution),
  [GrossAnnualReceipts, AmountAppliedObj].map((field) => required(field)),
  compute(ScheduleIE_IV.SumGrossAnnualReceipts, sum(GrossAnnualReceipts)),
);

export const smallInstitutionChecks = checks({
  // The limit applies to all schools and hospitals together (section 10(23C), Explanation to sub-clause (iiiae)).
  TempScheduleIEIVDtls_Temp_FiveCrore_Cond: fails(
    greater(ScheduleIE_IV.SumGrossAnnualReceipts, limits.receiptsOfSmallInstitutions),
    [
      `The receipts of all institutions together are more than ${en(limits.receiptsOfSmallInstitutions)}, so none of them is exempt under this section. If the receipts include loans or matured deposits, take these out. Otherwise choose another exemption under “General information”, or choose “None” there, keep section 139(4C), and enter under its heads what does not stand in Schedule VC.`,
      `सभी संस्थाओं की प्राप्तियाँ मिलकर ${hi(limits.receiptsOfSmallInstitutions)} से अधिक हैं, इसलिए इस धारा के अधीन किसी को छूट नहीं है। यदि प्राप्तियों में ऋण या परिपक्व जमा शामिल हैं, तो उन्हें निकाल दें। अन्यथा "सामान्य जानकारी" में दूसरी छूट चुनें, या वहाँ "कोई नहीं" चुनें, धारा 139(4ग) रहने दें, और वह आय उसके शीर्षों में भरें जो अनुसूची वीसी में नहीं है।`,
    ],
  ),
});

export default page('one_page_modules1_itr7/schedule_ie_4_itr7', {
  title: [
    `Institutions with receipts up to ${en(limits.receiptsOfSmallInstitutions)}`,
    `${hi(limits.receiptsOfSmallInstitutions)} तक की प्राप्तियों वाली संस्थाएँ`,
  ],
  review: 'preview_screens_2_itr7/preview_schedule_ie4_itr7',
  body: [
    rowsInEditor(['Institutions', 'संस्थाएँ'], Institution, {
      columns: [Institution.TownCityDistrict, GrossAnnualReceipts, AmountAppliedObj, BalanceAccumulated],
      elements: [place(Institution), figures],
      totals: [ScheduleIE_IV.SumGrossAnnualReceipts],
      csv: true,
    }),
    smallInstitutionChecks,
    comparedChecks,
  ],
});
