/*
 * Assigns the entities of the updated return to two chapters, both switched on by the same flag,
 * `Applies.updated`. The tax chapter takes its entities from the exports of `tax-fields`, so the
 * two stay in step.
 */
import { chapter } from '../define';
import * as AdditionalTax from './tax-fields';
import { Applies } from '../ticks';
import * as Updated from './fields';

export const partA1398A = chapter('Updated return', 'अद्यतन विवरणी', {
  code: ['Part A 139(8A)', 'भाग क 139(8क)'],
  pages: ['personal_info_139_8a_itr7'],
  flag: Applies.updated.key,
  entities: [
    Updated.Applicable_139_8A,
    Updated.PartA_139_8A,
    Updated.UpdatingInc,
    Updated.UnabsorbedDepreciationYearDtls,
  ],
});

/**
 * `Object.values` picks up each export of `tax-fields`, so a helper exported there would land
 * among the entities.
 */
export const partBATI = chapter('Tax on the updated return', 'अद्यतन विवरणी पर कर', {
  code: ['Part B-ATI', 'भाग ख-एटीआई'],
  pages: ['Schedule_ATI_ITR7'],
  flag: Applies.updated.key,
  entities: Object.values(AdditionalTax),
});
