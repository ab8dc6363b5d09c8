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
import { mayBeCommercial, Received } from '../../general/trade-shared';
import { Incomes, mustApplyIncome } from '../../ticks';
import { ReplacedAsset } from '../application/fields';
import { AnonymousDonations, Local, ScheduleVC } from '../contributions/fields';
import { PassedThrough } from '../pass-through/totals';
import { Schedule115BBI } from '../specified-income/fields';
import { Certified } from '../taxes-paid/certified-checks';
import { ScheduleAI as Income, ScheduleAI_OthersIncDtls } from './fields';

/** Whether Schedule VC has the same amount. Donations or grants were then entered as receipts from the objects, too. */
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

/** Whether the line for the gain has the full price of the asset, as it was entered in Schedule A. */
export const isWholePrice = all(
  mustApplyIncome,
  greater(ReplacedAsset.OldPrice, 0),
  equal(Income.NetConsdrnTrnsfrCapAsst, ReplacedAsset.OldPrice),
);

export const SoldAssets = entity('SoldAssets', false, {
  prices: amount('Sale prices entered elsewhere', 'अन्यत्र भरे गए विक्रय मूल्य'),
});
export default rules(
  compute(SoldAssets.prices, total(Certified.gains, sum(UnlistedShares.SaleConsideration))),
);

/** Only a warning, since a sale may bring no gain. */
export const lacksGain = warn(Income.NetConsdrnTrnsfrCapAsst, {
  when: mustApplyIncome,
  brokenWhen: all(
    any(isYes(Wizard.schCG_flg), greater(SoldAssets.prices, 0)),
    equal(Income.NetConsdrnTrnsfrCapAsst, 0),
    not(hasEntriesIn(Incomes.gains)),
  ),
  says: [
    `By your answers a capital asset was sold (sale prices entered elsewhere: ${rupees(SoldAssets.prices)}), but line 8 has no gain. Was the cost as high as the price, or higher, or is the gain in Schedule 115BBI or VDA?`,
    `आपके उत्तरों के अनुसार कोई पूंजी आस्ति बेची गई (अन्यत्र भरे गए विक्रय मूल्य: ${rupees(SoldAssets.prices)}), पर पंक्ति 8 में कोई अभिलाभ नहीं है। क्या लागत विक्रय मूल्य के बराबर या उससे अधिक थी, या अभिलाभ अनुसूची 115खखझ या वीडीए में है?`,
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
      // Whether Schedule 115BBI has nothing but unspent income. The program copies that, so the user has entered no
      // other income there.
      equal(Schedule115BBI.Total, Schedule115BBI.IncAccumulated15Per),
    ),
    [
      `Under “Help me choose” you said that there was income taxed at a special rate, but none is entered. Income that was not spent needs no entry. Did you mean only that?`,
      `"चुनने में मेरी सहायता करें" में आपने बताया कि विशेष दर पर कर योग्य आय थी, पर वह कहीं भरी नहीं गई। खर्च न हुई आय को अलग से भरना नहीं पड़ता। क्या आपका मतलब केवल उसी से था?`,
    ],
    {
      when: all(mustApplyIncome, not(isYes(Wizard.schCG_flg))),
      causes: [
        [
          [
            'A gain on something that was sold: enter it in line 8',
            'बेची गई किसी आस्ति पर अभिलाभ: उसे पंक्ति 8 में भरें',
          ],
          Income.NetConsdrnTrnsfrCapAsst,
        ],
        [
          ['Winnings, as of a lottery: enter them in line 9 b', 'जीत की राशि, जैसे लॉटरी की: उसे पंक्ति 9 b में भरें'],
          ScheduleAI_OthersIncDtls.OthNatOfInc,
        ],
        [
          [
            'Donations from unknown givers: enter them in D i of Schedule VC, too',
            'अज्ञात लोगों से मिले संदान: उन्हें अनुसूची वीसी के D i में भी भरें',
          ],
          AnonymousDonations.AggregateAnonymousDonations,
        ],
        [
          [
            'There was no such income: answer No under “Help me choose”',
            'ऐसी कोई आय नहीं थी: "चुनने में मेरी सहायता करें" में "नहीं" चुनें',
          ],
          Wizard.schSI_flg,
        ],
      ],
    },
  ),
  ScheduleAI_Temp_FromTrade: warns(
    mayBeCommercial,
    [
      `Lines 2 and 3 have ${rupees(Income.RecptsIncidentalObj)} and ${rupees(Income.Rent)}, more than ${portions.commercialReceipts}% of all receipts, ${rupees(Received.inAll)}. Your own shop or a hall let by the day is trade, letting for long is not. Did trade bring ${portions.commercialReceipts}% or less?`,
      `पंक्ति 2 और 3 में ${rupees(Income.RecptsIncidentalObj)} और ${rupees(Income.Rent)} हैं, जो कुल प्राप्तियों ${rupees(Received.inAll)} के ${portions.commercialReceipts} % से अधिक हैं। अपनी दुकान या दिन के हिसाब से दिया गया हॉल व्यापार है, लंबे समय के लिए किराए पर देना नहीं। क्या व्यापार से ${portions.commercialReceipts} % या उससे कम आया?`,
    ],
    {
      at: [Activities.ActivityNature2_15],
      causes: [
        [
          [
            'More came from trade, and the exemption of the year is lost (section 2(15)): answer Yes about trade under “Activities, changes and audits”',
            'व्यापार से अधिक आया, और वर्ष की छूट नहीं मिलती (धारा 2(15)): "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में व्यापार के प्रश्न पर "हाँ" चुनें',
          ],
          Activities.ActivityNature2_15,
        ],
      ],
    },
  ),
});
