import { portions } from '../../../law/year';
import { Wizard } from '../../choice/fields';
import { lacksSpecialRates } from '../../choice/shared';
import {
  amount,
  checks,
  compute,
  entity,
  rules,
  warn,
  warns,
  less,
  all,
  any,
  equal,
  greater,
  hasEntriesIn,
  rupees,
  sum,
  total,
  not,
  isYes,
} from '../../define';
import { Activities } from '../../general/activity-fields';
import { HeldUnlistedEqShrPrYrDtls as UnlistedShares } from '../../general/table-fields';
import { mayBeCommercial } from '../../general/trade-shared';
import { Incomes, mustApplyIncome } from '../../ticks';
import { ReplacedAsset } from '../application/fields';
import { Local, ScheduleVC } from '../contributions/fields';
import { PassedThrough } from '../pass-through/totals';
import { Schedule115BBI } from '../specified-income/fields';
import { Certified } from '../taxes-paid/certified-checks';
import { ScheduleAI as Income } from './fields';

/** Who takes donations or grants for receipts from the objects enters the same amount twice. */
export const isInScheduleVC = all(
  mustApplyIncome,
  greater(Income.RecptMainObj, 0),
  any(
    ...[
      Local.GrantsReceivedFormGovt,
      Local.GrantsReceivedFromCompanie,
      Local.OtherSpecificGrants,
      Local.OtherDonation,
      ScheduleVC.TotalContribution,
    ].map((contribution) => equal(Income.RecptMainObj, contribution)),
  ),
);

/** The price of the asset that Schedule A asks for stands where its gain belongs. */
export const isWholePrice = all(
  mustApplyIncome,
  greater(ReplacedAsset.OldPrice, 0),
  equal(Income.NetConsdrnTrnsfrCapAsst, ReplacedAsset.OldPrice),
);

export const SoldAssets = entity('SoldAssets', false, {
  prices: amount('Sale prices known so far', 'अब तक ज्ञात विक्रय मूल्य'),
});
export default rules(
  compute(SoldAssets.prices, total(Certified.gains, sum(UnlistedShares.SaleConsideration))),
);

/** What was sold may have brought no gain. */
export const lacksGain = warn(Income.NetConsdrnTrnsfrCapAsst, {
  when: mustApplyIncome,
  brokenWhen: all(
    any(isYes(Wizard.schCG_flg), greater(SoldAssets.prices, 0)),
    equal(Income.NetConsdrnTrnsfrCapAsst, 0),
    not(hasEntriesIn(Incomes.gains)),
  ),
  says: [
    `By your answers a capital asset was sold (sale prices known so far: ${rupees(SoldAssets.prices)}), but line 8 has no gain. Was the cost as high as the price, or higher, or is the gain in Schedule 115BBI or VDA?`,
    `आपके उत्तरों के अनुसार कोई पूंजी आस्ति बेची गई (अब तक ज्ञात विक्रय मूल्य: ${rupees(SoldAssets.prices)}), पर पंक्ति 8 में कोई अभिलाभ नहीं है। क्या लागत विक्रय मूल्य के बराबर या उससे अधिक थी, या अभिलाभ अनुसूची 115खखझ या वीडीए में है?`,
  ],
});

export const incomeChecks = checks({
  TempScheduleAI_OthersIncDtls_Temp_TotPTIAmountOfInc: warns(
    less(Income.PassThroughIncome, PassedThrough.toScheduleAI),
    [
      `Schedule PTI has ${rupees(PassedThrough.toScheduleAI)} of pass-through income, but line 9 a only ${rupees(Income.PassThroughIncome)}. Is the rest in line 4 of Schedule 115BBI, as section 11(5) forbids that fund? If not, enter all of it in line 9 a alone.`,
      `अनुसूची पीटीआई में ${rupees(PassedThrough.toScheduleAI)} की पास-थ्रू आय है, पर पंक्ति 9 a में केवल ${rupees(Income.PassThroughIncome)}। क्या बाकी आय अनुसूची 115खखझ की पंक्ति 4 में है, क्योंकि धारा 11(5) उस निधि की अनुमति नहीं देती? यदि नहीं, तो पूरी आय केवल पंक्ति 9 a में भरें।`,
    ],
    { when: mustApplyIncome, at: [Income.PassThroughIncome] },
  ),
  Unentered_SpecialRatesOfTrust: warns(
    all(
      lacksSpecialRates,
      equal(total(Income.NetConsdrnTrnsfrCapAsst, Income.OtherIncome), 0),
      // What was not spent comes there by itself.
      equal(Schedule115BBI.Total, Schedule115BBI.IncAccumulated15Per),
    ),
    [
      'Under “Help me choose” you said that there was income taxed at a special rate, but none is entered. Was there neither a gain (line 8), nor winnings (line 9 b), nor an anonymous donation (also in D i of Schedule VC)?',
      '"चुनने में मेरी सहायता करें" में आपने बताया कि विशेष दर पर कर योग्य आय थी, पर वह कहीं भरी नहीं गई। क्या न अभिलाभ (पंक्ति 8) हुआ, न जीत की राशि (पंक्ति 9 b) मिली, न अनाम संदान (अनुसूची वीसी के D i में भी)?',
    ],
    { when: all(mustApplyIncome, not(isYes(Wizard.schCG_flg))) },
  ),
  ScheduleAI_Temp_FromTrade: warns(
    mayBeCommercial,
    [
      `Lines 2 and 3 have ${rupees(Income.RecptsIncidentalObj)} and ${rupees(Income.Rent)}, more than ${portions.commercialReceipts}% of all receipts. Did trade, such as a hall let by the day, bring no more than ${portions.commercialReceipts}%? If not, the exemption of the year is lost (section 2(15)), and “Activities, changes and audits” asks about it.`,
      `पंक्ति 2 और 3 में ${rupees(Income.RecptsIncidentalObj)} और ${rupees(Income.Rent)} हैं, जो कुल प्राप्तियों के ${portions.commercialReceipts} % से अधिक हैं। क्या व्यापार से, जैसे दिन के हिसाब से किराए पर दिए गए हॉल से, ${portions.commercialReceipts} % से अधिक नहीं आया? यदि नहीं, तो वर्ष की छूट नहीं मिलती (धारा 2(15)), और "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में इसका प्रश्न है।`,
    ],
    { at: [Activities.ActivityNature2_15] },
  ),
});
