/*
 * Joins the rules of the sample pages into one list, including those written beside the pages they
 * concern. The total is computed over three tables, and the check on TempTotal then judges that
 * total.
 */
import { check, compute, formula, greater, required, rules, sum, warn } from '../../../../form/define';
import { Donation, Loan, Project, Sample, Visit } from './fields';
import { manyRules } from './sample_many';
import { computedRules } from './sample_statement';

/**
 * Donations of 100, budgets of 200 and loans of 300 give a total of 600.
 */
export default rules(
  manyRules,
  computedRules,
  required(Sample.Name),
  warn(Sample.Amt, {
    brokenWhen: greater(Sample.Amt, 10_000_000),
    says: ['This is more than 1 crore. Is it right?', 'यह 1 करोड़ से अधिक है। क्या यह सही है?'],
    causes: [[['It is a profit: enter it there', 'यह लाभ है: उसे वहाँ भरें'], Sample.Loss]],
  }),
  required(Donation.Donor),
  required(Donation.Amt),
  required(Project.Title),
  required(Project.Stages.Stage),
  required(Loan.Lender),
  required(Visit.Place),
  compute(Sample.Total, formula`${sum(Donation.Amt)} + ${sum(Project.Budget)} + ${sum(Loan.Amt)}`),
  check(Sample.TempTotal, {
    brokenWhen: greater(Sample.Total, 1_000_000_000),
    says: ['The tables come to more than 100 crore.', 'तालिकाओं का योग 100 करोड़ से अधिक है।'],
  }),
);
