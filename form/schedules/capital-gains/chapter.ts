import { chapter } from '../../define';
import * as DeemedGains from './deemed-pass-through';
import * as GainsByPeriod from './by-period';
import * as GainsSetOff from './set-off';
import * as GainsUnderTreaties from './treaty';
import * as Land from './land';
import * as OfNonResidents from './non-residents';
import * as OtherAssets from './other-assets';
import * as Reinvested from './deductions';
import * as Securities from './securities';
import { Incomes } from '../../schedules';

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
