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

export const stateFinancedRules = rules(
  placeRules(Institution),
  [TotRcptVoluntaryContr, GovtGrants, AmountAppliedObj].map((field) => required(field)),
  check(GovtGrants, {
    brokenWhen: greater(GovtGrants, TotRcptVoluntaryContr),
    says: [
      'The grants are more than the total receipts. Enter at most the total receipts.',
      'अनुदान कुल प्राप्तियों से अधिक है। अधिकतम कुल प्राप्तियों जितनी राशि भरें।',
    ],
  }),
);

export const stateFinancedChecks = checks(
  {
    ScheduleIEIIIDtls_Temp_TotRcptVoluntaryContr50per: fails(
      all(greater(TotRcptVoluntaryContr, 0), atMost(GovtGrants, substantialGrants)),
      [
        `Government grants are not more than ${portions.governmentGrants}% of the receipts. If line 3 holds the organisation’s own rent, interest and gains, take them out: add them to another institution whose grants stay above ${portions.governmentGrants}%, or enter them under their heads. If line 3 is right, delete the row of this institution: if all institutions together receive up to ${en(limits.receiptsOfSmallInstitutions)}, this one is exempt under section 10(23C)(iiiad) or (iiiae), otherwise its income belongs under the heads of income. If it is the only institution, correct the exemption under “General information”, too.`,
        `सरकारी अनुदान प्राप्तियों के ${portions.governmentGrants} % से अधिक नहीं है। यदि पंक्ति 3 में संगठन का अपना किराया, ब्याज और अभिलाभ है, तो उसे निकालें: उसे ऐसी अन्य संस्था में जोड़ें जिसके अनुदान ${portions.governmentGrants} % से अधिक रहें, या उनके शीर्षों में भरें। यदि पंक्ति 3 सही है, तो इस संस्था की प्रविष्टि हटाएँ: यदि सभी संस्थाओं की प्राप्तियाँ मिलाकर ${hi(limits.receiptsOfSmallInstitutions)} तक हैं, तो इस संस्था को धारा 10(23ग)(iiiकघ) या (iiiकङ) के अधीन छूट है, नहीं तो उसकी आय आय के शीर्षों में आती है। यदि यही एकमात्र संस्था है, तो "सामान्य जानकारी" में छूट भी सुधारें।`,
      ],
    ),
  },
  Institution,
);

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
