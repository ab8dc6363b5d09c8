/** The corpus stands in Schedule J, in the balance sheet and, where the two differ, in Schedule R. */
import {
  all,
  any,
  equal,
  formula,
  greater,
  grid,
  hasRows,
  line,
  lowerOf,
  not,
  notBelowZero,
  notEqual,
  sum,
  total,
} from '../../define';
import { CorpusFunds } from '../funds/fields';
import { ComparedCorpus, ComparedPlaces, OwnFund } from '../balance-sheet/fields';
import { CorpOthThan, CorpusOutOfDonation, OtherCorpusReceived } from './fields';
import { KIND_OF_CORPUS } from '../../options/investments';

/** Whether there is anything to reconcile. */
export const hasCorpus = any(
  hasRows(CorpusFunds),
  ...[
    OwnFund.Corpus80G,
    OwnFund.OtherCorpus,
    ...[CorpusOutOfDonation, OtherCorpusReceived, CorpOthThan].flatMap((of) => [
      of.Purchase,
      of.Depreciation,
      of.AnyOtherReason,
    ]),
  ].map((amount) => formula`${amount}`),
);

/** Only the balance sheet has one: there is nothing to reconcile yet. */
export const isMissingInJ = all(
  not(hasRows(CorpusFunds)),
  notEqual(
    total(CorpusOutOfDonation.ClosingBalance, OtherCorpusReceived.ClosingBalance, CorpOthThan.ClosingBalance),
    total(OwnFund.Corpus80G, OwnFund.OtherCorpus),
  ),
);

/**
 * What was applied, or invested beyond the corpus of earlier years, whose investments don't cover new donations. That corpus may
 * have become a building long ago, and still stand in the balance. What lies in other modes section 115BBI taxes.
 */
export const newCorpusInvested = sum(
  lowerOf(
    CorpusFunds.ReceivedCorpus,
    total(
      CorpusFunds.AppliedPY,
      notBelowZero(
        formula`${CorpusFunds.Investment_11_5} + ${CorpusFunds.Investment_11_5_Other} - ${CorpusFunds.OpeningBlc} - ${CorpusFunds.AmtInvestedOrDeposited}`,
      ),
    ),
  ),
);

/** Corpus of notified places that is deemed income now (Explanation 3B to section 11(1)): in other modes, and never taxed before. */
export const placesInOtherModes = sum(
  formula`${CorpusFunds.Investment_11_5_Other} - ${CorpusFunds.AmtTaxedInAY}`,
  equal(CorpusFunds.CorpusDonation, KIND_OF_CORPUS.notifiedPlaces),
);
export const hasPlacesInOtherModes = greater(placesInOtherModes, 0);

export const comparedCorpus = grid(
  {},
  line('a', ComparedPlaces, OwnFund.Corpus80G.label),
  line('b', ComparedCorpus, OwnFund.OtherCorpus.label),
);
