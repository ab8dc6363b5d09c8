import { inWords, outcomeWhen, values } from '../define';
import { Applies } from '../ticks';
import { TaxesPaid } from '../schedules/taxes-paid/fields';
import { ComputationOfTaxLiability } from '../tax/fields';
import { result } from '../tax/result-totals';
import { PartB_TI } from '../total-income/exempt-fields';
import { PartB_TI3 } from '../total-income/lost-exemption-fields';
import { PartB_TI2 } from '../total-income/taxed-fields';

const incomes = [
  [Applies.exemptIncome, PartB_TI.TotalIncome],
  [Applies.taxedIncome, PartB_TI2.GrossTotalIncome],
  [Applies.lostExemption, PartB_TI3.TotIncome],
] as const;

/** What the return comes to, for whoever signs it: it stands under the title in print. */
export const inShort = [
  ...incomes.map(([applies, income]) => outcomeWhen(applies, inWords(income, 'Total income', 'कुल आय'))),
  values(
    inWords(
      ComputationOfTaxLiability.AggregateTaxInterestLiability,
      'Tax, interest and fee',
      'कर, ब्याज और शुल्क',
    ),
    TaxesPaid.TotalTaxesPaid,
  ),
  ...result,
];
