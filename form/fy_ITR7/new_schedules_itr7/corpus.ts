/** The corpus stands in Schedule J, in the balance sheet and, where the two differ, in Schedule R. */
import { all, grid, hasRows, line, not, notEqual, total } from '../../define';
import { ScheduleJ_A1Dtls } from '../one_page_modules_itr7/j';
import { ComparedCorpus, ComparedPlaces, OwnFund } from '../schedule_bs_itr7/bs';
import { CorpOthThan, CorpusOutOfDonation, OtherCorpusReceived } from './r';

/** Only the balance sheet has one: there is nothing to reconcile yet. */
export const isMissingInJ = all(
  not(hasRows(ScheduleJ_A1Dtls)),
  notEqual(
    total(CorpusOutOfDonation.ClosingBalance, OtherCorpusReceived.ClosingBalance, CorpOthThan.ClosingBalance),
    total(OwnFund.Corpus80G, OwnFund.OtherCorpus),
  ),
);

export const comparedCorpus = grid(
  {},
  line('a', ComparedPlaces, OwnFund.Corpus80G.label),
  line('b', ComparedCorpus, OwnFund.OtherCorpus.label),
);
