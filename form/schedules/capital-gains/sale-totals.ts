import { total, sum, notBelowZero } from '../../define';
import { Schedule112A } from '../shares-and-units/fields';
import { ShortTermGains, LongTermGains } from './deemed-and-pass-through-fields';
import { LandHeldBriefly, LandHeldLong } from './land-fields';
import { SaleOnOtherAssets, SaleofAssetNA } from './other-asset-fields';
import {
  EquityMFonSTT,
  SlumpSaleInStcg,
  SlumpSaleInLtcg,
  SaleofBondsDebntr,
  Proviso112Applicabledtls,
} from './security-fields';
import * as NonResident from './non-resident-fields';

/**
 * All that sales brought: their prices, and gains for which no price is entered. The profit on sales in the accounts
 * can't be higher.
 */
export const received = total(
  ...[LandHeldBriefly, LandHeldLong, EquityMFonSTT, NonResident.NRIOnSec112and115Dtls].map(
    ({ FullConsideration }) => sum(FullConsideration),
  ),
  ...[
    SlumpSaleInStcg,
    SlumpSaleInLtcg,
    SaleofBondsDebntr,
    Proviso112Applicabledtls,
    NonResident.NRISecur115AD,
    SaleOnOtherAssets,
    SaleofAssetNA,
  ].map(({ FullConsideration }) => FullConsideration),
  Schedule112A.TotSaleValue,
  ...[
    NonResident.NRIProvisoSec48.StcgSttPaid,
    NonResident.NRIProvisoSec48.StcgSttNotPaid,
    NonResident.NRIProvisoSec48.BalanceCG,
    NonResident.ProvisoSec115AD.BalanceCG,
    SaleOnOtherAssets.DeemedStcgDeprAssets,
    ShortTermGains.PassThrIncNatureSTCG,
    LongTermGains.PassThrIncNatureLTCG,
  ].map(notBelowZero),
);
