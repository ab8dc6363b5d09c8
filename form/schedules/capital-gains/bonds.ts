/*
 * Defines the rules and the page for long-term sales of bonds and debentures that are not listed.
 * The rules come from helpers shared with other sales, applied to the fields of this asset. The
 * holding period and the rate in the help text are read from the year's law, so they follow it
 * without a change here.
 */
import { rateOf, terms } from '../../../law/year';
import { line, page, rules, statement } from '../../define';
import { costFor, costsOf, hasPageForNonResidents, priceFor } from './sales';
import { SaleofBondsDebntr as Bonds } from './security-fields';

/**
 * Kept apart from the page, so both addresses of the page rely on one set of rules.
 */
export const bondRules = rules(
  hasPageForNonResidents(Bonds.FullConsideration),
  priceFor(Bonds.TotalDedn, Bonds.FullConsideration),
  costFor(Bonds),
);

/**
 * The address under `edit` must stay the one that bonds-edit.ts registers.
 */
export default page('schedule_cg_itr7/Schedule_CG_Bonds_Debentures_7', {
  title: ['Bonds and debentures', 'बंधपत्र और डिबेंचर'],
  help: [
    `Enter bonds and debentures here that were held for more than ${terms.monthsHeld.others} months and are not listed. Listed ones, such as sovereign gold bonds, belong under “Listed securities at ${rateOf('22')}%”. Capital indexed bonds and units of debt funds belong under “Other assets”, and market linked debentures there as short-term.`,
    `यहाँ वे असूचीबद्ध बंधपत्र और डिबेंचर भरें जो ${terms.monthsHeld.others} महीने से अधिक धारित थे। सूचीबद्ध बंधपत्र और डिबेंचर, जैसे सॉवरेन स्वर्ण बंधपत्र, "${rateOf('22')} % पर सूचीबद्ध प्रतिभूतियाँ" में आते हैं। पूंजी सूचकांकित बंधपत्र और ऋण निधियों की यूनिटें "अन्य आस्तियाँ" में आती हैं, और बाज़ार से जुड़े डिबेंचर वहाँ अल्पकालिक में।`,
  ],
  edit: 'schedule_cg_itr7/Edit_Bonds_Debentures_7',
  body: [
    statement(
      'Gain of the year',
      'वर्ष का अभिलाभ',
      line('B3 c', Bonds.BalanceCG, line('a', Bonds.FullConsideration), costsOf(Bonds)),
    ),
  ],
});
