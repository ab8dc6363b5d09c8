/*
 * Looks for amounts in Schedule AI that do not fit what was answered or entered elsewhere: missing
 * gains, missing pass-through income, donations entered twice, or receipts that may come from
 * trade. Sale prices are first added up in `SoldAssets`, and the two warnings about gains then
 * divide the cases between them: one needs a price above zero, the other a price of zero and a Yes
 * in the wizard. The findings are warnings, not errors, because each can have an innocent reason,
 * which its text asks about.
 */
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
import { farFromTowns } from '../../common-rules';
import { Activities } from '../../general/activity-fields';
import { HeldUnlistedEqShrPrYrDtls as UnlistedShares } from '../../general/table-fields';
import { mayBeCommercial, Received } from '../../general/trade-shared';
import { Incomes, mustApplyIncome } from '../../ticks';
import { AnonymousDonations, Local, ScheduleVC } from '../contributions/fields';
import { PassedThrough } from '../pass-through/totals';
import { Schedule115BBI } from '../specified-income/fields';
import { Certified } from '../taxes-paid/certified-checks';
import { ScheduleAI as Income, ScheduleAI_OthersIncDtls } from './fields';

/**
 * Whether the receipts from the main objects equal an amount in Schedule VC, so that donations or grants were probably
 * entered in both schedules.
 */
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

/**
 * Holds an intermediate sum and has `false` where other entities give their path in the return. As
 * a field, the sum can be compared in both warnings about gains and also be printed in the text of
 * the first.
 */
export const SoldAssets = entity('SoldAssets', false, {
  prices: amount('Sale prices entered elsewhere', 'अन्यत्र भरे गए विक्रय मूल्य'),
});
/**
 * Has to be in force for the warnings about gains to work, since both read this sum. If
 * `Certified.gains` is 5,00,000 and two rows of unlisted shares were sold for 1,00,000 and
 * 2,00,000, the sum is 8,00,000.
 */
export default rules(
  compute(SoldAssets.prices, total(Certified.gains, sum(UnlistedShares.SaleConsideration))),
);

const hasNoGain = all(equal(Income.NetConsdrnTrnsfrCapAsst, 0), not(hasEntriesIn(Incomes.gains)));
/** Only a warning, since a sale may bring no gain. */
export const lacksGain = warn(Income.NetConsdrnTrnsfrCapAsst, {
  when: mustApplyIncome,
  brokenWhen: all(greater(SoldAssets.prices, 0), hasNoGain),
  says: [
    `By your answers land, shares or the like were sold for ${rupees(SoldAssets.prices)}, but line 8 has no gain. Did they cost as much, was it farmland ${farFromTowns[0]}, or is the gain in Schedule 115BBI or VDA?`,
    `आपके उत्तरों के अनुसार भूमि, शेयर आदि ${rupees(SoldAssets.prices)} में बेचे गए, पर पंक्ति 8 में कोई अभिलाभ नहीं है। क्या लागत उतनी ही या उससे अधिक थी, क्या वह ${farFromTowns[1]} की कृषि भूमि थी, या अभिलाभ अनुसूची 115खखझ या वीडीए में है?`,
  ],
});

/** The same warning for a sale whose price is not entered anywhere. */
export const lacksGainOfUnknownPrice = warn(Income.NetConsdrnTrnsfrCapAsst, {
  when: mustApplyIncome,
  brokenWhen: all(isYes(Wizard.schCG_flg), equal(SoldAssets.prices, 0), hasNoGain),
  says: [
    `By “Help me choose” land, shares or the like were sold, but line 8 has no gain. Did they cost as much as they brought, was it farmland ${farFromTowns[0]}, or is the gain in Schedule 115BBI or VDA?`,
    `"चुनने में मेरी सहायता करें" के अनुसार भूमि, शेयर आदि बेचे गए, पर पंक्ति 8 में कोई अभिलाभ नहीं है। क्या लागत विक्रय मूल्य के बराबर या उससे अधिक थी, क्या वह ${farFromTowns[1]} की कृषि भूमि थी, या अभिलाभ अनुसूची 115खखझ या वीडीए में है?`,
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
            'Donations from unknown givers (of a religious trust only those for its schools and hospitals): enter them in D i of Schedule VC, too',
            'अज्ञात लोगों से मिले संदान (धार्मिक न्यास के केवल वे जो उसके विद्यालयों और अस्पतालों के लिए मिले): उन्हें अनुसूची वीसी के D i में भी भरें',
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
      `Lines 2 and 3 together are more than ${portions.commercialReceipts}% of all receipts, ${rupees(Received.inAll)}. A shop or hall that brings clearly more than it costs is trade, letting for long is not. Did all of this come without trade?`,
      `पंक्ति 2 और 3 मिलकर कुल प्राप्तियों ${rupees(Received.inAll)} के ${portions.commercialReceipts} % से अधिक हैं। जिस दुकान या हॉल से लागत से काफी अधिक मिलता है वह व्यापार है, लंबे समय के लिए किराए पर देना नहीं। क्या यह पूरी राशि बिना व्यापार के आई?`,
    ],
    {
      at: [Activities.ActivityNature2_15],
      causes: [
        [
          [
            `Some of it came from trade: answer Yes about trade under “Activities, changes and audits”. Above ${portions.commercialReceipts}% of all receipts, the exemption of the year is lost (section 2(15))`,
            `इसका कुछ भाग व्यापार से आया: "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में व्यापार के प्रश्न पर "हाँ" चुनें। कुल प्राप्तियों के ${portions.commercialReceipts} % से अधिक होने पर वर्ष की छूट नहीं मिलती (धारा 2(15))`,
          ],
          Activities.ActivityNature2_15,
        ],
      ],
    },
  ),
});
