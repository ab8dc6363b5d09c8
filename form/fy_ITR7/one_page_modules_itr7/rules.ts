import { compute, formula, isYes, rules } from '../../define';
import { isPanOf } from '../../common-rules';
import { AssesseeRep, Questions } from '../general1_itr7/fields';
import { Verifier } from './fields';

export default rules(
  compute(Verifier.Prefill_Rep_PAN, formula`${AssesseeRep.RepPAN}`, {
    when: isYes(Questions.AsseseeRepFlg),
    proposes: true,
  }),
  isPanOf('individual', Verifier.Prefill_Rep_PAN),
);
