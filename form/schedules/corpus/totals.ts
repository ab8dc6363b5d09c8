/** The corpus in Schedule J and in the balance sheet, and in Schedule R, which explains a difference. */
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

/** Whether only the balance sheet shows corpus, so that Schedule J has to be filled in first. */
export const isMissingInJ = all(
  not(hasRows(CorpusFunds)),
  notEqual(
    total(CorpusOutOfDonation.ClosingBalance, OtherCorpusReceived.ClosingBalance, CorpOthThan.ClosingBalance),
    total(OwnFund.Corpus80G, OwnFund.OtherCorpus),
  ),
);

/**
 * New corpus donations that were surely applied or invested: investments count only as far as corpus of earlier years
 * can't account for them. Investments in other modes are included, because section 115BBI taxes them separately.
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

/**
 * Corpus of notified places that is now deemed to be income (Explanation 3B to section 11(1)), because it is held in
 * other modes and was never taxed.
 */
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
