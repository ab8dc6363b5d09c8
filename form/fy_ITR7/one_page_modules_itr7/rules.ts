import { compute, formula, isYes, matches, rules } from '../../define';
import { AssesseeRep, Questions } from '../general1_itr7/fields';
import { Verifier } from './fields';

export default rules(
  compute(Verifier.Prefill_Rep_PAN, formula`${AssesseeRep.RepPAN}`, {
    when: isYes(Questions.AsseseeRepFlg),
    proposes: true,
  }),
  matches(Verifier.Prefill_Rep_PAN, '.{3}P.*', {
    says: [
      'This is not the PAN of an individual: its fourth letter would be P. Enter that of the person who signs.',
      'यह किसी व्यक्ति का पैन नहीं है: उसका चौथा अक्षर P होता है। हस्ताक्षर करने वाले व्यक्ति का पैन भरें।',
    ],
  }),
);
