/*
 * Adds up the sales of Schedule 112A and lays out the page that lists them. totalRules fills the
 * three fields of Schedule112A from the rows, and the list names those same fields as its totals.
 * The holding periods in the help come from terms, so they change along with the law module.
 */
import { terms } from '../../../law/year';
import { compute, page, rowsOnPages, rules, sum } from '../../define';
import { Schedule112A, Schedule112ADtls as Sale } from './fields';

/**
 * The consideration is summed from FullValueConsid because a row may have it in either of two
 * fields, and summing only one of those would miss some sales. Losses offset gains: balances of 90
 * and -40 give 50.
 */
export const totalRules = rules(
  compute(Schedule112A.TotSaleValue, sum(Sale.FullValueConsid)),
  compute(Schedule112A.TotDeductions, sum(Sale.TotDeductions)),
  compute(Schedule112A.TotBalance, sum(Sale.Balance)),
);

/**
 * The totals follow the order consideration, deductions, balance, though the columns show no
 * deductions for the single sale.
 */
export default page('schedule_112a_itr7/schedule_112A_itr7', {
  title: ['Long-term gains on shares and units', 'शेयरों और यूनिटों पर दीर्घकालिक अभिलाभ'],
  help: [
    `Enter equity shares and units of equity oriented funds here that were held for more than ${terms.monthsHeld.listed} months, and units of business trusts held for more than ${terms.monthsHeld.others}. All were sold with securities transaction tax.`,
    `यहाँ इक्विटी शेयर और इक्विटी उन्मुख निधियों की यूनिटें भरें जो ${terms.monthsHeld.listed} महीने से अधिक धारित थीं, और कारबार न्यासों की यूनिटें जो ${terms.monthsHeld.others} महीने से अधिक धारित थीं। सब प्रतिभूति संव्यवहार कर के साथ बेची गईं।`,
  ],
  review: 'schedule_112a_itr7/Schedule_112A_Preview_ITR7',
  body: [
    rowsOnPages(['Sales', 'विक्रय'], Sale, {
      add: 'add_schedule_112A_itr7',
      edit: 'edit_schedule_112A_itr7',
      columns: [Sale.ShareOnOrBefore, Sale.ShareUnitName, Sale.FullValueConsid, Sale.Balance],
      totals: [Schedule112A.TotSaleValue, Schedule112A.TotDeductions, Schedule112A.TotBalance],
      csv: true,
    }),
  ],
});
