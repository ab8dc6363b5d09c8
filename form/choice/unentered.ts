/**
 * What "Help me choose" was told, and no schedule holds. Schedules SI and CYLA follow from others: that they are empty does
 * not say what is missing.
 */
import { previousYear } from '../../law/year';
import { all, any, anyRow, checks, countOf, equal, greater, isYes, less, not, total, warns } from '../define';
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
  // One business may have lost what another earned.
  greater(countOf(NatureOfBusiness), 1),
);

export const unenteredChecks = checks({
  Unentered_SpecialRates: warns(
    lacksSpecialRates,
    [
      'Under “Help me choose” you said that there was income taxed at a special rate, but none is entered. Is it exempt? If not, winnings and unexplained money belong in Schedule OS, taxable gains in Schedule CG.',
      '"चुनने में मेरी सहायता करें" में आपने बताया कि विशेष दर पर कर योग्य आय थी, पर वह कहीं भरी नहीं गई। क्या उस पर छूट है? यदि नहीं, तो जीत की राशि और अस्पष्टीकृत धन अनुसूची ओएस में आते हैं, कर योग्य अभिलाभ अनुसूची सीजी में।',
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
      'Under “Help me choose” you said that founders, trustees or their relatives got benefits, or that section 11(5) does not allow an investment, but none of that is taxed yet. Does line 1 of Schedule 115BBI hold it?',
      '"चुनने में मेरी सहायता करें" में आपने बताया कि संस्थापकों, न्यासियों या उनके नातेदारों को लाभ मिला, या धारा 11(5) किसी विनिधान की अनुमति नहीं देती, पर उसमें से किसी पर अभी कर नहीं लगा। क्या वह अनुसूची 115खखझ की पंक्ति 1 में है?',
    ],
    // What they got as the organisation ended is taxed in Schedule 115TD alone.
    {
      when: all(isYes(Applies.trust), not(isYes(ScheduleWizard.td115Flg))),
      at: [Schedule115BBI.DeemedIncSec1023COr131C],
      mayBe: [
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
      ],
    },
  ),
  Unentered_Loss: warns(
    all(isYes(Wizard.schCYLA_flg), not(hasLoss)),
    [
      `Under “Help me choose” you said that there was a loss in ${previousYear}, but none is entered. Is that income exempt, or the loss older? If not, one from a house belongs in Schedule HP, one from a business in Schedule BP.`,
      `"चुनने में मेरी सहायता करें" में आपने बताया कि ${previousYear} में हानि हुई, पर वह कहीं भरी नहीं गई। क्या उस आय पर छूट है, या हानि पिछले वर्षों की है? यदि नहीं, तो मकान की हानि अनुसूची एचपी में आती है, कारबार की अनुसूची बीपी में।`,
    ],
    { when: isEntered('house') },
  ),
});
