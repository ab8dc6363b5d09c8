import { all, isYes, equal, total, not, any, hasEntriesIn } from '../define';
import { Incomes, ScheduleWizard } from '../ticks';
import { AnonymousDonations } from '../schedules/contributions/fields';
import { OtherSources } from '../schedules/other-sources/fields';
import { Wizard } from './fields';

/** Gains may come to nothing, as one does that went into bonds, and a sale may have brought the loss. */
export const hasSales = any(
  ...[Incomes.gains, Incomes.passThrough, ScheduleWizard.VDAFlg].map((flag) => hasEntriesIn(flag)),
);

/** Income at a special rate was told of, and none stands under a head. */
export const lacksSpecialRates = all(
  isYes(Wizard.schSI_flg),
  equal(total(OtherSources.IncChrgblSplRates, AnonymousDonations.AggregateAnonymousDonations), 0),
  not(hasSales),
);
