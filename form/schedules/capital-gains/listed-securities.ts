import { rateOf, terms } from '../../../law/year';
import { line, page, rules, statement } from '../../define';
import { Proviso112Applicabledtls as Securities } from './security-fields';
import { costsOf, priceFor } from './sales';

export const listedRules = rules(priceFor(Securities.TotalDedn, Securities.FullConsideration));

export default page('schedule_cg_itr7_1/Sch_CG_Listed_Securities_7', {
  title: [`Listed securities at ${rateOf('22')}%`, `${rateOf('22')} % पर सूचीबद्ध प्रतिभूतियाँ`],
  help: [
    `Listed securities other than units, and zero coupon bonds, held for more than ${terms.monthsHeld.listed} months. Shares and units sold with securities transaction tax belong in Schedule 112A. Securities better taxed at ${rateOf('21')}% after indexation belong under other assets, market linked debentures there as short-term.`,
    `यूनिटों से भिन्न सूचीबद्ध प्रतिभूतियाँ और शून्य कूपन बंधपत्र, ${terms.monthsHeld.listed} महीने से अधिक धारित। प्रतिभूति संव्यवहार कर के साथ बेचे गए शेयर और यूनिटें अनुसूची 112क में आती हैं। जिन प्रतिभूतियों पर सूचकांकन के बाद ${rateOf('21')} % कर कम है, वे अन्य आस्तियों में, बाज़ार से जुड़े डिबेंचर वहाँ अल्पकालिक में।`,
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
