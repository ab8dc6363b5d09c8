import { inWords, outcomeWhen, values, type Field } from '../define';
import { TaxesPaid } from '../schedules/taxes-paid/fields';
import { ComputationOfTaxLiability } from '../tax/fields';
import { result } from '../tax/result-totals';
import { partBTI } from '../whole-return';

/** The tax due, the taxes paid and the difference, below the given fields. */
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

/** The result of the return in short, for the person who signs it. In print it is below the title. */
export const inShort = [
  ...Object.values(partBTI).map(({ applies, totalIncome }) =>
    outcomeWhen(applies, inWords(totalIncome, 'Total income', 'कुल आय')),
  ),
  ...outcomeBelow(),
];
