/**
 * Warnings of income that the user mentioned in “Help me choose” but entered in no schedule. Schedules SI and CYLA are
 * computed from other schedules, so they can't show that something is missing.
 */
import { days, previousYear } from '../../law/year';
import {
  all,
  any,
  anyRow,
  checks,
  countOf,
  en,
  equal,
  greater,
  hi,
  isYes,
  less,
  not,
  total,
  warns,
} from '../define';
import { farFromTowns } from '../common-rules';
import { isEntered } from '../exempt-heads';
import { NatureOfBusiness } from '../schedules/business/nature-fields';
import { OrdinaryBusiness } from '../schedules/business/fields';
import { SpeculativeBusiness, SpecifiedBusiness } from '../schedules/business/speculative-specified-fields';
import { Houses } from '../schedules/house-property/fields';
import { IncFromOwnHorse, OtherSources } from '../schedules/other-sources/fields';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import { Applies, ScheduleWizard } from '../ticks';
import { TIAdditions } from '../total-income/exempt-fields';
import { Additions } from '../total-income/lost-exemption-fields';
import { Wizard } from './fields';
import { hasSales, lacksSpecialRates } from './shared';

/**
 * Whether some entry is, or may be, a loss. It is used only negated, to warn that no loss was
 * entered, so a wrong yes merely silences a warning, while a wrong no would bother a user who did
 * enter one. That is why any sale counts, whatever its result. Houses are tested row by row: with
 * -50,000 for one and 80,000 for another, the sum of 30,000 would hide the loss, but the first row
 * reveals it. The other heads are compared as single figures, and 0 is no loss. Two businesses
 * with 300 and -100 give 200, which only the count of rows catches.
 */
const hasLoss = any(
  hasSales,
  anyRow(Houses, less(Houses.IncomeOfHP, 0)),
  ...[
    OrdinaryBusiness.NetIncome,
    SpeculativeBusiness.AdjustedPLFrmSpecuBus,
    SpecifiedBusiness.NetIncome,
    OtherSources.BalanceNoRaceHorse,
    IncFromOwnHorse.BalanceOwnRaceHorse,
  ].map((income) => less(income, 0)),
  // With several businesses, one may have a loss although their total is a profit, so a loss is assumed.
  greater(countOf(NatureOfBusiness), 1),
);

/**
 * Each warning joins a Yes from the wizard with the absence of matching entries, and its `when`
 * limits the cases in which it is raised. Three of them depend on hasSales, so a single sale, even
 * with a gain of 0, ends Unentered_Gains, Unentered_SpecialRates and Unentered_Loss at once.
 * Unentered_Benefits adds up four fields, because the same benefit can be taxed in different
 * places: 500 in one of them and 0 in the rest is enough to end it. Its causes pair an explanation
 * with the field to correct; where nothing is taxable, that is the wizard's own question, since
 * answering No there also ends the warning.
 */
export const unenteredChecks = checks({
  Unentered_SpecialRates: warns(
    lacksSpecialRates,
    [
      'By “Help me choose” there was income taxed at a special rate, but none is entered. Winnings and unexplained money belong in Schedule OS, gains in CG, crypto in VDA, anonymous donations in VC. If none is taxed, answer No there.',
      '"चुनने में मेरी सहायता करें" में आपने विशेष दर वाली आय बताई, पर भरी नहीं। जीत और अस्पष्टीकृत धन अनुसूची ओएस में भरें, अभिलाभ सीजी में, क्रिप्टो वीडीए में, अनाम संदान वीसी में। किसी पर भी कर न लगे, तो वहाँ "नहीं" चुनें।',
    ],
    { when: isEntered('other') },
  ),
  Unentered_Benefits: warns(
    all(
      isYes(Wizard.schBBI_flg),
      equal(
        total(
          Schedule115BBI.DeemedIncSec1023COr131C,
          Schedule115BBI.DeemedIncSec1023COr131D,
          TIAdditions.IncChargeableUs12_2,
          Additions.IncChargblUS12_2,
        ),
        0,
      ),
    ),
    [
      'By “Help me choose” founders, trustees or relatives got benefits, or an investment breaks section 11(5). That is taxed, but lines 3 and 4 of Schedule 115BBI are empty. Is it already taxed in another line, such as line 1?',
      '"चुनने में मेरी सहायता करें" के अनुसार संस्थापकों, न्यासियों या नातेदारों को लाभ मिला, या धारा 11(5) किसी विनिधान की अनुमति नहीं देती। उस पर कर लगता है, पर अनुसूची 115खखझ की पंक्ति 3 और 4 खाली हैं। क्या उस पर किसी अन्य पंक्ति में कर लग चुका है, जैसे पंक्ति 1 में?',
    ],
    // Benefits that were given when the organisation ended are taxed in Schedule 115TD instead, so there is no warning
    // if that is ticked.
    {
      when: all(isYes(Applies.trust), not(isYes(ScheduleWizard.td115Flg))),
      at: [Schedule115BBI.DeemedIncSec1023COr131C],
      causes: [
        [
          [
            'Free or cheap treatment or teaching in its own hospital or school: under section 11, line 7 iii of Part B1 (4 iii of B3)',
            'अपने अस्पताल या विद्यालय में निःशुल्क या रियायती चिकित्सा या शिक्षा: धारा 11 के अधीन, भाग ख1 की पंक्ति 7 iii (भाग ख3 की 4 iii)',
          ],
          TIAdditions.IncChargeableUs12_2,
        ],
        [
          ['Another benefit: line 3 of Schedule 115BBI', 'कोई अन्य लाभ: अनुसूची 115खखझ की पंक्ति 3'],
          Schedule115BBI.DeemedIncSec1023COr131C,
        ],
        [
          ['An investment: line 4 of Schedule 115BBI', 'कोई विनिधान: अनुसूची 115खखझ की पंक्ति 4'],
          Schedule115BBI.DeemedIncSec1023COr131D,
        ],
        [
          [
            `Only shares of public sector companies, shares donated after ${en(days.giftsToBeInvested)}, or corpus of ${en(days.corpusAssetsKept)} with its bonus shares: these are not taxed, answer No under “Help me choose”`,
            `केवल पब्लिक सेक्टर कंपनियों के शेयर, ${hi(days.giftsToBeInvested)} के बाद दान में मिले शेयर, या ${hi(days.corpusAssetsKept)} का कॉर्पस और उस पर मिले बोनस शेयर: इन पर कर नहीं लगता, "चुनने में मेरी सहायता करें" में "नहीं" चुनें`,
          ],
          Wizard.schBBI_flg,
        ],
        [
          [
            `Under section 10(23C)(vi) or (via), only treatment or teaching in its own hospital or school, or shares of public companies in the corpus of ${en(days.corpusSharesKept)}; under section 11, only investments from the profits of a business with its own books: not taxed, answer No there`,
            `धारा 10(23ग)(vi) या (viक) में केवल अपने अस्पताल या विद्यालय में चिकित्सा या शिक्षा, या ${hi(days.corpusSharesKept)} के कॉर्पस में पब्लिक कंपनियों के शेयर; धारा 11 में केवल अलग लेखा बहियों वाले कारबार के लाभ से किए गए विनिधान: इन पर कर नहीं लगता, वहाँ "नहीं" चुनें`,
          ],
          Wizard.schBBI_flg,
        ],
      ],
    },
  ),
  Unentered_Gains: warns(
    all(isYes(Wizard.schCG_flg), not(hasSales)),
    [
      `By “Help me choose” land, shares or the like were sold, but no sale is entered. Was it farmland ${farFromTowns[0]}, or goods of a business? If not, enter it in Schedule CG, even if it brought no gain.`,
      `"चुनने में मेरी सहायता करें" के अनुसार भूमि, शेयर आदि बेचे गए, पर कोई विक्रय भरा नहीं गया। क्या वह ${farFromTowns[1]} की कृषि भूमि थी, या किसी कारबार का माल? यदि नहीं, तो उसे अनुसूची सीजी में भरें, चाहे कोई अभिलाभ न हुआ हो।`,
    ],
    { when: isEntered('gains') },
  ),
  Unentered_Loss: warns(
    all(isYes(Wizard.schCYLA_flg), not(hasLoss)),
    [
      `By “Help me choose” there was a loss in ${previousYear}, but none is entered. Is that income exempt, or the loss older? If not, enter it: houses in Schedule HP, business in BP, sales in CG, others in OS.`,
      `"चुनने में मेरी सहायता करें" के अनुसार ${previousYear} में हानि हुई, पर वह कहीं भरी नहीं गई। क्या उस आय पर छूट है, या हानि पिछले वर्षों की है? यदि नहीं, तो उसे भरें: मकान की अनुसूची एचपी में, कारबार की बीपी में, विक्रय की सीजी में, अन्य ओएस में।`,
    ],
    { when: isEntered('house') },
  ),
});
