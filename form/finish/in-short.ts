import { inWords, outcomeWhen, values, type Field } from '../define';
import { TaxesPaid } from '../schedules/taxes-paid/fields';
import { ComputationOfTaxLiability } from '../tax/fields';
import { result } from '../tax/result-totals';
import { partBTI } from '../whole-return';

/** What is due, what was paid and what that leaves, below the given fields. */
export const outcomeBelow = (...fields: Field[]) => [
  values(
    ...fields,
    inWords(
      ComputationOfTaxLiability.AggregateTaxInterestLiability,
      'Tax, interest and fee',
      'कर, ब्याज और शुल्क',
    ),
    TaxesPaid.TotalTaxesPaid,
  ),
  ...result,
];

/** What the return comes to, for whoever signs it: it stands under the title in print. */
export const inShort = [
  ...Object.values(partBTI).map(({ applies, totalIncome }) =>
    outcomeWhen(applies, inWords(totalIncome, 'Total income', 'कुल आय')),
  ),
  ...outcomeBelow(),
];
