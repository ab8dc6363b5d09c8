import { compute, formula, isYes, rules } from '../../define';
import { isPanOf } from '../../common-rules';
import { AssesseeRep, Questions } from '../general1_itr7/fields';
import { Verifier } from './fields';

export default rules(
  // A trustee can be a company, but only a person submits a return.
  compute(
    Verifier.Prefill_Rep_PAN,
    formula`String(${AssesseeRep.RepPAN}).charAt(3) == ${'P'} ? ${AssesseeRep.RepPAN} : null`,
    {
      when: isYes(Questions.AsseseeRepFlg),
      proposes: true,
    },
  ),
  isPanOf('individual', Verifier.Prefill_Rep_PAN),
);
