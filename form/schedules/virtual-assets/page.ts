/*
 * Defines the rules of the schedule and the page that lists its transfers. Each row's income is
 * computed from its consideration and cost, and the rows are then summed by head into the totals
 * shown with the list. The rows themselves are added and edited on separate pages.
 */
import { rateOf } from '../../../law/year';
import {
  check,
  checks,
  compute,
  equal,
  formula,
  greater,
  note,
  notBelowZero,
  page,
  required,
  requiredAll,
  rowsOnPages,
  rules,
  shownWhen,
  silent,
  sum,
} from '../../define';
import { inTheYear, needsCost } from '../../common-rules';
import { isExempt, noteOnInstitutions } from '../../exempt-heads';
import { ScheduleVDA as Total, ScheduleVDADtls as Asset } from './fields';

/**
 * Losses are cut to zero in each row before anything is summed, and the order matters. Under the
 * same head, a sale for 500 that cost 200 gives 300, and one for 100 that cost 400 gives 0, so the
 * total is 300; summing first would give 0. Acquisition and transfer on the same day are accepted,
 * because the check needs a later acquisition.
 */
export const assetRules = rules(
  requiredAll([Asset.DateOfAcq, Asset.DateOfTransfer, Asset.HeadOfIncome]),
  required(Asset.CostOfAcquisition, { says: needsCost }),
  required(Asset.Consideration),
  check(Asset.DateOfAcq, {
    brokenWhen: greater(Asset.DateOfAcq, Asset.DateOfTransfer),
    says: [
      'The date of acquisition is after the date of transfer. Correct one of the two dates.',
      'अर्जन की तारीख अंतरण की तारीख के बाद की है। दोनों में से एक तारीख सुधारें।',
    ],
  }),
  inTheYear(Asset.DateOfTransfer),
  // Section 115BBH(2): no loss is set off, not even against the gain from another such asset.
  compute(Asset.Income, notBelowZero(formula`${Asset.Consideration} - ${Asset.CostOfAcquisition}`)),
  compute(Total.TotalVDAOfBP, sum(Asset.Income, equal(Asset.HeadOfIncome, 'BP'))),
  compute(Total.TotalVDAOfCG, sum(Asset.Income, equal(Asset.HeadOfIncome, 'CG'))),
);

/** The totals are computed from the rows, so they always agree. */
export const totalChecks = checks({
  ScheduleVDA_Temp_TotalVDAOfBP_Sum: silent,
  ScheduleVDA_Temp_TotalVDAOfCG_Sum: silent,
});

/**
 * The rate in the texts comes from rateOf, so that it follows the law module. The paths for
 * review, adding and editing recur in the modules of those pages, with the same spelling, and have
 * to be changed together.
 */
export default page('Scheduele_VDA_itr7/Schedule_VDA_ITR7', {
  title: ['Virtual digital assets', 'आभासी डिजिटल आस्तियाँ'],
  help: [
    `Crypto-currency, tokens and the like that were sold or exchanged in the year. The income is taxed at ${rateOf('5BBH_CG')}%.`,
    `क्रिप्टो-मुद्रा, टोकन आदि जो वर्ष में बेचे या विनिमय किए गए। आय पर ${rateOf('5BBH_CG')} % कर लगता है।`,
  ],
  review: 'Scheduele_VDA_itr7/Preview_Schedule_VDA_ITR7',
  body: [
    shownWhen(
      isExempt('gains'),
      note(
        `The exemption that is claimed covers gains on crypto-currency and tokens, so enter none of them here. Only a taxed business in them belongs here. Its income is taxed at ${rateOf('5BBH_CG')}%.`,
        `जिस छूट का दावा है वह क्रिप्टो-मुद्रा और टोकन के अभिलाभ पर भी है, इसलिए उन्हें यहाँ न भरें। यहाँ केवल उनका कर योग्य कारबार आता है। उसकी आय पर ${rateOf('5BBH_CG')} % कर लगता है।`,
      ),
    ),
    noteOnInstitutions,
    rowsOnPages(['Transfers of the year', 'वर्ष के अंतरण'], Asset, {
      add: 'Add_details_to_Schedule_VDA_ITR7',
      edit: 'Edit_details_to_Schedule_VDA_ITR7',
      totals: [Total.TotalVDAOfBP, Total.TotalVDAOfCG],
      csv: true,
    }),
    totalChecks,
  ],
});
