/*
 * Asks for the PAN of the person who submits the return, and proposes that of the representative
 * assessee if there is one.
 */
import { compute, entity, isYes, rules, text } from '../define';
import { ifPersonal, isPanOf } from '../common-rules';
import { PAN } from '../formats';
import { AssesseeRep, FilingQuestions } from '../general/fields';

/**
 * Shares 'ITRForm7.Verification' with `Declaration`, but its field stands on the summary page.
 */
export const Verifier = entity('Newpagefields', 'ITRForm7.Verification', {
  Prefill_Rep_PAN: text('PAN of the person who submits the return', 'विवरणी जमा करने वाले व्यक्ति का पैन', {
    format: PAN,
    help: [
      'Only if the return is submitted with that person’s own login and not with that of the organisation.',
      'केवल यदि विवरणी संगठन के नहीं, बल्कि उस व्यक्ति के अपने लॉगिन से जमा होती है।',
    ],
  }),
});

/**
 * The PAN is only proposed.
 */
export default rules(
  compute(Verifier.Prefill_Rep_PAN, ifPersonal(AssesseeRep.RepPAN), {
    when: isYes(FilingQuestions.AsseseeRepFlg),
    proposes: true,
  }),
  isPanOf('individual', Verifier.Prefill_Rep_PAN),
);
