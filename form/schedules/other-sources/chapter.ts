/*
 * Collects the entities of Schedule OS. Three field modules are taken in whole, so any value they
 * export must be an entity; from normal-rate-fields only the one named here is used.
 */
import { chapter } from '../../define';
import * as AtSpecialRates from './special-rate-fields';
import * as ByPeriod from './by-period-fields';
import * as OtherSources from './fields';
import { Incomes } from '../../ticks';
import { OthersIncDtlOS } from './normal-rate-fields';

export const scheduleOS = chapter('Income from other sources', 'अन्य स्रोतों से आय', {
  code: ['Schedule OS', 'अनुसूची ओएस'],
  pages: ['Schedule_OS_ITR7'],
  flag: Incomes.other.key,
  entities: [
    ...Object.values(OtherSources),
    ...Object.values(AtSpecialRates),
    ...Object.values(ByPeriod),
    OthersIncDtlOS,
  ],
});
