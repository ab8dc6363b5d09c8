import { all, links, not, page, piece, section, shownWhen, to } from '../define';
import { isDue, isExemptionToCome } from '../tax/totals';
import { condonation, ratesTaken, result, savingHints } from '../tax/result-totals';
import { TaxPaid } from '../tax/fields';
import { cameAbout } from './came-about';

export default page('preview_screens_3_itr7/error_list_itr7', {
  title: ['Check of the return', 'विवरणी की जाँच'],
  body: [
    piece(
      'checkResult',
      section('Result', 'परिणाम', ...result, condonation, ...savingHints, ratesTaken, ...cameAbout),
      // `checkResult` shows this link to the payment only once the check is done, so the condition need not test for
      // that.
      shownWhen(
        all(isDue, not(isExemptionToCome)),
        links({ page: 'you_have_opted_paylater_itr7', shows: TaxPaid.BalTaxPayable }),
      ),
    ),
  ],
  leave: { back: to('preview_itr7') },
});
