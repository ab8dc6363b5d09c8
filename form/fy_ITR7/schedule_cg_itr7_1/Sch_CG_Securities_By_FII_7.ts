/*
 * Sets the checks and the printed statement for a foreign institutional investor's securities,
 * using one entity for short-term gains and another for long-term.
 */
import { line, page, rules, statement } from '../../define';
import { NRISecur115AD as Short, ProvisoSec115AD as Long } from './non-residents';
import { considerationOf, costsOf, notAboveLoss, onlyOfNonResidents, unquotedShareRules } from './sales';

/**
 * Array.map also passes an index and the array, so onlyOfNonResidents must not take a second
 * parameter with another meaning.
 */
export const investorRules = rules(
  unquotedShareRules(Short),
  notAboveLoss(Short.LossSec94of7Or94of8, Short.BalanceCG),
  [
    Short.FullValueConsdRecvUnqshr,
    Short.FairMrktValueUnqshr,
    Short.FullValueConsdOthThanUnqshr,
    Short.AquisitCost,
    Short.ImproveCost,
    Short.ExpOnTrans,
    Long.BalanceCG,
  ].map(onlyOfNonResidents),
);

/**
 * The nesting follows the sum: c and d lie under A5 e, and consideration and costs lie under c. B8
 * has no parts, as its gain is a single figure.
 */
export default page('schedule_cg_itr7_1/Sch_CG_Securities_By_FII_7', {
  title: ['Securities of a foreign institutional investor', 'विदेशी संस्थागत विनिधानकर्ता की प्रतिभूतियाँ'],
  body: [
    statement(
      'Short-term, without securities transaction tax',
      'अल्पकालिक, प्रतिभूति संव्यवहार कर के बिना',
      line(
        'A5 e',
        Short.CapgainonAssets,
        line('c', Short.BalanceCG, considerationOf(Short), costsOf(Short)),
        line('d', Short.LossSec94of7Or94of8),
      ),
    ),
    statement(
      'Long-term, with securities transaction tax',
      'दीर्घकालिक, प्रतिभूति संव्यवहार कर सहित',
      line('B8', Long.BalanceCG),
    ),
  ],
});
