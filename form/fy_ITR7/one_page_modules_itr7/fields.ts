import { amount, checkLine, entity, text } from '../../define';
import { PAN } from '../../formats';

export const SummaryChecks = entity('TempEntity', false, {
  /** Its rule comes with the fields of Schedule IE-1. */
  Schedule_IE_I_Check_mandatory: checkLine({ silent: true }),
});

/** How the taxed income comes about, for readers who don't know the form. */
export const Explained = entity('Explained', false, {
  WithExempt: amount('Income of the year', 'वर्ष की आय'),
  Kept: amount('Spent on the objects, set apart or accumulated', 'उद्देश्यों पर खर्च, अलग रखी या संचित आय'),
  OtherTaxed: amount('Other income that is taxed', 'अन्य आय जिस पर कर लगता है', { signed: true }),
});

export const Verifier = entity('Newpagefields', 'ITRForm7.Verification', {
  Prefill_Rep_PAN: text('PAN of the person who submits the return', 'विवरणी जमा करने वाले व्यक्ति का पैन', {
    format: PAN,
    help: [
      'Only if the return is submitted with that person’s own login and not with that of the organisation.',
      'केवल यदि विवरणी संगठन के नहीं, बल्कि उस व्यक्ति के अपने लॉगिन से जमा होती है।',
    ],
  }),
});
