import {
  all,
  any,
  check,
  compute,
  formula,
  greater,
  hasRows,
  isRepeated,
  line,
  minus,
  not,
  notEqual,
  page,
  required,
  rowsInList,
  rules,
  statement,
} from '../../define';
import { OrdinaryBusiness } from './fields';
import { DedUs35ADSubSec5Dtls as Clause, SpecifiedBusiness } from './speculative-specified-fields';

/**
 * A profit of 500 with additions of 50 and deductions of 100 gives 450 before section 35AD.
 * Capital expenditure of 600 then leaves -150, which is kept here as a loss.
 */
export const specifiedIncome = statement(
  'Income from specified business',
  'विनिर्दिष्ट कारबार से आय',
  line(
    'C',
    SpecifiedBusiness.NetIncome,
    line(
      '',
      SpecifiedBusiness.BeforeUs35AD,
      line('', SpecifiedBusiness.NetPL),
      line('', SpecifiedBusiness.Additions),
      minus('', SpecifiedBusiness.Deductions),
    ),
    minus('', SpecifiedBusiness.DeductionUs35AD),
  ),
);

export const specifiedBusinesses = rowsInList(
  ['Specified businesses, section 35AD(5)', 'विनिर्दिष्ट कारबार, धारा 35कघ(5)'],
  Clause,
);

/**
 * The profit is tested for "not equal to 0", so a loss also needs a row that names the business.
 */
export const specifiedRules = rules(
  compute(SpecifiedBusiness.NetPL, formula`${OrdinaryBusiness.PLUs35AD}`),
  required(Clause.DedUs35ADSubSec5),
  check(Clause.DedUs35ADSubSec5, {
    brokenWhen: isRepeated(Clause, Clause.DedUs35ADSubSec5),
    says: ['This business is listed twice. Delete one of the rows.', 'यह कारबार यहाँ दो बार है। एक पंक्ति हटाएँ।'],
  }),
  check(SpecifiedBusiness.DeductionUs35AD, {
    brokenWhen: all(
      any(notEqual(SpecifiedBusiness.NetPL, 0), greater(SpecifiedBusiness.DeductionUs35AD, 0)),
      not(hasRows(Clause)),
    ),
    says: ['Say below which specified business this is.', 'नीचे बताएँ कि यह कौन-सा विनिर्दिष्ट कारबार है।'],
  }),
);

export default page('schedule_bp_itr7/income_from_specifd_business_7', {
  title: ['Specified business', 'विनिर्दिष्ट कारबार'],
  body: [specifiedIncome, specifiedBusinesses],
});
