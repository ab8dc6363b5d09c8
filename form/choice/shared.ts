import { all, isYes, equal, total, not, any, hasEntriesIn } from '../define';
import { Incomes, ScheduleWizard } from '../ticks';
import { AnonymousDonations } from '../schedules/contributions/fields';
import { OtherSources } from '../schedules/other-sources/fields';
import { Wizard } from './fields';

/** A gain may be nil, such as one that was invested in bonds, and the loss may come from a sale. */
export const hasSales = any(
  ...[Incomes.gains, Incomes.passThrough, ScheduleWizard.VDAFlg].map((flag) => hasEntriesIn(flag)),
);

/** The user said that there is income at a special rate, but none is entered under any head. */
export const lacksSpecialRates = all(
  isYes(Wizard.schSI_flg),
  equal(total(OtherSources.IncChrgblSplRates, AnonymousDonations.AggregateAnonymousDonations), 0),
  not(hasSales),
);
