import { amount, checkLine, entity } from '../define';

export const SummaryChecks = entity('TempEntity', false, {
  /**
   * This check line needs no rule: the fields of Schedule IE-1 are required by rules of their own, and the summary has
   * a note about them.
   */
  Schedule_IE_I_Check_mandatory: checkLine({ silent: true }),
});

/** Amounts that explain how the taxed income is computed, for readers who don't know the form. */
export const Explained = entity('Explained', false, {
  WithExempt: amount('Income of the year', 'वर्ष की आय'),
  Kept: amount('Spent on the objects, set apart or accumulated', 'उद्देश्यों पर खर्च, अलग रखी या संचित आय'),
  RefundedBefore: amount(
    'Refund on the earlier return, added back',
    'पिछली विवरणी का प्रतिदाय, वापस जोड़ा गया',
  ),
  OtherTaxed: amount('Other income that is taxed', 'अन्य आय जिस पर कर लगता है', { signed: true }),
});
