/*
 * Defines the page and the rules for the gain on listed securities, kept as one record for the
 * whole year and not as a list of sales. The statement starts from the consideration, takes off
 * the costs and ends in line B4 c. Rates and months in the texts come from the law of the year, so
 * they change with it.
 */
import { rateOf, terms } from '../../../law/year';
import { line, page, rules, statement } from '../../define';
import { Proviso112Applicabledtls as Securities } from './security-fields';
import { costFor, costsOf, priceFor } from './sales';

export const listedRules = rules(
  priceFor(Securities.TotalDedn, Securities.FullConsideration),
  costFor(Securities),
);

/**
 * The fields under countedFirst run in the order of the computation: single costs, their total,
 * then the balance that depends on it. The edit path must match the one that the edit page
 * registers.
 */
export default page('schedule_cg_itr7_1/Sch_CG_Listed_Securities_7', {
  title: [`Listed securities at ${rateOf('22')}%`, `${rateOf('22')} % पर सूचीबद्ध प्रतिभूतियाँ`],
  help: [
    `Enter listed securities other than units here, and zero coupon bonds, that were held for more than ${terms.monthsHeld.listed} months. Shares and units sold with securities transaction tax belong in Schedule 112A. Where ${rateOf('21')}% after indexation is less tax, enter shares and sovereign gold bonds, but no other bonds, under “Other assets”. Market linked debentures belong there as short-term.`,
    `यहाँ यूनिटों से भिन्न सूचीबद्ध प्रतिभूतियाँ और शून्य कूपन बंधपत्र भरें, जो ${terms.monthsHeld.listed} महीने से अधिक धारित थे। प्रतिभूति संव्यवहार कर के साथ बेचे गए शेयर और यूनिटें अनुसूची 112क में आती हैं। जहाँ सूचकांकन के बाद ${rateOf('21')} % से कर कम बनता है, वहाँ शेयर और सॉवरेन स्वर्ण बंधपत्र "अन्य आस्तियाँ" में भरें, पर अन्य बंधपत्र नहीं। बाज़ार से जुड़े डिबेंचर वहाँ अल्पकालिक में आते हैं।`,
  ],
  edit: 'schedule_cg_itr7_1/Edit_Listed_Securities_7',
  countedFirst: [
    Securities.AquisitCost,
    Securities.ImproveCost,
    Securities.ExpOnTrans,
    Securities.TotalDedn,
    Securities.BalanceCG,
  ],
  body: [
    statement(
      'Gain of the year',
      'वर्ष का अभिलाभ',
      line('B4 c', Securities.BalanceCG, line('a', Securities.FullConsideration), costsOf(Securities)),
    ),
  ],
});
