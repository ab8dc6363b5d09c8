import { portions } from '../../../law/year';
import { Wizard } from '../../choice/fields';
import { lacksSpecialRates } from '../../choice/shared';
import {
  checks,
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

/** What was sold may have brought no gain. */
export const lacksGain = warn(Income.NetConsdrnTrnsfrCapAsst, {
  when: mustApplyIncome,
  brokenWhen: all(
    any(
      isYes(Wizard.schCG_flg),
      greater(Certified.gains, 0),
      greater(sum(UnlistedShares.SaleConsideration), 0),
    ),
    equal(Income.NetConsdrnTrnsfrCapAsst, 0),
    not(hasEntriesIn(Incomes.gains)),
  ),
  says: [
    'By your answers a capital asset was sold. Did it bring a gain? That belongs here.',
    'आपके उत्तरों के अनुसार कोई पूंजी आस्ति बेची गई। क्या उस पर अभिलाभ हुआ? वह यहाँ आता है।',
  ],
});

export const incomeChecks = checks({
  TempScheduleAI_OthersIncDtls_Temp_TotPTIAmountOfInc: warns(
    less(Income.PassThroughIncome, PassedThrough.toScheduleAI),
    [
      `Schedule PTI has more pass-through income than the ${rupees(Income.PassThroughIncome)} in line 9 a. Is some of it missing there?`,
      `अनुसूची पीटीआई में पंक्ति 9 a के ${rupees(Income.PassThroughIncome)} से अधिक पास-थ्रू आय है। क्या वहाँ कोई आय छूट गई?`,
    ],
    { when: mustApplyIncome, at: [Income.PassThroughIncome], tooLow: true },
  ),
  Unentered_SpecialRatesOfTrust: warns(
    all(
      lacksSpecialRates,
      equal(total(Income.NetConsdrnTrnsfrCapAsst, Income.OtherIncome), 0),
      // What was not spent comes there by itself.
      equal(Schedule115BBI.Total, Schedule115BBI.IncAccumulated15Per),
    ),
    [
      'Under “Help me choose” you said that there was income taxed at a special rate, but none is entered. Gains belong in line 8, winnings in line 9 b, anonymous donations in D i of Schedule VC, too. If there was none of these, correct your answer.',
      '"चुनने में मेरी सहायता करें" में आपने बताया कि विशेष दर पर कर योग्य आय थी, पर वह कहीं भरी नहीं गई। अभिलाभ पंक्ति 8 में भरें, जीत की राशि पंक्ति 9 b में, अनाम संदान अनुसूची वीसी के D i में भी। यदि इनमें से कुछ नहीं था, तो अपना उत्तर सुधारें।',
    ],
    { when: all(mustApplyIncome, not(isYes(Wizard.schCG_flg))) },
  ),
  ScheduleAI_Temp_FromTrade: warns(
    mayBeCommercial,
    [
      `Lines 2 and 3 have ${rupees(Income.RecptsIncidentalObj)} and ${rupees(Income.Rent)}, more than ${portions.commercialReceipts}% of all receipts. Did trade bring that much, such as a hall let by the day? Then the exemption of the year is lost (section 2(15)): answer Yes to trade under “Activities, changes and audits”.`,
      `पंक्ति 2 और 3 में ${rupees(Income.RecptsIncidentalObj)} और ${rupees(Income.Rent)} हैं, जो कुल प्राप्तियों के ${portions.commercialReceipts} % से अधिक हैं। क्या इतनी राशि व्यापार से आई, जैसे दिन के हिसाब से किराए पर दिए गए हॉल से? तब वर्ष की छूट नहीं मिलती (धारा 2(15)): "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में व्यापार के प्रश्न में "हाँ" चुनें।`,
    ],
    { at: [Activities.ActivityNature2_15] },
  ),
});
