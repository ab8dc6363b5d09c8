import { total, sum, notBelowZero } from '../../define';
import { Schedule112A } from '../shares-and-units/fields';
import { ShortTermCapGain as Short, LongTermCapGain as Long } from './deemed-and-pass-through-fields';
import { SaleofLandBuildStcgType, SaleofLandBuildLtcgType } from './land-fields';
import { SaleOnOtherAssets, SaleofAssetNA } from './other-asset-fields';
import {
  EquityMFonSTT,
  SlumpSaleInStcg,
  SlumpSaleInLtcg,
  SaleofBondsDebntr,
  Proviso112Applicabledtls,
} from './security-fields';
import * as NonResident from './non-resident-fields';

/** What the sales brought in, and gains that have no sale here: no profit in the accounts can be higher. */
export const received = total(
  ...[SaleofLandBuildStcgType, SaleofLandBuildLtcgType, EquityMFonSTT, NonResident.NRIOnSec112and115Dtls].map(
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
    Short.PassThrIncNatureSTCG,
    Long.PassThrIncNatureLTCG,
  ].map(notBelowZero),
);
