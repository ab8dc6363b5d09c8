import { chapter, type Entity } from '../define';
import * as PartB1 from './exempt-fields';
import * as PartB2 from './taxed-fields';
import * as PartB3 from './lost-exemption-fields';
import { Applies } from '../ticks';

/**
 * Returns the entities that are removed while a part does not apply. Two are left out, because entities whose names
 * begin with theirs would be removed, too; the formulas of these two have the condition instead.
 */
const ofTotalIncome = (part: Record<string, Entity>) =>
  Object.values(part).filter((entity) => entity !== PartB1.ProfBusGain && entity !== PartB3.ShortTerm3);

export const partB1 = chapter('Total income', 'कुल आय', {
  code: ['Part B1', 'भाग ख1'],
  pages: ['partb_ti_itr7'],
  flag: Applies.exemptIncome.key,
  follows: true,
  entities: ofTotalIncome(PartB1),
});

export const partB2 = chapter('Total income', 'कुल आय', {
  code: ['Part B2', 'भाग ख2'],
  pages: ['partb_ti_B2_itr7'],
  flag: Applies.taxedIncome.key,
  follows: true,
  entities: ofTotalIncome(PartB2),
});

export const partB3 = chapter('Total income', 'कुल आय', {
  code: ['Part B3', 'भाग ख3'],
  pages: ['partb_ti_B3_itr7'],
  flag: Applies.lostExemption.key,
  follows: true,
  entities: ofTotalIncome(PartB3),
});
