/*
 * Defines the page of Schedule IE-4, for institutions that are exempt while their receipts stay
 * within a limit. Each row gives the place and figures of one institution, and its receipts flow
 * into a single total. That total is shown under the list and compared with the limit, so adding
 * or changing one row can end the exemption for all.
 */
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

/**
 * The sum must be computed here for the check on the limit to work, since that check reads the
 * total and not the rows.
 */
export const smallInstitutionRules = rules(
  placeRules(Institution),
  [GrossAnnualReceipts, AmountAppliedObj].map((field) => required(field)),
  compute(ScheduleIE_IV.SumGrossAnnualReceipts, sum(GrossAnnualReceipts)),
);

/**
 * Exactly the limit still passes. With a limit of 50,000,000, receipts of 30,000,000 and
 * 25,000,000 fail at 55,000,000, although each institution is below the limit by itself.
 */
export const smallInstitutionChecks = checks({
  // The limit applies to all schools and hospitals together (section 10(23C), Explanation to sub-clause (iiiae)).
  TempScheduleIEIVDtls_Temp_FiveCrore_Cond: fails(
    greater(ScheduleIE_IV.SumGrossAnnualReceipts, limits.receiptsOfSmallInstitutions),
    [
      `The receipts of all institutions together are more than ${en(limits.receiptsOfSmallInstitutions)}, so none is exempt under this section. Take out what does not count: loans, matured deposits, refundable deposits, money sent between institutions and, of sold land or vehicles, all but the gain. Rent, interest and gains of the organisation itself, not of a school or hospital, may go under their heads, where they are taxed. If the receipts are still too high, choose another exemption under “General information”. Or choose “None” there, keep section 139(4C), and enter all income that is not in Schedule VC under its heads.`,
      `सभी संस्थाओं की प्राप्तियाँ मिलकर ${hi(limits.receiptsOfSmallInstitutions)} से अधिक हैं, इसलिए इस धारा के अधीन किसी को छूट नहीं है। जो नहीं गिना जाता उसे निकाल दें: ऋण, परिपक्व जमा, लौटाई जाने वाली जमाराशियाँ, एक संस्था से दूसरी को भेजी गई राशि, और बेची गई भूमि या वाहनों के मूल्य में से अभिलाभ छोड़कर बाकी राशि। संगठन का अपना किराया, ब्याज और अभिलाभ, जो किसी विद्यालय या अस्पताल का नहीं है, अपने शीर्षों में भरा जा सकता है, जहाँ उस पर कर लगता है। यदि प्राप्तियाँ फिर भी अधिक हैं, तो "सामान्य जानकारी" में दूसरी छूट चुनें। या वहाँ "कोई नहीं" चुनें, धारा 139(4ग) रहने दें, और वह आय उसके शीर्षों में भरें जो अनुसूची वीसी में नहीं है।`,
    ],
  ),
});

/**
 * The title takes the limit from the same value as the check, so the two can't disagree. The
 * checks stand outside the list because they concern the schedule as a whole and not one row.
 */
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
