import { all, isYes, equal, total, not, any, hasEntriesIn } from '../define';
import { Incomes, ScheduleWizard } from '../ticks';
import { AnonymousDonations } from '../schedules/contributions/fields';
import { OtherSources } from '../schedules/other-sources/fields';
import { Wizard } from './fields';

/**
 * Whether anything was sold. Entries count, not amounts: a gain may be nil, for example if it was invested in bonds.
 */
export const hasSales = any(
  ...[Incomes.gains, Incomes.passThrough, ScheduleWizard.VDAFlg].map((flag) => hasEntriesIn(flag)),
);

/** Whether the user said that there is income at a special rate, but has entered none under any head. */
export const lacksSpecialRates = all(
  isYes(Wizard.schSI_flg),
  equal(total(OtherSources.IncChrgblSplRates, AnonymousDonations.AggregateAnonymousDonations), 0),
  not(hasSales),
);
