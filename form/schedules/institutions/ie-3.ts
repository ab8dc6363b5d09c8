/*
 * Defines the page of Schedule IE-3, where each institution is a row with its place, its figures
 * and its own check. The statement derives the balance, the rules require the amounts and keep
 * grants within receipts, and the check tests whether the grants are a large enough share. The
 * test is made row by row, so high grants of one institution do not help another.
 */
import { limits, portions } from '../../../law/year';
import {
  all,
  atLeastNil,
  atMost,
  uncounted,
  check,
  checks,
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
} from '../../define';
import { substantialGrants, ScheduleIEIIIDtls as Institution } from './ie-3-fields';
import { place, placeRules } from './institution-place';

const { TotRcptVoluntaryContr, GovtGrants, AmountAppliedObj, BalanceAccumulated } = Institution;

const figures = statement(
  'Income and expenditure',
  'आय और व्यय',
  atLeastNil(
    line(
      '6',
      BalanceAccumulated,
      line('3', TotRcptVoluntaryContr),
      uncounted('4', GovtGrants),
      minus('5', AmountAppliedObj),
    ),
  ),
);

/**
 * Grants equal to the receipts are accepted, as an institution may live on grants alone.
 */
export const stateFinancedRules = rules(
  placeRules(Institution),
  [TotRcptVoluntaryContr, GovtGrants, AmountAppliedObj].map((field) => required(field)),
  check(GovtGrants, {
    brokenWhen: greater(GovtGrants, TotRcptVoluntaryContr),
    says: [
      'The grants are more than the total receipts, which include them. Correct one of the two.',
      'अनुदान कुल प्राप्तियों से अधिक हैं, जबकि वे उनमें शामिल होते हैं। दोनों में से एक राशि सुधारें।',
    ],
  }),
);

/**
 * The grants must exceed the threshold, so reaching it is not enough: with a portion of 50 and
 * receipts of 1,000,000, grants of 500,000 fail and 500,001 pass. Receipts of 0 are left out,
 * since grants of 0 would then equal the threshold and the check would fail for a row without any
 * income.
 */
export const stateFinancedChecks = checks(
  {
    ScheduleIEIIIDtls_Temp_TotRcptVoluntaryContr50per: fails(
      all(greater(TotRcptVoluntaryContr, 0), atMost(GovtGrants, substantialGrants)),
      [
        `Government grants are not more than ${portions.governmentGrants}% of the receipts. If all institutions together receive up to ${en(limits.receiptsOfSmallInstitutions)}, choose section 10(23C)(iiiad) or (iiiae) under “General information” instead: it exempts them all. If they receive more, take the organisation’s own rent, interest and gains out of line 3: add them to another institution whose grants stay above ${portions.governmentGrants}%, or enter them under their heads. If the grants are still too low, delete the row of this institution, and enter its income under the heads of income; with a registration under section 12AB you can claim section 11 for the whole organisation instead. If it is the only institution, or you claim section 11, correct the exemption under “General information”.`,
        `सरकारी अनुदान प्राप्तियों के ${portions.governmentGrants} % से अधिक नहीं हैं। यदि सभी संस्थाओं की प्राप्तियाँ मिलाकर ${hi(limits.receiptsOfSmallInstitutions)} तक हैं, तो इसके बजाय "सामान्य जानकारी" में धारा 10(23ग)(iiiकघ) या (iiiकङ) चुनें: उसमें सभी को छूट है। यदि वे अधिक हैं, तो संगठन का अपना किराया, ब्याज और अभिलाभ पंक्ति 3 से निकालें: उसे ऐसी अन्य संस्था में जोड़ें जिसके अनुदान ${portions.governmentGrants} % से अधिक रहें, या उनके शीर्षों में भरें। यदि अनुदान फिर भी कम हैं, तो इस संस्था की प्रविष्टि हटाएँ, और इसकी आय उसके शीर्षों में भरें; धारा 12कख का पंजीकरण हो, तो इसके बजाय पूरे संगठन के लिए धारा 11 की छूट का दावा हो सकता है। यदि यही एकमात्र संस्था है, या धारा 11 का दावा है, तो "सामान्य जानकारी" में छूट सुधारें।`,
      ],
    ),
  },
  Institution,
);

/**
 * The check is among the elements of the row, and so reads the amounts of the institution being
 * edited.
 */
export default page('one_page_modules1_itr7/schedule_ie_3_itr7', {
  title: ['Institutions financed by the Government', 'सरकार द्वारा वित्तपोषित संस्थाएँ'],
  review: 'preview_screens_2_itr7/preview_schedule_ie3_itr7',
  body: [
    rowsInEditor(['Institutions', 'संस्थाएँ'], Institution, {
      columns: [
        Institution.TownCityDistrict,
        TotRcptVoluntaryContr,
        GovtGrants,
        AmountAppliedObj,
        BalanceAccumulated,
      ],
      elements: [place(Institution), figures, stateFinancedChecks],
      csv: true,
    }),
  ],
});
