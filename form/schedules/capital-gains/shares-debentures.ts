/*
 * Defines the page for a non-resident's gains on shares and debentures bought in foreign currency,
 * with the rules that belong to it. The rules and the page work on the same field group: the rules
 * restrict its inputs, and the page shows two short-term gains and one long-term gain from it. The
 * rates and holding periods in the help are read from the law of the year, so they need no change
 * here.
 */
import { rateOf, terms } from '../../../law/year';
import { inputsOf, line, page, rules, statement } from '../../define';
import { NRIProvisoSec48 as Gain } from './non-resident-fields';
import { onlyOfNonResidents } from './sales';

/**
 * Derived from the inputs of the group, so an input added there is restricted without a change
 * here.
 */
export const foreignCurrencyRules = rules(inputsOf(Gain).map(onlyOfNonResidents));

export default page('schedule_cg_itr7_1/Sch_CG_Shares_Or_Debentures_7', {
  title: ['Shares and debentures of Indian companies', 'भारतीय कंपनियों के शेयर और डिबेंचर'],
  help: [
    `Enter shares and debentures here that a non-resident bought in foreign currency, but not those of a foreign institutional investor. Shares held for more than ${terms.monthsHeld.listed} months and sold with securities transaction tax belong in Schedule 112A. Unlisted shares and debentures held for long belong under “Unlisted and foreign-currency securities”, at ${rateOf('21ciii')}%. Work the gain out in that currency and turn it into rupees (rule 115A). Enter a loss with a minus sign.`,
    `यहाँ वे शेयर और डिबेंचर भरें जो किसी अनिवासी ने विदेशी मुद्रा में खरीदे, पर विदेशी संस्थागत विनिधानकर्ता के नहीं। जो शेयर ${terms.monthsHeld.listed} महीने से अधिक धारित थे और प्रतिभूति संव्यवहार कर के साथ बेचे गए, वे अनुसूची 112क में आते हैं। दीर्घकालिक धारित असूचीबद्ध शेयर और डिबेंचर ${rateOf('21ciii')} % पर "असूचीबद्ध और विदेशी मुद्रा की प्रतिभूतियाँ" में आते हैं। अभिलाभ उसी मुद्रा में निकालकर रुपयों में बदलें (नियम 115क)। हानि ऋण चिह्न के साथ भरें।`,
  ],
  edit: 'schedule_cg_itr7_1/Edit_Shares_Or_Debentures_7',
  countedFirst: [Gain.BalanceCG],
  body: [
    statement(
      'Gain of the year',
      'वर्ष का अभिलाभ',
      line('A4 a', Gain.StcgSttPaid),
      line('A4 b', Gain.StcgSttNotPaid),
      line('B6', Gain.BalanceCG),
    ),
  ],
});
