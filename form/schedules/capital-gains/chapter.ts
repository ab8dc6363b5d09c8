/*
 * Gathers the entities of all field modules for capital gains into one chapter, with its name,
 * code, pages and the tick that belongs to it. Whole modules are spread, so an entity exported
 * from one of them joins the chapter without a change here.
 */
import { chapter } from '../../define';
import * as DeemedGains from './deemed-and-pass-through-fields';
import * as GainsByPeriod from './by-period-fields';
import * as GainsSetOff from './set-off-fields';
import * as GainsUnderTreaties from './treaty-fields';
import * as Land from './land-fields';
import * as OfNonResidents from './non-resident-fields';
import * as OtherAssets from './other-asset-fields';
import * as Reinvested from './deduction-fields';
import * as Securities from './security-fields';
import { Incomes } from '../../ticks';

/**
 * As everything a field module exports ends up in this list, those modules must export nothing but
 * entities. EquityMFonSTTTotal is the one exception that is filtered out.
 */
export const scheduleCG = chapter('Capital gains', 'पूंजी अभिलाभ', {
  code: ['Schedule CG', 'अनुसूची सीजी'],
  pages: ['Schedule_CG_Home_Screen_itr7', 'capital_assets_sold_itr7'],
  flag: Incomes.gains.key,
  entities: [
    ...Object.values(Land),
    ...Object.values(Securities).filter((entity) => entity !== Securities.EquityMFonSTTTotal),
    ...Object.values(OtherAssets),
    ...Object.values(OfNonResidents),
    ...Object.values(DeemedGains),
    ...Object.values(GainsUnderTreaties),
    ...Object.values(Reinvested),
    ...Object.values(GainsSetOff),
    ...Object.values(GainsByPeriod),
  ],
});
