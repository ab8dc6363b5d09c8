/*
 * Covers the securities of a foreign institutional investor: short-term gains in a single
 * statement, and long-term gains from a list of sales. The balance of each sale is computed first,
 * and their sum becomes the long-term gain. In gains-by-rate.ts the short-term result goes to
 * InStcg30Per and the long-term one to InLtcg10Per.
 */
import {
  compute,
  formula,
  hasRows,
  higherOf,
  line,
  lowerOf,
  page,
  requiredAll,
  rowsInList,
  rules,
  statement,
  sum,
} from '../../define';
import { warnsOfDuplicate } from '../../common-rules';
import {
  NRISecur115AD as Short,
  ProvisoSec115AD as Long,
  ProvisoSec115ADDtls as Sale,
} from './non-resident-fields';
import { considerationOf, costsOf, notAboveLoss, onlyOfNonResidents, unquotedShareRules } from './sales';

/**
 * Take a sale for 500 with cost 200 and expenses 10. A market value of 400 replaces the cost: 500
 * - 400 - 10 = 90. A market value of 700 is capped at the price: 500 - 500 - 10 = -10, so only the
 * expenses give a loss. The long-term total may be typed as long as there are no rows; with the
 * first row the sum replaces it. Array.map also passes an index to onlyOfNonResidents, which
 * matters if that function gets a second parameter.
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
  requiredAll([Sale.ShareUnitName, Sale.FullValueConsid, Sale.CostOfAcquisition]),
  warnsOfDuplicate(
    Sale,
    Sale.ShareUnitName,
    Sale.FullValueConsid,
    Sale.CostOfAcquisition,
    Sale.TotMarketValue,
  ),
  // Section 55(2)(ac): the value on 31 January 2018 counts as cost, but can't result in a loss.
  compute(
    Sale.Balance,
    formula`${Sale.FullValueConsid} - ${higherOf(
      Sale.CostOfAcquisition,
      lowerOf(Sale.FullValueConsid, Sale.TotMarketValue),
    )} - ${Sale.ExpOnTransfer}`,
  ),
  compute(Long.BalanceCG, sum(Sale.Balance), { typedUnless: hasRows(Sale) }),
);

/**
 * B8 is shown above the list although it is the sum of the list's rows, once there are any. The
 * edit path must match the one in foreign-investors-edit.ts.
 */
export default page('schedule_cg_itr7_1/Sch_CG_Securities_By_FII_7', {
  title: ['Securities of a foreign institutional investor', 'विदेशी संस्थागत विनिधानकर्ता की प्रतिभूतियाँ'],
  edit: 'schedule_cg_itr7_1/Edit_Securities_By_FII_7',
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
    rowsInList(['Sales with securities transaction tax', 'प्रतिभूति संव्यवहार कर सहित विक्रय'], Sale, {
      csv: true,
    }),
  ],
});
