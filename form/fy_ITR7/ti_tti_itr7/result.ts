import { all, greater, inWords, isYes, not, shownWhen, values } from '../../define';
import { Applies } from '../../schedules';
import { PartB_ATI } from '../schedule_1398a_itr7/ati';
import { Refund, TaxPaid } from './tti';

const isRefunded = greater(Refund.RefundDue, 0);
const isUpdated = isYes(Applies.updated);

/** What the return comes to in the end. Of an updated return Part B-ATI tells it, with the additional tax. */
export const result = [
  shownWhen(all(not(isUpdated), isRefunded), values(inWords(Refund.RefundDue, 'Refund', 'प्रतिदाय'))),
  shownWhen(
    all(not(isUpdated), not(isRefunded)),
    values(inWords(TaxPaid.BalTaxPayable, 'Still to be paid', 'अभी देय')),
  ),
  shownWhen(
    isUpdated,
    values(
      inWords(PartB_ATI.NetPayable, 'Payable on this updated return', 'इस अद्यतन विवरणी पर देय'),
      PartB_ATI.TaxUS140B,
      inWords(PartB_ATI.TaxDue10_11, 'Still to be paid', 'अभी देय'),
    ),
  ),
];
