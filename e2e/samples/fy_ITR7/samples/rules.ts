import { check, compute, formula, greater, required, rules, sum } from '../../../../form/define';
import { Donation, Loan, Project, Sample, Visit } from './fields';
import { manyRules } from './sample_many';
import { computedRules } from './sample_statement';

export default rules(
  manyRules,
  computedRules,
  required(Sample.Name),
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
