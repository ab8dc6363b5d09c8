/*
 * Defines the page and the rules for the sale of a whole undertaking, once as a short-term and
 * once as a long-term gain. Both parts go through the same two functions, so a change to either
 * function affects both.
 */
import { terms } from '../../../law/year';
import {
  uncounted,
  compute,
  greater,
  higherOf,
  line,
  minus,
  page,
  required,
  rules,
  statement,
} from '../../define';
import { priceFor } from './sales';
import { SlumpSaleInLtcg as Long, SlumpSaleInStcg as Short } from './security-fields';

/**
 * The price is the higher of the two market values: 400 and 550 give 550. The net worth is
 * required only once that price is above 0, so an untouched part asks for nothing.
 */
const slumpSaleRules = (sale: typeof Short) => [
  compute(sale.FullConsideration, higherOf(sale.FMV11UAEii, sale.FMV11UAEiii)),
  // A negative net worth is allowed, and increases the gain.
  required(sale.NetWorth, { when: greater(sale.FullConsideration, 0) }),
  priceFor(sale.NetWorth, sale.FMV11UAEiii, sale.FMV11UAEii),
];

export const slumpRules = rules(slumpSaleRules(Short), slumpSaleRules(Long));

const gain = (item: string, sale: typeof Short) =>
  line(
    `${item} c`,
    sale.SlumpBalance,
    line(
      'a iii',
      sale.FullConsideration,
      uncounted('a i', sale.FMV11UAEii),
      uncounted('a ii', sale.FMV11UAEiii),
    ),
    minus('b', sale.NetWorth),
  );

export default page('schedule_cg_itr7/Schedule_CG_Slump_Sale_Add_7', {
  title: ['Slump sale of an undertaking', 'उपक्रम का स्लंप विक्रय'],
  edit: 'schedule_cg_itr7/Schedule_CG_Slump_Sale_Edit_7',
  body: [
    statement(
      `Held for up to ${terms.monthsHeld.others} months`,
      `${terms.monthsHeld.others} महीने तक धारित`,
      gain('A2', Short),
    ),
    statement('Held for longer', 'अधिक समय तक धारित', gain('B2', Long)),
  ],
});
